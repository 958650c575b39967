/*
 * Signs players in through `HaoykbNative` and shows videos through `GmadNative`. The callbacks are
 * registered in the constructor before the SDK is started, so that nothing it reports finds them
 * absent. On iOS both sign-in methods answer true at once, without asking the SDK and without
 * filling `m_userInfo`.
 */
import { GmadNative } from '#platform/natives/GmadNative';
import { HaoykbNative } from '#platform/natives/HaoykbNative';
import { PlatformInfo, type RewardVideoDone, type SignInDone } from '#platform/PlatformInfo';
import { Platform } from '#platform/PlatformUtil';

export class HaoYouKuaiBao extends PlatformInfo {
  override platType = Platform.HaoYouKuaiBao;

  constructor() {
    super();
    this.onUserInfo('sdk_Haoykb_onUserInfo', ({ openid, name, avatar }) => {
      this.m_userInfo = { openid, nickName: name, avatarUrl: avatar };
    });
    this.onSignFaild('sdk_Haoykb_onSignFaild');
    HaoykbNative.initSDK();
  }

  override startLogin(done: SignInDone): void {
    this.m_loginFinishCallback = done;
    if (this.isIOS()) done(true);
    else this.answerUnlessSignedIn('Haoykb', HaoykbNative.checkLogin(), done);
  }

  override signIn(done: SignInDone): void {
    this.m_loginFinishCallback = done;
    if (this.isIOS()) done(true);
    else HaoykbNative.signIn();
  }

  override setRewardVideo(index: number, _scene: string, done: RewardVideoDone): void {
    this.m_rewardVideoCallback = done;
    // Only the number goes to the phone. The scene name is dropped, so the result of video 14
    // names its scene "14".
    GmadNative.showRewardAd(index);
  }

  override isRewardVideo(index: number): boolean {
    return GmadNative.isRewardAdLoad(index);
  }
}
