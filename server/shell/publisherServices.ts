import { publisher } from '#server/rules/index';
import { inTurn, parse, type Service, ServiceError, serveFor } from './serviceRequest';
import { digestOf, newSecret } from './sessions';

// The HTTP services of the publisher who takes the payments on one of the channels.

const address = '/publisher/api/';
const tokenHeader = 'x-vask-token';
/** More than one player's devices need; the oldest go first. */
const mostLogins = 20;

/** Answers with the player's id at the publisher, and with the token that every other request brings along. */
const logIn: Service = async (shell, request, body) => {
  const { accounts } = shell;
  const { code } = parse(body);
  return inTurn(shell, request, code, async () => {
    const uid = typeof code === 'string' ? accounts.find(code) : undefined;
    if (uid === undefined) throw new ServiceError(403);
    const secret = newSecret();
    await accounts.use(uid, (file) => {
      file.publisherLogins = [...(file.publisherLogins ?? []), digestOf(secret)].slice(-mostLogins);
    });
    return JSON.stringify({ userId: String(uid), token: encodeURIComponent(`${uid}:${secret}`) });
  });
};

const withToken =
  (name: string): Service =>
  async (shell, request, body) => {
    const [uidText, secret = ''] = String(request.headers[tokenHeader] ?? '').split(':');
    const uid = Number(uidText);
    return inTurn(shell, request, secret, async () => {
      if (!shell.accounts.knows(uid)) throw new ServiceError(401);
      const isLoggedIn = await shell.accounts.use(uid, ({ publisherLogins = [] }) =>
        publisherLogins.includes(digestOf(secret)),
      );
      if (!isLoggedIn) throw new ServiceError(401);
      const fields = parse(body);
      const data = await serveFor(shell, request, uid, (turn) => publisher[name]!(turn, fields));
      return JSON.stringify({ data });
    });
  };

export const publisherServices: Record<string, Service> = {
  [`${address}v1.user/login`]: logIn,
  ...Object.fromEntries(Object.keys(publisher).map((name) => [address + name, withToken(name)])),
};
