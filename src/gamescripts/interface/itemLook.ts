import { i18nMgr } from '#cfw/i18nMgr';
import { gd } from '#game/data/DataDrive';
import { ItemTypeId } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';

/** The name of any item, in the player's language. */
export const itemName = (id: number): string => i18nMgr.getCfgTxt(gd.config.getProductItemName(id));

/** People, furniture and dishes have folders of their own. */
const folders: Partial<Record<ItemTypeId, (name: string) => string>> = {
  [ItemTypeId.staffRole]: GameMacro.resIconUrlStaff,
  [ItemTypeId.guest]: GameMacro.resIconUrlGuest,
  [ItemTypeId.facilityDesk]: GameMacro.resIconUrlEqipment,
  [ItemTypeId.menu]: GameMacro.resIconUrlMenu,
};

/** Where its picture lies. */
export function itemPicture(id: number, name = gd.config.getProductItemImg(id)): string {
  const folder = folders[gd.config.getProductItem(id)?.type as ItemTypeId];
  return (folder ?? GameMacro.resIconUrl)(name);
}

/** Its name, but an incomplete recipe bears that of its dish, unless that is still a secret. */
export function knownName(id: number): string {
  const isRecipe = gd.config.getProductItem(id)?.type === ItemTypeId.menuResearch;
  const recipe = isRecipe ? gd.config.kobuDrink[id] : undefined;
  return itemName(recipe?.nameHide === 1 ? recipe.menuId : id);
}
