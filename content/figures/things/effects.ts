/*
 * Builds short effects in which each layer has faded to nothing by the end of its animation. Every
 * function draws the parts it needs, adds shared ones from the bursts, and hands a size, an
 * animation length and a list of layers to `thing`. Key times are seconds within that length, so a
 * longer or shorter effect needs its keys and its `seconds` values changed together. Offsets in
 * `moves` add to the layer's own x and y.
 */
import { Pen } from '#content/figures/kit/pen';
import type { Rig } from '#content/figures/kit/rig';
import { keys, keysBy, scaled, wave } from '#content/figures/kit/track';
import { glint, note, opening, puff, ring, star, thrown } from './bursts';
import { type Layer, thing } from './thing';

/** A facility has been raised to its next level: a column of light, an arrow that shoots up, stars. */
export const levelUp = (): Rig => {
  // The length, the moves and the fades must share this key, or a layer has no motion in the
  // animation that plays.
  const name = 'shengji_1';
  // A wide, faint beam with a narrower, brighter one inside it. Their rounded feet dip up to 18
  // below the origin, which is why the box reaches down to 22.
  const light = new Pen()
    .path('M-46 0Q-38 -70 -40 -150L40 -150Q38 -70 46 0A46 18 0 0 1 -46 0Z', '#ffe596', {
      line: 0,
      alpha: 0.55,
    })
    .path('M-24 2Q-20 -70 -20 -150L20 -150Q20 -70 24 2A24 9 0 0 1 -24 2Z', '#fffbe0', {
      line: 0,
      shade: 0,
      alpha: 0.7,
    })
    .part([-50, -154, 100, 176]);
  // The origin lies inside the arrow, so the stretch in its keys works around the middle and not
  // from the tip.
  const arrow = new Pen()
    .blob('0,-34! 27,-4! 11,-4! 11,26! -11,26! -11,-4! -27,-4!', '#8fd94f', { line: 3 })
    .line('M-12 -10L0 -23L6 -17', '#eaffc8', 4, 0.8)
    .part([-32, -40, 64, 72]);
  // The beam opens first and the arrow climbs from 24 to 104 within half a second, then drifts on
  // to 128. Its stretch peaks at 0.3, taller than wide, and is back to normal at 0.5, when the
  // fast climb ends. The stars wait until 0.2 and start from height 62, in the middle of the beam.
  return thing([120, 170], { [name]: 1.4 }, [
    {
      part: light,
      moves: {
        [name]: { scaleX: keysBy('out', 0, 0.2, 0.25, 1.1, 1.4, 0.5), scaleY: keysBy('out', 0, 0.1, 0.3, 1) },
      },
      fades: { [name]: keysBy('linear', 0, 0, 0.15, 1, 0.8, 1, 1.4, 0) },
    },
    opening(name, ring('#ffd95e', 0.4), 0.8, 0.3, 1.9),
    {
      part: arrow,
      moves: {
        [name]: {
          y: keysBy('out', 0, 24, 0.5, 104, 1.4, 128),
          scaleX: keys(0, 0.3, 0.3, 1.15, 0.5, 1),
          scaleY: keys(0, 0.3, 0.3, 1.25, 0.5, 1),
        },
      },
      fades: { [name]: keysBy('linear', 0, 0, 0.1, 1, 1, 1, 1.4, 0) },
    },
    ...thrown(name, {
      parts: [star('#ffd24f'), glint, star('#ff9f6a')],
      count: 12,
      seconds: 1.3,
      reach: 96,
      flat: 0.8,
      fall: 34,
      y: 62,
      start: 0.2,
    }),
  ]);
};

/** A plot of land has been opened: earth and leaves fly, then a green star. */
export const plotOpened = (): Rig => {
  // Drawn around its middle, so that it tumbles in place when `thrown` turns it.
  const leaf = new Pen()
    .blob('0,-13! 7,-3 0,12! -7,-3', '#8fc45a')
    .line('M0 -8L0 9', '#5f8f3f', 1.3)
    .part([-10, -16, 20, 32]);
  const clod = new Pen().ellipse(0, 0, 13, 11, '#a8744a').part([-9, -8, 18, 16]);
  // The three puffs drift outwards by 0.7 of their own x, so the outer ones go from 34 to 57.8 and
  // the middle one only rises. They climb 16, 21 and 26 to keep the cloud uneven. The twelve
  // thrown parts take leaf, clod and glint in turn, four of each, and `fall` pulls them down again
  // by 44.
  return thing([120, 110], { idle: 1.1 }, [
    opening('idle', ring('#c9ec8a', 0.5), 0.7, 0.3, 1.8),
    ...[-34, 0, 34].map(
      (x, index): Layer => ({
        part: puff,
        x,
        moves: {
          idle: {
            x: keysBy('out', 0, 0, 0.9, x * 0.7),
            y: keysBy('out', 0, 0, 0.9, 16 + index * 5),
            ...scaled(keysBy('out', 0, 0.4, 0.9, 1.4)),
          },
        },
        fades: { idle: keysBy('linear', 0, 0.9, 0.4, 0.8, 0.9, 0) },
      }),
    ),
    ...thrown('idle', {
      parts: [leaf, clod, glint],
      count: 12,
      seconds: 1.1,
      reach: 78,
      flat: 0.7,
      fall: 44,
      y: 26,
    }),
  ]);
};

/** Somebody arrives: a puff of smoke that gives way to sparks. */
export const appear = (): Rig =>
  thing([110, 130], { idle: 1 }, [
    ...[
      [-24, 20],
      [24, 24],
      [-14, 58],
      [18, 64],
      [0, 38],
      [2, 88],
    ].map(
      ([x, y], index): Layer => ({
        part: puff,
        x: x! * 0.5,
        y: y!,
        moves: {
          idle: {
            x: keysBy('out', 0, 0, 0.8, x! * 0.9),
            y: keysBy('out', 0, 0, 0.8, 8),
            ...scaled(keysBy('out', 0, 0.5, 0.25, 1.6, 0.8, 1.9)),
            angle: keysBy('linear', 0, 0, 0.8, index % 2 ? 30 : -30),
          },
        },
        fades: { idle: keysBy('linear', 0, 1, 0.25, 1, 0.8, 0) },
      }),
    ),
    ...thrown('idle', {
      parts: [glint, star('#ffd24f')],
      count: 9,
      seconds: 1,
      reach: 74,
      y: 54,
      start: 0.15,
    }),
  ]);

/** A dish flies from the pass to its table. */
export const served = (): Rig => {
  // The dome stands on y 0 and the rim bar is drawn after it, so the bar hides the dome's lower
  // edge.
  const cover = new Pen()
    .path('M-27 0Q-27 -26 0 -27Q27 -26 27 0Z', '#dfe6ea')
    .ellipse(0, -29, 9, 8, '#ffd24f')
    .bar([-31, 1], [31, 1], 7, '#c9d2d9')
    .line('M-17 -8Q-15 -18 -6 -20', '#ffffff', 4, 0.8)
    .part([-38, -38, 76, 48]);
  // The cover lifts straight up by 64 and tips by 28 degrees; no key here moves it sideways. It
  // begins to fade at 0.35, before the lift ends at 0.5, and is gone at 0.7. The sparks start at
  // 0.06, just after the cover sets off, and the last of them go out at 0.8 with the animation.
  return thing([90, 90], { idle: 0.8 }, [
    opening('idle', ring('#ffe596'), 0.6, 0.2, 1.2, { y: 14 }),
    {
      part: cover,
      moves: {
        idle: {
          y: keysBy('out', 0, 0, 0.5, 64),
          angle: keysBy('out', 0, 0, 0.6, 28),
          scaleX: keys(0, 0.8, 0.1, 1.1, 0.25, 1),
        },
      },
      fades: { idle: keysBy('linear', 0, 1, 0.35, 1, 0.7, 0) },
    },
    ...thrown('idle', {
      parts: [glint, star('#ffd24f')],
      count: 8,
      seconds: 0.8,
      reach: 58,
      y: 18,
      start: 0.06,
    }),
  ]);
};

/** Notes that jump from the drum. */
export const notes = (): Rig =>
  thing([80, 100], { idle: 0.9 }, [
    opening('idle', ring('#ffc2cf', 0.5), 0.45, 0.2, 0.8),
    ...[-26, 4, 30].map(
      (x, index): Layer => ({
        part: note,
        moves: {
          idle: {
            x: keysBy('out', 0, 0, 0.9, x),
            y: keysBy('out', 0, 4, 0.9, 62 + index * 10),
            angle: wave(0.9, 16, { late: index * 0.3 }),
            ...scaled(keysBy('out', 0, 0.3, 0.25, 1.1, 0.9, 0.9)),
          },
        },
        fades: { idle: keysBy('linear', 0, 0, 0.08, 1, 0.55, 1, 0.9, 0) },
      }),
    ),
  ]);
