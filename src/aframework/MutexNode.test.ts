/*
 * Plays windows through `MutexNode` with assets that arrive only when a test lets them, so it can
 * step in while a window is still loading. Windows, their callbacks and the bundle events all
 * write to `heard`, whose order is what many tests compare. Frames pass only through the engine
 * calls made here, which separates a window that is ready from one that is shown.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { assets, engine, has, Node, node, prefab, useServices } from '#engine';
import { FakeAssets, settled } from '#engine/headless/fakeAssets';
import { headlessServices } from '#engine/headless/headless';
import { AssetMgr } from './AssetMgr';
import { BaseNode } from './BaseNode';
import { Define } from './Define';
import { Env } from './Env';
import { EventCenter } from './EventCenter';
import { MutexNode, type ShowOptions } from './MutexNode';
import { NodeFunc } from './NodeFunc';
import { setConfig } from './setConfig';
import type { WindowRecord } from './windowRecord';

/** What happened, in its order. */
let heard: unknown[];
let source: FakeAssets;
let layer: MutexNode;

/**
 * Base of the test windows: it notes when it is shown and which data it is given, and passes its
 * closing on to the layer.
 */
class Window extends BaseNode {
  override playShow(): void {
    super.playShow();
    heard.push(`${this.node.name} shown`);
  }
  /** The window manager's owner passes on that a window has closed. */
  override onDisable(): void {
    super.onDisable();
    layer.checkPlayNext(this.name);
  }
  setInfo(data: unknown): void {
    heard.push(data);
  }
}

/**
 * Shares its bundle with `UICake`, so two windows can wait for one load.
 */
@setConfig('UITea', 'tea', 'prefabs/UITea')
class UITea extends Window {}
@setConfig('UICake', 'tea', 'prefabs/UICake')
class UICake extends Window {}
@setConfig('UISoup', 'soup', 'prefabs/UISoup')
class UISoup extends Window {}
/**
 * Has a bundle that can load but no prefab registered below, so it fails one step later than a
 * missing bundle.
 */
@setConfig('UINothing', 'soup', 'prefabs/UINothing')
class UINothing extends Window {}

for (const type of [UITea, UICake, UISoup]) {
  prefab(type.bundleName, type.prefabPath, () => node(type.name, {}, has(type)));
}

/**
 * The options are spread last, so a test can replace any default.
 */
const show = (type: WindowRecord, options: Partial<ShowOptions> = {}): void => {
  layer.showUI({
    type,
    uiLayer: true,
    afterShowFunc: () => heard.push(`${type.uiName} ready`),
    laterShowFunc: () => heard.push(`${type.uiName} later`),
    ...options,
  });
};

/** Lets everything arrive and the next steps run. */
const play = async (): Promise<void> => {
  // Several rounds, because a prefab can only follow its bundle, and the window is shown a frame
  // after it is ready.
  for (let i = 0; i < 4; i++) {
    await source.arrive();
    engine.tick();
  }
};

/**
 * Lists windows in this fixed order, not in the order they were shown.
 */
const shown = (): string[] =>
  [UITea, UICake, UISoup].filter((type) => layer.isShowing(type)).map((type) => type.uiName);

beforeEach(() => {
  Env.isDebug = false;
  useServices(headlessServices());
  vi.spyOn(console, 'error').mockImplementation(() => {});
  source = new FakeAssets();
  assets.useSource(source);
  // Drops the shared instance, so no bundle of an earlier test counts as loaded.
  AssetMgr._ins = undefined;
  for (const name of ['tea', 'soup']) {
    AssetMgr.instance.addBundleObject({ dirName: name, bundleName: name, dirs: ['prefabs'] });
  }
  const canvas = new Node('uiCanvas');
  canvas.append(new Node('uiLayer'));
  engine.root.append(canvas);
  layer = new MutexNode();
  heard = [];
  for (const key of ['BUNDLE_LOAD_START', 'BUNDLE_LOAD_COMPLETE'] as const) {
    EventCenter.instance.on(Define.EVENTS[key], 'test', ({ bundleName, complete }) =>
      heard.push(`${key} ${bundleName} ${complete}`),
    );
  }
  // From here on, whatever is asked for waits for `arrive` or `fail`.
  source.isSlow = true;
});
afterEach(() => {
  engine.root.clearChildren();
  NodeFunc.clearCanvas();
});

it('loads a window once, and shows it in the frame after it is ready', async () => {
  show(UITea);
  await play();
  const once = ['UITea ready', 'UITea shown', 'UITea later'];
  expect(heard).toEqual(['BUNDLE_LOAD_START tea false', 'BUNDLE_LOAD_COMPLETE tea true', ...once]);
  expect(layer.getUI(UITea)!.node.parent!.name).toBe('canvas_uilayer_0');

  heard = [];
  layer.hideUI(UITea);
  show(UITea);
  // The second time nothing is loaded: the window is ready within `show` itself, but not shown
  // before the next tick.
  expect([heard, shown()]).toEqual([['UITea ready'], []]);
  engine.tick();
  expect(heard).toEqual(once);
});

it('shows both of two windows whose bundle is on its way', async () => {
  show(UITea);
  show(UICake, { mutex: false });
  await play();
  // With `mutex: false` a window stands beside the current one and doesn't become it.
  expect(shown()).toEqual(['UITea', 'UICake']);
  expect(layer.currUIName).toBe('UITea');
});

it.each<[string, () => void]>([
  ['replaced', () => show(UISoup)],
  ['hidden', () => layer.hideUI(UITea)],
  ['taken down', () => layer.hideMutextNode()],
  ['cleared away', () => layer.clearAll()],
])('keeps a window that was %s on its way for the next time, unseen', async (_how, end) => {
  show(UITea);
  // One arrival only, so the window is still on its way when `end` runs.
  await source.arrive();
  end();
  await play();
  // The bundle events name `tea` in small letters, so they don't count here.
  expect(heard.filter((what) => /UITea/.test(String(what)))).toEqual([]);
  expect(layer.isShowing(UITea)).toBe(false);
  heard = [];
  show(UITea);
  await play();
  expect(heard).toEqual(['UITea ready', 'UITea shown', 'UITea later']);
});

it('gives way to a window that the closing of the one before has opened', async () => {
  show(UITea);
  await play();
  // Opens `UISoup` in the middle of the change from `UITea` to `UICake`. The later wish wins, and
  // `UICake` must not appear after it.
  vi.spyOn(layer.getUI(UITea)!, 'onDisable').mockImplementation(() => show(UISoup));
  show(UICake);
  await play();
  expect([shown(), layer.currUIName]).toEqual([['UISoup'], 'UISoup']);
});

it('hides the current window as soon as another one is asked for', async () => {
  show(UITea);
  await play();
  show(UICake, { mutex: false });
  await play();
  expect(shown()).toEqual(['UITea', 'UICake']);
  show(UISoup);
  // `UITea` goes before `UISoup` has loaded; `UICake` stays, as it was shown without `mutex`.
  expect(shown()).toEqual(['UICake']);
  await play();
  expect(shown()).toEqual(['UICake', 'UISoup']);
});

it('shows waiting windows one at a time, the latest first', async () => {
  show(UISoup);
  // Pushed windows wait while `UISoup` is open. The last one pushed comes first, so cake precedes
  // tea.
  layer.pushMutexNode(UITea, 'tea is served');
  layer.pushMutexNode(UICake, 'cake is served');
  await play();
  expect(shown()).toEqual(['UISoup']);
  layer.hideUI(UISoup);
  await play();
  expect([shown(), heard.at(-1)]).toEqual([['UICake'], 'cake is served']);
  layer.hideUI(UICake);
  await play();
  expect([shown(), heard.at(-1)]).toEqual([['UITea'], 'tea is served']);
  layer.hideUI(UITea);
  await play();
  expect([shown(), layer.curPanel]).toEqual([[], null]);
});

it('goes on with those that wait when a bundle or a prefab can not be had', async () => {
  // Nothing is open, so this one starts to load at once and the other two wait.
  layer.pushMutexNode(UISoup);
  layer.pushMutexNode(UINothing);
  layer.pushMutexNode(UITea);
  await source.fail('soup');
  expect(heard).toEqual(['BUNDLE_LOAD_START soup false', 'BUNDLE_LOAD_COMPLETE soup false']);
  await play();
  // `UITea` was pushed last, so it follows the failed `UISoup`, and `UINothing` has to wait for it
  // to close.
  expect(shown()).toEqual(['UITea']);
  layer.hideUI(UITea);
  heard = [];
  await play();
  await play();
  expect(heard).toContain('BUNDLE_LOAD_COMPLETE soup true');
  // The bundle arrives this time, but the missing prefab is reported as a failed load as well, and
  // no window stays current.
  expect([heard.at(-1), layer.curPanel]).toEqual(['BUNDLE_LOAD_COMPLETE soup false', null]);
});

it('says every second that a window is on its way, until it comes or fails', async () => {
  const told: number[] = [];
  const { BUNDLE_LOAD_PERCENT } = Define.EVENTS;
  EventCenter.instance.on(BUNDLE_LOAD_PERCENT, 'test', ({ percent }) => told.push(percent));
  show(UISoup);
  engine.run(3.5);
  // 3.5 seconds hold three full ones; the percentage stays 0 as nothing has arrived.
  expect(told).toEqual([0, 0, 0]);
  await source.fail('soup');
  engine.run(3.5);
  // Still three: the failure has stopped the reports.
  expect(told).toHaveLength(3);
  expect([shown(), heard.at(-1)]).toEqual([[], 'BUNDLE_LOAD_COMPLETE soup false']);
});

it('frees a window with its bundle, and builds it anew', async () => {
  show(UITea);
  await play();
  const first = layer.getUI(UITea)!;
  layer.destroyNode(UITea);
  // The bundle goes with the window, so the next `show` begins with a load.
  expect([first.isValid, layer.curPanel, AssetMgr.instance.bundleObject('tea')!.isAllLoaded()]).toEqual([
    false,
    null,
    false,
  ]);
  heard = [];
  show(UITea);
  await play();
  expect([heard[0], shown()]).toEqual(['BUNDLE_LOAD_START tea false', ['UITea']]);

  // Unlike `destroyNode`, this keeps what was loaded: the window comes back without `arrive` and
  // without bundle events.
  layer.clearAll();
  heard = [];
  show(UITea);
  await settled();
  engine.tick();
  expect(heard).toEqual(['UITea ready', 'UITea shown', 'UITea later']);
});
