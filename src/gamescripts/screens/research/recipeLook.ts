import { gd } from '#game/data/DataDrive';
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
