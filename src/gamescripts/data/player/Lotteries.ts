import { gd } from '#game/data/DataDrive';
import { isAccepted, videoRefused } from '#game/data/isAccepted';
import { ModelPart } from '#game/data/ModelPart';
import { OpenRequest } from '#game/data/OpenRequest';
import { tellScreens } from '#game/data/tellScreens';
import { eEventMapBag } from '#game/definitions/EventBagId';
import { eEventMap } from '#game/definitions/eEventMap';
import { ItemTypeId } from '#game/definitions/farmDefine';
import { NodeMgr } from '#game/interface/NodeMgr';
import { CMD, type GameMessages } from '#protocol';
import type { WeeklyGifts } from './WeeklyGifts';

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

/** The player's draws, and what becomes of the prizes. */
export class Lotteries extends ModelPart {
  /** Money was won, and the player may still have it increased by a video. */
  isPrizeWaiting = false;
  /** The lottery whose window is open: it shows by itself what was won. */
  watchedLottery: Lottery | undefined;
  private readonly draw = new OpenRequest();

  /** The week's record says how many times the television gives five draws. */
  constructor(private readonly weekly: Pick<WeeklyGifts, 'WeeklyADInfo'>) {
    super();
  }

  /** Whether the television gives five draws for one video. */
  canLotteryFive(): boolean {
    return (this.weekly.WeeklyADInfo?.lottery5_times ?? 0) > 0;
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

  receiveLottery(answer: GameMessages['C2s_Rsp_Lottery_Start']): void {
    const { result, type, reward, daily_time, lottery5_times, lottery5_used_times } = answer;
    this.draw.answered();
    if (!isAccepted(result)) return;
    this.dealLotteryRewards(reward);
    if (type === Lottery.television) {
      if (daily_time) {
        gd.room.records.updateDailyInfo(daily_time);
        gd.room.records.updateweeklyInfo(daily_time);
      }
      if (this.weekly.WeeklyADInfo)
        Object.assign(this.weekly.WeeklyADInfo, { lottery5_times, lottery5_used_times });
    }
    this.isPrizeWaiting = answer.need_confirm;
    if (!this.isPrizeWaiting) tellScreens(eEventMapBag.GetDrawRefrash, { info: reward });
    gd.trackEvent.wheelReward(type, reward);
    this.emitCenterEvent(eEventMap.LotteryOverResult, { type, msg: result, reward });
    if (type !== this.watchedLottery) NodeMgr.instance.secondMutex.showPrizes(reward);
  }

  receiveConfirm({ result, reward }: GameMessages['C2s_Rsp_Lottery_Confirm']): void {
    // After a video that doesn't count the player may still claim. Any other refusal: it was claimed already.
    if (!isAccepted(result) && result === videoRefused) return;
    this.isPrizeWaiting = false;
    tellScreens(eEventMapBag.GetDrawRefrash, { info: reward });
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
