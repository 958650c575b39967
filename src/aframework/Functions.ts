import { random } from '#engine/core/random';
import { view } from '#engine/core/view';
import { services } from '#engine/services/services';
import { Logger } from './Logger';
import { randNickName, syncRandNickName } from './nickName';

const nullTexts: readonly unknown[] = ['', 'NaN', 'null', 'undefined', 'nil'];

/** Latin characters take one place, all others two. */
const widthOf = (char: string): number => (char.codePointAt(0)! <= 0xff ? 1 : 2);

const punctuation = /[`~!@#$^&*()=|{}':;,[\].<>/?《》！￥…（）—【】‘；：”“。，、？]/g;

/** Keycaps, arrows and all that is drawn as a picture, with the invisible characters that join and colour them. */
const pictographs =
  /[0-9]\uFE0F?\u20E3|[\u{10000}-\u{10FFFF}\u2190-\u21FF\u2600-\u27BF]|\p{Extended_Pictographic}|\u200D|\u20E3|\uFE0F/gu;

const amountUnits = [
  { size: 1e9, letter: 'B' },
  { size: 1e6, letter: 'M' },
  { size: 1e3, letter: 'K' },
];

/** Small helpers for numbers and texts. */
export class Functions {
  /** Nothing, or a text that says so. */
  static isNull(value: unknown): value is null | undefined | '' {
    return value === undefined || value === null || nullTexts.includes(value);
  }

  /** Nothing, or 0 in any form. */
  static isAllNull(value: unknown): boolean {
    return Functions.isNull(value) || (typeof value !== 'object' && Number(value) === 0);
  }

  /** The visible area. */
  static winSize(): { width: number; height: number } {
    return { width: view.width, height: view.height };
  }

  /** A random whole number from a up to, not including, b. */
  static randRange(a: number, b: number): number {
    return random.whole(a, b);
  }

  static arraynum(list: readonly number[]): number {
    return list.reduce((sum, value) => sum + value, 0);
  }

  /** 12345 is "1.23万". */
  static changeNumberToWan(n: number, digits = 2): string {
    if (n > 1e8) return `${(n / 1e8).toFixed(digits)}亿`;
    if (n > 1e4) return `${(n / 1e4).toFixed(digits)}万`;
    return String(n);
  }

  /** 8200000 is "8.2M": at most two decimals, cut and not rounded. */
  static changeNumberToKMB(n: number): string {
    const unit = amountUnits.find(({ size }) => n >= size);
    if (!unit) return String(n);
    // Cut as a whole number of hundredths: as a fraction, 8.2 would come out as 8.19.
    return `${Math.floor(n / (unit.size / 100)) / 100}${unit.letter}`;
  }

  /** Below 0 when version a ("1.10.0") is older than b, above 0 when it is newer. */
  static compareVersion(a: string, b: string): number {
    const numbers = (version: string) => version.split('.').map((part) => Number.parseInt(part, 10) || 0);
    const [first, other] = [numbers(a), numbers(b)];
    for (let i = 0; i < Math.max(first.length, other.length); i++) {
      const difference = (first[i] ?? 0) - (other[i] ?? 0);
      if (difference !== 0) return difference;
    }
    return 0;
  }

  static getRankNickName(): string {
    return randNickName();
  }

  static syncGetRankNickName(done: (name: string) => void): void {
    syncRandNickName(done);
  }

  /** Shortens a text to so many characters, of which two Latin ones count as one. */
  static splitLongString(maxChars: number, text: string, tail = '...'): string {
    return Functions.splitLongString1(maxChars * 2, text, tail);
  }

  /** Shortens a text to a width, of which Latin characters take 1 and all others 2. */
  static splitLongString1(maxWidth: number, text: string, tail = '...'): string {
    let width = 0;
    let kept = '';
    for (const char of text ?? '') {
      width += widthOf(char);
      if (width > maxWidth) return kept + tail;
      kept += char;
    }
    return kept;
  }

  static countStringLength(text: string): number {
    let width = 0;
    for (const char of text) width += widthOf(char);
    return width;
  }

  /** The text with one character replaced. */
  static replaceStr(text: string, index: number, piece: string): string {
    return text.slice(0, index) + piece + text.slice(index + 1);
  }

  static transPercentage(ratio = 0, digits = 0): string {
    return `${(100 * ratio).toFixed(digits)}%`;
  }

  /** Fills up to three digits with zeros, in front or after. */
  static formatNumberThree(n: number, after = false): string {
    const zeros = n > 99 ? '' : n >= 10 ? '0' : '00';
    return after ? n + zeros : zeros + n;
  }

  /** 123456 is "1.23E5"; up to 9999 as it is. */
  static formatAmount(value: number | string | null | undefined): string {
    if (Functions.isAllNull(value)) return '0';
    const text = String(value);
    if (Number(value) < 10000) return text;
    const [mantissa, exponent] = text.split(/e\+?/i);
    if (exponent) return `${Number(mantissa).toFixed(2)}E${exponent}`;
    const whole = text.split('.')[0]!;
    const power = whole.length - 1;
    return `${(Number(whole) / 10 ** power).toFixed(2)}E${power}`;
  }

  /** Puts a text on the clipboard. */
  static webCopyString(text?: string, done?: (copied: boolean) => void): void {
    services.device.copy(text ?? '');
    done?.(true);
  }

  /** Takes punctuation and pictures out of a text. */
  static filterSpecialChar(text: string): string {
    const plain = text.replace(punctuation, '');
    Logger.l('after fileter special char:', plain);
    const filtered = plain.replace(pictographs, '');
    Logger.l('after fileter special char:', filtered);
    return filtered;
  }
}
