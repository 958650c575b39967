/*
 * Checks that a rewarded video or an ad ticket pays exactly when it should, above all when the
 * connection fails around the end of the video. Most tests replace the platform's
 * `setRewardVideo`, so that they choose the moment at which the video reports success and the
 * proof it brings. The payment callback then shows what was paid, and `rewardVideoTransId` holds
 * the proof only while a payment is under way.
 */
import { expect, it, vi } from 'vitest';
import { RewardVideoPlayResult } from '#cfw/bridge/RewardVideoPlayResult';
import { engine } from '#engine';
import { gd } from '#game/data/DataDrive';
import { GameMacro } from '#game/definitions/GameMacro';
import { askForRecords } from '#game/restaurant/requests';
import { NetworkMgr } from '#loading/network/NetworkMgr';
import { PlatCore } from '#platform/PlatCore';
import { issueProof } from '#server/rules/index';
import { ModelGame } from '#tests/support/modelGame';
import { NodeMgr } from './NodeMgr';

const { AdSceneName, RewardVideoType } = GameMacro;

it.each([
  ['the same player', 1001, ['proof']],
  ['nobody else', 1002, []],
])('a video that ended without a connection pays %s after the next login', (_who, uid, paid) => {
  const game = new ModelGame();
  vi.spyOn(PlatCore.instance.platform, 'setRewardVideo').mockImplementation((_kind, _scene, done) => {
    // The line breaks before success is reported, so the payment can't go out at once and has to
    // be kept.
    game.breakLine();
    done(RewardVideoPlayResult.Success, { transId: 'proof' });
  });
  const proofs: string[] = [];
  const pay = () => proofs.push(gd.updata.rewardVideoTransId);
  NodeMgr.instance.showRewardVideo(AdSceneName.Free_Drum, RewardVideoType.R8, pay);
  game.logOut();
  expect(proofs).toEqual([]);

  // The account is switched between logout and login: a kept payment belongs to the player who
  // watched, so 1002 gets nothing and the proof must not linger either.
  game.server.identity.uid = uid;
  game.logIn();
  askForRecords();
  expect([proofs, gd.updata.rewardVideoTransId]).toEqual([paid, '']);
});

it('two videos that ended without a connection are both paid for, each with its own proof', () => {
  const game = new ModelGame();
  const ended: (() => void)[] = [];
  vi.spyOn(PlatCore.instance.platform, 'setRewardVideo').mockImplementation((_kind, scene, done) => {
    // Ending is put off, so that both videos are already open when the line breaks.
    ended.push(() => done(RewardVideoPlayResult.Success, { transId: `proof of ${scene}` }));
  });
  const proofs: string[] = [];
  const pay = () => proofs.push(gd.updata.rewardVideoTransId);
  for (const scene of [AdSceneName.Free_Drum, AdSceneName.Buffet_help]) {
    NodeMgr.instance.showRewardVideo(scene, RewardVideoType.R8, pay);
  }
  game.breakLine();
  for (const end of ended) end();
  expect(proofs).toEqual([]);
  game.logIn();
  // Asking again must not repeat a payment: after the login and two calls, the list still holds
  // just two proofs, in the order in which the videos ended.
  NodeMgr.instance.payRewardVideo();
  NodeMgr.instance.payRewardVideo();
  expect(proofs).toEqual(['proof of Free_Drum', 'proof of Buffet_help']);
});

it.each<[string, (game: ModelGame, end: () => void) => void]>([
  ['on a line that stands', (_game, end) => end()],
  [
    'when the line has died unnoticed',
    (game, end) => {
      end();
      game.loseLine(7);
    },
  ],
  [
    'when only an answer from before is still to come',
    (game, end) => {
      // The heartbeat goes out before the reward request, so the answer served afterwards says
      // nothing about whether that request arrived.
      NetworkMgr.gameNet._sendHeartbeat();
      engine.tick();
      end();
      game.serve();
      game.loseLine(7);
    },
  ],
  [
    'when the server hasn’t let the player in again',
    (game, end) => {
      game.breakLine();
      // Steps on until the connection is no longer closed, at most 600 times, so that the video
      // ends after the line is back but before the login is through.
      for (let frames = 600; frames > 0 && NetworkMgr.gameNet.isClosed(); frames--) game.run(1 / game.rate);
      end();
      game.loseLine(1);
    },
  ],
])('a video pays once %s', (_when, happen) => {
  const game = new ModelGame('mid');
  let end = (): void => {};
  vi.spyOn(PlatCore.instance.platform, 'setRewardVideo').mockImplementation((_kind, _scene, done) => {
    // The proof is issued for this account by the server's own rules, since here the server really
    // has to accept it.
    const transId = issueProof(game.account, game.server.env);
    end = () => done(RewardVideoPlayResult.Success, { transId });
  });
  const pay = () => gd.activity.kobuMoney.getKobuMoneyReward();
  NodeMgr.instance.showRewardVideo(AdSceneName.Store_reward, RewardVideoType.R14, pay);
  // `end` gets its real body only when the video is shown, so the case must run after that call.
  happen(game, end);
  game.run(20);
  expect([game.account.videos.weekCount, gd.updata.rewardVideoTransId]).toEqual([1, '']);
  // The week's count alone would miss a repeated request that the server turned down, so the
  // requests heard are counted too.
  expect(game.heard.filter((name) => name === 'C2s_Reward_kobu_money')).toHaveLength(1);
});

it('a ticket that the server refuses pays nothing, and the one who asked hears of it', () => {
  const game = new ModelGame();
  vi.spyOn(PlatCore.instance.platform, 'isSuportPay').mockReturnValue(true);
  // Only the client's view of the bag says five tickets; the server's account isn't touched.
  vi.spyOn(gd.bag, 'propAdFreeCount', 'get').mockReturnValue(5);
  const [paid, failed] = [vi.fn(), vi.fn()];
  NodeMgr.instance.showRewardVideo(AdSceneName.Free_Drum, RewardVideoType.R8, paid, failed);
  game.run();
  // `paid` is never called, and `failed` exactly once, with `false`.
  expect([paid.mock.calls, failed.mock.calls]).toEqual([[], [[false]]]);
});
