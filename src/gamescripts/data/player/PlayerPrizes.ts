import type { ServerMessage } from '#loading/network/ServerMessage';
import { CMD, type GameMessages } from '#protocol';
import { eEventMapBag } from '../../definitions/EventBagId';
import { eEventMap } from '../../definitions/eEventMap';
import { ItemTypeId } from '../../definitions/farmDefine';
import { MapTool } from '../../definitions/MapTool';
import { NodeMgr } from '../../interface/NodeMgr';
import { gd } from '../DataDrive';
import { isAccepted, videoRefused } from '../isAccepted';
import { OpenRequest } from '../OpenRequest';
import { tellScreens } from '../tellScreens';
import { PlayerRecord } from './PlayerRecord';

/** Something won, in a lottery or a mini-game. */
export interface Prize {
  gid: number;
  count: number;
  /** The player had it already, and got something else in its place. */
  duplicate?: boolean;
}

/** The wheel is paid with diamonds, the television lottery with videos. */
export enum Lottery {
  wheel = 1,
  television = 2,
}

/** A gift of the week's ladder. */
export enum Gift {
  closed = 0,
  ready = 1,
  taken = 2,
}

/** What the player wins: the gifts for the videos of a week, and the prizes of the lotteries. */
export abstract class PlayerPrizes extends PlayerRecord {
  /** The week's videos; `status` has an entry for each gift. */
  WeeklyADInfo: GameMessages['C2s_Rsp_Get_Ad_Weekly'] | null = null;
  /** The gift that was asked for last. */
  temp_privilageRewardID: number | null = null;
  /** Money was won, and the player may still have it increased by a video. */
  isPrizeWaiting = false;
  /** The lottery whose window is open: it shows by itself what was won. */
  watchedLottery: Lottery | undefined;
  private readonly weekly = new OpenRequest();
  private readonly gift = new OpenRequest();
  private readonly draw = new OpenRequest();

  override cnetDealBufferMessage(message: ServerMessage): void {
    super.cnetDealBufferMessage(message);
    const { cmd, data } = message;
    switch (cmd) {
      case CMD.C2s_Rsp_Get_Ad_Weekly:
        this.receiveADWeekly(data);
        break;
      case CMD.C2s_Rsp_Ad_Weekly_reward:
        this.resPrivilegeReward(data);
        break;
      case CMD.C2s_Rsp_Lottery_Start:
        this.receiveLottery(data);
        break;
      case CMD.C2s_Rsp_Lottery_Confirm:
        // After a video that doesn't count the player may still claim. Any other refusal: it was claimed already.
        if (!isAccepted(data.result) && data.result === videoRefused) break;
        this.isPrizeWaiting = false;
        tellScreens(eEventMapBag.GetDrawRefrash, { info: data.reward });
    }
  }

  // Gifts for the week's videos

  /** Several countdowns may ask at the same moment, and again in every second until the new week has come. */
  sendGetADWeekly(): void {
    this.weekly.begin(() => this.network.sendCmdData(CMD.C2s_Get_Ad_Weekly));
  }

  receiveADWeekly(record: GameMessages['C2s_Rsp_Get_Ad_Weekly']): void {
    this.weekly.answered();
    this.WeeklyADInfo = record;
    tellScreens(eEventMapBag.UpdataWeeklyData);
    tellScreens(eEventMapBag.FreshPrivilageRed);
  }

  private get gifts(): Gift[] {
    return this.WeeklyADInfo?.status ?? [];
  }

  /** The first gift to take, or else the next one to earn. */
  GetPrivilegeRewardIndex(): number {
    const ready = this.gifts.indexOf(Gift.ready);
    return ready < 0 ? this.getCanGetPrivilage() : ready;
  }

  /** The next gift to earn; behind the last one when all are earned. */
  getCanGetPrivilage(): number {
    const closed = this.gifts.indexOf(Gift.closed);
    return closed < 0 ? this.gifts.length : closed;
  }

  /** How many gifts there are to take. */
  CanGetPrivilegeReward(): number {
    return this.gifts.filter((gift) => gift === Gift.ready).length;
  }

  /** What is in a gift: pairs of item id and amount. */
  getProvilegeGift(id: number): number[][] {
    return MapTool.getMatrixArr(gd.config.kobuGift[id]?.reward) ?? [];
  }

  getSortKobuGift(): number[] {
    return Object.keys(gd.config.kobuGift).map(Number);
  }

  /** One at a time: the answer doesn't say for which gift it is. */
  sendGetPrivilegeReward(id: number): void {
    this.gift.begin(() => {
      this.temp_privilageRewardID = id;
      this.network.sendCmdData(CMD.C2s_Ad_Weekly_reward, { id });
    });
  }

  resPrivilegeReward({ result, status }: GameMessages['C2s_Rsp_Ad_Weekly_reward']): void {
    this.gift.answered();
    if (result === 0 && this.WeeklyADInfo) this.WeeklyADInfo.status = status;
    tellScreens(eEventMapBag.FreshPrivilageRed);
    tellScreens(eEventMapBag.RSPPrivilegeAward, { msg: result, id: this.temp_privilageRewardID });
  }

  // Lotteries

  /** Whether the television gives five draws for one video. */
  canLotteryFive(): boolean {
    return (this.WeeklyADInfo?.lottery5_times ?? 0) > 0;
  }

  /** A draw is under way: the next one has to wait for its answer. */
  get isDrawing(): boolean {
    return this.draw.isOpen;
  }

  sendLotteryStart(type: number = Lottery.wheel, mul = 1): void {
    const trans_id = gd.updata.rewardVideoTransId;
    this.draw.begin(() => this.network.sendCmdData(CMD.C2s_Lottery_Start, { type, mul, trans_id }));
  }

  /** The player takes the money that was won, or with `ad_plus` more of it for a video. */
  sendLotteryConfirm(ad_plus = true): void {
    const trans_id = gd.updata.rewardVideoTransId;
    this.network.sendCmdData(CMD.C2s_Lottery_Confirm, { ad_plus, trans_id });
  }

  /** Nobody decides on the money any more: it is taken as it is. If the line loses that, the server pays by itself. */
  leavePrize(): void {
    if (!this.isPrizeWaiting) return;
    this.isPrizeWaiting = false;
    this.sendLotteryConfirm(false);
  }

  private receiveLottery(answer: GameMessages['C2s_Rsp_Lottery_Start']): void {
    const { result, type, reward, daily_time, lottery5_times, lottery5_used_times } = answer;
    this.draw.answered();
    if (!isAccepted(result)) return;
    this.dealLotteryRewards(reward);
    if (type === Lottery.television) {
      if (daily_time) {
        gd.room.records.updateDailyInfo(daily_time);
        gd.room.records.updateweeklyInfo(daily_time);
      }
      if (this.WeeklyADInfo) Object.assign(this.WeeklyADInfo, { lottery5_times, lottery5_used_times });
    }
    this.isPrizeWaiting = answer.need_confirm;
    if (!this.isPrizeWaiting) tellScreens(eEventMapBag.GetDrawRefrash, { info: reward });
    gd.trackEvent.wheelReward(type, reward);
    this.emitCenterEvent(eEventMap.LotteryOverResult, { type, msg: result, reward });
    if (type !== this.watchedLottery) NodeMgr.instance.secondMutex.showPrizes(reward);
  }

  dealLotteryRewards(prizes: readonly Prize[]): void {
    for (const prize of prizes) this.dealLotteryResult(prize);
  }

  /** A menu can be cooked from now on; everything else comes with the server's totals. */
  dealLotteryResult({ gid, duplicate }: Prize): void {
    if (duplicate || gd.config.item[gid]?.type !== ItemTypeId.menu) return;
    const { menus } = gd.room;
    menus.unlockMenuFromServ(gid);
    menus.UpdataMenuMap(gid);
    menus.trackMenu(gid);
  }
}
