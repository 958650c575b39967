import type { Subject } from './subject';
import type { Turn } from './turn';

export const dayLength = 86_400;

/** The day and the week that the account's counters belong to, each by its first second. */
export interface CalendarState {
  day: number;
  week: number;
}

/** When the day of `now` (seconds) began, or one so many days later. Summer time may begin at midnight itself. */
export function addDays(now: number, days: number): number {
  const date = new Date(now * 1000);
  return new Date(date.getFullYear(), date.getMonth(), date.getDate() + days).getTime() / 1000;
}

const startOfDay = (now: number): number => addDays(now, 0);

/** When the Monday of the week of `now` began. */
const startOfWeek = (now: number): number => addDays(now, -((new Date(now * 1000).getDay() + 6) % 7));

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
