/*
 * Draws the larger surfaces of the interface, such as window frames, cards, ribbons, bubbles and
 * the awning, as vector text. The functions return only the drawing; the table at the end adds the
 * borders and the scale. The two belong together: corners, folds and fades have to lie inside the
 * borders, because the part between them is stretched. Whoever changes a radius or an inset in a
 * function has to check its border in the table as well.
 */
import { box, polygon } from '#content/pictures/draw/paths';
import { across, down, drawing, group, shape } from '#content/pictures/draw/svg';
import { palette, type Ramp } from '#content/pictures/palette';
import type { PictureList } from '#content/pictures/source';

const { cream, wood, spruce, honey, tomato, stone, leaf: green } = palette;

/** Paper in a thick wooden frame. */
function popup(): string {
  // Each inner box lowers the radius by nearly its inset, which keeps the frame evenly wide round
  // the corners: inset 4 goes with 40, inset 23 with 23.
  const [w, h, r] = [180, 200, 44];
  // The light wood is 8 units shorter than the deep wood below it, which gives the frame a thick
  // lower edge. The paper therefore ends 28 units above the bottom but starts 21 below the top,
  // and its lower border is 58 instead of 52.
  return drawing(
    w,
    h,
    shape(box(0, 0, w, h, r), { fill: wood.edge }),
    shape(box(4, 4, w - 8, h - 8, r - 4), { fill: wood.deep }),
    shape(box(4, 4, w - 8, h - 16, r - 4), { fill: down(wood.light, [0.3, wood.base], [1, wood.base]) }),
    shape(box(6.5, 6.5, w - 13, h - 21, r - 6), {
      stroke: down([0, wood.shine, 1], [0.3, wood.shine, 0.4], [1, wood.shine, 0.3]),
      width: 3,
    }),
    shape(box(18, 18, w - 36, h - 44, r - 17), { fill: wood.edge, opacity: 0.85 }),
    shape(box(20.5, 21, w - 41, h - 49, r - 19), { fill: cream.light }),
    shape(box(23, 23.5, w - 46, h - 54, r - 21), { stroke: '#ffffff', width: 3, opacity: 0.9 }),
  );
}

/** A sheet that rises from the lower edge of the screen. */
function sheet(): string {
  const [w, h, r] = [160, 150, 40];
  // Only the two upper corners are round; the lower ones stay square.
  const corners = (radius: number): [number, number, number, number] => [radius, radius, 0, 0];
  // The boxes all run down to the full height, as in 21 + 129 = 150, so the frame is open below
  // and shows no line at the screen's edge. The shine is an open path too: up one side, over the
  // top and down the other, ending at 46, within the upper border of 60.
  return drawing(
    w,
    h,
    shape(box(0, 0, w, h, corners(r)), { fill: wood.edge }),
    shape(box(4, 4, w - 8, h - 4, corners(r - 4)), {
      fill: down(wood.light, [0.3, wood.base], [1, wood.base]),
    }),
    shape(`M6 46V${r}A${r - 6} ${r - 6} 0 0 1 ${r} 6.5H${w - r}A${r - 6} ${r - 6} 0 0 1 ${w - 6} ${r}V46`, {
      stroke: wood.shine,
      width: 3,
      opacity: 0.8,
    }),
    shape(box(14, 18, w - 28, h - 18, corners(r - 13)), { fill: wood.edge, opacity: 0.85 }),
    shape(box(16.5, 21, w - 33, h - 21, corners(r - 15)), { fill: cream.light }),
  );
}

/** A cloth ribbon with folded ends; the title stands on its middle. */
function ribbon(ramp: Ramp): string {
  const [w, h] = [300, 92];
  const tail = (side: number): string => {
    // Here -1 is the left side and keeps x, while 1 mirrors it: 2 becomes 298.
    const at = (x: number) => (side < 0 ? x : w - x);
    // The second shape is the dark fold. It joins the ribbon's lower edge to the tail, which hangs
    // further down, to 90 against 78.
    return [
      shape(
        polygon(
          [
            [at(2), 20],
            [at(66), 20],
            [at(66), 90],
            [at(2), 90],
            [at(20), 55],
          ],
          5,
        ),
        { fill: ramp.deep, stroke: ramp.edge, width: 4 },
      ),
      shape(`M${at(42)} 76L${at(67)} 90L${at(67)} 76Z`, { fill: ramp.edge, stroke: ramp.edge, width: 3 }),
    ].join('');
  };
  // Tails come first because the middle piece, from 38 to 262, has to cover their inner ends at
  // 66. The table's side borders of 86 reach past the folds at 67, so only the plain middle of 128
  // units gets longer.
  return drawing(
    w,
    h,
    tail(-1),
    tail(1),
    shape(box(38, 1, w - 76, 77, 13), { fill: ramp.edge }),
    shape(box(42, 5, w - 84, 69, 9), { fill: down(ramp.light, [0.5, ramp.base], [1, ramp.base]) }),
    shape(box(42, 66, w - 84, 8, [0, 0, 9, 9]), { fill: ramp.deep, opacity: 0.55 }),
    shape(box(44, 7, w - 88, 24, [8, 8, 3, 3]), { fill: down([0, '#ffffff', 0.4], [1, '#ffffff', 0.04]) }),
    // Seams of one piece: the middle is stretched.
    shape(`M52 13H${w - 52}M52 61H${w - 52}`, { stroke: ramp.shine, width: 2.2, opacity: 0.6 }),
  );
}

/** Raised paper on which one matter stands. */
const card = (face: string, line: string, rim: string, shine = '#ffffff'): string =>
  drawing(
    84,
    84,
    shape(box(0, 0, 84, 84, 22), { fill: rim }),
    shape(box(0, 0, 84, 80, 22), { fill: line }),
    shape(box(2.5, 2.5, 79, 75, 19.5), { fill: face }),
    shape(box(4, 4, 76, 72, 18), {
      stroke: down([0, shine, 1], [0.4, shine, 0.5], [1, shine, 0.35]),
      width: 3,
    }),
  );

/** A hollow that holds a list. */
const well = (): string =>
  drawing(
    72,
    72,
    shape(box(0, 0, 72, 72, 20), { fill: '#ffffff', opacity: 0.9 }),
    shape(box(0, 0, 72, 69.5, 20), { fill: '#dcb47c' }),
    shape(box(2.5, 2.5, 67, 64.5, 17.5), { fill: down([0, '#ecd0a0'], [0.16, '#f4deb6'], [1, '#f4deb6']) }),
  );

/**
 * Slightly transparent, so what lies behind shimmers through. The line is 2 wide and centred on
 * its path, so it covers 1 to 3 units from the edge.
 */
const tip = (): string =>
  drawing(
    64,
    64,
    shape(box(0, 0, 64, 64, 20), { fill: '#3a1d0c', opacity: 0.88 }),
    shape(box(2, 2, 60, 60, 18), { stroke: '#ffdca8', width: 2, opacity: 0.35 }),
  );

/**
 * The outline is 3.5 wide, and the radius shrinks by the same amount, from 28 to 24.5. Its width
 * and both colours return in the tail below; change them together, or the joint becomes visible.
 */
const bubble = (): string =>
  drawing(
    84,
    84,
    shape(box(0, 0, 84, 84, 28), { fill: wood.edge }),
    shape(box(3.5, 3.5, 77, 77, 24.5), { fill: cream.shine }),
  );

/** Hangs at a bubble's lower edge and covers its line there. */
const bubbleTail = (): string =>
  drawing(
    44,
    30,
    shape('M4 5.5Q10 21 22 27.500Q34 21 40 5.500', { fill: cream.shine, stroke: wood.edge, width: 3.5 }),
    shape('M4.500 0H39.500L38 7H6Z', { fill: cream.shine }),
  );

/** A strip across the screen that fades at both ends. */
function strip(ramp: Ramp, face: string): string {
  const [w, h] = [320, 64];
  // The ends keep the colour and lose only their opacity. The full strength is reached at 0.28 *
  // 320 = 89.6 and held until 230.4, so both fades lie inside the side borders of 100 and aren't
  // stretched with the middle.
  const fading = (color: string, opacity = 1) =>
    across([0, color, 0], [0.28, color, opacity], [0.72, color, opacity], [1, color, 0]);
  // The face is painted first, since the two lines of 3 units lie on its upper and lower edge.
  return drawing(
    w,
    h,
    shape(box(0, 0, w, h, 0), { fill: fading(face, 0.94) }),
    shape(box(0, 0, w, 3, 0), { fill: fading(ramp.shine) }),
    shape(box(0, h - 3, w, 3, 0), { fill: fading(ramp.edge, 0.8) }),
  );
}

/** A corner tag for "new", discounts and the like. */
const tag = (ramp: Ramp): string =>
  drawing(
    72,
    40,
    shape(box(0, 0, 72, 40, [14, 14, 14, 4]), { fill: ramp.edge }),
    shape(box(3, 3, 66, 34, [11, 11, 11, 2]), { fill: ramp.deep }),
    shape(box(3, 3, 66, 30, [11, 11, 11, 2]), { fill: down(ramp.light, ramp.base) }),
    shape(box(9, 6, 54, 9, 4.5), { fill: '#ffffff', opacity: 0.35 }),
  );

/** The striped cloth above full-screen windows; it repeats sideways. */
function awning(): string {
  const [stripe, h] = [60, 104];
  // Straight sides down to 68, then two curves that meet in the middle of the stripe at 96. The
  // drop lengthens the whole flap: 6 brings the tip to 102, still within the height of 104.
  const flap = (x: number, drop = 0): string =>
    `M${x} 0H${x + stripe}V${h - 36 + drop}Q${x + stripe} ${h - 8 + drop} ${x + stripe / 2} ${h - 8 + drop}` +
    `Q${x} ${h - 8 + drop} ${x} ${h - 36 + drop}Z`;
  // One red and one pale stripe make up the period of 120 units, so the picture has to keep both
  // to repeat without a break.
  const flaps = [0, 1].map((i) => ({ x: i * stripe, ramp: i === 0 ? tomato : cream }));
  // Shadows, edges and faces are painted in three passes over both flaps, so the shadow of one
  // can't fall on the face of the other. A face is scaled by 56 / 60 and moved by 2, which leaves
  // 2 units of edge at each side; its tip comes to 99 * 56 / 60 = 92.4, above the edge's 96.
  return drawing(
    stripe * 2,
    h,
    ...flaps.map(({ x }) => shape(flap(x, 6), { fill: '#3a1e0c', opacity: 0.22 })),
    ...flaps.map(({ x }) => shape(flap(x), { fill: wood.edge })),
    ...flaps.map(({ x, ramp }) =>
      group(
        { x: x + 2, scale: (stripe - 4) / stripe },
        shape(flap(0, 3), { fill: down(ramp.base, [0.55, ramp.light], [1, ramp.base]) }),
        shape(flap(0, 3), { stroke: '#ffffff', width: 3, opacity: 0.25, within: flap(0, 3) }),
      ),
    ),
    shape(box(0, 0, stripe * 2, 14, 0), { fill: down([0, '#3a1e0c', 0.35], [1, '#3a1e0c', 0]) }),
  );
}

/**
 * Borders are given as left, top, right, bottom in units of the drawing: the ribbon's 86 + 86 fits
 * its width of 300 but not its height of 92. A larger last number makes room for a thicker lower
 * rim, as the card's 32 against 28. Pictures without a border aren't meant to be cut into parts.
 */
export const panels: PictureList = {
  'theme/popup': { svg: popup(), border: [52, 52, 52, 58], scale: 2 },
  'theme/sheet': { svg: sheet(), border: [48, 60, 48, 20], scale: 2 },
  'theme/title': { svg: ribbon(spruce), border: [86, 44, 86, 44], scale: 2 },
  'theme/title_red': { svg: ribbon(tomato), border: [86, 44, 86, 44], scale: 2 },
  'theme/title_yellow': { svg: ribbon(honey), border: [86, 44, 86, 44], scale: 2 },
  'theme/card': { svg: card('#fffaf0', '#ecc994', '#d9ae72'), border: [28, 28, 28, 32], scale: 2 },
  'theme/card_on': {
    svg: card('#fff3c4', honey.base, honey.deep, '#fffbe6'),
    border: [28, 28, 28, 32],
    scale: 2,
  },
  'theme/card_off': {
    svg: card('#e9e4da', stone.base, stone.deep, '#f6f3ee'),
    border: [28, 28, 28, 32],
    scale: 2,
  },
  'theme/card_green': { svg: card('#eaf8cf', '#a9d376', '#7fb24a'), border: [28, 28, 28, 32], scale: 2 },
  'theme/well': { svg: well(), border: [24, 24, 24, 26], scale: 2 },
  'theme/tip': { svg: tip(), border: [24, 24, 24, 24], scale: 2 },
  'theme/bubble': { svg: bubble(), border: [32, 32, 32, 36], scale: 2 },
  'theme/bubble_tail': { svg: bubbleTail(), scale: 2 },
  'theme/tag': { svg: tag(tomato), border: [20, 18, 20, 20], scale: 2 },
  'theme/tag_green': { svg: tag(green), border: [20, 18, 20, 20], scale: 2 },
  'theme/tag_yellow': { svg: tag(honey), border: [20, 18, 20, 20], scale: 2 },
  'theme/awning': { svg: awning(), scale: 2 },
  'theme/di_guanggao_': { svg: strip(honey, '#f39a1c'), border: [100, 30, 100, 30], scale: 1 },
  'theme/di_guanggao_1': { svg: strip(stone, '#57493f'), border: [100, 30, 100, 30], scale: 1 },
};
