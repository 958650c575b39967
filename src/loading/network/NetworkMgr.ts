import { BaseNoOnLoadMgr } from '#cfw/BaseNoOnLoadMgr';
import { DateFunc } from '#cfw/DateFunc';
import { frameworkinit } from '#cfw/frameworkinit';
import { Logger } from '#cfw/Logger';
import { eEventGameNet, MjInitConfig } from '#globals/MjInitConfig';
import type { CMD, CommandMessage, Draft } from '#protocol';
import { GameServer } from './GameServer';
import { LoginServer } from './LoginServer';
import { NetReconnect } from './NetReconnect';

/** The one way to the game server: commands, the server's clock, and what happens when the connection is lost. */
export class NetworkMgr extends BaseNoOnLoadMgr {
  static _ins: NetworkMgr | undefined;

  static get gateNet(): NetworkMgr {
    NetworkMgr._ins ??= new NetworkMgr();
    return NetworkMgr._ins;
  }

  static get loginNet(): LoginServer {
    return NetworkMgr.gateNet._loginServer;
  }

  static get gameNet(): GameServer {
    return NetworkMgr.gateNet._gameServer;
  }

  /** How often the game server has let the player in since the last login from the loading screen. */
  loginSuccnt = 0;
  readonly reconnect = new NetReconnect(this);
  readonly _loginServer = new LoginServer('login_server', this);
  readonly _gameServer = new GameServer('game_server', this);

  constructor() {
    super();
    this.enableSFrame = true;
    this.enableSUpdate = true;
    this.bindDefaultEvents();
  }

  override scheduleUpdate(): void {
    this.reconnect.c_scheduleUpdate();
  }

  /** The account that logs in. */
  get testCode(): string {
    return this._loginServer.testCode;
  }

  /** Throws when the message has a value that its type doesn't allow. Without a connection it is lost. */
  sendCmdData<Command extends CMD>(
    command: Command,
    message?: Draft<CommandMessage<Command>> | null,
    isCounted?: boolean,
  ): void;
  sendCmdData(command: number, message?: object | null, isCounted?: boolean): void {
    this._gameServer.sendCmdData(command, message, isCounted);
  }

  // The server's clock

  /** Whole seconds since 1970. */
  get serverTime(): number {
    return Math.floor(this._gameServer.serverTime);
  }

  /** 1 to 12, in the device's time zone. */
  get serverMonth(): number {
    return this.date.getMonth() + 1;
  }

  get serverDay(): number {
    return this.date.getDate();
  }

  /** How many days the month has. */
  get serverDays(): number {
    return DateFunc.getMonthDays(this.serverTime * 1000);
  }

  private get date(): Date {
    return new Date(this.serverTime * 1000);
  }

  // Losing and finding the connection

  /** The server closes, or the account plays elsewhere: only the player's own login brings them back. */
  sendAway(): void {
    this.reconnect.jumpReconnect();
    this.loginSuccnt = 0;
  }

  /** The player leaves: nothing reconnects. */
  closeNetwork(): void {
    Logger.d('==关闭网络===closeNetwork');
    this.sendAway();
    Logger.d('=closeNetwork=主动断开');
    // A login that is under way would open the game again.
    this._loginServer.resetstyle();
    this._gameServer.close();
  }

  /** Logs in again in place, from the login server on. The first login is the loading screen's. */
  loginReconnect(): void {
    this.reconnect.jumpReconnect();
    if (this.loginSuccnt === 0) {
      Logger.d('一次都未登录成功!!!');
      return;
    }
    if (this._gameServer.isPlaying()) {
      Logger.d('已因其他情况连接成功');
      return;
    }
    // What is left of an earlier attempt would be in the way.
    this._gameServer.resetstyle();
    this.emitReconnect();
    this._loginServer.reopen();
  }

  emitReconnect(): void {
    this.tell(eEventGameNet.Reconnect);
  }

  /** The connection is lost for good. In the background that is no news. */
  emitExitGameNet(): void {
    if (!frameworkinit.isBackgroundO()) this.tell(eEventGameNet.ExitGameNet);
  }

  private tell(code: eEventGameNet): void {
    this._gameServer.emit(MjInitConfig.EventNetId, code);
  }
}

declare global {
  /** For code that is there before the bundle "gamescripts". */
  var w_net: typeof NetworkMgr | undefined;
}
globalThis.w_net = NetworkMgr;
