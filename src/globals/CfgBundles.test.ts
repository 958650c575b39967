import { expect, test } from 'vitest';
import { type BundleInfo, CfgBundles } from './CfgBundles';

test('every bundle is either loaded first or made known for later, in the order of the list', () => {
  const named = (list: readonly BundleInfo[]) => list.map(({ bundleName }) => bundleName);
  const later = named(CfgBundles.registration);
  expect(new Set([...named(CfgBundles.firstLoad), ...later])).toEqual(new Set(named(CfgBundles.all)));
  expect([later.length, ...later.slice(0, 4), later.at(-1)]).toEqual([
    45,
    'farm',
    'restaurant',
    'outdoors',
    'bag',
    'research',
  ]);
  expect(named(CfgBundles.all).filter(CfgBundles.isMainBundle)).toEqual(['restaurant', 'outdoors']);
});
