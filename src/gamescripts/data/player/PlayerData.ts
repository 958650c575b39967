import { CusNative } from '#cfw/CusNative';
import { Functions } from '#cfw/Functions';
import { Logger } from '#cfw/Logger';
import { gd } from '#game/data/DataDrive';
import { FrameBase } from '#game/data/FrameBase';
import { eCurrencyId } from '#game/definitions/eCurrencyId';
import { eEventMap } from '#game/definitions/eEventMap';
import { EventPlayerDataId, eEventPlayerData } from '#game/definitions/eventIds';
import { GameMacro } from '#game/definitions/GameMacro';
import { ServerMacro } from '#game/definitions/ServerMacro';
import { track_event_config } from '#game/definitions/track_event_config';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { PlatCore } from '#platform/PlatCore';
import { CMD, type Db_info, type GameMessages } from '#protocol';
import { Lotteries } from './Lotteries';
import { PlayerLook } from './PlayerLook';
import { Purse } from './Purse';
import { StarLevels } from './StarLevels';
import { headAddress } from './shown';
import { WeeklyGifts } from './WeeklyGifts';

const { LOCALKEYS } = GameMacro;

const longestName = 5;

/**
 * The player who is logged in, as the server says. Before the first login the record is empty; the model outlives the
 * log-out, and the next login fills it anew.
 */
export class PlayerData extends FrameBase {
  readonly purse = new Purse(this);
  readonly look = new PlayerLook(this);
  readonly levels = new StarLevels(this);
  readonly weekly = new WeeklyGifts();
  readonly lotteries = new Lotteries(this.weekly);

  db_info: Partial<Db_info> = {};
  /** Nothing reads these two. */
  _android_pay_switch = false;
  _ios_pay_swich = false;
  private isRecordOld = false;

  get userId(): string {
    return String(this.db_info.id ?? '');
  }
  get nickname(): string {
    return this.db_info.nickname ?? '';
  }
  get splitNickName(): string {
    return Functions.splitLongString(longestName, this.nickname);
  }
  get headurl(): string {
    return headAddress(this.db_info.headurl ?? '');
  }
  get sex(): number {
    return this.db_info.sex ?? 0;
  }
  get city(): string {
    return this.db_info.city ?? '';
  }
  get region(): string {
    return this.db_info.region ?? '';
  }
  get country(): string {
    return this.db_info.country ?? '';
  }
  get realname(): string {
    return this.db_info.realname ?? '';
  }
  get realage(): number {
    return this.db_info.realage ?? 0;
  }
  get rn_status(): ServerMacro.RnStatus {
    return this.db_info.rn_status ?? ServerMacro.RnStatus.None;
  }
  /** The tutorial's step by line slot. */
  get guide_info(): number[] {
    return [...(this.db_info.guide_info ?? [])];
  }
  /** Server seconds. */
  get offlineTime(): number {
    return this.db_info.offline_time ?? 0;
  }
  /** Days with a login, 1 on the first. */
  get loginTime(): number {
    return this.db_info.login_time ?? 0;
  }
  /** Server seconds. */
  get registTime(): number {
    return this.db_info.regist_time ?? 0;
  }
  /** Server seconds; below 0 the VIP time never ends. */
  get vipEndTimer(): number {
    return this.db_info.vip_ad_free ?? 0;
  }
  /** The next star level whose reward can be taken. */
  get starLevel(): number {
    return this.db_info.star_level ?? 0;
  }

  // Money and stars

  /** Without the money that still lies on the tables. */
  get gold(): number {
    return this.purse.gold;
  }
  get diamond(): number {
    return this.db_info.diamond ?? 0;
  }
  get stars(): number {
    return this.db_info.stars ?? 0;
  }
  get brush(): number {
    return this.db_info.brush ?? 0;
  }

  emitGold(): void {
    this.emit(EventPlayerDataId, eEventPlayerData.Gold);
  }
  emitDiamond(): void {
    this.emit(EventPlayerDataId, eEventPlayerData.Diamond);
  }
  emitStar(growth?: { oriValue: number; upValue: number }): void {
    this.emit(EventPlayerDataId, eEventPlayerData.Star, growth);
  }

  /** Takes the new number of stars, and opens what it opens. */
  updateStars(stars = 0): void {
    const oriValue = this.stars;
    this.db_info.stars = stars;
    gd.map?.outDoor?.autoUnlockBlockByStar();
    this.keepMostStars();
    this.emitStar({ oriValue, upValue: stars - oriValue });
    const { menus, tableCave, popular } = gd.room;
    menus.updataMenuState();
    tableCave.decorations.freshDecorateLockMap();
    popular.updateMaxProByStarChange();
  }

  private get mostStars(): number {
    return this.cmtLocalMgr.getLocalData(LOCALKEYS.PlayerStarCount) ?? 0;
  }

  private keepMostStars(): void {
    if (this.stars > this.mostStars) this.cmtLocalMgr.setLocalData(LOCALKEYS.PlayerStarCount, this.stars);
  }

  logOriginStar(): void {
    Logger.e('本地存储星级: ', this.mostStars);
  }

  // VIP

  updataVipEndTime(end: number): void {
    this.db_info.vip_ad_free = end;
    this.emitCenterEvent(eEventMap.UIfreshVipTime);
  }

  /** Whether the player is spared all videos. */
  checkVip(): boolean {
    const end = this.vipEndTimer;
    return end < 0 || (end > 0 && end >= this.network.serverTime);
  }

  /** Seconds; below 0 without end. */
  getVipLeftTime(): number {
    const end = this.vipEndTimer;
    return end < 0 ? end : Math.max(0, end - this.network.serverTime);
  }

  // What the server says

  override cnetDealBufferMessage({ cmd, data }: ServerMessage): void {
    switch (cmd) {
      case CMD.C2s_Rsp_Get_self_info:
        this.receiveSelfInfo(data);
        break;
      case CMD.S2c_Sync_Currency:
        this.receiveCurrency(data);
        break;
      case CMD.C2s_Rsp_Change_nickname_headimgurl:
        if (this.look.receiveLook(data)) this.emit(EventPlayerDataId, eEventPlayerData.ChnageHeadName);
        break;
      case CMD.C2s_Rsp_Get_StarLevel_Reward:
        this.levels.receiveLevelReward(data);
        break;
      case CMD.C2s_Rsp_Get_Ad_Weekly:
        this.weekly.receiveADWeekly(data);
        break;
      case CMD.C2s_Rsp_Ad_Weekly_reward:
        this.weekly.resPrivilegeReward(data);
        break;
      case CMD.C2s_Rsp_Lottery_Start:
        this.lotteries.receiveLottery(data);
        this.refreshRecord();
        break;
      case CMD.C2s_Rsp_Lottery_Confirm:
        this.lotteries.receiveConfirm(data);
        this.refreshRecord();
        break;
      case CMD.C2s_Rsp_Fin_Guide:
        Logger.d('PlayerData _recvFinGuide data = ', data);
    }
  }

  private receiveCurrency(push: GameMessages['S2c_Sync_Currency']): void {
    const { currency_type, update_value, change_value } = push;
    switch (currency_type) {
      case eCurrencyId.Gold:
        this.purse.changeGold(update_value, false);
        if (change_value < 0) gd.activity.kobuMoney.onSpendMoney();
        break;
      case eCurrencyId.Diamond:
        this.purse.changeDiamond(update_value, false);
        break;
      case eCurrencyId.Stars:
        this.updateStars(update_value);
        if (change_value > 0) gd.room.records.checkFuncDynamicOpen();
        break;
      case eCurrencyId.Brush:
        this.purse.changeBrush(update_value, false);
    }
  }

  // The login

  sendGetSelfInfo(): void {
    this.network.sendCmdData(CMD.C2s_Get_self_info);
  }

  private receiveSelfInfo(answer: GameMessages['C2s_Rsp_Get_self_info']): void {
    this._android_pay_switch = answer.android_pay_switch;
    this._ios_pay_swich = answer.ios_pay_switch;
    this.db_info = answer.db_info ?? {};
    this.look.forgetSent();
    this.isRecordOld = false;
    this.lotteries.isPrizeWaiting = false;
    this.emitCenterEvent(eEventMap.UIfreshVipTime);
    const isLogin = gd.stepCount > 0;
    gd.addStep();
    if (isLogin) this.trackLogin();
    // The entry's own request may have been lost with the connection.
    else this.look.sendChangeNickNameHeadUrl();
  }

  /** The connection is back. With the old one answers may have been lost that changed the player's record. */
  onReconnect(): void {
    this.weekly.sendGetADWeekly();
    this.isRecordOld = true;
    this.refreshRecord();
  }

  /** For the server this is a login, which would settle a prize that the player still decides on. */
  private refreshRecord(): void {
    if (!this.isRecordOld || this.lotteries.isPrizeWaiting) return;
    this.isRecordOld = false;
    this.sendGetSelfInfo();
  }

  private trackLogin(): void {
    const { track } = PlatCore.instance.platform;
    const { trackEvent } = gd;
    track.startTimeEvent(track_event_config.logout.eventName);
    trackEvent.login('google', '成功', this.loginTime, this.offlineTime);
    track.setSuperProperties({ deviceId: CusNative.deviceAlias, role_id: this.userId });
    track.login(this.userId);
    trackEvent.registerTime(this.registTime);
    trackEvent.firstLoginTime(this.network.serverTime);
    trackEvent.lastLoginTime(this.offlineTime);
  }

  /** Tells the server how far a line of the tutorial is. */
  sendGuideInfo(guide_id: number, value: number): void {
    this.network.sendCmdData(CMD.C2s_Fin_Guide, { guide_id, value });
  }

  get isGuideFirst(): boolean {
    return gd.guide.guideFirst;
  }

  isCompleteGuideStar(): boolean {
    return false;
  }

  // Device and channel

  get isSuportPay(): boolean {
    return PlatCore.instance.platform.isSuportPay();
  }

  /** Whether the player has chosen that the maps can be scaled. */
  isSwichMapScale(): boolean {
    const chosen = this.cmtLocalMgr.getLocalData<boolean>(LOCALKEYS.SwichMapScale);
    if (chosen === undefined) this.setSwichMapScale(false);
    return chosen ?? false;
  }

  setSwichMapScale(on: boolean): void {
    this.cmtLocalMgr.setLocalData(LOCALKEYS.SwichMapScale, on);
  }
}
