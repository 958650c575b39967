/*
 * Judges a group by a fixed chain of checks and returns a Verdict with the first that fails. At
 * the counter these are the connection, the menu, the hearths, the cooks, the ingredients and last
 * the seats. A failure before the seats sends the group away, mostly with an alert for the player,
 * while a lack of seats leaves it in the line to be asked again. Success seats the group at once.
 * The buffet has a check of its own, which looks for seats and changes nothing here.
 */
import { gd } from '#game/data/DataDrive';
import {
  type dealOrderHandleType,
  dealOrderResultType,
  type facilityCaveType,
  orderResultState,
  Place,
  shakeEventType,
} from '#game/definitions/farmDefine';
import type { PositionMgr } from '#game/restaurant/facilities/PositionMgr';
import type { MenuMgr } from '#game/restaurant/menus/MenuMgr';
import type { Shortages } from '#game/restaurant/menus/Shortages';
import type { Order } from '#game/restaurant/orders/Order';
import type { Lack } from '#game/restaurant/roles/dishes';
import type { StaffMgr } from '#game/restaurant/staff/StaffMgr';
import { NetworkMgr } from '#loading/network/NetworkMgr';
import type { Alerts } from './Alerts';
import type { Guests } from './Guests';
import type { Ingredients } from './Ingredients';
import type { Leaving } from './Leaving';
import { type Seating, tablesOf } from './Seating';

const result = dealOrderResultType;

/** What came of a group at the counter, and what it failed for. */
export interface Verdict {
  type: dealOrderResultType;
  /**
   * Its meaning depends on the type: a menu for noMenu, a MissingHearth for noHearth, a kind of
   * cook for noCook, the list of lacking items for noMeterial, a kind of table for noSeat at the
   * counter. On success the counter gives 0 and the buffet the seats found.
   */
  resPara: unknown;
}

/** The kind of hearth that is missing, and the dish of a set meal that needs it. */
interface MissingHearth {
  fac: number;
  subMenu: number | undefined;
}

/** Decides at the counter who can be served, and at the buffet who finds a seat. */
export class Door {
  constructor(
    private readonly staffs: StaffMgr,
    private readonly tableCave: PositionMgr,
    private readonly menus: MenuMgr,
    private readonly shortages: Shortages,
    private readonly alerts: Alerts,
    private readonly ingredients: Ingredients,
    private readonly guests: Guests,
    private readonly leaving: Leaving,
    private readonly seating: Seating,
  ) {}

  /** For the guest at the head of a line; who asks makes no difference. */
  dealGuestOrder(guestHid: string, _by: dealOrderHandleType): Verdict {
    // The guest must exist and have an order, and beyond the first check that order must have a
    // menu.
    const order = this.guests.getRoleByHid(guestHid)!.eatingOrder!;
    if (!NetworkMgr.gameNet.isPlaying()) return this.refuse(order, result.serverClose, undefined);
    const menuId = order.menuId!;
    const menu = this.menus.checkOrderMenuCanGetIn(menuId);
    if (!menu.canIn) return this.refuseMenu(order, menu.lackMenu!, menu.bigOrderMenu);
    // A set meal needs a hearth and a cook for each of its dishes, a plain order for just one. If
    // only the second of three dishes has no hearth, that dish and its kind are reported.
    const kinds = (order.isSetMeal ? order.subMenus : [menuId]).map((id) => ({
      id,
      kind: gd.config.menu_1[id]!.cooking as facilityCaveType,
    }));
    const cold = kinds.find(({ kind }) => this.tableCave.getDataByType([kind], true).length === 0);
    if (cold) {
      const missing: MissingHearth = { fac: cold.kind, subMenu: order.isSetMeal ? cold.id : undefined };
      this.alerts.addSahkeEvent(shakeEventType.doorWaiterNoPass_noHearth, Place.counter, { fac: cold.kind });
      return this.refuse(order, result.noHearth, missing);
    }
    const idle = kinds.find(({ kind }) => !this.staffs.jobs.getWorkingCookByCookType(kind, true));
    if (idle) {
      this.alerts.addSahkeEvent(shakeEventType.doorWaiterNoPass_noCook, Place.counter, {
        cookType: idle.kind,
      });
      return this.refuse(order, result.noCook, idle.kind);
    }
    const lack = this.ingredients.checkOrderMenProduct(menuId);
    if (!lack.full) return this.refuseForLack(order, lack);
    // Seats are looked for last, so a group that waits for a table has passed all the other
    // checks, which run again the next time it is asked.
    const seats = this.seating.checkEatPos(order);
    if (!seats) return this.keepWaiting(order);
    this.seating.goEat(order, seats);
    return { type: result.succ, resPara: 0 };
  }

  private refuse(order: Order, type: dealOrderResultType, resPara: unknown): Verdict {
    // The group leaves as if its time in the line had run out, whatever the reason; the real one
    // goes to the order and into the Verdict.
    this.leaving.leaveOnWait(order.hid, orderResultState.lineTimeOut, true);
    order.dealLineOrderOver(type, resPara);
    return { type, resPara };
  }

  private refuseMenu(order: Order, menu: number, bigMenu: number | undefined): Verdict {
    const kind = shakeEventType.doorWaiterNoPass_noMenu;
    // An older alert for the same menu goes first, so the menu is listed once, as the newest.
    this.alerts.removeShakeEventByType(kind, menu);
    this.alerts.addSahkeEvent(kind, Place.counter, { menu, bigMenu });
    return this.refuse(order, result.noMenu, menu);
  }

  private refuseForLack(order: Order, lack: Lack): Verdict {
    // The alert names only the first lacking item, while the Verdict carries them all.
    const missing = lack.lackOfItem[0]!.proId;
    const seed = gd.bag.seeds.getSeedIdByProductId(missing);
    // A product without a seed counts as not locked and gets the plain alert for missing
    // ingredients.
    const isLocked = seed !== null && !gd.bag.seeds.checkSeedUnlock(seed);
    const { doorWaiterNoPass_noMetar, doorWaiterNoPass_noMetarSeed } = shakeEventType;
    const kind = isLocked ? doorWaiterNoPass_noMetarSeed : doorWaiterNoPass_noMetar;
    this.alerts.addSahkeEvent(kind, Place.counter, { lack: missing, menu: order.menuId });
    this.shortages.dealNoMetari(order.menuId!, lack);
    return this.refuse(order, result.noMeterial, lack.lackOfItem);
  }

  /** No table is free: the group stays in the line. */
  private keepWaiting(order: Order): Verdict {
    const tableType = tablesOf[order.gtype!];
    order.dealLineOrderOver(result.noSeat, tableType);
    this.alerts.addSahkeEvent(
      shakeEventType.doorWaiterNoPass_noSeat,
      Place.counter,
      { tableType },
      order.hid,
    );
    return { type: result.noSeat, resPara: tableType };
  }

  checkBuffetOrder(guestHid: string): Verdict {
    // Only looks: unlike dealGuestOrder it doesn't call goEat, but hands the seats back to the
    // caller.
    const seats = this.seating.checkEatPos(this.guests.getRoleByHid(guestHid)!.eatingOrder!);
    return seats ? { type: result.succ, resPara: seats } : { type: result.noSeat, resPara: 0 };
  }
}
