/*
 * Runs a real server on a temporary data folder, disturbs its database or files from outside, and
 * checks through game clients what has survived. The tests share the data folder, the server and
 * the log, which are set anew before each of them. A restart reads the data folder of that moment,
 * so a test that moves to other files changes the variable first and then starts. The last test
 * opens a Storage of its own instead, to damage single rows.
 */
import {
  closeSync,
  mkdirSync,
  mkdtempSync,
  openSync,
  readdirSync,
  rmdirSync,
  rmSync,
  statSync,
  truncateSync,
  writeFileSync,
  writeSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import Database from 'libsql';
import { afterAll, afterEach, beforeEach, expect, test } from 'vitest';
import { Client, logIn } from '#tests/support/client';
import { storedPlayers } from '#tests/support/server';
import { createServer, type RunningServer } from './createServer';
import { Storage } from './shell/storage';

const folder = mkdtempSync(join(tmpdir(), 'storage-'));
let dataFolder: string;
let server: RunningServer;
let log: string[];

async function start(): Promise<void> {
  // Port 0 lets the system choose, so the port has to be read from the server again after a
  // restart. When this fails, the variable still holds the server before.
  server = await createServer({ port: 0, dataFolder, profile: 'mid', log: (line) => log.push(line) });
}

/** What somebody does to the database by hand. */
function byHand<Result>(work: (database: Database.Database) => Result): Result {
  // A second connection beside the server's own. It is closed even when the work throws, so that
  // no lock stays behind.
  const database = new Database(join(dataFolder, 'players.db'));
  try {
    return work(database);
  } finally {
    database.close();
  }
}

const rename = (player: Client, nickname: string) =>
  player.ask('C2s_Change_nickname_headimgurl', { nickname });
const nameOf = async (player: Client) => (await player.ask('C2s_Get_self_info')).db_info?.nickname;
const useCode = async (player: Client, code: string) =>
  (await player.ask('C2s_Use_gift_code', { code })).result;
const namesOnBoard = async (player: Client) =>
  (await player.ask('C2s_Get_rank')).rank_datas.map(({ nickname }) => nickname);

beforeEach(async () => {
  log = [];
  dataFolder = mkdtempSync(join(folder, 'data-'));
  await start();
});
afterEach(() => server.close());
afterAll(() => rmSync(folder, { recursive: true }));

test('after a commit that failed all is as it is stored: accounts, what they share, and new numbers', async () => {
  const [one, other] = [await Client.play(server.port, 'one'), await Client.play(server.port, 'other')];
  await rename(one, 'stored');
  await one.leave();
  const playing = await Client.enter(server.port, one.pair);
  // Storing a row is a REPLACE, which fires this trigger as well: from here on each commit with a
  // row fails and is rolled back.
  byHand((database) =>
    database.exec(
      `CREATE TRIGGER full BEFORE INSERT ON players BEGIN SELECT RAISE(ABORT, 'the disk is full'); END`,
    ),
  );
  // Sent without waiting for an answer, as the new name can't be stored.
  playing.send('C2s_Change_nickname_headimgurl', { nickname: 'not stored' });
  // A letter for a single player.
  await expect(useCode(playing, 'GRANDPASLETTER')).rejects.toThrow('closed');
  // A new player needs a row, so the login fails along with the commit.
  await expect(logIn(server.port, 'newcomer')).rejects.toThrow('refused');
  expect(log.join()).toContain('the disk is full');
  byHand((database) => database.exec('DROP TRIGGER full'));

  const back = await Client.enter(server.port, other.pair);
  // The same code still works for the other player: the use that failed hasn't counted.
  expect(await useCode(back, 'GRANDPASLETTER')).toBe(0);
  const board = await namesOnBoard(back);
  expect([board.includes('stored'), board.includes('not stored')]).toEqual([true, false]);
  expect(await nameOf(await Client.enter(server.port, one.pair))).toBe('stored');
  const newcomers = [await Client.play(server.port, 'somebody'), await Client.play(server.port, 'newcomer')];
  // Two new players after the failed login must not end up with the same number.
  expect(newcomers[0]!.pair.uid).not.toBe(newcomers[1]!.pair.uid);
});

test('whoever holds the database by hand holds up the answers, but not the server', async () => {
  const player = await Client.play(server.port, 'somebody');
  const database = new Database(join(dataFolder, 'players.db'));
  // Takes the write lock, so that the server's commit has to wait; it would give up after 10
  // seconds.
  database.exec('BEGIN IMMEDIATE');
  const renamed = rename(player, 'patient');
  // These requests are answered meanwhile, because the commit waits in a thread of its own.
  for (let count = 0; count < 20; count += 1) await fetch(`http://127.0.0.1:${server.port}/`);
  // The player must not hear of a change before it is on the disk.
  expect(player.received).toEqual([]);
  database.exec('ROLLBACK');
  database.close();
  await renamed;
});

/** Puts everything into another folder's files, as earlier servers did. */
function writeFormerFiles(folder: string): void {
  mkdirSync(join(folder, 'accounts'));
  const rows = byHand((database) =>
    database.prepare('SELECT uid, user, content FROM players').all(),
  ) as any[];
  // Number 0 holds what all players share and becomes world.json; a player 12 with the user "ab"
  // would become accounts/12-ab.json.
  for (const { uid, user, content } of rows)
    writeFileSync(join(folder, uid ? `accounts/${uid}-${user}.json` : 'world.json'), content);
}

test('an earlier server’s files are taken over as a whole and once: what it changes later is not read', async () => {
  const { port } = server;
  const [one, other] = [await Client.play(port, 'one'), await Client.play(port, 'other')];
  for (const player of [one, other]) {
    await rename(player, player === one ? 'one' : 'other');
    await Client.enter(port, player.pair);
  }
  await server.close();
  const former = mkdtempSync(join(folder, 'former-'));
  // Still reads the database of the old data folder, so the variable may change only after this.
  writeFormerFiles(former);
  dataFolder = former;
  const accounts = join(former, 'accounts');
  const fileOf = ({ pair }: Client) =>
    join(accounts, readdirSync(accounts).find((name) => name.startsWith(pair.uid))!);
  // Of two files of the same user the last one counts.
  writeFileSync(fileOf(one).replace(one.pair.uid, '10000'), 'older');
  // A folder with the name of an account file can't be read as a file, which makes the takeover
  // fail midway.
  const unreadable = join(accounts, `99999-${'0'.repeat(32)}.json`);
  mkdirSync(unreadable);
  await expect(start()).rejects.toThrow('taken over');
  // Not even the readable accounts are stored: a part of them would look like a finished takeover
  // at the next start.
  expect(storedPlayers(dataFolder)).toEqual([]);
  rmdirSync(unreadable);

  await start();
  // By now there is a database without rows, so the start reports it as empty, and takes over the
  // files all the same.
  expect(log.join()).toContain('nobody is stored');
  // Databases of earlier versions have one more column.
  byHand((database) => database.exec('ALTER TABLE players ADD file TEXT'));
  const back = await Client.enter(server.port, one.pair);
  expect(await namesOnBoard(back)).toEqual(expect.arrayContaining(['one', 'other']));
  await rename(back, 'database');
  const young = await Client.play(server.port, 'young');
  await rename(young, 'young');
  await server.close();
  // From now on the database counts. If these texts were read, the names below would be lost.
  for (const player of [one, other]) writeFileSync(fileOf(player), 'newer');
  // The number of a stored player with another user: taking this file over would clash with that
  // player's row.
  writeFileSync(join(accounts, `${young.pair.uid}-${'0'.repeat(32)}.json`), 'newer');

  await start();
  const players = await Promise.all([one, other, young].map(({ pair }) => Client.enter(server.port, pair)));
  // The first name was changed after the takeover, the second comes from the files, and the third
  // was never in them.
  expect(await Promise.all(players.map(nameOf))).toEqual(['database', 'other', 'young']);
  expect(storedPlayers(dataFolder)).toHaveLength(3);
});

test('of a damaged database all are saved who can be read; without any the server does not open', async () => {
  const { pair } = await Client.play(server.port, 'somebody');
  const damaged = mkdtempSync(join(folder, 'damaged-'));
  const path = join(damaged, 'players.db');
  byHand((database) => {
    database.exec('ALTER TABLE players ADD file TEXT');
    // The condition skips row 0, which belongs to no single player.
    const { content } = database.prepare('SELECT content FROM players WHERE uid > 0').get() as any;
    const add = database.prepare('INSERT INTO players (uid, user, content) VALUES (?, ?, ?)');
    // Adds 300 players, so that the file has many pages and half of it still holds a good number
    // of them.
    for (let uid = 20_000; uid < 20_300; uid += 1) add.run(uid, `${uid}`, content);
    // Writes a compact copy into one file, including what is still in the write-ahead log, while
    // the server runs.
    database.prepare('VACUUM INTO ?').run(path);
  });
  await server.close();
  // Cuts off the second half, as a copy that broke off would be.
  truncateSync(path, statSync(path).size / 2);

  dataFolder = damaged;
  await start();
  await (await Client.enter(server.port, pair)).ask('C2s_Heartbeat');
  expect(storedPlayers(damaged).length).toBeGreaterThan(100);
  expect(log.join()).toContain(`${path}.damaged-`);

  const foreign = mkdtempSync(join(folder, 'foreign-'));
  writeFileSync(join(foreign, 'players.db'), 'no database');
  // Calls createServer directly, so the running server stays in the variable for afterEach. The
  // message has to name the folder.
  await expect(createServer({ port: 0, dataFolder: foreign })).rejects.toThrow(foreign);
  // The foreign file stays where it is, with nothing set aside and no files added.
  expect(readdirSync(foreign)).toEqual(['players.db']);
});

test('a player who is damaged while the server runs harms no other', async () => {
  const path = mkdtempSync(join(folder, 'rows-'));
  const storage = new Storage(path, () => {});
  // Long enough that a row fills several pages, and damage at the end of the file stays within one
  // player.
  const content = 'x'.repeat(20_000);
  await storage.commit([1, 2, 3].map((uid) => ({ uid, user: `${uid}`, content })));
  // Closing moves everything from the write-ahead log into players.db, where the bytes are
  // overwritten below.
  await storage.close();

  // Opened before the damage, so that the checks at the start can't find it.
  const reopened = new Storage(path, () => {});
  // Writing in place keeps the same file; a replaced one would be refused before any row is read.
  const file = openSync(join(path, 'players.db'), 'r+');
  // The last pages are the last player's.
  writeSync(file, Buffer.alloc(8192, 0xff), 0, 8192, statSync(join(path, 'players.db')).size - 8192);
  closeSync(file);
  expect(() => reopened.read(3)).toThrow('malformed');
  // The failed read before must not spoil this one, which is why each read prepares a new
  // statement.
  expect(reopened.read(2)).toBe(content);
  const database = new Database(join(path, 'players.db'));
  database.exec("UPDATE players SET content = CAST(x'41ff' AS TEXT) WHERE uid = 1");
  database.close();
  // Byte 41 is "A", and ff is no valid UTF-8, so it becomes the replacement character instead of
  // ending the process.
  expect(reopened.read(1)).toBe('A\ufffd');
  await reopened.close();
});
