import type { FacilityPoints } from '#content/layout/facilityPoints';
import type { Point } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import type { guestThrowMoneyType } from '#game/definitions/farmDefine';
import { SeatCave } from './SeatCave';

/** Who throws it: a guest by its own id, or an order's guest, who paid for this. */
type Thrower = { guest: true } | { type: guestThrowMoneyType };

interface MoneyPack {
  money: number;
  seatIndex: number | null;
}

/** A facility where guests leave money. The server has paid it already; it can be spent once it is picked up. */
export abstract class MoneyCave extends SeatCave {
  dropMoneyPos: Point[] = [];
  /** By the order or guest that left it. */
  readonly moneyPackMap = new Map<string, MoneyPack>();

  override usePoints(points: FacilityPoints): void {
    super.usePoints(points);
    this.dropMoneyPos = points.money ?? [];
  }

  protected layMoney(hid: string, money: number, seatIndex: number | null, from: Thrower): void {
    if (money <= 0) return;
    this.moneyPackMap.set(hid, { money, seatIndex });
    gd.player.purse.lockGoldByHid(hid, money);
    gd.player.emitGold();
    this.emitCenterEvent(eEventMap.newPickMoneyPack, { hid, pid: this.pid, seatIndex, ...from });
  }

  checkMoneyPack(): boolean {
    return this.moneyPackMap.size > 0;
  }

  getDropMoneyPoint(): Point | undefined {
    return this.dropMoneyPos[0];
  }

  /** Where money lies at each seat that of one seat, or all if `seat` is below 0; elsewhere all. */
  pickUpMoneyPack(seat = 0): void {
    const packs = this.packsAt(this.moneyPackMap, seat, this.hasMoneyBySeat);
    if (packs.length === 0) return;
    const isOneSpot = !this.hasMoneyBySeat || (seat < 0 && !this.isBuffet);
    let sum = 0;
    for (const [hid] of packs) {
      sum += gd.player.purse.unlockGoldByHid(hid);
      this.moneyPackMap.delete(hid);
    }
    this.onMoneyPicked(sum);
    this.emitCenterEvent(eEventMap.pickMoneyEvent, {
      hids: packs.map(([hid]) => hid),
      wpos: this.dropMoneyPos[isOneSpot ? 0 : (packs.at(-1)![1].seatIndex ?? 0)],
      num: sum,
      maptype: this.mapType,
    });
    gd.player.emitGold();
  }

  override hasPacks(seat = 0): boolean {
    return this.packsAt(this.moneyPackMap, seat, this.hasMoneyBySeat).length > 0 || super.hasPacks(seat);
  }

  protected get hasMoneyBySeat(): boolean {
    return this.isBuffet;
  }

  protected onMoneyPicked(_sum: number): void {}
}
