/** Who comes from outside. */
interface Visitor {
  hasLeft(): boolean;
  /** The same for all visits of one player, and for nobody else's: these keep their order. */
  player?: unknown;
}

interface Visit {
  visitor: Visitor;
  enter(): void;
}

/** From this length on, those who have left are taken out of the line: nobody else might ever get to them. */
const longLine = 1000;

/**
 * Where all wait who come from outside, so that a crowd can't keep the server from those who play. The newest come first:
 * who has waited for long in a crowd has given up by now, and would only keep the others out.
 */
export class Door {
  private line: Visit[] = [];
  private tidyAt = longLine;

  /** So many are inside at a time, and come in within one round of the event loop. */
  constructor(private free: number) {}

  /** Nothing is done for those who have left before it is their turn. */
  async pass<Result>(visitor: Visitor, work: () => Promise<Result>): Promise<Result | undefined> {
    if (this.free > 0) this.free -= 1;
    else await new Promise<void>((enter) => this.add({ visitor, enter }));
    try {
      return visitor.hasLeft() ? undefined : await work();
    } finally {
      // In one round of the event loop thousands may come whose visit is over at once. Those who play are heard in between.
      setImmediate(() => this.leave());
    }
  }

  private leave(): void {
    const next = this.next();
    if (next) next.enter();
    else this.free += 1;
  }

  private add(visit: Visit): void {
    this.line.push(visit);
    if (this.line.length < this.tidyAt) return;
    this.line = this.line.filter(({ visitor }) => !visitor.hasLeft());
    this.tidyAt = longLine + 2 * this.line.length;
  }

  /** The newest visit, or the oldest of the same player. */
  private next(): Visit | undefined {
    const player = this.line.at(-1)?.visitor.player;
    if (player === undefined) return this.line.pop();
    const oldest = this.line.findIndex(({ visitor }) => visitor.player === player);
    return this.line.splice(oldest, 1)[0];
  }
}
