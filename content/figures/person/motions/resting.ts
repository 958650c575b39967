/*
 * Builds motions for people who sit, eat or bathe. The seated ones are layers: `sit` and
 * `sitOnStool` lay their own bones and slots over an idle motion by way of `but`, and `eat` lays a
 * meal over `sit`. A null in the slots takes a part away, which is how standing legs make room for
 * `legSit` in the knee slots. Bathing shares no base and sets its tracks itself.
 */
import type { Motion } from '#content/figures/kit/rig';
import { changes, keys, keysBy, still, wave } from '#content/figures/kit/track';
import { ahead, but, idle, type View } from './basics';

/** On a chair that the map draws: the legs hang forwards, the hands rest on the table. */
export const sit = (view: View): Motion => {
  // The knee slots and `torsoSit` belong to the front view only; from behind the legs are simply
  // taken away. The knees ride on the same leg bones but come after the torso in the slot order,
  // so the lap lies over the body.
  const calm = idle(view);
  return but(
    calm,
    {
      pelvis: { y: still(-10) },
      armNear: { angle: still(ahead[view] * 16) },
      armFar: { angle: still(ahead[view] * 24) },
    },
    {
      shadow: null,
      legFar: null,
      legNear: null,
      ...(view === 'f' && { torso: 'torsoSit', kneeFar: 'legSit', kneeNear: 'legSit' }),
    },
  );
};

/** Sitting and eating with a good appetite. */
export const eat = (view: View): Motion => {
  // The near arm starts from the 16 that `sit` gives it, reaches 124 at 0.45, stays there until
  // 0.62 and is back at 16 by 1.05. The `eat` face runs from 0.4 to 0.72 and so covers the whole
  // stay; change these times together.
  const seconds = 1.6;
  const seated = sit(view);
  return but(
    { ...seated, seconds },
    {
      torso: { scaleY: wave(seconds, 0.015, { around: 1 }) },
      head: {
        y: keys(0, 0, 0.45, -1.6, 0.7, 0, 1, -0.8, 1.3, 0, seconds, 0),
        angle: keys(0, 0, 0.45, -ahead[view] * -4, 0.8, 0, seconds, 0),
      },
      hair: { angle: wave(seconds, 1.6, { late: 0.2 }) },
      armNear: {
        angle: keys(
          0,
          16 * ahead[view],
          0.45,
          124 * ahead[view],
          0.62,
          124 * ahead[view],
          1.05,
          16 * ahead[view],
          seconds,
          16 * ahead[view],
        ),
      },
    },
    view === 'f'
      ? {
          face: changes(0, 'calm', 0.4, 'eat', 0.72, 'happy', 1.3, 'calm'),
        }
      : {},
  );
};

/** On a stool of one's own, as workers rest beside their land. */
export const sitOnStool = (): Motion => {
  // Handed to `idle` as well, so that the tracks kept from it fit the same loop as the new ones.
  const seconds = 3.2;
  const calm = idle('f', seconds);
  return but(
    calm,
    {
      pelvis: { y: still(-8) },
      floor: { x: still(2), y: still(1) },
      armNear: { angle: wave(seconds, 2, { around: -16 }) },
      armFar: { angle: wave(seconds, 2, { around: -24 }) },
      head: { y: wave(seconds, 1.2, { late: 0.1 }), angle: keys(0, 0, 0.8, 5, 1.7, 5, 2.3, -2, seconds, 0) },
    },
    {
      under: 'stool',
      legFar: null,
      legNear: null,
      kneeFar: 'legSit',
      kneeNear: 'legSit',
      torso: 'torsoSit',
      face: changes(0, 'calm', 0.9, 'blink', 1.03, 'calm', 2.2, 'happy', 2.9, 'calm'),
    },
  );
};

/** In the hot spring up to the chest, a towel on the head. */
export const bathe = (): Motion => {
  // The steam climbs 42 in each loop and then drops back to its start. Both `alpha` tracks are 0
  // at either end to hide that drop, and they peak at 0.9 and 1.4 so that the two wisps don't come
  // and go as one.
  const seconds = 3.6;
  return {
    view: 'f',
    seconds,
    bones: {
      pelvis: { y: wave(seconds, 0.8, { around: -23 }) },
      head: { angle: wave(seconds, 2.4, { late: 0.2 }), y: wave(seconds, 0.7) },
      hair: { angle: wave(seconds, 1.4, { late: 0.3 }) },
      armNear: { angle: still(26) },
      armFar: { angle: still(-26) },
      floor: { y: still(7), scaleX: wave(seconds, 0.03, { around: 1 }) },
      air: { x: still(-22), y: keysBy('linear', 0, 62, seconds, 104) },
      air2: { x: still(24), y: keysBy('linear', 0, 54, seconds, 96) },
    },
    show: {
      legNear: null,
      legFar: null,
      shadow: null,
      torso: 'bust',
      armNear: 'armBare',
      armFar: 'armBare',
      head: 'headBare',
      over: 'water',
      onHead: 'foldedTowel',
      face: changes(0, 'blink', 2.2, 'happy', 3.2, 'blink'),
      air: 'steam',
      air2: 'steam',
    },
    slots: {
      air: { alpha: keys(0, 0, 0.9, 0.9, 2.4, 0.6, seconds, 0) },
      air2: { alpha: keys(0, 0, 1.4, 0.9, 2.6, 0.7, seconds, 0) },
    },
  };
};
