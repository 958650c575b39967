import { gd } from '#game/data/DataDrive';
import type { SubOrder } from '#game/restaurant/orders/SubOrder';
import { CookRole } from '#game/restaurant/roles/CookRole';
import { elapsedShare } from '#game/restaurant/views/staff/elapsedShare';

/** The share of a dish that its cook has still to do; unknown while nobody cooks it. */
export function cookingLeft(dish: SubOrder | undefined): number | undefined {
  const cook = gd.room.staffs.getRoleByHid(dish?.cookerHid ?? '');
  if (!(cook instanceof CookRole)) return undefined;
  const { orderStartTimer: start, orderEndTimer: end, curTimePro = end } = cook;
  return 1 - elapsedShare(curTimePro, start, end);
}
