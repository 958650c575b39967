/*
 * Shapes whole arrays of samples after they have been generated. The three filters differ in the
 * coefficients they pass to one shared recursion, and the room runs four combs side by side, then
 * two all-passes one after the other. Every result is a new array and the source stays untouched,
 * so calls can be nested.
 */
import { type Signal, sampleRate, samples } from './signal';

/** A filter of second order; the frequency may move while it runs. */
const biquad = (
  source: Signal,
  frequency: number | ((time: number) => number),
  coefficients: (
    cos: number,
    alpha: number,
  ) => [b0: number, b1: number, b2: number, a0: number, a1: number, a2: number],
  quality: number,
): Signal => {
  const result = new Float32Array(source.length);
  // The last two inputs and outputs; zeros stand for silence before the first sample.
  let [x1, x2, y1, y2] = [0, 0, 0, 0];
  let current: number[] = [];
  for (let i = 0; i < source.length; i++) {
    // Moving filters are tuned anew every 32 samples.
    if (i === 0 || (typeof frequency === 'function' && i % 32 === 0)) {
      const wanted = typeof frequency === 'function' ? frequency(i / sampleRate) : frequency;
      // Kept between 20 Hz and 0.45 of the rate (9922.5 Hz), so omega stays below pi and alpha
      // above 0.
      const omega = (2 * Math.PI * Math.min(Math.max(wanted, 20), sampleRate * 0.45)) / sampleRate;
      const [b0, b1, b2, a0, a1, a2] = coefficients(Math.cos(omega), Math.sin(omega) / (2 * quality));
      current = [b0 / a0, b1 / a0, b2 / a0, a1 / a0, a2 / a0];
    }
    const x = source[i]!;
    const y = current[0]! * x + current[1]! * x1 + current[2]! * x2 - current[3]! * y1 - current[4]! * y2;
    // The right side is read in full first, so the older values take over the previous ones.
    [x2, x1, y2, y1] = [x1, x, y1, y];
    result[i] = y;
  }
  return result;
};

type Frequency = Parameters<typeof biquad>[1];

export const lowPass = (source: Signal, frequency: Frequency, quality = 0.7): Signal =>
  biquad(
    source,
    frequency,
    (cos, alpha) => [(1 - cos) / 2, 1 - cos, (1 - cos) / 2, 1 + alpha, -2 * cos, 1 - alpha],
    quality,
  );

export const highPass = (source: Signal, frequency: Frequency, quality = 0.7): Signal =>
  biquad(
    source,
    frequency,
    (cos, alpha) => [(1 + cos) / 2, -1 - cos, (1 + cos) / 2, 1 + alpha, -2 * cos, 1 - alpha],
    quality,
  );

export const bandPass = (source: Signal, frequency: Frequency, quality = 4): Signal =>
  biquad(source, frequency, (cos, alpha) => [alpha, 0, -alpha, 1 + alpha, -2 * cos, 1 - alpha], quality);

/**
 * Seconds; 0.0297 becomes 655 samples. Unequal lengths keep the echoes from falling together.
 */
const combs = [0.0297, 0.0371, 0.0411, 0.0437];
const allPasses = [0.005, 0.0017];

/** The sound of a small room around the signal. A loop is given twice as long a run, so that its end rings into its start. */
export const room = (source: Signal, { amount = 0.2, seconds = 1, loop = false } = {}): Signal => {
  // In a loop the first run just fills the delay lines; the last one is kept.
  const runs = loop ? 2 : 1;
  const length = source.length;
  const wet = new Float32Array(length);
  for (const delay of combs) {
    const line = new Float32Array(samples(delay));
    // Each trip loses enough to be down to a thousandth after `seconds`: 0.0297 s of 1 s gives
    // about 0.81.
    const feedback = 10 ** ((-3 * delay) / seconds);
    let dull = 0;
    for (let i = 0; i < length * runs; i++) {
      const at = i % line.length;
      const out = line[at]!;
      dull += (out - dull) * 0.55;
      line[at] = source[i % length]! + dull * feedback;
      if (i >= length * (runs - 1)) wet[i % length]! += out / combs.length;
    }
  }
  let smooth: Signal = wet;
  for (const delay of allPasses) {
    const line = new Float32Array(samples(delay));
    const spread = new Float32Array(length);
    for (let i = 0; i < length * runs; i++) {
      const at = i % line.length;
      const held = line[at]!;
      const input = smooth[i % length]!;
      line[at] = input + held * 0.6;
      // Needs the value just written to the line; the older one would break the all-pass.
      if (i >= length * (runs - 1)) spread[i % length] = held - line[at]! * 0.6;
    }
    smooth = spread;
  }
  return source.map((value, index) => value + smooth[index]! * amount);
};
