/*
 * Sends requests that end in one answer and downloads files piece by piece; both return a function
 * that aborts. `send` limits the time of the whole request, `download` only the silence, with a
 * clock that each piece starts anew. What `fetch` brings reaches the caller through
 * `queueMicrotask`, so that an error thrown in a callback isn't taken for a failed request.
 */
import type { Http, HttpAnswer, HttpRequest } from './services';

/** Without a byte for so many milliseconds none will come. */
export const patience = 20_000;

/** HTTP through `fetch`, which browsers and Node.js share. */
export class FetchHttp implements Http {
  send(request: HttpRequest, done: (answer: HttpAnswer) => void): () => void {
    const controller = new AbortController();
    let answered = false;
    // The first result wins: a timeout or an abort answers before it stops the fetch, whose
    // rejection then arrives as 'network' and is dropped.
    const answer = (result: HttpAnswer): void => {
      if (answered) return;
      answered = true;
      clearTimeout(timer);
      done(result);
    };
    const timer = setTimeout(
      () => {
        answer({ failure: 'timeout' });
        controller.abort();
      },
      (request.timeout ?? 60) * 1000,
    );
    fetch(request.url, {
      method: request.method ?? 'GET',
      headers: request.headers,
      body: request.body,
      signal: controller.signal,
    })
      .then(async (response) => ({ status: response.status, text: await response.text() }))
      .then(
        (result) => queueMicrotask(() => answer(result)),
        () => queueMicrotask(() => answer({ failure: 'network' })),
      );
    return () => {
      // Calls `done` before returning, unless an answer was already given.
      answer({ failure: 'aborted' });
      controller.abort();
    };
  }

  download(
    url: string,
    progress: (received: number, total: number) => void,
    done: (bytes: Uint8Array | undefined) => void,
  ): () => void {
    const controller = new AbortController();
    // Makes `receive` reject, so silence ends in `done(undefined)` just as the caller's abort
    // does.
    const giveUp = (): void => controller.abort();
    let timer = setTimeout(giveUp, patience);
    const tell = (received: number, total: number): void => {
      clearTimeout(timer);
      timer = setTimeout(giveUp, patience);
      // Outside of the promise, as every answer: a caller's error must not look like a failed download.
      queueMicrotask(() => progress(received, total));
    };
    this.receive(url, controller.signal, tell)
      .finally(() => clearTimeout(timer))
      .then(
        (bytes) => queueMicrotask(() => done(bytes)),
        () => queueMicrotask(() => done(undefined)),
      );
    return () => controller.abort();
  }

  private async receive(
    url: string,
    signal: AbortSignal,
    progress: (received: number, total: number) => void,
  ): Promise<Uint8Array> {
    const response = await fetch(url, { signal });
    if (!response.ok || !response.body) throw new Error(`status ${response.status}`);
    const total = Number(response.headers.get('content-length')) || 0;
    const pieces: Uint8Array[] = [];
    let received = 0;
    const reader = response.body.getReader();
    for (;;) {
      const { done, value } = await reader.read();
      if (done) break;
      pieces.push(value);
      received += value.length;
      // The header may be absent or count compressed bytes, fewer than arrive here, so the total
      // is kept from falling below `received`: without a header, 500 bytes are told as 500 of 500.
      progress(received, Math.max(total, received));
    }
    const bytes = new Uint8Array(received);
    let at = 0;
    for (const piece of pieces) {
      bytes.set(piece, at);
      at += piece.length;
    }
    return bytes;
  }
}
