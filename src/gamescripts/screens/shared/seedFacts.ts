import { yieldsOf } from '#content/tables/farm/yields';
import { seedLevel } from '#game/data/bag/seedLevels';
import { gd } from '#game/data/DataDrive';
import { itemName } from '#game/interface/itemLook';
import { marks } from './marks';

const productsOf = (seedId: number) => yieldsOf(gd.config.getSeed(seedId)!);

/** What the screens say alike of a seed. */
export const seedFacts = {
  /** The names of what it yields. */
  products: (seedId: number): string =>
    productsOf(seedId)
      .map(({ id }) => itemName(id))
      .join(marks.and()),

  /** How many of each there are at a level. */
  yield(seedId: number, level: number): number {
    const { num } = productsOf(seedId).at(-1)!;
    return num + (seedLevel(seedId, 'pLevel_', level)?.gain ?? 0);
  },

  /** Seconds that it grows at a level. */
  time(seedId: number, level: number): number {
    return gd.config.getSeed(seedId)!.time - (seedLevel(seedId, 'tLevel_', level)?.gain ?? 0);
  },
};
