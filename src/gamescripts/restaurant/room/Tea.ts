/*
 * Owns the tea orders from their creation until they are forgotten, and moves them on by their
 * state. checkTeaOrderMake fills the map up to the number the tea counter calls for, nextToCook
 * picks a waiting tea and gives it a menu, and checkTeaOrderOnTable seats the finished ones at
 * drink tables. The cooking itself is started by the caller of nextToCook.
 */
import { random } from '#engine';
import { gd } from '#game/data/DataDrive';
import { ModelPart } from '#game/data/ModelPart';
import { eEventMap } from '#game/definitions/eEventMap';
import { facilityBuffType, facilityCaveType, menuMtype, teaOrderState } from '#game/definitions/farmDefine';
import type { PositionMgr } from '#game/restaurant/facilities/PositionMgr';
import type { MenuMgr } from '#game/restaurant/menus/MenuMgr';
import { TeaOrder } from '#game/restaurant/orders/TeaOrder';

const { waitToCook, cooking, cookDone, onTable, LockGuest } = teaOrderState;
const ready = [cookDone, onTable, LockGuest];
/**
 * A tea in one of these states takes up a place at the counter, even while a guest has it locked,
 * so no replacement is made for it yet.
 */
const inPlay = [waitToCook, cooking, ...ready];

/** Teas are drawn by quarters of the list, or from the recommended ones. */
const quarters = 4;

/** Has tea made, and puts it on the tables where guests look for it after their meal. */
export class Tea extends ModelPart {
  /**
   * By hid, in the order of creation, so searches by state find the oldest match first.
   */
  private readonly _teaOrders = new Map<string, TeaOrder>();

  constructor(
    private readonly tableCave: PositionMgr,
    private readonly menus: MenuMgr,
  ) {
    super();
  }

  getTearOrderByHid(hid: string): TeaOrder | undefined {
    return this._teaOrders.get(hid);
  }
  getTeaOrderByDrinkGuest(guestHid: string): TeaOrder | undefined {
    return [...this._teaOrders.values()].find(({ drinkGuest }) => drinkGuest === guestHid);
  }
  /** All without states. */
  getTeaOrderByStates(states?: readonly teaOrderState[]): TeaOrder[] {
    const servings = [...this._teaOrders.values()];
    return states ? servings.filter(({ state }) => states.includes(state)) : servings;
  }

  /** Made, and not yet drunk. */
  get ready(): TeaOrder[] {
    return this.getTeaOrderByStates(ready);
  }

  get teaCounter() {
    return this.tableCave.getDataByType([facilityCaveType.hearth_teaSell])[0];
  }

  checkTeaOrderMake(): void {
    const counter = this.teaCounter;
    if (!counter) return;
    const { pid, level } = counter;
    const wanted = this.tableCave.desks.getCaveAskillNum(pid, level, facilityBuffType.teaTableMaxCount);
    for (let count = this.getTeaOrderByStates(inPlay).length; count < wanted; count++) {
      const tea = new TeaOrder();
      this._teaOrders.set(tea.hid, tea);
    }
  }

  /** The next one to make, if there is anything to make it of. */
  nextToCook(): TeaOrder | undefined {
    // Starting the cooking is left to the caller: a tea still in waitToCook is found again by the
    // next call, and its menu is drawn anew.
    const [tea] = this.getTeaOrderByStates([waitToCook]);
    if (!tea) return undefined;
    const menus = this.menus.getUnlockMenusByType(menuMtype.tea, true);
    if (menus.length === 0) return undefined;
    tea.setMenuId(this.getRandomTeaByPool(menus));
    return tea;
  }

  /** The more teas the player knows, the likelier are those at the head of the list. */
  private getRandomTeaByPool(menus: readonly number[]): number {
    if (menus.length === 1) return menus[0]!;
    const known = this.menus.getCanUseMenuCount(menuMtype.tea);
    const rows = Object.values(gd.config.ownMenu2);
    const row = rows.findLast(({ menuNum }) => menuNum <= known) ?? rows[0]!;
    const { weight_1, weight_2, weight_3, weight_4, weight_5 } = row;
    // Draws 0 to 3 name a quarter of the list, and 4 the recommended teas.
    const drawn = random.byWeight([weight_1, weight_2, weight_3, weight_4, weight_5]);
    if (drawn === quarters) {
      // Recommended menus that are not among the unlocked teas drop out; if none remain, the whole
      // list is used.
      const recommended = this.menus.recommendMenus.filter((id) => menus.includes(id));
      return random.pick(recommended.length > 0 ? recommended : menus);
    }
    // Up to four teas are too few to split, so the drawn quarter is ignored.
    if (menus.length <= quarters) return random.pick(menus);
    const quarter = Math.floor(menus.length / quarters);
    return random.pick(menus.slice(quarter * drawn, quarter * (drawn + 1) + 1));
  }

  checkTeaOrderOnTable(): void {
    for (const tea of this.getTeaOrderByStates([cookDone])) {
      // Looked up afresh for each tea, since the one before may have taken the last seat of a
      // table. Once no seat is free, the remaining teas stay cookDone and are tried again on the
      // next call.
      const tables = this.tableCave.getDataByType([facilityCaveType.teaDrinkTable], true);
      const table = tables.find((one) => one.getEmptyDrinkSeat() !== null);
      if (!table) return;
      const seat = table.getEmptyDrinkSeat()!;
      tea.seatDrink(seat);
      table.takeDrinkSeat(seat, tea.menuId);
      this.emitCenterEvent(eEventMap.drinkOnTable, { table: table.pid });
    }
  }

  /**
   * The only place where teas leave the map; forgetting one that is still in play makes room for a
   * new one at the next checkTeaOrderMake.
   */
  forget(tea: TeaOrder): void {
    this._teaOrders.delete(tea.hid);
  }
}
