/*
 * Draws the small parts of the interface: bars, switches, dots, fields, lights and shadows. Small
 * functions return a picture with its drawing and, where it may be stretched, the borders that
 * keep their shape; the table at the end calls them with sizes and colours and gives the results
 * their names. Depth comes from stacking: a darker shape first, then a slightly shorter or smaller
 * one over it, so that a rim stays visible. The functions are constants, so they have to stand
 * above the table that calls them.
 */
import { box, circle, oval, star } from '#content/pictures/draw/paths';
import { plate } from '#content/pictures/draw/plate';
import { around, down, drawing, group, round, shape } from '#content/pictures/draw/svg';
import { spruce as tree } from '#content/pictures/draw/textures';
import { palette, type Ramp } from '#content/pictures/palette';
import { emoji, type PictureList, type PictureSource } from '#content/pictures/source';

const { leaf, honey, tomato, sky, berry, oat, stone, wood, spruce, cream } = palette;

/** A groove with a coloured filling that lies in it with 4 units of room. */
const track = (height: number): PictureSource => {
  // The ends are half circles. For a height of 32 this is 16, in a picture of 64 by 32.
  const r = height / 2;
  // The brown shape is 2 units shorter than the pale one under it, which leaves a light lip along
  // the lower edge. Top and bottom borders are r - 1 so that 2 units remain between them to
  // stretch; with r nothing would be left.
  return {
    svg: drawing(
      height * 2,
      height,
      shape(box(0, 0, height * 2, height, r), { fill: '#ffffff', opacity: 0.55 }),
      shape(box(0, 0, height * 2, height - 2, r), { fill: '#5c3115' }),
      shape(box(3, 3, height * 2 - 6, height - 8, r - 3), {
        fill: down('#7d4a26', [0.35, '#94602f'], [1, '#94602f']),
      }),
    ),
    border: [r, r - 1, r, r - 1],
    scale: 2,
  };
};

/**
 * Sizes follow from the height. At 22 the bright face is 18.92 high and leaves about 3 units of
 * the deep colour below; the gloss runs from 6.6 to 37.4 of 44, so it is centred. The borders of
 * 11 and 10 leave a middle of 22 by 2.
 */
const filling = (height: number, ramp: Ramp): PictureSource => ({
  svg: drawing(
    height * 2,
    height,
    shape(box(0, 0, height * 2, height, height / 2), { fill: ramp.deep }),
    shape(box(0, 0, height * 2, height * 0.86, height / 2), { fill: down(ramp.light, ramp.base) }),
    shape(box(height * 0.3, height * 0.14, height * 1.4, height * 0.28, height * 0.14), {
      fill: '#ffffff',
      opacity: 0.55,
    }),
  ),
  border: [height / 2, height / 2 - 1, height / 2, height / 2 - 1],
  scale: 2,
});

/**
 * Gives bare shapes and no picture, so the caller has to wrap them in a drawing of the same size.
 * A white ring of 2.5 units surrounds the red: at 28 the radii are 14 and 11.5.
 */
const dot = (size: number): string =>
  [
    shape(circle(size / 2, size / 2, size / 2), { fill: '#ffffff' }),
    shape(circle(size / 2, size / 2, size / 2 - 2.5), { fill: down(tomato.light, tomato.base) }),
    shape(oval(size * 0.42, size * 0.32, size * 0.16, size * 0.09), { fill: '#ffffff', opacity: 0.8 }),
  ].join('');

/** A red pill for counts; as small as it can be it is a circle. */
const badge = (): PictureSource => ({
  svg: drawing(
    40,
    36,
    shape(box(0, 0, 40, 36, 18), { fill: '#ffffff' }),
    shape(box(2.5, 2.5, 35, 31, 15.5), { fill: tomato.deep }),
    shape(box(2.5, 2.5, 35, 28.5, 14.5), { fill: down(tomato.light, [0.6, tomato.base], [1, tomato.base]) }),
  ),
  border: [18, 17, 18, 17],
  scale: 2,
});

const toggle = (on: boolean): PictureSource => {
  const ramp = on ? leaf : stone;
  // The knob covers 54 to 102 when on and 2 to 50 when off, 2 units from the nearer end of 104
  // both times. Without a border the picture has one fixed shape, which the round knob needs.
  return {
    svg: drawing(
      104,
      52,
      shape(box(0, 0, 104, 52, 26), { fill: ramp.edge }),
      shape(box(3.5, 3.5, 97, 45, 22.5), { fill: down(ramp.deep, [0.3, ramp.base], [1, ramp.light]) }),
      plate(on ? 54 : 2, 1, 48, 49, oat, { radius: 24, outline: 3, rim: 4 }),
    ),
    scale: 2,
  };
};

/**
 * The box fills only 48 of the 52 units because the tick reaches beyond it: its tip at 44 plus
 * half the stroke of 13 comes to 50.5. Both states share the same canvas, so changing from one to
 * the other doesn't move the box.
 */
const check = (on: boolean): PictureSource => ({
  svg: drawing(
    52,
    52,
    shape(box(0, 2, 48, 48, 14), { fill: wood.edge }),
    shape(box(3.5, 5.5, 41, 41, 11), { fill: down('#ecd0a0', [0.25, cream.shine], [1, cream.shine]) }),
    on
      ? shape('M11 26L21 37L44 9', { stroke: leaf.edge, width: 13 }) +
          shape('M11 26L21 37L44 9', { stroke: down(leaf.light, leaf.base), width: 7.5 })
      : '',
  ),
  scale: 2,
});

const rating = (size: number): PictureSource => {
  // The 3 units kept free take up the outer half of the 5 wide stroke. A size of 56 gives a middle
  // of 28 and a radius of 25.
  const [middle, r] = [size / 2, size / 2 - 3];
  // The two lower stars sit 1.5 units further down than the face, so the dark edge is thicker
  // below and the star looks raised.
  return {
    svg: drawing(
      size,
      size,
      shape(star(middle, middle + 1.5, r), { fill: honey.edge, stroke: honey.edge, width: 5 }),
      shape(star(middle, middle + 1.5, r - 1.5), { fill: honey.deep }),
      shape(star(middle, middle, r - 3), { fill: down(honey.light, honey.base) }),
      shape(star(middle - size * 0.03, middle - size * 0.04, r * 0.5), { fill: honey.shine, opacity: 0.75 }),
      shape(oval(middle - size * 0.13, middle - size * 0.14, size * 0.06, size * 0.04), { fill: '#ffffff' }),
    ),
    scale: 2,
  };
};

/** Where the head-up display counts money: dark, so that white figures stand out over any map. */
const counter = (): PictureSource => ({
  svg: drawing(
    88,
    44,
    shape(box(0, 0, 88, 44, 22), { fill: '#ffe3b0', opacity: 0.9 }),
    shape(box(2.5, 2.5, 83, 39, 19.5), { fill: '#4b2711' }),
    shape(box(2.5, 5.5, 83, 36, 18), { fill: down('#6a3c1e', [0.5, '#7b4826'], [1, '#7b4826']) }),
  ),
  border: [24, 21, 24, 21],
  scale: 2,
});

/**
 * The line ends at 61.5 of 64 and leaves a white lip of 2.5 units below it. The lower border is 24
 * instead of 22, which keeps this lip and the round corners out of the stretched part.
 */
const input = (): PictureSource => ({
  svg: drawing(
    64,
    64,
    shape(box(0, 0, 64, 64, 18), { fill: '#ffffff' }),
    shape(box(0, 0, 64, 61.5, 18), { fill: '#b98a52' }),
    shape(box(2.5, 2.5, 59, 56.5, 15.5), { fill: down('#f0dcb9', [0.16, '#fffdf7'], [1, '#fffdf7']) }),
  ),
  border: [22, 22, 22, 24],
  scale: 2,
});

/**
 * Both states have a ring of 3 units (11 - 8 and 9 - 6) and the same canvas of 24, so a dot grows
 * in place when it is chosen.
 */
const pageDot = (on: boolean): PictureSource => ({
  svg: drawing(
    24,
    24,
    shape(circle(12, 12, on ? 11 : 9), { fill: wood.edge }),
    shape(circle(12, 12, on ? 8 : 6), { fill: on ? down(honey.light, honey.base) : '#d9b68a' }),
  ),
  scale: 2,
});

/** Eight drops around a circle, the brightest in front. */
const spinner = (): PictureSource => ({
  svg: drawing(
    112,
    112,
    ...Array.from({ length: 8 }, (_, i) => {
      // Runs from 0.125 for the first drop to exactly 1 for the last, which is why the comparison
      // with 1 below is reliable and picks a single drop.
      const share = (i + 1) / 8;
      // From 6.75 up to 12. With the rim of 2.5 the last drop ends 40 + 12 + 2.5 = 54.5 units from
      // the middle, just inside the 56 available.
      const size = 6 + share * 6;
      // The circle is drawn straight above the origin and the turn carries it round, 45 degrees
      // for each step. Opacity climbs with the share too, from about 0.34 to 1.
      return group(
        { x: 56, y: 56, turn: i * 45 },
        shape(circle(0, -40, size + 2.5), { fill: spruce.edge, opacity: 0.25 + share * 0.75 }),
        shape(circle(0, -40, size), {
          fill: share === 1 ? honey.light : leaf.light,
          opacity: 0.25 + share * 0.75,
        }),
      );
    }),
  ),
  scale: 2,
});

/** Beams that turn slowly behind a reward. */
const rays = (): PictureSource => ({
  svg: drawing(
    480,
    480,
    ...Array.from({ length: 12 }, (_, i) =>
      group(
        { x: 240, y: 240, turn: i * 30 },
        shape('M0 0L-38 -236Q0 -244 38 -236Z', {
          fill: around(
            236,
            [0, '#fff6c9', 0.95],
            [0.5, '#ffe07a', 0.4],
            [0.85, '#ffd24d', 0.06],
            [1, '#ffd24d', 0],
          ),
        }),
      ),
    ),
  ),
});

/**
 * Six stops, a fifth of the radius apart, let the light fall quickly at first and then gently. It
 * has to end at 0, since the circle touches the picture's edges and would otherwise show a rim.
 */
const glow = (): PictureSource => ({
  svg: drawing(
    128,
    128,
    shape(circle(64, 64, 64), {
      fill: round(
        0.5,
        0.5,
        0.5,
        ...[1, 0.78, 0.44, 0.18, 0.05, 0].map((light, i): [number, string, number] => [
          i / 5,
          '#ffffff',
          light,
        ]),
      ),
    }),
  ),
  scale: 2,
});

/**
 * A radius of 31 leaves one unit free between the tips and the edge of the picture.
 */
const spark = (): PictureSource => ({
  svg: drawing(64, 64, shape(star(32, 32, 31, 0.18, 4, 0.04), { fill: '#ffffff' })),
  scale: 2,
});

/** The shadow that a thing throws on the ground. */
const blob = (width: number, height: number): PictureSource => ({
  svg: drawing(
    width,
    height,
    shape(oval(width / 2, height / 2, width / 2, height / 2), {
      fill: round(0.5, 0.5, 0.5, [0, '#2b1408', 0.5], [0.55, '#2b1408', 0.36], [1, '#2b1408', 0]),
    }),
  ),
});

/**
 * The size must exceed twice the radius, or no middle is left to stretch: 16 and 40 leave 8 units.
 * With radius 0 the borders are 0 as well and the whole square stretches.
 */
const white = (radius: number, size: number): PictureSource => ({
  svg: drawing(size, size, shape(box(0, 0, size, size, radius), { fill: '#ffffff' })),
  scale: 2,
  border: [radius, radius, radius, radius],
});

/** Small spruces in rows. */
const grove = (): PictureSource => {
  // Base and deep get one and the same colour, which takes the contrast between them out of the
  // trees. The overrides have to follow the spread, or cream's own values would win.
  const faint: Ramp = { ...cream, base: '#f7dfb5', deep: '#f7dfb5' };
  // The second tree is half a tile further both ways, 48 of 96, so rows are staggered when the
  // tile repeats.
  return {
    svg: drawing(
      96,
      96,
      shape(box(0, 0, 96, 96, 0), { fill: cream.light }),
      group({ x: 24, y: 42 }, tree(34, faint, { plain: true, tiers: 3 })),
      group({ x: 72, y: 90 }, tree(34, faint, { plain: true, tiers: 3 })),
    ),
    scale: 2,
  };
};

/**
 * The five fillings share the height 22, so one can replace another in the same groove of 32.
 */
export const marks: PictureList = {
  /** Beside what the player can change. */
  'theme/pencil': emoji('270f-fe0f', { size: 64 }),
  /** Shows more of what it stands beside. */
  'theme/magnifier': emoji('1f50d', { size: 64 }),
  /** Before what is announced. */
  'theme/horn': emoji('1f4e2', { size: 64 }),
  'theme/bar': track(32),
  'theme/bar_green': filling(22, leaf),
  'theme/bar_yellow': filling(22, honey),
  'theme/bar_red': filling(22, tomato),
  'theme/bar_blue': filling(22, sky),
  'theme/bar_purple': filling(22, berry),
  'theme/dot': { svg: drawing(28, 28, dot(28)), scale: 2 },
  'theme/badge': badge(),
  'theme/switch_on': toggle(true),
  'theme/switch_off': toggle(false),
  'theme/knob': {
    svg: drawing(48, 50, plate(0, 0, 48, 50, oat, { radius: 24, outline: 3, rim: 5 })),
    scale: 2,
  },
  'theme/check_on': check(true),
  'theme/check_off': check(false),
  'theme/star_on': rating(56),
  'theme/counter': counter(),
  'theme/input': input(),
  'theme/page_on': pageDot(true),
  'theme/page_off': pageDot(false),
  'theme/spinner': spinner(),
  'theme/rays': rays(),
  'theme/glow': glow(),
  'theme/spark': spark(),
  'theme/shadow': blob(128, 56),
  'theme/white': white(0, 8),
  'theme/white_round': white(16, 40),
  'theme/circle': { svg: drawing(64, 64, shape(circle(32, 32, 32), { fill: '#ffffff' })), scale: 2 },
  'theme/grove': grove(),
};
