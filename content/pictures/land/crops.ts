/** What grows on the plots, by the names of the seed table: <crop>_young and <crop>_ripe. */
import type { Colour } from '#content/figures/kit/colour';
import { centredDocument, type Pen } from '#content/figures/kit/pen';
import type { DrawnPicture, PictureList } from '#content/pictures/source';
import { tables } from '#content/tables/index';
import * as p from './plants';

/** Where the plants of a plot stand, from the back. */
const rows = [
  [0, -19],
  [-37, -1],
  [37, -1],
  [0, 1],
  [-19, 12],
  [20, 11],
] as const;

/**
 * Entries are either ready plants, such as p.corn, or the result of a factory such as p.root,
 * called once here with its colours. The third number given to p.root is the width of the root, so
 * potato at 19 is broader than carrot, which keeps the default of 15.
 */
const field: Record<string, p.Plant> = {
  wheat: p.grain('#f5c64a', '#d9b55a'),
  carrot: p.root('#ff8f3c', '#7fc05a'),
  greens: p.cabbage('#7fc86a', '#d3f0a6'),
  potato: p.root('#dcb47a', '#74b060', 19),
  rice: p.grain('#e9d88a', '#a9c46a'),
  corn: p.corn,
  tomato: p.bearing('#f0483c', { size: 11 }),
  onion: p.root('#d99a5f', '#8fc872', 20),
  broccoli: p.broccoli,
  eggplant: p.bearing('#7f4fa8', { long: 1.6, size: 9 }),
  peanut: p.root('#d9a565', '#86bf5a', 17),
  soybean: p.bearing('#d8d96a', { long: 1.5, size: 7 }),
  spice: p.bearing('#e5392f', { long: 1.9, size: 6 }),
  sweet_potato: p.root('#c2607a', '#86b86a', 20),
  mushroom: p.mushroom,
  tea: p.tea,
  strawberry: p.strawberry,
  watermelon: p.watermelon,
  pineapple: p.pineapple,
};

const vines: Record<string, p.Plant> = {
  cucumber: p.vine(p.cucumberFruit),
  pea: p.vine(p.peaPod, '#8fce72'),
  grape: p.vine(p.grapeBunch),
};

/** On a tree, blossoms turn into fruits; the tree itself is a picture of its own. */
const trees: Record<string, { blossom: Colour; fruit: Colour; long?: number; size?: number }> = {
  olive: { blossom: '#fffbe0', fruit: '#8f9a3c', long: 1.3, size: 9 },
  apple: { blossom: '#ffe0e8', fruit: '#ee4438' },
  lemon: { blossom: '#ffffff', fruit: '#ffd93c', long: 1.25, size: 12 },
  peach: { blossom: '#ffb0c8', fruit: '#ffa98a', size: 15 },
  chestnut: { blossom: '#fff3c8', fruit: '#a8683a', size: 12 },
};
/**
 * Centres of the nine blossoms or fruits; y is negative because they hang above the middle of the
 * plot. Both ages use the same points, so a fruit appears exactly where its blossom was.
 */
const crown = [
  [-34, -62],
  [-14, -48],
  [14, -52],
  [36, -60],
  [-26, -84],
  [4, -76],
  [28, -84],
  [-8, -104],
  [16, -106],
] as const;

/** The middle of the picture lies on the middle of the plot. */
const onPlot = (width: number, height: number, draw: (pen: Pen) => void): DrawnPicture => ({
  svg: centredDocument(width, height, draw),
  scale: 2,
});

/**
 * The plants only ask whether this is below 1, so 0.4 simply selects the small form and a value of
 * 0.7 would draw the same.
 */
const grown = { young: 0.4, ripe: 1 } as const;

/**
 * Looks the name up among trees, then vines, then field plants, so a name listed twice takes the
 * first match. Since `crops` is built while the module loads, a seed row without a drawing throws
 * at import.
 */
function cropPicture(crop: string, age: keyof typeof grown): DrawnPicture {
  const tree = trees[crop];
  if (tree) {
    const { blossom, fruit, long = 1, size = 14 } = tree;
    return onPlot(120, 260, (pen) => {
      for (const [x, y] of crown)
        if (age === 'ripe') {
          // The stalk begins inside the fruit and is drawn first, so the fruit covers its lower
          // end. For a lemon, size 12 and long 1.25 give a fruit of 12 by 15.
          pen.line(`M${x} ${y - size * 0.8}l2 -4`, '#7a5a3a', 2);
          pen.ellipse(x, y, size, size * long, fruit, { line: 1.4 });
          pen.ellipse(x - size * 0.2, y - size * 0.22, size * 0.32, size * 0.26, '#ffffff', {
            line: 0,
            shade: 0,
            alpha: 0.6,
          });
        } else {
          pen.ellipse(x, y, 10, 9.4, blossom, { line: 1.1 }).ellipse(x, y, 3.4, 3.2, '#ffc93c', { line: 0 });
        }
    });
  }
  const vine = vines[crop];
  if (vine) return onPlot(130, 190, (pen) => vine(pen, grown[age]));
  const plant = field[crop];
  if (!plant) throw new Error(`nobody has drawn the crop "${crop}"`);
  return onPlot(140, 150, (pen) => {
    for (const [x, y] of rows) pen.at(x, y + 4, () => plant(pen, grown[age]));
  });
}

/** Plots of the field and of the fruit field read one atlas, trees and vines the other. */
const inFirstAtlas = (seedType: number): boolean => [1, 2, 5].includes(seedType);

/**
 * Rows with an empty grow_0 have nothing to draw and drop out. The rest lose their suffix, so
 * wheat_young becomes wheat.
 */
const planted = tables.seed.rows
  .filter(({ grow_0 }) => grow_0)
  .map(({ grow_0, seedType }) => ({ crop: grow_0.replace('_young', ''), first: inFirstAtlas(seedType) }));

/**
 * Each crop yields two keys, such as crops_1/wheat_young and crops_1/wheat_ripe. Rows naming the
 * same crop in the same atlas give the same keys, and the later one stays.
 */
export const crops: PictureList = Object.fromEntries(
  planted.flatMap(({ crop, first }) =>
    (['young', 'ripe'] as const).map((age) => [
      `${first ? 'crops_1' : 'crops_2'}/${crop}_${age}`,
      cropPicture(crop, age),
    ]),
  ),
);
