/*
 * Checks a login message step by step, from its form to the room on the disk, and returns a code
 * at the first failure; only then is the account touched. A valid login creates the account if
 * there is none and opens a session, whose secret goes back with the uid.
 */
import { statfs } from 'node:fs/promises';
import type { ServerOptions } from '#server/options';
import { createAccount } from '#server/rules/index';
import { hindrance } from './admission';
import { isServerName } from './serverNames';
import { openSession } from './sessions';
import type { Shell } from './shell';

const unreadable = '400';
const wrongPass = '401';
const unknownServer = '404';
const noRoom = '507';

const longestUser = 128;
const longestName = 64;

interface LoginMessage {
  server: string;
  pass: string;
  channel: string;
  sdk: string;
  user: string;
  ver: string;
}

/** The login server's answer to a login message: "200 " and the pair for the game socket, or a code alone. */
export async function logIn(shell: Shell, text: string, port: number): Promise<string> {
  const { options, accounts } = shell;
  const message = readLogin(text);
  if (!message) return unreadable;
  if (message.pass !== options.loginPass) return wrongPass;
  if (!isServerName(message.server)) return unknownServer;
  const { channel, sdk, user, ver: version } = message;
  const refusal = hindrance(options, version);
  if (refusal) return refusal;
  if (accounts.find(user) === undefined && !(await hasRoom(options))) return noRoom;

  const uid = accounts.uidOf(user);
  const secret = await accounts.use(uid, (file) => {
    // An existing account is left as it is here: the channel, sdk and version of a later login go
    // to its session.
    file.account ??= createAccount({ uid, channel, sdk }, shell.environment(port), options.profile);
    file.sessions ??= [];
    return openSession(file.sessions, { channel, sdk, version }, options.now());
  });
  // With the secret abc and the uid 7 the answer is "200 YWJjIDc=".
  return `200 ${Buffer.from(`${secret} ${uid}`).toString('base64')}`;
}

/** Without room nobody's account could be stored any more: those who have one come first. */
async function hasRoom({ dataFolder, reservedSpace }: ServerOptions): Promise<boolean> {
  const { bavail, bsize } = await statfs(dataFolder);
  // Blocks that ordinary users may fill, times their size: 1000 blocks of 4096 bytes make 4096000.
  return bavail * bsize >= reservedSpace;
}

function readLogin(text: string): LoginMessage | undefined {
  try {
    // JSON that is null makes the property access below throw, and so ends as unreadable too.
    const message = JSON.parse(Buffer.from(text, 'base64').toString('utf8'));
    const isText = (name: keyof LoginMessage, shortest: number, longest: number) =>
      typeof message[name] === 'string' &&
      message[name].length >= shortest &&
      message[name].length <= longest;
    const names = ['server', 'pass', 'channel', 'sdk', 'ver'] as const;
    // Only the user must not be empty; a missing field fails like one that is no text.
    const complete = names.every((name) => isText(name, 0, longestName)) && isText('user', 1, longestUser);
    return complete ? message : undefined;
  } catch {
    return undefined;
  }
}
