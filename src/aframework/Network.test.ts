/*
 * Drives a connection through fake sockets and a clock that moves only when told, so that each
 * test decides when a line opens, fails or closes and when a delayed report falls due. A subclass
 * notes every callback in one shared list after the base class has handled it. The tests compare
 * that list, and what each line has sent, after each step.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { clock, engine, ManualClock, useServices } from '#engine';
import { FakeSockets, type Line } from '#engine/headless/fakeSockets';
import { headlessServices } from '#engine/headless/headless';
import { Env } from './Env';
import { Network } from './Network';

let lines: Line[];
const reports: string[] = [];

class Endpoint extends Network {
  override onopen(): void {
    super.onopen();
    reports.push('open');
  }
  override onerror(event: unknown): void {
    super.onerror(event);
    reports.push('error');
  }
  override onclose(event: { code: number; reason: string }): void {
    super.onclose(event);
    reports.push(`close ${event.code}`);
  }
}

beforeEach(() => {
  Env.isDebug = false;
  vi.spyOn(console, 'log').mockImplementation(() => {});
  clock.use(new ManualClock());
  // Emptied in place, since the list is a constant that all tests share.
  reports.length = 0;
  const sockets = new FakeSockets();
  lines = sockets.lines;
  useServices(headlessServices({ sockets }));
});

it('sends one payload in each frame, and takes none before it is open', () => {
  const endpoint = new Endpoint('game_server');
  expect(endpoint.send('nobody')).toBe(false);
  endpoint.open('ws://a');
  // The empty address keeps the last one, and as a socket exists already, no second line is made.
  endpoint.open('');
  expect(lines.length).toBe(1);
  expect([endpoint.send('early'), endpoint.isClosed()]).toEqual([false, true]);
  lines[0]!.listener.opened();
  for (const payload of ['a', 'b', 'c']) expect(endpoint.send(payload)).toBe(true);
  engine.tick();
  expect(lines[0]!.sent).toEqual(['a']);
  engine.tick();
  engine.tick();
  // One tick more than there are payloads: the queue is empty by then, and nothing is sent twice.
  engine.tick();
  expect(lines[0]!.sent).toEqual(['a', 'b', 'c']);
});

it('reports a close of its own once, on the next turn, and leaves a newer socket alone', () => {
  const endpoint = new Endpoint('game_server');
  endpoint.close();
  // Without a socket there is nothing to wait for, so the report comes at once.
  expect(reports).toEqual(['close 3001']);
  endpoint.open('ws://a');
  lines[0]!.listener.opened();
  endpoint.close();
  // The first call has let the socket go but its report is pending, so this one adds none.
  endpoint.close();
  endpoint.open('');
  expect(reports).toEqual(['close 3001', 'open']);
  // The pending report runs now, when the second socket is already there; `onclose` drops a socket
  // only if it is over.
  clock.advance(1);
  lines[0]!.listener.closed(3001, '');
  lines[1]!.listener.opened();
  expect(reports).toEqual(['close 3001', 'open', 'close 3001', 'open']);
  expect([lines[0]!.closed, lines[1]!.closed, endpoint.isConnected()]).toEqual([3001, undefined, true]);
});

it('reports a failed connection without a close, also for an address that is none', () => {
  const endpoint = new Endpoint('login_server');
  endpoint.open('ws://a');
  lines[0]!.listener.failed();
  lines[0]!.listener.closed(1006, '');
  endpoint.open('nonsense');
  expect(reports).toEqual(['error']);
  // The bad address is reported on the next turn, not from within `open`.
  clock.advance(1);
  expect(reports).toEqual(['error', 'error']);
  endpoint.open('ws://b');
  expect(lines.at(-1)!.url).toBe('ws://b');
});
