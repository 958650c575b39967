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

  /** Takes the device's time at which it begins. */
  constructor(private beginning = Date.UTC(2026, 0, 5, 4)) {}

  now(): number {
    return this.beginning + this.passed;
  }

  steady(): number {
    return this.passed;
  }

  later(milliseconds: number, callback: () => void): () => void {
    const timer = { due: this.passed + Math.max(0, milliseconds), callback };
    this.timers.push(timer);
    return () => {
      this.timers = this.timers.filter((other) => other !== timer);
    };
  }

  /** The player changes the device's time. */
  set(time: number): void {
    this.beginning = time - this.passed;
  }

  /** Moves on, running what falls due in its order. */
  advance(milliseconds: number): void {
    const end = this.passed + milliseconds;
    for (;;) {
      const due = this.timers.reduce<{ due: number; callback: () => void } | undefined>(
        (first, timer) => (timer.due <= end && (!first || timer.due < first.due) ? timer : first),
        undefined,
      );
      if (!due) break;
      this.timers = this.timers.filter((timer) => timer !== due);
      this.passed = Math.max(this.passed, due.due);
      due.callback();
    }
    this.passed = end;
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
