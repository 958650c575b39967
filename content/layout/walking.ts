/*
 * Floods the grid from a starting cell and remembers each cell it reaches, so that later questions
 * are mere lookups.
 */
import { cellKind, cellPoint, cellsAcross, type GridMap, gridDocument } from './grid';
import type { Point } from './plan';

/** Tells whether one can walk from a place to a point: what the tests of both maps ask. */
export function walkFrom(start: Point, map: GridMap): (point: Point) => boolean {
  const count = cellsAcross(map);
  const kinds = new Map(
    gridDocument(map).grids.map(({ rowNum, colNum, types }) => [rowNum * count + colNum, types]),
  );
  // Cells missing from the document are plain ground and free, even numbers beyond the grid, so
  // blocked cells must enclose the ground for the flood to end.
  const isFree = (cell: number) => !kinds.get(cell)?.some((kind) => kind !== cellKind.sheltered);
  const first = cellPoint(map, 0, 0);

  // Reverses `cellPoint`: row 3, column 5 gives across 2 and down 8, hence (8 - 2) / 2 = 3 and (8
  // + 2) / 2 = 5.
  const cellAt = (point: Point): number => {
    const across = (point.x - first.x) / (map.cell.width / 2);
    const down = (first.y - point.y) / (map.cell.height / 2);
    return Math.round((down - across) / 2) * count + Math.round((down + across) / 2);
  };

  const reached = new Set<number>();
  const queue = [cellAt(start)].filter(isFree);
  for (let cell = queue.pop(); cell !== undefined; cell = queue.pop()) {
    if (reached.has(cell)) continue;
    reached.add(cell);
    queue.push(...[cell + 1, cell - 1, cell + count, cell - count].filter((next) => isFree(next)));
  }
  return (point) => reached.has(cellAt(point));
}
