import { i18nMgr } from '#cfw/i18nMgr';
import { gd } from '#game/data/DataDrive';
import { GameMacro } from '../definitions/GameMacro';

/** The name of any item, in the player's language. */
export const itemName = (id: number): string => i18nMgr.getCfgTxt(gd.config.getProductItemName(id));

/** Where its picture lies. */
export const itemPicture = (id: number): string => GameMacro.resIconUrl(gd.config.getProductItemImg(id));
