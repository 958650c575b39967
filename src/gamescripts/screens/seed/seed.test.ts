/*
 * Tests the seed view and the seed catalogue against a new ModelGame, with the guide closed. Taps
 * are made by calling the handlers, and game.run lets the requests and events take effect before
 * the levels, labels and marks are read.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { gd } from '#game/data/DataDrive';
import { eCurrencyId, ePropId } from '#game/definitions/eCurrencyId';
import { NodeMgr } from '#game/interface/NodeMgr';
import { PublicTool } from '#game/interface/PublicTool';
import { ModelGame } from '#tests/support/modelGame';
import { openScreen, useScreens } from '#tests/support/openScreen';
import { PbSeedItem } from './PbSeedItem';
import { UISeed } from './UISeed';
import { UISeedView } from './UISeedView';

const bundle = 'gameres/seed';
const wheat = 200010001;
let game: ModelGame;

beforeAll(() => useScreens('seed', bundle));
beforeEach(() => {
  vi.restoreAllMocks();
  game = new ModelGame('new');
  gd.guide.closeGuide = true;
});

/**
 * Yield level first, then time level, read afresh from the bag at each call.
 */
const wheatLevels = () => {
  const { pLv, tLv } = gd.bag.getItemVOById(wheat)!.data;
  return [pLv, tLv];
};

it('makes a seed better one level at a time, and says what is missing', () => {
  const needed = vi.spyOn(NodeMgr.instance.secondMutex, 'showNeedRes').mockReturnValue();
  const view = openScreen(bundle, UISeedView);
  view.setInfo(wheat);
  // A new player lacks the 200 stars for the first time level, so the row shows that number in
  // place of the button.
  expect([view.time.node_up.active, view.time.lab_starts.text]).toEqual([false, '200']);
  view.clickUpTime();
  expect(PublicTool.showGameToast).toHaveBeenLastCalledWith('systips_005', false, true);

  gd.bag.test_addItem(eCurrencyId.Stars, 800);
  gd.bag.test_addItem(ePropId.sunshine, 100);
  // Too little dew for the first yield level, while the stars now suffice, so the next tap runs
  // into the cost.
  gd.bag.test_addItem(ePropId.water, 5);
  game.run();
  view.clickUpProduct();
  expect(needed).toHaveBeenCalledWith(ePropId.water);
  view.clickUpTime();
  // The second tap comes before the game has run and still sees level 0, yet the two together
  // bring one level. The third, after the run, brings the next.
  view.clickUpTime();
  game.run();
  expect(wheatLevels()).toEqual([0, 1]);
  expect(view.time.lab_lv.text).toBe('LV.1');
  view.clickUpTime();
  game.run();
  expect(wheatLevels()).toEqual([0, 2]);
});

it('opens at a seed, knows which ones the player has not looked at, and counts what is bought meanwhile', () => {
  vi.spyOn(NodeMgr.instance.secondMutex, 'showSeedView').mockReturnValue();
  const catalogue = openScreen(bundle, UISeed);
  catalogue.setInfo(wheat);
  const cell = catalogue.node.getAll(PbSeedItem).find(({ curData }) => curData === wheat)!;
  // The player owns the seed, so its picture is not grey, but has not looked at it yet.
  expect([cell.node_new.active, cell.img_icon.spr.grey]).toEqual([true, false]);
  cell.onMyClick();
  expect(cell.node_new.active).toBe(false);

  // Comparing with the earlier number keeps the check free of what a new player starts with.
  const before = Number(catalogue.lab_ty_num.text);
  gd.bag.test_addItem(ePropId.sunshine, 100);
  game.run();
  expect(catalogue.lab_ty_num.text).toBe(String(before + 100));
});
