/*
 * Checks who hears an emitted event, in what order, and what happens when handlers change or throw
 * during the call. Each test builds its own dispatcher, so subscriptions don't pass between tests.
 * Faults surface through the engine's tick, which the last test runs by hand.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { engine } from '#engine';
import { EventDispatcher } from './EventCenter';

declare module './CenterEvents' {
  interface CenterEvents {
    event: { n: number } | undefined;
  }
}

afterEach(() => vi.restoreAllMocks());

const heard = (center: EventDispatcher): string[] => {
  const calls: string[] = [];
  // A plain object would list the key '1' before '2', so this order shows that subscription order
  // counts.
  for (const owner of ['2', '1', 'c']) center.on('event', owner, () => calls.push(owner));
  return calls;
};

test('an owner has one handler and keeps its place until it leaves', () => {
  const center = new EventDispatcher();
  const calls = heard(center);
  center.on('event', '1', (data, extra) => calls.push(`new ${data?.n} ${extra}`), 5);
  center.emit('event', { n: 1 });
  // `splice(0)` also empties the array, so the later check sees the second emission alone.
  expect(calls.splice(0)).toEqual(['2', 'new 1 5', 'c']);
  center.off('event', '2');
  center.on('event', '2', () => calls.push('2'));
  center.emit('event', { n: 2 });
  expect(calls).toEqual(['new 2 5', 'c', '2']);
});

test('changes during a call', () => {
  const center = new EventDispatcher();
  const calls: string[] = [];
  center.on('event', 'a', () => {
    center.off('event', 'b');
    center.on('event', 'c', () => calls.push('c anew'));
    center.on('event', 'd', () => calls.push('d'));
  });
  center.on('event', 'b', () => calls.push('b'));
  center.on('event', 'c', () => calls.push('c'));
  center.emit('event');
  // b is removed before its turn, c's handler is looked up only at its turn, and d is missing from
  // the owners copied at the start.
  expect(calls).toEqual(['c anew']);

  // Clearing empties the record that the running emission holds, so c and d stay silent at once.
  center.on('event', 'a', () => center.clearAll());
  center.emit('event');
  center.emit('event');
  expect(calls).toEqual(['c anew']);
});

test('more than ten handlers are warned of once per event', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const center = new EventDispatcher();
  for (let i = 0; i < 10; i++) center.on('event', `o${i}`, () => {});
  center.emit('event');
  expect(warn).not.toHaveBeenCalled();
  center.on('event', 'o10', () => {});
  center.emit('event');
  center.emit('event');
  expect(warn).toHaveBeenCalledTimes(1);
  expect(String(warn.mock.lastCall)).toContain('当前监听数: 11');
});

test('a fault in one handler is told at the end of the frame, when the others have heard the event', () => {
  const center = new EventDispatcher();
  center.on('event', 'broken', () => {
    throw new Error('broken');
  });
  const calls = heard(center);
  center.emit('event');
  expect(calls).toEqual(['2', '1', 'c']);
  expect(() => engine.tick()).toThrow('broken');
  // A second tick must not throw the same fault again.
  engine.tick();
});
