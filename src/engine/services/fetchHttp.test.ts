/*
 * Feeds `FetchHttp.download` from a stubbed `fetch` under fake timers: waits of 15 seconds still
 * bring the whole file, waits of 60 end in `undefined`.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { FetchHttp } from './fetchHttp';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it('a download that stops in the middle ends, and a slow one arrives', async () => {
  vi.useFakeTimers();
  const piece = new Uint8Array(3);
  /** Sends some pieces, each after a wait. */
  const line =
    (pieces: number, wait: number) =>
    async (_url: string, { signal }: { signal: AbortSignal }) =>
      new Response(
        new ReadableStream({
          // The stub has to pass the abort on to its stream itself, or a reader would go on
          // waiting.
          start: (stream) => signal.addEventListener('abort', () => stream.error(signal.reason)),
          async pull(stream) {
            await new Promise((done) => setTimeout(done, wait));
            // By now the stream has failed, and `enqueue` or `close` would throw.
            if (signal.aborted) return;
            if (pieces-- > 0) stream.enqueue(piece);
            else stream.close();
          },
        }),
      );
  const done = vi.fn();
  const download = async (answer: ReturnType<typeof line>): Promise<void> => {
    vi.stubGlobal('fetch', answer);
    new FetchHttp().download('update', () => {}, done);
    await vi.advanceTimersByTimeAsync(100_000);
  };
  await download(line(3, 15_000));
  await download(line(3, 60_000));
  expect(done.mock.calls).toEqual([[new Uint8Array(9)], [undefined]]);
});
