import { BaseNoOnLoadMgr } from '#cfw/BaseNoOnLoadMgr';
import { type CallbackName, onHostCall } from '#cfw/bridge/callbacks';
import type { RewardVideoPlayResult } from '#cfw/bridge/RewardVideoPlayResult';
import { unpackRecord } from '#cfw/bridge/records';
import type { InfoButton } from '#cfw/bridge/wechat';
import { CusNative } from '#cfw/CusNative';
import { Define } from '#cfw/Define';
import { Functions } from '#cfw/Functions';
import { LocalMgr } from '#cfw/LocalMgr';
import { Logger } from '#cfw/Logger';
import { services } from '#engine';
import { type EventRecord, TrackEventInfo } from './analytics/TrackEventInfo';
import { readHostRecord } from './hostRecord';
import { GoogleNative, type StoreProduct } from './natives/GoogleNative';
import type { RevenueRecord } from './natives/RevenueRecord';
import { TaptapNative } from './natives/TaptapNative';
import { newGuestId, type PlatformUser } from './PlatformUser';
import { Platform, PlatformName } from './PlatformUtil';

const { LoginType, EVENTS, LOCALKEYS } = Define;

const debugPayKey = 'localPayDebugModel';

export type SignInDone = (ok: boolean) => void;

/** What comes with a rewarded video's end. The server checks the `transId`. */
export interface RewardVideoAddition {
  transId?: string;
  sceneName?: string;
  revenue?: number;
  networkName?: string;
}

/** How far the player has come. Some networks choose their videos by it. */
export interface Progress {
  stars?: number;
}

export type RewardVideoDone = (result: RewardVideoPlayResult, addition?: RewardVideoAddition) => void;

/** A request to draw a button over the game that asks the player for name and picture. */
export interface UserInfoButton {
  pos: { x: number; y: number };
  size: { width: number; height: number };
  success_func?: () => void;
  create_func?: (button: InfoButton) => void;
}

/**
 * The base of the platform adapters, one for each build channel: how players sign in, watch videos and pay there, and
 * how the channel's analytics are reached. What a channel doesn't have is refused here with a line in the log.
 */
export abstract class PlatformInfo extends BaseNoOnLoadMgr {
  platType = Platform.CommonWeb;

  protected m_userInfo: PlatformUser = { ...LocalMgr.instance.getLocalData(LOCALKEYS.PLATUSERINFO) };
  /** They stay after their call: a later answer of the host reaches them too. */
  protected m_rewardVideoCallback: RewardVideoDone | undefined;
  protected m_loginFinishCallback: SignInDone | undefined;
  protected m_track: TrackEventInfo | undefined;
  protected m_googleShopStoreInfo = new Map<string, StoreProduct>();
  protected m_adSourceType = 0;

  /** Lets the host call back. */
  bindEvents(): void {
    onHostCall('sdk_onRewardAdClosed', (result, addition = '') =>
      this.m_rewardVideoCallback?.(result, readAddition(addition)),
    );
    onHostCall('sdk_Ad_onRewardAdProcess', (text) => {
      const progress = readHostRecord('sdk_Ad_onRewardAdProcess', text);
      if (progress) this.emitCenterEvent(EVENTS.AFRAMEWORK_AD_PROGRESS, progress);
    });
    this.onUserInfo('sdk_Login_onUserInfo_Taptap', ({ name, openid, avatar }) => {
      Object.assign(this.m_userInfo, { nickName: name, taptap_id: openid, openid, avatarUrl: avatar });
    });
    this.onUserInfo('sdk_Login_onUserInfo_Wechat', ({ name, openid, avatar }) => {
      Object.assign(this.m_userInfo, { nickName: name, wechat_id: openid, avatarUrl: avatar });
    });
    this.onUserInfo('sdk_Login_onUserInfo_Apple', ({ name, openid, avatar }) => {
      Object.assign(this.m_userInfo, { nickName: name, ios_id: openid, avatarUrl: avatar });
    });
    this.onUserInfo('sdk_GooglePlay_onUserInfo', ({ id, nickname, avatar }) => {
      Object.assign(this.m_userInfo, { nickName: nickname, avatarUrl: avatar, openid: id });
    });
    this.onSignFaild('sdk_Login_onSignFaild');
  }

  /** Hears of somebody who has signed in. Whom the host doesn't name hasn't. */
  protected onUserInfo(callback: CallbackName, take: (record: any) => void): void {
    onHostCall(callback, (text) => {
      const record = readHostRecord(callback, text);
      if (!record?.id && !record?.openid) {
        this.emitCenterEvent(EVENTS.AFRAMEWORK_SDK_SIGNFAILD);
        return;
      }
      take(record);
      this.m_loginFinishCallback?.(true);
    });
  }

  protected onSignFaild(callback: CallbackName): void {
    onHostCall(callback, () => this.emitCenterEvent(EVENTS.AFRAMEWORK_SDK_SIGNFAILD));
  }

  // The player

  /** -1 when none was chosen. */
  get loginType(): number {
    return this.m_userInfo.loginType ?? -1;
  }

  setLoginType(type: Define.LoginType): void {
    this.m_userInfo.loginType = type;
    this._save();
  }

  isHaveLoginType(): boolean {
    return this.loginType >= 0;
  }

  get openid(): string {
    return this.m_userInfo.openid ?? '';
  }
  get wechatid(): string {
    return this.m_userInfo.wechat_id ?? '';
  }
  get iosid(): string {
    return this.m_userInfo.ios_id ?? '';
  }
  get taptapid(): string {
    return this.m_userInfo.taptap_id ?? '';
  }
  get nickName(): string {
    return this.m_userInfo.nickName ?? '';
  }
  get userInfo(): PlatformUser {
    return { ...this.m_userInfo };
  }

  setOpenid(id: string): void {
    if (!id) return;
    this.m_userInfo.openid = id;
    this._save();
  }

  setNickName(name: string): void {
    if (name) this.m_userInfo.nickName = name;
    this._save();
  }

  setAvatar(url: string): void {
    if (url) this.m_userInfo.avatarUrl = url;
    this._save();
  }

  _save(): void {
    LocalMgr.instance.setLocalData(LOCALKEYS.PLATUSERINFO, { ...this.m_userInfo });
  }

  // The channel

  get platName(): string {
    return PlatformName[this.platType] ?? '';
  }

  isNative(): boolean {
    return services.device.isNative;
  }
  isIOS(): boolean {
    return CusNative.isIOS();
  }
  isAndroid(): boolean {
    return CusNative.isAndroid();
  }

  isDevTest(): boolean {
    return this.platType === Platform.CommonWeb;
  }
  isTstWeb(): boolean {
    return this.isDevTest();
  }
  isPreview(): boolean {
    return this.platType === Platform.Preview;
  }
  isWechat(): boolean {
    return this.platType === Platform.WechatGame;
  }
  isSmallWeb(): boolean {
    return this.isWechat();
  }
  isTapTapMainand(): boolean {
    return this.platType === Platform.Taptap_Mainland;
  }
  isTapTapGoogle(): boolean {
    return this.platType === Platform.Taptap_Google;
  }
  isGooglePlay(): boolean {
    return this.platType === Platform.GooglePlay;
  }
  isHaoykb(): boolean {
    return this.platType === Platform.HaoYouKuaiBao;
  }
  isTarko(): boolean {
    return this.platType === Platform.NativeTarko;
  }
  isVelmo(): boolean {
    return this.platType === Platform.NativeVelmo;
  }
  isQemb(): boolean {
    return this.platType === Platform.NativeQemb;
  }
  isQembGoogle(): boolean {
    return this.platType === Platform.NativeGoogleQemb;
  }

  /** Whether the ad button wears the label of the channels that call it an advertisement. */
  ADBtnIconLabel(): boolean {
    return (
      this.isGooglePlay() || this.isTapTapGoogle() || this.isVelmo() || this.isTarko() || this.isQembGoogle()
    );
  }

  /** The system as our servers name it. */
  serverPlatfromStr(): string {
    if (this.isDevTest()) return 'pc';
    if (this.isIOS()) return 'iOS';
    return this.isAndroid() ? 'Android' : 'pc';
  }

  /** What the account centre and the login server know this build by. */
  get sdkName(): string {
    return CusNative.sdkName();
  }

  // Signing in. A sign-in that the host reports as failed is told by AFRAMEWORK_SDK_SIGNFAILD alone.

  /** Signs in without asking the player; false when the player has to do it. */
  startLogin(done: SignInDone): void {
    this.m_loginFinishCallback = done;
    switch (this.loginType) {
      case LoginType.Youke:
        this.deviceSignIn(done);
        return;
      case LoginType.SdkGooglePlay:
        if (!GoogleNative.checkLogin()) break;
        GoogleNative.getPlayerInfo();
        return;
      case LoginType.SdkTaptap:
        if (!TaptapNative.checkLogin()) break;
        // It tells by itself who is signed in.
        return;
    }
    done(false);
  }

  /** Answers `startLogin` when nobody is signed in. Otherwise the SDK tells by itself who is. */
  protected answerUnlessSignedIn(sdk: string, isSignedIn: boolean, done: SignInDone): void {
    Logger.d(sdk, 'checkLogin', isSignedIn);
    if (isSignedIn) return;
    Logger.d(`${sdk} 需要登录`);
    done(false);
  }

  /** Signs in, and may ask the player for it. */
  signIn(done: SignInDone): void {
    this.m_loginFinishCallback = done;
    const { loginType } = this;
    if (loginType === LoginType.Youke) this.deviceSignIn(done);
    else if (loginType === LoginType.SdkTaptap) TaptapNative.signIn();
    else if (loginType === LoginType.SdkGooglePlay) GoogleNative.signIn();
    else done(false);
  }

  /** As a guest, who is known by the device. */
  deviceSignIn(done: SignInDone): void {
    if (!this.isTstWeb()) this.setOpenid(CusNative.getIMEI());
    else if (!this.openid) this.setOpenid(newGuestId());
    if (this.nickName) done(true);
    else this.drawNickName(done);
  }

  /** As a new guest, or with `fresh` off as the one that is known. */
  ykRankSignIn(done: SignInDone, fresh = true): void {
    if (!fresh) {
      done(true);
      return;
    }
    this.setOpenid(newGuestId());
    this.drawNickName(done);
  }

  private drawNickName(done: SignInDone): void {
    Functions.syncGetRankNickName((name) => {
      this.setNickName(name);
      done(true);
    });
  }

  iosAppleSignIn(_done: SignInDone): void {
    this.refuse('iosAppleSignIn');
  }

  createUserInfoButton(_button: UserInfoButton): void {
    this.refuse('createUserInfoButton');
  }

  exitGame(): void {
    this.refuse('exitGame');
  }

  // Rewarded videos

  abstract setRewardVideo(index: number, scene: string, done: RewardVideoDone, extra?: Progress): void;

  /** Whether a video is ready. */
  abstract isRewardVideo(index: number): boolean;

  initRewardVideo(_player: { userid: string }): void {
    this.refuse('initRewardVideo');
  }

  /** The game server tells the player about the reward itself. */
  isRewardServerVerify(): boolean {
    return false;
  }

  isHasRewardVideo(): boolean {
    return true;
  }

  /** Where the tarko channel's videos come from. */
  setAdSourceType(type: number): void {
    this.m_adSourceType = type;
  }

  // Payments

  isSuportPay(): boolean {
    if (this.debugPay) return true;
    const hasStore = this.isGooglePlay() || this.isTarko() || this.isVelmo() || this.isQembGoogle();
    return this.isAndroid() && hasStore;
  }

  /** Opens on every channel what only players who can pay see. */
  get debugPay(): boolean {
    return Boolean(LocalMgr.instance.getLocalData(debugPayKey));
  }
  set debugPay(on: boolean) {
    LocalMgr.instance.setLocalData(debugPayKey, on);
  }

  /** What the phone's store says about a product. */
  getGoogleShopStore(productId: string): StoreProduct | undefined {
    if (!this.isSuportPay()) return undefined;
    const known = this.m_googleShopStoreInfo.get(productId);
    if (known) return known;
    const product = GoogleNative.getGoogleShopStore(productId);
    if (product) this.m_googleShopStoreInfo.set(productId, product);
    return product;
  }

  /** The product ids come joined by commas, as Base64. */
  querySkuDetailsAsync(_productIds: string): void {
    this.refuse('querySkuDetailsAsync');
  }

  order(_productId: string, _orderId: string, _userId?: string): void {
    this.refuse('order');
  }

  consume(_purchaseToken: string): void {
    this.refuse('consume');
  }

  // Analytics

  get track(): TrackEventInfo {
    this.m_track ??= new TrackEventInfo();
    return this.m_track;
  }

  /** An event past the channel's analytics; most channels drop it. */
  trackEvent(_event: EventRecord): void {}

  flyerTrackEvents(_event: EventRecord): void {
    this.refuse('flyerTrackEvents');
  }

  trackOrderRevenue(_revenue: RevenueRecord): void {
    this.refuse('trackOrderRevenue');
  }

  // Updates

  /** The game downloads the application's package itself. */
  isApkDownload(): boolean {
    return false;
  }

  /** `digest` is the MD5 digest of the package to be downloaded. */
  updateGame(_package?: { downloadUrl?: string; digest?: string }): void {
    this.refuse('updateGame');
  }

  private refuse(operation: string): void {
    Logger.d('当前渠道不支持该接口', operation);
  }
}

/** A video's addition; a text that is no record is the transaction's id itself. */
function readAddition(text: string): RewardVideoAddition {
  if (!text) return {};
  try {
    const record = unpackRecord(text);
    if (typeof record === 'object' && record !== null) return record;
  } catch {
    // A plain text.
  }
  Logger.w('addtion 不是一个加密字符串');
  return { transId: text };
}
