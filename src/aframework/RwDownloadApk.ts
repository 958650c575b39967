import { services } from '#engine/services/services';
import { CryptoUtils } from './CryptoUtils';
import { Define } from './Define';
import { EventCenter } from './EventCenter';
import { md5 } from './md5';

/** What `APKUPDATE_UPDATE` tells in place of a share when a package could not be had. */
export const apkFailed = -1;

/** Downloads application packages and has them installed, each only if it has the digest that was published for it. */
export class RwDownloadApk {
  apkurl = '';
  /** Digest of the address: each one has a file of its own. */
  m_md5str = '';
  m_apkfileName = '';
  /** The last package that was installed. */
  apkStorePath = '';
  private running = new Set<string>();

  constructor(private readonly install: (path: string) => void) {}

  /** Installs the package, which is downloaded unless it already lies here whole. */
  startTask(address: string, digest: string): void {
    if (!address || this.running.has(address)) return;
    this.apkurl = address;
    this.m_md5str = CryptoUtils.md5(address);
    this.m_apkfileName = `${this.m_md5str}.apk`;
    this.running.add(address);
    this.have(address, digest, this.m_apkfileName).then(
      (path) => queueMicrotask(() => this.finish(address, path)),
      (error: Error) => queueMicrotask(() => this.fail(address, error)),
    );
  }

  private finish(address: string, path: string): void {
    this.running.delete(address);
    report(1);
    this.apkStorePath = path;
    this.install(path);
  }

  private fail(address: string, error: Error): void {
    this.running.delete(address);
    console.error('dowloadApkUrl onError', error.message);
    report(apkFailed);
  }

  /** Makes sure that the package lies among the game's files as it was published. */
  private async have(address: string, digest: string, path: string): Promise<string> {
    if (!digest) throw new Error('there is no digest for the package');
    const isWhole = (bytes: Uint8Array | undefined) => bytes !== undefined && md5(bytes) === digest;
    if (isWhole(services.files.read(path))) return path;
    const bytes = await this._download(address);
    if (!bytes) throw new Error('the package could not be downloaded');
    if (!isWhole(bytes)) throw new Error('the package does not match its digest');
    services.files.write(path, bytes);
    await services.files.saved();
    return path;
  }

  _download(address: string): Promise<Uint8Array | undefined> {
    return new Promise((resolve) => {
      // The whole share is told when the package has been found right.
      const progress = (received: number, total: number): void => {
        if (received < total) report(received / total);
      };
      services.http.download(address, progress, resolve);
    });
  }
}

const report = (share: number): void => EventCenter.instance.emit(Define.EVENTS.APKUPDATE_UPDATE, share);
