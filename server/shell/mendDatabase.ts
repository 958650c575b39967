import { copyFileSync, existsSync, renameSync, rmSync } from 'node:fs';
import Database from 'libsql';

/** After so many numbers in a row under which nothing can be read there is nothing more. */
const longestGap = 100_000;

/** Fails unless all is well. */
const check = `
  CREATE TEMP TABLE problems (problem CHECK (problem = 'ok'));
  INSERT INTO problems SELECT integrity_check FROM pragma_integrity_check(1);
`;

/** Where the database is damaged, a new one takes its place, with all rows that can still be read. */
export function mendDatabase(path: string, table: string, log: (line: string) => void): void {
  if (!existsSync(path) || isWhole(path)) return;
  const aside = `${path}.damaged-${Date.now()}`;
  const mended = `${path}.mended`;
  const journal = '-wal';
  copyFileSync(path, aside);
  if (existsSync(path + journal)) copyFileSync(path + journal, aside + journal);
  const count = copyRows(aside, mended, table);
  if (count === 0) {
    rmSync(aside);
    throw new Error('it is damaged, and nothing in it can be read');
  }
  rmSync(path + journal, { force: true });
  renameSync(mended, path);
  log(`${path} was damaged. ${count} players could be saved; the damaged file is kept as ${aside}`);
}

function isWhole(path: string): boolean {
  const database = new Database(path);
  try {
    // A statement of its own would keep the file open.
    database.exec(check);
    return true;
  } catch (error) {
    const { code } = error as { code?: string };
    if (code === 'SQLITE_CORRUPT' || code?.startsWith('SQLITE_CONSTRAINT')) return false;
    throw error;
  } finally {
    database.close();
  }
}

function copyRows(from: string, to: string, table: string): number {
  const damaged = new Database(from);
  // Else a file that lost its end isn't read at all.
  damaged.exec('PRAGMA writable_schema = ON');
  rmSync(to, { force: true });
  const copy = new Database(to);
  copy.exec(`${table} BEGIN`);
  let count = 0;
  try {
    const read = damaged.prepare('SELECT uid, user, content, file FROM players WHERE uid = ?').raw();
    const add = copy.prepare('INSERT INTO players VALUES (?, ?, ?, ?)');
    for (let uid = 0, last = 0; uid <= last + longestGap; uid += 1) {
      try {
        const row = read.get(uid) as unknown[] | undefined;
        if (!row) continue;
        add.run(...row);
        count += 1;
        last = uid;
      } catch {
        // The next one may be readable.
      }
    }
  } catch {
    // Not even the table is there.
  }
  copy.exec('COMMIT');
  copy.close();
  damaged.close();
  return count;
}
