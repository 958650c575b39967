/*
 * Plays the mill's window against a model of the game: choosing goods, the lesson, the clocks of a
 * line and the two ways to speed it up. Each test opens the real screen and lets `game.run` pass
 * time, so that answers arrive and the opening ends before anything is checked. `openAtWork` puts
 * a single line with known times into the factory for the tests that need one.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { gd } from '#game/data/DataDrive';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Navigation } from '#game/interface/navigation/Navigation';
import { GlobalMgr } from '#globals/GlobalMgr';
import type { Factory, Production_line } from '#protocol';
import { ModelGame } from '#tests/support/modelGame';
import { openScreen, useScreens } from '#tests/support/openScreen';
import { DataTempWorkShop } from './DataTempWorkShop';
import { PbWorkShopProductItem } from './PbWorkShopProductItem';
import { PbWorkShopTaskItem } from './PbWorkShopTaskItem';
import { UIWorkShop } from './UIWorkShop';

const bundle = 'gameres/tipnodes/workshop';
const [wheat, teaLeaves] = [300010001, 300010030];
let game: ModelGame;

beforeAll(() => useScreens('workshop', bundle));
beforeEach(() => {
  vi.restoreAllMocks();
  // The window calls this whenever it is disabled, which would reach into the real window manager.
  vi.spyOn(NodeMgr.instance.firstMutex, 'destroyWorkShop').mockReturnValue();
  game = new ModelGame('full');
  // Keeps lessons out of the way; the test of the lesson opens the guide again for itself.
  gd.guide.closeGuide = true;
});

it('takes another choice once it is confirmed, and never more than four goods', () => {
  const { factory1 } = gd.map.outDoor.workshop;
  const screen = openScreen(bundle, UIWorkShop);
  game.run();
  const cells = screen.node.getAll(PbWorkShopProductItem);
  const tap = (id: number): void => cells.find(({ curData }) => curData === id)!.clickItem();
  // All four places are taken at the start, so the tap on the wheat gives one up and the counter
  // falls to 3/4.
  expect(factory1.setting).toHaveLength(4);
  tap(wheat);
  expect(screen.txtSelctPercent.text).toBe('3/4');
  screen.clickSelectSure();
  game.run();
  expect(factory1.setting).not.toContain(wheat);
  expect(screen.txtTaskPercent.text).toBe('3/4');

  // The wheat makes the choice full again. The tea leaves are then swapped for the id 0, which
  // holds their place, so tapping them asks for a place too many: one toast, and they stay
  // unchosen.
  tap(wheat);
  DataTempWorkShop.setSelect(teaLeaves, false);
  DataTempWorkShop.setSelect(0, true);
  tap(teaLeaves);
  expect(GlobalMgr.showToast).toHaveBeenCalledOnce();
  expect(DataTempWorkShop.isSelect(teaLeaves)).toBe(false);
});

it('teaches to choose the wheat again when the window was left before the choice was confirmed', () => {
  const { guide } = gd;
  const { L16_ClickSel, L16_Start } = GameMacro.Guide_Line16;
  guide.closeGuide = false;
  guide.setGuide(GameMacro.GuideTask.Line_16, L16_Start);
  const point = vi.spyOn(NodeMgr.instance.mainMutex, 'showMaskGuideInfo').mockReturnValue();
  openScreen(bundle, UIWorkShop);
  game.run();
  // Opening has put the step back from L16_Start to L16_ClickSel, and the lesson has pointed once.
  expect([guide.curGuideStep, point.mock.calls.length]).toEqual([L16_ClickSel, 1]);
});

/** A line that has worked on half of its wheat. */
function openAtWork(more: Partial<Production_line> = {}) {
  // The fields in `more` are spread last and so win over the usual ones.
  const { workshop } = gd.map.outDoor;
  const now = workshop.network.serverTime;
  const line = { recipe_id: wheat, order_num: 10, complete: 5, duration: 30, hammer_duration: 10 };
  const times = { start_time: now - 4, update_time: 0, hammer_time: 0 };
  workshop.factory1.setFactory({
    setting: [wheat],
    capacity: 0,
    ads_day_times: 2,
    lines: [{ ...line, ...times, ...more }],
  } as Factory);
  const screen = openScreen(bundle, UIWorkShop);
  game.run(0.5);
  return { now, screen, cell: screen.node.getAll(PbWorkShopTaskItem)[0]! };
}

it('counts down whole seconds, and the help of the hammers as a clock does', () => {
  const { cell, now } = openAtWork();
  // Of 30 seconds 4 had passed, and the run adds half a second: 25.5 are left, and the fraction is
  // dropped.
  expect(cell.txtDistime.text).toBe('25s');
  // `now` comes from the first opening, so two runs of half a second have gone by: 62 - 1 = 61
  // seconds, shown as 01:01.
  const { speedUp } = openAtWork({ hammer_time: now + 62 }).cell;
  expect([speedUp.txtASTime.text, speedUp.txtASTime.node.active]).toEqual(['01:01', true]);
});

it('speeds a line up for five hammers after a question, or for a video without them', () => {
  const hammers = vi.spyOn(gd.bag, 'propHammerCount', 'get').mockReturnValue(5);
  const video = vi.spyOn(Navigation.inst, 'showRewardAdQuery').mockReturnValue();
  const sent = vi.spyOn(gd.map.outDoor.workshop, 'sendUseFacHammer').mockReturnValue();
  const { screen, cell } = openAtWork();
  cell.speedUp.onClickAddSpeed();
  // The tap has opened the question and sent nothing yet; the hammers go out with the
  // confirmation.
  expect([screen.assSpeedQuery.node.active, sent.mock.calls.length]).toEqual([true, 0]);
  screen.assSpeedQuery.onClickSure();
  expect(sent.mock.lastCall).toEqual([1, 1]);
  // One hammer short of five, the same tap leads to the video.
  hammers.mockReturnValue(4);
  cell.speedUp.onClickAddSpeed();
  expect(video).toHaveBeenCalledOnce();
});
