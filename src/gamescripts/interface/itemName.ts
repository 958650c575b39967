import { i18nMgr } from '#cfw/i18nMgr';
import { gd } from '../data/DataDrive';
import { ItemTypeId } from '../definitions/farmDefine';

/** The dish that an incomplete recipe leads to, unless that is still a secret. */
const knownDish = (id: number): number | undefined => {
  const recipe = gd.config.kobuDrink[id];
  return recipe?.nameHide === 1 ? recipe.menuId : undefined;
};

/** What the player calls an item: incomplete recipes bear the name of their dish. */
export function itemName(id: number): string {
  const isRecipe = gd.config.getProductItem(id)?.type === ItemTypeId.menuResearch;
  return i18nMgr.getCfgTxt(gd.config.getProductItemName((isRecipe && knownDish(id)) || id));
}
