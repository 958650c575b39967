import type { DailyTimes } from '#protocol';
import { demand } from './refusal';
import type { Subject } from './subject';
import type { Turn } from './turn';

/** What the player may do only so often a day or a week. */
export const Counter = {
  freeDrumsticks: 1,
  televisionDraws: 2,
  moneyGifts: 3,
  guestSpeedUps: 4,
  millSpeedUps: 5,
  drumstickVideos: 6,
  borrowedDishes: 7,
  fiveDraws: 101,
} as const;

export type CounterId = (typeof Counter)[keyof typeof Counter];

/**
 * The game gives videos for drumsticks 99 times a day, by the device's calendar: two of its days may lie in one of the
 * server's.
 */
const videosPerDay = 2 * 99;

const usesPerDay = new Map<CounterId, number>([
  [Counter.freeDrumsticks, 1],
  [Counter.televisionDraws, 10],
  [Counter.moneyGifts, 10],
  [Counter.guestSpeedUps, 5],
  [Counter.millSpeedUps, 5],
  [Counter.drumstickVideos, videosPerDay],
  [Counter.borrowedDishes, videosPerDay],
]);
const usesPerWeek = new Map<CounterId, number>([[Counter.fiveDraws, 12]]);

/** Uses in the current period, by counter. */
export type CounterState = Partial<Record<CounterId, number>>;

/** A counter as the client keeps it. */
export function counterRecord({ account }: Turn, id: CounterId): DailyTimes {
  const most = usesPerDay.get(id) ?? usesPerWeek.get(id) ?? 0;
  return { id, available: Math.max(0, most - (account.counters[id] ?? 0)), max_num: most };
}

/** Takes one use, or refuses when none is left. */
export function useCounter(turn: Turn, id: CounterId): void {
  demand(counterRecord(turn, id).available > 0);
  const { counters } = turn.account;
  counters[id] = (counters[id] ?? 0) + 1;
}

export const counters: Subject = {
  create: () => ({ counters: {} }),
  rules: {
    C2s_Get_daily_times: (turn) => ({
      daily_times: [...usesPerDay.keys()].map((id) => counterRecord(turn, id)),
      weekly_times: [...usesPerWeek.keys()].map((id) => counterRecord(turn, id)),
    }),
  },
  on: {
    dayTurned: ({ account }) => {
      for (const id of usesPerDay.keys()) delete account.counters[id];
    },
    weekTurned: ({ account }) => {
      for (const id of usesPerWeek.keys()) delete account.counters[id];
    },
  },
};
