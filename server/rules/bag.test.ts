/*
 * Checks how goods and currencies are held, paid, received and told to the client. Some tests call
 * `pay` and `grant` on a bare turn; the others send requests through TestGame and look at the
 * account or at what the client believes after the pushes. Many of them compare the state before
 * and after a refusal, since a refused request must change nothing. Several rely on the goods that
 * a profile starts with.
 */
import { describe, expect, test } from 'vitest';
import { eCurrencyId, ePropId, spItemId } from '#content/tables/goods/ids';
import { enter } from '.';
import { dayLength } from './calendar';
import { TestGame } from './fixture';
import { grant, pay } from './goods';
import { subjects } from './subjects';
import { Turn } from './turn';

const wheat = 200010001;

test('the bag holds goods only; currencies are told beside it, unchanged', () => {
  const game = new TestGame('mid');
  const { bag_info } = game.ask('C2s_Get_bag_info');
  expect(bag_info.find(({ id }) => id === wheat)).toEqual({ id: wheat, num: 1, pLv: 0, tLv: 0 });
  expect(bag_info.some(({ id }) => id < 100020000)).toBe(false);
  // A change of 0 tells the client the present amount without making it look like a gain.
  expect(game.pushed('S2c_Sync_Currency')).toContainEqual({
    currency_type: eCurrencyId.Gold,
    update_value: game.account.player.gold,
    change_value: 0,
  });
  expect(game.pushed('S2c_Sync_Currency')).toHaveLength(4);
});

describe('paying and receiving', () => {
  // A turn without a request around it, so a test sees exactly what `pay` and `grant` do and push.
  const start = (game: TestGame) => new Turn(game.account, game.env, subjects);

  test('an item named twice in a price must be there twice', () => {
    const game = new TestGame();
    game.account.player.gold = 150;
    // 150 covers each entry alone but not the 200 they come to. The price must be added up before
    // anything is taken, so the gold is still 150 after the throw.
    const twice = [
      { id: eCurrencyId.Gold, num: 100 },
      { id: eCurrencyId.Gold, num: 100 },
    ];
    expect(() => pay(start(game), twice)).toThrow();
    expect(game.account.player.gold).toBe(150);
  });

  test('each change is pushed in the way of its kind', () => {
    const game = new TestGame();
    const turn = start(game);
    grant(turn, [
      { id: eCurrencyId.Brush, num: 30 },
      { id: ePropId.water, num: 2 },
    ]);
    pay(turn, [{ id: ePropId.water, num: 2 }]);
    // A currency is told with its new total and the change, both 30 here as there was none before.
    // Goods are told with the number now held, so paying 2 of 2 is pushed as 0.
    expect(turn.pushes.map(({ body }) => body)).toEqual([
      { currency_type: eCurrencyId.Brush, update_value: 30, change_value: 30 },
      { goods_list: [{ id: ePropId.water, num: 2 }] },
      { goods_list: [{ id: ePropId.water, num: 0 }] },
    ]);
  });

  test('what can be had only once is not received again', () => {
    const game = new TestGame();
    const { owned: menus } = game.account.menus;
    // A menu that brings stars is chosen so that a second receipt would show in the star count as
    // well.
    const menu = game.env.tables.menu_1.rows.find(({ id, getStar }) => !menus.includes(id) && getStar > 0)!;
    const turn = start(game);
    grant(turn, [{ id: menu.id, num: 1 }]);
    grant(turn, [{ id: menu.id, num: 1 }]);
    expect(menus.filter((id) => id === menu.id)).toHaveLength(1);
    expect(game.account.player.stars).toBe(menu.getStar);
    expect(game.account.bag.goods).not.toHaveProperty(String(menu.id));
  });
});

test('packs are opened at once, and VIP cards begin to run', () => {
  const game = new TestGame('new', { development: true });
  const receive = (id: number) => game.ask('C2s_Add_goods', { goods: [{ id, num: 1 }] });
  const vipEnd = () => game.ask('C2s_Get_self_info').db_info!.vip_ad_free;
  const now = game.time / 1000;
  const [ticketPack, dayCard, weekCard, cardForLife] = [1300010003, 1300010005, 1300010006, 1300010008];
  receive(ticketPack);
  // The pack itself is never opened by a request: receiving it is enough to get its ten tickets.
  expect(game.believed.get(spItemId.ITEM_AdTicket)).toBe(10);
  receive(dayCard);
  receive(weekCard);
  // The times add up: one day and one week make 8 days from now, not the longer of the two.
  expect(vipEnd()).toBe(now + 8 * dayLength);
  receive(cardForLife);
  receive(dayCard);
  // -1 stands for a card without an end, and a day card received later must not turn it back into
  // a date.
  expect(vipEnd()).toBe(-1);
  // The cards are still counted after they took effect: two day cards were received.
  expect(game.believed.get(dayCard)).toBe(2);
});

describe('using goods', () => {
  test('spent ad tickets buy a proof, and come back when its answer was lost', () => {
    const game = new TestGame('mid');
    const tickets = game.believed.get(spItemId.ITEM_AdTicket)!;
    const spend = () => game.ask('C2s_Use_goods', { good: { id: spItemId.ITEM_AdTicket, num: 2 } });
    const report = (trans_id: string) =>
      game.ask('C2s_Video_ad_report', { scene_name: 'Polular_Max_Ad', trans_id }).result;
    const { result, id, trans_id } = spend();
    expect([result, id]).toEqual([0, spItemId.ITEM_AdTicket]);
    expect(game.believed.get(spItemId.ITEM_AdTicket)).toBe(tickets - 2);
    expect(report(trans_id)).toBe(0);

    // The second proof is never reported, as if the answer with it had not arrived.
    const lost = spend().trans_id;
    // Entering twice shows that the tickets come back once only. Four were spent in all; the two
    // for the used proof stay spent, the two for the lost one return, which leaves `tickets - 2`.
    for (const _socket of [1, 2]) enter(game.account, game.identity, game.env);
    game.ask('C2s_Get_bag_info');
    expect(game.believed.get(spItemId.ITEM_AdTicket)).toBe(tickets - 2);
    // The tickets were given back, so their proof no longer counts.
    expect(report(lost)).toBe(10);
  });

  // 51 tickets pass the handler's check of the number and are refused further on; 0 and -5 fail
  // that check. Gold and wheat are neither tickets nor drum tools.
  test.each([
    [{ id: spItemId.ITEM_AdTicket, num: 51 }],
    [{ id: spItemId.ITEM_AdTicket, num: 0 }],
    [{ id: spItemId.ITEM_AdTicket, num: -5 }],
    [{ id: eCurrencyId.Gold, num: 1 }],
    [{ id: wheat, num: 1 }],
  ])('%j is refused, by name', (good) => {
    const game = new TestGame('mid');
    const before = game.held();
    expect(game.ask('C2s_Use_goods', { good })).toEqual({ result: 1, id: good.id, trans_id: '' });
    expect(game.held()).toEqual(before);
  });

  test('a drumstick is used up without a proof', () => {
    const game = new TestGame();
    const sticks = game.believed.get(spItemId.ITEM_DrumTool)!;
    const answer = game.ask('C2s_Use_goods', { good: { id: spItemId.ITEM_DrumTool, num: 1 } });
    expect(answer).toEqual({ result: 0, id: spItemId.ITEM_DrumTool, trans_id: '' });
    expect(game.believed.get(spItemId.ITEM_DrumTool)).toBe(sticks - 1);
  });
});

describe('seed upgrades', () => {
  const upgrade = (game: TestGame, type: number, seed_id = wheat) =>
    game.ask('C2s_Upgrade_seed', { seed_id, type });

  // Type 1 shortens the growing time for sunshine and leaves the yield level at 0.
  test('cost sunshine or water, and bring stars', () => {
    const game = new TestGame('mid');
    const { stars } = game.account.player;
    expect(upgrade(game, 1)).toMatchObject({ result: 0, seed: { id: wheat, num: 1, pLv: 0, tLv: 1 } });
    expect(game.believed.get(ePropId.sunshine)).toBe(40);
    expect(game.believed.get(ePropId.water)).toBe(50);
    expect(game.believed.get(eCurrencyId.Stars)).toBeGreaterThan(stars);
  });

  test('need their stars, their price, a held seed and a level above', () => {
    const game = new TestGame('mid');
    // One star short of what the tests treat as enough: 199 must be refused.
    game.account.player.stars = 199;
    expect(upgrade(game, 1).result).toBe(1);
    game.account.player.stars = 5000;
    // The stars were set in the account directly, so the client is made to hear of the currencies
    // again.
    game.ask('C2s_Get_bag_info');
    // There are only the types 1 and 2.
    expect(upgrade(game, 3).result).toBe(1);
    expect(upgrade(game, 1, 200040004).result).toBe(1);
    // The water lasts for two levels; the third request is refused for its price, as the same step
    // succeeds once there is more water.
    expect([upgrade(game, 2), upgrade(game, 2), upgrade(game, 2)].map(({ result }) => result)).toEqual([
      0, 0, 1,
    ]);
    // With plenty of water the seed goes from level 2 to 5 in three steps, and the fourth is
    // refused because 5 is the highest.
    game.account.bag.goods[ePropId.water] = { num: 1000 };
    expect(
      [upgrade(game, 2), upgrade(game, 2), upgrade(game, 2), upgrade(game, 2)].map((a) => a.result),
    ).toEqual([0, 0, 0, 1]);
  });
});

test('testers get what they ask for, others nothing', () => {
  const goods = [{ id: eCurrencyId.Gold, num: 5 }];
  expect(new TestGame().ask('C2s_Add_goods', { goods }).result).toBe(1);
  const game = new TestGame('new', { development: true });
  expect(game.ask('C2s_Add_goods', { goods }).result).toBe(0);
  expect(game.believed.get(eCurrencyId.Gold)).toBe(2005);
  // More is taken away than is there: the gold stops at 0 instead of going below.
  expect(game.ask('C2s_Add_goods', { goods: [{ id: eCurrencyId.Gold, num: -9999 }] }).result).toBe(0);
  expect(game.believed.get(eCurrencyId.Gold)).toBe(0);
  // The gold comes first in the list and is granted before the unknown id 7 is reached. The
  // refusal must take it back, so the client still believes in 0.
  expect(game.ask('C2s_Add_goods', { goods: [...goods, { id: 7, num: 1 }] }).result).toBe(1);
  expect(game.believed.get(eCurrencyId.Gold)).toBe(0);
});
