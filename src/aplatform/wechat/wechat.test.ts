import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { RewardVideoPlayResult } from '#cfw/bridge/RewardVideoPlayResult';
import { frameworkinit } from '#cfw/frameworkinit';
import { engine, useServices, view } from '#engine';
import { headlessServices } from '#engine/headless/headless';
import { startAdapter } from '../../../tests/support/phone';
import { PlatCore } from '../PlatCore';
import type { SGWechatGame } from './SGWechatGame';
import type { InfoButton, VideoAd, Wechat, WechatUser } from './wechat';

const { NotReady, Success, Cancle } = RewardVideoPlayResult;

/** A placement on the platform, played by the test. */
class FakeAd implements VideoAd {
  loads = 0;
  shows = 0;
  loaded = (): void => {};
  failed = (_error: unknown): void => {};
  closed = (_how?: { isEnded?: boolean }): void => {};

  load(): void {
    this.loads += 1;
  }
  show(): void {
    this.shows += 1;
  }
  onLoad(listener: () => void): void {
    this.loaded = listener;
  }
  onError(listener: (error: unknown) => void): void {
    this.failed = listener;
  }
  onClose(listener: (how?: { isEnded?: boolean }) => void): void {
    this.closed = listener;
  }
}

let ads: FakeAd[];
let login: { code?: string; anonymousCode?: string } | undefined;
let tapInfoButton: (answer: { userInfo?: WechatUser }) => void;
const infoButton = { hide: vi.fn(), destroy: vi.fn() };
const createInfoButton = vi.fn(
  (_description: object): InfoButton => ({
    ...infoButton,
    onTap: (listener) => {
      tapInfoButton = listener;
    },
  }),
);

const wx: Wechat = {
  login: ({ success, fail }) => (login ? success(login) : fail('offline')),
  createRewardedVideoAd: () => ads[ads.push(new FakeAd()) - 1]!,
  getSystemInfoSync: () => ({ windowWidth: 360, windowHeight: view.height / 2 }),
  createUserInfoButton: createInfoButton,
  getSetting: ({ success }) => success({ authSetting: { 'scope.userInfo': true } }),
  getUserInfo: ({ success }) => success({ userInfo: { nickName: 'Mei', avatarUrl: 'mei.png' } }),
  exitMiniProgram: () => {},
};

let platform: SGWechatGame;
const done = vi.fn();

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  ads = [];
  done.mockClear();
  Object.assign(globalThis, { wx });
  useServices(headlessServices());
  startAdapter();
  platform = PlatCore.instance.platform as SGWechatGame;
});
afterEach(() => {
  Object.assign(globalThis, { wx: undefined });
});

it.each([
  [{ code: 'c1' }, true, 'c1'],
  [{ anonymousCode: 'a1' }, true, ''],
  [{}, false, ''],
  [undefined, false, ''],
])('a login that brings %o is answered', (answer, ok, openid) => {
  login = answer;
  platform.startLogin(done);
  expect([done.mock.calls, platform.openid]).toEqual([[[ok]], openid]);
});

it('a video is loaded once, and each one is answered once', () => {
  platform.setRewardVideo(1, 'Store_reward', done);
  const ad = ads[1]!;
  expect([ad.loads, ad.shows, platform.isRewardVideo(1)]).toEqual([1, 0, false]);
  ad.loaded();
  expect([ad.shows, platform.isRewardVideo(1)]).toEqual([1, true]);
  ad.closed({ isEnded: false });
  ad.closed({ isEnded: true });
  platform.setRewardVideo(1, 'Store_reward', done);
  ad.closed();
  platform.setRewardVideo(5, 'Store_reward', done);
  expect(done.mock.calls).toEqual([[Cancle], [Success], [NotReady]]);
  expect([ad.loads, ad.shows]).toEqual([1, 2]);
});

it('in the background nobody hears of a video; back in the game a failed one is answered too', () => {
  const comeBack = (): void => {
    engine.events.emit('show', undefined);
    frameworkinit.checkForeground();
  };
  platform.setRewardVideo(0, 'Store_reward', done);
  ads[0]!.loaded();
  engine.events.emit('hide', undefined);
  ads[0]!.closed({ isEnded: true });
  expect(done).not.toHaveBeenCalled();
  comeBack();
  platform.setRewardVideo(2, 'Store_reward', done);
  ads[2]!.failed('nothing to show');
  engine.events.emit('hide', undefined);
  comeBack();
  expect(done.mock.calls).toEqual([[Success], [NotReady]]);
});

it('asks for name and picture with a button over the game', () => {
  const pos = { x: -260, y: view.height / 2 - 100 };
  platform.createUserInfoButton({ pos, size: { width: 120, height: 80 }, success_func: done });
  expect(createInfoButton.mock.calls[0]).toMatchObject([
    { style: { left: 20, top: 30, width: 60, height: 40 } },
  ]);
  tapInfoButton({});
  expect(done).not.toHaveBeenCalled();
  tapInfoButton({ userInfo: { nickName: 'Mei', avatarUrl: 'mei.png' } });
  expect(platform.userInfo).toMatchObject({ nickName: 'Mei', avatarUrl: 'mei.png' });
  expect([done, infoButton.hide, infoButton.destroy].map(({ mock }) => mock.calls.length)).toEqual([1, 1, 1]);

  platform.checkScopeUserInfo();
  platform.createUserInfoButton({ pos, size: { width: 120, height: 80 } });
  expect(createInfoButton).toHaveBeenCalledTimes(1);
});
