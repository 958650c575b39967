/*
 * Builds the `7days` table, one row for each entry, with the day taken from its position. Day 1
 * pays "100010002,150|1000010001,10". The icon cell joins the day's own picture and a shared
 * second one with a comma.
 */
import { type Goods, reward } from '#content/tables/goods/reward';
import { sevenDaysColumns } from '#content/tables/rows';
import { table } from '#content/tables/table';

/** Every day also brings chef's hats. */
const days: [goods: Goods, picture: string][] = [
  [{ diamonds: 150, hats: 10 }, 'icon_jiangli2'],
  [{ gold: 300000, hats: 15 }, 'icon_jiangli3'],
  [{ diamonds: 200, hats: 20 }, 'icon_jiangli6'],
  [{ gold: 1000000, hats: 25 }, 'icon_jiangli7'],
  [{ diamonds: 300, hats: 30 }, 'icon_jiangli10'],
  [{ gold: 2000000, hats: 35 }, 'icon_jiangli11'],
  [{ diamonds: 450, hats: 40 }, 'icon_jiangli14'],
];

export const signIn = table(
  '7days',
  'day',
  sevenDaysColumns,
  days.map(([goods, picture], i) => ({
    day: i + 1,
    reward: reward(goods),
    icon: `${picture},icon_jiangli15`,
    name: `第${i + 1}天`,
  })),
);
