/*
 * Plays the restaurant outside the laboratory by sending requests to a `TestGame` and comparing
 * the answers with what the account then holds. Where the way to a situation does not matter, the
 * tests write it straight into the account; the behaviour under test goes through `ask`. Videos
 * are stood for by proofs from `issueProof`, and time moves only when a test moves it. Result 0 is
 * success, 1 a refusal and 10 a video that was not proven.
 */
import { describe, expect, it } from 'vitest';
import { eCurrencyId, ePropId, spItemId } from '#content/tables/goods/ids';
import { tables } from '#content/tables/index';
import { menuMtype } from '#content/tables/kitchen/kinds';
import { issueProof } from '.';
import { Counter } from './counters';
import { TestGame } from './fixture';
import { heldOf } from './goods';

/**
 * Makes a new proof on each call, so that every video a test claims has its own.
 */
const proof = (game: TestGame) => issueProof(game.account, game.env);

/**
 * Used here only on games from `rich`, which are created with development on.
 */
const give = (game: TestGame, id: number, num: number) => game.ask('C2s_Add_goods', { goods: [{ id, num }] });

/** A player for whom money is no question. */
function rich(profile: 'new' | 'mid'): TestGame {
  const game = new TestGame(profile, { development: true });
  // Stars are left out on purpose: purchases must still be able to fail for want of them.
  for (const id of [eCurrencyId.Gold, eCurrencyId.Diamond, eCurrencyId.Brush]) give(game, id, 1e8);
  return game;
}

describe('a purchase', () => {
  const { decoration, facility_0, menu_1, staff } = tables;
  const gold = eCurrencyId.Gold;
  // The goods are picked from the tables and their prices read from the same rows, so the cases
  // follow a change of the numbers there.
  const table = facility_0.rows.find(({ position }) => position === 20002)!;
  const menu = menu_1.get(700010002)!;
  const cook = staff.get(400010002)!;
  const ornament = decoration.rows.find(({ cType, getType }) => cType && getType === 1)!;

  // `needs` is the number of stars that must be held, `adds` the number that the purchase brings.
  // Without a `currency` the price is in gold.
  it.each<{
    what: string;
    buy: (game: TestGame) => unknown;
    price: number;
    currency?: number;
    needs: number;
    adds: number;
  }>([
    {
      what: 'a table',
      buy: (game) => game.ask('C2s_unlock_facility', { facility_id: table.id }),
      price: table.buyMoney,
      needs: table.unlocktStar,
      adds: table.getStar,
    },
    {
      what: 'a menu',
      buy: (game) => game.ask('C2s_unlock_menu', { menuId: menu.id }),
      price: menu.expend,
      needs: menu.unlockStar,
      adds: menu.getStar,
    },
    {
      what: 'a cook',
      buy: (game) => game.ask('C2s_Hire_Staff', { staffId: cook.id }),
      price: cook.hire,
      needs: cook.unlockStar,
      adds: cook.getStar,
    },
    {
      what: 'a decoration',
      // Decorations name their own currency, so the gold of the other cases cannot be assumed.
      buy: (game) => game.ask('C2s_Buy_Decorate_Item', { id: ornament.id }),
      price: ornament.price,
      currency: ornament.cType,
      needs: ornament.unlockStar,
      adds: ornament.addStar,
    },
  ])(
    'of $what waits for its stars, costs its price once, and adds stars',
    ({ buy, price, currency, needs, adds }) => {
      const game = rich('new');
      // A thing that needs no stars could be bought at once, and there would be no refusal to see.
      if (needs > 0) {
        const before = game.held();
        buy(game);
        expect(game.held()).toEqual(before);
        give(game, eCurrencyId.Stars, needs);
      }
      // Taken again, since the stars just given must not count among those the purchase adds.
      const before = game.held();
      buy(game);
      const after = game.held();
      expect(before.get(currency ?? gold)! - after.get(currency ?? gold)!).toBe(price);
      expect(after.get(eCurrencyId.Stars)! - before.get(eCurrencyId.Stars)!).toBe(adds);
      // The second purchase must change nothing at all, neither money nor stars.
      buy(game);
      expect(game.held()).toEqual(after);
    },
  );

  it('of a festive decoration is possible at its fair alone', () => {
    const game = rich('mid');
    game.account.identity = { ...game.identity, channel: 'QembPrime', sdk: 'qemb' };
    const { id, cType } = decoration.rows.find(({ getType }) => getType === 21)!;
    // Gives the decoration's own currency, so that the refusal is not for an empty purse.
    give(game, cType, 1000);
    expect(game.ask('C2s_Buy_Decorate_Item', { id }).result).toBe(1);
  });

  it('of a level needs the one before', () => {
    const game = rich('mid');
    const levels = game.env.tables.facility_0.rows.filter(({ position }) => position === 10001);
    // Levels count from 1 and the rows from 0, so the present level is also the index of the next
    // row: at level 3, `levels[3]` is level 4.
    const next = game.account.facilities[10001]!.level;
    const buy = (index: number) => game.ask('C2s_unlock_facility', { facility_id: levels[index]!.id });
    // Plenty of stars, so that the two refusals below come from the order of the levels.
    give(game, eCurrencyId.Stars, 1e5);
    // The level already reached and the one after the next are both refused.
    expect([buy(next - 1).result, buy(next + 1).result]).toEqual([1, 1]);
    const { roomData } = buy(next);
    expect(roomData).toMatchObject([{ id: 10001, level: next + 1, cur_tid: levels[next]!.id }]);

    const show = (look: number) =>
      game.ask('C2s_set_facility_show', { pos_ids: [10001], cur_tids: [levels[look]!.id] });
    // A look is free to choose only up to the level reached; `next + 1` was never bought.
    expect(show(next + 1).result).toBe(1);
    // Going back to the first look changes `cur_tid` alone, and the level stays.
    expect(show(0).desks).toMatchObject([{ level: next + 1, cur_tid: levels[0]!.id }]);
  });
});

describe('the staff', () => {
  it('that want videos instead of gold come when all were watched', () => {
    const game = rich('mid');
    // For staff of this kind `hire` is a number of videos, not a price in gold.
    const { id, hire, unlockStar } = tables.staff.rows.find(({ getType }) => getType === 31)!;
    give(game, eCurrencyId.Stars, unlockStar);
    // Asks before each video, so with a `hire` of 3 the cook is refused after 0, 1 and 2 videos
    // and comes after the third.
    for (let watched = 0; watched < hire; watched += 1) {
      game.ask('C2s_Hire_Staff', { staffId: id });
      expect(game.account.staff[id]).toBeUndefined();
      // The scene name carries the id, which ties the video to this one member of the staff.
      game.ask('C2s_Video_ad_report', { scene_name: `Unlock_Npc_${id}`, trans_id: proof(game) });
    }
    const gold = heldOf(game.account, eCurrencyId.Gold);
    game.ask('C2s_Hire_Staff', { staffId: id });
    // State 2 is hired but without a place; at work it would be 1, as the next test shows.
    expect(game.pushed('S2c_Sync_hire_staff')).toMatchObject([{ staff: { tid: id, state: 2 } }]);
    expect(heldOf(game.account, eCurrencyId.Gold)).toBe(gold);
  });

  const counter = 10001;
  const hosts = (game: TestGame) =>
    game.env.tables.staff.rows.filter(({ workType }) => workType === 1).map(({ id }) => id);

  it('find the next free place, and take turns where there is none', () => {
    const game = rich('mid');
    const { account } = game;
    const [first, second, third] = hosts(game) as [number, number, number];
    // Entered as hired without a purchase, and free, so that each can be placed.
    for (const id of [first, second, third]) {
      account.staff[id] = { hired: 1, working: false, skillLevel: 0, experience: 0 };
    }
    // Emptied first, so that the places fill in the order the test asks for. At the level set
    // below the counter has two.
    account.facilities[counter]!.staff = [];
    account.facilities[counter]!.level = 5;
    const place = (staffId: number, posIndex: number, posId = counter) =>
      game.ask('C2s_Staff_To_Work', { staffId, posId, posIndex });

    expect(place(first, 1)).toMatchObject({ result: 0, roomData: { npcId: [first] } });
    // Two asked for the same place: the second one gets another.
    expect(place(second, 1)).toMatchObject({ result: 0, roomData: { npcId: [first, second] } });
    // Both places are taken now, so the third host gets the one asked for. The one sent away is
    // reported too, as the client must learn that they are free again.
    expect(place(third, 1)).toMatchObject({
      roomData: { npcId: [third, second] },
      staff: [
        { tid: third, state: 1 },
        { tid: first, state: 2 },
      ],
    });
    // What is refused tells how things stand: the client goes by it.
    expect(place(third, 2)).toMatchObject({
      result: 1,
      roomData: { npcId: [third, second] },
      staff: [{ state: 1 }],
    });
    // The first host is free again at this point, so it is the facility that does not suit.
    expect(place(first, 1, 140001).result).toBe(1);
    // There is no third place, and unlike a taken one it is not exchanged for another.
    expect(place(first, 3).result).toBe(1);
  });

  it('learn by working and from cards, and rise for diamonds', () => {
    const game = rich('mid');
    const id = 400010001;
    // The second entry names an id that is not on the staff. It must be passed over without
    // spoiling the first.
    const learn = (units: number) =>
      game.ask('C2s_Staff_Skill_ProUp', {
        skillPros: [
          { tid: id, skillPrograss: units },
          { tid: 5, skillPrograss: 9 },
        ],
      }).staff;
    expect(learn(4)).toMatchObject([{ tid: id, skillPrograss: 4 }]);
    // Progress from work stops at 60, however much is reported: 4 and a billion still make 60.
    expect(learn(1e9)).toMatchObject([{ skillPrograss: 60 }]);
    // At the limit nothing changes, so nobody is listed.
    expect(learn(1)).toEqual([]);

    const cards = heldOf(game.account, ePropId.cookCard);
    const teach = (num: number) =>
      game.ask('C2s_Use_exp_card', { tid: ePropId.cookCard, target_id: id, num });
    // Cards go past the limit that holds for work: two of them add 5 each and lift 60 to 70.
    expect(teach(2)).toMatchObject({ result: 0, target_id: id, target_exp: 70 });
    // None, fewer than none, and two more than are left after the cards just used.
    expect([teach(0).result, teach(-1).result, teach(cards).result]).toEqual([1, 1, 1]);
    expect(heldOf(game.account, ePropId.cookCard)).toBe(cards - 2);

    const diamonds = heldOf(game.account, eCurrencyId.Diamond);
    const rise = () => game.ask('C2s_Staff_Level_Up', { staffId: id });
    // The rise takes 50 of the progress, so 70 leaves 20 at level 1.
    expect(rise()).toMatchObject({ result: 0, staff: { skillLevel: 1, skillPrograss: 20 } });
    // The 20 left do not carry a second rise, and the 300 diamonds below show that the refusal
    // took none.
    expect(rise().result).toBe(1);
    expect(diamonds - heldOf(game.account, eCurrencyId.Diamond)).toBe(300);
  });

  it('clean what is dirty, and find something', () => {
    const game = rich('mid');
    // Whoever already works at this facility does the cleaning.
    const cleaner = game.account.facilities[130001]!.staff[0]!;
    const clean = (staffId?: number) => game.ask('C2s_clean_desk', { pos_id: 20001, staffId });
    // Refused while there is nothing to clean; only `used` makes the desk dirty.
    expect(clean(cleaner).result).toBe(1);
    game.account.facilities[20001]!.used = 100;
    const before = heldOf(game.account, eCurrencyId.Gold);
    // The amount found is set apart because the test cannot know it beforehand, only that it is
    // more than 0 and is credited in full.
    const { gold, ...rest } = clean(cleaner);
    expect(rest).toMatchObject({ result: 0, staffId: cleaner, desk: { used: 0 } });
    expect(gold).toBeGreaterThan(0);
    expect(heldOf(game.account, eCurrencyId.Gold)).toBe(before + gold);
    game.account.facilities[20001]!.used = 100;
    // Without a member of the staff the desk is cleaned all the same, but nothing is found.
    expect(clean()).toMatchObject({ result: 0, staffId: 0, gold: 0 });
  });
});

describe('the menus', () => {
  it('recommended are three at most, and always told', () => {
    const game = new TestGame('mid');
    const [a, b, c, d] = game.account.menus.owned as [number, number, number, number];
    const recommend = (id: number, action = 1) =>
      game.ask('C2s_Set_Recommend_Menu', { id, action }).recommen_menus;
    // Recommending `a` again moves it to the end: [a], [a, b], [b, a], [b, a, c]. The fourth menu
    // finds the list full and changes nothing.
    expect([a, b, a, c, d].map((id) => recommend(id)).at(-1)).toEqual([b, a, c]);
    // A menu that is not owned is refused, yet the answer still brings the whole list.
    expect(recommend(5)).toEqual([b, a, c]);
    // Action 2 takes a menu off the list.
    expect(recommend(a, 2)).toEqual([b, c]);
  });

  it('of the buffet are the own ones, and those borrowed for a video', () => {
    const game = new TestGame('full');
    const { account, env } = game;
    const dishes = env.tables.menu_1.rows
      .filter(({ mType }) => mType === menuMtype.buffet)
      .map(({ id }) => id);
    const [own, lent, other] = dishes as [number, number, number];
    // Two dishes of the buffet are taken from the player, since a borrowed one must not be owned.
    account.menus.owned = account.menus.owned.filter((id) => id !== lent && id !== other);
    account.menus.buffet = [0, 0, 0, 0, 0, 0, 0, 0, 0];
    const show = (index: number, menuId: number) => game.ask('C2s_Set_buffet_menu_show', { index, menuId });
    expect(show(2, own).menus_show).toEqual([0, own, 0, 0, 0, 0, 0, 0, 0]);
    // One dish cannot stand in two places, a dish that is not owned cannot be shown, and the
    // buffet ends at place 9.
    expect([show(3, own).result, show(1, lent).result, show(10, own).result]).toEqual([1, 1, 1]);

    // Of the three dishes in the pool only `lent` ends up on offer.
    const borrow = (trans_id: string, help_index = 2, other_menus_pool = [own, 700010001, lent]) =>
      game.ask('C2s_Help_buffet_menu', { other_menus_pool, index: 1, help_index, trans_id });
    expect(borrow('')).toMatchObject({ result: 10, other_menus: [] });
    // The dish lands in the place given by `help_index`, counted from 1.
    expect(borrow(proof(game)).other_menus).toEqual([0, lent, 0]);
    const use = (index: number, menuId: number) => game.ask('C2s_Set_help_buffet_menu', { index, menuId });
    expect([use(2, lent).result, use(1, other).result]).toEqual([1, 1]);
    // Borrowed and own dishes stand side by side in the same list of places.
    expect(use(1, lent).menus_show.slice(0, 2)).toEqual([lent, own]);
    // What was offered before can come back.
    expect(borrow(proof(game), 3, [other]).other_menus).toEqual([0, lent, other]);
    // Both borrowed dishes can be put in the same place in turn without another video.
    expect([use(1, other), use(1, lent)].map(({ menus_show }) => menus_show[0])).toEqual([other, lent]);

    // The last one of the day, and one more.
    const more = dishes.slice(3, 5);
    account.menus.owned = account.menus.owned.filter((id) => !more.includes(id));
    // Leaves room for exactly one more today: the 198th is lent, the one after it refused.
    account.counters[Counter.borrowedDishes] = 197;
    expect(more.map((id) => borrow(proof(game), 1, [id]).result)).toEqual([0, 1]);
  });
});

describe('drumsticks', () => {
  it('grow on sunflowers, one after the other', () => {
    const game = new TestGame('mid');
    const before = heldOf(game.account, spItemId.ITEM_DrumTool);
    // Returns what was gained since the start of the test, not by this one pick, so an equal
    // number twice means that the second brought nothing.
    const pick = (type: number) => {
      game.ask('C2s_Pickup_durmsticks', { type, num: 1 });
      return heldOf(game.account, spItemId.ITEM_DrumTool) - before;
    };
    // Type 1 gives one drumstick and then none, type 2 gives another, and type 3 has nothing yet.
    expect([pick(1), pick(1), pick(2), pick(3)]).toEqual([1, 1, 2, 2]);
    // After 18 seconds type 1 has grown again, once more for a single pick.
    game.pass(18);
    expect([pick(1), pick(1)]).toEqual([3, 3]);
  });

  it('are free once a day, and come with videos', () => {
    const game = new TestGame('mid');
    const claim = (ad: boolean, trans_id = '') => game.ask('C2s_Get_drumstick_day', { ad, trans_id });
    const { level } = game.account.facilities[160001]!;
    // The free amount grows with the level of the facility: at level 3 it would be 30.
    expect(claim(false)).toMatchObject({
      result: 0,
      reward: { num: 10 * level },
      daily_times: { available: 0 },
    });
    expect(claim(false).result).toBe(1);
    // The free one is gone, but a video is still possible: what is missing is the proof, hence 10
    // and not 1.
    expect(claim(true).result).toBe(10);
    // On two days of the device that lie in one of the server's.
    const claims = Array.from({ length: 199 }, () => claim(true, proof(game)).reward?.num);
    // Each video brings 12, up to 198 of them. The last claim has no reward, although its proof is
    // new.
    expect(claims).toEqual([...Array(198).fill(12), undefined]);
  });
});

it('the lucky cat saves while the player is away, and pays once', () => {
  const game = new TestGame('mid');
  // A minute of play and a tick come first; the four hours after them pass without a tick, as they
  // do while the player is away.
  game.pass(60);
  game.tick();
  game.pass(4 * 3600);
  // The return is a new game on the same account, with a clock that reads the time of the old one.
  const back = new TestGame('mid', { now: () => game.time }, game.account);
  const { piggy_bank } = back.ask('C2s_Get_Staff_Info');
  expect(piggy_bank).toBeGreaterThan(10_000);
  const gold = heldOf(back.account, eCurrencyId.Gold);
  // Refused for want of a video, which must not empty the jar: the next request still gets it
  // doubled.
  expect(back.ask('C2s_Get_Piggy_reward', { redouble: true }).result).toBe(10);
  expect(back.ask('C2s_Get_Piggy_reward', { redouble: true, trans_id: proof(back) }).gold).toBe(
    2 * piggy_bank,
  );
  expect(back.ask('C2s_Get_Piggy_reward').result).toBe(1);
  // Just one payment in all: a jar of 12,000 brings 24,000, and neither refusal adds to it.
  expect(heldOf(back.account, eCurrencyId.Gold) - gold).toBe(2 * piggy_bank);
});

it.each([50, 300, 10_000])(
  'with %d stars the jar is worth a word after five hours, and fills on to what it holds',
  (stars) => {
    const game = new TestGame('mid');
    game.account.player.stars = stars;
    // Empties the jar before each absence, so that the second measurement does not build on the
    // first. The savings are counted when the new game is made from the account.
    const savedWhileAway = (hours: number) => {
      game.account.guests.piggyBank = 0;
      game.tick();
      game.pass(hours * 3600);
      return new TestGame('mid', { now: () => game.time }, game.account).account.guests.piggyBank;
    };
    expect(savedWhileAway(5)).toBeGreaterThan(10_000);
    // Over such a long time the jar is full at each of the three star counts, and it holds the
    // same for all.
    expect(savedWhileAway(10_000)).toBe(2_000_000);
  },
);

describe('the trader', () => {
  it('always names a visit that still pays off', () => {
    const game = new TestGame('mid');
    // Asks once a minute for 40 minutes, to meet the trader before, during and after a visit.
    for (let minute = 0; minute < 40; minute += 1) {
      const { startTimer, endTimer, nextTimer } = game.ask('C2s_Get_Trader_Info');
      const now = game.time / 1000;
      // More than 110 seconds must remain; a visit nearer to its end should have given way to the
      // next.
      expect(now).toBeLessThan(endTimer - 110);
      // The visit named has begun already or begins within a quarter of an hour.
      expect(startTimer - now).toBeLessThan(900);
      expect(nextTimer).toBeGreaterThan(endTimer);
      game.pass(60);
    }
  });

  it('gives each thing once for goods, and once for a video', () => {
    const game = rich('mid');
    const { startTimer, change_items } = game.ask('C2s_Get_Trader_Info');
    // Gives plenty of everything the trader may ask for, so that no exchange below fails for want
    // of goods.
    for (const { items_pay } of change_items) {
      expect(items_pay.length).toBeGreaterThan(0);
      expect(items_pay.length).toBeLessThanOrEqual(3);
      for (const { id } of items_pay) give(game, id, 10_000);
    }
    // Jumps to the beginning of the visit, since the trader may not be there yet.
    game.time = startTimer * 1000;
    // Only an offer marked with `ad` can be had a second time for a video.
    const offer = change_items.find(({ ad }) => ad)!;
    const buy = (ad: boolean, trans_id = '') => game.ask('C2s_Buy_Trader_Id', { id: offer.id, ad, trans_id });
    const [got] = offer.items_get;
    const before = heldOf(game.account, got!.id);
    // The flags tell what is still possible: the exchange for goods is used up, the video is not.
    expect(buy(false)).toMatchObject({ result: 0, change_item: { id: offer.id, exchange: false, ad: true } });
    expect(buy(false).result).toBe(1);
    expect(buy(true).result).toBe(10);
    expect(buy(true, proof(game)).change_item).toMatchObject({ exchange: false, ad: false });
    // Two of the four requests went through, so twice the amount arrived: an offer of 5 brings 10.
    expect(heldOf(game.account, got!.id) - before).toBe(2 * got!.num);
    // One second more than five minutes after the beginning, when the visit is over.
    game.pass(301);
    expect(game.ask('C2s_Buy_Trader_Id', { id: change_items[0]!.id }).result).toBe(1);
  });
});
