/*
 * Holds what the server reports about the restaurant and passes it on to screens, events and
 * tracking. Requests change nothing here; the answer does, when it arrives in its own method, and
 * a refused one leaves the records as they were. Which functions are open is worked out here
 * instead, from a list of star limits and the player's stars: dealFunc sets them anew with each
 * list, and checkFuncDynamicOpen opens more as stars come in.
 */
import { LocalMgr } from '#cfw/LocalMgr';
import { Logger } from '#cfw/Logger';
import { gd } from '#game/data/DataDrive';
import { isAccepted } from '#game/data/isAccepted';
import { ModelPart } from '#game/data/ModelPart';
import { tellScreens } from '#game/data/tellScreens';
import { eEventMapBag } from '#game/definitions/EventBagId';
import { eCurrencyId } from '#game/definitions/eCurrencyId';
import { eEventMap } from '#game/definitions/eEventMap';
import { EGuestState, funcKeyEnum } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { PublicTool } from '#game/interface/PublicTool';
import type { Trade } from '#game/restaurant/trade/Trade';
import { CMD, type DailyTimes, type GameMessages, type Ledger, type MutualaidData } from '#protocol';

/** The server's records of the restaurant: counters, open functions, guests met, the books and the piggy bank. */
export class Records extends ModelPart {
  /** What the player may still do today and this week. */
  dailyData: DailyTimes[] = [];
  weeklyData: DailyTimes[] = [];
  todayAccountData: Ledger | null = null;
  yesterdayAccountData: Ledger | null = null;
  /** Functions by their keys: the stars that open them, and whether they are open. */
  funcSet: Record<string, number> = {};
  readonly funcState = new Map<string, boolean>();
  /** Guests by their kind, once they have been met. */
  readonly unlockGuests = new Map<number, EGuestState>();
  /** Gold that the restaurant earned while the player was away. */
  offLineReward = 0;
  buffetHelpAward: MutualaidData | null = null;

  constructor(private readonly trade: Trade) {
    super();
  }

  /** What may be done each day may be done again. */
  askForNewDay(): void {
    // The new counters arrive in receiveCounters; until then the old ones stay.
    this.network.sendCmdData(CMD.C2s_Get_daily_times);
    gd.activity.kobuMoney.kobuMoneyInit();
  }

  // Counters

  receiveCounters({ daily_times, weekly_times }: GameMessages['C2s_Rsp_Get_daily_times']): void {
    this.dailyData = daily_times;
    this.weeklyData = weekly_times;
  }

  getDailyById(id: number): DailyTimes | undefined {
    return this.dailyData.find((counter) => counter.id === id);
  }
  getweeklyById(id: number): DailyTimes | undefined {
    return this.weeklyData.find((counter) => counter.id === id);
  }

  updateDailyInfo(counter: DailyTimes): void {
    this.dailyData = replaced(this.dailyData, counter);
  }
  updateweeklyInfo(counter: DailyTimes): void {
    this.weeklyData = replaced(this.weeklyData, counter);
  }

  // Functions that open with the player's stars, and stay open

  /** Takes the server's list, a JSON text; one that is empty or can't be read keeps the last. */
  dealFunc(text: string): void {
    const { match3GameLimit, merge2GameLimit } = gd.config.gameConfig;
    // The two limits from the config come last and so win over the same keys in the server's list.
    this.funcSet = {
      ...(readFunctions(text) ?? this.funcSet),
      [funcKeyEnum.match3]: match3GameLimit,
      [funcKeyEnum.merge2]: merge2GameLimit,
    };
    // The state is worked out from scratch, so a raised limit can close a function: at 2 stars a
    // limit of 2 is open, a limit of 3 is not.
    for (const [key, stars] of Object.entries(this.funcSet)) {
      this.funcState.set(key, gd.player.stars >= stars);
    }
    gd.activity.kobuMoney.kobuMoneyInit();
    // Asked with each list as long as the trader is open, even if it was open before.
    if (this.checkFuncOpenByKey(funcKeyEnum.trader)) this.trade.sendGetTraderInfo();
  }

  checkFuncDynamicOpen(): void {
    for (const [key, isOpen] of this.funcState) {
      // Functions only go from closed to open here, so what follows an opening runs once for it.
      // Overwriting a key that exists adds no entry to the map, so the loop may do it.
      if (isOpen || gd.player.stars < this.funcSet[key]!) continue;
      this.funcState.set(key, true);
      if (key === funcKeyEnum.kobuMoney) gd.activity.kobuMoney.kobuMoneyInit();
      if (key === funcKeyEnum.trader) this.trade.sendGetTraderInfo();
    }
  }

  checkFuncOpenByKey(key: string): boolean {
    return this.funcState.get(key) ?? false;
  }

  // Guests met

  sendUpdataGuest(guest_id: number, status: EGuestState): void {
    // The map changes only with the server's word, so a repeated call before the answer sends
    // again.
    if (this.unlockGuests.get(guest_id) === status) return;
    this.network.sendCmdData(CMD.C2s_guest_collection_update, { guest_info: { guest_id, status } });
  }

  receiveGuests({ guest_infos }: GameMessages['C2s_Rsp_guest_collection']): void {
    for (const { guest_id, status } of guest_infos) this.unlockGuests.set(guest_id, status);
    tellScreens(eEventMapBag.FreshGuestBtnState);
  }

  updataGuestUnlock({ result, guest_info: info }: GameMessages['C2s_Rsp_guest_collection_update']): void {
    if (result !== 0 || !info) return;
    // Stored before the events, so that listeners find the new status.
    this.unlockGuests.set(info.guest_id, info.status);
    if (info.status === EGuestState.unlock) this.emitCenterEvent(eEventMap.newGuestCome, info);
    if (info.status === EGuestState.rewardOver) {
      tellScreens(eEventMapBag.FreshGuestData, { info: info.guest_id });
    }
    tellScreens(eEventMapBag.FreshGuestBtnState);
  }

  isCanGetGuestAward(): boolean {
    return [...this.unlockGuests.values()].includes(EGuestState.unlock);
  }

  /** The guests met of a page of the collection; 0: of all. */
  getGuestUnlockByType(showType: number): number[] {
    // Relies on the order of the enum's numbers: every status above `lock` counts as met.
    const met = [...this.unlockGuests].filter(([, status]) => status > EGuestState.lock).map(([id]) => id);
    return met
      .filter((id) => {
        // Guests without a page in the config are left out even when showType is 0.
        const page = gd.config.guest[id]?.showType;
        return !!page && (showType === 0 || page === showType);
      })
      .sort((a, b) => a - b);
  }

  // The books

  sendGetAcoountList(): void {
    this.network.sendCmdData(CMD.C2s_Get_Ledger);
  }

  receiveBooks({ ledger_today, ledger_yestoday }: GameMessages['C2s_Rsp_Get_Ledger']): void {
    this.yesterdayAccountData = ledger_yestoday;
    this.todayAccountData = ledger_today;
    this.emitCenterEvent(eEventMap.accountListServFresh);
    // `ledger_today` may be null; then nothing is tracked.
    if (ledger_today) gd.trackEvent.businessDays(ledger_today.days);
  }

  /** Counts the guests served on this device. */
  addReceptCnt(): void {
    const { ReceptCnt } = GameMacro.LOCALKEYS;
    // Logs the count from before this guest, as the adding comes after.
    Logger.d('统计接待客人数量: ', LocalMgr.instance.getLocalData(ReceptCnt) ?? 0);
    LocalMgr.instance.setAddLocalData(ReceptCnt);
  }

  // The piggy bank

  updateOffLineReward(amount: number): void {
    this.offLineReward = amount;
    this.emitCenterEvent(eEventMap.saveMoneyUIFresh);
  }

  /** Doubled after a rewarded video. */
  getOfflineReward(redouble = false): void {
    // The id of the video goes along even if nothing is doubled.
    const { rewardVideoTransId: trans_id } = gd.updata;
    this.network.sendCmdData(CMD.C2s_Get_Piggy_reward, { redouble, trans_id });
  }

  receivePiggyBank({ result, gold, redouble }: GameMessages['C2s_Rsp_Get_Piggy_reward']): void {
    // A refusal keeps the amount on show. Otherwise the bank is emptied first, and the tip and the
    // tracking use the gold of the answer, not the amount held here.
    if (!isAccepted(result)) return;
    this.updateOffLineReward(0);
    PublicTool.showRewardsTips([{ id: eCurrencyId.Gold, num: gold }]);
    gd.trackEvent.tipsReward({ money: gold, ad: redouble });
  }

  clearbuffetHelpAward(): void {
    this.buffetHelpAward = null;
  }

  // The day's drumsticks

  sendGetDrumTool(ad = false): void {
    const { rewardVideoTransId: trans_id } = gd.updata;
    this.network.sendCmdData(CMD.C2s_Get_drumstick_day, { ad, trans_id });
  }

  receiveDrumsticks(answer: GameMessages['C2s_Rsp_Get_drumstick_day']): void {
    const { result, reward, daily_times } = answer;
    if (!isAccepted(result)) return;
    this.emitCenterEvent(eEventMap.onGetReward, { goods: reward });
    // The counter is replaced before drumPoluUpdate goes out, so listeners read the new one.
    if (daily_times) this.updateDailyInfo(daily_times);
    this.emitCenterEvent(eEventMap.drumPoluUpdate);
    if (reward) PublicTool.showRewardsTips([reward]);
  }
}

/**
 * Returns a new list in the same order. A counter whose id isn't in it is dropped: ids 1 and 2
 * with a counter 3 stay 1 and 2.
 */
const replaced = (counters: DailyTimes[], counter: DailyTimes): DailyTimes[] =>
  counters.map((old) => (old.id === counter.id ? counter : old));

function readFunctions(text: string): Record<string, number> | undefined {
  // Empty text is no error and isn't logged. Like text that can't be parsed it gives undefined,
  // and dealFunc then keeps its last list.
  if (!text) return undefined;
  try {
    return JSON.parse(text);
  } catch (error) {
    Logger.e('功能开放配置解析失败', text, error);
    return undefined;
  }
}
