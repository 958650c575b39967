import { Http } from '#cfw/Http';
import { clock } from '#engine/core/clock';

/** The server may be away for a moment, or the player still on the way into the game. */
const mostTries = 8;
const pause = 1000;

/** Asks the game's own server for something on the phone's behalf; no answer when there is none to be had. */
export type AskServer = (path: string, fields: object, done: (answer: any) => void) => void;

/** Who is in the game, as its server knows them, and the secret of their login. */
export interface Player {
  uid: string;
  subid: string;
}

export const askServer =
  (server: string, player: () => Player | undefined): AskServer =>
  (path, fields, done) => {
    const ask = (tries: number): void => {
      const { uid, subid } = player() ?? {};
      const body = JSON.stringify({ uid, subid, ...fields });
      Http.post(`${server}/device/${path}`, body, (success, answer) => {
        if (success) done(answer);
        else if (tries > 1) clock.later(pause, () => ask(tries - 1));
        else done(undefined);
      });
    };
    ask(mostTries);
  };
