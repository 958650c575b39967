import {
  closeSync,
  copyFileSync,
  existsSync,
  openSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  truncateSync,
  writeSync,
} from 'node:fs';
import Database from 'libsql';

/** Fails unless all is well. */
const check = `
  CREATE TEMP TABLE problems (problem CHECK (problem = 'ok'));
  INSERT INTO problems SELECT integrity_check FROM pragma_integrity_check(1);
`;
const damages = ['SQLITE_CORRUPT', 'SQLITE_NOTADB', 'SQLITE_CONSTRAINT_CHECK'];

// SQLite's files are made of pages.
const pageSize = 4096;
/** Where the table begins. */
const tablePage = 2;
/** Pages that hold rows. */
const pagesOfRows = "SELECT pgno FROM sqlite_dbpage WHERE substr(data, 1, 1) = x'0d'";

// The library ends the process when it reads a text that is none.
const bytesOfRow = 'SELECT uid, CAST(user AS BLOB), CAST(content AS BLOB) FROM players WHERE uid = ?';
const addRow = `
  INSERT OR IGNORE INTO players (uid, user, content) VALUES (?, CAST(? AS TEXT), CAST(? AS TEXT))
`;

/** Where the database is damaged, a new one takes its place, with all rows that can still be read. */
export function mendDatabase(path: string, table: string, log: (line: string) => void): void {
  const [copy, rescued, mended] = [`${path}.copy`, `${path}.rescued`, `${path}.mended`];
  // Whoever was killed between the last steps goes on there.
  if (!existsSync(mended)) {
    if (!existsSync(path) || isWhole(path)) return;
    for (const end of ['', '-wal', '-shm', '-journal'])
      for (const file of [copy, rescued]) rmSync(file + end, { force: true });
    // What is new stands in the journal at first.
    for (const end of ['', '-wal']) if (existsSync(path + end)) copyFileSync(path + end, copy + end);
    const count = rescue(copy, rescued, table);
    for (const end of ['', '-wal', '-shm']) rmSync(copy + end, { force: true });
    if (count === 0) {
      rmSync(rescued);
      throw new Error('it is damaged, and nothing in it can be read');
    }
    log(`${path} is damaged. What can be read of it goes on: ${count} rows`);
    renameSync(rescued, mended);
  }
  const aside = `${path}.damaged-${Date.now()}`;
  for (const end of ['-wal', '']) if (existsSync(path + end)) renameSync(path + end, aside + end);
  renameSync(mended, path);
  log(`The damaged database is kept as ${aside}`);
}

function isWhole(path: string): boolean {
  const database = new Database(path);
  try {
    // A statement of its own would keep the file open.
    database.exec(check);
    return true;
  } catch (error) {
    if (damages.includes((error as { code: string }).code)) return false;
    throw error;
  } finally {
    database.close();
  }
}

/** Copies the rows of a damaged database, which is changed for it, into a new one. Returns how many there were. */
function rescue(path: string, to: string, table: string): number {
  const mended = new Database(to);
  // Whoever is killed on the way begins anew: only the end has to wait for the disk.
  mended.exec(`PRAGMA journal_mode = OFF; ${table}`);
  replaceFirstPage(path, readFileSync(to));
  const damaged = new Database(path);
  damaged.exec('PRAGMA journal_mode = OFF; PRAGMA synchronous = OFF');
  const uidsIn = reading(damaged, 'SELECT uid FROM players NOT INDEXED');
  const read = reading(damaged, bytesOfRow);
  const add = mended.prepare(addRow);
  const saved = new Set<number>();
  const save = (uid: number) => {
    for (const row of saved.has(uid) ? [] : read(uid)) if (add.run(...row).changes > 0) saved.add(uid);
  };

  // Every page of rows can be read as if it were the whole table, also behind a damaged page.
  const found: { uid: number; page: number }[] = [];
  for (const [page] of reading(damaged, pagesOfRows)() as [number][]) {
    beginTableAt(damaged, page);
    for (const [uid] of uidsIn() as [number][]) found.push({ uid, page });
  }
  mended.exec('BEGIN');
  // Some pages are out of use and hold what was: the table itself comes first.
  beginTableAt(damaged, tablePage);
  for (const { uid } of found) save(uid);
  for (const { uid, page } of found) {
    if (saved.has(uid)) continue;
    beginTableAt(damaged, page);
    save(uid);
  }
  mended.exec('COMMIT');
  mended.close();
  damaged.close();
  return saved.size;
}

function beginTableAt(database: Database.Database, page: number): void {
  database.exec(`
    PRAGMA writable_schema = ON;
    UPDATE sqlite_schema SET rootpage = ${page} WHERE name = 'players';
    PRAGMA writable_schema = RESET;
  `);
}

/** A query that finds nothing where the database is damaged. */
function reading(database: Database.Database, query: string): (...values: number[]) => unknown[][] {
  let statement = database.prepare(query).raw();
  return (...values) => {
    try {
      return statement.all(...values) as unknown[][];
    } catch {
      // One that has failed would always fail.
      statement = database.prepare(query).raw();
      return [];
    }
  };
}

/** All such databases begin with the same page, and none is smaller than a new one. */
function replaceFirstPage(path: string, fresh: Buffer): void {
  const page = fresh.subarray(0, pageSize);
  // Newer pages may stand in a journal, and the file's length tells how many there are.
  page.fill(2, 18, 20).fill(0, 28, 32);
  truncateSync(path, Math.max(statSync(path).size, fresh.length));
  const file = openSync(path, 'r+');
  writeSync(file, page, 0, pageSize, 0);
  closeSync(file);
}
