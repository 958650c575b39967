import type { Socket, SocketListener, Sockets } from './services';

/** The part of a WebSocket that browsers and the Node.js package share. */
interface WebSocketLike {
  binaryType: string;
  readonly readyState: number;
  onopen: unknown;
  onmessage: unknown;
  onerror: unknown;
  onclose: unknown;
  send(data: string | Uint8Array): void;
  close(code?: number, reason?: string): void;
}

const open = 1;

export class WebSockets implements Sockets {
  constructor(private readonly type: new (url: string) => WebSocketLike) {}

  open(url: string, listener: SocketListener): Socket {
    const socket = new this.type(url);
    socket.binaryType = 'arraybuffer';
    let hasOpened = false;
    socket.onopen = () => {
      hasOpened = true;
      listener.opened();
    };
    socket.onmessage = ({ data }: { data: string | ArrayBuffer }) =>
      listener.received(typeof data === 'string' ? data : new Uint8Array(data));
    // Some browsers call a broken line an error before they report it as closed, and some don't.
    socket.onerror = () => {
      if (!hasOpened) listener.failed();
    };
    socket.onclose = ({ code, reason }: { code: number; reason: string }) =>
      listener.closed(code, String(reason));
    return {
      send(message) {
        if (socket.readyState !== open) return false;
        socket.send(message);
        return true;
      },
      close: (code, reason) => socket.close(code, reason),
    };
  }
}
