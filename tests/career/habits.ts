/*
 * Pairs what a player bothers to do with the hours of his visits; main.ts picks a pair by its key
 * for Regular.
 */
import type { Habits } from './Career';
import type { Visits } from './Regular';

const everything: Habits = { claims: true, exchanges: true };
const threeTimesADay: Visits = { hours: [8, 13, 20], minutes: 10 };

/** How people play. */
export const habits: Readonly<Record<string, [Habits, Visits]>> = {
  short: [everything, threeTimesADay],
  videos: [{ ...everything, videos: true }, threeTimesADay],
  evening: [everything, { hours: [19], minutes: 120 }],
};
