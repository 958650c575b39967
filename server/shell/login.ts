import { createAccount } from '../rules';
import { isServerName } from './serverNames';
import { openSession } from './sessions';
import type { Shell } from './shell';

const UNREADABLE = '400';
const WRONG_PASS = '401';
const UNKNOWN_SERVER = '404';
const CLOSED = '503';

const LONGEST_USER = 128;
const LONGEST_NAME = 64;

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
  if (!message) return UNREADABLE;
  if (message.pass !== options.loginPass) return WRONG_PASS;
  if (!isServerName(message.server)) return UNKNOWN_SERVER;
  if (options.closed) return CLOSED;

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
    const complete = names.every((name) => isText(name, 0, LONGEST_NAME)) && isText('user', 1, LONGEST_USER);
    return complete ? message : undefined;
  } catch {
    return undefined;
  }
}
