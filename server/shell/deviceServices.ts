import type { IncomingMessage } from 'node:http';
import { issueProof, phoneStore } from '#server/rules/index';
import { type Fields, inTurnOf, parse, type Service, serveFor } from './serviceRequest';
import type { Shell } from './shell';

/** A service for a player's phone, which has the secret of the login. The game's own line may be down meanwhile. */
const forPlayer =
  (
    serve: (shell: Shell, request: IncomingMessage, uid: number, fields: Fields) => Promise<object>,
  ): Service =>
  async (shell, request, body) => {
    const fields = parse(body);
    return inTurnOf(shell, request, fields.uid, fields.subid, async (uid) =>
      JSON.stringify(await serve(shell, request, uid, fields)),
    );
  };

/** What the phone's store is asked for. */
const store = (name: keyof typeof phoneStore): Service =>
  forPlayer((shell, request, uid, fields) =>
    serveFor<object>(shell, request, uid, (turn) => phoneStore[name](turn, fields)),
  );

/** What the players' phones ask for: proofs of the videos that were watched, and the store. */
export const deviceServices: Record<string, Service> = {
  '/device/video': forPlayer((shell, request, uid) =>
    serveFor(shell, request, uid, ({ account, env }) => ({ transId: issueProof(account, env) })),
  ),
  '/device/store/look': store('look'),
  '/device/store/pay': store('pay'),
  '/device/store/consume': store('consume'),
};
