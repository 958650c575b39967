import { createHash, randomBytes } from 'node:crypto';

/** A login that may open game sockets. The secret itself isn't stored. */
export interface Session {
  digest: string;
  /** Milliseconds since 1970. */
  until: number;
  /** The host's channel and SDK names. */
  channel: string;
  sdk: string;
  /** The version of the game. */
  version?: string;
}

const lifetime = 24 * 60 * 60 * 1000;
/** More than one player's devices need; the oldest go first. */
const mostSessions = 20;

export const newSecret = (): string => randomBytes(16).toString('hex');

/** Opens a session and returns its secret. */
export function openSession(
  sessions: Session[],
  build: Pick<Session, 'channel' | 'sdk' | 'version'>,
  now: number,
): string {
  const secret = newSecret();
  const valid = sessions.filter(({ until }) => until > now);
  const session = { digest: digestOf(secret), until: now + lifetime, ...build };
  sessions.splice(0, sessions.length, ...valid, session);
  sessions.splice(0, sessions.length - mostSessions);
  return secret;
}

export function findSession(sessions: Session[], secret: string, now: number): Session | undefined {
  const digest = digestOf(secret);
  return sessions.find((session) => session.digest === digest && session.until > now);
}

export function digestOf(secret: string): string {
  return createHash('sha256').update(secret).digest('hex');
}
