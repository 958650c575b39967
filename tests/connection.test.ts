// Losing and finding the game server, as the player sees it: the whole game against the real server.
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { i18nMgr } from '#cfw/i18nMgr';
import { UIMsgBox } from '#cfw/UIMsgBox';
import { type Component, type ComponentType, engine, services } from '#engine';
import { gd } from '#game/data/DataDrive';
import { NodeMgr } from '#game/interface/NodeMgr';
import { GlobalMgr } from '#globals/GlobalMgr';
import { NetLoadingState, UINetLoading } from '#globals/popups/UINetLoading';
import { NetworkMgr } from '#loading/network/NetworkMgr';
import { UILoading } from '#loading/UILoading';
import type { RunningServer } from '#server/createServer';
import type { ServerOptions } from '#server/options';
import { writeOwnList } from '#tools/updates';
import { Client } from './support/client';
import { builtContent } from './support/content';
import { enterGame, pass, startGame, until } from './support/headlessGame';
import { startServer } from './support/server';

/**
 * Shared by the servers of all tests, so one that is opened again finds what the last one stored.
 */
const dataFolder = mkdtempSync(join(tmpdir(), 'connection-'));
let pageFolder: string;
let server: RunningServer;
/**
 * 0 lets the system choose a free port at the first start. openServer keeps the number, since the
 * running game looks for the server where it was.
 */
let port = 0;

async function openServer(settings: Partial<ServerOptions> = {}): Promise<void> {
  server = await startServer({ port, dataFolder, pageFolder, ...settings });
  port = server.port;
}

/** A window that is to be seen. */
const shown = <T extends Component>(type: ComponentType<T>): T | undefined =>
  globalThis.persistRoot!.node.getAll(type).find(({ node }) => node.isRunning);

const isPlaying = (): boolean => NetworkMgr.gameNet.isPlaying();
/**
 * Without a visible window the index is -1, which names no state, so this gives undefined.
 */
const overlay = (): string | undefined => NetLoadingState[shown(UINetLoading)?.m_state ?? -1];
const box = (): string | undefined => shown(UIMsgBox)?.lblContent.text;

// The order counts: the server needs the built folder, and the game needs the server's port. The
// tests share this one game, and each takes over the state that the one before left.
beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  pageFolder = await builtContent('connection');
  writeOwnList(pageFolder, '1.0.0');
  await openServer();
  await startGame(pageFolder, port);
  await enterGame();
});
afterAll(async () => {
  await server.close();
  rmSync(dataFolder, { recursive: true });
});

it('comes back by itself when the server is gone for ten seconds', async () => {
  await server.close();
  await until(() => overlay() === 'Reconnecting');
  await pass(10);
  // Ten seconds aren't enough to give up: the search goes on, and nothing is asked yet.
  expect([overlay(), box()]).toEqual(['Reconnecting', undefined]);
  await openServer();
  await until(isPlaying);
  expect(overlay()).toBe('Success');
  await until(() => !overlay());
});

it('asks the player when it stays away, and logs in again in place', async () => {
  const lost = i18nMgr.getCfgTxt('DisconnectReconnect004');
  await server.close();
  // Long enough for the search to end, so that the overlay makes way for the question.
  await pass(50);
  expect([overlay(), box()]).toEqual([undefined, lost]);
  // The server is still gone, so this attempt has to end in the same question.
  shown(UIMsgBox)!.onSure();
  await until(() => box() === lost);
  await openServer();
  shown(UIMsgBox)!.onSure();
  await until(isPlaying);
  await until(() => !overlay());
  expect(box()).toBeUndefined();
});

it('logs in anew when the server no longer knows its login', async () => {
  const { uid, subid } = NetworkMgr.loginNet;
  await server.close();
  await until(() => !isPlaying());
  // With its clock 25 hours ahead the new server no longer accepts the old login. The account
  // stays, hence the same uid with another subid.
  await openServer({ now: () => Date.now() + 25 * 60 * 60 * 1000 });
  await until(isPlaying);
  expect(NetworkMgr.loginNet.uid).toBe(uid);
  expect(NetworkMgr.loginNet.subid).not.toBe(subid);
});

it('goes back to the login when the account plays elsewhere, and stays there', async () => {
  // The same test code means the same account, so this client takes the game's place.
  const other = await Client.play(port, NetworkMgr.gateNet.testCode);
  await until(() => shown(UILoading)?.nLoginBtns.active);
  // Time in which a game that still tried to reconnect would push the other client out.
  await pass(30);
  expect([isPlaying(), other.socket.readyState]).toEqual([false, other.socket.OPEN]);
  await other.leave();
});

it('gets the login button back from a closed server', async () => {
  // Changed on the running server, without a restart. The game is still at the login, where the
  // test before left it.
  server.options.closed = true;
  NetworkMgr.loginNet.openAddress(GlobalMgr.currLoginLinkUrl);
  await until(() => box() === GlobalMgr.noticeFreshContent());
  shown(UIMsgBox)!.onSure();
  await pass(30);
  expect([isPlaying(), shown(UILoading)!.nLoginBtns.active]).toEqual([false, true]);
  server.options.closed = false;
  await enterGame();
  expect(isPlaying()).toBe(true);
});

it('reads in the game why nobody comes in, and comes in once the server is open', async () => {
  await server.close();
  await openServer({ closed: true });
  await until(() => box() === GlobalMgr.noticeFreshContent());
  shown(UIMsgBox)!.onSure();
  // The old message has to vanish first, or the next wait would be met by it and show no new
  // attempt.
  await until(() => !box());
  await until(() => box() === GlobalMgr.noticeFreshContent());
  await pass(30);
  expect([isPlaying(), overlay(), box()]).toEqual([false, undefined, GlobalMgr.noticeFreshContent()]);
  server.options.closed = false;
  shown(UIMsgBox)!.onSure();
  await until(isPlaying);
});

it('begins anew when the server doesn’t let this version in any more', async () => {
  // Replaced, so that the game under test lives on and can be let in again below.
  const restart = vi.spyOn(services.device, 'restart').mockImplementation(() => {});
  server.options.minClientVersion = '1.0.1';
  NetworkMgr.gameNet.close();
  await until(() => box() === GlobalMgr.foreupdateFreshContent());
  expect(box()).toBeTruthy();
  shown(UIMsgBox)!.onSure();
  expect(restart).toHaveBeenCalledOnce();
  server.options.minClientVersion = '1.0.0';
  NetworkMgr.gateNet.loginReconnect();
  await until(isPlaying);
});

// Once during the search, with the overlay up, and once after it, with the question open. Logging
// out has to take away either.
it.each([
  ['the connection is sought', () => overlay() === 'Reconnecting'],
  ['it is lost for good', () => box()],
])('speaks no more of the connection when the player logs out while %s', async (_, told) => {
  await server.close();
  await until(told);
  NodeMgr.instance.logoOutLogin();
  await pass(5);
  expect([overlay(), box()]).toEqual([undefined, undefined]);
  await openServer();
  await enterGame();
  expect([isPlaying(), overlay()]).toEqual([true, undefined]);
});

it('lets a player in again who was sent away and didn’t wait for it', async () => {
  NodeMgr.instance.alertRelogin();
  NodeMgr.instance.logoOutLogin();
  await enterGame();
  await pass(2);
  expect(isPlaying()).toBe(true);
});

it('stays at the login when the player is sent back before the game was to be seen', async () => {
  NodeMgr.instance.logoOutLogin();
  // The map and the curtain wait for the pictures, which come when the player is gone.
  const waits = vi.spyOn(engine, 'whenComplete').mockReturnValue();
  shown(UILoading)!.onClickLoginYK();
  // The mock calls nobody back, so the callbacks gather here until they are run by hand after the
  // logout.
  await until(() => waits.mock.calls.length > 1);
  NodeMgr.instance.logoOutLogin();
  for (const [, then] of waits.mock.calls) then();
  waits.mockRestore();
  await pass(3);
  // The door still has to be shut: callbacks that come late may not start the restaurant.
  expect([shown(UILoading)?.nLoginBtns.active, gd.room.arrivals.openDoor]).toEqual([true, false]);
  await enterGame();
});

it('tells a barred player nothing but that', async () => {
  NetworkMgr.gameNet.close();
  await until(() => overlay() === 'Reconnecting');
  // Handed straight to the handler, as if the server had sent it. The game stays outside after
  // this, so the test stands last.
  NetworkMgr.gameNet.onmessage({ data: 'Fail' });
  await pass(5);
  expect([overlay(), box()]).toEqual([undefined, i18nMgr.getCfgTxt('gamebantips')]);
});
