import { Logger } from '#cfw/Logger';
import type { FacilityPoints } from '#content/layout/facilityPoints';
import type { Point } from '#engine';
import type { forwardEnum } from '#game/definitions/farmDefine';
import { RoomCave } from './RoomCave';
import { Seats } from './Seats';

/** A facility with seats. Their ids join the position and the seat's index. */
export abstract class SeatCave extends RoomCave {
  maxSeat = 2;
  readonly seats = new Seats();
  /** By seat. */
  seatPos: Point[] = [];
  seatForward: (forwardEnum | undefined)[] = [];

  override usePoints(points: FacilityPoints): void {
    super.usePoints(points);
    this.seatPos = points.seats ?? [];
    this.seatForward = points.seats?.map(({ facing }) => facing) ?? [];
  }

  /** A taken seat stays with its holder. */
  takeSeat(seatId: string, hid: string): void {
    this.seats.take(seatId, hid);
  }

  /** Takes any free seat, if there is one. */
  takeFreeSeat(hid: string): string | undefined {
    const [seatId] = this.getEmptySeat() ?? [];
    if (seatId) this.takeSeat(seatId, hid);
    return seatId;
  }

  /** Frees the seat if `hid` still holds it. */
  releaseSeat(seatId: string, hid: string): void {
    this.seats.release(seatId, hid);
  }

  /** As many free seats as wanted, or null. */
  getEmptySeat(count = 1): string[] | null {
    return this.seats.firstFree(count);
  }

  getSeatPosByIndex(index: number): Point | null {
    const point = this.seatPos[index];
    if (!point) Logger.w('座位没有位置', this.pid, index);
    return point ?? null;
  }
}
