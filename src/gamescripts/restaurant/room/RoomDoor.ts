/*
 * Judges the group at the head of a line, seats it or sends it away, and clears up after groups
 * that give up. A group that passes gets its seats and its dishes at once; its deputy walks to the
 * table while the companions wait in othersLine, from which the frame update lets them in.
 * Refusals and lost patience both end in leaveOnWait, which reports the end to the server before
 * the guests go. Buffet groups skip the counter's checks and only need seats.
 */
import { random } from '#engine';
import { gd } from '#game/data/DataDrive';
import { CMD } from '#protocol';
import { eEventMap } from '../../definitions/eEventMap';
import {
  type dealOrderHandleType,
  dealOrderResultType,
  facilityCaveType,
  farmDefine,
  guestGroupType,
  guestRoleState,
  MapPathKeyName,
  orderResultState,
  orderStateType,
  Place,
  shakeEventType,
} from '../../definitions/farmDefine';
import type { Order } from '../orders/Order';
import type { Lack } from '../roles/dishes';
import type { GuestRole } from '../roles/GuestRole';
import { RoomLines } from './RoomLines';

const { lineTimeOut, eatTimeOut } = orderResultState;
const result = dealOrderResultType;
/** Tables between the hall's wall and the others: their own way leads out. */
const backTables = { first: Place.firstTable, last: 20006 };

/** Which tables a group of a kind sits at. */
const tablesOf = {
  [guestGroupType.normalGuest]: facilityCaveType.normalTable,
  [guestGroupType.manyGuest]: facilityCaveType.taocanTable,
  [guestGroupType.huoguoGuest]: facilityCaveType.huoguoTable,
  [guestGroupType.buffetGuest]: facilityCaveType.buffet,
} as const;

/** What came of a group at the counter, and what it failed for. */
export interface Verdict {
  type: dealOrderResultType;
  /**
   * Depends on the type: the missing menu, hearth, kind of cook, items or kind of table. On
   * success it is 0 from the counter, but the list of seats from checkBuffetOrder.
   */
  resPara: unknown;
}

/** The kind of hearth that is missing, and the dish of a set meal that needs it. */
interface MissingHearth {
  fac: number;
  subMenu: number | undefined;
}

/** Companions who still walk in, one after the other. */
interface Followers {
  /**
   * Time gathered from the frames since the last companion came in.
   */
  waitFactor: number;
  line: string[];
}

/** Decides at the counter, brings groups to their tables, and sees off those who give up. */
export abstract class RoomDoor extends RoomLines {
  private readonly othersLine = new Map<string, Followers>();

  /**
   * Guests neither come in nor get seated at the counter while this is false.
   */
  protected get isConnected(): boolean {
    return this.network._gameServer.isPlaying();
  }

  // The decision

  /** For the guest at the head of a line; who asks makes no difference. */
  dealGuestOrder(guestHid: string, _by: dealOrderHandleType): Verdict {
    // The checks run from connection over menu, hearth, cook and ingredients to seats, and the
    // first that fails decides the verdict. The guest must be known and have an order with a menu,
    // so this isn't for buffet groups.
    const order = this.getRoleByHid(guestHid)!.eatingOrder!;
    if (!this.isConnected) return this.refuse(order, result.serverClose, undefined);
    const menuId = order.menuId!;
    const menu = gd.room.menus.checkOrderMenuCanGetIn(menuId);
    if (!menu.canIn) return this.refuseMenu(order, menu.lackMenu!, menu.bigOrderMenu);
    // A set meal is checked dish by dish, so one dish without a hearth or a cook turns the whole
    // group away.
    const kinds = (order.isSetMeal ? order.subMenus : [menuId]).map((id) => ({
      id,
      kind: gd.config.menu_1[id]!.cooking as facilityCaveType,
    }));
    const cold = kinds.find(({ kind }) => gd.room.tableCave.getDataByType([kind], true).length === 0);
    if (cold) {
      const missing: MissingHearth = { fac: cold.kind, subMenu: order.isSetMeal ? cold.id : undefined };
      this.addSahkeEvent(shakeEventType.doorWaiterNoPass_noHearth, Place.counter, { fac: cold.kind });
      return this.refuse(order, result.noHearth, missing);
    }
    const idle = kinds.find(({ kind }) => !gd.room.staffs.jobs.getWorkingCookByCookType(kind, true));
    if (idle) {
      this.addSahkeEvent(shakeEventType.doorWaiterNoPass_noCook, Place.counter, { cookType: idle.kind });
      return this.refuse(order, result.noCook, idle.kind);
    }
    const lack = this.checkOrderMenProduct(menuId);
    if (!lack.full) return this.refuseForLack(order, lack);
    // Seats come last because their lack is the one failure that keeps the group in line; by then
    // nothing else stands in its way.
    const seats = this.checkEatPos(order);
    if (!seats) return this.keepWaiting(order);
    this.goEat(order, seats);
    return { type: result.succ, resPara: 0 };
  }

  private refuse(order: Order, type: dealOrderResultType, resPara: unknown): Verdict {
    // Quiet, because the callers that have a reason to show have already added their own event; a
    // second one about lost patience would be misleading.
    this.leaveOnWait(order.hid, lineTimeOut, true);
    order.dealLineOrderOver(type, resPara);
    return { type, resPara };
  }

  private refuseMenu(order: Order, menu: number, bigMenu: number | undefined): Verdict {
    const kind = shakeEventType.doorWaiterNoPass_noMenu;
    // An earlier event about the same menu is taken out first, so that it doesn't pile up with
    // each group that asks for it.
    this.removeShakeEventByType(kind, menu);
    this.addSahkeEvent(kind, Place.counter, { menu, bigMenu });
    return this.refuse(order, result.noMenu, menu);
  }

  private refuseForLack(order: Order, lack: Lack): Verdict {
    // Only the first missing item chooses the event, while the verdict carries them all. The list
    // mustn't be empty here, which holds because the lack wasn't full.
    const missing = lack.lackOfItem[0]!.proId;
    const seed = gd.bag.seeds.getSeedIdByProductId(missing);
    // A product without a seed counts as not locked and gives the plain event about ingredients.
    const isLocked = seed !== null && !gd.bag.seeds.checkSeedUnlock(seed);
    const { doorWaiterNoPass_noMetar, doorWaiterNoPass_noMetarSeed } = shakeEventType;
    const kind = isLocked ? doorWaiterNoPass_noMetarSeed : doorWaiterNoPass_noMetar;
    this.addSahkeEvent(kind, Place.counter, { lack: missing, menu: order.menuId });
    gd.room.menus.dealNoMetari(order.menuId!, lack);
    return this.refuse(order, result.noMeterial, lack.lackOfItem);
  }

  /** No table is free: the group stays in the line. */
  private keepWaiting(order: Order): Verdict {
    const tableType = tablesOf[order.gtype!];
    // No leaveOnWait here: the order isn't reported as over, and the guest can be judged again
    // later.
    order.dealLineOrderOver(result.noSeat, tableType);
    this.addSahkeEvent(shakeEventType.doorWaiterNoPass_noSeat, Place.counter, { tableType }, order.hid);
    return { type: result.noSeat, resPara: tableType };
  }

  /** Free seats for the group at some table. */
  protected checkEatPos({ gtype, memberCount }: Order): string[] | null {
    // Each table with room for the whole group offers one set of seats, and one set is picked.
    // Nothing is taken yet; that is left to takeSeats. As the pick is random, a second call may
    // name another table.
    const tables = gd.room.tableCave.getDataByType([tablesOf[gtype!]], true);
    const free = tables.flatMap((table) => {
      const seats = table.getEmptySeat(memberCount);
      return seats ? [seats] : [];
    });
    if (free.length === 0) return null;
    // The guide gets the first table, so that its course is the same each time.
    return gd.guide.isGuideState() ? free[0]! : random.pick(free);
  }

  // To the table

  private takeSeats(order: Order, seats: string[]): void {
    // Must come first: the order's tablePid is read right below to find the table.
    order.matchTables(seats);
    const table = gd.room.tableCave
      .getDataByType([tablesOf[order.gtype!]])
      .find(({ pid }) => pid === order.tablePid)!;
    // Table and guest both note the seat, so each can be found from the other. Guests beyond the
    // number of seats get none.
    this.guestsOf(order)
      .slice(0, seats.length)
      .forEach((guest, index) => {
        table.takeSeat(seats[index]!, guest.hid);
        guest.takeSeat(seats[index]!);
      });
  }

  private goEat(order: Order, seats: string[]): void {
    const [deputy, ...others] = this.guestsOf(order);
    // Seats go before the walk, since the deputy's seatHid is read below and the companions rely
    // on theirs when they follow.
    this.takeSeats(order, seats);
    this.orderCook(order);
    if (others.length > 0) {
      this.othersLine.set(order.hid, { waitFactor: 0, line: others.map(({ hid }) => hid) });
    }
    // The line moves up once its head has left.
    deputy!.goEat(deputy!.seatHid!);
    this.sendTakeOrder(order);
    this.leaveLine(deputy!);
  }

  protected sendTakeOrder(order: Order): void {
    // At the buffet the menu is that of the dish taken; if there is none, the order's own menuId
    // is sent.
    const { hid, tablePid, menuId, buffetOrderHid } = order;
    this.network.sendCmdData(CMD.C2s_Guest_Take_Order, {
      hid,
      menuId: this.getBuffetOrderByHid(buffetOrderHid ?? '')?.menuId ?? menuId,
      pos_id: tablePid,
      orderTimer: this.network.serverTime,
    });
  }

  /** In each frame: companions come in one by one. */
  protected letFollowersIn(dt: number): void {
    for (const [orderHid, followers] of this.othersLine) {
      followers.waitFactor += dt;
      // One companion for each time the sum passes the interval; the rest of the sum is dropped,
      // not carried over. With an interval of 1 and frames of 0.4, one comes in at every third
      // frame.
      if (followers.waitFactor <= farmDefine.othersLineInter) continue;
      followers.waitFactor = 0;
      // A companion who is no longer known uses up a turn, and nobody comes in.
      const guest = this.getRoleByHid(followers.line.shift() ?? '');
      if (guest) this.follow(guest);
      if (followers.line.length === 0) this.othersLine.delete(orderHid);
    }
  }

  private follow(guest: GuestRole): void {
    guest.state = guestRoleState.goSeat;
    guest.defaultBorn();
    this.emitCenterEvent(eEventMap.guestInRoom, guest.hid);
    guest.goEat(guest.seatHid!);
  }

  // The buffet

  checkBuffetOrder(guestHid: string): Verdict {
    // Hand on the seats from this verdict to goBuffet instead of asking again, as another call may
    // pick others.
    const seats = this.checkEatPos(this.getRoleByHid(guestHid)!.eatingOrder!);
    return seats ? { type: result.succ, resPara: seats } : { type: result.noSeat, resPara: 0 };
  }

  goBuffet(order: Order, seats: string[]): void {
    this.takeSeats(order, seats);
    order.state = orderStateType.goBuffetSeat;
    this.deputyOf(order)!.goBuffetSeat(seats[0]!);
  }

  dealBuffetWaitOrder(order: Order): void {
    // Buffet orders don't pass through orderCook, so they join orderLine here; checkOrderOver
    // looks for finished orders only there.
    this.orderLine.push(order);
    this.sendTakeOrder(order);
  }

  // Leaving early

  /** Patience is at an end, or the group was sent away: `quiet` if the player knows why already. */
  leaveOnWait(orderHid: string, end?: orderResultState, quiet = false): void {
    const order = this.getOrderByHid(orderHid);
    const deputy = order && this.deputyOf(order);
    // An order ends once: as soon as its report is waiting for an answer, hasEnded is true and
    // further calls do nothing.
    if (!order || !deputy || this.hasEnded(order)) return;
    this.guestOverOrder(orderHid, end);
    const isTold = quiet || order.gtype === guestGroupType.buffetGuest;
    const guest = deputy.id;
    if (end === eatTimeOut) {
      if (!isTold) this.addSahkeEvent(shakeEventType.guestWaitTooLong_Table, order.tablePid, { guest });
      this.abandon(order);
      return;
    }
    if (end === lineTimeOut && !isTold) {
      this.addSahkeEvent(shakeEventType.guestWaitTooLong_Line, Place.counter, { guest });
    }
    // Without a result, as for a buffet group that found no seat, no way out is prescribed.
    this.sendAway(deputy, end === lineTimeOut ? [MapPathKeyName.outPath1] : []);
    this.leaveLine(deputy);
    this.dropUnseen(order);
  }

  private sendAway(guest: GuestRole, ways: readonly string[]): void {
    guest.goHome(ways);
    // Who stands at the exit has left by now.
    if (guest.state === guestRoleState.leave) guest.state = guestRoleState.patienOut;
    this.tellOfGuest(guest);
  }

  /** The group leaves its table, and nobody cooks for it any more. */
  private abandon(order: Order): void {
    const way = wayFrom(order.tablePid!);
    // Only guests on the map walk out; dropUnseen below removes the others.
    for (const guest of this.guestsOf(order)) if (guest.nowGrid) this.sendAway(guest, [way]);
    this.realseSeat(order);
    this.endOrder(order);
    for (const dish of this.dishesOf(order)) {
      gd.room.staffs.jobs.getCookBySubOrder(dish.hid)?.stopCook();
      dish.abanded();
    }
    gd.room.staffs.jobs.clearStaffJobByOrder(order.hid);
    this.dropUnseen(order);
    this.emitCenterEvent(eEventMap.OrderStateUpdate2UI);
    this.emitCenterEvent(eEventMap.takeOrderAway, order.hid);
  }

  /** Companions who never came in go with their group. */
  protected dropUnseen(order: Order): void {
    // The queue goes first, otherwise letFollowersIn would go on working through companions of a
    // group that has left.
    this.othersLine.delete(order.hid);
    for (const guest of this.guestsOf(order)) if (!guest.nowGrid) this.cleanGuest(guest);
  }

  cancelOrderByPlayer(orderHid: string): void {
    // Handled like lost patience at the table, so seats, cooks and dishes are freed the same way.
    // The event below is sent even if the order had already ended.
    this.leaveOnWait(orderHid, eatTimeOut);
    this.emitCenterEvent(eEventMap.playerCancelOrder, orderHid);
  }
}

/**
 * The buffet is tested first. Both ends of the back range count, so 20006 still leaves by outPath3
 * while a higher table takes outPath2.
 */
function wayFrom(tablePid: number): string {
  if (tablePid === Place.buffet) return MapPathKeyName.outPath1;
  const isAtBack = tablePid >= backTables.first && tablePid <= backTables.last;
  return isAtBack ? MapPathKeyName.outPath3 : MapPathKeyName.outPath2;
}
