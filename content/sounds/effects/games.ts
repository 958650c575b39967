/*
 * Computes the sounds of the small games: wooden and plucked notes for moves and matches, noise
 * and gliding sines for things that vanish, bump or pop. Layers are made apart, given their own
 * fades, then laid over each other by mix or added sample by sample. Only match takes an argument,
 * which sets how many notes are played.
 */
import { bandPass, highPass, lowPass, room } from '#content/sounds/synth/filters';
import {
  mix,
  noise,
  type Signal,
  sampleRate,
  sine,
  strike,
  sweep,
  swell,
} from '#content/sounds/synth/signal';
import { glockenspiel, kalimba, woodBlock, woodenNote } from '#content/sounds/synth/voices';

/** The notes of the pentatonic scale on C, in hertz. */
const scale = [523.3, 587.3, 659.3, 784, 880, 1046.5, 1174.7, 1318.5];

/** A soft "no": the pieces slide back. */
export const noMatch = (): Signal => mix(0.55, [woodenNote(220)], [woodenNote(208), 0.09, 0.9]);

/** The more pieces, the longer the run up. */
export const match = (pieces: 3 | 4 | 5): Signal => {
  // Three pieces give 3 notes, four give 5 and five give 7, each 0.055 s after the one before. The
  // scale has eight notes, so a longer run needs more of them.
  const run = scale
    .slice(0, pieces + (pieces - 3))
    .map((pitch, index): [Signal, number, number] => [kalimba(pitch, 0.2, 0.8), index * 0.055, 0.8]);
  const last = run.length * 0.055;
  // The sparkle falls one step after the run's last note, an octave above the scale: 1568 Hz for
  // three pieces, 2093 for five, which also get a second one at 2637.
  const sparkle: [Signal, number, number][] = [
    [glockenspiel(scale[pieces]! * 2, 0.3, 0.5), last, 0.35],
    ...(pieces === 5
      ? ([[glockenspiel(scale[7]! * 2, 0.4, 0.5), last + 0.07, 0.35]] as [Signal, number, number][])
      : []),
  ];
  return room(mix(last + 0.75, ...run, ...sparkle), { amount: 0.25, seconds: 0.5 });
};

/** A tile leaves the stack. */
export const tile = (): Signal => mix(0.16, [woodBlock(940, 0.8)], [woodBlock(1410, 0.5), 0.022]);

/** Three tiles vanish together. */
export const tilesGone = (): Signal => {
  const breeze = highPass(noise(0.3, 40), 3000).map(
    (value, index) => value * swell(index / sampleRate, 0.28, 0.1, 0.16) * 0.22,
  );
  return room(
    mix(
      0.9,
      [breeze],
      [kalimba(784, 0.2, 0.8)],
      [kalimba(1046.5, 0.2, 0.8), 0.06],
      [kalimba(1568, 0.3, 0.8), 0.12],
    ),
    { amount: 0.25, seconds: 0.5 },
  );
};

/** Fruit drops on fruit. */
export const bump = (): Signal => {
  // The pitch drops from 260 towards 130 Hz and has lost about two thirds of the way after 14 ms,
  // which makes a thud instead of a note.
  const body = sweep(0.16, (time) => 130 + 130 * Math.exp(-time / 0.014));
  const air = noise(0.16, 50);
  const skin = lowPass(air, 1300);
  const slap = bandPass(air, 1400, 1.4);
  // All layers last 0.16 s, so one index fits them all. The noise fades sooner than the body,
  // leaving the low tone to end alone.
  return body.map((turn, index) => {
    const time = index / sampleRate;
    return (
      0.5 * sine(turn) * strike(time, 0.002, 0.15) +
      0.8 * skin[index]! * strike(time, 0.001, 0.04) +
      1.6 * slap[index]! * strike(time, 0.001, 0.07)
    );
  });
};

/** Two fruits become one: a bubble that pops upwards. */
export const fruitMerged = (): Signal => {
  // The pitch rises from 300 to nearly 1200 Hz in 0.14 s; the first note enters at 0.07 s, while
  // the bubble still sounds.
  const bubble = sweep(0.14, (time) => 300 + 6400 * time).map(
    (turn, index) => sine(turn) * strike(index / sampleRate, 0.006, 0.16),
  );
  return room(mix(0.6, [bubble], [kalimba(880, 0.2, 0.7), 0.07], [kalimba(1318.5, 0.3, 0.6), 0.13]), {
    amount: 0.2,
    seconds: 0.4,
  });
};
