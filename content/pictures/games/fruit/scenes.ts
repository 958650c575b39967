/** What the fruit of each land lie in front of. Pale, so that they stand out. */
import { circle, oval } from '#content/pictures/draw/paths';
import { type Color, down, drawing, group, shape } from '#content/pictures/draw/svg';
import { deskDepth } from '#content/pictures/games/measures';
import type { PictureSource } from '#content/pictures/source';

/** As high as the highest screen; the ground begins where the desk stands. */
const [width, height] = [720, 1600];
/**
 * The height of the ground line, 800 + 520 = 1320. Hills, plants, soil and turf are all placed
 * from it, so a change of deskDepth moves them together.
 */
const ground = height / 2 + deskDepth;

/**
 * Colours and finished drawings of one land. The pairs are spread into down as its two colours, so
 * their order decides which end is on top. The plants are markup already placed on the full
 * picture.
 */
interface Land {
  sky: [top: string, bottom: string];
  far: string;
  near: string;
  turf: string;
  soil: [top: string, bottom: string];
  /** Between the hills and the ground. */
  plants: string[];
}

/**
 * One wavy edge across the picture, closed below. With top 1070 and wave 46 it starts at 1116,
 * swings through 1070 and 1093 and ends at 1047. T mirrors the last control point, which keeps the
 * joints smooth. The foot lies 20 below the ground line, where the soil later covers it, so no gap
 * can show.
 */
const hills = (top: number, wave: number, fill: Color): string =>
  shape(
    `M0 ${top + wave}Q120 ${top - wave} 260 ${top}T500 ${top + wave / 2}T720 ${top - wave / 2}V${ground + 20}H0Z`,
    { fill },
  );

/**
 * Drawn around its own middle, so x and y say where the cloud floats and scale does not shift it.
 */
const cloud = (x: number, y: number, scale: number): string =>
  group(
    { x, y, scale, opacity: 0.75 },
    shape('M-70 20Q-96 20 -92 -4Q-86 -26 -58 -22Q-46 -54 -8 -50Q24 -50 34 -24Q70 -32 78 -4Q80 20 54 20Z', {
      fill: '#ffffff',
    }),
  );

/**
 * Splits the width into equal parts and draws in the middle of each, so the margins are half a
 * gap. Nine places fall on 40, 120 and so on up to 680. The index goes along for those who want to
 * vary their pieces.
 */
const row = (count: number, draw: (x: number, index: number) => string): string[] =>
  Array.from({ length: count }, (_, index) => draw(((index + 0.5) * width) / count, index));

/**
 * Paints from back to front: sky, air, far and near hills, plants, soil, pebbles, turf. The soil
 * follows the plants and hides whatever reaches below the ground line. The fringe of the turf runs
 * back from right to left in 18 pieces of 40, which is exactly the 720 of the width; another width
 * needs another count.
 */
const scene = ({ sky, far, near, turf, soil, plants }: Land, air: string[]): PictureSource => ({
  svg: drawing(
    width,
    height,
    shape(`M0 0H${width}V${height}H0Z`, { fill: down(...sky) }),
    ...air,
    hills(ground - 250, 46, far),
    hills(ground - 130, 34, near),
    ...plants,
    shape(`M0 ${ground}H${width}V${height}H0Z`, { fill: down(...soil) }),
    ...row(9, (x, index) =>
      shape(oval(x + 12, ground + 70 + (index % 3) * 62, 15, 8), { fill: '#ffffff', opacity: 0.14 }),
    ),
    shape(
      `M0 ${ground + 16}V${ground}H${width}V${ground + 16}${Array.from({ length: 18 }, () => 'q-10 16 -20 0t-20 0').join('')}Z`,
      { fill: turf },
    ),
    shape(`M0 ${ground + 2}H${width}`, { stroke: '#ffffff', width: 4, opacity: 0.45 }),
  ),
});

/**
 * Shared by the three lands above water; the third land has rays and bubbles for its air.
 */
const clouds = [cloud(140, 330, 1), cloud(590, 250, 0.8), cloud(480, 560, 1.1), cloud(90, 700, 0.7)];

/**
 * Grows upwards from 0, 0, so the group can set its foot right on the ground line.
 */
const sprout = (x: number): string =>
  group(
    { x, y: ground, opacity: 0.5 },
    shape('M0 0V-44M0 -16Q-26 -20 -30 -44Q-6 -44 0 -20M0 -26Q26 -30 30 -56Q6 -54 0 -30', {
      fill: '#7fb95a',
      stroke: '#5f9a42',
      width: 6,
    }),
  );

/**
 * Odd trees stand 24 higher and have scale 1.1 instead of 0.9, which breaks up the row. The trunks
 * end at about 1317 and 1299, on the near hills.
 */
const tree = (x: number, index: number): string =>
  group(
    { x, y: ground - 30 - (index % 2) * 24, scale: 0.9 + (index % 2) * 0.2, opacity: 0.45 },
    shape('M-9 30V-50H9V30Z', { fill: '#a87a4e' }),
    shape(circle(0, -96, 62), { fill: '#7fbf68' }),
    ...[
      [-28, -106],
      [14, -126],
      [26, -80],
      [-14, -70],
    ].map(([dx, dy]) => shape(circle(dx!, dy!, 9), { fill: '#f2806a' })),
  );

/**
 * The small letters make the steps relative to the foot on the ground. The first bend is 100 high
 * and the second 90, 140 or 190 by index, so the weeds stand 190, 240 or 290 tall.
 */
const weed = (x: number, index: number): string =>
  shape(`M${x} ${ground}q-26 -50 0 -100t0 -${90 + (index % 3) * 50}`, {
    stroke: '#3f9f8c',
    width: 15,
    opacity: 0.4,
  });

/**
 * The heights look scattered but are the same on each run: multiples of 337, wrapped at 800, give
 * 300, 637, 974, 511 and so on, never below 1099. The radius goes round 9, 16 and 23.
 */
const bubbles = row(8, (x, index) =>
  shape(circle(x, 300 + ((index * 337) % 800), 9 + (index % 3) * 7), {
    stroke: '#ffffff',
    width: 4,
    opacity: 0.5,
  }),
);
/**
 * Each ray widens from 90 at the top to 180 at height 1200 and leans left. It fades to nothing by
 * then, so its lower edge is not seen.
 */
const rays = [90, 300, 540].map((x) =>
  shape(`M${x} 0H${x + 90}L${x - 40} 1200H${x - 220}Z`, {
    fill: down([0, '#ffffff', 0.4], [1, '#ffffff', 0]),
  }),
);

/**
 * The posts come after the rails and cross in front of them. They rise 84 from the ground, above
 * the upper rail at 62. This is a finished list and is used as plants without row.
 */
const fence = [
  shape(`M0 ${ground - 62}H${width}M0 ${ground - 30}H${width}`, {
    stroke: '#d9b382',
    width: 13,
    opacity: 0.75,
  }),
  ...row(8, (x) => shape(`M${x} ${ground}V${ground - 84}`, { stroke: '#cfa26c', width: 18, opacity: 0.85 })),
];

/** In the order of the lands. */
export const scenes: PictureSource[] = [
  scene(
    {
      sky: ['#cdeffb', '#fdf6dc'],
      far: '#dcefbd',
      near: '#c6e3a0',
      turf: '#84c455',
      soil: ['#a9754a', '#7d5232'],
      plants: row(7, sprout),
    },
    clouds,
  ),
  scene(
    {
      sky: ['#ffe9c9', '#fff8e6'],
      far: '#e6efb9',
      near: '#cfe59c',
      turf: '#8fcb52',
      soil: ['#93bf58', '#5f9440'],
      plants: row(5, tree),
    },
    clouds,
  ),
  scene(
    {
      sky: ['#d2f6f6', '#a5dfe6'],
      far: '#95d6da',
      near: '#86cacc',
      turf: '#f3dfa6',
      soil: ['#e6c88a', '#bd9558'],
      plants: row(9, weed),
    },
    [...rays, ...bubbles],
  ),
  scene(
    {
      sky: ['#d6ecff', '#f6fbea'],
      far: '#d3ecb4',
      near: '#bfe39a',
      turf: '#79c24a',
      soil: ['#86c455', '#558f3a'],
      plants: fence,
    },
    clouds,
  ),
];
