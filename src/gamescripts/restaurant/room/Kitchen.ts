/*
 * Gives free cooks work from three sources: dishes of orders, the dish that the belt wants, and
 * teas. checkCookTask picks a source for each free cook, and startCook then occupies the cook,
 * locks the ingredients and announces the cook. An order's dish that lacks ingredients holds its
 * cook back until checkPauseCookOrders finds enough. Ingredients are locked under the order's hid,
 * or under the dish's own for belt and tea, and must be unlocked under the same key.
 */
import { gd } from '#game/data/DataDrive';
import { ModelPart } from '#game/data/ModelPart';
import { eEventMap } from '#game/definitions/eEventMap';
import {
  cookDishFormat,
  cookRoleState,
  facilityCaveType,
  orderStateType,
  RoleType,
  shakeEventType,
  subOrderState,
  taskTargetType,
} from '#game/definitions/farmDefine';
import { MapTool } from '#game/definitions/MapTool';
import type { Order } from '#game/restaurant/orders/Order';
import type { SubOrder } from '#game/restaurant/orders/SubOrder';
import type { CookRole } from '#game/restaurant/roles/CookRole';
import type { Dish, Lack } from '#game/restaurant/roles/dishes';
import type { StaffMgr } from '#game/restaurant/staff/StaffMgr';
import type { Alerts } from './Alerts';
import type { Buffet } from './Buffet';
import type { Ingredients } from './Ingredients';
import type { Orders } from './Orders';
import type { Service } from './Service';
import type { Tea } from './Tea';

/** Hands the dishes of the orders, those of the buffet and the teas to the cooks. */
export class Kitchen extends ModelPart {
  constructor(
    private readonly staffs: StaffMgr,
    private readonly alerts: Alerts,
    private readonly ingredients: Ingredients,
    private readonly buffet: Buffet,
    private readonly tea: Tea,
    private readonly orders: Orders,
    private readonly service: Service,
  ) {
    super();
  }

  // Orders

  /** A group has sat down. */
  orderCook(order: Order): void {
    // This creates the dishes that findWork looks through, so it has to come before the cooks are
    // asked.
    this.orders.take(order);
    this.checkCookTask();
  }

  checkOrderCookOver(orderHid: string): boolean {
    const dishes = this.orders.dishesOf(this.orders.getOrderByHid(orderHid)!);
    return dishes.every(({ state }) => state === subOrderState.overWaitOthers);
  }

  /** The last dish of an order is done. */
  cookOrderOver(orderHid: string): void {
    const order = this.orders.getOrderByHid(orderHid)!;
    gd.task.addTaskPro2Serv(taskTargetType.makeFoodDone);
    order.cookFinish();
    this.staffs.skills.onCookMenuDoneNpcExpSync(order.menuId!);
    this.service.receive(order);
  }

  // Cooks

  /** Free cooks look for something to do. */
  checkCookTask(): void {
    const free = this.staffs.getRolesByTypeAndState(RoleType.cook, cookRoleState.wait);
    for (const cook of MapTool.shuffleAlgorithm([...free])) {
      // The list was made before the loop, and giving one cook work sends events to other code. A
      // cook who is busy by now must not get a second dish.
      if (cook.state !== cookRoleState.wait) continue;
      if (cook.hearthKind === facilityCaveType.hearth_teaMake) this.cookPreTeaOrder(cook);
      else this.findWork(cook);
    }
  }

  private findWork(cook: CookRole): void {
    const dish = this.getCookCanUndoneOrder(cook);
    const buffetMenu = this.buffet.getCookCanBuffetOrder(cook);
    // The belt gets the cook if no dish of an order suits the hearth, or if both have work and the
    // cook's own type says buffet. With neither, the cook goes on waiting.
    const isForBuffet = buffetMenu !== undefined && (!dish || cook.getCookType() === cookDishFormat.buffet);
    if (isForBuffet) this.cookBuffetOrder(buffetMenu, cook);
    else if (dish) this.cookPreSubOrder(dish, cook);
  }

  private getCookCanUndoneOrder({ hearthKind }: CookRole): SubOrder | undefined {
    // The map keeps the order of insertion, so the oldest waiting dish for this hearth comes
    // first. A dish that was put back to wait keeps its old place.
    for (const dish of this.orders.allDishes) {
      if (dish.state !== subOrderState.waitToCook) continue;
      if (gd.config.menu_1[dish.menuId]?.cooking === hearthKind) return dish;
    }
    return undefined;
  }

  private cookPreSubOrder(dish: SubOrder, cook: CookRole): void {
    const order = this.orders.getOrderByHid(dish.rootOrder)!;
    cook.normalSuborderCount += 1;
    cook.buffetMenuIndex = 0;
    const lack = this.ingredients.checkMenuProduct(dish.menuId);
    if (lack.full) {
      // The cook who lacked something for it may have gone home.
      const isStopped = this.orders.dishesOf(order).some(({ state }) => state === subOrderState.noCondition);
      // The first dish starts the order. While a sibling dish still lacks something, a stopped
      // order stays stopped although this dish is cooked; once none does, the order goes on from
      // here.
      if (order.state !== orderStateType.cooking && !isStopped) order.startCook();
      this.cookSubOrder(dish, cook);
      return;
    }
    const { hearth } = cook;
    dish.cookStop(cook.hid, hearth);
    order.pauseCook();
    cook.cookStop(dish, lack);
    this.alerts.addSahkeEvent(shakeEventType.cookStop_noMetar, hearth, { lack: lack.lackOfItem[0]!.proId });
    this.tellOfCook(cook);
  }

  private cookSubOrder(dish: SubOrder, cook: CookRole): void {
    dish.cook(cook.hid, cook.hearth);
    this.startCook(cook, dish, dish.rootOrder);
  }

  private cookBuffetOrder(menuId: number, cook: CookRole): void {
    const dish = this.buffet.wanted!;
    cook.normalSuborderCount = 0;
    cook.buffetMenuIndex += 1;
    dish.setMenuId(menuId);
    dish.startCook(cook.id, cook.hearth);
    this.startCook(cook, dish, dish.hid);
  }

  private cookPreTeaOrder(cook: CookRole): void {
    const tea = this.tea.nextToCook();
    if (!tea) return;
    tea.startCook(cook.id, cook.hearth);
    this.startCook(cook, tea, tea.hid);
  }

  private startCook(cook: CookRole, dish: Dish, lockKey: string): void {
    cook.cook(dish);
    this.ingredients.lockFormProduct(dish.menuId, lockKey);
    this.tellOfCook(cook);
  }

  private tellOfCook({ hid }: CookRole): void {
    this.emitCenterEvent(eEventMap.cookStateFresh, hid);
  }

  /** Cooks who lack something look again. */
  checkPauseCookOrders(): void {
    for (const cook of this.staffs.getRolesByTypeAndState(RoleType.cook, cookRoleState.cookingStop)) {
      const dish = this.orders.getSubOrderByHid(cook.cookingOrder!.hid)!;
      const lack = this.ingredients.checkMenuProduct(dish.menuId);
      if (lack.full) {
        const order = this.orders.getOrderByHid(dish.rootOrder)!;
        // If two dishes of one order were stopped, the first that has everything sets the order
        // going, and this check spares the second one a repeated start.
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
      // One order may hold the same menu twice, say 5 and 5, with one cooking and one lacking
      // something. Unlocking for the lacking one would set free what the other uses, hence the
      // check of the state, which must come before wait.
      this.ingredients.unlockFormProduct(dish.menuId, isSub ? dish.rootOrder : dish.hid);
    }
    dish.wait();
  }
}

/**
 * Only the kinds count, not the amounts: lacking 3 of an item and later 1 is the same lack, and
 * the cook's record stays as it was.
 */
function isSameLack({ lackOfItem }: Lack, last: Lack | undefined): boolean {
  const known = last?.lackOfItem.map(({ proId }) => proId) ?? [];
  return known.length === lackOfItem.length && lackOfItem.every(({ proId }) => known.includes(proId));
}
