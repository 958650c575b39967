import { bandPass, highPass, lowPass } from './filters';
import {
  Dice,
  mix,
  noise,
  type Signal,
  sampleRate,
  saw,
  signal,
  silence,
  sine,
  strike,
  sweep,
  swell,
} from './signal';

/** An instrument: a note of some pitch (in hertz), length (in seconds) and strength (0 to 1). */
export type Voice = (frequency: number, seconds: number, strength: number) => Signal;

interface StringLook {
  /** Seconds until a low open string has faded. */
  ring: number;
  /** How hard the plectrum is, 0 to 1. */
  bright: number;
  /** How fast the overtones die, 0 to 0.5. */
  dull: number;
  /** Where it is plucked, as a share of its length: near the end sounds thin. */
  place: number;
  /** How long a note rings on when its time is over. */
  after: number;
}

/** A plucked string: noise that runs round a delay line and loses its edge on the way. */
const pluckedString =
  ({ ring, bright, dull, place, after }: StringLook): Voice =>
  (frequency, seconds, strength) => {
    const period = sampleRate / frequency;
    const dice = new Dice(Math.round(frequency * 7));
    const line = new Float32Array(Math.floor(period - dull - 0.1));
    const edge = 0.2 + 0.75 * bright * (0.5 + 0.5 * strength);
    let last = 0;
    for (let i = 0; i < line.length * 2; i++) {
      last += (dice.about(1) - last) * edge;
      line[i % line.length] = last;
    }
    const mean = line.reduce((sum, value) => sum + value, 0) / line.length;
    const gap = Math.max(1, Math.round(line.length * place));
    const string = line.map(
      (value, index) => value - mean - (line[(index + gap) % line.length]! - mean) * 0.9,
    );
    // What the whole samples of the line lack of the period, an all-pass adds.
    const rest = period - dull - line.length;
    const fraction = (1 - rest) / (1 + rest);
    const fading = 10 ** ((-3 * (1 + frequency / 1200)) / (ring * frequency));
    const length = Math.min(seconds + after, ring);
    const result = silence(length);
    let [before, passIn, passOut] = [0, 0, 0];
    for (let i = 0; i < result.length; i++) {
      const at = i % string.length;
      const value = string[at]!;
      const soft = value * (1 - dull) + before * dull;
      before = value;
      passOut = fraction * (soft - passOut) + passIn;
      passIn = soft;
      string[at] = passOut * fading;
      const time = i / sampleRate;
      result[i] = value * strength * Math.min(1, time / 0.003) * swell(time, length, 0.0001, after * 0.8);
    }
    return result;
  };

/** Warm nylon strings for chords. */
export const guitar: Voice = (frequency, seconds, strength) =>
  lowPass(
    pluckedString({ ring: 2.6, bright: 0.4, dull: 0.32, place: 0.3, after: 0.22 })(
      frequency,
      seconds,
      strength,
    ),
    3600,
  );

/** A bright zither for melodies. */
export const zither: Voice = (frequency, seconds, strength) =>
  lowPass(
    pluckedString({ ring: 4, bright: 0.36, dull: 0.14, place: 0.16, after: 1.1 })(
      frequency,
      seconds,
      strength,
    ),
    4800,
    0.6,
  );

/** Wooden bars: a fundamental and two clear overtones, the higher ones gone at once. */
const bars =
  (overtones: [ratio: number, gain: number, ring: number][]): Voice =>
  (frequency, _seconds, strength) => {
    const ring = 1.1 * (440 / frequency) ** 0.35;
    return signal(ring, (time) => {
      let value = 0;
      for (const [ratio, gain, share] of overtones) {
        if (frequency * ratio > sampleRate * 0.45) continue;
        value += Math.sin(2 * Math.PI * frequency * ratio * time) * gain * strike(time, 0.0015, ring * share);
      }
      return value * strength * 0.6;
    });
  };

export const marimba = bars([
  [1, 1, 1],
  [3.93, 0.28, 0.28],
  [9.6, 0.1, 0.1],
]);

/** Thin metal tongues over a wooden box. */
export const kalimba = bars([
  [1, 1, 1.3],
  [2.01, 0.12, 0.7],
  [5.42, 0.22, 0.22],
]);

export const glockenspiel = bars([
  [1, 1, 1.2],
  [2.76, 0.35, 0.5],
  [5.4, 0.16, 0.25],
]);

/** A bamboo flute: breath, a soft start and a vibrato that sets in late. */
export const flute: Voice = (frequency, seconds, strength) => {
  const length = seconds + 0.06;
  const phase = sweep(length, (time) => {
    const scoop = 1 - 0.02 * Math.exp(-time / 0.03);
    const vibrato =
      0.0065 * Math.min(1, Math.max(0, (time - 0.25) / 0.35)) * Math.sin(2 * Math.PI * 5.1 * time);
    return frequency * (scoop + vibrato);
  });
  const breath = bandPass(noise(length, Math.round(frequency)), frequency * 2, 1.4);
  return phase.map((turn, index) => {
    const time = index / sampleRate;
    const air = swell(time, length, 0.055, 0.09);
    const tone = sine(turn) + 0.24 * sine(turn * 2) + 0.09 * sine(turn * 3) + 0.03 * sine(turn * 4);
    return (tone * 0.5 + breath[index]! * (0.1 + 0.35 * Math.exp(-time / 0.04))) * air * strength;
  });
};

/** A plucked double bass. */
export const bass: Voice = (frequency, seconds, strength) => {
  const length = Math.min(seconds + 0.15, 1.6);
  return signal(length, (time) => {
    const body = strike(time, 0.006, 1.7) * swell(time, length, 0.0001, 0.12);
    const turn = frequency * time;
    return (
      (sine(turn) +
        0.42 * sine(turn * 2) * Math.exp(-time / 0.35) +
        0.16 * sine(turn * 3) * Math.exp(-time / 0.12)) *
      body *
      strength *
      0.7
    );
  });
};

/** Strings from afar. */
export const strings: Voice = (frequency, seconds, strength) => {
  const length = seconds + 0.5;
  const layers = [-0.0032, 0.0005, 0.0038].map((detune) => sweep(length, () => frequency * (1 + detune)));
  const raw = layers[0]!.map((_, index) => layers.reduce((sum, layer) => sum + saw(layer[index]!), 0) / 3);
  const soft = lowPass(lowPass(raw, Math.min(1500, frequency * 3.2)), 2400);
  return soft.map((value, index) => value * strength * 0.5 * swell(index / sampleRate, length, 0.45, 0.5));
};

/** A shaken egg full of seeds. */
export const shaker = (strength: number): Signal =>
  highPass(noise(0.09, 77), 5200).map(
    (value, index) => value * strength * strike(index / sampleRate, 0.014, 0.1) * 0.5,
  );

export const woodBlock = (frequency: number, strength: number): Signal =>
  signal(
    0.12,
    (time) =>
      (Math.sin(2 * Math.PI * frequency * time) + 0.5 * Math.sin(2 * Math.PI * frequency * 1.51 * time)) *
      strike(time, 0.001, 0.09) *
      strength *
      0.5,
  );

/** A low note on wood, with enough above it for a phone to play. */
export const woodenNote = (frequency: number): Signal =>
  mix(
    0.5,
    [marimba(frequency, 0.2, 0.25)],
    [marimba(frequency * 2, 0.2, 0.5)],
    [woodBlock(frequency * 5, 0.9)],
  );

/** A hand on a soft drum. */
export const softDrum = (strength: number): Signal => {
  const phase = sweep(0.3, (time) => 62 + 70 * Math.exp(-time / 0.025));
  const skin = lowPass(noise(0.3, 5), 900);
  return phase.map((turn, index) => {
    const time = index / sampleRate;
    return (
      (sine(turn) * strike(time, 0.003, 0.36) + skin[index]! * strike(time, 0.001, 0.05) * 0.6) *
      strength *
      0.9
    );
  });
};

export const brush = (strength: number): Signal => {
  const hiss = bandPass(noise(0.2, 31), 3400, 0.8);
  return hiss.map((value, index) => value * strength * strike(index / sampleRate, 0.012, 0.2) * 0.8);
};
