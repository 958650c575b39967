/*
 * Picks the name, description and picture under which a menu appears, or a fixed secret look in
 * their place.
 */
import { i18nMgr } from '#cfw/i18nMgr';
import { gd } from '#game/data/DataDrive';
import { menuGetType, menuState, menuType } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { itemPicture } from '#game/interface/itemLook';

interface MenuLook {
  name: string;
  desc: string;
  picture: string;
  isSecret: boolean;
}

/**
 * One object serves every hidden drink, so callers must only read it.
 */
const secret: MenuLook = {
  name: '???',
  desc: '???',
  picture: GameMacro.resIconUrl('icon_tongyongyingliao'),
  isSecret: true,
};

const { exchange, normal, lottery } = menuGetType;
const openly: readonly number[] = [exchange, normal, lottery];

/** How the book shows a menu. Drinks that are found out by research keep their secret until then. */
export function menuLook(id: number): MenuLook {
  const { showType, getType } = gd.config.menu_1[id]!;
  const isOwned = gd.room.menus.getMenuStateById(id) === menuState.freeUse;
  // All three conditions must hold: a drink not owned but sold for the normal price is still shown
  // openly, and so is a dish of whatever kind.
  if (showType === menuType.drinks && !isOwned && !openly.includes(getType)) return secret;
  const { name, desc } = gd.config.getProductItem(id)!;
  return {
    name: i18nMgr.getCfgTxt(name),
    desc: i18nMgr.getCfgTxt(desc),
    picture: itemPicture(id),
    isSecret: false,
  };
}
