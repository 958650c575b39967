import { upgradeSeedColumns } from '../rows';
import { table } from '../table';
import { seedSources } from './seeds';

const round = (value: number, step: number) => Math.round(value / step) * step;

/**
 * Five levels of growing time (paid with sunshine) and of yield (paid with dew). Each cell: the gain in all, the
 * price of the level, the stars that it needs. The later a seed comes, the more stars and care its levels want.
 */
function ladder(id: number, time: number, stars: number) {
  const step = (level: number) => 1 + stars / 1500 + level * (0.6 + stars / 3000);
  const time_ = (level: number) => {
    const gain = Math.round((time * 0.4 * level) / 5);
    return `${gain},${round(8 * step(level), 5)},${round(stars * (1 + level * 0.35) + 400 * level, 50)}`;
  };
  const yield_ = (level: number) =>
    `${level},${round(8 * step(level), 5)},${round(stars * (1 + level * 0.5) + 700 * level, 50)}`;
  return {
    seedId: id,
    tLevel_1: time_(1),
    tLevel_2: time_(2),
    tLevel_3: time_(3),
    tLevel_4: time_(4),
    tLevel_5: time_(5),
    tGetStar: 1,
    pLevel_1: yield_(1),
    pLevel_2: yield_(2),
    pLevel_3: yield_(3),
    pLevel_4: yield_(4),
    pLevel_5: yield_(5),
    pGetStar: 2,
  };
}

const wheat = {
  seedId: 200010001,
  tLevel_1: '2,10,200',
  tLevel_2: '4,20,500',
  tLevel_3: '5,30,1000',
  tLevel_4: '6,40,1500',
  tLevel_5: '7,50,2000',
  tGetStar: 1,
  pLevel_1: '1,10,700',
  pLevel_2: '2,20,1500',
  pLevel_3: '3,30,2500',
  pLevel_4: '4,40,3500',
  pLevel_5: '5,50,5000',
  pGetStar: 2,
};

const spiceTrio = {
  seedId: 200010013,
  tLevel_1: '6,30,1000',
  tLevel_2: '12,40,1500',
  tLevel_3: '18,60,2500',
  tLevel_4: '22,60,3500',
  tLevel_5: '27,110,5000',
  tGetStar: 1,
  pLevel_1: '1,30,1500',
  pLevel_2: '2,40,2500',
  pLevel_3: '3,60,4000',
  pLevel_4: '4,60,5500',
  pLevel_5: '5,110,8000',
  pGetStar: 2,
};

const duckling = {
  seedId: 200040006,
  tLevel_1: '6,50,10000',
  tLevel_2: '12,100,11500',
  tLevel_3: '18,150,14000',
  tLevel_4: '24,200,16500',
  tLevel_5: '30,250,19500',
  tGetStar: 1,
  pLevel_1: '1,100,10000',
  pLevel_2: '2,150,13000',
  pLevel_3: '3,200,15500',
  pLevel_4: '4,250,18000',
  pLevel_5: '5,300,22000',
  pGetStar: 2,
};

export const seedUpgrades = table(
  'upgradeSeed',
  'seedId',
  upgradeSeedColumns,
  seedSources.map(
    ({ id, time, stars }) =>
      [wheat, spiceTrio, duckling].find(({ seedId }) => seedId === id) ?? ladder(id, time, stars),
  ),
);
