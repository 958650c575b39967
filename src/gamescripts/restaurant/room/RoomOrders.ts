import { gd } from '#game/data/DataDrive';
import { eEventMap } from '../../definitions/eEventMap';
import {
  type buffetOrderState,
  type mapModelType,
  orderStateType,
  type teaOrderState,
} from '../../definitions/farmDefine';
import { RestTable } from '../facilities/RestTable';
import type { RoomCave } from '../facilities/RoomCave';
import type { BuffetOrder } from '../orders/BuffetOrder';
import type { Order } from '../orders/Order';
import type { SubOrder } from '../orders/SubOrder';
import type { TeaOrder } from '../orders/TeaOrder';
import type { GuestRole } from '../roles/GuestRole';
import { RoomAlerts } from './RoomAlerts';

/** So many ended orders stay for the list of orders. */
const shownEnds = 10;

/** Guests, orders and dishes by their hids, each in the order in which they came. */
export abstract class RoomOrders extends RoomAlerts {
  readonly allRoles = new Map<string, GuestRole>();
  protected readonly _orders = new Map<string, Order>();
  protected readonly _subOrders = new Map<string, SubOrder>();
  protected readonly _buffetOrders = new Map<string, BuffetOrder>();
  protected readonly _teaOrders = new Map<string, TeaOrder>();
  /** Orders that were taken and haven't ended, in the order of taking. */
  protected orderLine: Order[] = [];
  /** Kinds of the guests whose orders are known. */
  readonly guestHid2IdHashMap = new Map<string, number>();
  /** Seated groups that are gone, and whose bill is settled. */
  private readonly settled: Order[] = [];

  // Look-ups

  getRoleByHid(hid: string): GuestRole | undefined {
    return this.allRoles.get(hid);
  }
  getOrderByHid(hid: string): Order | undefined {
    return this._orders.get(hid);
  }
  getSubOrderByHid(hid: string): SubOrder | undefined {
    return this._subOrders.get(hid);
  }
  getBuffetOrderByHid(hid: string): BuffetOrder | undefined {
    return this._buffetOrders.get(hid);
  }
  getTearOrderByHid(hid: string): TeaOrder | undefined {
    return this._teaOrders.get(hid);
  }
  getTeaOrderByDrinkGuest(guestHid: string): TeaOrder | undefined {
    return [...this._teaOrders.values()].find(({ drinkGuest }) => drinkGuest === guestHid);
  }

  getOrderByStats(states: readonly orderStateType[]): Order[] {
    return [...this._orders.values()].filter(({ state }) => states.includes(state));
  }
  /** All without states. */
  getTeaOrderByStates(states?: readonly teaOrderState[]): TeaOrder[] {
    const servings = [...this._teaOrders.values()];
    return states ? servings.filter(({ state }) => states.includes(state)) : servings;
  }
  getBuffetOrderByStateAndPosId(state: buffetOrderState, place: number): BuffetOrder | undefined {
    return [...this._buffetOrders.values()].find((dish) => dish.state === state && dish.riverIndex === place);
  }
  /** By their places on the belt. */
  getAllBuffetOrderByOrder(): BuffetOrder[] {
    return [...this._buffetOrders.values()].sort((a, b) => a.riverIndex - b.riverIndex);
  }

  getAllGuestsInMap(map: mapModelType): GuestRole[] {
    return [...this.allRoles.values()].filter(({ inMapType }) => inMapType === map);
  }
  getGuestRoleByTableHid(seatHid: string): GuestRole | undefined {
    return [...this.allRoles.values()].find((guest) => guest.seatHid === seatHid);
  }
  getTableByPid(pid: number): RoomCave | null {
    return gd.room.tableCave.findCaveByPid(pid);
  }

  /** Those of a group who are on the map, or will be. */
  protected guestsOf(order: Order): GuestRole[] {
    return order.guestIds.flatMap((hid) => this.allRoles.get(hid) ?? []);
  }
  protected deputyOf(order: Order): GuestRole | undefined {
    return this.allRoles.get(order.deputyRole ?? '');
  }
  protected dishesOf(order: Order): SubOrder[] {
    return order.subOrders.flatMap((hid) => this._subOrders.get(hid) ?? []);
  }

  /** Whether the guest speaks for the group. */
  isMealDeputyRole({ hid, eatingOrder }: GuestRole): boolean {
    return !eatingOrder || eatingOrder.memberCount <= 1 || eatingOrder.deputyRole === hid;
  }

  // Coming and going

  cleanGuest(guest: GuestRole): void {
    if (this.allRoles.get(guest.hid) === guest) this.allRoles.delete(guest.hid);
  }

  /** The group's seats are free again; those of guests who sit elsewhere by now stay theirs. */
  realseSeat(order: Order): void {
    const table = this.getTableByPid(order.tablePid ?? 0);
    order.guestTableIds.forEach((seat, index) => {
      const hid = order.guestIds[index] ?? '';
      if (table instanceof RestTable) table.releaseSeat(seat, hid);
      this.allRoles.get(hid)?.realseSeat();
    });
  }

  /** The server knows how the order ended. The list of orders shows the last ones that had a table. */
  protected closeOrder(order: Order): void {
    if (order.state !== orderStateType.delete) {
      this.forget(order);
      return;
    }
    this.settled.push(order);
    if (this.settled.length > shownEnds) this.forget(this.settled.shift()!);
  }

  protected forget(order: Order): void {
    this._orders.delete(order.hid);
    this.orderLine = this.orderLine.filter((other) => other !== order);
    for (const hid of order.subOrders) this._subOrders.delete(hid);
    if (order.buffetOrderHid) this._buffetOrders.delete(order.buffetOrderHid);
    for (const hid of order.guestIds) this.guestHid2IdHashMap.delete(hid);
  }

  protected tellOfGuest(guest: GuestRole): void {
    this.emitCenterEvent(eEventMap.roleStateFresh, guest.hid);
  }
}
