import { engine } from '#engine/core/engine';
import { patience } from '#engine/services/fetchHttp';

/** The digest in its name belongs to one build. */
const builtFile = /-[A-Z0-9]{8}\.\w+$/;

/** Seconds between the attempts, on a line that comes and goes. */
const waits = [0.5, 1, 2, 4, 8, 15, 30];

async function attempt<T>(url: string, read: (response: Response) => Promise<T>): Promise<T | undefined> {
  const line = new AbortController();
  const { signal } = line;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const listen = (): void => {
    clearTimeout(timer);
    timer = setTimeout(() => line.abort(), patience);
  };
  listen();
  try {
    const response = await fetch(url, { signal });
    if (response.status >= 500) return undefined;
    const heard = new TransformStream<Uint8Array, Uint8Array>({
      transform(piece, file) {
        listen();
        file.enqueue(piece);
      },
    });
    return await read(new Response(response.body?.pipeThrough(heard, { signal }), response));
  } finally {
    clearTimeout(timer);
  }
}

/** Reads a file of the game. What fails is asked for again; what the server says of it holds. */
export async function fetchFile<T>(url: string, read: (response: Response) => Promise<T>): Promise<T> {
  let reason = 'the server is in trouble';
  for (const wait of [...waits, 0]) {
    try {
      const file = await attempt(url, read);
      if (file !== undefined) return file;
    } catch (error) {
      if (error instanceof MissingFile) {
        if (builtFile.test(url)) engine.events.emit('outdated', undefined);
        throw new Error(`${url}: ${error.message}`);
      }
      reason = (error as Error).message;
    }
    await new Promise((done) => setTimeout(done, wait * 1000));
  }
  throw new Error(`${url}: ${reason}`);
}

/** The server doesn't have it, and won't a moment later. */
class MissingFile extends Error {}

/** For files that have to be there. */
export function wholeAnswer(response: Response): Response {
  if (!response.ok) throw new MissingFile(`status ${response.status}`);
  return response;
}
