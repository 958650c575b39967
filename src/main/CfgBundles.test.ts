/*
 * Checks that the bundle lists together name each `BF_` bundle exactly once, so none is forgotten
 * or doubled.
 */
import { expect, test } from 'vitest';
import { type BundleInfo, CfgBundles } from './CfgBundles';

test('every bundle is either loaded first or made known for later', () => {
  const all = Object.entries(CfgBundles).flatMap(([name, info]) =>
    name.startsWith('BF_') ? [(info as BundleInfo).bundleName] : [],
  );
  const named = (list: readonly BundleInfo[]) => list.map((info) => info.bundleName);
  const first = named(CfgBundles.firstLoad);
  // The first list has the restaurant already; left in here, it would appear twice below.
  const later = named(CfgBundles.registration).filter((name) => name !== 'restaurant');
  expect(all).toHaveLength(52);
  expect([...first, ...later].sort()).toEqual(all.sort());
  expect(all.filter(CfgBundles.isMainBundle)).toEqual(['outdoors', 'restaurant']);
});
