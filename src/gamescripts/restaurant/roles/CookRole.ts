import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import {
  cookDishFormat,
  cookRoleState,
  facilityBuffType,
  farmDefine,
  menuMtype,
  RoleType,
} from '#game/definitions/farmDefine';
import type { Dish, Lack } from './dishes';
import { StaffRole } from './StaffRole';

/** Meals of many dishes, in which clean bowls count. */
const bigMeals: readonly number[] = [menuMtype.setMeal, menuMtype.huoGuo];

/** What is told when a dish is done. */
const doneEvents = {
  SubOrder: eEventMap.onSubOrderDone,
  BuffetOrder: eEventMap.onBuffetOrderDone,
  TeaOrder: eEventMap.onTeaOrderDone,
} as const;

/** Cooks one dish after the other at its hearth. */
export class CookRole extends StaffRole {
  override state = cookRoleState.wait;
  override type = RoleType.cook;
  /** Where it looks next in the list of buffet dishes. */
  buffetMenuIndex = 0;
  /** Other dishes since its last one for the buffet. */
  normalSuborderCount = 0;
  cookingOrder: Dish | undefined;
  orderStartTimer = 0;
  /** May lie between two seconds. */
  orderEndTimer = 0;
  /** What the dish in its hands waits for. */
  lackMetaialRes: Lack | undefined;

  /** The position of its hearth, and the kind that it can work at. */
  get hearth(): number {
    return this.workCave?.pid ?? 0;
  }
  get hearthKind(): number {
    return gd.config.staff[this.id]!.workType;
  }

  cook(dish: Dish): void {
    this.cookingOrder = dish;
    this.state = cookRoleState.cook;
    this.orderStartTimer = this.sTime;
    this.resetCookTime();
    this.curTimePro = this.orderStartTimer;
    gd.room.staffs.skills.onStaffSkillProUp(this, 1);
  }

  /** Holds the dish until everything for it is there. */
  cookStop(dish: Dish, lack: Lack): void {
    this.cookingOrder = dish;
    this.state = cookRoleState.cookingStop;
    this.lackMetaialRes = lack;
  }

  /** Nobody waits for the dish any more. */
  stopCook(): void {
    this.putDown();
    this.emit(eEventMap.cookStateFresh, this.hid);
  }

  /** Another cook takes the dish. */
  override leaveWork(): void {
    if (this.cookingOrder) gd.room.kitchen.cookLeaveSubOrder(this.cookingOrder);
    this.putDown();
  }

  private putDown(): void {
    this.cookingOrder = undefined;
    this.state = cookRoleState.wait;
  }

  /** Which kind it takes if both wait. */
  getCookType(): cookDishFormat {
    return this.normalSuborderCount > farmDefine.cookInterBuffet
      ? cookDishFormat.buffet
      : cookDishFormat.normal;
  }

  /** Seconds that a dish takes which takes so many by its recipe. */
  MathCookTime(recipeTime: number): number {
    const { func_open_actor_cookTime, actor_cookEffiUp } = gd.config.gameConfig;
    const { staffs, song } = gd.room;
    let factor = 1;
    if (this.skillData.skillOn) factor -= this.skillData.value2;
    const [bowls] = staffs.getRolesByTypeAndState(RoleType.hearthBowl);
    if (bowls && this.isForBigMeal) factor -= bowls.skillData.value3;
    const [cutter] = staffs.getRolesByTypeAndState(RoleType.hearthCut);
    if (cutter?.skillData.skillOn) factor -= cutter.skillData.value1;
    factor -= this.effectOfPost(facilityBuffType.makeFoodSpeedUp);
    if (song.isSpeedUp && func_open_actor_cookTime) factor -= actor_cookEffiUp;
    return Math.max(1, recipeTime * Math.max(0, factor));
  }

  private get isForBigMeal(): boolean {
    const dish = this.cookingOrder;
    if (dish?.orderName !== 'SubOrder') return false;
    const menuId = gd.room.orders.getOrderByHid(dish.rootOrder)?.menuId;
    return menuId !== undefined && bigMeals.includes(gd.config.menu_1[menuId]!.mType);
  }

  /** Reckons the end of the dish in its hands again. */
  resetCookTime(): void {
    const recipe = this.cookingOrder && gd.config.menu_1[this.cookingOrder.menuId];
    if (recipe && this.state === cookRoleState.cook) {
      this.orderEndTimer = this.orderStartTimer + this.MathCookTime(recipe.time);
    }
  }

  override onSkillStateChange(): void {
    if (this.skillData.skillOn) this.resetCookTime();
  }

  override scheduleUpdate(interval = 1): void {
    super.scheduleUpdate(interval);
    this.makeFood();
  }

  private makeFood(): void {
    if (this.state !== cookRoleState.cook || !this.isDue(this.orderEndTimer)) return;
    const dish = this.cookingOrder!;
    const { kitchen } = gd.room;
    this.putDown();
    dish.cookFinish();
    if (dish.orderName === 'SubOrder' && kitchen.checkOrderCookOver(dish.rootOrder)) {
      kitchen.cookOrderOver(dish.rootOrder);
    }
    this.emit(doneEvents[dish.orderName], dish.hid);
    this.emit(eEventMap.cookStateFresh, this.hid);
    kitchen.checkCookTask();
  }
}
