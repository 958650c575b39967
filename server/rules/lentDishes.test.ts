/*
 * Checks that the gold shown for lent dishes is exactly what gets paid, that asking again succeeds
 * without paying, and that a new day brings new borrowing.
 */
import { expect, it } from 'vitest';
import { TestGame } from './fixture';

it('pays for lent dishes once, and for another day anew', () => {
  const game = new TestGame('full');
  const owed = () => game.ask('C2s_Get_Staff_Info').mutualai!;
  const { gold_award, menus_show, times } = owed();
  const prices = menus_show.map((id) => game.env.tables.menu_1.get(id)!.price);
  expect(gold_award).toBe(prices.reduce((sum, price, i) => sum + price * times[i]!, 0));
  expect(gold_award).toBeGreaterThan(0);
  const before = game.account.player.gold;
  for (let i = 0; i < 2; i++) expect(game.ask('C2s_Get_mutual_aid')).toMatchObject({ result: 0 });
  expect(game.account.player.gold).toBe(before + gold_award);
  expect(owed()).toMatchObject({ gold_award: 0, menus_show: [] });
  // A day in milliseconds. The next request turns the calendar, and as nothing is owed, dayTurned
  // lends anew.
  game.time += 86_400_000;
  expect(owed().gold_award).toBeGreaterThan(0);
  expect(new TestGame('new').ask('C2s_Get_Staff_Info').mutualai).toMatchObject({ gold_award: 0 });
});
