/** Samples of one channel, 22,050 a second, -1 to 1. */
export type Signal = Float32Array;

export const sampleRate = 22050;

export const samples = (seconds: number): number => Math.round(seconds * sampleRate);

export const silence = (seconds: number): Signal => new Float32Array(samples(seconds));

/** A signal from its value at each second. */
export const signal = (seconds: number, value: (time: number) => number): Signal =>
  silence(seconds).map((_, index) => value(index / sampleRate));

/** Adds a signal to another from a moment on. What reaches over the end is dropped, or, in a loop, starts anew. */
export const add = (target: Signal, source: Signal, seconds = 0, { gain = 1, wrap = false } = {}): Signal => {
  const start = samples(seconds);
  for (let i = 0; i < source.length; i++) {
    let at = start + i;
    if (at >= target.length) {
      if (!wrap) break;
      at %= target.length;
    }
    target[at]! += source[i]! * gain;
  }
  return target;
};

export const mix = (
  seconds: number,
  ...layers: [source: Signal, seconds?: number, gain?: number][]
): Signal => {
  const target = silence(seconds);
  for (const [source, start, gain] of layers) add(target, source, start, { gain });
  return target;
};

export const scaled = (source: Signal, gain: number): Signal => source.map((value) => value * gain);

export const peak = (source: Signal): number =>
  source.reduce((highest, value) => Math.max(highest, Math.abs(value)), 0);

/** The phase of a tone whose pitch moves: the sum of its frequency so far. */
export const sweep = (seconds: number, frequency: (time: number) => number): Signal => {
  let phase = 0;
  return silence(seconds).map((_, index) => {
    const now = phase;
    phase = (phase + frequency(index / sampleRate) / sampleRate) % 1;
    return now;
  });
};

export const sine = (phase: number): number => Math.sin(phase * Math.PI * 2);
export const saw = (phase: number): number => phase * 2 - 1;

/** Rises within `attack` seconds, then falls to a thousandth within `fall`. */
export const strike = (time: number, attack: number, fall: number): number =>
  time < attack ? time / attack : Math.exp((-6.9 * (time - attack)) / fall);

/** Swells, holds and fades; everything in seconds. */
export const swell = (time: number, length: number, attack: number, release: number): number => {
  if (time < 0 || time > length) return 0;
  const up = Math.min(1, time / attack);
  const down = Math.min(1, (length - time) / release);
  const share = Math.min(up, down);
  return share * share * (3 - 2 * share);
};

/** The same numbers in every build. */
export class Dice {
  constructor(private state: number) {}

  /** From 0 to 1. */
  next(): number {
    this.state = (Math.imul(this.state, 1664525) + 1013904223) >>> 0;
    return this.state / 4294967296;
  }

  /** From -size to size. */
  about(size: number): number {
    return (this.next() * 2 - 1) * size;
  }
}

export const noise = (seconds: number, seed = 1): Signal => {
  const dice = new Dice(seed);
  return silence(seconds).map(() => dice.about(1));
};
