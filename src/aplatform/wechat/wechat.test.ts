/*
 * Runs the mini-program platform against a simulated phone and checks which answers reach the
 * callbacks. Each test gets a new phone and platform, while the `done` mock is shared and
 * therefore cleared. `ask` requests a video and `watch` plays it out and closes it; switches on
 * the host bring failed logins, missing videos and late ones.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { RewardVideoPlayResult } from '#cfw/bridge/RewardVideoPlayResult';
import { frameworkinit } from '#cfw/frameworkinit';
import { engine, view } from '#engine';
import type { ChatApp } from '#host/ChatApp';
import { TestPhone } from '#tests/support/phone';
import type { SGWechatGame } from './SGWechatGame';

const { NotReady, Success, Cancle } = RewardVideoPlayResult;

let phone: TestPhone;
let platform: SGWechatGame;
const done = vi.fn();

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  done.mockClear();
  phone = new TestPhone('wechat');
  platform = phone.platform as SGWechatGame;
});

it('a new player signs in with a code, and later starts know the player', async () => {
  phone.host.switches.canSignIn = false;
  expect(await phone.answers((answer) => platform.signIn(answer))).toEqual([[false]]);
  phone.host.switches.canSignIn = true;
  expect(await phone.answers((answer) => platform.signIn(answer))).toEqual([[true]]);
  expect(platform.openid).toBe(phone.host.owner.id);
  // With sign-in switched off again, only the stored id can bring true here.
  phone.restart();
  phone.host.switches.canSignIn = false;
  expect(await phone.answers((answer) => phone.platform.startLogin(answer))).toEqual([[true]]);
});

// An anonymous login succeeds without leaving an id; an empty answer fails.
it.each([
  [{ anonymousCode: 'a1' }, true],
  [{}, false],
])('a login that brings %o stores nothing', (answer, ok) => {
  vi.spyOn(phone.host as ChatApp, 'login').mockImplementation(({ success }) => success(answer));
  platform.startLogin(done);
  expect([done.mock.calls, platform.openid]).toEqual([[[ok]], '']);
});

/** Asks for the video of a placement; one that comes can be watched then. */
async function ask(index: number): Promise<void> {
  platform.setRewardVideo(index, 'Store_reward', done);
  // Enough for a prompt video to appear. Late ones need the further 20 that some tests pass.
  await phone.pass(0);
}

async function watch(): Promise<void> {
  // The whole length must pass first, or closing counts as cancelling.
  await phone.pass(phone.video!.length);
  phone.video!.close();
}

it('a video that is watched to its end brings its proof, and each one is answered once', async () => {
  expect(platform.isRewardVideo(1)).toBe(false);
  await ask(1);
  expect(platform.isRewardVideo(1)).toBe(true);
  // Closed before its length has passed, hence the Cancle.
  phone.video!.close();
  await ask(1);
  await watch();
  // There are only three placements, so this one is refused at once.
  await ask(5);
  // Placement 0 hasn't been asked for yet, while placement 1 has already loaded; without videos
  // both must still answer NotReady.
  phone.host.switches.hasVideos = false;
  await ask(0);
  await ask(1);
  expect(done.mock.calls).toEqual([
    [Cancle],
    [Success, { transId: 'a proof' }],
    [NotReady],
    [NotReady],
    [NotReady],
  ]);
});

const leave = (): void => engine.events.emit('hide', undefined);
const comeBack = (): void => {
  engine.events.emit('show', undefined);
  frameworkinit.checkForeground();
};

it('whoever leaves during a video can watch it to its end, and hears of it back in the game', async () => {
  await ask(0);
  leave();
  // The video is still marked as playing, so this return must not trigger an answer.
  comeBack();
  expect(done).not.toHaveBeenCalled();
  leave();
  // It ends in the background, so the result is held until the next return.
  await watch();
  expect(done).not.toHaveBeenCalled();
  comeBack();
  expect(done.mock.calls).toEqual([[Success, { transId: 'a proof' }]]);
});

it('a video that comes too late is shown to nobody', async () => {
  phone.host.switches.isLate = true;
  await ask(0);
  leave();
  // No video is playing yet, so the return itself answers NotReady and drops the wish to show one.
  comeBack();
  expect(done.mock.calls).toEqual([[NotReady]]);
  await phone.pass(20);
  expect(phone.video).toBeUndefined();
  await ask(1);
  await ask(2);
  await phone.pass(20);
  phone.video!.close();
  await phone.pass(20);
  // Two answers in all: the NotReady above and the one for placement 2. Placement 1 was replaced
  // by the later request, so its video must not follow.
  expect([done.mock.calls.length, phone.video]).toEqual([2, undefined]);
});

it('whoever asks again while a video is on its way gets the reward of that video', async () => {
  await ask(0);
  await watch();
  phone.host.switches.isLate = true;
  // Placement 0 has loaded before, so it counts as playing at once although it appears late. The
  // next two requests only replace the callback, and the last one gets the single Success.
  await ask(0);
  await ask(0);
  await ask(1);
  expect(done).toHaveBeenCalledOnce();
  await phone.pass(20);
  await watch();
  expect(done.mock.calls.slice(1)).toEqual([[Success, { transId: 'a proof' }]]);
});

it('asks for name and picture with a button over the game', () => {
  const pos = { x: -260, y: view.height / 2 - 100 };
  const button = { pos, size: { width: 120, height: 80 }, success_func: done };
  platform.createUserInfoButton(button);
  // The scale is 0.5 and the view 720 wide: the centre lies at (360 - 260) * 0.5 = 50, and half
  // the width of 60 leaves x = 20. Downwards, 100 * 0.5 - 20 = 30.
  expect(phone.area).toMatchObject({ x: 20, y: 30, width: 60, height: 40 });
  phone.tellsProfile = false;
  phone.area!.tap();
  expect(done).not.toHaveBeenCalled();
  phone.tellsProfile = true;
  phone.area!.tap();
  const { name } = phone.host.owner;
  expect(platform.userInfo).toMatchObject({ nickName: name, avatarUrl: 'https://pictures/owner.png' });
  expect([done.mock.calls.length, phone.area]).toEqual([1, undefined]);

  // The permission is now found in the settings, so no second button may appear.
  platform.checkScopeUserInfo();
  platform.createUserInfoButton(button);
  expect(phone.area).toBeUndefined();
});
