import {
  closeSync,
  copyFileSync,
  existsSync,
  fstatSync,
  ftruncateSync,
  openSync,
  readFileSync,
  readSync,
  renameSync,
  rmSync,
  writeSync,
} from 'node:fs';
import Database from 'libsql';

/** Fails unless all is well. */
const check = `
  CREATE TEMP TABLE problems (problem CHECK (problem = 'ok'));
  INSERT INTO problems SELECT integrity_check FROM pragma_integrity_check(1);
`;
const damages = ['SQLITE_CORRUPT', 'SQLITE_NOTADB', 'SQLITE_CONSTRAINT_CHECK'];

// How SQLite's files are made: of pages, the first of which says what the others are for.
const pageSize = 4096;
/** Where the table begins. */
const tablePage = 2;
const fewestPages = 3;
/** In the first page: whether a journal may hold newer pages, and the number of pages. */
const journalAt = 18;
const pageCountAt = 28;
/** With this byte begins a page of rows. */
const rowsFollow = 13;

/** Where the database is damaged, a new one takes its place, with all rows that can still be read. */
export function mendDatabase(path: string, table: string, log: (line: string) => void): void {
  if (!existsSync(path) || isWhole(path)) return;
  const [copy, mended, aside] = [`${path}.copy`, `${path}.mended`, `${path}.damaged-${Date.now()}`];
  // An earlier try may have been killed on its way.
  for (const end of ['', '-wal', '-journal'])
    for (const file of [copy, mended]) rmSync(file + end, { force: true });
  // What is new stands in the journal at first.
  const ends = ['', '-wal'].filter((end) => existsSync(path + end));
  for (const end of ends) copyFileSync(path + end, copy + end);
  const count = rescue(copy, mended, table);
  rmSync(copy);
  if (count === 0) {
    rmSync(mended);
    throw new Error('it is damaged, and nothing in it can be read');
  }
  for (const end of ends) copyFileSync(path + end, aside + end);
  rmSync(`${path}-wal`, { force: true });
  renameSync(mended, path);
  log(`${path} was damaged, and is kept as ${aside}. What could be read of it goes on: ${count} rows`);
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
  mended.exec(table);
  // All such databases begin with the same page.
  replaceFirstPage(path, readFileSync(to).subarray(0, pageSize));
  const damaged = new Database(path);
  damaged.exec('PRAGMA journal_mode = OFF; PRAGMA synchronous = OFF');
  const read = damaged.prepare('SELECT uid, user, content, file FROM players WHERE uid = ?').raw();
  const add = mended.prepare('INSERT INTO players VALUES (?, ?, ?, ?)');
  const saved = new Set<number>();
  mended.exec('BEGIN');
  // What lies behind a damaged page is found by reading every page of rows as if it were the whole table.
  for (const page of [tablePage, ...pagesOfRows(path)]) {
    damaged.exec(`
      PRAGMA writable_schema = ON;
      UPDATE sqlite_schema SET rootpage = ${page} WHERE name = 'players';
      PRAGMA writable_schema = RESET;
    `);
    for (const uid of uidsIn(damaged)) {
      if (saved.has(uid)) continue;
      try {
        add.run(...(read.get(uid) as unknown[]));
        saved.add(uid);
      } catch {
        // The rest of the row was in a damaged page.
      }
    }
  }
  mended.exec('COMMIT');
  mended.close();
  damaged.close();
  return saved.size;
}

function replaceFirstPage(path: string, page: Buffer): void {
  const file = openSync(path, 'r+');
  const count = Math.max(fewestPages, Math.ceil(fstatSync(file).size / pageSize));
  ftruncateSync(file, count * pageSize);
  page.writeUInt32BE(count, pageCountAt);
  page.fill(2, journalAt, journalAt + 2);
  writeSync(file, page, 0, pageSize, 0);
  closeSync(file);
}

function pagesOfRows(path: string): number[] {
  const file = openSync(path, 'r');
  const begin = Buffer.alloc(1);
  const pages: number[] = [];
  for (let page = tablePage; readSync(file, begin, 0, 1, (page - 1) * pageSize) > 0; page += 1) {
    if (begin[0] === rowsFollow) pages.push(page);
  }
  closeSync(file);
  return pages;
}

/** The players in the table from both its ends, as far as it can be read. */
function uidsIn(database: Database.Database): number[] {
  const uids: number[] = [];
  for (const order of ['ASC', 'DESC']) {
    try {
      const rows = database.prepare(`SELECT uid FROM players NOT INDEXED ORDER BY uid ${order}`).iterate();
      for (const { uid } of rows as Iterable<{ uid: number }>) uids.push(uid);
    } catch {
      // Here the damage begins.
    }
  }
  return uids;
}
