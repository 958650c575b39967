/*
 * Checks what `Logger` writes in each environment and what it keeps of the console. Environment,
 * clock and console are global, so they are set back after each test.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { clock, ManualClock } from '#engine/core/clock';
import { Define } from './Define';
import { Env } from './Env';
import { EventCenter } from './EventCenter';
import { Logger } from './Logger';

afterEach(() => {
  clock.use();
  Env.isDebug = true;
  Env.setDev();
  vi.restoreAllMocks();
});

test('lines bear their level and the local time, and production writes none', () => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  clock.use(new ManualClock(new Date(2026, 0, 5, 14, 3, 7, 45).getTime()));
  Env.setPre();
  Logger.d('x', 1);
  // The parts of the time are not padded: 14:03:07.045 reads 14:3:7:45.
  expect(log.mock.calls).toEqual([['[DEBUG] 14:3:7:45', 'x', 1]]);
  Env.setEnv(Define.EnvType.Pro);
  Logger.d('x');
  expect(log).toHaveBeenCalledTimes(1);
});

test('the last 100 lines of the console are kept and announced, in production too', () => {
  // Must come before `captureConsole`, which passes lines on to the `console.log` it finds.
  const written = vi.spyOn(console, 'log').mockImplementation(() => {});
  const original = console.log;
  const heard = vi.fn();
  EventCenter.instance.on(Define.EVENTS.LOGGER_FRESH, 'test', heard);
  Env.setPro();
  // Works once per load of `Logger`; a second call does nothing.
  Logger.captureConsole();
  for (let i = 0; i <= 100; i++) console.log('line', i);
  console.log = original;
  EventCenter.instance.off(Define.EVENTS.LOGGER_FRESH, 'test');
  expect(written).toHaveBeenCalledTimes(101);
  expect(heard).toHaveBeenLastCalledWith(['line', 100], undefined);
  expect([Logger.logs.length, Logger.logs[0]]).toEqual([100, ['line', 1]]);
});
