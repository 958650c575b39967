/*
 * Checks with a fixed server time and a table of ten seats that dishes cooked together leave one
 * after another and move round the belt.
 */
import { expect, it, vi } from 'vitest';
import type { PositionMgr } from '#game/restaurant/facilities/PositionMgr';
import type { BuffetMenuMgr } from '#game/restaurant/menus/BuffetMenuMgr';
import { BuffetOrder } from '#game/restaurant/orders/BuffetOrder';
import { NetworkMgr } from '#loading/network/NetworkMgr';
import { Buffet } from './Buffet';
import { Guests } from './Guests';
import { Ingredients } from './Ingredients';

it('gets its dishes at a distance, and carries them round', () => {
  vi.spyOn(NetworkMgr, 'gateNet', 'get').mockReturnValue({ serverTime: 1000 } as NetworkMgr);
  const tableCave = { getDataByType: () => [{ maxSeat: 10 }] } as unknown as PositionMgr;
  const menus = {} as BuffetMenuMgr;
  const buffet = new Buffet(tableCave, menus, new Ingredients(), new Guests(tableCave));

  const [first, second] = [new BuffetOrder(10, buffet), new BuffetOrder(4, buffet)];
  first.cookFinish();
  second.cookFinish();
  // Both are finished at the same server time, so the gap comes from the spacing between dishes
  // alone.
  expect(second.startRunTimer - first.startRunTimer).toBeCloseTo(0.8);
  const places = [0, 1, 9].map((offset) => {
    buffet.buffetOffset = offset;
    return [first.nowRiverIndex, second.nowRiverIndex];
  });
  // Places run from 1 to 10 and wrap: one step takes 10 to 1, and nine steps take 4 to 13, which
  // is 3.
  expect(places).toEqual([
    [10, 4],
    [1, 5],
    [9, 3],
  ]);
});
