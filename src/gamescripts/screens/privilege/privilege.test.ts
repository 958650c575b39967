/*
 * Opens the gift window in a model game and checks the bar, the taking of gifts and the end of a
 * week. openLadder sets the count of videos before the window opens and runs the game after
 * setInfo, so the tests look at a filled list.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { clock, ManualClock } from '#engine';
import { gd } from '#game/data/DataDrive';
import { NodeMgr } from '#game/interface/NodeMgr';
import { ModelGame } from '#tests/support/modelGame';
import { openScreen, useScreens } from '#tests/support/openScreen';
import { ladder } from './ladder';
import { PbPrivilegeItem } from './PbPrivilegeItem';
import { UIPrivilege } from './UIPrivilege';

const bundle = 'gameres/privilege';
let game: ModelGame;

beforeAll(() => useScreens('privilege', 'gameres/ui_public', bundle));
beforeEach(() => {
  vi.restoreAllMocks();
  game = new ModelGame('mid');
});

function openLadder(videos: number): UIPrivilege {
  game.account.videos.weekCount = videos;
  const window = openScreen(bundle, UIPrivilege);
  window.setInfo();
  game.run();
  return window;
}

/**
 * A cell is known by the gift's id in curData. Cells that are not running are passed over.
 */
const row = (window: UIPrivilege, id: number) =>
  window.node.getAll(PbPrivilegeItem).find(({ node, curData }) => node.isRunning && curData === id)!;

// The whole bar is 52.5 + 115 * 16 = 1892.5, the height for 17 gifts. With 7 videos two gifts are
// earned, 52.5 + 115 = 167.5, and 0.4 of the way to the third adds 46, which makes 213.5.
it.each([
  ['nothing yet', 0, 0],
  ['between two gifts', 7, 213.5],
  ['every gift', 900, 1892.5],
])('the bar shows %s', (_what, videos, height) => {
  const { img_progress, bg_progress } = openLadder(videos).pb_privilege;
  expect([img_progress.height, bg_progress.height]).toEqual([height, 1892.5]);
});

it('a mark lies beside the middle of its gift', () => {
  const second = row(openLadder(7), 2);
  expect(-second.node.y).toBe(ladder.height(2));
});

// Both clicks come before the game runs again, so the second falls into the time of the first.
// Gift 1 alone is paid and shown, and gift 2 stays ready to be taken.
it('an impatient finger gets one gift at a time, and sees what was in it', () => {
  const shown = vi.spyOn(NodeMgr.instance.secondMutex, 'showPrivilegeView').mockReturnValue();
  const window = openLadder(7);
  const { gold } = gd.player;
  row(window, 1).clickGet();
  row(window, 2).clickGet();
  game.run();
  expect(shown.mock.calls).toEqual([[1]]);
  expect(gd.player.gold).toBe(gold + 10_000);
  expect([row(window, 1).node_done.active, row(window, 2).node_get.active]).toEqual([true, true]);
});

it('a week that ends while the ladder is open closes its gifts again', () => {
  const window = openLadder(7);
  // The window is not opened anew after the clock moves on, so it has to notice the end of the
  // week by itself.
  clock.use(new ManualClock(new Date(2026, 2, 9).getTime()));
  game.run(20);
  expect(row(window, 1).node_get.active).toBe(false);
});
