declare global {
  interface Date {
    /** The date in local time as the pattern says: "yyyy-MM-dd hh:mm:ss". */
    format(pattern: string): string;
  }
}

interface DateParts {
  year: number;
  month: number;
  day: number;
  hours: number;
  minutes: number;
  seconds: number;
  milliseconds: number;
}

const localParts = (date: Date): DateParts => ({
  year: date.getFullYear(),
  month: date.getMonth() + 1,
  day: date.getDate(),
  hours: date.getHours(),
  minutes: date.getMinutes(),
  seconds: date.getSeconds(),
  milliseconds: date.getMilliseconds(),
});

/** Replaces the first run of each letter: a single letter by the plain number, a longer run by two digits. */
function fill(pattern: string, parts: DateParts): string {
  const digits = (value: number) => (run: string) =>
    run.length === 1 ? String(value) : String(value).padStart(2, '0');
  return pattern
    .replace(/y+/, (run) => String(parts.year).slice(-run.length))
    .replace(/M+/, digits(parts.month))
    .replace(/d+/, digits(parts.day))
    .replace(/h+/, digits(parts.hours))
    .replace(/m+/, digits(parts.minutes))
    .replace(/s+/, digits(parts.seconds))
    .replace(/q+/, digits(Math.ceil(parts.month / 3)))
    .replace(/S/, String(parts.milliseconds));
}

/**
 * A date in local time. y is the year, M the month, d the day, h the hour (0 to 23), m the minute, s the second, q the
 * quarter and S the millisecond.
 */
export const formatDate = (date: Date, pattern: string): string => fill(pattern, localParts(date));

/** A duration in milliseconds as a clock would show it: "mm:ss". */
export function formatDuration(ms: number, pattern: string): string {
  const clock = new Date(ms);
  return fill(pattern, {
    year: clock.getUTCFullYear(),
    month: clock.getUTCMonth() + 1,
    day: clock.getUTCDate(),
    hours: clock.getUTCHours(),
    minutes: clock.getUTCMinutes(),
    seconds: clock.getUTCSeconds(),
    milliseconds: clock.getUTCMilliseconds(),
  });
}

/** Gives every date the operation `format`. For the start of the application. */
export function installDateFormat(): void {
  Object.defineProperty(Date.prototype, 'format', {
    value(this: Date, pattern: string) {
      return formatDate(this, pattern);
    },
    configurable: true,
    writable: true,
  });
}
