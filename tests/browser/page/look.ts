import { BaseNode } from '#cfw/BaseNode';
import { i18nMgr } from '#cfw/i18nMgr';
import { EditBox, engine, Label, prefabsOf, showScene } from '#engine';
import { picture, sceneRoots } from '#kit';
import { bundleCode } from '#main/bundleCode';
import { CfgBundles } from '#main/CfgBundles';
import { loadBundle, loadJson } from '../../support/load';
import { startGame } from './startGame';

/** Shows one prefab of the game, for people who want to see what they have written. */

await startGame('look', bundleCode);

/** Answers the component that bears the root's name, or the root; labels without a text show their names. */
async function show(bundle: string, path: string, language: string): Promise<unknown> {
  await Promise.all(
    ['resources', 'loading', ...CfgBundles.firstLoad.map(({ dirName }) => dirName), bundle].map(loadBundle),
  );
  i18nMgr.setLanguage(language);
  await loadJson('resources', `i18n/label/${language}`);
  const prefab = prefabsOf(bundle).find((other) => other.path === path);
  if (!prefab)
    throw new Error(`${bundle} has no ${path}, but ${prefabsOf(bundle).map((other) => other.path)}`);
  showScene(() => sceneRoots([picture('', 'loading:textures/evening')]));
  const root = prefab.create();
  engine.root.find('uiCanvas/uiLayer')!.append(root);
  for (const view of root.getAll(BaseNode)) {
    try {
      view.setupUi();
    } catch (error) {
      // Its models aren't there; its looks are.
      console.warn(`${view.name}: ${(error as Error).message}`);
    }
  }
  root.active = true;
  for (const label of root.getAll(Label)) {
    if (!label.text && !label.node.parent?.get(EditBox)) label.text = label.node.name;
  }
  return root.getByName(root.name) ?? root;
}

Object.assign(globalThis, { show });
