import type { IncomingMessage } from 'node:http';
import { serve, type Turn } from '../rules';
import { publicAddress } from './publicAddress';
import { findSession } from './sessions';
import type { Shell } from './shell';

const largestBody = 64 * 1024;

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

export async function readBody(request: IncomingMessage): Promise<string> {
  const parts: Buffer[] = [];
  let length = 0;
  for await (const part of request) {
    length += part.length;
    if (length > largestBody) throw new ServiceError(413);
    parts.push(part);
  }
  return Buffer.concat(parts).toString('utf8');
}

/** A player's number proves nothing: whoever speaks for the player has the secret of a login. */
export async function demandLogin({ accounts, options }: Shell, uid: number, secret: unknown): Promise<void> {
  if (!accounts.knows(uid)) throw new ServiceError(403);
  const session = await accounts.use(uid, ({ sessions = [] }) =>
    findSession(sessions, String(secret), options.now()),
  );
  if (!session) throw new ServiceError(403);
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
