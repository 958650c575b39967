import { AssetMgr } from '#cfw/AssetMgr';
import { PoolMgr } from '#cfw/PoolMgr';
import {
  clock,
  engine,
  ManualClock,
  type Node,
  prefabsOf,
  random,
  scenesOf,
  showScene,
  useServices,
} from '#engine';
import { FakeSockets } from '#engine/headless/fakeSockets';
import { deviceServices } from '#engine/services/services';
import { gd } from '#game/data/DataDrive';
import { NodeMgr } from '#game/interface/NodeMgr';
import { windows } from '#game/interface/windows';
import { CfgBundles } from '#globals/CfgBundles';
import { bundleCode } from '#main/bundleCode';
import { loadBundle, loadJson } from '#tests/support/load';
import { RulesGame } from '#tests/support/rulesGame';
import { bareSprites } from './bareSprites';
import { nextFrame } from './nextFrame';
import { startGame } from './startGame';
import { typical } from './typical';

/** A full restaurant in its rush hour, with all its people and the bars, beside as many bare sprites that move along. */

const { renderer } = await startGame('rushHour', bundleCode);
// From here on frames come from this page alone.
engine.frames.pass = () => 0;

/** Seconds after which the house is full. */
const warmUp = 150;
const measured = 240;

/** Pixels of both pictures: script is measured, and here a slow processor paints in the graphics card's place. */
const [width, height] = [36, 64];

let game: RulesGame;

async function openRestaurant(): Promise<void> {
  const { BF_SceneInit } = CfgBundles;
  await Promise.all(
    ['resources', 'aframework', 'globals', ...CfgBundles.firstLoad.map(({ dirName }) => dirName)].map(
      loadBundle,
    ),
  );
  await loadJson('resources', 'i18n/label/zh');
  PoolMgr.instance.setCachePrefabs(prefabsOf('aframework'));
  for (const bundle of CfgBundles.firstLoad) AssetMgr.instance.addBundleObject(bundle);
  clock.use(new ManualClock());
  random.seed(1);
  const sockets = new FakeSockets();
  useServices({ ...deviceServices()!, sockets });
  game = new RulesGame('full', sockets);
  game.rate = 15;
  showScene(scenesOf(BF_SceneInit.dirName).get(BF_SceneInit.sceneName!)!);
}

/** Opens the restaurant and waits until the house is full. What has changed meanwhile is drawn at the end. */
async function fill(): Promise<void> {
  await openRestaurant();
  const changed = new Set<Node>();
  const draw = renderer.draw.bind(renderer);
  renderer.draw = (nodes) => {
    for (const node of nodes) changed.add(node);
  };
  for (let second = 0; second < warmUp; second++) {
    if (!gd.room.popular.checkRushHourTime()) gd.room.popular.toMaxPopu();
    game.run(1);
    // Pictures and figures arrive in between.
    await nextFrame();
  }
  renderer.draw = draw;
  renderer.resize(width, height);
  draw([...changed].filter(({ isRunning }) => isRunning));
}

/** Milliseconds of script in a frame of each, and how many people there are. */
export async function measure(): Promise<{ restaurant: number; sprites: number; people: number }> {
  const people = NodeMgr.instance.mainMutex.getUI(windows.UIRestaurantLayer)!.nodeLayer.figures.players
    .length;
  const drawSprites = await bareSprites(people, width, height);
  const times: [number[], number[]] = [[], []];
  const time = (which: 0 | 1, run: () => void): void => {
    const start = performance.now();
    run();
    times[which].push(performance.now() - start);
  };
  for (let frame = 0; frame < measured; frame++) {
    await nextFrame();
    time(0, () => engine.tick());
    time(1, () => drawSprites(frame / 60));
    game.serve();
  }
  return { restaurant: typical(times[0]), sprites: typical(times[1]), people };
}

Object.assign(globalThis, { fill, measure });
