import type { FacilityPoints } from '#content/layout/facilityPoints';
import type { Point } from '#engine';
import { gd } from '#game/data/DataDrive';
import type { facilityCaveType } from '#game/definitions/farmDefine';
import { SeatCave } from './SeatCave';

/** Where staff without work rest. */
export class StaffRestPot extends SeatCave {
  /** Where staff come to, and leave from. */
  arrivePos: Point | undefined;

  override init(pid: number, ptype: facilityCaveType, mapType: number): void {
    super.init(pid, ptype, mapType);
    this.maxSeat = gd.config.cave[pid]?.faNum ?? this.maxSeat;
    this.seats.build(pid, this.maxSeat);
  }

  override usePoints(points: FacilityPoints): void {
    super.usePoints(points);
    this.arrivePos = points.arrival;
  }

  get resetPos(): Point[] {
    return this.seatPos;
  }

  /** Never a facility in use: it has no posts. */
  override checkCanUse(): boolean {
    return false;
  }
}
