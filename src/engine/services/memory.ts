import type { Files, Storage } from './services';

/** A storage that lasts as long as the process: for tests and for devices that keep nothing. */
export class MemoryStorage implements Storage {
  constructor(readonly entries = new Map<string, string>()) {}

  get(key: string): string | null {
    return this.entries.get(key) ?? null;
  }
  set(key: string, text: string): void {
    this.entries.set(key, text);
  }
  remove(key: string): void {
    this.entries.delete(key);
  }
}

/** Files in memory, which a keeper may write through to where they last. */
export class MemoryFiles implements Files {
  private _entries = new Map<string, Uint8Array>();
  private saving = Promise.resolve();
  private failure: unknown;

  constructor(
    entries: Iterable<[string, Uint8Array]> = [],
    private readonly keep?: (path: string, bytes: Uint8Array | undefined) => Promise<void>,
  ) {
    this._entries = new Map(entries);
  }

  read(path: string): Uint8Array | undefined {
    return this._entries.get(path);
  }

  write(path: string, bytes: Uint8Array): void {
    this._entries.set(path, bytes);
    this.save(path, bytes);
  }

  remove(path: string): void {
    for (const other of this.list(path)) this.remove(other);
    if (this._entries.delete(path)) this.save(path, undefined);
  }

  list(folder: string): string[] {
    return [...this._entries.keys()].filter((path) => path.startsWith(`${folder}/`));
  }

  async saved(): Promise<void> {
    await this.saving;
    const failure = this.failure;
    this.failure = undefined;
    if (failure) throw failure;
  }

  private save(path: string, bytes: Uint8Array | undefined): void {
    const { keep } = this;
    if (!keep) return;
    // One that can't be kept (a full device) doesn't hold up those after it.
    this.saving = this.saving
      .then(() => keep(path, bytes))
      .catch((error: Error) => {
        console.error(`${path}: ${error.message}`);
        this.failure ??= error;
      });
  }
}
