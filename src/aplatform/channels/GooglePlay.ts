/*
 * Sends sign-in, purchases and events to the phone through `GoogleNative`, and takes the answers
 * through callbacks registered in `bindEvents`. Both ways of signing in store `done` before they
 * call the phone, so that it is in place when the host reports a user. Purchase news goes through
 * the helpers of `StoreChannel`, which turn it into fee messages for the game.
 */
import { onHostCall } from '#cfw/bridge/callbacks';
import { Define } from '#cfw/Define';
import { Logger } from '#cfw/Logger';
import type { EventRecord } from '#platform/analytics/TrackEventInfo';
import { GoogleNative } from '#platform/natives/GoogleNative';
import type { SignInDone } from '#platform/PlatformInfo';
import { Platform } from '#platform/PlatformUtil';
import { StoreChannel } from './StoreChannel';

const { SdkGooglePlayFeeCode } = Define;

/** Players always sign in with their Google account. */
export class GooglePlay extends StoreChannel {
  override platType = Platform.GooglePlay;

  override bindEvents(): void {
    super.bindEvents();
    // This host names the fields differently from `m_userInfo`, so they are mapped here; `id`
    // becomes `openid`.
    this.onUserInfo('sdk_GooglePlay_onUserInfo', ({ id, nickname, avatar }) => {
      this.m_userInfo = { openid: id, nickName: nickname, avatarUrl: avatar };
    });
    this.onSignFaild('sdk_GooglePlay_onSignFaild');
    // Product details that the host pushes are accepted and dropped.
    onHostCall('sdk_GooglePlay_onFeeDetails', () => {});
    this.onPurchase('sdk_GooglePlay_onFeePurchase', SdkGooglePlayFeeCode.Success);
    this.onPurchase('sdk_GooglePlay_onFeePurchaseSuccess', SdkGooglePlayFeeCode.Purchase);
    this.onPurchaseFaild('sdk_GooglePlay_onFeeFaild');
  }

  override startLogin(done: SignInDone): void {
    this.m_loginFinishCallback = done;
    const isSignedIn = GoogleNative.checkLogin();
    Logger.d('GooglePlay checkLogin', isSignedIn);
    // A known player is answered later, through the user info callback; otherwise `done` gets
    // false at once.
    if (isSignedIn) GoogleNative.getPlayerInfo();
    else done(false);
  }

  override signIn(done: SignInDone): void {
    this.m_loginFinishCallback = done;
    GoogleNative.signIn();
  }

  override order(productId: string, orderId: string): void {
    GoogleNative.buyProduct(productId, orderId);
  }

  override trackEvent(event: EventRecord): void {
    GoogleNative.trackEvent(event);
  }
}
