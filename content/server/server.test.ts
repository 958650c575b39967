/*
 * Checks the hand-written server data against the item, store and text tables, where a mistyped id
 * or key would pass the type check. Each test compares one kind of reference or limit.
 */
import { expect, test } from 'vitest';
import { tables } from '#content/tables/index';
import { allTexts, languages } from '#content/texts/index';
import { activities } from './activities';
import { giftCodes } from './giftCodes';
import { letters } from './letters';
import { rivals } from './rivals';
import { televisionPrizes } from './televisionPrizes';
import { vipDays } from './vipCards';

test('what the server gives away exists', () => {
  const given = [
    ...Object.values(giftCodes).flatMap(({ rewards }) => rewards.map(({ id }) => id)),
    ...Object.values(letters).flatMap(({ gifts }) => gifts.map(({ id }) => id)),
    ...televisionPrizes.map(({ para }) => para),
    ...Object.keys(vipDays).map(Number),
  ];
  // Comparing the missing ids with an empty list makes a failure show which ones they are.
  expect(given.filter((id) => !tables.item.get(id))).toEqual([]);
});

test('the television has a prize of every kind that its picture shows', () => {
  // For type 1 the item itself counts as the kind, otherwise the type does.
  const kinds = new Set(televisionPrizes.map(({ para, type }) => (type === 1 ? para : type)));
  // Further kinds are allowed; only these six must be there.
  expect([...kinds]).toEqual(expect.arrayContaining([100010001, 100010002, 100010004, 4, 7, 23]));
  expect(televisionPrizes.every(({ weight }) => weight > 0)).toBe(true);
});

test('activities sell packs of the store and are named', () => {
  const texts = allTexts();
  for (const { subtype, name, description } of activities) {
    // Covers 3001 to 4002; sign-in, store, cards and fair lie outside the range.
    if (subtype > 3000 && subtype < 5000) expect(tables.store.get(subtype)).toBeDefined();
    for (const key of [name, description]) if (key) expect(texts.has(key)).toBe(true);
  }
});

test('no two rivals share a name, and a name fits its line', () => {
  const texts = allTexts();
  for (const language of languages) {
    const names = rivals.map(({ name }) => texts.get(name)![language]);
    // A set drops duplicates, so one shared name makes it smaller.
    expect(new Set(names).size).toBe(rivals.length);
    expect(names.filter((name) => name.length > 16)).toEqual([]);
  }
  expect(rivals.every(({ head }) => head <= 19)).toBe(true);
});
