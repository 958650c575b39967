/*
 * Sends events to TapTap, takes videos from `GmadNative` and leaves updates to `TaptapNative`. The
 * videos are set up separately, once the user's id is known.
 */
import { TaptapTrackEvent } from '#platform/analytics/TaptapTrackEvent';
import { GmadNative } from '#platform/natives/GmadNative';
import { TaptapNative } from '#platform/natives/TaptapNative';
import { PlatformInfo, type RewardVideoDone } from '#platform/PlatformInfo';
import { Platform } from '#platform/PlatformUtil';

export class TaptapMainLand extends PlatformInfo {
  override platType = Platform.Taptap_Mainland;
  protected override m_track = new TaptapTrackEvent();

  override initRewardVideo({ userid }: { userid: string }): void {
    // An empty id skips the setup. `String` also covers an id that arrives as a number in spite of
    // its type.
    if (userid) GmadNative.initRewardVideo(String(userid));
  }

  override isRewardServerVerify(): boolean {
    return true;
  }

  override setRewardVideo(index: number, _scene: string, done: RewardVideoDone): void {
    this.m_rewardVideoCallback = done;
    GmadNative.showRewardAd(index);
  }

  override isRewardVideo(index: number): boolean {
    return GmadNative.isRewardAdLoad(index);
  }

  override updateGame(): void {
    TaptapNative.updateGame();
  }
}
