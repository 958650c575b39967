import { Http } from '#cfw/Http';
import { clock } from '#engine/core/clock';
import type { VideoProof } from './Video';

/** The server gives proofs only to players who are in the game: one whose connection is lost may be back soon. */
const mostTries = 8;
const pause = 1000;

/** Proofs come from the game's own server, which checks them when they pay. `player` is whom it knows by that id. */
export const proofFrom =
  (server: string, player: () => string): VideoProof =>
  (scene, done) => {
    const ask = (tries: number): void => {
      const body = JSON.stringify({ uid: player(), scene });
      Http.post(`${server}/device/video`, body, (success, answer) => {
        if (success) done(answer?.transId);
        else if (tries > 1) clock.later(pause, () => ask(tries - 1));
        else done(undefined);
      });
    };
    ask(mostTries);
  };
