import { expect, it, vi } from 'vitest';
import { RewardVideoPlayResult } from '#cfw/bridge/RewardVideoPlayResult';
import { gd } from '#game/data/DataDrive';
import { GameMacro } from '#game/definitions/GameMacro';
import { askForRecords } from '#game/restaurant/requests';
import { PlatCore } from '#platform/PlatCore';
import { ModelGame } from '#tests/support/modelGame';
import { NodeMgr } from './NodeMgr';

const { AdSceneName, RewardVideoType } = GameMacro;

it.each([
  ['the same player', 1001, ['proof']],
  ['nobody else', 1002, []],
])('a video that ended without a connection pays %s after the next login', (_who, uid, paid) => {
  const game = new ModelGame();
  vi.spyOn(PlatCore.instance.platform, 'setRewardVideo').mockImplementation((_kind, _scene, done) => {
    game.breakLine();
    done(RewardVideoPlayResult.Success, { transId: 'proof' });
  });
  const proofs: string[] = [];
  const pay = () => proofs.push(gd.updata.rewardVideoTransId);
  NodeMgr.instance.showRewardVideo(AdSceneName.Free_Drum, RewardVideoType.R8, pay);
  game.logOut();
  expect(proofs).toEqual([]);

  game.server.identity.uid = uid;
  game.logIn();
  askForRecords();
  expect([proofs, gd.updata.rewardVideoTransId]).toEqual([paid, '']);
});

it('two videos that ended without a connection are both paid for, each with its own proof', () => {
  const game = new ModelGame();
  const ended: (() => void)[] = [];
  vi.spyOn(PlatCore.instance.platform, 'setRewardVideo').mockImplementation((_kind, scene, done) => {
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
  NodeMgr.instance.payRewardVideo();
  NodeMgr.instance.payRewardVideo();
  expect(proofs).toEqual(['proof of Free_Drum', 'proof of Buffet_help']);
});

it('a ticket that the server refuses pays nothing, and the one who asked hears of it', () => {
  const game = new ModelGame();
  vi.spyOn(PlatCore.instance.platform, 'isSuportPay').mockReturnValue(true);
  vi.spyOn(gd.bag, 'propAdFreeCount', 'get').mockReturnValue(5);
  const [paid, failed] = [vi.fn(), vi.fn()];
  NodeMgr.instance.showRewardVideo(AdSceneName.Free_Drum, RewardVideoType.R8, paid, failed);
  game.run();
  expect([paid.mock.calls, failed.mock.calls]).toEqual([[], [[false]]]);
});
