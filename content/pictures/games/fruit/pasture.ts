/** Who lives on the fruit game's pasture, from the smallest to the largest. */
import { circle, oval } from '#content/pictures/draw/paths';
import { group, shape } from '#content/pictures/draw/svg';
import { ball, both, smile, spots } from './ball';

/**
 * The seven spots are handed over as triples of two coordinates and a size. The coordinates run
 * both below and above zero because the point 0, 0 is the middle of the animal, as in the other
 * drawings here: negative x is left of it and negative y is above it.
 */
const egg = ball(['#ffffff', '#fff1dc', '#e6c9a6', '#a67c52'], {
  skin: spots(
    '#e2955e',
    0.55,
    [-56, -46, 9],
    [-14, -74, 7],
    [44, -60, 10],
    [74, 4, 7],
    [-76, 34, 7],
    [48, 70, 9],
    [-34, 74, 7],
  ),
  face: smile({ size: 1.25, wide: 70 }),
});

/**
 * Width and height both follow from half, so one number resizes the whole beak. For the chick, y
 * 26 and half 19 put the corners at -19 and 19 on height 26 and the tip at 45, while the upper
 * edge bulges up to 18.4, half the way to its control point at 10.8. The default colours are
 * orange; the duck brings its own.
 */
const beak = (y: number, half = 16, light = '#ffa62e', deep = '#b9560c'): string =>
  shape(
    `M${-half} ${y}Q0 ${y - half * 0.8} ${half} ${y}Q${half * 0.6} ${y + half} 0 ${y + half}Q${-half * 0.6} ${y + half} ${-half} ${y}Z`,
    {
      fill: light,
      stroke: deep,
      width: 5,
    },
  );

/**
 * The beak takes the place of a mouth, hence mouth: false. The three strokes above it are one
 * path, so they share colour and width.
 */
const chick = ball(['#fffbc0', '#ffe13e', '#f0b414', '#9c6c06'], {
  front: [
    shape('M-4 -80Q-22 -84 -20 -98M0 -80V-99M4 -80Q22 -84 20 -98', { stroke: '#9c6c06', width: 7 }),
    beak(26, 19),
  ],
  face: smile({ size: 1.25, wide: 78, y: 8, mouth: false }),
});

/**
 * Gives two discs in one string, the inner one second so that it is painted over the outer one.
 * The inner disc has 0.58 of the radius and sits a little nearer the middle and lower: for the
 * mouse, 62, -62, 30 leads to 61, -60, 17.4. As one string, the ear can go through both as a
 * single piece.
 */
const ear = (x: number, y: number, r: number, outer: string, inner: string, edge: string): string =>
  shape(circle(x, y, r), { fill: outer, stroke: edge, width: 5 }) +
  shape(circle(x - 1, y + 2, r * 0.58), { fill: inner });

/**
 * Ears and whiskers are drawn once, at positive x, and both returns a list that has to be spread
 * into front. The nose ends at y 36 and the mouth begins at 38, so moving one means moving the
 * other.
 */
const mouse = ball(['#dfe6f2', '#a9b6cc', '#78869f', '#414c63'], {
  front: [
    ...both(ear(62, -62, 30, '#b4c0d4', '#ffb8c6', '#414c63')),
    shape(oval(0, 28, 10, 8), { fill: '#ff7a96' }),
    ...both(shape('M34 34L74 26M34 42L72 50', { stroke: '#5c6880', width: 4 })),
  ],
  face: smile({ size: 1.1, wide: 64, y: 6, mouth: 'M-12 38Q-6 46 0 38Q6 46 12 38' }),
});

/**
 * Each ear is drawn upright around its own origin and then turned and moved by the group, so its
 * numbers are not those of the body. The pink oval comes second because it lies on the white one.
 */
const rabbit = ball(['#ffffff', '#fdf6f6', '#e2cdd6', '#9c7787'], {
  front: [
    ...both(
      group(
        { x: 30, y: -52, turn: 16 },
        shape(oval(0, -14, 17, 34), { fill: '#ffffff', stroke: '#9c7787', width: 5 }),
        shape(oval(0, -12, 8, 24), { fill: '#ffb3c6' }),
      ),
    ),
    shape('M-8 26Q0 20 8 26Q4 34 0 34Q-4 34 -8 26Z', { fill: '#ff7a96' }),
  ],
  face: smile({ y: 14, mouth: 'M-12 40Q-6 48 0 38Q6 48 12 40' }),
});

/**
 * Outer and inner ear are joined with + inside a single both, which keeps each inner ear directly
 * above its own outer one. The mouth meets in the middle at y 36, just under the nose that ends at
 * 34.
 */
const cat = ball(['#ffdda6', '#f9a340', '#d2711a', '#7d3b08'], {
  front: [
    ...both(
      shape('M38 -74Q66 -104 78 -96Q90 -70 82 -42Q64 -64 38 -74Z', {
        fill: '#f9a340',
        stroke: '#7d3b08',
        width: 5,
      }) + shape('M56 -74Q70 -88 74 -82Q79 -70 76 -58Q68 -68 56 -74Z', { fill: '#ffc0b0' }),
    ),
    shape('M0 -90V-58M-20 -86V-64M20 -86V-64', { stroke: '#b5570f', width: 9 }),
    ...both(shape('M52 30L92 22M52 42L90 48', { stroke: '#7d3b08', width: 4 })),
    shape('M-8 26Q0 20 8 26Q4 34 0 34Q-4 34 -8 26Z', { fill: '#e0506a' }),
  ],
  face: smile({ y: 10, wide: 70, mouth: 'M-16 38Q-8 48 0 36Q8 48 16 38' }),
});

/**
 * The white ring hides the seam between the green head and the brown breast. Its curve runs 6
 * above the brown edge, 73 against 79 in the middle, and a stroke of 13 reaches 6.5 to either
 * side. A thinner ring would uncover the edge.
 */
const duck = ball(['#8fe8b4', '#2fa56c', '#17704a', '#0a3d2a'], {
  skin: [
    shape('M-110 62Q0 96 110 62V110H-110Z', { fill: '#a8764a' }),
    shape('M-110 56Q0 90 110 56', { stroke: '#ffffff', width: 13 }),
  ],
  front: [beak(28, 30, '#ffd23e', '#a86a08')],
  face: smile({ y: 0, wide: 78, mouth: false, isOnDark: true, cheeks: '#ffb08a' }),
});

/**
 * The nostrils must come after the snout, or it would cover them. With the snout in that place,
 * the face goes without a mouth.
 */
const pig = ball(['#ffe0e4', '#ffa6b8', '#ec7690', '#9c3a55'], {
  front: [
    ...both(
      shape('M34 -72Q56 -104 84 -92Q90 -64 72 -44Q58 -62 34 -72Z', {
        fill: '#ff8fa6',
        stroke: '#9c3a55',
        width: 5,
      }),
    ),
    shape(oval(0, 34, 30, 22), { fill: '#ff8fa6', stroke: '#b94f6c', width: 5 }),
    ...both(shape(oval(10, 34, 5, 8), { fill: '#9c3a55' })),
  ],
  face: smile({ y: 2, wide: 84, mouth: false, cheeks: '#ff5f7f' }),
});

/**
 * Blaze and muzzle belong to the skin, nose and tongue to the front. From top to bottom the parts
 * follow closely: the nose ends at y 41, the mouth meets at 44 and the tongue hangs from about 54
 * to 75.
 */
const dog = ball(['#fff4d8', '#f2cf94', '#cf9c58', '#7a5020'], {
  skin: [
    shape('M-12 -110Q-30 -40 0 -30Q30 -40 12 -110Z', { fill: '#fffaf0' }),
    shape(oval(0, 50, 46, 38), { fill: '#fffaf0' }),
  ],
  front: [
    ...both(
      shape('M46 -76Q96 -84 97 -30Q96 24 74 20Q58 -20 46 -76Z', {
        fill: '#a8682e',
        stroke: '#5c3410',
        width: 5,
      }),
    ),
    shape('M-14 26Q0 18 14 26Q10 40 0 41Q-10 40 -14 26Z', { fill: '#3b2418' }),
    shape('M-9 56Q0 52 9 56Q10 74 0 76Q-10 74 -9 56Z', { fill: '#ff7a8a', stroke: '#b9485c', width: 3 }),
  ],
  face: smile({ y: 4, wide: 68, mouth: 'M-20 46Q-10 58 0 44Q10 58 20 46' }),
});

/**
 * Thirteen curls stand on a ring of radius 76. Neighbours are about 36 apart and each is 54
 * across, so they overlap and leave no gap; far fewer or smaller curls would.
 */
const curls = Array.from({ length: 13 }, (_, index) => {
  // Turns the share of the circle into radians. Sine for x and minus cosine for y start the ring
  // at the top, 0, -76, and go clockwise: index 1 lies at 27.7 degrees, about 35, -67.
  const angle = ((index * 360) / 13 / 180) * Math.PI;
  const [x, y] = [Math.sin(angle) * 76, -Math.cos(angle) * 76];
  return shape(circle(x, y, 27), { fill: '#fffdf6', stroke: '#cdbfae', width: 5 });
});
/**
 * The plain disc of radius 74 follows the curls and hides their inner parts, so only the outer 29
 * of their reach to 103 stays in view. The face is one string, unlike the lists for skin and
 * front, and is therefore joined with +: dark head, woollen fringe, then the smile on top, told
 * that it is on dark.
 */
const sheep = ball(['#ffffff', '#f7f0e4', '#dccfbc', '#8d7c66'], {
  skin: [...curls, shape(circle(0, 0, 74), { fill: '#fffdf6' })],
  front: [
    ...both(
      group(
        { x: 62, y: 0, turn: 20 },
        shape(oval(0, 0, 22, 11), { fill: '#5c4a44', stroke: '#33261f', width: 4 }),
      ),
    ),
  ],
  face:
    shape('M-46 -18Q-40 -44 0 -44Q40 -44 46 -18Q52 40 26 60Q0 72 -26 60Q-52 40 -46 -18Z', {
      fill: '#6d5850',
      stroke: '#33261f',
      width: 5,
    }) +
    shape('M-40 -30Q-30 -62 0 -52Q30 -62 40 -30Q20 -40 0 -28Q-20 -40 -40 -30Z', { fill: '#fffdf6' }) +
    smile({ y: 8, wide: 46, size: 0.9, isOnDark: true }),
});

/**
 * The forelock comes after the ears and may lie over their roots. Nostrils at y 56 and the mouth
 * from 78 both fall on the pale muzzle, whose top is at 22; they have to move along with it.
 */
const horse = ball(['#d99a6c', '#9a5530', '#6a3418', '#35170a'], {
  skin: [
    shape(oval(0, 74, 66, 52), { fill: '#e9c09a' }),
    shape('M-10 -30L0 14L10 -30Q0 -44 -10 -30Z', { fill: '#fff6ea' }),
  ],
  front: [
    ...both(shape('M40 -74Q54 -106 76 -92Q80 -66 66 -52Z', { fill: '#9a5530', stroke: '#35170a', width: 5 })),
    shape(
      'M-38 -66Q-34 -100 6 -99Q40 -96 40 -62Q28 -74 20 -40Q10 -62 -2 -36Q-10 -60 -24 -44Q-26 -60 -38 -66Z',
      {
        fill: '#3f2416',
        stroke: '#241006',
        width: 4,
      },
    ),
    ...both(shape(oval(20, 56, 6, 8), { fill: '#6a3418' })),
  ],
  face: smile({ y: 2, wide: 88, mouth: 'M-16 78Q0 90 16 78' }),
});

/**
 * The dark patches differ from left to right, so they are written out and not passed through both.
 * The smile is set for a dark ground but without a mouth; that is added by hand in a dark pink, on
 * the same curve as the horse's.
 */
const cow = ball(['#ffffff', '#fbf7f2', '#d9d0cb', '#5a4a44'], {
  skin: [
    shape('M-110 -100H-18Q-2 -60 -30 -30Q-52 -4 -84 -8Q-100 -10 -110 0Z', { fill: '#3f3634' }),
    shape('M110 20Q82 16 74 44Q70 74 96 80L110 80Z', { fill: '#3f3634' }),
    shape(oval(0, 66, 62, 42), { fill: '#ffc4c4' }),
  ],
  front: [
    ...both(shape('M40 -76Q44 -100 62 -96Q64 -80 58 -66Z', { fill: '#f6e2b4', stroke: '#8a6a3a', width: 5 })),
    ...both(
      group(
        { x: 82, y: -40, turn: 24 },
        shape(oval(0, 0, 20, 12), { fill: '#ffb0b0', stroke: '#5a4a44', width: 5 }),
      ),
    ),
    ...both(shape(oval(20, 56, 6, 8), { fill: '#c9707a' })),
  ],
  face:
    smile({ y: 2, wide: 80, isOnDark: true, mouth: false }) +
    shape('M-16 78Q0 90 16 78', { stroke: '#a8505c', width: 5 }),
});

/**
 * Rank is given by position alone, as no entry states its size. Putting an animal in the middle
 * moves all the later ones up by one.
 */
export const pasture = [egg, chick, mouse, rabbit, cat, duck, pig, dog, sheep, horse, cow];
