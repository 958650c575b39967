import { type CallbackName, onHostCall } from '#cfw/bridge/callbacks';
import { CryptoUtils } from '#cfw/CryptoUtils';
import { Define } from '#cfw/Define';
import { readHostRecord } from '#platform/hostRecord';
import { GoogleNative } from '#platform/natives/GoogleNative';
import { PlatformInfo, type RewardVideoDone } from '#platform/PlatformInfo';

const { FeeType, SdkGooglePlayFeeCode, EVENTS } = Define;

/** News of a payment, as AFRAMEWORK_FEE_MESSAGE brings it. None of it is ever logged. */
export interface FeeMessage {
  feeType: Define.FeeType;
  extendCode: Define.SdkGooglePlayFeeCode;
  data?: { productId: string; purchaseToken: string; obfuscatedAccountId: string };
  /** The store's signature, and the text that it signed. */
  signature?: string;
  originJsonStr?: string;
}

/** What the channels with a store of their own have in common. */
export abstract class StoreChannel extends PlatformInfo {
  protected readonly feeType: Define.FeeType = FeeType.GooglePay;

  override querySkuDetailsAsync(productIds: string): void {
    GoogleNative.querySkuDetailsAsync(productIds);
  }

  override consume(purchaseToken: string): void {
    GoogleNative.consume(purchaseToken);
  }

  override setRewardVideo(_index: number, scene: string, done: RewardVideoDone): void {
    this.m_rewardVideoCallback = done;
    GoogleNative.showRewardAd(scene);
  }

  override isRewardVideo(index: number): boolean {
    return GoogleNative.isRewardAdLoad(index);
  }

  /** Passes on what the host tells of purchases through this callback. */
  protected onPurchase(callback: CallbackName, extendCode: Define.SdkGooglePlayFeeCode): void {
    onHostCall(callback, (text?: string) => {
      const data = text && readHostRecord(callback, text);
      if (data) this.tell({ feeType: this.feeType, extendCode, data });
    });
  }

  /** The same for a purchase that the store has signed. */
  protected onSignedPurchase(callback: CallbackName): void {
    onHostCall(callback, (text?: string, signature?: string) => {
      const data = text && readHostRecord(callback, text);
      if (!data) return;
      const originJsonStr = CryptoUtils.decryptBase64(text);
      const extendCode = SdkGooglePlayFeeCode.Success;
      this.tell({ feeType: this.feeType, extendCode, data, signature, originJsonStr });
    });
  }

  protected onPurchaseFaild(callback: CallbackName): void {
    onHostCall(callback, () => this.tell({ feeType: this.feeType, extendCode: SdkGooglePlayFeeCode.Faild }));
  }

  private tell(message: FeeMessage): void {
    this.emitCenterEvent(EVENTS.AFRAMEWORK_FEE_MESSAGE, message);
  }
}
