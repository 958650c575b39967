import { gd } from '#game/data/DataDrive';
import { buffetOrderState, facilityCaveType, farmDefine } from '../../definitions/farmDefine';
import { BuffetOrder } from '../orders/BuffetOrder';
import { RoomKitchen } from './RoomKitchen';

/** A dish in these keeps its place on the belt. */
const inPlay: readonly buffetOrderState[] = [
  buffetOrderState.waitToCook,
  buffetOrderState.cooking,
  buffetOrderState.sending,
  buffetOrderState.waiting2Eat,
];

/** Keeps the belt of the buffet full, and moves it on. */
export abstract class RoomBuffet extends RoomKitchen {
  /** The server's time at which the belt began its present step, and at which it takes the next. */
  buffetOffsetStartTimer: number | undefined;
  buffetOffsetOverTimer: number | undefined;
  /** Steps taken, up to its places. */
  buffetOffset = 0;
  /** When the last dish left the kitchen. */
  lastSendTimer = 0;

  protected get buffetTable() {
    return gd.room.tableCave.getDataByType([facilityCaveType.buffet])[0];
  }

  /** Places on the belt: as many as there are seats. */
  get buffetPlaces(): number {
    return this.buffetTable?.maxSeat ?? 0;
  }

  protected startBelt(): void {
    this.buffetOffsetStartTimer = this.network.serverTime;
    this.buffetOffsetOverTimer = this.buffetOffsetStartTimer + farmDefine.buffetMoveTime;
  }

  /** Every empty place wants a new dish. */
  checkBuffetOrderMake(): void {
    const taken = [...this._buffetOrders.values()].filter(({ state }) => inPlay.includes(state));
    if (taken.length >= this.buffetPlaces) return;
    const places = new Set(taken.map(({ riverIndex }) => riverIndex));
    for (let place = 1; place <= this.buffetPlaces; place++) {
      if (places.has(place)) continue;
      const dish = new BuffetOrder(place);
      this._buffetOrders.set(dish.hid, dish);
    }
  }

  /** In each frame. */
  protected buffetScheduleUpdate(): void {
    if (!this.buffetTable) return;
    for (const dish of this._buffetOrders.values()) dish.scheduleUpdate();
    if (this.buffetOffsetOverTimer === undefined || this.network.serverTime < this.buffetOffsetOverTimer)
      return;
    this.startBelt();
    this.buffetOffset = (this.buffetOffset + 1) % this.buffetPlaces;
  }
}
