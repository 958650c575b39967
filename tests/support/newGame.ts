// The whole main scene over the server's rules, in one process and on the game's own clock.
import { AssetMgr } from '#cfw/AssetMgr';
import { NodeFunc } from '#cfw/NodeFunc';
import { PoolMgr } from '#cfw/PoolMgr';
import { assets, engine, node, prefabsOf, random, scenesOf, showScene, view } from '#engine';
import { DiskAssets } from '#engine/headless/headless';
import { NodeMgr } from '#game/interface/NodeMgr';
import { CfgBundles } from '#globals/CfgBundles';
import { GlobalMgr } from '#globals/GlobalMgr';
import { bundleCode } from '#main/bundleCode';
import type { Account, Profile } from '#server/rules/index';
import { loadBundle } from './load';
import { RulesGame } from './rulesGame';
import { useOwnClock } from './useOwnClock';

/**
 * Loads what the loading screen loads, and the story, which would come late on a busy machine. `content` is the folder of
 * the built content.
 */
export async function loadGame(content: string): Promise<void> {
  assets.useSource(new DiskAssets(`${content}/bundles`, bundleCode));
  const { firstLoad, registration } = CfgBundles;
  for (const bundle of [...firstLoad, ...registration]) AssetMgr.instance.addBundleObject(bundle);
  const first = [...firstLoad, CfgBundles.BF_Plot].map(({ dirName }) => dirName);
  const loaded = ['resources', 'aframework', 'globals', ...first];
  await Promise.all(loaded.map((name) => loadBundle(name)));
}

/** The player comes to the main scene; a stored account goes on where it was left. */
export function enterMainScene(profile: Profile, stored?: Account, seed = 1): RulesGame {
  random.seed(seed);
  GlobalMgr.showToast = () => {};
  const game = new RulesGame(profile, useOwnClock(), stored);
  game.server.env.random = () => random.next();
  game.rate = 15;
  NodeFunc.clearCanvas();
  NodeMgr._ins = undefined;
  PoolMgr.instance.setCachePrefabs(prefabsOf('aframework'));
  globalThis.persistRoot = {
    get persisitNode() {
      return engine.root.child('PersistRoot')!;
    },
    hideLoading: (then) => then?.(),
  } as typeof globalThis.persistRoot;
  const mainScene = scenesOf(CfgBundles.BF_SceneInit.dirName).get('mainscene')!;
  showScene(() => [...mainScene(), node('PersistRoot', { x: view.width / 2, y: view.height / 2 })]);
  // The testers' panel isn't for players.
  NodeMgr.instance.mainDebugButton!.active = false;
  return game;
}
