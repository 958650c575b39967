/*
 * Checks how guests sign in on a plain page and which adapter is chosen, without a real device.
 * Each page is opened over a given storage, so two pages with the same storage stand for one
 * player who returns.
 */
import { expect, it, vi } from 'vitest';
import { useHost } from '#cfw/bridge/HostBridge';
import { clock, ManualClock, random, type Storage, useServices } from '#engine';
import { settled } from '#engine/headless/fakeAssets';
import { headlessServices } from '#engine/headless/headless';
import { MemoryStorage } from '#engine/services/memory';
import { startAdapter, TestPhone } from '#tests/support/phone';
import { SGWebmobile } from './channels/SGWebmobile';
import { PlatCore } from './PlatCore';

/** The game starts as a plain page. */
function openPage(storage: Storage) {
  // The guest id takes the last five digits of this time, here 12345, which the pattern below
  // expects after yk_.
  clock.use(new ManualClock(1_700_000_012_345));
  useServices(headlessServices({ storage }));
  startAdapter();
  return PlatCore.instance.platform;
}

it('a guest of a plain page keeps the id, but not the name', async () => {
  const storage = new MemoryStorage();
  const first = openPage(storage);
  const done = vi.fn();
  first.deviceSignIn(done);
  await settled();
  const { openid, nickName } = first;
  expect([done.mock.calls, first.serverPlatfromStr()]).toEqual([[[true]], 'pc']);
  expect(openid).toMatch(/^yk_12345\d{3,6}$/);

  vi.spyOn(random, 'pick').mockReturnValue('somebody else');
  // The same storage is passed again; with a new one the guest would get a new id.
  const later = openPage(storage);
  later.deviceSignIn(done);
  await settled();
  expect(later.openid).toBe(openid);
  expect(later.nickName).not.toBe(nickName);

  // With `fresh` off the answer comes at once, so nothing has to settle before the id is checked.
  later.ykRankSignIn(done, false);
  expect(later.openid).toBe(openid);
  later.ykRankSignIn(done);
  await settled();
  expect(later.openid).not.toBe(openid);
  expect(done).toHaveBeenCalledTimes(4);
});

it('without a kind of account nobody can sign in', () => {
  const platform = openPage(new MemoryStorage());
  const done = vi.fn();
  platform.startLogin(done);
  platform.signIn(done);
  expect([platform.isHaveLoginType(), done.mock.calls]).toEqual([false, [[false], [false]]]);
});

it('a phone with an unknown channel gets the adapter of the plain page', () => {
  new TestPhone('tarko');
  // The host must be replaced before the adapter starts, since the channel name is read then;
  // "moon" is not in the table of adapters.
  useHost({ callStatic: () => 'moon' });
  startAdapter();
  expect(PlatCore.instance.platform).toBeInstanceOf(SGWebmobile);
});
