import { i18nMgr } from '#cfw/i18nMgr';
import { gd } from '#game/data/DataDrive';
import type { Prize } from '#game/data/player/Lotteries';
import { ItemTypeId } from '#game/definitions/farmDefine';
import { itemPicture } from '#game/interface/itemLook';

const { menu, staffRole, seed, menuResearch } = ItemTypeId;

/** What one has, and not how many of it. */
const named: readonly number[] = [menu, staffRole, seed, menuResearch];

/** How a prize is shown. */
export function prizeLook({ gid, count, duplicate }: Prize) {
  const { type, name } = gd.config.getProductItem(gid)!;
  return {
    type,
    picture: itemPicture(gid),
    text: named.includes(type) ? i18nMgr.getCfgTxt(name) : `X${count}`,
    /** S, A or B of an incomplete recipe. */
    level: type === menuResearch ? gd.config.kobuDrink[gid]!.level : undefined,
    /** What the player gets in place of what he has already. */
    exchange: duplicate ? gd.config.lotterSame[type]?.exchange : undefined,
  };
}
