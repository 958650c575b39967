/*
 * Keeps as many teas in play as the tea counter's level calls for, hands waiting ones to cooks and
 * seats finished ones at the drink tables. The teas sit in the inherited _teaOrders map, and their
 * state decides which step picks them up: waitToCook for cookPreTeaOrder, cookDone for
 * checkTeaOrderOnTable. A tea gets its menu only when a cook takes it.
 */
import { random } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '../../definitions/eEventMap';
import { facilityBuffType, facilityCaveType, menuMtype, teaOrderState } from '../../definitions/farmDefine';
import { TeaOrder } from '../orders/TeaOrder';
import type { CookRole } from '../roles/CookRole';
import { RoomBuffet } from './RoomBuffet';

const { waitToCook, cooking, cookDone, onTable, LockGuest } = teaOrderState;
const inPlay = [waitToCook, cooking, cookDone, onTable, LockGuest];

/** Teas are drawn by quarters of the list, or from the recommended ones. */
const quarters = 4;

/** Has tea made, and puts it on the tables where guests look for it after their meal. */
export abstract class RoomTea extends RoomBuffet {
  protected get teaCounter() {
    return gd.room.tableCave.getDataByType([facilityCaveType.hearth_teaSell])[0];
  }

  checkTeaOrderMake(): void {
    const counter = this.teaCounter;
    if (!counter) return;
    const { pid, level } = counter;
    const wanted = gd.room.tableCave.desks.getCaveAskillNum(pid, level, facilityBuffType.teaTableMaxCount);
    // Only the shortfall is made: with 5 wanted and 3 in play, two are added. If there are already
    // enough, nothing is added or removed.
    for (let count = this.getTeaOrderByStates(inPlay).length; count < wanted; count++) {
      const tea = new TeaOrder();
      this._teaOrders.set(tea.hid, tea);
    }
  }

  protected override cookPreTeaOrder(cook: CookRole): void {
    const [tea] = this.getTeaOrderByStates([waitToCook]);
    const menus = tea ? gd.room.menus.getUnlockMenusByType(menuMtype.tea, true) : [];
    // Without an unlocked tea menu the order is left as it is, for a later call.
    if (!tea || menus.length === 0) return;
    tea.setMenuId(this.getRandomTeaByPool(menus));
    tea.startCook(cook.id, this.hearthOf(cook));
    this.startCook(cook, tea, tea.hid);
  }

  /** The more teas the player knows, the likelier are those at the head of the list. */
  private getRandomTeaByPool(menus: readonly number[]): number {
    if (menus.length === 1) return menus[0]!;
    const known = gd.room.menus.getCanUseMenuCount(menuMtype.tea);
    const rows = Object.values(gd.config.ownMenu2);
    // Picks the row with the highest menuNum reached as long as the rows rise by menuNum; below
    // the first threshold the first row serves.
    const row = rows.findLast(({ menuNum }) => menuNum <= known) ?? rows[0]!;
    const { weight_1, weight_2, weight_3, weight_4, weight_5 } = row;
    const drawn = random.byWeight([weight_1, weight_2, weight_3, weight_4, weight_5]);
    if (drawn === quarters) {
      const recommended = gd.room.menus.recommendMenus.filter((id) => menus.includes(id));
      return random.pick(recommended.length > 0 ? recommended : menus);
    }
    if (menus.length <= quarters) return random.pick(menus);
    const quarter = Math.floor(menus.length / quarters);
    // The end reaches one past the quarter: with 8 menus and a draw of 1, slice(2, 5) offers three
    // teas.
    return random.pick(menus.slice(quarter * drawn, quarter * (drawn + 1) + 1));
  }

  checkTeaOrderOnTable(): void {
    for (const tea of this.getTeaOrderByStates([cookDone])) {
      const tables = gd.room.tableCave.getDataByType([facilityCaveType.teaDrinkTable], true);
      const table = tables.find((one) => one.getEmptyDrinkSeat() !== null);
      if (!table) return;
      const seat = table.getEmptyDrinkSeat()!;
      tea.seatDrink(seat);
      table.takeDrinkSeat(seat, tea.menuId);
      this.emitCenterEvent(eEventMap.drinkOnTable, { table: table.pid });
    }
  }
}
