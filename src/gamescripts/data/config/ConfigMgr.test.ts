/*
 * Loads the built table bundles from disk into a ConfigMgr and compares its members with the
 * source rows in `tables`. loadTables takes the steps in their order: first the bundle, then the
 * documents in it, then the wait until the bundle is gone. The last test puts a source in front
 * that fails once and lacks two tables, to show the new tries and the log.
 */
import { basename } from 'node:path';
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { AssetMgr } from '#cfw/AssetMgr';
import { Env } from '#cfw/Env';
import { Logger } from '#cfw/Logger';
import { tables } from '#content/tables/index';
import { assets, clock } from '#engine';
import { DiskAssets } from '#engine/headless/headless';
import { CfgBundles } from '#globals/CfgBundles';
import { builtContent } from '#tests/support/content';
import { ConfigMgr } from './ConfigMgr';
import { keyedTables } from './configTables';

let bundles = '';
const { BF_Configs } = CfgBundles;

beforeAll(async () => {
  bundles = `${await builtContent('tables')}/bundles`;
});
beforeEach(() => {
  Env.isDebug = false;
  // AssetMgr keeps its instance in a static, so without this a test would meet the bundles of the
  // one before.
  AssetMgr._ins = undefined;
});
afterEach(() => vi.restoreAllMocks());

/** Loads all tables, and tells how far they were at each answer. */
async function loadTables(source: DiskAssets): Promise<{ config: ConfigMgr; shares: number[] }> {
  assets.useSource(source);
  const loader = AssetMgr.instance.addBundleObject(BF_Configs);
  await new Promise<void>((resolve) => {
    loader.setCompleteListener(resolve);
    loader.startCommonLoad();
  });
  const config = new ConfigMgr();
  const shares: number[] = [];
  // The listeners come after loadConfig. That works only while no document answers within that
  // call, as an answer without a listener goes unheard.
  await new Promise<void>((resolve) => {
    config.loadConfig();
    config.setProgressListener((share) => shares.push(share), resolve);
  });
  // ConfigMgr removes the bundle through clock.later, so at the end of loading it is still there
  // and goes a moment later.
  expect(loader.bundle?.loadedCount).toBeGreaterThan(0);
  await vi.waitFor(() => expect(loader.bundle).toBeUndefined(), 60_000);
  return { config, shares };
}

it('finds every row by its key', async () => {
  const { config, shares } = await loadTables(new DiskAssets(bundles));
  expect(shares).toEqual(shares.map((_, index) => (index + 1) / shares.length));

  for (const [name, [member, key]] of Object.entries(keyedTables)) {
    const { rows } = tables[name as keyof typeof keyedTables];
    // Of rows with the same key fromEntries keeps the last, as ConfigMgr does.
    const expected = Object.fromEntries(rows.map((row) => [(row as Record<string, unknown>)[key], row]));
    expect(config[member], name).toEqual(expected);
  }
  const plots = tables.grid.rows;
  expect(config.getBlock(3)).toEqual(plots.filter(({ block }) => block === 3));
  expect(config.gameConfig.match3GameLimit).toBe(260);
  expect(config.merge2Info.score_step).toBe(200);
  expect(config.dailyRewT.Items).toEqual(tables.dailyRew2.rows);
  expect(config.mapData.room.grids.length).toBeGreaterThan(0);
});

it('answers for what is missing, and sums up what a product needs', async () => {
  const { config } = await loadTables(new DiskAssets(bundles));
  expect([config.getSeed(1), config.getProductItemName(1), config.getStaffInfo(1)]).toEqual([
    undefined,
    '',
    {},
  ]);

  const [recipe] = tables.product_2.rows;
  config.product2[1] = {
    ...recipe!,
    product_1: 5,
    value_1: 0,
    product_2: 7,
    value_2: 3,
    product_3: 7,
    value_3: 4,
  };
  const needed = config.getProdcut2SyncInfo(1);
  expect(needed.list).toEqual([
    { product: 7, value: 3 },
    { product: 7, value: 4 },
  ]);
  // The first product has the amount 0 and is left out. Product 7 counts twice in the sum, 3 + 4 =
  // 7, but getItem knows only its last entry, 4.
  expect([needed.totalValue, needed.getItem(7).value, needed.getItem(5).value]).toEqual([7, 4, 0]);
});

it('asks again for tables that get lost, does without one that is damaged, and says which', async () => {
  const source = new DiskAssets(bundles);
  const read = source.json.bind(source);
  // `delete` is true just the first time, so this document fails once and comes at the second try.
  const lost = new Set(['documents.json']);
  vi.spyOn(source, 'json').mockImplementation(async (url) => {
    if (lost.delete(basename(url))) throw new TypeError('Failed to fetch');
    return { ...((await read(url)) as object), staff: undefined, seed: null };
  });
  // The pause between tries shrinks to nothing, but the callback still runs later and not within
  // the call.
  vi.spyOn(clock, 'later').mockImplementation((_pause, callback) => {
    setImmediate(callback);
    return () => {};
  });
  const log = vi.spyOn(Logger, 'e').mockImplementation(() => {});
  const { config, shares } = await loadTables(source);
  // A table given up after its last try counts as answered too, else loading would never end.
  expect(shares.at(-1)).toBe(1);
  expect(log.mock.calls.map(([, name]) => name).sort()).toEqual(['seed', 'staff']);
  expect([config.getStaffInfo(400020001), config.getSeed(1)]).toEqual([{}, undefined]);
  expect(Object.keys(config.item).length).toBe(tables.item.rows.length);
});
