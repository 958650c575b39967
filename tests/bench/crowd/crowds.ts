/*
 * Puts a server under one of several kinds of load, chosen by name. A kind either opens bare lines
 * that repeat a request or a false login, or lets real players come in and then keeps them asking.
 * Its gather resolves once the load has been set going, not when it is over: from then on timers
 * and socket handlers carry it, and nothing here stops them.
 */
import { connect } from 'node:net';
import { WebSocket } from 'ws';
import { CMD, messageTypeOf, packFrame } from '#protocol';
import type { Client } from '#tests/support/client';
import { comeIn, play } from './players';

/** Those who keep a server busy, until their process is ended. */
interface Crowd {
  who: string;
  gather(port: number): Promise<void>;
}

const name = 'crowd';
const firstUid = 10_001;

function repeat(times: number, act: () => void): void {
  for (let done = 0; done < times; done += 1) act();
}

/** A line that asks again as soon as it has its answer. */
function insist(port: number, question: () => string): void {
  // An error needs a listener, or it would end the whole process. The new attempt hangs on the
  // close, which follows an error too, so each line is replaced once.
  const line = connect(port, '127.0.0.1', () => line.write(question()));
  line.on('data', () => line.write(question()));
  line.on('error', () => {});
  line.on('close', () => setTimeout(() => insist(port, question), 100));
}

let guesses = 0;

/** Each is another one, for one of the players who were here. */
function guess() {
  // The uids go round in a circle of 300 while the subid never repeats: guess 1 is 10002 with x1,
  // guess 299 is 10300, and guess 300 is 10001 with x300.
  guesses += 1;
  return { uid: firstUid + (guesses % 300), subid: `x${guesses}` };
}

function falseRequest(): string {
  // The body is plain ASCII, so its length in characters is also the length in bytes that the
  // header needs.
  const body = JSON.stringify(guess());
  return `POST /device/video HTTP/1.1\r\nHost: a\r\nContent-Length: ${body.length}\r\n\r\n${body}`;
}

/** Comes in with a false secret, and again when it is sent away. */
function pretend(port: number): void {
  const { uid, subid } = guess();
  // Each of the three is encoded by itself, so the signs @, # and : that part them in the message
  // can't occur inside one.
  const [player, channel, secret] = [String(uid), 'dev_test', subid].map((text) =>
    Buffer.from(text).toString('base64'),
  );
  const socket = new WebSocket(`ws://127.0.0.1:${port}/tt`);
  socket.on('open', () => socket.send(`${player}@${channel}#${secret}:1`));
  socket.on('error', () => {});
  socket.on('close', () => setTimeout(() => pretend(port), 100));
}

/** Asks so often in a second, and doesn't listen. */
function demandOften(
  player: Client,
  often: number,
  command: CMD.C2s_Get_DailyRank | CMD.C2s_Get_self_info,
  body = {},
): void {
  player.socket.removeAllListeners('message');
  // Packed once and sent again and again with the same session, as nobody matches the answers to
  // the questions.
  const frame = packFrame({ type: command, session: 1, req: true }, messageTypeOf(command)!.encode(body));
  const ask = () => player.socket.send(frame);
  // Each player begins at a random point of the interval, 125 ms at eight a second, so that they
  // don't all ask at the same instant.
  setTimeout(() => setInterval(ask, 1000 / often), (1000 / often) * Math.random());
}

export const crowds: Record<string, Crowd> = {
  guessers: {
    who: '1,000 lines guess the secrets of 300 players',
    async gather(port) {
      // The players come in first so that their accounts exist, and leave again before the
      // guessing starts.
      for (const player of await comeIn(port, 300, name)) await player.leave();
      repeat(1000, () => insist(port, falseRequest));
    },
  },
  seekers: {
    who: '2,000 lines ask for a file that isn’t there',
    async gather(port) {
      repeat(2000, () => insist(port, () => 'GET /nowhere.png HTTP/1.1\r\nHost: a\r\n\r\n'));
    },
  },
  pretenders: {
    who: '6,000 false logins are tried at once',
    async gather(port) {
      repeat(6000, () => pretend(port));
    },
  },
  spectators: {
    who: '1,200 players look at a rank once a second',
    async gather(port) {
      for (const player of await comeIn(port, 1200, name))
        demandOften(player, 1, CMD.C2s_Get_DailyRank, { rank_name: 'match3' });
    },
  },
  demanding: {
    who: '500 players ask eight times a second',
    async gather(port) {
      for (const player of await comeIn(port, 500, name)) demandOften(player, 8, CMD.C2s_Get_self_info);
    },
  },
  players: {
    who: '1,080 others play as they do',
    async gather(port) {
      for (const player of await comeIn(port, 1080, name)) play(player);
    },
  },
};
