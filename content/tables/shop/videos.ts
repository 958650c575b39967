/*
 * Builds two tables: `videoScenes`, the scenes where a video can be watched, and `resourcePlaces`,
 * which tells where a resource can be found and which jump leads there. Both start from short
 * lists and number their rows by position. For the places, `place` turns a list of good ids into
 * the joined `type` and `icon` columns, looking up the icons in `pictures`.
 */
import { channel } from '#content/tables/channels';
import { good } from '#content/tables/goods/reward';
import { eJumpType as jump } from '#content/tables/jumps';
import { type AdsIconRow, adsIconColumns, videoControlColumns } from '#content/tables/rows';
import { table } from '#content/tables/table';
import { text } from '#content/texts/text';

/** Rewarded videos that a skip ticket can replace; a scene that isn't listed costs one ticket too. */
const scenes: [key: string, name: string][] = [
  ['mini_match3', '消消乐再来一局'],
  ['mini_merge2', '秋千果园再来一局'],
  ['offline_reward', '离线收益翻倍'],
  ['task_double', '目标奖励翻倍'],
  ['draw_double', '转盘奖励翻倍'],
  ['sign_double', '签到奖励翻倍'],
  ['Fac_buff', '石磨加速'],
  ['Buffet_help', '借一道自助菜'],
  ['Free_Drum', '领取鼓棒'],
  ['Double_Minigame', '小游戏奖励翻倍'],
  ['Sign_Supplement', '补签'],
  ['Trade_BuyItem', '行商的货'],
  ['Daily_taskreward', '活跃宝箱翻倍'],
  ['Achieve_reward', '成就奖励翻倍'],
  ['Store_reward', '商店免费钻石'],
];

/**
 * `id` is the position counted from 1, so `mini_match3` is 1 and a scene put in the middle
 * renumbers the later ones. Append new scenes to keep the existing ids.
 */
export const videoScenes = table(
  'videoControl',
  'key',
  videoControlColumns,
  scenes.map(([key, name], i) => ({ id: i + 1, key, name, adVoucher: 1 })),
);

const { gold, diamonds, brushes, hats, sunshine, dew, drumsticks, hammers, scraps } = good;
/**
 * Keyed by good id. A good without an entry here raises no error in `place`: `join` writes a
 * missing picture as nothing, leaving `icon` with fewer names than `type` has ids. Add the picture
 * before listing a new good as a yield.
 */
const pictures: Record<number, string> = {
  [gold]: 'gold',
  [diamonds]: 'diamond',
  [brushes]: 'brush',
  [hats]: 'chef_hat',
  [sunshine]: 'sunshine',
  [dew]: 'dew',
  [drumsticks]: 'drumstick',
  [hammers]: 'hammer',
  [scraps]: 'recipe_scrap',
};

/** The name's key, its texts, what the place yields, and the jump that leads there. */
const place = (
  key: string,
  zh: string,
  en: string,
  yields: number[],
  go: number,
  more: Partial<AdsIconRow> = {},
): Omit<AdsIconRow, 'id'> => ({
  adpoint: zh,
  icon: yields.map((id) => pictures[id]).join(','),
  type: yields.join(','),
  ENadpoint: text(`adsicon${key}`, zh, en),
  versionControl: channel.everywhere,
  go,
  ...more,
});

/**
 * The key only names the text, as in `adsicon031`; the row's id comes from its place in this list,
 * so key 031 has id 1 and key 014 has id 3. Places that yield no listed good get an empty `type`
 * and must pass `icon` themselves, as the mill and the buffet do.
 */
const places = [
  place('031', '商店·货币', 'Store: currencies', [gold, diamonds, brushes], jump.Store, {
    versionControl: channel.abroad,
  }),
  place('032', '商店·用品', 'Store: goods', [hats, sunshine, dew, drumsticks, hammers], jump.StoreItem, {
    versionControl: channel.abroad,
  }),
  place('014', '大厅里的客人', 'Guests in the hall', [gold], jump.MapHall),
  place('001', '招财猫的存钱罐', "The lucky cat's jar", [gold], jump.MapLuckCat),
  place('002', '七日签到', 'Seven-day sign-in', [gold, diamonds], jump.UISevenSign),
  place('003', '每日任务', 'Daily tasks', [diamonds, gold, brushes], jump.Task),
  place('004', '成就', 'Achievements', [diamonds, gold], jump.UIAchievement),
  place('005', '门口的大鼓', 'The big drum', [drumsticks], jump.UIPopular),
  place('006', '消消乐', 'Critter Match', [diamonds, gold, hats], jump.GameXXL),
  place('007', '秋千果园', 'Swing Orchard', [diamonds, gold, hats], jump.GameHC),
  place('015', '叠叠牌', 'Tile Trio', [gold, diamonds], jump.GameLink),
  place('008', '商店', 'Store', [gold, diamonds], jump.Store),
  place('009', '幸运转盘', 'Lucky wheel', [brushes, sunshine, dew, hats, scraps], jump.MapDraw),
  place('010', '石磨坊', 'The mill', [], jump.UIWorkShop, { icon: 'hammer' }),
  place('011', '自助餐台', 'The buffet', [], jump.UIBuffet, { icon: 'task_403' }),
  place('012', '行商', 'The travelling trader', [hats, sunshine, dew, scraps], jump.UITrader),
  place('013', '柯布电视', "Kobu's TV show", [gold, brushes, scraps], jump.MapKobuTV),
];

/**
 * `place` returns rows without an `id`, so the spread after it can't overwrite the number set
 * here.
 */
export const resourcePlaces = table(
  'adsicon',
  'id',
  adsIconColumns,
  places.map((row, i) => ({ id: i + 1, ...row })),
);
