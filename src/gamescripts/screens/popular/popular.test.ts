/*
 * Opens the popularity popup in a ModelGame and checks the two ways drumsticks move: spent on the
 * drum, and claimed once a day. The flying item and the reward tips are silenced by spies.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { gd } from '#game/data/DataDrive';
import { PublicTool } from '#game/interface/PublicTool';
import { askForRecords } from '#game/restaurant/requests';
import { ModelGame } from '#tests/support/modelGame';
import { openScreen, useScreens } from '#tests/support/openScreen';
import { PopularView } from './PopularView';

const bundle = 'gameres/popular';
let game: ModelGame;

beforeAll(() => useScreens('popular', bundle, 'gameres/ui_public'));
beforeEach(() => {
  vi.restoreAllMocks();
  game = new ModelGame('mid');
  vi.spyOn(PublicTool, 'showItemDance').mockReturnValue();
  vi.spyOn(PublicTool, 'showRewardsTips').mockReturnValue();
  // The free claim depends on the daily records, so they are fetched before each test.
  askForRecords();
  game.run();
});

const touch = { position: { x: 360, y: 600 } } as Parameters<PopularView['drumPage']['clickGU']>[0];

it('beats the drum with drumsticks while there are some, and not too quickly', () => {
  const { drumPage } = openScreen(bundle, PopularView);
  const { popular } = gd.room;
  const before = gd.bag.propDrumstickCount;
  // Popularity grows within the tap itself, so no game.run() is needed to measure it.
  const grown = (beat: () => void): number => {
    const start = popular.popular;
    beat();
    return popular.popular - start;
  };
  expect(grown(() => drumPage.clickGU(touch))).toBe(popular.sinlgeStickAdd);
  // This beat follows at once and is refused, which is why just one stick is gone below.
  expect(grown(() => drumPage.clickGU(touch))).toBe(0);
  game.run();
  expect(gd.bag.propDrumstickCount).toBe(before - 1);
  vi.spyOn(gd.bag, 'getItemNumByType').mockReturnValue(0);
  expect(grown(() => drumPage.clickGU(touch))).toBe(gd.config.gameConfig.polular.freeDrumpClick);
});

it("gives the day's drumsticks once", () => {
  const view = openScreen(bundle, PopularView);
  view.setInfo();
  const { drumPage } = view;
  const before = gd.bag.propDrumstickCount;
  expect(drumPage.btn_get.active).toBe(true);
  // The label reads like "+5", which Number turns into 5.
  const amount = Number(drumPage.lblFree.text);
  drumPage.onClickGetTool();
  game.run();
  expect(gd.bag.propDrumstickCount).toBe(before + amount);
  expect(drumPage.btn_get.active).toBe(false);
});
