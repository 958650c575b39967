import type { FacilityPoints } from '#content/layout/facilityPoints';
import type { Point } from '#engine';
import { gd } from '#game/data/DataDrive';
import { facilityBuffType, forwardEnum } from '#game/definitions/farmDefine';
import { MoneyCave } from './MoneyCave';

/** Scenery that guests visit after their meal. Its level says how many at a time. */
export class PotTable extends MoneyCave {
  /** Where visitors come to first. */
  getPoint: Point | undefined;

  override usePoints(points: FacilityPoints): void {
    super.usePoints(points);
    this.getPoint = points.arrival;
  }

  /** Whoever visits when the record comes is forgotten. */
  protected override initLevelProp(): void {
    const { pid, level } = this;
    if (gd.config.cave[pid]) {
      this.maxSeat = gd.room.tableCave.desks.getCaveAskillNum(pid, level, facilityBuffType.hireStaffCount);
    }
    this.seats.build(pid, this.maxSeat);
  }

  get tableForward(): (forwardEnum | undefined)[] {
    return this.seatForward;
  }

  getSeatForward(index: number): forwardEnum {
    return this.seatForward[index] ?? forwardEnum.right;
  }

  addMoneyPack(hid: string, money: number, seatIndex: number | null = 0): void {
    this.layMoney(hid, money, seatIndex, { guest: true });
  }

  protected override get hasMoneyBySeat(): boolean {
    return true;
  }
}
