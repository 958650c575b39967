import { UICusTouch } from '#cfw/UICusTouch';
import { part } from '#engine';
import { eEventMap } from '../../../definitions/eEventMap';
import type { PotTable } from '../../facilities/PotTable';
import { BuildItemUI } from '../BuildItemUI';

/** Picks up what lies at one seat of a scenic spot. */
export class GetMoneyPackBtnUI extends BuildItemUI {
  @part(UICusTouch) pickMoneyBtn!: UICusTouch;

  declare cave: PotTable;
  private seatIndex = 0;

  override initialize(): void {
    this.pickMoneyBtn.endListener = () => this.onClickPick();
  }

  freshTable(seatIndex: number, cave: PotTable): void {
    this.setupUi();
    this.seatIndex = seatIndex;
    this.cave = cave;
  }

  onClickPick(): void {
    if (this.seatIndex >= this.cave.maxSeat) return;
    this.cave.pickUpMoneyPack(this.seatIndex);
    this.emitCenterEvent(eEventMap.pickMoneyResetEvent, this.cave.pid);
  }
}
