import { enter, type Identity } from '#server/rules/index';
import { hindrance } from './admission';
import { findSession, type Session } from './sessions';
import type { Shell } from './shell';

const form = /^([A-Za-z0-9+/=]+)@[A-Za-z0-9+/=]*#([A-Za-z0-9+/=]+):\d+$/;

/** Only the text that opens a game has both of these; a login message is plain Base64. */
export function isHandshake(text: string): boolean {
  return text.includes('@') && text.includes('#');
}

/** Who comes in, and by which login. */
export interface Entrance {
  identity: Identity;
  session: Session;
}

/** The client logs in anew after the first; the second says that a newer login of the account plays now. */
const logInAgain = '401 log in again';
const playsElsewhere = '409 plays elsewhere';

/** Lets the player into the game when the handshake names a valid login; otherwise gives the reason. */
export async function shakeHands(shell: Shell, text: string, port: number): Promise<Entrance | string> {
  const [, uidText = '', secretText = ''] = form.exec(text) ?? [];
  const uid = Number(fromBase64(uidText));
  if (!shell.accounts.knows(uid)) return logInAgain;
  return shell.accounts.use(uid, ({ account, sessions = [] }) => {
    const session = findSession(sessions, fromBase64(secretText), shell.options.now());
    if (!account || !session) return logInAgain;
    const refusal = hindrance(shell.options, session.version);
    if (refusal) return refusal;
    // Logins stand in their order. A device that wakes up doesn't throw out the one that took its place.
    const playing = shell.players.get(uid)?.session.digest;
    const newer = sessions.slice(sessions.indexOf(session) + 1);
    if (newer.some(({ digest }) => digest === playing)) return playsElsewhere;
    const identity = { uid, channel: session.channel, sdk: session.sdk };
    enter(account, identity, shell.environment(port));
    return { identity, session };
  });
}

function fromBase64(text: string): string {
  return Buffer.from(text, 'base64').toString('utf8');
}
