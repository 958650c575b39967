/*
 * Joins a store channel with Firebase events, AdJust revenue and a choice between two video
 * sources. `setRewardVideo` stores the callback first, then lets `takesSecondSource` decide from
 * the source type and from what is loaded at that moment.
 */
import { onHostCall } from '#cfw/bridge/callbacks';
import { Define } from '#cfw/Define';
import { Logger } from '#cfw/Logger';
import { FirebaseTrackEvent } from '#platform/analytics/FirebaseTrackEvent';
import { AdJustNative } from '#platform/natives/AdJustNative';
import { GoogleNative } from '#platform/natives/GoogleNative';
import type { RevenueRecord } from '#platform/natives/RevenueRecord';
import { outsideServices } from '#platform/outsideServices';
import type { RewardVideoDone } from '#platform/PlatformInfo';
import { Platform } from '#platform/PlatformUtil';
import { StoreChannel } from './StoreChannel';

const { adSourceType } = Define.Channel_Tarko;
const { SdkGooglePlayFeeCode } = Define;

/** The channel with two sources of videos; its settings say which is asked first. */
export class NativeTarko extends StoreChannel {
  override platType = Platform.NativeTarko;
  protected override m_track = new FirebaseTrackEvent();

  override bindEvents(): void {
    super.bindEvents();
    onHostCall('sdk_Pay_onFeeDetails', () => {});
    this.onPurchase('sdk_Pay_onFeePurchase', SdkGooglePlayFeeCode.Success);
    this.onPurchase('sdk_Pay_onFeePurchaseSuccess', SdkGooglePlayFeeCode.Purchase);
    this.onPurchaseFaild('sdk_Pay_onFeeFaild');
  }

  override order(productId: string, orderId: string): void {
    Logger.d('支付测试: ', productId, orderId);
    GoogleNative.buyProduct(productId, orderId);
  }

  override setRewardVideo(index: number, scene: string, done: RewardVideoDone): void {
    this.m_rewardVideoCallback = done;
    if (this.takesSecondSource(index)) GoogleNative.showOmRewardVideo(scene);
    else GoogleNative.showRewardAd(scene);
  }

  /**
   * Returns true for the Om source and false for the first one.
   */
  private takesSecondSource(index: number): boolean {
    switch (this.m_adSourceType) {
      case adSourceType.All:
      case adSourceType.AdmobToOmads:
        // The first source is preferred, and the second steps in when the first has nothing
        // loaded, even if the second is empty too.
        return !GoogleNative.isRewardAdLoad(index);
      case adSourceType.OmadsToAdmob:
        // The reverse preference, but here the second source must be ready; with neither ready,
        // the first is asked.
        return GoogleNative.isOmRewardVideo();
      default:
        // A single fixed source, whether it is ready or not. `Omads` gives true; `Admob` and
        // unknown values such as 9 give false.
        return this.m_adSourceType === adSourceType.Omads;
    }
  }

  override trackOrderRevenue(revenue: RevenueRecord): void {
    // The token takes the place of the event name and is read at each call, so a later change of
    // `outsideServices` takes effect.
    AdJustNative.trackOrderRevenue({ ...revenue, eventName: outsideServices.incomeToken });
  }

  override updateGame(): void {
    GoogleNative.updateGame();
  }
}
