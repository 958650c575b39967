import { createHash } from 'node:crypto';
import type { Account, World } from '#server/rules/index';
import { Commits, parse, worldRow } from './commits';
import type { Session } from './sessions';
import type { Storage } from './storage';

/** What is kept of a player; of one who never logged in, nothing. */
export interface PlayerFile {
  sessions?: Session[];
  account?: Account;
  /** Digests of what the player's devices have logged in to the publisher with. */
  publisherLogins?: string[];
}

/** One player's file while somebody works with it. */
interface OpenFile {
  content?: PlayerFile;
  /** The content as it is stored. */
  text?: string;
  /** Settles when all work given so far is done. */
  idle: Promise<unknown>;
  users: number;
}

const firstUid = 10001;

/**
 * The players' accounts. A player is known by a digest of the user id. An account is in memory while it is in use, and
 * only once.
 */
export class Accounts {
  /** Digest of the user id to player number. */
  private readonly uids = new Map<string, number>();
  private readonly digests = new Map<number, string>();
  /** Those of whom nothing is stored yet. */
  private readonly newcomers = new Set<number>();
  private readonly open = new Map<number, OpenFile>();
  private readonly commits: Commits;
  private lastUid = firstUid - 1;

  constructor(private readonly storage: Storage) {
    this.commits = new Commits(storage);
    for (const { uid, user } of storage.rows()) if (uid !== worldRow.uid) this.register(uid, user);
  }

  /** What all accounts share. */
  get world(): World {
    return this.commits.world;
  }

  /** The number of the player with this user id; a new one when there is none yet. */
  uidOf(user: string): number {
    const known = this.find(user);
    if (known !== undefined) return known;
    const uid = this.lastUid + 1;
    this.register(uid, digestOf(user));
    this.newcomers.add(uid);
    return uid;
  }

  /** The same, if there is one. */
  find(user: string): number | undefined {
    return this.uids.get(digestOf(user));
  }

  /**
   * Works with a player's file and resolves with the result once every change is stored. Work on one file runs one
   * after the other, in the order in which it was asked for.
   */
  async use<Result>(uid: number, work: (file: PlayerFile) => Result): Promise<Result> {
    const file = this.hold(uid);
    const result = file.idle.then(async () => {
      try {
        file.content ??= this.read(uid, file);
        const value = work(file.content);
        await this.save(uid, file);
        return value;
      } catch (error) {
        // What is in memory may be half changed or not stored: the database has the last word.
        file.content = undefined;
        throw error;
      }
    });
    file.idle = result.catch(() => {});
    try {
      return await result;
    } finally {
      this.release(uid);
    }
  }

  /** Keeps a player's file in memory until `release`. */
  hold(uid: number): OpenFile {
    let file = this.open.get(uid);
    if (!file) {
      file = { idle: Promise.resolve(), users: 0 };
      this.open.set(uid, file);
    }
    file.users += 1;
    return file;
  }

  release(uid: number): void {
    const file = this.open.get(uid)!;
    file.users -= 1;
    if (file.users > 0) return;
    this.open.delete(uid);
    // Whose first commit failed is unknown again. Nobody else gets the number.
    if (this.newcomers.delete(uid)) this.forget(uid);
  }

  knows(uid: number): boolean {
    return this.digests.has(uid);
  }

  /** Resolves when all work given so far is done and stored. */
  async settle(): Promise<void> {
    await Promise.all([...this.open.values()].map(({ idle }) => idle));
  }

  private read(uid: number, file: OpenFile): PlayerFile {
    file.text = this.storage.read(uid);
    if (file.text === undefined) return {};
    const content = parse(file.text, isPlayerFile);
    if (!content) this.storage.setAside(uid, file.text);
    return content ?? {};
  }

  private async save(uid: number, file: OpenFile): Promise<void> {
    // A refused handshake leaves nothing where there was nothing.
    const text = file.content?.account && JSON.stringify(file.content);
    if (text === file.text) return this.commits.add();
    await this.commits.add({ uid, user: this.digests.get(uid)!, content: text });
    this.newcomers.delete(uid);
    file.text = text;
  }

  private register(uid: number, digest: string): void {
    this.uids.set(digest, uid);
    this.digests.set(uid, digest);
    this.lastUid = Math.max(this.lastUid, uid);
  }

  private forget(uid: number): void {
    this.uids.delete(this.digests.get(uid)!);
    this.digests.delete(uid);
  }
}

const digestOf = (user: string): string => createHash('sha256').update(user).digest('hex').slice(0, 32);

function isPlayerFile(value: any): value is PlayerFile {
  return Array.isArray(value?.sessions) && Number.isInteger(value.account?.version);
}
