/*
 * Collects what a day offers besides the main tasks, by way of the player's from and withVideo,
 * which let time pass and note the gain. Regular calls take after each minute of play, so each
 * step first looks whether there is something to claim. watchVideos comes after it, and just for
 * players whose habits include videos.
 */
import { gd } from '#game/data/DataDrive';
import { Lottery } from '#game/data/player/Lotteries';
import { eCurrencyId } from '#game/definitions/eCurrencyId';
import { mainTaskItemState } from '#game/definitions/farmDefine';
import { kobuMoneyState } from '#game/definitions/farmDefine/functions';
import { Counter } from '#server/rules/counters';
import type { Career } from './Career';

const { TASK_STATUS_COMPLETE } = mainTaskItemState;

/** How the sign-in marks a day that wasn't signed yet. */
const openDay = 1;

/** With its reward the day's tasks open. */
const lastOfTutorial = 1010054;

/** What each day has for a player who comes. */
export class Gifts {
  constructor(private readonly player: Career) {}

  take(): void {
    if (gd.task.main.checkTaskRecved(lastOfTutorial)) this.claimDay();
    this.signIn();
    this.trade();
    this.emptyJar();
  }

  private claimDay(): void {
    const { daily } = gd.task;
    for (const { id, status } of daily.getTaskList()) {
      if (status === TASK_STATUS_COMPLETE)
        this.player.from('daily tasks', () => daily.sendDailyTaskReward(id, null, false));
    }
    // Chests use the same request without a task id, but with their number, which counts from 1:
    // index 0 is chest 1.
    for (const [index, status] of daily.m_progressStatus.entries()) {
      if (status === TASK_STATUS_COMPLETE)
        this.player.withVideo('daily chests', (withVideo) =>
          daily.sendDailyTaskReward(null, index + 1, withVideo),
        );
    }
  }

  private signIn(): void {
    const { sevenSign } = gd.activity;
    const { status = [], day = 0 } = sevenSign.sevensignData ?? {};
    // Days count from 1: on day 3 the mark is status[2]. Without data day is 0, status[-1] is
    // undefined, and nothing is signed.
    if (gd.player.stars < gd.config.gameConfig.signLimit || status[day - 1] !== openDay) return;
    this.player.withVideo('sign-in', (withVideo) => sevenSign.sendSign(withVideo));
  }

  /** Gives the trader ingredients for diamonds. */
  private trade(): void {
    const { trade } = gd.room;
    for (const { id, items_get } of trade.getNeedRenderTrader()?.goods ?? []) {
      const brings = items_get.some((good) => good.id === eCurrencyId.Diamond);
      if (brings && trade.checkBuyTradeItem(id, false).res)
        this.player.from('trader', () => trade.sendBuyTradeItem(id));
    }
  }

  private emptyJar(): void {
    const { records } = gd.room;
    if (records.offLineReward > 0)
      this.player.withVideo('lucky cat', (withVideo) => records.getOfflineReward(withVideo));
  }

  /** What is there only for videos: the gift of money, the store's diamonds, the television and the week's ladder. */
  watchVideos(): void {
    const { activity, player, store } = gd;
    if (activity.kobuMoney.kobuMoneyState === kobuMoneyState.hint)
      this.watchFor('money gift', () => activity.kobuMoney.getKobuMoneyReward());
    if (store.mall_index && store.iscanGet()) this.watchFor('store', () => store.sendBuy(store.mall_index));
    this.watchTelevision();
    const { weekly } = player;
    if (weekly.CanGetPrivilegeReward() > 0) {
      const next = weekly.getSortKobuGift()[weekly.GetPrivilegeRewardIndex()]!;
      this.player.from("week's ladder", () => weekly.sendGetPrivilegeReward(next));
    }
  }

  private watchTelevision(): void {
    const { lotteries } = gd.player;
    const counter = gd.room.records.getDailyById(Counter.televisionDraws);
    // One draw while the daily counter has some left, else five at once if that is possible. With
    // 0 it ends before a video is watched.
    const draws = counter?.available ? 1 : lotteries.canLotteryFive() ? 5 : 0;
    if (draws === 0) return;
    this.watchFor('television', () => lotteries.sendLotteryStart(Lottery.television, draws));
    // from has settled by now, so the draw is answered and shows whether a prize waits. Confirming
    // it takes a second video.
    if (lotteries.isPrizeWaiting) this.watchFor('television', () => lotteries.sendLotteryConfirm(true));
  }

  /**
   * Doesn't ask the habits as withVideo does; the caller has. With 15 seconds of video and 3 for
   * the claim, 18 pass before the request.
   */
  private watchFor(source: string, claim: () => void): void {
    this.player.watchVideo();
    this.player.from(source, claim);
  }
}
