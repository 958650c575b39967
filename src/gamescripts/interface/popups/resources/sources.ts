/*
 * Finds the places that yield an item and are open right now. `sourcesOf` picks the rows of the
 * table whose comma-separated `type` holds the item's id as a whole entry, so item 1 doesn't match
 * "11,12". `isshowItem` then asks the version control and the place's rule. Rules are functions,
 * so each query reads the current state of the game.
 */
import { gd } from '#game/data/DataDrive';
import { eActivityType } from '#game/definitions/eActivityType';
import { Place } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';

/** Where resources come from: rows of the table `adsicon`. */
export enum _eItemAdsicon {
  buy_currery = 1,
  buy_prop = 2,
  restaurant = 3,
  offline = 4,
  sign = 5,
  dailyTask = 6,
  achievement = 7,
  popular = 8,
  xxl = 9,
  hc = 10,
  link = 11,
  store = 12,
  draw = 13,
  workshop = 14,
  buffet = 15,
  trader = 16,
  kobuTV = 17,
}

const sellsForMoney = (): boolean => gd.activity.showActivity(eActivityType.STORE);

/** Those that aren't always open. */
const rules: Readonly<Record<number, () => boolean>> = {
  [_eItemAdsicon.buy_currery]: sellsForMoney,
  [_eItemAdsicon.buy_prop]: sellsForMoney,
  [_eItemAdsicon.sign]: () => gd.guide.isLine12Over(),
  [_eItemAdsicon.dailyTask]: () => gd.guide.isLine13Over(),
  [_eItemAdsicon.achievement]: () => gd.guide.isLine13Over(),
  [_eItemAdsicon.popular]: () => gd.guide.buttons.isBottomPopular(),
  [_eItemAdsicon.xxl]: () => gd.player.stars >= gd.guide.targets.unlockXXLStar,
  [_eItemAdsicon.hc]: () => gd.player.stars >= gd.guide.targets.unlockHCDXGStar,
  [_eItemAdsicon.link]: () => gd.player.stars >= gd.guide.targets.unlockLINKStar,
  // The opposite of the two purchase places: while the activity STORE runs they are open and this
  // one is closed, and the other way round without it.
  [_eItemAdsicon.store]: () => !sellsForMoney(),
  [_eItemAdsicon.workshop]: () => gd.room.tableCave.isBuilt(Place.workshop),
  [_eItemAdsicon.buffet]: () => gd.room.tableCave.isBuilt(Place.buffet),
  [_eItemAdsicon.trader]: () => gd.room.trade.isTraderIn,
  [_eItemAdsicon.kobuTV]: () => gd.activity.hasTelevisionVideos,
};

/** Whether the player can get something there now. */
export function isshowItem(id: number): boolean {
  const source = gd.config.adsicon[id];
  // A place without a rule, such as `restaurant` or `draw`, counts as open once its row exists and
  // passes the version control. An unknown id gives false before any rule is asked.
  return !!source && GameMacro.isShowDailyTask(source.versionControl) && (rules[id]?.() ?? true);
}

/** The places that yield an item, open ones only. */
export const sourcesOf = (itemId: number) =>
  Object.values(gd.config.adsicon).filter(
    ({ id, type }) => type.split(',').includes(String(itemId)) && isshowItem(id),
  );
