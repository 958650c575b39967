import { UICusTouch } from '#cfw/UICusTouch';
import { type Node, part } from '#engine';
import { NodeMgr } from '#game/interface/NodeMgr';
import { FacilityUI } from '#game/restaurant/views/FacilityUI';

/** The cold store: a tap shows what is in it. */
export class FrigeUI extends FacilityUI {
  @part(UICusTouch) touchBtn!: UICusTouch;
  /** Says that there is something to see. */
  @part() touchClonde!: Node;

  override initialize(): void {
    super.initialize();
    this.touchBtn.endListener = () => NodeMgr.instance.firstMutex.showBag();
  }

  override freshActive(): void {
    super.freshActive();
    this.touchClonde.active = this.cave.checkCanUse();
  }
}
