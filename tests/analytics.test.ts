// What the game tells the analytics services while somebody plays, as the phone hears it.
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { clock } from '#engine';
import { gd } from '#game/data/DataDrive';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { GlobalMgr } from '#globals/GlobalMgr';
import type { Host } from '#host/Host';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { CMD } from '#protocol';
import type { RunningServer } from '#server/createServer';
import { writeOwnList } from '#tools/updates';
import { builtContent } from './support/content';
import { enterGame, launchGame, pass, press, quitGame, until } from './support/headlessGame';
import { startServer } from './support/server';

type Properties = Record<string, unknown>;

const { Store_reward } = GameMacro.AdSceneName;
const { R14 } = GameMacro.RewardVideoType;
/**
 * startGame takes this number, and mini_game_duration is expected to carry it unchanged, whereas
 * mini_game names the type with a word.
 */
const match3 = 3;
/**
 * Ids used by more than one part of the list below: the plot that is sown, the item spent in place
 * of a video, and the seed that gets water and sunshine.
 */
const [field, ticket, wheat] = [1, 1900010001, 200010001];

/**
 * Two rewards packed into one string, each as id and number, joined by a bar, such as
 * 100010001,300|100010002,20. The ids and their order are fixed, the amounts are left open.
 */
const goldAndDiamonds = expect.stringMatching(/^100010001,\d+\|100010002,\d+$/);

/** Seconds of the game after which nothing will come any more. */
const patience = 15;

/**
 * One server and one phone serve all the tests here. The phone's log therefore keeps growing, and
 * a test that wants its own entries has to remember where it began.
 */
let server: RunningServer;
let phone: Host;

// The order is fixed by what each step needs: the list is written into the built folder before the
// server offers that folder, and the game needs the port, which is known once the server runs.
beforeAll(async () => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(GlobalMgr, 'showToast').mockReturnValue();
  const pageFolder = await builtContent('analytics');
  // The first test expects this same version as app_version.
  writeOwnList(pageFolder, '1.0.0');
  server = await startServer({ pageFolder, development: true, profile: 'mid', log: console.error });
  phone = launchGame(pageFolder, server.port, {
    screen: {
      showVideo(video) {
        // The handler is set before the video starts, so it is in place whenever the video counts
        // as watched. The touch goes with the tap_ad event that the list below expects of a video.
        video.onWatched = () => video.close();
        video.start();
        video.touch();
      },
    },
  });
  await enterGame();
});
afterAll(async () => {
  // The game is ended while its server is still there, so it doesn't lose its line in the middle
  // of play.
  quitGame();
  await server.close();
});

/** What was reported from an entry of the log on: the last properties of each event, and what was said of the player. */
function reported(from = 0): Record<string, Properties> {
  // The player's entry exists from the start, so there is something to merge into. It also means
  // that the name "player" is found at once, even when nothing has been said of the player yet.
  const reports: Record<string, Properties> = { player: {} };
  for (const { call, data } of phone.log.entries.slice(from) as { call: string; data: any }[]) {
    // What is said of the player is merged: a later value replaces an earlier one of the same
    // name, and the others stay. Calls that bring something other than an object are passed over.
    if (call === 'player' && typeof data === 'object') Object.assign(reports.player!, data);
    if (call !== 'event') continue;
    // Names and values come as two lists that belong together by position: sign_day and sign_type
    // with 1 and 普通签到 become { sign_day: 1, sign_type: '普通签到' }. A later event of the same name
    // replaces the earlier one as a whole.
    const { eventName, eventKeys, eventValues } = data;
    reports[eventName] = Object.fromEntries(eventKeys.map((key: string, i: number) => [key, eventValues[i]]));
  }
  return reports;
}

/**
 * Waits until each expected name has turned up or the time is over, then compares. A name that
 * never came is left undefined and fails the comparison, which shows more than a bare timeout
 * would.
 */
async function expectReports(expected: Record<string, Properties>, from?: number): Promise<void> {
  const names = Object.keys(expected);
  // Counted in milliseconds on the engine's clock, not on the computer's.
  const end = clock.now() + patience * 1000;
  await until(() => names.every((name) => name in reported(from)) || clock.now() > end);
  const all = reported(from);
  // Other events in the same stretch of the log are ignored, but an expected event has to match in
  // all its properties: one too many fails as well.
  expect(Object.fromEntries(names.map((name) => [name, all[name]]))).toEqual(expected);
}

// Has to run before the moments below. It reads the log from its beginning and compares it with
// what the player owns now, and the moments change both.
it('tells who plays, and with what the player begins', async () => {
  const date = expect.stringMatching(/^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/);
  const { userId: role_id, gold, diamond, stars } = gd.player;
  // The wait in expectReports can't do this: "player" is always among the reports, so it would
  // compare before all the properties had arrived. This one is taken as the sign that they are
  // there.
  await until(() => 'business_days' in reported().player!);
  await expectReports({
    player: {
      channel: 'tarko',
      serverName: 'dev_test',
      app_version: '1.0.0',
      deviceId: expect.any(String),
      device_id: expect.any(String),
      role_id,
      register_time: date,
      first_login_time: date,
      last_login_time: date,
      business_days: 1,
    },
    log_in: { default: 'default' },
    init: { init_id: '进入游戏场景' },
    login: { login_type: 'google', login_result: '成功', add_day: 1, last_logout_time: 0 },
    init_info: {
      bamboo_quantities: gold,
      shoot_quantities: diamond,
      kobu_quantities: stars,
      hat_quantities: 50,
      sun_quantities: 50,
      water_quantities: 50,
      stick_quantities: 50,
      adskip_quantities: 50,
      hammer_quantities: 50,
    },
  });
  // Whoever knows the phone's own id plays as its owner.
  const starts = phone.log.entries.filter(
    ({ data }) => (data as Properties | undefined)?.eventName === 'init',
  );
  expect(starts).toHaveLength(1);
  // The whole log is searched as text, so the id would be found in any property, however deep it
  // lies.
  expect(JSON.stringify(phone.log.entries)).not.toContain(phone.owner.id);
});

/** What the server answers where this player can't bring it about so soon. */
const hear = (cmd: CMD, data: object): void =>
  gd.serverCenter!.netDealBufferMessages({ cmd, data } as ServerMessage);

/**
 * Stands both in the answer that is heard and in the report expected from it.
 */
const gift = { id: 100010001, num: 500 };
/**
 * Shared by the events of a video that carry both properties; tap_ad has the reason alone.
 */
const video = { ad_type: '激励广告', view_reason: Store_reward };
/**
 * The same call leads to a ticket or to a video, depending on whether the bag still holds tickets.
 */
const watch = (): void => NodeMgr.instance.showRewardVideo(Store_reward, R14, () => {});

/** In a window that has had its time to come. */
const pressIn = (show: 'showTarget' | 'showSevenSign' | 'showPupolar', button: string) => async () => {
  // The window is opened by its name, and gets one second before the button in it is pressed.
  NodeMgr.instance.firstMutex[show]();
  await pass(1);
  await press(button);
};

/** From here on the player can afford what comes next. */
async function prosper(): Promise<void> {
  // The stars from before are kept, because their rise is the sign that the wishes were granted.
  // They are asked for after the gold.
  const { stars } = gd.player;
  gd.debug.sendAddGold(10_000_000);
  gd.debug.sendTestAddStar(800);
  await until(() => gd.player.stars > stars);
}

/**
 * The order counts, as one player goes through all of it: the menu brings the money for the
 * purchases after it, a code can't be used up before its first use, and the ticket has to be spent
 * before the video takes all tickets away.
 */
const moments: [what: string, act: () => unknown, expected: Record<string, Properties>][] = [
  ['a sign-in', pressIn('showSevenSign', 'btn_get'), { sign: { sign_day: 1, sign_type: '普通签到' } }],
  [
    'the reward of the goal',
    pressIn('showTarget', 'node_btn'),
    {
      main_work: {
        reason: '领取任务奖励',
        receive_type: '普通',
        done_time: 0,
        star_level: expect.any(Number),
        task_name: '添第二口灶：%d',
        task_id: 1010055,
        task_rewards: [{ id: 100010001, num: 4800 }],
      },
    },
  ],
  ['a drumstick', pressIn('showPupolar', 'btn_gu'), { use_drump_stick: { count: 1 } }],
  [
    'a menu',
    async () => {
      // This price has to be affordable, and so do the purchases that follow, which don't ask for
      // more money themselves.
      await prosper();
      gd.room.menus.buyMenu(700010020);
    },
    { menu_unlock: { type_name: '大厅', menu_name: '蒸饺', menu_id: 700010020 } },
  ],
  [
    'a facility',
    () => gd.room.tableCave.unlockFacilityById(600010007),
    { facility_unlock: { type_name: '服务', facility_name: '樱桃木迎宾台', facility_id: 600010007 } },
  ],
  [
    'somebody for the kitchen',
    () => gd.room.staffs.hireStaff(400010007),
    { staff_unlock: { type_name: '厨房', staff_name: 'Pepper', staff_id: 400010007, staff_level: 0 } },
  ],
  [
    'a decoration',
    () => gd.room.tableCave.decorations.buyDecorateItem(1601001002),
    { dressup_unlock: { type_name: 'Walls', dressup_name: '白漆栅栏', dressup_id: 1601001002 } },
  ],
  ['water for a seed', () => gd.bag.seeds.sendUpgradeSeed(wheat, 2), { prop_rain_use: { count: 1 } }],
  [
    'another crop',
    () => gd.map.outDoor.plots.sendPlatSeed(field, 800010001, 200010002),
    { farm_unlock: { area_name: '菜地', count: 35 }, farm_exchange: { area_name: '菜地' } },
  ],
  [
    'the dishes of the buffet',
    () => hear(CMD.C2s_Rsp_Set_buffet_menu_show, { result: 0, menus_show: [] }),
    { set_buffet_menu: { count: 1 } },
  ],
  [
    'what the lucky cat has saved',
    () => hear(CMD.C2s_Rsp_Get_Piggy_reward, { result: 0, gold: 700, redouble: true }),
    { tips_reward: { tips_money: 700, left: expect.any(Number), receive_type: '广告' } },
  ],
  [
    'a step of the tutorial',
    () => gd.guide.save(GameMacro.GuideTask.Line_1, 1001),
    { guide_complete: { guide_id: 1001, guide_desc: expect.any(String) } },
  ],
  [
    'a gift code',
    () => gd.bag.sendExchangeCode('SPRUCE'),
    {
      exchange_code: {
        code: 'SPRUCE',
        code_id: '多次',
        return: '使用成功',
        use_count: 1,
        code_content_list: expect.arrayContaining([expect.objectContaining({ num: 5000 })]),
      },
    },
  ],
  [
    'the same code once more',
    () => gd.bag.sendExchangeCode('SPRUCE'),
    {
      exchange_code: {
        code: 'SPRUCE',
        code_id: '多次',
        return: '已经使用过',
        use_count: 0,
        code_content_list: [],
      },
    },
  ],
  [
    'a turn of the wheel, and the achievement in it',
    () => gd.player.lotteries.sendLotteryStart(),
    {
      wheel_reward: { type: '竹笋', rewards: [{ id: expect.any(Number), num: expect.any(Number) }] },
      achievement_unlock: {
        reason: '成就达成',
        achievement_id: 13001,
        achievement_name: '手气不错',
        item_gain: goldAndDiamonds,
        reveive_type: '普通',
      },
    },
  ],
  [
    'the reward of an achievement',
    () => gd.task.achievements.sendAchievementReward(4001),
    {
      achievement_unlock: {
        reason: '领取成就奖励',
        achievement_id: 4001,
        achievement_name: '招牌锃亮',
        item_gain: goldAndDiamonds,
        reveive_type: '普通',
      },
    },
  ],
  [
    'the reward of a daily task',
    () => gd.task.daily.sendDailyTaskReward(4000007, null, false),
    {
      repetition_work: {
        reason: '领取任务奖励',
        task_name: '转一次幸运转盘',
        task_id: 4000007,
        task_rewards: '100010002,20',
        active: 10,
      },
    },
  ],
  [
    'a chest of the day',
    () => {
      // The request names chest 1, while the answer heard next has null for the task. The report
      // is still expected with task_id 1, so the request has to come first.
      gd.task.daily.sendDailyTaskReward(null, 1, false);
      hear(CMD.C2s_Rsp_Receive_dailytask_reward, { result: 0, daily_task: null, rewards: [gift] });
    },
    {
      repetition_work: {
        reason: '领取活跃奖励',
        task_name: 1,
        task_id: 1,
        task_rewards: [gift],
        active: expect.any(Number),
      },
    },
  ],
  ['a ticket in place of a video', watch, { prop_adcoupons_use: { sceneName: Store_reward } }],
  [
    'a video',
    async () => {
      // Takes away far more tickets than the player can have used, and waits until none is left.
      // With one in the bag, the call would spend it as in the moment before and no video would
      // come.
      gd.debug.test_addItem(ticket, -9999);
      await until(() => gd.bag.propAdFreeCount === 0);
      watch();
    },
    {
      click_button: video,
      ad_start: video,
      tap_ad: { view_reason: Store_reward },
      ad_end: { ...video, view_complete: true },
      ad_revenue: { ...video, revenue: 0.01, network_name: 'pinecone' },
    },
  ],
  [
    'a mini-game',
    async () => {
      // The three seconds that pass between the start and the request for the reward are the
      // duration expected in mini_game_duration.
      gd.miniGame.startGame(match3, false);
      await pass(3);
      gd.miniGame.sendGetMatch3Reward([1, 0, 0, 0], 100);
    },
    {
      mini_game: { minigame_type: '合成', minigame_complete: true },
      mini_game_duration: { minigame_type: match3, duration: 3 },
    },
  ],
  ['sunshine for a seed', () => gd.bag.seeds.sendUpgradeSeed(wheat, 1), { prop_sunshine_use: { count: 1 } }],
];

it.each(moments)('reports %s', async (_what, act, expected) => {
  // Marks the end of the log before anything happens. Without it, the second use of the gift code
  // could be answered by the report of the first, which has the same event name.
  const from = phone.log.entries.length;
  // Some of these acts return a promise and others return at once; await takes both. Reports that
  // come later are waited for in the next step.
  await act();
  await expectReports(expected, from);
});
