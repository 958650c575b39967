import { WebSocket } from 'ws';
import { CMD, type Draft, type GameMessages, messageTypeOf, packFrame, unpackFrame } from '#protocol';
import { loginRequest } from './loginRequest';

type Name = keyof GameMessages & keyof typeof CMD;
type RequestName = Exclude<Extract<Name, `C2s_${string}`>, `C2s_Rsp_${string}`>;
type AnswerTo<Request extends Name> = Request extends `C2s_${infer What}`
  ? GameMessages[Extract<Name, `C2s_Rsp_${What}`>]
  : never;

/** What a login gives: it opens game sockets. */
export interface Pair {
  uid: string;
  subid: string;
}

const toBase64 = (text: string) => Buffer.from(text).toString('base64');

/** Sends one text on a new socket and gives the last one that came before the socket closed. */
export async function exchange(port: number, text: string): Promise<string> {
  const socket = new WebSocket(`ws://127.0.0.1:${port}/tt`);
  let answer = '';
  return new Promise((resolve, reject) => {
    socket.on('open', () => socket.send(text));
    socket.on('error', reject);
    socket.on('close', () => resolve(answer));
    socket.on('message', (data) => {
      answer = String(data);
      // After a refusal it is for the server to close.
      if (answer.startsWith('200')) socket.close();
    });
  });
}

/** The login server's whole answer. */
export function askLogin(port: number, changes: Partial<typeof loginRequest> = {}): Promise<string> {
  return exchange(port, toBase64(JSON.stringify({ ...loginRequest, ...changes })));
}

export async function logIn(port: number, user: string): Promise<Pair> {
  const answer = await askLogin(port, { user });
  if (!answer.startsWith('200 ')) throw new Error(`login refused: ${answer}`);
  const [subid, uid] = Buffer.from(answer.slice(4), 'base64').toString().split(' ') as [string, string];
  return { uid, subid };
}

/** A player at the other end of a game socket, who knows nothing but the protocol. */
export class Client {
  /** All that came, in its order. */
  readonly received: { name: string; body: any }[] = [];
  /** Resolves with the close code. */
  readonly closed: Promise<number>;
  private readonly sent: string[] = [];
  private readonly waiting: { name: string; place: number; resolve: (body: any) => void }[] = [];

  private constructor(
    readonly socket: WebSocket,
    readonly pair: Pair,
  ) {
    this.closed = new Promise((resolve) => socket.on('close', resolve));
    socket.on('message', (data, isBinary) => {
      if (isBinary) this.receive(data as Buffer);
    });
  }

  /** Opens a game socket with the pair of a login. */
  static async enter(port: number, pair: Pair): Promise<Client> {
    const socket = new WebSocket(`ws://127.0.0.1:${port}/tt`);
    const client = new Client(socket, pair);
    const answer = await new Promise<string>((resolve, reject) => {
      socket.on('error', reject);
      socket.on('open', () =>
        socket.send(`${toBase64(pair.uid)}@${toBase64('dev_test')}#${toBase64(pair.subid)}:1`),
      );
      socket.once('message', (data) => resolve(String(data)));
    });
    if (answer !== '200 OK') throw new Error(`handshake refused: ${answer}`);
    return client;
  }

  static async play(port: number, user: string): Promise<Client> {
    return Client.enter(port, await logIn(port, user));
  }

  /** Sends a request and waits for its answer: as many answers come as there were requests, in their order. */
  ask<Request extends RequestName>(
    name: Request,
    body: Draft<GameMessages[Request]> = {} as never,
  ): Promise<AnswerTo<Request>> {
    this.send(name, body);
    return this.arrival(CMD[CMD[name] + 1]!, this.sent.filter((sent) => sent === name).length);
  }

  send<Request extends RequestName>(name: Request, body: Draft<GameMessages[Request]> = {} as never): void {
    const type = messageTypeOf(CMD[name])!;
    const problem = type.verify(body);
    if (problem) throw new Error(problem);
    this.sent.push(name);
    const header = { type: CMD[name], session: this.sent.length, req: true };
    this.socket.send(packFrame(header, type.encode(body)));
  }

  /** Waits for a message: the first, second … of this name since the socket opened. */
  arrival(name: string, place = 1): Promise<any> {
    return new Promise((resolve, reject) => {
      const messages = this.received.filter((message) => message.name === name);
      if (messages.length >= place) return resolve(messages[place - 1]!.body);
      this.waiting.push({ name, place, resolve });
      this.closed.then((code) => reject(new Error(`closed with ${code} while waiting for ${name}`)));
    });
  }

  async leave(): Promise<void> {
    this.socket.close();
    await this.closed;
  }

  private receive(data: Buffer): void {
    const { header, body } = unpackFrame(data);
    const message = { name: CMD[header.type]!, body: messageTypeOf(header.type)!.decode(body) };
    this.received.push(message);
    const place = this.received.filter(({ name }) => name === message.name).length;
    const index = this.waiting.findIndex((wait) => wait.name === message.name && wait.place === place);
    if (index >= 0) this.waiting.splice(index, 1)[0]!.resolve(message.body);
  }
}
