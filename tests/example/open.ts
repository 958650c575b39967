/*
 * Loads bundles and texts, shows a scene with an evening picture, and opens the tasting window in
 * it. The loading is awaited first, because the prefab's pictures come from those bundles.
 */
import { i18nMgr } from '#cfw/i18nMgr';
import { engine, showScene } from '#engine';
import { picture, sceneRoots } from '#kit';
import { loadBundle, loadJson } from '#tests/support/load';
import { UITasting } from './UITasting';
import { tastingPrefab } from './UITasting.prefab';

/** Opens the example on the stage. Services and assets must have been set. */
export async function openExample(): Promise<UITasting> {
  await Promise.all(['resources', 'loading'].map(loadBundle));
  i18nMgr.init();
  await loadJson('resources', 'i18n/label/zh');
  const evening = picture('evening', 'loading:textures/evening');
  showScene(() => sceneRoots([evening]));
  const window = tastingPrefab.create().get(UITasting)!;
  // Looks the layer up in the scene shown just above, so showScene has to come first.
  engine.root.find('uiCanvas/uiLayer')!.append(window.node);
  window.setupUi();
  window.playShow();
  return window;
}
