import { engine } from '#engine/core/engine';
import { FetchHttp } from '#engine/services/fetchHttp';
import { MemoryFiles, MemoryStorage } from '#engine/services/memory';
import type { Device, Services, Storage } from '#engine/services/services';
import { WebSockets } from '#engine/services/webSockets';
import { WebSounds } from './webSounds';

/** What the browser keeps for the page; a page that may keep nothing has it until it closes. */
function pageStore(): Storage {
  try {
    const { localStorage } = window;
    localStorage.setItem('', '');
    localStorage.removeItem('');
    return {
      get: (key) => localStorage.getItem(key),
      set: (key, text) => localStorage.setItem(key, text),
      remove: (key) => localStorage.removeItem(key),
    };
  } catch {
    return new MemoryStorage();
  }
}

const kept = pageStore();

/** The page's storage under a prefix of its own, so that builds on one address don't mix. */
export class PageStorage implements Storage {
  constructor(private readonly prefix: string) {}

  get(key: string): string | null {
    return kept.get(this.prefix + key);
  }
  set(key: string, text: string): void {
    kept.set(this.prefix + key, text);
  }
  remove(key: string): void {
    kept.remove(this.prefix + key);
  }
}

const store = 'files';

const asked = <T>(request: IDBRequest<T>): Promise<T> =>
  new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

/** Files kept in the page's database and held in memory while the game runs. */
async function openFiles(name: string): Promise<MemoryFiles> {
  const opening = indexedDB.open(name, 1);
  opening.onupgradeneeded = () => opening.result.createObjectStore(store);
  const database = await asked(opening);
  const table = database.transaction(store).objectStore(store);
  const [paths, contents] = await Promise.all([asked(table.getAllKeys()), asked(table.getAll())]);
  return new MemoryFiles(
    paths.map((path, index) => [String(path), contents[index]]),
    async (path, bytes) => {
      const writable = database.transaction(store, 'readwrite').objectStore(store);
      if (bytes) await asked(writable.put(bytes, path));
      else await asked(writable.delete(path));
    },
  );
}

/** The same for a page that has no database. */
const openOwnFiles = (name: string): Promise<MemoryFiles> =>
  openFiles(name).catch((error: Error) => {
    console.warn(`Nothing is kept on this device: ${error.message}`);
    return new MemoryFiles();
  });

/** Seconds for which music lets pictures go first. */
const longestCalm = 10;

const complete = (): Promise<void> => new Promise((done) => engine.whenComplete(longestCalm, done));

/** The first view is followed by what players see next. */
async function calm(): Promise<void> {
  await complete();
  await complete();
}

/** Copies in the way of a user who marks the text. */
function copySelected(text: string): void {
  const field = document.createElement('textarea');
  field.value = text;
  document.body.append(field);
  field.select();
  document.execCommand('copy');
  field.remove();
}

class PageDevice implements Device {
  readonly language = navigator.language;
  readonly screen = screen;

  constructor(
    readonly system: Device['system'],
    readonly isNative: boolean,
  ) {}

  openAddress(url: string): void {
    window.open(url, '_blank', 'noopener');
  }
  copy(text: string): void {
    // Other machines reach a plain address, whose pages have no clipboard of their own.
    const { clipboard } = navigator as Partial<Navigator>;
    if (clipboard) clipboard.writeText(text).catch((error: Error) => console.error(error.message));
    else copySelected(text);
  }
  saveFile(name: string, text: string, type: string): void {
    const link = document.createElement('a');
    link.textContent = 'Download File';
    link.download = name;
    link.href = URL.createObjectURL(new Blob([text], { type }));
    link.click();
    // The browser reads it after the click.
    setTimeout(() => URL.revokeObjectURL(link.href), 10_000);
  }
  restart(): void {
    location.reload();
  }
  onError(handler: (file: string, line: number, error: string) => void): void {
    window.addEventListener('error', (event) => handler(event.filename, event.lineno, event.message));
    window.addEventListener('unhandledrejection', (event) => handler('', 0, String(event.reason)));
  }
}

/** `name` keeps the data of several builds apart that are played on one address. */
export const webServices = async (
  name: string,
  system: Device['system'],
  isNative: boolean,
): Promise<Services> => ({
  storage: new PageStorage(`${name}/`),
  http: new FetchHttp(),
  sockets: new WebSockets(WebSocket as never),
  files: await openOwnFiles(name),
  sounds: new WebSounds(calm),
  device: new PageDevice(system, isNative),
});
