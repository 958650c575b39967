/*
 * Ends orders in two steps: a report to the server, then the payment when the answer comes. The
 * check in each second finds groups that have finished, frees their seats, sends the report and
 * ends the order here. The order must stay findable by its hid after that, because the answer
 * names only the hid, and the table, seat and guests are read from the order. When the answer
 * arrives, the ingredients are unlocked, money and goods are laid on the table, and the order is
 * closed. Reports are held by hid in the meantime, so they can be repeated.
 */
import { Logger } from '#cfw/Logger';
import { gd } from '#game/data/DataDrive';
import { ModelPart } from '#game/data/ModelPart';
import { eEventMap } from '#game/definitions/eEventMap';
import {
  guestThrowMoneyType,
  orderResultState,
  orderStateType,
  taskTargetType,
} from '#game/definitions/farmDefine';
import { MapTool } from '#game/definitions/MapTool';
import type { PositionMgr } from '#game/restaurant/facilities/PositionMgr';
import { RestTable } from '#game/restaurant/facilities/RestTable';
import type { Order } from '#game/restaurant/orders/Order';
import type { PopularityMgr } from '#game/restaurant/popularity/PopularityMgr';
import type { StaffMgr } from '#game/restaurant/staff/StaffMgr';
import { CMD, type GameMessages } from '#protocol';
import type { Guests } from './Guests';
import type { Ingredients } from './Ingredients';
import type { Orders } from './Orders';
import type { Records } from './Records';
import { Reports } from './Reports';

type OrderOver = GameMessages['C2s_Guest_Order_Over'];

/** Settles with the server how each order ended, and lays on the table what the group has paid. */
export class Bills extends ModelPart {
  /**
   * Keyed by the order's hid, which sending, repeating and the answer all use.
   */
  private readonly ends = new Reports<Partial<OrderOver>>(CMD.C2s_Guest_Order_Over);

  constructor(
    private readonly staffs: StaffMgr,
    private readonly tableCave: PositionMgr,
    private readonly popular: PopularityMgr,
    private readonly records: Records,
    private readonly ingredients: Ingredients,
    private readonly guests: Guests,
    private readonly orders: Orders,
  ) {
    super();
  }

  /** In each second: whoever has eaten up frees the table. */
  checkOrderOver(): void {
    const { eatingOver, buffetOver } = orderStateType;
    const { orderLine } = this.orders;
    // The filter makes a list of its own before the loop, so ending an order can't disturb the
    // walk through the line.
    for (const order of orderLine.filter(({ state }) => state === eatingOver)) {
      this.emitCenterEvent(eEventMap.hideOnTable, { table: order.tablePid, order: order.hid });
      this.orderOver(order);
    }
    for (const order of orderLine.filter(({ state }) => state === buffetOver)) {
      // The seat is read before orderOver gives the seats back.
      const seatIndex = MapTool.getSeatIndexByHid(order.guestTableIds[0]!);
      this.emitCenterEvent(eEventMap.onBuffetFinishEat, { seatIndex, order: order.hid });
      this.orderOver(order);
    }
  }

  private orderOver(order: Order): void {
    this.guests.realseSeat(order);
    this.staffs.skills.onEatMenuDone(this.eatenMenu(order) ?? 0);
    // The report goes out before the dishes are finished and the order is ended, as it gathers
    // menu, cooks and hearths from them.
    this.guestOverOrder(order.hid, orderResultState.normalOver);
    for (const dish of this.orders.dishesOf(order)) dish.eatOver();
    this.orders.endOrder(order);
  }

  /** Guests of the buffet name no menu before they take a dish. */
  private eatenMenu(order: Order): number | undefined {
    return order.menuId ?? this.orders.eatenBy(order)[0]?.menuId;
  }

  /** Tells the server how an order ended; without a result it found no seat at the buffet. */
  guestOverOrder(hid: string, state: orderResultState | undefined): void {
    const order = this.orders.getOrderByHid(hid);
    // An unknown hid is ignored, while an order already deleted is only logged and still reported.
    if (!order) return;
    if (order.state === orderStateType.delete) Logger.w('发送已经废弃的 订单', hid);
    order.dealOrderOver(state);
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
    const dishes = this.orders.eatenBy(order);
    // A dish of the buffet carries its cook's id itself; for others the cook is looked up by hid.
    // One who isn't found is left out, so the two lists can differ in length and their entries
    // needn't match by position.
    const cooks = dishes.map((one) =>
      one.orderName === 'BuffetOrder' ? one.cookerId : this.staffs.getRoleByHid(one.cookerHid ?? '')?.id,
    );
    return {
      cookerIds: cooks.filter((id) => id !== undefined),
      cookingBenchs: dishes.map(({ cookHearth }) => cookHearth).filter((pid) => pid !== undefined),
    };
  }

  /** Whether the group has eaten or given up, as far as the restaurant knows. */
  hasEnded({ hid, state }: Order): boolean {
    // A report still held counts as an end, even before the server has answered.
    return state === orderStateType.delete || this.ends.has(hid);
  }

  /** The server still lists the order: it may not know of its end. */
  repeatEnd({ hid }: Order): void {
    this.ends.repeat(hid);
  }

  repeatReports(): void {
    this.ends.repeatAll();
  }

  // The server's answer

  dealOrderOver(answer: GameMessages['C2s_Rsp_Guest_Order_Over']): void {
    const { result, hid, critical, desk_data, piggy_bank } = answer;
    // Must be asked before the report is marked as answered. An answer for which no report is held
    // skips the whole block, so it lays down no money.
    const order = this.ends.has(hid) && this.orders.getOrderByHid(hid);
    this.ends.answered(hid);
    if (order) {
      // Done whatever the result; only a result of 0 brings payment.
      this.ingredients.unLockOrderProduct(order);
      if (result === 0) {
        this.leaveOnTable(order, answer);
        if (critical) {
          // The listeners get a copy of the ids, taken before delOrder runs on the order.
          this.emitCenterEvent(eEventMap.guestOnHeart, { guests: [...order.guestIds] });
          this.staffs.skills.onGuestGoodNpcExpSync();
        }
        this.records.addReceptCnt();
      }
      // Comes after the payment, which still needs the order's table and seats.
      order.delOrder();
      this.orders.closeOrder(order);
    }
    const desk = desk_data && this.tableCave.findCaveByPid(desk_data.id);
    // The desk is updated even if the order is no longer known.
    if (desk) {
      desk.initFromServ(desk_data);
      this.emitCenterEvent(eEventMap.tableCleanFresh, desk.pid);
    }
    if (piggy_bank) this.records.updateOffLineReward(piggy_bank);
    this.staffs.skills.syncSkillPro();
  }

  /** What the group has paid lies on its table, and goods beside it. */
  private leaveOnTable(order: Order, { final_price, items }: GameMessages['C2s_Rsp_Guest_Order_Over']): void {
    const { hid, tablePid, guestTableIds, buffetOrderHid } = order;
    const table = this.tableCave.findCaveByPid(tablePid ?? 0);
    if (!(table instanceof RestTable)) return;
    // Only a buffet order has its money laid at a certain seat; at other tables the index is null.
    const seatIndex = buffetOrderHid ? MapTool.getSeatIndexByHid(guestTableIds[0] ?? '') : null;
    const { order: paid, buffetOrder } = guestThrowMoneyType;
    table.addMoneyPack(hid, final_price, seatIndex, buffetOrderHid ? buffetOrder : paid);
    table.addPropPackMap(hid, items, false, seatIndex);
    // The packs are handed over even at a price of 0, but then the guest doesn't grow and no task
    // advances.
    if (!final_price) return;
    this.popular.guestGrow(order.id, order.deputyRole ?? '', hid);
    if (buffetOrderHid) gd.task.addTaskPro2Serv(taskTargetType.makeFoodDone);
  }
}
