/*
 * Checks the order in which `toMoney` picks its goal: money on a table, then a meal, then a dish
 * on its way, then the reception. Each case replaces the room's data and both ways to travel, and
 * compares the single trip that was asked for.
 */
import { expect, it, vi } from 'vitest';
import { gd } from '#game/data/DataDrive';
import { orderStateType, QuickMove } from '#game/definitions/farmDefine';
import { standIn } from '#game/restaurant/roles/fixture';
import { toMoney } from './money';
import * as travel from './travel';

const { eating, cooking, waitSend } = orderStateType;
const meal = { state: eating, tablePid: 20002 };

it.each([
  ['money lies on a table', 20003, [meal], ['toFacility', 20003]],
  ['somebody eats', 0, [{ state: waitSend }, meal], ['toFacility', 20002]],
  ['a dish is on its way', 0, [{ state: cooking }], ['toRoomPoint', QuickMove.pass]],
  ['nobody has ordered', 0, [], ['toRoomPoint', QuickMove.reception]],
])('who looks for money comes to where it is, or to where it comes from: %s', (_, laden, orders, way) => {
  const went: unknown[][] = [];
  for (const name of ['toFacility', 'toRoomPoint'] as const)
    vi.spyOn(travel, name).mockImplementation((place: number) => went.push([name, place]));
  // With `laden` at 0 the room still names table 20001, but `hasMoney(20001)` is false, so a named
  // table alone mustn't attract the player.
  const room = {
    tableCave: { getHaveMoneyPid: () => laden || 20001, hasMoney: (pid: number) => pid === laden },
    orders: { getOrderByStats: (states: number[]) => orders.filter(({ state }) => states.includes(state)) },
  };
  standIn(gd, { room });
  toMoney();
  expect(went).toEqual([way]);
});
