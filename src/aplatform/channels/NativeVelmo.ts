/*
 * Combines a store channel with the game's own analytics, `ThinkingAnalytics`, while revenue and
 * flyer events go to `FlyerLibNative`. An order leaves with the user's id, and its outcome returns
 * as a signed purchase or a failure.
 */
import { Define } from '#cfw/Define';
import { ThinkingAnalytics } from '#platform/analytics/ThinkingAnalytics';
import type { EventRecord } from '#platform/analytics/TrackEventInfo';
import { FlyerLibNative } from '#platform/natives/FlyerLibNative';
import { GoogleNative } from '#platform/natives/GoogleNative';
import type { RevenueRecord } from '#platform/natives/RevenueRecord';
import { Platform } from '#platform/PlatformUtil';
import { StoreChannel } from './StoreChannel';

/** The channel of a publisher who takes the payments. */
export class NativeVelmo extends StoreChannel {
  override platType = Platform.NativeVelmo;
  /**
   * `StoreChannel` reads this when news of a payment arrives, so each fee message here carries
   * type 2 instead of the default 1.
   */
  protected override readonly feeType = Define.FeeType.VaskPay;
  protected override m_track = new ThinkingAnalytics();

  override bindEvents(): void {
    super.bindEvents();
    this.onSignedPurchase('sdk_Pay_onFeePurchase');
    this.onPurchaseFaild('sdk_Pay_onFeeFaild');
  }

  override order(productId: string, orderId: string, userId = ''): void {
    GoogleNative.buyProduct3(productId, orderId, userId);
  }

  override trackOrderRevenue(revenue: RevenueRecord): void {
    // The record goes on unchanged, with whatever event name it already has.
    FlyerLibNative.trackOrderRevenue(revenue);
  }

  override flyerTrackEvents(event: EventRecord): void {
    FlyerLibNative.trackEvents(event);
  }

  override updateGame(): void {
    GoogleNative.updateGame();
  }
}
