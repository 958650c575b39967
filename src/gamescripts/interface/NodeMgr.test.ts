import { expect, it, vi } from 'vitest';
import { PlatCore } from '#platform/PlatCore';
import { RewardVideoPlayResult } from '#platform/PlatformUtil';
import { ModelGame } from '../../../tests/support/modelGame';
import { gd } from '../data/DataDrive';
import { GameMacro } from '../definitions/GameMacro';
import { askForRecords } from '../restaurant/requests';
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
