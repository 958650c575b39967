/*
 * Runs the channels against a simulated phone and checks what the game sees: answers to its
 * callbacks and messages on the event centre. Tables put the same sign-in, video and payment
 * scenarios to many channels, so a new channel mostly needs new rows. Some tests let `TestPhone`
 * play the host; others swap in a host of their own with `useHost`, or call the game's callbacks
 * directly with `callGame`, to reach cases that the phone does not produce by itself.
 */
import { describe, expect, it, vi } from 'vitest';
import { callGame } from '#cfw/bridge/callbacks';
import { type HostValue, useHost } from '#cfw/bridge/HostBridge';
import { RewardVideoPlayResult } from '#cfw/bridge/RewardVideoPlayResult';
import { packRecord } from '#cfw/bridge/records';
import type { EventName } from '#cfw/CenterEvents';
import { Define } from '#cfw/Define';
import { Env } from '#cfw/Env';
import { EventCenter } from '#cfw/EventCenter';
import { TestPhone } from '#tests/support/phone';
import { SGWebmobile } from './SGWebmobile';
import { TestPreview } from './TestPreview';

const { EVENTS, LoginType, Channel_Tarko } = Define;
const { NotReady, Success, Cancle } = RewardVideoPlayResult;

/** The channels with a phone, and the kind of account that their login button chooses. */
const signIns: [string, Define.LoginType][] = [
  ['tarko', LoginType.SdkGooglePlay],
  ['velmo', LoginType.SdkGooglePlay],
  ['qemb_g', LoginType.SdkGooglePlay],
  ['googleplay', LoginType.Youke],
  ['taptap_m', LoginType.SdkTaptap],
  ['taptap_zorp', LoginType.SdkTaptap],
  ['taptap_g', LoginType.Youke],
  ['haoyoukuaibao', LoginType.Youke],
];

/** What the game hears on the event centre. */
function hear(event: EventName): ReturnType<typeof vi.fn> {
  const heard = vi.fn();
  // Passes on the first argument alone, so the expected calls hold just the message.
  EventCenter.instance.on(event, 'test', (data) => heard(data));
  return heard;
}

describe.each(signIns)('on %s', (channel, loginType) => {
  it('players sign in by hand once, and later starts know them', async () => {
    const phone = new TestPhone(channel);
    phone.platform.setLoginType(loginType);
    // Nobody has signed in on this phone yet, so the automatic login must answer false rather than
    // stay silent.
    expect(await phone.answers((done) => phone.platform.startLogin(done))).toEqual([[false]]);
    expect(await phone.answers((done) => phone.platform.signIn(done))).toEqual([[true]]);
    // Copied out before the restart, so that the last check compares two separate starts.
    const { openid, nickName } = phone.platform;
    expect(openid).toBe(phone.host.owner.id);
    expect(nickName).toMatch(/^.{1,16}$/);

    phone.platform.setLoginType(loginType);
    phone.restart();
    expect(await phone.answers((done) => phone.platform.startLogin(done))).toEqual([[true]]);
    expect(phone.platform.userInfo).toMatchObject({ openid, nickName });
  });

  it('the game hears of a sign-in that fails', async () => {
    const phone = new TestPhone(channel);
    phone.host.switches.canSignIn = false;
    phone.platform.setLoginType(loginType);
    const faild = hear(EVENTS.AFRAMEWORK_SDK_SIGNFAILD);
    // A failed sign-in does not call `done` at all; the event is the only sign the game gets.
    expect(await phone.answers((done) => phone.platform.signIn(done))).toEqual([]);
    expect(faild).toHaveBeenCalledTimes(1);
  });
});

it('on qemb everybody is a guest with the phone’s id, whatever was stored', async () => {
  const phone = new TestPhone('qemb');
  // Stores a different login type on purpose. `NativeQemb` sets the guest type again when it binds
  // its events, so the stored one must have no effect.
  phone.platform.setLoginType(LoginType.SdkTaptap);
  phone.restart();
  expect(await phone.answers((done) => phone.platform.startLogin(done))).toEqual([[true]]);
  expect(phone.platform.openid).toBe(phone.host.owner.id);
  expect(phone.platform.nickName).not.toBe('');
});

describe.each([
  ['tarko', 'Store_reward'],
  ['velmo', 'Store_reward'],
  ['qemb_g', 'Store_reward'],
  ['googleplay', 'Store_reward'],
  ['qemb', 'Store_reward'],
  ['taptap_zorp', 'Store_reward'],
  // Their agent for videos knows only the number.
  ['taptap_m', '14'],
  ['haoyoukuaibao', '14'],
])('a video on %s', (channel, sceneName) => {
  // Returns a function that asks for the same video each time it is used. Channels whose
  // `setRewardVideo` has no fourth parameter ignore the stars.
  const watch =
    ({ platform }: TestPhone) =>
    (done: (...answer: unknown[]) => void) =>
      platform.setRewardVideo(14, 'Store_reward', done, { stars: 7 });

  it('pays with a proof when it is watched to its end', async () => {
    const phone = new TestPhone(channel);
    const progress = hear(EVENTS.AFRAMEWORK_AD_PROGRESS);
    expect(phone.platform.isRewardVideo(14)).toBe(true);
    // Not awaited yet, because the video must be played first. The promise yields a list that
    // keeps growing, so the same `answers` is empty before the close and holds one answer after
    // it.
    const answers = phone.answers(watch(phone));
    phone.video!.touch();
    // Reaching the end is not enough: the answer comes only when the player closes the video.
    await phone.pass(phone.video!.length);
    expect(await answers).toEqual([]);
    phone.video!.close();
    await phone.pass(0);
    const addition = { transId: 'a proof', sceneName, revenue: 0.01, networkName: 'pinecone' };
    expect(await answers).toEqual([[Success, addition]]);
    expect(progress.mock.calls.map(([record]) => record)).toEqual([
      { ad_start: true, scene: sceneName },
      { ad_click: true, scene: sceneName },
      { ad_complete: true, scene: sceneName },
    ]);
  });

  it('pays nothing when it is closed early, or when there is none', async () => {
    const phone = new TestPhone(channel);
    const answers = phone.answers(watch(phone));
    // One step short of the full length, so closing counts as cancelling. The answer still names
    // the scene, but the game must not pay.
    await phone.pass(phone.video!.length - 1);
    phone.video!.close();
    await phone.pass(2);
    expect(await answers).toMatchObject([[Cancle, { sceneName }]]);

    phone.host.switches.hasVideos = false;
    expect(phone.platform.isRewardVideo(14)).toBe(false);
    // With no video to show, the answer is `NotReady` and nothing opens on the phone.
    const unready = await phone.answers(watch(phone));
    expect(unready.map(([result]) => result)).toEqual([NotReady]);
    expect(phone.video).toBeUndefined();
  });
});

it('rewards come at once on taptap_g, and never in a plain page', async () => {
  const { platform } = new TestPhone('taptap_g');
  const done = vi.fn();
  platform.setRewardVideo(14, 'Store_reward', done);
  // Both classes are created directly and share `done` with the first channel, so the order of its
  // calls shows who answered what. Each call has a single argument, the result without an
  // addition.
  for (const Adapter of [SGWebmobile, TestPreview]) new Adapter().setRewardVideo(14, 'Store_reward', done);
  expect(done.mock.calls).toEqual([[Success], [NotReady], [NotReady]]);
});

const { All, Admob, Omads, AdmobToOmads, OmadsToAdmob } = Channel_Tarko.adSourceType;

// Each row gives the source type, which sources have a video, and which one must be shown. With
// `All` and only the second ready, the first reports nothing loaded and the second is taken. With
// `Admob` and only the second ready, the first is still asked, since a fixed source ignores
// readiness. The 9 stands for no known type and falls to the first source.
it.each([
  [All, 'both', 'first'],
  [All, 'second', 'second'],
  [AdmobToOmads, 'second', 'second'],
  [OmadsToAdmob, 'both', 'second'],
  [OmadsToAdmob, 'first', 'first'],
  [Admob, 'second', 'first'],
  [Omads, 'first', 'second'],
  [9, 'both', 'first'],
])('tarko with source type %i and videos from %s source shows one of the %s', (type, ready, shown) => {
  const { platform } = new TestPhone('tarko');
  const shows: string[] = [];
  // Answers the two questions about readiness with 1 or 0 and records every other call, so `shows`
  // must end up with exactly one method name.
  useHost({
    callStatic(_class, method) {
      if (method === 'isRewardAdLoad') return Number(ready !== 'second');
      if (method === 'isOmRewardAdLoad') return Number(ready !== 'first');
      shows.push(method);
      return undefined;
    },
  });
  // Must come before the request, because the channel reads the source type when a video is asked
  // for.
  platform.setAdSourceType(type);
  platform.setRewardVideo(0, 'Store_reward', () => {});
  expect(shows).toEqual([shown === 'first' ? 'showRewardedVideo' : 'showOmRewardVideo']);
});

it('takes payments where there is a store, and everywhere in the debug mode', () => {
  // `qemb` has no sign-in of its own and so is absent from `signIns`; it is added here to be
  // checked as well.
  const channels = [...signIns.map(([channel]) => channel), 'qemb'];
  const pays = (channel: string): boolean => new TestPhone(channel).platform.isSuportPay();
  expect(channels.filter(pays)).toEqual(['tarko', 'velmo', 'qemb_g', 'googleplay']);

  const { platform } = new TestPhone('taptap_m');
  const callStatic = vi.fn((): HostValue => packRecord({ price: '6 元' }));
  useHost({ callStatic });
  // Where payments are off, the price is undefined and the host is not even asked.
  expect([platform.getGoogleShopStore('gem'), callStatic.mock.calls.length]).toEqual([undefined, 0]);
  platform.debugPay = true;
  // Two questions about the same product cost one call to the host, since the first answer is
  // remembered.
  expect([platform.getGoogleShopStore('gem'), platform.getGoogleShopStore('gem')]).toEqual([
    { price: '6 元' },
    { price: '6 元' },
  ]);
  expect(callStatic).toHaveBeenCalledTimes(1);
  // The new reply cannot change the remembered `gem`, so another product is asked for. A reply
  // that is no record gives undefined instead of an exception.
  callStatic.mockReturnValue('no record');
  expect(platform.getGoogleShopStore('hat')).toBeUndefined();
});

const purchase = { productId: 'gem', purchaseToken: 'token', obfuscatedAccountId: '17' };
/**
 * The signed text must equal the JSON of the purchase exactly, because `onSignedPurchase` decodes
 * it from the same Base64 text that carries the record.
 */
const [paid, signed] = [packRecord(purchase), { signature: 'S', originJsonStr: JSON.stringify(purchase) }];

// In the messages, fee type 2 belongs to `velmo` and 1 to the other channels here; the codes are 1
// for `Success`, 2 for `Purchase` and 3 for `Faild`. A failure has no `data`. In the last row the
// text is empty, so the handler stops before it tells anything.
it.each([
  ['googleplay', 'sdk_GooglePlay_onFeePurchase', [paid], { feeType: 1, extendCode: 1, data: purchase }],
  [
    'googleplay',
    'sdk_GooglePlay_onFeePurchaseSuccess',
    [paid],
    { feeType: 1, extendCode: 2, data: purchase },
  ],
  ['tarko', 'sdk_Pay_onFeePurchase', [paid], { feeType: 1, extendCode: 1, data: purchase }],
  ['tarko', 'sdk_Pay_onFeeFaild', [], { feeType: 1, extendCode: 3 }],
  ['qemb_g', 'sdk_Pay_onFeePurchase', [paid, 'S'], { feeType: 1, extendCode: 1, data: purchase, ...signed }],
  ['qemb_g', 'sdk_Pay_onFeePurchaseSuccess', [paid], { feeType: 1, extendCode: 2, data: purchase }],
  ['velmo', 'sdk_Pay_onFeePurchase', [paid, 'S'], { feeType: 2, extendCode: 1, data: purchase, ...signed }],
  ['velmo', 'sdk_Pay_onFeeFaild', [], { feeType: 2, extendCode: 3 }],
  ['velmo', 'sdk_Pay_onFeePurchase', [''], undefined],
] as const)('on %s %s tells of a payment', async (channel, callback, values, message) => {
  const phone = new TestPhone(channel);
  const heard = hear(EVENTS.AFRAMEWORK_FEE_MESSAGE);
  callGame(callback, ...values);
  // Lets pending work finish first, so that the row without a message also proves that none comes
  // late.
  await phone.pass(0);
  expect(heard.mock.calls).toEqual(message ? [[message]] : []);
});

it('damaged records of the phone do no harm, and nobody reads them in the log', async () => {
  const phone = new TestPhone('tarko');
  // Keeps the warnings out of the test output and collects them for the last two checks.
  const log = vi.spyOn(console, 'warn').mockImplementation(() => {});
  Env.isDebug = true;
  const [faild, fee, progress] = [
    hear(EVENTS.AFRAMEWORK_SDK_SIGNFAILD),
    hear(EVENTS.AFRAMEWORK_FEE_MESSAGE),
    hear(EVENTS.AFRAMEWORK_AD_PROGRESS),
  ];
  const signIn = vi.fn();
  // This host answers nothing, so the sign-in stays open and what follows comes only from the
  // callbacks called by hand.
  useHost({ callStatic: () => undefined });
  phone.platform.setLoginType(LoginType.SdkGooglePlay);
  phone.platform.signIn(signIn);
  callGame('sdk_GooglePlay_onUserInfo', 'secret');
  // This record can be read but has no `id`, so it names no user and counts as a failed sign-in,
  // like the unreadable one before it.
  callGame('sdk_GooglePlay_onUserInfo', packRecord({ nickname: 'nobody' }));
  callGame('sdk_Pay_onFeePurchase', 'secret');
  callGame('sdk_Ad_onRewardAdProcess', 'secret');
  await phone.pass(0);
  // Two failed sign-ins, no payment, no progress, and `done` of the sign-in is not called.
  expect([faild, fee, progress, signIn].map(({ mock }) => mock.calls.length)).toEqual([2, 0, 0, 0]);
  expect(log).toHaveBeenCalledTimes(3);
  // Searches all arguments of all warnings, so the raw text may not appear in any of them.
  expect(JSON.stringify(log.mock.calls)).not.toContain('secret');
});

it.each([
  ['', {}],
  ['plain-id', { transId: 'plain-id' }],
  // Base64 of "123".
  ['MTIz', { transId: 'MTIz' }],
])('the addition "%s" of a video is read as %o', async (addition, record) => {
  const phone = new TestPhone('tarko');
  const answers = phone.answers((done) => phone.platform.setRewardVideo(0, 'Store_reward', done));
  // Reports the end of the video directly, with the addition as raw text. "MTIz" decodes to 123,
  // which is valid JSON but no record, so the undecoded text is kept as `transId`, just like
  // "plain-id". An empty text gives an empty record.
  callGame('sdk_onRewardAdClosed', Success, addition);
  await phone.pass(0);
  expect(await answers).toEqual([[Success, record]]);
});
