import { describe, expect, test } from 'vitest';
import { eCurrencyId } from '#content/tables/goods/ids';
import { enter, issueProof } from '.';
import { dayLength } from './calendar';
import { TestGame } from './fixture';

test('a new player starts with what the client expects', () => {
  const game = new TestGame();
  expect(game.ask('C2s_Get_self_info').db_info).toMatchObject({
    id: game.identity.uid,
    nickname: '',
    gold: 2000,
    diamond: 100,
    stars: 0,
    guide_info: [],
    login_time: 1,
    regist_time: game.time / 1000,
    offline_time: 0,
    star_level: 1,
    rn_status: 3,
  });
  const { roomData, staffs, menus, buffet_menu } = game.ask('C2s_Get_Staff_Info');
  expect(roomData.map(({ id, level }) => [id, level])).toEqual([
    [10001, 1],
    [30001, 1],
    [140001, 1],
  ]);
  const cook = staffs[0]!;
  expect(cook).toMatchObject({ state: 1 });
  expect(roomData[1]!.npcId).toEqual([cook.tid]);
  expect(menus).toHaveLength(1);
  expect(buffet_menu).toEqual(Array(9).fill(0));
  const { landAreaInfos } = game.ask('C2s_Get_Map_OutDoor_info');
  expect(landAreaInfos.map(({ id }) => id)).toEqual([1, 2, 3, 4]);
  const blocks = landAreaInfos.flatMap((land) => land.blocks);
  expect(blocks).toHaveLength(game.env.tables.grid.rows.length);
  expect(blocks.some(({ isUnlock }) => isUnlock)).toBe(false);
});

test('the advanced profiles are staffed, stocked and past the tutorial', () => {
  for (const [profile, stars, tables] of [
    ['mid', 1200, 4],
    ['full', 15000, 12],
  ] as const) {
    const game = new TestGame(profile);
    const snapshot = game.ask('C2s_Get_Staff_Info');
    expect(snapshot.stars).toBe(stars);
    expect(snapshot.roomData.filter(({ id }) => id > 20000 && id < 20013).length).toBeGreaterThanOrEqual(
      tables,
    );
    const shown = snapshot.roomData.map(({ id }) => game.env.tables.position.get(id)?.versionControl);
    expect(shown).not.toContain(0);
    expect(snapshot.staffs.every(({ state }) => state === 1)).toBe(true);
    const { guide_info } = game.ask('C2s_Get_self_info').db_info!;
    expect(guide_info[0]).toBe(110);
    for (const { productId } of game.env.tables.product_1.rows) {
      expect(game.believed.get(productId)).toBeGreaterThanOrEqual(500);
    }
  }
});

describe('name and head', () => {
  const picture = 'https://example.org/a.jpg';
  test.each([
    [{ nickname: '云杉', headurl: picture }, 0, '云杉', picture],
    [{ nickname: '', headurl: 'default:icon_morentouxiang3' }, 0, 'Ann', 'default:icon_morentouxiang3'],
    [{ nickname: '灶'.repeat(16), headurl: '' }, 0, '灶'.repeat(16), 'http://old'],
    [{ nickname: 'x'.repeat(17), headurl: '' }, 1, 'Ann', 'http://old'],
    [{ nickname: '\u202Eنور\n דנה👩‍🍳\u2028', headurl: '' }, 0, 'نور דנה👩‍🍳', 'http://old'],
    [{ nickname: ' \u2066\u3164', headurl: picture }, 0, 'Ann', picture],
    [{ nickname: '\u2069default:story_1', headurl: '' }, 1, 'Ann', 'http://old'],
    [{ nickname: 'Bo', headurl: 'javascript:alert(1)' }, 3, 'Ann', 'http://old'],
  ])('%j', (request, result, nickname, headurl) => {
    const game = new TestGame();
    Object.assign(game.account.player, { nickname: 'Ann', headurl: 'http://old' });
    expect(game.ask('C2s_Change_nickname_headimgurl', request).result).toBe(result);
    expect(game.account.player).toMatchObject({ nickname, headurl });
  });
});

test('the tutorial keeps a step for each line, and only its own', () => {
  const game = new TestGame();
  game.ask('C2s_Fin_Guide', { guide_id: 4, value: 502 });
  game.ask('C2s_Fin_Guide', { guide_id: 18, value: 2001 });
  const steps = game.ask('C2s_Get_self_info').db_info!.guide_info;
  expect(steps).toHaveLength(19);
  expect([steps[4], steps[18]]).toEqual([502, 2001]);
  for (const [guide_id, value] of [
    [19, 2101],
    [-1, 101],
    [2 ** 40, 101],
    [0, 202],
  ] as const) {
    game.ask('C2s_Fin_Guide', { guide_id, value });
  }
  expect(game.account.player.guide).toEqual(steps);
});

test('a star level pays once, and only when it is passed', () => {
  const game = new TestGame();
  expect(game.ask('C2s_Get_StarLevel_Reward', { level: 1 }).result).toBe(1);
  game.account.player.stars = 100;
  const { result, rewards } = game.ask('C2s_Get_StarLevel_Reward', { level: 1 });
  expect(result).toBe(0);
  expect(rewards.length).toBeGreaterThan(0);
  expect(game.ask('C2s_Get_StarLevel_Reward', { level: 1 }).result).toBe(1);
  expect(game.ask('C2s_Get_StarLevel_Reward', { level: 2 }).result).toBe(1);
  expect(game.ask('C2s_Get_self_info').db_info!.star_level).toBe(2);
  game.account.player.stars = 100_000;
  const results = [2, 3, 4, 5, 6, 7, 8, 9].map(
    (level) => game.ask('C2s_Get_StarLevel_Reward', { level }).result,
  );
  expect(results).toEqual([0, 0, 0, 0, 0, 0, 0, 1]);
});

test('each day with a login counts once, and the last stay is remembered', () => {
  const game = new TestGame();
  const login = () => {
    enter(game.account, game.identity, game.env);
    return game.ask('C2s_Get_self_info').db_info!;
  };
  game.pass(300);
  game.ask('C2s_Heartbeat');
  const lastSeen = game.time / 1000;
  game.pass(3600);
  expect(login()).toMatchObject({ login_time: 1, offline_time: lastSeen });
  game.pass(3 * dayLength);
  expect(login().login_time).toBe(2);
  expect(login().login_time).toBe(2);
  expect(game.ask('C2s_Get_Ledger')).toMatchObject({
    ledger_today: { days: 2 },
    ledger_yestoday: { days: 1 },
  });
});

test('only what the game says counts as time played', () => {
  const game = new TestGame();
  const played = () => game.ask('C2s_Get_Ledger').ledger_today!.online_time;
  game.playOn(120);
  expect(played()).toBe(120);
  for (let seconds = 0; seconds < 240; seconds += 1) game.tick(1);
  expect(played()).toBe(120);
  game.playOn(60);
  expect(played()).toBe(180);
});

describe('rewarded videos', () => {
  const scene_name = 'Polular_Max_Ad';

  test('a proof pays once; without one, nothing', () => {
    const game = new TestGame();
    const trans_id = issueProof(game.account, game.env);
    expect(game.ask('C2s_Video_ad_report', { scene_name, trans_id: '' }).result).toBe(10);
    expect(game.ask('C2s_Video_ad_report', { scene_name, trans_id })).toEqual({ result: 0, scene_name });
    expect(game.ask('C2s_Video_ad_report', { scene_name, trans_id }).result).toBe(10);
    expect(game.account.videos.weekCount).toBe(1);
    game.pass(7 * dayLength);
    game.ask('C2s_Heartbeat');
    expect(game.account.videos.weekCount).toBe(0);
  });

  test('VIP time and the channel without videos stand in for a proof', () => {
    const game = new TestGame();
    game.account.player.vipEnd = game.time / 1000 + 60;
    expect(game.ask('C2s_Video_ad_report', { scene_name }).result).toBe(0);
    expect(game.ask('C2s_Video_ad_report', { scene_name, trans_id: 'made up' }).result).toBe(10);
    game.pass(61);
    expect(game.ask('C2s_Video_ad_report', { scene_name }).result).toBe(10);
    game.account.player.vipEnd = -1;
    expect(game.ask('C2s_Video_ad_report', { scene_name }).result).toBe(0);
    game.account.player.vipEnd = 0;
    enter(game.account, { ...game.identity, channel: 'GooglePlay', sdk: 'taptap' }, game.env);
    expect(game.ask('C2s_Video_ad_report', { scene_name }).result).toBe(0);
  });

  test('fill the house twice a minute at most, whatever stands in for them', () => {
    const game = new TestGame();
    const report = (trans_id = '') => game.ask('C2s_Video_ad_report', { scene_name, trans_id }).result;
    expect([1, 2, 3].map(() => report(issueProof(game.account, game.env)))).toEqual([0, 0, 1]);
    game.account.player.vipEnd = -1;
    expect(report()).toBe(1);
    game.pass(3600);
    expect([1, 2, 3].map(() => report())).toEqual([0, 0, 1]);
    expect(game.account.videos.weekCount).toBe(4);
  });

  test('videos towards hiring count up to what the hire asks for', () => {
    const game = new TestGame('full');
    const staff = game.env.tables.staff.rows.find(({ getType }) => getType === 31)!;
    delete game.account.staff[staff.id];
    const report = () =>
      game.ask('C2s_Video_ad_report', {
        scene_name: `Unlock_Npc_${staff.id}`,
        trans_id: issueProof(game.account, game.env),
      }).result;
    for (let count = 0; count < staff.hire; count += 1) expect(report()).toBe(0);
    expect(report()).toBe(1);
    expect(game.account.videos.hires[staff.id]).toBe(staff.hire);
    expect(game.ask('C2s_Video_ad_report', { scene_name: 'Unlock_Npc_400010001' }).result).toBe(1);
  });
});

test('stars hand out the seeds that they open', () => {
  const game = new TestGame('new', { development: true });
  const next = game.env.tables.seed.rows
    .filter(({ getType, unlockStar }) => getType === 1 && unlockStar > 0)
    .reduce((first, row) => (row.unlockStar < first.unlockStar ? row : first));
  expect(game.believed.has(next.seedId)).toBe(false);
  game.ask('C2s_Add_goods', { goods: [{ id: eCurrencyId.Stars, num: next.unlockStar }] });
  expect(game.believed.get(next.seedId)).toBe(1);
});
