import { BaseNoOnLoadMgr } from '#cfw/BaseNoOnLoadMgr';
import { RewardVideoPlayResult } from '#cfw/bridge/RewardVideoPlayResult';
import { frameworkinit } from '#cfw/frameworkinit';
import { Logger } from '#cfw/Logger';
import type { RewardVideoAddition, RewardVideoDone } from '#platform/PlatformInfo';

/** Tells of a video's end once the game is in the foreground, and once for each video. */
export class AdDispatchCtr extends BaseNoOnLoadMgr {
  static _ins: AdDispatchCtr | undefined;

  static get instance(): AdDispatchCtr {
    AdDispatchCtr._ins ??= new AdDispatchCtr();
    return AdDispatchCtr._ins;
  }

  rewardAdCallback: RewardVideoDone | undefined;
  rewardAdResult = RewardVideoPlayResult.NotReady;
  private addition: RewardVideoAddition | undefined;
  /** What is on the screen. Whoever leaves the game meanwhile and comes back can still watch it to its end. */
  playing: object | undefined;

  protected override bindDefaultEvents(): void {
    this.enableForeGrond = true;
    super.bindDefaultEvents();
  }

  /** Somebody asks for a video. Whoever asked before gets no answer any more. */
  expect(done: RewardVideoDone): void {
    this.rewardAdCallback = done;
    this.rewardAdResult = RewardVideoPlayResult.NotReady;
    this.addition = undefined;
  }

  dispachAdRewardCallback(result: RewardVideoPlayResult, addition?: RewardVideoAddition): void {
    this.playing = undefined;
    this.rewardAdResult = result;
    this.addition = addition;
    if (!frameworkinit.isBackGround()) this._distachRewardCallback();
  }

  _distachRewardCallback(): void {
    const { rewardAdCallback, rewardAdResult, addition } = this;
    if (!rewardAdCallback) return;
    this.rewardAdCallback = undefined;
    this.rewardAdResult = RewardVideoPlayResult.NotReady;
    this.addition = undefined;
    if (addition) rewardAdCallback(rewardAdResult, addition);
    else rewardAdCallback(rewardAdResult);
  }

  override enterForeground(): void {
    Logger.d('小游戏 AdDispatchCtr enterForeground');
    if (!this.playing) this._distachRewardCallback();
  }
}
