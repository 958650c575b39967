import { Logger } from '#cfw/Logger';
import { eLoadType, PathDefine } from './PathDefine';
import { Coord, type Grid, StepData } from './PathStepData';

export type MapGrids = Record<string, Coord['cusMapGrid']>;

/** Finds ways over a grid of cells, in eight directions. */
export class PathfindingA {
  coords = new Map<string, Coord>();
  /** Cells that were reached and not yet left, and those that are done with, by key. */
  openList = new Map<string, StepData>();
  closeList = new Map<string, StepData>();
  /** The last cell before the goal. */
  lastStepData: StepData | undefined;

  setMapCoord({ r, c }: Grid, kind = eLoadType.None): void {
    const coord = new Coord(r, c, kind);
    this.coords.set(coord.key, coord);
  }

  /** The way from the first to the last of the cells, without the first; empty where there is none. */
  setPathFindList(grids: readonly Grid[]): Grid[] | undefined {
    if (grids.length < 2) {
      Logger.e('Error: set path find list len min!!');
      return undefined;
    }
    const goal = grids.at(-1)!;
    this.clear();
    this.search(grids[0]!, goal);
    const way: Grid[] = [];
    for (let step = this.lastStepData; step?.parentCoord; step = step.parentCoord)
      way.unshift(step.coord.cusGrid);
    return this.lastStepData ? [...way, { r: goal.r, c: goal.c }] : [];
  }

  clear(): void {
    this.openList.clear();
    this.closeList.clear();
    this.lastStepData = undefined;
  }

  /** All cells with their kinds, by key. */
  outputAll(): MapGrids {
    return Object.fromEntries([...this.coords].map(([key, coord]) => [key, coord.cusMapGrid]));
  }

  /** The same of the cells that can be walked on. */
  outputPart(): MapGrids {
    const walkable = [...this.coords].filter(([, coord]) => coord.isLoad);
    return Object.fromEntries(walkable.map(([key, coord]) => [key, coord.cusMapGrid]));
  }

  private search(start: Grid, goal: Grid): void {
    const first = new StepData(new Coord(start.r, start.c, eLoadType.Load));
    this.openList.set(first.coord.key, first);
    for (let step = this.takeBest(); step; step = this.takeBest()) {
      this.closeList.set(step.coord.key, step);
      for (const coord of this.neighbours(step.coord)) {
        if (Coord.identical(coord, goal)) {
          this.lastStepData = step;
          return;
        }
        this.reach(coord, step, goal);
      }
    }
  }

  /** Of equally good ones, the one that was reached first. */
  private takeBest(): StepData | undefined {
    let best: StepData | undefined;
    for (const step of this.openList.values()) if (!best || step.f < best.f) best = step;
    if (best) this.openList.delete(best.coord.key);
    return best;
  }

  private neighbours({ r, c }: Grid): Coord[] {
    return PathDefine.ASOUNDS.map(([dr, dc]) =>
      this.coords.get(Coord.genkey({ r: r + dr, c: c + dc })),
    ).filter((coord): coord is Coord => coord?.isLoad === true && !this.closeList.has(coord.key));
  }

  private reach(coord: Coord, from: StepData, goal: Grid): void {
    const cost = from.g + StepData.countToCoordDis(from.coord, coord);
    const known = this.openList.get(coord.key);
    if (!known) {
      const step = new StepData(coord);
      step.parentCoord = from;
      step.setH(StepData.countToCoordDis(coord, goal));
      step.setG(goesStraight(coord, from) ? cost - PathDefine.ACommonValue : cost);
      this.openList.set(coord.key, step);
    } else if (cost < known.g) {
      known.setG(cost);
      known.parentCoord = from;
    }
  }
}

/** Whether a step keeps to the row or column of those before it. It costs less, so that ways bend less often. */
function goesStraight(coord: Grid, { parentCoord: parent }: StepData): boolean {
  const grandparent = parent?.parentCoord;
  if (!parent || !grandparent) return false;
  const line = [parent.coord, grandparent.coord];
  return line.every(({ r }) => r === coord.r) || line.every(({ c }) => c === coord.c);
}
