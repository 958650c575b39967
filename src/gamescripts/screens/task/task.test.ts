/*
 * Plays through the task window and its reward popup on a model game, calling the click methods of
 * the cells directly and then reading the player's data and the nodes. A window is opened with
 * openScreen and filled by setInfo, and game.run() comes before what depends on the answer is
 * checked. The claim of an achievement is followed across two screens: the reward that the window
 * hands to NodeMgr is caught and given to a popup that the test opens itself.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { taskTargetType } from '#content/tables/progress/targets';
import { gd } from '#game/data/DataDrive';
import { mainTaskItemState } from '#game/definitions/farmDefine';
import { NodeMgr } from '#game/interface/NodeMgr';
import { PublicTool } from '#game/interface/PublicTool';
import { AdTickCom } from '#game/interface/popups/ads/AdTickCom';
import { ModelGame } from '#tests/support/modelGame';
import { openScreen, useScreens } from '#tests/support/openScreen';
import { PbAchieveItem } from './PbAchieveItem';
import { PbTaskItem } from './PbTaskItem';
import { UITask } from './UITask';
import { rewardKind, UITaskReward } from './UITaskReward';

const { TASK_STATUS_COMPLETE } = mainTaskItemState;

const bundle = 'gameres/task';
let game: ModelGame;

beforeAll(() => useScreens('task', 'gameres/ui_public', bundle));
// Old mocks are restored before the new spy is set; the other way round, the tips would be
// unmocked again before the test began.
beforeEach(() => {
  vi.restoreAllMocks();
  game = new ModelGame('mid');
  vi.spyOn(PublicTool, 'showRewardsTips').mockReturnValue();
});

it('what can be claimed stands first, and goes to the end with its points', () => {
  game.server.ask('C2s_Task_submit', { targetType: taskTargetType.playDrum, value: 10 });
  const window = openScreen(bundle, UITask);
  window.setInfo();
  game.run();
  // A function, not a list, because the rows are looked up again after the claim. Cells that
  // aren't running are left out.
  const rows = () => window.node.getAll(PbTaskItem).filter(({ node }) => node.isRunning);
  const [first] = rows();
  expect(first!.curData!.status).toBe(TASK_STATUS_COMPLETE);
  // Read before the click, since the same cell may show another task afterwards.
  const { id } = first!.curData!;
  const { diamond } = gd.player;
  first!.clickBtn();
  game.run();
  expect(gd.player.diamond).toBe(diamond + 20);
  // The total equals the points of this one task, so nothing else may have been counted before.
  expect(gd.task.daily.m_taskPregress).toBe(gd.config.dailyTask[id]!.point);
  expect(rows()[0]!.curData!.id).not.toBe(id);
});

it.each([
  ['the daily tasks come back where they were left', 0, 200],
  ['the achievements show their first rows whenever they are opened', 1, 0],
])('%s', (_, page, offset) => {
  const window = openScreen(bundle, UITask);
  window.setInfo(page);
  game.run();
  const { tableView } = page === 0 ? window.pb_task : window.pb_achieve;
  // Both pages are scrolled to 200 and opened a second time: page 0 must still be at 200, page 1
  // back at 0.
  tableView.scrollTo({ y: 200 });
  expect(tableView.offset.y).toBe(200);
  window.setInfo(page);
  game.run();
  expect(tableView.offset.y).toBe(offset);
});

it('an achievement is claimed once, and its popup closes', () => {
  const shown = vi.spyOn(NodeMgr.instance.secondMutex, 'showTaskReward').mockReturnValue();
  const window = openScreen(bundle, UITask);
  window.setInfo(1);
  game.run();
  const [first] = window.node.getAll(PbAchieveItem);
  first!.clickBtn();
  // What the window wanted to show, taken from the first argument of the mocked call.
  const reward = shown.mock.calls[0]![0];
  const popup = openScreen(bundle, UITaskReward);
  popup.setInfo(reward);
  const { gold } = gd.player;
  // The second click must pay nothing: gold rises by one reward, or by 0 if the reward holds none,
  // and the tips appear once.
  popup.clickSure();
  popup.clickSure();
  game.run();
  const paid = reward.goods.find(({ id }) => id === 100010001)?.num ?? 0;
  expect(gd.player.gold).toBe(gold + paid);
  expect(PublicTool.showRewardsTips).toHaveBeenCalledOnce();
  expect(popup.node.active).toBe(false);
});

it('shows the tickets that the video of a chest is replaced by', () => {
  const tickets = vi.spyOn(AdTickCom.prototype, 'freshTick');
  const video = vi.spyOn(NodeMgr.instance, 'showRewardVideo').mockReturnValue();
  const popup = openScreen(bundle, UITaskReward);
  popup.setInfo({ id: 1, type: rewardKind.chest, goods: [] });
  popup.clickAd();
  // Tickets and video must be asked for with the same first argument, or the button would count
  // the tickets of another scene.
  expect(tickets.mock.calls[0]![0]).toBe(video.mock.calls[0]![0]);
});
