import { highPass } from './filters';
import { peak, type Signal, samples, scaled } from './signal';

/** Phones play little of what lies below (hertz). */
const lowest = 350;

/** How loud a signal is from a phone, in decibels: its loudest stretch of 0.2 s, or its mean when it is long. */
export const loudness = (source: Signal): number => {
  const heard = highPass(source, lowest);
  const window = Math.min(samples(0.2), heard.length);
  const powers: number[] = [];
  for (let start = 0; start + window <= heard.length; start += Math.ceil(window / 2)) {
    let sum = 0;
    for (let i = start; i < start + window; i++) sum += heard[i]! ** 2;
    powers.push(sum / window);
  }
  const long = source.length > samples(10);
  const power = long ? powers.reduce((sum, value) => sum + value, 0) / powers.length : Math.max(...powers);
  return 10 * Math.log10(power + 1e-12);
};

const ceiling = 0.89;
/** How far ahead of a peak the volume begins to give way, in seconds. */
const ahead = 0.006;

/** Turns the volume down for a moment around peaks that would not fit. Both ends count as neighbours, as in a loop. */
const limited = (source: Signal): Signal => {
  const length = source.length;
  const window = samples(ahead);
  const wanted = source.map((value) => Math.min(1, ceiling / Math.max(1e-9, Math.abs(value))));
  const lowest = slide(wanted, window * 2);
  const result = new Float32Array(length);
  let sum = 0;
  for (let i = -window; i < window; i++) sum += lowest[(i + length) % length]!;
  for (let i = 0; i < length; i++) {
    result[i] = source[i]! * (sum / (window * 2));
    sum += lowest[(i + window) % length]! - lowest[(i - window + length) % length]!;
  }
  return result;
};

/** The least value within so many samples to either side; none is above 1. */
const slide = (values: Signal, reach: number): Signal => {
  const result = new Float32Array(values.length).fill(1);
  for (let i = 0; i < values.length; i++) {
    if (values[i]! >= 1) continue;
    for (let j = i - reach; j <= i + reach; j++) {
      const at = (j + values.length) % values.length;
      if (values[i]! < result[at]!) result[at] = values[i]!;
    }
  }
  return result;
};

/** Brings a signal to a loudness, with room for its peaks. */
export const levelled = (source: Signal, decibels: number): Signal => {
  const louder = scaled(source, 10 ** ((decibels - loudness(source)) / 20));
  return peak(louder) > ceiling ? limited(louder) : louder;
};
