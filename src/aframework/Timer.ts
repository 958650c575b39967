/*
 * Runs callbacks at moments counted in seconds or in frames. The setters all end in `addTimer`,
 * which turns relative times into absolute moments and stores a task; `update`, hooked to the
 * component once per frame, advances both counters and calls what is due. The static map holds the
 * same task map as the instance, so changes show in both.
 */
import { clock } from '#engine/core/clock';
import type { Component } from '#engine/core/component';
import { type TimerCallback, TimerTask } from './TimerTask';

const forever = Number.POSITIVE_INFINITY;

type Times = [interval?: number, repeat?: number, delay?: number, duration?: number];

/** The timers of one component. They run for as long as it lives, also while its node is hidden. */
export class Timer {
  /**
   * Shared by all timers, so an id never fits a task of another component.
   */
  static _timerID = 0;
  /** Owner to its tasks. */
  static _timerTasksMap = new Map<string, Map<number, TimerTask>>();

  _frames = 0;
  _seconds = 0;
  _timerTasks = new Map<number, TimerTask>();

  constructor(readonly _cmt: Component) {
    Timer._timerTasksMap.set(_cmt.uuid, this._timerTasks);
    _cmt.every(0, (dt) => this.update(dt), { always: true });
  }

  update(dt: number): void {
    this._frames += 1;
    this._seconds += dt;
    for (const task of this._timerTasks.values()) {
      task._dt += dt;
      task._dtDuration += dt;
    }
    // A copy, because callbacks may add or kill timers: one added now waits for the next update,
    // and one killed by an earlier callback is skipped below.
    const due = [...this._timerTasks.values()].filter((task) => task.actMoment <= this.now(task.bFrame));
    for (const task of due) {
      if (!this._timerTasks.has(task.timerID)) continue;
      // The last call is recognised before it is made, so the task is already gone while its
      // callback runs. A passed end is noticed only when a call is due: with interval 1 and
      // duration 2.5, calls come at 1, 2 and 3.
      if (task.repeat <= task.repeatIndex || task.duration <= this.now(task.bFrame)) {
        this._timerTasks.delete(task.timerID);
      }
      task.callback(dt, task);
      // Counts from the planned moment, so lateness doesn't add up. After a frame of 3 seconds, an
      // interval of 1 catches up with one call per update.
      task.actMoment += task.interval;
      task.repeatIndex += 1;
      task._lastActTimestamp = clock.now();
      task._dt = 0;
    }
  }

  private now(byFrame: boolean): number {
    return byFrame ? this._frames : this._seconds;
  }

  /** Calls back after the delay, and then `repeat` times more at the interval. The result is the timer's id. */
  addTimer(
    callback: TimerCallback,
    interval = 0,
    repeat = forever,
    delay = interval,
    byFrame = false,
    duration = forever,
  ): number {
    const now = this.now(byFrame);
    const id = ++Timer._timerID;
    const task = new TimerTask(id, callback, byFrame, interval, delay, repeat, now + duration, now + delay);
    this._timerTasks.set(id, task);
    return id;
  }

  setTimer(callback: TimerCallback, ...[interval, repeat, delay, duration]: Times): number {
    return this.addTimer(callback, interval, repeat, delay, false, duration);
  }

  setTimerOnce(callback: TimerCallback, delay: number): number {
    return this.addTimer(callback, 0, 0, delay);
  }

  setFrameTimer(callback: TimerCallback, ...[interval, repeat, delay, duration]: Times): number {
    return this.addTimer(callback, interval, repeat, delay, true, duration);
  }

  setFrameTimerOnce(callback: TimerCallback, frames: number): number {
    return this.addTimer(callback, 0, 0, frames, true);
  }

  killTimer(id: number): boolean {
    return this._timerTasks.delete(id);
  }

  /** With `forget`, the owner's entry among all timers goes too. */
  killAllTimers(forget = false): this {
    this._timerTasks.clear();
    if (forget) Timer._timerTasksMap.delete(this._cmt.uuid);
    return this;
  }

  getTimerTask(id: number): TimerTask | undefined {
    return this._timerTasks.get(id);
  }
}
