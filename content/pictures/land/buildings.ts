/** What stands on the farm, and signs on its plots. */
import { type Colour, darker } from '#content/figures/kit/colour';
import { block, onPicture, tub } from '#content/figures/kit/iso';
import { centredDocument, type Pen } from '#content/figures/kit/pen';
import { storeDrop } from '#content/layout/farm';
import { grass, leafy, rock } from '#content/pictures/house/garden';
import { rectangle, sheet } from '#content/pictures/house/shapes';
import { type CottageLook, cottage } from '#content/pictures/maps/village';
import { type DrawnPicture, emoji, type PictureList, type StackedPicture } from '#content/pictures/source';

/** The middle of the picture lies on the point; `low` moves the drawing down from there. */
const centred = (width: number, height: number, low: number, draw: (pen: Pen) => void): DrawnPicture => ({
  svg: centredDocument(width, height, (pen) => pen.at(0, low, draw)),
  scale: 2,
});

/**
 * Takes at most five goods: each colour gets the place with its index, and a sixth would find none
 * and throw. They lie 1 above the basket's rim and overlap in the order given, so three colours
 * fill the left, the middle and the right.
 */
const basket = (pen: Pen, x: number, y: number, goods: Colour[]): void => {
  tub(pen, [x, y, 0], { width: 36, foot: 28, height: 18, colour: '#d9a35f', inside: '#8a5a3a' });
  const [px, py] = onPicture([x, y, 19]);
  goods.forEach((colour, index) => {
    const [dx, dy] = [
      [-9, 1],
      [0, -4],
      [9, 0],
      [-3, 4],
      [5, 5],
    ][index]!;
    pen.ellipse(px + dx!, py + dy!, 13, 12, colour, { line: 1.3 });
  });
};

/**
 * `before` runs after the cottage, so what it draws stands in front of the house. The size comes
 * after the spread and wins over one in `look`, which keeps all stores equally big.
 */
const store = (look: CottageLook, before: (pen: Pen) => void): DrawnPicture =>
  centred(290, 312, storeDrop, (pen) => {
    cottage(pen, { ...look, size: [64, 56] });
    before(pen);
  });

/**
 * A round sign with a point below. The last path has no outline and wipes out the circle's line
 * where the point joins it. The emoji is 44 wide at 14, so its middle falls on the circle's, 14 +
 * 22 = 36.
 */
const sign = (code: string): StackedPicture => ({
  size: [72, 84],
  layers: [
    {
      picture: {
        svg: '<svg xmlns="http://www.w3.org/2000/svg" width="72" height="84" viewBox="0 0 72 84"><path d="M36 80L26 64H46Z" fill="#fff6e2" stroke="#8a5a3c" stroke-width="4" stroke-linejoin="round"/><circle cx="36" cy="36" r="32" fill="#fff6e2" stroke="#8a5a3c" stroke-width="4"/><path d="M28 66H44L36 78Z" fill="#fff6e2"/></svg>',
      },
      x: 0,
      y: 0,
    },
    { picture: emoji(code), x: 14, y: 14, width: 44 },
  ],
  scale: 2,
});

/**
 * One frame for the three states of a plot, so the ground stays in place when one picture takes
 * over from another.
 */
const plot = (draw: (pen: Pen) => void): DrawnPicture => centred(150, 110, 10, draw);
/**
 * The plank comes after the post and hides its upper end. The middle of the face is at -29;
 * callers paint their symbol over it afterwards.
 */
const board = (pen: Pen, face: Colour): void => {
  pen.ellipse(2, 12, 40, 14, '#3a2030', { line: 0, shade: 0, alpha: 0.16 });
  pen.bar([0, 12], [0, -14], 7, '#a8703f');
  pen.path(
    'M-27 -46L27 -46Q31 -46 31 -42L31 -16Q31 -12 27 -12L-27 -12Q-31 -12 -31 -16L-31 -42Q-31 -46 -27 -46Z',
    '#b5793f',
  );
  pen.path('M-24 -41L24 -41L24 -17L-24 -17Z', face, { line: 1.2 });
};

export const farmyard: PictureList = {
  bl_1_ck: store({ wall: '#e07a5c', roof: '#8a5a4a', door: '#fbe7c8' }, (pen) => {
    basket(pen, -30, 78, ['#ff8f3c', '#ff8f3c', '#ffa85c']);
    basket(pen, 12, 84, ['#8fca6a', '#a9dc8a', '#7fbf62']);
  }),
  bl_2_ck: store({ wall: '#fbe3a8', roof: '#d9784f', door: '#6fa86a' }, (pen) => {
    basket(pen, -30, 78, ['#ee4438', '#f05a48', '#ee4438']);
    basket(pen, 12, 84, ['#ffd93c', '#ffe36a', '#ffd93c']);
  }),
  bl_3_ck: store({ wall: '#dcecf0', roof: '#4f86a8', door: '#e5a04a' }, (pen) => {
    basket(pen, -30, 78, ['#a9c6d6', '#c0d8e4', '#a9c6d6']);
    const [x, y] = onPicture([16, 74, 0]);
    // The rod's tip is 16 to the right and 66 up. The line starts at that very point and ends at
    // the float, so all three have to move together.
    pen.bar([x, y], [x + 16, y - 66], 4, '#a8703f');
    pen.line(`M${x + 16} ${y - 66}Q${x + 34} ${y - 60} ${x + 32} ${y - 30}`, '#8aa0ac', 1.6);
    pen.ellipse(x + 32, y - 28, 8, 9, '#f0624a', { line: 1.2 });
  }),
  bl_4_ck: store({ wall: '#fff6ea', roof: '#b5564a', door: '#a8703f' }, (pen) => {
    for (const [x, y] of [
      [-26, 76],
      [-4, 82],
    ] as const) {
      tub(pen, [x, y, 0], { width: 22, foot: 26, height: 30, colour: '#cfdbe2', inside: '#fffdf6' });
    }
    block(pen, [16, 66, 0], [48, 92, 20], '#f0c860');
  }),
  icon_cangku1: sign('1f96c'),
  icon_cangku2: sign('1f34e'),
  icon_cangku3: sign('1f41f'),
  icon_cangku4: sign('1f95b'),

  // Over what is ripe, and over the workshop: all is well, or it lacks goods.
  ripe: sign('1f9fa'),
  hammer: sign('1f528'),
  lacking: sign('2757'),

  // Trees stand on their plots whether or not they bear.
  fruit_tree: centred(150, 290, 4, (pen) => leafy(pen, 0, 0, 134, '#86c766')),
  tree_pit: centred(140, 76, 0, (pen) => {
    // The stones follow the rim of the outer ellipse, but only its sides and front. The one at the
    // very front is 24 below the middle, where the ellipse reaches 25.
    pen.ellipse(0, 0, 104, 50, '#8a6a4a', { line: 1.6 }).ellipse(0, -1, 88, 40, '#a9744a', { line: 0 });
    for (const [x, y] of [
      [-50, 3],
      [-34, 18],
      [0, 24],
      [34, 18],
      [50, 3],
    ] as const)
      rock(pen, x, y, 19);
  }),
  trellis: centred(130, 190, 0, (pen) => {
    const bar = '#c98f58';
    // Each foot lies half of `x` higher the further right it stands: 26 below the middle at -46
    // and 20 above it at 46. The posts are thus in a row along the slanted ground, all 65 long.
    for (const x of [-46, -16, 16, 46]) pen.bar([x, -x * 0.5 + 3], [x, -x * 0.5 - 62], 5, bar);
    // The bars fall and rise by the same half, so they run parallel to the row of feet. The
    // highest, at 60, stays 2 below the tops of the posts.
    for (const up of [18, 40, 60]) pen.bar([-48, 24 - up], [48, -24 - up], 4, darker(bar, 0.06));
  }),

  // Plots that aren't open yet: overgrown, ready to be cleared, or waiting for stars (their number stands on the board).
  plot_closed: plot((pen) => {
    sheet(pen, 0, rectangle(0, 0, 82, 82), '#9ccb6c', 0);
    for (const [x, y] of [
      [-38, 2],
      [-12, -14],
      [18, -10],
      [42, 4],
      [6, 12],
      [-16, 16],
    ] as const)
      grass(pen, x, y, '#6fa552', 1.2);
    // Painted after the grass, so the rock covers the tufts behind it.
    rock(pen, 20, 6, 24);
  }),
  plot_ready: plot((pen) => {
    sheet(pen, 0, rectangle(0, 0, 82, 82), '#9ccb6c', 0);
    board(pen, '#a9dc7a');
    // The plus is centred on -29, the middle of the board's face.
    pen.line('M0 -37L0 -21M-8 -29L8 -29', '#ffffff', 6);
  }),
  plot_stars: plot((pen) => {
    sheet(pen, 0, rectangle(0, 0, 82, 82), '#9ccb6c', 0);
    board(pen, '#fff1cf');
    // The star sticks out over the top of the board and ends at -35. The face goes on to -17, so
    // 18 stay free below it for the number.
    pen.path('M0 -64L5 -54L16 -53L8 -45L10 -35L0 -40L-10 -35L-8 -45L-16 -53L-5 -54Z', '#ffd24f');
  }),
};
