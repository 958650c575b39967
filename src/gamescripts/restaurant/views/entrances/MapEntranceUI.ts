import { UICusTouch } from '#cfw/UICusTouch';
import { type Node, part } from '#engine';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { AniPlayName } from '../../../definitions/farmDefine';
import { GameMacro } from '../../../definitions/GameMacro';
import { animateOn } from '../../../maps/views/mapFigures';
import type { PbAnimateRole } from '../../../maps/views/PbAnimateRole';
import { BuildItemUI } from '../BuildItemUI';

/** A figure on the map that leads out of the restaurant. */
export abstract class MapEntranceUI extends BuildItemUI {
  @part() aniNode!: Node;
  @part(UICusTouch) clickBtn!: UICusTouch;

  protected abstract readonly figure: string;
  protected animation!: PbAnimateRole;

  override initialize(): void {
    this.animation = animateOn(this.aniNode);
    this.animation.setSpinePath(GameMacro.resSpinePublicUrl(this.figure), AniPlayName.mapEftAniName);
    this.clickBtn.endListener = () => this.onClick();
    this.addSelfInMapShow();
  }

  onClick(): void {
    GameAudioMgr.playClick();
    this.openWindow();
  }

  protected abstract openWindow(): void;
}
