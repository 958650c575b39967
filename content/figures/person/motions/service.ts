/*
 * Builds front view motions for serving and cleaning, most of them from scratch and `greet` on top
 * of an idle one. Where the far arm must pass before the chest, `armFar` is emptied and the arm is
 * shown in `armFarOver` instead, a slot on the same bone that comes after torso and head. Doing
 * only one of the two would lose the arm or show it twice.
 */
import type { Motion } from '#content/figures/kit/rig';
import { changes, keys, scaled, still, wave } from '#content/figures/kit/track';
import { blinkAt, but, idle } from './basics';

/** Takes the order down on a pad. */
export const writeDown = (): Motion => {
  // The near arm swings and bobs four times a loop, one stroke every 0.3, while it shifts sideways
  // only twice, so the strokes spread over the pad. The pad's grip hangs on the far arm: 32 from
  // the arm and -24 from the grip leave it tilted by about 8.
  const seconds = 1.2;
  return {
    view: 'f',
    seconds,
    bones: {
      torso: { scaleY: wave(seconds, 0.014, { around: 1 }) },
      head: { angle: wave(seconds, 1.6, { around: 5 }), y: wave(seconds, 0.6, { times: 2 }) },
      hair: { angle: wave(seconds, 1.6, { late: 0.3 }) },
      armFar: { angle: wave(seconds, 1.5, { around: 32 }), x: still(3) },
      gripFar: { angle: still(-24) },
      armNear: {
        angle: wave(seconds, 4, { times: 4, around: 2 }),
        x: wave(seconds, 1, { times: 2 }),
        y: wave(seconds, 0.8, { times: 4 }),
      },
      gripNear: { angle: still(-30) },
    },
    show: {
      armFar: null,
      armFarOver: 'bentF',
      gripFar: 'notepad',
      armNear: 'bentF',
      gripNear: 'pencil',
      face: blinkAt(0.8),
    },
  };
};

/** Nods, with a hand that shows the way. */
export const agree = (): Motion => {
  // Two nods, the second weaker: the head sinks to -3.4 at 0.2 and to -2.6 at 0.64. The pointing
  // arm is out by 0.25 and barely moves until 0.75, so it holds through both.
  const seconds = 1;
  return {
    view: 'f',
    seconds,
    bones: {
      body: { angle: keys(0, 0, 0.22, 6, 0.5, 1, 0.72, 4, seconds, 0) },
      head: {
        y: keys(0, 0, 0.2, -3.4, 0.42, 0.6, 0.64, -2.6, seconds, 0),
        angle: keys(0, 0, 0.2, 5, 0.42, -1, 0.64, 4, seconds, 0),
      },
      hair: { angle: keys(0, 0, 0.3, 5, 0.52, -3, 0.75, 3, seconds, 0) },
      armNear: { angle: still(8) },
      armFar: { angle: keys(0, -8, 0.25, -96, 0.75, -88, seconds, -8) },
    },
    show: { face: changes(0, 'happy') },
  };
};

/** Shakes the head, arms crossed before the chest. */
export const refuse = (): Motion => {
  // Each hair key comes 0.07 after a head key and has the opposite sign, for example -7 at 0.22
  // after 4 at 0.15, so the hair drags behind the shake. The arms mirror each other and stay
  // crossed from 0.18 to 0.82.
  const seconds = 1;
  return {
    view: 'f',
    seconds,
    bones: {
      body: { angle: keys(0, 0, 0.2, -2, 0.8, -2, seconds, 0) },
      head: {
        x: keys(0, 0, 0.15, -2.6, 0.35, 2.6, 0.55, -2.6, 0.75, 2, seconds, 0),
        angle: keys(0, 0, 0.15, 4, 0.35, -4, 0.55, 4, 0.75, -3, seconds, 0),
      },
      hair: { angle: keys(0, 0, 0.22, -7, 0.42, 7, 0.62, -7, 0.82, 5, seconds, 0) },
      armNear: { angle: keys(0, 8, 0.18, -74, 0.82, -74, seconds, 8) },
      armFar: { angle: keys(0, -8, 0.18, 74, 0.82, 74, seconds, -8) },
    },
    show: { armFar: null, armFarOver: 'armF', face: changes(0, 'effort') },
  };
};

/** Sweeps with both hands. */
export const sweep = (tool: string): Motion => {
  // The hand's wave runs against the arm's, -10 to 16, and 0.05 later, so the tool lags at each
  // turn. The two sparkles swing in size around 0.7 with opposite signs: one grows as the other
  // shrinks.
  const t = 0.8;
  return {
    view: 'f',
    seconds: t,
    bones: {
      pelvis: { x: wave(t, 1.6), y: wave(t, -0.8, { times: 2 }) },
      legNear: { angle: wave(t, -4) },
      legFar: { angle: wave(t, -4) },
      body: { angle: wave(t, 5, { around: 5 }) },
      head: { angle: wave(t, -3, { late: 0.1, around: -2 }) },
      hair: { angle: wave(t, 6, { late: 0.3 }) },
      armNear: { angle: wave(t, 16, { around: -48 }) },
      handNear: { angle: wave(t, -10, { around: 22, late: 0.05 }) },
      armFar: { angle: wave(t, 12, { around: 6 }) },
      air: {
        x: keys(0, -34, t, -34),
        y: still(10),
        ...scaled(wave(t, 0.4, { around: 0.7 })),
      },
      air2: {
        x: still(-12),
        y: still(16),
        ...scaled(wave(t, -0.4, { around: 0.7 })),
      },
    },
    show: { toolNear: tool, air: 'sparkle', air2: 'sparkle', face: changes(0, 'happy') },
  };
};

/** Says hello from afar. */
export const greet = (): Motion => {
  // Three waves of the arm fit into 1.2, so each takes 0.4 and swings between 114 and 142. `idle`
  // gets the same length to keep its remaining tracks in step.
  const seconds = 1.2;
  return but(
    idle('f', seconds),
    {
      armNear: { angle: wave(seconds, 14, { times: 3, around: 128 }) },
      body: { angle: wave(seconds, 2, { around: 2 }) },
    },
    { face: changes(0, 'happy') },
  );
};
