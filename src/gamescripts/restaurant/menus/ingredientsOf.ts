import { gd } from '#game/data/DataDrive';
import type { Good } from '#game/definitions/MapTool';

/** What a menu is made of. A set meal has none of its own: its dishes bring theirs. */
export function ingredientsOf(menuId: number): Good[] {
  const menu = gd.config.menu_1[menuId];
  if (!menu) return [];
  const { productId_1, productId_2, productId_3, productId_4, productId_5, productId_6 } = menu;
  const ids = [productId_1, productId_2, productId_3, productId_4, productId_5, productId_6];
  const amounts = [menu.value_1, menu.value_2, menu.value_3, menu.value_4, menu.value_5, menu.value_6];
  return ids.flatMap((id, index) => (id && amounts[index] ? [{ id, num: amounts[index] }] : []));
}
