/*
 * Real servers are started on free ports and spoken to through sockets and HTTP, as a game would
 * do it. Most tests start a server, log in with Client.play or askLogin, and then check answers,
 * pushes, close codes or the stored players. The helpers share one temporary folder, the set of
 * running servers and the collected log lines, and the hooks clear these up. Tests that need a
 * certain time pass their own clock, and several change server.options while the server runs.
 */
import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import Database from 'libsql';
import { afterAll, afterEach, expect, test, vi } from 'vitest';
import { eCurrencyId } from '#content/tables/goods/ids';
import { CMD, packFrame } from '#protocol';
import { askLogin, Client, exchange, logIn } from '#tests/support/client';
import { storedPlayers } from '#tests/support/server';
import { checkSettings } from './checkSettings';
import { createServer, type RunningServer } from './createServer';
import type { ServerOptions } from './options';

const folder = mkdtempSync(join(tmpdir(), 'server-'));
const running = new Set<RunningServer>();
const log: string[] = [];

/**
 * Port 0 lets the system choose a free port, so servers don't collide. The given settings come
 * last and win: a test that restarts a server passes the old dataFolder in place of the new empty
 * one.
 */
async function start(settings: Partial<ServerOptions> = {}): Promise<RunningServer> {
  const dataFolder = mkdtempSync(join(folder, 'data-'));
  const server = await createServer({ port: 0, dataFolder, log: (line) => log.push(line), ...settings });
  running.add(server);
  return server;
}

async function stop(server: RunningServer): Promise<void> {
  // Taken out first, so that the clean-up after the test doesn't close the server a second time.
  running.delete(server);
  await server.close();
}

afterEach(async () => {
  // Real timers return before the servers are closed, so that closing doesn't depend on a clock
  // that stands still.
  vi.useRealTimers();
  for (const server of running) await stop(server);
  // Emptied in place, because the servers' log function adds to this very array.
  log.length = 0;
});
afterAll(() => rmSync(folder, { recursive: true }));

test('refused logins get a code and a closed socket', async () => {
  const server = await start();
  const refusals = [
    await askLogin(server.port, { pass: '101' }),
    await askLogin(server.port, { server: 'nowhere' }),
    await askLogin(server.port, { user: '' }),
    await askLogin(server.port, { user: 'x'.repeat(129) }),
    await askLogin(server.port, { channel: 5 as any }),
    await exchange(server.port, 'no login'),
    await exchange(server.port, ''),
  ];
  // The options are read at each login, so a running server can be closed this way.
  server.options.closed = true;
  refusals.push(await askLogin(server.port));
  for (const answer of refusals) expect(answer).toMatch(/^[45]\d\d$/);
  // A refused login must not leave an account behind.
  expect(storedPlayers(server.options.dataFolder)).toEqual([]);
});

test('a user keeps the account, and each login opens the game for a day, over restarts', async () => {
  // The server asks for the time through a closure, so raising this variable later moves its
  // clock.
  let time = Date.now();
  const first = await start({ now: () => time });
  const pair = await logIn(first.port, 'x'.repeat(128));
  const other = await logIn(first.port, 'other');
  const again = await logIn(first.port, 'x'.repeat(128));
  // The same user gets the same uid but a new subid with each login, and another user gets another
  // uid.
  expect([again.uid === pair.uid, again.subid === pair.subid, other.uid === pair.uid]).toEqual([
    true,
    false,
    false,
  ]);
  const { dataFolder } = first.options;
  await stop(first);

  const stored = storedPlayers(dataFolder);
  expect(stored).toHaveLength(2);
  // The subid lets a player in, so it must not stand readable in the stored text.
  for (const text of stored) expect(text).not.toContain(pair.subid);

  const { port } = await start({ dataFolder, now: () => time });
  // Both logins of the one user are still good after the restart: the second didn't replace the
  // first.
  for (const valid of [pair, again]) await (await Client.enter(port, valid)).leave();
  // A subid of somebody else, and uids that are negative, unknown or zero.
  for (const wrong of [
    { ...pair, subid: other.subid },
    { uid: '-1', subid: '' },
    { ...pair, uid: '99' },
    { ...pair, uid: '0' },
  ]) {
    // The lookahead demands a refusal whose text doesn't contain Fail anywhere.
    await expect(Client.enter(port, wrong)).rejects.toThrow(/refused: (?!.*Fail)/);
  }
  // With a whole day gone by, the pair that was good a moment ago is refused.
  time += 24 * 60 * 60 * 1000;
  await expect(Client.enter(port, pair)).rejects.toThrow('refused');
});

test('a refused handshake closes the socket', async () => {
  const { port } = await start();
  expect(await exchange(port, 'LTE=@#:1')).not.toContain('Fail');
});

test('every request is answered once, in the order of arrival', async () => {
  const { port } = await start();
  const client = await Client.play(port, 'somebody');
  const requests = [
    'C2s_Heartbeat',
    'C2s_Get_self_info',
    'C2s_Get_Staff_Info',
    'C2s_Get_Map_OutDoor_info',
    'C2s_Task_Get_Info',
    'C2s_GM_gold',
    'C2s_Begin_look_ad',
    'C2s_Heartbeat',
    'C2s_Get_bag_info',
    'C2s_Mails',
  ] as const;
  // 100 requests go out without waiting for an answer, so they pile up at the server and their
  // order is put to the test.
  for (let round = 0; round < 10; round += 1) for (const name of requests) client.send(name);
  // This one is sent last. As answers keep the order of arrival, all the others are there once it
  // is answered.
  const { time } = await client.ask('C2s_Heartbeat');
  expect(Math.abs(time - Date.now() / 1000)).toBeLessThan(2);
  expect(Number.isInteger(time)).toBe(true);
  // An answer has the number after its request's, and CMD also leads from numbers to names.
  // C2s_Begin_look_ad is left out, as no answer to it is expected. That makes 9 names in 10
  // rounds, and 91 answers with the last heartbeat.
  const answered = requests.filter((name) => name !== 'C2s_Begin_look_ad').map((name) => CMD[CMD[name] + 1]);
  // Pushes begin with S2c_ and may come in between, so they are left out of the comparison.
  const answers = client.received.map(({ name }) => name).filter((name) => name.startsWith('C2s_'));
  expect(answers).toEqual([...Array(10).fill(answered).flat(), 'C2s_Rsp_Heartbeat']);
});

test('a server that is closed or too new for a game lets nobody in, whoever played before', async () => {
  const { port, options } = await start();
  const playing = await Client.play(port, 'somebody');
  // Enters with the pair from the first login, so this tests the handshake, and askLogin below the
  // login itself.
  const comeBack = () => Client.enter(port, playing.pair);
  options.closed = true;
  await expect(comeBack()).rejects.toThrow('503');
  options.closed = false;
  options.minClientVersion = '1.0.1';
  await expect(comeBack()).rejects.toThrow('426');
  expect(await askLogin(port)).toBe('426');
  // 1.0.10 is newer than 1.0.1, so the login gets past the version check.
  expect(await askLogin(port, { ver: '1.0.10' })).toMatch(/^200/);
  // Whoever is already playing stays connected, although a new handshake would be refused.
  await playing.ask('C2s_Heartbeat');
  options.minClientVersion = '1.0.0';
  await (await comeBack()).ask('C2s_Heartbeat');
});

test('new players need room on the disk, known ones come in', async () => {
  const { port, options } = await start();
  await Client.play(port, 'known');
  // No disk has this much room, so from here on there is no space for a new account.
  options.reservedSpace = Number.POSITIVE_INFINITY;
  expect(await askLogin(port, { user: 'new' })).toBe('507');
  await Client.play(port, 'known');
  // The refused player wasn't stored, and the known one wasn't stored twice.
  expect(storedPlayers(options.dataFolder)).toHaveLength(1);
});

test('a folder belongs to one server, until it closes or is killed', async () => {
  // Longer than the path of a socket can be.
  const dataFolder = join(folder, 'x'.repeat(100));
  const first = await start({ dataFolder });
  // The message names the folder, so that whoever runs the server can see which one is taken.
  await expect(start({ dataFolder })).rejects.toThrow(dataFolder);
  // The check of the settings finds the same conflict without starting a server, and has nothing
  // to report once the first server has closed.
  expect(await checkSettings({ PORT: '0', DATA_FOLDER: dataFolder })).toContain(dataFolder);
  await stop(first);
  expect(await checkSettings({ PORT: '0', DATA_FOLDER: dataFolder })).toBeUndefined();
  await start({ dataFolder });
});

test('an account plays on one socket: the older one is told and closed', async () => {
  const { port } = await start();
  const older = await Client.play(port, 'somebody');
  const newer = await Client.play(port, 'somebody');
  await older.closed;
  // The list is compared whole: the older socket hears of the shutdown and of nothing else before
  // it closes.
  expect(older.received.map(({ name }) => name)).toEqual(['S2c_Server_shutdown']);
  expect((await newer.ask('C2s_Get_self_info')).db_info?.id).toBe(Number(newer.pair.uid));
});

test('an announcement reaches everybody in the game', async () => {
  const { port, announce } = await start();
  const clients = [await Client.play(port, 'one'), await Client.play(port, 'other')];
  announce('灯会开始了');
  for (const client of clients) {
    expect(await client.arrival('S2c_Server_notice')).toMatchObject({ what: '灯会开始了', num: 1 });
  }
});

/**
 * Repeats a group of bytes: 34 times 8 makes a body of 272 bytes.
 */
const many = (times: number, bytes: number[]): number[] => Array(times).fill(bytes).flat();

test('malformed and oversized frames are dropped, and the player plays on', async () => {
  const { port } = await start();
  const client = await Client.play(port, 'somebody');
  const { socket } = client;
  // Different ways to be wrong: no content at all, the types 0 and 999, a heartbeat with a body of
  // 66,560 bytes, and a small body that holds a great many list entries.
  const frames = [
    new Uint8Array(),
    new Uint8Array([0, 9, 8]),
    new Uint8Array([255, 255, 8, 47]),
    packFrame({ type: 0 }, new Uint8Array()),
    packFrame({ type: 999 }, new Uint8Array()),
    packFrame({ type: CMD.C2s_Use_gift_code }, new Uint8Array([10, 200])),
    packFrame({ type: CMD.C2s_Heartbeat }, new Uint8Array(65 * 1024)),
    // 102 empty entries, in short lists inside another.
    packFrame({ type: CMD.C2s_Npc_factory }, new Uint8Array(many(34, [10, 6, 18, 0, 18, 0, 18, 0]))),
  ];
  for (const frame of frames) socket.send(frame);
  // A text message, where the game's frames are binary.
  socket.send('200 OK');
  await client.ask('C2s_Heartbeat');
  // The single message is the answer to the heartbeat, so none of the bad frames was answered.
  expect(client.received).toHaveLength(1);
  // One complaint is enough.
  expect(log).toEqual([expect.stringContaining('frame dropped')]);
});

test('a socket that floods the server ends at once', async () => {
  const { port } = await start();
  const calm = await Client.play(port, 'calm');
  // Pings are handled apart from messages in a WebSocket, so a limit on messages alone wouldn't
  // stop the second flood.
  for (const flood of ['send', 'ping'] as const) {
    const wild = await Client.play(port, 'wild');
    for (let count = 0; count < 1000; count += 1)
      if (flood === 'ping') wild.socket.ping();
      else wild.send('C2s_Heartbeat');
    // 1006 stands for a connection that ended without a close frame: the server cuts it off and
    // doesn't wait for a farewell.
    expect(await wild.closed).toBe(1006);
  }
  const crumbling = await Client.play(port, 'crumbling');
  // With fin false the message is never finished. The pieces are empty, so a limit on size
  // wouldn't notice them, and the server has to count them. It closes with 1008, the code for a
  // breach of policy.
  for (let count = 0; count < 100; count += 1) crumbling.socket.send('', { fin: false });
  expect(await crumbling.closed).toBe(1008);
  // A player on another socket is still served after all three floods.
  await calm.ask('C2s_Heartbeat');
});

test('a device that wakes up does not throw out the one that took its place', async () => {
  const { port } = await start();
  const old = await Client.play(port, 'somebody');
  const current = await Client.play(port, 'somebody');
  await old.arrival('S2c_Server_shutdown');
  // The old pair was good until the newer login took over. Without this refusal, two devices that
  // reconnect by themselves would throw each other out in turns.
  await expect(Client.enter(port, old.pair)).rejects.toThrow('409');
  // The one that plays may lose its line, and whoever logs in anew means it.
  const back = await Client.enter(port, current.pair);
  await back.ask('C2s_Heartbeat');
  // A new login wins even over the player who is there, unlike the handshake with an old pair.
  await (await Client.play(port, 'somebody')).ask('C2s_Heartbeat');
  await back.closed;
});

test('what is left of a broken socket changes nothing unheard on the next one', async () => {
  const { port } = await start({ development: true, profile: 'full' });
  const lost = await Client.play(port, 'somebody');
  // Far more requests than are answered before the line breaks: the test waits for the first
  // answer only, so others may still be under way at the server.
  for (let count = 0; count < 250; count += 1)
    lost.send('C2s_Add_goods', { goods: [{ id: eCurrencyId.Gold, num: 1 }] });
  await lost.arrival('C2s_Rsp_Add_goods');
  lost.socket.terminate();
  const back = await Client.enter(port, lost.pair);
  const gold = async () => (await back.ask('C2s_Get_self_info')).db_info!.gold;
  // What the new socket was told first. Gold added later by a left-over request would make the
  // player's own count wrong without notice.
  const told = await gold();
  // Time for left-over requests to be carried out, if the server still did so.
  await sleep(300);
  expect(await gold()).toBe(told);
});

test('players hear unasked of what happens while they are there', async () => {
  // Months count from 0, so this is 31 March, two seconds before midnight in local time. Five
  // seconds later it is 1 April, 00:00:03.
  let time = new Date(2026, 2, 31, 23, 59, 58).getTime();
  const { port } = await start({ now: () => time });
  const client = await Client.play(port, 'somebody');
  await client.ask('C2s_Get_activity_list');
  // Makes sure that the update awaited below comes from the change of day and wasn't there before.
  expect(client.received.map(({ name }) => name)).not.toContain('S2c_Activity_state_update');
  time += 5000;
  const { activity } = await client.arrival('S2c_Activity_state_update');
  // The start is midnight itself, in seconds, and not the moment at which the server noticed the
  // new day.
  expect(activity.begintime).toBe(new Date(2026, 3, 1).getTime() / 1000);
});

test('the mini-games are served to whoever is logged in, and pay on the game socket', async () => {
  let time = Date.now();
  const { port } = await start({ now: () => time, profile: 'mid' });
  const client = await Client.play(port, 'somebody');
  const { uid: pid, subid } = client.pair;
  // Request and answer are JSON in base64. A refusal gives back the bare HTTP status, which is why
  // the results below are compared with a number or with an object.
  const ask = async (cmd: string, args: object): Promise<any> => {
    const body = Buffer.from(JSON.stringify({ cmd, args })).toString('base64');
    const answer = await fetch(`http://127.0.0.1:${port}/minigame.action`, { method: 'POST', body });
    return answer.ok ? JSON.parse(Buffer.from(await answer.text(), 'base64').toString()) : answer.status;
  };
  // Without the subid, or with the uid of somebody else, the request is turned away before any
  // game begins.
  expect(await ask('minigame_start', { pid, eType: 3, play_type: 1 })).toBe(403);
  expect(await ask('minigame_start', { pid: '99', subid, eType: 3, play_type: 1 })).toBe(403);
  const { info } = await ask('minigame_start', { pid, subid, eType: 3, play_type: 1, trans_id: '' });
  expect(info).toEqual({ id: 3, normalPlayTime: 1, adPlayTime: 0 });
  // The server's clock moves on by half a minute, so the result arrives after a game that took 30
  // seconds.
  time += 30_000;
  const result = { pid, subid, scores: [0, 1, 0, 0], rank_score: 400, trans_id: '' };
  const [gold, diamonds] = (await ask('minigame_match3_result', result)).reward;
  // The reward is in the HTTP answer, and each of its currencies is also announced on the game
  // socket: gold first, diamonds as the second message of that name.
  expect(await client.arrival('S2c_Sync_Currency')).toMatchObject({ change_value: gold.count });
  expect(await client.arrival('S2c_Sync_Currency', 2)).toMatchObject({ change_value: diamonds.count });

  await client.leave();
  // The pair is still accepted after the player has left, so this is no 403 but an answer with a
  // result code of its own.
  expect(await ask('minigame_reward_again', { pid, subid, trans_id: '' })).toMatchObject({ result: 10 });
});

test('only a socket that was silent for five minutes is dropped', async () => {
  // Set before the server starts, so that its timers are the false ones. Only these two functions
  // are replaced: sockets and the date go on as usual.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const { port } = await start();
  const client = await Client.play(port, 'somebody');
  // Three times four minutes make twelve in all, well over the limit, but each heartbeat begins
  // the silence anew.
  for (let hidden = 0; hidden < 3; hidden += 1) {
    vi.advanceTimersByTime(4 * 60 * 1000);
    await client.ask('C2s_Heartbeat');
  }
  vi.advanceTimersByTime(5 * 60 * 1000);
  await client.closed;
});

// The first text breaks off and can't be parsed. The second is valid JSON, but its account is
// empty, so parsing alone doesn't find the damage.
test.each(['{"sessions":[],"account":{"version":', '{"sessions":[],"account":{}}'])(
  'a damaged account (%s) is set aside and reported, and the player starts anew',
  async (damaged) => {
    const first = await start();
    const client = await Client.play(first.port, 'somebody');
    await client.ask('C2s_Change_nickname_headimgurl', { nickname: '小云' });
    // The server has to be closed before the database is changed by hand, as the folder belongs to
    // it until then.
    await stop(first);

    const { dataFolder } = first.options;
    const database = new Database(join(dataFolder, 'players.db'));
    database.prepare('UPDATE players SET content = ? WHERE uid > 0').run(damaged);
    database.close();

    const { port } = await start({ dataFolder });
    // The old pair doesn't open a new account unasked. Only the login that follows does, and its
    // empty nickname shows that nothing was carried over.
    await expect(Client.enter(port, client.pair)).rejects.toThrow('refused');
    const anew = await Client.play(port, 'somebody');
    expect((await anew.ask('C2s_Get_self_info')).db_info?.nickname).toBe('');
    // Just one file is set aside, although the player tried to come in twice.
    const [aside, ...others] = readdirSync(dataFolder).filter((file) => file.includes('damaged')) as [string];
    expect(others).toEqual([]);
    // The text is kept unchanged, so that somebody can still try to rescue the account from it.
    expect(readFileSync(join(dataFolder, aside), 'utf8')).toBe(damaged);
    expect(log.join()).toContain(aside);
  },
);

test('what can not be stored is not answered', async () => {
  const { port, options } = await start();
  const client = await Client.play(port, 'somebody');
  // Takes the storage away under the running server, so that the next change can't be written.
  rmSync(options.dataFolder, { recursive: true });
  // The socket closes in place of an answer: the player is never told of a change that would be
  // gone after a restart.
  await expect(client.ask('C2s_Change_nickname_headimgurl', { nickname: '小云' })).rejects.toThrow('closed');
});
