import type { XWebSocket } from '#cfw/XWebSocket';
import { NetworkMgr } from '#loading/network/NetworkMgr';

/**
 * Remembers that a request waits for its answer, so that it isn't sent twice. What a lost connection still owed never
 * comes: on a new one the request may be sent again.
 */
export class OpenRequest {
  private socket: XWebSocket | null = null;

  get isOpen(): boolean {
    return this.socket !== null && this.socket === NetworkMgr.gameNet._socket;
  }

  /** The line that it went through has broken: whether the server has heard it isn't known. */
  get isLost(): boolean {
    return this.socket !== null && !this.isOpen;
  }

  /** Sends unless the last one is still open. */
  begin(send: () => void): void {
    if (this.isOpen) return;
    const { gameNet } = NetworkMgr;
    this.socket = gameNet.isPlaying() ? gameNet._socket : null;
    send();
  }

  answered(): void {
    this.socket = null;
  }
}
