/*
 * Checks bundle loading against a fake source that stands in for the real assets. With `isSlow`
 * set, requests stay open until `arrive` or `fail` answers them, so a test can look at a load
 * halfway; without it, `settled` lets the load run through. The helper `load` puts fractions and
 * outcomes into one list, which therefore checks their order as well.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { assets, useServices } from '#engine';
import { FakeAssets, settled } from '#engine/headless/fakeAssets';
import { headlessServices } from '#engine/headless/headless';
import { AssetMgr } from './AssetMgr';
import { CmtBundleLoad } from './CmtBundleLoad';
import { CmtLoadBundles } from './CmtLoadBundles';
import { Env } from './Env';

let source: FakeAssets;

const bundle = (name: string, dirs = ['textures', 'json']) => ({ dirName: name, bundleName: name, dirs });

/** Starts a full load and keeps what its owner hears. */
function load(loader: CmtBundleLoad): unknown[] {
  const heard: unknown[] = [];
  // A start takes the listeners along and empties their place, so they must be set anew before
  // each one.
  loader.setFreshListener((fraction) => heard.push(fraction));
  loader.setCompleteListener(() => heard.push('complete'));
  loader.setFailListener(() => heard.push('failed'));
  loader.startAllLoad();
  return heard;
}

beforeEach(() => {
  Env.isDebug = false;
  useServices(headlessServices());
  // A manager kept from the test before would hand out its old loader for the same name, load
  // state included.
  AssetMgr._ins = undefined;
  source = new FakeAssets();
  for (const name of ['bag', 'staff', 'store']) {
    source.add('picture', `${name}:textures/a`).add('picture', `${name}:textures/b`);
    source.add('json', `${name}:json/rows`, [1, 2]);
  }
  assets.useSource(source);
});

it('loads folder by folder, for everybody who asks meanwhile', async () => {
  const loader = AssetMgr.instance.addBundleObject(bundle('bag'));
  // The second descriptor has no folders, but the loader keeps the two it was given first; the
  // fractions below depend on them.
  expect(AssetMgr.instance.addBundleObject(bundle('bag', []))).toBe(loader);
  source.isSlow = true;
  const first = load(loader);
  await source.arrive();
  await source.arrive('textures/a');
  // Folders weigh the same whatever they hold: one of two pictures in the first of two folders
  // gives (0 + 1/2) / 2 = 0.25.
  expect(first).toEqual([0.25]);
  // Joins the run under way, so it hears nothing of the 0.25 already told.
  const second = load(loader);
  expect([loader.isAllLoaded(), second]).toEqual([false, []]);
  await source.arrive();
  await source.arrive();
  expect(first).toEqual([0.25, 0.5, 1, 'complete']);
  expect(second).toEqual([0.5, 1, 'complete']);
  expect(load(loader)).toEqual(['complete']);
  // Without `remove` the fetched bundle stays and the state falls to preloaded, so the next full
  // load goes through the folders again.
  loader.removeBundle();
  expect([loader.isPreloaded(), loader.isAllLoaded(), assets.loadedCount]).toEqual([true, false, 0]);
  source.isSlow = false;
  const again = load(loader);
  await settled();
  expect(again.slice(-3)).toEqual([0.5, 1, 'complete']);
});

it('tells everybody of a bundle that can not be fetched, and can try again', async () => {
  const loader = AssetMgr.instance.addBundleObject(bundle('bag'));
  source.isSlow = true;
  const waiting = [load(loader), load(loader)];
  await source.fail();
  expect(waiting).toEqual([['failed'], ['failed']]);
  source.isSlow = false;
  // The failed run was dropped before its waiters were told, so this starts a new fetch.
  const again = load(loader);
  await settled();
  expect(again.at(-1)).toBe('complete');
});

it('counts an asset that is missing as done', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const loader = AssetMgr.instance.addBundleObject(bundle('bag'));
  source.isSlow = true;
  const heard = load(loader);
  await source.arrive();
  await source.fail('textures/a');
  await source.arrive();
  await source.arrive();
  expect(heard.at(-1)).toBe('complete');
});

it('fetches the bundle for a prefab or picture only where that is promised', async () => {
  const loader = new CmtBundleLoad();
  loader.setInfo(bundle('bag'));
  const picture = vi.fn();
  const missing = vi.fn();
  vi.spyOn(console, 'error').mockImplementation(() => {});
  loader.loadSpriteFrame('textures/a', picture);
  loader.loadPrefab('prefabs/UIBag', picture, missing);
  await settled();
  // The missing prefab still leaves the bundle fetched, which is why the same picture request
  // works below.
  expect([picture.mock.calls.length, missing.mock.calls.length]).toEqual([0, 1]);
  loader.loadSpriteFrame('textures/a', picture);
  await settled();
  expect(picture.mock.calls[0]![0]).toMatchObject({ name: 'a' });
});

it('loads a list of bundles with whole percents for each', async () => {
  const driver = new CmtLoadBundles();
  driver.setLoadList(['bag', 'staff', 'store'].map((name) => bundle(name, ['json'])));
  const heard: unknown[] = [];
  driver.startLoad(
    (fraction) => heard.push(fraction),
    () => heard.push('complete'),
  );
  await settled();
  // Three bundles get 33 whole percent each, so the last fraction is 0.99 and only the callback
  // tells the end.
  expect(heard).toEqual([0.33, 0.33, 0.66, 0.66, 0.99, 'complete']);
});

it('tells which bundle of a list holds it up, and goes on there', async () => {
  const driver = new CmtLoadBundles();
  driver.setLoadList([bundle('bag'), bundle('staff')]);
  const [complete, failed] = [vi.fn(), vi.fn()];
  source.isSlow = true;
  driver.startLoad(() => {}, complete, failed);
  await source.fail('bag');
  expect(failed.mock.calls).toEqual([['bag']]);
  source.isSlow = false;
  // The list isn't set again: the driver still has it.
  driver.startLoad(() => {}, complete, failed);
  await settled();
  expect([complete.mock.calls.length, failed.mock.calls.length]).toEqual([1, 1]);
});
