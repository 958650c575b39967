/*
 * Puts a swinging figure at a given point and opens the merging game's query when it is tapped.
 * The base class gets the animated figure in `initialize`, so `setData` has to come after that.
 */
import { UICusTouch } from '#cfw/UICusTouch';
import { type Point, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { miniGameId } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { PbMapRoleBase } from './PbMapRoleBase';

/** Somebody on a swing, who invites to the merging game. */
export class PbHCDXGRole extends PbMapRoleBase {
  @part(UICusTouch) btn!: UICusTouch;

  override initialize(): void {
    super.initialize();
    this.btn.endListener = () => this.onClickRolePlantUI();
  }

  setData({ p }: { p: Point }): void {
    this.stand(p);
    // The skeleton is set directly, without `showFigure`, since this one has neither a staff look
    // nor a direction.
    this.aniRole?.setSpinePath(GameMacro.resSpineOutDoorUrl('dangqiuqian_1'), 'idle');
  }

  onClickRolePlantUI(): void {
    GameAudioMgr.playClick();
    gd.guide.setNextTempStep(GameMacro.Guide_Line13.L13_Enter);
    NodeMgr.instance.firstMutex.showMiniGameQuery(miniGameId.merge2);
  }
}
