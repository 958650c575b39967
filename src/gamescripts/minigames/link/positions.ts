import { random } from '#engine';
import { link_config } from './LinkGameDefine';

export enum ChessPosType {
  /** A cell of the grid. */
  normal = 1,
  /** The point where four cells meet. */
  corner = 3,
}

/** Where a tile lies on its floor: a cell, or the corner between it and the cells to its right and below. */
export interface LinkPosition {
  posType: ChessPosType;
  /** Number of the cell, row by row from the top left. */
  posIndex: number;
}

const { colMaxNum, rowMaxNum, cornerPer } = link_config;
const cells = Array.from({ length: colMaxNum * rowMaxNum }, (_, index) => index);

/** A floor with that many tiles has no room to spare for corners. */
const crowded = 32;
/** A corner takes so many cells. */
const cellsOfCorner = 4;

export const columnOf = (index: number): number => index % colMaxNum;
export const rowOf = (index: number): number => Math.floor(index / colMaxNum);

const cellAt = (posIndex: number): LinkPosition => ({ posType: ChessPosType.normal, posIndex });

/** The cells that a tile touches there. */
const cellsUnder = ({ posType, posIndex }: LinkPosition): number[] =>
  posType === ChessPosType.normal
    ? [posIndex]
    : [posIndex, posIndex + 1, posIndex + colMaxNum, posIndex + colMaxNum + 1];

/** Whether one lies on the other. Corners side by side only touch. */
export function overlap(one: LinkPosition, other: LinkPosition): boolean {
  if (one.posType === other.posType) return one.posIndex === other.posIndex;
  const [cell, corner] = one.posType === ChessPosType.normal ? [one, other] : [other, one];
  return cellsUnder(corner).includes(cell.posIndex);
}

export const isCovered = (position: LinkPosition, above: readonly LinkPosition[]): boolean =>
  above.some((other) => overlap(position, other));

/** So many of the cells, from the top left on. */
const someOf = (free: readonly number[], count: number): LinkPosition[] =>
  random
    .shuffled(free)
    .slice(0, count)
    .sort((a, b) => a - b)
    .map(cellAt);

/** What a tile under that one hides behind: a corner under a cell and the reverse. At the edge there is none. */
function positionUnder({ posType, posIndex }: LinkPosition): LinkPosition | undefined {
  if (posType === ChessPosType.corner) return cellAt(posIndex);
  const hasCorner = columnOf(posIndex) < colMaxNum - 1 && rowOf(posIndex) < rowMaxNum - 1;
  return hasCorner ? { posType: ChessPosType.corner, posIndex } : undefined;
}

/** Places for the tiles of a floor. Many of them lie half under a tile of the floor above. */
export function layFloor(count: number, above: readonly LinkPosition[] = []): LinkPosition[] {
  const placed: LinkPosition[] = [];
  let free = cells;
  if (count < crowded) {
    for (const upper of random.shuffled(above).slice(0, Math.floor(count * cornerPer))) {
      const position = positionUnder(upper);
      if (!position || isCovered(position, placed)) continue;
      placed.push(position);
      const taken = cellsUnder(position);
      free = free.filter((cell) => !taken.includes(cell));
      if (free.length < count - placed.length + cellsOfCorner) break;
    }
  }
  return [...placed, ...someOf(free, count - placed.length)];
}
