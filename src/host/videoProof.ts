import { clock } from '#engine/core/clock';
import { services } from '#engine/services/services';
import type { VideoProof } from './Video';

/** The server gives proofs only to players who are in the game: one whose connection is lost may be back soon. */
const mostTries = 8;
const pause = 1000;

/** Seconds. */
const timeout = 5;

/** Proofs come from the game's own server, which checks them when they pay. `player` is whom it knows by that id. */
export const proofFrom =
  (server: string, player: () => string): VideoProof =>
  (scene, done) => {
    const ask = (tries: number): void => {
      const body = JSON.stringify({ uid: player(), scene });
      services.http.send({ url: `${server}/device/video`, method: 'POST', body, timeout }, (answer) => {
        if ('status' in answer && answer.status === 200) done(JSON.parse(answer.text).transId);
        else if (tries > 1) clock.later(pause, () => ask(tries - 1));
        else done(undefined);
      });
    };
    ask(mostTries);
  };
