import { cellKind, cellPoint, cellsAcross, type GridMap, gridDocument } from './grid';
import type { Point } from './plan';

/** Tells whether one can walk from a place to a point, or next to it: what the tests of both maps ask. */
export function walkFrom(start: Point, map: GridMap): (point: Point) => boolean {
  const count = cellsAcross(map);
  const kinds = new Map(
    gridDocument(map).grids.map(({ rowNum, colNum, types }) => [rowNum * count + colNum, types]),
  );
  const isFree = (cell: number) => !kinds.get(cell)?.some((kind) => kind !== cellKind.sheltered);
  const first = cellPoint(map, 0, 0);

  const cellsAt = (point: Point): number[] => {
    const across = (point.x - first.x) / (map.cell.width / 2);
    const down = (first.y - point.y) / (map.cell.height / 2);
    const row = Math.round((down - across) / 2);
    const column = Math.round((down + across) / 2);
    const cell = row * count + column;
    return [cell, cell + count, cell - count, cell + 1, cell - 1];
  };

  const reached = new Set<number>();
  const queue = cellsAt(start).filter(isFree);
  for (let cell = queue.pop(); cell !== undefined; cell = queue.pop()) {
    if (reached.has(cell)) continue;
    reached.add(cell);
    queue.push(...[cell + 1, cell - 1, cell + count, cell - count].filter((next) => isFree(next)));
  }
  return (point) => cellsAt(point).some((cell) => reached.has(cell));
}
