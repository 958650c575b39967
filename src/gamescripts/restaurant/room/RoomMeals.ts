/*
 * Carries an order from the laid table to its settlement. Guests wait and eat at tables or take
 * dishes from the belt; checkOrderOver then finds finished orders, frees their seats and reports
 * them. Each report stays in ends until the server answers, and the order itself stays known for
 * just as long. The answer releases the locked ingredients, puts money and goods on the table and
 * closes the order.
 */
import { Logger } from '#cfw/Logger';
import { gd } from '#game/data/DataDrive';
import { CMD, type GameMessages } from '#protocol';
import { eEventMap } from '../../definitions/eEventMap';
import {
  buffetOrderState,
  buffetTableFoodDistanceMap,
  guestRoleState,
  guestThrowMoneyType,
  orderResultState,
  orderStateType,
  taskTargetType,
} from '../../definitions/farmDefine';
import { MapTool } from '../../definitions/MapTool';
import { RestTable } from '../facilities/RestTable';
import type { BuffetOrder } from '../orders/BuffetOrder';
import type { Order } from '../orders/Order';
import { Reports } from './Reports';
import { RoomService } from './RoomService';

const { wait, cooking, cookingStop, waitOnTable, eatingOver, buffetOver } = orderStateType;
/** The food isn't ready. */
const inKitchen: readonly orderStateType[] = [wait, cooking, cookingStop];

type OrderOver = GameMessages['C2s_Guest_Order_Over'];

/** Lets groups wait and eat, and settles with the server how each order ended. */
export abstract class RoomMeals extends RoomService {
  /**
   * Kept by the order's hid. An entry also marks its order as ended, which hasEnded relies on.
   */
  private readonly ends = new Reports<Partial<OrderOver>>(CMD.C2s_Guest_Order_Over);

  // At the table

  /** Everybody sits, or the food has come. */
  override startEat(order: Order): void {
    // Called both on sitting down and on serving, so the order's state decides: food on the table
    // means eating, food in the kitchen means waiting. In other states nothing happens.
    if (order.state === waitOnTable) {
      this.emitCenterEvent(eEventMap.foodOnTable, { order: order.hid, table: order.tablePid });
      for (const guest of this.guestsOf(order)) guest.eatFood();
    } else if (inKitchen.includes(order.state)) {
      for (const guest of this.guestsOf(order)) guest.waitEat(order.id);
    }
  }

  /** The food is cooked: whoever waits for it waits on without losing patience. */
  protected override stopWaiting(order: Order): void {
    // If the deputy isn't waiting at the table yet, there is no waiting to stop.
    if (this.deputyOf(order)?.state !== guestRoleState.waitEat) return;
    for (const guest of this.guestsOf(order)) guest.stopWait();
  }

  /** The singer has begun: meals end sooner. */
  resetAllRolesEat(): void {
    const { eating, drinking } = guestRoleState;
    for (const guest of this.allRoles.values()) {
      if (guest.state === eating || guest.state === drinking) guest.resetEatTime();
    }
  }

  // At the buffet

  /** Waiting guests take the nearest dish. */
  checkBuffetEat(): void {
    for (const guest of this.allRoles.values()) {
      if (guest.state !== guestRoleState.onBuffetWait) continue;
      const seatIndex = MapTool.getSeatIndexByHid(guest.seatHid!);
      const dish = this.findCloseBuffetOrder(seatIndex);
      if (!dish) continue;
      const order = guest.eatingOrder!;
      // Marked at once, so that the next guest in this same loop can't take the dish too.
      dish.state = buffetOrderState.eating;
      // This link later yields the menu, the cook and the hearth for the report, and tells a
      // buffet order from a plain one when it is paid.
      order.buffetOrderHid = dish.hid;
      guest.eatBuffet();
      this.emitCenterEvent(eEventMap.onBuffetStartEat, { buffet: dish.hid, order: order.hid, seatIndex });
    }
  }

  /** Of dishes equally near the latest one. */
  private findCloseBuffetOrder(seatIndex: number): BuffetOrder | undefined {
    const size = this.buffetPlaces;
    // The map counts seats from 1, the index from 0. A seat it doesn't know is taken to face place
    // 1.
    const front = buffetTableFoodDistanceMap[seatIndex + 1] ?? 1;
    let nearest = size;
    let found: BuffetOrder | undefined;
    for (const dish of this._buffetOrders.values()) {
      if (dish.state !== buffetOrderState.waiting2Eat) continue;
      const across = Math.abs(dish.nowRiverIndex - front);
      // The belt is a ring, so the shorter way round counts. With 8 places, a dish at 7 and a seat
      // facing 1, across is 6 but the way is 2.
      const way = Math.min(across, size - across);
      // Only a longer way is skipped, so an equal one replaces the dish found before.
      if (way > nearest) continue;
      nearest = way;
      found = dish;
    }
    return found;
  }

  eatingOverBuffet(guestHid: string, dishHid: string): void {
    const dish = this.getBuffetOrderByHid(dishHid);
    // The dish may be gone already; the event is sent all the same.
    if (dish) dish.state = buffetOrderState.eatFinish;
    const seatIndex = MapTool.getSeatIndexByHid(this.getRoleByHid(guestHid)?.seatHid ?? '');
    this.emitCenterEvent(eEventMap.onBuffetFinishEat, { buffet: dishHid, seatIndex });
  }

  // The end of an order

  checkOrderOver(): void {
    // The filter gives a list of its own, so the loop isn't disturbed when endOrder replaces
    // orderLine.
    for (const order of this.orderLine.filter(({ state }) => state === eatingOver)) {
      this.emitCenterEvent(eEventMap.hideOnTable, { table: order.tablePid, order: order.hid });
      this.orderOver(order);
    }
    for (const order of this.orderLine.filter(({ state }) => state === buffetOver)) {
      const seatIndex = MapTool.getSeatIndexByHid(order.guestTableIds[0]!);
      this.emitCenterEvent(eEventMap.onBuffetFinishEat, { seatIndex, order: order.hid });
      this.orderOver(order);
    }
  }

  private orderOver(order: Order): void {
    this.realseSeat(order);
    gd.room.staffs.skills.onEatMenuDone(this.eatenMenu(order) ?? 0);
    // Has to come before endOrder, since guestOverOrder warns about orders that are already
    // deleted.
    this.guestOverOrder(order.hid, orderResultState.normalOver);
    for (const dish of this.dishesOf(order)) dish.eatOver();
    this.endOrder(order);
  }

  protected endOrder(order: Order): void {
    order.overTimer = this.network.serverTime;
    order.deleteOrder();
    // Leaves orderLine only. The order can still be found by its hid, which dealOrderOver needs to
    // release ingredients and place the payment.
    this.orderLine = this.orderLine.filter((other) => other !== order);
  }

  private eatenMenu({ buffetOrderHid, menuId }: Order): number | undefined {
    return this.getBuffetOrderByHid(buffetOrderHid ?? '')?.menuId ?? menuId;
  }

  /** Tells the server how an order ended; without a result it found no seat at the buffet. */
  guestOverOrder(hid: string, state: orderResultState | undefined): void {
    const order = this.getOrderByHid(hid);
    // An unknown order is passed over without a report.
    if (!order) return;
    if (order.state === orderStateType.delete) Logger.w('发送已经废弃的 订单', hid);
    order.dealOrderOver(state);
    // Sent through ends, so it is repeated until answered. A missing or non-numeric waiter hid
    // becomes undefined instead of NaN.
    this.ends.send(hid, {
      hid,
      menuId: this.eatenMenu(order),
      pos_id: order.tablePid,
      state,
      ...this.workOn(order),
      staff_run: Number(order.sendWaiterHid) || undefined,
    });
  }

  /** The cooks of its dishes, and their hearths. */
  private workOn(order: Order): Pick<OrderOver, 'cookerIds' | 'cookingBenchs'> {
    const dish = this.getBuffetOrderByHid(order.buffetOrderHid ?? '');
    const dishes = dish ? [dish] : this.dishesOf(order);
    // Buffet dishes hold the cook's id directly; for others it is looked up by hid. Dishes without
    // a known cook drop out, so three dishes may give two ids, and the two lists needn't match by
    // position.
    const cooks = dishes.map((one) =>
      one.orderName === 'BuffetOrder' ? one.cookerId : gd.room.staffs.getRoleByHid(one.cookerHid ?? '')?.id,
    );
    return {
      cookerIds: cooks.filter((id) => id !== undefined),
      cookingBenchs: dishes.map(({ cookHearth }) => cookHearth).filter((pid) => pid !== undefined),
    };
  }

  /** Whether the group has eaten or given up, as far as the restaurant knows. */
  protected hasEnded({ hid, state }: Order): boolean {
    // The second test covers the time between sending the report and deleting the order.
    return state === orderStateType.delete || this.ends.has(hid);
  }

  /** The server still lists an order that has ended. */
  protected repeatEnd({ hid }: Order): void {
    this.ends.repeat(hid);
  }

  protected repeatReports(): void {
    this.ends.repeatAll();
  }

  protected dealOrderOver(answer: GameMessages['C2s_Rsp_Guest_Order_Over']): void {
    const { result, hid, critical, desk_data, piggy_bank } = answer;
    const { tableCave, staffs } = gd.room;
    // Must be read before the entry is removed below. A repeated report can bring a second answer;
    // it finds no entry and so can't pay or close the order again.
    const order = this.ends.has(hid) && this.getOrderByHid(hid);
    this.ends.answered(hid);
    if (order) {
      // Released whatever the result, while payment and the count of receptions need a result of
      // 0.
      this.unLockOrderProduct(order);
      if (result === 0) {
        this.leaveOnTable(order, answer);
        if (critical) {
          this.emitCenterEvent(eEventMap.guestOnHeart, { guests: [...order.guestIds] });
          staffs.skills.onGuestGoodNpcExpSync();
        }
        this.addReceptCnt();
      }
      order.delOrder();
      this.closeOrder(order);
    }
    // Table, savings and skills are brought up to date even if the order was no longer awaited.
    const desk = desk_data && tableCave.findCaveByPid(desk_data.id);
    if (desk) {
      desk.initFromServ(desk_data);
      this.emitCenterEvent(eEventMap.tableCleanFresh, desk.pid);
    }
    if (piggy_bank) this.updateOffLineReward(piggy_bank);
    staffs.skills.syncSkillPro();
  }

  /** What the group has paid lies on its table, and goods beside it. */
  private leaveOnTable(order: Order, { final_price, items }: GameMessages['C2s_Rsp_Guest_Order_Over']): void {
    const { hid, tablePid, guestTableIds, buffetOrderHid } = order;
    const table = this.getTableByPid(tablePid ?? 0);
    // Money can only lie on a RestTable. An order without a table looks for pid 0 and ends here if
    // there is none.
    if (!(table instanceof RestTable)) return;
    // At the buffet the money belongs to one seat; null means the table as a whole.
    const seatIndex = buffetOrderHid ? MapTool.getSeatIndexByHid(guestTableIds[0] ?? '') : null;
    const { order: paid, buffetOrder } = guestThrowMoneyType;
    table.addMoneyPack(hid, final_price, seatIndex, buffetOrderHid ? buffetOrder : paid);
    table.addPropPackMap(hid, items, false, seatIndex);
    // Goods are laid out even without a price, but the guest grows only by paying.
    if (!final_price) return;
    gd.room.popular.guestGrow(order.id, order.deputyRole ?? '', hid);
    // Plain orders were counted for this task in cookOrderOver; a buffet order never passes there
    // and is counted when paid.
    if (buffetOrderHid) gd.task.addTaskPro2Serv(taskTargetType.makeFoodDone);
  }
}
