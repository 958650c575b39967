import { gd } from '#game/data/DataDrive';
import { menuState } from '#game/definitions/farmDefine';
import { itemName, itemPicture } from '#game/interface/itemLook';

/** An incomplete recipe as the laboratory shows it. Some bear the name of their drink. */
export function recipeLook(id: number): { name: string; picture: string; level: string } {
  const { nameHide, menuId, level } = gd.config.kobuDrink[id]!;
  return {
    name: itemName(nameHide === 1 ? menuId : id),
    picture: itemPicture(id),
    level,
  };
}

/** The player can make its drink already. */
export const isWorkedOut = (id: number): boolean =>
  gd.room.menus.getMenuStateById(gd.config.kobuDrink[id]!.menuId) === menuState.freeUse;
