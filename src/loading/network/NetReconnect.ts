import { Logger } from '#cfw/Logger';
import type { NetworkMgr } from './NetworkMgr';

/** Seconds from one attempt to the next, and how many there are. */
const pause = 5;
const mostAttempts = 2;

export enum ReconnectValidState {
  /** A loss may start a reconnection. */
  None = 0,
  /** Nothing reconnects by itself, in spite of the name: a login has to. */
  Valid = 1,
  /** It is trying. */
  Open = 2,
}

/** Brings a lost game socket back: two attempts, and then it is for the player to log in again. */
export class NetReconnect {
  validState = ReconnectValidState.None;
  /** Attempts since the player was last let in. */
  count = 0;
  /** Seconds since the loss or the last attempt. */
  waitdt = 0;

  constructor(private readonly hub: NetworkMgr) {}

  /** The player was let in. */
  resetValidState(): void {
    this.validState = ReconnectValidState.None;
    this.count = 0;
    this.waitdt = 0;
  }

  jumpReconnect(): void {
    this.validState = ReconnectValidState.Valid;
  }

  startReconnect(): void {
    if (!this._isCanWork() || this.validState !== ReconnectValidState.None) return;
    Logger.d('开启重连状态');
    this.validState = ReconnectValidState.Open;
    this.hub.emitReconnect();
  }

  isReconnecting(): boolean {
    return this.validState === ReconnectValidState.Open;
  }

  isReconnectValid(): boolean {
    return this.validState === ReconnectValidState.Valid;
  }

  _isCanWork(): boolean {
    return this.hub._gameServer.isClosed();
  }

  exit(): void {
    this._exitState();
  }

  _exitState(): void {
    this.waitdt = 0;
    this.jumpReconnect();
    this.hub.emitExitGameNet();
  }

  _retry(): void {
    // An open socket at this point is one whose server doesn't answer.
    const isSilent = !this._isCanWork();
    if (!isSilent) this.count += 1;
    if (isSilent || this.count > mostAttempts) this._exitState();
    else this.hub._gameServer.reopen();
  }

  /** The hub's, once a second. */
  c_scheduleUpdate(): void {
    if (!this.isReconnecting()) return;
    this.waitdt += 1;
    Logger.d('重连调试=====', this.waitdt);
    if (this.waitdt <= pause) return;
    this.waitdt = 0;
    this._retry();
  }
}
