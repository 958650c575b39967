// What anybody can send without an account. Whatever it is, the server stands, and those who play go on. What it doesn't
// catch would end its process, and makes this run fail.
import { connect, type Socket } from 'node:net';
import { setTimeout as sleep } from 'node:timers/promises';
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { Client } from '#tests/support/client';
import { startServer } from '#tests/support/server';
import type { RunningServer } from './createServer';

const log: string[] = [];
let server: RunningServer;
let player: Client;

beforeAll(async () => {
  server = await startServer({ log: (line) => log.push(line) });
  player = await Client.play(server.port, 'somebody');
});
afterAll(() => server.close());
afterEach(() => vi.restoreAllMocks());

/**
 * The host argument carries its own line break, so an empty string leaves the header out
 * altogether instead of sending it blank.
 */
const upgrade = (path = '/tt', host = 'Host: a\r\n') =>
  `GET ${path} HTTP/1.1\r\n${host}Connection: Upgrade\r\nUpgrade: websocket\r\nSec-WebSocket-Version: 13\r\nSec-WebSocket-Key: ${'A'.repeat(22)}==\r\n\r\n`;

const post = (path: string, body: string) =>
  `POST ${path} HTTP/1.1\r\nHost: a\r\nContent-Length: ${body.length}\r\n\r\n${body}`;

/** A short frame, masked with zeros. */
const frame = (kind: number, payload: string) =>
  `${String.fromCharCode(0x80 | kind, 0x80 | payload.length)}\0\0\0\0${payload}`;
/**
 * Opcodes sit in the low four bits of a frame's first byte, beside the 0x80 that marks it as
 * final: an empty ping begins 0x89 0x80.
 */
const [text, closing, ping] = [1, 8, 9];

/**
 * Parses as plain JSON, but turning the object into a string or number throws a TypeError, because
 * both conversion methods are numbers and can't be called.
 */
const noRecord = '{"toString":1,"valueOf":1}';

/**
 * Each character stands for one byte and has to be written as latin1; UTF-8 would turn '\xff' into
 * two bytes. The body that ends too soon announces 100 bytes and sends 50.
 */
const bytes: Record<string, string> = {
  'a greeting without a host': `${upgrade('/tt', '')}${frame(ping, '').repeat(200)}${frame(text, 'hello')}`,
  'a greeting to no host': `${upgrade('/tt', 'Host: a"b\r\n')}${frame(ping, '').repeat(200)}${frame(text, 'a@b#c:1')}`,
  'a socket behind requests': `GET / HTTP/1.1\r\nHost: a\r\n\r\n${post('/device/video', '{}')}${upgrade()}${frame(text, '')}`,
  'a socket elsewhere': `${upgrade('/nowhere')}${frame(text, 'hello')}`,
  'frames that are none': `${upgrade()}${frame(text, '\xff\xfe')}${frame(3, '')}`,
  'a farewell without a reason': `${upgrade()}${frame(closing, '\0')}${frame(text, 'hello')}`,
  'texts for numbers': `${post('/device/video', `{"uid":${noRecord},"subid":${noRecord}}`)}${post('/publisher/api/v1.user/login', noRecord)}`,
  'a body that ends too soon': `${post('/minigame.action', 'x'.repeat(100)).slice(0, -50)}`,
  'another language': '\x16\x03\x01\x02\0\x01\0\x01\xfc\x03\x03',
};

/** Breaks off, goes, or says that nothing more will come and listens on for a while. */
const farewells: ((line: Socket) => unknown)[] = [
  (line) => line.resetAndDestroy(),
  (line) => line.destroy(),
  (line) => line.end(() => setTimeout(() => line.destroy(), 50)),
];

test.each(Object.keys(bytes))('the server outlives %s, however the sender leaves', async (what) => {
  for (const leave of farewells) {
    // A stay of 0 skips the sleep altogether, so the sender leaves as soon as the write is done;
    // the longer ones let the server get further first. With three farewells that makes 18
    // connections per case.
    for (const stay of [0, 0, 1, 2, 5, 20]) {
      const line = connect({ port: server.port, host: '127.0.0.1', allowHalfOpen: true });
      // Without a listener, a reset of this socket would be an uncaught error and fail the run
      // although the server stands.
      line.on('error', () => {});
      // The callback also resolves the promise when the write fails, so a line that the server has
      // already cut doesn't end the loop.
      await new Promise((sent) => line.write(bytes[what]!, 'latin1', sent));
      if (stay > 0) await sleep(stay);
      leave(line);
    }
  }
  // The player has been connected since before the first case, so an answer shows that the old
  // connection survived; the newcomer shows that logins still work.
  await player.ask('C2s_Heartbeat');
  await (await Client.play(server.port, 'newcomer')).leave();
  expect(log.join()).not.toContain('Login failed');
});

test('silent lines leave files for those who play', async () => {
  const limits = { userLimits: { open_files: { soft: 100 } } };
  // Faked before the second server starts, and put back by `afterEach` even if the test fails.
  vi.spyOn(process.report!, 'getReport').mockReturnValue(limits as never);
  const small = await startServer();
  const here = await Client.play(small.port, 'somebody');
  let refused = 0;
  const lines = Array.from({ length: 50 }, () =>
    connect(small.port, '127.0.0.1')
      .on('error', () => {})
      .on('close', () => (refused += 1)),
  );
  // At least 31 of the 50 silent lines must be closed from the other side, since the test itself
  // destroys them only further down.
  await vi.waitFor(() => expect(refused).toBeGreaterThan(30));
  await here.ask('C2s_Change_nickname_headimgurl', { nickname: '小云' });
  for (const line of lines) line.destroy();
  await small.close();
});
