/*
 * Checks where nicknames come from: built-in parts while no table can be had, the table once it is
 * loaded, English words when asked. The table and the language flag belong to the nickname module
 * and outlive a test, so the order of the tests matters: the last one runs with the small table
 * still filled.
 */
import { afterEach, expect, test } from 'vitest';
import { assets } from '#engine/assets/assets';
import type { AssetSource } from '#engine/assets/bundle';
import { random } from '#engine/core/random';
import { Env } from './Env';
import { nameInEnglish, randNickName, syncRandNickName } from './nickName';
import { fancyNames, femaleNames, maleNames, surnames } from './nickNameParts';

afterEach(() => {
  random.unseed();
  Env.isDebug = true;
});

/**
 * Without JSON there is no manifest either, which plays the case of a table that can't be had.
 */
const sourceOf = (json: unknown): AssetSource => ({
  manifest: async () =>
    json
      ? { sheets: [], assets: [{ path: 'json/nickname', type: 'json', file: 'nickname.json' }] }
      : undefined,
  code: async () => {},
  json: async () => json,
  sheet: async () => {},
  url: (bundle, file) => `${bundle}/${file}`,
});

test('the built-in parts are complete and differ', () => {
  const lists = [surnames, maleNames, femaleNames, fancyNames];
  expect(lists.map((list) => new Set(list).size)).toEqual([285, 285, 285, 186]);
});

test('built-in names without the table, names of its parts with it', async () => {
  Env.isDebug = false;
  random.seed(1);
  assets.useSource(sourceOf(undefined));
  // The callback comes even though loading fails. Both built-in kinds are accepted: a fancy name,
  // or one that starts with a surname.
  const first = await new Promise<string>((done) => syncRandNickName(done));
  const known = new Set(fancyNames);
  expect(known.has(first) || surnames.some((name) => first.startsWith(name))).toBe(true);

  assets.useSource(
    sourceOf({
      Items: [
        { firstname: 'A', lastname: 'B', symbol: '*' },
        { firstname: 'A', symbol: '' },
      ],
    }),
  );
  await new Promise((done) => syncRandNickName(done));
  // A, B and * give 6 orders of three and 6 of two, 12 names in all; 300 draws are meant to meet
  // each. The missing lastname and the empty symbol add no part.
  const names = new Set(Array.from({ length: 300 }, randNickName));
  expect([...names].sort()).toEqual(
    ['*A', '*AB', '*B', '*BA', 'A*', 'A*B', 'AB', 'AB*', 'B*', 'B*A', 'BA', 'BA*'].sort(),
  );
});

test('names players who read English in English', () => {
  nameInEnglish(true);
  expect(randNickName()).toMatch(/^[A-Z][a-z]+ [A-Z][a-z]+$/);
  nameInEnglish(false);
  expect(randNickName()).not.toMatch(/^[A-Z][a-z]+ [A-Z][a-z]+$/);
});
