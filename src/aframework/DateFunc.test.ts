/*
 * Checks the patterns for dates, the ways to write a duration and the comparisons of days. Dates
 * are built from local parts, so that the results hold in any time zone.
 */
import { expect, test } from 'vitest';
import { DateFunc } from './DateFunc';
import { installDateFormat } from './dateFormat';

/**
 * Months count from 0: `at(2024, 2, 1)` is the first of March.
 */
const at = (...values: [number, number, number, number?, number?]) => new Date(...values).getTime();

test('dates by a pattern', () => {
  installDateFormat();
  const date = new Date(2025, 2, 5, 9, 7, 3, 4);
  expect(date.format('yyyy-MM-dd hh:mm:ss')).toBe('2025-03-05 09:07:03');
  expect(date.format('M/d yy, q, S')).toBe('3/5 25, 1, 4');
  expect(Object.keys(date)).toEqual([]);
});

test('durations don’t depend on the time zone', () => {
  expect(DateFunc.formatDateZoneSub8(95_000, 'mm:ss')).toBe('01:35');
  expect(DateFunc.formatCusDate(999_999)).toEqual(['00', '16', '39']);
  expect(DateFunc.formatCusDate(100 * 3_600_000)).toEqual(['100', '00', '00']);
  // 99,999,999 ms are one day and 13,599,999 ms; that rest is 3 hours, 46 minutes and 39.999
  // seconds, cut to 39.
  expect(DateFunc.formatCusDateT(99_999_999)).toEqual(['1', '3', '46', '39']);
  expect([45_000, 3_600_000, 99_999_999].map(DateFunc.formatAutoTime_s)).toEqual([
    '0分45秒',
    '1小时0分',
    '1天3小时',
  ]);
  // A unit is used only once it is exceeded: 60,000 ms still read as 60 seconds, 60,001 as one
  // minute.
  expect([45_000, 60_000, 60_001, 9_999_999].map(DateFunc.formatAutoTime)).toEqual([
    '45秒',
    '60秒',
    '1分',
    '2小时',
  ]);
});

test('a countdown that is over stands at 0', () => {
  expect([DateFunc.formatDateZoneSub8(-500, 'mm:ss'), DateFunc.formatAutoTime(-500)]).toEqual([
    '00:00',
    '0秒',
  ]);
  expect(DateFunc.formatCusDate(-500)).toEqual(['00', '00', '00']);
});

test('days', () => {
  expect(DateFunc.isAcrossDay(at(2024, 11, 31, 23, 59), at(2025, 0, 1, 0, 1))).toBe(true);
  // Same month and day, a year apart: only these two are compared.
  expect(DateFunc.isAcrossDay(at(2024, 2, 1), at(2025, 2, 1))).toBe(false);
  expect(DateFunc.isCurrDay(at(2024, 2, 1, 1), at(2024, 2, 1, 22))).toBe(true);
  // 0 and undefined count as no time, and then both questions answer false.
  expect([DateFunc.isCurrDay(0, 0), DateFunc.isAcrossDay(undefined, at(2024, 2, 1))]).toEqual([false, false]);
  expect(DateFunc.transDateZeroTime(at(2024, 2, 1, 22, 5))).toBe(at(2024, 2, 1));
  // 2100 divides by 100 but not by 400, so its February has 28 days.
  const months = [at(2024, 1, 10), at(2024, 0, 10), at(2100, 1, 10)];
  expect(months.map(DateFunc.getMonthDays)).toEqual([29, 31, 28]);
});
