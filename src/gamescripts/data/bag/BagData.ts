import { i18nMgr } from '#cfw/i18nMgr';
import { GlobalMgr } from '#globals/GlobalMgr';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { CMD, type GameMessages, type Goods } from '#protocol';
import { eEventMapBag } from '../../definitions/EventBagId';
import { eEventMap } from '../../definitions/eEventMap';
import { AdCallBackType } from '../../definitions/farmDefine/counters';
import { spItemId } from '../../definitions/farmDefine/items';
import { NodeMgr } from '../../interface/NodeMgr';
import { gd } from '../DataDrive';
import { OpenRequest } from '../OpenRequest';
import { tellScreens } from '../tellScreens';
import { BagResearch } from './BagResearch';

const { ITEM_AdTicket } = spItemId;

/** The player's bag, on top of its goods, seeds and recipes, each in a class of its own. Each login has a new one. */
export class BagData extends BagResearch {
  /** Pays for the video that a ticket or the VIP time stands in for. */
  rewardVideoSuccessCallback: ((watched: boolean) => void) | null = null;
  ticketAdScene: string | null = null;
  private ticketRefused: (() => void) | undefined;
  private readonly ticket = new OpenRequest();

  override cnetDealBufferMessage(message: ServerMessage): void {
    super.cnetDealBufferMessage(message);
    const { cmd, data } = message;
    switch (cmd) {
      case CMD.C2s_Rsp_Get_bag_info:
        this.receiveBag(data.bag_info);
        break;
      case CMD.S2c_Sync_goods:
        this.receiveTotals(data.goods_list);
        break;
      case CMD.C2s_Rsp_Use_goods:
        this.receiveUse(data);
        break;
      case CMD.C2s_Rsp_Use_gift_code:
        this.receiveGiftCode(data);
    }
  }

  // Goods

  sendGetBagInfo(): void {
    this.network.sendCmdData(CMD.C2s_Get_bag_info);
  }

  private receiveBag(goods: Goods[]): void {
    this.clearMaps();
    this._bagData = goods;
    this.setItems(goods);
    const { gold, diamond, stars } = gd.player;
    const { propChefhatCount, propSunCount, propWaterCount, propDrumstickCount } = this;
    const props = [propChefhatCount, propSunCount, propWaterCount, propDrumstickCount];
    gd.trackEvent.initinfo([gold, diamond, ...props, this.propAdFreeCount, this.propHammerCount, stars]);
    tellScreens(eEventMapBag.FreshBagMax);
  }

  private receiveTotals(goods: readonly Goods[]): void {
    for (const good of goods) {
      const held = this.getItemVOById(good.id);
      if (good.num === 0) this.delItem(held);
      else if (held) held.data = good;
      else this.setItems([good]);
    }
    gd.player.setCurrency(goods);
    this.emitCenterEvent(eEventMap.useGoodsFreshUI);
    tellScreens(eEventMapBag.FreshBagMax);
  }

  sendUseGoods(id: number, num: number): void {
    this.network.sendCmdData(CMD.C2s_Use_goods, { good: { id, num } });
  }

  private receiveUse({ result, id, trans_id }: GameMessages['C2s_Rsp_Use_goods']): void {
    this.emitCenterEvent(eEventMap.useGoodsFreshUI);
    gd.updata.rewardVideoTransId = trans_id;
    if (id !== ITEM_AdTicket) return;
    if (result === 0) {
      this.runAdTickCallBack(AdCallBackType.adTicket);
      return;
    }
    this.ticket.answered();
    this.rewardVideoSuccessCallback = null;
    NodeMgr.instance.showRewardVideoPlayFaild();
    this.ticketRefused?.();
  }

  /** For testers. */
  test_addItem(id: number, count?: number): void {
    gd.debug.test_addItem(id, count);
  }

  // Rewards without a video

  /** An ad ticket is on its way to the server. */
  get inUseTicket(): boolean {
    return this.ticket.isOpen;
  }

  /**
   * Spends tickets in place of the scene's video, if the player has enough of them. `pay` follows when the server agrees,
   * else `refused`.
   */
  checkUseAdTicket(scene: string, pay: (watched: boolean) => void, refused?: () => void): boolean {
    if (!gd.activity.isSuportAdTick && !gd.player.checkVip()) return false;
    this.rewardVideoSuccessCallback = pay;
    this.ticketRefused = refused;
    this.ticketAdScene = scene;
    const price = gd.config.videoControl[scene]?.adVoucher ?? 1;
    if (this.propAdFreeCount < price) return false;
    this.ticket.begin(() => this.sendUseGoods(ITEM_AdTicket, price));
    return true;
  }

  /** VIPs needn't watch the scene's video. */
  runVip(scene: string, pay: (watched: boolean) => void): void {
    this.rewardVideoSuccessCallback = pay;
    this.ticketAdScene = scene;
    this.runAdTickCallBack(AdCallBackType.vip);
  }

  runAdTickCallBack(kind: AdCallBackType): void {
    const pay = this.rewardVideoSuccessCallback;
    const scene = this.ticketAdScene ?? '';
    this.ticket.answered();
    this.rewardVideoSuccessCallback = null;
    this.ticketAdScene = null;
    gd.updata.sceneWatched(scene);
    pay?.(true);
    GlobalMgr.showToast(i18nMgr.getCfgTxt('adGain0016'));
    if (kind === AdCallBackType.adTicket) gd.trackEvent.adCoupons(scene);
    gd.updata.scenePaid(scene);
  }

  // Gift codes

  sendExchangeCode(code: string): void {
    this.network.sendCmdData(CMD.C2s_Use_gift_code, { code });
  }

  private receiveGiftCode(answer: GameMessages['C2s_Rsp_Use_gift_code']): void {
    const { result, code, mul_type, rewards, msg } = answer;
    const isGiven = result === 0;
    if (isGiven) gd.trackEvent.exchangeCode(code, mul_type, rewards, '使用成功', 1);
    else gd.trackEvent.exchangeCode(code, mul_type, [], msg, 0);
    tellScreens(eEventMapBag.ResExchangeCode, { res: result, goods: isGiven ? rewards : null });
  }
}
