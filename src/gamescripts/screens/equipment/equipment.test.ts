/*
 * Plays the equipment screens against a model game that starts at 'mid', with the tutorial closed
 * unless a test opens it. The tests follow a level from its place in the list, through the buttons
 * its state allows, to the request that buys it. Actions that need an answer take effect once
 * game.run has let time pass, so checks made before a run see only what the screen does by itself.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { gd } from '#game/data/DataDrive';
import { eCurrencyId } from '#game/definitions/eCurrencyId';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Navigation } from '#game/interface/navigation/Navigation';
import { PublicTool } from '#game/interface/PublicTool';
import { ModelGame } from '#tests/support/modelGame';
import { openScreen, useScreens } from '#tests/support/openScreen';
import { PbEqipmentItem } from './PbEqipmentItem';
import { PbEqipmentList } from './PbEqipmentList';
import { UIEqipment } from './UIEqipment';
import { UIEqipmentView } from './UIEqipmentView';

const bundle = 'gameres/eqipment';
const tableOne = 20001;
let game: ModelGame;

beforeAll(() => useScreens('equipment', bundle));
beforeEach(() => {
  // Spies of an earlier test, such as the one on jumpTable, are taken back before the new game
  // starts.
  vi.restoreAllMocks();
  game = new ModelGame('mid');
  gd.guide.closeGuide = true;
});

const levelOf = (pid: number): number => gd.room.tableCave.findCaveByPid(pid)!.level;
const desk = (pid: number, level: number) =>
  gd.config.facility_desk[gd.room.tableCave.desks.deskIdOf(pid, level)]!;

/** Stars and gold for every level. */
function rich(): void {
  gd.bag.test_addItem(eCurrencyId.Stars, 20_000);
  gd.bag.test_addItem(eCurrencyId.Gold, 100_000_000);
  game.run();
}

/**
 * Despite the assertion this gives undefined when no row shows the facility, and the test of the
 * remembered tab relies on that.
 */
const rowOf = (screen: UIEqipment, pid: number): PbEqipmentList =>
  screen.node.getAll(PbEqipmentList).find((row) => row.curData?.info.id === pid)!;
const shownLevels = (row: PbEqipmentList): number[] =>
  row.node.getAll(PbEqipmentItem).map((cell) => gd.config.facility_desk[cell.curData!]!.deskLevel);

it('shows the level in use in the middle of its row', () => {
  const screen = openScreen(bundle, UIEqipment);
  screen.setInfo();
  game.run();
  for (const pid of [tableOne, 20002, 20003]) {
    const level = levelOf(pid);
    // Other cells may be there too: for level 5 the row has to hold 4, 5 and 6, in whatever order.
    expect(shownLevels(rowOf(screen, pid))).toEqual(expect.arrayContaining([level - 1, level, level + 1]));
  }
});

it('opens where the player left it, or at the level that is asked for', () => {
  const screen = openScreen(bundle, UIEqipment);
  screen.setInfo();
  screen.choseClick(null, '3');
  screen.tableView.scrollTo({ y: 150 });
  screen.hide();
  // A purchase hides the screen without leaving it.
  for (let opening = 0; opening < 2; opening++) {
    screen.playShow();
    screen.setInfo();
    // The row of 10001 tells that tab 3 is still chosen, and 150 that the scroll offset was kept.
    // The second round proves that playHide doesn't lose them either.
    expect([rowOf(screen, 10001) !== undefined, screen.tableView.offset.y]).toEqual([true, 150]);
    screen.playHide();
  }
  screen.playShow();

  const stove = desk(30001, 9);
  // An id that is asked for wins over the remembered place.
  screen.setInfo(stove.id);
  game.run();
  expect(shownLevels(rowOf(screen, 30001))).toContain(9);
});

it('offers what is next, tells what is missing, and gives back old looks', () => {
  const view = openScreen(bundle, UIEqipmentView);
  // Stubbed so that the lack of gold can be counted without opening another window.
  const needed = vi.spyOn(NodeMgr.instance.secondMutex, 'showNeedRes').mockReturnValue();
  const level = levelOf(tableOne);
  const offer = (next: number): string[] => {
    view.setInfo(desk(tableOne, next));
    const { btn_Get, btn_Use, node_using } = view;
    return [btn_Get, btn_Use, node_using].filter(({ active }) => active).map(({ name }) => name);
  };
  expect(offer(level)).toEqual(['node_using']);
  // Asked before rich(), while the stars don't reach level 13, so it is locked and none of the
  // three nodes shows.
  expect(offer(13)).toEqual([]);
  rich();
  // stateOf looks only at stars and level, so skipping one level still offers the purchase;
  // checkUnlockFacilityById refuses it on the click below.
  expect(offer(level + 2)).toEqual(['btn_Get']);
  // Gold reads 0 for one click. After the restore the next click passes the gold check and meets
  // the refusal toast_game_0015.
  const purse = vi.spyOn(gd.player, 'gold', 'get').mockReturnValue(0);
  view.clickState();
  expect(needed).toHaveBeenCalledOnce();
  purse.mockRestore();
  view.clickState();
  expect(vi.mocked(PublicTool.showGameToast).mock.calls.map(([key]) => key)).toEqual([
    'toast_game_0012',
    'toast_game_0015',
  ]);

  // Level 1 lies below the current level, so it is owned, and its look is not the one in use.
  expect(offer(1)).toEqual(['btn_Use']);
  view.clickState();
  game.run();
  expect(view.node_using.active).toBe(true);
  expect(gd.room.tableCave.findCaveByPid(tableOne)!.showId).toBe(desk(tableOne, 1).id);
  expect(game.heard).not.toContain('C2s_unlock_facility');
});

it('the lesson points at the price of its own table only', () => {
  const { guide } = gd;
  guide.closeGuide = false;
  guide.setGuide(GameMacro.GuideTask.Line_2, GameMacro.Guide_Line2.L2_Buy);
  const point = vi.spyOn(NodeMgr.instance.mainMutex, 'showMaskGuideInfo').mockReturnValue();
  const view = openScreen(bundle, UIEqipmentView);
  const pointsAfter = (id: number): number => {
    view.setInfo(gd.config.facility_desk[id]!);
    view.playShow();
    return point.mock.calls.length;
  };
  // The count runs on from one id to the next: the first table adds nothing, as the guide stands
  // on Line_2, and the second adds one.
  expect([GameMacro.FirstEqipmentId, guide.targets.getL2DeskId].map(pointsAfter)).toEqual([0, 1]);
});

it.each([
  ['once, on arrival', true],
  ['also if the camera never arrives', false],
])('buys a level %s', (_, arrives) => {
  vi.spyOn(NodeMgr.instance.firstMutex, 'hideEqipment').mockReturnValue();
  // Stands in for the camera and calls back only in the case that arrives.
  vi.spyOn(Navigation.prototype, 'jumpTable').mockImplementation((_pid, then) => {
    if (arrives) then?.();
  });
  const level = levelOf(tableOne);
  rich();
  const view = openScreen(bundle, UIEqipmentView);
  view.setInfo(desk(tableOne, level + 1));
  view.clickState();
  // Checked before the game runs, because the view has to close on the click itself.
  expect(view.node.active).toBe(false);
  // Eight seconds leave sureArrival time to buy by itself when nobody calls back; in the other
  // case they would bring a second request to light.
  game.run(8);
  expect(game.heard.filter((request) => request === 'C2s_unlock_facility')).toHaveLength(1);
  expect(levelOf(tableOne)).toBe(level + 1);
});
