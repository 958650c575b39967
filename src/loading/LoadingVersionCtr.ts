import { BaseNoOnLoadMgr } from '#cfw/BaseNoOnLoadMgr';
import { CusNative } from '#cfw/CusNative';
import { Functions } from '#cfw/Functions';
import { Logger } from '#cfw/Logger';
import { clock } from '#engine';
import { GlobalMgr } from '#globals/GlobalMgr';
import { insist } from '#globals/insist';
import { MjInitConfig } from '#globals/MjInitConfig';
import type { ServerEntry, ServerFile, VersionRecord } from '#globals/records';
import type { UILoading } from './UILoading';

/** Below 0 when version a ("1.10.0") is older than b, above 0 when it is newer. */
export const compareClientVersion = (a: string, b: string): number =>
  Math.sign(Functions.compareVersion(a, b));

/** Asks the resource server for the build's version record and the list of servers. */
export class LoadingVersionCtr extends BaseNoOnLoadMgr {
  /** The server list has been taken: from now on its entries are only brought up to date. */
  m_setonceCurrServer = false;
  /** When the server list was asked for last, in the steady clock's milliseconds. */
  requestTime = 0;

  constructor(private readonly loading: UILoading) {
    super();
  }

  async startRequest(): Promise<void> {
    this.loading.enterCheckVersion();
    await this.requestVersionInfo();
    this.loading.setPerValue(0.32);
    await this.requestServerFileVer();
    this.loading.setPerValue(0.96);
    this.loading.requestComplete();
  }

  async requestVersionInfo(): Promise<void> {
    const url = MjInitConfig.versionRecordUrl(CusNative.platname());
    const record = await this.ask<VersionRecord>(url, 'http_server_url');
    Logger.d('version record', JSON.stringify(record));
    GlobalMgr.setVersionInfo(record);
  }

  isNeedRequest(): boolean {
    return clock.steady() - this.requestTime >= MjInitConfig.http_server_file_ver_request_distime * 1000;
  }

  /** The next login looks at the server list again. */
  makeStale(): void {
    this.requestTime = clock.steady() - MjInitConfig.http_server_file_ver_request_distime * 2000;
  }

  async requestServerFileVer(): Promise<void> {
    this.requestTime = clock.steady();
    const file = await this.ask<ServerFile>(GlobalMgr.versionInfo.http_server_url ?? '', 'server_list');
    this.requestTime = clock.steady();
    Logger.d('server list', JSON.stringify(file));
    GlobalMgr.serverFileVerInfo = file;
    this.setServerList(file.server_list);
  }

  /** Asks until an answer comes that has what the login can't do without. */
  private ask<T>(url: string, needed: keyof T): Promise<T> {
    const request = (): Promise<T> =>
      new Promise((resolve, reject) => {
        this.cmtHttpMgr.get(url, (success, answer) => {
          if (success && answer?.[needed]) resolve(answer);
          else {
            this.makeStale();
            reject(new Error(`No answer from ${url}`));
          }
        });
      });
    return insist(request);
  }

  /** Takes the list once; after that the choice of server stays, and what is known of it follows the list. */
  setServerList(list: ServerEntry[] | undefined): void {
    if (!Array.isArray(list)) return;
    if (!this.m_setonceCurrServer) {
      const own = CusNative.channel();
      GlobalMgr.serverList = list;
      GlobalMgr.setCurrServerInfo(own);
      this.m_setonceCurrServer = list.some(({ server_name }) => server_name === own);
      // A list without the build's own server may be one that is just being written.
      if (!this.m_setonceCurrServer) this.makeStale();
      return;
    }
    for (const known of GlobalMgr.serverList) {
      Object.assign(
        known,
        list.find(({ server_name }) => server_name === known.server_name),
      );
    }
  }

  /** Whether the server lets this version in. */
  versionSectionCheck(version: string): boolean {
    const { min_client_ver = '', max_client_ver = '' } = GlobalMgr.loginServerInfo;
    return (
      compareClientVersion(version, min_client_ver) >= 0 && compareClientVersion(version, max_client_ver) <= 0
    );
  }

  /** What the hot update brings. */
  hotupdateFreshContent(): string {
    const { zh_content, en_content, tw_content } = GlobalMgr.versionInfo;
    return GlobalMgr.inLanguage(zh_content, en_content, tw_content);
  }

  foreupdateFreshContent(): string {
    return GlobalMgr.foreupdateFreshContent();
  }

  noticeFreshContent(): string {
    return GlobalMgr.noticeFreshContent();
  }
}
