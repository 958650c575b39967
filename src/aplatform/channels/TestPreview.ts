/*
 * Lets a build run without any outside account or video service. Automatic and manual sign-in both
 * take the path of `deviceSignIn`, and a request for a video is refused before the method returns.
 */
import { RewardVideoPlayResult } from '#cfw/bridge/RewardVideoPlayResult';
import { PlatformInfo, type RewardVideoDone, type SignInDone } from '#platform/PlatformInfo';
import { Platform } from '#platform/PlatformUtil';

/** A phone build to look at: guests without videos. */
export class TestPreview extends PlatformInfo {
  override platType = Platform.Preview;

  override startLogin(done: SignInDone): void {
    this.deviceSignIn(done);
  }

  override signIn(done: SignInDone): void {
    this.deviceSignIn(done);
  }

  override setRewardVideo(_index: number, _scene: string, done: RewardVideoDone): void {
    done(RewardVideoPlayResult.NotReady);
  }

  override isRewardVideo(): boolean {
    return false;
  }
}
