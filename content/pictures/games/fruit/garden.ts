/** The vegetables of the fruit game, from the smallest to the largest. */
import { box, circle } from '#content/pictures/draw/paths';
import { group, shape } from '#content/pictures/draw/svg';
import { ball, both, leaf, smile, spots, stalk, tuft } from './ball';

/**
 * The band's lower corners lie outside the ball; `ball` clips the skin to a radius of 95, so the
 * band ends cleanly at the edge. Two tuft leaves turn by -29 and 29 degrees.
 */
const pea = ball(['#e2f9a0', '#a3dd4e', '#6cb52c', '#3f7a1c'], {
  skin: [shape('M-90 34Q0 74 90 34V100H-90Z', { fill: '#7cc236', opacity: 0.5 })],
  front: tuft('#c4f07c', '#4f9a2b', 2, 0.75),
  face: smile({ size: 1.25, wide: 70 }),
});

/**
 * With three leaves the tuft turns them by -58, 0 and 58 degrees. The pale lower part starts at x
 * = -100, beyond the clip, so its wavy top runs from edge to edge.
 */
const radish = ball(['#ffb3cf', '#f2578f', '#c92f69', '#84204a'], {
  skin: [shape('M-100 50Q-50 34 -20 54Q0 70 20 54Q50 34 100 50V100H-100Z', { fill: '#fff3f5' })],
  front: tuft('#9be06a', '#3f8a2c', 3, 0.85),
  face: smile({ size: 1.2, wide: 68, cheeks: '#ffffff', y: 8 }),
});

/**
 * Only the right-hand lines are written out; `both` adds their mirror images. The neck belongs in
 * `front` because it covers the upper ends of the lines and reaches y = -96, one unit past where
 * the skin is clipped.
 */
const garlic = ball(['#ffffff', '#fbf1e6', '#dcc7c4', '#9a7a80'], {
  skin: [
    ...both(shape('M6 -84Q84 -30 62 96', { stroke: '#cda9b8', width: 6, opacity: 0.8 })),
    ...both(shape('M4 -84Q124 -44 100 40', { stroke: '#cda9b8', width: 5, opacity: 0.7 })),
  ],
  front: [
    shape('M-16 -66Q-8 -78 -9 -96H9Q8 -78 16 -66Q0 -56 -16 -66Z', {
      fill: '#e9d5b8',
      stroke: '#9a7a80',
      width: 4,
    }),
  ],
  face: smile({ size: 1.15, wide: 64 }),
});

/**
 * Each triple is x, y and radius. The two short creases share one path and thus one stroke and
 * opacity.
 */
const potato = ball(['#f8dcae', '#d9a866', '#ac7539', '#6d4420'], {
  skin: [
    ...spots(
      '#8f5c2a',
      0.55,
      [-58, -34, 7],
      [30, -62, 6],
      [66, -14, 8],
      [-70, 44, 6],
      [44, 66, 7],
      [-16, 74, 5],
    ),
    shape('M-26 -58Q-18 -64 -10 -58M52 30Q60 24 68 30', { stroke: '#8f5c2a', width: 5, opacity: 0.5 }),
  ],
  face: smile({ size: 1.05 }),
});

/**
 * The veins start at y = -96 and run on to 100 or out to x = 98, past the clip at 95, so no round
 * stroke end shows at the rim.
 */
const onion = ball(['#ecb6f2', '#b45cc4', '#7d3390', '#4d1d5c'], {
  skin: [
    ...both(shape('M4 -96Q84 -30 60 100', { stroke: '#f3cdf7', width: 6, opacity: 0.65 })),
    ...both(shape('M4 -96Q130 -50 98 60', { stroke: '#f3cdf7', width: 5, opacity: 0.55 })),
  ],
  front: [
    shape('M-14 -70Q-4 -80 -10 -98L0 -90L10 -99Q4 -80 14 -70Q0 -62 -14 -70Z', {
      fill: '#e2b06a',
      stroke: '#5c2f50',
      width: 4,
    }),
  ],
  face: smile(),
});

/**
 * Columns are 26 apart and kernels 23 wide, rows 28 apart and kernels 25 high, which leaves gaps
 * of 3 both ways. Odd rows shift by 13, half a column, and the eighth kernel runs past the right
 * edge to be clipped there.
 */
const kernels = Array.from({ length: 7 }, (_, row) =>
  Array.from({ length: 8 }, (_, column) =>
    shape(box(-104 + column * 26 + (row % 2) * 13, -98 + row * 28, 23, 25, 9), {
      fill: '#ffe36b',
      opacity: 0.85,
    }),
  ).join(''),
);
/**
 * Husk and rib are joined before mirroring so that they stay together. They are painted over the
 * face, so it moves up to -6: at the default 12 the cheeks would reach under the husks.
 */
const corn = ball(['#ffe98a', '#f2b21f', '#cf8610', '#85510a'], {
  skin: kernels,
  front: both(
    shape('M-97 -18Q-98 70 -14 98Q-40 62 -58 22Q-72 -8 -97 -18Z', {
      fill: '#8fd05a',
      stroke: '#44842a',
      width: 5,
    }) + shape('M-84 6Q-68 60 -36 84', { stroke: '#44842a', width: 3, opacity: 0.5 }),
  ),
  face: smile({ y: -6 }),
});

/**
 * The leaves fan out from one point, and the stalk comes last to cover where they meet. The
 * upright leaf is 56 * 0.62 = 34.7 long and ends at y = -98.7, just within the drawing's top at
 * -100.
 */
const tomato = ball(['#ffab91', '#f0452f', '#bf2420', '#741313'], {
  front: [
    ...[-100, -52, 0, 52, 100].map((turn) => leaf('#7ccb4c', '#357a26', { y: -64, scale: 0.62, turn })),
    stalk('#4f9a33', -94),
  ],
  face: smile({ cheeks: '#ffb199' }),
});

/**
 * The highlight sits up and to the left to match the ball's light: for r = 32 it is 8 left, 9.6 up
 * and 16 in radius.
 */
const floret = (x: number, y: number, r: number): string =>
  shape(circle(x, y, r), { fill: '#58b04a', stroke: '#2f7a32', width: 4 }) +
  shape(circle(x - r * 0.25, y - r * 0.3, r * 0.5), { fill: '#8cd66c', opacity: 0.7 });
/**
 * The stem is appended after the florets so that it covers their lower edges. The face is lower,
 * narrower and smaller than the default to fit on the stem. Each row needs exactly x, y and r, as
 * the `!` marks hide a missing number from the compiler.
 */
const broccoli = ball(['#8bd06a', '#3f9a42', '#246b33', '#16452a'], {
  skin: [
    [-74, -30, 32],
    [-42, -66, 32],
    [4, -78, 32],
    [48, -60, 32],
    [78, -24, 30],
    [-84, 16, 24],
    [84, 20, 24],
    [-20, -44, 30],
    [26, -42, 30],
  ]
    .map(([x, y, r]) => floret(x!, y!, r!))
    .concat(
      shape('M-52 -8Q0 -30 52 -8Q64 30 40 60Q36 84 44 104H-44Q-36 84 -40 60Q-64 30 -52 -8Z', {
        fill: '#cdeea0',
        stroke: '#2f7a32',
        width: 4,
      }),
    ),
  face: smile({ y: 22, wide: 50, size: 0.92 }),
});

/**
 * On this dark skin `isOnDark` lays white ovals under the dark eyes and turns the mouth white.
 */
const eggplant = ball(['#a58cf0', '#5b3fb0', '#3a2480', '#1f1250'], {
  front: [
    shape(
      'M-52 -62Q-60 -86 -14 -92L-6 -99H12L16 -92Q62 -84 54 -60Q40 -66 30 -46Q16 -62 0 -42Q-16 -62 -30 -46Q-38 -64 -52 -62Z',
      {
        fill: '#7fc456',
        stroke: '#33702a',
        width: 5,
      },
    ),
  ],
  face: smile({ isOnDark: true, cheeks: '#ff8fc0' }),
});

/**
 * The outer sides of the leaves run at 100 or beyond, so the clip at 95 removes their outlines and
 * only the wavy inner edges show a stroke. Without a `face`, `ball` adds the default smile.
 */
const cabbage = ball(['#fbffe6', '#e0f2ac', '#a9cf6c', '#5f8a34'], {
  skin: [
    shape('M-100 -30Q-60 -70 -34 -40Q-10 -90 30 -60Q60 -84 100 -34V-110H-100Z', {
      fill: '#a9d668',
      stroke: '#6b9c3a',
      width: 5,
    }),
    shape('M-100 20Q-84 30 -80 54Q-56 60 -50 84Q-30 84 -20 104H-104Z', {
      fill: '#b4dc74',
      stroke: '#6b9c3a',
      width: 5,
    }),
    shape('M100 20Q84 30 80 54Q56 60 50 84Q30 84 20 104H104Z', {
      fill: '#b4dc74',
      stroke: '#6b9c3a',
      width: 5,
    }),
    shape('M0 -100V-62M-70 -86L-58 -60M66 -88L56 -64M-86 84L-70 66M86 84L70 66', {
      stroke: '#f4fbd0',
      width: 5,
      opacity: 0.9,
    }),
  ],
});

/**
 * The ends lie at a fifth of `x`, so ribs draw together at top and bottom. For 94 they stand at
 * 18.8, and the curve bulges to 56.4 halfway down.
 */
const rib = (x: number): string =>
  shape(`M${x / 5} -98Q${x} 0 ${x / 5} 100`, { stroke: '#b8500c', width: 6, opacity: 0.6 });
const pumpkin = ball(['#ffd08a', '#f98f26', '#d2600e', '#7f3407'], {
  skin: [...both(rib(94)), ...both(rib(170))],
  front: [
    shape('M-14 -66Q-8 -84 -16 -97L6 -99Q10 -84 16 -66Q0 -58 -14 -66Z', {
      fill: '#8cbf4e',
      stroke: '#45701f',
      width: 5,
    }),
    group({ x: 12, y: -72 }, leaf('#7ccb4c', '#357a26', { scale: 0.85, turn: 78 })),
  ],
});

/**
 * The order is the contract with `fruitPictures`: the index gives both the number in the name and
 * the size, from 54 for the pea to 356 for the pumpkin. There are eleven sizes, so a twelfth entry
 * would have none.
 */
export const garden = [
  pea,
  radish,
  garlic,
  potato,
  onion,
  corn,
  tomato,
  broccoli,
  eggplant,
  cabbage,
  pumpkin,
];
