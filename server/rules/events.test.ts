/*
 * Plays the store, paid packs, sign-in, weekly videos, timed gift, activities and rank boards,
 * mostly by sending requests to a TestGame. Time moves by pass, tick or a new game.time, so that
 * days, weeks and months turn within a test. For effects that come from elsewhere than a request,
 * a Turn is made by hand and given to deliver, grant or noteScore. In the answers a result of 0
 * means success and the others are refusals; 10 is the one met where a video is needed and
 * trans_id is missing.
 */
import { describe, expect, test } from 'vitest';
import { rivals } from '#content/server/rivals';
import { eCurrencyId } from '#content/tables/goods/ids';
import { tables } from '#content/tables/index';
import { CMD } from '#protocol';
import { issueProof } from '.';
import { developer, TestGame } from './fixture';
import { grant } from './goods';
import { deliver } from './purchases';
import { noteScore } from './ranks';
import { subjects } from './subjects';
import { Turn } from './turn';

const dayLength = 86_400;

/**
 * Issues a proof from the game's own account and surroundings; requests send it as trans_id where
 * a video has to be watched.
 */
const proof = ({ account, env }: TestGame) => issueProof(account, env);

/** What another subject would do in the middle of a request. */
const turnOf = ({ account, env }: TestGame) => new Turn(account, env, subjects);

describe('the store', () => {
  const mall = (game: TestGame) => game.ask('C2s_Mall_data').data;

  test('gives its goods for videos one after another, with a pause, once a day', () => {
    const game = new TestGame('new', {}, undefined, developer);
    expect(mall(game).map(({ id }) => id)).toEqual([301, 302, 303, 304, 305, 306]);
    const buy = (mall_id: number) => game.ask('C2s_Store_buy', { mall_id, trans_id: proof(game) });
    // 302 is refused even with a proof, since 301 has not been taken yet. 301 itself then lacks
    // nothing but the proof.
    expect(buy(302).result).toBe(1);
    expect(game.ask('C2s_Store_buy', { mall_id: 301 }).result).toBe(10);
    const { diamond } = game.account.player;
    expect(buy(301)).toMatchObject({ result: 0, good: [{ id: eCurrencyId.Diamond, num: 90 }] });
    // Both fail for different reasons: 301 is used up for today, while 302 is next in line but has
    // to wait for the pause. Ten seconds later it goes through.
    expect(buy(301).result).toBe(1);
    expect(buy(302).result).toBe(1);
    game.pass(10);
    expect(buy(302).result).toBe(0);
    // 90 diamonds came from 301 and 120 from 302, so the refused tries paid nothing.
    expect(game.account.player.diamond).toBe(diamond + 90 + 120);
    expect(mall(game).map(({ today_buyc }) => today_buyc)).toEqual([1, 1, 0, 0, 0, 0]);
    game.pass(dayLength);
    expect(mall(game).every(({ today_buyc }) => today_buyc === 0)).toBe(true);
  });

  test('changes diamonds into gold from 500 stars on, and gives nothing away that costs money', () => {
    const game = new TestGame('mid');
    const { gold } = game.account.player;
    // One star too few but plenty of diamonds, so that the first refusal can only be due to the
    // stars.
    Object.assign(game.account.player, { diamond: 250, stars: 499 });
    game.ask('C2s_Get_bag_info');
    expect(game.ask('C2s_Store_buy', { mall_id: 101 }).result).toBe(1);
    game.account.player.stars = 500;
    expect(game.ask('C2s_Store_buy', { mall_id: 101 }).result).toBe(0);
    // The trade took 200 of the 250 diamonds.
    expect(game.account.player).toMatchObject({ gold: gold + 575000, diamond: 50 });
    // Another 101 would cost 200 diamonds with 50 left. The purse is compared again after the
    // loop, which shows that no refusal took or gave anything.
    for (const mall_id of [101, 1, 3001, 5004, 0, 999]) {
      expect(game.ask('C2s_Store_buy', { mall_id }).result, `${mall_id}`).toBe(1);
    }
    expect(game.account.player).toMatchObject({ gold: gold + 575000, diamond: 50 });
  });

  test('a pack that was paid arrives with its contents and ends its offer', () => {
    const game = new TestGame();
    const offer = () => game.ask('C2s_Get_activity_list').list.find(({ subtype }) => subtype === 3002);
    expect(offer()!.complete).toBe(false);
    expect(game.ask('C2s_Get_Activity_fc').day_time).toBe(0);

    const { gold } = game.account.player;
    const turn = turnOf(game);
    deliver(turn, 3002);
    // The turn was made by hand, so its pushes have to be handed to the game before pushed can
    // find them.
    game.messages = turn.pushes;
    expect(game.account.player.gold).toBe(gold + 100000);
    const [delivery] = game.pushed('S2c_Sync_store_back');
    expect(delivery).toMatchObject({ result: 0, mall_id: 3002, vip_ad_free: 0 });
    expect(delivery!.good).toHaveLength(4);
    expect(game.pushed('S2c_Activity_state_update')).toMatchObject([
      { op: 2, activity: { subtype: 3002, complete: true } },
    ]);
    expect(offer()!.complete).toBe(true);
    // Was 0 before the delivery and is now its moment in seconds; game.time counts milliseconds.
    expect(game.ask('C2s_Get_Activity_fc').day_time).toBe(game.time / 1000);

    // The offer has to be closed before the goods are announced. indexOf would give -1 for a
    // missing message and pass as smaller, but the checks above have already found both.
    const order = turn.pushes.map(({ cmd }) => cmd);
    expect(order.indexOf(CMD.S2c_Activity_state_update)).toBeLessThan(order.indexOf(CMD.S2c_Sync_store_back));

    // The same turn goes on collecting pushes, so this delivery is the second of its kind and
    // stands at index 1.
    deliver(turn, 5004);
    game.messages = turn.pushes;
    expect(game.pushed('S2c_Sync_store_back')[1]!.vip_ad_free).toBe(-1);
    // 101 is traded for diamonds in the store and is no pack that can be delivered as paid.
    expect(() => deliver(turn, 101)).toThrow();
  });
});

test('a VIP card leaves the bag when its time is over', () => {
  const game = new TestGame();
  const card = 1300010005;
  deliver(turnOf(game), 5001);
  // The card lasts one day: it is still held 60 seconds before the end, and the 61 seconds below
  // go one second past it.
  game.tick(dayLength - 60);
  expect(game.held().get(card)).toBe(1);
  game.ask('C2s_Get_bag_info');
  game.tick(61);
  expect(game.held().has(card)).toBe(false);
  expect(game.believed.has(card)).toBe(false);
});

describe('the seven-day sign-in', () => {
  const data = (game: TestGame) => game.ask('C2s_Seven_sign_data');
  // Months count from 0, so this is 4 March 2026 in local time, turned from milliseconds into
  // seconds.
  const midnight = new Date(2026, 2, 4).getTime() / 1000;

  test('signs each day once; a missed one is made up for a video', () => {
    const game = new TestGame();
    // Each place in status is a day of the cycle. As the steps below show, 0 is a day to come, 1
    // one that can be signed, 2 a signed one, 3 one signed with doubled goods and 4 one made up
    // for a video.
    expect(data(game)).toEqual({ day: 1, status: [1, 0, 0, 0, 0, 0, 0], day_time: midnight });
    const { diamond } = game.account.player;
    expect(game.ask('C2s_Seven_sign')).toMatchObject({ result: 0, status: [2, 0, 0, 0, 0, 0, 0] });
    expect(game.ask('C2s_Seven_sign').result).toBe(1);
    expect(game.account.player.diamond).toBe(diamond + 150);

    // Two days on it is day 3, and day 2 was missed; both stand at 1.
    game.pass(2 * dayLength);
    expect(data(game)).toMatchObject({ day: 3, status: [2, 1, 1, 0, 0, 0, 0] });
    expect(game.ask('C2s_Seven_sign', { supplement_day: 2 }).result).toBe(10);
    // Day 4 is still to come, so even a proof doesn't help.
    expect(game.ask('C2s_Seven_sign', { supplement_day: 4, trans_id: proof(game) }).result).toBe(1);
    const madeUp = game.ask('C2s_Seven_sign', { supplement_day: 2, ad_plus: true, trans_id: proof(game) });
    expect(madeUp).toMatchObject({
      status: [2, 4, 1, 0, 0, 0, 0],
      goods: [{ id: eCurrencyId.Gold, num: 300000 }, {}],
    });
    // Without supplement_day the request signs the current day, here day 3, and ad_plus with a
    // proof doubles its goods.
    const doubled = game.ask('C2s_Seven_sign', { ad_plus: true, trans_id: proof(game) });
    expect(doubled).toMatchObject({
      status: [2, 4, 3, 0, 0, 0, 0],
      goods: [{ id: eCurrencyId.Diamond, num: 400 }, {}],
    });
  });

  test('begins a new cycle when seven days are over', () => {
    const game = new TestGame();
    game.pass(6 * dayLength);
    expect(data(game)).toMatchObject({ day: 7, status: [1, 1, 1, 1, 1, 1, 1] });
    // Nine days after the start the answer is day 1, where cycles at a fixed distance of seven
    // days would give day 3.
    game.pass(3 * dayLength);
    expect(data(game)).toMatchObject({ day: 1, status: [1, 0, 0, 0, 0, 0, 0] });
  });
});

test('the week’s videos open the ladder, whose rows pay once and start anew on Monday', () => {
  const game = new TestGame();
  const week = () => game.ask('C2s_Get_Ad_Weekly');
  // 9 March 2026 is a Monday, the first one after the game's start.
  const nextMonday = new Date(2026, 2, 9).getTime() / 1000;
  expect(week()).toMatchObject({ count: 0, next_time: nextMonday, lottery5_times: 0 });
  expect(game.ask('C2s_Ad_Weekly_reward', { id: 1 }).result).toBe(1);
  // Written straight into the account in place of watching five videos; that count opens the first
  // two rows and one five-fold draw.
  game.account.videos.weekCount = 5;
  expect(week()).toMatchObject({ count: 5, lottery5_times: 1, lottery5_used_times: 0 });
  expect(week().status.slice(0, 4)).toEqual([1, 1, 0, 0]);
  const { gold } = game.account.player;
  // Rows need not be claimed in order: row 2 is paid while row 1 stays open. The second try below
  // finds it already paid.
  expect(game.ask('C2s_Ad_Weekly_reward', { id: 2 }).status.slice(0, 4)).toEqual([1, 2, 0, 0]);
  expect(game.ask('C2s_Ad_Weekly_reward', { id: 2 }).result).toBe(1);
  expect(game.account.player.gold).toBe(gold + 50000);
  // Row 1 was never claimed and lapses with the week, since every status is back at 0.
  game.pass(7 * dayLength);
  expect(week()).toMatchObject({ count: 0, next_time: nextMonday + 7 * dayLength, lottery5_times: 0 });
  expect(new Set(week().status)).toEqual(new Set([0]));
});

test('the timed gift pays what it showed, for a video, ten times a day', () => {
  const game = new TestGame('mid');
  const { good, available } = game.ask('C2s_Kobu_money_info');
  expect(available).toBe(10);
  // A try without a proof uses up none of the ten: the paid gift after it leaves 9.
  expect(game.ask('C2s_Reward_kobu_money').result).toBe(10);
  const before = game.held().get(good!.id)!;
  const gift = game.ask('C2s_Reward_kobu_money', { trans_id: proof(game) });
  expect(gift).toMatchObject({ result: 0, good, available: 9 });
  expect(game.held().get(good!.id)).toBe(before + good!.num);
  // Nine more gifts empty the counter, so the eleventh is refused although it brings a proof.
  for (let count = 9; count > 0; count -= 1) game.ask('C2s_Reward_kobu_money', { trans_id: proof(game) });
  expect(game.ask('C2s_Reward_kobu_money', { trans_id: proof(game) }).result).toBe(1);
  expect(game.ask('C2s_Kobu_money_info').available).toBe(0);
  game.pass(dayLength);
  expect(game.ask('C2s_Kobu_money_info').available).toBe(10);
  expect(new TestGame().ask('C2s_Reward_kobu_money', { trans_id: '' }).result).toBe(1);
});

describe('the activities', () => {
  test('are listed once each, for the player’s build', () => {
    const game = new TestGame();
    const kinds = (list: { subtype: number; type: number }[]) =>
      Object.fromEntries(list.map(({ subtype, type }) => [subtype, type]));
    const { list } = game.ask('C2s_Get_activity_list');
    // The length matters beside the comparison by kind: kinds would fold two entries of one
    // subtype into one, and eight entries with eight subtypes mean that none is listed twice.
    expect(list).toHaveLength(8);
    expect(kinds(list)).toEqual({
      2002: 1,
      2001: 2,
      5001: 2,
      3001: 2,
      3002: 2,
      4001: 2,
      4002: 2,
      110001: 11,
    });
    expect(list.every(({ location, enable }) => location === 2 && enable === 1)).toBe(true);
    // Changing the identity in place is enough: the next answer follows the new build and location
    // goes from 2 to 1.
    game.account.identity = { uid: 1001, channel: 'QembPrime', sdk: 'qemb' };
    expect(game.ask('C2s_Get_activity_list').list[0]!.location).toBe(1);
  });

  test('the fair trades each decoration once, for its price in lanterns', () => {
    const game = new TestGame();
    const lanterns = 2100010001;
    const [id, other] = tables.activityExc.rows.map(({ itemId }) => itemId) as [number, number];
    const trade = { id, subtype: 110001, mul: 1 };
    // Asked before any lanterns are granted.
    expect(game.ask('C2s_Exchange_activity_item', trade).result).toBe(1);
    grant(turnOf(game), [{ id: lanterns, num: 800 }]);
    // A trade costs 350 lanterns, 800 - 450, so the 700 for a mul of 2 would be there; it is
    // refused for the number itself, as are 0 and -1.
    for (const mul of [0, 2, -1])
      expect(game.ask('C2s_Exchange_activity_item', { ...trade, mul }).result).toBe(1);
    const answer = game.ask('C2s_Exchange_activity_item', trade);
    expect(answer).toMatchObject({ result: 0, subtype: 110001, goods: [{ id, num: 1 }] });
    expect(answer.exchange.find((entry) => entry.id === id)!.available).toBe(0);
    expect(answer.exchange.find((entry) => entry.id === other)!.available).toBe(1);
    // The 450 lanterns left would pay for the same decoration again, but it can be traded only
    // once.
    expect(game.ask('C2s_Exchange_activity_item', trade).result).toBe(1);
    expect(game.held().get(lanterns)).toBe(450);
    expect(game.account.decorations.owned).toContain(id);
  });

  test('a new fair is announced when the month turns', () => {
    const game = new TestGame();
    // 31 March at 23:00; the 7200 seconds below lead to 01:00 on 1 April, and the second heartbeat
    // meets the new month.
    game.time = new Date(2026, 2, 31, 23).getTime();
    game.ask('C2s_Heartbeat');
    game.pass(7200);
    game.ask('C2s_Heartbeat');
    // Months count from 0: the April fair ends as 1 May begins.
    const excEnd = new Date(2026, 4, 1).getTime() / 1000;
    expect(game.pushed('S2c_Activity_state_update')).toMatchObject([
      { op: 2, activity: { subtype: 110001, excEnd } },
    ]);
  });
});

describe('the rank boards', () => {
  test('place the player among rivals who stay the same', () => {
    const game = new TestGame();
    // Without stars the player has rank -1 and no row, so the board is exactly as long as the list
    // of rivals.
    const unranked = game.ask('C2s_Get_rank', { rank_name: 'stars' });
    expect(unranked.my_data).toMatchObject({ rank: -1, value1: 0 });
    expect(unranked.rank_datas).toHaveLength(rivals.length);
    game.account.player.stars = 3000;
    const { my_data, rank_datas } = game.ask('C2s_Get_rank', { rank_name: '' });
    expect(rank_datas.map(({ rank }) => rank)).toEqual(rank_datas.map((_, index) => index + 1));
    const values = rank_datas.map(({ value1 }) => value1);
    expect(values).toEqual([...values].sort((one, other) => other - one));
    // Ranks count from 1 and rows from 0, so the player's own row lies at rank - 1.
    expect(rank_datas[my_data!.rank - 1]).toEqual(my_data);
    // With the player's row taken out, the names must stand in the same order as in the first
    // answer.
    const others = rank_datas.filter(({ rank }) => rank !== my_data!.rank);
    expect(others.map(({ nickname }) => nickname)).toEqual(
      unranked.rank_datas.map(({ nickname }) => nickname),
    );
    // Every plain object inherits a toString, so a board looked up by name alone would find a
    // function here; the answer has to be an empty list.
    expect(game.ask('C2s_Get_rank', { rank_name: 'toString' }).rank_datas).toEqual([]);
  });

  test('bring the players of one server together', () => {
    const one = new TestGame('mid');
    // Takes the surroundings of the first game, so both accounts share one world. The uid must
    // differ because the contestants are stored under it.
    const other = new TestGame('full', one.env, undefined, { ...developer, uid: 1002 });
    // noteContestant writes no row for a player without a nickname, so the name has to come first.
    other.ask('C2s_Change_nickname_headimgurl', { nickname: '小云' });
    noteScore(turnOf(other), 'merge2', 700);
    const find = (list: { nickname: string }[]) => list.find(({ nickname }) => nickname === '小云');
    const { stars, gold } = other.account.player;
    expect(find(one.ask('C2s_Get_rank').rank_datas)).toMatchObject({ value1: stars, value2: gold });
    const scores = () => {
      const { rank_data_all, rank_data_daily } = one.ask('C2s_Get_DailyRank', { rank_name: 'merge2' });
      return [find(rank_data_all), find(rank_data_daily)];
    };
    expect(scores()).toMatchObject([{ value1: 700 }, { value1: 700 }]);
    one.pass(dayLength);
    // A day later the score still counts among the best ever, while today's board has no row for
    // it and find gives undefined.
    expect(scores()).toEqual([expect.objectContaining({ value1: 700 }), undefined]);
  });

  test('show others with a name only, and pictures only from hosts that the server knows', () => {
    const known = 'https://heads.example/1.png';
    const one = new TestGame('mid', { headHosts: ['heads.example'] });
    // The second address only looks like the known host: in a URL, what stands before the @ is
    // user information and the host follows it.
    const heads = [known, 'https://heads.example@stranger.example/1.png', 'default:icon_morentouxiang3', ''];
    const others = heads.map(
      (_, index) => new TestGame('full', one.env, undefined, { ...developer, uid: 1002 + index }),
    );
    // Picks the others out by their stars, which are alike as all of them are full accounts. The
    // empty first answer shows that no rival has the same number.
    const shown = () =>
      one
        .ask('C2s_Get_rank')
        .rank_datas.filter(({ value1 }) => value1 === others[0]!.account.player.stars)
        .map(({ nickname, headimgurl }) => [nickname, headimgurl]);
    expect(shown()).toEqual([]);
    for (const [index, game] of others.entries())
      game.ask('C2s_Change_nickname_headimgurl', { nickname: `${index}`, headurl: heads[index]! });
    // The unknown host and the missing picture both fall back to the default head, while a default
    // head that the client names itself is kept.
    expect(shown()).toEqual([
      ['0', known],
      ['1', 'default:icon_morentouxiang'],
      ['2', 'default:icon_morentouxiang3'],
      ['3', 'default:icon_morentouxiang'],
    ]);
    // The player's own row needs no name to be ranked.
    expect(one.ask('C2s_Get_rank').my_data).toMatchObject({ nickname: '', rank: expect.any(Number) });
    // A row stored by an older game may have no name.
    one.env.world.contestants[1002]!.nickname = '';
    expect(shown()).toHaveLength(3);
  });

  test('have room for two hundred players, and newcomers push out nobody who has as many stars', () => {
    const game = new TestGame();
    const { world } = game.env;
    const { contestants } = world;
    const name = (nickname: string) => game.ask('C2s_Change_nickname_headimgurl', { nickname });
    name('Ann');
    // One noted row serves as the pattern for all 200 others, so they have exactly as many stars
    // as the player, whose own row is removed first.
    const { [game.identity.uid]: row } = contestants;
    delete contestants[game.identity.uid];
    for (let uid = 1; uid <= 200; uid += 1) contestants[uid] = row!;
    // The copy includes world.changes, so equality below also proves that nothing was marked for
    // storing.
    const before = structuredClone(world);
    name('Bo');
    // With 201 rows on equal stars, the reduce in noteContestant keeps the last entry, and number
    // keys run upwards, so the player with the highest uid is the weakest and nothing is written.
    expect(world).toEqual(before);
    // One star more than the rest: the weakest is now the last of the equals, uid 200, which makes
    // room.
    game.account.player.stars = 1;
    name('Bo');
    expect(contestants).toHaveProperty(`${game.identity.uid}`);
    expect(contestants).not.toHaveProperty('200');
  });

  test('keep a game’s best score for ever and for today', () => {
    const game = new TestGame();
    const mine = () => {
      const { my_data_all, my_data_daily } = game.ask('C2s_Get_DailyRank', { rank_name: 'match3' });
      return [my_data_all, my_data_daily].map((data) => [data!.value1, data!.rank > 0]);
    };
    expect(mine()).toEqual([
      [0, false],
      [0, false],
    ]);
    // The lower score comes second and must not replace 900 on either board.
    for (const score of [900, 400]) noteScore(turnOf(game), 'match3', score);
    expect(mine()).toEqual([
      [900, true],
      [900, true],
    ]);
    // The new day clears today's score, which also takes the player's daily rank away, and leaves
    // the best one ever.
    game.pass(dayLength);
    expect(mine()).toEqual([
      [900, true],
      [0, false],
    ]);
  });
});
