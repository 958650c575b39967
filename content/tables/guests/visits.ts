/** How guests behave as a crowd: the game loads these tables, the server goes by them. */

import { number, rowOf, textKey, word } from '#content/tables/cells';
import { good } from '#content/tables/goods/reward';
import { menuMtype } from '#content/tables/kitchen/kinds';
import { table } from '#content/tables/table';
import { text } from '#content/texts/text';
import { guests } from './guests';
import { guestGroupType } from './kinds';

/** Of those who may come, one is drawn by weight; parties are rarer than guests on their own. */
const weights: Record<number, [alone: number, party: number]> = {
  [guestGroupType.normalGuest]: [100, 40],
  [guestGroupType.manyGuest]: [20, 20],
  [guestGroupType.huoguoGuest]: [15, 15],
  [guestGroupType.buffetGuest]: [30, 30],
};

export const guestWeights = table(
  'guest_weight',
  'id',
  { id: rowOf('guest_inf', '客人'), weight: number('权重') },
  guests.rows.map(({ id, mType, setGuest }) => {
    const [alone, party] = weights[mType] ?? [0, 0];
    return { id, weight: setGuest ? party : alone };
  }),
);

const orders: [guestType: number, menuType: number, weight: number][] = [
  [guestGroupType.normalGuest, menuMtype.singleMenu, 100],
  [guestGroupType.normalGuest, menuMtype.normalMul, 40],
  [guestGroupType.manyGuest, menuMtype.setMeal, 100],
  [guestGroupType.huoguoGuest, menuMtype.huoGuo, 100],
  [guestGroupType.buffetGuest, menuMtype.buffet, 100],
];

/** What kind of menu a kind of guests orders. Only parties order meals for two. */
export const guestOrders = table(
  'guest_menu',
  'id',
  { id: number('编号'), guestType: number('客人类型'), menuType: number('菜谱类型'), weight: number('权重') },
  orders.map(([guestType, menuType, weight], i) => ({ id: i + 1, guestType, menuType, weight })),
);

/** Of a thousand guests so many ask for a menu that could be learnt but isn't: that's how the player hears of it. */
export const unknownOrders = table(
  'ownMenu',
  'menuNum',
  { menuNum: number('拥有菜谱数'), unknown: number('点未学菜谱') },
  [
    { menuNum: 0, unknown: 0 },
    { menuNum: 4, unknown: 60 },
    { menuNum: 15, unknown: 40 },
    { menuNum: 40, unknown: 20 },
  ],
);

/** What guests leave on the table besides money, after so many of a thousand meals. */
export const leftGoods = table(
  'giftWeight',
  'id',
  { id: rowOf('item', '物品'), count: number('数量'), weight: number('权重') },
  [
    { id: good.hats, count: 1, weight: 40 },
    { id: good.sunshine, count: 1, weight: 30 },
    { id: good.dew, count: 1, weight: 30 },
    { id: good.drumsticks, count: 1, weight: 15 },
    { id: good.lanterns, count: 3, weight: 100 },
  ],
);

/** What a guest may do after the meal, and how many of a hundred do. */
export const afterMeals = table(
  'guest_inf_3',
  'id',
  { id: number('编号'), descSe: word('备注'), chance: number('概率') },
  [
    { id: 1, descSe: '打赏歌手', chance: 30 },
    { id: 2, descSe: '喝茶', chance: 25 },
    { id: 3, descSe: '逛景点', chance: 35 },
  ],
);

const mood = { waiting: 1, eating: 2, happy: 3, cross: 4 } as const;

const lines: [mood: number, zh: string, en: string][] = [
  [mood.waiting, '闻着味儿就来了。', 'My nose brought me here.'],
  [mood.waiting, '我先坐下，再慢慢想点什么。', "I'll sit first and think later."],
  [mood.eating, '嘘，我在忙。', "Shh. I'm busy."],
  [mood.eating, '这道菜谁做的？我要谢谢他。', 'Who made this? I owe them a thank-you.'],
  [mood.happy, '盘子都不用洗了。', 'No need to wash that plate.'],
  [mood.happy, '明天见。不，今晚见。', 'See you tomorrow. No, tonight.'],
  [mood.cross, '我的肚子比我先走了。', 'My stomach has left without me.'],
  [mood.cross, '再等下去，我都长蘑菇了。', "Much longer and I'll grow mushrooms."],
];

export const guestLines = table(
  'guestDialog',
  'id',
  { id: number('编号'), mood: number('心情'), text: textKey('文本') },
  lines.map(([mood, zh, en], i) => ({
    id: i + 1,
    mood,
    text: text(`guestDialog_${String(i + 1).padStart(3, '0')}`, zh, en),
  })),
);
