// A rewarded video from the adapter over the phone to the real server, and the reward that its proof pays.
import { afterAll, beforeAll, expect, it } from 'vitest';
import { askServer } from '#host/gameServer';
import type { RunningServer } from '#server/createServer';
import { Client } from './support/client';
import { TestPhone } from './support/phone';
import { startServer } from './support/server';

let server: RunningServer;

beforeAll(async () => {
  server = await startServer();
});
// The server is still undefined here if it failed to start, and that error should be the only one
// reported.
afterAll(() => server?.close());

it.each(['tarko', 'wechat'])(
  'pays once on %s, also when the player has to come back into the game first',
  async (channel) => {
    // The function handed to askServer returns what this variable holds at the moment of the call,
    // so the pair assigned further down reaches the same phone.
    let pair = { uid: '', subid: '' };
    const phone = new TestPhone(
      channel,
      askServer(`http://127.0.0.1:${server.port}`, () => pair),
    );
    const watched = phone.answers((done) => phone.platform.setRewardVideo(1, 'Polular_Max_Ad', done));
    // The listener has to be in place before the phone's time passes the video's length, or its
    // call could be missed.
    const proven = new Promise((resolve) => {
      phone.video!.onWatched = resolve;
    });
    await phone.pass(phone.video!.length);

    const player = await Client.play(server.port, phone.host.owner.id);
    pair = player.pair;
    // The await below holds up the test, so a timer keeps the phone's time moving until the proof
    // is there.
    const waiting = setInterval(() => phone.pass(1), 10);
    expect(await proven).toBe(true);
    clearInterval(waiting);
    phone.video!.close();
    await phone.pass(0);

    const [[result, addition]] = (await watched) as [[number, { transId: string }]];
    expect(result).toBe(3);
    const report = { scene_name: 'Polular_Max_Ad', trans_id: addition.transId };
    expect((await player.ask('C2s_Video_ad_report', report)).result).toBe(0);
    // The same trans_id again: the first report gave 0, this one gives 10, so one proof can't be
    // used twice.
    expect((await player.ask('C2s_Video_ad_report', report)).result).toBe(10);
    await player.leave();
  },
);
