/** The path finder's grid of a map: every cell that is not plain ground, with what it is. */
import { type Ground, isOn, type Point } from './plan';

/** Kinds of cells as the map grid document numbers them. */
export const cellKind = { outside: 2, taken: 3, sheltered: 4 } as const;

export interface GridMap {
  size: { width: number; height: number };
  cell: { width: number; height: number };
  /** The ground's coordinates of a point of the map. */
  groundAt(point: Point): readonly [a: number, b: number];
  /** Whether people get to a point of the map at all. */
  isOpen(point: Point): boolean;
  taken: readonly Ground[];
  sheltered: readonly Ground[];
}

export interface GridDocument {
  gridWidth: number;
  gridHeight: number;
  grids: { rowNum: number; colNum: number; types: number[] }[];
}

/** Rows and columns of the slanted grid that covers the whole picture. */
export const cellsAcross = ({ size, cell }: Pick<GridMap, 'size' | 'cell'>): number =>
  Math.ceil(Math.ceil(Math.hypot(size.width, size.height)) / Math.hypot(cell.width / 2, cell.height / 2));

export function cellPoint(map: Pick<GridMap, 'size' | 'cell'>, row: number, column: number): Point {
  const { size, cell } = map;
  return {
    x: (cell.width / 2) * (column - row) + cell.width / 2 + size.width / 2,
    y:
      -((row + column) * cell.height) / 2 -
      cell.height / 2 +
      (cellsAcross(map) * cell.height) / 2 -
      size.height / 2,
  };
}

export function gridDocument(map: GridMap): GridDocument {
  const count = cellsAcross(map);
  const grids: GridDocument['grids'] = [];
  for (let rowNum = 0; rowNum < count; rowNum++) {
    for (let colNum = 0; colNum < count; colNum++) {
      const point = cellPoint(map, rowNum, colNum);
      const [a, b] = map.groundAt(point);
      const on = (ground: Ground) => isOn(ground, a, b);
      const types: number[] = [];
      if (!map.isOpen(point)) types.push(cellKind.outside);
      else if (map.taken.some(on)) types.push(cellKind.taken);
      else if (map.sheltered.some(on)) types.push(cellKind.sheltered);
      if (types.length) grids.push({ rowNum, colNum, types });
    }
  }
  return { gridWidth: map.cell.width, gridHeight: map.cell.height, grids };
}
