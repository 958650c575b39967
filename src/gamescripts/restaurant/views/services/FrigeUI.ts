import { UICusTouch } from '#cfw/UICusTouch';
import { part } from '#engine';
import { NodeMgr } from '../../../interface/NodeMgr';
import { FacilityUI } from '../FacilityUI';

/** The cold store: a tap shows what is in it. */
export class FrigeUI extends FacilityUI {
  @part(UICusTouch) touchBtn!: UICusTouch;

  override initialize(): void {
    super.initialize();
    this.touchBtn.endListener = () => NodeMgr.instance.firstMutex.showBag();
  }
}
