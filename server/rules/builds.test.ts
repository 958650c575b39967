/*
 * Checks isMainland and isOffered against a table of channel and SDK pairs, asking for each pair
 * about versionControl 0 to 3.
 */
import { expect, test } from 'vitest';
import { isMainland, isOffered } from './builds';

test.each([
  // channel, SDK, in the mainland, rows for home, rows for abroad
  ['dev_test', 'test', true, true, true],
  ['taptap', 'taptap', true, true, false],
  ['QembPrime', 'qemb', true, true, false],
  ['haoyoukuaibao', 'haoyoukuaibao', true, false, false],
  ['TarKo', 'tarko', false, false, true],
  ['VelMo', 'velmo', false, false, true],
  ['QembPrime', 'google', false, false, true],
  ['GooglePlay', 'google', false, false, false],
  ['GooglePlay', 'taptap', false, false, false],
  ['dev_test', 'wechat', true, false, false],
  ['dev_test', 'preview', false, false, false],
])('the build of %s with %s sees its own rows', (channel, sdk, mainland, home, abroad) => {
  const identity = { uid: 1, channel, sdk };
  const offered = [0, 1, 2, 3].map((versionControl) => isOffered(identity, { versionControl }));
  // The fixed false belongs to versionControl 0, which is offered to none of these builds, and the
  // fixed true to 3, which all see; home and abroad are the answers for 1 and 2.
  expect([isMainland(identity), ...offered]).toEqual([mainland, false, home, abroad, true]);
});
