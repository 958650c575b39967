import { seedLevel } from '#game/data/bag/seedLevels';
import { gd } from '#game/data/DataDrive';
import { GameMacro } from '#game/definitions/GameMacro';
import { itemName } from '#game/interface/itemLook';
import { marks } from './marks';

/** What the screens say alike of a seed. */
export const seedFacts = {
  name: (seedId: number): string => itemName(seedId),

  picture: (seedId: number): string => GameMacro.resIconUrl(gd.config.getPackageItem(seedId)?.image_1 ?? ''),

  /** The names of what it yields. */
  products(seedId: number): string {
    const names = slotsOf(seedId).map(([id]) => itemName(id));
    return names.join(marks.and());
  },

  /** How many of each there are at a level. */
  yield(seedId: number, level: number): number {
    const [, count = 1] = slotsOf(seedId).at(-1) ?? [];
    return count + (seedLevel(seedId, 'pLevel_', level)?.gain ?? 0);
  },

  /** Seconds that it grows at a level. */
  time(seedId: number, level: number): number {
    return (gd.config.getSeed(seedId)?.time ?? 0) - (seedLevel(seedId, 'tLevel_', level)?.gain ?? 0);
  },
};

function slotsOf(seedId: number): (readonly [id: number, count: number])[] {
  const seed = gd.config.getSeed(seedId);
  if (!seed) return [];
  const { product_1, value_1, product_2, value_2, product_3, value_3 } = seed;
  const slots = [
    [product_1, value_1],
    [product_2, value_2],
    [product_3, value_3],
  ] as const;
  return slots.filter(([, count]) => count);
}
