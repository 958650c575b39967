/** After so long, half of what was asked for counts no more (ms). */
const halfForgotten = 10_000;

/** How much a player has asked for lately. */
export class Demand {
  private requests = 0;
  private countedAt = 0;

  add(): void {
    this.requests = this.now + 1;
    this.countedAt = performance.now();
  }

  /** Rises by one when it doubles: small differences don't matter. */
  get level(): number {
    return Math.floor(Math.log2(this.now + 1));
  }

  private get now(): number {
    return this.requests * 0.5 ** ((performance.now() - this.countedAt) / halfForgotten);
  }
}

/** So many go on at a time, after as many rounds of the event loop: in each, Node.js accepts one new connection. */
const atATime = 8;

/**
 * Where those who play wait for their turn. A few go on at a time, and all others are heard in between. The least
 * demanding come first, those alike in their order.
 */
export class Backlog {
  private readonly waiting = new Map<Demand, () => void>();

  wait(demand: Demand): Promise<void> {
    if (this.waiting.size === 0) this.hearOthers();
    return new Promise((goOn) => this.waiting.set(demand, goOn));
  }

  private hearOthers(rounds = atATime): void {
    setImmediate(() => (rounds > 1 ? this.hearOthers(rounds - 1) : this.next()));
  }

  private next(): void {
    const levels = [...this.waiting.keys()].map((demand) => ({ demand, level: demand.level }));
    for (const { demand } of levels.sort((one, other) => one.level - other.level).slice(0, atATime)) {
      this.waiting.get(demand)!();
      this.waiting.delete(demand);
    }
    if (this.waiting.size > 0) this.hearOthers();
  }
}
