/*
 * Plays the window through a first sign-in and on past midnight, checking the buttons, the status
 * and the day in the data.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { gd } from '#game/data/DataDrive';
import { PublicTool } from '#game/interface/PublicTool';
import { openScreen, useScreens } from '#tests/support/openScreen';
import { RulesGame } from '#tests/support/rulesGame';
import { useOwnClock } from '#tests/support/useOwnClock';
import { UISevenSign } from './UISevenSign';

const bundle = 'gameres/sevensign';

beforeAll(() => useScreens('signin', 'gameres/ui_public', bundle));

it('today is signed once, and tomorrow comes while the window is open', () => {
  vi.spyOn(console, 'log').mockReturnValue();
  // The clock starts thirty seconds before midnight, so the later run of 40 carries the game into
  // the next day.
  const game = new RulesGame('new', useOwnClock(new Date(2026, 2, 4, 23, 59, 30)));
  const floats = vi.spyOn(PublicTool, 'showRewardsTips').mockReturnValue();
  const window = openScreen(bundle, UISevenSign);
  window.setInfo();
  game.run();
  // Today is still open, so its button shows and its status doesn't.
  expect([window.btn_get.active, window.node_status[0]!.active]).toEqual([true, false]);
  window.clickget();
  // The second click comes before the game has run again, yet just one showing of rewards is
  // expected.
  window.clickget();
  game.run();
  expect(floats).toHaveBeenCalledOnce();
  expect([window.btn_get.active, window.node_status[0]!.active]).toEqual([false, true]);
  expect(gd.activity.sevenSign.sevensignData!.day).toBe(1);
  game.run(40);
  expect([gd.activity.sevenSign.sevensignData!.day, window.btn_get.active]).toEqual([2, true]);
});
