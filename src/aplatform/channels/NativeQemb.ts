/*
 * Runs a channel without a sign-in of its own: videos come from `QembNative`, events go to UM, and
 * an update is a download started through `CusNative`.
 */
import { CusNative } from '#cfw/CusNative';
import { Define } from '#cfw/Define';
import { UMTrackEvent } from '#platform/analytics/UMTrackEvent';
import { QembNative } from '#platform/natives/QembNative';
import { PlatformInfo, type Progress, type RewardVideoDone } from '#platform/PlatformInfo';
import { Platform } from '#platform/PlatformUtil';

/** Everybody is a guest here, and the game updates itself. */
export class NativeQemb extends PlatformInfo {
  override platType = Platform.NativeQemb;
  protected override m_track = new UMTrackEvent();

  override bindEvents(): void {
    super.bindEvents();
    // Set on every binding, so a login type stored earlier does not count: after a restart with
    // `SdkTaptap` stored, the player is still a guest.
    this.setLoginType(Define.LoginType.Youke);
  }

  override setRewardVideo(_index: number, scene: string, done: RewardVideoDone, extra?: Progress): void {
    this.m_rewardVideoCallback = done;
    // Without `extra` the stars are passed as undefined.
    QembNative.showRewardAd(scene, extra?.stars);
  }

  override isRewardVideo(index: number): boolean {
    return QembNative.isRewardAdLoad(index);
  }

  override isApkDownload(): boolean {
    return true;
  }

  /**
   * The outer default lets callers leave out the argument altogether; both values are then empty
   * strings.
   */
  override updateGame({ downloadUrl = '', digest = '' } = {}): void {
    CusNative.dowloadApkUrl(downloadUrl, digest);
  }
}
