/*
 * Describes the places of the restaurant and the farm: what kind each is, how many levels it has,
 * what these cost and what effects they bring. Small helpers build functions from a level to
 * effect ids, and two row builders fill in what tables or stoves have in common. The result is one
 * ordered list, which positions.ts turns into table rows. Both the order of the list and the
 * numbers in it are read elsewhere, so entries can't be moved or renumbered freely.
 */
import { round } from '#content/tables/balance';
import type { Words } from '#content/tables/goods/item';
import { type PlaceKind, placeKinds } from './kinds';

/** Stars and gold that a level asks for. */
type Price = [stars: number, gold: number];

/**
 * Not the enum of the same name in ids.ts: that one lists ids of single places, this one describes
 * a place.
 */
export interface Place {
  /**
   * Key of the position table and end of the text key, such as position_20001. The enum in ids.ts
   * repeats some of these numbers, so both must change together.
   */
  id: number;
  /**
   * Gives positions.ts the type, the page and, where the place has no look of its own, the icon.
   */
  kind: PlaceKind;
  /**
   * Chinese first, then English: positions.ts takes the first entry as nameSe and spreads both
   * into text().
   */
  name: Words;
  /** Seats or posts. */
  room: number;
  /** First digits of its facilities' ids: 6000 and this, then the level. */
  facility: number;
  /**
   * Levels count from 1; the notice board has 0. Where effects reads a fixed list by level, as for
   * the tea counter, the list must grow along with this number.
   */
  levels: number;
  /** Prices of the first, the second and the last level; facilities.ts finds those between. */
  prices: [Price, Price, Price];
  /** Effects by level; the last entry repeats. */
  effects: (level: number) => string;
  /**
   * Left out, the place belongs to the restaurant's map.
   */
  onFarm?: true;
  /** Has a look of its own instead of its kind's. */
  look?: string;
  /** Not shown before it is bought. */
  hiddenWhileLocked?: true;
  /** Shown in no build. */
  closed?: true;
}

/**
 * The same effect at each level; the level passed in is ignored.
 */
const every = (effect: number) => () => String(effect);
/**
 * Gives 101 at the levels in posts and asks otherwise for the rest. Wherever the list below uses
 * it, there are as many posts as the place has room: the counter has room 3 and posts at 1, 5 and
 * 8. The other effects are still looked up by the full level, so a post replaces an effect and
 * doesn't push it back. The cleaners' station with posts at 1, 4 and 7 thus has 1402 at level 2,
 * 1403 at level 3 and 1402 again at level 5; 1401 first comes at level 10.
 */
const places = (posts: number[], otherwise: (level: number) => string) => (level: number) =>
  posts.includes(level) ? '101' : otherwise(level);
/**
 * Goes round the list, with level 1 at its first entry and the modulo starting over after the
 * last. Level 0 would read index -1 and yield the text "undefined", so callers must count from 1.
 */
const inTurn =
  (...list: number[]) =>
  (level: number) =>
    String(list[(level - 1) % list.length]);

/** Tips first, then quicker meals and more patience in turn. */
const tableEffects = (level: number) => {
  // Levels 1 and 2 have to be answered before the cycle below, which would give 203 and 402 for
  // them.
  if (level === 1) return '201';
  if (level === 2) return '202';
  // The cycle is counted from level 1 but first used at level 3: (3 - 1) % 3 is 2, so 602 comes
  // first, then 203 at level 4 and 402 at level 5. Level 13, the last of a dining table, gives
  // 203.
  return ['203', '402', '602'][(level - 1) % 3]!;
};
/**
 * 701 stands in the list twice so that it comes at each odd level, with 702 and 703 taking turns
 * at the even ones: 2 is 702, 4 is 703, 6 is 702 again.
 */
const stoveEffects = inTurn(701, 702, 701, 703);
/** A helper gets a place to work, which higher levels make better. */
const onePost = (effect: number) => places([1], every(effect));

/** Nothing to pay for, and nothing to be had from it. */
const free: Pick<Place, 'prices' | 'effects' | 'hiddenWhileLocked'> = {
  prices: [
    [0, 0],
    [0, 0],
    [0, 0],
  ],
  // No effect id at any level, so rest spots can have three levels that change nothing here.
  effects: () => '',
  hiddenWhileLocked: true,
};

const k = placeKinds;
/**
 * Dining tables, hot-pot tables and banquet tables alike: 13 levels and the same effects, so only
 * seats, prices and numbers differ. The facility number must be unique in the list, as the ids of
 * the levels are made from it. Table 2 has 301, and the tutorial in guide.ts points at its first
 * level as 600030101: 6000, then 301, then 01.
 */
const table = (
  id: number,
  kind: PlaceKind,
  name: Words,
  room: number,
  facility: number,
  first: Price,
  second: Price,
  last: Price,
): Place => ({
  id,
  kind,
  name,
  room,
  facility,
  levels: 13,
  prices: [first, second, last],
  effects: tableEffects,
});
/**
 * One cook's place and 12 levels. The last price isn't passed in but follows from the second: Soup
 * stove 1 asks 100 stars and 4800 gold for level 2, so 17100 stars and 4404800 gold for level 12.
 * Changing a second price therefore moves the last one too.
 */
const stove = (
  id: number,
  kind: PlaceKind,
  name: Words,
  facility: number,
  first: Price,
  second: Price,
): Place => ({
  id,
  kind,
  name,
  room: 1,
  facility,
  levels: 12,
  prices: [first, second, [second[0] + 17000, second[1] + 4400000]],
  effects: stoveEffects,
});

/**
 * The index here becomes showOrder in positions.ts, so a new entry shifts all that follow. Scenery
 * and rest spots also count their facility numbers from their own index, 1400 and 1700 upwards;
 * add new ones at the end of their group, or existing facilities change their ids. That is also
 * why the closed Lantern path keeps its line: without it the Koi pond would fall from 1401 to
 * 1400. Its undefined stands in the onFarm slot so that true lands on closed. All scenery shares
 * one last price.
 */
export const placeList: Place[] = [
  {
    id: 10001,
    kind: k.counter,
    name: ['迎宾台', 'Front counter'],
    room: 3,
    facility: 100,
    levels: 12,
    prices: [
      [0, 200],
      [130, 5500],
      [22000, 16745000],
    ],
    effects: places([1, 5, 8], every(502)),
    hiddenWhileLocked: true,
  },
  {
    id: 10002,
    kind: k.board,
    name: ['告示牌', 'Notice board'],
    room: 0,
    facility: 200,
    levels: 0,
    ...free,
  },
  {
    id: 10004,
    kind: k.luckyCat,
    name: ['招财猫', 'Lucky cat'],
    room: 0,
    facility: 2100,
    levels: 14,
    prices: [
      [50, 5200],
      [500, 88200],
      [35000, 26410000],
    ],
    // Several effects of one level are joined by a comma. 1802 comes with the first level only,
    // 1902 with all 14.
    effects: (level) => (level === 1 ? '1802,1902' : '1902'),
    hiddenWhileLocked: true,
  },

  table(20001, k.tableFor2, ['一号双人桌', 'Table 1'], 2, 300, [0, 500], [40, 2000], [15500, 9210000]),
  table(20002, k.tableFor2, ['二号双人桌', 'Table 2'], 2, 301, [5, 1000], [120, 6000], [16000, 9666000]),
  table(20003, k.tableFor2, ['三号双人桌', 'Table 3'], 2, 302, [30, 2200], [180, 9500], [16500, 4000000]),
  table(20004, k.tableFor2, ['四号双人桌', 'Table 4'], 2, 303, [80, 5200], [260, 16000], [17000, 4200000]),
  table(20005, k.tableFor2, ['五号双人桌', 'Table 5'], 2, 304, [150, 12000], [400, 30000], [17500, 4400000]),
  table(20006, k.tableFor2, ['六号双人桌', 'Table 6'], 2, 305, [240, 22000], [560, 48000], [18000, 4600000]),
  table(20007, k.tableFor4, ['七号四人桌', 'Table 7'], 4, 400, [340, 38000], [700, 72000], [19000, 5000000]),
  table(
    20008,
    k.tableFor4,
    ['八号四人桌', 'Table 8'],
    4,
    401,
    [600, 74000],
    [1100, 140000],
    [20000, 5300000],
  ),
  table(
    20009,
    k.tableFor4,
    ['九号四人桌', 'Table 9'],
    4,
    402,
    [1000, 150000],
    [1700, 270000],
    [21000, 5700000],
  ),
  table(
    20010,
    k.tableFor4,
    ['十号四人桌', 'Table 10'],
    4,
    403,
    [1600, 280000],
    [2500, 460000],
    [22000, 6200000],
  ),
  table(
    20011,
    k.tableFor6,
    ['十一号长桌', 'Table 11'],
    6,
    500,
    [2500, 520000],
    [3600, 800000],
    [24000, 7000000],
  ),
  table(
    20012,
    k.tableFor6,
    ['十二号长桌', 'Table 12'],
    6,
    501,
    [4000, 1000000],
    [5500, 1500000],
    [26000, 7900000],
  ),

  stove(30001, k.potStove, ['一号汤灶', 'Soup stove 1'], 800, [0, 300], [100, 4800]),
  stove(30002, k.potStove, ['二号汤灶', 'Soup stove 2'], 801, [280, 26000], [650, 70000]),

  table(
    40001,
    k.hotPotTable,
    ['一号火锅桌', 'Hot-pot table 1'],
    8,
    700,
    [1000, 210000],
    [1500, 290000],
    [29000, 22750000],
  ),
  table(
    40002,
    k.hotPotTable,
    ['二号火锅桌', 'Hot-pot table 2'],
    8,
    701,
    [2600, 560000],
    [3500, 800000],
    [30000, 9600000],
  ),
  table(
    50001,
    k.setMealTable,
    ['一号宴席桌', 'Banquet table 1'],
    8,
    600,
    [650, 95000],
    [1200, 180000],
    [27000, 8300000],
  ),
  table(
    50002,
    k.setMealTable,
    ['二号宴席桌', 'Banquet table 2'],
    8,
    601,
    [2000, 400000],
    [3000, 660000],
    [28000, 8700000],
  ),

  stove(60001, k.grill, ['一号烤炉', 'Grill 1'], 900, [60, 3000], [170, 11000]),
  stove(60002, k.grill, ['二号烤炉', 'Grill 2'], 901, [900, 100000], [1500, 230000]),
  stove(70001, k.wok, ['一号炒灶', 'Wok stove 1'], 1000, [45, 2400], [150, 9000]),
  stove(70002, k.wok, ['二号炒灶', 'Wok stove 2'], 1001, [1300, 170000], [2000, 330000]),
  stove(80001, k.steamer, ['一号蒸灶', 'Steamer 1'], 1100, [85, 4200], [220, 15000]),
  stove(80002, k.steamer, ['二号蒸灶', 'Steamer 2'], 1101, [1800, 270000], [2700, 520000]),

  ...(
    [
      [90001, ['灯影小径', 'Lantern path'], 'scenic_path', [100, 7000], [400, 40000], undefined, true],
      [90002, ['锦鲤池', 'Koi pond'], 'scenic_koi', [120, 8000], [450, 45000]],
      [90003, ['花架回廊', 'Flower arbour'], 'scenic_arbour', [380, 36000], [800, 84000]],
      [90004, ['猫咪树屋', 'Cat tree house'], 'scenic_cats', [700, 82000], [1300, 160000]],
      [90005, ['田边凉亭', 'Field pavilion'], 'scenic_pavilion', [200, 15000], [600, 62000], true],
      [90006, ['大树秋千', 'Tree swing'], 'scenic_swing', [1100, 155000], [1900, 300000], true],
    ] as [number, Words, string, Price, Price, true?, true?][]
  ).map(
    ([id, name, look, first, second, onFarm, closed], index): Place => ({
      id,
      kind: k.scenicSpot,
      name,
      room: 2,
      facility: 1400 + index,
      levels: 8,
      prices: [first, second, [16000, 3900000]],
      effects: places([1, 4], inTurn(2601, 2602, 2603)),
      look,
      onFarm,
      closed,
    }),
  ),

  {
    id: 110001,
    kind: k.mill,
    name: ['石磨坊', 'Stone mill'],
    room: 1,
    facility: 1200,
    levels: 10,
    prices: [
      [100, 5600],
      [320, 30000],
      [18000, 4500000],
    ],
    effects: inTurn(1501, 1602, 901, 1502, 1603, 902),
    onFarm: true,
    hiddenWhileLocked: true,
  },
  {
    id: 120001,
    kind: k.buffet,
    name: ['自助长台', 'Buffet belt'],
    room: 10,
    facility: 1300,
    levels: 10,
    prices: [
      [1500, 300000],
      [2400, 500000],
      [25000, 7400000],
    ],
    effects: tableEffects,
  },
  {
    id: 130001,
    kind: k.cleaners,
    name: ['保洁站', "Cleaners' station"],
    room: 3,
    facility: 1500,
    levels: 10,
    prices: [
      [130, 7000],
      [500, 50000],
      [18000, 4400000],
    ],
    effects: places([1, 4, 7], inTurn(1401, 1402, 1403)),
    hiddenWhileLocked: true,
  },
  {
    id: 140001,
    kind: k.waiters,
    name: ['服务站', "Waiters' station"],
    room: 4,
    facility: 1600,
    levels: 12,
    prices: [
      [0, 300],
      [70, 3200],
      [20000, 5200000],
    ],
    effects: places([1, 3, 6, 9], inTurn(1401, 1402, 1403)),
    hiddenWhileLocked: true,
  },
  ...(
    [
      [150001, ['温泉池', 'Hot spring']],
      [150002, ['前廊摇椅', 'Porch rocking chairs']],
      [150003, ['吊床', 'Hammocks']],
      [150004, ['柴堆旁', 'By the woodpile']],
      [150005, ['观景露台', 'Terrace']],
    ] as [number, Words][]
  ).map(
    ([id, name], index): Place => ({
      id,
      kind: k.restSpot,
      name,
      room: 2,
      facility: 1700 + index,
      levels: 3,
      ...free,
    }),
  ),
  {
    id: 160001,
    kind: k.drum,
    name: ['迎客大鼓', 'Welcome drum'],
    room: 1,
    facility: 2200,
    levels: 8,
    prices: [
      [50, 2500],
      [600, 104600],
      [20500, 14324000],
    ],
    effects: every(1701),
    hiddenWhileLocked: true,
  },
  {
    id: 170001,
    kind: k.coldStore,
    name: ['冷藏柜', 'Cold store'],
    room: 0,
    facility: 2400,
    levels: 10,
    prices: [
      [200, 16000],
      [600, 66000],
      [21000, 5600000],
    ],
    // Levels 1 to 3 give 2001, 4 to 7 give 2002 and 8 to 10 give 2003. The minimum keeps the index
    // inside the list if levels are ever raised to 12 or more.
    effects: (level) => ['2001', '2002', '2003'][Math.min(2, Math.floor(level / 4))]!,
  },
  {
    id: 180001,
    kind: k.vegetableSink,
    name: ['洗菜池', 'Vegetable sink'],
    room: 1,
    facility: 2500,
    levels: 8,
    prices: [
      [460, 46000],
      [1000, 120000],
      [17000, 4100000],
    ],
    effects: onePost(2101),
  },
  {
    id: 190001,
    kind: k.choppingBoard,
    name: ['砧板台', 'Chopping block'],
    room: 1,
    facility: 2600,
    levels: 8,
    prices: [
      [400, 40000],
      [900, 105000],
      [16500, 4000000],
    ],
    effects: onePost(2301),
  },
  {
    id: 200001,
    kind: k.dishSink,
    name: ['洗碗池', 'Dish sink'],
    room: 1,
    facility: 2700,
    levels: 8,
    prices: [
      [620, 66000],
      [1200, 150000],
      [17500, 4200000],
    ],
    effects: onePost(2201),
  },
  {
    id: 220001,
    kind: k.stage,
    name: ['小舞台', 'Little stage'],
    room: 1,
    facility: 2800,
    levels: 8,
    prices: [
      [1450, 260000],
      [2300, 480000],
      [23000, 6600000],
    ],
    effects: places([1], inTurn(2901, 2902)),
  },
  {
    id: 230001,
    kind: k.teaBench,
    name: ['茶饮台', 'Tea bench'],
    room: 2,
    facility: 2900,
    levels: 8,
    prices: [
      [1600, 280000],
      [2400, 500000],
      [22500, 6400000],
    ],
    effects: places([1, 4], stoveEffects),
  },
  {
    id: 240001,
    kind: k.teaCounter,
    name: ['茶铺', 'Tea counter'],
    room: 1,
    facility: 3000,
    levels: 5,
    prices: [
      [1600, 290000],
      [2800, 600000],
      [16000, 3800000],
    ],
    // One entry for each of the five levels, without a cycle: a sixth level would find undefined
    // here.
    effects: (level) => ['101,3101', '3102', '2801', '2802', '2803'][level - 1]!,
  },
  {
    id: 250001,
    kind: k.researchTable,
    name: ['研究台', 'Research table'],
    room: 1,
    facility: 3100,
    levels: 5,
    prices: [
      [2300, 480000],
      [3800, 900000],
      [17000, 4100000],
    ],
    // Ids 3201 to 3205. This works for one-digit levels only, since level 10 would give 32010.
    effects: (level) => `320${level}`,
  },
  ...Array.from({ length: 6 }, (_, index): Place => {
    // Tea tables 1 to 4 seat one guest, 5 and 6 seat two.
    const pair = index >= 4;
    // Stars for the first level: 1600 for table 1, 350 more for each further table, so 3350 for
    // table 6.
    const stars = 1600 + index * 350;
    // Gold grows with the stars of the first level, also for the second price: table 1 has 1600 ×
    // 170 = 272000 and 1600 × 290 = 464000 before rounding, though its second level asks for 2500
    // stars. The name takes one character out of a string of six, which has to grow with the
    // length above.
    return {
      id: 260001 + index,
      kind: pair ? k.teaTableFor2 : k.teaTableFor1,
      name: [`${'一二三四五六'[index]}号茶座`, `Tea table ${index + 1}`],
      room: pair ? 2 : 1,
      facility: 3200 + index,
      levels: 8,
      prices: [
        [stars, round(stars * 170, 10000)],
        [stars + 900, round(stars * 290, 10000)],
        [18000 + index * 500, 4400000 + index * 200000],
      ],
      effects: inTurn(2801, 2802, 2803),
    };
  }),
];
