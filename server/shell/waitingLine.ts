import { setImmediate } from 'node:timers/promises';

/**
 * Whoever has asked for more than can be done in one go waits here. One of them goes on in each round of the event loop,
 * so that all others are heard in between, however many wait.
 */
export class WaitingLine {
  private last: Promise<unknown> = Promise.resolve();

  /** Resolves when it is the caller's turn. */
  turn(): Promise<unknown> {
    this.last = this.last.then(() => setImmediate());
    return this.last;
  }
}
