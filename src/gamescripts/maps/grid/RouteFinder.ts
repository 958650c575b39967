import { Logger } from '#cfw/Logger';
import type { Grid } from './Grid';
import type { MapGrid } from './MapGrid';

type Step = readonly [row: number, column: number];
const [up, down, left, right]: [Step, Step, Step, Step] = [
  [-1, 0],
  [1, 0],
  [0, -1],
  [0, 1],
];

/** The search runs four times. The order in which the neighbours of a cell are looked at decides which way it prefers. */
const passes: readonly (readonly Step[])[] = [
  [right, down, left, up],
  [left, up, right, down],
  [down, left, up, right],
  [up, right, down, left],
];

const mostSteps = 10000;

/** A route that a pass found: numbers of its cells, from the last to the first. */
type Trail = number[];

/**
 * Finds the shortest way between two cells of a map, over their sides, and among the shortest ones of four searches that
 * with the fewest turns: people walk in long straight lines.
 *
 * The cells that wait for their turn stand in one queue for each total length that a way through them may have. Who is
 * reached by a shorter way moves to the end of that way's queue, ahead of those who are reached for the first time. This
 * order is part of the result.
 */
export class RouteFinder {
  /** All cells by number, with an empty one at the end of each row and rows of them above and below. */
  private readonly cells: (Grid | undefined)[];
  private readonly width: number;
  /** The pass in which a cell was reached last, and that in which it was left behind. */
  private readonly reached: Int32Array;
  private readonly left: Int32Array;
  /** Of the cells reached: the steps from the start, and the cell from which they were reached first. */
  private readonly steps: Int32Array;
  private readonly parent: Int32Array;
  private readonly queues: number[][] = [];
  private pass = 0;

  constructor(map: MapGrid) {
    this.width = map.count + 1;
    const margin = new Array<undefined>(this.width).fill(undefined);
    this.cells = [...margin, ...map.rows.flatMap((row) => [...row, undefined]), ...margin];
    const numbers = () => new Int32Array(this.cells.length);
    this.reached = numbers();
    this.left = numbers();
    this.steps = numbers();
    this.parent = numbers();
  }

  private numberOf({ rowNum, colNum }: Grid): number {
    return (rowNum + 1) * this.width + colNum;
  }

  /** From the start to the end, both included; empty if there is no way. */
  find(start: Grid, end: Grid, avoidsWalls: boolean): Grid[] {
    if (start === end) return [end];
    let best: Trail | undefined;
    let fewestTurns = 0;
    for (const neighbours of passes) {
      const trail = this.search(start, end, avoidsWalls, neighbours);
      if (!trail) {
        Logger.d('@阑舟 找不到过去的路径 呆在原地');
        return [];
      }
      const turns = turnsOf(trail);
      if (best && turns >= fewestTurns) continue;
      best = trail;
      fewestTurns = turns;
    }
    return best!.reverse().map((number) => this.cells[number]!);
  }

  /** None if the end can't be reached; an empty one if it is too far away. */
  private search(
    start: Grid,
    end: Grid,
    avoidsWalls: boolean,
    neighbours: readonly Step[],
  ): Trail | undefined {
    const { cells, reached, left: leftBehind, steps, parent, width } = this;
    const offsets = neighbours.map(([row, column]) => row * width + column);
    const distance = (cell: Grid): number =>
      Math.abs(cell.rowNum - end.rowNum) + Math.abs(cell.colNum - end.colNum);
    const goal = this.numberOf(end);
    const shortest = distance(start);
    const queues = this.queues;
    // A detour costs two steps at a time.
    const queueOf = (number: number): number[] => {
      const index = (steps[number]! + distance(cells[number]!) - shortest) / 2;
      while (queues.length <= index) queues.push([]);
      return queues[index]!;
    };
    for (const queue of queues) queue.length = 0;

    const pass = ++this.pass;
    let current = this.numberOf(start);
    steps[current] = 0;
    reached[current] = pass;
    let waiting = 0;
    let nearest = 0;
    let next = 0;
    for (let count = 1; ; count++) {
      if (count > mostSteps) {
        Logger.w('@阑舟 此处注意 超出计算最大step');
        return [];
      }
      leftBehind[current] = pass;
      const cost = steps[current]! + 1;
      const found: number[] = [];
      for (const offset of offsets) {
        const number = current + offset;
        const cell = cells[number];
        if (!cell || leftBehind[number] === pass || (avoidsWalls && !cell.canWalk())) continue;
        if (reached[number] !== pass) found.push(number);
        else if (cost < steps[number]!) {
          steps[number] = cost;
          queueOf(number).push(number);
        }
      }
      for (const number of found) {
        reached[number] = pass;
        parent[number] = current;
        steps[number] = cost;
        queueOf(number).push(number);
      }
      waiting += found.length;
      if (waiting === 0) return undefined;
      // Who was reached by a shorter way has left its first place.
      do {
        while (next >= queues[nearest]!.length) {
          nearest += 1;
          next = 0;
        }
        current = queues[nearest]![next++]!;
      } while (leftBehind[current] === pass);
      waiting -= 1;
      if (current === goal) return this.trailTo(current, this.numberOf(start));
    }
  }

  private trailTo(end: number, start: number): Trail {
    const trail = [end];
    for (let number = end; number !== start; trail.push(number)) number = this.parent[number]!;
    return trail;
  }
}

function turnsOf(trail: Trail): number {
  let turns = 0;
  for (let i = 2; i < trail.length; i++) {
    if (trail[i]! - trail[i - 1]! !== trail[i - 1]! - trail[i - 2]!) turns += 1;
  }
  return turns;
}
