/*
 * Checks the order and marks of the guest book, the single payment of a reward, and the words for
 * an empty book. meet gives the model game and the screens the same past, and game.run then lets
 * requests be answered.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { gd } from '#game/data/DataDrive';
import { EGuestState } from '#game/definitions/farmDefine';
import { ModelGame } from '#tests/support/modelGame';
import { openScreen, useScreens } from '#tests/support/openScreen';
import { PbGuestItem } from './PbGuestItem';
import { UIGuest } from './UIGuest';
import { UIGuestView } from './UIGuestView';

const bundle = 'gameres/guest';
const { unlock, rewardOver } = EGuestState;
let game: ModelGame;

beforeAll(() => useScreens('guest', bundle));
beforeEach(() => {
  vi.restoreAllMocks();
  game = new ModelGame();
});

/** These guests have come before; the first id is a party's, which nobody collects. */
function meet(...states: EGuestState[]): number[] {
  const rows = Object.values(gd.config.guest);
  // A row without showType is a party's.
  const party = rows.find(({ showType }) => !showType)!.id;
  const ids = rows.filter(({ showType }) => showType).map(({ id }) => id);
  // The party and id 1 are met in every case; the expected list, which has neither, shows that the
  // book leaves them out.
  const met = Object.fromEntries([
    [party, unlock],
    [1, unlock],
    ...states.map((state, i) => [ids[i], state]),
  ]);
  // The states go to the account, from which the model game answers, and below to the records that
  // the screens read. Filling only one would let the two disagree.
  Object.assign(game.account.guests.met, met);
  gd.room.records.unlockGuests.clear();
  for (const [id, state] of Object.entries(met))
    gd.room.records.unlockGuests.set(Number(id), state as EGuestState);
  return ids;
}

it('lists the guests met, those with a reward first, and marks these until it is taken', () => {
  const [a, b, c] = meet(rewardOver, unlock, unlock) as [number, number, number];
  const book = openScreen(bundle, UIGuest);
  book.setInfo();
  game.run();
  const cells = book.node.getAll(PbGuestItem);
  const marked = () => cells.filter(({ node_tips }) => node_tips.active).map(({ curData }) => curData);
  expect([cells.map(({ curData }) => curData), marked()]).toEqual([
    [b, c, a],
    [b, c],
  ]);
  gd.room.records.sendUpdataGuest(b, rewardOver);
  game.run();
  // The cells read the news themselves, so b loses its mark without a new setInfo.
  expect(marked()).toEqual([c]);
});

it('pays the stars for a guest once', () => {
  const [guest] = meet(unlock) as [number];
  const view = openScreen(bundle, UIGuestView);
  view.setInfo(guest);
  const { stars } = gd.player;
  view.ClickGetReward();
  // The second claim comes before the first is answered and must not add stars.
  view.ClickGetReward();
  game.run();
  expect(view.node_get.active).toBe(false);
  expect(gd.player.stars - stars).toBe(gd.config.guest[guest]!.getStar);
});

it('has words for a restaurant that nobody knows yet', () => {
  const book = openScreen(bundle, UIGuest);
  book.setInfo();
  // Without meet the new game has no guests to list.
  expect([book.tableView.cellMaxCount, book.node_none.active]).toEqual([0, true]);
});
