import { assets, clock, JsonAsset, services } from '#engine';
import { searchPaths } from '#engine/assets/searchPaths';
import {
  isManifest,
  manifestName,
  type UpdateManifest,
  type UpdateNews,
  Updater,
} from '#engine/assets/updater';
import { BaseNoOnLoadMgr } from './BaseNoOnLoadMgr';
import { Define } from './Define';
import { Functions } from './Functions';
import { Logger } from './Logger';
import { md5 } from './md5';

const { HOTUPDATE_CHECK, HOTUPDATE_UPDATE } = Define.EVENTS;

export enum HotUpdateState {
  Default = 0,
  Checking = 1,
  /** A newer version waits. */
  CheckOver = 2,
  Updating = 3,
  /** The game is about to restart. */
  Finish = 4,
}

/** The answer to a check, as `HOTUPDATE_CHECK`. A check that failed counts as up to date. */
export interface HotUpdateCheck {
  version: string;
  errstr: string;
  alreadyNew?: boolean;
  waitUpdate?: boolean;
  /** To be downloaded. */
  bytes?: number;
}

/** News of an update, as `HOTUPDATE_UPDATE`. */
export interface HotUpdateProgress {
  version: string;
  errstr?: string;
  /** True while files come in; false when the update has failed and may be tried again. */
  updating?: boolean;
  /** From 0 to 1. */
  bytePercent?: number;
  filePercent?: number;
  byteProgress?: string;
  fileProgress?: string;
  failed?: boolean;
  alreadyNew?: boolean;
  finished?: boolean;
}

/** Replaces the game's files on a device by those of a newer version. */
export class HotUpdateMgr extends BaseNoOnLoadMgr {
  static _ins: HotUpdateMgr | undefined;

  static get instance(): HotUpdateMgr {
    HotUpdateMgr._ins ??= new HotUpdateMgr();
    return HotUpdateMgr._ins;
  }

  /** The folder in which each version has its own; ends with a slash. */
  _hotUpdateUrl = '';
  _am: Updater | undefined;
  /** The device's folder for the files. */
  _storagePath = '';
  _updateState = HotUpdateState.Default;
  /** The version to be fetched. */
  _version = '1.0.0';
  /** An earlier update is in use. */
  _hasStorageManifest = false;
  _localVersion = '';
  private manifest: UpdateManifest | undefined;

  setHttpUpdateUrl(address: string): void {
    this._hotUpdateUrl = address;
  }

  setPathName(folder: string): void {
    if (services.device.isNative) this._storagePath = folder;
  }

  /** Takes a version of three parts. */
  setVersion(version: string): void {
    if (version.split('.').length === 3) this._version = version;
  }

  getLocalVersion(): string {
    return this._localVersion;
  }

  /**
   * Names the manifest that the game was built with, as "bundle:path" of a document that is loaded. The one of an earlier
   * update takes its place, unless the game has been installed anew since.
   */
  setManiFileUrl(reference: string): void {
    const [bundle = '', path = ''] = reference.split(':');
    const packaged = assets.bundle(bundle)?.loaded(path, JsonAsset)?.json;
    this.manifest = isManifest(packaged) ? packaged : undefined;
    const stored = this.storedManifest();
    const isOlder = Functions.compareVersion(stored?.version ?? '', this.manifest?.version ?? '') <= 0;
    this._hasStorageManifest = stored !== undefined && !isOlder;
    if (this._hasStorageManifest) this.manifest = stored;
    else this.removeHotUpdateDirs();
    this._localVersion = this.manifest?.version ?? '';
    Logger.native(`热更新: 本地版本号(${this._localVersion}), 远程版本号(${this._version})`);
  }

  /** The manifest of an update that was finished. */
  private storedManifest(): UpdateManifest | undefined {
    if (!searchPaths.folders.includes(this._storagePath)) return undefined;
    const bytes = services.files.read(`${this._storagePath}/${manifestName}`);
    try {
      const manifest = JSON.parse(new TextDecoder().decode(bytes));
      return isManifest(manifest) ? manifest : undefined;
    } catch {
      return undefined;
    }
  }

  /** Deletes the files of earlier updates. True if there were any: then what is loaded is theirs until a restart. */
  removeHotUpdateDirs(): boolean {
    if (!this._storagePath || services.files.list(this._storagePath).length === 0) return false;
    // Should the game end in the middle of this, it starts with its own files and not with parts of two versions.
    searchPaths.forget();
    services.files.remove(this._storagePath);
    return true;
  }

  init(): void {
    if (!services.device.isNative) return;
    this._am = new Updater(
      this._storagePath,
      // A lower version is one to go back to.
      (local, remote) => local !== remote,
      (bytes, file) => md5(bytes) === file.md5,
    );
  }

  isChecking(): boolean {
    return this._updateState === HotUpdateState.Checking;
  }

  isCheckOver(): boolean {
    return this._updateState === HotUpdateState.CheckOver;
  }

  isUpdating(): boolean {
    return this._updateState === HotUpdateState.Updating;
  }

  /** Answers by `HOTUPDATE_CHECK`. */
  checkUpdate(): void {
    if (!this._am) return;
    if (this.isChecking() || this.isUpdating()) {
      Logger.native('Checking or updating ...');
      return;
    }
    this._updateState = HotUpdateState.Checking;
    this.prepare(this._am);
    this._am.check((news) => this.checked(news));
  }

  private checked(news: UpdateNews): void {
    const record: HotUpdateCheck = { version: this._version, errstr: '' };
    this._updateState = HotUpdateState.Default;
    if (news.kind === 'found') {
      this._updateState = HotUpdateState.CheckOver;
      record.bytes = news.bytes;
      record.errstr = `检测到可更新的版本,大小为${news.bytes}b`;
      record.waitUpdate = true;
    } else {
      record.alreadyNew = true;
      if (news.kind === 'upToDate') record.errstr = '已经是最新版本';
      else record.errstr = news.kind === 'noLocalManifest' ? '未找到本地配置文件' : '配置文件下载失败';
    }
    clock.later(500, () => this.emitEvent(HOTUPDATE_CHECK, record));
  }

  /** Answers by `HOTUPDATE_UPDATE` until it has failed, or the game restarts. */
  hotUpdate(): void {
    if (!this._am || this.isChecking() || this.isUpdating()) return;
    this._updateState = HotUpdateState.Updating;
    this.prepare(this._am);
    this._am.update((news) => {
      if (this.isUpdating()) this.updated(news);
    });
  }

  private updated(news: UpdateNews): void {
    const record: HotUpdateProgress = { version: this._version };
    switch (news.kind) {
      case 'progress':
        record.errstr = '';
        record.updating = true;
        record.bytePercent = news.totalBytes ? news.bytes / news.totalBytes : 1;
        record.filePercent = news.totalFiles ? news.files / news.totalFiles : 1;
        record.byteProgress = `${news.bytes} / ${news.totalBytes}`;
        record.fileProgress = `${news.files} / ${news.totalFiles}`;
        break;
      case 'fileFailed':
        record.errstr = `更新失败: ${news.path}${news.message}`;
        break;
      case 'finished':
        record.errstr = '更新完成, 等待重启';
        record.finished = true;
        this.restart();
        break;
      default:
        this._updateState = HotUpdateState.Default;
        record.failed = true;
        record.updating = false;
        if (news.kind === 'upToDate') record.alreadyNew = true;
        record.errstr = failureText(news);
    }
    this.emitEvent(HOTUPDATE_UPDATE, record);
  }

  private restart(): void {
    this._updateState = HotUpdateState.Finish;
    searchPaths.use([this._storagePath, ...searchPaths.folders]);
    clock.later(1000, () => services.device.restart());
  }

  /** Tells the updater which files there are, and where those of the other version lie. */
  private prepare(updater: Updater): void {
    const packageUrl = `${this._hotUpdateUrl}v${this._version}/`;
    const remote = {
      packageUrl,
      remoteVersionUrl: `${packageUrl}version.manifest`,
      remoteManifestUrl: `${packageUrl}${manifestName}`,
    };
    updater.load(this.manifest && { ...this.manifest, ...remote });
  }
}

function failureText(news: UpdateNews): string {
  switch (news.kind) {
    case 'noLocalManifest':
      return '未找到本地配置文件';
    case 'noRemoteManifest':
      return '下载配置文件失败';
    case 'upToDate':
      return '已经是最新版本';
    case 'failed':
      return `更新失败: ${news.message}`;
    default:
      return '';
  }
}
