import { clock } from '#engine/core/clock';

export type TimerCallback = (dt: number, task: TimerTask) => void;

/** One entry of a `Timer`. */
export class TimerTask {
  readonly _startTimestamp = clock.now();
  /** Clock milliseconds of the last call. */
  _lastActTimestamp = clock.now();
  /** Seconds of timer time since the last call. */
  _dt = 0;
  /** Seconds of timer time since the task was made. */
  _dtDuration = 0;
  /** Calls made. */
  repeatIndex = 0;
  /** For whoever set the timer. */
  extraData: any;

  constructor(
    readonly timerID: number,
    readonly callback: TimerCallback,
    /** Counts frames instead of seconds, in all that follows. */
    readonly bFrame: boolean,
    readonly interval: number,
    readonly delay: number,
    /** Calls after the first. */
    readonly repeat: number,
    /** The moment at which it ends. */
    readonly duration: number,
    /** The moment of the next call. */
    public actMoment: number,
  ) {}

  /** Milliseconds since the last call, by the clock or in timer time. */
  realInterval(byClock = false): number {
    return byClock ? clock.now() - this._lastActTimestamp : this._dt * 1000;
  }

  /** Milliseconds since the task was made, by the clock or in timer time. */
  realDuration(byClock = false): number {
    return byClock ? clock.now() - this._startTimestamp : this._dtDuration * 1000;
  }
}
