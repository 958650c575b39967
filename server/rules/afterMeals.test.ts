/*
 * Plays guests through meals and checks what they do and bring afterwards. `fedGuests` orders,
 * waits and settles bills until a guest with the wanted hobby has paid, and the tests then send
 * that guest's requests. They compare the answers with the account's gold, stock and tally, and
 * repeat requests to show that a deed counts once. The random numbers are replaced by an even
 * sequence where a suitable guest must turn up.
 */
import { expect, it } from 'vitest';
import { eCurrencyId } from '#content/tables/goods/ids';
import { menuMtype } from '#content/tables/kitchen/kinds';
import { Place } from '#content/tables/places/ids';
import { taskTargetType } from '#content/tables/progress/targets';
import { TestGame } from './fixture';
import { heldOf } from './goods';

const arbour = 90003;

/** Draws that leave nothing out for long. */
function evenly(): () => number {
  // The sequence is the same in each run and spreads over the whole range: 0.1 gives 0.718, then
  // 0.336, 0.954 and 0.572.
  let seed = 0.1;
  return () => {
    seed = (seed + 0.618) % 1;
    return seed;
  };
}

/** Guests who have eaten, one of whom likes the flower arbour. */
function fedGuests(game: TestGame) {
  const { guest_inf, guest_inf_2 } = game.env.tables;
  const likesFlowers = (id: number) => guest_inf_2.get(guest_inf.get(id)!.guest_inf_2)?.playId === arbour;
  // There is no limit on the rounds: the loop ends only when a fitting guest has paid, which is
  // why its callers pass `evenly()` as the source of chance.
  for (;;) {
    const line = game.ask('C2s_Get_Order_Line', { len: 50 }).orders;
    game.pass(60);
    for (const { hid, guests, menuId } of line) {
      const paid = menuId && game.ask('C2s_Guest_Order_Over', { hid, state: 1, pos_id: 20001 }).final_price;
      const guest = guests.find(({ id }) => likesFlowers(id));
      // The price is for the whole order, so it is divided by the number of guests at it.
      if (paid && guest) return { hid, guest, paid: paid / guests.length };
    }
  }
}

it('a guest who has eaten gives the singer something, drinks tea and looks at the sights, each once', () => {
  const game = new TestGame('full', { random: evenly() });
  const tea = game.env.tables.menu_1.rows.find(
    ({ mType, id }) => mType === menuMtype.tea && game.account.menus.owned.includes(id),
  )!;
  const { hid, guest, paid } = fedGuests(game);

  const { good } = game.ask('C2s_Guest_Watch', { hid, guest });
  expect(game.pushed('S2c_Sync_goods').at(-1)!.goods_list[0]!.id).toBe(good!.id);

  // Read after the singer's gift and before the tea, so that the sum checked further down covers
  // the drink and the visit alone.
  const before = heldOf(game.account, eCurrencyId.Gold);
  const collected = game.account.tally.ever[taskTargetType.pickOrderMoneyFromNumber]!;
  const stock = heldOf(game.account, tea.productId_1);
  const drunk = game.ask('C2s_Guest_Drink', { hid, guest, drink_id: tea.id });
  expect(drunk).toMatchObject({ result: 0, guest_hid: guest.hid });
  expect(drunk.change_gold).toBeGreaterThan(tea.price);
  expect(heldOf(game.account, tea.productId_1)).toBe(stock - tea.value_1);
  expect(game.account.tally.ever[taskTargetType.pickOrderMoneyFromNumber]).toBe(
    collected + drunk.change_gold,
  );

  // `guestOnce` marks the visit before the sight is compared with the guest's hobby. That the next
  // request still succeeds shows that a refused one leaves no mark behind.
  expect(game.ask('C2s_Guest_play', { hid, guest, play_id: 90002 }).result).toBe(1);
  const seen = game.ask('C2s_Guest_play', { hid, guest, play_id: arbour });
  expect(seen).toMatchObject({ result: 0, guest_hid: guest.hid, play_id: arbour });
  expect(seen.change_gold).toBeGreaterThan(paid * 0.2);
  expect(heldOf(game.account, eCurrencyId.Gold) - before).toBe(drunk.change_gold + seen.change_gold);

  // The three repeats must be refused and must leave what the player holds as it was.
  const after = game.held();
  expect(game.ask('C2s_Guest_Watch', { hid, guest }).result).toBe(1);
  expect(game.ask('C2s_Guest_Drink', { hid, guest, drink_id: tea.id }).result).toBe(1);
  expect(game.ask('C2s_Guest_play', { hid, guest, play_id: arbour }).result).toBe(1);
  expect(game.held()).toEqual(after);
});

it('a guest is met once, and brings stars once', () => {
  const game = new TestGame('mid');
  const update = (guest_id: number, status: number) =>
    game.ask('C2s_guest_collection_update', { guest_info: { guest_id, status } }).result;
  const [order] = game.ask('C2s_Get_Order_Line', { len: 20 }).orders;
  const id = order!.new_guestIds[0]!;
  const stranger = game.env.tables.guest_inf.rows.findLast(({ showType }) => showType)!.id;
  const stars = heldOf(game.account, eCurrencyId.Stars);

  // In order: stars can't be taken before the guest is met, a guest who hasn't come can't be met,
  // the first meeting counts, and a second one doesn't.
  expect([update(id, 2), update(stranger, 1), update(id, 1), update(id, 1)]).toEqual([1, 1, 0, 1]);
  expect(game.ask('C2s_guest_collection').guest_infos).toEqual([{ guest_id: id, status: 1 }]);
  // Status 2 brings the stars and is accepted once; afterwards the guest can't go back to status 1
  // either.
  expect([update(id, 2), update(id, 2), update(id, 1)]).toEqual([0, 1, 1]);
  expect(heldOf(game.account, eCurrencyId.Stars) - stars).toBe(game.env.tables.guest_inf.get(id)!.getStar);
});

it('drinks cost more by the average of what the tea tables add', () => {
  const game = new TestGame('full', { random: evenly() });
  const { env, account } = game;
  const tea = env.tables.menu_1.rows.findLast(
    ({ mType, id }) => mType === menuMtype.tea && account.menus.owned.includes(id),
  )!;
  const { hid, guest } = fedGuests(game);
  // Strips the marks of the deeds, which leaves a guest who can drink again.
  const { watched, drank, visited, ...thirsty } = account.orders.byHid[hid]!.guests.find(
    (one) => one.hid === guest.hid,
  )!;
  const priceWith = (...levels: number[]): number => {
    // Clears the six places first, so that only the levels passed in count and no table of the
    // full account is left.
    for (let index = 0; index < 6; index++) delete account.facilities[Place.firstTeaTable + index];
    levels.forEach((level, index) => {
      account.facilities[Place.firstTeaTable + index] = { level, used: 0, design: 0, staff: [] };
    });
    // A fresh copy each time, because drinking sets a mark on the guest object.
    account.orders.byHid[hid]!.guests = [{ ...thirsty }];
    // Given as a multiple of the tea's price, so that other bonuses cancel out when two results
    // are subtracted. Levels 1 and 2 add 0.03 and 0.08, on average 0.055; the tolerance of 0.005
    // leaves room for rounding to whole gold.
    return game.ask('C2s_Guest_Drink', { hid, guest, drink_id: tea.id }).change_gold / tea.price;
  };
  // The first level adds 3 %, the second 5 % more.
  expect(priceWith(1, 2) - priceWith()).toBeCloseTo(0.055, 2);
});
