/*
 * Plays the star screen against a model game. Each test starts with a new ModelGame, adds stars to
 * the bag with earn and opens the screen again to read its nodes. Requests and their effects are
 * checked after game.run().
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { gd } from '#game/data/DataDrive';
import { eCurrencyId } from '#game/definitions/eCurrencyId';
import { MapTool } from '#game/definitions/MapTool';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Navigation } from '#game/interface/navigation/Navigation';
import { ModelGame } from '#tests/support/modelGame';
import { openScreen, useScreens } from '#tests/support/openScreen';
import { PbLevelItem } from './PbLevelItem';
import { UIAddStars } from './UIAddStars';

const bundle = 'gameres/addstars';
let game: ModelGame;

beforeAll(() => useScreens('stars', bundle));
beforeEach(() => {
  vi.restoreAllMocks();
  game = new ModelGame();
});

const earn = (stars: number): void => {
  gd.bag.test_addItem(eCurrencyId.Stars, stars);
  game.run();
};
const open = (): UIAddStars => {
  const hub = openScreen(bundle, UIAddStars);
  hub.setInfo();
  game.run();
  return hub;
};

it('pays each star level once, the last one too', () => {
  let hub = open();
  hub.clickGetReward();
  earn(100);
  hub = open();
  // Read before the claim, so that the later difference in diamonds is what this one claim has
  // paid.
  const { diamond, starLevel } = gd.player;
  const promised = MapTool.strToGoods(gd.config.kobuLevel[starLevel]!.reward)!;
  hub.clickGetReward();
  game.run();
  expect(gd.player.starLevel).toBe(2);
  expect(promised).toContainEqual({ id: eCurrencyId.Diamond, num: gd.player.diamond - diamond });
  expect(hub.img_get.grey).toBe(true);
  earn(100_000);
  hub = open();
  // The run after each click lets starLevel move on before the next one. A level claimed twice
  // would lift the number of requests above the number of rows in kobuLevel.
  for (let claims = 0; claims < 9; claims++) {
    hub.clickGetReward();
    game.run();
  }
  expect([hub.node_award.active, hub.award_max.active, hub.img_progress.fill]).toEqual([false, true, 1]);
  const requests = game.heard.filter((request) => request === 'C2s_Get_StarLevel_Reward');
  expect(requests).toHaveLength(Object.keys(gd.config.kobuLevel).length);
});

it('shows what a level has opened, marks it as new once, and leads there', () => {
  const jump = vi.spyOn(Navigation.prototype, 'JumpTo').mockReturnValue();
  const close = vi.spyOn(NodeMgr.instance.firstMutex, 'hideAddStars').mockReturnValue();
  // Opens the screen anew on each call, so the second call shows whether the marks are remembered
  // outside the screen.
  const cells = () => open().node.getAll(PbLevelItem);
  const first = cells();
  expect(first.length).toBeGreaterThan(0);
  expect(first.every(({ node_new }) => node_new.active)).toBe(true);
  const again = cells();
  expect(again.some(({ node_new }) => node_new.active)).toBe(false);
  // Both spies replace the real calls, so this click neither closes the screen nor jumps; it only
  // leaves the calls to be checked.
  again[0]!.clickGo();
  expect([close.mock.calls.length, jump.mock.calls[0]]).toEqual([
    1,
    [gd.config.LevelMoudle[again[0]!.curData!]!.go],
  ]);
});

// The star counts do not add up from case to case, as each case has its own game. The reason is no
// simple matter of more stars: 3000 gives content_none between two cases of content_later.
it.each([
  [750, 'content_later'],
  [1300, 'content_later'],
  [3000, 'content_none'],
  [7000, 'content_later'],
  [20_000, 'content_max'],
] as const)('with %d stars and nothing to list it says why', (stars, reason) => {
  earn(stars);
  const { pb_level } = open();
  const said = (['content_later', 'content_none', 'content_max'] as const).filter(
    (name) => pb_level[name].active,
  );
  // Exactly one of the three notes may be visible, and the table must have no cells.
  expect([said, pb_level.tableView.cellMaxCount]).toEqual([[reason], 0]);
});
