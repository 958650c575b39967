import type { BaseNode } from '#cfw/BaseNode';
import { NodeFunc } from '#cfw/NodeFunc';
import { PoolMgr } from '#cfw/PoolMgr';
import { assets, prefabsOf, showScene } from '#engine';
import { DiskAssets } from '#engine/headless/headless';
import { sceneRoots } from '#kit';
import { bundleCode } from '#main/bundleCode';
import { builtContent } from './content';
import { loadBundle } from './load';

/** Brings in the bundles of screens, as the game has built them. `name` tells the test's own build from others. */
export async function useScreens(name: string, ...bundles: string[]): Promise<void> {
  assets.useSource(new DiskAssets(`${await builtContent(name)}/bundles`, bundleCode));
  for (const bundle of ['resources', 'aframework', 'globals', ...bundles]) await loadBundle(bundle);
  PoolMgr.instance.setCachePrefabs(prefabsOf('aframework'));
}

/** Shows a screen as its layer does, on a stage of its own. */
export function openScreen<T extends BaseNode>(bundle: string, type: new () => T): T {
  showScene(() => sceneRoots([]));
  const prefab = prefabsOf(bundle).find(({ name }) => name === type.name);
  if (!prefab) throw new Error(`The bundle "${bundle}" has no ${type.name}`);
  const root = prefab.create();
  NodeFunc.uiCanvasNode()!.append(root);
  const screen = root.get(type)!;
  screen.setupUi();
  screen.playShow();
  return screen;
}
