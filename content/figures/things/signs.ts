/*
 * Draws small props as vector parts and hands them to `thing()`, which turns a list of layers into
 * a rig. The list runs from the bottom up, so its order decides what covers what. The record of
 * seconds names the animations, and a layer's `moves` and `fades` must use the same names to take
 * effect. Tracks are flat lists of time and value pairs. Drawings count y downwards while layers
 * count it upwards, and each call builds a fresh rig.
 */
import { Pen } from '#content/figures/kit/pen';
import type { Rig } from '#content/figures/kit/rig';
import { keys, keysBy, scaled, wave } from '#content/figures/kit/track';
import { flower, glint, ring, star, thrown } from './bursts';
import { thing } from './thing';

/** The finger that shows where to tap: its tip touches the origin. */
export const finger = (): Rig => {
  const hand = new Pen();
  hand.blob('-6,-2 0,-7 6,-2 8,20 20,19 31,25 34,42 26,58 6,59 -7,44 -17,32 -12,26 -4,31', '#ffdcb8', {
    line: 2.8,
  });
  hand.line('M9 20L10 33M20 20L20 33', '#c98a66', 2.2);
  hand.blob('5,55 28,54 30,68 6,70', '#2d8f6a', { line: 2.6 });
  // The fingertip is the drawing's origin, so x and y at 0 mean contact: it lands at 0.34, stays
  // until 0.46 and is back at its first pose at 0.9, where the animation ends. A repeat therefore
  // shows no jump. `scaleY` is lowest during the contact, as if the finger were pressed.
  const tapped = {
    x: keys(0, 10, 0.34, 0, 0.46, 0, 0.9, 10),
    y: keys(0, -14, 0.34, 0, 0.46, 0, 0.9, -14),
    angle: keys(0, 30, 0.34, 36, 0.9, 30),
    scaleY: keys(0, 1, 0.34, 0.94, 0.46, 0.94, 0.9, 1),
  };
  // The ring lies under the hand and is tied to the landing at 0.34. It stays transparent until
  // 0.33, is nearly opaque at 0.35 and has faded out at 0.85, so a new landing time has to be
  // changed in both layers.
  return thing([70, 90], { dianji_1: 0.9 }, [
    {
      part: ring('#ffffff'),
      moves: {
        dianji_1: {
          ...scaled(keysBy('out', 0, 0.2, 0.34, 0.2, 0.85, 1)),
        },
      },
      fades: { dianji_1: keysBy('linear', 0, 0, 0.33, 0, 0.35, 0.95, 0.85, 0) },
    },
    { part: hand.part([-24, -14, 66, 92]), moves: { dianji_1: tapped } },
  ]);
};

/** The bell of the bottom bar: it rings ("ilde", as the game has always called it) or rests. */
export const bell = (): Rig => {
  const body = new Pen()
    .line('M-5 -36a5 5 0 1 1 10 0', '#a8683a', 4)
    .path('M-22 2Q-19 -6 -18 -16Q-16 -34 0 -34Q16 -34 18 -16Q19 -6 22 2Q0 9 -22 2Z', '#ffc93c', { line: 2.4 })
    .line('M-10 -14Q-9 -26 -1 -28', '#fff3b8', 4, 0.8)
    .part([-28, -46, 56, 60]);
  const clapper = new Pen().ellipse(0, 0, 13, 12, '#d98a2f').part([-9, -9, 18, 18]);
  // The swings shrink from 20 degrees to 5 and end at 1, followed by 0.4 seconds of rest. The
  // clapper's extremes come 0.04 seconds after the bell's, for example 0.14 after 0.1, which makes
  // it look loosely hung.
  const ringing = keys(0, 0, 0.1, 20, 0.25, -20, 0.4, 17, 0.55, -14, 0.7, 9, 0.85, -5, 1, 0, 1.4, 0);
  // No layer has tracks for `stay`, so that motion simply holds the base pose. The clapper comes
  // first because the body must hide its upper half.
  return thing([50, 56], { stay: 2, ilde: 1.4 }, [
    {
      part: clapper,
      y: 16,
      moves: { ilde: { x: keys(0, 0, 0.14, -12, 0.29, 12, 0.44, -10, 0.59, 8, 0.74, -5, 1, 0) } },
    },
    { part: body, y: 22, moves: { ilde: { angle: ringing } } },
  ]);
};

/** The button that sends all ready dishes: it beckons while there are some. */
export const sendButton = (): Rig => {
  const plate = new Pen()
    .ellipse(0, 3, 74, 72, '#8a4707', { line: 0, shade: 0 })
    .ellipse(0, 0, 72, 68, '#ffb31f', { line: 3 })
    .ellipse(0, -2, 58, 54, '#ffd84d', { line: 0 })
    .part([-42, -40, 84, 84]);
  const cloche = new Pen()
    .path('M-20 4Q-20 -15 0 -16Q20 -15 20 4Z', '#fffdf5', { line: 2.2 })
    .ellipse(0, -18, 7, 6, '#fffdf5', { line: 2 })
    .bar([-23, 6], [23, 6], 5, '#fffdf5', { line: 2 })
    .part([-30, -26, 60, 40]);
  // Width and height change against each other, so the plate seems to keep its mass: 1.1 times
  // 0.92 is about 1.01. It rests from 0.6 to the end.
  const bounce = {
    scaleX: keys(0, 1, 0.2, 1.1, 0.4, 0.96, 0.6, 1, 1.4, 1),
    scaleY: keys(0, 1, 0.2, 0.92, 0.4, 1.07, 0.6, 1, 1.4, 1),
  };
  // Without `only`, the ring would stand still around the plate during `stay`, since leaving out
  // its tracks does not hide it. With it, `thing()` writes null for that layer in the animations
  // not listed.
  return thing([76, 76], { stay: 1, idle: 1.4 }, [
    {
      part: ring('#fff0a8'),
      only: ['idle'],
      moves: { idle: { ...scaled(keysBy('out', 0, 0.8, 0.9, 1.3)) } },
      fades: { idle: keysBy('linear', 0, 0.9, 0.9, 0) },
    },
    { part: plate, moves: { idle: bounce } },
    {
      part: cloche,
      y: 2,
      moves: {
        idle: { y: keys(0, 0, 0.25, 7, 0.45, 0, 1.4, 0), angle: keys(0, 0, 0.2, 8, 0.35, -6, 0.5, 0) },
      },
    },
  ]);
};

/** The research lab's blender. */
export const juicer = (): Rig => {
  const foot = new Pen()
    .path('M-44 0L44 0L36 -46L-36 -46Z', '#4fb486', { line: 3.4 })
    .ellipse(0, -22, 24, 24, '#fff4d8', { line: 2.4 })
    .line('M0 -22L5 -30', '#b5653a', 4)
    .part([-52, -54, 104, 62]);
  const jar = new Pen()
    .path('M-34 0L34 0L44 -110L-44 -110Z', '#eaf8fa', { line: 3.4, shade: 0.3, alpha: 0.55 })
    .line('M-30 -20L-35 -90', '#ffffff', 7, 0.8)
    .path('M44 -96Q70 -92 62 -58Q56 -34 38 -36', 'none', { shade: 0, line: 7, lineColour: '#4fb486' })
    .part([-54, -118, 130, 126]);
  const juice = new Pen()
    .path('M-33 0L33 0L39 -64Q18 -72 0 -64Q-18 -56 -39 -64Z', '#ff9f4a', { line: 0 })
    .part([-44, -76, 88, 80]);
  const lid = new Pen()
    .path('M-46 0L46 0L40 -14L-40 -14Z', '#2d8f6a', { line: 3.2 })
    .ellipse(0, -17, 26, 12, '#4fb486', { line: 2.8 })
    .part([-54, -30, 108, 38]);
  // All bits share one part, so they tumble around a common point. In `work` they turn 1080
  // degrees, three whole turns, and end as they began.
  const bits = new Pen();
  for (const [x, y, colour] of [
    [-18, 4, '#f2503f'],
    [2, -8, '#ffd84d'],
    [18, 5, '#8fc45a'],
    [-4, 12, '#fff0d0'],
    [12, -18, '#f2503f'],
    [-18, -14, '#8fc45a'],
  ] as const)
    bits.ellipse(x, y, 17, 14, colour, { line: 1.8 });
  // Juice, jar and lid share this shake so that they stay together, while the foot moves by less.
  // Whole numbers of swings bring the tracks back to their start at the end of the second.
  const shake = { x: wave(1, 2, { times: 12 }), angle: wave(1, 1, { times: 10 }) };
  // Juice and bits come before the jar, whose fill is half transparent, so they show through it.
  // The juice is about 64 high as drawn: at 0.6 it stands near 38, and in `work` it reaches about
  // 77 at 1.2, still below the jar's 110. The lid's y of 156 is the jar's 46 plus that height.
  return thing([120, 190], { default: 2.4, work: 1 }, [
    {
      part: juice,
      y: 48,
      moves: {
        default: { scaleY: wave(2.4, 0.02, { around: 0.6 }) },
        work: { ...shake, scaleY: wave(1, 0.1, { times: 5, around: 1.1 }) },
      },
    },
    {
      part: bits.part([-32, -32, 64, 56]),
      y: 78,
      moves: {
        default: { y: wave(2.4, 2) },
        work: {
          angle: keysBy('linear', 0, 0, 1, 1080),
          y: wave(1, 14, { times: 2 }),
          x: wave(1, 4, { times: 3 }),
        },
      },
    },
    { part: jar, y: 46, moves: { work: shake } },
    { part: foot, moves: { work: { x: wave(1, 1, { times: 12 }) } } },
    { part: lid, y: 156, moves: { work: { ...shake, y: wave(1, 2, { times: 8, around: 1 }) } } },
  ]);
};

/** A borrowed dish arrives under its cover. */
export const borrowed = (): Rig => {
  const plate = new Pen()
    .ellipse(0, 0, 260, 86, '#fffaf0', { line: 4 })
    .ellipse(0, -3, 196, 58, '#f4e6cc', { line: 2 })
    .part([-140, -54, 280, 108]);
  const cover = new Pen()
    .path('M-104 0Q-104 -104 0 -108Q104 -104 104 0Q0 26 -104 0Z', '#dfe6ea', { line: 4 })
    .ellipse(0, -116, 30, 26, '#ffd24f', { line: 3 })
    .line('M-72 -28Q-66 -70 -28 -82', '#ffffff', 12, 0.8)
    .part([-114, -138, 228, 162]);
  // Plate and cover drop with the same y keys up to 0.62, so they land as one; change both
  // together. The cover wobbles, then lifts from 0.95, and the thrown pieces start at 1. They are
  // listed between the two, so they come out from behind the cover.
  return thing([300, 300], { into_1: 2 }, [
    {
      part: plate,
      moves: {
        into_1: { y: keysBy('out', 0, 260, 0.5, -8, 0.62, 0), scaleX: keys(0, 0.8, 0.5, 1.06, 0.7, 1) },
      },
      fades: { into_1: keysBy('linear', 0, 0, 0.12, 1, 1.8, 1, 2, 0) },
    },
    ...thrown('into_1', {
      parts: [star('#ffd24f'), glint, flower('#ffb3c0')],
      count: 14,
      seconds: 1.9,
      reach: 220,
      flat: 0.9,
      fall: 50,
      y: 50,
      start: 1,
      size: 2,
    }),
    {
      part: cover,
      y: 8,
      moves: {
        into_1: {
          y: keysBy('out', 0, 260, 0.5, -8, 0.62, 0, 0.95, 0, 1.3, 190, 2, 230),
          angle: keys(0, 0, 0.7, 0, 0.78, 5, 0.86, -5, 0.95, 0, 1.3, 22, 2, 30),
        },
      },
      fades: { into_1: keysBy('linear', 0, 0, 0.12, 1, 1.25, 1, 1.6, 0) },
    },
  ]);
};
