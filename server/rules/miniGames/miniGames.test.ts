/*
 * Drives the mini-games' commands through a test game with a full profile and checks starts,
 * payouts, score limits and late reports. Every test gets a fresh game, lets the clock run in
 * seconds where a score needs time, and compares the answers with what the account then holds.
 * Small helpers start a round, issue a video proof and report a match-3 result.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { income } from '#content/tables/balance';
import { eCurrencyId } from '#content/tables/goods/ids';
import { taskTargetType } from '#content/tables/progress/targets';
import { dayLength } from '#server/rules/calendar';
import { TestGame } from '#server/rules/fixture';
import { issueProof } from '#server/rules/index';

const [fruit, board, tiles] = [2, 3, 4];

let game: TestGame;
beforeEach(() => {
  game = new TestGame('full');
});

/**
 * Moves the clock on by a millisecond first, so that no two proofs are issued at the same instant.
 */
const proof = () => {
  game.pass(0.001);
  return issueProof(game.account, game.env);
};
/**
 * Without a video id this is a free start, play type 1; with one it is play type 2.
 */
const begin = (eType: number, trans_id?: string) =>
  game.play('minigame_start', { eType, play_type: trans_id === undefined ? 1 : 2, trans_id });
const plays = (id: number) => {
  const [record] = game.play('get_minigame_times', { eType: id });
  return [record.normalPlayTime, record.adPlayTime];
};
const finishBoard = (more: object = {}) =>
  game.play('minigame_match3_result', { scores: [2, 1, 0, 0], rank_score: 400, ...more });
/** What was pushed is what is held. */
const expectTold = () => expect(game.believed).toEqual(game.held());

describe('a start', () => {
  test('takes a free play or a proven video, as often as the day allows', () => {
    for (const play of [1, 2]) {
      expect(begin(board)).toMatchObject({ result: 0, info: { id: board, normalPlayTime: play } });
      // One second more than the 30 in which a free start counts as a repeat, so the next one
      // costs a play.
      game.pass(31);
    }
    const refused = begin(board);
    expect(refused).toMatchObject({ result: 1, msg: 'minigame_tip_005' });
    expect(refused.info).toBeUndefined();
    // An unproven video gives result 10 and no message, unlike the plain refusal above with its
    // result 1.
    expect(begin(board, 'made up')).toMatchObject({ result: 10, msg: undefined });
    for (const play of [1, 2, 3]) expect(begin(board, proof()).info.adPlayTime).toBe(play);
    // The daily limit is checked before the video is paid with, so a refused start leaves the
    // proof unspent.
    const unused = proof();
    expect(begin(board, unused).result).toBe(1);
    expect(game.account.videos.proofs).toContain(unused);
    expect(plays(board)).toEqual([2, 3]);
    expect(plays(tiles)).toEqual([0, 0]);
    game.pass(dayLength);
    expect(plays(board)).toEqual([0, 0]);
  });

  test('whose answer was lost costs no second play', () => {
    const video = proof();
    // The starts are 20 seconds apart, the last 40 after the first. The 30-second limit holds for
    // free starts alone: the same video on an unplayed game costs nothing however late it comes.
    for (const _ of [1, 2, 3]) {
      expect(begin(fruit, video).result).toBe(0);
      game.pass(20);
    }
    expect(plays(fruit)).toEqual([0, 1]);
    // The first free start differs from the video game before it and costs a play; the second
    // follows at once and counts as its repeat.
    for (const _ of [1, 2]) begin(fruit);
    expect(plays(fruit)).toEqual([1, 1]);
    // Even with a score of 0 a finished game is no longer unplayed, so the next free start costs a
    // play although no time has passed.
    game.play('minigame_merge2_result', { landId: 1, score: 0, gameover: true });
    begin(fruit);
    expect(plays(fruit)).toEqual([2, 1]);
  });

  test('is paid for again once the game has given gifts', () => {
    const video = proof();
    begin(fruit, video);
    game.pass(120);
    game.play('minigame_merge2_result', { landId: 1, score: 400, gameover: false });
    // With 400 points on record the game no longer counts as unplayed, so the start has to be paid
    // for, and this proof is already spent.
    expect(begin(fruit, video).result).toBe(10);
  });

  test('needs the stars of its gate and a game that exists', () => {
    game.account.player.stars = 289;
    // At 289 stars the gate of match-3 is open and the other two are closed. 1 stands for all
    // games and can't be started, 9 doesn't exist, and 'toString' becomes NaN as a number.
    expect([fruit, board, tiles, 1, 9, 'toString'].map((id) => begin(id as number).result)).toEqual([
      1, 0, 1, 1, 1, 1,
    ]);
    // Commands are looked up among own properties, so a name inherited from Object is refused like
    // an unknown one.
    expect(game.play('toString', {}).result).toBe(1);
  });
});

/** What a round pays that the formulas give so much gold for. */
function goldOf(formula: number): number {
  const most = 10 * income(game.account.player.stars);
  // Rises with the formula but stays below the most: with a most of 1000, a formula of 1000 pays
  // 500 and one of 3000 pays 750.
  return Math.floor((most * formula) / (most + formula));
}

test('match-3 pays by its pieces, once, and once more for a video', () => {
  const { stars } = game.account.player;
  begin(board);
  game.pass(30);
  const { gold, diamond } = game.account.player;
  // Two pieces of the first kind and one of the second: 300 stars would give 6,000 + 30,000 =
  // 36,000, which goldOf then dampens.
  const reward = [
    { gid: eCurrencyId.Gold, count: goldOf(stars * 10 * 2 + stars * 100) },
    { gid: eCurrencyId.Diamond, count: 10 },
  ];
  expect(finishBoard()).toMatchObject({ result: 0, reward });
  // The round is over, so its stored reward is repeated and the new score ignored; the rank below
  // stays at 400.
  expect(finishBoard({ rank_score: 800 })).toMatchObject({ result: 0, reward });
  expect(game.account.player).toMatchObject({ gold: gold + reward[0]!.count, diamond: diamond + 10 });
  expect(game.ask('C2s_Get_DailyRank', { rank_name: 'match3' }).my_data_daily!.value1).toBe(400);
  expect(game.account.tally.ever[`${taskTargetType.playGame}/${board}`]).toBe(1);

  expect(game.play('minigame_reward_again', { trans_id: 'made up' }).result).toBe(10);
  const video = proof();
  // The first video doubles the reward. After that the answer is repeated without looking at the
  // video, so even 'another' passes and nothing more is paid.
  for (const trans_id of [video, video, 'another']) {
    expect(game.play('minigame_reward_again', { trans_id })).toMatchObject({ result: 0, reward });
  }
  expect(game.account.player).toMatchObject({ gold: gold + 2 * reward[0]!.count, diamond: diamond + 20 });
  expectTold();
});

test('merging fruit gives a gift for every 200 points while it goes on, fifteen at most', () => {
  begin(fruit);
  const report = (score: number, gameover = false, landId = 3) =>
    game.play('minigame_merge2_result', { landId, score, gameover });
  expect(report(0).reward).toEqual([]);
  game.pass(120);
  // Fixes the random draws, so that the first two gifts are known.
  game.draws = [0, 0.999, 0.25];
  const { diamond } = game.account.player;
  // 450 points make two full steps of 200, hence two gifts.
  const [fish, money] = report(450).reward;
  expect([Math.floor(fish.gid / 10_000), fish.count]).toEqual([30_003, 10]);
  expect(money).toEqual({ gid: eCurrencyId.Gold, count: 2 * income(game.account.player.stars) });
  expect(report(450).reward).toHaveLength(2);
  // A score may not fall below the last one reported.
  expect(report(300)).toMatchObject({ result: 1, msg: 'minigame_tip_006' });
  game.pass(1000);
  const last = report(5000, true);
  // 5000 points would make 25 gifts, but the list stops at fifteen. The two given earlier count
  // among them and keep their places.
  expect(last.reward).toHaveLength(15);
  expect(last.reward.slice(0, 2)).toEqual([fish, money]);
  expect(report(5200, true).reward).toEqual(last.reward);
  const ofDiamonds = last.reward.filter(({ gid }: { gid: number }) => gid === eCurrencyId.Diamond);
  // Gifts paid during the game and at its end add up to the list, 10 diamonds for each diamond
  // gift, so none was paid twice.
  expect(game.account.player.diamond).toBe(diamond + 10 * ofDiamonds.length);
  expectTold();
});

test('tiles pay by the score and the stars: the better round more, but never what ten minutes bring', () => {
  const { stars } = game.account.player;
  const scores = [300, 3000];
  const gold = scores.map((score) => {
    // The round before has been finished, so this start takes another free play.
    begin(tiles);
    game.pass(200);
    const { reward } = game.play('minigame_link4_result', { score });
    expect(reward).toEqual([
      { gid: eCurrencyId.Gold, count: goldOf((stars * score) / 10) },
      { gid: eCurrencyId.Diamond, count: score / 100 },
    ]);
    return reward[0].count;
  });
  expect(gold[0]).toBeLessThan(gold[1]);
  expect(gold[1]).toBeLessThan(10 * income(stars));
});

test('scores that no game can reach pay nothing, and the game goes on', () => {
  for (const id of [fruit, board, tiles]) begin(id);
  game.pass(60);
  const before = game.held();
  // Each report breaks one rule or more: too many points for 60 seconds, a land that doesn't
  // exist, a list of the wrong length or type, or a score that doesn't fit its pieces. The 400
  // fruit points are accepted elsewhere after 120 seconds.
  const reports: [string, object][] = [
    ['minigame_merge2_result', { landId: 1, score: 400, gameover: true }],
    ['minigame_merge2_result', { landId: 5, score: 10, gameover: true }],
    ['minigame_match3_result', { scores: [0, 0, 0, 1], rank_score: 2000 }],
    ['minigame_match3_result', { scores: [0, 0, 0, 20], rank_score: 80_000 }],
    ['minigame_match3_result', { scores: [0, 0, 0, 1e9], rank_score: 4e12 }],
    ['minigame_match3_result', { scores: [0, 0, 0], rank_score: 400 }],
    ['minigame_match3_result', { scores: [-1, 0, 0, 0], rank_score: 400 }],
    ['minigame_match3_result', { scores: 'many', rank_score: 400 }],
    ['minigame_match3_result', { scores: [1, 0, 0, 0], rank_score: 402 }],
    ['minigame_link4_result', { score: 1e6 }],
    ['minigame_link4_result', { score: 100 }],
    ['minigame_link4_result', { score: Number.NaN }],
  ];
  for (const [cmd, args] of reports) {
    expect(game.play(cmd, args as Record<string, unknown>), JSON.stringify(args)).toMatchObject({
      result: 1,
      reward: [],
    });
  }
  expect(game.held()).toEqual(before);
  // A refused report leaves the round open, so a proper one still ends it and pays.
  expect(finishBoard().result).toBe(0);
  expect(game.problems).toEqual([]);
});

test('only so many points count, however long a round was left open', () => {
  for (const id of [fruit, board, tiles]) begin(id);
  // Ten hours make these scores pass the time check, which leaves the fixed caps to limit them.
  game.pass(10 * 3600);
  const results = [
    game.play('minigame_merge2_result', { landId: 1, score: 30_000, gameover: true }),
    game.play('minigame_match3_result', { scores: [0, 0, 0, 90], rank_score: 300_000 }),
    game.play('minigame_link4_result', { score: 3e9 }),
  ];
  expect(results.map(({ result }) => result)).toEqual([0, 0, 0]);
  const { merge2, match3, link4 } = game.account.ranks;
  // 30,000 and 300,000 points were reported; 20,000 and 200,000 are entered.
  expect([merge2.ever, match3.today]).toEqual([20_000, 200_000]);
  // What the tiles pay follows from their points.
  const best = link4.ever;
  expect(best).toBeLessThan(300_000);
  const gold = game.account.miniGames.games[tiles]!.rewards[0]!;
  // The gold must follow from the capped points, not from the 3e9 reported.
  expect(gold.count).toBeLessThanOrEqual(Math.floor((game.account.player.stars * best) / 10));
});

test('a report that belongs to an older game is refused', () => {
  const { round } = begin(board);
  // Replaces the stored match-3 game, whose round is now one higher.
  begin(board, proof());
  game.pass(30);
  expect(finishBoard({ round }).result).toBe(1);
  expect(finishBoard({ round: round + 1 }).result).toBe(0);
  // No finished game has the old round, so this is refused before the video is looked at.
  expect(game.play('minigame_reward_again', { trans_id: proof(), round }).result).toBe(1);
});
