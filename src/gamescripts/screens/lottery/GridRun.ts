import { random } from '#engine';

/** Cells of the grid, numbered from 1. */
const cells = [1, 2, 3, 4, 5, 6, 7, 8, 9];

/** Seconds between two flashes: at first, how much shorter each becomes, and the shortest. */
const first = 0.25;
const quicker = 0.03;
const shortest = 0.1;
/** Seconds for which the first and the shortest last. */
const steady = 1;

/** How the lights run over the grid: flashes of random cells, faster and faster, until it stops. */
export class GridRun {
  private interval = first;
  /** Seconds since the run began, and since the flashes are at their fastest. */
  private passed = 0;
  private rushed = 0;

  /** The cells that light up now, so many at once. */
  flash(count: number): number[] {
    return random.shuffled(cells).slice(0, count);
  }

  /** Seconds until the next flash; undefined: it stops. */
  next(): number | undefined {
    if (this.passed >= steady) {
      if (this.interval === shortest) {
        this.rushed += shortest;
        if (this.rushed > steady) return undefined;
      }
      this.interval = Math.max(shortest, this.interval - quicker);
    }
    this.passed += this.interval;
    return this.interval;
  }
}
