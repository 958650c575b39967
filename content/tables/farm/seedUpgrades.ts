import { round } from '#content/tables/balance';
import { upgradeSeedColumns } from '#content/tables/rows';
import { table } from '#content/tables/table';
import { seedSources } from './seeds';

type FiveLevels = [string, string, string, string, string];

const each = (cell: (level: number) => string): FiveLevels => [cell(1), cell(2), cell(3), cell(4), cell(5)];

/** Five cells each: the gain in all, the price of the level, the stars that it needs. */
interface Levels {
  /** Growing time, paid with sunshine. */
  time: FiveLevels;
  /** Paid with dew. */
  yield: FiveLevels;
}

/** The later a seed comes, the more stars and care its levels want. */
function ladder(time: number, stars: number): Levels {
  const price = (level: number) => round(8 * (1 + stars / 1500 + level * (0.6 + stars / 3000)), 5);
  return {
    time: each((level) => {
      const gain = Math.round((time * 0.4 * level) / 5);
      return `${gain},${price(level)},${round(stars * (1 + level * 0.35) + 400 * level, 50)}`;
    }),
    yield: each((level) => `${level},${price(level)},${round(stars * (1 + level * 0.5) + 700 * level, 50)}`),
  };
}

/** Seeds whose levels don't follow from their stars. */
const own: Record<number, Levels> = {
  // Wheat
  200010001: {
    time: ['2,10,200', '4,20,500', '5,30,1000', '6,40,1500', '7,50,2000'],
    yield: ['1,10,700', '2,20,1500', '3,30,2500', '4,40,3500', '5,50,5000'],
  },
  // The spice trio
  200010013: {
    time: ['6,30,1000', '12,40,1500', '18,60,2500', '22,60,3500', '27,110,5000'],
    yield: ['1,30,1500', '2,40,2500', '3,60,4000', '4,60,5500', '5,110,8000'],
  },
  // The duckling
  200040006: {
    time: ['6,50,10000', '12,100,11500', '18,150,14000', '24,200,16500', '30,250,19500'],
    yield: ['1,100,10000', '2,150,13000', '3,200,15500', '4,250,18000', '5,300,22000'],
  },
};

export const seedUpgrades = table(
  'upgradeSeed',
  'seedId',
  upgradeSeedColumns,
  seedSources.map(({ id, time, stars }) => {
    const levels = own[id] ?? ladder(time, stars);
    const [tLevel_1, tLevel_2, tLevel_3, tLevel_4, tLevel_5] = levels.time;
    const [pLevel_1, pLevel_2, pLevel_3, pLevel_4, pLevel_5] = levels.yield;
    return {
      seedId: id,
      tLevel_1,
      tLevel_2,
      tLevel_3,
      tLevel_4,
      tLevel_5,
      tGetStar: 1,
      pLevel_1,
      pLevel_2,
      pLevel_3,
      pLevel_4,
      pLevel_5,
      pGetStar: 2,
    };
  }),
);
