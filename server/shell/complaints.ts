/** How long the same complaint isn't repeated (ms). */
const pause = 60_000;

/** What goes wrong, in the log: whoever causes the same trouble again and again doesn't fill the disk with it. */
export class Complaints {
  /** When each was written, the oldest first. */
  private readonly written = new Map<string, number>();

  constructor(private readonly log: (line: string) => void) {}

  /** Only `what` counts for whether it is the same. */
  add(what: string, details: unknown): void {
    const now = performance.now();
    for (const [known, time] of this.written) {
      if (now - time < pause) break;
      this.written.delete(known);
    }
    if (this.written.has(what)) return;
    this.written.set(what, now);
    this.log(`${what}: ${details}`);
  }
}
