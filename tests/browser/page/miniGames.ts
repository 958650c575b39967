import { AssetMgr } from '#cfw/AssetMgr';
import { PoolMgr } from '#cfw/PoolMgr';
import { clock, engine, ManualClock, Node, prefabsOf, random, showScene, useServices, view } from '#engine';
import { FakeSockets } from '#engine/headless/fakeSockets';
import { deviceServices } from '#engine/services/services';
import { gd } from '#game/data/DataDrive';
import { NodeMgr } from '#game/interface/NodeMgr';
import type { UIGameHCDXG } from '#game/minigames/fruit/UIGameHCDXG';
import { GridCtrl } from '#game/minigames/match3/GridCtrl';
import { GridModel } from '#game/minigames/match3/GridModel';
import { GridUtil } from '#game/minigames/match3/GridUtil';
import { CfgBundles } from '#globals/CfgBundles';
import { sceneRoots } from '#kit';
import { bundleCode } from '#main/bundleCode';
import { loadBundle } from '#tests/support/load';
import { RulesGame } from '#tests/support/rulesGame';
import { bareSprites } from './bareSprites';
import { nextFrame } from './nextFrame';
import { startGame } from './startGame';

/** The heaviest moments of the mini-games: a box full of fruit, and cascades on the board. */

const { renderer } = await startGame('miniGames', bundleCode);
// From here on frames come from this page alone.
engine.frames.pass = () => 0;

const [width, height] = [36, 64];
const measured = 600;
const runs = 5;
/** So many pieces reach above the line. */
const fullBox = 40;
const spriteCount = 100;

async function open(): Promise<void> {
  const { BF_Game_HCDXG, BF_XXL_GAME, BF_UIPublic } = CfgBundles;
  for (const bundle of [BF_Game_HCDXG, BF_XXL_GAME, BF_UIPublic]) AssetMgr.instance.addBundleObject(bundle);
  const bundles = ['resources', 'aframework', 'gameres/ui_public', 'gameres/game_hcdxg', 'gameres/xxl'];
  await Promise.all(bundles.map(loadBundle));
  PoolMgr.instance.setCachePrefabs(prefabsOf('aframework'));
  clock.use(new ManualClock());
  random.seed(1);
  const sockets = new FakeSockets();
  useServices({ ...deviceServices()!, sockets });
  new RulesGame('full', sockets);
  showScene(() => sceneRoots());
  const root = new Node('PersistRoot', view.width, view.height);
  root.place(view.width / 2, view.height / 2);
  engine.root.append(root);
  globalThis.persistRoot = { persisitNode: root } as typeof globalThis.persistRoot;
  renderer.resize(width, height);
}

/** Milliseconds of script that each frame takes, after what `before` does. */
async function timesOf(run: (frame: number) => void, before?: (frame: number) => void): Promise<number[]> {
  const times: number[] = [];
  for (let frame = 0; frame < measured; frame++) {
    if (frame % 60 === 0) await nextFrame();
    before?.(frame);
    const start = performance.now();
    run(frame);
    times.push(performance.now() - start);
  }
  return times;
}

/** Frames of the game in which `play` does what the player does. */
const framesOf = (play: (frame: number) => void): Promise<number[]> =>
  timesOf(() => engine.tick(1 / 60), play);

/** Waits for a game's window and its pictures. */
async function windowOf<T>(name: string): Promise<T> {
  const root = globalThis.persistRoot!.persisitNode;
  for (let frame = 0; frame < 20 || !root.child(name); frame++) {
    engine.tick();
    await nextFrame();
  }
  return root.child(name)!.getByName(name) as T;
}

/** Drops fruit into a box that is full to the brim, and beyond: the game doesn't end. */
async function fruit(): Promise<number[]> {
  NodeMgr.instance.mainMutex.showGameXCDXG();
  const { box } = await windowOf<UIGameHCDXG>('UIGameHCDXG');
  box.gameOver = () => {};
  const drop = (frame: number): void => {
    if (frame % 40 > 0) return;
    const x = random.between(50, view.width - 50);
    engine.touches.press(1, x, view.height / 2);
    engine.touches.lift(1, x, view.height / 2);
  };
  for (let frame = 0; box.fruitLayer.children.length < fullBox; frame++) {
    drop(frame);
    engine.tick(1 / 60);
  }
  const times = await framesOf(drop);
  NodeMgr.instance.mainMutex.destroyGameXCDXG();
  return times;
}

/** Swaps without a pause: each move sets off what falls into line by itself. */
async function board(): Promise<number[]> {
  gd.xxlData.startLevelData();
  NodeMgr.instance.mainMutex.showGameXXL();
  await windowOf('UIXXLgameView');
  let tries = 0;
  const times = await framesOf(() => {
    if (GridCtrl.inst.isPlayingAnimation) return;
    gd.xxlData.leftStep = 9;
    const [piece] = GridModel.inst.getMaxHintGrids()!;
    const neighbours = [...GridModel.inst.gridDataMap.values()].filter((other) =>
      GridUtil.gridsCanSwith(piece, other),
    );
    // One of them is the right one.
    GridCtrl.inst.startSwitchGrid(neighbours[tries++ % neighbours.length]!, piece!);
  });
  NodeMgr.instance.mainMutex.destroyGameXXL();
  return times;
}

/** Each frame's best time in several runs that are all alike: what else the machine does is of no interest. */
async function measureFrames(play: () => Promise<number[]>) {
  const best = new Array<number>(measured).fill(Number.POSITIVE_INFINITY);
  let typical = Number.POSITIVE_INFINITY;
  for (let run = 0; run < runs; run++) {
    random.seed(1);
    const times = await play();
    for (const [frame, time] of times.entries()) best[frame] = Math.min(best[frame]!, time);
    typical = Math.min(typical, middleOf(times));
  }
  return { longest: Math.max(...best), typical };
}

/** The mean of a run without its slowest tenth, which was disturbed. The clock is too coarse for one frame. */
function middleOf(times: readonly number[]): number {
  const calm = [...times].sort((a, b) => a - b).slice(0, Math.floor(times.length * 0.9));
  return calm.reduce((sum, time) => sum + time, 0) / calm.length;
}

/** Milliseconds of script in the frames of each. */
async function measure() {
  await open();
  const draw = await bareSprites(spriteCount, width, height);
  const sprites = (): Promise<number[]> => timesOf((frame) => draw(frame / 60));
  return {
    fruit: await measureFrames(fruit),
    board: await measureFrames(board),
    sprites: await measureFrames(sprites),
  };
}

Object.assign(globalThis, { measure });
