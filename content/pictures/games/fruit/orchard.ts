/** The fruit of the fruit game's orchard, from the smallest to the largest. */
import { circle, oval, star } from '#content/pictures/draw/paths';
import { group, shape } from '#content/pictures/draw/svg';
import { ball, both, leaf, smile, spots, stalk } from './ball';

/**
 * The crown's six points reach 34 from its middle, its notches 20.4. The dark circle must follow
 * the star to show as the hollow in it.
 */
const blueberry = ball(['#a9c3ff', '#4f74e0', '#2c459f', '#182659'], {
  front: [
    shape(star(0, -62, 34, 0.6, 6), { fill: '#2c459f', stroke: '#182659', width: 5 }),
    shape(circle(0, -62, 11), { fill: '#182659' }),
  ],
  face: smile({ size: 1.25, wide: 74, isOnDark: true, y: 18 }),
});

/**
 * The turn keeps the leaf inside the drawing, which ends 100 from the middle: upright it would
 * reach y = -119, but at 70 degrees its tip lies near (48, -89).
 */
const cherry = ball(['#ff9aa6', '#d81f43', '#96102f', '#55081b'], {
  front: [stalk('#6f9a3a', -98), leaf('#8fd05a', '#3f8a2c', { x: 6, y: -74, scale: 0.8, turn: 70 })],
  face: smile({ size: 1.25, wide: 70, cheeks: '#ffb0a8', y: 16 }),
});

/**
 * The button at the top just touches the edge of the skin: 84 to its middle, 9 of radius and 2 of
 * stroke make 95.
 */
const lime = ball(['#eafc9c', '#b4dc34', '#7aa81a', '#47690e'], {
  skin: spots(
    '#f3ffc0',
    0.5,
    [-50, -50, 4],
    [10, -70, 4],
    [56, -46, 4],
    [76, 10, 4],
    [-76, 40, 4],
    [40, 70, 4],
    [-24, 76, 4],
  ),
  front: [shape(circle(0, -84, 9), { fill: '#6d8f2a', stroke: '#47690e', width: 4 })],
  face: smile({ size: 1.15, wide: 66 }),
});

/**
 * The crease starts at y = -98, outside the clip, so it seems to come over the rim.
 */
const plum = ball(['#e4b4ff', '#9a4fd0', '#622a92', '#37125a'], {
  skin: [shape('M2 -98Q-44 -30 -14 -28', { stroke: '#4f1f7a', width: 6, opacity: 0.6 })],
  front: [stalk('#8a5a34', -98)],
  face: smile({ size: 1.05, cheeks: '#ff9ac6' }),
});

/**
 * These pores are darker than the skin, unlike the pale ones of the lime, and fainter at 0.35. The
 * leaf follows the nub so that it lies over it.
 */
const lemon = ball(['#fffab8', '#ffe02e', '#e0ae0c', '#8f6a05'], {
  skin: spots(
    '#c99a08',
    0.35,
    [-56, -44, 4],
    [-16, -72, 4],
    [48, -58, 4],
    [76, -4, 4],
    [-78, 26, 4],
    [56, 62, 4],
    [-40, 70, 4],
  ),
  front: [
    shape('M-18 -82Q-8 -86 0 -98Q8 -86 18 -82Q0 -72 -18 -82Z', {
      fill: '#f2c412',
      stroke: '#8f6a05',
      width: 4,
    }),
    leaf('#8fd05a', '#3f8a2c', { x: 10, y: -84, scale: 0.7, turn: 82 }),
  ],
  face: smile(),
});

/**
 * The star keeps its default five tips; a waist of 0.5 puts the notches 8.5 from its middle and
 * the top tip at y = -97 before rounding.
 */
const orange = ball(['#ffd796', '#ff9a22', '#dd6a0a', '#8a3a04'], {
  skin: spots(
    '#c4560a',
    0.35,
    [-60, -40, 4],
    [-30, -70, 4],
    [36, -70, 4],
    [66, -36, 4],
    [80, 16, 4],
    [-80, 20, 4],
    [50, 66, 4],
    [-46, 68, 4],
    [0, 80, 4],
  ),
  front: [
    shape(star(0, -80, 17, 0.5), { fill: '#5f9a33', stroke: '#33611c', width: 4 }),
    leaf('#8fd05a', '#3f8a2c', { x: 8, y: -80, scale: 0.8, turn: 76 }),
  ],
  face: smile(),
});

/**
 * The blurred oval is the hollow around the stalk. It reaches up to y = -104, but as part of the
 * skin it is clipped, so the blur cannot spill over the outline. The specks come after it and stay
 * sharp.
 */
const apple = ball(['#ffb59a', '#f23a2c', '#b81a22', '#6b0c14'], {
  skin: [
    shape(oval(0, -86, 46, 18), { fill: '#8f1018', opacity: 0.5, blur: 3 }),
    ...spots(
      '#ffe2a8',
      0.7,
      [58, -44, 3],
      [72, -10, 3],
      [38, -58, 3],
      [70, 36, 3],
      [-44, 70, 3],
      [40, 72, 3],
    ),
  ],
  front: [stalk('#7a4a28', -99), leaf('#8fd05a', '#3f8a2c', { x: 10, y: -72, scale: 0.85, turn: 66 })],
  face: smile({ cheeks: '#ffb0a0' }),
});

/**
 * The leaves are placed one by one instead of with `both`, because the left one has a lighter
 * green, which a mirror image could not have.
 */
const peach = ball(['#fff0dc', '#ffb79a', '#f27a86', '#a8404f'], {
  skin: [shape('M0 -100Q62 -40 30 -8', { stroke: '#d9566a', width: 6, opacity: 0.6 })],
  front: [
    leaf('#a4dc6a', '#3f8a2c', { x: -6, y: -74, scale: 0.85, turn: -66 }),
    leaf('#8fd05a', '#3f8a2c', { x: 6, y: -74, scale: 0.85, turn: 66 }),
  ],
  face: smile({ cheeks: '#f2486a' }),
});

/**
 * The strand is drawn around its own middle, so `turn` spins it in place before x and y move it.
 * The turns below make each bow point roughly outwards, such as 180 at the bottom.
 */
const fibre = (x: number, y: number, turn: number): string =>
  group({ x, y, turn }, shape('M-12 0Q0 -6 12 0', { stroke: '#d9a46a', width: 4, opacity: 0.6 }));
const coconut = ball(['#c98f5e', '#8a5530', '#5c341a', '#331a0a'], {
  skin: [
    fibre(-56, -52, -40),
    fibre(-18, -76, -10),
    fibre(30, -74, 14),
    fibre(66, -44, 44),
    fibre(-80, 0, -80),
    fibre(82, 6, 84),
    fibre(-62, 56, -130),
    fibre(56, 62, 130),
    fibre(-6, 80, 180),
    fibre(-34, -34, -24),
    fibre(40, -34, 26),
  ],
  face: smile({ isOnDark: true, cheeks: '#ff9a7a' }),
});

/**
 * All lines of one half form a single path, so its opacity applies to them together and crossings
 * within that half do not look denser. Mirroring adds the other half, and the lines that start at
 * 6 and -6 cross near the top.
 */
const net = both(
  shape(
    'M6 -100Q60 -20 34 100M-6 -100Q110 -60 84 60M0 -58Q60 -50 96 -70M4 -20Q60 -10 104 -24M60 62Q84 58 96 48M0 78Q40 82 70 70',
    {
      stroke: '#fbffe0',
      width: 5,
      opacity: 0.75,
    },
  ),
);
/**
 * `net` is already a list of two parts, as `skin` expects. The face is left to the default smile.
 */
const melon = ball(['#f2f8c4', '#bcd97e', '#8fb656', '#54752c'], {
  skin: net,
  front: [shape('M-22 -90Q0 -80 22 -90M0 -84V-98', { stroke: '#6b8a3a', width: 10 })],
});

/**
 * Every x is a share of the argument, so one outline gives narrow and wide stripes. For 92 the
 * outer edge passes 73.6 at y = -30 and the inner one 55.2 at y = 0.
 */
const stripe = (x: number): string =>
  shape(
    `M${x / 6} -100Q${x * 0.86} -60 ${x * 0.8} -30Q${x * 1.02} -8 ${x * 0.86} 20Q${x * 0.96} 56 ${x / 5} 102Q${x * 0.62} 40 ${x * 0.6} 0Q${x * 0.66} -50 ${x / 6} -100Z`,
    { fill: '#1f6b34', opacity: 0.9 },
  );
/**
 * The stripe of 150 has its inner edge at 90 and its outer one well past the clip at 95, so only a
 * thin band shows along the rim. The small wedge fills the top between the mirrored stripes.
 */
const watermelon = ball(['#c0ee8a', '#6cc04a', '#3f9238', '#1d5426'], {
  skin: [...both(stripe(92)), ...both(stripe(150)), shape('M-9 -100Q0 -60 9 -100Z', { fill: '#1f6b34' })],
  front: [shape('M0 -84Q-4 -96 10 -99Q26 -98 20 -84', { stroke: '#5f8a2f', width: 8 })],
  face: smile({ cheeks: '#ff8f86' }),
});

/**
 * Position decides size and number here too, from 54 for the blueberry to 356 for the watermelon.
 * `fruitPictures` lists this land second, which pairs it with the second land name and scene.
 */
export const orchard = [
  blueberry,
  cherry,
  lime,
  plum,
  lemon,
  orange,
  apple,
  peach,
  coconut,
  melon,
  watermelon,
];
