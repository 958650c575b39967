import { Define } from '#cfw/Define';
import { Logger } from '#cfw/Logger';
import { gd } from '#game/data/DataDrive';
import { NetworkMgr } from '#loading/network/NetworkMgr';
import type { FeeMessage } from '#platform/channels/StoreChannel';
import { PlatCore } from '#platform/PlatCore';
import { CMD, type GameMessages } from '#protocol';
import { centsOf, FeeDataBase } from './FeeDataBase';
import { GoogleFeeItem, GoogleFeeStatus, type StoredFeeItem } from './GoogleFeeItem';

const { SdkGooglePlayFeeCode, LOCALKEYS } = Define;

/** The server takes the purchase for closed at the store, whatever it makes of it. */
const consumeOnly = 3;

/**
 * Purchases at the phone's own store: the server opens the order, the store takes the money, the server checks it and
 * hands over the goods, the store closes the purchase, and the server writes it off. What a lost line or a restart
 * interrupts goes on at the same step.
 */
export class GoogleFee extends FeeDataBase {
  /** By the server's number for the order. */
  m_feeList = new Map<string, GoogleFeeItem>();
  /** The server hasn't opened the order yet. */
  private isOrdering = false;

  override init(): void {
    super.init();
    this.readFeeList();
    this.querySkuDetailsAsync();
  }

  // The order

  startPay(mallId: number, plat = 'GooglePlay'): void {
    if (this.m_feePause) return;
    this.setPayPause();
    this.isOrdering = true;
    Logger.d('支付订单: ', mallId, plat);
    NetworkMgr.gateNet.sendCmdData(CMD.C2s_purchase_order, { mall_id: mallId, plat });
  }

  recvPurchaseOrder({ result, mall_id, out_trade_no }: GameMessages['C2s_Rsp_purchase_order']): void {
    this.isOrdering = false;
    const row = this._cfgstores[mall_id];
    if (result === 0 && row) PlatCore.instance.platform.order(row.storeID, out_trade_no);
    else this.clearPayPauseTimeout();
  }

  // What the store tells

  feeEventMessage({ extendCode, data, signature = '', originJsonStr = '' }: FeeMessage): void {
    if (extendCode === SdkGooglePlayFeeCode.Faild) this.clearPayPauseTimeout();
    else if (!data) return;
    else if (extendCode === SdkGooglePlayFeeCode.Success) this.paid(data, signature, originJsonStr);
    else if (extendCode === SdkGooglePlayFeeCode.Purchase) this.consumed(data);
  }

  private paid(purchase: Purchase, signature: string, originalJson: string): void {
    const { productId, purchaseToken, obfuscatedAccountId: orderId } = purchase;
    if (this.m_feeList.has(orderId)) Logger.e('订单已经存在?> ', orderId);
    const item = new GoogleFeeItem(() => this._saveFeeList());
    const mallId = this.mallIdOf(productId);
    Object.assign(item, { mallId, orderId, productId, purchaseToken, signature, originalJson });
    this.m_feeList.set(orderId, item);
    item.setStatus(GoogleFeeStatus.SDKFeeComplete);
    this.sendGooglePayBack(mallId, purchaseToken, orderId);
  }

  /** The store may tell it more than once: it is one income. */
  private consumed({ productId, purchaseToken, obfuscatedAccountId: orderId }: Purchase): void {
    const item = this.getFeeItemByToken(purchaseToken);
    const isNews = item !== undefined && item.status < GoogleFeeStatus.SDKConsume;
    item?.setStatus(GoogleFeeStatus.SDKConsume);
    this.sendPayWriteOff(this.mallIdOf(productId), purchaseToken, orderId);
    const row = this._cfgstores_[productId];
    if (!isNews || !row) return;
    gd.trackEvent.purchase(productId, row.price, 2);
    const { signature, originalJson } = item;
    const income = { price: centsOf(row), orderId, productId, signature, originalJson };
    PlatCore.instance.platform.trackOrderRevenue(income);
  }

  /** 0 for what the game doesn't sell any more. */
  private mallIdOf(productId: string): number {
    return this._cfgstores_[productId]?.id ?? 0;
  }

  // What the server tells

  recvGooglePayBack({ result, purchaseToken }: GameMessages['C2s_Rsp_google_pay_back']): void {
    if (result !== 0 && result !== consumeOnly) return;
    if (result === 0) this.getFeeItemByToken(purchaseToken)?.setStatus(GoogleFeeStatus.ServerFeeCompelte);
    PlatCore.instance.platform.consume(purchaseToken);
  }

  recvPayWriteOff({ result, purchaseToken }: GameMessages['C2s_Rsp_pay_write_off']): void {
    if (result !== 0) return;
    this.removeFeeItemByToken(purchaseToken);
    Logger.d('支付调试: 整个订单流程完成!');
    this.clearPayPauseTimeout();
  }

  sendGooglePayBack(mall_id: number, purchaseToken: string, out_trade_no: string): void {
    NetworkMgr.gateNet.sendCmdData(CMD.C2s_google_pay_back, { mall_id, out_trade_no, purchaseToken });
  }

  sendPayWriteOff(mall_id: number, purchaseToken: string, out_trade_no: string): void {
    NetworkMgr.gateNet.sendCmdData(CMD.C2s_pay_write_off, { mall_id, out_trade_no, purchaseToken });
  }

  // Unfinished purchases

  override suppleOrder(): void {
    super.suppleOrder();
    this.orderVerification();
  }

  /** An order that was on its way is lost: the player may ask again. */
  override onReconnect(): void {
    if (this.isOrdering) this.clearPayPauseTimeout();
    this.isOrdering = false;
    super.onReconnect();
  }

  /** Does the step again that each of them waits for. */
  orderVerification(): void {
    for (const { status, mallId, purchaseToken, orderId } of [...this.m_feeList.values()]) {
      if (status === GoogleFeeStatus.SDKFeeComplete) this.sendGooglePayBack(mallId, purchaseToken, orderId);
      else if (status === GoogleFeeStatus.ServerFeeCompelte) {
        PlatCore.instance.platform.consume(purchaseToken);
      } else if (status === GoogleFeeStatus.SDKConsume) this.sendPayWriteOff(mallId, purchaseToken, orderId);
    }
  }

  readFeeList(): void {
    const stored = this.cmtLocalMgr.getLocalData<Record<string, StoredFeeItem>>(LOCALKEYS.FEELIST) ?? {};
    for (const record of Object.values(stored)) {
      const item = new GoogleFeeItem(() => this._saveFeeList());
      item.setJsonData(record);
      this.m_feeList.set(item.orderId, item);
    }
  }

  _saveFeeList(): void {
    const items = [...this.m_feeList].map(([orderId, { jsonData }]) => [orderId, jsonData]);
    this.cmtLocalMgr.setLocalData(LOCALKEYS.FEELIST, Object.fromEntries(items));
  }

  getFeeItemByToken(token: string): GoogleFeeItem | undefined {
    const item = [...this.m_feeList.values()].find(({ purchaseToken }) => purchaseToken === token);
    if (!item) Logger.e('未找到订单: ');
    return item;
  }

  removeFeeItemByToken(token: string): void {
    const item = this.getFeeItemByToken(token);
    if (!item) return;
    this.m_feeList.delete(item.orderId);
    this._saveFeeList();
  }
}

type Purchase = NonNullable<FeeMessage['data']>;
