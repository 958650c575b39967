/*
 * Checks how the screen groups, orders and totals the cups, and that it follows the event for
 * finished tea. The cups are made up and handed out by a replaced query, which reads the same
 * array at each call, so changing the array and emitting the event is enough to redraw.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { menuMtype, teaOrderState } from '#game/definitions/farmDefine';
import type { TeaOrder } from '#game/restaurant/orders/TeaOrder';
import { ModelGame } from '#tests/support/modelGame';
import { openScreen, useScreens } from '#tests/support/openScreen';
import { DrinkProItemUI } from './DrinkProItemUI';
import { DrinkProUI } from './DrinkProUI';

const bundle = 'gameres/drinkPro';

beforeAll(() => useScreens('drink', bundle));

it('counts the cups that are ready, the most frequent drink first', () => {
  new ModelGame('full');
  const drinkIds = gd.room.menus.getUnlockMenusByType(menuMtype.tea);
  const [first, second, third] = drinkIds as [number, number, number];
  const { cookDone, onTable, LockGuest, cooking } = teaOrderState;
  const cup = (menuId: number | undefined, state = cookDone) => ({ menuId, state }) as TeaOrder;
  // Five of the six are ready, as the cooking one is filtered out. The cup without a drink counts
  // in the total but has no row.
  const cups = [
    cup(third),
    cup(second, onTable),
    cup(third, LockGuest),
    cup(first),
    cup(undefined),
    cup(first, cooking),
  ];
  vi.spyOn(gd.room.tea, 'getTeaOrderByStates').mockImplementation((states) =>
    cups.filter(({ state }) => states!.includes(state)),
  );
  const station = openScreen(bundle, DrinkProUI);
  station.setInfo();
  const drinks = () => station.node.getAll(DrinkProItemUI).filter(({ node }) => node.isRunning);
  const shown = () => drinks().map(({ curData }) => [curData!.menuId, curData!.count]);
  // The first and second drink tie at one cup, so the smaller id has to lead.
  expect(shown()).toEqual([
    [third, 2],
    [first, 1],
    [second, 1],
  ]);
  expect(station.lblCount.text).toMatch(/^\(5\/[1-9]\d*\)$/);
  // One cup fewer takes the total from 5 to 4.
  cups.splice(0, 1);
  gd.room.emitCenterEvent(eEventMap.onTeaOrderDone);
  expect(station.lblCount.text).toMatch(/^\(4\//);

  // A new cup leaves the list where it is.
  cups.push(...drinkIds.map((id) => cup(id)));
  // One more cup of each unlocked tea makes the list long enough to scroll.
  gd.room.emitCenterEvent(eEventMap.onTeaOrderDone);
  station.tableView.scrollTo({ y: 150 });
  cups.push(cup(first));
  gd.room.emitCenterEvent(eEventMap.onTeaOrderDone);
  expect(station.tableView.offset.y).toBe(150);
});
