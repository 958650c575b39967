/*
 * Builds the achievements as chains of rising goals, one chain for each target. Some goals are
 * written out or grow without end; others are worked out from the tables of staff, facilities,
 * dishes and plots, so they follow when those tables change. Each step then becomes a row, whose
 * place in its chain decides id and reward.
 */
import { channel } from '#content/tables/channels';
import { plots } from '#content/tables/farm/plots';
import { menuGetType } from '#content/tables/goods/kinds';
import { reward } from '#content/tables/goods/reward';
import { menus } from '#content/tables/kitchen/menus';
import { facilities } from '#content/tables/places/facilities';
import { type AchievementRow, achievementColumns } from '#content/tables/rows';
import { skillLadders } from '#content/tables/staff/skills';
import { staff } from '#content/tables/staff/staff';
import { table } from '#content/tables/table';
import { text } from '#content/texts/text';
import { taskTargetType as target, type taskTargetType } from './targets';

/**
 * The key names only the text. Ids come from the chain's place in the list, not from the digits in
 * the key.
 */
interface Chain {
  key: string;
  zh: string;
  en: string;
  target: taskTargetType;
  /**
   * Must rise, and hold 14 goals at most: gold and diamonds have 14 entries each, and a further
   * step would find no reward.
   */
  steps: number[];
  /** What besides gold and diamonds it pays. */
  extra: 'hats' | 'hammers';
}

/** Goals that rise evenly to a total; the first ones come quickly. */
const upTo = (total: number, count = 14) => {
  // The exponent 1.6 keeps early goals low: a total of 100 in 14 steps starts with 1 and 4,
  // reaches 33 at step 7 and ends at 100. With small totals several steps would round to the same
  // number or to 0, so each is at least one above the last. The total must be no less than count,
  // or the final goal passes it.
  const steps: number[] = [];
  for (let i = 1; i <= count; i++) {
    const step = Math.round(total * (i / count) ** 1.6);
    steps.push(Math.max(step, (steps.at(-1) ?? 0) + 1));
  }
  return steps;
};

/** Goals without an end, each two to three times the one before. */
const growing = (first: number) =>
  Array.from({ length: 14 }, (_, i) => first * [1, 2, 5][i % 3]! * 10 ** Math.floor(i / 3));

type Members = typeof staff.rows;

/**
 * Adds up the top level of each member's bSkill. A skill without a ladder counts as 0.
 */
const skillLevelsToGain = (members: Members) => {
  const highest = (skill: number) => skillLadders.get(skill)?.mostLevle ?? 0;
  return members.reduce((sum, { bSkill }) => sum + highest(bSkill), 0);
};

/** Not every build has the videos that hire somebody: the last step does without. */
const forGold = staff.rows.filter(({ getType }) => getType === menuGetType.normal);
/**
 * The curve is drawn for all staff and only then capped at what gold can hire. With 30 members, 28
 * of them for gold, 13 steps would end in 26 and 28, not 26 and 30. Without steps, upTo uses its
 * 14.
 */
const upToAllForGold = (count: (members: Members) => number, steps?: number) =>
  upTo(count(staff.rows), steps).map((step) => Math.min(step, count(forGold)));

/** What nobody can buy doesn't count. */
const forSale = facilities.rows.filter(
  ({ buyMoney, versionControl }) => buyMoney > 0 && versionControl !== channel.nowhere,
);

/**
 * The place in this list gives the group and the thousands of the ids: the first chain has 1001 to
 * 1014, the sixth starts at 6001. Add new chains at the end, or the later ones get other ids.
 */
const chains: Chain[] = [
  {
    key: 'ach1011',
    zh: '宾客盈门',
    en: 'Full house',
    target: target.serveGuests,
    steps: growing(20),
    extra: 'hats',
  },
  {
    key: 'ach2001',
    zh: '灶火不熄',
    en: 'Stoves ablaze',
    target: target.makeFoodDone,
    steps: growing(20),
    extra: 'hats',
  },
  {
    key: 'ach3001',
    zh: '日进斗金',
    en: 'Money on the table',
    target: target.pickOrderMoneyFromNumber,
    steps: growing(2000),
    extra: 'hammers',
  },
  {
    key: 'ach4001',
    zh: '招牌锃亮',
    en: 'A shining sign',
    target: target.stars,
    steps: [50, 100, 200, 300, 500, 700, 1000, 1500, 2500, 4000, 6000, 9000, 13000, 20000],
    extra: 'hats',
  },
  {
    key: 'ach5001',
    zh: '添砖加瓦',
    en: 'Room for improvement',
    target: target.facilities,
    steps: upTo(forSale.length),
    extra: 'hammers',
  },
  {
    key: 'ach6001',
    zh: '人手到齐',
    en: 'All hands',
    target: target.staff,
    steps: upToAllForGold(({ length }) => length, 13),
    extra: 'hats',
  },
  {
    key: 'ach7001',
    zh: '菜谱越来越厚',
    en: 'The thick cookbook',
    target: target.menus,
    steps: upTo(menus.rows.filter(({ showType }) => showType > 0).length),
    extra: 'hats',
  },
  {
    key: 'ach8001',
    zh: '五谷丰登',
    en: 'Bringing it in',
    target: target.harvest,
    steps: growing(10),
    extra: 'hammers',
  },
  {
    key: 'ach9001',
    zh: '鼓声如雷',
    en: 'Rolling thunder',
    target: target.playDrum,
    steps: [20, 50, 100, 200, 350, 500, 750, 1000, 1500, 2000, 3000, 5000, 7500, 10000],
    extra: 'hats',
  },
  {
    key: 'ach10001',
    zh: '人山人海',
    en: 'Rush hour hero',
    target: target.takePolularFull,
    steps: [1, 3, 6, 10, 20, 35, 50, 80, 120, 200, 300, 500, 750, 1000],
    extra: 'hats',
  },
  {
    key: 'ach11001',
    zh: '精益求精',
    en: 'Practice makes perfect',
    target: target.staffLevels,
    steps: upToAllForGold(skillLevelsToGain),
    extra: 'hats',
  },
  {
    key: 'ach12001',
    zh: '开荒能手',
    en: 'Breaking new ground',
    target: target.plots,
    steps: upTo(plots.rows.length),
    extra: 'hammers',
  },
  {
    key: 'ach13001',
    zh: '手气不错',
    en: 'A lucky hand',
    target: target.spinWheel,
    steps: [1, 3, 6, 10, 20, 35, 50, 80, 120, 180, 250, 350, 500],
    extra: 'hammers',
  },
];

/** By step. Many chains run side by side: all their rewards together must not outdo the guests. */
const gold = [
  ...[300, 600, 1200, 2400, 5000, 10000, 20000],
  ...[40000, 70000, 100000, 160000, 240000, 400000, 600000],
];
/**
 * By step, side by side with gold. A chain of 14 steps pays 90 in all, one of 13 steps 75.
 */
const diamonds = [3, 3, 3, 3, 3, 4, 4, 5, 6, 8, 9, 11, 13, 15];

/** The greatest goal there is. No video can make more of that. */
const lastOfAll = { target: target.stars, value: 20000 };

/**
 * Steps count from 0 here, so the odd ones are the second, fourth and so on: they add 10, 20 and
 * up to 70 hats or hammers at the fourteenth. The target in this callback is the chain's own and
 * hides the imported enum, which is why the goal without a video is looked up in lastOfAll.
 */
const rows = chains.flatMap(({ key, zh, en, target, steps, extra }, i) =>
  steps.map(
    (value, step): AchievementRow => ({
      id: 1000 * (i + 1) + step + 1,
      type: 3,
      condition: 0,
      cValue: 0,
      group: i + 1,
      target,
      CNdes: zh,
      mParam: '',
      sParam: '',
      value,
      reward: reward({
        gold: gold[step]!,
        diamonds: diamonds[step]!,
        ...(step % 2 === 1 ? { [extra]: 5 * (step + 1) } : {}),
      }),
      ad: target === lastOfAll.target && value === lastOfAll.value ? 0 : 1,
      ENdes: text(key, zh, en),
    }),
  ),
);

/** One chain for each target; a chain's steps share its name. */
export const achievements = table('Achievements', 'id', achievementColumns, rows);
