import { clock, random } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '../../definitions/eEventMap';
import {
  facilityCaveType,
  guestRoleState,
  orderStateType,
  RoleType,
  shakeEventType,
  waiterRoleState,
} from '../../definitions/farmDefine';
import { MapTool } from '../../definitions/MapTool';
import type { Order } from '../orders/Order';
import type { WaiterRole } from '../roles/WaiterRole';
import { RoomTea } from './RoomTea';

const { cookDone, waitSend, send } = orderStateType;
const { waitOthers, waitSendFood } = guestRoleState;

/** Brings what is cooked to the tables. */
export abstract class RoomService extends RoomTea {
  /** When dishes were seen to stand at the pass too long: the device's time in milliseconds. */
  private lastHintTimer: number | undefined;

  private get cooked(): Order[] {
    return this.orderLine.filter(({ state }) => state === cookDone);
  }

  private get freeWaiters(): WaiterRole[] {
    const free = gd.room.staffs.getRolesByTypeAndState(RoleType.waiter, waiterRoleState.wait);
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
    const there = gd.room.staffs.getRolesByTypeAndState(RoleType.waiter, waiterRoleState.giveFoodOver);
    for (const waiter of there) {
      const order = waiter.sendingOrder;
      waiter.putDown();
      if (order?.state === send) this.putOnTable(order);
    }
  }

  private putOnTable(order: Order): void {
    order.waitOnTable();
    this.emitCenterEvent(eEventMap.foodOnTable, { order: order.hid, table: order.tablePid });
    if (this.checkGroupOnPos(order)) this.startEat(order);
  }

  /** Whether everybody sits. */
  checkGroupOnPos(order: Order): boolean {
    const seated = this.guestsOf(order).filter(({ state }) => state === waitOthers || state === waitSendFood);
    return seated.length === order.memberCount;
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
    const waiters = gd.room.staffs.getRolesByTypeAndState(RoleType.waiter);
    const waiter = order.state === waitSend && waiters.find(({ hid }) => hid === order.sendWaiterHid);
    if (waiter) {
      waiter.putDown();
      waiter.goMyPoint();
    }
    order.sendWaiterHid = undefined;
    this.putOnTable(order);
    this.emitCenterEvent(eEventMap.takeOrderAway, order.hid);
  }

  // Dishes that stand at the pass too long

  checkCookDoneHint(): void {
    const { haveWaiterWarnAppearTimeInter, noWaiterWarnAppearTimeInter } = gd.config.gameConfig;
    if (this.getOrderByStats([cookDone, waitSend]).length === 0) return;
    const pause = 1000 * Math.min(haveWaiterWarnAppearTimeInter, noWaiterWarnAppearTimeInter);
    if (this.lastHintTimer === undefined || clock.now() - this.lastHintTimer >= pause) {
      this.checkCookDoneShakeEvent();
    }
  }

  protected override checkCookDoneShakeEvent(): void {
    const config = gd.config.gameConfig;
    const hasWaiter = gd.room.staffs.getStaffNumByTypeAndState(RoleType.waiter) > 0;
    const limit = hasWaiter ? config.haveWaiterWarnAppearDishNum : config.noWaiterWarnAppearDishNum;
    const pause = hasWaiter ? config.haveWaiterWarnAppearTimeInter : config.noWaiterWarnAppearTimeInter;
    if (this.getOrderByStats([cookDone, waitSend]).length <= limit) return;
    if (this.lastHintTimer !== undefined) {
      if (clock.now() - this.lastHintTimer <= pause * 1000) return;
      this.addSahkeEvent(shakeEventType.cookDoneShakeEvent);
    }
    this.lastHintTimer = clock.now();
  }

  // Cleaners

  /** A table for a cleaner without an area of its own: a dirty one, or one where money lies. */
  getCleanWaiterTable(): number | null {
    const { tablesBeingCleaned } = gd.room.staffs.jobs;
    const { normalTable, huoguoTable, taocanTable } = facilityCaveType;
    const tables = gd.room.tableCave
      .getDataByType([normalTable, huoguoTable, taocanTable])
      .filter(({ pid }) => !tablesBeingCleaned.includes(pid));
    const dirty = tables.filter((table) => table.checkNeedClean());
    const wanted = dirty.length > 0 ? dirty : tables.filter((table) => table.checkMoneyPack());
    return wanted.length > 0 ? random.pick(wanted).pid : null;
  }

  abstract startEat(order: Order): void;
}
