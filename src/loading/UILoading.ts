import { AssetMgr } from '#cfw/AssetMgr';
import { BaseNode } from '#cfw/BaseNode';
import { CmtLoadBundles } from '#cfw/CmtLoadBundles';
import { CusNative } from '#cfw/CusNative';
import { Define } from '#cfw/Define';
import { frameworkinit } from '#cfw/frameworkinit';
import { i18nLabel } from '#cfw/i18nLabel';
import { i18nMgr } from '#cfw/i18nMgr';
import { Logger } from '#cfw/Logger';
import { type MsgBoxInfo, UIMsgBox } from '#cfw/UIMsgBox';
import { assets, ClipPlayer, clock, engine, JsonAsset, Label, type Node, part, Sprite } from '#engine';
import { CfgBundles } from '#globals/CfgBundles';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { GlobalMgr } from '#globals/GlobalMgr';
import { answered, insist } from '#globals/insist';
import { MjInitConfig } from '#globals/MjInitConfig';
import { runningPlatform } from '#globals/runningPlatform';
import { GameUpdate } from './GameUpdate';
import { almost, checkStep, LoadingProgress, LoadingStatus, loadStep } from './LoadingProgress';
import { LoadingVersionCtr } from './LoadingVersionCtr';
import { LoginRoad } from './LoginRoad';
import { UIAgeTips } from './UIAgeTips';
import { UILadingDebug } from './UILadingDebug';
import { UIRealAuthenticate } from './UIRealAuthenticate';

const {
  AFRAMEWORK_NATIVE_CHECKREQUESTPERMISSIONRESULT: permissionAnswer,
  AFRAMEWORK_SDK_SIGNFAILD,
  APKUPDATE_UPDATE,
} = Define.EVENTS;

/** What it hears of as long as it is to be seen. */
const heard = ['LoginEnter', AFRAMEWORK_SDK_SIGNFAILD, permissionAnswer, APKUPDATE_UPDATE] as const;

/** Seconds until the first bundles are on their way, whatever is missing of the screen. */
const longestWait = 3;

/** The bundles' last report of their progress stays this much below their end. */
const bundlesLag = 0.15;

/** From the game's start to the main scene: version, updates, first bundles and tables, then the login. */
export class UILoading extends BaseNode {
  @part(UIMsgBox) msgbox!: UIMsgBox;
  @part(UIAgeTips) agetips!: UIAgeTips;
  @part(UIRealAuthenticate) realAuth!: UIRealAuthenticate;
  @part() nAgetip!: Node;
  @part() nLoginBtns!: Node;
  /** Moves while the player waits. */
  @part() nSpineLoad!: Node;
  @part(i18nLabel) txtPercent!: i18nLabel;
  @part(Sprite) sprPercent!: Sprite;
  @part(UILadingDebug) loadingdebug!: UILadingDebug;
  @part(Label) txtVersion!: Label;

  readonly per = new LoadingProgress();
  readonly versionCtr = new LoadingVersionCtr(this);
  readonly road = new LoginRoad(this);
  readonly updates = new GameUpdate(this);
  _fadeoutComplete: (() => void) | undefined;

  override onLoad(): void {
    super.onLoad();
    this.setupUi();
  }

  override initialize(): void {
    super.initialize();
    i18nMgr.init(CusNative.isMainland() ? '' : Define.Language.EN);
    GlobalMgr.userAgreeInfo.initLoad();
    this.resetWidget();
    this.addBlockInputEvents();
    this.loadingdebug.loading = this;
    this.realAuth.completeSuccessCallback = () => this.road.realAuthComplete();
    for (const panel of [this.loadingdebug, this.msgbox, this.agetips, this.realAuth]) {
      panel.setupUi();
      panel.hide();
    }
    this.nSpineLoad.active = false;
    this._setLoginBtnsActive(false);
    this.nAgetip.active = CusNative.isMainland();
    this.enterCheckVersion();
    this.readVersion();
    // The screen's own pictures go first.
    engine.whenComplete(longestWait, () => {
      for (const { dirName } of CfgBundles.firstLoad) assets.source.expect?.(dirName);
    });
  }

  /** The version that the game was built as. */
  private async readVersion(): Promise<void> {
    const list = await insist(() =>
      answered<JsonAsset>((done) => assets.bundle('loading')!.load('version/project', JsonAsset, done)),
    );
    GlobalMgr.localVersion = list.json.version;
    this.versionCtr.startRequest();
  }

  override onEnable(): void {
    super.onEnable();
    const { road } = this;
    this.addCenterEvent('LoginEnter', () => road._bindLoginEnter());
    this.addCenterEvent(AFRAMEWORK_SDK_SIGNFAILD, () => road.signFaild());
    this.addCenterEvent(permissionAnswer, () => road._loginTypeClickLogin());
    this.updates.listen();
    this.listenToSockets();
  }

  override onDisable(): void {
    super.onDisable();
    for (const event of heard) this.offCenterEvent(event);
    this.ignoreSockets();
  }

  /** They come with the first bundles. */
  private listenToSockets(): void {
    const { w_net } = globalThis;
    if (!w_net) return;
    this.ignoreSockets();
    const faild = (): void => this.road._loginFaild();
    w_net.loginNet.addLoadingFaildListener(faild);
    w_net.gameNet.addLoadingFaildListener(faild);
    this.addCenterEvent('NetLoginSuccess', () => this.road._bindLoginSuccess());
    w_net.gameNet.addEvent(MjInitConfig.EventNetId, ({ code }) => this.road.connectionChanged(code), this);
  }

  /** The main scene takes care of them. */
  ignoreSockets(): void {
    this.offCenterEvent('NetLoginSuccess');
    globalThis.w_net?.loginNet.clearAllTempListeners();
    globalThis.w_net?.gameNet.clearAllTempListeners();
  }

  // Progress

  setPerValue(value = 0): void {
    this.per.setPerValue(value);
  }
  addPerValue(step = 0): void {
    this.per.addPerValue(step);
  }
  enterCheckVersion(): void {
    this.per.enter(LoadingStatus.CheckVersion);
  }
  enterHotUpdate(): void {
    this.per.enter(LoadingStatus.HotUpdate);
  }
  enterApkUpdate(): void {
    this.per.enter(LoadingStatus.ApkUpdate);
  }
  enterLoadBundles(): void {
    this.per.enter(LoadingStatus.LoadBundles);
  }
  enterLoadConfigs(): void {
    this.per.enter(LoadingStatus.LoadConfigs);
  }
  enterLogin(): void {
    this.per.enter(LoadingStatus.Login);
    this.nSpineLoad.active = true;
    this._setLoginBtnsActive(false);
  }

  override update(dt: number): void {
    super.update(dt);
    // Until the main scene runs, nobody else hears of a return from the background.
    frameworkinit.checkForeground();
    const { per } = this;
    this.sprPercent.fill = per.curValue;
    this.nSpineLoad.x = (per.curValue - 0.5) * this.sprPercent.node.width;
    // The texts come a moment after the screen.
    const text = per.des && i18nMgr._lang && i18nMgr.getTxt(per.des);
    if (per.status === LoadingStatus.Login) this.txtPercent.setString_noKey(text);
    else {
      this.txtPercent.setString_noKey(`${text}${(per.curValue * 100).toFixed(1)}%`);
      const isDone = per.step(dt);
      if (isDone || !per.complete) this.nSpineLoad.active = !isDone;
      if (isDone) this._statusComplete();
    }
    this.txtVersion.text = `v${GlobalMgr.localVersion}`;
  }

  _statusComplete(): void {
    const { status } = this.per;
    if (status === LoadingStatus.CheckVersion) this._loadFirstBundles();
    else if (status === LoadingStatus.LoadBundles) {
      globalThis.w_cpt!.PlatCore.instance.setPlatform();
      this._loadInitReady();
    } else if (status === LoadingStatus.LoadConfigs) this.road._loginSign();
  }

  // What the game needs before the login

  /** The version record and the server list are there. */
  requestComplete(): void {
    this.setPerValue(almost);
    this.updates.check();
  }

  /** This version is the one to go on with. */
  finishCheck(): void {
    this.per.finish(checkStep);
  }

  async _loadFirstBundles(): Promise<void> {
    this.enterLoadBundles();
    for (const descriptor of CfgBundles.registration) AssetMgr.instance.addBundleObject(descriptor);
    const bundles = new CmtLoadBundles();
    bundles.setLoadList(CfgBundles.firstLoad);
    const progress = (share: number): void => this.setPerValue(share - bundlesLag);
    await insist(
      () =>
        new Promise<void>((resolve, reject) =>
          bundles.startLoad(progress, resolve, (name) =>
            reject(new Error(`The bundle ${name} doesn't come`)),
          ),
        ),
    );
    Logger.d('first bundles loaded');
    this.listenToSockets();
    this.per.finish(loadStep);
  }

  /** The models, the channel's analytics and the tables. */
  _loadInitReady(): void {
    this.enterLoadConfigs();
    const gd = globalThis.w_gd!;
    gd.init();
    const { track } = runningPlatform()!;
    track.setSuperProperties({
      channel: CusNative.platname(),
      serverName: CusNative.channel(),
      app_version: GlobalMgr.localVersion,
    });
    if (!CusNative.isQemb()) {
      const time = String(clock.now());
      track.trackFirstEvent({ eventName: 'device_activiate', firstCheckId: CusNative.deviceAlias, time });
    }
    track.customTrackEvent({ eventName: 'log_in' });
    track.init();
    gd.config.setProgressListener(
      (share) => this.setPerValue(share),
      () => this.per.finish(loadStep),
    );
    gd.config.loadConfig();
  }

  // The screen itself

  /** The player is back at the login. What the game said of its connection concerns nobody any more. */
  reView(): void {
    GlobalMgr.hideMsgBox();
    GlobalMgr.instance.hideNetLoading();
    this.node.active = true;
    this.node.opacity = 255;
    this.node.get(ClipPlayer)?.play('welcome');
    this.listenToSockets();
    this.showLoginOver();
    this.versionCtr.makeStale();
  }

  /** Ready for a login: the button is there and the bar full. */
  showLoginOver(): void {
    this.road.end();
    this.enterLogin();
    this.per.rest();
    this.per.des = '';
    this._setLoginBtnsActive(true);
  }

  _setLoginBtnsActive(shown: boolean): void {
    this.nLoginBtns.active = shown;
  }

  fadeoutHide(done?: () => void): void {
    this._fadeoutComplete = done;
    this.node.get(ClipPlayer)?.play('fadeout');
  }

  /** The clip's, at its end. */
  fadeOutOver(): void {
    this.node.active = false;
    this._fadeoutComplete?.();
  }

  /** The screen's own message box. */
  showMessage(info: MsgBoxInfo): void {
    this.msgbox.freshInfo(info);
    this.msgbox.playShow();
  }

  showApkForceFreshMsgBx(): void {
    this.updates.showApkForceFreshMsgBx();
  }

  onClickAgeTips(): void {
    GameAudioMgr.playClick();
    this.agetips.playShow();
  }

  onClickLoginYK(): void {
    this.road.onClickLoginYK();
  }
}
