/*
 * Ends the visit of a group that still waits. leaveOnWait settles the order with the bills first
 * and then takes one of two ways: for eatTimeOut the whole group leaves its table, the seats are
 * freed and cooks and staff drop their work; for other ends only the deputy walks out and the line
 * closes up. Either way, companions who never came in are removed.
 */
import { ModelPart } from '#game/data/ModelPart';
import { eEventMap } from '#game/definitions/eEventMap';
import {
  guestGroupType,
  guestRoleState,
  MapPathKeyName,
  orderResultState,
  Place,
  shakeEventType,
} from '#game/definitions/farmDefine';
import type { Order } from '#game/restaurant/orders/Order';
import type { GuestRole } from '#game/restaurant/roles/GuestRole';
import type { StaffMgr } from '#game/restaurant/staff/StaffMgr';
import type { Alerts } from './Alerts';
import type { Bills } from './Bills';
import type { Guests } from './Guests';
import type { Lines } from './Lines';
import type { Orders } from './Orders';

const { lineTimeOut, eatTimeOut } = orderResultState;
/** Their own way leads out. */
const tablesForTwo = { first: Place.firstTable, last: 20006 };

/** Sees off the groups who give up, or who are sent away. */
export class Leaving extends ModelPart {
  constructor(
    private readonly staffs: StaffMgr,
    private readonly alerts: Alerts,
    private readonly guests: Guests,
    private readonly orders: Orders,
    private readonly bills: Bills,
    private readonly lines: Lines,
  ) {
    super();
  }

  /** Patience is at an end, or the group was sent away: `quiet` if the player knows why already. */
  leaveOnWait(orderHid: string, end?: orderResultState, quiet = false): void {
    const order = this.orders.getOrderByHid(orderHid);
    const deputy = order && this.guests.deputyOf(order);
    // Without an order, without a deputy among the guests, or after the bills have closed the
    // order, nothing happens.
    if (!order || !deputy || this.bills.hasEnded(order)) return;
    this.bills.guestOverOrder(orderHid, end);
    const isTold = quiet || order.gtype === guestGroupType.buffetGuest;
    const guest = deputy.id;
    if (end === eatTimeOut) {
      if (!isTold)
        this.alerts.addSahkeEvent(shakeEventType.guestWaitTooLong_Table, order.tablePid, { guest });
      this.abandon(order);
      return;
    }
    if (end === lineTimeOut && !isTold) {
      this.alerts.addSahkeEvent(shakeEventType.guestWaitTooLong_Line, Place.counter, { guest });
    }
    // For an end other than lineTimeOut the deputy gets no named way, and no alert was raised.
    this.sendAway(deputy, end === lineTimeOut ? [MapPathKeyName.outPath1] : []);
    this.lines.leaveLine(deputy);
    this.guests.dropUnseen(order);
  }

  private sendAway(guest: GuestRole, ways: readonly string[]): void {
    guest.goHome(ways);
    // Who stands at the exit has left by now.
    if (guest.state === guestRoleState.leave) guest.state = guestRoleState.patienOut;
    // Told last, so that listeners see the final state.
    this.guests.tellOfGuest(guest);
  }

  /** The group leaves its table, and nobody cooks for it any more. */
  private abandon(order: Order): void {
    const way = wayFrom(order.tablePid!);
    for (const guest of this.guests.guestsOf(order)) if (guest.nowGrid) this.sendAway(guest, [way]);
    // The seats go before dropUnseen, which takes guests out of the map where realseSeat looks
    // them up.
    this.guests.realseSeat(order);
    this.orders.endOrder(order);
    for (const dish of this.orders.dishesOf(order)) {
      // The cook lets go first, so that abanded has the last word on the dish.
      this.staffs.jobs.getCookBySubOrder(dish.hid)?.stopCook();
      dish.abanded();
    }
    this.staffs.jobs.clearStaffJobByOrder(order.hid);
    this.guests.dropUnseen(order);
    this.emitCenterEvent(eEventMap.OrderStateUpdate2UI);
    this.emitCenterEvent(eEventMap.takeOrderAway, order.hid);
  }

  cancelOrderByPlayer(orderHid: string): void {
    this.leaveOnWait(orderHid, eatTimeOut);
    this.emitCenterEvent(eEventMap.playerCancelOrder, orderHid);
  }
}

/**
 * The buffet is checked first. 20006 is still a table for two and gives outPath3; any other higher
 * pid gives outPath2.
 */
function wayFrom(tablePid: number): string {
  if (tablePid === Place.buffet) return MapPathKeyName.outPath1;
  const isForTwo = tablePid >= tablesForTwo.first && tablePid <= tablesForTwo.last;
  return isForTwo ? MapPathKeyName.outPath3 : MapPathKeyName.outPath2;
}
