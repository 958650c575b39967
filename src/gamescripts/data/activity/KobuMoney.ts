import { gd } from '#game/data/DataDrive';
import { isAccepted } from '#game/data/isAccepted';
import { ModelPart } from '#game/data/ModelPart';
import { eEventMap } from '#game/definitions/eEventMap';
import { funcKeyEnum, kobuMoneyState } from '#game/definitions/farmDefine/functions';
import { PublicTool } from '#game/interface/PublicTool';
import { PlatCore } from '#platform/PlatCore';
import { CMD, type GameMessages, type Goods } from '#protocol';
import type { ActivityData } from './ActivityData';

/** A gift of money for a video: it is offered for a while, every few minutes. All times are the server's, in seconds. */
export class KobuMoney extends ModelPart {
  /** Between two offers. */
  readonly hintTimeBetween = 120;
  /** How long an offer stands. */
  readonly hintLastTime = 120;
  /** How much sooner the next offer comes when the player spends gold, once for each. */
  readonly spendMoneyShortTime = 90;
  spendShortTimes = 0;

  kobuMoneyState = kobuMoneyState.wait;
  /** The next offer; none when there are no gifts left, or before the first answer. */
  nextHintTimer: number | null = null;
  /** The end of the offer that stands. */
  hintEndTimer = 0;
  lastRewardTime = 0;
  /** What the next gift is. */
  nextReward: Goods | null = null;

  constructor(private readonly activity: Pick<ActivityData, 'askFor' | 'sTime'>) {
    super();
  }

  /** Whether this build has the gift. */
  get isSuportKobuMoney(): boolean {
    const { platform } = PlatCore.instance;
    return (
      platform.isQemb() ||
      platform.isTapTapMainand() ||
      platform.isTarko() ||
      platform.isVelmo() ||
      platform.isDevTest() ||
      platform.isQembGoogle()
    );
  }

  private get isOpen(): boolean {
    return this.isSuportKobuMoney && gd.room.records.checkFuncOpenByKey(funcKeyEnum.kobuMoney);
  }

  /** The gift may have opened. */
  kobuMoneyInit(): void {
    if (this.isOpen) this.sendGetKobuMoneyInfo();
  }

  sendGetKobuMoneyInfo(): void {
    this.activity.askFor(CMD.C2s_Kobu_money_info);
  }

  getKobuMoneyReward(): void {
    this.network.sendCmdData(CMD.C2s_Reward_kobu_money, { trans_id: gd.updata.rewardVideoTransId });
  }

  receiveInfo({ last_time, good, available }: GameMessages['C2s_Rsp_Kobu_money_info']): void {
    this.lastRewardTime = last_time;
    this.nextReward = good;
    if (available <= 0 || this.nextHintTimer === null) this.planNext(available);
    this.emitCenterEvent(eEventMap.KobuMoneyUIUpdate);
  }

  receiveGift({ result, last_time, good, available }: GameMessages['C2s_Rsp_Reward_kobu_money']): void {
    if (!isAccepted(result)) return;
    this.lastRewardTime = last_time;
    this.nextReward = good;
    if (good) PublicTool.showStartsChange(good.num, good.id);
    this.planNext(available);
  }

  private planNext(available: number): void {
    this.spendShortTimes = 0;
    this.nextHintTimer = available > 0 ? this.activity.sTime + this.hintTimeBetween : null;
    this.enter(available > 0 ? kobuMoneyState.wait : kobuMoneyState.outTimes);
  }

  private enter(state: kobuMoneyState): void {
    this.kobuMoneyState = state;
    this.emitCenterEvent(eEventMap.KobuMoneyBtnUpdate);
  }

  /** The restaurant's, in every second. */
  checkKobuMoneyTime(): void {
    if (this.nextHintTimer === null || !this.isOpen) return;
    if (this.kobuMoneyState === kobuMoneyState.wait && this.activity.sTime >= this.nextHintTimer) {
      this.hintEndTimer = this.activity.sTime + this.hintLastTime;
      this.enter(kobuMoneyState.hint);
    } else if (this.kobuMoneyState === kobuMoneyState.hint && this.activity.sTime >= this.hintEndTimer) {
      // The next offer's time has passed already: it follows in a second.
      this.enter(kobuMoneyState.wait);
      this.sendGetKobuMoneyInfo();
    }
  }

  onSpendMoney(): void {
    const canComeSooner = this.kobuMoneyState === kobuMoneyState.wait && this.spendShortTimes === 0;
    if (this.nextHintTimer === null || !canComeSooner) return;
    this.nextHintTimer -= this.spendMoneyShortTime;
    this.spendShortTimes = 1;
  }
}
