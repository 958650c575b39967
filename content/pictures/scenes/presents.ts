/** The packs that can be bought once: an open box with what is in it. */
import { box, circle, oval } from '#content/pictures/draw/paths';
import { plate } from '#content/pictures/draw/plate';
import { across, down, drawing, group, shape } from '#content/pictures/draw/svg';
import { coin } from '#content/pictures/goods/coin';
import { chefHat, drumsticks } from '#content/pictures/goods/ware';
import { palette, type Ramp } from '#content/pictures/palette';
import { emoji, type PictureList, type PictureSource, type StackedPicture } from '#content/pictures/source';

const { tomato, sky, honey } = palette;

const [width, height] = [460, 350];
const centre = width / 2;

type Layer = StackedPicture['layers'][number];
/** Its middle, and how wide it is. */
type Good = readonly [picture: PictureSource, x: number, y: number, width: number];

/**
 * Each drawn layer is as large as the whole picture and lies at its corner, so back and front
 * share the same coordinates as the goods.
 */
const canvas = (...parts: string[]): Layer => ({
  picture: { svg: drawing(width, height, ...parts), scale: 1.5 },
  x: 0,
  y: 0,
});

const ribbon = (color: Ramp, x: number, y: number, w: number, h: number): string =>
  shape(box(x, y, w, h, 4), {
    fill: across(color.light, color.base, color.deep),
    stroke: color.edge,
    width: 3.5,
  });

/**
 * Only one loop with its tail is described, to the right of the bow's own zero point; the other is
 * its mirror image. The knot is added last to hide where they meet.
 */
const bow = (color: Ramp, x: number, y: number): string => {
  const loop = (mirror: boolean): string =>
    group(
      { mirror },
      shape('M0 4Q26 -44 66 -34Q84 -8 62 16Q34 26 0 4Z', {
        fill: down(color.light, color.base),
        stroke: color.edge,
        width: 4,
      }),
      shape('M14 0Q34 -18 54 -16', { stroke: '#ffffff', width: 5, opacity: 0.6 }),
      shape('M2 6L44 54L26 52L16 66Z', { fill: color.deep, stroke: color.edge, width: 3.5 }),
    );
  const knot = shape(circle(0, 2, 16), {
    fill: down(color.light, color.base),
    stroke: color.edge,
    width: 4,
  });
  return group({ x, y }, loop(false), loop(true), knot);
};

/**
 * What lies behind the goods: shadow, leaning lid and the dark inside of the box. Its opening
 * starts at 168, above the front's rim at 196, and that strip makes the box look open.
 */
const back = (paper: Ramp, color: Ramp): Layer =>
  canvas(
    shape(oval(centre, 330, 170, 14), { fill: '#5a3a3a', opacity: 0.22, blur: 5 }),
    // The lid leans behind the box.
    group(
      { x: 384, y: 210, turn: 66 },
      plate(-98, -30, 196, 60, paper, { radius: 14, outline: 4, rim: 8, gloss: 0.3 }),
      ribbon(color, -18, -28, 36, 54),
    ),
    shape(box(centre - 142, 168, 284, 70, 12), { fill: paper.edge }),
  );

/**
 * Painted over the goods, so they seem to stick out of the box. A coin at y 178 and 92 wide
 * reaches down to 224, and what lies below the rim's upper edge at 196 disappears behind it.
 */
const front = (paper: Ramp, color: Ramp): Layer =>
  canvas(
    plate(centre - 146, 206, 292, 130, paper, { radius: 18, outline: 4.5, rim: 10, gloss: 0.3 }),
    ribbon(color, centre - 24, 210, 48, 116),
    plate(centre - 154, 196, 308, 32, paper, { radius: 11, outline: 4.5, rim: 6, gloss: 0.3 }),
    ribbon(color, centre - 24, 199, 48, 24),
    bow(color, centre, 214),
  );

/**
 * Turns each good's middle into its upper left corner: (322, 96) with a width of 112 becomes (266,
 * 40). Half the width is used for the height too, so the middle is exact only for square pictures.
 */
const present = (paper: Ramp, color: Ramp, goods: readonly Good[]): PictureSource => ({
  size: [width, height],
  scale: 1.5,
  layers: [
    back(paper, color),
    ...goods.map(([picture, x, y, w]) => ({ picture, x: x - w / 2, y: y - w / 2, width: w })),
    front(paper, color),
    { picture: emoji('2728'), x: 24, y: 40, width: 76 },
    { picture: emoji('2728', { mirror: true }), x: 350, y: 6, width: 60 },
  ],
});

const gem = emoji('1f48e');
const ticket = emoji('1f3ab');

/**
 * Goods are painted in the order of the list, so those at the front of the box belong at the end.
 */
const fromTheChef = present(sky, honey, [
  [emoji('1f31e'), 128, 92, 92],
  [drumsticks, 322, 96, 112],
  [emoji('1f528'), 352, 158, 92],
  [emoji('1f58c-fe0f'), 96, 158, 100],
  [chefHat, centre, 76, 150],
  [ticket, 300, 166, 96],
  [gem, 158, 166, 96],
  [coin, centre, 178, 92],
]);

const forTheFirst = present(honey, tomato, [
  [drumsticks, 312, 104, 120],
  [chefHat, 150, 98, 128],
  [gem, 318, 170, 92],
  [coin, 130, 172, 84],
  [gem, centre, 96, 112],
  [coin, 272, 176, 86],
  [coin, 192, 170, 96],
]);

/**
 * Both packs use the same key, so their lists can't be merged into one: the later picture would
 * replace the earlier.
 */
export const chefPack: PictureList = { 'textures/present': fromTheChef };
export const firstPack: PictureList = { 'textures/present': forTheFirst };
