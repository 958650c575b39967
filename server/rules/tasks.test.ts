/*
 * Plays the main chain, daily tasks and achievements through whole requests on a test game, and
 * checks the answers, the pushes and the account. The main chain is replaced by three short tasks,
 * while daily tasks and achievements run on the real content, so ids and amounts in those tests
 * must agree with the tables. Progress is made in three ways: by reports from the client, by
 * writing to the account, or by a turn created outside a request.
 */
import { describe, expect, test } from 'vitest';
import { eCurrencyId } from '#content/tables/goods/ids';
import { tables } from '#content/tables/index';
import { taskTargetType } from '#content/tables/progress/targets';
import { type TaskRow, taskColumns } from '#content/tables/rows';
import { table } from '#content/tables/table';
import { issueProof, type Profile } from '.';
import { dayLength } from './calendar';
import { TestGame } from './fixture';
import { grant } from './goods';
import { subjects } from './subjects';
import { Turn } from './turn';

const firstTable = 600030001;

/**
 * A complete row with harmless defaults; `row` is spread last, so what a test names wins. Unless
 * changed, the reward is 100 gold and 5 diamonds, which the gold checks below count on.
 */
const task = (id: number, group: number, row: Partial<TaskRow>): TaskRow => ({
  id,
  type: 1,
  group,
  condition: 0,
  cValue: 0,
  target: 0,
  descSe: '',
  mParam: '',
  sParam: '',
  value: 1,
  go: 0,
  label: 0,
  reward: `${eCurrencyId.Gold},100|${eCurrencyId.Diamond},5`,
  ad: 1,
  icon: '',
  targetDes: '',
  check: 0,
  ...row,
});

/**
 * The first and last tasks read a standing, the middle one counts reported deeds. Ids and groups
 * differ, so that mixing them up would show.
 */
const chain = table('task', 'id', taskColumns, [
  task(1, 10, { target: taskTargetType.facilities, mParam: String(firstTable) }),
  task(2, 20, { target: taskTargetType.playDrum, value: 12 }),
  task(3, 30, { target: taskTargetType.stars, value: 50 }),
]);

const play = (profile: Profile = 'new') => new TestGame(profile, { tables: { ...tables, task: chain } });

/** What another subject would do in the middle of a request. */
const turnOf = ({ account, env }: TestGame) => new Turn(account, env, subjects);

/**
 * Writes the facility straight into the account, without a building request. Nothing is pushed
 * until the next request is carried out.
 */
function buildFirstTable({ account }: TestGame): void {
  const { position } = tables.facility_0.get(firstTable)!;
  account.facilities[position] = { level: 1, used: 0, design: firstTable, staff: [] };
}

describe('the main chain', () => {
  test('begins with the first group and moves on when the task is done and claimed, once', () => {
    const game = play();
    const open = { taskId: 1, num: 0, targetCount: 1, status: 1 };
    expect(game.ask('C2s_Task_Get_Info')).toEqual({ mainTaskGroupId: 10, task_infos: [open] });
    expect(game.ask('C2s_Task_reward', { taskId: 1 })).toEqual({ result: 1, mainTaskGroupId: 10 });

    buildFirstTable(game);
    // Any request will do: the push comes once the game notices that the standing has changed.
    game.ask('C2s_Heartbeat');
    const done = { ...open, num: 1, status: 2 };
    expect(game.pushed('S2c_Task_Update')).toEqual([{ mainTaskGroupId: 10, task_infos: [done] }]);
    // Nothing has changed since, so the same progress must not be pushed again.
    game.ask('C2s_Heartbeat');
    expect(game.pushed('S2c_Task_Update')).toEqual([]);

    const { gold } = game.account.player;
    expect(game.ask('C2s_Task_reward', { taskId: 1 })).toEqual({ result: 0, mainTaskGroupId: 20 });
    // The group has moved on to 20, so task 1 can't be claimed a second time, and the gold rises
    // by 100 just once.
    expect(game.ask('C2s_Task_reward', { taskId: 1 })).toEqual({ result: 1, mainTaskGroupId: 20 });
    expect(game.account.player.gold).toBe(gold + 100);
  });

  test('counts what grew already when the game began', () => {
    const apple = 200020001;
    const sapling = task(1, 10, { target: taskTargetType.plant, mParam: String(apple) });
    const orchard = { tables: { ...tables, task: table('task', 'id', taskColumns, [sapling]) } };
    const progress = (['new', 'mid'] as const).map((profile) => {
      const game = new TestGame(profile, orchard);
      // Set by hand, so that the sapling task is the open one whatever group a profile starts in.
      game.account.mainTasks.group = 10;
      return game.ask('C2s_Task_Get_Info').task_infos[0]!.num;
    });
    // The new player has no apple planted at the start; the mid profile does, and the task's value
    // of 1 caps the count.
    expect(progress).toEqual([0, 1]);
  });

  test('pays twice for a video, and nothing without its proof', () => {
    const game = play();
    buildFirstTable(game);
    const { gold } = game.account.player;
    const claim = { taskId: 1, ad_plus: true };
    // A refused proof costs the player nothing: gold stays as it was, and the same task is claimed
    // with a real proof below.
    expect(game.ask('C2s_Task_reward', { ...claim, trans_id: 'made up' })).toEqual({
      result: 10,
      mainTaskGroupId: 10,
    });
    expect(game.account.player.gold).toBe(gold);
    const trans_id = issueProof(game.account, game.env);
    expect(game.ask('C2s_Task_reward', { ...claim, trans_id }).result).toBe(0);
    expect(game.account.player.gold).toBe(gold + 200);
  });

  test('counts what was done ahead of its turn, and ends behind the last task', () => {
    const game = play();
    buildFirstTable(game);
    // Task 1 is still the open one, but the drumming is tallied anyway and shows as 10 of 12 when
    // task 2 comes up.
    game.ask('C2s_Task_submit', { targetType: taskTargetType.playDrum, value: 10 });
    game.ask('C2s_Task_reward', { taskId: 1 });
    expect(game.ask('C2s_Task_Get_Info').task_infos).toMatchObject([{ taskId: 2, num: 10, status: 1 }]);
    // 10 and 10 make 20, yet the progress shown stops at the task's value of 12.
    game.ask('C2s_Task_submit', { targetType: taskTargetType.playDrum, value: 10 });
    expect(game.pushed('S2c_Task_Update')[0]!.task_infos).toMatchObject([{ num: 12, status: 2 }]);
    game.ask('C2s_Task_reward', { taskId: 2 });

    // Granted outside a request, so the heartbeat has to follow before the push can be seen.
    grant(turnOf(game), [{ id: eCurrencyId.Stars, num: 60 }]);
    game.ask('C2s_Heartbeat');
    expect(game.pushed('S2c_Task_Update')[0]!.task_infos).toMatchObject([{ taskId: 3, num: 50, status: 2 }]);
    // Behind the last group, 30, the chain rests at 31, which has no tasks.
    expect(game.ask('C2s_Task_reward', { taskId: 3 })).toEqual({ result: 0, mainTaskGroupId: 31 });
    expect(game.ask('C2s_Task_Get_Info')).toEqual({ mainTaskGroupId: 31, task_infos: [] });
  });

  test('lets only testers jump', () => {
    const game = play();
    expect(game.ask('C2s_Jump_task', { task_group: 30 }).mainTaskGroupId).toBe(10);
    game.env.development = true;
    expect(game.ask('C2s_Jump_task', { task_group: 30 }).mainTaskGroupId).toBe(30);
    // No task has group 7, so even a tester stays where they are.
    expect(game.ask('C2s_Jump_task', { task_group: 7 }).mainTaskGroupId).toBe(30);
  });
});

test('the game reports only what the server cannot see', () => {
  const game = play();
  for (const [targetType, value] of [
    [taskTargetType.stars, 5],
    [taskTargetType.spinWheel, 5],
    [taskTargetType.playDrum, 0],
    [taskTargetType.playDrum, -5],
    [12345, 5],
  ]) {
    // Each report is refused: stars are a standing, the wheel and the unknown target are not open
    // to reports, and amounts of 0 or less count for nothing.
    game.ask('C2s_Task_submit', { targetType, value });
  }
  expect(game.account.tally.ever).toEqual({});
});

test('reports count for as much as can be done in the time', () => {
  const game = play();
  const submit = (value: number) =>
    game.ask('C2s_Task_submit', { targetType: taskTargetType.pickOrderMoney, value });
  const counted = () => game.account.tally.ever[taskTargetType.pickOrderMoney];
  // This target allows 60 a minute, and a first report finds one minute's worth. The first takes
  // all 60; the next two find nothing left.
  for (let reports = 0; reports < 3; reports += 1) submit(1e9);
  expect(counted()).toBe(60);
  // 90 seconds at 60 a minute make 90 more: 60 + 90 = 150.
  game.pass(90);
  submit(1e9);
  expect(counted()).toBe(150);
  // A whole day still yields no more than ten minutes' worth: 150 + 600 = 750.
  game.pass(dayLength);
  submit(1e9);
  expect(counted()).toBe(750);
  // The clock was ahead, and has been put right.
  game.pass(-dayLength);
  // With the last report now in the future, the player isn't locked out until the clock catches
  // up: another 600 make 1350.
  submit(1e9);
  expect(counted()).toBe(1350);

  turnOf(game).tell('orderPaid', 120, 2);
  // The server counts this gold itself when an order is paid, so the client's claim adds nothing
  // to the 120.
  game.ask('C2s_Task_submit', { targetType: taskTargetType.pickOrderMoneyFromNumber, value: 1e9 });
  expect(game.account.tally.ever).toMatchObject({
    [taskTargetType.pickOrderMoneyFromNumber]: 120,
    [taskTargetType.serveGuests]: 2,
  });
  expect(game.ask('C2s_Get_Ledger').ledger_today).toMatchObject({ gold_num: 120, guest_num: 2 });
});

describe('daily tasks', () => {
  const drumTask = 4000008;

  test('are done, claimed once and fill the chests, which open once', () => {
    const game = play();
    const before = game.ask('C2s_Dailytask').daily_task!;
    expect(before).toMatchObject({ progress_value: 0, progress_status: [1, 1, 1] });
    expect(before.daily_task_items.every(({ num, status }) => num === 0 && status === 1)).toBe(true);
    // Neither what needs more stars, nor what another build sells.
    expect(before.daily_task_items.map(({ id }) => id)).not.toContain(4000012);
    expect(before.daily_task_items.map(({ id }) => id)).not.toContain(4000010);

    game.ask('C2s_Task_submit', { targetType: taskTargetType.playDrum, value: 10 });
    expect(game.pushed('S2c_Dailytask_update')).toEqual([
      { task_infos: [{ id: drumTask, num: 10, status: 2 }] },
    ]);

    const { diamond, gold, brush } = game.account.player;
    const claimed = game.ask('C2s_Receive_dailytask_reward', { task_id: drumTask });
    expect(claimed).toMatchObject({ result: 0, rewards: [], daily_task: { progress_value: 10 } });
    expect(game.ask('C2s_Receive_dailytask_reward', { task_id: drumTask }).result).toBe(1);
    expect(game.account.player.diamond).toBe(diamond + 20);

    const chest = { progress_index: 1, ad_plus: true, trans_id: issueProof(game.account, game.env) };
    // One task's 10 points don't open the chest yet. The refusal leaves the proof unspent, as the
    // same request succeeds further down.
    expect(game.ask('C2s_Receive_dailytask_reward', chest).result).toBe(1);
    // These reports complete the other two tasks, whose points then suffice for the first chest.
    game.ask('C2s_Task_submit', { targetType: taskTargetType.pickOrderMoney, value: 10 });
    game.ask('C2s_Task_submit', { targetType: taskTargetType.positiveTakeOrder, value: 8 });
    for (const task_id of [4000005, 4000006]) game.ask('C2s_Receive_dailytask_reward', { task_id });
    const opened = game.ask('C2s_Receive_dailytask_reward', chest);
    // 3 marks a chest opened with a video; the other two stay shut.
    expect(opened.daily_task!.progress_status).toEqual([3, 1, 1]);
    expect(opened.rewards.map(({ num }) => num)).toEqual([30000, 200]);
    expect(game.ask('C2s_Receive_dailytask_reward', { progress_index: 1 }).result).toBe(1);
    expect(game.account.player).toMatchObject({ gold: gold + 30000, brush: brush + 200 });
  });

  test.each([
    ['taptap', 'taptap', true],
    ['haoyoukuaibao', 'haoyoukuaibao', true],
    ['QembPrime', 'google', true],
    ['GooglePlay', 'google', true],
    ['GooglePlay', 'taptap', true],
    // These have no video for the television.
    ['dev_test', 'wechat', false],
    ['dev_test', 'preview', false],
  ])('open all chests from the start in the build of %s with %s', (channel, sdk, hasTelevision) => {
    const game = new TestGame('new', {}, undefined, { uid: 1, channel, sdk });
    const listed = game.ask('C2s_Dailytask').daily_task!.daily_task_items;
    const rows = listed.map(({ id }) => tables.dailyTask.get(id)!);
    const points = rows.reduce((sum, { point }) => sum + point, 0);
    // If the tasks listed for a build gave fewer points than the dearest chest asks, a new player
    // there could never open it.
    expect(points).toBeGreaterThanOrEqual(Math.max(...tables.dailyRew.rows.map(({ point }) => point)));
    expect(rows.some((row) => row.target === taskTargetType.watchLottery)).toBe(hasTelevision);
  });

  test('start anew after midnight, while the achievements keep their count', () => {
    const game = play();
    game.ask('C2s_Task_submit', { targetType: taskTargetType.playDrum, value: 10 });
    game.ask('C2s_Receive_dailytask_reward', { task_id: drumTask });
    // A full day in seconds crosses one midnight, whatever hour the game starts at.
    game.pass(86400);
    const { progress_value, daily_task_items } = game.ask('C2s_Dailytask').daily_task!;
    expect(progress_value).toBe(0);
    expect(daily_task_items.find(({ id }) => id === drumTask)).toMatchObject({ num: 0, status: 1 });
    const drumming = game
      .ask('C2s_Get_achievement')
      .datas.find((data) => data.target === taskTargetType.playDrum);
    // Midnight empties the tally of today alone; achievements go by the one kept for ever.
    expect(drumming!.num).toBe(10);
  });
});

describe('achievements', () => {
  test('show one step of each chain, and the next one once it is claimed', () => {
    const game = play();
    const steps = tables.Achievements.rows.filter((row) => row.target === taskTargetType.playDrum);
    const [first, second] = steps;
    const recordOf = () =>
      game.ask('C2s_Get_achievement').datas.find((data) => data.target === taskTargetType.playDrum);
    expect(recordOf()).toEqual({ id: first!.id, target: taskTargetType.playDrum, num: 0, status: 1 });

    // One more than the first step needs: the push caps it at the step's value, and the surplus
    // shows in the next step after the claim.
    game.ask('C2s_Task_submit', { targetType: taskTargetType.playDrum, value: first!.value + 1 });
    expect(game.pushed('S2c_Sync_achievement')[0]!.update_datas).toEqual([
      { id: first!.id, target: taskTargetType.playDrum, num: first!.value, status: 2 },
    ]);
    const { gold } = game.account.player;
    const claim = game.ask('C2s_Achievement_reward', { id: first!.id });
    const next = { id: second!.id, target: taskTargetType.playDrum, num: first!.value + 1, status: 1 };
    expect(claim).toMatchObject({ result: 0, update_data: next });
    expect(game.account.player.gold).toBe(gold + claim.rewards[0]!.num);
    expect(game.ask('C2s_Achievement_reward', { id: first!.id }).result).toBe(1);
    expect(game.ask('C2s_Achievement_reward', { id: second!.id }).result).toBe(1);

    // The number of claimed steps is what is stored, so this stands for a finished chain. It goes
    // on showing its last step, with status 3.
    game.account.achievements.claimed[taskTargetType.playDrum] = steps.length;
    expect(recordOf()).toMatchObject({ id: steps.at(-1)!.id, status: 3 });
  });

  test('tell how many videos a member of the staff still wants', () => {
    const game = play();
    const { id } = tables.staff.rows.find(({ getType }) => getType === 31)!;
    const trans_id = issueProof(game.account, game.env);
    // The scene name carries the staff id, which ties the video to that member; the record then
    // uses this id as its target too.
    game.ask('C2s_Video_ad_report', { scene_name: `Unlock_Npc_${id}`, trans_id });
    const record = game.ask('C2s_Get_achievement').datas.find((data) => data.id === id);
    expect(record).toEqual({ id, target: id, num: 1, status: 1 });
  });
});
