import type { IncomingMessage } from 'node:http';
import { serve, type Turn } from '#server/rules/index';
import { publicAddress } from './publicAddress';
import { findSession } from './sessions';
import type { Shell } from './shell';

const largestBody = 64 * 1024;
/** Pieces of a body. Each costs as much as a request: nobody is kept busy with crumbs. */
const mostPieces = 100;

export type Fields = Record<string, unknown>;

/** Answers one POST request, whose body has come, with a text. */
export type Service = (shell: Shell, request: IncomingMessage, body: string) => Promise<string>;

/** A request that can't be answered; the status says why. */
export class ServiceError extends Error {
  constructor(readonly status: number) {
    super(`status ${status}`);
  }
}

export function parse(text: string): Fields {
  try {
    const value = JSON.parse(text);
    if (typeof value === 'object' && value !== null) return value;
  } catch {
    // Refused below, like all else that is no record.
  }
  throw new ServiceError(400);
}

/** The body of a request, which most don't have. One that is too much ends its line. */
export function readBody(request: IncomingMessage): Promise<string> {
  return new Promise((resolve, reject) => {
    const pieces: Buffer[] = [];
    let length = 0;
    request.on('data', (piece: Buffer) => {
      pieces.push(piece);
      length += piece.length;
      if (length <= largestBody && pieces.length <= mostPieces) return;
      reject(new ServiceError(413));
      request.destroy();
    });
    request.on('end', () => resolve(Buffer.concat(pieces).toString('utf8')));
    request.on('error', reject);
  });
}

/** Serves a request once it has come through the door, in the order of all that bring the same secret. */
export async function inTurn(
  { door }: Shell,
  { socket }: IncomingMessage,
  secret: unknown,
  serve: () => Promise<string>,
): Promise<string> {
  const visitor = { hasLeft: () => socket.destroyed, player: secret };
  return (await door.pass(visitor, serve)) ?? '';
}

/** The same for a player. The number proves nothing: whoever speaks for the player has the secret of a login. */
export async function inTurnOf(
  shell: Shell,
  request: IncomingMessage,
  number: unknown,
  secret: unknown,
  serve: (uid: number) => Promise<string>,
): Promise<string> {
  const { accounts, options } = shell;
  // Some records can't be converted.
  if (typeof number === 'object') throw new ServiceError(400);
  const uid = Number(number);
  return inTurn(shell, request, secret, async () => {
    if (!accounts.knows(uid) || typeof secret !== 'string') throw new ServiceError(403);
    const session = await accounts.use(uid, ({ sessions = [] }) =>
      findSession(sessions, secret, options.now()),
    );
    if (!session) throw new ServiceError(403);
    return serve(uid);
  });
}

/** Lets the rules work with a player's account, and tells the player in the game what they push. */
export async function serveFor<Answer>(
  { accounts, players, options, environment }: Shell,
  request: IncomingMessage,
  uid: number,
  act: (turn: Turn) => Answer,
): Promise<Answer> {
  const { port } = publicAddress(options, request);
  const { pushes, value, problem } = await accounts.use(uid, ({ account }) => {
    if (!account) throw new ServiceError(403);
    return serve(account, environment(port), act);
  });
  players.get(uid)?.tell(pushes);
  if (problem) throw new ServiceError(403);
  return value!;
}
