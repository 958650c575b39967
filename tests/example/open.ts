import { i18nMgr } from '#cfw/i18nMgr';
import { assets, engine, JsonAsset, showScene } from '#engine';
import { picture, sceneRoots } from '#kit';
import { UITasting } from './UITasting';
import { tastingPrefab } from './UITasting.prefab';

const loadBundle = (name: string): Promise<void> =>
  new Promise((resolve, reject) => {
    assets.loadBundle(name, (error) => (error ? reject(error) : resolve()));
  });

/** Opens the example on the stage. Services and assets must have been set. */
export async function openExample(): Promise<UITasting> {
  await Promise.all(['resources', 'loading'].map(loadBundle));
  i18nMgr.init();
  await new Promise<void>((resolve) => assets.common.load('i18n/label/zh', JsonAsset, () => resolve()));
  const evening = picture('evening', 'loading:textures/evening');
  showScene(() => sceneRoots([evening]));
  const window = tastingPrefab.create().get(UITasting)!;
  engine.root.find('uiCanvas/uiLayer')!.append(window.node);
  window.setupUi();
  window.playShow();
  return window;
}
