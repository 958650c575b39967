import { eLoadType, PathDefine } from './PathDefine';

/** A cell by its row and column. */
export interface Grid {
  r: number;
  c: number;
}

/** A cell of the map. */
export class Coord implements Grid {
  constructor(
    readonly r: number,
    readonly c: number,
    public loadType = eLoadType.None,
  ) {}

  static genkey({ r, c }: Grid): string {
    return `${r}-${c}`;
  }

  static identical(a: Grid, b: Grid): boolean {
    return a.r === b.r && a.c === b.c;
  }

  get key(): string {
    return Coord.genkey(this);
  }

  get cusMapGrid(): Grid & { ltp: eLoadType } {
    return { r: this.r, c: this.c, ltp: this.loadType };
  }

  get cusGrid(): Grid {
    return { r: this.r, c: this.c };
  }

  get isLoad(): boolean {
    return this.loadType === eLoadType.Load || this.loadType === eLoadType.S_Load;
  }
}

/** A cell that a search has reached. */
export class StepData {
  /** The one from which it was reached. */
  parentCoord: StepData | undefined;
  /** What the way here has cost, what the rest costs at least, and both together. */
  g = 0;
  h = 0;
  f = 0;

  constructor(readonly coord: Coord) {}

  setG(g: number): void {
    this.g = g;
    this.f = this.g + this.h;
  }

  setH(h: number): void {
    this.h = h;
    this.f = this.g + this.h;
  }

  /** The cost between two cells with nothing in the way. */
  static countToCoordDis(a: Grid, b: Grid): number {
    const rows = Math.abs(a.r - b.r);
    const columns = Math.abs(a.c - b.c);
    const slanting = Math.min(rows, columns);
    return PathDefine.ADiagoValue * slanting + PathDefine.ACommonValue * (Math.max(rows, columns) - slanting);
  }
}
