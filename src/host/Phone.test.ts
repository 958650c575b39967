/*
 * Tests the phone from the game's side, by calls to CusNative and the platform adapter, and looks
 * at the results on a TestPhone. They cover the names that each build gives, the reward for a
 * video with and without the server's proof, the language of a new player's name, and the notices
 * on the screen.
 */
import { expect, it, vi } from 'vitest';
import { RewardVideoPlayResult } from '#cfw/bridge/RewardVideoPlayResult';
import { CusNative } from '#cfw/CusNative';
import { Define } from '#cfw/Define';
import { i18nMgr } from '#cfw/i18nMgr';
import { services } from '#engine';
import { TestPhone } from '#tests/support/phone';

const { NotReady, Success, Unknow } = RewardVideoPlayResult;

// The server doesn't settle the SDK: googleplay and taptap_g both play on GooglePlay, but only the
// first signs in with google.
it.each([
  ['tarko', 'TarKo', 'tarko'],
  ['velmo', 'VelMo', 'velmo'],
  ['qemb_g', 'QembPrime', 'google'],
  ['googleplay', 'GooglePlay', 'google'],
  ['taptap_g', 'GooglePlay', 'taptap'],
  ['qemb', 'QembPrime', 'qemb'],
])('the build for %s plays on %s with the SDK %s', (channel, server, sdk) => {
  new TestPhone(channel);
  expect([CusNative.platname(), CusNative.channel(), CusNative.sdkName()]).toEqual([channel, server, sdk]);
  expect([CusNative.envValue(), CusNative.isDebug()]).toEqual([3, false]);
});

it('a video without a proof earns nothing, and no other one starts beside it', async () => {
  // Holds the server's answer to the latest question, so the test decides when it comes and
  // whether it brings a proof.
  let prove = (_transId?: string): void => {};
  const phone = new TestPhone('tarko', (_path, _fields, done) => {
    prove = (transId) => done({ transId });
  });
  const watch = () => phone.answers((done) => phone.platform.setRewardVideo(0, 'Store_reward', done));
  await watch();
  const { video } = phone;
  expect(await watch()).toEqual([[NotReady, { sceneName: 'Store_reward' }]]);

  const answers = watch();
  await phone.pass(video!.length);
  // Whoever closes it now would lose the reward.
  video!.close();
  expect(phone.video).toBe(video);
  prove();
  video!.close();
  await phone.pass(0);
  // The third call first hears NotReady for itself, as the first video is still open, and then
  // Unknow when that one closes without a proof.
  expect((await answers).map(([result]) => result)).toEqual([NotReady, Unknow]);
  expect(phone.video).toBeUndefined();

  // The server can be reached again before the player gives up.
  const later = watch();
  await phone.pass(video!.length);
  prove();
  // Asks the server anew, so the close on the next line comes while an answer is pending and has
  // no effect. Only the close after the proof earns the reward.
  phone.video!.retry();
  phone.video!.close();
  prove('proof');
  phone.video!.close();
  await phone.pass(0);
  expect((await later).at(-1)).toMatchObject([Success, { transId: 'proof' }]);
});

it('names a new player in the language of the game, not its own', async () => {
  const phone = new TestPhone('googleplay');
  expect(services.device.language).toMatch(/^zh/);
  // The name is made when it is first read and kept from then on, so the language has to be set
  // before the player signs in.
  const language = vi.spyOn(i18nMgr, 'lang', 'get').mockReturnValue(Define.Language.EN);
  await phone.answers((done) => phone.platform.signIn(done));
  expect(phone.platform.nickName).toMatch(/^Chef \d{4}$/);
  language.mockRestore();
});

it('shows its notices when the game ends itself or wants to be updated', () => {
  const phone = new TestPhone('taptap_m');
  phone.platform.updateGame();
  CusNative.exitApp();
  expect(phone.notices).toEqual(['update', 'end']);
});
