/** The one die of the game: every random draw goes through it, so that a seeded run can be repeated. */
export class Random {
  private state: number | undefined;

  /** From now on the draws follow from the seed alone. */
  seed(value: number): void {
    this.state = value >>> 0;
  }

  /** From now on the draws can't be foretold. */
  unseed(): void {
    this.state = undefined;
  }

  /** A fraction from 0 up to, not including, 1. */
  next(): number {
    if (this.state === undefined) return Math.random();
    this.state = (this.state + 0x6d2b79f5) >>> 0;
    let mixed = this.state;
    mixed = Math.imul(mixed ^ (mixed >>> 15), mixed | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296;
  }

  /** A fraction of the range. */
  between(low: number, high: number): number {
    return low + this.next() * (high - low);
  }

  /** A whole number from low up to, not including, high. */
  whole(low: number, high: number): number {
    return low + Math.floor(this.next() * (high - low));
  }

  pick<T>(list: readonly T[]): T {
    return list[this.whole(0, list.length)]!;
  }

  /** An index, as likely as its weight is large; -1 if there is nothing to draw. */
  byWeight(weights: readonly number[]): number {
    let rest = this.next() * weights.reduce((sum, weight) => sum + weight, 0);
    return weights.findIndex((weight) => {
      rest -= weight;
      return rest < 0;
    });
  }

  /** A copy in an order that is as likely as any other. */
  shuffled<T>(list: readonly T[]): T[] {
    const mixed = [...list];
    for (let last = mixed.length - 1; last > 0; last--) {
      const other = this.whole(0, last + 1);
      [mixed[last], mixed[other]] = [mixed[other]!, mixed[last]!];
    }
    return mixed;
  }
}

export const random = new Random();
