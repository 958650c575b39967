/*
 * Translates between columns and rows of the match-3 board and positions on it, tells which two
 * pieces may be swapped, and draws a random basic kind.
 */
import { type Point, random } from '#engine';
import type { GridData } from './GridData';
import { xxl_config, xxl_more_config } from './OtherGameDefine';

export const boardColumns = 7;
export const boardRows = 9;
export const cellSize = 88;

const halfWidth = (boardColumns * cellSize) / 2;
const halfHeight = (boardRows * cellSize) / 2;

/** The board's geometry: positions count from its centre, y upwards. */
export const GridUtil = {
  gridsIsNear: (a: GridData, b: GridData): boolean => Math.abs(a.x - b.x) + Math.abs(a.y - b.y) === 1,

  gridsCanSwith: (a: GridData | undefined, b: GridData | undefined): boolean =>
    a !== undefined && b !== undefined && a.canMove() && b.canMove() && GridUtil.gridsIsNear(a, b),

  // Gives the middle of a cell: column 0, row 0 lies at x = 44 - 308 = -264, y = 396 - 44 = 352.
  getGridPos: (x: number, y: number): Point => ({
    x: (x + 0.5) * cellSize - halfWidth,
    y: halfHeight - (y + 0.5) * cellSize,
  }),

  // Nothing is clamped: left of the board gives -1 or less, right of it 7 or more.
  getGridXByPos: ({ x }: Point): number => Math.floor((x + halfWidth) / cellSize),
  getGridYByPos: ({ y }: Point): number => Math.floor((halfHeight - y) / cellSize),

  /** One of the kinds that fall from above. */
  getRandomGridType: (): number => xxl_more_config.baseId + random.whole(0, xxl_config.gridTypeNum),
};
