/*
 * Plays the laboratory through its requests and checks what each one costs, teaches and gives. The
 * tests start from `laboratory`, a fresh 'full' game in which each recipe has two copies, and much
 * of what they expect follows from that number and from the grade: S shows all outlines at first,
 * B none. For `C2s_Research_menu` a 1 means a failed attempt and a 2 a refusal; the other requests
 * refuse with 1.
 */
import { expect, test } from 'vitest';
import { eCurrencyId, ePropId } from '#content/tables/goods/ids';
import { ingredientsIn } from '#content/tables/kitchen/ingredients';
import { issueProof } from '.';
import { TestGame } from './fixture';

/**
 * `record` asks anew on each call and finds nothing for a recipe without copies, since the answer
 * leaves those out.
 */
function laboratory() {
  const game = new TestGame('full');
  const rows = game.env.tables.kobuDrink.rows;
  const recipe = (level: string) => rows.find((row) => row.level === level)!;
  const record = (id: number) => game.ask('C2s_Get_Research_info').infos.find((info) => info.id === id);
  return { game, recipe, record };
}

test('the right ingredients, in whatever order, make the drink known', () => {
  const { game, recipe, record } = laboratory();
  const row = recipe('S');
  const products = ingredientsIn(row).map(({ id }) => id);
  const gold = game.believed.get(eCurrencyId.Gold)!;
  const fragments = game.believed.get(ePropId.menuSp)!;

  // Success uses up a copy as well, so one of the two is left.
  const answer = game.ask('C2s_Research_menu', { menuId: row.id, products: [...products].reverse() });
  expect(answer).toMatchObject({ result: 0, menuId: row.menuId, menu: { id: row.id, num: 1 } });
  expect(game.account.menus.owned).toContain(row.menuId);
  expect(game.believed.get(ePropId.menuSp)).toBe(fragments + answer.good!.num);
  const spent = gold - game.believed.get(eCurrencyId.Gold)!;
  expect(spent).toBeGreaterThan(0);
  // Below the listed price, since the researcher and the table take their share off.
  expect(spent).toBeLessThan(row.spend);
  expect(record(row.id)!.states.every((state) => state === 4)).toBe(true);

  expect(game.ask('C2s_Research_menu', { menuId: row.id, products })).toMatchObject({
    result: 2,
    menu: { id: row.id, num: 1 },
  });
});

test('a failed attempt uses up all but what the researcher saves, and tells what was right', () => {
  const { game, recipe, record } = laboratory();
  const row = recipe('B');
  const [first, ...others] = ingredientsIn(row);
  // Real products that the recipe does not use: an unknown id would be refused with 2 and the
  // attempt would never take place.
  const wrong = game.env.tables.product_1.rows
    .map(({ productId }) => productId)
    .filter((id) => !ingredientsIn(row).some((good) => good.id === id))
    .slice(0, others.length);
  const attempt = { menuId: row.id, products: [first!.id, ...wrong] };
  const held = game.believed.get(first!.id)!;

  expect(game.ask('C2s_Research_menu', attempt)).toMatchObject({ result: 1, menu: { num: 1 }, menuId: 0 });
  // A twentieth comes back: of 20 placed, 1 returns and 19 are gone.
  expect(game.believed.get(first!.id)).toBe(held - 0.95 * first!.num);
  expect(record(row.id)!.states).toEqual([4, ...others.map(() => 31)]);
  expect(game.ask('C2s_Research_menu', attempt)).toMatchObject({ result: 1, menu: { num: 0 } });
  // The account keeps what was learned, but with 0 copies the recipe is no longer listed.
  expect(record(row.id)).toBeUndefined();
  expect(game.ask('C2s_Research_menu', attempt)).toMatchObject({ result: 2, menu: { num: 0 } });
});

// Checks the last digit of what was paid, not one fixed price: 7 % off 3000 makes 2790, and a coin
// lost to a fraction would show as 2789.
test('the price is the same to the coin at every level of the researcher', () => {
  const { game, recipe } = laboratory();
  const row = recipe('B');
  const products = ingredientsIn(row).map(({ id }) => id);
  const { account } = game;
  const researcher = Object.keys(account.staff)
    .map(Number)
    .find((id) => game.env.tables.staff.get(id)!.staffType === 32)!;
  for (let level = 0; level <= 20; level += 1) {
    account.staff[researcher]!.skillLevel = level;
    // Each success takes a copy and makes the drink known. Both are undone here, or the next level
    // would be refused.
    account.research[row.id]!.copies = 1;
    account.menus.owned = account.menus.owned.filter((id) => id !== row.menuId);
    const { gold } = account.player;
    expect(game.ask('C2s_Research_menu', { menuId: row.id, products }).result).toBe(0);
    // Prices are whole thousands, savings whole percents.
    expect((gold - account.player.gold) % 10, `level ${level}`).toBe(0);
  }
});

test('an attempt that was not possible costs nothing', () => {
  const { game, recipe } = laboratory();
  const row = recipe('A');
  const products = ingredientsIn(row).map(({ id }) => id);
  const before = game.held();
  const refused = (menuId: number, placed: number[]) =>
    expect(game.ask('C2s_Research_menu', { menuId, products: placed }).result).toBe(2);
  // One ingredient too few.
  refused(row.id, products.slice(1));
  // The right number, but the same product in each slot.
  refused(
    row.id,
    products.map(() => products[0]!),
  );
  refused(
    row.id,
    products.map(() => 0),
  );
  // Different ids in the right number, so that only the lookup among the products can refuse them.
  refused(
    row.id,
    products.map((_, slot) => eCurrencyId.Gold + slot),
  );
  refused(1, products);
  expect(game.held()).toEqual(before);
});

test('a video shows the outline of one hidden ingredient', () => {
  const { game, recipe } = laboratory();
  const { id } = recipe('B');
  const ask = (index: number, trans_id: string) =>
    game.ask('C2s_Get_research_matrial_info', { id, index, trans_id });
  const proof = issueProof(game.account, game.env);
  expect(ask(1, '').result).toBe(10);
  // Index 0 points before the first slot. The refusal comes before the video is paid with, so the
  // same proof still works below.
  expect(ask(0, proof).result).toBe(1);
  expect(ask(1, proof)).toMatchObject({ result: 0, menu: { states: expect.arrayContaining([1, 31]) } });
  // The slot already shows its outline, so this second proof is not used up and is the one still
  // there at the end.
  expect(ask(1, issueProof(game.account, game.env)).result).toBe(1);
  expect(game.account.videos.proofs).toHaveLength(1);
});

test('recipes are bought with fragments, and exchanged for them once their drink is known', () => {
  const { game, recipe, record } = laboratory();
  const row = recipe('S');
  const exchange = { menuIds: [row.id, row.id] };
  expect(game.ask('C2s_Exchange_Research_menu', exchange).result).toBe(1);

  const price = Number(row.buy.split(',')[1]);
  const fragments = game.believed.get(ePropId.menuSp)!;
  expect(game.ask('C2s_Buy_Research_menu', { menuId: row.id })).toMatchObject({
    result: 0,
    menu: { num: 3 },
  });
  expect(game.believed.get(ePropId.menuSp)).toBe(fragments - price);
  expect(game.ask('C2s_Buy_Research_menu', { menuId: recipe('B').id }).result).toBe(1);

  // Made known directly, because an attempt would use up one of the three copies.
  game.account.menus.owned.push(row.menuId);
  expect(game.ask('C2s_Buy_Research_menu', { menuId: row.id }).result).toBe(1);
  // The repeated id counts once: 3 copies at 50 fragments make 150.
  expect(game.ask('C2s_Exchange_Research_menu', exchange)).toMatchObject({
    result: 0,
    menuIds: [row.id],
    good: { id: ePropId.menuSp, num: 150 },
  });
  expect(game.believed.get(ePropId.menuSp)).toBe(fragments - price + 150);
  expect(record(row.id)).toBeUndefined();
  expect(game.ask('C2s_Exchange_Research_menu', exchange).result).toBe(1);
});
