/*
 * Splits orders into dishes and matches waiting dishes, of orders and of the buffet, with free
 * cooks whose hearth suits them. A dish with all its ingredients is started and the ingredients
 * are locked for it; if an order's dish lacks some, cook and dish stop together until a later
 * check finds enough. When a cook leaves, the lock is undone and the dish waits again. The
 * subclasses supply the tea, the event for finished food and the end of the guests' waiting.
 */
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '../../definitions/eEventMap';
import {
  buffetOrderState,
  cookDishFormat,
  cookRoleState,
  facilityCaveType,
  orderStateType,
  RoleType,
  shakeEventType,
  subOrderState,
  taskTargetType,
} from '../../definitions/farmDefine';
import { MapTool } from '../../definitions/MapTool';
import type { Order } from '../orders/Order';
import { SubOrder } from '../orders/SubOrder';
import type { CookRole } from '../roles/CookRole';
import type { Dish, Lack } from '../roles/dishes';
import { RoomIngredients } from './RoomIngredients';

/** Hands the dishes of the orders and of the buffet to the cooks. */
export abstract class RoomKitchen extends RoomIngredients {
  // Dishes of an order

  /** A group has sat down: its dishes wait for cooks. */
  protected orderCook(order: Order): void {
    // Runs when the group gets its seats, before anybody has reached the table. A set meal of
    // three menus becomes three dishes that different cooks can make at once; a plain order
    // becomes one.
    order.takeOrder();
    this.orderLine.push(order);
    const menus = order.isSetMeal ? order.subMenus : [order.menuId!];
    for (const menuId of menus) {
      const dish = new SubOrder(menuId, order.hid, order.deputyRole);
      this._subOrders.set(dish.hid, dish);
      order.subOrders.push(dish.hid);
    }
    this.checkCookTask();
  }

  /**
   * The order must exist. One without dishes counts as done, because every is true for an empty
   * list.
   */
  checkOrderCookOver(orderHid: string): boolean {
    const dishes = this.dishesOf(this.getOrderByHid(orderHid)!);
    return dishes.every(({ state }) => state === subOrderState.overWaitOthers);
  }

  /** The last dish of an order is done. */
  cookOrderOver(orderHid: string): void {
    // Doesn't check the dishes itself; checkOrderCookOver tells whether the time has come.
    const order = this.getOrderByHid(orderHid)!;
    gd.task.addTaskPro2Serv(taskTargetType.makeFoodDone);
    order.cookFinish();
    this.checkCookDoneShakeEvent();
    gd.room.staffs.skills.onCookMenuDoneNpcExpSync(order.menuId!);
    this.stopWaiting(order);
  }

  // Cooks

  /** Free cooks look for something to do. */
  checkCookTask(): void {
    const free = gd.room.staffs.getRolesByTypeAndState(RoleType.cook, cookRoleState.wait);
    // Shuffled so that no cook always has first choice, and copied so that the list from staffs
    // isn't touched.
    for (const cook of MapTool.shuffleAlgorithm([...free])) {
      // Work given to one cook may have changed another since the list was made.
      if (cook.state !== cookRoleState.wait) continue;
      if (kindOf(cook) === facilityCaveType.hearth_teaMake) this.cookPreTeaOrder(cook);
      else this.findWork(cook);
    }
  }

  private findWork(cook: CookRole): void {
    const dish = this.getCookCanUndoneOrder(cook);
    const buffetMenu = this.getCookCanBuffetOrder(cook);
    // Dishes of orders go before the buffet, except for a cook whose type is buffet. Either kind
    // is taken when the other has nothing to offer.
    const isForBuffet = buffetMenu !== undefined && (!dish || cook.getCookType() === cookDishFormat.buffet);
    if (isForBuffet) this.cookBuffetOrder(buffetMenu, cook);
    else if (dish) this.cookPreSubOrder(dish, cook);
  }

  private getCookCanUndoneOrder(cook: CookRole): SubOrder | undefined {
    const kind = kindOf(cook);
    // A Map keeps the order of insertion, so the dish that has waited longest comes first.
    for (const dish of this._subOrders.values()) {
      if (dish.state !== subOrderState.waitToCook) continue;
      if (gd.config.menu_1[dish.menuId]?.cooking === kind) return dish;
    }
    return undefined;
  }

  /** The next dish of the buffet that the cook can make; each cook goes round the list. */
  private getCookCanBuffetOrder(cook: CookRole): number | undefined {
    if (!this.firstBuffetOrder) return undefined;
    const menus = gd.room.buffetMenus.getBuffetCookList();
    // The list can be shorter than at this cook's last turn.
    if (cook.buffetMenuIndex >= menus.length) cook.buffetMenuIndex = 0;
    // With four menus and an index of 2 the cook looks at the third, fourth, first and second, and
    // takes the first that fits the hearth and has all its ingredients.
    const round = [...menus.slice(cook.buffetMenuIndex), ...menus.slice(0, cook.buffetMenuIndex)];
    const kind = kindOf(cook);
    return round.find((id) => gd.config.menu_1[id]?.cooking === kind && this.checkMenuProduct(id).full);
  }

  private get firstBuffetOrder() {
    return [...this._buffetOrders.values()].find(({ state }) => state === buffetOrderState.waitToCook);
  }

  private cookPreSubOrder(dish: SubOrder, cook: CookRole): void {
    const order = this.getOrderByHid(dish.rootOrder)!;
    cook.normalSuborderCount += 1;
    cook.buffetMenuIndex = 0;
    const lack = this.checkMenuProduct(dish.menuId);
    if (lack.full) {
      // The cook who lacked something for it may have gone home.
      const isStopped = this.dishesOf(order).some(({ state }) => state === subOrderState.noCondition);
      // An order already cooking isn't started twice, and one with another dish still stopped
      // stays paused.
      if (order.state !== orderStateType.cooking && !isStopped) order.startCook();
      this.cookSubOrder(dish, cook);
      return;
    }
    const hearth = this.hearthOf(cook);
    // Cook and hearth are noted even though nothing is cooked yet: the same cook keeps the dish
    // and goes on with it in checkPauseCookOrders.
    dish.cookStop(cook.hid, hearth);
    order.pauseCook();
    cook.cookStop(dish, lack);
    this.addSahkeEvent(shakeEventType.cookStop_noMetar, hearth, { lack: lack.lackOfItem[0]!.proId });
    this.tellOfCook(cook);
  }

  private cookSubOrder(dish: SubOrder, cook: CookRole): void {
    dish.cook(cook.hid, this.hearthOf(cook));
    this.startCook(cook, dish, dish.rootOrder);
  }

  private cookBuffetOrder(menuId: number, cook: CookRole): void {
    // Certain to exist, as getCookCanBuffetOrder offers no menu unless a dish is waiting.
    const dish = this.firstBuffetOrder!;
    cook.normalSuborderCount = 0;
    cook.buffetMenuIndex += 1;
    // The menu must be set before startCook below, which locks ingredients by the dish's menuId.
    dish.setMenuId(menuId);
    // A buffet dish keeps the cook's id, a dish of an order the cook's hid; workOn in RoomMeals
    // depends on the difference.
    dish.startCook(cook.id, this.hearthOf(cook));
    this.startCook(cook, dish, dish.hid);
  }

  protected startCook(cook: CookRole, dish: Dish, lockKey: string): void {
    cook.cook(dish);
    // The key is the order's hid for its dishes and the dish's own hid for the buffet. Unlocking
    // has to use the same one, as cookLeaveSubOrder does.
    this.lockFormProduct(dish.menuId, lockKey);
    this.tellOfCook(cook);
  }

  protected hearthOf(cook: CookRole): number {
    // 0 stands for a cook without a hearth.
    return gd.room.tableCave.getCavesByNpcId(cook.id)[0]?.pid ?? 0;
  }

  private tellOfCook(cook: CookRole): void {
    this.emitCenterEvent(eEventMap.cookStateFresh, cook.hid);
  }

  /** Cooks who lack something look again. */
  checkPauseCookOrders(): void {
    for (const cook of gd.room.staffs.getRolesByTypeAndState(RoleType.cook, cookRoleState.cookingStop)) {
      const dish = this.getSubOrderByHid(cook.cookingOrder!.hid)!;
      const lack = this.checkMenuProduct(dish.menuId);
      if (lack.full) {
        const order = this.getOrderByHid(dish.rootOrder)!;
        if (order.state === orderStateType.cookingStop) order.startCook();
        this.cookSubOrder(dish, cook);
      } else if (!isSameLack(lack, cook.lackMetaialRes)) {
        cook.lackMetaialRes = lack;
        this.tellOfCook(cook);
      }
    }
  }

  /** The cook stops working: somebody else makes the dish. */
  cookLeaveSubOrder(dish: Dish): void {
    const isSub = dish.orderName === 'SubOrder';
    // Nothing lay ready for a dish that lacked something.
    if (!isSub || dish.state === subOrderState.cooking) {
      this.unlockFormProduct(dish.menuId, isSub ? dish.rootOrder : dish.hid);
    }
    dish.wait();
  }

  protected abstract cookPreTeaOrder(cook: CookRole): void;
  protected abstract checkCookDoneShakeEvent(): void;
  protected abstract stopWaiting(order: Order): void;
}

const kindOf = ({ id }: CookRole): number => gd.config.staff[id]!.workType;

/**
 * Compares products, not amounts, and in any order: 3 and 5 equal 5 and 3, but not 3 alone.
 * Without an earlier lack a new one counts as different.
 */
function isSameLack({ lackOfItem }: Lack, last: Lack | undefined): boolean {
  const known = last?.lackOfItem.map(({ proId }) => proId) ?? [];
  return known.length === lackOfItem.length && lackOfItem.every(({ proId }) => known.includes(proId));
}
