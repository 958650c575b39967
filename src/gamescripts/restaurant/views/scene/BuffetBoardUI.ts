/*
 * Shows the buffet's board once the buffet is built, and a warning sign while the shortage data
 * asks for one. `redraw` settles both, and between redraws the shortage event refreshes the sign
 * alone. `positionShowId` must be set before the first redraw, as it says which place to ask
 * about.
 */
import { UICusTouch } from '#cfw/UICusTouch';
import { type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { AniPlayName, mapSpinePath } from '#game/definitions/farmDefine';
import { NodeMgr } from '#game/interface/NodeMgr';
import { animateOn } from '#game/maps/views/mapFigures';
import { ScenePartUI } from '#game/restaurant/views/ScenePartUI';
import { GameAudioMgr } from '#globals/GameAudioMgr';

/** Stands at the buffet once that is open: a tap shows what is on the belt. It warns when a dish can't be cooked. */
export class BuffetBoardUI extends ScenePartUI {
  @part() content!: Node;
  @part() aniNode!: Node;
  @part(UICusTouch) clickBtn!: UICusTouch;
  @part() lackMetariNode!: Node;

  override initialize(): void {
    super.initialize();
    animateOn(this.aniNode).setSpinePath(mapSpinePath.ani4, AniPlayName.mapEftAniName);
    this.clickBtn.endListener = () => {
      GameAudioMgr.playClick();
      NodeMgr.instance.firstMutex.showBuffet();
    };
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.BuffetMenuLackMetar, () => this.warn());
  }

  protected override redraw(): void {
    // The figure, the tap area and the sign all hang beneath `content`, so none is seen before the
    // buffet is built, whatever `warn` decides.
    this.content.active = gd.room.tableCave.isBuilt(this.positionShowId);
    this.warn();
  }

  private warn(): void {
    this.lackMetariNode.active = gd.room.shortages.checkAllBuffetLackMerai();
  }
}
