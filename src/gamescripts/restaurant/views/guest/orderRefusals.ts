/*
 * Turns the door's refusal of an order into the text of a toast. The verdict's type picks the
 * wording and also decides to which shape `resPara` is cast, so a change to what the door sends
 * has to be matched here.
 */
import { i18nMgr } from '#cfw/i18nMgr';
import { gd } from '#game/data/DataDrive';
import { dealOrderResultType, type facilityCaveType } from '#game/definitions/farmDefine';
import { itemName } from '#game/interface/itemLook';
import {
  getCookNameByDebug,
  getHearthNameByDebug,
  getTableNameByDebug,
} from '#game/interface/navigation/facilityNames';
import type { Verdict } from '#game/restaurant/room/Door';

const result = dealOrderResultType;
const { getCfgTxt } = i18nMgr;

/** Which menu is missing: by name in simplified Chinese, else by its page and number in the book. */
export function getNoMenuToastTxt(menuId: number): string {
  const hint = getCfgTxt('take_order_hint_noMenu');
  if (i18nMgr.isCh()) return `${hint} ${itemName(menuId)}`;
  const { showType, showType_2 } = gd.config.menu_1[menuId]!;
  // Only a `showType_2` from 2 up is named; otherwise this part stays empty and drops out below.
  const size = showType_2 > 1 ? getCfgTxt(`menuType_${showType_2}`) : '';
  const page = getCfgTxt(gd.config.menuShow[showType]?.typeName ?? '');
  // Empty parts are dropped so that no dashes double: without a size, number 12 reads as
  // hint-page-12.
  return [hint, page, size, gd.room.menus.menuShowId.get(menuId)].filter((part) => part).join('-');
}

/** Why a group can't be seated, for the player. */
export function refusalText({ type, resPara }: Verdict): string {
  switch (type) {
    case result.noSeat:
      // With `||` an empty name falls back to the general text too, which `??` would let through.
      return getTableNameByDebug(resPara as facilityCaveType) || getCfgTxt('order_noSeat');
    case result.noMeterial: {
      // Only the first lacking item is named, however many there are; the list must hold at least
      // one.
      const [lack] = resPara as { proId: number }[];
      return `${getCfgTxt('take_order_hint_noMetar')}${itemName(lack!.proId)})`;
    }
    case result.noMenu:
      return getNoMenuToastTxt(resPara as number);
    case result.noCook:
      return getCookNameByDebug(resPara as facilityCaveType) || getCfgTxt('order_noChef');
    case result.noHearth: {
      const { fac } = resPara as { fac: facilityCaveType };
      return `${getCfgTxt('take_order_hint_noHearth')} ${getHearthNameByDebug(fac)}`;
    }
    default:
      return getCfgTxt('serverConnctError');
  }
}
