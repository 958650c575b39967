import { Http } from '#cfw/Http';
import { clock } from '#engine/core/clock';

/** The server answers only for players who are in the game: one whose connection is lost may be back soon. */
const mostTries = 8;
const pause = 1000;

/** Asks the game's own server for something on the phone's behalf; no answer when there is none to be had. */
export type AskServer = (path: string, fields: object, done: (answer: any) => void) => void;

/** `player` is whom the server knows by that id. */
export const askServer =
  (server: string, player: () => string): AskServer =>
  (path, fields, done) => {
    const ask = (tries: number): void => {
      const body = JSON.stringify({ uid: player(), ...fields });
      Http.post(`${server}/device/${path}`, body, (success, answer) => {
        if (success) done(answer);
        else if (tries > 1) clock.later(pause, () => ask(tries - 1));
        else done(undefined);
      });
    };
    ask(mostTries);
  };
