/*
 * Checks that the lists of bundles fit together, so that a new bundle can't be left out of
 * loading.
 */
import { expect, test } from 'vitest';
import { CfgBundles } from './CfgBundles';

test('every bundle is loaded first or made known for later; the map that players come back to is both', () => {
  const { all, firstLoad, registration, BF_Restaurant } = CfgBundles;
  expect(new Set([...firstLoad, ...registration])).toEqual(new Set(all));
  expect(registration.filter((info) => firstLoad.includes(info))).toEqual([BF_Restaurant]);
  // Keeps the order of `all`, where the restaurant stands before the outdoors.
  const maps = all.filter(({ bundleName }) => CfgBundles.isMainBundle(bundleName));
  expect(maps).toEqual([BF_Restaurant, CfgBundles.BF_Outdoors]);
});
