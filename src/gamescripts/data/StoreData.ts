import { eEventMapBag } from '#game/definitions/EventBagId';
import { eActivityType } from '#game/definitions/eActivityType';
import { eEventMap } from '#game/definitions/eEventMap';
import { GameMacro } from '#game/definitions/GameMacro';
import { PublicTool } from '#game/interface/PublicTool';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { CMD, type GameMessages, type Mall_Data } from '#protocol';
import { gd } from './DataDrive';
import { isAccepted, videoRefused } from './isAccepted';
import { OpenRequest } from './OpenRequest';
import { RecordsBase } from './RecordsBase';
import { tellScreens } from './tellScreens';

/** The groups of the store's rows, by their `name`. */
export enum _storeType {
  Buy_zs = '竹笋',
  Buy_zz = '竹子',
  Buy_fs = '粉刷',
  AD_zs = '竹笋视频',
  Exchange_zz = '竹笋兑换竹子',
  Buy_ggj = '广告跳过券',
  Buy_csm = '厨师帽',
  Buy_yg = '阳光',
  Buy_lz = '露珠',
  Buy_gb = '鼓棒',
  Buy_xmc = '小木锤',
  Buy_Vip = 'vip',
  Buy_Ad = 'adPackage',
}

/** Row ids by group. */
type Groups = Partial<Record<string, number[]>>;

/** `type` of the store's rows. */
const Tab = { currencies: 1, goods: 2 };

/** Buying them changes the record of the first recharge. */
const firstPacks: number[] = [eActivityType.FIRST_RECHARGE, eActivityType.FIRST_RECHARGE_T];

/** What the store sells, and the goods that cost a video: each can be had once a day, one after the other. */
export class StoreData extends RecordsBase {
  /** The goods for videos, by their row. */
  mall_data_map: Partial<Record<number, Mall_Data>> = {};
  /** The one of them that comes next; 0 when today's are gone. */
  mall_index = 0;
  /** For how many seconds it has been the next one. */
  online_time = 0;
  /** One of them was asked for. The answers don't say which purchase they are for. */
  private readonly videoGood = new OpenRequest();
  currency_Arr: Groups | undefined;
  good_Arr: Groups | undefined;

  constructor() {
    super();
    this.enableSUpdate = true;
    this.bindDefaultEvents();
  }

  // Rows that this build sells

  initStoreData(): void {
    this.getCurrencyData();
    this.getGoodData();
  }

  getCurrencyData(): Groups {
    this.currency_Arr ??= groupsOf(Tab.currencies);
    return this.currency_Arr;
  }

  getGoodData(): Groups {
    this.good_Arr ??= groupsOf(Tab.goods);
    return this.good_Arr;
  }

  /** The rows that give an item for money. */
  getPayByType(itemId: number): number[] {
    return soldRows()
      .filter(
        ({ goods, currencytype }) => goods === itemId && currencytype === GameMacro.StoreCurrencyType.Dollar,
      )
      .map(({ id }) => id);
  }

  // Goods for videos

  sendGetMailData(): void {
    this.askFor(CMD.C2s_Mall_data);
  }

  /** Seconds until the next one can be had; -1 when there is none. */
  getTime(): number {
    if (!this.mall_index) return -1;
    const pause = gd.config.store[this.mall_index]!.time;
    const last = this.mall_data_map[this.mall_index - 1];
    const passed = last ? this.network.serverTime - last.last_buy_time : this.online_time;
    // After a video our clock may be behind the server's.
    return Math.max(0, pause - Math.max(0, passed));
  }

  /** While the store sells for money, it gives nothing for videos. */
  iscanGet(): boolean {
    return this.getTime() === 0 && !this.videoGood.isOpen && !gd.activity.showActivity(eActivityType.STORE);
  }

  override scheduleUpdate(): void {
    if (!this.mall_index) return;
    this.online_time += 1;
    tellScreens(eEventMapBag.FreshStoreBtnRed);
  }

  private receiveMall(records: readonly Mall_Data[]): void {
    this.mall_data_map = Object.fromEntries(records.map((record) => [record.id, record]));
    // Ids as keys are always in their order.
    const next = Object.values(this.mall_data_map).find(
      (record) => record!.today_available > record!.today_buyc,
    );
    this.setNext(next?.id ?? 0);
    tellScreens(eEventMapBag.FreshStoreItem);
    tellScreens(eEventMapBag.FreshStoreBtnRed);
  }

  private setNext(id: number): void {
    if (id === this.mall_index) return;
    this.mall_index = id;
    this.online_time = 0;
  }

  // Buying

  sendBuy(mall_id: number): void {
    const send = (): void =>
      this.network.sendCmdData(CMD.C2s_Store_buy, { mall_id, trans_id: gd.updata.rewardVideoTransId });
    if (!(mall_id in this.mall_data_map)) {
      send();
      return;
    }
    this.videoGood.begin(send);
    tellScreens(eEventMapBag.FreshStoreItem);
  }

  override cnetDealBufferMessage({ cmd, data }: ServerMessage): void {
    if (cmd === CMD.C2s_Rsp_Mall_data) this.receiveMall(data.data);
    else if (cmd === CMD.C2s_Rsp_Store_buy) this.bought(data);
    else if (cmd === CMD.S2c_Sync_store_back) this.delivered(data);
  }

  private bought({ result, good, vip_ad_free, msg }: GameMessages['C2s_Rsp_Store_buy']): void {
    const isForVideo = this.videoGood.isOpen;
    this.videoGood.answered();
    if (isAccepted(result)) {
      tellScreens(eEventMapBag.FreshStoreRes, { data: good });
      if (isForVideo) {
        this.setNext(0);
        this.sendGetMailData();
      }
      if (vip_ad_free) gd.player.updataVipEndTime(vip_ad_free);
    } else if (result !== videoRefused) {
      tellScreens(eEventMapBag.FreshStoreRes);
      PublicTool.showStoreTips(msg);
    }
  }

  /** Something that was paid with money has come. */
  private delivered({ result, mall_id, good, vip_ad_free, msg }: GameMessages['S2c_Sync_store_back']): void {
    if (result !== 0) {
      PublicTool.showStoreTips(msg);
      return;
    }
    if (firstPacks.includes(mall_id)) gd.activity.sendGetFirstReCharge();
    if (vip_ad_free) gd.player.updataVipEndTime(vip_ad_free);
    const paid = { good, mail_id: mall_id, isShown: false };
    this.emitCenterEvent(eEventMap.StorePayFresh, paid);
    if (!paid.isShown) PublicTool.showRewardsTips(good);
  }
}

const soldRows = () =>
  Object.values(gd.config.store).filter(({ versionControl }) => GameMacro.isShowDailyTask(versionControl));

function groupsOf(tab: number): Groups {
  const groups: Groups = {};
  for (const { id, type, name } of soldRows()) {
    if (type === tab) groups[name] = [...(groups[name] ?? []), id];
  }
  return groups;
}
