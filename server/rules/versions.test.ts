/*
 * Accounts stored in older shapes are loaded through TestGame and compared with what the game then
 * answers. The first test takes an account through every version step, the second checks how
 * missing fields are filled in, and the third checks the cutting of scores in the account and in
 * the shared world. The upgrade changes the stored object in place, so the tests hand over copies
 * wherever the original is still needed.
 */
import { expect, test } from 'vitest';
import { createWorld } from './environment';
import { TestGame } from './fixture';
import { currentVersion } from './versions';

/** As version 1 stored it, for a player who had come a little way; later sections and fields didn't exist. */
const storedLongAgo = {
  version: 1,
  identity: { uid: 1001, channel: 'TarKo', sdk: 'tarko' },
  calendar: { day: 1772582400, week: 1772409600 },
  counters: {},
  player: {
    nickname: '小云',
    headurl: 'http://10.0.0.5:8080/defaulthead/img_toux14.jpg',
    gold: 7,
    diamond: 100,
    stars: 40,
    brush: 0,
    guide: [110],
    registered: 1772625600,
    loginDays: 1,
    loginDay: 1772582400,
    vipEnd: 0,
    starLevel: 1,
  },
  bag: { goods: { 200010001: { num: 1 }, 300010001: { num: 200 } } },
  videos: { proofs: [], weekCount: 0, hires: {} },
  restaurant: {
    facilities: {
      10001: { level: 1, used: 0, design: 600010001, staff: [] },
      30001: { level: 1, used: 3, design: 600080001, staff: [400010001] },
    },
    staff: { 400010001: { hired: 1772625600, working: true, skillLevel: 2, experience: 5 } },
    menus: [700010001],
    recommended: [700010001],
    buffet: [0, 0, 0, 0, 0, 0, 0, 0, 0],
    decorations: [],
    spots: {},
    piggyBank: 70,
    guests: { 1: 2 },
  },
  farm: {
    lands: Object.fromEntries([1, 2, 3, 4].map((land) => [land, { workers: [0, 0], store: {}, plots: {} }])),
  },
  mail: { lastId: 1, mails: [] },
  ledger: {
    today: { day: 3, online: 9, guests: 0, gold: 0, stars: 0 },
    stay: { from: 5, until: 6 },
    yesterday: { day: 2, online: 0, guests: 0, gold: 0, stars: 0 },
    lastStay: { from: 1, until: 2 },
  },
};

test('a player who was stored by the first version plays on with what they had', () => {
  // The steps delete and move sections of the object they get, so the constant is copied first.
  const stored = structuredClone(storedLongAgo) as any;
  const game = new TestGame('full', {}, stored);
  expect(game.account.version).toBe(currentVersion);
  const restaurant = game.ask('C2s_Get_Staff_Info');
  // The old restaurant section has been split up by now: piggy_bank is stored with the guests, and
  // the menus have a section of their own. The answer has to bring the old values together again.
  expect(restaurant).toMatchObject({
    stars: 40,
    piggy_bank: 70,
    menus: [700010001],
    recommen_menus: [700010001],
    roomData: [{ id: 10001 }, { id: 30001, used: 3, npcId: [400010001] }],
    staffs: [{ tid: 400010001, skillLevel: 2 }],
  });
  expect(game.ask('C2s_guest_collection').guest_infos).toEqual([{ guest_id: 1, status: 2 }]);
  expect(game.ask('C2s_Get_self_info').db_info).toMatchObject({
    nickname: '小云',
    gold: 7,
    headurl: 'default:img_toux14',
  });
  // Sections that came later.
  expect(game.ask('C2s_Dailytask').daily_task!.daily_task_items).not.toEqual([]);
  expect(game.problems).toEqual([]);
});

test('a field that came later is filled in; what the player lacks by id stays away', () => {
  const { account } = new TestGame('mid');
  // The round trip through JSON gives the account the form it has after being stored, detached
  // from the live one.
  const stored = JSON.parse(JSON.stringify(account));
  // Facilities are kept by numeric id. A missing id means that the player doesn't have the thing,
  // so this deletion has to last, while the named fields deleted below have to come back.
  const [position] = Object.keys(stored.facilities);
  delete stored.facilities[position!];
  delete stored.videos.weekCount;
  delete stored.ledger.today.guests;
  delete stored.menus.buffet;
  stored.bag.goods = {};
  // The missing fields are written into the object that is passed. The copy keeps stored as it
  // was, for the comparison of the facilities below.
  const again = new TestGame('new', {}, structuredClone(stored)).account;
  expect(again.videos.weekCount).toBe(0);
  expect(again.ledger.today.guests).toBe(0);
  expect(again.menus.buffet).toEqual(account.menus.buffet);
  expect(again.facilities).toEqual(stored.facilities);
  expect(again.bag.goods).toEqual({});
});

test('scores from the time when any counted are cut, also those of players who stay away', () => {
  const forged = { ever: 2e10, today: 2e10 };
  // A function, because scores are cut in place: the account and the other contestant need objects
  // of their own, or cutting one would hide that the other was missed.
  const scores = () => ({ merge2: { ...forged }, match3: { ever: 43_600, today: 0 }, link4: { ...forged } });
  const { account } = new TestGame('full');
  // Version 3 leaves just the last step to run, the one that cuts the scores.
  const stored = { ...structuredClone(account), version: 3, ranks: scores() };
  const others = {
    nickname: '小云',
    headurl: '',
    stars: 9,
    gold: 9,
    videos: 0,
    week: 0,
    day: 0,
    noted: 0,
  };
  // Contestant 7 never enters the game, so only the step for the shared world, which starts at
  // version 1, can cut these scores.
  const world = { ...createWorld(), version: 1, contestants: { 7: { ...others, scores: scores() } } };
  const game = new TestGame('full', { world }, stored);
  const best = (rank_name: string) => game.ask('C2s_Get_DailyRank', { rank_name }).rank_data_all[0]!.value1;
  // The player and contestant 7 both came with 2e10, so the first row shows 20,000 only when both
  // were cut.
  expect(best('merge2')).toBe(20_000);
  // A score below the limit of its game stays as it was.
  expect(game.account.ranks.match3.ever).toBe(43_600);
  expect(world.contestants[7].scores.link4).toEqual(game.account.ranks.link4);
});
