/*
 * Makes sure that goods arriving while the warehouse is open neither move the list nor count as
 * opening it again.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { gd } from '#game/data/DataDrive';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { GameMacro } from '#game/definitions/GameMacro';
import { ModelGame } from '#tests/support/modelGame';
import { openScreen, useScreens } from '#tests/support/openScreen';
import { UIWareHouse } from './UIWareHouse';

const bundle = 'gameres/warehouse';

beforeAll(() => useScreens('warehouse', bundle));

it('stays where it is when the farm brings something in, and counts as opened once', () => {
  new ModelGame('mid');
  const area = gd.map.outDoor.getLandArea(GameMacro.LandIds.Caidi1)!;
  const products = Object.values(gd.config.seed).map(({ product_1: id }) => ({ id, num: 5 }));
  // Twenty goods are enough to scroll: in three columns they make seven rows.
  area.setStore(products.slice(0, 20), true);
  const reports = vi.spyOn(gd.task, 'addTaskPro2Serv');
  const screen = openScreen(bundle, UIWareHouse);
  screen.setInfo(GameMacro.LandIds.Caidi1);
  screen.tableView.scrollTo({ y: 300 });
  // First the same twenty again, then one more. Both times the cell count must follow while the
  // offset stays at 300.
  for (const count of [20, 21]) {
    area.setStore(products.slice(0, count));
    gd.map.outDoor.emitEvent(EventBagId, { code: eEventMapBag.FreshWareHouseData });
    expect([screen.tableView.cellMaxCount, screen.tableView.offset.y]).toEqual([count, 300]);
  }
  // One setInfo and two refills must give a single report.
  expect(reports).toHaveBeenCalledOnce();
});
