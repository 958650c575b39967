/** The tiles of the tile game: food on enamel. Each kind has a face of its own colour, so that it is told at arm's length. */
import { box, circle, oval } from '#content/pictures/draw/paths';
import { down, drawing, group, round, shape } from '#content/pictures/draw/svg';
import { emoji, type PictureList, type PictureSource } from '#content/pictures/source';
import { tileSize } from './measures';

/**
 * Taken from the measures shared with the game, 92 by 100, so the drawings follow if the tile size
 * changes.
 */
const [width, height] = tileSize;
/** How much of its side is seen below its face. */
const thickness = 9;
/**
 * The width at which food is laid on a tile, in the same units as the tile.
 */
const food = 72;

/**
 * The two colours that tell one kind of tile from another: face for the top, side for the strip
 * below it.
 */
interface Enamel {
  face: string;
  side: string;
}

/**
 * Also what tile falls back on when no enamel is given. These five are shared by several kinds,
 * while a few special tiles below bring colours of their own.
 */
const cream: Enamel = { face: '#fff8e6', side: '#d3a45f' };
const mint: Enamel = { face: '#e2f7d4', side: '#7fb15a' };
const ice: Enamel = { face: '#dff2fb', side: '#6fa9cb' };
const rose: Enamel = { face: '#ffe6e6', side: '#d98a86' };
const lilac: Enamel = { face: '#efe6fb', side: '#a08aca' };

/**
 * Rounded boxes laid over each other: dark outline, side, face, and a white line inside the face.
 * The face is 100 - 9 - 4 = 87 high and ends at 89, while the side ends at 98, which leaves the 9
 * of thickness in view. The shading goes from white to the face colour within the top fifth and
 * then stays even.
 */
const body = ({ face, side }: Enamel): PictureSource => ({
  svg: drawing(
    width,
    height,
    shape(box(0, 2, width, height - 2, 18), { fill: '#5a341a' }),
    shape(box(2, 4, width - 4, height - 6, 16), { fill: side }),
    shape(box(2, 2, width - 4, height - thickness - 4, 16), {
      fill: down([0, '#ffffff'], [0.2, face], [1, face]),
    }),
    shape(box(5, 5, width - 10, height - thickness - 10, 13), {
      stroke: '#ffffff',
      width: 2.5,
      opacity: 0.8,
    }),
  ),
});

/**
 * Lays the food over the body, centred on the face and not on the whole tile. That is why the
 * thickness is taken off first: x is (92 - 72) / 2 = 10 and y is (100 - 9 - 72) / 2 = 9.5. Without
 * it the food would sit 4.5 lower, towards the side.
 */
const tile = (picture: PictureSource, enamel = cream): PictureSource => ({
  size: [width, height],
  scale: 1.5,
  layers: [
    { picture: body(enamel), x: 0, y: 0 },
    { picture, x: (width - food) / 2, y: (height - thickness - food) / 2, width: food },
  ],
});

/**
 * One segment pointing up, turned eight times by 45 degrees around 64, 66, the middle of the
 * orange. The extra 22.5 puts a gap at the top instead of a segment. The outer edge reaches about
 * 42 from the middle and so stays inside the pale disc of 50.
 */
const segments = Array.from({ length: 8 }, (_, index) =>
  group(
    { x: 64, y: 66, turn: index * 45 + 22.5 },
    shape('M0 -6Q-16 -34 -13 -38Q0 -46 13 -38Q16 -34 0 -6Z', {
      fill: down('#ffc05a', '#ff9a26'),
    }),
  ),
);

/** Cut through, so that nobody takes it for the tangerine. */
const orangeHalf: PictureSource = {
  svg: drawing(
    128,
    128,
    shape(circle(64, 66, 58), { fill: round(0.4, 0.3, 0.8, '#ffab3d', [0.7, '#f98a1c'], [1, '#d9640f']) }),
    shape(circle(64, 66, 50), { fill: '#fff3d6' }),
    ...segments,
    shape(oval(44, 34, 12, 5), { fill: '#ffffff', opacity: 0.55 }),
  ),
};

/**
 * The middle height and the 42 are fixed, so ribs differ only in place, half width and colours,
 * and all end on the same level.
 */
const rib = (x: number, half: number, light: string, deep: string): string =>
  shape(oval(x, 74, half, 42), { fill: round(0.4, 0.25, 0.85, light, [0.6, '#f58a24'], [1, deep]) });

/**
 * The ribs are painted in pairs from the outside in, with the middle one last, so that each
 * overlaps its outer neighbour and the pumpkin looks round. The pairs stand evenly about x 64, at
 * 34 and at 18 from it. Stem and leaf follow because they lie on the ribs.
 */
export const pumpkin: PictureSource = {
  svg: drawing(
    128,
    128,
    rib(30, 26, '#f99a3a', '#c95c10'),
    rib(98, 26, '#f07d1c', '#b94f0c'),
    rib(46, 25, '#ffab4a', '#d9680f'),
    rib(82, 25, '#ff9c38', '#cf600f'),
    rib(64, 21, '#ffbe62', '#e0700f'),
    shape('M58 38Q60 18 74 10L84 18Q72 24 72 38Z', { fill: down('#a5c95a', '#5f8f2f') }),
    shape('M72 34Q92 20 108 30Q98 44 76 38Z', { fill: down('#8fd05a', '#4f9a33') }),
    shape('M40 52Q44 44 52 42', { stroke: '#ffffff', width: 6, opacity: 0.6 }),
  ),
};

/**
 * The keys are the names under which the pictures are listed. The last three kinds have enamels
 * used nowhere else here. The shade is no tile but a see-through box with the same measures as the
 * outline in body; the two must change together, or the shade would not cover the tile exactly.
 */
export const tiles: PictureList = {
  icon_juzi: tile(emoji('1f34a'), mint),
  icon_chengzi: tile(orangeHalf, ice),
  icon_dami: tile(emoji('1f35a'), rose),
  icon_li: tile(emoji('1f350'), cream),
  icon_mangguo: tile(emoji('1f96d'), lilac),
  icon_nangua: tile(pumpkin, cream),
  icon_yumi: tile(emoji('1f33d'), ice),
  icon_niunai: tile(emoji('1f95b'), mint),
  icon_pingguo: tile(emoji('1f34e'), cream),
  icon_tudou: tile(emoji('1f954'), lilac),
  icon_xianggu: tile(emoji('1f344', { hue: 32, saturation: 0.6, lightness: -4 }), mint),
  icon_xigua: tile(emoji('1f349'), rose),
  icon_xingxing: tile(emoji('1f31f'), { face: '#7a63d8', side: '#4a3a9a' }),
  icon_baozha: tile(emoji('1f4a3'), { face: '#ff9a7a', side: '#b8402c' }),
  icon_naozhong: tile(emoji('23f0'), { face: '#8fdcf0', side: '#2f86a8' }),
  /** Over a tile that another one lies on. */
  shade: {
    svg: drawing(width, height, shape(box(0, 2, width, height - 2, 18), { fill: '#3a2412', opacity: 0.42 })),
  },
};

/**
 * Lays upright bands over level ones, which gives a chequered cloth in three tones: bare, one coat
 * of 0.42, and two coats where bands cross, about 0.66.
 */
const checks = (side: number, columns: number, rows: number): string => {
  // Each second strip is drawn, starting with the first, so an odd count ends on a strip: 21 gives
  // 11 of them.
  const bands = (count: number, length: number, across: boolean): string =>
    Array.from({ length: Math.ceil(count / 2) }, (_, index) => {
      // Skips one strip each time: with side 31, index 3 starts at 186.
      const at = index * 2 * side;
      // Across means that the bands are set side by side from left to right, each running down the
      // full length; otherwise they lie one below the other.
      return across ? `M${at} 0H${at + side}V${length}H${at}Z` : `M0 ${at}H${length}V${at + side}H0Z`;
    }).join('');
  const look = { fill: '#8cc66a', opacity: 0.42 };
  // Two shapes are needed, since the overlap within a single path would not get a second coat. The
  // cloth is 651 each way, more than the 620 by 604 it is used for, and the group there cuts off
  // the rest.
  return shape(bands(columns, rows * side, true), look) + shape(bands(rows, columns * side, false), look);
};

/** Where the tiles lie: a picnic cloth, and the tray for those that were taken. */
export const tileBoard: PictureList = {
  cloth: {
    svg: drawing(
      636,
      628,
      shape(box(6, 12, 624, 612, 30), { fill: '#7a4a20', opacity: 0.22, blur: 4 }),
      shape(box(4, 2, 628, 616, 30), { fill: '#5c9440' }),
      shape(box(8, 6, 620, 604, 26), { fill: '#f4fbe2' }),
      group({ x: 8, y: 6, within: box(8, 6, 620, 604, 26) }, checks(31, 21, 21)),
      shape(box(17, 15, 602, 586, 19), { stroke: '#ffffff', width: 4, dash: '14 10', opacity: 0.9 }),
    ),
  },
  basket: emoji('1f9fa', { size: 230 }),
  tray: {
    svg: drawing(
      628,
      132,
      shape(box(0, 4, 628, 128, 32), { fill: '#6d3b18' }),
      shape(box(4, 4, 620, 118, 29), { fill: down('#f2b76c', [0.4, '#dd9548'], [1, '#c97f38']) }),
      shape(box(7, 7, 614, 112, 26), { stroke: '#ffd79a', width: 3, opacity: 0.8 }),
      shape(box(17, 17, 594, 92, 20), { fill: '#8a4f29' }),
      shape(box(17, 21, 594, 88, 19), { fill: '#b06a2c' }),
      ...Array.from({ length: 7 }, (_, slot) =>
        shape(box(28 + slot * 82, 27, 80, 77, 15), { fill: '#8a4f29', opacity: 0.45 }),
      ),
    ),
  },
};
