/** What the store sells much of. The more there is of it, the more it looks: a few, a heap, a crate, a chest. */
import { box, circle, oval } from '#content/pictures/draw/paths';
import { plate } from '#content/pictures/draw/plate';
import { across, down, drawing, round, shape } from '#content/pictures/draw/svg';
import { spruce } from '#content/pictures/draw/textures';
import { palette, type Ramp } from '#content/pictures/palette';
import { emoji, type PictureList, type PictureSource, type StackedPicture } from '#content/pictures/source';
import { coin } from './coin';
import { chefHat, drumsticks } from './ware';

/**
 * Wood shades serve the crate and the chest; honey gives the metal parts and is the start for the
 * sack's cloth.
 */
const { wood, darkWood, honey } = palette;
/**
 * Edge of the square that all these pictures share. The fixed coordinates below are meant for 176,
 * with the middle at 88, so changing this number alone would not resize the drawings.
 */
const side = 176;

/**
 * Taken from StackedPicture so that it follows that type by itself.
 */
type Layer = StackedPicture['layers'][number];
/** The middle of a piece, and how large it is beside the others. */
type Piece = readonly [x: number, y: number, scale?: number];

/**
 * Turns loose pieces of markup into one layer that fills the square, so hand-drawn parts and ready
 * pictures can be stacked alike.
 */
const canvas = (...parts: string[]): Layer => ({
  picture: { svg: drawing(side, side, ...parts) },
  x: 0,
  y: 0,
});

/**
 * The width is counted from the middle: 80 reaches from 8 to 168.
 */
const shadow = (width: number): string =>
  shape(oval(88, 160, width, 9), { fill: '#5a3a3a', opacity: 0.22, blur: 4 });

/**
 * The first layer lies at the back, so callers must pass them in that order.
 */
const stacked = (...layers: Layer[]): PictureSource => ({ size: [side, side], layers });

/** From the back to the front. */
const strewn = (picture: PictureSource, width: number, pieces: readonly Piece[]): Layer[] =>
  pieces.map(([x, y, scale = 1]) => {
    // Pieces are given by their middle, layers by their corner, so half the size is taken off.
    // Gold among the few is 66 * 1.25 * 1.15 = 94.9 wide, and the middle 62, 96 becomes the corner
    // 14.6, 48.6. The same half is used for y, which treats pieces as square.
    const own = width * scale;
    return { picture, x: x - own / 2, y: y - own / 2, width: own };
  });

/**
 * Only two pieces, which is why they are drawn larger than in a heap.
 */
const few: Piece[] = [
  [62, 96, 1.15],
  [112, 114, 1.15],
];
/**
 * Listed with growing y, so that the lower pieces come later and lie in front.
 */
const heap: Piece[] = [
  [88, 62],
  [56, 96],
  [120, 96],
  [88, 108],
  [38, 130],
  [138, 130],
  [88, 136, 1.08],
];
/** What looks out of a sack or a crate. */
const top: Piece[] = [
  [88, 44],
  [56, 58],
  [120, 58],
  [88, 70],
  [40, 80, 0.9],
  [136, 80, 0.9],
  [66, 86, 0.95],
  [110, 86, 0.95],
];
/** What has fallen out of a chest. */
const spilt: Piece[] = [
  [26, 144, 0.82],
  [150, 144, 0.82],
  [54, 150, 0.7],
];

/**
 * Keeps those shades of honey that are not named here.
 */
const sackCloth: Ramp = { ...honey, light: '#f3d7a0', base: '#dcb271', deep: '#b98443', edge: '#7a4c1e' };

/**
 * Two halves with the goods between them. The back holds the shadow and the dark opening, and the
 * front hides the lower part of the goods behind cloth and rim. Crate and chest are built the same
 * way.
 */
const sack = {
  back: canvas(shadow(62), shape(oval(88, 82, 56, 18), { fill: sackCloth.edge })),
  front: canvas(
    shape('M34 88Q10 128 28 152Q38 162 62 162H114Q138 162 148 152Q166 128 142 88Q88 112 34 88Z', {
      fill: round(0.35, 0.2, 0.9, sackCloth.light, [0.55, sackCloth.base], [1, sackCloth.deep]),
      stroke: sackCloth.edge,
      width: 3.5,
    }),
    shape('M31 84Q88 112 145 84Q152 92 145 99Q88 126 31 99Q24 92 31 84Z', {
      fill: down(sackCloth.light, sackCloth.base),
      stroke: sackCloth.edge,
      width: 3.5,
    }),
    shape('M44 118Q40 138 50 150', { stroke: '#ffffff', width: 6, opacity: 0.4 }),
  ),
};

/**
 * The two boards overlap by 4, the first ending at 128 and the second starting at 124, so no gap
 * opens. Posts at 20 and 136 are 20 wide and stand evenly about 88; the nails sit in their middle.
 */
const crate = {
  back: canvas(shadow(76), shape(box(18, 64, 140, 50, 10), { fill: darkWood.edge })),
  front: canvas(
    plate(12, 90, 152, 38, wood, { radius: 9, outline: 3.5, rim: 6, gloss: 0.3 }),
    plate(12, 124, 152, 38, wood, { radius: 9, outline: 3.5, rim: 6, gloss: 0.3 }),
    ...[20, 136].map((x) => plate(x, 86, 20, 78, darkWood, { radius: 7, outline: 3, rim: 4, gloss: 0.3 })),
    ...[20, 136].flatMap((x) =>
      [100, 146].map((y) =>
        shape(circle(x + 10, y, 3), { fill: honey.light, stroke: wood.edge, width: 1.5 }),
      ),
    ),
  ),
};

/**
 * A metal strap 16 wide; at 26 and 134 the two stand evenly about the middle.
 */
const band = (x: number): string =>
  shape(box(x, 98, 16, 62, 3), {
    fill: across(honey.light, honey.base, honey.deep),
    stroke: honey.edge,
    width: 2.5,
  });

/**
 * The open lid belongs to the back, so the goods stand in front of it. In the front the straps
 * come before the golden edge and the lock, which cover their upper ends. The spruce has one
 * colour for base and deep, and is moved onto the lock by a plain group.
 */
const chest = {
  back: canvas(
    shadow(80),
    shape('M14 78V52Q14 12 54 12H122Q162 12 162 52V78Z', {
      fill: down(darkWood.base, darkWood.edge),
      stroke: wood.edge,
      width: 4,
    }),
    shape('M18 66V52Q18 16 54 16H122Q158 16 158 52V66', { stroke: honey.base, width: 6 }),
    shape(box(14, 72, 148, 44, 6), { fill: darkWood.edge }),
  ),
  front: canvas(
    plate(
      8,
      96,
      160,
      66,
      { ...wood, base: '#c9622f', light: '#e88a4c', deep: '#8f3d1c' },
      { radius: 14, rim: 8, gloss: 0.35 },
    ),
    band(26),
    band(134),
    shape(box(8, 96, 160, 14, 6), { fill: down(honey.light, honey.deep), stroke: honey.edge, width: 3 }),
    shape(box(70, 100, 36, 40, 9), { fill: down(honey.light, honey.base), stroke: honey.edge, width: 3 }),
    `<g transform="translate(88 134)">${spruce(26, { ...honey, base: honey.edge, deep: honey.edge }, { tiers: 3, plain: true })}</g>`,
  ),
};

/**
 * Here x and y are the corner, not the middle as in a Piece.
 */
const sparkle = (x: number, y: number, width: number): Layer => ({
  picture: emoji('2728'),
  x,
  y,
  width,
});

/**
 * The width is 66 where none is given, but amounts still needs the object, hence the empty ones
 * below.
 */
interface Look {
  /** Of one piece among several. */
  width?: number;
}

/**
 * Goods lie between back and front; whatever follows comes before the vessel, such as the spilt
 * pieces.
 */
const inside = (vessel: typeof sack, goods: Layer[], ...rest: Layer[]): PictureSource =>
  stacked(vessel.back, ...goods, vessel.front, ...rest);

/** "name_1" is the least. */
function amounts(name: string, picture: PictureSource, { width = 66 }: Look, isMuch = false): PictureList {
  // Ordered from least to most, since the place gives the name. Wares sold in much get six looks:
  // few, heap, sack, crate, chest, and chest with spilt pieces and sparkles. The others get few,
  // heap and crate. So the third look is a sack for gold but a crate for brushes.
  const looks = [
    stacked(canvas(shadow(56)), ...strewn(picture, width * 1.25, few)),
    stacked(canvas(shadow(72)), ...strewn(picture, width, heap)),
    ...(isMuch ? [inside(sack, strewn(picture, width, top))] : []),
    inside(crate, strewn(picture, width, top)),
    ...(isMuch
      ? [
          inside(chest, strewn(picture, width, top)),
          inside(
            chest,
            strewn(picture, width, top),
            ...strewn(picture, width, spilt),
            sparkle(4, 0, 56),
            sparkle(120, 12, 44),
          ),
        ]
      : []),
  ];
  // Counting starts at 1, which gives gold_1 to gold_6 and brush_1 to brush_3.
  return Object.fromEntries(looks.map((look, index) => [`${name}_${index + 1}`, look]));
}

/**
 * All names end up in one object, so two wares under the same name would overwrite each other. The
 * widths even out pictures that fill their square differently.
 */
export const soldAmounts: PictureList = {
  ...amounts('gold', coin, {}, true),
  ...amounts('diamond', emoji('1f48e'), { width: 72 }, true),
  ...amounts('brush', emoji('1f58c-fe0f'), { width: 84 }),
  ...amounts('skip_ticket', emoji('1f3ab'), { width: 84 }),
  ...amounts('chef_hat', chefHat, { width: 78 }),
  ...amounts('sunshine', emoji('1f31e'), {}),
  ...amounts('dew', emoji('1f4a7'), {}),
  ...amounts('drumstick', drumsticks, { width: 84 }),
  ...amounts('hammer', emoji('1f528'), { width: 80 }),
};
