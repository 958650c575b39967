/*
 * Runs the mailbox model against a simulated game. Each test starts with the mails fetched, sends
 * requests through gd.mail and lets game.run bring the answers.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { Env } from '#cfw/Env';
import { EventCenter } from '#cfw/EventCenter';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { ModelGame } from '#tests/support/modelGame';
import { gd } from './DataDrive';

let game: ModelGame;
/** What the screens heard of the mailbox. */
const heard = vi.fn();

beforeEach(() => {
  Env.isDebug = false;
  game = new ModelGame();
  gd.mail.sendGetMail();
  game.run();
  // The mock is shared by the tests, so calls from an earlier one would count here.
  heard.mockClear();
  EventCenter.instance.on(EventBagId, 'test', (news) => {
    const name = eEventMapBag[news.code]!;
    if (name.startsWith('FreshEmail')) heard(name, 'info' in news ? news.info : undefined);
  });
});

/**
 * Looked up at each call, because a new answer replaces the whole mailbox.
 */
const first = () => gd.mail.m_mailData!.mails[0]!;

it('marks what was read and taken, once', () => {
  const { id } = first();
  const { diamond } = gd.player;
  expect(gd.mail.getHaveNew()).toBe(true);
  gd.mail.sendReadMail(id);
  gd.mail.sendMailReward(id);
  // The repeated request must change nothing: 50 diamonds come once, and FreshEmailView is heard
  // once.
  gd.mail.sendMailReward(id);
  game.run();
  expect(first()).toMatchObject({ have_read: true, received: true });
  expect(gd.mail.getHaveNew()).toBe(false);
  expect(gd.player.diamond).toBe(diamond + 50);
  expect(heard.mock.calls).toEqual([
    ['FreshEmailItem', id],
    ['FreshEmailItem', id],
    ['FreshEmailView', id],
  ]);
});

it('sees the mailbox as it is after a lost connection', () => {
  gd.mail.sendMailReward(first().id);
  game.breakLine();
  // The answer is lost with the line, so the local copy stays unmarked until the mailbox is
  // fetched again.
  expect(first().received).toBe(false);
  game.run(20);
  expect(first().received).toBe(true);
});
