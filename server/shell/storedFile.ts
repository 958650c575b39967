import { readFile, rename, writeFile } from 'node:fs/promises';

/**
 * A JSON file that is never half written: a new text is written aside and then takes the old one's place.
 * A killed process loses nothing this way; nothing is forced through the disk's own cache.
 */
export class StoredFile<Content extends object> {
  private text?: string;
  private revision?: number;
  private written: Promise<void> = Promise.resolve();
  /** Whether a writing is asked for that hasn't begun. */
  private waits = false;

  constructor(
    private readonly path: string,
    private readonly log: (line: string) => void,
  ) {}

  /** The content, or nothing when there is no such file. A damaged file is set aside and reported. */
  async read(isContent: (value: any) => value is Content): Promise<Content | undefined> {
    const text = await readFile(this.path, 'utf8').catch((error) => {
      if (error.code === 'ENOENT') return undefined;
      throw error;
    });
    if (text === undefined) return undefined;
    try {
      const value = JSON.parse(text);
      if (!isContent(value)) throw new Error('unexpected content');
      this.text = text;
      return value;
    } catch {
      const aside = `${this.path}.damaged-${Date.now()}`;
      await rename(this.path, aside);
      this.log(`Damaged file set aside as ${aside}`);
      return undefined;
    }
  }

  /**
   * Resolves once the content, as it is now or later, is in the file: all who come while it is being written share the
   * next writing. With the same revision it is what it was.
   */
  save(content: Content, revision?: number): Promise<void> {
    if (revision !== undefined && revision === this.revision) return this.written;
    this.revision = revision;
    if (!this.waits) {
      this.waits = true;
      this.written = this.written
        .catch(() => {})
        .then(() => {
          this.waits = false;
          return this.replace(content);
        });
    }
    return this.written;
  }

  private async replace(content: Content): Promise<void> {
    try {
      const text = JSON.stringify(content);
      if (text === this.text) return;
      await writeFile(`${this.path}.new`, text);
      await rename(`${this.path}.new`, this.path);
      this.text = text;
    } catch (error) {
      this.revision = undefined;
      throw error;
    }
  }
}
