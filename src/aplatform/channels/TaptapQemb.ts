/*
 * Sends events and updates to TapTap but takes its videos from `QembNative`. A request for a video
 * checks first whether one is loaded and otherwise answers at once.
 */
import { RewardVideoPlayResult } from '#cfw/bridge/RewardVideoPlayResult';
import { TaptapTrackEvent } from '#platform/analytics/TaptapTrackEvent';
import { QembNative } from '#platform/natives/QembNative';
import { TaptapNative } from '#platform/natives/TaptapNative';
import { PlatformInfo, type Progress, type RewardVideoDone } from '#platform/PlatformInfo';
import { Platform } from '#platform/PlatformUtil';

/** The same kind of channel as `TaptapMainLand`, with other videos. */
export class TaptapQemb extends PlatformInfo {
  /**
   * The value is shared with `TaptapMainLand`, so `platType` cannot tell the two channels apart.
   */
  override platType = Platform.Taptap_Mainland;
  protected override m_track = new TaptapTrackEvent();

  override isRewardServerVerify(): boolean {
    return true;
  }

  override setRewardVideo(index: number, scene: string, done: RewardVideoDone, extra?: Progress): void {
    this.m_rewardVideoCallback = done;
    // Readiness is asked by number, but the video is shown by scene name, which its result then
    // carries.
    if (QembNative.isRewardAdLoad(index)) QembNative.showRewardAd(scene, extra?.stars);
    else done(RewardVideoPlayResult.NotReady);
  }

  override isRewardVideo(index: number): boolean {
    return QembNative.isRewardAdLoad(index);
  }

  override updateGame(): void {
    TaptapNative.updateGame();
  }
}
