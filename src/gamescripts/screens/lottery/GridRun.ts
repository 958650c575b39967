import { random } from '#engine';

/** Cells of the grid, numbered from 1. */
const cells = [1, 2, 3, 4, 5, 6, 7, 8, 9];

/** Milliseconds between two flashes: at first, how much shorter each becomes, and the shortest. */
const first = 250;
const quicker = 30;
const shortest = 100;
/** For how long (milliseconds) the first and the shortest last. */
const steady = 1000;

/** How the lights run over the grid: flashes of random cells, faster and faster, until it stops. */
export class GridRun {
  private interval = first;
  /** Milliseconds since the run began, and of the shortest intervals. */
  private passed = 0;
  private rushed = 0;

  /** The cells that light up now, so many at once. */
  flash(count: number): number[] {
    return random.shuffled(cells).slice(0, count);
  }

  /** Seconds until the next flash; undefined: it stops. */
  next(): number | undefined {
    if (this.rushed >= steady) return undefined;
    if (this.passed > steady) this.interval = Math.max(shortest, this.interval - quicker);
    if (this.interval === shortest) this.rushed += shortest;
    this.passed += this.interval;
    return this.interval / 1000;
  }
}
