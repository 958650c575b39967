/*
 * Tests how gd.task reports progress, follows main tasks, daily tasks and achievements, and copes
 * with a lost connection. Every test starts with a new model game, whose run method lets time pass
 * so that requests are answered and timers fire. Two helpers collect what is sent as progress and
 * what the screens are told; both record only from the moment they are called, so they have to be
 * set up before the step under test.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { EventCenter } from '#cfw/EventCenter';
import { gd } from '#game/data/DataDrive';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { taskTargetType } from '#game/definitions/farmDefine';
import { NetworkMgr } from '#loading/network/NetworkMgr';
import { CMD } from '#protocol';
import { ModelGame } from '#tests/support/modelGame';

const { playDrum, positiveTakeOrder, pickOrderMoney } = taskTargetType;

let game: ModelGame;

beforeEach(() => {
  // Spies of the previous test are removed before the new game is built, so that it starts on the
  // real methods.
  vi.restoreAllMocks();
  game = new ModelGame();
});

/** What is reported from now on, as target and amount. */
function reports(): [number, number][] {
  const said: [number, number][] = [];
  const { gateNet } = NetworkMgr;
  // Bound before the spy is installed; taken afterwards, it would be the spy itself and call
  // itself without end.
  const send = gateNet.sendCmdData.bind(gateNet) as (...args: unknown[]) => void;
  vi.spyOn(gateNet, 'sendCmdData').mockImplementation((...args: unknown[]) => {
    const [cmd, data] = args as [CMD, { targetType: number; value: number }];
    if (cmd === CMD.C2s_Task_submit) said.push([data.targetType, data.value]);
    // The request still goes on its way, so the game behaves as it would without the spy.
    send(...args);
  });
  return said;
}

/** What the screens hear with a code. */
function heard(code: eEventMapBag): unknown[] {
  const events: unknown[] = [];
  EventCenter.instance.on(EventBagId, 'test', (event) => {
    if (event.code === code) events.push(event);
  });
  return events;
}

it('hears of a task that was done as the connection broke', () => {
  const task = Object.values(gd.config.task).find((row) => row.target === pickOrderMoney)!;
  game.account.mainTasks.group = task.group;
  gd.task.main.getTaskInfo();
  game.run();
  expect(gd.task.main.checkTaskCompelte()).toBe(false);

  // The report is sent just before the line breaks. The test asks for nothing afterwards, so the
  // finished state has to arrive by way of the reconnection.
  gd.task.addTaskPro2Serv(pickOrderMoney, task.value);
  game.breakLine();
  game.run(8);
  expect(gd.task.main.checkTaskCompelte()).toBe(true);
});

it('goes on to the next main task with its reward', () => {
  const { main } = gd.task;
  const task = Object.values(gd.config.task).find((row) => row.target === pickOrderMoney)!;
  game.account.mainTasks.group = task.group;
  main.getTaskInfo();
  game.run();
  // Nothing has been done yet, so the claim must stop at the completion check and send no request.
  main.sendGetReward();
  expect(game.heard).not.toContain('C2s_Task_reward');
  gd.task.addTaskPro2Serv(pickOrderMoney, task.value);
  game.run();
  expect([main.currentTaskPro, main.mainMaxTaskPro]).toEqual([task.value, task.value]);

  const awards = heard(eEventMapBag.GetMainTargetAward);
  // Read before the claim, because afterwards the method gives the reward of the next task.
  const reward = main.getMainTaskReward();
  main.sendGetReward();
  game.run();
  expect(awards).toMatchObject([{ rewards: reward }]);
  expect([main.checkTaskRecved(task.id), main.checkTaskCompelte(task.id)]).toEqual([true, true]);
  expect(main.mainTaskId).not.toBe(task.id);
});

it('reports a burst of taps once it is over, or when asked', () => {
  const said = reports();
  for (let tap = 0; tap < 10; tap++) {
    gd.task.tempAddTskPro(playDrum);
    // A second between taps is shorter than the 4 seconds of quiet, and each tap starts the wait
    // again, so nothing may be sent during the burst.
    game.run(1);
  }
  expect(said).toEqual([]);
  game.run(5);
  expect(said).toEqual([[playDrum, 10]]);
  gd.task.tempAddTskPro(playDrum, 5);
  // Asked for directly, the report of 5 goes out at once. The 6 seconds that follow must not bring
  // a second one, as the collected amounts and the timer were cleared.
  gd.task.clearTempDataMap();
  game.run(6);
  expect(said.slice(1)).toEqual([[playDrum, 5]]);
});

it('reports the taps before a lost connection when it is back', () => {
  gd.task.tempAddTskPro(playDrum, 20);
  game.breakLine();
  // Twelve seconds outlast the quiet time. While the line is down the amount stays collected, and
  // it may go out only once.
  game.run(12);
  expect(game.heard.filter((request) => request === 'C2s_Task_submit')).toHaveLength(1);
});

it('reports only what some task counts, and what is to count once only once', () => {
  const said = reports();
  const counted = [...Object.values(gd.config.dailyTask), ...Object.values(gd.config.achieve)];
  // A target that a daily task or an achievement counts would be wanted in every group, so one is
  // chosen that only main tasks count.
  const [lapsed] = Object.values(gd.config.task).filter(
    (row) => !counted.some((other) => other.target === row.target),
  );
  const last = Math.max(
    ...Object.values(gd.config.task)
      .filter((row) => row.target === lapsed!.target)
      .map(({ group }) => group),
  );
  // In the last group with this target it is still wanted; one group further it is not. Together
  // with the unknown target 12345, three calls give one report.
  gd.task.main.mainGroupId = last;
  gd.task.addTaskPro2Serv(lapsed!.target);
  gd.task.main.mainGroupId = last + 1;
  gd.task.addTaskPro2Serv(lapsed!.target);
  gd.task.addTaskPro2Serv(12345);
  expect(said).toEqual([[lapsed!.target, 1]]);

  said.length = 0;
  gd.task.main.mainGroupId = 0;
  // The second 'a' is dropped as a repeated key while 'b' counts, so three calls give two reports.
  // Without a key, as in the next line, both calls are reported.
  for (const order of ['a', 'a', 'b']) gd.task.addTaskPro2Serv(positiveTakeOrder, 1, order);
  for (const _ of [1, 2]) gd.task.addTaskPro2Serv(pickOrderMoney);
  expect(said.map(([kind]) => kind)).toEqual([
    positiveTakeOrder,
    positiveTakeOrder,
    pickOrderMoney,
    pickOrderMoney,
  ]);
});

it('counts the day’s activity and opens its chests', () => {
  const { task } = gd;
  const { daily } = task;
  const day = {
    daily_task_items: [{ id: 1, num: 3, status: 2 }],
    progress_value: 25,
    progress_status: [1, 1, 1],
  };
  const receive = (cmd: CMD, data: object) => task.cnetDealBufferMessage({ cmd, data } as never);
  receive(CMD.C2s_Rsp_Dailytask, { daily_task: day });
  // No chest is complete here, so the true result comes from the task with status 2.
  expect(daily.canGetTask()).toBe(true);
  const points = heard(eEventMapBag.FreshDailyTaskReward);
  daily.sendDailyTaskReward(1, null, false);
  const done = { ...day, daily_task_items: [{ id: 1, num: 3, status: 3 }], progress_value: 30 };
  // The refused answer has to leave the 25 points alone; otherwise the accepted one after it
  // couldn't yield 30 - 25 = 5.
  receive(CMD.C2s_Rsp_Receive_dailytask_reward, { result: 10, daily_task: null, rewards: [] });
  receive(CMD.C2s_Rsp_Receive_dailytask_reward, { result: 0, daily_task: done, rewards: [] });
  expect(points).toMatchObject([{ info: 5 }]);
  expect([daily.m_taskPregress, daily.canGetTask()]).toEqual([30, false]);
});

it('follows the achievements by what they count', () => {
  const { task } = gd;
  const { achievements } = task;
  const reached = vi.spyOn(gd.trackEvent, 'achievementUnlock').mockReturnValue();
  achievements.sendGetAchievement();
  game.run();
  const [first] = achievements.achievement_list;
  // Status 1 makes sure that no reward waits at first, so a later change can only come from the
  // pushed record.
  achievements.achievement_list = [{ ...first!, status: 1 }];
  const update = { ...first!, num: 99, status: 2 };
  const push = (record: object) =>
    task.cnetDealBufferMessage({ cmd: CMD.S2c_Sync_achievement, data: { update_datas: [record] } } as never);
  // No record has this target, so the update is dropped and not tracked, which is why the spy is
  // called just once in the end.
  push({ ...update, target: 12345 });
  expect(achievements.canGetAchievement()).toBe(false);
  push(update);
  expect([achievements.canGetAchievement(), achievements.getAchiveDataById(first!.id)?.num]).toEqual([
    true,
    99,
  ]);
  expect(reached).toHaveBeenCalledOnce();
});
