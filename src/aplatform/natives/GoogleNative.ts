import { HostClass } from '#cfw/bridge/HostClass';
import { packRecord, unpackRecord } from '#cfw/bridge/records';
import { Logger } from '#cfw/Logger';
import type { EventRecord, Properties } from '#platform/analytics/TrackEventInfo';

const host = new HostClass('GooglePlayManager');

/** What the store gives of a product; its price is ready to be shown. */
export interface StoreProduct {
  price: string;
}

/** The phone's Google services: accounts, the store, videos, analytics and updates. */
export class GoogleNative {
  static signIn(): void {
    host.tell('signIn');
  }

  static checkLogin(): boolean {
    return host.isYes('checkLogin');
  }

  /** The answer comes through `sdk_GooglePlay_onUserInfo`. */
  static getPlayerInfo(): void {
    host.tell('getPlayerInfo');
  }

  static trackEvent(event: EventRecord): void {
    host.tell('trackEvent', packRecord(event));
  }

  static firebaseTrackEvents(event: EventRecord): void {
    host.tell('firebaseTrackEvents', packRecord(event));
  }

  static firebaseSetUserID(roleId: string): void {
    host.tell('firebaseSetUserID', roleId);
  }

  static firebaseDefaultEventParameters(parameters: Properties): void {
    host.tell('firebaseDefaultEventParameters', packRecord(parameters));
  }

  static firebaseSetUserProperty(properties: Properties): void {
    host.tell('firebaseSetUserProperty', packRecord(properties));
  }

  static updateGame(): void {
    host.tell('updateGame');
  }

  // Videos. The answer comes through `sdk_onRewardAdClosed`.

  static showRewardAd(scene: string): void {
    host.tell('showRewardedVideo', scene);
  }

  static isRewardAdLoad(index: number): boolean {
    return host.isYes('isRewardAdLoad', index);
  }

  /** The second source of videos. */
  static showOmRewardVideo(scene: string): void {
    host.tell('showOmRewardVideo', scene);
  }

  static isOmRewardVideo(): boolean {
    return host.isYes('isOmRewardAdLoad');
  }

  // The store. Purchases are answered through the `sdk_…_onFee…` callbacks.

  /** The product ids come joined by commas, as Base64. */
  static querySkuDetailsAsync(productIds: string): void {
    host.tell('querySkuDetailsAsync', productIds);
  }

  static buyProduct(productId: string, orderId: string): void {
    host.tell('buyProduct', productId, orderId);
  }

  static buyProduct3(productId: string, orderId: string, userId: string): void {
    host.tell('buyProduct', productId, orderId, userId);
  }

  static consume(purchaseToken: string): void {
    host.tell('consume', purchaseToken);
  }

  /** Nothing when the store doesn't know the product. */
  static getGoogleShopStore(productId: string): StoreProduct | undefined {
    const text = host.text('googleShopStore', productId);
    if (text === undefined) return undefined;
    try {
      return unpackRecord(text) ?? undefined;
    } catch {
      Logger.all('getGoogleShopStore faild, ', productId);
      return undefined;
    }
  }
}
