/** The device's time in milliseconds, with timers that run on it whether or not frames are drawn. */
export interface Clock {
  now(): number;
  /** Milliseconds since some moment, for how long something takes: they run on when the device's time is set anew. */
  steady(): number;
  /** Calls back once; the result takes the call back. */
  later(milliseconds: number, callback: () => void): () => void;
}

const deviceClock: Clock = {
  now: () => Date.now(),
  steady: () => performance.now(),
  later(milliseconds, callback) {
    const timer = setTimeout(callback, milliseconds);
    return () => clearTimeout(timer);
  },
};

/** A clock that stands still until it is moved: for tests and for runs faster than life. */
export class ManualClock implements Clock {
  private timers: { due: number; callback: () => void }[] = [];
  private passed = 0;

  constructor(private time = Date.UTC(2026, 0, 5, 4)) {}

  now(): number {
    return this.time;
  }

  steady(): number {
    return this.passed;
  }

  later(milliseconds: number, callback: () => void): () => void {
    const timer = { due: this.time + Math.max(0, milliseconds), callback };
    this.timers.push(timer);
    return () => {
      this.timers = this.timers.filter((other) => other !== timer);
    };
  }

  /** Moves on, running what falls due in its order. */
  advance(milliseconds: number): void {
    const end = this.time + milliseconds;
    for (;;) {
      const due = this.timers.reduce<{ due: number; callback: () => void } | undefined>(
        (first, timer) => (timer.due <= end && (!first || timer.due < first.due) ? timer : first),
        undefined,
      );
      if (!due) break;
      this.timers = this.timers.filter((timer) => timer !== due);
      this.time = Math.max(this.time, due.due);
      due.callback();
    }
    this.time = end;
    this.passed += milliseconds;
  }
}

/** The clock in use, behind one name that never changes. */
class CurrentClock implements Clock {
  private source = deviceClock;

  use(source: Clock = deviceClock): void {
    this.source = source;
  }

  /** Moves a manual clock along with the frames; the device's own moves by itself. */
  advance(milliseconds: number): void {
    if (this.source instanceof ManualClock) this.source.advance(milliseconds);
  }

  now(): number {
    return this.source.now();
  }

  steady(): number {
    return this.source.steady();
  }

  later(milliseconds: number, callback: () => void): () => void {
    return this.source.later(milliseconds, callback);
  }
}

export const clock = new CurrentClock();
