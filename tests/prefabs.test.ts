// Every prefab and scene of the game is built once, so that a missing field, picture or text is found here.
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { afterEach, beforeAll, expect, it } from 'vitest';
import { BaseNode } from '#cfw/BaseNode';
import { CTableView } from '#cfw/CTableView';
import { i18nLabel } from '#cfw/i18nLabel';
import { assets, build, engine, type Node, type Prefab, prefabsOf } from '#engine';
import { DiskAssets } from '#engine/headless/headless';
import { scenesOf } from '#engine/prefab/scene';
import { windows } from '#game/interface/windows';
import { bundleCode } from '#main/bundleCode';
import { CfgBundles } from '#main/CfgBundles';
import { builtContent } from './support/content';
import { loadBundle, loadJson } from './support/load';

let content = '';
const texts = new Set<string>();

beforeAll(async () => {
  content = await builtContent('prefabs');
});
afterEach(() => engine.root.clearChildren());

/** The keys on a new copy's labels that no text belongs to. */
const missingTexts = (root: Node): string[] =>
  root
    .getAll(i18nLabel)
    .filter(({ key }) => key && !texts.has(key))
    .map(({ key, node }) => `the label "${node.name}" has the unknown text "${key}"`);

/** A window is opened by what its class declares. */
function wrongDeclaration(root: Node, { path, bundle }: Prefab): string[] {
  const window = root.components.find((component) => component.constructor.name === root.name);
  const { prefabPath, bundleName } = (window?.constructor ?? BaseNode) as typeof BaseNode;
  if (!prefabPath) return [];
  const declared = `${bundleName}/${prefabPath}`;
  const right = `${bundle.split('/').at(-1)}/${path}`;
  return declared === right ? [] : [`${path}: ${root.name} declares the prefab "${declared}"`];
}

function faultsOf(name: string, make: () => Node[], prefab?: Prefab): string[] {
  try {
    return make().flatMap((root) => {
      const faults = missingTexts(root).map((fault) => `${name}: ${fault}`);
      if (prefab) faults.push(...wrongDeclaration(root, prefab));
      // A list makes its cells when it is filled.
      for (const { pbItem } of root.getAll(CTableView)) {
        if (pbItem) faults.push(...faultsOf(`${name} ${pbItem.name}`, () => [pbItem.create()]));
      }
      root.destroy();
      return faults;
    });
  } catch (error) {
    const { message } = error as Error;
    return [prefab ? message : `${name}: ${message}`];
  }
}

/** These bundles bring services, and nothing to see. */
const unseen = [CfgBundles.BF_Platform, CfgBundles.BF_GameScripts].map(({ dirName }) => dirName);

it('every prefab comes with its bundle', async () => {
  const source = join(import.meta.dirname, '../src');
  const files = readdirSync(source, { recursive: true, encoding: 'utf8' }).filter((file) =>
    file.endsWith('.prefab.ts'),
  );
  const namesOf = (bundle: string): string[] => [
    ...prefabsOf(bundle).map(({ path }) => `${bundle}/${path}`),
    ...[...scenesOf(bundle).keys()].map((name) => `${bundle}/${name}`),
  ];
  const found: string[] = [];
  for (const [bundle, load] of Object.entries(bundleCode)) {
    await load();
    found.push(...namesOf(bundle));
  }
  for (const file of files) await import(join(source, file));
  const bundles = [...CfgBundles.firstLoad, ...CfgBundles.registration].map(({ dirName }) => dirName);
  const all = [...new Set([...Object.keys(bundleCode), ...bundles])].flatMap(namesOf);
  // What is missing here is never opened in the game: name its file in the module of its bundle, see bundleCode.ts.
  expect(all.filter((name) => !found.includes(name))).toEqual([]);
});

it.each(Object.keys(bundleCode).filter((bundle) => !unseen.includes(bundle)))('%s', async (bundle) => {
  // What is there when a window opens: the common pictures, what the loading screen has loaded, and its own bundle.
  assets.useSource(new DiskAssets(`${content}/bundles`, bundleCode));
  await Promise.all(
    ['resources', ...CfgBundles.firstLoad.map(({ dirName }) => dirName), bundle].map(loadBundle),
  );
  if (texts.size === 0)
    for (const { id } of (await loadJson('resources', 'i18n/label/zh')).Items) texts.add(id);

  const prefabs = prefabsOf(bundle);
  const scenes = [...scenesOf(bundle)];
  expect(prefabs.length + scenes.length).toBeGreaterThan(0);
  expect([
    ...prefabs.flatMap((prefab) => faultsOf(prefab.path, () => [prefab.create()], prefab)),
    ...scenes.flatMap(([name, describe]) => faultsOf(name, () => describe().map(build))),
  ]).toEqual([]);
});

// A prefab can say its name once the pictures that it is made of are there.
it('every window is where its record says', async () => {
  for (const load of Object.values(bundleCode)) await load();
  const { registration, firstLoad } = CfgBundles;
  const dirs = new Map(
    [...registration, ...firstLoad].map(({ bundleName, dirName }) => [bundleName, dirName]),
  );
  const wrong = Object.values(windows).filter(({ uiName, bundleName, prefabPath }) => {
    const own = prefabsOf(dirs.get(bundleName) ?? '').find(({ path }) => path === prefabPath);
    return own?.name !== uiName;
  });
  expect(wrong.map(({ uiName }) => uiName)).toEqual([]);
});
