import { forAll } from './forAll';
import { birthFrame, stage } from './stage';

/** Whoever starts timers. Its timers stand still while `awake` is false. */
export interface TimerOwner {
  readonly awake: boolean;
}

export interface TimerOptions {
  /** How many calls; without it, until cancelled. */
  times?: number;
  /** Seconds to the first call; the interval when left out. */
  delay?: number;
  /** Runs on while the owner sleeps: a closing window's last step needs that. */
  always?: boolean;
}

interface Timer {
  owner: TimerOwner;
  callback: (seconds: number) => void;
  interval: number;
  /** Seconds to the next call. */
  left: number;
  /** Waits for its first call, for which a time of its own was given. */
  delayed: boolean;
  times: number;
  always: boolean;
  born: number;
  /** Time since the last call, which the callback is told. */
  gathered: number;
}

/** Timers on frame time: paused with the game, at most one call of each per frame. */
class Scheduler {
  private timers = new Map<TimerOwner, Map<Timer['callback'], Timer>>();

  /** Calls back every `interval` seconds (0: every frame). Starting a running one again only changes its period. */
  every(
    owner: TimerOwner,
    interval: number,
    callback: (seconds: number) => void,
    options: TimerOptions = {},
  ): void {
    const own = this.timers.get(owner) ?? new Map<Timer['callback'], Timer>();
    const running = own.get(callback);
    if (running) {
      if (!running.delayed) running.left += interval - running.interval;
      running.interval = interval;
      return;
    }
    this.timers.set(owner, own);
    own.set(callback, {
      owner,
      callback,
      interval,
      left: options.delay ?? interval,
      delayed: options.delay !== undefined,
      times: options.times ?? Number.POSITIVE_INFINITY,
      always: options.always ?? false,
      born: birthFrame(),
      gathered: 0,
    });
  }

  cancel(owner: TimerOwner, callback: (seconds: number) => void): void {
    const own = this.timers.get(owner);
    own?.delete(callback);
    if (own?.size === 0) this.timers.delete(owner);
  }

  cancelAll(owner: TimerOwner): void {
    this.timers.delete(owner);
  }

  run(seconds: number): void {
    const timers = [...this.timers.values()].flatMap((own) => [...own.values()]);
    forAll(timers, (timer) => {
      const { owner, callback, born, always } = timer;
      const isCancelled = this.timers.get(owner)?.get(callback) !== timer;
      if (!isCancelled && born !== stage.frame && (always || owner.awake)) this.advance(timer, seconds);
    });
  }

  private advance(timer: Timer, seconds: number): void {
    timer.left -= seconds;
    timer.gathered += seconds;
    // Frames add up to a hair less than the seconds they stand for.
    if (timer.left > 1e-9) return;
    timer.left = Math.max(timer.left + timer.interval, 0);
    timer.delayed = false;
    timer.times -= 1;
    const { gathered } = timer;
    timer.gathered = 0;
    if (timer.times <= 0) this.cancel(timer.owner, timer.callback);
    timer.callback.call(timer.owner, gathered);
  }
}

export const scheduler = new Scheduler();
