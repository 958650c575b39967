// The framework's services in Node.js against the real server: HTTP, sockets, updates and application packages.
import { createHash } from 'node:crypto';
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { cfw } from '#cfw';
import { type HostValue, useHost } from '#cfw/bridge/HostBridge';
import { apkFailed } from '#cfw/RwDownloadApk';
import { assets, clock, type Services, services, useServices } from '#engine';
import { DiskAssets, HeadlessDevice, headlessServices } from '#engine/headless/headless';
import type { RunningServer } from '#server/createServer';
import { buildGame, serveUpdate, writeFile } from './support/builds';
import { get, hotUpdate, logIn, prepareUpdate } from './support/framework';
import { loadJson } from './support/load';

let page: string;
let updates: string;
let server: RunningServer;
let address: string;
let phone: Services;

/** The game starts on the phone, with what the phone has kept. */
function start(): HeadlessDevice {
  // A new device has an empty list of requests, while the files and the storage stay those of the
  // same phone. A test that calls this twice therefore plays a restart.
  const device = new HeadlessDevice('Android', true);
  phone = { ...phone, device };
  useServices(phone);
  assets.useSource(new DiskAssets(join(page, 'bundles')));
  // The update manager of the last run would still hold the outcome of its check, which a
  // restarted game cannot know.
  cfw.HotUpdateMgr._ins = undefined;
  return device;
}

beforeAll(async () => {
  cfw.Env.isDebug = false;
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'error').mockImplementation(() => {});
  clock.use({
    now: Date.now,
    steady: Date.now,
    // The delay is ignored, so waits in the framework take no real time. setImmediate still lets
    // the network and the disk have their turn between two callbacks.
    later(_, callback) {
      const timer = setImmediate(callback);
      return () => clearImmediate(timer);
    },
  });
  server = await serveUpdate();
  ({ pageFolder: page, updateFolder: updates } = server.options);
  address = `127.0.0.1:${server.port}`;
});
afterAll(() => server.close());
beforeEach(() => {
  // Each test gets a phone that has kept nothing; only further calls of start within the test
  // carry its files on.
  phone = headlessServices();
  start();
});

it('fetches a document, and reports what is not there', async () => {
  const record = expect.objectContaining({ version: '1.0.1', http_hot_url: `http://${address}/updates/` });
  const versionRecord = `http://${address}/resources/app/kp/channel_tarko/custom_version.json`;
  expect(await get(versionRecord)).toEqual([true, record, 'own']);
  expect(await get(`http://${address}/nothing.json`)).toEqual([false, -1, 'own']);
});

it('talks over a socket and hears of its end', async () => {
  expect(await logIn(address)).toEqual(['200 ', 'closed 3001']);
});

it('takes over a new version whole, or not at all', async () => {
  expect(await loadJson('shop', 'menu')).toEqual({ menu: 'tea' });

  // Written after the update was published, so it no longer fits the published checksum. "cook" is
  // as long as "cake": the size is right, and only the checksum can tell the two apart.
  writeFile(updates, 'v1.0.1/bundles/shop/menu.json', { menu: 'tea and cook' });
  const damaged = await hotUpdate(address);
  expect(damaged.check).toMatchObject({ version: '1.0.1', waitUpdate: true, bytes: 98 });
  expect(damaged.news.at(-1)).toMatchObject({ failed: true, updating: false, errstr: '更新失败: 校验失败' });
  // Nothing of the failed update may stay, not even the files that were in order, or the next
  // start would find half a version.
  expect(services.files.list('Template')).toEqual([]);

  writeFile(updates, 'v1.0.1/bundles/shop/menu.json', { menu: 'tea and cake' });
  // The same phone tries again with the right file in place. The device is kept at hand because
  // the request for a restart is recorded on it.
  const device = start();
  const whole = await hotUpdate(address);
  expect(whole.news.map(({ updating, filePercent }) => [updating, filePercent])).toContainEqual([true, 1]);
  expect(whole.news.at(-1)).toMatchObject({ finished: true });
  await vi.waitFor(() => expect(device.asked).toEqual(['restart']), 60_000);

  // Only this start may read the new menu: the update takes effect with the restart.
  start();
  expect(await loadJson('shop', 'menu')).toEqual({ menu: 'tea and cake' });
  expect((await hotUpdate(address)).check).toMatchObject({ alreadyNew: true, errstr: '已经是最新版本' });
  expect(cfw.HotUpdateMgr.instance.getLocalVersion()).toBe('1.0.1');
});

it('drops an update when a newer game has been installed', async () => {
  await hotUpdate(address);
  // The phone already holds the update to 1.0.1 when the game itself becomes 1.1.0, so the update
  // is now the older of the two.
  buildGame(page, '1.1.0', 'soup');
  start();
  expect((await prepareUpdate(address)).getLocalVersion()).toBe('1.1.0');
  expect(services.files.list('Template')).toEqual([]);
  start();
  expect(await loadJson('shop', 'menu')).toEqual({ menu: 'soup' });
  // The page folder is shared by the tests, so the old build is put back for the next ones.
  buildGame(page, '1.0.0', 'tea');
});

it('counts a check without an answer as up to date', async () => {
  const manifest = join(updates, 'v1.0.1/version.manifest');
  writeFileSync(manifest, 'garbled');
  expect((await hotUpdate(address)).check).toMatchObject({ alreadyNew: true, errstr: '配置文件下载失败' });
  writeFileSync(manifest, '{"version":"1.0.1"}');
});

it('installs an application package that is whole, and fetches it once', async () => {
  const install = vi.fn((..._call: HostValue[]) => undefined);
  useHost({ callStatic: install });
  let settle = (_share: number): void => {};
  // One listener serves all downloads, and settle points to the promise of the current one. Shares
  // between 0 and 1 are progress and are passed over.
  cfw.EventCenter.instance.on(cfw.Macro.EVENTS.APKUPDATE_UPDATE, 'test', (share: number) => {
    if (share === 1 || share === apkFailed) settle(share);
  });
  const url = `http://${address}/updates/game.apk`;
  const digestOf = (text: string): string => createHash('md5').update(text).digest('hex');
  const download = (published: string) =>
    new Promise<number>((resolve) => {
      settle = resolve;
      cfw.CusNative.dowloadApkUrl(url, digestOf(published));
      // The second request comes while the first is under way. It must not lead to a second
      // installation, which the single recorded call below proves.
      cfw.CusNative.dowloadApkUrl(url, digestOf(published));
    });

  const game = 'package'.repeat(100_000);
  // There is no package on the server yet. The next attempt finds one that lacks its first letter,
  // so its digest differs.
  expect(await download(game)).toBe(apkFailed);
  writeFile(updates, 'game.apk', game.slice(1));
  expect(await download(game)).toBe(apkFailed);
  expect(install).not.toHaveBeenCalled();

  writeFile(updates, 'game.apk', game);
  expect(await download(game)).toBe(1);
  // The file is named after the digest of the address, not of the content.
  const path = `${digestOf(url)}.apk`;
  expect(install.mock.calls).toEqual([['CusNative', 'installApk', '(Ljava/lang/String;)V', path]]);
  expect(services.files.read(path)?.length).toBe(700_000);

  // Spied on only from here, so the count starts at 0. The known package is installed again from
  // the phone, and only another digest makes the game fetch anew.
  const fetched = vi.spyOn(services.http, 'download');
  expect(await download(game)).toBe(1);
  expect([install.mock.calls.length, fetched.mock.calls.length]).toEqual([2, 0]);
  writeFile(updates, 'game.apk', 'newer');
  expect(await download('newer')).toBe(1);
  expect([install.mock.calls.length, fetched.mock.calls.length]).toEqual([3, 1]);
});
