import { GridBornModel } from './GridBornModel';
import { GridData } from './GridData';
import { boardColumns, boardRows, GridUtil } from './GridUtil';
import { type GridActionResult, GridState, xxl_more_config } from './OtherGameDefine';

/** The pieces by column and row. */
type Board = (GridData | undefined)[][];

/** Steps to the two cells that make a line with a piece. */
const lines = [
  [-1, -2],
  [1, 2],
  [-1, 1],
] as const;

/** In which order a piece's neighbours are tried for a move. */
const neighbours = [
  [1, 0],
  [-1, 0],
  [0, 1],
  [0, -1],
] as const;

const mostDeals = 50;

/** The board: which pieces lie where, and what a line of them does. */
export class GridModel {
  static readonly inst = new GridModel();

  /** Pieces by id, in the order in which they came. */
  readonly gridDataMap = new Map<number, GridData>();
  /** Pieces of the highest kind that have vanished in this game. */
  vanished = 0;
  private nextId = 1;

  /** A new board. */
  initGrids(): void {
    this.gridDataMap.clear();
    this.vanished = 0;
    this.deal(() => undefined);
  }

  /** Another board in which the high pieces keep their places. */
  reGenerateChess(): void {
    const old = this.getGridArrays();
    this.gridDataMap.clear();
    this.deal((x, y) => {
      const kind = old[x]?.[y]?.gridType ?? 0;
      return kind >= xxl_more_config.hignId ? kind : undefined;
    });
  }

  /** Deals until there is a move. Only a board that is full of high pieces may have none. */
  private deal(keptKind: (x: number, y: number) => number | undefined): void {
    let deals = 0;
    do {
      deals += 1;
      this.gridDataMap.clear();
      const table = GridBornModel.generateGrids(boardRows, boardColumns);
      for (let x = 0; x < boardColumns; x++) {
        for (let y = 0; y < boardRows; y++) {
          this.createGridData(x, y, keptKind(x, y) ?? xxl_more_config.baseId - 1 + table[y]![x]!);
        }
      }
    } while (deals < mostDeals && !this.getMergeHintGrids());
  }

  createGridData(x: number, y: number, kind: number): GridData {
    const piece = new GridData(this.nextId++, x, y, kind);
    this.gridDataMap.set(piece.id, piece);
    return piece;
  }

  getGridArrays(): Board {
    const board: Board = Array.from({ length: boardColumns }, () => new Array(boardRows).fill(undefined));
    for (const piece of this.gridDataMap.values()) board[piece.x]![piece.y] = piece;
    return board;
  }

  getGridByXY(x: number, y: number, board = this.getGridArrays()): GridData | undefined {
    return board[x]?.[y];
  }

  /** How many pieces of a high kind the player has made and not lost: those that vanished count too. */
  countGridCountById(kind: number): number {
    const lying = [...this.gridDataMap.values()].filter(({ gridType }) => gridType === kind).length;
    return kind === xxl_more_config.maxHignId ? lying + this.vanished : lying;
  }

  switchOpGrids(a: GridData, b: GridData): void {
    const { x, y } = a;
    a.moveTo(b.x, b.y);
    b.moveTo(x, y);
  }

  /** The piece with the equal ones up to two cells away that lie in line with it; empty without a line. */
  getMergeGrids(piece: GridData, board: Board): GridData[] {
    const { x, y, gridType } = piece;
    const found = new Set<GridData>();
    for (const [dx, dy] of [
      [1, 0],
      [0, 1],
    ] as const) {
      for (const steps of lines) {
        const pair = steps.map((step) => board[x + dx * step]?.[y + dy * step]);
        if (pair.every((other) => other?.gridType === gridType)) for (const other of pair) found.add(other!);
      }
    }
    return found.size > 0 ? [piece, ...found] : [];
  }

  /** Which pieces merge, a group each; the first of a group is the one that climbs. */
  getCanMergeGrids(candidates: Iterable<GridData>): GridData[][] {
    const board = this.getGridArrays();
    const groups: GridData[][] = [];
    for (const candidate of candidates) {
      const set = this.getMergeGrids(candidate, board);
      if (set.length === 0) continue;
      // Lines that share a piece are one group, under the earliest anchor.
      const [first, ...others] = groups.filter((group) => set.some((piece) => group.includes(piece)));
      if (!first) {
        groups.push(set);
        continue;
      }
      const joined = new Set([...first, ...others.flat(), ...set]);
      first.splice(0, first.length, ...joined);
      for (const other of others) groups.splice(groups.indexOf(other), 1);
    }
    return groups;
  }

  /** The anchor becomes the next kind and the others go; a line of the highest kind vanishes whole. */
  mergeGrids(group: readonly GridData[]): GridActionResult {
    const [anchor, ...others] = group as [GridData, ...GridData[]];
    if (anchor.gridType >= xxl_more_config.maxHignId) {
      this.vanished += group.length;
      this.remove(group);
      return { delGrids: [...group] };
    }
    anchor.mergeLevelUp();
    this.remove(others);
    return { delGrids: others, updateGrids: [anchor] };
  }

  private remove(pieces: readonly GridData[]): void {
    for (const piece of pieces) {
      piece.gridState = GridState.Disappear;
      this.gridDataMap.delete(piece.id);
    }
  }

  /** What hangs in the air falls, and new pieces follow from above, column by column. */
  fallDownAndCreateNew(): GridActionResult {
    const fallGrids: GridData[] = [];
    const newGrids: GridData[] = [];
    for (const [x, column] of this.getGridArrays().entries()) {
      let free = boardRows - 1;
      for (let y = boardRows - 1; y >= 0; y--) {
        const piece = column[y];
        if (!piece) continue;
        if (free !== y) {
          piece.moveTo(x, free);
          fallGrids.push(piece);
        }
        free -= 1;
      }
      for (let above = -1; free >= 0; free--, above--) {
        const piece = this.createGridData(x, free, GridUtil.getRandomGridType());
        piece.bornY = above;
        newGrids.push(piece);
      }
    }
    return { fallGrids, newGrids };
  }

  /** The pieces that the best move would bring together, the one to move first. */
  getMaxHintGrids(): GridData[] | undefined {
    let best: GridData[] | undefined;
    for (const hint of this.hints()) if (hint.length > (best?.length ?? 0)) best = hint;
    return best;
  }

  /** Those of any move, if there is one. */
  getMergeHintGrids(): GridData[] | undefined {
    return this.hints().next().value;
  }

  private *hints(): Generator<GridData[], undefined> {
    const board = this.getGridArrays();
    const swap = (a: GridData, b: GridData): void => {
      this.switchOpGrids(a, b);
      board[a.x]![a.y] = a;
      board[b.x]![b.y] = b;
    };
    for (const piece of board.flat()) {
      for (const [dx, dy] of neighbours) {
        const other = board[piece!.x + dx]?.[piece!.y + dy];
        if (!other) continue;
        swap(piece!, other);
        const own = this.getMergeGrids(piece!, board);
        const set = own.length > 0 ? own : this.getMergeGrids(other, board);
        swap(piece!, other);
        if (set.length === 0) continue;
        yield set;
        break;
      }
    }
  }
}
