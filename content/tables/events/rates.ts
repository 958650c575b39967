/** What gifts and trades are worth. */
import { number, rowOf } from '#content/tables/cells';
import { good } from '#content/tables/goods/reward';
import { table } from '#content/tables/table';

/** The timed gift from a star count on: the gold of so many minutes, or diamonds. */
export const timedGifts = table(
  'kobumoney',
  'star',
  { star: number('星级'), minutes: number('收入分钟数'), diamonds: number('钻石') },
  [
    { star: 0, minutes: 15, diamonds: 30 },
    { star: 1000, minutes: 15, diamonds: 40 },
    { star: 5000, minutes: 15, diamonds: 50 },
  ],
);

/** Gold that one piece is worth to the travelling trader. */
export const tradeValues = table('itemExchange', 'id', { id: rowOf('item', '物品'), gold: number('金币') }, [
  { id: good.hats, gold: 800 },
  { id: good.sunshine, gold: 600 },
  { id: good.dew, gold: 600 },
  { id: good.drumsticks, gold: 900 },
  { id: good.hammers, gold: 1500 },
  { id: good.scraps, gold: 400 },
]);
