import { clock } from '#engine/core/clock';
import { type Socket, services } from '#engine/services/services';
import { Define } from './Define';
import { Logger } from './Logger';

export type SocketPayload = string | Uint8Array;

export interface SocketCloseEvent {
  code: number;
  reason: string;
}

/** Hears of a socket: an error ends it without a close report. */
export interface SocketDelegate {
  onopen(): void;
  onmessage(event: { data: SocketPayload }): void;
  onerror(event: unknown): void;
  onclose(event: SocketCloseEvent): void;
}

/** One connection to one address, from the attempt to the end. What is sent leaves piece by piece, one in each frame. */
export class XWebSocket {
  /** One message is sent every so many frames. */
  static framesPerMessage: number = Define.NET_WEBSOCKET_SEND_FRAME;

  _sendlist: SocketPayload[] = [];
  _sendFrame = 0;
  private socket: Socket | undefined;
  private state: 'connecting' | 'open' | 'over' = 'connecting';

  constructor(
    private _delegate: SocketDelegate | null,
    private readonly _url: string,
  ) {
    try {
      this.socket = services.sockets.open(_url, {
        opened: () => this.opened(),
        received: (data) => this._delegate?.onmessage({ data }),
        failed: () => this.failed('no connection'),
        closed: (code, reason) => this.closed({ code, reason }),
      });
    } catch (error) {
      clock.later(0, () => this.failed(error));
    }
  }

  get url(): string {
    return this._url;
  }

  setDelegate(delegate: SocketDelegate | null): void {
    this._delegate = delegate;
  }

  isConnect(): boolean {
    return this.state === 'open';
  }

  /** It has failed or was closed, and nothing follows. */
  isOver(): boolean {
    return this.state === 'over';
  }

  /** From now on nothing is reported. */
  offline(): void {
    this._delegate = null;
  }

  /** Whether the payload was taken. A socket that isn't open drops it, with all that waits. */
  send(payload: SocketPayload): boolean {
    if (this.isConnect()) {
      this._sendlist.push(payload);
      return true;
    }
    this.clear();
    Logger.l('XWebSocket 网络已断开');
    return false;
  }

  close(code: number = Define.NetCloseCode.DEFAULT, reason = ''): void {
    this.state = 'over';
    this.socket?.close(code, reason);
  }

  /** The owner's, in every frame. */
  c_scheduleFrame(): void {
    if (this._sendlist.length === 0) return;
    this._sendFrame += 1;
    if (this._sendFrame < XWebSocket.framesPerMessage) return;
    this._sendFrame = 0;
    this.socket?.send(this._sendlist.shift()!);
  }

  private opened(): void {
    // A socket that was closed while it connected may still report that it opened.
    if (this.state !== 'connecting') return;
    this.state = 'open';
    this._delegate?.onopen();
  }

  private failed(error: unknown): void {
    this.state = 'over';
    this.clear();
    this._delegate?.onerror(error);
  }

  private closed(event: SocketCloseEvent): void {
    this.state = 'over';
    this.clear();
    console.log('wss onclose!!!', this._url);
    this._delegate?.onclose(event);
  }

  private clear(): void {
    this._sendlist = [];
    this._sendFrame = 0;
  }
}
