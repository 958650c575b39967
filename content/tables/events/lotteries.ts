import { seeds } from '#content/tables/farm/seeds';
import { ItemTypeId, menuGetType } from '#content/tables/goods/kinds';
import { good } from '#content/tables/goods/reward';
import { menus } from '#content/tables/kitchen/menus';
import { researchMenus } from '#content/tables/kitchen/research';
import {
  fiveLotteryColumns,
  type LuckyGiftRow,
  luckyGiftColumns,
  sameRewardColumns,
} from '#content/tables/rows';
import { table } from '#content/tables/table';

const { coin, seed, menu, staffRole, menuResearch, npcExp, seedExp, luzhu } = ItemTypeId;

const prize = (
  type: number,
  para: number,
  value: number,
  weight: number,
  more: { mulStar?: number; ad?: number } = {},
): Omit<LuckyGiftRow, 'id'> => ({ type, para, value, mulStar: 0, weight, ad: 0, times: 0, ...more });

/** Currencies can be doubled by a video. Gold grows with the player: it is what the guests pay in `mulStar` minutes. */
export const money = [
  prize(coin, good.gold, 0, 900, { mulStar: 8, ad: 1 }),
  prize(coin, good.gold, 0, 500, { mulStar: 12, ad: 1 }),
  prize(coin, good.gold, 0, 200, { mulStar: 15, ad: 1 }),
  prize(coin, good.diamonds, 40, 700, { ad: 1 }),
  prize(coin, good.diamonds, 80, 350, { ad: 1 }),
  prize(coin, good.diamonds, 200, 80, { ad: 1 }),
  prize(coin, good.brushes, 60, 800, { ad: 1 }),
  prize(coin, good.brushes, 150, 400, { ad: 1 }),
  prize(coin, good.brushes, 400, 100, { ad: 1 }),
];

const props = [
  prize(npcExp, good.hats, 30, 900),
  prize(seedExp, good.sunshine, 40, 800),
  prize(luzhu, good.dew, 40, 800),
];

/** Shares one weight among all prizes of a kind, however many there are. */
export const shared = (type: number, ids: number[], weight: number) =>
  ids.map((id) => prize(type, id, 1, Math.max(1, Math.round(weight / ids.length))));

export const researchOf = (level: string) =>
  researchMenus.rows.filter((row) => row.level === level).map((row) => row.id);

/** What 200 diamonds can win: one row is drawn by weight. */
const wheel = [
  ...money,
  ...props,
  ...shared(
    seed,
    seeds.rows.filter((row) => row.getType === menuGetType.lottery).map((row) => row.seedId),
    600,
  ),
  ...shared(
    menu,
    menus.rows.filter((row) => row.getType === menuGetType.lottery).map((row) => row.id),
    1800,
  ),
  ...shared(menuResearch, researchOf('S'), 150),
  ...shared(menuResearch, researchOf('A'), 400),
  ...shared(menuResearch, researchOf('B'), 750),
];

/** The game reads this table by prize, and there the last of several rows counts. */
export const wheelPrizes = table(
  'luckyGift',
  'id',
  luckyGiftColumns,
  wheel.map((row, i) => ({ id: i + 1, ...row })),
);

const fiveDrawSteps: [videos: number, uses: number][] = [
  [5, 1],
  [20, 1],
  [50, 1],
  [110, 1],
  [200, 2],
  [300, 2],
  [400, 2],
  [500, 2],
];

export const fiveDraws = table(
  '5lottery',
  'adValue',
  fiveLotteryColumns,
  fiveDrawSteps.map(([adValue, use], i) => ({ id: i + 1, adValue, use })),
);

/** A research menu pays what its own row says, so its amount stays 0 here. */
export const repeatedPrizes = table('sameReward', 'type', sameRewardColumns, [
  { id: 1, type: seed, exchange: good.gold, value: 300000, name: '种子' },
  { id: 2, type: menu, exchange: good.diamonds, value: 150, name: '菜谱' },
  { id: 3, type: staffRole, exchange: good.brushes, value: 100, name: '员工' },
  { id: 4, type: menuResearch, exchange: good.scraps, value: 0, name: '残缺菜谱' },
]);
