/*
 * Plays one career with playTo(700) and judges it by its log. The last entry's earned total is set
 * against the income for the stars of each entry, added up, and may be 0.7 to 1.4 times that.
 */
import { expect, it, vi } from 'vitest';
import { income } from '#content/tables/balance';
import { Career } from './career/Career';

it('a new player has stars within minutes, never waits long, and earns what prizes and tasks reckon with', () => {
  vi.spyOn(console, 'log').mockReturnValue();
  const career = new Career();
  career.playTo(700);
  const { log } = career;
  expect(log.findIndex(({ stars }) => stars >= 50)).toBeLessThan(10);
  expect(Math.max(...log.map(({ waited }) => waited))).toBeLessThan(15);
  const reckoned = log.reduce((sum, { stars }) => sum + income(stars), 0);
  const share = log.at(-1)!.earned / reckoned;
  expect(share).toBeGreaterThan(0.7);
  expect(share).toBeLessThan(1.4);
  expect(career.server.problems).toEqual([]);
});
