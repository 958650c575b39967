import { CusNative } from '#cfw/CusNative';
import { gd } from '#game/data/DataDrive';
import { RecordsBase } from '#game/data/RecordsBase';
import { tellScreens } from '#game/data/tellScreens';
import { eEventMapBag } from '#game/definitions/EventBagId';
import { eActivityState, eActivityType } from '#game/definitions/eActivityType';
import { MapTool } from '#game/definitions/MapTool';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { PlatCore } from '#platform/PlatCore';
import { type ActExchange, type Activity, CMD, type GameMessages, type Goods } from '#protocol';
import { KobuMoney } from './KobuMoney';
import { SevenSign } from './SevenSign';

/** `type` of an activity that needs payments, and of one that trades goods. */
const paid = 2;
const exchange = 11;

/** `location` of an activity. */
const Market = { mainland: 1, abroad: 2 };

/** `op` of an activity's news. */
const removed = 1;

const { GuoQing, SEVEN_SIGN, FIRST_RECHARGE_T, AD_GIFT_PCAK, AD_GIFT_PCAKT, Vip } = eActivityType;

/** They spare the player videos: of no use to those who are VIP for good. */
const sparingVideos: readonly eActivityType[] = [AD_GIFT_PCAK, AD_GIFT_PCAKT, Vip];

/** What the server offers for a time: packs, the seven-day sign-in, the holiday exchange, and the gift of money. */
export class ActivityData extends RecordsBase {
  readonly sevenSign = new SevenSign(this);
  readonly kobuMoney = new KobuMoney(this);

  /** By their kind. */
  _m_activityList: Partial<Record<number, Activity>> = {};
  /** What can be exchanged, by kind of activity. */
  exchangItems: Partial<Record<number, ActExchange[]>> = {};
  /** The kinds that the activity centre lists, in its order. */
  readonly ActivityItemTypes: readonly eActivityType[] = [
    FIRST_RECHARGE_T,
    eActivityType.BIG_GIFT_PACK,
    AD_GIFT_PCAK,
    AD_GIFT_PCAKT,
    eActivityType.STORE,
    GuoQing,
    Vip,
  ];
  _firstRechargeData: GameMessages['C2s_Rsp_Get_Activity_fc'] | null = null;

  get sTime(): number {
    return this.network.serverTime;
  }

  override cnetDealBufferMessage({ cmd, data }: ServerMessage): void {
    switch (cmd) {
      case CMD.C2s_Rsp_Get_activity_list:
        for (const activity of data.list) this.keep(activity);
        tellScreens(eEventMapBag.FreshActivity);
        tellScreens(eEventMapBag.FreshActivityLimit);
        break;
      case CMD.S2c_Activity_state_update:
        if (data.activity) this.change(data.op, data.activity);
        break;
      case CMD.C2s_Rsp_Exchange_activity_item:
        if (data.result === 0) this.exchanged(data);
        break;
      case CMD.C2s_Rsp_Seven_sign_data:
        this.sevenSign.receiveSign(data);
        break;
      case CMD.C2s_Rsp_Seven_sign:
        this.sevenSign.signed(data);
        break;
      case CMD.C2s_Rsp_Get_Activity_fc:
        this._firstRechargeData = data;
        tellScreens(eEventMapBag.FreshFirstRecharge);
        break;
      case CMD.C2s_Rsp_Kobu_money_info:
        this.kobuMoney.receiveInfo(data);
        break;
      case CMD.C2s_Rsp_Reward_kobu_money:
        this.kobuMoney.receiveGift(data);
    }
  }

  // The activities

  get m_activityList(): Partial<Record<number, Activity>> {
    return this._m_activityList;
  }

  sendGetActivityList(): void {
    this.network.sendCmdData(CMD.C2s_Get_activity_list);
  }

  private keep(activity: Activity): void {
    this._m_activityList[activity.subtype] = activity;
    if (activity.type === exchange) this.exchangItems[activity.subtype] = activity.exchange;
  }

  private change(op: number, activity: Activity): void {
    if (op === removed) delete this._m_activityList[activity.subtype];
    else this.keep(activity);
    tellScreens(eEventMapBag.FreshActivity);
  }

  /** Whether an activity is for this build's market. */
  NativeMate(location: number): boolean {
    const own = CusNative.isMainland() ? Market.mainland : Market.abroad;
    return PlatCore.instance.platform.debugPay || location === own;
  }

  isActivityTimeOut(kind: eActivityType): boolean {
    const activity = this._m_activityList[kind];
    if (!activity) return true;
    const { type, begintime, endtime, excStart, excEnd } = activity;
    const isExchange = type === exchange;
    const start = isExchange ? Math.min(excStart, begintime) : begintime;
    const end = isExchange ? Math.max(excEnd, endtime) : endtime || Number.POSITIVE_INFINITY;
    return this.sTime < start || this.sTime >= end;
  }

  getActivityState(type: eActivityType): eActivityState {
    const activity = this._m_activityList[type];
    if (!activity?.enable) return eActivityState.sever_close;
    if (activity.type === paid && !gd.player.isSuportPay) return eActivityState.not_suport_pay;
    if (!this.NativeMate(activity.location)) return eActivityState.native_different;
    if (this.isActivityTimeOut(type)) return eActivityState.time_out;
    return activity.complete ? eActivityState.complete : eActivityState.normal;
  }

  showActivity(type: eActivityType): boolean {
    return this.getActivityState(type) === eActivityState.normal;
  }

  /** Whether the activity centre has it for this player. */
  isListed(type: eActivityType): boolean {
    const isOfUse = gd.player.vipEndTimer >= 0 || !sparingVideos.includes(type);
    return isOfUse && this.showActivity(type);
  }

  getShowActivityNum(): number {
    return this.ActivityItemTypes.filter((type) => this.isListed(type)).length;
  }

  isSevenSignEnable(): boolean {
    return this._m_activityList[SEVEN_SIGN]?.enable === 1;
  }

  // The holiday exchange

  sendExchangeActivity(id: number, subtype: eActivityType, mul = 1): void {
    this.network.sendCmdData(CMD.C2s_Exchange_activity_item, { id, subtype, mul });
  }

  private exchanged({ subtype, exchange, goods }: GameMessages['C2s_Rsp_Exchange_activity_item']): void {
    this.updataExchangeItems(subtype, exchange);
    this.updataExchangeReward(goods);
    tellScreens(eEventMapBag.FreshActivityLimit);
  }

  updataExchangeItems(type: eActivityType, offers: ActExchange[]): void {
    this.exchangItems[type] = offers;
    const activity = this._m_activityList[type];
    if (activity) activity.exchange = offers;
  }

  /** Decorations that were received can be put up. */
  updataExchangeReward(goods: readonly Goods[]): void {
    for (const { id } of goods) gd.room.tableCave.decorations.updataDecorateItem(id);
  }

  /** Whether the player can afford an offer of the holiday exchange. */
  canExchangeGQ(): boolean {
    if (this.isActivityTimeOut(GuoQing)) return false;
    return this._m_activityList[GuoQing]!.exchange.some(({ itemId, available }) => {
      const price = MapTool.strToGood(gd.config.getAct_excItem(itemId)?.dropItemId);
      return available > 0 && !!price && gd.bag.getItemNum(price.id) >= price.num;
    });
  }

  // The first recharge

  get firstRechargeData(): GameMessages['C2s_Rsp_Get_Activity_fc'] | null {
    return this._firstRechargeData;
  }

  sendGetFirstReCharge(): void {
    this.askFor(CMD.C2s_Get_Activity_fc);
  }

  // What this build offers

  /** Ad tickets in place of videos. */
  get isSuportAdTick(): boolean {
    return PlatCore.instance.platform.isSuportPay();
  }

  /** A video for full popularity. */
  get isSuportAbroadAd(): boolean {
    const { platform } = PlatCore.instance;
    const isAbroad =
      platform.isTapTapGoogle() ||
      platform.isGooglePlay() ||
      platform.isQembGoogle() ||
      platform.isTarko() ||
      platform.isVelmo();
    return !isAbroad && !platform.isSuportPay();
  }

  /** Whether there is a video for the television's draws. */
  get hasTelevisionVideos(): boolean {
    const { platform } = PlatCore.instance;
    return !platform.isWechat() && !platform.isPreview();
  }

  /** The lottery of the television. */
  get isSuportVedioLottery(): boolean {
    return this.kobuMoney.isSuportKobuMoney;
  }
}
