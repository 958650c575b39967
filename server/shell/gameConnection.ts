import type { RawData, WebSocket } from 'ws';
import { CMD, messageTypeOf, packFrame, unpackFrame } from '#protocol';
import { type Account, type Environment, handle, type Message, tick } from '#server/rules/index';
import { CloseCode } from './closeCodes';
import type { Session } from './sessions';
import type { Shell } from './shell';

/** Larger frames are dropped, and those with longer lists: the game's longest has 58 entries. */
const largestFrame = 8 * 1024;
const longestList = 100;
/**
 * Requests that may wait for their turn; then the socket goes. The game sends up to 45 in its first second, and 95 in the
 * 20 seconds after which it gives up a server that doesn't answer.
 */
const mostWaiting = 400;
/** How long tasks are carried out in one go, with one write of the account; then it is the other players' turn (ms). */
const longestTurn = 4;
/** Bytes that may wait for a client that doesn't read its answers; then the socket goes. */
const mostUnread = 512 * 1024;

/** How often the rules may act on their own for a player who is here (ms). */
const tickInterval = 1000;

const refusedResult = { result: 1 };

/** Something to be done with the player's account; returns what is sent. */
type Task = (account: Account) => Message[];

/**
 * One player's game socket after its handshake: requests come in, and are answered in their order. What the server does
 * on its own waits in the same line.
 */
export class GameConnection {
  private readonly tasks: Task[] = [];
  /** How many tasks the last turn was for. */
  private served = 0;
  private clock?: NodeJS.Timeout;
  /** Settles when the tasks at hand are done. */
  working?: Promise<void>;

  constructor(
    private readonly shell: Shell,
    private readonly socket: WebSocket,
    private readonly uid: number,
    /** The login by which the player came in. */
    readonly session: Session,
    private readonly environment: Environment,
  ) {}

  open(): void {
    const { players, accounts } = this.shell;
    players.get(this.uid)?.giveWay();
    players.set(this.uid, this);
    accounts.hold(this.uid);
    this.socket.on('message', (data, isBinary) => this.receive(data, isBinary));
    this.clock = setInterval(() => {
      if (!this.working) this.add((account) => tick(account, this.environment));
    }, tickInterval);
    this.socket.on('close', () => {
      clearInterval(this.clock);
      if (players.get(this.uid) === this) players.delete(this.uid);
      accounts.release(this.uid);
    });
    this.socket.send('200 OK');
  }

  /** A line that runs across the player's screen, before all others that wait there. */
  announce(what: string): void {
    this.send({ cmd: CMD.S2c_Server_notice, body: { what, num: 1, atOnce: true } });
  }

  /** Says what other requests of the player have brought. */
  tell(messages: readonly Message[]): void {
    for (const message of messages) this.send(message);
  }

  /** The same account plays elsewhere now. */
  private giveWay(): void {
    clearInterval(this.clock);
    this.send({ cmd: CMD.S2c_Server_shutdown, body: {} });
    this.socket.close(CloseCode.GoingAway);
  }

  private receive(data: RawData, isBinary: boolean): void {
    if (this.socket.readyState !== this.socket.OPEN) return;
    try {
      if (!isBinary) throw new Error('a text');
      const request = readRequest(data as Buffer);
      this.add((account) => handle(account, request, this.environment));
    } catch (error) {
      this.complain('frame dropped', (error as Error).message);
    }
  }

  private add(task: Task): void {
    this.tasks.push(task);
    this.working ??= this.work();
    if (this.tasks.length > mostWaiting) this.end('its requests pile up');
  }

  private async work(): Promise<void> {
    try {
      while (this.tasks.length > 0) {
        await this.shell.backlog.wait(this.served);
        const messages = await this.shell.accounts.use(this.uid, ({ account }) => this.takeTurn(account!));
        for (const message of messages) this.send(message);
      }
    } catch (error) {
      // Nothing unstored may be answered. The client comes back and finds what is stored.
      this.complain("closed, since its account can't be kept", error);
      this.tasks.length = 0;
      this.socket.close(CloseCode.ServerError);
    }
    this.working = undefined;
  }

  private takeTurn(account: Account): Message[] {
    // What is left of an earlier socket, also of one that broke, would change the account unheard on the next one.
    const playing = this.shell.players.get(this.uid);
    if (playing && playing !== this) this.tasks.length = 0;
    const end = performance.now() + longestTurn;
    const messages: Message[] = [];
    this.served = 0;
    while (this.tasks.length > 0) {
      this.served += 1;
      messages.push(...this.tasks.shift()!(account));
      if (performance.now() >= end) break;
    }
    // Whoever has left hears no answers: what doesn't fit into this turn would only keep others waiting.
    if (this.socket.readyState !== this.socket.OPEN) this.tasks.length = 0;
    return messages;
  }

  private complain(what: string, details: unknown): void {
    this.shell.complaints.add(`Player ${this.uid}: ${what}`, details);
  }

  private send({ cmd, body }: Message): void {
    if (this.socket.readyState !== this.socket.OPEN) return;
    const type = messageTypeOf(cmd)!;
    const problem = type.verify(body);
    if (problem) this.complain('answer replaced by a refusal', problem);
    this.socket.send(packFrame({ type: cmd }, type.encode(problem ? refusedResult : body)));
    if (this.socket.bufferedAmount > mostUnread) this.end('its answers pile up');
  }

  /** Whoever doesn't keep up doesn't hear a farewell either. */
  private end(reason: string): void {
    this.complain('line ended', reason);
    this.socket.terminate();
  }
}

function readRequest(frame: Buffer): Message {
  if (frame.length > largestFrame) throw new Error(`${frame.length} bytes`);
  const { header, body } = unpackFrame(frame);
  const type = messageTypeOf(header.type);
  if (!type) throw new Error(`unknown command ${header.type}`);
  return { cmd: header.type, body: type.decode(body, longestList) };
}
