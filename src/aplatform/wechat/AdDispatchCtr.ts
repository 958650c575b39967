import { BaseNoOnLoadMgr } from '#cfw/BaseNoOnLoadMgr';
import { RewardVideoPlayResult } from '#cfw/bridge/RewardVideoPlayResult';
import { frameworkinit } from '#cfw/frameworkinit';
import { Logger } from '#cfw/Logger';
import type { RewardVideoDone } from '../PlatformInfo';

/** Tells of a video's end once the game is in the foreground, and once for each video. */
export class AdDispatchCtr extends BaseNoOnLoadMgr {
  static _ins: AdDispatchCtr | undefined;

  static get instance(): AdDispatchCtr {
    AdDispatchCtr._ins ??= new AdDispatchCtr();
    return AdDispatchCtr._ins;
  }

  rewardAdCallback: RewardVideoDone | undefined;
  rewardAdResult = RewardVideoPlayResult.NotReady;

  protected override bindDefaultEvents(): void {
    this.enableForeGrond = true;
    super.bindDefaultEvents();
  }

  dispachAdRewardCallback(result: RewardVideoPlayResult): void {
    this.rewardAdResult = result;
    if (!frameworkinit.isBackGround()) this._distachRewardCallback();
  }

  _distachRewardCallback(): void {
    const { rewardAdCallback, rewardAdResult } = this;
    if (!rewardAdCallback) return;
    this.rewardAdCallback = undefined;
    this.rewardAdResult = RewardVideoPlayResult.NotReady;
    rewardAdCallback(rewardAdResult);
  }

  override enterForeground(): void {
    Logger.d('小游戏 AdDispatchCtr enterForeground');
    this._distachRewardCallback();
  }
}
