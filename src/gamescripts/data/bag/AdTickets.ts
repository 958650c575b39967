import { i18nMgr } from '#cfw/i18nMgr';
import { gd } from '#game/data/DataDrive';
import { OpenRequest } from '#game/data/OpenRequest';
import { spItemId } from '#game/definitions/farmDefine';
import { AdCallBackType } from '#game/definitions/farmDefine/counters';
import { NodeMgr } from '#game/interface/NodeMgr';
import { GlobalMgr } from '#globals/GlobalMgr';
import type { BagData } from './BagData';

/** Rewards without a video: ad tickets stand in for it, or the VIP time does. */
export class AdTickets {
  /** Pays for the video that a ticket or the VIP time stands in for. */
  rewardVideoSuccessCallback: ((watched: boolean) => void) | null = null;
  ticketAdScene: string | null = null;
  private ticketRefused: (() => void) | undefined;
  private readonly ticket = new OpenRequest();

  constructor(private readonly bag: Pick<BagData, 'propAdFreeCount' | 'sendUseGoods'>) {}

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
    if (this.bag.propAdFreeCount < price) return false;
    this.ticket.begin(() => this.bag.sendUseGoods(spItemId.ITEM_AdTicket, price));
    return true;
  }

  /** The server's answer to a ticket. */
  receiveTicket(isAccepted: boolean): void {
    if (isAccepted) {
      this.runAdTickCallBack(AdCallBackType.adTicket);
      return;
    }
    this.ticket.answered();
    this.rewardVideoSuccessCallback = null;
    NodeMgr.instance.showRewardVideoPlayFaild();
    this.ticketRefused?.();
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
}
