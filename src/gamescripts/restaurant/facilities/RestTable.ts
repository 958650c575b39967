/*
 * Gives dining tables their seats, tea places and money packs. init sets the number of seats and
 * builds them, after which guests ask for free seats or a tea place, and releaseSeat clears both
 * together. Tea places are keyed by seat id but tracked apart from the seats, so tea can be held
 * where nobody has the seat. Money is laid and collected by the parent class, which calls back
 * here so that tasks can count it.
 */
import type { FacilityPoints } from '#content/layout/facilityPoints';
import { type Point, random } from '#engine';
import { gd } from '#game/data/DataDrive';
import {
  facilityCaveType,
  facilityShowType,
  forwardEnum,
  guestThrowMoneyType,
  taskTargetType,
} from '#game/definitions/farmDefine';
import { MoneyCave } from './MoneyCave';

const { huoguoTable, taocanTable, buffet } = facilityCaveType;
const { forward, behind, left, right } = forwardEnum;

/** One group sits alone at these. */
const privateTables: readonly facilityCaveType[] = [huoguoTable, taocanTable];

const foursided: readonly facilityShowType[] = [
  facilityShowType.huoguoTable1,
  facilityShowType.huoguoTable2,
  facilityShowType.huoguoTable3,
  facilityShowType.setMealTable2,
  facilityShowType.setMealTable3,
];

/** A table at which guests eat or drink. */
export class RestTable extends MoneyCave {
  /** The tea that waits before a seat. */
  readonly drinkSeats = new Map<string, number | null>();
  foodPos: Point[] = [];

  override init(pid: number, ptype: facilityCaveType, mapType: number): void {
    super.init(pid, ptype, mapType);
    const places = gd.config.cave[pid]?.faNum;
    // The number in the table wins, even 0. Without one, private tables get 8 seats and others 2.
    this.maxSeat = places ?? (privateTables.includes(ptype) ? 8 : 2);
    this.seats.build(pid, this.maxSeat);
    // With a configured number of 4, up to four seats have a tea place; without one, only the
    // first seat has.
    for (const id of [...this.seats.keys()].slice(0, places ?? 1)) this.drinkSeats.set(id, null);
  }

  override usePoints(points: FacilityPoints): void {
    super.usePoints(points);
    this.foodPos = points.food ?? [];
  }

  // Seats

  /** Frees the seat with the tea before it, unless somebody else than `hid` holds it by now. Tea drinkers hold only the tea. */
  override releaseSeat(seatId: string, hid: string): void {
    // A null seat is already free, so its tea can go at once. Otherwise the tea goes only if the
    // release succeeds.
    const isFree = this.seats.get(seatId) === null || this.seats.release(seatId, hid);
    if (isFree && this.drinkSeats.has(seatId)) this.drinkSeats.set(seatId, null);
  }

  /** Free seats for a group. The buffet gives each guest any one. */
  override getEmptySeat(count = 1): string[] | null {
    const { free } = this.seats;
    // One taken seat closes a private table to everybody else: with 7 of 8 free, even a single
    // guest gets null.
    if (privateTables.includes(this.ptype) && free.length < this.seats.size) return null;
    if (free.length < count || free.length === 0) return null;
    return this.ptype === buffet ? [random.pick(free)] : free.slice(0, count);
  }

  takeDrinkSeat(seatId: string, menuId: number): void {
    // Strictly null, so tea already there isn't overwritten and a seat without a tea place isn't
    // added.
    if (this.drinkSeats.get(seatId) === null) this.drinkSeats.set(seatId, menuId);
  }

  getEmptyDrinkSeat(): string | null {
    return [...this.drinkSeats].find(([, menuId]) => menuId === null)?.[0] ?? null;
  }

  // Points

  getSeatForward(index: number): forwardEnum | undefined {
    // A configured direction comes first; the fallback counts seats from 1, hence the shift.
    return this.seatForward[index] ?? this.usualForward(index + 1);
  }

  private usualForward(seat: number): forwardEnum | undefined {
    if (this.showType === facilityShowType.buffetTable) return left;
    // Two seats share each side: seats 1 and 2 face right, 3 and 4 behind, 5 and 6 left, 7 and 8
    // forward. From seat 9 on the result is undefined.
    if (foursided.includes(this.showType)) return [right, behind, left, forward][Math.ceil(seat / 2) - 1];
    // Seat 21 still faces left, while seat 23 and every even seat face forward.
    return seat % 2 === 1 && seat <= 21 ? left : forward;
  }

  getGiveFoodPoint(): Point | undefined {
    return this.foodPos[0];
  }

  // Money

  addMoneyPack(
    hid: string,
    money: number,
    seatIndex: number | null = 0,
    kind = guestThrowMoneyType.order,
  ): void {
    this.layMoney(hid, money, seatIndex, { type: kind });
  }

  /** The tasks count it. */
  protected override onMoneyPicked(sum: number): void {
    // Counts once per pick-up, however many packs it took; the amount goes into the second task.
    gd.task.addTaskPro2Serv(taskTargetType.pickOrderMoney);
    gd.task.addTaskPro2Serv(taskTargetType.pickOrderMoneyFromNumber, sum);
  }
}
