import { Define } from './Define';
import { formatDate, formatDuration } from './dateFormat';

const second = 1000;
const minute = 60 * second;
const hour = 60 * minute;
const day = Define.DAY_TIME;

/** A countdown that is over stands at 0, however long ago it ended. */
const left = (ms: number): number => Math.max(0, ms);

/** A duration in whole units, each without the larger ones. */
function split(duration: number) {
  const ms = left(duration);
  return {
    days: Math.floor(ms / day),
    hours: Math.floor((ms % day) / hour),
    minutes: Math.floor((ms % hour) / minute),
    seconds: Math.floor((ms % minute) / second),
  };
}

const sameDayOfYear = (a: number, b: number): boolean => {
  const [first, other] = [new Date(a), new Date(b)];
  return first.getMonth() === other.getMonth() && first.getDate() === other.getDate();
};

/** Days and durations, in milliseconds and in local time. */
export class DateFunc {
  /** The midnight at which the day of `ms` began. */
  static transDateZeroTime(ms: number): number {
    return new Date(ms).setHours(0, 0, 0, 0);
  }

  /** Whether both lie on the same day; the year doesn't count. */
  static isCurrDay(a: number | undefined, b: number | undefined): boolean {
    return !!a && !!b && sameDayOfYear(a, b);
  }

  /** Whether they lie on different days; the year doesn't count. */
  static isAcrossDay(a: number | undefined, b: number | undefined): boolean {
    return !!a && !!b && !sameDayOfYear(a, b);
  }

  /** A duration as ["hh", "mm", "ss"]; the hours go beyond 99. */
  static formatCusDate(ms: number): [string, string, string] {
    const { days, hours, minutes, seconds } = split(ms);
    const twoDigits = (value: number) => String(value).padStart(2, '0');
    return [twoDigits(days * 24 + hours), twoDigits(minutes), twoDigits(seconds)];
  }

  /** A duration as [days, hours, minutes, seconds]. */
  static formatCusDateT(ms: number): [string, string, string, string] {
    const { days, hours, minutes, seconds } = split(ms);
    return [String(days), String(hours), String(minutes), String(seconds)];
  }

  /** A duration in its two largest units. Minutes and seconds are named even when they are 0. */
  static formatAutoTime_s(ms: number): string {
    const { days, hours, minutes, seconds } = split(ms);
    const parts: string[] = [];
    if (days > 0) parts.push(`${days}天`);
    if (hours > 0) parts.push(`${hours}小时`);
    parts.push(`${minutes}分`, `${seconds}秒`);
    return parts.slice(0, 2).join('');
  }

  /** A duration as a clock shows it: "mm:ss". */
  static formatDateZoneSub8(ms: number, pattern: string): string {
    return formatDuration(left(ms), pattern);
  }

  /** A duration in its largest unit. */
  static formatAutoTime(ms: number): string {
    if (ms > day) return `${Math.floor(ms / day)}天`;
    if (ms > hour) return `${Math.floor(ms / hour)}小时`;
    if (ms > minute) return `${Math.floor(ms / minute)}分`;
    return `${Math.floor(left(ms) / second)}秒`;
  }

  static formatDate(ms: number, pattern: string): string {
    return formatDate(new Date(ms), pattern);
  }

  /** Whether it is a leap year. */
  static isRunYear(year: number): boolean {
    return (year % 4 === 0 && year % 100 !== 0) || year % 400 === 0;
  }

  /** The days of the month of `ms`. */
  static getMonthDays(ms: number): number {
    const date = new Date(ms);
    const february = 1;
    if (date.getMonth() === february && DateFunc.isRunYear(date.getFullYear())) return 29;
    return Define.MONTH_DAYS[date.getMonth()]!;
  }
}
