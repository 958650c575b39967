/*
 * Runs the guide overlays, the finger on an entry and the placing of boxes in a headless engine
 * with a model game and prefabs from built bundles. Each test asks the main layer for an overlay,
 * lets time go by with `pass`, taps through `toView`, and then looks at callbacks and at what is
 * still showing. Time moves only through `pass`, so a tap that follows another without it comes at
 * the same moment.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { AssetMgr } from '#cfw/AssetMgr';
import { PoolMgr } from '#cfw/PoolMgr';
import { assets, engine, Node, prefabsOf, Spotlight, showScene, view } from '#engine';
import { settled } from '#engine/headless/fakeAssets';
import { tap } from '#engine/headless/finger';
import { DiskAssets } from '#engine/headless/headless';
import { gd } from '#game/data/DataDrive';
import { GameMacro } from '#game/definitions/GameMacro';
import type { MainMutex } from '#game/interface/layers/MainMutex';
import { NodeMgr } from '#game/interface/NodeMgr';
import { pointer } from '#game/interface/navigation/pointer';
import { windows } from '#game/interface/windows';
import { CfgBundles } from '#globals/CfgBundles';
import { sceneRoots } from '#kit';
import { bundleCode } from '#main/bundleCode';
import { builtContent } from '#tests/support/content';
import { loadBundle } from '#tests/support/load';
import { ModelGame } from '#tests/support/modelGame';
import { boxPlace } from './boxPlace';
import { stepText } from './stepText';

const { Line_20 } = GameMacro.GuideTask;

let game: ModelGame;
let layer: MainMutex;

/**
 * Guide places count from the middle of the screen but taps don't, so half of the view is added:
 * at a width of 720, x 100 becomes 460.
 */
const toView = ({ x, y }: { x: number; y: number }) => ({ x: x + view.width / 2, y: y + view.height / 2 });

async function pass(seconds: number): Promise<void> {
  // Subtracting 0.1 leaves rounding crumbs: `pass(0.5)` makes six steps, not five. Times are
  // therefore approximate, and checks should not hang on a single step.
  for (let left = seconds; left > 0; left -= 0.1) {
    // Waits before each step, so that loading started by the step before can finish first.
    await settled();
    game.run(0.1);
  }
}

beforeAll(async () => {
  // The source has to be in place before `loadBundle` asks for the first bundle.
  assets.useSource(new DiskAssets(`${await builtContent('guide')}/bundles`, bundleCode));
  for (const bundle of [CfgBundles.BF_GuideInfo, CfgBundles.BF_UIPublic])
    AssetMgr.instance.addBundleObject(bundle);
  for (const name of ['resources', 'aframework', 'gameres/guide', 'gameres/ui_public'])
    await loadBundle(name);
});

beforeEach(async () => {
  // Some tests spy on shared objects such as `gd.guide`; without this their counts would run on
  // into the next test.
  vi.restoreAllMocks();
  game = new ModelGame('new');
  game.rate = 30;
  PoolMgr.instance.setCachePrefabs(prefabsOf('aframework'));
  gd.guide.readData();
  gd.guidemgr.readData();
  // Forgets the manager of the test before, so that the layer taken below belongs to the new
  // scene.
  NodeMgr._ins = undefined;
  showScene(() => sceneRoots());
  layer = NodeMgr.instance.mainMutex;
  await pass(0.2);
});

it('only a tap on the bright spot ends a step, once, and not before the step is there', async () => {
  const maskcb = vi.fn();
  // The bright spot reaches from x 60 to 140 and from y 160 to 240, so the later tap at x -100
  // misses it.
  const step = { maskpos: { x: 100, y: 200 }, masksize: { width: 80, height: 80 }, maskcb };
  const spot = toView(step.maskpos);
  layer.showMaskGuideInfo(step);
  await pass(0.1);
  // Comes too early, 0.1 seconds after the request, and must not count: the callback is still at 0
  // calls further down.
  tap(spot);
  // Whoever asks for the same step again mustn't hold it up.
  for (let again = 0; again < 9; again++) {
    // A copy, so the step has to be known again by its contents and not as the same object.
    layer.showMaskGuideInfo({ ...step });
    await pass(0.1);
  }
  tap(toView({ x: -100, y: 200 }));
  expect([maskcb.mock.calls.length, layer.isGuideShowing()]).toEqual([0, true]);
  tap(spot);
  // The first of the two taps has ended the step, so this one must not call back again.
  tap(spot);
  expect([maskcb.mock.calls.length, layer.isGuideShowing()]).toEqual([1, false]);
});

it('says the words of now, unless another step has better ones', async () => {
  const { L1_First, L1_TaskClick1 } = GameMacro.Guide_Line1;
  // Without a step the overlay falls back to the current one, which is `L1_First` in a new game; a
  // step that is named wins.
  for (const [step, shown] of [
    [undefined, L1_First],
    [L1_TaskClick1, L1_TaskClick1],
  ]) {
    layer.showMaskGuideInfo({ step });
    await pass(0.5);
    expect(layer.getUI(windows.UIGuideInfo)!.txtDes2.text).toBe(stepText(shown!));
  }
});

it('stays dark from one step to the next, and lets light and touches in after the last', async () => {
  // Counts any running spotlight, that of the overlay as well as the one that `stayDark` leaves
  // behind.
  const isDark = (): boolean => engine.root.getAll(Spotlight).some(({ node }) => node.isRunning);
  const below = vi.fn();
  engine.root.child('Canvas')!.on('touch-start', below);
  const step = { gray: true, desflag: 1 } as const;
  const last = { ...step, continuecb: vi.fn() };
  layer.showGuideInfo({ ...step, continuecb: () => layer.showGuideInfo(last) });
  await pass(0.5);
  // The first round goes from step to step, the second ends the last one. Both look for the dark
  // right after the click and 0.1, 0.2 and 0.3 seconds later.
  for (const _ of [step, last]) {
    layer.getUI(windows.UIGuideInfo)!.clickContinue();
    for (let looks = 0; looks < 4; looks++) {
      expect(isDark()).toBe(true);
      await pass(0.1);
    }
  }
  // About 0.4 seconds after the last click the dusk, which takes 0.6, is still there, yet the
  // touch must reach the canvas. After the next half second it has to be gone.
  tap(toView({ x: 0, y: 0 }));
  await pass(0.5);
  expect([last.continuecb.mock.calls.length, below.mock.calls.length, isDark()]).toEqual([1, 1, false]);
});

it('goes on although the camera never says that it has arrived', async () => {
  const continuecb = vi.fn();
  // The camera's move does nothing here, so no news of an arrival ever comes.
  NodeMgr.instance.cameraMgr = { setMoveTargetPreset_Guide: vi.fn() } as never;
  layer.showGuideInfo({ desflag: 1, cameraToVec: [1, -1], continuecb });
  await pass(1);
  const overlay = layer.getUI(windows.UIGuideInfo)!;
  overlay.clickContinue();
  // After one second the step still waits for the camera and ignores the click; by 2.5 seconds it
  // must have stopped waiting.
  expect(continuecb).not.toHaveBeenCalled();
  await pass(1.5);
  expect(overlay.nDes.active).toBe(true);
  overlay.clickContinue();
  expect(continuecb).toHaveBeenCalledOnce();
  NodeMgr.instance.cameraMgr = undefined;
});

it('a hint is seen when the player touches something, not when the game ends', async () => {
  gd.guidemgr.startGuideItem(Line_20);
  const line = gd.guidemgr.getGuideObj(Line_20)!;
  const first = line.currStep;
  const show = async (): Promise<void> => {
    layer.showWillGuideInfo({ desflag: 2 }, line);
    await pass(0.2);
  };
  await show();
  // Clearing the layer takes the hint away without a touch, so the line has to stay at its step.
  layer.clearAll();
  expect(line.currStep).toBe(first);
  await show();
  tap(toView({ x: 0, y: 300 }));
  expect([line.currStep, layer.isShowing(windows.UIGuideInfo_Will)]).toEqual([first + 1, false]);
});

it('a finger on an entry goes with any touch, which still reaches what lies below', async () => {
  const below = vi.fn();
  engine.root.child('Canvas')!.on('touch-start', below);
  const callback = vi.fn();
  const show = async (): Promise<void> => {
    pointer.importId = 7;
    layer.showImportPoint({ pos: { x: 0, y: 0 }, size: { width: 100, height: 100 }, callback });
    await pass(0.2);
  };
  await show();
  // The entry reaches from -50 to 50, so x 200 lies beside it: the finger goes and `importId`
  // falls back to 0, but the callback isn't run.
  tap(toView({ x: 200, y: 0 }));
  expect([below.mock.calls.length, callback.mock.calls.length, pointer.importId]).toEqual([1, 0, 0]);
  await show();
  tap(toView({ x: 0, y: 0 }));
  expect([callback.mock.calls.length, layer.isShowing(windows.UIImportShow)]).toEqual([1, false]);
});

it('a finger goes with the window that it points into', async () => {
  const entry = new Node('entry');
  engine.root.child('uiCanvas')!.append(entry);
  layer.showImportPoint({ over: entry });
  await pass(0.2);
  expect(layer.isShowing(windows.UIImportShow)).toBe(true);
  // A node that is switched off no longer runs, which `UIImportShow.update` takes as the window
  // having closed.
  entry.active = false;
  await pass(0.2);
  expect(layer.isShowing(windows.UIImportShow)).toBe(false);
});

it('a step whose window has gone, before or after it came, begins again', async () => {
  const button = new Node('button', 90, 90);
  engine.root.child('uiCanvas')!.append(button);
  const asked = vi.spyOn(gd.guide, 'emitGuide');
  const close = vi.spyOn(NodeMgr.instance, 'closePopups');
  // In the first round the button goes before the step can appear, in the second only after a
  // second of showing. Each has to ask for the guide once, which makes two calls.
  for (const closesBefore of [true, false]) {
    button.active = true;
    layer.showMaskGuideInfo({ over: button, maskcb: vi.fn() });
    if (closesBefore) button.active = false;
    await pass(1);
    button.active = false;
    await pass(1.2);
    expect(layer.isGuideShowing()).toBe(false);
  }
  expect(asked).toHaveBeenCalledTimes(2);
  // Only a step that is shown closes what lies behind it. What the player has opened since stays.
  expect(close).not.toHaveBeenCalledWith();
});

it('Grandpa keeps his words on the screen and clear of what he explains', () => {
  const size = { width: 500, height: 176 };
  const hole = (x: number, y: number) => ({ place: { x, y }, size: { width: 90, height: 90 } });
  // The box stops at -98 because (720 - 500) / 2 less the margin of 12 is 98.
  expect(boxPlace({ place: { x: -400, y: 0 }, size })).toEqual({ x: -98, y: 0 });
  for (const [x, y] of [
    [0, 0],
    [0, 600],
    [-300, -600],
    [300, 420],
  ] as const) {
    const light = hole(x, y);
    // The wanted place always overlaps the light. For the light at 0, 0 the box wants y -60 and,
    // with room below, ends at -225: 45 for half the light, 80 for the finger, 88 for half the box
    // and 12 of margin. The gap is then 92.
    const box = boxPlace({ place: { x, y: y - 60 }, size }, light);
    const gap = Math.abs(box.y - y) - size.height / 2 - light.size.height / 2;
    expect(gap).toBeGreaterThan(0);
    expect(Math.abs(box.y) + size.height / 2).toBeLessThan(view.height / 2);
  }
});

it('what is small on the map can be tapped all the same', async () => {
  const coin = new Node('coin');
  engine.root.child('uiCanvas')!.append(coin);
  const maskcb = vi.fn();
  layer.showMaskGuideInfo({ over: coin, maskcb });
  await pass(1);
  // `spotOf` makes no spot smaller than 80 by 80, so it reaches at least 40 from the coin's middle
  // and a tap 30 off both ways still hits.
  tap(toView({ x: 30, y: -30 }));
  expect(maskcb).toHaveBeenCalledOnce();
});
