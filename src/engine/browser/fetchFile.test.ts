/*
 * Checks which failures fetchFile retries and which end it at once. A stubbed fetch plays the
 * server and the clock is fake, so a test starts reading, moves the clock on and only then awaits
 * the result.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { fetchFile, wholeAnswer } from './fetchFile';

const server = vi.fn<() => Promise<Response>>();

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('fetch', server);
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  server.mockReset();
});

const text = () => fetchFile('town.txt', (response) => wholeAnswer(response).text());

it('asks again over a broken line, also one that breaks in the middle of the file', async () => {
  const broken = new Response(new ReadableStream({ start: (stream) => stream.error(new Error('cut off')) }));
  server.mockRejectedValueOnce(new TypeError('no line'));
  server.mockResolvedValueOnce(new Response('', { status: 503 }));
  server.mockResolvedValueOnce(broken);
  server.mockResolvedValueOnce(new Response('a town'));
  const reading = text();
  // The waits between the four attempts are 0.5, 1 and 2 seconds, so 3.5 of these 10 are used.
  await vi.advanceTimersByTimeAsync(10_000);
  expect([await reading, server.mock.calls.length]).toEqual(['a town', 4]);
});

it('asks again where a file stops in the middle, however slow the line is', async () => {
  const pieces = (count: number, wait: number) =>
    new Response(
      new ReadableStream({
        async pull(stream) {
          await new Promise((done) => setTimeout(done, wait));
          if (count-- > 0) stream.enqueue(new TextEncoder().encode('tea '));
          else stream.close();
        },
      }),
    );
  // Made when asked for, since a stream starts pulling, and its timers running, once it exists.
  server.mockImplementationOnce(async () => pieces(3, 60_000));
  // Takes 60 seconds in all, but each piece restarts the timer, so 15 seconds of silence must stay
  // below patience.
  server.mockImplementationOnce(async () => pieces(3, 15_000));
  const reading = text();
  await vi.advanceTimersByTimeAsync(100_000);
  expect([await reading, server.mock.calls.length]).toEqual(['tea tea tea ', 2]);
});

it('gives up after a minute or so, and at once where there is no such file', async () => {
  server.mockRejectedValue(new TypeError('no line'));
  // Attached before the clock moves, or the rejection would go unhandled. The waits add up to 60.5
  // seconds.
  const lost = expect(text()).rejects.toThrow('town.txt: no line');
  await vi.advanceTimersByTimeAsync(100_000);
  await lost;
  server.mockReset();
  server.mockResolvedValue(new Response('', { status: 404 }));
  await expect(text()).rejects.toThrow('404');
  expect(server).toHaveBeenCalledOnce();
});
