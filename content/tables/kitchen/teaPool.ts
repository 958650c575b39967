import { ownMenu2Columns } from '#content/tables/rows';
import { table } from '#content/tables/table';

/** Weights of the four quarters of the teas in stock, and of the recommended ones. */
const weights: [menus: number, number, number, number, number][] = [
  [1, 3000, 3000, 2000, 2000],
  [10, 2800, 2800, 2200, 2200],
  [20, 2600, 2600, 2400, 2400],
  [30, 2500, 2500, 2500, 2500],
];

export const teaPool = table(
  'ownMenu_2',
  'id',
  ownMenu2Columns,
  weights.map(([menuNum, weight_1, weight_2, weight_3, weight_4], index) => ({
    id: index + 1,
    menuNum,
    weight_1,
    weight_2,
    weight_3,
    weight_4,
    weight_5: 10000,
  })),
);
