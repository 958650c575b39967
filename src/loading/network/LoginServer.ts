import { CryptoUtils } from '#cfw/CryptoUtils';
import { CusNative } from '#cfw/CusNative';
import { frameworkinit } from '#cfw/frameworkinit';
import { i18nMgr } from '#cfw/i18nMgr';
import { LocalMgr } from '#cfw/LocalMgr';
import { Logger } from '#cfw/Logger';
import { Network } from '#cfw/Network';
import type { SocketCloseEvent, SocketPayload } from '#cfw/XWebSocket';
import { buildSettings } from '#globals/buildSettings';
import { GlobalMgr } from '#globals/GlobalMgr';
import { PlatCore } from '#platform/PlatCore';
import type { NetworkMgr } from './NetworkMgr';
import { tellWhy } from './turnedAway';

const accepted = '200';

/**
 * The short talk with the login server before every game connection: it names the player and gets a pair of ids, with
 * which the game socket opens next. Neither side of the talk is ever logged.
 */
export class LoginServer extends Network {
  /** The player's number; "-1" before the first login. */
  uid = '-1';
  /** What proves that this is the player. */
  subid = '';
  /** The last login message, as JSON. */
  token = '';
  /** The login server has given a pair on this socket. */
  private isAccepted = false;
  /** What it has said. */
  private answer = '';

  constructor(
    name: string,
    private readonly hub: NetworkMgr,
  ) {
    super(name);
  }

  /** The account that logs in. A test page stays with its first one, unless the debug panel names another. */
  get testCode(): string {
    const { platform } = PlatCore.instance;
    if (!platform.isTstWeb()) return platform.openid;
    const key = GlobalMgr.local_usercode_key;
    const known = LocalMgr.instance.getLocalData<string>(key);
    if (known) return known;
    LocalMgr.instance.setLocalData(key, platform.openid);
    return platform.openid;
  }

  /** The server that the last login was for. */
  get serverName(): string {
    return this.token ? JSON.parse(this.token).server : '';
  }

  /** Takes a host with its port. One socket at a time: nothing happens while there is another. */
  openAddress(address: string): void {
    if (this.isFree) this.open(`${GlobalMgr.currServerAgree}${address}/tt`);
  }

  /** Logs in once more. An attempt that is still under way gives place to it. */
  reopen(): void {
    this.resetstyle();
    if (this.isFree) this.open();
  }

  private get isFree(): boolean {
    return this.isClosed() && this.hub._gameServer.isClosed();
  }

  override open(address?: string): void {
    this.isAccepted = false;
    this.answer = '';
    super.open(address);
  }

  override onopen(): void {
    super.onopen();
    this._sendFirstPkg();
    this.awaitAnswer();
  }

  _sendFirstPkg(): void {
    this.token = JSON.stringify({
      server: GlobalMgr.currServerName,
      ver: GlobalMgr.localVersion,
      pass: buildSettings.loginPass,
      channel: CusNative.channel(),
      sdk: PlatCore.instance.platform.sdkName,
      os: PlatCore.instance.platform.serverPlatfromStr(),
      user: this.testCode,
    });
    this.send(CryptoUtils.encryptBase64(this.token));
  }

  override onmessage({ data }: { data: SocketPayload }): boolean {
    if (typeof data !== 'string') {
      Logger.e('Network link error, msg is not string value!');
      return false;
    }
    const pair = readPair(data);
    this.isAccepted = pair !== undefined;
    this.answer = data;
    if (pair) [this.subid, this.uid] = pair;
    this.close();
    return true;
  }

  override onclose(event: SocketCloseEvent): void {
    super.onclose(event);
    // Another login is on its way already.
    if (this._socket) return;
    if (this.isAccepted) this.hub._gameServer.openAddress(GlobalMgr.currGameLinkUrl);
    else this.giveUp();
  }

  override onerror(event: unknown): void {
    super.onerror(event);
    this.giveUp();
  }

  /** The loading screen, or else the main scene, offers another try. */
  private giveUp(): void {
    const isTold = tellWhy(this.answer, () => this.hub.loginReconnect());
    if (!isTold && !frameworkinit.isBackgroundO()) {
      this.hub.emitExitGameNet();
      GlobalMgr.showGrayToast(i18nMgr.getCfgTxt('serverConnctError'));
    }
    this.emitLoadingFaildListeners();
  }
}

/** An answer is a code of three digits, a space, and after "200" the pair. Nothing for a login that was turned away. */
function readPair(answer: string): [subid: string, uid: string] | undefined {
  if (answer.slice(0, 3) !== accepted) return undefined;
  try {
    const [subid, uid] = CryptoUtils.decryptBase64(answer.slice(4)).split(' ');
    return subid && uid ? [subid, uid] : undefined;
  } catch {
    return undefined;
  }
}
