/** Days of the months in a common year. */
export const MONTH_DAYS: readonly number[] = [31, 28, 31, 30, 31, 30, 31, 31, 30, 31, 30, 31];

/** Milliseconds in a day. */
export const DAY_TIME = 86_400_000;
