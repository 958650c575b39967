/*
 * Sets the tasks of the day, the three chests that their points lead to, and the gold for those
 * chests. Tasks are written in short form and filled up with defaults when the table is built. The
 * gold is worked out for a fixed series of star counts by drawing straight lines between a few
 * known incomes.
 */
import { round } from '#content/tables/balance';
import { channel } from '#content/tables/channels';
import { reward } from '#content/tables/goods/reward';
import { eJumpType as jump } from '#content/tables/jumps';
import { type DailyTaskRow, dailyRew2Columns, dailyRewColumns, dailyTaskColumns } from '#content/tables/rows';
import { table } from '#content/tables/table';
import { text } from '#content/texts/text';
import { taskTargetType as target, type taskTargetType } from './targets';

/** Mini-games by their ids. */
const game = { merge: '2', match: '3', tiles: '4' };

/**
 * Only what differs between tasks; fields in more replace the defaults of the table below, such as
 * mParam for the mini-game to play.
 */
const daily = (
  zh: string,
  en: string,
  target: taskTargetType,
  value: number,
  point: number,
  go: number,
  more: Partial<DailyTaskRow> = {},
) => ({ zh, en, target, value, point, go, more });

/**
 * The points add up to 140, and the last chest asks for 100. Without the diamonds from the shop,
 * which are limited to one channel, and Tile Trio with its starUnclock, 115 are left, still enough
 * for that chest. The order sets ids and text keys, so new tasks belong at the end.
 */
const tasks = [
  daily('招待客人吃饱', 'Feed the guests', target.serveGuests, 50, 20, jump.MapHall),
  daily('去秋千果园玩一局', 'Play Swing Orchard', target.playGame, 1, 10, jump.GameHC, {
    mParam: game.merge,
  }),
  daily('玩一局消消乐', 'Play Critter Match', target.playGame, 1, 10, jump.GameXXL, {
    mParam: game.match,
  }),
  daily('摘下向日葵', 'Pick sunflowers', target.takeFlower, 5, 10, jump.MapHall),
  daily('收拾桌上的金币', 'Collect gold from tables', target.pickOrderMoney, 10, 10, jump.MapHall),
  daily('亲自迎客入座', 'Seat guests yourself', target.positiveTakeOrder, 8, 10, jump.MapReception),
  daily('转一次幸运转盘', 'Spin the lucky wheel', target.spinWheel, 1, 10, jump.MapDraw),
  daily('敲响大鼓', 'Beat the big drum', target.playDrum, 10, 10, jump.MapDrum),
  daily('掏空招财猫的存钱罐', "Empty the lucky cat's jar", target.emptyPiggyBank, 1, 10, jump.MapLuckCat),
  daily('去商店领免费钻石', 'Claim free diamonds', target.shop, 1, 15, jump.Store, {
    versionControl: channel.home,
  }),
  daily('看一集柯布电视', "Watch Kobu's TV show", target.watchLottery, 1, 15, jump.MapKobuTV),
  daily('摸一局叠叠牌', 'Play Tile Trio', target.playGame, 1, 10, jump.GameLink, {
    mParam: game.tiles,
    starUnclock: 10000,
  }),
];

/**
 * The first task is 4000001 with the text dTask0001. More is spread last because it has to win
 * over the defaults before it.
 */
export const dailyTasks = table(
  'dailyTask',
  'id',
  dailyTaskColumns,
  tasks.map(({ zh, en, target, value, point, go, more }, i) => ({
    id: 4000001 + i,
    type: 2,
    target,
    CNdes: zh,
    mParam: '',
    sParam: '',
    value,
    point,
    go,
    version: 1,
    ENdes: text(`dTask${String(i + 1).padStart(4, '0')}`, zh, en),
    open: 1,
    reward: reward({ diamonds: 20 }),
    starUnclock: 0,
    versionControl: channel.everywhere,
    ...more,
  })),
);

/** The chests of the day: gold by the player's stars, and brushes. */
export const dailyChests = table('dailyRew', 'id', dailyRewColumns, [
  { id: 1, point: 30, reward: reward({ gold: '%d', brushes: 100 }), ad: 1 },
  { id: 2, point: 60, reward: reward({ gold: '%d', brushes: 200 }), ad: 1 },
  { id: 3, point: 100, reward: reward({ gold: '%d', brushes: 300 }), ad: 1 },
]);

/**
 * Stars must stay in front: incomeAt compares the first entry and treats the others as amounts.
 */
type Income = [star: number, in5Minutes: number, in10Minutes: number, in15Minutes: number];

/** What a restaurant with so many stars earns; between two of these it lies between them. */
const incomes: Income[] = [
  [0, 15000, 30000, 45000],
  [60, 17000, 34000, 51000],
  [150, 19000, 38000, 57000],
  [580, 48000, 96000, 145000],
  [600, 47000, 93000, 140000],
  [1000, 75000, 150000, 225000],
  [10500, 124000, 247000, 371000],
  [50000, 150000, 301000, 451000],
];

/**
 * Includes both ends: 0 to 150 by 30 gives six values. The distance must be a multiple of the
 * step, or the end is missed. Neighbouring ranges mustn't share a value, since stars are the key
 * of the table.
 */
const range = (from: number, to: number, step: number) =>
  Array.from({ length: (to - from) / step + 1 }, (_, i) => from + i * step);

/** Closer together where most players are. */
const steps = [
  ...range(0, 150, 30),
  ...range(180, 580, 20),
  ...range(600, 1000, 40),
  ...range(1100, 3000, 100),
  ...range(3500, 10500, 500),
  ...range(12000, 20000, 1000),
  ...[22500, 25000, 27500],
  ...range(30000, 50000, 5000),
];

/**
 * Needs incomes sorted by stars and a star count from 0 to 50000; outside of that one of the two
 * neighbours is undefined.
 */
function incomeAt(star: number): Income {
  const above = incomes.find((income) => income[0] >= star)!;
  const below = incomes.findLast((income) => income[0] <= star)!;
  // A count that is listed itself finds the same row twice, and the check avoids dividing 0 by 0.
  const share = above === below ? 0 : (star - below[0]) / (above[0] - below[0]);
  // For 30 stars the share between 0 and 60 is a half, which gives 16000, 32000 and 48000. The map
  // runs over the stars as well; that first value is dropped, and the exact count is put back in
  // the return.
  const [, ...amounts] = below.map((from, i) => round(from + (above[i]! - from) * share, 1000));
  return [star, ...amounts] as Income;
}

/**
 * The columns point1 to point3 take the incomes of 5, 10 and 15 minutes, in that order.
 */
export const dailyChestGold = table(
  'dailyRew2',
  'star',
  dailyRew2Columns,
  steps.map(incomeAt).map(([star, point1, point2, point3]) => ({ star, point1, point2, point3 })),
);
