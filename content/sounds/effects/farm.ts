/*
 * Computes the farm's sounds sample by sample, from plucked notes, filtered noise and sine
 * partials that mix lays at offsets in seconds. The four animal calls share one path: voice turns
 * a pitch curve and some breath into a raw call, shaped fades it in and out, and room adds the
 * space around it. Curves written as time / length stretch when a call's length is changed; those
 * with fixed seconds do not.
 */
import { bandPass, highPass, lowPass, room } from '#content/sounds/synth/filters';
import {
  mix,
  noise,
  type Signal,
  sampleRate,
  saw,
  signal,
  strike,
  sweep,
  swell,
} from '#content/sounds/synth/signal';
import { glockenspiel, kalimba } from '#content/sounds/synth/voices';

/** Leaves part and something is in the hand. */
export const harvest = (): Signal => {
  // The swell lasts 0.2 s inside 0.22 s of noise, so the rustle has faded before its samples run
  // out.
  const leaves = highPass(noise(0.22, 21), 2600).map(
    (value, index) => value * swell(index / sampleRate, 0.2, 0.02, 0.16) * 0.35,
  );
  return room(mix(0.6, [leaves], [kalimba(587, 0.2, 0.8), 0.03], [kalimba(880, 0.3, 0.8), 0.1]), {
    amount: 0.2,
    seconds: 0.4,
  });
};

/** A sunflower is picked: three bright steps up. */
export const sunflower = (): Signal =>
  room(
    mix(
      0.9,
      [kalimba(784, 0.2, 0.8)],
      [kalimba(988, 0.2, 0.8), 0.07],
      [kalimba(1319, 0.4, 0.9), 0.14],
      [glockenspiel(2637, 0.3, 0.25), 0.14],
    ),
    { amount: 0.25, seconds: 0.5 },
  );

/** Coins drop into a purse. */
export const coins = (): Signal => {
  // The partials stand at 1, 1.48 and 2.31 times the pitch; such uneven ratios ring like metal
  // rather than like a string. Their weights add up to 1.9, and 0.4 keeps one coin below 0.76.
  const coin = (pitch: number): Signal =>
    signal(
      0.5,
      (time) =>
        (Math.sin(2 * Math.PI * pitch * time) +
          0.6 * Math.sin(2 * Math.PI * pitch * 1.48 * time) +
          0.3 * Math.sin(2 * Math.PI * pitch * 2.31 * time)) *
        strike(time, 0.0008, 0.42) *
        0.4,
    );
  // The last coin starts at 0.12 s and lasts 0.5 s, so it ends at 0.62 s, just inside the mix.
  return mix(0.65, [coin(2093), 0, 0.8], [coin(2637), 0.075], [coin(3136), 0.12, 0.35]);
};

/** A voice: a buzzing source shaped by a mouth that moves. */
const voice = (
  length: number,
  pitch: (time: number) => number,
  mouth: [frequency: (time: number) => number, quality: number, gain: number][],
  { breath = 0.1, seed = 1 } = {},
): Signal => {
  const air = noise(length, seed);
  // Sweep yields the phase in turns, so the pitch can glide without breaks in the wave. Breath
  // moves weight from buzz to noise: 0.35 leaves 0.65 of the saw. Both signals need the same
  // length, as they are read by one index.
  const throat = sweep(length, pitch).map((turn, index) => saw(turn) * (1 - breath) + air[index]! * breath);
  // Each resonance filters the same throat side by side, not one after the other, and all start at
  // 0.
  const formed = mouth.map(([frequency, quality, gain]): [Signal, number, number] => [
    bandPass(throat, frequency, quality),
    0,
    gain,
  ]);
  return mix(length, ...formed);
};

const shaped = (source: Signal, start: number, length: number, attack: number, release: number): Signal =>
  source.map((value, index) => value * swell(index / sampleRate - start, length, attack, release));

export const pig = (): Signal => {
  const grunt = (low: number, length: number, seed: number): Signal => {
    // The pitch arches by 26 Hz and returns: a grunt at 98 reaches about 124 halfway. The 31 Hz
    // flutter makes it rough, while two resonances slide up by 500 Hz as the mouth opens.
    const raw = voice(
      length,
      (time) => low + 26 * Math.sin((Math.PI * time) / length) + 8 * Math.sin(2 * Math.PI * 31 * time),
      [
        [(time) => 420 + (500 * time) / length, 2.2, 1],
        [(time) => 1150 + (500 * time) / length, 3, 0.8],
        [() => 2300, 4, 0.3],
      ],
      { breath: 0.35, seed },
    );
    return shaped(raw, 0, length, 0.03, length * 0.5);
  };
  return room(mix(0.95, [grunt(98, 0.24, 2)], [grunt(112, 0.36, 6), 0.36]), { amount: 0.15, seconds: 0.4 });
};

export const hen = (): Signal => {
  const cluck = (length: number, from: number, to: number, seed: number): Signal => {
    // The power 0.7 makes the pitch move faster at first: the long cluck from 430 to 620 is
    // already near 547 halfway, not 525.
    const raw = voice(
      length,
      (time) => from + (to - from) * (time / length) ** 0.7 + 18 * Math.sin(2 * Math.PI * 44 * time),
      [
        [() => 1050, 2.5, 1],
        [() => 1900, 3, 0.7],
        [() => 3100, 4, 0.35],
      ],
      { breath: 0.16, seed },
    );
    return shaped(raw, 0, length, 0.008, length * 0.6);
  };
  return room(
    mix(
      1.2,
      [cluck(0.08, 420, 360, 1)],
      [cluck(0.08, 430, 370, 2), 0.2],
      [cluck(0.09, 440, 380, 3), 0.38],
      [cluck(0.42, 430, 620, 4), 0.56, 1.2],
    ),
    { amount: 0.15, seconds: 0.4 },
  );
};

export const cow = (): Signal => {
  const length = 1.6;
  // The pitch climbs from 112 to 146 Hz at 0.65 s, is back at 1.3 s and stays there, because min
  // stops the sine at half a turn.
  const raw = voice(
    length,
    (time) => 112 + 34 * Math.sin(Math.PI * Math.min(1, time / 1.3)) + 1.6 * Math.sin(2 * Math.PI * 5 * time),
    [
      // From a closed "m" to an open "oo".
      [(time) => 230 + 260 * Math.min(1, time / 0.45), 2.2, 1.2],
      [(time) => 620 + 330 * Math.min(1, time / 0.5), 3, 0.75],
      [() => 2200, 5, 0.16],
    ],
    { breath: 0.05 },
  );
  return room(lowPass(shaped(raw, 0, length, 0.16, 0.5), 2600), { amount: 0.2, seconds: 0.6 });
};

export const sheep = (): Signal => {
  const length = 1.05;
  const raw = voice(
    length,
    (time) => 318 - 50 * time + 15 * Math.sin(2 * Math.PI * 8.5 * time),
    [
      [(time) => 560 + 330 * Math.min(1, time / 0.1), 2.4, 1],
      [() => 1650, 3.4, 0.9],
      [() => 2700, 4, 0.4],
    ],
    { breath: 0.12, seed: 12 },
  );
  // Loudness swings between 0.36 and 1 at 8.5 Hz, the same rate and phase as the pitch's wobble,
  // so both tremble as one. Change the two rates together.
  const trembling = raw.map(
    (value, index) => value * (0.68 + 0.32 * Math.sin((2 * Math.PI * 8.5 * index) / sampleRate)),
  );
  return room(shaped(trembling, 0, length, 0.04, 0.3), { amount: 0.15, seconds: 0.5 });
};
