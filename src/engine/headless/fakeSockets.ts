import type { Socket, SocketListener, Sockets } from '#engine/services/services';

/** One socket of the game's, with the test as the server at its other end. */
export class Line implements Socket {
  readonly sent: (string | Uint8Array)[] = [];
  /** The code with which the game has closed it. */
  closed: number | undefined;

  constructor(
    readonly url: string,
    readonly listener: SocketListener,
  ) {}

  send(message: string | Uint8Array): boolean {
    return this.sent.push(message) > 0;
  }

  close(code = 1000): void {
    this.closed = code;
  }
}

/** Sockets without a network. */
export class FakeSockets implements Sockets {
  readonly lines: Line[] = [];

  open(url: string, listener: SocketListener): Line {
    if (!url.startsWith('ws')) throw new SyntaxError(url);
    const line = new Line(url, listener);
    this.lines.push(line);
    return line;
  }
}
