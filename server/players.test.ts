/*
 * Plays against real servers with many game clients at once and checks that nothing is lost, paid
 * twice or answered out of order. Each test gets a new server and data folder, and the last ones
 * also start servers as processes of their own and end them by a signal. Totals are worked out
 * from the messages a client has received, then compared with those of a later login. The log is
 * shared, so the check that it is empty also covers the tests that ran before.
 */
import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, afterEach, beforeEach, expect, test, vi } from 'vitest';
import { tables } from '#content/tables/index';
import { Client } from '#tests/support/client';
import { fill, requestTypes } from '#tests/support/requests';
import { createServer, type RunningServer } from './createServer';

const folder = mkdtempSync(join(tmpdir(), 'players-'));
const log: string[] = [];
const children: ChildProcess[] = [];
/** Far from midnight, which would bring pushes of its own. */
const noon = new Date(2026, 2, 4, 12).getTime();
let server: RunningServer;

beforeEach(async () => {
  const dataFolder = mkdtempSync(join(folder, 'data-'));
  server = await createServer({
    port: 0,
    dataFolder,
    profile: 'mid',
    now: () => noon + performance.now(),
    log: (line) => log.push(line),
  });
});
afterEach(() => server.close());
afterAll(() => {
  for (const child of children) child.kill('SIGKILL');
  rmSync(folder, { recursive: true });
});

const many = <Value>(count: number, make: (index: number) => Value) =>
  Array.from({ length: count }, (_, i) => make(i));

const currencies = {
  100010001: 'gold',
  100010002: 'diamond',
  100010003: 'stars',
  100010004: 'brush',
} as const;

/** What a client knows to hold, from the first answers and all that was pushed since. */
function holdings(client: Client): Record<string, number> {
  // Messages carry new totals, not differences, so a later one simply replaces an earlier one.
  const held: Record<string, number> = {};
  for (const { name, body } of client.received) {
    if (name === 'C2s_Rsp_Get_self_info')
      for (const [id, field] of Object.entries(currencies)) held[id] = body.db_info[field];
    if (name === 'S2c_Sync_Currency') held[body.currency_type] = body.update_value;
    for (const { id, num } of body.bag_info ?? (name === 'S2c_Sync_goods' ? body.goods_list : []))
      held[id] = num;
  }
  // What was used up is dropped, so that an item pushed with a num of 0 equals one that a new
  // login does not mention.
  return Object.fromEntries(Object.entries(held).filter(([, num]) => num !== 0));
}

async function look(client: Client): Promise<Record<string, number>> {
  await client.ask('C2s_Get_self_info');
  await client.ask('C2s_Get_bag_info');
  return holdings(client);
}

test('a player earns, spends, claims twice, loses the socket and comes back to the same totals', async () => {
  const client = await Client.play(server.port, 'somebody');
  const before = await look(client);
  const { mails } = await client.ask('C2s_Mails');
  const { id: mail_id, attachment } = mails[0]!;
  // All three are sent before the first answer is back; the server must take them one after
  // another, so that one claim gets 0 and the others 1.
  const claims = await Promise.all(many(3, () => client.ask('C2s_Receive_mail', { mail_id })));
  expect(claims.map(({ result }) => result)).toEqual([0, 1, 1]);
  const earned = holdings(client);
  for (const { id, num } of attachment) expect(earned[id]).toBe((before[id] ?? 0) + num);

  expect((await client.ask('C2s_Upgrade_seed', { seed_id: 200010001, type: 1 })).result).toBe(0);
  const known = holdings(client);
  expect(known).not.toEqual(earned);
  // Cuts the socket without a closing handshake. The client that enters next has its own list of
  // messages, so its totals come from the server alone.
  client.socket.terminate();
  expect(await look(await Client.enter(server.port, client.pair))).toEqual(known);
});

test('200 players at once', async () => {
  const clients = await Promise.all(many(200, (index) => Client.play(server.port, `player ${index}`)));
  const names = await Promise.all(
    clients.map(async (client, index) => {
      await Promise.all(many(20, () => client.ask('C2s_Get_Staff_Info')));
      await client.ask('C2s_Change_nickname_headimgurl', { nickname: `Nr. ${index}` });
      return (await client.ask('C2s_Get_self_info')).db_info?.nickname;
    }),
  );
  expect(names).toEqual(many(200, (index) => `Nr. ${index}`));
});

/** Random but valid values for every field; ids are mostly ones that exist. */
function randomMessages(random: () => number) {
  const keys = Object.values(tables).flatMap(({ key, rows }) => rows.map((row) => (row as any)[key]));
  const ids = keys.filter(Number.isInteger);
  const pick = <Value>(values: readonly Value[]) => values[Math.floor(random() * values.length)]!;
  const draws = {
    values: {
      // Two draws in five are ids from the tables; the others are 0 to 19, -1 and the largest safe
      // integer, to reach past the ends of lists.
      int64: () => pick([pick(ids), pick(ids), Math.floor(random() * 20), -1, Number.MAX_SAFE_INTEGER]),
      string: () => pick(['', 'stars', String(pick(ids)), '云'.repeat(random() * 100)]),
      bool: () => random() < 0.5,
      double: random,
    },
    length: () => Math.floor(random() * 4),
    isLeftOut: () => random() < 0.1,
  };
  return () => {
    const type = pick(requestTypes);
    return [type.name, fill(type, draws)] as [any, any];
  };
}

test('10,000 random valid messages: each is answered in its order, and what is refused pays nothing', async () => {
  // A fixed seed gives the same 10,000 messages in each run, though which client gets which 200
  // depends on who is ready first. The product stays below 2 to the power of 53 and is thus exact,
  // and the result stays below 1, as pick needs.
  let seed = 7;
  const random = () => {
    seed = (seed * 48271) % 0x7fffffff;
    return seed / 0x7fffffff;
  };
  const next = randomMessages(random);
  await Promise.all(
    many(50, async (index) => {
      const client = await Client.play(server.port, `player ${index}`);
      await look(client);
      const sent = many(200, next);
      for (const [name, body] of sent) client.send(name, body);
      const known = await look(client);
      const answers = client.received.map(({ name }) => name).filter((name) => name.startsWith('C2s_Rsp_'));
      const expected = sent.map(([name]) => name).filter((name) => name !== 'C2s_Begin_look_ad');
      // The two answers cut off at each end belong to the calls of look before and after.
      expect(answers.slice(2, -2)).toEqual(expected.map((name) => name.replace('C2s_', 'C2s_Rsp_')));
      const refusals = client.received.filter(
        ({ name, body }) => body.result > 0 && name !== 'C2s_Rsp_Research_menu',
      );
      // Refused payments say why.
      const isReason = ({ name, body }: { name: string; body: any }) =>
        name === 'S2c_Sync_store_back' && body.result > 0;
      // A refusal must directly follow another answer. A push before it, with a name in S2c_,
      // would mean that the refused request had already changed something; pushes that only give a
      // reason are taken out first.
      const heard = client.received.filter((message) => !isReason(message));
      for (const refusal of refusals.filter((message) => !isReason(message))) {
        const before = heard[heard.indexOf(refusal) - 1]!;
        expect(before.name, `before a refused ${refusal.name}`).toMatch(/^C2s_/);
      }
      await client.leave();
      expect(await look(await Client.enter(server.port, client.pair))).toEqual(known);
    }),
  );
  expect(log).toEqual([]);
});

/** Starts the server as a process of its own, as `npm start` does. */
async function spawnServer(dataFolder: string) {
  const child = spawn(process.execPath, ['tools/run.mjs', 'server/main.ts'], {
    env: { ...process.env, PORT: '0', DATA_FOLDER: dataFolder },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  children.push(child);
  // The first output is the line that main.ts prints once the server is open; the digits between a
  // colon and a slash are the port it was given.
  const [line] = await once(child.stdout, 'data');
  return { child, port: Number(/:(\d+)\//.exec(String(line))![1]) };
}

test.each(['SIGKILL', 'SIGTERM'] as const)(
  'a server that %s ends has lost nothing that it answered',
  async (signal) => {
    const dataFolder = mkdtempSync(join(folder, 'data-'));
    const first = await spawnServer(dataFolder);
    const clients = await Promise.all(many(20, (index) => Client.play(first.port, `player ${index}`)));
    const answered = clients.map(() => 0);
    const playing = clients.map(async (client, index) => {
      // Runs until the line is lost and ask rejects. The count is noted only after its answer, so
      // answered holds what the server has confirmed.
      for (let count = 1; ; count += 1) {
        await client.ask('C2s_Change_nickname_headimgurl', { nickname: `${count}` });
        answered[index] = count;
      }
    });
    await vi.waitFor(() => expect(Math.min(...answered)).toBeGreaterThan(10), 15_000);
    first.child.kill(signal);
    // The exit is awaited because the second server opens the same folder.
    await Promise.allSettled([once(first.child, 'exit'), ...playing]);

    const second = await spawnServer(dataFolder);
    for (const [index, { pair }] of clients.entries()) {
      const client = await Client.enter(second.port, pair);
      const { db_info } = await client.ask('C2s_Get_self_info');
      // A change may be stored while its answer is lost: with 12 answered and 13 under way, 12 or
      // 13 is right, 11 is not.
      expect(Number(db_info?.nickname)).toBeGreaterThanOrEqual(answered[index]!);
    }
  },
);
