/*
 * Plays orders through the same requests that a client sends, and checks both the answers and what
 * is left in the account. Each test builds its own game, fetches a line of guests, may seat them,
 * lets time pass and reports the meal as over. Where a rule needs a rare party or menu, the stored
 * order is changed directly, since the server goes by its own record. Time moves in two ways: with
 * `playOn` orders grow old, while a long `pass` counts as absence.
 */
import { describe, expect, it } from 'vitest';
import { eCurrencyId } from '#content/tables/goods/ids';
import { guestGroupType } from '#content/tables/guests/kinds';
import { ingredientsIn } from '#content/tables/kitchen/ingredients';
import { menuMtype } from '#content/tables/kitchen/kinds';
import { Place } from '#content/tables/places/ids';
import type { orderInfo } from '#protocol';
import { enter } from '.';
import { seededDice, TestGame } from './fixture';
import { heldOf } from './goods';

const { normalGuest, manyGuest, huoguoGuest, buffetGuest } = guestGroupType;

const cook = 400010001;
const table = 20001;
const porridge = 700010001;
const wheat = 300010001;

/**
 * Asking also issues new orders and drops the old ones, so a test calls this for its side effects
 * too.
 */
const lineOf = (game: TestGame, len = 20) => game.ask('C2s_Get_Order_Line', { len }).orders;
const goldOf = (game: TestGame) => heldOf(game.account, eCurrencyId.Gold);

/** A party that eats in the hall. */
function hallOrder(game: TestGame): orderInfo {
  const { guest_inf } = game.env.tables;
  // Twenty parties are issued to find one, and the others stay open and untaken. A second call
  // finds a different party, because known orders aren't listed again.
  return lineOf(game).find(({ guestInfId }) => guest_inf.get(guestInfId)!.mType === normalGuest)!;
}

const take = (game: TestGame, { hid, menuId }: orderInfo) =>
  game.ask('C2s_Guest_Take_Order', { hid, menuId, pos_id: table });

/**
 * Entries in `more` come last and so replace the defaults. No menu is reported, which matters only
 * for buffet orders; for others the stored menu counts.
 */
const end = (game: TestGame, hid: string, more: object = {}) =>
  game.ask('C2s_Guest_Order_Over', { hid, state: 1, pos_id: table, cookerIds: [cook], ...more });

/** The socket was lost; the game comes back on another one, with its guests or without. */
function reconnect(game: TestGame, first: 'C2s_Get_Staff_Info' | 'C2s_Get_self_info'): void {
  // Entering marks the socket as new, and the first question then decides. Staff info first keeps
  // the open orders and lists them once more; self info first deletes them all.
  enter(game.account, game.identity, game.env);
  game.ask(first);
  game.ask(first === 'C2s_Get_self_info' ? 'C2s_Get_Staff_Info' : 'C2s_Get_self_info');
}

describe('an order', () => {
  it('is paid once, for what it took from the stores', () => {
    const game = new TestGame('mid');
    const order = hallOrder(game);
    const before = new Map(game.held());
    take(game, order);
    // Covers the five seconds that a visit takes at least, and gathers the allowance for paid
    // meals, which starts at zero.
    game.pass(60);

    const paid = end(game, order.hid);
    expect(paid).toMatchObject({
      result: 0,
      hid: order.hid,
      critical: false,
      desk_data: { id: table, used: 1 },
    });
    const { price, ...menu } = game.env.tables.menu_1.get(order.menuId)!;
    expect(paid.final_price).toBeGreaterThanOrEqual(price);
    expect(goldOf(game) - before.get(eCurrencyId.Gold)!).toBe(paid.final_price);
    for (const { id, num } of ingredientsIn(menu))
      expect(before.get(id)! - heldOf(game.account, id)).toBe(num);
    expect(game.account.ledger.today).toMatchObject({ gold: paid.final_price, guests: order.guests.length });

    const after = new Map(game.held());
    // The first report has ended the order, so this one is refused and must neither pay nor take
    // ingredients again. A number that was never issued meets the same refusal.
    expect(end(game, order.hid)).toMatchObject({
      result: 1,
      hid: order.hid,
      final_price: 0,
      desk_data: null,
    });
    expect(end(game, 'o999').result).toBe(1);
    expect(game.held()).toEqual(after);
  });

  it.each<{ why: string; report?: object; menus?: number[]; goods?: object; seconds?: number }>([
    { why: 'the guests ran out of patience', report: { state: 2 } },
    { why: 'nobody sat anywhere', report: { pos_id: 0 } },
    { why: 'the table is for hot pots', report: { pos_id: 40001 } },
    { why: 'the menu was never learned', menus: [] },
    { why: 'an ingredient is missing', goods: {} },
    { why: 'there was no time to eat', seconds: 3 },
  ])('ends without pay when $why', ({ report, menus, goods, seconds = 60 }) => {
    const game = new TestGame('mid');
    const order = hallOrder(game);
    take(game, order);
    game.pass(seconds);
    // `Object.assign` ignores undefined, so cases without `menus` keep theirs, while an empty list
    // still counts as given. The same holds for the goods below.
    Object.assign(game.account.menus, menus && { owned: menus });
    Object.assign(game.account.bag, goods && { goods });
    // Counted only after the case has changed the bag, or the emptied stores would look like
    // something the meal took.
    const before = new Map(game.held());
    // The result is 0 because the report itself is accepted: the order ends, only without pay.
    // Hence the second report below is refused.
    expect(end(game, order.hid, report)).toMatchObject({ result: 0, final_price: 0, items: [] });
    expect(game.held()).toEqual(before);
    expect(end(game, order.hid).result).toBe(1);
  });

  it('of several dishes is paid once all of them are known, with all that goes into them', () => {
    const [forTwo, soup, carrots] = [700010101, 700010002, 300010002];
    const paid = [true, false].map((knowsSoup) => {
      const game = new TestGame('mid');
      const { menus, orders } = game.account;
      const { hid } = hallOrder(game);
      orders.byHid[hid]!.menu = forTwo;
      // The set itself stays owned and only one of its parts goes. That is enough to fail, and as
      // this is checked before anything is consumed, the carrots stay too.
      if (!knowsSoup) menus.owned = menus.owned.filter((id) => id !== soup);
      game.pass(60);
      const stock = heldOf(game.account, carrots);
      return [end(game, hid).final_price > 0, stock - heldOf(game.account, carrots)];
    });
    expect(paid).toEqual([
      [true, 2],
      [false, 0],
    ]);
  });

  it('brings more with better places for the kitchen’s helpers', () => {
    const [pot, potParty] = [700030401, 500040001];
    const meal = (menu: number, levels: Record<number, number>, ...draws: number[]) => {
      const game = new TestGame('mid');
      const { facilities, orders } = game.account;
      // Without staff, the levels set below are the only thing that differs between two meals.
      game.account.staff = {};
      for (const place of [Place.vegetableSink, Place.choppingBlock, Place.dishSink])
        facilities[place]!.level = levels[place] ?? 1;
      const { hid } = hallOrder(game);
      // A hot pot needs its own kind of party as well as its menu, because the table is checked
      // against the party.
      Object.assign(orders.byHid[hid]!, menu === pot ? { party: potParty, menu } : { menu });
      game.pass(60);
      // Set last, so that issuing the orders above doesn't use up the draws meant for the meal.
      game.draws = draws;
      return end(game, hid, { pos_id: menu === pot ? Place.firstHotPot : table });
    };
    const potPrice = (level: number) => meal(pot, { [Place.dishSink]: level }).final_price;
    expect(potPrice(8) / potPrice(1)).toBeCloseTo(1.07, 2);
    // The dish sink raises the price of hot pots only; porridge must come out exactly the same.
    expect(meal(porridge, { [Place.dishSink]: 8 })).toEqual(meal(porridge, {}));
    // Ten of a hundred parties are delighted anyway, and then seven more.
    const isDelighted = (level: number) => meal(porridge, { [Place.vegetableSink]: level }, 0.16).critical;
    // A draw of 0.16 misses the chance of 0.10 at level 1 but falls within 0.17 at level 8.
    expect([1, 8].map(isDelighted)).toEqual([false, true]);
    // The first draw, 0.5, is too high for delight at either level; the second, 0.25, brings a
    // present only at level 8.
    const presents = (level: number) =>
      meal(porridge, { [Place.choppingBlock]: level }, 0.5, 0.25).items.length;
    expect([1, 8].map(presents)).toEqual([0, 1]);
  });

  it('from the buffet is paid for what can lie there: dishes for it, of the own menus or lent ones', () => {
    const game = new TestGame('full');
    const { guest_inf, menu_1 } = game.env.tables;
    const { menus, orders } = game.account;
    const { id: party } = guest_inf.rows.find(({ mType }) => mType === buffetGuest)!;
    const dishes = menu_1.rows.filter(({ mType }) => mType === menuMtype.buffet).map(({ id }) => id);
    const [own, lent, unknown] = dishes as [number, number, number];
    menus.owned = menus.owned.filter((id) => id !== lent && id !== unknown);
    menus.borrowed = [lent];
    const isPaid = [own, lent, unknown, porridge].map((menuId) => {
      const [{ hid }] = lineOf(game, 1) as [orderInfo];
      // Menu 0 marks an order from the buffet, for which the server takes the dish from the report
      // instead.
      Object.assign(orders.byHid[hid]!, { party, menu: 0 });
      game.pass(60);
      return end(game, hid, { menuId, pos_id: Place.buffet }).final_price > 0;
    });
    expect(isPaid).toEqual([true, true, false, false]);
  });

  it('outlives a lost socket, but not a login', () => {
    const game = new TestGame('mid');
    reconnect(game, 'C2s_Get_self_info');
    const [waiting, eating, over] = lineOf(game, 3) as [orderInfo, orderInfo, orderInfo];
    take(game, eating);
    const { time } = game;
    take(game, over);
    end(game, over.hid, { state: 2 });

    game.pass(20);
    reconnect(game, 'C2s_Get_Staff_Info');
    const restored = lineOf(game, 5);
    // The two open orders and five new ones; the third has ended and isn't listed. Only the first
    // line after the return repeats open orders, as the next request shows.
    expect(restored).toHaveLength(7);
    expect(restored.slice(0, 2)).toMatchObject([
      { ...waiting, orderTime: 0 },
      { ...eating, orderTime: time / 1000 },
    ]);
    expect(lineOf(game, 5).map(({ hid }) => hid)).not.toContain(eating.hid);
    expect(end(game, eating.hid).result).toBe(0);

    reconnect(game, 'C2s_Get_self_info');
    expect(end(game, waiting.hid).result).toBe(1);
    expect(lineOf(game, 5)).toHaveLength(5);
  });

  it('goes elsewhere after half an hour; no more than sixty wait', () => {
    const game = new TestGame('mid');
    const [first] = lineOf(game, 50);
    // Sixty untaken orders are the limit, so after fifty only ten more come, and then none.
    expect(lineOf(game, 50)).toHaveLength(10);
    expect(lineOf(game, 50)).toEqual([]);
    take(game, first!);
    game.playOn(1801);
    expect(lineOf(game, 50)).toHaveLength(50);
    // The untaken orders have passed their 1800 seconds and are gone. The seated party may stay
    // 7200, so it remains beside the fifty new ones.
    expect(Object.keys(game.account.orders.byHid)).toHaveLength(51);
  });

  it('waits while the player is away, also without a new socket', () => {
    const game = new TestGame('mid');
    reconnect(game, 'C2s_Get_self_info');
    const [eating, fed, waiting] = lineOf(game, 3) as [orderInfo, orderInfo, orderInfo];
    for (const order of [eating, fed]) take(game, order);
    game.playOn(60);
    end(game, fed.hid);
    // Longer than even a seated party may stay, so the orders survive only if their times are
    // moved along with the absence.
    game.pass(7201);
    reconnect(game, 'C2s_Get_Staff_Info');
    // Eight gaps of 290 seconds make 2320, more than the patience of 1800. The waiting party is
    // still there only because each gap counts as absence.
    for (let returns = 0; returns < 8; returns += 1) {
      game.pass(290);
      game.ask('C2s_Heartbeat');
    }
    expect(lineOf(game, 1).map(({ hid }) => hid)).toEqual([eating.hid, waiting.hid, expect.any(String)]);
    expect(end(game, eating.hid).final_price).toBeGreaterThan(0);
    expect(game.account.orders.byHid).toHaveProperty(fed.hid);
  });

  it('waits as long as it takes while the player learns to serve, and has time left afterwards', () => {
    const game = new TestGame('new');
    const [waiting, eating] = lineOf(game, 2) as [orderInfo, orderInfo];
    take(game, eating);
    game.playOn(3 * 3600);
    // Ends the lessons. Until now open orders were kept at no more than about 900 seconds old, so
    // 600 more make some 1500, still under 1800.
    game.account.mainTasks.group = 3;
    game.playOn(600);
    // Old orders are dropped when a line is asked for or an order ends, not by time alone, so the
    // check needs this request.
    lineOf(game);
    expect(Object.keys(game.account.orders.byHid)).toEqual(expect.arrayContaining([waiting.hid, eating.hid]));
    game.playOn(1800);
    lineOf(game);
    expect(game.account.orders.byHid).not.toHaveProperty(waiting.hid);
  });

  it('is paid, and grows old, also when the clock is set back', () => {
    const game = new TestGame('mid');
    const [first, last] = [hallOrder(game), hallOrder(game)];
    take(game, first);
    game.playOn(25);
    // Against the bare clock the visit would have lasted 25 − 10800 seconds, and the meal would go
    // unpaid as too short.
    game.pass(-3 * 3600);
    expect(end(game, first.hid).final_price).toBeGreaterThan(0);
    game.playOn(1801);
    lineOf(game);
    expect(game.account.orders.byHid).not.toHaveProperty(last.hid);
  });

  it('is remembered when it has ended, like the last two hundred', () => {
    const game = new TestGame('mid');
    const old = lineOf(game, 1)[0]!;
    for (let rounds = 0; rounds < 8; rounds += 1)
      for (const { hid } of lineOf(game, 50)) end(game, hid, { state: 2 });
    // Makes this the latest ending. Within the same second the sort would keep the order of issue,
    // and the oldest order would be the first to be forgotten.
    game.pass(1);
    end(game, old.hid);
    expect(Object.keys(game.account.orders.byHid)).toHaveLength(200);
    expect(game.account.orders.byHid).toHaveProperty(old.hid);
  });

  it('is paid no faster than guests come', () => {
    const game = new TestGame('mid');
    game.pass(3600);
    let paid = 0;
    for (let rounds = 0; rounds < 5; rounds += 1) {
      const line = lineOf(game, 50);
      game.pass(10);
      paid += line.filter(({ hid }) => end(game, hid).final_price > 0).length;
    }
    // What was saved up in two minutes, and then one a second.
    expect(paid).toBe(120 + 40);
  });
});

describe('guests', () => {
  it('ask for porridge, one or two at a time, until the first table stands', () => {
    const game = new TestGame('new');
    const first = lineOf(game, 3);
    expect(first).toHaveLength(3);
    for (const { menuId, guests } of first) {
      expect(menuId).toBe(porridge);
      expect(guests.length).toBeLessThanOrEqual(2);
    }
    expect(heldOf(game.account, wheat)).toBeGreaterThan(0);
  });

  it.each(['mid', 'full'] as const)('of a %s restaurant find a table and a menu that fit them', (profile) => {
    // A fixed seed gives the same guests on each run, which the counts at the end rely on.
    const game = new TestGame(profile, { random: seededDice(7) });
    const { guest_inf, menu_1, position } = game.env.tables;
    const kinds = new Set<number>();
    const menus = new Set<number>();
    let unknown = 0;
    for (let hour = 0; hour < 20; hour += 1) {
      for (const { guestInfId, guests, menuId } of lineOf(game, 50)) {
        const kind = guest_inf.get(guestInfId)!.mType;
        const type = { [normalGuest]: 2, [manyGuest]: 5, [huoguoGuest]: 4 }[kind] ?? 12;
        const seats = Object.keys(game.account.facilities)
          .map((id) => position.get(Number(id))!)
          .filter((place) => place.type === type);
        // With no table of the right type the maximum is minus infinity, so a missing table fails
        // here as well as one that is too small.
        expect(Math.max(...seats.map(({ faNum }) => faNum))).toBeGreaterThanOrEqual(guests.length);
        if (kind === huoguoGuest) expect(menu_1.get(menuId)!.setMune).not.toBe('');
        // Buffet parties carry menu 0 and are left out, as they choose their dish only later.
        if (menuId && !game.account.menus.owned.includes(menuId)) unknown += 1;
        kinds.add(kind);
        menus.add(menuId);
      }
      // Lets the untaken parties leave; otherwise the limit of sixty would dry up the line after
      // the second request.
      game.playOn(3600);
    }
    expect([...kinds].sort()).toEqual(profile === 'full' ? [1, 2, 3, 4] : [1, 2, 3]);
    expect(menus.size).toBeGreaterThan(10);
    expect(unknown).toBeLessThan(profile === 'full' ? 1 : 60);
  });
});
