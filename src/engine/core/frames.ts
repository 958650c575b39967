import { clamp } from './geometry';

/** The longest step that one frame may take: a tab that comes back from the background goes on where it was. */
const longestFrame = 0.25;

/** Decides which of the display's refreshes become frames of the game, so that the target rate is met on average. */
export class FrameGate {
  target = 60;
  private last: number | undefined;
  private credit = 0;

  /** Seconds that the game moves on at this refresh, or 0 to skip it. Times are in milliseconds. */
  pass(now: number): number {
    if (this.last === undefined) {
      this.last = now;
      return 0;
    }
    const elapsed = (now - this.last) / 1000;
    const due = 1 / this.target;
    // A refresh comes a little early or late; a tenth of a frame is close enough.
    if (elapsed + this.credit < due * 0.9) return 0;
    this.credit = clamp(elapsed + this.credit - due, -due, due);
    this.last = now;
    return Math.min(elapsed, longestFrame);
  }
}
