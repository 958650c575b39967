/*
 * Follows events from a channel's analytics to the service that receives them, on a simulated
 * phone. The table test covers channels whose events go to a service inside the phone and reads
 * them back from the host's log. The other tests drive `ThinkingAnalytics` directly over a
 * replaced http service, where the test itself decides when a request is answered and with which
 * status. They share the receiver address in `outsideServices`, which is emptied again after each
 * test.
 */
import { afterEach, expect, it } from 'vitest';
import { type HttpAnswer, type HttpRequest, useServices } from '#engine';
import { headlessServices } from '#engine/headless/headless';
import { outsideServices } from '#platform/outsideServices';
import { TestPhone } from '#tests/support/phone';
import { ThinkingAnalytics } from './ThinkingAnalytics';

// The last column lists the calls that a login must cause, in order, before the event itself. It
// is empty for UM, because `UMTrackEvent` leaves `login` to the base class, which only logs.
it.each([
  [
    'tarko',
    'Firebase',
    'log_in',
    [
      ['player', '7'],
      ['player', { role_id: 7 }],
      ['every event', { role_id: 7 }],
    ],
  ],
  [
    'taptap_m',
    'TapTap',
    '#log_in',
    [
      ['every event', { '#role_id': 7 }],
      ['player', { role_id: 7 }],
    ],
  ],
  ['qemb', 'UM', 'log_in', []],
])(
  'on %s events reach the service %s, at least with a default parameter',
  (channel, service, eventName, login) => {
    const { host, platform } = new TestPhone(channel);
    platform.track.login(7);
    const event = { eventName: 'log_in' };
    platform.track.customTrackEvent(event);
    // Starting a timer sends nothing by itself: the expected entries end with the event sent
    // before it.
    platform.track.startTimeEvent('ad_end');
    const sent = { eventName, eventKeys: ['default'], eventValues: ['default'] };
    expect(host.log.entries.map((entry) => [entry.service, entry.call, entry.data])).toEqual([
      ...login.map((call) => [service, ...call]),
      [service, 'event', sent],
    ]);
  },
);

/** The game's own analytics on a phone, with the test as their receiver. */
function startOwnAnalytics(receiver: string) {
  const phone = new TestPhone('velmo');
  const requests: HttpRequest[] = [];
  // Holds the `done` of the latest request; each `send` replaces it, so a test answers the newest
  // request.
  let answer = (_answer: HttpAnswer): void => {};
  const send = (request: HttpRequest, done: typeof answer) => {
    requests.push(request);
    answer = done;
    return () => {};
  };
  useServices(headlessServices({ http: { send, download: () => () => {} } }));
  outsideServices.analytics.receiver = receiver;
  const track = new ThinkingAnalytics();
  // Reads the body of the newest request, so it throws as long as nothing was sent.
  const reports = (): any[] => JSON.parse(requests.at(-1)!.body!).reports;
  return { phone, track, requests, reports, answer: (status: number) => answer({ status, text: '' }) };
}

afterEach(() => {
  outsideServices.analytics.receiver = '';
});

it('the game’s own analytics are off without a receiver', () => {
  const { track, requests } = startOwnAnalytics('');
  track.init();
  track.customTrackEvent({ eventName: 'log_in' });
  expect(requests).toEqual([]);
});

it('the game’s own analytics report everything in its order, also after a failure', async () => {
  const { phone, track, requests, reports, answer } = startOwnAnalytics('http://receiver');
  track.setSuperProperties({ deviceId: 'phone' });
  track.login(7);
  track.startTimeEvent('ad_end');
  await phone.pass(2);
  track.customTrackEvent({ eventName: 'ad_end', eventKeys: ['scene'], eventValues: ['Lotter_AD'] });
  // Before `init` events are only kept. After it they go out ahead of the events that `init` adds
  // itself.
  expect(requests).toEqual([]);

  track.init();
  expect(reports().map(({ eventName }) => eventName)).toEqual(['ad_end', 'app_install', 'app_view']);
  expect(reports()[0]).toMatchObject({
    accountId: '7',
    properties: { deviceId: 'phone', scene: 'Lotter_AD', duration: 2.001 },
  });
  track.userSet({ stars: 9 });
  answer(503);
  // The failed batch is not sent again on its own. The next event triggers the second request,
  // which carries the three old reports, the `user_set` made in the meantime and the new event:
  // five in all.
  expect(requests.length).toBe(1);
  track.customTrackEvent({ eventName: 'log_in' });
  expect(reports().map(({ type, eventName }) => eventName ?? type)).toEqual([
    'ad_end',
    'app_install',
    'app_view',
    'user_set',
    'log_in',
  ]);
  answer(200);
  expect(requests.length).toBe(2);
});
