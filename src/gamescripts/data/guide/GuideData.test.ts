/*
 * Plays the tutorial through `gd` against a ModelGame and checks which step GuideData holds after
 * tasks, purchases, lost answers and new logins. A test sends its requests and lets the game run
 * before it looks at the outcome. `reach` brings the player to a main task, and `found` reads the
 * saved state into a second GuideData, so that what was saved can be compared with what `gd.guide`
 * has in memory.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { Env } from '#cfw/Env';
import { EventCenter } from '#cfw/EventCenter';
import { gd } from '#game/data/DataDrive';
import { eGameGlobalEvnet, GameGlobalEventId } from '#game/definitions/eventIds';
import { GameMacro } from '#game/definitions/GameMacro';
import { CMD } from '#protocol';
import { ModelGame } from '#tests/support/modelGame';
import { GuideData } from './GuideData';

const { GuideTask } = GameMacro;

let game: ModelGame;
/** What the views were told to draw. */
const drawn = vi.fn();

beforeEach(() => {
  Env.isDebug = false;
  game = new ModelGame();
  // The guide draws on the player, the tasks, the restaurant and the farm, so the game must exist
  // before it reads.
  gd.guide.readData();
  gd.guidemgr.readData();
  drawn.mockClear();
  EventCenter.instance.on(GameGlobalEventId, 'test', ({ code }) => drawn(eGameGlobalEvnet[code]));
});

/** The player comes to a main task, and closes the panel that showed it. */
function reach(task_group: number): void {
  gd.guide.network.sendCmdData(CMD.C2s_Jump_task, { task_group });
  gd.task.main.getTaskInfo();
  game.run();
  // It goes by the tasks, so it has to wait until their answer is in.
  gd.guide.checkAllGuides();
}

/** Where the next login would find the player. */
function found(): GuideData {
  gd.player.sendGetSelfInfo();
  game.run();
  // A new object knows only the saved steps and the world, while `gd.guide` stays as it is.
  const guide = new GuideData();
  guide.readData();
  return guide;
}

/** Rich enough for everything. */
function prosper(): void {
  Object.assign(game.account.player, { gold: 1_000_000, stars: 1000 });
  gd.player.sendGetSelfInfo();
  game.run();
}

it('leads the player from task to task, and knows the place again after every login', () => {
  const { guide, task } = gd;
  const tasks = guide.targets.taskOfLine;
  const played: number[] = [];
  for (let group = 1; group <= 40; group++) {
    reach(group);
    const { tasktp: line } = guide.guideInfo;
    // Lines finished by a task aren't sent to the server, so a login must come to the same result
    // from the world alone.
    expect(found().guideInfo, `task ${group}`).toEqual(guide.guideInfo);
    expect(guide.isOver()).toBe(group === 40);
    if (tasks[line as keyof typeof tasks] !== task.main.mainTaskId) continue;
    // The last step makes GuideData take the next open line, which ends the loop. A refused step
    // would leave the line as it is, so the check inside also keeps the loop from running forever.
    while (guide.guideInfo.tasktp === line) {
      expect(guide.setNextGuide(line, guide.guideInfo.step)).toBe(true);
    }
    played.push(line);
  }
  // Number keys of an object come in ascending order, so this also says that the lines are played
  // by their number, each once.
  expect(played).toEqual(Object.keys(tasks).map(Number));
});

it('teaches what comes next to a player who has done a task without a lesson', () => {
  const { guide, task } = gd;
  for (const [line, taught] of Object.entries(guide.targets.taskOfLine)) {
    // The last two digits of a task's id are its group: 1010019 gives 19.
    reach(taught % 100);
    expect([task.main.mainTaskId, guide.guideInfo.tasktp]).toEqual([taught, Number(line)]);
  }
});

it('keeps buttons back until their subject has come up', () => {
  const { guide } = gd;
  const buttons = [
    'isTopKR',
    'isTopZZ',
    'isTopRank',
    'isBottomQuickMove',
    'isBottomStaff',
    'isBottomMenu',
    'isBottomSS',
    'isBottomTarget',
    'isBottomPopular',
    'isBottomDecorate',
  ] as const;
  const shown = () => buttons.filter((button) => guide.buttons[button]());
  expect(shown()).toEqual([]);
  guide.setGuide(GuideTask.Line_1, 106);
  expect(shown()).toEqual(['isBottomSS', 'isBottomTarget']);
  // The tasks before this one are paid, which finishes their lines. `isTopZZ` still waits for task
  // 1010019.
  reach(16);
  expect(shown()).toEqual([
    'isTopKR',
    'isBottomStaff',
    'isBottomMenu',
    'isBottomSS',
    'isBottomTarget',
    'isBottomPopular',
  ]);
  const knowsGames = () => [guide.isLine12Over(), guide.isLine13Over()];
  expect(knowsGames()).toEqual([false, false]);
  guide.closeGuide = true;
  expect([shown(), knowsGames()]).toEqual([buttons, [true, true]]);
  // Every line counts as finished now, and even the step of now is refused.
  expect([guide.isOver(), guide.setNextGuide(GuideTask.Line_1, guide.guideInfo.step)]).toEqual([true, false]);
});

it('goes back to a purchase that was lost, not to one that is still on its way', () => {
  const { guide, room } = gd;
  const { L1_StarTips, L1_TaskGo1 } = GameMacro.Guide_Line1;
  const { L19_Uplevel, L19_Model } = GameMacro.Guide_Line19;
  guide.setGuide(GuideTask.Line_1, L1_StarTips);
  // The camera hasn't reached the table's place yet.
  game.breakLine();
  // No purchase has been asked for, so there is none to go back to.
  game.run(20);
  expect(guide.curGuideStep).toBe(L1_StarTips);
  room.tableCave.unlockFacilityById(GameMacro.FirstEqipmentId);
  game.loseLine(1);
  game.run(20);
  expect(guide.curGuideStep).toBe(L1_TaskGo1);

  prosper();
  guide.setTempInfo({ tasktp: GuideTask.Line_19, step: L19_Uplevel });
  guide.setNextTempStep(L19_Uplevel);
  expect(guide.curGuideStep).toBe(L19_Model);
  room.tableCave.decorations.buyDecorateItem(guide.targets.getL19DecorateId);
  game.loseLine(1);
  game.run(20);
  expect(guide.curGuideStep).toBe(L19_Uplevel);
});

it('leads nobody to what he has bought by himself', () => {
  const { guide, room } = gd;
  const { L19_Uplevel, L19_Model } = GameMacro.Guide_Line19;
  const { L2_First, L2_TipBuyDesk, L2_Order2 } = GameMacro.Guide_Line2;
  prosper();
  const buy = () => room.tableCave.decorations.buyDecorateItem(guide.targets.getL19DecorateId);
  guide.setTempInfo({ tasktp: GuideTask.Line_19, step: L19_Uplevel });
  guide.setNextTempStep(L19_Uplevel);
  buy();
  game.loseLine(1);
  game.run(20);
  // The first purchase was lost, the second comes through, so the lesson must not ask for it again
  // at L19_Uplevel.
  buy();
  game.run();
  expect(guide.curGuideStep).toBe(L19_Model);
  guide.m_tempInfo = undefined;

  guide.setGuide(GuideTask.Line_2, L2_First);
  room.tableCave.unlockFacilityById(guide.targets.getL2DeskId);
  game.run();
  expect(guide.curGuideStep).toBe(L2_First);
  guide.setGuide(GuideTask.Line_2, L2_TipBuyDesk);
  // The desk is there already, so the step after this one is L2_Order2 and the buying is left out.
  guide.setNextGuide(GuideTask.Line_2, L2_TipBuyDesk);
  expect(guide.curGuideStep).toBe(L2_Order2);
});

it('begins a lesson again that was over before its purchase was lost', () => {
  const { guide, room } = gd;
  const { L2_BuyDesk, L2_Over } = GameMacro.Guide_Line2;
  const { L16_Over } = GameMacro.Guide_Line16;
  prosper();
  room.tableCave.unlockFacilityById(guide.targets.getL2DeskId);
  // The line is closed before the answer to the purchase is in, so GuideData has already moved on
  // when the loss is noticed.
  guide.setGuide(GuideTask.Line_2, L2_Over);
  game.loseLine(1);
  game.run(20);
  expect(guide.curGuideStep).toBe(L2_BuyDesk);
  // Also if he is paid for the lesson's task meanwhile.
  reach(3);
  expect(guide.curGuideStep).toBe(L2_BuyDesk);

  reach(36);
  guide.setGuide(GuideTask.Line_16, L16_Over);
  expect(found().isLineOver(GuideTask.Line_16)).toBe(false);
});

it('runs one line beside the others', () => {
  const { guide } = gd;
  // A copy, as guideInfo hands out the object that GuideData itself changes.
  const before = { ...guide.guideInfo };
  guide.setTempInfo({ tasktp: GuideTask.Line_12, step: 1201 });
  // The line stands at 1201, so 1202 is refused and draws nothing; 1201 then moves it to 1202.
  expect([guide.setNextTempStep(1202), guide.setNextTempStep(1201), guide.curGuideStep]).toEqual([
    false,
    true,
    1202,
  ]);
  expect(drawn.mock.calls).toEqual([['GuideStep']]);
  // The end of a temporary line is drawn even without `emit`, hence the second call.
  guide.setNextTempStep(1202, false);
  expect(drawn).toHaveBeenCalledTimes(2);
  expect([guide.curGuideStep, guide.guideInfo, guide.isLine12Over()]).toEqual([101, before, true]);
  expect(found().isLine12Over()).toBe(true);
});

it('goes on with line 20 where the player has left it', () => {
  const { guidemgr } = gd;
  const line = () => guidemgr.getGuideObj(GuideTask.Line_20)!;
  expect(line().isStart()).toBe(false);
  guidemgr.startGuideItem(GuideTask.Line_20);
  guidemgr.startGuideItem(GuideTask.Line_20);
  expect(drawn.mock.calls).toEqual([['GuideStepNew']]);
  line().addStep();
  for (const [step, isOver] of [
    [2002, false],
    [2005, true],
  ]) {
    // Called for its request only: it fetches the player's record, which guidemgr then reads.
    found();
    guidemgr.readData();
    expect([line().currStep, line().isOver()]).toEqual([step, isOver]);
    // Five steps on from 2002 would be 2007, but the line stops at 2005, its end.
    for (let rest = 0; rest < 5; rest++) line().addStep();
  }
});
