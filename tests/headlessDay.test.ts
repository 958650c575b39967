// The restaurant runs for a while without a screen, against the server's rules: over midnight, through a rush hour, with
// a line that breaks, until the last guest has gone home.

import { beforeEach, expect, it, vi } from 'vitest';
import { ingredientsIn } from '#content/tables/kitchen/ingredients';
import { engine } from '#engine';
import { gd } from '#game/data/DataDrive';
import {
  buffetOrderState,
  cookRoleState,
  facilityCaveType,
  orderStateType,
  RoleType,
  teaOrderState,
  waiterRoleState,
} from '#game/definitions/farmDefine';
import { StaffRestPot } from '#game/restaurant/facilities/StaffRestPot';
import { incomeOf } from '#server/rules/income';
import { RestaurantDay } from './support/restaurantDay';

const beforeMidnight = new Date(2026, 2, 4, 23, 50);

const { wait, cooking } = orderStateType;

function spend(day: RestaurantDay): void {
  day.play(240);
  day.drum();
  day.play(120);
  const [waiting] = gd.room.orders.getOrderByStats([wait, cooking]);
  if (waiting) gd.room.leaving.cancelOrderByPlayer(waiting.hid);
  day.play(60);
  day.breakLine();
  engine.run(20, 1 / 30);
}

/** What lies ready for dishes that nobody has eaten yet. */
function putAside(): Map<number, number> {
  const { cooking, sending, waiting2Eat } = buffetOrderState;
  const belt = gd.room.buffet.getAllBuffetOrderByOrder();
  const dishes = [
    ...belt.filter(({ state }) => [cooking, sending, waiting2Eat].includes(state)),
    ...gd.room.tea.getTeaOrderByStates([
      teaOrderState.cooking,
      teaOrderState.cookDone,
      teaOrderState.onTable,
    ]),
  ];
  const sums = new Map<number, number>();
  for (const { id, num } of dishes.flatMap(({ menuId }) => ingredientsIn(gd.config.menu_1[menuId]))) {
    sums.set(id, (sums.get(id) ?? 0) + num);
  }
  return sums;
}

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
});

it.each(['mid', 'full'] as const)('a day adds up, and ends with nothing left over: %s', (profile) => {
  const day = new RestaurantDay(profile, { start: beforeMidnight });
  spend(day);
  day.play(600);
  expect(day.account.ledger.yesterday.guests, 'midnight has passed').toBeGreaterThan(0);
  expect(day.close()).toBeLessThan(400);
  expect(day.server.problems).toEqual([]);

  // Every order that came in has ended, once; the others still wait outside.
  const open = Object.entries(day.account.orders.byHid).filter(([, { ended }]) => ended === undefined);
  const outside = gd.room.orders.getOrderByStats([orderStateType.outDoorWait]).map(({ hid }) => hid);
  expect(open.map(([hid]) => hid).filter((hid) => !outside.includes(hid))).toEqual([]);
  expect([...day.ends.values()].filter((times) => times !== 1)).toEqual([]);
  expect(day.ends.size).toBeGreaterThan(80);
  expect(day.longestStill, 'seconds in which an order stood still').toBeLessThan(210);

  // The client holds what the server holds.
  const { player, bag } = day.account;
  expect([gd.player.gold, gd.player.stars]).toEqual([player.gold, player.stars]);
  const aside = putAside();
  const differing = Object.entries(bag.goods).filter(
    ([id, { num }]) => gd.bag.getItemNum(Number(id)) + (aside.get(Number(id)) ?? 0) !== num,
  );
  expect(differing).toEqual([]);

  // Nobody holds a seat, a place in a line or a dish any more.
  const { tableCave, staffs, lines } = gd.room;
  const held = tableCave.facilityMap.flatMap((cave) =>
    'seats' in cave && !(cave instanceof StaffRestPot)
      ? [...(cave.seats as Map<string, string>).values()]
      : [],
  );
  expect(held.filter((holder) => holder !== null)).toEqual([]);
  for (let line = 0; line < lines.lineIndex; line++) expect(lines.getGuestLine(line)).toEqual([]);
  const busy = staffs.getRolesByTypeAndStates(RoleType.waiter, [
    waiterRoleState.goGetFood,
    waiterRoleState.goGiveFood,
  ]);
  expect([busy, staffs.getRolesByTypeAndState(RoleType.cook, cookRoleState.cookingStop)]).toEqual([[], []]);
  const packs = tableCave.facilityMap.filter(
    (cave) =>
      cave.checkPropPack() ||
      ('checkMoneyPack' in cave && tableCave.checkPosCanClean(cave.pid) && !cave.checkNeedClean()),
  );
  expect(packs.map(({ pid }) => pid)).toEqual([]);
  expect(tableCave.getDataByType([facilityCaveType.barTable])[0]!.staffsNum).toBeGreaterThan(0);
});

it('a line that was dead for some seconds costs nobody their table', () => {
  const day = new RestaurantDay('full');
  day.play(200);
  const sentOut = Array.from({ length: 5 }, () => {
    day.loseLine(8);
    const inside = [...gd.room.orders.orderLine];
    day.run(12);
    const anew = inside.filter((order) => (gd.room.orders.getOrderByHid(order.hid) ?? order) !== order);
    day.play(50);
    return anew.length;
  });
  expect(sentOut).toEqual([0, 0, 0, 0, 0]);
});

it('the same seed gives the same day, another one another', () => {
  // Settings that the first game of all has read stay for the next ones.
  const [other, first, again] = [8, 7, 7].map((seed) => {
    const day = new RestaurantDay('full', { seed, start: beforeMidnight });
    spend(day);
    day.play(30);
    return [...day.told];
  });
  expect(again).toEqual(first);
  expect(other).not.toEqual(first);
});

/** What comes in within five minutes, of what gifts reckon with. Critical meals and banquets are luck: take several days. */
function earned(stars: number, seed: number): number {
  const day = new RestaurantDay('mid', { stars, seed });
  day.play(60);
  const { player, bag } = day.account;
  const before = player.gold;
  const parts = 4;
  for (let part = 0; part < parts; part++) {
    for (const good of Object.values(bag.goods)) good.num = Math.max(good.num, 500);
    gd.bag.sendGetBagInfo();
    day.play(300);
  }
  return (player.gold - before) / parts / incomeOf(day.server.env, stars)[0];
}

it.each([300, 1000, 4000, 15_000])(
  'with %d stars a well-run restaurant earns what gifts go by',
  (stars) => {
    const share = (earned(stars, 1) + earned(stars, 2) + earned(stars, 3)) / 3;
    expect(share).toBeGreaterThan(0.7);
    expect(share).toBeLessThan(1.5);
  },
  240_000,
);
