/*
 * Fetches orders from the server, keeps their groups outside, and lets them in one at a time. An
 * answer from the server turns each unknown record into an order with its guests and puts it in
 * outDoorOrders; the check of each second takes groups out of that list again, or asks for more
 * when it is empty. Only the deputy of a group appears here, bound for the line or the buffet;
 * companions follow once there are seats.
 */
import { Logger } from '#cfw/Logger';
import { gd } from '#game/data/DataDrive';
import { CMD, type orderInfo } from '#protocol';
import { eEventMap } from '../../definitions/eEventMap';
import {
  EGuestState,
  farmDefine,
  guestComeState,
  guestGroupType,
  guestRoleState,
  orderStateType,
  Place,
} from '../../definitions/farmDefine';
import { Order } from '../orders/Order';
import { GuestRole } from '../roles/GuestRole';
import { RoomDoor } from './RoomDoor';

/** Orders asked for: usually, while there is no table, and for a rush hour. */
const usualRequest = 20;
const firstRequest = 3;
/**
 * Also the ceiling for any request, since getNewGuests cuts longer ones down to it.
 */
const mostRequested = 50;

/** Lets the guests in whom the server sends. */
export abstract class RoomArrivals extends RoomDoor {
  /** Orders whose guests are still outside. */
  protected outDoorOrders: string[] = [];
  /** New orders of the last answer, and all that it brought twice. */
  protected getNewFromServ = 0;
  private oldOrderCount = 0;
  /** The restaurant's map is there: guests may come. */
  openDoor = false;
  private lastInguestTimer = 0;

  // The server's orders

  getNewGuests(size = usualRequest, default_flag = false): void {
    let len = size;
    // An answer may list orders already known here, so after one with few new orders the request
    // grows to reach past them. With a guestMinIntFromServ of 5, 2 new orders and 30 old ones, a
    // size of 20 becomes 22, which is below 30, and so 35.
    if (this.getNewFromServ < farmDefine.guestMinIntFromServ) {
      len += this.getNewFromServ;
      if (len < this.oldOrderCount) len = this.oldOrderCount + farmDefine.guestMinIntFromServ;
    }
    this.network.sendCmdData(CMD.C2s_Get_Order_Line, { len: Math.min(len, mostRequested), default_flag });
  }

  /**
   * Starts at the ceiling, so whatever getNewGuests adds is cut off again and exactly 50 are asked
   * for.
   */
  rushGetNewGuests(): void {
    this.getNewGuests(mostRequested);
  }

  /** As many as there is use for: before the first table a few that only look. */
  protected askForGuests(): void {
    if (this.getTableByPid(Place.firstTable)?.checkCanUse()) this.getNewGuests();
    else {
      Logger.d('第一张桌子没解锁');
      this.getNewGuests(firstRequest, true);
    }
  }

  protected onGetOrderLine(records: readonly orderInfo[]): void {
    this.getNewFromServ = 0;
    for (const record of records) {
      const known = this.getOrderByHid(record.hid);
      if (!known) {
        this.createOrder(record);
        this.getNewFromServ += 1;
      } else {
        this.oldOrderCount += 1;
        // The server lists an ended order as long as it hasn't settled it, so the report may have
        // been lost. Nothing is sent if that report has been answered meanwhile.
        if (this.hasEnded(known)) this.repeatEnd(known);
      }
    }
  }

  /** A group comes to the street before the restaurant. */
  protected createOrder({ hid, guestInfId, guests, menuId, new_guestIds }: orderInfo): void {
    const order = new Order();
    const hids = guests.map((guest) => guest.hid);
    order.setId(hid, guestInfId, hids);
    // A buffet group has no menu of its own; what it eats is found later through the dish it
    // takes.
    if (order.gtype !== guestGroupType.buffetGuest) order.setMenuId(menuId);
    order.orderTimer = this.network.serverTime;
    order.newGuest = new_guestIds;
    for (const guest of guests) {
      const role = new GuestRole();
      role.id = guest.id;
      role.hid = guest.hid;
      role.eatingOrder = order;
      // Guests can be looked up from here on, though none of them stands on the map yet.
      this.allRoles.set(role.hid, role);
      this.guestHid2IdHashMap.set(role.hid, role.id);
    }
    this._orders.set(hid, order);
    this.outDoorOrders.push(hid);
  }

  // Coming in

  /** In each second. */
  onCheckGuest(): void {
    if (!this.isConnected || !this.openDoor) return;
    if (!this.counter?.checkCanUse()) {
      Logger.d('吧台没解锁');
      return;
    }
    const now = this.network.serverTime;
    if (this.outDoorOrders.length === 0) this.askForGuests();
    else if (this.lastInguestTimer === 0) {
      this.lastInguestTimer = now;
      this.inGuest();
    } else if (now - this.lastInguestTimer >= farmDefine.guestComeInter || this.guideState) {
      this.lastInguestTimer = now;
      this.inGuest();
      const { popular } = gd.room;
      // The gap to the next group is drawn anew after each try, except in a rush hour, when the
      // value in farmDefine stays as it is.
      if (popular.rushHourState !== guestComeState.rushHour) {
        farmDefine.guestComeInter = popular.getNextGuestInTime();
      }
    }
  }

  private inGuest(): void {
    if (!this.linesAreFull) this.guestInRoom();
    else if (!this.guideHaveFull) {
      // The flag lets the speeds be reset only the first time the lines are found full.
      this.guideHaveFull = true;
      this.resetAllRolesSpeed();
    }
  }

  private guestInRoom(): void {
    if (!gd.mapmgr!.points.bornPoint) return;
    if (this.outDoorOrders.length < farmDefine.guestMinIntFromServ) this.getNewGuests();
    const order = this.checkOrderTablePriority();
    if (!order) return;
    // Off the list before anything else happens, so that no later second can let the same group in
    // again.
    this.outDoorOrders = this.outDoorOrders.filter((hid) => hid !== order.hid);
    for (const id of order.newGuest) this.sendUpdataGuest(id, EGuestState.unlock);
    gd.room.popular.guestIn(order.hid);
    const deputy = this.deputyOf(order);
    if (!deputy) return;
    if (order.gtype === guestGroupType.buffetGuest) {
      order.state = orderStateType.goBuffetWait;
      deputy.state = guestRoleState.goBuffetArrive;
    } else {
      order.state = orderStateType.lineWait;
      deputy.state = guestRoleState.goLine;
      this.addGuestInLine(deputy);
    }
    deputy.defaultBorn();
    this.emitCenterEvent(eEventMap.guestInRoom, deputy.hid);
  }

  /** The first group that would find a table, or just the first. */
  private checkOrderTablePriority(): Order | undefined {
    const orders = this.outDoorOrders.flatMap((hid) => this.getOrderByHid(hid) ?? []);
    // Without a match the index is -1 and the first group is taken. With a match at 2, groups 0
    // and 1 are logged as skipped and stay outside. No seat is reserved here, so it may be gone
    // when the group reaches the counter.
    const seated = orders.findIndex((order) => this.checkEatPos(order) !== null);
    for (const { gtype } of orders.slice(0, Math.max(0, seated))) {
      Logger.w('餐桌订单 优化策略 跳过订单-', gtype);
    }
    return orders[Math.max(0, seated)];
  }
}
