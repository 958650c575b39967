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
  /** Rows with an empty place at the end of each, and a row of them above and below: cells are numbered along them. */
  private readonly cells: (Grid | undefined)[];
  private readonly width: number;
  /** The pass in which a cell was reached last, and that in which it was left behind. */
  private readonly reached: Int32Array;
  private readonly passed: Int32Array;
  /** Of the cells reached: the steps from the start, those to the end at best, and from where they were reached first. */
  private readonly cost: Int32Array;
  private readonly distance: Int32Array;
  private readonly parent: Int32Array;
  /** By the steps of a detour: each costs two. */
  private readonly queues: number[][] = [];
  /** How many wait there, and who is next: the queue, and the place in it. */
  private waiting = 0;
  private detour = 0;
  private next = 0;
  /** Reached for the first time from the cell that is being left. */
  private readonly found: number[] = [];
  private pass = 0;
  /** The length of a way without any detour. */
  private shortest = 0;

  constructor(map: MapGrid) {
    this.width = map.count + 1;
    const margin = new Array<undefined>(this.width).fill(undefined);
    this.cells = [...margin, ...map.rows.flatMap((row) => [...row, undefined]), ...margin];
    const numbers = () => new Int32Array(this.cells.length);
    this.reached = numbers();
    this.passed = numbers();
    this.cost = numbers();
    this.distance = numbers();
    this.parent = numbers();
  }

  private numberOf({ rowNum, colNum }: Grid): number {
    return (rowNum + 1) * this.width + colNum;
  }

  /** From the start to the end, both included; empty if there is no way. */
  find(start: Grid, end: Grid, avoidsWalls: boolean): Grid[] {
    if (start === end) return [end];
    const leastTurns = start.rowNum === end.rowNum || start.colNum === end.colNum ? 0 : 1;
    let best: Trail | undefined;
    let turns = 0;
    for (const neighbours of passes) {
      const trail = this.search(start, end, avoidsWalls, neighbours);
      if (!trail) {
        Logger.d('@阑舟 找不到过去的路径 呆在原地');
        return [];
      }
      const itsTurns = turnsOf(trail);
      if (best && itsTurns >= turns) continue;
      best = trail;
      turns = itsTurns;
      if (turns <= leastTurns) break;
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
    const offsets = neighbours.map(([row, column]) => row * this.width + column);
    const [first, goal] = [this.numberOf(start), this.numberOf(end)];
    this.begin(first, distanceOf(start, end));
    let current = first;
    for (let count = 1; current !== goal; count++) {
      if (count > mostSteps) {
        Logger.w('@阑舟 此处注意 超出计算最大step');
        return [];
      }
      this.lookAround(current, offsets, end, avoidsWalls);
      if (this.waiting === 0) return undefined;
      current = this.takeNext();
    }
    return this.trailTo(goal, first);
  }

  private begin(first: number, shortest: number): void {
    this.pass += 1;
    this.shortest = shortest;
    for (const queue of this.queues) queue.length = 0;
    this.waiting = 0;
    this.detour = 0;
    this.next = 0;
    this.reached[first] = this.pass;
    this.cost[first] = 0;
  }

  /** Leaves a cell behind; those around it wait from now on, or at a better place than before. */
  private lookAround(from: number, offsets: readonly number[], end: Grid, avoidsWalls: boolean): void {
    const { cells, reached, passed, cost, pass, found } = this;
    passed[from] = pass;
    const steps = cost[from]! + 1;
    found.length = 0;
    for (const offset of offsets) {
      const number = from + offset;
      if (passed[number] === pass) continue;
      if (reached[number] === pass) {
        if (steps >= cost[number]!) continue;
        cost[number] = steps;
        this.queueUp(number);
        continue;
      }
      const cell = cells[number];
      if (!cell || (avoidsWalls && !cell.canWalk())) continue;
      reached[number] = pass;
      cost[number] = steps;
      this.distance[number] = distanceOf(cell, end);
      this.parent[number] = from;
      found.push(number);
    }
    for (const number of found) this.queueUp(number);
    this.waiting += found.length;
  }

  private queueUp(number: number): void {
    const { queues } = this;
    const detour = (this.cost[number]! + this.distance[number]! - this.shortest) / 2;
    while (queues.length <= detour) queues.push([]);
    queues[detour]!.push(number);
  }

  /** Who was reached by a shorter way has left its first place. */
  private takeNext(): number {
    const { queues, passed, pass } = this;
    let number: number;
    do {
      while (this.next >= queues[this.detour]!.length) {
        this.detour += 1;
        this.next = 0;
      }
      number = queues[this.detour]![this.next++]!;
    } while (passed[number] === pass);
    this.waiting -= 1;
    return number;
  }

  private trailTo(end: number, start: number): Trail {
    const trail = [end];
    for (let number = end; number !== start; trail.push(number)) number = this.parent[number]!;
    return trail;
  }
}

const distanceOf = (from: Grid, to: Grid): number =>
  Math.abs(from.rowNum - to.rowNum) + Math.abs(from.colNum - to.colNum);

function turnsOf(trail: Trail): number {
  let turns = 0;
  for (let i = 2; i < trail.length; i++) {
    if (trail[i]! - trail[i - 1]! !== trail[i - 1]! - trail[i - 2]!) turns += 1;
  }
  return turns;
}
