import { gd } from '#game/data/DataDrive';
import { menuGetType, menuState } from '#game/definitions/farmDefine';
import { MapTool } from '#game/definitions/MapTool';
import { itemName, itemPicture } from '#game/interface/itemLook';
import { ingredientsOf } from '#game/restaurant/menus/ingredientsOf';

/** What a menu consists of: one of the dishes of a set meal, or an ingredient with its amount. */
export interface Ingredient {
  name: string;
  picture: string;
  /** The player has it, or enough of it. */
  isThere: boolean;
  isBroth: boolean;
  /** Of how many are needed. */
  need: number | undefined;
  stock: number;
}

const broth = 9;

/** The dishes of a set meal; none for a single dish. */
export const partsOf = (menuId: number): Ingredient[] =>
  (MapTool.getSubMenu(gd.config.menu_1[menuId]!.setMune) ?? []).map((id) => {
    const { getType, showType_2, productId_1, value_1 } = gd.config.menu_1[id]!;
    const isSide = getType === menuGetType.noCheck;
    return {
      name: itemName(id),
      picture: itemPicture(id),
      isThere: isSide
        ? gd.bag.getItemNum(productId_1) >= value_1
        : gd.room.menus.getMenuStateById(id) > menuState.noBuy,
      isBroth: showType_2 === broth,
      need: undefined,
      stock: 0,
    };
  });

export const neededFor = (menuId: number): Ingredient[] =>
  ingredientsOf(menuId).flatMap(({ id, num }) => {
    if (!gd.config.product1[id]) return [];
    const stock = gd.bag.getItemNum(id);
    const [name, picture] = [itemName(id), itemPicture(id)];
    return [{ name, picture, isThere: stock >= num, isBroth: false, need: num, stock }];
  });

/** A set meal takes as long as its dishes one after another. */
export function cookingTime(menuId: number): number {
  const { time, setMune } = gd.config.menu_1[menuId]!;
  if (time !== -1) return time;
  const parts = MapTool.getSubMenu(setMune) ?? [];
  return parts.reduce((sum, id) => sum + gd.config.menu_1[id]!.time, 0);
}
