import { clock } from '#engine/core/clock';
import { BaseNoOnLoadMgr } from './BaseNoOnLoadMgr';
import { Define } from './Define';
import { Logger } from './Logger';
import { type SocketCloseEvent, type SocketDelegate, type SocketPayload, XWebSocket } from './XWebSocket';

const loadingFaildListeners = 'temp_netloading_net_faild_listener';

/** Seconds that a server may take to open the line, and then for its first answer. */
const answerPatience = 10;

/** The game's end of a connection: one socket at a time. What is said over it is the subclass's matter. */
export class Network extends BaseNoOnLoadMgr implements SocketDelegate {
  _socket: XWebSocket | null = null;
  _address = '';
  /** The last socket did open. */
  _isOpened = false;
  _tempListeners = new Map<string, (() => void)[]>();
  /** A socket was closed here, and its report is still to come. */
  private isClosing = false;

  constructor(readonly _name = 'unknow') {
    super();
    this.enableSFrame = true;
    this.enableSUpdate = true;
    this.bindDefaultEvents();
  }

  // Listeners of the loading screen: a login attempt ended without success

  clearAllTempListeners(): void {
    this._tempListeners.clear();
  }

  addLoadingFaildListener(callback: () => void): void {
    this._addListener(loadingFaildListeners, callback);
  }

  emitLoadingFaildListeners(): void {
    for (const callback of [...(this._tempListeners.get(loadingFaildListeners) ?? [])]) callback();
  }

  _addListener(name: string, callback: () => void): void {
    this._tempListeners.set(name, [...(this._tempListeners.get(name) ?? []), callback]);
  }

  // The connection

  isConnected(): boolean {
    return this._socket?.isConnect() ?? false;
  }

  /** True also while a socket is still connecting. */
  isClosed(): boolean {
    return !this.isConnected();
  }

  get address(): string {
    return this._address;
  }

  setAdress(address: string): void {
    this._address = address;
  }

  /** Connects to the address, or to the last one, unless there is a socket already. */
  open(address = ''): void {
    this._address = address || this._address;
    this._isOpened = false;
    if (this._socket) return;
    console.log('websocket 连接 ', this._address);
    this._socket = new XWebSocket(this, this._address);
    this.awaitAnswer(() => this._isOpened);
  }

  /** `onclose` follows on the next turn, or at once when there is no socket. */
  close(): void {
    const event = { code: Define.NetCloseCode.DEFAULT, reason: '' };
    if (this._socket) {
      console.log('调用socket close');
      this._resetstyle();
      this.isClosing = true;
      clock.later(0, () => {
        this.isClosing = false;
        this.onclose(event);
      });
    } else if (!this.isClosing) {
      this.onclose(event);
    }
  }

  /** Closes the socket unless it is answered in time: a dead line may keep what was sent without a word. */
  protected awaitAnswer(isAnswered = () => false): void {
    const socket = this._socket;
    this.after(answerPatience, () => {
      if (this._socket === socket && !isAnswered()) this.close();
    });
  }

  /** Lets the socket go without a report. */
  resetstyle(): void {
    this._resetstyle();
  }

  _resetstyle(): void {
    this._socket?.offline();
    this._socket?.close();
    this._socket = null;
  }

  /** Whether the payload was taken; it leaves in one of the next frames. */
  send(payload: SocketPayload): boolean {
    return this._socket?.send(payload) ?? false;
  }

  override scheduleFrame(_dt: number): void {
    this._socket?.c_scheduleFrame();
  }

  // Reports of the socket

  onopen(): void {
    this._isOpened = true;
    Logger.l('websocket is connected! onopen');
  }

  /** Whether a subclass is to go on with the message. */
  onmessage(_event: { data: SocketPayload }): boolean {
    return true;
  }

  onerror(event: unknown): void {
    Logger.l('websocket error!', event);
    this._resetstyle();
  }

  onclose(_event: SocketCloseEvent): void {
    Logger.l('socket onclose!!');
    // One that was opened since the close isn't meant.
    if (this._socket?.isOver()) this._resetstyle();
  }
}
