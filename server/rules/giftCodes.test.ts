/*
 * Plays gift codes through TestGame against the real rules and code table: paying, refusals,
 * shared limits and the pause after wrong guesses. Diamonds are read from what the client was
 * told, not from the account.
 */
import { expect, test } from 'vitest';
import { eCurrencyId } from '#content/tables/goods/ids';
import { TestGame } from './fixture';

const use = (game: TestGame, code: string) => game.ask('C2s_Use_gift_code', { code });

test('a gift code pays each player once', () => {
  const game = new TestGame();
  expect(use(game, ' spruce ')).toMatchObject({ result: 0, code: ' spruce ', mul_type: true });
  expect(game.believed.get(eCurrencyId.Diamond)).toBe(200);
  expect(use(game, 'SPRUCE').result).toBe(3);
  expect(game.believed.get(eCurrencyId.Diamond)).toBe(200);
});

test('each refusal has its own number', () => {
  const game = new TestGame();
  expect(use(game, 'NOSUCHCODE').result).toBe(1);
  expect(use(game, 'constructor').result).toBe(1);
  for (const malformed of ['', 'A B', '云杉', 'X'.repeat(5000)]) expect(use(game, malformed).result).toBe(2);
  game.time = new Date(2028, 0, 1).getTime();
  expect(use(game, 'KITCHEN2027').result).toBe(4);
});

test('a code for one is used up for all others, but not for the one who was never paid', () => {
  const game = new TestGame();
  const { world } = game.env;
  expect(use(game, 'GRANDPASLETTER')).toMatchObject({ result: 0, mul_type: false });
  // Both games have the same uid, so the second account is already listed, but its own list of
  // used codes is empty.
  expect(use(new TestGame('new', { world }), 'GRANDPASLETTER').result).toBe(0);
  world.giftCodeUsers.GRANDPASLETTER = [7];
  expect(use(new TestGame('new', { world }), 'GRANDPASLETTER').result).toBe(5);
});

test('who guesses too often must wait', () => {
  const game = new TestGame();
  for (let miss = 0; miss < 10; miss += 1) use(game, `GUESS${miss}`);
  // The eleventh guess is right, yet still answered as unknown; it doesn't lengthen the wait,
  // which runs from the first miss.
  expect(use(game, 'SPRUCE').result).toBe(1);
  game.pass(600);
  expect(use(game, 'SPRUCE').result).toBe(0);
});
