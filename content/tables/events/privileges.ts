/*
 * Turns a ladder of video counts into the rows of `kobuGift`. The goods of a step are named in the
 * ladder and become one reward cell, in the order in which they are written. Step 3 thus gives
 * "100010001,100000|100010002,50|1800010001,5".
 */
import { type Goods, reward } from '#content/tables/goods/reward';
import { kobuGiftColumns } from '#content/tables/rows';
import { table } from '#content/tables/table';
import { text } from '#content/texts/text';

/** What watching so many videos in one week is worth. */
const ladder: [videos: number, goods: Goods][] = [
  [1, { gold: 10000, diamonds: 40 }],
  [5, { gold: 50000, diamonds: 50 }],
  [10, { gold: 100000, diamonds: 50, hammers: 5 }],
  [15, { gold: 200000, diamonds: 50, hats: 50 }],
  [20, { gold: 300000, diamonds: 65 }],
  [30, { gold: 450000, diamonds: 85, hats: 50 }],
  [50, { gold: 700000, diamonds: 120, hammers: 20 }],
  [80, { gold: 1100000, diamonds: 160, sunshine: 200, dew: 200 }],
  [110, { gold: 1500000, diamonds: 330, hats: 50 }],
  [150, { gold: 2000000, diamonds: 350, brushes: 660 }],
  [200, { gold: 2500000, diamonds: 450, brushes: 750 }],
  [250, { gold: 3000000, diamonds: 500, brushes: 800 }],
  [300, { gold: 5000000, diamonds: 600, hats: 110 }],
  [350, { gold: 5500000, diamonds: 700, hammers: 25 }],
  [400, { gold: 6000000, diamonds: 800, brushes: 900 }],
  [450, { gold: 6500000, diamonds: 900, brushes: 1000 }],
  [500, { gold: 7000000, diamonds: 1000, sunshine: 250, dew: 250 }],
];

/**
 * The position in the ladder sets the id, the number in both names and the text key, so a step put
 * in the middle shifts all of these for the later ones. New steps at the end leave them alone.
 */
export const privileges = table(
  'kobuGift',
  'id',
  kobuGiftColumns,
  ladder.map(([adValue, goods], i) => ({
    id: i + 1,
    name: `特权礼包${i + 1}`,
    adValue,
    reward: reward(goods),
    ENname: text(`kobuGift${i + 1}`, `特权礼包${i + 1}`, `Kobu's gift ${i + 1}`),
  })),
);
