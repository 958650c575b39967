/*
 * Asks the server for orders, keeps their groups outside, and lets them in one at a time. An
 * answer turns each unknown order into an Order with its guests and queues its hid in
 * outDoorOrders; a known one only has its end reported again. The check in each second either asks
 * for more, when nobody is outside, or takes one group from that queue once the interval has
 * passed. The group then goes to the line or, for the buffet, straight to its waiting place. The
 * counts from the answers decide how large the next request is.
 */
import { Logger } from '#cfw/Logger';
import { gd } from '#game/data/DataDrive';
import { ModelPart } from '#game/data/ModelPart';
import { eEventMap } from '#game/definitions/eEventMap';
import {
  EGuestState,
  farmDefine,
  guestComeState,
  guestGroupType,
  guestRoleState,
  orderStateType,
} from '#game/definitions/farmDefine';
import { Order } from '#game/restaurant/orders/Order';
import type { PopularityMgr } from '#game/restaurant/popularity/PopularityMgr';
import { NetworkMgr } from '#loading/network/NetworkMgr';
import { CMD, type orderInfo } from '#protocol';
import type { Bills } from './Bills';
import type { Guests } from './Guests';
import type { Lines } from './Lines';
import type { Orders } from './Orders';
import type { Records } from './Records';
import type { Seating } from './Seating';

/** Orders asked for: usually, while there is no table, and for a rush hour. */
const usualRequest = 20;
const firstRequest = 3;
const mostRequested = 50;

/** Lets the guests in whom the server sends. */
export class Arrivals extends ModelPart {
  /** Orders whose guests are still outside. */
  outDoorOrders: string[] = [];
  /** New orders of the last answer, and all that it brought twice. */
  getNewFromServ = 0;
  /**
   * Adds up over all answers and is not set back, unlike getNewFromServ.
   */
  private oldOrderCount = 0;
  /** The restaurant's map is there: guests may come. */
  openDoor = false;
  /**
   * Server time of the last turn to come in; 0 means that there was none yet, so the first group
   * needn't wait.
   */
  private lastInguestTimer = 0;

  constructor(
    private readonly popular: PopularityMgr,
    private readonly records: Records,
    private readonly guests: Guests,
    private readonly orders: Orders,
    private readonly bills: Bills,
    private readonly lines: Lines,
    private readonly seating: Seating,
  ) {
    super();
  }

  // The server's orders

  getNewGuests(size = usualRequest, default_flag = false): void {
    // After an answer with few new orders the request grows, so that it reaches past those already
    // known. With nothing new, 25 known and a minimum of 5, 20 is less than 25, so 30 are asked
    // for. The cap of 50 comes last and holds for every caller.
    let len = size;
    if (this.getNewFromServ < farmDefine.guestMinIntFromServ) {
      len += this.getNewFromServ;
      if (len < this.oldOrderCount) len = this.oldOrderCount + farmDefine.guestMinIntFromServ;
    }
    this.network.sendCmdData(CMD.C2s_Get_Order_Line, {
      len: Math.min(len, mostRequested),
      default_flag,
    });
  }

  rushGetNewGuests(): void {
    this.getNewGuests(mostRequested);
  }

  /** As many as there is use for: before the first table a few that only look. */
  askForGuests(): void {
    if (this.seating.isFurnished) this.getNewGuests();
    else {
      Logger.d('第一张桌子没解锁');
      this.getNewGuests(firstRequest, true);
    }
  }

  onGetOrderLine(records: readonly orderInfo[]): void {
    this.getNewFromServ = 0;
    for (const record of records) {
      const known = this.orders.getOrderByHid(record.hid);
      if (!known) {
        this.createOrder(record);
        this.getNewFromServ += 1;
      } else {
        // The server lists an order that is already here, so the report of its end may have been
        // lost.
        this.oldOrderCount += 1;
        this.bills.repeatEnd(known);
      }
    }
  }

  /** A group comes to the street before the restaurant. */
  createOrder({ hid, guestInfId, guests, menuId, new_guestIds }: orderInfo): void {
    const order = new Order();
    const hids = guests.map((guest) => guest.hid);
    order.setId(hid, guestInfId, hids);
    // A buffet group gets no menu here; Bills later takes it from the dish that was eaten.
    if (order.gtype !== guestGroupType.buffetGuest) order.setMenuId(menuId);
    order.orderTimer = this.network.serverTime;
    order.newGuest = new_guestIds;
    this.guests.add(order, guests);
    this.orders.add(order, guests);
    this.outDoorOrders.push(hid);
  }

  // Coming in

  /** In each second. */
  onCheckGuest(): void {
    if (!NetworkMgr.gameNet.isPlaying() || !this.openDoor) return;
    if (!this.lines.counter?.checkCanUse()) {
      Logger.d('吧台没解锁');
      return;
    }
    const now = this.network.serverTime;
    if (this.outDoorOrders.length === 0) this.askForGuests();
    else if (this.lastInguestTimer === 0) {
      this.lastInguestTimer = now;
      this.inGuest();
    } else if (now - this.lastInguestTimer >= farmDefine.guestComeInter || this.lines.guideState) {
      // Set before inGuest, so a turn is used up even when the lines are full and nobody comes in.
      this.lastInguestTimer = now;
      this.inGuest();
      if (this.popular.rushHourState !== guestComeState.rushHour) {
        // The interval lives in the shared farmDefine. During a rush hour it is left as it stands;
        // otherwise a new one is drawn after each turn.
        farmDefine.guestComeInter = this.popular.getNextGuestInTime();
      }
    }
  }

  private inGuest(): void {
    if (!this.lines.linesAreFull) this.guestInRoom();
    else if (!this.lines.guideHaveFull) {
      // The flag makes the reset of the speeds happen once, not at each turn while the lines stay
      // full.
      this.lines.guideHaveFull = true;
      this.guests.resetAllRolesSpeed();
    }
  }

  private guestInRoom(): void {
    if (!gd.mapmgr!.points.bornPoint) return;
    // Asks for more while some are still outside, so the queue is refilled before it runs dry.
    if (this.outDoorOrders.length < farmDefine.guestMinIntFromServ) this.getNewGuests();
    const order = this.checkOrderTablePriority();
    if (!order) return;
    // Only the chosen group leaves the queue; those skipped keep their places for the next turn.
    this.outDoorOrders = this.outDoorOrders.filter((hid) => hid !== order.hid);
    for (const id of order.newGuest) this.records.sendUpdataGuest(id, EGuestState.unlock);
    this.popular.guestIn(order.hid);
    const deputy = this.guests.deputyOf(order);
    if (!deputy) return;
    if (order.gtype === guestGroupType.buffetGuest) {
      order.state = orderStateType.goBuffetWait;
      deputy.state = guestRoleState.goBuffetArrive;
    } else {
      order.state = orderStateType.lineWait;
      deputy.state = guestRoleState.goLine;
      this.lines.addGuestInLine(deputy);
    }
    deputy.defaultBorn();
    this.emitCenterEvent(eEventMap.guestInRoom, deputy.hid);
  }

  /** The first group that would find a table, or just the first. */
  private checkOrderTablePriority(): Order | undefined {
    const orders = this.outDoorOrders.flatMap((hid) => this.orders.getOrderByHid(hid) ?? []);
    // If the third group is the first to find seats, the index is 2 and two are skipped. If none
    // does, -1 becomes 0: the first group comes in and waits in the line.
    const seated = orders.findIndex((order) => this.seating.checkEatPos(order) !== null);
    for (const { gtype } of orders.slice(0, Math.max(0, seated))) {
      Logger.w('餐桌订单 优化策略 跳过订单-', gtype);
    }
    return orders[Math.max(0, seated)];
  }
}
