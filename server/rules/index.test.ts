/*
 * Sends whole requests through handle and checks what holds for the server at large: the order of
 * messages, refusals, accounts that survive storage, and one owner for each command. The tests
 * walk the command table and the three profiles, so a newly added command is covered without a
 * test of its own.
 */
import { expect, test } from 'vitest';
import { CMD, gameProtos } from '#protocol';
import { fill, requestTypes } from '#tests/support/requests';
import { createAccount, handle, type Profile } from '.';
import { TestGame } from './fixture';
import { collect } from './registry';
import type { RequestName } from './subject';
import { subjects } from './subjects';

/**
 * The same pairing that handle uses: an answer's number is one above its request's. Pushes and the
 * numeric keys of the enum's reverse mapping are compared with themselves plus one, and so drop
 * out.
 */
const requestNames = Object.keys(CMD).filter(
  (name) => CMD[name.replace('C2s_', 'C2s_Rsp_') as keyof typeof CMD] === CMD[name as keyof typeof CMD] + 1,
) as RequestName[];

const profiles: Profile[] = ['new', 'mid', 'full'];

test('every request of a client has one answer, last, and after its pushes', () => {
  // Without a lower bound, an empty list would let the loops below pass without checking anything.
  expect(requestNames.length).toBeGreaterThan(100);
  for (const profile of profiles) {
    const game = new TestGame(profile);
    for (const name of requestNames) {
      // 0 and 1 have no message type: the shell drops such frames.
      if (!(name in gameProtos)) continue;
      // The empty body also tries rules with missing fields. handle turns a crash into an ordinary
      // refusal after reporting it, so the message checks alone wouldn't reveal one.
      game.ask(name, {} as never);
      const commands = game.messages.map(({ cmd }) => cmd);
      // pop takes the answer off, which leaves only the pushes for the next check.
      expect(commands.pop()).toBe(CMD[name] + 1);
      expect(commands.every((cmd) => CMD[cmd]!.startsWith('S2c_'))).toBe(true);
    }
    expect(game.problems).toEqual([]);
  }
});

test('a text that is the name of something built in is a text like any other', () => {
  const builtIn = [Object, Object.prototype, Function.prototype];
  const properties = () => builtIn.map((each) => Object.getOwnPropertyNames(each));
  // A text used as a key on a plain object could reach these shared prototypes, so their property
  // names are compared before and after.
  const before = properties();
  const game = new TestGame('full');
  for (const text of ['__proto__', 'constructor', 'toString']) {
    const values = { int64: () => 1, string: () => text, bool: () => true, double: () => 1 };
    for (const type of requestTypes) {
      const cmd = CMD[type.name as keyof typeof CMD];
      handle(game.account, { cmd, body: fill(type, { values }) }, game.env);
    }
  }
  expect(properties()).toEqual(before);
  expect(game.problems).toEqual([]);
});

test('the end of an order tells what the piggy bank holds, also when it is refused', () => {
  const game = new TestGame();
  game.account.guests.piggyBank = 70;
  const answer = game.ask('C2s_Guest_Order_Over', { hid: 'unknown' });
  expect(answer).toMatchObject({ result: 1, hid: 'unknown', piggy_bank: 70 });
});

test('what is no request has no answer', () => {
  const { account, env } = new TestGame();
  // The first three have no answer numbered one above them, and 0.5 names no command at all.
  for (const cmd of [CMD.C2s_Begin_look_ad, CMD.C2s_Rsp_Mails, CMD.S2c_Sync_goods, 242, -1, 0.5]) {
    expect(handle(account, { cmd, body: {} }, env)).toEqual([]);
  }
});

test('an account is plain JSON', () => {
  for (const profile of profiles) {
    const { identity, env } = new TestGame();
    const account = createAccount(identity, env, profile);
    // A refused request is undone from JSON, so a Map or NaN in the account would come back
    // changed.
    expect(JSON.parse(JSON.stringify(account))).toEqual(account);
  }
});

test('an account stored before a subject existed gets its section at the next login', () => {
  const game = new TestGame();
  const stored = JSON.parse(JSON.stringify(game.account));
  delete stored.mail;
  stored.player.gold = 7;
  const again = new TestGame('full', {}, stored);
  // Gold of 7 shows that the stored account was kept, not made anew from the 'full' profile.
  expect(again.account.player.gold).toBe(7);
  expect(again.ask('C2s_Mails').mails).toHaveLength(1);
});

test('two subjects can not rule the same command', () => {
  const greeter = { rules: { C2s_Heartbeat: () => ({ time: 0 }) } };
  // The empty subject in the middle must be passed over; only the repeated greeter is a conflict.
  expect(() => collect([greeter, {}, greeter], 'rules')).toThrow('C2s_Heartbeat');
  collect(subjects, 'receive');
});
