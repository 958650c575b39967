/** Plays a day and rewards of the three mini-games: the documents `match3`, `link4` and `2merge`. */

import { good } from '#content/tables/goods/reward';

const plays = { normaltimes: 2, adtimes: 3, resettime: 24 };

const { gold, diamonds, hats } = good;

/** What the high pieces left on the board pay: `number` of them, at the player's `star` count. */
export const match3 = {
  ...plays,
  defaultturn: 9,
  reward: {
    reward5: [{ item: gold, value: 'star*10*number' }],
    reward6: [
      { item: gold, value: 'star*100*number' },
      { item: diamonds, value: '10*number' },
    ],
    reward7: [
      { item: gold, value: 'star*1000*number' },
      { item: diamonds, value: '30*number' },
      { item: diamonds, value: 'number' },
      { item: hats, value: 'number' },
    ],
    reward8: [
      { item: gold, value: 'star*10000*number' },
      { item: diamonds, value: '50*number' },
      { item: diamonds, value: '2*number' },
      { item: hats, value: '2*number' },
    ],
  },
};

export const link4 = { ...plays };

/** Every `score_step` points open the gift box once: a random product, or one of the others. */
export const merge2 = {
  ...plays,
  ballgravityScale: 5,
  balllinearY: -40,
  ballrestitution: 0.22,
  ballfriction: 0.6,
  wallfriction: 0.6,
  lineardamping: 0.1,
  score_step: 200,
  reward: [
    { producttype: 'randomlist', mul: 10 },
    { item: gold, mul: 100 },
    { item: diamonds, mul: 10 },
    { item: hats, mul: 2 },
  ],
};
