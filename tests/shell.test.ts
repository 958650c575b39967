// The shell over the restaurant's map: jumps, popups and messages.
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { AssetMgr } from '#cfw/AssetMgr';
import { BaseNode } from '#cfw/BaseNode';
import { NodeFunc } from '#cfw/NodeFunc';
import { PbResSprite } from '#cfw/PbResSprite';
import { PoolMgr } from '#cfw/PoolMgr';
import { UICusTouch } from '#cfw/UICusTouch';
import {
  assets,
  Button,
  Camera,
  engine,
  has,
  Label,
  type Node,
  node,
  prefabsOf,
  showScene,
  type Touch,
} from '#engine';
import { settled } from '#engine/headless/fakeAssets';
import { tap } from '#engine/headless/finger';
import { DiskAssets } from '#engine/headless/headless';
import { gd } from '#game/data/DataDrive';
import { eCurrencyId } from '#game/definitions/eCurrencyId';
import { eJumpType } from '#game/definitions/eJumpType';
import { GameMacro } from '#game/definitions/GameMacro';
import { AtlasMgr } from '#game/interface/AtlasMgr';
import { TopBtn } from '#game/interface/bars/TopBtn';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Navigation } from '#game/interface/navigation/Navigation';
import { PublicTool } from '#game/interface/PublicTool';
import { windows } from '#game/interface/windows';
import { CameraMgr } from '#game/maps/CameraMgr';
import { GuestTableUI } from '#game/restaurant/views/dining/GuestTableUI';
import { CfgBundles } from '#globals/CfgBundles';
import { sceneRoots } from '#kit';
import { bundleCode } from '#main/bundleCode';
import { builtContent } from './support/content';
import { loadBundle } from './support/load';
import { ModelGame } from './support/modelGame';

let game: ModelGame;
/**
 * Looked up anew before each test, since each builds its own scene.
 */
let camera: CameraMgr;

beforeAll(async () => {
  assets.useSource(new DiskAssets(`${await builtContent('shell')}/bundles`, bundleCode));
  const { firstLoad, registration } = CfgBundles;
  // Bundles are made known to AssetMgr first, and then those that every test needs are loaded,
  // once for the whole file.
  for (const bundle of [...firstLoad, ...registration]) AssetMgr.instance.addBundleObject(bundle);
  const loaded = ['resources', 'aframework', ...firstLoad.map(({ dirName }) => dirName)];
  await Promise.all(loaded.map((name) => loadBundle(name)));
});

beforeEach(async () => {
  game = new ModelGame('full');
  // Brings back the real message, because picture() and says() look for what is on the screen.
  // vi.mocked() itself only changes the type.
  vi.mocked(PublicTool.showGameToast).mockRestore();
  game.rate = 30;
  NodeFunc.clearCanvas();
  // The manager is dropped together with the canvas; kept, it would still refer to windows of the
  // previous test. The next use of NodeMgr.instance starts afresh.
  NodeMgr._ins = undefined;
  showScene(() => [
    ...sceneRoots([node('camera', {}, has(Camera), has(CameraMgr))]),
    node('PersistRoot', { x: 360, y: 640 }),
  ]);
  // Can be found only after showScene() has built it. Messages are shown under this node, outside
  // the window layer.
  const persisitNode = engine.root.child('PersistRoot')!;
  globalThis.persistRoot = { persisitNode } as typeof globalThis.persistRoot;
  PoolMgr.instance.setCachePrefabs(prefabsOf('aframework'));
  AtlasMgr.instance.setPublicPrefabs(prefabsOf('gameres/public'));
  gd.guide.readData();
  gd.guidemgr.readData();
  // The map and its three bars are what the tests below expect to be there, and two seconds let
  // them arrive.
  const { mainMutex } = NodeMgr.instance;
  mainMutex.showRestaurant();
  mainMutex.showTopTile();
  mainMutex.showBottom();
  mainMutex.showSideTile();
  await pass(2);
  camera = engine.root.getAll(CameraMgr)[0]!;
});

/** Time for bundles to arrive, and for windows to open. */
async function pass(seconds: number): Promise<void> {
  // Goes in steps of a tenth of a second and lets asynchronous work settle before each. Rounding
  // can leave a tiny remainder and so add a step: pass(0.5) makes six.
  for (let left = seconds; left > 0; left -= 0.1) {
    await settled();
    game.run(0.1);
  }
}

/** Waits for what comes with a bundle: that takes real time. */
async function until(holds: () => boolean): Promise<void> {
  // waitFor() tries again as long as its function throws, which is what the expect() inside is
  // for. Each try moves the game on by 0.1 s; after 20 seconds of real time the promise is
  // rejected.
  await vi.waitFor(
    async () => {
      await pass(0.1);
      expect(holds()).toBe(true);
    },
    { timeout: 20_000, interval: 5 },
  );
}

/** What the player sees: windows, messages, and where the camera is. */
function picture(): string {
  const windowLayer = engine.root.find('uiCanvas/uiLayer')!;
  const over = [windowLayer, globalThis.persistRoot!.persisitNode];
  const shown = over.flatMap((root) => root.getAll(BaseNode)).filter(({ node }) => node.isRunning);
  // Rounded, so that a camera drifting by a fraction doesn't pass for a change.
  const { x, y } = camera.node;
  return [...shown.map(({ node }) => node.name), Math.round(x), Math.round(y)].join(' ');
}

/**
 * Finds a part of a text too, but only on labels that are running; a hidden one doesn't count.
 */
const says = (text: string): boolean =>
  engine.root.getAll(Label).some((label) => label.node.isRunning && label.text.includes(text));

async function closeAll(): Promise<void> {
  NodeMgr.instance.firstMutex.hideMutextNode();
  NodeMgr.instance.secondMutex.hideMutextNode();
  await pass(1.6);
}

it('shows something wherever a `go` cell leads', async () => {
  // An enum with numbers also lists its names among its values, so those are filtered out, and
  // with them the targets that aren't above 0.
  const targets = Object.values(eJumpType).filter((target) => typeof target === 'number' && target > 0);
  const silent: string[] = [];
  for (const target of targets as eJumpType[]) {
    // Every jump starts from the same spot with no window open. A target that only moves the
    // camera would otherwise seem silent if the camera were already there.
    camera.setCamera(500, -900);
    await pass(0.1);
    const before = picture();
    Navigation.inst.JumpTo(target);
    // A window's bundle takes its time to arrive.
    await until(() => picture() !== before).catch(() => silent.push(eJumpType[target]));
    // Closes what the jump has opened, as a leftover window would be part of the next picture.
    await closeAll();
    // On the way to the other map.
    await until(() => !NodeMgr.instance.mainMutex.isTransLoading());
  }
  // Holds the names of all targets that did nothing, so one run tells about each of them.
  expect(silent).toEqual([]);
});

it('answers whatever the player taps in the restaurant', async () => {
  const errors = vi.spyOn(console, 'error');
  await pass(30);
  const places = engine.root.find('Canvas')!.getAll(UICusTouch);
  // An empty list would pass the loop below without a single tap.
  expect(places.length).toBeGreaterThan(100);
  // Start and position are the same, which makes it a tap and not a drag.
  const touch = { start: { x: 360, y: 640 }, position: { x: 360, y: 640 } } as Touch;
  for (const place of places) {
    // The list is taken once, before the first tap, and a tap can remove places further down;
    // those are skipped.
    if (place.isValid) place.endListener?.(touch, place.custom);
    await pass(0.1);
  }
  expect(errors).not.toHaveBeenCalled();
});

it('every table of the restaurant has stools that are seen', () => {
  const stools = engine.root.getAll(GuestTableUI).flatMap(({ ground }) => ground!.getAll(PbResSprite));
  // Makes sure that stools were found at all, since an empty list has none without a picture
  // either.
  expect(stools.length).toBeGreaterThan(50);
  expect(stools.filter(({ spr }) => !spr.picture)).toEqual([]);
});

it('a hint that name and head can be changed waits for the player, and never points at nothing', async () => {
  const { firstMutex, mainMutex } = NodeMgr.instance;
  const { Line_20 } = GameMacro.GuideTask;
  const { L20_First, L20_Set, L20_HeadChange, L20_NickName, L20_Over } = GameMacro.Guide_Line20;
  // Reads the step anew at each call, because the guide moves on with the taps.
  const step = (): number => gd.guidemgr.getGuideObj(Line_20)!.currStep;
  const isHinting = (): boolean => mainMutex.isShowing(windows.UIGuideInfo_Will);
  const touch = async (node: Node): Promise<void> => {
    tap(node.worldPosition);
    await pass(0.5);
  };
  // The player has left the game while the first hint was there.
  gd.player.db_info.guide_info![Line_20] = L20_First;
  // The stored step is changed first and then read again, as it would be after a new start of the
  // game.
  gd.guidemgr.readData();
  gd.guide.emitGuide();
  await until(isHinting);
  const bar = mainMutex.getUI(windows.UITopTile)!;
  await touch(bar.btns[TopBtn.CD]!);
  expect([step(), isHinting()]).toEqual([L20_Set, true]);
  await touch(bar.guide_more_set);
  await until(() => isHinting() && step() === L20_HeadChange);
  await pass(0.5);
  const { btn_head, node } = firstMutex.getUI(windows.UISystemInfo)!;
  await touch(btn_head.node);
  // The tap on the head only moves the hint on to the name; the choice of heads doesn't open yet.
  expect([step(), isHinting(), node.child('UIChangeHeads')!.active]).toEqual([L20_NickName, true, false]);
  firstMutex.hideMutextNode();
  // Closing the window takes the hint away at once but keeps the step, so the hint can return when
  // the window opens again.
  expect([step(), isHinting()]).toEqual([L20_NickName, false]);
  firstMutex.showSystemInfo();
  await until(isHinting);
  // The window is asked for anew, as it has been closed and opened since btn_head was read.
  await touch(firstMutex.getUI(windows.UISystemInfo)!.btn_name.node);
  expect([step(), isHinting()]).toEqual([L20_Over, false]);
});

describe('popups', () => {
  const { UIGameTips, UIPropTips, UIRewardAdQuery, UITipOfflineReward, UINeedRes } = windows;
  const open = (): string[] => {
    const { firstMutex, secondMutex } = NodeMgr.instance;
    // Names come in the order of this list, not in the order of opening, and the expected lists
    // below follow it.
    return [UIGameTips, UITipOfflineReward, UIRewardAdQuery, UIPropTips, UINeedRes]
      .filter((type) => firstMutex.isShowing(type) || secondMutex.isShowing(type))
      .map(({ uiName }) => uiName);
  };
  const query = { sceneName: 'Free_Drum', des: '?' };

  it('take the place of those in their own layer only', async () => {
    const { firstMutex, secondMutex } = NodeMgr.instance;
    firstMutex.showGameToast();
    secondMutex.showItemView(eCurrencyId.Gold, { x: 0, y: 0 });
    await until(() => open().length === 2);
    // Opens in the first layer and so replaces the message there. The item's tip belongs to the
    // second layer and stays.
    firstMutex.showOfflieReward();
    await until(() => open().includes('UITipOfflineReward'));
    expect(open()).toEqual(['UITipOfflineReward', 'UIPropTips']);
  });

  it('wait for the current one, but not for a question beside it', async () => {
    const { firstMutex } = NodeMgr.instance;
    firstMutex.showGameToast();
    await until(() => open().length === 1);
    // Queued behind the open message, whereas the question on the next line appears beside it.
    // Closing the question doesn't call up the queued window; only hiding the message does.
    firstMutex.pushMutexNode(UITipOfflineReward);
    firstMutex.showRewardAdQuery(query);
    await pass(0.5);
    expect(open()).toEqual(['UIGameTips', 'UIRewardAdQuery']);
    firstMutex.getUI(UIRewardAdQuery)!.onClickCancle();
    await pass(0.5);
    expect(open()).toEqual(['UIGameTips']);
    firstMutex.getUI(UIGameTips)!.playHide();
    await until(() => open().includes('UITipOfflineReward'));
  });

  it("aren't closed by the tap that opened them", async () => {
    const { secondMutex } = NodeMgr.instance;
    secondMutex.showNeedRes(eCurrencyId.Gold);
    await until(() => open().length === 1);
    const close = secondMutex.getUI(UINeedRes)!.nodeContent!.child('icon_gb')!.get(Button)!;
    // No time has passed since the window was seen to open, so this tap must do nothing. The same
    // button works 0.4 s later.
    close.tap();
    expect(open()).toEqual(['UINeedRes']);
    await pass(0.4);
    close.tap();
    expect(open()).toEqual([]);
  });

  it('hand over what the piggy bank holds once, and the gold flies to its counter', async () => {
    // The server's account and the model get the same amount, because the window shows the one and
    // the other pays it out.
    game.account.guests.piggyBank = 9_330_000;
    gd.room.records.offLineReward = 9_330_000;
    // Read before the reward. Two taps must add 9,330,000 once, not 18,660,000.
    const { gold } = gd.player;
    NodeMgr.instance.firstMutex.showOfflieReward();
    await until(() => says('9.33M'));
    const window = NodeMgr.instance.firstMutex.getUI(UITipOfflineReward)!;
    window.onClickGet();
    window.onClickGet();
    expect(says('+9330000')).toBe(true);
    await pass(1);
    expect([open(), gd.room.records.offLineReward, gd.player.gold]).toEqual([[], 0, gold + 9_330_000]);
  });
});

it('keeps quiet about stars while a lottery turns', async () => {
  PublicTool.inShiedStarChange = true;
  PublicTool.showStartsChange(77);
  await pass(0.5);
  // The change is held back, not dropped: it appears after clearStarChange().
  expect(says('+77')).toBe(false);
  PublicTool.clearStarChange();
  await until(() => says('+77'));
});

it('the farm opens again after a log-out on the farm', async () => {
  const { mainMutex } = NodeMgr.instance;
  const isThere = (): boolean => mainMutex.isOutDoor && !mainMutex.isTransLoading();
  // The second round is the real test: whatever clearAll() leaves behind in the first must not
  // keep the farm from loading again.
  for (let round = 0; round < 2; round++) {
    const arrived = vi.fn();
    mainMutex.showMapOutDoors(0, arrived);
    await until(() => arrived.mock.calls.length > 0 && isThere());
    mainMutex.clearAll();
    await pass(0.5);
    mainMutex.showRestaurant();
    await pass(1);
  }
});

it('who turns round on the way to the farm is back in the restaurant, whatever still comes of the farm', async () => {
  const { mainMutex } = NodeMgr.instance;
  mainMutex.showMapOutDoors(0);
  // Progress of the farm's loading is reported by hand, so the player can turn round while it is
  // under way.
  mainMutex.outdoorLoads(0.6);
  await pass(0.1);
  const arrived = vi.fn();
  mainMutex.showRestaurant(8, arrived);
  await until(() => arrived.mock.calls.length > 0 && !mainMutex.isTransLoading());
  // Late news from the farm, after the restaurant has been reached. It must neither bring back the
  // loading screen nor change the map.
  mainMutex.outdoorLoads(0.9);
  await pass(0.5);
  expect([mainMutex.isRestaurant, mainMutex.isTransLoading()]).toEqual([true, false]);
});
