import { BaseNoOnLoadMgr } from '#cfw/BaseNoOnLoadMgr';
import { CusNative } from '#cfw/CusNative';
import { Define } from '#cfw/Define';
import type { BundleLoad, BundleLoadEvent } from '#cfw/frameworkEvents';
import { i18nMgr } from '#cfw/i18nMgr';
import { type MsgBoxInfo, UIMsgBox } from '#cfw/UIMsgBox';
import { UIToast } from '#cfw/UIToast';
import { Atlas, assets, clock, EditBox, engine, JsonAsset, services } from '#engine';
import { buildSettings } from './buildSettings';
import { CfgBundles } from './CfgBundles';
import { ChannelSetInfo } from './ChannelSetInfo';
import { GlobalWindow, loadGlobalPrefab, placeWindow } from './GlobalWindow';
import { UIAgreement } from './popups/UIAgreement';
import { UICommonLoading } from './popups/UICommonLoading';
import { UIModuleBundleLoad } from './popups/UIModuleBundleLoad';
import { type NetLoadingState, UINetLoading } from './popups/UINetLoading';
import type { ServerEntry, ServerFile, SystemSwitches, VersionRecord } from './records';
import { UserAgreeInfo } from './UserAgreeInfo';
import { UserServerCtr } from './UserServerCtr';

const { EVENTS, UILayerZindex } = Define;

/** Milliseconds until a new version is offered again. */
const offerPause = 60_000;

interface AgeDocument {
  Items: { key: string; value: string }[];
}

/** What the start finds out and everybody asks for: version, servers, agreement; and the windows above everything. */
export class GlobalMgr extends BaseNoOnLoadMgr {
  static _ins: GlobalMgr | undefined;

  static get instance(): GlobalMgr {
    GlobalMgr._ins ??= new GlobalMgr();
    return GlobalMgr._ins;
  }

  /** The client's version. */
  static localVersion = '';
  /** Where the settings keep the account of a test build. */
  static readonly local_usercode_key = 'debug_user_code';
  /** The player has been in the game since it was started. */
  static isOnLoad = false;
  static readonly userAgreeInfo = new UserAgreeInfo();
  static m_initsdkcount = 0;
  static versionInfo: VersionRecord = {};
  static serverFileVerInfo: ServerFile = {};
  static serverList: ServerEntry[] = [];
  static currServerInfo: ServerEntry = {};
  /** Chosen in the debug panel: takes the current server's place everywhere. */
  static debugServerInfo: ServerEntry | undefined;
  /** The message box speaks of the connection: no other message may take its place. */
  static MsgBoxNetUse = false;
  static m_uicommonloadingflag = true;
  private static _userServerCtr: UserServerCtr | undefined;
  static __antiaddection: AgeDocument | undefined;

  static readonly m_msgbox = new GlobalWindow(() => UIMsgBox);
  static readonly m_agreement = new GlobalWindow(() => UIAgreement);
  static readonly m_uicommonloading = new GlobalWindow(() => UICommonLoading);
  readonly channelSetInfo = new ChannelSetInfo();
  readonly m_bundleLoad = new GlobalWindow(() => UIModuleBundleLoad);
  readonly m_netloading = new GlobalWindow(() => UINetLoading);
  /** The player knows that there is a new version. */
  private isOutdated = false;
  private netFaildListener: (() => void) | undefined;

  static get userServerCtr(): UserServerCtr {
    GlobalMgr._userServerCtr ??= new UserServerCtr();
    return GlobalMgr._userServerCtr;
  }

  // The version record

  static setVersionInfo(record: VersionRecord): void {
    GlobalMgr.versionInfo = record;
    if (GlobalMgr.isJumpRealAuth()) GlobalMgr.userAgreeInfo.setRealauthStausComplete();
    if (GlobalMgr.isJumpAgree()) GlobalMgr.userAgreeInfo.setAgreeJump();
    GlobalMgr.nativeStartApp();
  }

  private static get switches(): SystemSwitches | undefined {
    const { iosInfo, androidInfo } = GlobalMgr.versionInfo;
    return CusNative.isIOS() ? iosInfo : CusNative.isAndroid() ? androidInfo : undefined;
  }

  static isJumpRealAuth(): boolean {
    const switches = GlobalMgr.switches;
    return !switches || Boolean(switches.jumpRealAuth);
  }

  static isJumpAgree(): boolean {
    const switches = GlobalMgr.switches;
    return !switches || Boolean(switches.jumpAgree);
  }

  static isOpenHotUpdate(): boolean {
    return Boolean(GlobalMgr.switches?.openHotUpdate);
  }

  /** What the gift-code screen explains. */
  static infomation(): string {
    return GlobalMgr.versionInfo.infomation?.[i18nMgr.lang] ?? '';
  }

  /** Lets the host begin its own services, which it may once the player is known to be of age. */
  static nativeStartApp(): void {
    if (!GlobalMgr.userAgreeInfo.isRealAuth()) return;
    if (GlobalMgr.m_initsdkcount === 0) CusNative.initSdkApp();
    CusNative.startApp();
    GlobalMgr.m_initsdkcount += 1;
  }

  // Servers

  static get loginServerInfo(): ServerEntry {
    return GlobalMgr.debugServerInfo ?? GlobalMgr.currServerInfo;
  }

  /** Makes a server of the list the current one; an unknown name changes nothing. */
  static setCurrServerInfo(name: string): void {
    const entry = GlobalMgr.serverList.find(({ server_name }) => server_name === name);
    if (entry) GlobalMgr.currServerInfo = entry;
  }

  static isServerOn(): boolean {
    return GlobalMgr.loginServerInfo.status === 'on';
  }

  static get currServerName(): string {
    return GlobalMgr.loginServerInfo.server_name ?? '';
  }

  /** What stands before the addresses of sockets. */
  static get currServerAgree(): string {
    return buildSettings.scheme === 'https' ? 'wss://' : 'ws://';
  }

  static get currLoginLinkUrl(): string {
    const { login_url, l_port } = GlobalMgr.loginServerInfo;
    return `${login_url}:${l_port}`;
  }

  static get currGameLinkUrl(): string {
    const { login_url, g_port } = GlobalMgr.loginServerInfo;
    return `${login_url}:${g_port}`;
  }

  /** Why the server is closed. */
  static noticeFreshContent(): string {
    const { notice_cn, notice_en, notice_tw } = GlobalMgr.loginServerInfo;
    return GlobalMgr.inLanguage(notice_cn, notice_en, notice_tw) || i18nMgr.getCfgTxt('serverConnctError');
  }

  /** Why the game has to be installed anew. */
  static foreupdateFreshContent(): string {
    const { force_zh, force_en, force_tw } = GlobalMgr.versionInfo;
    return GlobalMgr.inLanguage(force_zh, force_en, force_tw);
  }

  static inLanguage(chinese = '', english = '', traditional = ''): string {
    if (i18nMgr.isCh()) return chinese;
    if (i18nMgr.isEn()) return english;
    return i18nMgr.isTw() ? traditional : '';
  }

  // Age rating and real-name check

  static loadAgeTips(done: (text: string) => void): void {
    GlobalMgr.loadAgeText('grading', done);
  }

  static loadRealAuth(done: (text: string) => void): void {
    GlobalMgr.loadAgeText('anti', done);
  }

  private static loadAgeText(key: string, done: (text: string) => void): void {
    const give = ({ Items }: AgeDocument): void => done(Items.find((row) => row.key === key)?.value ?? '');
    if (GlobalMgr.__antiaddection) {
      give(GlobalMgr.__antiaddection);
      return;
    }
    assets.common.load('json/antiaddiction', JsonAsset<AgeDocument>, (error, document) => {
      if (!document) {
        console.error(error);
        return;
      }
      GlobalMgr.__antiaddection = document.json;
      give(document.json);
    });
  }

  // Messages

  /** Shows a message. One about the connection stays until the player has answered it. */
  static showMsgBox(info: MsgBoxInfo, isNet = false): void {
    if (!isNet && GlobalMgr.MsgBoxNetUse) return;
    GlobalMgr.MsgBoxNetUse = isNet;
    endWriting();
    const closing = (callback?: () => void) => () => {
      GlobalMgr.MsgBoxNetUse = false;
      callback?.();
    };
    const { sureCallback, cancelCallback, closeCallback = cancelCallback } = info;
    GlobalMgr.m_msgbox.use((box) => {
      box.setZindex(UILayerZindex.Global - 1);
      box.freshInfo({
        ...info,
        sureCallback: closing(sureCallback),
        cancelCallback: closing(cancelCallback),
        closeCallback: closing(closeCallback),
      });
      box.playShow();
    });
  }

  static hideMsgBox(): void {
    GlobalMgr.MsgBoxNetUse = false;
    GlobalMgr.m_msgbox.dismissed()?.hide();
  }

  /** The connection is lost for good. */
  static netOnClose(then: () => void): void {
    const content = i18nMgr.getCfgTxt('DisconnectReconnect004');
    GlobalMgr.showMsgBox({ content, bShowClose: false, sureCallback: then }, true);
  }

  static showToast(text: string): void {
    GlobalMgr.toast((toast) => toast.showYellowTip(text));
  }

  static showGrayToast(text: string): void {
    GlobalMgr.toast((toast) => toast.showGrayTip(text));
  }

  private static toast(show: (toast: UIToast) => void): void {
    loadGlobalPrefab('UIToast', (prefab) => {
      const toast = placeWindow(UIToast, prefab);
      toast.setZindex(UILayerZindex.System);
      show(toast);
    });
  }

  static showAgreement(done: () => void): void {
    GlobalMgr.m_agreement.use((box) => {
      box.agreeSuccessCallback = done;
      box.setZindex(UILayerZindex.Global - 1);
      box.playShow();
    });
  }

  static hideAgreement(): void {
    GlobalMgr.m_agreement.dismissed()?.playHide();
  }

  // What tells the player to wait

  /** Keeps all touches away while something is asked of a server. */
  static showCommonLoading(): void {
    GlobalMgr.m_uicommonloadingflag = true;
    GlobalMgr.m_uicommonloading.use((overlay) => {
      overlay.setZindex(UILayerZindex.Global);
      overlay.setCActive(GlobalMgr.m_uicommonloadingflag);
    });
  }

  static hideCommonLoading(): void {
    GlobalMgr.m_uicommonloadingflag = false;
    GlobalMgr.m_uicommonloading.made?.hide();
  }

  /** Shows an overlay while a window's bundle loads. The maps have an overlay of their own. */
  bindEvents(): void {
    // Once the connection is lost, the pictures that tell of it can't be fetched any more.
    assets.bundle('globals')?.load('connection', Atlas, () => {});
    const bind = (event: BundleLoadEvent, react: (load: BundleLoad) => void): void =>
      this.addCenterEvent(event, (load) => {
        if (!CfgBundles.isMainBundle(load.bundleName)) react(load);
      });
    const label = i18nMgr.getCfgTxt('layout_loadingPart');
    bind(EVENTS.BUNDLE_LOAD_START, () => this.showModuleBundleLoad(0, label));
    bind(EVENTS.BUNDLE_LOAD_PERCENT, ({ percent }) => this.showModuleBundleLoad(percent, label));
    this.addCenterEvent(EVENTS.BUNDLE_LOAD_COMPLETE, ({ bundleName, complete }) => {
      if (!CfgBundles.isMainBundle(bundleName)) this.after(0, () => this.hideModuleBundleLoad());
      if (!complete && !this.isOutdated) GlobalMgr.showGrayToast(i18nMgr.getCfgTxt('serverConnctError'));
    });
    engine.events.on('outdated', this.offerNewVersion, this);
  }

  /** What the running game lacks may be missed again and again: the player is asked now and then. */
  private offerNewVersion(): void {
    if (this.isOutdated) return;
    this.isOutdated = true;
    clock.later(offerPause, () => {
      this.isOutdated = false;
    });
    GlobalMgr.showMsgBox({
      content: i18nMgr.getCfgTxt('layout_newVersion'),
      lblCancelTitle: i18nMgr.getCfgTxt('layout_playOn'),
      bShowCancel: true,
      sureCallback: () => services.device.restart(),
    });
  }

  /** Something is on its way. While the connection is lost, its own overlay says why nothing comes. */
  showModuleBundleLoad(percent: number, label: string): void {
    if (this.m_netloading.made?.node.active) return;
    this.m_bundleLoad.use((overlay) => {
      overlay.setPercent(percent, label);
      overlay.setZindex(UILayerZindex.Global);
      overlay.playShow();
    });
  }

  hideModuleBundleLoad(): void {
    this.m_bundleLoad.dismissed()?.playHide();
  }

  /** Tells how it stands with the lost connection. */
  showNetLoading(state: NetLoadingState): void {
    endWriting();
    this.hideModuleBundleLoad();
    this.m_netloading.use((overlay) => {
      overlay.faildListener = this.netFaildListener;
      overlay.setZindex(UILayerZindex.Global);
      overlay.playShow();
      overlay.setState(state);
    });
  }

  /** Is called when the overlay has shown the failure long enough. */
  netLoadingBindFaild(listener: () => void): void {
    this.netFaildListener = listener;
    if (this.m_netloading.made) this.m_netloading.made.faildListener = listener;
  }

  hideNetLoading(): void {
    this.m_netloading.dismissed()?.playHide();
  }
}

/** The device's own text field would lie above what is shown now. */
const endWriting = (): void => EditBox.keyboard?.close();
