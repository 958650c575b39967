import { RewardVideoPlayResult } from '#cfw/bridge/RewardVideoPlayResult';
import { Functions } from '#cfw/Functions';
import { PlatformInfo, type RewardVideoDone } from '#platform/PlatformInfo';

/** The developers' channel: the game as a plain page. Each start brings the guest another name. */
export class SGWebmobile extends PlatformInfo {
  constructor() {
    super();
    this.setNickName(Functions.getRankNickName());
  }

  override setRewardVideo(_index: number, _scene: string, done: RewardVideoDone): void {
    done(RewardVideoPlayResult.NotReady);
  }

  override isRewardVideo(): boolean {
    return false;
  }
}
