import { Logger } from '#cfw/Logger';
import type { FacilityPoints } from '#content/layout/facilityPoints';
import type { Point } from '#engine';
import { gd } from '#game/data/DataDrive';
import { facilityBuffType, forwardEnum } from '../../definitions/farmDefine';
import { MoneyCave } from './MoneyCave';
import { Seats } from './Seats';

/** Scenery that guests visit after their meal. Its level says how many at a time. */
export class PotTable extends MoneyCave {
  maxSeat = 2;
  /** How many seats a visitor takes. */
  readonly seize = 1;
  readonly seats = new Seats();
  seatPos: Point[] = [];
  tableForward: (forwardEnum | undefined)[] = [];
  /** Where visitors come to first. */
  getPoint: Point | undefined;

  override usePoints(points: FacilityPoints): void {
    super.usePoints(points);
    const { seats = [], arrival } = points;
    this.seatPos = seats;
    this.tableForward = seats.map(({ facing }) => facing);
    this.getPoint = arrival;
  }

  /** Whoever visits when the record comes is forgotten. */
  protected override initLevelProp(): void {
    const { pid, level } = this;
    if (gd.config.cave[pid]) {
      this.maxSeat = gd.room.tableCave.getCaveAskillNum(pid, level, facilityBuffType.hireStaffCount);
    }
    this.seats.build(pid, this.maxSeat);
  }

  takeSeat(seatId: string, hid: string): void {
    this.seats.take(seatId, hid);
  }

  /** Frees the seat if `hid` still holds it. */
  releaseSeat(seatId: string, hid: string): void {
    this.seats.release(seatId, hid);
  }

  getEmptySeat(): string[] | null {
    return this.seats.firstFree(this.seize);
  }

  getSeatPosByIndex(index: number): Point | null {
    const point = this.seatPos[index];
    if (!point) Logger.w('座位没有位置', this.pid, index);
    return point ?? null;
  }

  getSeatForward(index: number): forwardEnum {
    return this.tableForward[index] ?? forwardEnum.right;
  }

  addMoneyPack(hid: string, money: number, seatIndex: number | null = 0): void {
    this.layMoney(hid, money, seatIndex, { guest: true });
  }

  protected override get hasMoneyBySeat(): boolean {
    return true;
  }
}
