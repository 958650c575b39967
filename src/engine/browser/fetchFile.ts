/** Seconds between the attempts, on a line that comes and goes. */
const waits = [0.5, 1, 2, 4, 8, 15, 30];

/** Without an answer for so many milliseconds none will come. */
const patience = 20_000;

async function attempt<T>(url: string, read: (response: Response) => Promise<T>): Promise<T | undefined> {
  const giveUp = new AbortController();
  const timer = setTimeout(() => giveUp.abort(), patience);
  const response = await fetch(url, { signal: giveUp.signal }).finally(() => clearTimeout(timer));
  return response.status < 500 ? read(response) : undefined;
}

/** Reads a file of the game. What fails is asked for again; what the server says of it holds. */
export async function fetchFile<T>(url: string, read: (response: Response) => Promise<T>): Promise<T> {
  let reason = 'the server is in trouble';
  for (const wait of [...waits, 0]) {
    try {
      const file = await attempt(url, read);
      if (file !== undefined) return file;
    } catch (error) {
      if (error instanceof MissingFile) throw error;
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
  if (!response.ok) throw new MissingFile(`${response.url}: status ${response.status}`);
  return response;
}
