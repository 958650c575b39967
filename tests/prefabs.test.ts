// Every prefab and scene of the game is built once, so that a missing field, picture or text is found here.
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { afterEach, beforeAll, expect, it } from 'vitest';
import { BaseNode } from '#cfw/BaseNode';
import { CTableView } from '#cfw/CTableView';
import { i18nLabel } from '#cfw/i18nLabel';
import type { WindowRecord } from '#cfw/windowRecord';
import { assets, build, engine, type Node, type Prefab, prefabsOf, scenesOf } from '#engine';
import { DiskAssets } from '#engine/headless/headless';
import { windows } from '#game/interface/windows';
import { CfgBundles } from '#globals/CfgBundles';
import { bundleCode } from '#main/bundleCode';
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
  const importsOf = (bundle: string): string[] =>
    [...prefabsOf(bundle).map(({ path }) => path), ...scenesOf(bundle).keys()].map(
      (name) => `src/main/bundles/${bundle.split('/').at(-1)}.ts imports the file that describes "${name}"`,
    );
  const found: string[] = [];
  for (const [bundle, load] of Object.entries(bundleCode)) {
    await load();
    found.push(...importsOf(bundle));
  }
  for (const file of files) await import(join(source, file));
  const all = new Set([...Object.keys(bundleCode), ...CfgBundles.all.map(({ dirName }) => dirName)]);
  const missing = [...all].flatMap(importsOf).filter((name) => !found.includes(name));
  expect(missing, 'To be written').toEqual([]);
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

/** What has to be written, and where, before the window can be opened. */
function missingFor({ uiName, bundleName, prefabPath }: WindowRecord): string[] {
  const info = CfgBundles.all.find((other) => other.bundleName === bundleName);
  if (!info) return [`src/globals/CfgBundles.ts knows the bundle "${bundleName}" of ${uiName}`];
  // A prefab can say its name once the pictures that it is made of are there.
  const prefab = prefabsOf(info.dirName).find(({ path }) => path === prefabPath);
  if (!prefab) return [`${uiName}.prefab.ts describes "${prefabPath}" in "${info.dirName}"`];
  return prefab.name === uiName ? [] : [`windows.ts calls "${prefabPath}" ${prefab.name}, not ${uiName}`];
}

it('every window is where its record says', async () => {
  for (const load of Object.values(bundleCode)) await load();
  expect(Object.values(windows).flatMap(missingFor), 'To be written').toEqual([]);
});
