import type { Subject } from './subject';
import type { Turn } from './turn';

export const dayLength = 86_400;

/** The day and the week that the account's counters belong to, each by its first second. */
export interface CalendarState {
  day: number;
  week: number;
}

/** The local midnight that began the day of `now` (seconds). */
function startOfDay(now: number): number {
  const date = new Date(now * 1000);
  return date.setHours(0, 0, 0, 0) / 1000;
}

/** The local midnight that began the Monday of the week of `now`. */
function startOfWeek(now: number): number {
  return addDays(startOfDay(now), -((new Date(now * 1000).getDay() + 6) % 7));
}

/** A midnight moved by whole days, also across a change to summer time. */
export function addDays(midnight: number, days: number): number {
  const date = new Date(midnight * 1000);
  return date.setDate(date.getDate() + days) / 1000;
}

/** Starts a new day and week when the clock has passed them. Every request and timer begins with it. */
export function turnCalendar(turn: Turn): void {
  const { calendar } = turn.account;
  const day = startOfDay(turn.now);
  if (day <= calendar.day) return;
  calendar.day = day;
  turn.tell('dayTurned');
  const week = startOfWeek(turn.now);
  if (week <= calendar.week) return;
  calendar.week = week;
  turn.tell('weekTurned');
}

export const calendar: Subject = {
  create: ({ env }) => {
    const now = env.now() / 1000;
    return { calendar: { day: startOfDay(now), week: startOfWeek(now) } };
  },
};
