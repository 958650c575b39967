/*
 * Visits the days around a change to summer time that skips midnight, in two time zones, and
 * checks the week and the sign-in.
 */
import { expect, test, vi } from 'vitest';
import { TestGame } from './fixture';

// Months count from 0: these are 30 April and 5 September.
test.each([
  ['Africa/Cairo', 2027, 3, 30],
  ['America/Santiago', 2027, 8, 5],
])(
  'in %s a day may begin at one: the week goes on, and so does a sign-in cycle that begins then',
  (zone, year, month, day) => {
    // Comes before the game is made, since its calendar starts from local dates.
    vi.stubEnv('TZ', zone);
    const game = new TestGame();
    const comeAt = (date: number) => {
      game.time = new Date(year, month, date).getTime();
      game.tick();
      return game.account.calendar.week;
    };
    comeAt(day - 7);
    expect(comeAt(day - 1)).toBe(comeAt(day));
    expect(game.ask('C2s_Seven_sign')).toMatchObject({ result: 0, status: [2, 0, 0, 0, 0, 0, 0] });
    comeAt(day + 1);
    expect(game.ask('C2s_Seven_sign')).toMatchObject({ result: 0, status: [2, 2, 0, 0, 0, 0, 0] });
    vi.unstubAllEnvs();
  },
);
