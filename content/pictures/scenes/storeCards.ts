/** What VIP cards and ticket packs are printed on. */
import { box, circle, star } from '#content/pictures/draw/paths';
import { plate } from '#content/pictures/draw/plate';
import { around, down, drawing, group, shape } from '#content/pictures/draw/svg';
import { spruce } from '#content/pictures/draw/textures';
import { palette, type Ramp } from '#content/pictures/palette';
import { inFolder, type PictureList, type PictureSource } from '#content/pictures/source';

const { leaf, sky, berry, honey, tomato } = palette;

const [width, height] = [652, 166];
/** Where the card's badge lies. */
const badgeX = 92;
/**
 * That is 80, the middle of the face below, which runs from 5 to 155; half the card's height would
 * be 83.
 */
const middle = height / 2 - 3;
const face = box(5, 5, width - 10, height - 16, 24);

const base = (ramp: Ramp): string =>
  plate(0, 0, width, height, ramp, { radius: 30, outline: 4, rim: 8, gloss: 0.25 });

/**
 * Fourteen wedges stand about 25.7 degrees apart, each some 8 degrees wide, and fade out 330 units
 * from the badge. The outer group does the cutting because the face is measured from the card's
 * corner, the wedges from the badge.
 */
const beams = (color: string): string =>
  group(
    { within: face },
    group(
      { x: badgeX, y: middle },
      ...Array.from({ length: 14 }, (_, index) =>
        group(
          { turn: index * (360 / 14) },
          shape('M0 0L-24 -330H24Z', {
            fill: around(330, [0, color, 0.7], [0.4, color, 0.3], [1, color, 0]),
          }),
        ),
      ),
      shape(circle(0, 0, 74), {
        fill: around(74, [0, '#ffffff', 0.9], [0.55, '#ffffff', 0.4], [1, '#ffffff', 0]),
      }),
    ),
  );

const sparks = (places: readonly (readonly [number, number, number])[]): string =>
  places
    .map(([x, y, size]) => shape(star(x, y, size, 0.2, 4, 0.04), { fill: '#ffffff', opacity: 0.85 }))
    .join('');

/** The dearer the card, the more it glitters. */
const glitter = [
  [176, 30, 9],
  [30, 132, 8],
  [622, 28, 10],
  [600, 142, 7],
  [160, 138, 11],
  [420, 22, 8],
  [28, 34, 10],
  [300, 146, 7],
] as const;

/**
 * The worth counts pairs of sparks: 1 takes the first two places, 4 takes all eight, and more
 * would add nothing. A dearer card keeps the places of the cheaper ones.
 */
const vipCard = (ramp: Ramp, worth: number): PictureSource => {
  const wood: Ramp = { ...ramp, base: ramp.deep, deep: ramp.deep };
  // Sizes fall from 110 to 92 and 74. The trees start at y 168, below the face, so they need the
  // cut to its shape.
  const trees = [330, 396, 452].map((x, index) =>
    group({ x, y: 168, opacity: 0.2 }, spruce(110 - index * 18, wood, { plain: true, tiers: 3 })),
  );
  return {
    svg: drawing(
      width,
      height,
      base(ramp),
      group({ within: face }, ...trees),
      beams(ramp.shine),
      sparks(glitter.slice(0, worth * 2)),
    ),
    scale: 1.5,
  };
};

/**
 * Drawn around its own origin, so that the caller can place, shrink and turn it as one. The knot
 * comes last and hides where the loops meet.
 */
const bow = (): string => {
  const loop = (mirror: boolean): string =>
    group(
      { mirror },
      shape('M0 0Q34 -34 52 -18Q62 0 50 14Q30 24 0 0Z', {
        fill: down(honey.light, honey.base),
        stroke: honey.edge,
        width: 3.5,
      }),
      shape('M4 4L38 44L22 46L14 56Z', { fill: honey.deep, stroke: honey.edge, width: 3 }),
    );
  return [
    loop(false),
    loop(true),
    shape(circle(0, 0, 12), { fill: down(honey.light, honey.base), stroke: honey.edge, width: 3.5 }),
  ].join('');
};

/** Wrapped like a present. */
const present = (): PictureSource => {
  // Two rows of 22, the lower one shifted by 15, about half the distance of 31. Index 23 lands at
  // x 46, y 118. The outermost dots reach over the face and are cut.
  const dots = Array.from({ length: 44 }, (_, index) =>
    shape(circle((index % 22) * 31 + (index >= 22 ? 15 : 0), index >= 22 ? 118 : 40, 7), {
      fill: '#ffffff',
      opacity: 0.22,
    }),
  );
  return {
    svg: drawing(
      width,
      height,
      base(tomato),
      group({ within: face }, ...dots),
      beams(tomato.shine),
      group({ x: 40, y: 34, scale: 0.62, turn: -24 }, bow()),
    ),
    scale: 1.5,
  };
};

/**
 * The keys become paths such as "textures/card_0".
 */
export const storeCards: PictureList = inFolder('textures', {
  card_0: vipCard(leaf, 1),
  card_1: vipCard(sky, 2),
  card_2: vipCard(berry, 3),
  card_3: vipCard(honey, 4),
  card_4: present(),
});
