/*
 * Checks when `Timer` makes its calls and how `FrameByRender` spreads refreshes over frames. The
 * first test notes the frame number of each call, so the expected list fixes both moment and
 * order; the second calls `render` by hand.
 */
import { expect, it } from 'vitest';
import { engine } from '#engine';
import { BaseNoOnLoadMgr } from './BaseNoOnLoadMgr';
import { FrameByRender } from './FrameByRender';
import { Timer } from './Timer';

// With frames of 0.25 seconds, one second is four frames: an interval of 1 with 2 repeats calls at
// 4, 8 and 12. In frame 4 both kinds are due, and the timer set first goes first.
it('calls a timer once more than it repeats, by seconds or by frames', () => {
  const timer = new Timer(new BaseNoOnLoadMgr());
  const calls: string[] = [];
  const note = (name: string) => () => calls.push(`${name} ${timer._frames}`);
  timer.setTimer(note('seconds'), 1, 2);
  timer.setTimerOnce(note('once'), 0.5);
  timer.setFrameTimer(note('frames'), 3, 1, 1);
  const killed = timer.setFrameTimer(() => timer.killTimer(killed), 2);
  engine.run(6, 0.25);
  expect(calls).toEqual(['frames 1', 'once 2', 'seconds 4', 'frames 4', 'seconds 8', 'seconds 12']);
  expect(timer._timerTasks.size).toBe(0);
});

// Asking again for `a` replaces its path but keeps its place; the holder that is no longer valid
// is never refreshed.
it('refreshes three holders in a frame, each with what was asked last', () => {
  const queue = new FrameByRender();
  const shown: string[] = [];
  const obj = { freshRes: (path: string) => shown.push(path) };
  const target = { isValid: true } as never;
  for (const key of ['a', 'b', 'c', 'd']) queue.addResSprite({ key, target, obj, path: key });
  queue.addResSprite({ key: 'a', target, obj, path: 'newer' });
  queue.addResSprite({ key: 'e', target: { isValid: false } as never, obj, path: 'gone' });
  queue.render();
  expect(shown).toEqual(['newer', 'b', 'c']);
  queue.render();
  expect(shown.slice(3)).toEqual(['d']);
});
