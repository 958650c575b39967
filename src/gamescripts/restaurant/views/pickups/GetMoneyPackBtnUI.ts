/*
 * Ties one touch area to one seat of a money facility. `freshTable` has to run before any touch,
 * because both listeners read the cave it stores.
 */
import { UICusTouch } from '#cfw/UICusTouch';
import { part } from '#engine';
import { eEventMap } from '#game/definitions/eEventMap';
import type { MoneyCave } from '#game/restaurant/facilities/MoneyCave';
import { BuildItemUI } from '#game/restaurant/views/BuildItemUI';

/** Picks up the money and the gifts that lie at one seat, or on a whole table. */
export class GetMoneyPackBtnUI extends BuildItemUI {
  @part(UICusTouch) pickMoneyBtn!: UICusTouch;

  declare cave: MoneyCave;
  private seatIndex = 0;

  override initialize(): void {
    // Asked anew for each touch. The range check comes first, so with 4 seats an index of 4 is
    // refused without a look at the packs.
    this.pickMoneyBtn.isWanted = () =>
      this.seatIndex < this.cave.maxSeat && this.cave.hasPacks(this.seatIndex);
    this.pickMoneyBtn.endListener = () => this.onClickPick();
  }

  freshTable(seatIndex: number, cave: MoneyCave): void {
    this.setupUi();
    this.seatIndex = seatIndex;
    this.cave = cave;
  }

  onClickPick(): void {
    this.cave.pickUpMoneyPack(this.seatIndex);
    this.cave.pickUpPropPack(this.seatIndex);
    this.emitCenterEvent(eEventMap.pickMoneyResetEvent, this.cave.pid);
  }
}
