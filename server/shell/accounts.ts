import { createHash } from 'node:crypto';
import { mkdirSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import type { Account } from '#server/rules/index';
import type { Session } from './sessions';
import { StoredFile } from './storedFile';

/** What the file of a player holds; a player who never logged in has neither. */
export interface PlayerFile {
  sessions?: Session[];
  account?: Account;
  /** Digests of what the player's devices have logged in to the publisher with. */
  publisherLogins?: string[];
}

/** One player's file while somebody works with it. */
interface OpenFile {
  stored: StoredFile<PlayerFile>;
  content?: PlayerFile;
  /** Settles when all work given so far is done. */
  idle: Promise<unknown>;
  users: number;
}

const firstUid = 10001;
const fileName = /^(\d+)-([0-9a-f]{32})\.json$/;

/**
 * The players' accounts, one file each. A file's name holds the player's number and a digest of the user id, so the
 * names alone tell who is known. An account is in memory while it is in use, and only once.
 */
export class Accounts {
  /** Digest of the user id to player number. */
  private readonly uids = new Map<string, number>();
  private readonly digests = new Map<number, string>();
  private readonly open = new Map<number, OpenFile>();
  private lastUid = firstUid - 1;

  constructor(
    private readonly folder: string,
    private readonly log: (line: string) => void,
    /** Stores what all accounts share; comes first, so that an account never knows more than the world. */
    private readonly saveWorld: () => Promise<void>,
  ) {
    mkdirSync(folder, { recursive: true });
    for (const name of readdirSync(folder)) {
      const [, uid, digest] = fileName.exec(name) ?? [];
      if (uid && digest) this.register(Number(uid), digest);
    }
  }

  /** The number of the player with this user id; a new one when there is none yet. */
  uidOf(user: string): number {
    const known = this.find(user);
    if (known !== undefined) return known;
    const uid = this.lastUid + 1;
    this.register(uid, digestOf(user));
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
        file.content ??= (await file.stored.read(isPlayerFile)) ?? {};
        const value = work(file.content);
        await this.saveWorld();
        // A refused handshake leaves no file where there was none.
        if (file.content.account) await file.stored.save(file.content);
        return value;
      } catch (error) {
        // What is in memory may be half changed or not stored: the file has the last word.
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
      const path = join(this.folder, `${uid}-${this.digests.get(uid)}.json`);
      file = { stored: new StoredFile(path, this.log), idle: Promise.resolve(), users: 0 };
      this.open.set(uid, file);
    }
    file.users += 1;
    return file;
  }

  release(uid: number): void {
    const file = this.open.get(uid)!;
    file.users -= 1;
    if (file.users === 0) this.open.delete(uid);
  }

  knows(uid: number): boolean {
    return this.digests.has(uid);
  }

  /** Resolves when all work given so far is done and stored. */
  async settle(): Promise<void> {
    await Promise.all([...this.open.values()].map(({ idle }) => idle));
  }

  private register(uid: number, digest: string): void {
    this.uids.set(digest, uid);
    this.digests.set(uid, digest);
    this.lastUid = Math.max(this.lastUid, uid);
  }
}

const digestOf = (user: string): string => createHash('sha256').update(user).digest('hex').slice(0, 32);

function isPlayerFile(value: any): value is PlayerFile {
  return Array.isArray(value?.sessions) && typeof value.account === 'object' && value.account !== null;
}
