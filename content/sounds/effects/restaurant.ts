import { bandPass, highPass, lowPass, room } from '#content/sounds/synth/filters';
import {
  add,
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
} from '#content/sounds/synth/signal';
import { woodBlock, woodenNote } from '#content/sounds/synth/voices';

/** A soft wooden tap with a drop of water in it. */
export const click = (): Signal => {
  const drop = sweep(0.1, (time) => 620 + 900 * Math.min(1, time / 0.03)).map(
    (turn, index) => sine(turn) * strike(index / sampleRate, 0.002, 0.09) * 0.5,
  );
  return mix(0.12, [drop], [woodBlock(1150, 0.7)]);
};

/** A skin over a barrel: the pitch sinks while it fades. Phones play little of that, but the stick's slap. */
const drumHit = (pitch: number, ring: number, stick: number, seed: number): Signal => {
  const length = ring + 0.05;
  const phase = sweep(length, (time) => pitch * (1 + 0.9 * Math.exp(-time / 0.02)));
  const second = sweep(length, (time) => pitch * 1.59 * (1 + 0.5 * Math.exp(-time / 0.02)));
  const air = noise(length, seed);
  const skin = bandPass(air, pitch * 5, 0.8);
  const slap = bandPass(air, 1400, 1.6);
  return silence(length).map((_, index) => {
    const time = index / sampleRate;
    return (
      0.45 * sine(phase[index]!) * strike(time, 0.002, ring * 1.3) +
      0.3 * sine(second[index]!) * strike(time, 0.002, ring * 0.6) +
      (skin[index]! * strike(time, 0.0008, 0.07) + 1.5 * slap[index]! * strike(time, 0.002, 0.22)) * stick
    );
  });
};

/** The player's own beat on the big drum. */
export const bigDrum = (): Signal =>
  room(mix(0.75, [drumHit(104, 0.5, 1.6, 3)]), { amount: 0.3, seconds: 0.5 });

/** The drummer's beat, lighter. */
export const smallDrum = (): Signal =>
  room(mix(0.45, [drumHit(150, 0.28, 1.2, 8)]), { amount: 0.25, seconds: 0.4 });

/** Two bars of drumming that go round. */
export const drumming = (): Signal => {
  const beat = 0.25;
  const loop = silence(beat * 16);
  const low = drumHit(104, 0.45, 1.4, 3);
  const high = drumHit(168, 0.2, 1.6, 9);
  const pattern = 'L.hhL.h.L.hhLhLh';
  [...pattern].forEach((stroke, index) => {
    if (stroke !== '.')
      add(loop, stroke === 'L' ? low : high, index * beat, { gain: stroke === 'L' ? 1 : 0.55, wrap: true });
  });
  return room(loop, { amount: 0.3, seconds: 0.5, loop: true });
};

/** The bell on the counter. */
export const bell = (): Signal => {
  const partials = [
    [1, 1, 1.5],
    [2.74, 0.5, 0.8],
    [5.1, 0.3, 0.35],
    [1.004, 0.6, 1.3],
  ] as const;
  return signal(1.5, (time) => {
    let value = 0;
    for (const [ratio, gain, ring] of partials)
      value += Math.sin(2 * Math.PI * 1480 * ratio * time) * gain * strike(time, 0.001, ring);
    return value * 0.4;
  });
};

/** "Sorry": two wooden notes that step down. */
export const refused = (): Signal =>
  room(mix(0.7, [woodenNote(330)], [woodenNote(247), 0.14]), { amount: 0.2, seconds: 0.4 });

/** Somebody sleeps well: a rattle drawn in, a long sigh out. */
export const snoring = (): Signal => {
  const length = 3.8;
  const throat = sweep(length, (time) => 62 + 9 * Math.sin(time * 3) + 14 * Math.max(0, time - 0.2));
  const air = noise(length, 14);
  const rattle = throat.map((turn, index) => {
    const time = index / sampleRate;
    const flutter = 0.55 + 0.45 * Math.sin(2 * Math.PI * 24 * time);
    return (saw(turn) * 0.8 + air[index]! * 0.7) * flutter * swell(time - 0.1, 1.25, 0.5, 0.35);
  });
  const inward = lowPass(
    bandPass(rattle, (time) => 420 + 260 * time, 1.2),
    1500,
  );
  const outward = bandPass(
    air.map((value, index) => value * swell(index / sampleRate - 1.75, 1.5, 0.3, 1)),
    (time) => 900 - 170 * (time - 1.75),
    1.6,
  );
  return highPass(mix(length, [inward, 0, 1.6], [outward, 0, 0.55]), 90);
};
