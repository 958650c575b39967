/*
 * Plays the mail rules through a test game, from the client's requests down to the account. One
 * test claims the welcome mail's gifts and repeats the claim; the other posts mails through a turn
 * of its own until the box overflows.
 */
import { expect, test } from 'vitest';
import { eCurrencyId } from '#content/tables/goods/ids';
import { TestGame } from './fixture';
import { sendMail } from './mail';
import { subjects } from './subjects';
import { Turn } from './turn';

test('a mail is read, and its gifts are paid once', () => {
  const game = new TestGame();
  const [welcome] = game.ask('C2s_Mails').mails;
  expect(welcome).toMatchObject({ have_read: false, received: false });
  const mail_id = welcome!.id;
  const gold = game.account.player.gold;

  expect(game.ask('C2s_Read_mail', { mail_id })).toEqual({ result: 0, mail_id });
  expect(game.ask('C2s_Receive_mail', { mail_id }).result).toBe(0);
  expect(game.pushed('S2c_Sync_Currency').map(({ currency_type }) => currency_type)).toEqual([
    eCurrencyId.Gold,
    eCurrencyId.Diamond,
  ]);
  const richer = game.account.player.gold;
  expect(richer).toBe(gold + welcome!.attachment.find(({ id }) => id === eCurrencyId.Gold)!.num);

  // The first claim set the received flag, so the repeat is refused before anything is granted;
  // the refusal still carries mail_id.
  expect(game.ask('C2s_Receive_mail', { mail_id })).toEqual({ result: 1, mail_id });
  expect(game.messages).toHaveLength(1);
  expect(game.account.player.gold).toBe(richer);
  expect(game.ask('C2s_Mails').mails[0]).toMatchObject({ have_read: true, received: true });
  expect(game.ask('C2s_Receive_mail', { mail_id: 99 }).result).toBe(1);
});

test('a full box drops its oldest mail without open gifts', () => {
  const game = new TestGame();
  const turn = new Turn(game.account, game.env, subjects);
  for (let count = 0; count < 60; count += 1) {
    sendMail(turn, { sender: 2, text: `${count}`, english: `${count}`, gifts: [] });
  }
  const { mails } = game.ask('C2s_Mails');
  // The welcome mail and the first 49 others fill the box. Each of the 11 after them pushes out
  // the oldest mail without gifts, '0' to '10'. The welcome mail stays at the end because its
  // gifts are still unclaimed.
  expect(mails).toHaveLength(50);
  expect(mails[0]!.content).toBe('59');
  expect(mails.at(-1)!.attachment.length).toBeGreaterThan(0);
});
