/*
 * Pins the text and number helpers to exact results, chiefly at the edges where a unit, a rounding
 * or a cut sets in. The helpers keep no state, but one test changes the shared `Env.isDebug`,
 * which is put back after each test.
 */
import { afterEach, expect, test } from 'vitest';
import { Env } from './Env';
import { Functions } from './Functions';

afterEach(() => {
  Env.isDebug = true;
});

// 999999 gives floor(99999.9) / 100 = 999.99, so it stays in K; rounding would show 1000K.
test.each([
  [999, '999'],
  [1000, '1K'],
  [1500, '1.5K'],
  [9999, '9.99K'],
  [999_999, '999.99K'],
  [2_500_000, '2.5M'],
  [8_200_000, '8.2M'],
  [99_999_999, '99.99M'],
  [3_000_000_000, '3B'],
])('%d as K, M and B', (n, text) => {
  expect(Functions.changeNumberToKMB(n)).toBe(text);
});

test('no amount gets worse by being cut', () => {
  // Amounts from 1000 to 999990 in steps of ten; those that come out wrong are listed when the
  // test fails.
  const hundredths = Array.from({ length: 99_900 }, (_, i) => i + 100);
  expect(hundredths.filter((n) => Functions.changeNumberToKMB(n * 10) !== `${n / 100}K`)).toEqual([]);
});

test('other number formats', () => {
  // 10000 stays plain because the limit itself is excluded, and 9999.9999 is rounded up to
  // 10000.00.
  expect([10_000, 10_001, 99_999_999, 123_456_789].map((n) => Functions.changeNumberToWan(n))).toEqual([
    '10000',
    '1.00万',
    '10000.00万',
    '1.23亿',
  ]);
  // 1e21 turns into the text "1e+21", so its exponent is read from there and not counted from
  // digits.
  expect([0, null, '9999', 123_456, 999_999, 1e21].map((n) => Functions.formatAmount(n))).toEqual([
    '0',
    '0',
    '9999',
    '1.23E5',
    '10.00E5',
    '1.00E21',
  ]);
  expect([7, 42, 123].map((n) => Functions.formatNumberThree(n))).toEqual(['007', '042', '123']);
  expect(Functions.formatNumberThree(7, true)).toBe('700');
  expect(Functions.transPercentage(0.125, 1)).toBe('12.5%');
  expect(Functions.compareVersion('1.10.0', '1.9.3')).toBeGreaterThan(0);
  expect(Functions.compareVersion('1.2', '1.2.0')).toBe(0);
});

test('what counts as nothing', () => {
  expect([undefined, null, '', 'NaN', 'null', 'undefined', 'nil'].every(Functions.isNull)).toBe(true);
  expect([0, false, '0', 'x', {}].some(Functions.isNull)).toBe(false);
  expect([0, false, '0', ''].every(Functions.isAllNull)).toBe(true);
  // `Number([])` is 0, so only the check for objects keeps the empty array out.
  expect([1, 'x', {}, []].some(Functions.isAllNull)).toBe(false);
});

// Five characters are a width of 10, and the tail isn't counted: 云杉ab灶坊 fills exactly 10, so c is
// cut.
test.each([
  ['六个汉字名称', '六个汉字名...'],
  ['abcdefghij', 'abcdefghij'],
  ['abcdefghijk', 'abcdefghij...'],
  ['云杉ab灶坊cd', '云杉ab灶坊...'],
  ['', ''],
])('a name of five characters: %s', (name, short) => {
  expect(Functions.splitLongString(5, name)).toBe(short);
});

test('special characters are taken out, words stay', () => {
  Env.isDebug = false;
  expect(Functions.filterSpecialChar('小(满)!🍜 No1️⃣→©_阿姨👩‍🍳，')).toBe('小满 No_阿姨');
});
