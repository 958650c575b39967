import { createWorld, type World } from '#server/rules/index';
import type { Row, Storage } from './storage';

/** What all players share is kept as a player's row would be, under a number that nobody has. */
export const worldRow = { uid: 0, user: 'world' } as const;

/** Stores in one piece what was changed while the disk was busy: players, and what they all share. */
export class Commits {
  /** What all players share. Many hold on to this object: it goes back to what is stored, but is never replaced. */
  readonly world = createWorld();
  private stored: { text: string; changes: number };
  private readonly changed = new Map<number, Row>();
  private running: Promise<void> = Promise.resolve();
  private next?: Promise<void>;

  constructor(private readonly storage: Storage) {
    const text = storage.read(worldRow.uid);
    const world = text === undefined ? undefined : parse(text, isWorld);
    if (text !== undefined && !world) storage.setAside(worldRow.uid, text, 'of gift codes and rankings');
    // What a world stored by an older game lacks comes with a new one.
    Object.assign(this.world, world);
    this.stored = { text: JSON.stringify(this.world), changes: this.world.changes };
  }

  /** Resolves once a player's row is on the disk or, without one, what all players share. */
  add(row?: Row): Promise<void> {
    if (row) this.changed.set(row.uid, row);
    else if (this.world.changes === this.stored.changes) return Promise.resolve();
    this.next ??= this.running.then(() => this.store());
    return this.next;
  }

  private async store(): Promise<void> {
    this.running = this.next!;
    this.next = undefined;
    const rows = [...this.changed.values()];
    this.changed.clear();
    let { text } = this.stored;
    const { changes } = this.world;
    if (changes !== this.stored.changes) {
      text = JSON.stringify(this.world);
      rows.push({ ...worldRow, content: text });
    }
    try {
      if (rows.length > 0) await this.storage.commit(rows);
      this.stored = { text, changes };
    } catch (error) {
      // Whoever has changed something in the meantime saw what isn't stored, and fails along.
      this.changed.clear();
      this.next = undefined;
      this.running = Promise.resolve();
      Object.assign(this.world, createWorld(), JSON.parse(this.stored.text));
      throw error;
    }
  }
}

/** The value of a stored text, if it is what it should be. */
export function parse<Content>(
  text: string,
  isContent: (value: any) => value is Content,
): Content | undefined {
  try {
    const value = JSON.parse(text);
    return isContent(value) ? value : undefined;
  } catch {
    return undefined;
  }
}

function isWorld(value: any): value is World {
  return typeof value?.giftCodeUsers === 'object';
}
