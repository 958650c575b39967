import { Logger } from '#cfw/Logger';
import type { FacilityPoints } from '#content/layout/facilityPoints';
import type { Point } from '#engine';
import { gd } from '#game/data/DataDrive';
import type { facilityCaveType, forwardEnum } from '../../definitions/farmDefine';
import { RoomCave } from './RoomCave';
import { Seats } from './Seats';

/** Where staff without work rest. */
export class StaffRestPot extends RoomCave {
  maxSeat = 2;
  /** How many seats a member takes. */
  readonly seize = 1;
  /** Held by staff ids as texts. */
  readonly seats = new Seats();
  resetPos: Point[] = [];
  seatForward: forwardEnum[] = [];
  /** Where staff come to, and leave from. */
  arrivePos: Point | undefined;

  override init(pid: number, ptype: facilityCaveType, mapType: number): void {
    super.init(pid, ptype, mapType);
    this.maxSeat = gd.config.cave[pid]?.faNum ?? this.maxSeat;
    this.seats.build(pid, this.maxSeat);
  }

  override usePoints(points: FacilityPoints): void {
    super.usePoints(points);
    const { seats = [], arrival } = points;
    this.resetPos = seats;
    this.seatForward = seats.map(({ facing }) => facing);
    this.arrivePos = arrival;
  }

  /** Never a facility in use: it has no posts. */
  override checkCanUse(): boolean {
    return false;
  }

  takeSeat(seatId: string, staffId: string): void {
    this.seats.take(seatId, staffId);
  }

  /** Frees the seat if the member still holds it. */
  releaseSeat(seatId: string, staffId: string): void {
    this.seats.release(seatId, staffId);
  }

  getEmptySeat(): string[] | null {
    return this.seats.firstFree(this.seize);
  }

  getSeatPosByIndex(index: number): Point | null {
    const point = this.resetPos[index];
    if (!point) Logger.w('座位没有位置', this.pid, index);
    return point ?? null;
  }
}
