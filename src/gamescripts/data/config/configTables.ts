/*
 * Says which member of ConfigMgr each document fills, and derives the members' types from that.
 * ConfigMgr looks a document's name up in both maps and prefers wholeDocuments; a name in neither
 * is dropped. An entry in keyedTables brings its type along, while one in wholeDocuments needs a
 * line of its own in ConfigTables. The content is imported for its types alone, so none of it gets
 * into the program from here.
 */
import type { FacilityPoints } from '#content/layout/facilityPoints';
import type { farmDocument } from '#content/layout/farmDocument';
import type { GridDocument } from '#content/layout/grid';
import type { mapPoints } from '#content/layout/mapPoints';
import type { tables } from '#content/tables/index';
import type { gameConfig } from '#content/tables/settings/game';
import type { link4, match3, merge2 } from '#content/tables/settings/miniGames';
import type { Table } from '#content/tables/table';

type Tables = typeof tables;
/**
 * The row type is taken out of the table's own type, so a changed column shows up wherever it is
 * read. What isn't a Table gives `never`.
 */
type Row<Name extends keyof Tables> = Tables[Name] extends Table<infer R> ? R : never;

/** Tables whose rows are found by key. By document: the member that holds them, and the column of the key. */
export const keyedTables = {
  grid: ['grid', 'gridId'],
  seed: ['seed', 'seedId'],
  menu_1: ['menu_1', 'id'],
  guest_inf: ['guest', 'id'],
  guest_inf_1: ['guestInfo_1', 'id'],
  guest_inf_2: ['guestInfo_2', 'id'],
  position: ['cave', 'id'],
  product_1: ['product1', 'productId'],
  product_2: ['product2', 'productId'],
  package: ['package', 'id'],
  staff: ['staff', 'id'],
  store: ['store', 'id'],
  facility_show: ['facility_show', 'showOrder'],
  staffShow: ['staff_show', 'showOrder'],
  unlockBuffet: ['unlockBuffet', 'buffetId'],
  menuShow: ['menuShow', 'showType'],
  guide: ['guide', 'ID'],
  item: ['item', 'id'],
  task: ['task', 'id'],
  iniconfig: ['initConfig', 'id'],
  bSkill: ['staffSkill', 'id'],
  bSkill_1: ['staffBSkill_1', 'id'],
  aSkill: ['staffASkill', 'id'],
  facility_0: ['facility_desk', 'id'],
  drumstickappear: ['drumProTable', 'star'],
  facility_buff: ['facilityBuff', 'id'],
  sendIcon: ['mailSend', 'type'],
  '7days': ['sevenSgin', 'day'],
  guest_appear: ['guest_appear', 'id'],
  location: ['decorateLocation', 'id'],
  decoration: ['decorateItems', 'id'],
  videoControl: ['videoControl', 'key'],
  dailyTask: ['dailyTask', 'id'],
  dailyRew: ['dailyRew', 'id'],
  Achievements: ['achieve', 'id'],
  upgradeSeed: ['upgradeSeed', 'seedId'],
  itemType: ['itemType', 'typeId'],
  luckyGift: ['luckGift', 'para'],
  rechargeConfig: ['rechargeConfig', 'id'],
  recharge: ['recharge', 'acitivityId'],
  kobuGift: ['kobuGift', 'id'],
  '5lottery': ['lotteryFive', 'adValue'],
  sameReward: ['lotterSame', 'type'],
  adsicon: ['adsicon', 'id'],
  activityExc: ['activity_exc', 'itemId'],
  ownMenu_2: ['ownMenu2', 'id'],
  kobuDrink: ['kobuDrink', 'id'],
  drinkExchange: ['DrinkExchange', 'level'],
  kobuLevel: ['kobuLevel', 'level'],
  module: ['LevelMoudle', 'id'],
} as const satisfies { [Name in keyof Tables]?: readonly [member: string, key: keyof Row<Name>] };

/** Documents that are kept whole: the members that hold them. */
export const wholeDocuments = {
  Mapdata: 'mapData',
  gameConfig: 'gameConfig',
  match3: 'xxlConfig',
  link4: 'linkConfig',
  outdoor_map_all: 'outdoorMapData',
  facility_points: 'facilityPoints',
  map_points: 'mapPoints',
  '2merge': 'merge2',
  dailyRew2: 'dailyRewT',
} as const;

type Keyed = typeof keyedTables;

/** What the game's tables become. An object of rows has nothing under a key that no row has. */
export type ConfigTables = {
  /**
   * Renames each document to its member: `product_1: ['product1', 'productId']` becomes
   * `product1`, a record of the rows of product_1. It needs the `as const` above, without which
   * the member names would be mere strings.
   */
  [Name in keyof Keyed as Keyed[Name][0]]: Record<number | string, Row<Name>>;
} & {
  /**
   * These members are written by hand and must match the values of wholeDocuments; nothing here
   * checks that. Unlike the keyed ones they don't begin as empty objects, so they are undefined
   * until their document has come.
   */
  mapData: { farm: GridDocument; room: GridDocument };
  gameConfig: typeof gameConfig;
  xxlConfig: typeof match3;
  linkConfig: typeof link4;
  outdoorMapData: typeof farmDocument;
  /** By position. */
  facilityPoints: Record<number, FacilityPoints>;
  mapPoints: typeof mapPoints;
  merge2: typeof merge2;
  /**
   * This one is a table, but it is kept whole: its rows stay a list in `Items`, found by their
   * place and not by a key.
   */
  dailyRewT: { ItemX: Record<string, string>; Items: Row<'dailyRew2'>[] };
};
