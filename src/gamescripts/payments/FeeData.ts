import { CusNative } from '#cfw/CusNative';
import { Define } from '#cfw/Define';
import { Logger } from '#cfw/Logger';
import { FrameBase } from '#game/data/FrameBase';
import type { ServerMessage } from '#loading/network/ServerMessage';
import type { FeeMessage } from '#platform/channels/StoreChannel';
import { PlatCore } from '#platform/PlatCore';
import { CMD, type GameMessages } from '#protocol';
import type { FeeDataBase } from './FeeDataBase';
import { GoogleFee } from './GoogleFee';
import { TstWebFee } from './TstWebFee';
import { VelmoFee } from './VelmoFee';

const { FeeType, EVENTS } = Define;

/** A paid order whose goods the server is to hand over. */
export interface Delivery {
  mallId: number;
  /** The player as the publisher knows them. */
  userId: string;
  /** Whole cents. */
  amount: number;
  amountCode: string;
  prodcutId: string;
  serialId: string;
}

/**
 * What the player pays with money. How that goes depends on the channel; on many there is no way. The goods come with a
 * message of the server's to the store model.
 */
export class FeeData extends FrameBase {
  private _feeVelmo: VelmoFee | undefined;
  private _feeGoogle: GoogleFee | undefined;
  private _feeTstWeb: TstWebFee | undefined;

  constructor() {
    super();
    this.addCenterEvent(EVENTS.AFRAMEWORK_FEE_MESSAGE, (message?: FeeMessage) => {
      if (message?.feeType === FeeType.GooglePay) this.feeGoogle?.feeEventMessage(message);
      else if (message?.feeType === FeeType.VaskPay) this.feeVelmo?.feeEventMessage(message);
    });
  }

  get feeVelmo(): VelmoFee | undefined {
    if (PlatCore.instance.platform.isVelmo()) this._feeVelmo ??= new VelmoFee();
    return this._feeVelmo;
  }

  get feeGoogle(): GoogleFee | undefined {
    const { platform } = PlatCore.instance;
    const isSold = platform.isTarko() || platform.isGooglePlay() || platform.isQembGoogle();
    if (isSold) this._feeGoogle ??= new GoogleFee();
    return this._feeGoogle;
  }

  get feeTstWeb(): TstWebFee | undefined {
    if (PlatCore.instance.platform.isTstWeb()) this._feeTstWeb ??= new TstWebFee();
    return this._feeTstWeb;
  }

  /** The way of the running channel, if it has one. */
  private get fee(): FeeDataBase | undefined {
    return this.feeVelmo ?? this.feeGoogle ?? this.feeTstWeb;
  }

  /** The player has come into the game. */
  init(): void {
    this.fee?.init();
  }

  /** Buys a row of the store that costs money. Nothing happens while another purchase is under way. */
  startPurchasePay(mallId: number, plat?: string): void {
    this.fee?.startPay(mallId, plat);
  }

  /** The store closes: whoever comes back may buy at once. */
  clearPayPauseTimeout(): void {
    this.fee?.clearPayPauseTimeout();
  }

  onReconnect(): void {
    this.fee?.onReconnect();
  }

  sendSdkPayBack({ mallId, userId, amount, amountCode, prodcutId, serialId }: Delivery): void {
    Logger.all('C2s_sdk_pay_back', mallId, serialId);
    this.network.sendCmdData(CMD.C2s_sdk_pay_back, {
      mall_id: mallId,
      channel: CusNative.platname(),
      userId,
      amount,
      productId: prodcutId,
      serialId,
      amount_code: amountCode,
      deviceId: PlatCore.instance.platform.openid,
    });
  }

  override cnetDealBufferMessage({ cmd, data }: ServerMessage): void {
    if (cmd === CMD.C2s_Rsp_purchase_order) this.feeGoogle?.recvPurchaseOrder(data);
    else if (cmd === CMD.C2s_Rsp_google_pay_back) this.feeGoogle?.recvGooglePayBack(data);
    else if (cmd === CMD.C2s_Rsp_pay_write_off) this.feeGoogle?.recvPayWriteOff(data);
    else if (cmd === CMD.C2s_Rsp_sdk_pay_back) this._recvSdkPayBack(data);
  }

  private _recvSdkPayBack({ result, serialId }: GameMessages['C2s_Rsp_sdk_pay_back']): void {
    Logger.d('C2s_Rsp_sdk_pay_back', result, serialId);
    if (result === 0) this.feeVelmo?.payBack(serialId);
  }
}
