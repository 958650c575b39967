import { enter, type Identity } from '../rules';
import { findSession } from './sessions';
import type { Shell } from './shell';

const form = /^([A-Za-z0-9+/=]+)@[A-Za-z0-9+/=]*#([A-Za-z0-9+/=]+):\d+$/;

/** Only the text that opens a game has both of these; a login message is plain Base64. */
export function isHandshake(text: string): boolean {
  return text.includes('@') && text.includes('#');
}

/** Lets the player into the game when the handshake names a valid login. */
export async function shakeHands(shell: Shell, text: string, port: number): Promise<Identity | undefined> {
  const [, uidText = '', secretText = ''] = form.exec(text) ?? [];
  const uid = Number(fromBase64(uidText));
  if (!shell.accounts.knows(uid)) return undefined;
  return shell.accounts.use(uid, ({ account, sessions = [] }) => {
    const session = findSession(sessions, fromBase64(secretText), shell.options.now());
    if (!account || !session) return undefined;
    const identity = { uid, channel: session.channel, sdk: session.sdk };
    enter(account, identity, shell.environment(port));
    return identity;
  });
}

function fromBase64(text: string): string {
  return Buffer.from(text, 'base64').toString('utf8');
}
