import { UICusTouch } from '#cfw/UICusTouch';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '../../../definitions/eEventMap';
import { teaOrderState } from '../../../definitions/farmDefine';
import { NodeMgr } from '../../../interface/NodeMgr';
import { FacilityUI } from '../FacilityUI';

/** Made, and not yet drunk. */
const ready = [teaOrderState.cookDone, teaOrderState.onTable, teaOrderState.LockGuest];

/** The counter where guests fetch tea, with how many cups are ready. A tap on them tells more. */
export class TeamSellTableUI extends FacilityUI {
  @part(Label) lblDrinkCount!: Label;
  @part() proBtnNode!: Node;
  @part(UICusTouch) uiOpenBtn!: UICusTouch;

  override initialize(): void {
    super.initialize();
    this.uiOpenBtn.endListener = () => NodeMgr.instance.firstMutex.showDrinkPro();
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.onTeaOrderDone, () => this.freshDrinkCount());
  }

  override freshActive(): void {
    super.freshActive();
    this.proBtnNode.active = this.cave.checkCanUse();
    this.freshDrinkCount();
  }

  private freshDrinkCount(): void {
    this.lblDrinkCount.text = `${gd.room.getTeaOrderByStates(ready).length}`;
  }
}
