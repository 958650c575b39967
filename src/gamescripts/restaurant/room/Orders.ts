import { ModelPart } from '#game/data/ModelPart';
import { orderStateType } from '#game/definitions/farmDefine';
import type { BuffetOrder } from '#game/restaurant/orders/BuffetOrder';
import type { Order } from '#game/restaurant/orders/Order';
import { SubOrder } from '#game/restaurant/orders/SubOrder';
import type { GuestInfo } from '#protocol';
import type { Buffet } from './Buffet';

/** So many ended orders stay for the list of orders. */
const shownEnds = 10;

/** What the groups want, each order with its dishes, by their hids and in the order in which they came. */
export class Orders extends ModelPart {
  private readonly _orders = new Map<string, Order>();
  private readonly _subOrders = new Map<string, SubOrder>();
  /** Orders that were taken and haven't ended, in the order of taking. */
  orderLine: Order[] = [];
  /** Kinds of the guests whose orders are known. */
  readonly guestHid2IdHashMap = new Map<string, number>();
  /** Seated groups that are gone, and whose bill is settled. */
  private readonly settled: Order[] = [];

  constructor(private readonly buffet: Buffet) {
    super();
  }

  getOrderByHid(hid: string): Order | undefined {
    return this._orders.get(hid);
  }
  getSubOrderByHid(hid: string): SubOrder | undefined {
    return this._subOrders.get(hid);
  }
  getOrderByStats(states: readonly orderStateType[]): Order[] {
    return [...this._orders.values()].filter(({ state }) => states.includes(state));
  }
  dishesOf(order: Order): SubOrder[] {
    return order.subOrders.flatMap((hid) => this._subOrders.get(hid) ?? []);
  }
  /** The same, or what a guest of the buffet took off the belt. */
  eatenBy(order: Order): (SubOrder | BuffetOrder)[] {
    const dish = this.buffet.getBuffetOrderByHid(order.buffetOrderHid ?? '');
    return dish ? [dish] : this.dishesOf(order);
  }
  get allDishes(): Iterable<SubOrder> {
    return this._subOrders.values();
  }

  /** A group comes to the street. */
  add(order: Order, group: readonly GuestInfo[]): void {
    this._orders.set(order.hid, order);
    for (const { id, hid } of group) this.guestHid2IdHashMap.set(hid, id);
  }

  /** A group has sat down: its dishes wait for cooks. */
  take(order: Order): void {
    order.takeOrder();
    this.orderLine.push(order);
    const menus = order.isSetMeal ? order.subMenus : [order.menuId!];
    for (const menuId of menus) {
      const dish = new SubOrder(menuId, order.hid, order.deputyRole);
      this._subOrders.set(dish.hid, dish);
      order.subOrders.push(dish.hid);
    }
  }

  /** The group has eaten, or has left its table. */
  endOrder(order: Order): void {
    order.overTimer = this.network.serverTime;
    order.deleteOrder();
    this.orderLine = this.orderLine.filter((other) => other !== order);
  }

  /** The server knows how the order ended. The list of orders shows the last ones that had a table. */
  closeOrder(order: Order): void {
    if (order.state !== orderStateType.delete) {
      this.forget(order);
      return;
    }
    this.settled.push(order);
    if (this.settled.length > shownEnds) this.forget(this.settled.shift()!);
  }

  forget(order: Order): void {
    this._orders.delete(order.hid);
    this.orderLine = this.orderLine.filter((other) => other !== order);
    for (const hid of order.subOrders) this._subOrders.delete(hid);
    if (order.buffetOrderHid) this.buffet.forget(order.buffetOrderHid);
    for (const hid of order.guestIds) this.guestHid2IdHashMap.delete(hid);
  }
}
