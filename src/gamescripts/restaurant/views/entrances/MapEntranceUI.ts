/*
 * Loads an animated figure named by the subclass, and turns a tap on it into a click sound
 * followed by the window that the subclass opens. `initialize` has to run before `animation` is
 * used, since the field is empty until then.
 */
import { UICusTouch } from '#cfw/UICusTouch';
import { type Node, part } from '#engine';
import { AniPlayName } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { animateOn } from '#game/maps/views/mapFigures';
import type { PbAnimateRole } from '#game/maps/views/PbAnimateRole';
import { BuildItemUI } from '#game/restaurant/views/BuildItemUI';
import { GameAudioMgr } from '#globals/GameAudioMgr';

/** A figure on the map that leads out of the restaurant. */
export abstract class MapEntranceUI extends BuildItemUI {
  @part() aniNode!: Node;
  @part(UICusTouch) clickBtn!: UICusTouch;

  protected abstract readonly figure: string;
  protected animation!: PbAnimateRole;

  override initialize(): void {
    this.animation = animateOn(this.aniNode);
    this.animation.setSpinePath(GameMacro.resSpinePublicUrl(this.figure), AniPlayName.mapEftAniName);
    // `onClick` is looked up at the tap, so a subclass may override it, and `this` stays the view.
    this.clickBtn.endListener = () => this.onClick();
    this.addSelfInMapShow();
  }

  onClick(): void {
    GameAudioMgr.playClick();
    this.openWindow();
  }

  protected abstract openWindow(): void;
}
