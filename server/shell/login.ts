import { createAccount } from '../rules';
import { isServerName } from './serverNames';
import { openSession } from './sessions';
import type { Shell } from './shell';

const unreadable = '400';
const wrongPass = '401';
const unknownServer = '404';
const closedForGood = '503';

const longestUser = 128;
const longestName = 64;

interface LoginMessage {
  server: string;
  pass: string;
  channel: string;
  sdk: string;
  user: string;
}

/** The login server's answer to a login message: "200 " and the pair for the game socket, or a code alone. */
export async function logIn(shell: Shell, text: string, port: number): Promise<string> {
  const { options, accounts } = shell;
  const message = readLogin(text);
  if (!message) return unreadable;
  if (message.pass !== options.loginPass) return wrongPass;
  if (!isServerName(message.server)) return unknownServer;
  if (options.closed) return closedForGood;

  const { channel, sdk } = message;
  const uid = accounts.uidOf(message.user);
  const secret = await accounts.use(uid, (file) => {
    file.account ??= createAccount({ uid, channel, sdk }, shell.environment(port), options.profile);
    file.sessions ??= [];
    return openSession(file.sessions, { channel, sdk }, options.now());
  });
  return `200 ${Buffer.from(`${secret} ${uid}`).toString('base64')}`;
}

function readLogin(text: string): LoginMessage | undefined {
  try {
    const message = JSON.parse(Buffer.from(text, 'base64').toString('utf8'));
    const isText = (name: keyof LoginMessage, shortest: number, longest: number) =>
      typeof message[name] === 'string' &&
      message[name].length >= shortest &&
      message[name].length <= longest;
    const names = ['server', 'pass', 'channel', 'sdk'] as const;
    const complete = names.every((name) => isText(name, 0, longestName)) && isText('user', 1, longestUser);
    return complete ? message : undefined;
  } catch {
    return undefined;
  }
}
