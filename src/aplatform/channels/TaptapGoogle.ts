/*
 * Signs players in through `TaptapNative`, sends events through `GoogleNative` and grants rewards
 * without showing anything. A sign-in stores `done` before the phone is asked, because the user
 * arrives later through the callback bound in `bindEvents`.
 */
import { RewardVideoPlayResult } from '#cfw/bridge/RewardVideoPlayResult';
import type { EventRecord } from '#platform/analytics/TrackEventInfo';
import { GoogleNative } from '#platform/natives/GoogleNative';
import { TaptapNative } from '#platform/natives/TaptapNative';
import { PlatformInfo, type RewardVideoDone, type SignInDone } from '#platform/PlatformInfo';
import { Platform } from '#platform/PlatformUtil';

/** The channel without videos: what they would pay is given at once. */
export class TaptapGoogle extends PlatformInfo {
  override platType = Platform.Taptap_Google;

  override bindEvents(): void {
    super.bindEvents();
    this.onUserInfo('sdk_TapTap_onUserInfo', ({ openid, name, avatar }) => {
      this.m_userInfo = { openid, nickName: name, avatarUrl: avatar };
    });
    this.onSignFaild('sdk_TapTap_onSignFaild');
  }

  override startLogin(done: SignInDone): void {
    this.m_loginFinishCallback = done;
    this.answerUnlessSignedIn('TapTapGoogle', TaptapNative.checkLogin(), done);
  }

  override signIn(done: SignInDone): void {
    this.m_loginFinishCallback = done;
    TaptapNative.signIn();
  }

  override setRewardVideo(_index: number, _scene: string, done: RewardVideoDone): void {
    // Answers before the method returns, with no addition, so callers get no `transId` here. The
    // stored video callback is not touched.
    done(RewardVideoPlayResult.Success);
  }

  override isRewardVideo(): boolean {
    // Has to agree with `setRewardVideo`: a reward can be had at any time, whatever the index.
    return true;
  }

  override trackEvent(event: EventRecord): void {
    GoogleNative.trackEvent(event);
  }
}
