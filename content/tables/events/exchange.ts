/*
 * Turns pairs of decoration and price into the rows of `activityExc`, all under one activity. The
 * price becomes a reward cell: 350 lanterns read "2100010001,350". Each decoration may appear
 * once, as `itemId` is the key.
 */
import { reward } from '#content/tables/goods/reward';
import { activityExchangeColumns } from '#content/tables/rows';
import { table } from '#content/tables/table';

const lanternFair = 110001;

/** Festive decorations and their price in lanterns. */
const prices: [decoration: number, lanterns: number][] = [
  [1602002004, 350],
  [1602003004, 250],
  [1601008003, 300],
  [1601009003, 300],
  [1602017005, 500],
];

export const holidayExchange = table(
  'activityExc',
  'itemId',
  activityExchangeColumns,
  prices.map(([itemId, lanterns]) => ({
    acitivityId: lanternFair,
    itemId,
    dropItemId: reward({ lanterns }),
    available: 1,
  })),
);
