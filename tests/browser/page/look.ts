import { BaseNode } from '#cfw/BaseNode';
import { i18nMgr } from '#cfw/i18nMgr';
import { PoolMgr } from '#cfw/PoolMgr';
import { engine, Label, prefabsOf, showScene, useServices } from '#engine';
import { FakeSockets } from '#engine/headless/fakeSockets';
import { deviceServices } from '#engine/services/services';
import { gd } from '#game/data/DataDrive';
import { CfgBundles } from '#globals/CfgBundles';
import { picture, sceneRoots } from '#kit';
import { bundleCode } from '#main/bundleCode';
import type { Profile } from '#server/rules/index';
import { loadBundle, loadJson } from '#tests/support/load';
import { RulesGame } from '#tests/support/rulesGame';
import { nextFrame } from './nextFrame';
import { startGame } from './startGame';

/** Shows one prefab of the game to a player against the real rules, for people who want to see what they have written. */

const { renderer } = await startGame('look', bundleCode);

/**
 * Answers the component that bears the root's name, or the root. The game goes on meanwhile: what the window asks the
 * server is answered.
 */
async function show(bundle: string, path: string, language: string, profile: Profile): Promise<unknown> {
  await Promise.all(
    ['resources', 'aframework', 'loading', ...CfgBundles.firstLoad.map(({ dirName }) => dirName), bundle].map(
      loadBundle,
    ),
  );
  const sockets = new FakeSockets();
  useServices({ ...deviceServices()!, sockets });
  const game = new RulesGame(profile, sockets);
  setInterval(() => game.serve(), 16);
  i18nMgr.setLanguage(language);
  await loadJson('resources', `i18n/label/${language}`);
  PoolMgr.instance.setCachePrefabs(prefabsOf('aframework'));
  gd.player.look.sendChangeNickNameHeadUrl();
  const prefab = prefabsOf(bundle).find((other) => other.path === path);
  if (!prefab)
    throw new Error(`${bundle} has no ${path}, but ${prefabsOf(bundle).map((other) => other.path)}`);
  showScene(() => sceneRoots([picture('', 'loading:textures/evening')]));
  const root = prefab.create();
  engine.root.find('uiCanvas/uiLayer')!.append(root);
  for (const view of root.getAll(BaseNode)) view.setupUi();
  const window = root.getByName(root.name);
  if (window instanceof BaseNode) window.playShow();
  root.active = true;
  return window ?? root;
}

/** Until every picture that is to be seen has come. */
async function complete(): Promise<void> {
  do await nextFrame();
  while (!renderer.isComplete);
}

/** Labels that nobody has written show their names. */
function nameLabels(): void {
  for (const label of engine.root.getAll(Label)) if (!label.text) label.text = label.node.name;
}

Object.assign(globalThis, { show, gd, engine, complete, nameLabels });
