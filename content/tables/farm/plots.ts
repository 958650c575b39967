import { round } from '#content/tables/balance';
import { type GridRow, gridColumns } from '#content/tables/rows';
import { table } from '#content/tables/table';
import { seedKind } from './seeds';

/** Lands in the order of their ids. */
export const land = { field: 1, orchard: 2, pond: 3, pasture: 4 } as const;

/**
 * A row of plots whose star thresholds rise from the first to the last. `bend` above 1 opens the early ones sooner.
 */
function plotsOf(
  firstId: number,
  count: number,
  block: number,
  seedType: number,
  [first, last]: [number, number],
  bend = 1.5,
): GridRow[] {
  return Array.from({ length: count }, (_, index) => {
    const share = count > 1 ? (index / (count - 1)) ** bend : 0;
    return {
      gridId: firstId + index,
      block,
      seedType,
      unlockStar: round(first + (last - first) * share, 10),
    };
  });
}

export const plots = table('grid', 'gridId', gridColumns, [
  ...plotsOf(800010001, 50, land.field, seedKind.field, [40, 2900], 1.7),
  ...plotsOf(800010201, 13, land.field, seedKind.vine, [90, 3500]),
  ...plotsOf(800020001, 18, land.orchard, seedKind.fruitTree, [320, 6000]),
  ...plotsOf(800020101, 12, land.orchard, seedKind.fruitField, [750, 7500]),
  ...plotsOf(800020201, 2, land.orchard, seedKind.fruitVine, [1200, 2400]),
  ...plotsOf(800030001, 20, land.pond, seedKind.pond, [620, 13000]),
  ...plotsOf(800040001, 20, land.pasture, seedKind.pasture, [800, 10000]),
]);
