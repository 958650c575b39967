import { CusNative } from '#cfw/CusNative';
import { Logger } from '#cfw/Logger';
import { random } from '#engine';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { PlatCore } from '#platform/PlatCore';
import { CMD, type GameMessages } from '#protocol';
import { eEventMapBag } from '../../definitions/EventBagId';
import { eCurrencyId } from '../../definitions/eCurrencyId';
import { eEventMap } from '../../definitions/eEventMap';
import { EventPlayerDataId, eEventPlayerData } from '../../definitions/eventIds';
import { GameMacro } from '../../definitions/GameMacro';
import { track_event_config } from '../../definitions/track_event_config';
import { gd } from '../DataDrive';
import { tellScreens } from '../tellScreens';
import { defaultHeads } from './defaultHeads';
import { PlayerPrizes } from './PlayerPrizes';

const { LOCALKEYS } = GameMacro;

/** `result` of a refused head picture. */
const headRefused = 3;

/** Name and head picture; an empty one stays as it is. */
interface Look {
  nickname: string;
  headurl: string;
}

/**
 * The player who is logged in, on top of the record with the purse and of the prizes, each in a class of its own. The
 * model outlives the log-out, and the next login fills it anew.
 */
export class PlayerData extends PlayerPrizes {
  /** Nothing reads these two. */
  _android_pay_switch = false;
  _ios_pay_swich = false;
  /** What the server was asked for and hasn't answered yet, the oldest first. */
  private sentLooks: Look[] = [];
  private isRecordOld = false;

  override cnetDealBufferMessage(message: ServerMessage): void {
    super.cnetDealBufferMessage(message);
    const { cmd, data } = message;
    switch (cmd) {
      case CMD.C2s_Rsp_Get_self_info:
        this.receiveSelfInfo(data);
        break;
      case CMD.S2c_Sync_Currency:
        this.receiveCurrency(data);
        break;
      case CMD.C2s_Rsp_Change_nickname_headimgurl:
        this.receiveLook(data);
        break;
      case CMD.C2s_Rsp_Lottery_Start:
      case CMD.C2s_Rsp_Lottery_Confirm:
        this.refreshRecord();
        break;
      case CMD.C2s_Rsp_Fin_Guide:
        Logger.d('PlayerData _recvFinGuide data = ', data);
        break;
      case CMD.C2s_Rsp_Get_StarLevel_Reward:
        if (data.result !== 0) break;
        this.updataStarLevel(this.starLevel + 1);
        tellScreens(eEventMapBag.RspFreshLevelReward, { goods: data.rewards });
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
    this.sentLooks = [];
    this.isRecordOld = false;
    this.isPrizeWaiting = false;
    this.emitCenterEvent(eEventMap.UIfreshVipTime);
    const isLogin = gd.stepCount > 0;
    gd.addStep();
    if (isLogin) this.trackLogin();
    // The entry's own request may have been lost with the connection.
    else this.sendChangeNickNameHeadUrl();
  }

  /** The connection is back. With the old one answers may have been lost that changed the player's record. */
  onReconnect(): void {
    this.sendGetADWeekly();
    this.isRecordOld = true;
    this.refreshRecord();
  }

  /** For the server this is a login, which would settle a prize that the player still decides on. */
  private refreshRecord(): void {
    if (!this.isRecordOld || this.isPrizeWaiting) return;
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

  // Name and head picture

  /**
   * Takes name and head picture from the platform. At the entry they only fill what the player doesn't have yet;
   * `isChosen` says that the player has just allowed the platform to give them.
   */
  sendChangeNickNameHeadUrl(isChosen = false): void {
    const { nickName = '', avatarUrl = '' } = PlatCore.instance.platform.userInfo;
    const nickname = isChosen || !this.nickname ? nickName : '';
    const headurl = isChosen || !this.headurl ? headOf(avatarUrl) : '';
    if (nickname || headurl) this._sendUpdateNicknameHeadUrl(nickname, headurl);
  }

  actChangeHeadUrl(url: string): void {
    if (url && url !== this.headurl) this._sendUpdateNicknameHeadUrl('', url);
  }

  actChangeNickName(name: string): void {
    this._sendUpdateNicknameHeadUrl(name, '');
  }

  /** Sends only what changes: the answer to an earlier change may still be on its way. */
  _sendUpdateNicknameHeadUrl(nickname: string, headurl: string): void {
    this.sentLooks.push({ nickname, headurl });
    this.network.sendCmdData(CMD.C2s_Change_nickname_headimgurl, { nickname, headurl, changeType: 0 });
  }

  private receiveLook(answer: GameMessages['C2s_Rsp_Change_nickname_headimgurl']): void {
    const sent = this.sentLooks.shift();
    if (answer.result === headRefused) {
      Logger.e('_recvChangeNickNameHeadUrl 头像上传设置有误!', answer);
    }
    if (answer.result !== 0) return;
    this.db_info.nickname = answer.nickname || sent?.nickname || this.nickname;
    this.db_info.headurl = answer.headurl || sent?.headurl || this.db_info.headurl;
    this.emit(EventPlayerDataId, eEventPlayerData.ChnageHeadName);
  }

  // Currencies and stars

  private receiveCurrency(push: GameMessages['S2c_Sync_Currency']): void {
    const { currency_type, update_value, change_value } = push;
    switch (currency_type) {
      case eCurrencyId.Gold:
        this.changeGold(update_value, false);
        if (change_value < 0) gd.activity.kobuMoney.onSpendMoney();
        break;
      case eCurrencyId.Diamond:
        this.changeDiamond(update_value, false);
        break;
      case eCurrencyId.Stars:
        this.updateStars(update_value);
        if (change_value > 0) gd.room.records.checkFuncDynamicOpen();
        break;
      case eCurrencyId.Brush:
        this.changeBrush(update_value, false);
    }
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

  // Star levels

  /** The first level whose stars the player doesn't have yet, or the last one. */
  getLevel(): number {
    const levels = Object.values(gd.config.kobuLevel);
    const next = levels.find(({ star }) => star > this.stars) ?? levels.at(-1);
    return next?.level ?? 1;
  }

  isLevelMax(level?: number): boolean {
    return (level || this.getLevel()) >= Object.keys(gd.config.kobuLevel).length;
  }

  /** Whether the player has the stars of the last level. */
  isStarMax(): boolean {
    const levels = Object.values(gd.config.kobuLevel);
    return this.stars >= (levels.at(-1)?.star ?? 0);
  }

  updataStarLevel(level: number): void {
    this.db_info.star_level = level;
  }

  sendGetLevelReward(level: number): void {
    this.network.sendCmdData(CMD.C2s_Get_StarLevel_Reward, { level });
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

/** The platform's picture, or one of ours if that is no picture from the web. */
function headOf(avatarUrl: string): string {
  return avatarUrl.includes('http') ? avatarUrl : random.pick(defaultHeads);
}
