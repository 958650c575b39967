/*
 * Ties a store channel to Firebase for general events and to `FlyerLibNative` for revenue and its
 * own events. Orders go out through `GoogleNative`, and their outcome comes back through the
 * `sdk_Pay` callbacks bound here.
 */
import { onHostCall } from '#cfw/bridge/callbacks';
import { Define } from '#cfw/Define';
import { FirebaseTrackEvent } from '#platform/analytics/FirebaseTrackEvent';
import type { EventRecord } from '#platform/analytics/TrackEventInfo';
import { FlyerLibNative } from '#platform/natives/FlyerLibNative';
import { GoogleNative } from '#platform/natives/GoogleNative';
import type { RevenueRecord } from '#platform/natives/RevenueRecord';
import { Platform } from '#platform/PlatformUtil';
import { StoreChannel } from './StoreChannel';

export class NativeGoogleQemb extends StoreChannel {
  override platType = Platform.NativeGoogleQemb;
  protected override m_track = new FirebaseTrackEvent();

  override bindEvents(): void {
    super.bindEvents();
    onHostCall('sdk_Pay_onFeeDetails', () => {});
    // This callback brings a signature along with the record, and the game gets both, with the
    // signed text. The next one passes on the record alone, under the code `Purchase`.
    this.onSignedPurchase('sdk_Pay_onFeePurchase');
    this.onPurchase('sdk_Pay_onFeePurchaseSuccess', Define.SdkGooglePlayFeeCode.Purchase);
    this.onPurchaseFaild('sdk_Pay_onFeeFaild');
  }

  override order(productId: string, orderId: string, userId = ''): void {
    GoogleNative.buyProduct3(productId, orderId, userId);
  }

  override trackOrderRevenue(revenue: RevenueRecord): void {
    // The name stands after the spread, so it replaces any `eventName` that the revenue record
    // already has.
    FlyerLibNative.trackOrderRevenue({ ...revenue, eventName: 'af_purchase' });
  }

  override flyerTrackEvents(event: EventRecord): void {
    FlyerLibNative.trackEvents(event);
  }

  override updateGame(): void {
    GoogleNative.updateGame();
  }
}
