import type { IncomingMessage } from 'node:http';
import { issueProof, playMiniGame } from '../rules';
import { publicAddress } from './publicAddress';
import { findSession } from './sessions';
import type { Shell } from './shell';

const largestBody = 64 * 1024;

/** A request that can't be answered; the status says why. */
export class ServiceError extends Error {
  constructor(readonly status: number) {
    super(`status ${status}`);
  }
}

type Service = (shell: Shell, request: IncomingMessage) => Promise<string>;

/** The small HTTP services by path. The game's own ones speak Base64 of JSON, both ways. */
export const services: Record<string, Service> = {
  '/serverid.action': async (_, request) => {
    const { openid } = await readArgs(request, 'regist_user');
    if (typeof openid !== 'string') throw new ServiceError(400);
    return toBase64({ result: 0 });
  },

  '/realname.action': async (shell, request) => {
    const { idcard, name } = await readArgs(request, 'realname_auth');
    const isPerson =
      typeof name === 'string' && name.trim() !== '' && isIdentityNumber(idcard, shell.options.now());
    return toBase64(isPerson ? { result: 0, msg: '' } : { result: 1, msg: 'server_wrongIdentity' });
  },

  /** The mini-games. A player's number proves nothing: the secret of the login comes with it. */
  '/minigame.action': async (shell, request) => {
    const { cmd, args } = await readCommand(request);
    const { accounts, players, options } = shell;
    const uid = Number(args.pid);
    if (!accounts.knows(uid)) throw new ServiceError(403);
    const { port } = publicAddress(options, request);
    const { pushes, answer } = await accounts.use(uid, ({ account, sessions = [] }) => {
      if (!account || !findSession(sessions, String(args.subid), options.now())) throw new ServiceError(403);
      return playMiniGame(account, { cmd, args }, shell.environment(port));
    });
    players.get(uid)?.tell(pushes);
    return toBase64(answer);
  },

  /** The device's rewarded video ended: a proof for a player who is in the game now. */
  '/device/video': async (shell, request) => {
    const { uid, scene } = parse(await readBody(request));
    if (typeof scene !== 'string') throw new ServiceError(400);
    const player = Number(uid);
    if (!shell.players.has(player)) throw new ServiceError(403);
    const { port } = publicAddress(shell.options, request);
    const transId = await shell.accounts.use(player, ({ account }) =>
      issueProof(account!, shell.environment(port)),
    );
    return JSON.stringify({ transId });
  },
};

/** 17 digits with a date of birth in them, and a digit or X. */
function isIdentityNumber(text: unknown, now: number): boolean {
  const [, year, month, day] = /^\d{6}(\d{4})(\d{2})(\d{2})\d{3}[\dXx]$/.exec(String(text)) ?? [];
  const date = new Date(`${year}-${month}-${day}T00:00:00Z`);
  return date.getUTCDate() === Number(day) && date.getTime() < now;
}

interface Command {
  cmd: string;
  args: Record<string, unknown>;
}

async function readCommand(request: IncomingMessage): Promise<Command> {
  const { cmd, args } = parse(Buffer.from(await readBody(request), 'base64').toString('utf8'));
  if (typeof cmd !== 'string' || typeof args !== 'object' || args === null) throw new ServiceError(400);
  return { cmd, args: args as Record<string, unknown> };
}

async function readArgs(request: IncomingMessage, command: string): Promise<Record<string, unknown>> {
  const { cmd, args } = await readCommand(request);
  if (cmd !== command) throw new ServiceError(400);
  return args;
}

function parse(text: string): Record<string, unknown> {
  try {
    const value = JSON.parse(text);
    if (typeof value === 'object' && value !== null) return value;
  } catch {
    // Refused below, like all else that is no record.
  }
  throw new ServiceError(400);
}

async function readBody(request: IncomingMessage): Promise<string> {
  const parts: Buffer[] = [];
  let length = 0;
  for await (const part of request) {
    length += part.length;
    if (length > largestBody) throw new ServiceError(413);
    parts.push(part);
  }
  return Buffer.concat(parts).toString('utf8');
}

function toBase64(value: object): string {
  return Buffer.from(JSON.stringify(value)).toString('base64');
}
