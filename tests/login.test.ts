// From the first scene into the game, as the player sees it: each time a phone of its own, against the real server.
import { cpSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { filesOf } from '#content/build/files';
import { DiskAssets, HeadlessDevice, headlessServices } from '#engine/headless/headless';
import { MemoryFiles, MemoryStorage } from '#engine/services/memory';
import type { Sockets } from '#engine/services/services';
import { channels } from '#host/builds';
import type { Host } from '#host/Host';
import type { RunningServer } from '#server/createServer';
import { isTestPage } from '#server/rules/builds';
import { publishUpdate, writeOwnList } from '#tools/updates';
import { writeFile } from './support/builds';
import { builtContent } from './support/content';
import type { Start } from './support/headlessGame';
import { startServer, storedAccount } from './support/server';

let content: string;
let server: RunningServer;
/**
 * Only the type is imported at the top. The module itself is loaded by launch, a new copy for each
 * run.
 */
let game: typeof import('./support/headlessGame');
let text: (key: string) => string;

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  content = await builtContent('login');
  writeOwnList(content, '1.0.0');
});
beforeEach(async () => {
  // Each test has its own server, whose options it may change even while the server is running.
  server = await startServer({ pageFolder: content });
});
afterEach(async () => {
  // The game goes first, since it would take a closed server for a lost connection.
  game.quitGame();
  await server.close();
});

/** Starts the game anew: all that is left of the last run is what the phone keeps. */
async function launch(channel: string, start: Start = {}): Promise<Host> {
  game?.quitGame();
  // Drops all loaded modules, and with them each singleton of the last run. Whatever belongs to
  // the running game must therefore be imported after launch, as the tests do with gd and
  // NetworkMgr: an import at the top of the file would give them a copy the game does not use.
  vi.resetModules();
  game = await import('./support/headlessGame');
  const { i18nMgr } = await import('#cfw/i18nMgr');
  text = (key) => i18nMgr.getCfgTxt(key);
  return game.launchGame(content, server.port, { channel, isDeveloper: false, ...start });
}

/** What a phone keeps from one run of the game to the next. */
const keeping = () => ({ storage: new MemoryStorage(), files: new MemoryFiles() });

/** The same for a player who has been through the gates. */
function keepingPlayer(): ReturnType<typeof keeping> {
  // Writes the settings as the game stores them, JSON in base64, with the real name confirmed and
  // the agreement given, so that neither gate shows up.
  const services = keeping();
  const settings = { local_realname_auth: { status: 1, agree: true } };
  services.storage.set('storage_file', Buffer.from(JSON.stringify(settings)).toString('base64'));
  return services;
}

it('takes one tap into the game, also after a log-out', async () => {
  await launch('tarko');
  await game.press('btnLogin');
  await game.until(game.isInGame);
  const { gd } = await import('#game/data/DataDrive');
  expect([gd.player.nickname !== '', gd.room.arrivals.openDoor]).toEqual([true, true]);

  const { NetworkMgr } = await import('#loading/network/NetworkMgr');
  const { showFirstScene } = await import('#main/FirstScene');
  // A log-out within the same run: the modules stay loaded, so the connection and the game data
  // have to be cleared by hand before the first scene is shown again.
  NetworkMgr.gateNet.closeNetwork();
  gd.destroy();
  gd.reinit();
  showFirstScene();
  expect(game.isInGame()).toBe(false);
  await game.press('btnLogin');
  await game.until(game.isInGame);
});

// The two channels left out have tests of their own here.
it.each(channels.filter((channel) => !['tarko', 'qemb'].includes(channel)))(
  'lets players of the channel %s in',
  async (channel) => {
    await launch(channel);
    await game.press('btnLogin');
    await game.until(game.isInGame);
    // The account is looked up on the server, where only this one channel may count as a test
    // page.
    expect(isTestPage(storedAccount(server).identity)).toBe(channel === 'dev_test');
  },
);

it('asks mainland players for agreement and real name, once', async () => {
  // Both launches share these services, so the second one finds what the player has answered in
  // the first.
  const services = keeping();
  await launch('qemb', { services });
  // Pressed before the box is ticked, which must bring a notice instead of the next gate.
  await game.press('btnAgree');
  expect(game.sees(text('layout_agreeFirst'))).toBe(true);
  await game.press('agreeToggle');
  await game.press('btnAgree');

  await game.press('btnSubmit');
  expect(game.sees(text('layout_realNameMissing'))).toBe(true);
  const submit = async (number: string): Promise<void> => {
    game.write('edit_name', '王小明');
    game.write('edit_id', number);
    await game.press('btnSubmit');
  };
  // Only 16 digits, so the message is there at once. The next number has all 18, but its date
  // reads month 13, day 32, and its refusal has to be waited for.
  await submit('1101011990030712');
  expect(game.sees(text('layout_realNumberWrong'))).toBe(true);
  await submit('110101199013321234');
  await game.until(() => game.sees('姓名或身份证号码有误'));
  await submit('110101199003071234');
  await game.until(game.isInGame);
  // The stored values are base64, so they are decoded first; otherwise the search for the name and
  // the number could find nothing.
  const kept = [...services.storage.entries.values()].map((value) => Buffer.from(value, 'base64').toString());
  expect(kept.join()).not.toMatch(/王小明|110101199003071234/);

  // Nothing is pressed this time: the player gets in without the gates and without the login
  // button.
  await launch('qemb', { services });
  await game.until(game.isInGame);
});

it('gives the button back when the sign-in is refused, unless that comes too late', async () => {
  const { switches } = await launch('tarko');
  // The refusal must bring the label of the login button back, so that the same button can be
  // pressed again.
  switches.canSignIn = false;
  await game.press('btnLogin');
  await game.until(() => game.sees(text('layout_guestLogin')));
  switches.canSignIn = true;
  await game.press('btnLogin');
  const { NetworkMgr } = await import('#loading/network/NetworkMgr');
  // With the token there, the sign-in has already succeeded. The failure reported after that comes
  // too late and must not stop the way into the game.
  await game.until(() => NetworkMgr.loginNet.token);
  const { callGame } = await import('#cfw/bridge/callbacks');
  callGame('sdk_Login_onSignFaild');
  await game.until(game.isInGame);
});

it('takes a line that comes back behind the loading screen for no new login', async () => {
  await launch('tarko');
  await game.press('btnLogin');
  const { gd } = await import('#game/data/DataDrive');
  const { mapModelType } = await import('#game/definitions/farmDefine');
  const { NetworkMgr } = await import('#loading/network/NetworkMgr');
  // The pictures take their time.
  const { clock, engine } = await import('#engine');
  // Holds the loading screen for ten seconds, so that the line can break while the room is already
  // set up behind it.
  vi.spyOn(engine, 'whenComplete').mockImplementation((_limit, then) => void clock.later(10_000, then));
  await game.until(() => gd.mapmgr?.mapType === mapModelType.room);
  NetworkMgr.gameNet.close();
  // A count above 1 shows that the gate has been logged in to again. The player must still be
  // behind the loading screen then, or the test would miss its case.
  await game.until(() => NetworkMgr.gateNet.loginSuccnt > 1);
  expect(game.isInGame()).toBe(false);
  await game.until(game.isInGame);
  // Had the return been taken for a new login, the map might have been changed.
  expect(gd.mapmgr!.mapType).toBe(mapModelType.room);
});

it('says why the server is closed, and lets the player in once it is open', async () => {
  // Set before the launch, so the game meets the closed door before the player has pressed
  // anything.
  server.options.closed = true;
  await launch('tarko');
  await game.until(() => game.sees('This door is closed for now'));
  await game.press('btnSure');
  server.options.closed = false;
  await game.pass(30);
  await game.press('btnLogin');
  await game.until(game.isInGame);
});

it('tells newcomers that there is no room for them, until there is', async () => {
  // No disk has infinite space left, so the server finds no room for a new account. With 0
  // reserved, the same button works.
  server.options.reservedSpace = Number.POSITIVE_INFINITY;
  await launch('tarko');
  await game.press('btnLogin');
  await game.until(() => game.sees('The town is full'));
  server.options.reservedSpace = 0;
  await game.press('btnSure');
  await game.press('btnLogin');
  await game.until(game.isInGame);
});

it('sends a version that is too old to the store', async () => {
  server.options.minClientVersion = '1.0.10';
  const offerUpdate = vi.fn();
  await launch('tarko', { screen: { offerUpdate } });
  await game.until(() => game.sees('too old'));
  await game.press('btnSure');
  expect(offerUpdate).toHaveBeenCalled();
  // Closing the message is no way round it: another login runs into the same demand.
  await game.press('btnLogin');
  await game.until(() => game.sees('too old'));
});

it('installs a newer version itself where there is no store, and offers another try when that fails', async () => {
  server.options.minClientVersion = '1.0.10';
  const offerUpdate = vi.fn();
  // This channel would first ask for agreement and real name; the kept settings take the player
  // past that.
  await launch('qemb', { screen: { offerUpdate }, services: keepingPlayer() });
  await game.until(() => game.sees('版本已经太旧'));
  await game.press('btnSure');
  // There is no package in the update folder yet, so the download fails. Once it has been written,
  // the same button tries again and gets as far as the installation.
  await game.until(() => game.sees(text('layout_updateFailed')));
  expect(game.sees(text('layout_guestLogin'))).toBe(true);
  writeFile(server.options.updateFolder, 'game.apk', 'a newer game');
  await game.press('btnSure');
  await game.until(() => offerUpdate.mock.calls.length > 0);
  // The player may put off the installation.
  expect(game.sees(text('layout_guestLogin'))).toBe(true);
});

it('turns a banned player away', async () => {
  const { sockets } = headlessServices();
  // Stands in for a server that bans: the answer "200 OK" arrives as "Fail", and all other
  // messages pass unchanged.
  const ban = (message: string | Uint8Array) => (message === '200 OK' ? 'Fail' : message);
  const banning: Sockets = {
    open: (url, listener) =>
      sockets.open(url, { ...listener, received: (message) => listener.received(ban(message)) }),
  };
  const showEnd = vi.fn();
  await launch('tarko', { screen: { showEnd }, services: { sockets: banning } });
  await game.press('btnLogin');
  await game.until(() => game.sees(text('gamebantips')));
  await game.press('btnSure');
  // The button ends the game once, instead of leading back to the login.
  expect([showEnd.mock.calls.length, game.isInGame()]).toEqual([1, false]);
});

it('goes on trying when the first bundles do not come, and tells the player', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const failures = new Map<string, number>();
  await launch('tarko');
  const { bundleCode } = await import('#main/bundleCode');
  const { assets } = await import('#engine');
  /** Every bundle is refused twice. */
  class Unsteady extends DiskAssets {
    override manifest(bundle: string) {
      // Counted for each bundle apart: the first and second request fail, the third is answered.
      const count = (failures.get(bundle) ?? 0) + 1;
      failures.set(bundle, count);
      return count > 2 ? super.manifest(bundle) : Promise.reject(new Error(`no ${bundle}`));
    }
  }
  // Set after launch, which brings its own source, and on the assets of the freshly loaded
  // modules.
  assets.useSource(new Unsteady(`${content}/bundles`, bundleCode));
  // In the order in which the game needs them. For each, the notice has to appear after the second
  // failure and go away once the bundle has come.
  for (const bundle of ['resources', 'loading', 'gameres/restaurant']) {
    await game.until(() => failures.get(bundle) === 2);
    await game.until(() => game.sees('No connection'));
    await game.until(() => !game.sees('No connection'));
  }
  await game.press('btnLogin');
  await game.until(game.isInGame);
});

it('begins with nothing before it knows its own version, however long that takes', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await launch('tarko');
  const { bundleCode } = await import('#main/bundleCode');
  const { assets } = await import('#engine');
  let isMissing = true;
  class Slow extends DiskAssets {
    override async json(url: string) {
      // Only the file with the version is held back; everything else loads as usual, so the game
      // could go on if it did not wait for this one.
      if (isMissing && url.endsWith('version.project.json')) throw new Error('no version');
      return super.json(url);
    }
  }
  assets.useSource(new Slow(`${content}/bundles`, bundleCode));
  await game.pass(30);
  // However much time has passed, the loading text still stands. The login works only after the
  // file can be read.
  expect(game.sees(text('loading_002'))).toBe(true);
  isMissing = false;
  await game.press('btnLogin');
  await game.until(game.isInGame);
});

it('takes in a hot update, plays on with it after a restart, and drops it once it is withdrawn', async () => {
  // The update is made from a copy, because the built content is shared with the other tests and
  // has to stay at 1.0.0.
  const page = join(server.options.dataFolder, 'page');
  cpSync(join(content, 'bundles'), join(page, 'bundles'), { recursive: true });
  const common = join(page, 'bundles/resources');
  // Files of earlier builds may lie beside it.
  const built = filesOf(JSON.parse(readFileSync(join(common, 'manifest.json'), 'utf8')));
  // The name goes on after "en-" with a part that depends on the build, so the manifest is asked
  // for the file in use.
  const texts = join(common, built.find((file) => file.startsWith('i18n.label.en-'))!);
  // A changed label is the mark by which the new version is recognised after the restart.
  writeFileSync(texts, readFileSync(texts, 'utf8').replace('"Come in"', '"Come in again"'));
  publishUpdate(page, server.options.updateFolder, '1.0.1');

  const storage = new MemoryStorage();
  /** What lies on the device. Writing and deleting take their time. */
  const kept = new Map<string, Uint8Array>();
  // Each change reaches the map only a turn later. If the game asked for its restart before its
  // files were written or deleted, the map would give it away.
  const files = new MemoryFiles([], async (path, bytes) => {
    await sleep(0);
    if (bytes) kept.set(path, bytes);
    else kept.delete(path);
  });
  const start = async (): Promise<HeadlessDevice> => {
    // A new device for each start, so a request for a restart from an earlier run is not mistaken
    // for a new one.
    const device = new HeadlessDevice('Android', true);
    await launch('tarko', { services: { storage, files, device } });
    return device;
  };

  const old = await start();
  await game.until(() => game.sees('There is something new in town'));
  await game.press('btnSure');
  await game.until(() => old.asked.includes('restart'));
  await start();
  await game.until(() => game.sees('Come in again') && game.sees('v1.0.1'));
  await game.press('btnLogin');
  await game.until(game.isInGame);

  // Without the folder the server no longer offers 1.0.1, which the phone is still playing.
  rmSync(server.options.updateFolder, { recursive: true });
  const updated = await start();
  await game.until(() => updated.asked.includes('restart'));
  // Looked at right after the request for the restart: by then the deletions must be finished, not
  // just begun.
  expect(kept.size).toBe(0);
  await start();
  // Back to the version the game was built with, and the player, who has logged in before, gets in
  // without a tap.
  await game.until(() => game.sees('v1.0.0'));
  await game.until(game.isInGame);
});
