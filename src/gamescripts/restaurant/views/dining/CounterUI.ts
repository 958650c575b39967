/*
 * Adds two things to the facility view of the counter: a button that opens the view of shake
 * events, and a red dot beside it. The dot mirrors a flag in gd.room.alerts and keeps no state
 * here. A tap doesn't clear it directly; it changes when the flag is read again, on the update
 * event or in freshActive.
 */
import { UICusTouch } from '#cfw/UICusTouch';
import { type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { NodeMgr } from '#game/interface/NodeMgr';
import { FacilityUI } from '#game/restaurant/views/FacilityUI';
import { GameAudioMgr } from '#globals/GameAudioMgr';

/** The front counter. Its book tells what went wrong in the restaurant. */
export class CounterUI extends FacilityUI {
  @part(UICusTouch) shakeClick!: UICusTouch;
  /** Something new stands in the book. */
  @part() shakeRed!: Node;

  override initialize(): void {
    super.initialize();
    this.shakeClick.endListener = () => this.onClickShake();
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.shakeRedPointUpdate, () => this.freshRed());
  }

  override freshActive(): void {
    super.freshActive();
    this.freshRed();
  }

  private freshRed(): void {
    this.shakeRed.active = gd.room.alerts.shakeEventRedPoint;
  }

  private onClickShake(): void {
    GameAudioMgr.playClick();
    NodeMgr.instance.firstMutex.showShakeEventView();
  }
}
