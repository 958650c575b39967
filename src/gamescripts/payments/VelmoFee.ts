import { Define } from '#cfw/Define';
import { HttpEncry } from '#cfw/HttpTask';
import { Logger } from '#cfw/Logger';
import type { StoreRow } from '#content/tables/rows';
import { gd } from '#game/data/DataDrive';
import { buildSettings } from '#globals/buildSettings';
import { GlobalMgr } from '#globals/GlobalMgr';
import type { FeeMessage } from '#platform/channels/StoreChannel';
import { outsideServices } from '#platform/outsideServices';
import { PlatCore } from '#platform/PlatCore';
import { centsOf, currency, FeeDataBase } from './FeeDataBase';

const { SdkGooglePlayFeeCode } = Define;

/** `type` of the orders: which store takes the money. */
const PayKind = { Google: 1, Apple: 2 } as const;
/** `state` of an order that the publisher has checked. */
const Verified = { Faild: 0, Success: 1 } as const;

/** A purchase that the phone's store has reported and the player doesn't have yet. */
interface PaidOrder {
  /** What the store signed, and its signature. */
  originalJsonStr: string;
  signature: string;
  /** Whole cents. */
  income: number;
  productId: string;
  /** The publisher hasn't said yet what it thinks of it. */
  isUnchecked: boolean;
}

/**
 * Purchases through the publisher's own service: the publisher opens the order, the phone's store takes the money, the
 * publisher checks it, the game server hands over the goods, and the publisher closes the order.
 */
export class VelmoFee extends FeeDataBase {
  m_islogin = false;
  m_userInfo: { userId?: string; token?: string } = {};
  m_httpEncry = new HttpEncry();
  /** By the publisher's serial of the order. */
  m_seriallinfo = new Map<string, PaidOrder>();

  get userId(): string {
    return this.m_userInfo.userId ?? '';
  }

  override init(): void {
    super.init();
    this.feeLogin();
  }

  /** Until the answer nobody is signed in: the last login may have been another player's. */
  feeLogin(): void {
    const { openid } = PlatCore.instance.platform;
    this.m_islogin = false;
    this.m_userInfo = {};
    this._httppost('v1.user/login', { code: openid }, true, (answer) => {
      this.m_userInfo = answer;
      this.m_islogin = true;
      this.querySkuDetailsAsync();
      this.httpQueryOrder();
    });
  }

  // A purchase

  startPay(mallId: number): void {
    const row = this._cfgstores[mallId];
    if (!this.m_islogin || this.m_feePause || !row) return;
    this.setPayPause();
    gd.trackEvent.purchase(row.storeID, row.price, 1);
    const { userId } = this;
    const order = { productId: row.storeID, userId, type: PayKind.Google, afId: '' };
    const price = { amount: centsOf(row), amount_code: currency };
    this._httppost('v1.payment/createOrder', { ...price, ...order }, false, ({ data }) => {
      if (data?.serialId) PlatCore.instance.platform.order(row.storeID, data.serialId, userId);
      else this.clearPayPauseTimeout();
    });
  }

  feeEventMessage({ extendCode, data, signature = '', originJsonStr = '' }: FeeMessage): void {
    if (extendCode === SdkGooglePlayFeeCode.Faild) this.clearPayPauseTimeout();
    const row = data && this._cfgstores_[data.productId];
    if (extendCode !== SdkGooglePlayFeeCode.Success || !row) return;
    const serialId = data.obfuscatedAccountId;
    // The phone tells of it again after each login until the order is closed.
    const isNews = !this.m_seriallinfo.has(serialId);
    if (isNews) {
      this.m_seriallinfo.set(serialId, {
        originalJsonStr: originJsonStr,
        signature,
        income: centsOf(row),
        productId: row.storeID,
        isUnchecked: true,
      });
    }
    this.verify(serialId);
    if (isNews) gd.trackEvent.purchase(row.storeID, row.price, 2);
  }

  private verify(serialId: string): void {
    const order = this.m_seriallinfo.get(serialId)!;
    const purchase = { dataJson: order.originalJsonStr, serialId, sign: order.signature };
    this._httppost('v1.payment/verifyOrder', purchase, false, ({ data }) => {
      const isNews = order.isUnchecked;
      order.isUnchecked = false;
      const row = this._cfgstores_[order.productId];
      if (data?.state !== Verified.Success || !row) return;
      Logger.d('验证通过，发送商品===', row.storeID, row.id, serialId);
      this.askForGoods(row, serialId);
      if (isNews) gd.trackEvent.purchase(row.storeID, row.price, 3);
    });
  }

  private askForGoods(row: StoreRow, serialId: string): void {
    gd.fee.sendSdkPayBack({
      mallId: row.id,
      userId: this.userId,
      amount: centsOf(row),
      amountCode: currency,
      prodcutId: row.storeID,
      serialId,
    });
  }

  /** The player has the goods. */
  payBack(serialId: string): void {
    this.httpFeeCost(serialId);
  }

  /** Closes the order. What an earlier run of the game has bought is reported by nobody. */
  httpFeeCost(serialId: string): void {
    this._httppost('v1.payment/cost', { serialId }, false, () => {
      this.clearPayPauseTimeout();
      const order = this.m_seriallinfo.get(serialId);
      if (!order) return;
      this.m_seriallinfo.delete(serialId);
      const { signature, income: price, originalJsonStr: originalJson, productId } = order;
      const income = {
        eventName: 'af_purchase',
        signature,
        price,
        orderId: serialId,
        originalJson,
        productId,
      };
      PlatCore.instance.platform.trackOrderRevenue(income);
      gd.trackEvent.purchase(productId, this._cfgstores_[productId]!.price, 4);
    });
  }

  // Unfinished purchases

  /** Also signs in, where that has failed. */
  override suppleOrder(): void {
    super.suppleOrder();
    if (!this.m_islogin) {
      this.feeLogin();
      return;
    }
    for (const [serialId, { isUnchecked }] of this.m_seriallinfo) if (isUnchecked) this.verify(serialId);
    this.httpQueryOrder();
  }

  /** Asks for the goods of what is paid and not delivered. */
  httpQueryOrder(): void {
    this._httppost('v1.payment/queryOrder', {}, false, ({ data }) => {
      for (const { productId, serialId } of data ?? []) {
        const row = this._cfgstores_[productId];
        if (!row) continue;
        Logger.d('发起补单: ', productId, serialId);
        this.askForGoods(row, serialId);
      }
    });
  }

  /** The log gets the path alone: the bodies hold what signs players in and what pays. */
  _httppost(path: string, body: object, withoutToken: boolean, done: (answer: any) => void): void {
    const { appId, appName, channel } = outsideServices.publisher;
    const headers = new Map([
      ['X-VASK-APP-ID', appId],
      ['X-VASK-APP-NAME', appName],
      ['X-VASK-CHANNEL', channel],
      ['X-VASK-VERSION', GlobalMgr.localVersion],
      ['Content-Type', 'application/json'],
    ]);
    const { token = '' } = this.m_userInfo;
    if (!withoutToken) headers.set('X-VASK-TOKEN', decodeURIComponent(token));
    Logger.d('_httppost=', path);
    const answered = (success: boolean, answer: any): void => {
      if (success) done(answer);
      else Logger.d('Faild: ', path, answer);
    };
    const url = buildSettings.publisherUrl + path;
    this.cmtHttpMgr.post(
      url,
      JSON.stringify(body),
      answered,
      undefined,
      undefined,
      this.m_httpEncry,
      headers,
    );
  }
}
