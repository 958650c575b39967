import { Define } from '#cfw/Define';
import { type HotUpdateCheck, HotUpdateMgr, type HotUpdateProgress } from '#cfw/HotUpdateMgr';
import { i18nMgr } from '#cfw/i18nMgr';
import { LocalMgr } from '#cfw/LocalMgr';
import { Logger } from '#cfw/Logger';
import { apkFailed } from '#cfw/RwDownloadApk';
import { assets, JsonAsset, services } from '#engine';
import { GlobalMgr } from '#globals/GlobalMgr';
import { answered, insist } from '#globals/insist';
import { runningPlatform } from '#globals/runningPlatform';
import { compareClientVersion } from './LoadingVersionCtr';
import type { UILoading } from './UILoading';

const { APKUPDATE_UPDATE, HOTUPDATE_CHECK, HOTUPDATE_UPDATE } = Define.EVENTS;

/** The device's folder for the files of hot updates. */
const folder = 'Template';
/** The list of the files that the game was built with. */
const ownList = { bundle: 'loading', path: 'version/files' };

/** Brings the game up to date: its files by a hot update, or all of it by a new application package. */
export class GameUpdate {
  constructor(private readonly loading: UILoading) {}

  listen(): void {
    const { loading } = this;
    const manager = HotUpdateMgr.instance;
    manager.addEvent(HOTUPDATE_CHECK, (answer) => this.checked(answer), loading);
    manager.addEvent(HOTUPDATE_UPDATE, (news) => this.updating(news), loading);
    loading.addCenterEvent(APKUPDATE_UPDATE, (share) => this.downloading(share));
  }

  /** Looks whether a newer version waits; the version check of the loading screen ends with the answer. */
  async check(): Promise<void> {
    const { version = '', http_hot_url = '' } = GlobalMgr.versionInfo;
    if (!services.device.isNative) {
      this.loading.finishCheck();
      return;
    }
    const manager = HotUpdateMgr.instance;
    manager.setPathName(folder);
    if (!GlobalMgr.isOpenHotUpdate() || compareClientVersion(version, GlobalMgr.localVersion) <= 0) {
      this.dropEarlier();
      return;
    }
    manager.setHttpUpdateUrl(http_hot_url);
    manager.setVersion(version);
    const { bundle, path } = ownList;
    await insist(() => answered<JsonAsset>((done) => assets.bundle(bundle)!.load(path, JsonAsset, done)));
    manager.setManiFileUrl(`${bundle}:${path}`);
    manager.init();
    GlobalMgr.localVersion = manager.getLocalVersion();
    manager.checkUpdate();
  }

  /** What an earlier update brought is of no more use. The game starts again without it, once it is really gone. */
  private dropEarlier(): void {
    const playOn = (): void => this.loading.finishCheck();
    if (HotUpdateMgr.instance.removeHotUpdateDirs()) {
      services.files.saved().then(() => services.device.restart(), playOn);
    } else playOn();
  }

  private checked({ waitUpdate, errstr }: HotUpdateCheck): void {
    Logger.d('hot update', errstr);
    if (!waitUpdate) {
      this.loading.finishCheck();
      return;
    }
    this.loading.per.rest();
    if (GlobalMgr.isOnLoad) return;
    this.loading.showMessage({
      content: this.loading.versionCtr.hotupdateFreshContent(),
      bShowClose: false,
      sureCallback: () => {
        if (GlobalMgr.versionInfo.clear_storage) LocalMgr.instance.clearGlobal();
        this.update();
      },
    });
  }

  private update(): void {
    this.loading.enterHotUpdate();
    HotUpdateMgr.instance.hotUpdate();
  }

  private updating({ updating, filePercent, failed, errstr }: HotUpdateProgress): void {
    if (updating) this.loading.setPerValue(filePercent);
    if (!failed) return;
    Logger.w('hot update', errstr);
    this.loading.per.rest();
    this.loading.showMessage({
      content: i18nMgr.getCfgTxt('layout_updateFailed'),
      lblSureTitle: i18nMgr.getCfgTxt('layout_retry'),
      lblCancelTitle: i18nMgr.getCfgTxt('layout_playOn'),
      bShowCancel: true,
      bShowClose: false,
      sureCallback: () => this.update(),
      cancelCallback: () => {
        this.loading.enterCheckVersion();
        this.loading.finishCheck();
      },
    });
  }

  // The application package

  /** The server doesn't let this version in: a newer game has to be installed. */
  showApkForceFreshMsgBx(): void {
    this.loading.showMessage({
      content: this.loading.versionCtr.foreupdateFreshContent(),
      sureCallback: () => this.install(),
    });
  }

  private install(): void {
    const platform = runningPlatform();
    const { http_apkdownload_url: downloadUrl = '', apkdownload_md5: digest } = GlobalMgr.versionInfo;
    platform?.track.customTrackEvent({
      eventName: 'apk_forcefresh_jump',
      eventKeys: ['download_url'],
      eventValues: [downloadUrl],
    });
    if (platform?.isApkDownload()) {
      this.loading._setLoginBtnsActive(false);
      this.loading.realAuth.hide();
      this.loading.enterApkUpdate();
    }
    platform?.updateGame({ downloadUrl, digest });
  }

  private downloading(share: number): void {
    if (share !== apkFailed && share < 1) {
      this.loading._setLoginBtnsActive(false);
      this.loading.setPerValue(share);
      return;
    }
    // Also with the package there: the player may put off its installation.
    this.loading.showLoginOver();
    if (share === 1) return;
    this.loading.showMessage({
      content: i18nMgr.getCfgTxt('layout_updateFailed'),
      lblSureTitle: i18nMgr.getCfgTxt('layout_retry'),
      sureCallback: () => this.retryInstall(),
    });
  }

  /** Another package may have been published meanwhile. */
  private async retryInstall(): Promise<void> {
    await this.loading.versionCtr.requestVersionInfo();
    this.install();
  }
}
