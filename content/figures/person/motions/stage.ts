/*
 * Builds front view motions for performers: drumming, waiting with the sticks, and singing. Rhythm
 * comes from dividing the loop into equal parts, either by repeating keys half a loop later or by
 * a whole number of waves, so that body, arms and head share one beat and the loop closes on it.
 */
import type { Motion } from '#content/figures/kit/rig';
import { changes, keys, keysBy, still, wave } from '#content/figures/kit/track';
import { but, idle } from './basics';

/** Two beats on the drum that stands ahead. */
export const drum = (): Motion => {
  // Two beats of 0.48 each. The second half of the pelvis and body keys repeats the first with
  // 0.48 added: the blow at 0.27 returns at 0.75.
  const seconds = 0.96;
  // One arm's stroke, moved by `late`: up to -112 at 0.16, down to -40 at 0.27, then a small
  // rebound to -52. It begins and ends at -34, so an arm can rest there through the other arm's
  // half. With `late` at 0.48 the blow lands at 0.75, in time with the body.
  const beat = (late: number) =>
    keysBy('smooth', 0 + late, -34, 0.16 + late, -112, 0.27 + late, -40, 0.36 + late, -52, 0.48 + late, -34);
  return {
    view: 'f',
    seconds,
    bones: {
      pelvis: { y: keys(0, 0, 0.16, 1.8, 0.27, -1.4, 0.48, 0, 0.64, 1.8, 0.75, -1.4, seconds, 0) },
      body: { angle: keys(0, 3, 0.16, -1, 0.27, 6, 0.48, 3, 0.64, -1, 0.75, 6, seconds, 3) },
      head: {
        y: keys(0, 0, 0.16, 1.4, 0.3, -2, 0.48, 0, 0.64, 1.4, 0.78, -2, seconds, 0),
        angle: keys(0, 0, 0.3, 4, 0.48, 0, 0.78, -3, seconds, 0),
      },
      hair: { angle: keys(0, 0, 0.2, -6, 0.36, 6, 0.48, 0, 0.68, -6, 0.84, 6, seconds, 0) },
      armNear: { angle: beat(0) },
      armFar: { angle: beat(0.48) },
      handNear: { angle: still(-14) },
      handFar: { angle: still(-14) },
    },
    show: {
      toolNear: 'drumstick',
      toolFar: 'drumstick',
      armFar: null,
      armFarOver: 'armF',
      face: changes(0, 'happy'),
    },
  };
};

/**
 * Keeps the drummer idling with a stick in each hand. The length 2.6 is given to `idle` and to
 * both arm waves and must stay the same in all three, or the arms would no longer close with the
 * loop.
 */
export const waitWithSticks = (): Motion =>
  but(
    idle('f', 2.6),
    { armNear: { angle: wave(2.6, 3, { around: -12 }) }, armFar: { angle: wave(2.6, 3, { around: -16 }) } },
    { toolNear: 'drumstick', toolFar: 'drumstick' },
  );

/** Sings into a microphone and speaks with the other hand. */
export const sing = (): Motion => {
  // The pelvis sways twice and bobs four times, which makes a beat of 0.6; torso and head bob four
  // times too.
  const seconds = 2.4;
  // Here `late` shifts the height, not the time: 0 gives a climb from 78 to 118, -14 one from 64
  // to 104. The climb is linear, so a note rises at an even speed. The first note has `alpha` 0 at
  // both ends, which hides its fall back to 78.
  const rise = (late: number) => keysBy('linear', 0, 78 + late, seconds, 118 + late);
  return {
    view: 'f',
    seconds,
    bones: {
      pelvis: { x: wave(seconds, 2, { times: 2 }), y: wave(seconds, -1.2, { times: 4 }) },
      legNear: { angle: wave(seconds, -5, { times: 2 }) },
      legFar: { angle: wave(seconds, -5, { times: 2 }) },
      body: { angle: wave(seconds, 4, { times: 2, late: 0.05 }) },
      torso: { scaleY: wave(seconds, 0.03, { times: 4, around: 1 }) },
      head: {
        angle: wave(seconds, 5, { times: 2, late: 0.12, around: -2 }),
        y: wave(seconds, 1, { times: 4 }),
      },
      hair: { angle: wave(seconds, 8, { times: 2, late: 0.3 }) },
      armFar: { angle: wave(seconds, 4, { times: 2, around: -18 }), x: still(5), y: still(1) },
      gripFar: { angle: still(-16), x: still(0), y: still(4) },
      armNear: { angle: keys(0, 30, 0.6, 104, 1.2, 84, 1.8, 116, seconds, 30) },
      air: {
        x: keys(0, -34, 0.8, -40, 1.6, -33, seconds, -40),
        y: rise(0),
        angle: wave(seconds, 12, { times: 2 }),
      },
      air2: {
        x: keys(0, 34, 0.8, 40, 1.6, 33, seconds, 38),
        y: rise(-14),
        angle: wave(seconds, -12, { times: 2 }),
      },
    },
    show: {
      armFar: null,
      armFarOver: 'bentF',
      gripFar: 'microphone',
      face: changes(0, 'sing', 0.5, 'happy', 0.8, 'sing', 1.4, 'happy', 1.7, 'sing', 2.2, 'happy'),
      air: 'note',
      air2: 'note',
    },
    slots: {
      air: { alpha: keys(0, 0, 0.5, 1, 1.7, 1, seconds, 0) },
      air2: { alpha: keys(0, 0.4, 0.3, 0, 1.1, 1, 2, 1, seconds, 0.4) },
    },
  };
};
