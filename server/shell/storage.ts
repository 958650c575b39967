import { existsSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import Database from 'libsql';
import AsyncDatabase from 'libsql/promise';
import { mendDatabase } from './mendDatabase';

/** One text that is kept: a player's, or what all players share. */
export interface Row {
  uid: number;
  /** Whose it is. */
  user: string;
  /** Nothing for a player who has to begin anew. */
  content?: string;
}

/** The library ends the process when it reads a damaged text as a text: the checks find such ones before. */
const table = `
  CREATE TABLE IF NOT EXISTS players (
    uid INTEGER PRIMARY KEY,
    user TEXT NOT NULL UNIQUE CHECK (user NOT GLOB '*[^0-9a-z]*'),
    content TEXT
  );
`;

/** The version is written at each start: where nothing can be written, the operator hears it now. */
const preparation = `
  PRAGMA journal_mode = WAL;
  ${table}
  PRAGMA user_version = 1;
`;

/** As bytes, which may be damaged. */
const readContent = 'SELECT CAST(content AS BLOB) AS content FROM players WHERE uid = ?';

/** Of two rows with the same number or user the last one holds. */
const storeRow = 'REPLACE INTO players (uid, user, content) VALUES (?, ?, ?)';

/** How long a commit waits for somebody who changes the database by hand (ms). */
const patience = 10_000;

/** What the server keeps in its data folder. What is committed is on the disk, also after a power cut. */
export class Storage {
  readonly path: string;
  private readonly reader: Database.Database;
  /** Waits for the disk, and for whoever holds the database, in a thread of its own. */
  private readonly writer: AsyncDatabase;
  /** Which files they were at the start. */
  private readonly files: string;
  /** Always the same: a statement that nobody needs any more would hold up the process until the writer is free. */
  private store?: Database.Statement;

  constructor(
    private readonly folder: string,
    private readonly log: (line: string) => void,
  ) {
    this.path = join(folder, 'players.db');
    const isNew = !existsSync(this.path);
    try {
      mendDatabase(this.path, table, log);
      this.reader = new Database(this.path, { timeout: patience });
      this.reader.exec(preparation);
      this.writer = new AsyncDatabase(this.path, { timeout: patience });
      this.files = this.findFiles();
      if (!isNew && this.rows().length === 0) log(`${this.path} is empty: nobody is stored in it`);
    } catch (error) {
      throw new Error(`The players in ${this.path} can't be opened: ${(error as Error).message}`);
    }
  }

  /** All that is known, without the contents. */
  rows(): Row[] {
    return this.reader.prepare('SELECT uid, user FROM players').all() as Row[];
  }

  read(uid: number): string | undefined {
    this.demandFiles();
    // A statement that once met a damaged row would fail for all others, too.
    const row = this.reader.prepare(readContent).get(uid) as { content: Buffer | null } | undefined;
    return row?.content?.toString();
  }

  /** Stores all rows or, when it fails, none. Whoever calls it waits for the commit before. */
  async commit(rows: Iterable<Row>): Promise<void> {
    const { writer } = this;
    try {
      await writer.exec('BEGIN IMMEDIATE');
      this.demandFiles();
      this.store ??= (await writer.prepare(storeRow)) as Database.Statement;
      for (const { uid, user, content = null } of rows) this.store.run(uid, user, content);
      await writer.exec('COMMIT');
    } catch (error) {
      // After some failures, such as a full disk, there is nothing left to take back.
      await writer.exec('ROLLBACK').catch(() => {});
      throw error;
    }
  }

  /** Puts a text that nobody understands into a file of its own, for whoever can mend it. */
  setAside(uid: number, text: string, what = `of player ${uid}`): void {
    const path = join(this.folder, `damaged-${uid}-${Date.now()}.json`);
    writeFileSync(path, text, { flush: true });
    this.log(`What was stored ${what} is damaged, and set aside as ${path}`);
  }

  /** Leaves everything in the one file, which may be copied then. */
  async close(): Promise<void> {
    await this.writer.exec('PRAGMA wal_checkpoint(TRUNCATE)').catch(() => {});
    this.writer.close();
    this.reader.close();
  }

  /** The system lets a process write on in files that were deleted, and forgets them when it ends. */
  private demandFiles(): void {
    if (this.findFiles() !== this.files)
      throw new Error(`${this.path} was removed or replaced. Nothing is kept until the server starts anew`);
  }

  private findFiles(): string {
    const files = [this.path, `${this.path}-wal`].map((path) => statSync(path, { throwIfNoEntry: false }));
    return files.map((file) => file?.ino).join();
  }
}
