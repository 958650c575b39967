import { type Color, white } from '#engine';

/** What a cell is; only the two kinds of road can be walked on. */
export enum eLoadType {
  None = 0,
  Load = 1,
  S_Load = 2,
  Obstacle = 3,
}

export const PathDefine = {
  eLoadType,
  /** In which a kind of cell can be shown. */
  C_Colors: [white, 0x0000ff, 0xff0000, 0x808080] as readonly Color[],
  /** Rows and columns to the neighbours, in the order in which they are tried. */
  ASOUNDS: [
    [1, 0],
    [-1, 0],
    [0, -1],
    [0, 1],
    [1, -1],
    [-1, -1],
    [1, 1],
    [-1, 1],
  ] as readonly (readonly [r: number, c: number])[],
  /** Side of a cell. */
  AGridSize: 32,
  /** What a straight and a slanting step cost. */
  ACommonValue: 10,
  ADiagoValue: 14,
} as const;
