import { AssetMgr } from '#cfw/AssetMgr';
import { CusNative } from '#cfw/CusNative';
import { Define } from '#cfw/Define';
import { Env } from '#cfw/Env';
import { i18nMgr } from '#cfw/i18nMgr';
import { Logger } from '#cfw/Logger';
import { assets, engine, letters, showScene } from '#engine';
import { CfgBundles } from '#globals/CfgBundles';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { GlobalMgr } from '#globals/GlobalMgr';
import { eEventGameNet } from '#globals/MjInitConfig';
import { runningPlatform } from '#globals/runningPlatform';
import type { UILoading } from './UILoading';

const { LoginType, PlatName } = Define;

/** The servers where people really play. Test builds keep away from them. */
export const NormalServerList: readonly string[] = ['taptap', 'QembPrime', 'VelMo', 'TarKo'];

/** How players of a channel sign in; elsewhere as guests. */
const signIns: Partial<Record<string, Define.LoginType>> = {
  [PlatName.Tarko]: LoginType.SdkGooglePlay,
  [PlatName.Velmo]: LoginType.SdkGooglePlay,
  [PlatName.QembGoogle]: LoginType.SdkGooglePlay,
  [PlatName.Taptap_Zorp]: LoginType.SdkTaptap,
  [PlatName.Taptap_M]: LoginType.SdkTaptap,
};

/** Seconds until what comes next is fetched, whatever is missing at the door. */
const longestWait = 5;

/** How many answers the data hub waits for before the main scene opens. */
const firstAnswers = 4;

/** Every character that the player's language uses. */
const allLetters = (): string => [...new Set([...i18nMgr._labelData.values()].join(''))].join('');

/** From the loaded game to the main scene: checks, gates, sign-in, registration, sockets, first requests. */
export class LoginRoad {
  /** A login is under way; another one has to wait for its end. */
  private isRunning = false;
  /** The sign-in that the host is asked for. */
  private signIn: object | undefined;

  constructor(private readonly loading: UILoading) {}

  private begin(): boolean {
    if (this.isRunning) return false;
    this.isRunning = true;
    return true;
  }

  /** The login is over, whatever came of it. */
  end(): void {
    this.isRunning = false;
    this.signIn = undefined;
  }

  /** The start of the road, once in a run. */
  _loginSign(): void {
    setEnvironment();
    if (Env.isPre) this.loading.loadingdebug.playShow();
    const { userAgreeInfo } = GlobalMgr;
    this._afterCheckLoginAddtion(() => {
      const platform = runningPlatform()!;
      const isKnown = Env.isPro && platform.isHaveLoginType() && userAgreeInfo.isCanAutoLogin();
      if (!isKnown) this.loading._setLoginBtnsActive(true);
      else if (this.begin()) platform.startLogin(this.signedIn());
    });
    if (!userAgreeInfo.isAgree()) GlobalMgr.showAgreement(() => this.agreeComplete());
    // What the agreement shows goes first. From the next frame on it is known what it lacks.
    this.loading.after(0, () => engine.whenComplete(longestWait, () => this.loadExpected()));
  }

  /** Until the player enters, all letters have come, and what everybody sees then. */
  private async loadExpected(): Promise<void> {
    letters.load(allLetters());
    await assets.loadExpected('first');
    // Who has entered needs other things now.
    if (this.loading.nLoginBtns.active) assets.loadExpected('next');
  }

  /** Goes on only when the server is open and lets this version in. */
  async _afterCheckLoginAddtion(next: () => void): Promise<void> {
    const { versionCtr } = this.loading;
    if (versionCtr.isNeedRequest()) await versionCtr.requestServerFileVer();
    if (!GlobalMgr.isServerOn()) {
      this.loading.showLoginOver();
      this.showServerNeedFreshMsgBx();
    } else if (!versionCtr.versionSectionCheck(GlobalMgr.localVersion)) {
      this.loading.showLoginOver();
      this.loading.showApkForceFreshMsgBx();
    } else next();
  }

  /** Why the server is closed. */
  showServerNeedFreshMsgBx(): void {
    this.loading.showMessage({ content: this.loading.versionCtr.noticeFreshContent() });
  }

  // The gates

  agreeComplete(): void {
    CusNative.checkAndRequestPermission();
    if (!GlobalMgr.userAgreeInfo.isRealAuth()) this.loading.realAuth.playShow();
  }

  realAuthComplete(): void {
    this._loginTypeClickLogin();
  }

  /** Goes on as the player has signed in before. */
  _loginTypeClickLogin(): void {
    if (runningPlatform()?.isHaveLoginType()) this.__onclickLogin();
    else this.loading._setLoginBtnsActive(true);
  }

  /** The player taps the login button. */
  onClickLoginYK(): void {
    GameAudioMgr.playClick();
    runningPlatform()?.setLoginType(signIns[CusNative.platname()] ?? LoginType.Youke);
    this.__onclickLogin();
  }

  __onclickLogin(): void {
    const isTest = Env.isDebug || Env.isDev || Env.isPre;
    if (isTest && NormalServerList.includes(GlobalMgr.currServerName)) {
      GlobalMgr.showGrayToast('Debug环境限制正式服,请选择其他服务登录');
    } else if (GlobalMgr.userAgreeInfo.isRealAuth()) this._operatorLogin();
    else this.loading.realAuth.playShow();
  }

  // The login

  _operatorLogin(): void {
    if (!this.begin()) return;
    // The checks may have to wait for the server list.
    this.loading.enterLogin();
    this._afterCheckLoginAddtion(() => {
      const platform = runningPlatform()!;
      if (GlobalMgr.isOnLoad || platform.openid) this._loging();
      else platform.signIn(this.signedIn());
    });
  }

  /** What the host's answer leads to. It may answer again, or after the login has failed: then nothing follows. */
  private signedIn(): (ok: boolean) => void {
    const signIn = {};
    this.signIn = signIn;
    return (ok) => {
      if (this.signIn !== signIn) return;
      this.signIn = undefined;
      if (ok) this._loging();
      else this._loginFaild();
    };
  }

  /** The host says that it couldn't sign the player in. Later than its answer, that means nothing. */
  signFaild(): void {
    if (this.signIn) this._loginFaild();
  }

  _loging(): void {
    this.loading.enterLogin();
    const open = (): void => globalThis.w_net?.loginNet.openAddress(GlobalMgr.currLoginLinkUrl);
    if (Env.isDev || Env.isPre) {
      open();
      return;
    }
    const { userServerCtr } = GlobalMgr;
    userServerCtr.registUserComplete = open;
    userServerCtr.registUser();
  }

  /** Back to the login button. */
  _loginFaild(): void {
    this.end();
    this.loading.per.complete = true;
    this.loading.per.des = '';
    this.loading._setLoginBtnsActive(true);
  }

  /** The connection was given up before the main scene could take care of it. */
  connectionChanged(code: eEventGameNet): void {
    if (this.isRunning && code === eEventGameNet.ExitGameNet) this._loginFaild();
  }

  // Success

  _bindLoginSuccess(): void {
    const gd = globalThis.w_gd!;
    gd.stepCount = firstAnswers;
    gd.mapmgr?.initMap();
    gd.player.sendGetSelfInfo();
    gd.room.syncRoomData();
    gd.map.outDoor.sendGetOutDoorInfo();
    gd.task.main.getTaskInfo();
  }

  _bindLoginEnter(): void {
    this._toMainScene();
  }

  async _toMainScene(): Promise<void> {
    await letters.load(allLetters());
    // The connection may have been lost meanwhile. If there is a new one, the last of its first answers leads here again.
    if (!this.isRunning || globalThis.w_gd!.stepCount > 0) return;
    this.end();
    this.loading.ignoreSockets();
    const { bundleName, sceneName } = CfgBundles.BF_SceneInit;
    const scene = AssetMgr.instance.bundleObject(bundleName)?.bundle?.scene(sceneName);
    if (scene) showScene(scene);
    else Logger.e('no scene', sceneName);
  }
}

/** A phone says what it is; a test page is always a test. */
function setEnvironment(): void {
  const platform = runningPlatform()!;
  if (platform.isNative()) {
    Env.isDebug = CusNative.isDebug();
    Env.setEnv(CusNative.envValue());
  } else if (platform.isTstWeb()) {
    Env.isDebug = true;
    Env.setPre();
  } else if (platform.isWechat()) Env.setPro();
}
