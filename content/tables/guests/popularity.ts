import { drumstickColumns } from '#content/tables/rows';
import { table } from '#content/tables/table';

/** From so many stars on: seconds until a sunflower grows, and popularity of one drumstick. */
const list: [star: number, time: number, drumvalue: number][] = [
  [0, 15, 1000],
  [200, 16, 1000],
  [500, 18, 1000],
  [1000, 20, 1000],
  [1500, 22, 1100],
  [2000, 24, 1100],
  [3000, 26, 1100],
  [4000, 28, 1100],
  [5000, 30, 1100],
  [8500, 35, 1200],
  [10000, 40, 1200],
  [15000, 45, 1200],
  [20000, 50, 1200],
  [30000, 55, 1200],
];

export const popularity = table(
  'drumstickappear',
  'star',
  drumstickColumns,
  list.map(([star, time, drumvalue]) => ({ star, time, popvalue: 10000, drumvalue })),
);
