import { clock, random } from '#engine';
import { gd } from '#game/data/DataDrive';
import { ModelPart } from '#game/data/ModelPart';
import { eEventMap } from '#game/definitions/eEventMap';
import {
  facilityCaveType,
  orderStateType,
  RoleType,
  shakeEventType,
  waiterRoleState,
} from '#game/definitions/farmDefine';
import { MapTool } from '#game/definitions/MapTool';
import type { PositionMgr } from '#game/restaurant/facilities/PositionMgr';
import type { Order } from '#game/restaurant/orders/Order';
import type { WaiterRole } from '#game/restaurant/roles/WaiterRole';
import type { StaffMgr } from '#game/restaurant/staff/StaffMgr';
import type { Alerts } from './Alerts';
import type { Guests } from './Guests';
import type { Orders } from './Orders';

const { cookDone, waitSend, send } = orderStateType;

/** Brings what is cooked to the tables. */
export class Service extends ModelPart {
  /** When dishes were seen to stand at the pass too long, in steady milliseconds. */
  private lastHintTimer: number | undefined;

  constructor(
    private readonly staffs: StaffMgr,
    private readonly tableCave: PositionMgr,
    private readonly alerts: Alerts,
    private readonly guests: Guests,
    private readonly orders: Orders,
  ) {
    super();
  }

  private get cooked(): Order[] {
    return this.orders.orderLine.filter(({ state }) => state === cookDone);
  }

  private get freeWaiters(): WaiterRole[] {
    const free = this.staffs.getRolesByTypeAndState(RoleType.waiter, waiterRoleState.wait);
    return MapTool.shuffleAlgorithm([...free]);
  }

  /** Cooked orders look for a waiter. */
  checkWaitSendOrder(): void {
    for (const order of this.cooked) {
      const [waiter] = this.freeWaiters;
      if (!waiter) return;
      this.orderMathWaiter(waiter, order);
    }
  }

  /** Waiters look for a cooked order. */
  checkWaiterTask(): void {
    const { cooked } = this;
    this.freeWaiters.slice(0, cooked.length).forEach((waiter, index) => {
      this.orderMathWaiter(waiter, cooked[index]!);
    });
  }

  private orderMathWaiter(waiter: WaiterRole, order: Order): void {
    order.assignWaiter(waiter.hid);
    waiter.sendOrder(order);
    this.emitCenterEvent(eEventMap.waiterStateFresh, waiter.hid);
  }

  /** Waiters at their tables put the food down. */
  checkWaiterGiveDoneFood(): void {
    const there = this.staffs.getRolesByTypeAndState(RoleType.waiter, waiterRoleState.giveFoodOver);
    for (const waiter of there) {
      const order = waiter.sendingOrder;
      waiter.putDown();
      if (order?.state === send) this.putOnTable(order);
    }
  }

  private putOnTable(order: Order): void {
    order.waitOnTable();
    this.emitCenterEvent(eEventMap.foodOnTable, { order: order.hid, table: order.tablePid });
    if (this.guests.checkGroupOnPos(order)) this.guests.startEat(order);
  }

  /** The waiter stops working: another one fetches the order, or it is put down at once. */
  waiterLeaveOrder(order: Order): void {
    order.sendWaiterHid = undefined;
    if (order.state === waitSend) order.state = cookDone;
    else if (order.state === send) this.putOnTable(order);
  }

  /** The player serves a cooked order that nobody carries yet. */
  quickSendOrder(order: Order): void {
    if (order.state !== cookDone && order.state !== waitSend) return;
    const waiters = this.staffs.getRolesByTypeAndState(RoleType.waiter);
    const waiter = order.state === waitSend && waiters.find(({ hid }) => hid === order.sendWaiterHid);
    if (waiter) {
      waiter.putDown();
      waiter.goMyPoint();
    }
    order.sendWaiterHid = undefined;
    this.putOnTable(order);
    this.emitCenterEvent(eEventMap.takeOrderAway, order.hid);
  }

  // The pass

  /** The kitchen puts an order there. */
  receive(order: Order): void {
    this.checkCookDoneShakeEvent();
    this.guests.stopWaiting(order);
  }

  /** In each second: dishes may stand there too long. */
  checkCookDoneHint(): void {
    const { haveWaiterWarnAppearTimeInter, noWaiterWarnAppearTimeInter } = gd.config.gameConfig;
    if (this.orders.getOrderByStats([cookDone, waitSend]).length === 0) return;
    const pause = 1000 * Math.min(haveWaiterWarnAppearTimeInter, noWaiterWarnAppearTimeInter);
    if (this.lastHintTimer === undefined || clock.steady() - this.lastHintTimer >= pause) {
      this.checkCookDoneShakeEvent();
    }
  }

  private checkCookDoneShakeEvent(): void {
    const config = gd.config.gameConfig;
    const hasWaiter = this.staffs.getStaffNumByTypeAndState(RoleType.waiter) > 0;
    const limit = hasWaiter ? config.haveWaiterWarnAppearDishNum : config.noWaiterWarnAppearDishNum;
    const pause = hasWaiter ? config.haveWaiterWarnAppearTimeInter : config.noWaiterWarnAppearTimeInter;
    if (this.orders.getOrderByStats([cookDone, waitSend]).length <= limit) return;
    if (this.lastHintTimer !== undefined) {
      if (clock.steady() - this.lastHintTimer <= pause * 1000) return;
      this.alerts.addSahkeEvent(shakeEventType.cookDoneShakeEvent);
    }
    this.lastHintTimer = clock.steady();
  }

  // Cleaners

  /** A table for a cleaner without an area of its own: a dirty one, or one where money lies. */
  getCleanWaiterTable(): number | null {
    const { tablesBeingCleaned } = this.staffs.jobs;
    const { normalTable, huoguoTable, taocanTable } = facilityCaveType;
    const tables = this.tableCave
      .getDataByType([normalTable, huoguoTable, taocanTable])
      .filter(({ pid }) => !tablesBeingCleaned.includes(pid));
    const dirty = tables.filter((table) => table.checkNeedClean());
    const wanted = dirty.length > 0 ? dirty : tables.filter((table) => table.checkMoneyPack());
    return wanted.length > 0 ? random.pick(wanted).pid : null;
  }
}
