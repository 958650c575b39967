// The windows above everything: they are asked for before they are there, and in any order.

import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { Define } from '#cfw/Define';
import { Env } from '#cfw/Env';
import { EventCenter } from '#cfw/EventCenter';
import type { BundleLoadEvent } from '#cfw/frameworkEvents';
import { UIMsgBox } from '#cfw/UIMsgBox';
import {
  assets,
  Button,
  type Component,
  type ComponentType,
  EditBox,
  engine,
  Node,
  useServices,
  view,
} from '#engine';
import { settled } from '#engine/headless/fakeAssets';
import { tap } from '#engine/headless/finger';
import { DiskAssets, headlessServices } from '#engine/headless/headless';
import { GlobalMgr } from '#globals/GlobalMgr';
import { UICommonLoading } from '#globals/popups/UICommonLoading';
import { UIModuleBundleLoad } from '#globals/popups/UIModuleBundleLoad';
import { NetLoadingState, UINetLoading } from '#globals/popups/UINetLoading';
import { bundleCode } from '#main/bundleCode';
import { builtContent } from './support/content';
import { loadBundle } from './support/load';

const { BUNDLE_LOAD_START, BUNDLE_LOAD_COMPLETE } = Define.EVENTS;

beforeAll(async () => {
  Env.isDebug = false;
  useServices(headlessServices());
  assets.useSource(new DiskAssets(`${await builtContent('windows')}/bundles`, bundleCode));
  for (const bundle of ['resources', 'globals']) await loadBundle(bundle);
});
beforeEach(() => {
  const persisitNode = new Node('PersistRoot');
  // The windows hang below this node. A new one for each test, together with a new manager, keeps
  // requests and windows of one test out of the next.
  engine.root.append(persisitNode);
  globalThis.persistRoot = { persisitNode } as typeof globalThis.persistRoot;
  GlobalMgr._ins = undefined;
});
afterEach(() => engine.root.clearChildren());

/**
 * A window that exists but is hidden counts as not shown: only a running node is found.
 */
const shown = <T extends Component>(type: ComponentType<T>): T | undefined =>
  engine.root.getAll(type).find(({ node }) => node.isRunning);

async function pass(seconds: number): Promise<void> {
  // Windows are loaded before they can appear, and the ticks below run without a pause in which a
  // load could finish. So what is under way must be done first; then 0.1 seconds are 6 ticks.
  await settled();
  for (let frames = seconds * 60; frames > 0; frames--) engine.tick();
}

it('keeps touches away as long as the last request says', async () => {
  GlobalMgr.showCommonLoading();
  // The window is taken back before it has been loaded, so it must not turn up when the load ends.
  GlobalMgr.hideCommonLoading();
  await pass(0.1);
  expect(shown(UICommonLoading)).toBeUndefined();
  GlobalMgr.showCommonLoading();
  GlobalMgr.hideCommonLoading();
  GlobalMgr.showCommonLoading();
  await pass(0.1);
  // Several requests while the window is on its way must still make a single one.
  expect(engine.root.getAll(UICommonLoading)).toHaveLength(1);
  expect(shown(UICommonLoading)).toBeDefined();
});

it('tells of bundles on their way, for five seconds at most and not of the maps, and of every one that never comes', async () => {
  GlobalMgr.instance.bindEvents();
  const toast = vi.spyOn(GlobalMgr, 'showGrayToast');
  const tell = (event: BundleLoadEvent, bundleName: string, complete = false): void =>
    EventCenter.instance.emit(event, { bundleName, percent: 0, complete });
  // This bundle holds a map, so its start brings up no window.
  tell(BUNDLE_LOAD_START, 'restaurant');
  await pass(0.1);
  expect(shown(UIModuleBundleLoad)).toBeUndefined();
  tell(BUNDLE_LOAD_START, 'bag');
  // Just short of the five seconds; the next 0.2 go past them, and the window leaves although the
  // bundle has not arrived.
  await pass(4.9);
  expect(shown(UIModuleBundleLoad)).toBeDefined();
  await pass(0.2);
  expect(shown(UIModuleBundleLoad)).toBeUndefined();
  tell(BUNDLE_LOAD_START, 'bag');
  tell(BUNDLE_LOAD_COMPLETE, 'bag', true);
  await pass(0.1);
  expect(shown(UIModuleBundleLoad)).toBeUndefined();
  expect(toast).not.toHaveBeenCalled();
  // An end with complete false means that the bundle did not come. That is told for the map as
  // well, though its start was not.
  for (const bundle of ['bag', 'restaurant']) tell(BUNDLE_LOAD_COMPLETE, bundle);
  expect(toast).toHaveBeenCalledTimes(2);
});

it('says nothing of what is on its way while the connection is lost', async () => {
  const { instance } = GlobalMgr;
  instance.showModuleBundleLoad(0, '');
  await pass(0.1);
  expect(shown(UIModuleBundleLoad)).toBeDefined();
  instance.showNetLoading(NetLoadingState.Reconnecting);
  await pass(0.1);
  // Further progress must not bring the window back over the one about the connection.
  instance.showModuleBundleLoad(0.5, '');
  await pass(0.1);
  expect([shown(UIModuleBundleLoad), shown(UINetLoading)]).toEqual([undefined, expect.anything()]);
});

it('shows how it stands with the connection, and tells of a failure once it has been seen', async () => {
  const { instance } = GlobalMgr;
  const failed = vi.fn();
  instance.netLoadingBindFaild(failed);
  instance.showNetLoading(NetLoadingState.Faild);
  // A failure is passed on only after it has stood for about three seconds. At 2.9 a success still
  // overtakes it, and the callback is not run.
  await pass(2.9);
  instance.showNetLoading(NetLoadingState.Success);
  await pass(3.1);
  expect([failed.mock.calls.length, shown(UINetLoading)]).toEqual([0, undefined]);
  instance.showNetLoading(NetLoadingState.Faild);
  // Hiding the window calls the pending failure off too, but the callback stays bound, as the last
  // part shows.
  instance.hideNetLoading();
  await pass(3.1);
  expect(failed).not.toHaveBeenCalled();
  instance.showNetLoading(NetLoadingState.Faild);
  await pass(3.1);
  expect(failed).toHaveBeenCalledOnce();
});

it('keeps taps from the game below while the connection is lost, also between two messages about it', async () => {
  const { instance } = GlobalMgr;
  const game = new Node('game', view.width, view.height);
  const tapped = vi.fn();
  // The button fills the whole view and lies at the very bottom, so any tap that nothing above
  // holds back is counted.
  game.add(Button, { zoom: 1 }).tap = tapped;
  engine.root.insert(game, 0);
  game.place(view.width / 2, view.height / 2);
  globalThis.persistRoot!.persisitNode.place(game.x, game.y);
  const tapsIn = async (seconds: number): Promise<number> => {
    tapped.mockClear();
    // One tap for each frame, 60 a second, so that even a gap of a single frame between two
    // messages would let one through.
    for (let frames = seconds * 60; frames > 0; frames--) {
      await settled();
      tap({ x: 5, y: 5 });
    }
    return tapped.mock.calls.length;
  };
  instance.showNetLoading(NetLoadingState.Reconnecting);
  expect(await tapsIn(0.5)).toBe(0);
  instance.hideNetLoading();
  GlobalMgr.netOnClose(() => {
    // Bound before the failure is shown. When that has stood its time, the callback opens the
    // second message, which is what the 3.5 seconds below wait for.
    instance.netLoadingBindFaild(() => GlobalMgr.netOnClose(() => {}));
    instance.showNetLoading(NetLoadingState.Faild);
  });
  expect(await tapsIn(0.5)).toBe(0);
  shown(UIMsgBox)!.onSure();
  expect(await tapsIn(3.5)).toBe(0);
  expect(shown(UIMsgBox)).toBeDefined();
  // With the connection back, taps reach the game again: 29 of the 30 in half a second.
  instance.showNetLoading(NetLoadingState.Success);
  // The first was still meant for the message.
  expect(await tapsIn(0.5)).toBe(29);
});

it('takes the text field away that would lie above a message', () => {
  const close = vi.fn();
  EditBox.keyboard = { open: vi.fn(), close };
  GlobalMgr.instance.showNetLoading(NetLoadingState.Reconnecting);
  GlobalMgr.netOnClose(() => {});
  // Once for each of the two messages.
  expect(close).toHaveBeenCalledTimes(2);
  // The keyboard is shared by all text fields, so the fake one must not outlive the test.
  EditBox.keyboard = undefined;
});

it('lets no other message take the place of one about the connection, until it is answered', async () => {
  const answered = vi.fn(() => GlobalMgr.showMsgBox({ content: 'next' }));
  GlobalMgr.netOnClose(answered);
  GlobalMgr.showMsgBox({ content: 'news' });
  await pass(0.1);
  expect(shown(UIMsgBox)!.lblContent.text).not.toBe('news');
  // The callback asks for its own message while onSure is still running. The hold on the window
  // has to be lifted before that, or "next" would be turned away as "news" was.
  shown(UIMsgBox)!.onSure();
  expect(answered).toHaveBeenCalledOnce();
  expect(shown(UIMsgBox)!.lblContent.text).toBe('next');
});
