/** The farm's roads. They run along the cells of its grid, so that whoever walks there walks on them. */
import { cellPoint } from './grid';
import type { Point } from './plan';

export const size = { width: 4096, height: 3472 };
export const cell = { width: 55, height: 40 };

/** The middle of a cell. Columns run to the lower right, rows to the lower left. */
export const crossing = (column: number, row: number): Point => cellPoint({ size, cell }, row, column);

/** The row of the road that leads from the field past the mill and the cart, and off the map to the restaurant. */
export const mainRow = 85;

type Corner = [column: number, row: number];

const corners: Corner[][] = [
  [
    [57, mainRow],
    [158, mainRow],
  ],
  // To the stores of field, orchard, pond and pasture.
  [
    [69, mainRow],
    [69, 98],
  ],
  [
    [89, mainRow],
    [89, 101],
  ],
  [
    [112, mainRow],
    [112, 80],
  ],
  [
    [86, mainRow],
    [86, 37],
    [74, 37],
  ],
  // To the scenic spots and the swing.
  [
    [66, mainRow],
    [66, 80],
  ],
  [
    [128, mainRow],
    [128, 95],
  ],
  [
    [57, mainRow],
    [57, 68],
    [47, 68],
  ],
];

/** By their corners. */
export const ways: Point[][] = corners.map((way) => way.map((corner) => crossing(...corner)));

/** How far a point lies from the next road. */
export function distanceToWay({ x, y }: Point): number {
  const distances = ways.flatMap((way) =>
    way.slice(1).map((to, i) => {
      const from = way[i]!;
      const [dx, dy] = [to.x - from.x, to.y - from.y];
      const share = ((x - from.x) * dx + (y - from.y) * dy) / (dx * dx + dy * dy);
      const along = Math.min(1, Math.max(0, share));
      return Math.hypot(x - from.x - dx * along, y - from.y - dy * along);
    }),
  );
  return Math.min(...distances);
}
