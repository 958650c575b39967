/*
 * Draws the small pictures of the store's sheet as strings: payment cards, outcome medals and the
 * shop's sign. card and medal hold what the pictures of one kind share, and take a colour ramp and
 * the path of a mark. Later shapes lie over earlier ones, so the mark comes last.
 */
import { box, circle, oval } from '#content/pictures/draw/paths';
import { down, drawing, group, shape } from '#content/pictures/draw/svg';
import { palette, type Ramp } from '#content/pictures/palette';
import type { Card, Outcome } from '#host/Purchase';

const { cream, honey, leaf, sky, spruce, stone, tomato, wood } = palette;

/** A card to pay with: a strip, a chip, and a mark in its corner. */
const card = (ramp: Ramp, mark: string): string =>
  drawing(
    120,
    80,
    shape(box(3, 3, 114, 74, 14), {
      fill: down(ramp.light, ramp.base, ramp.deep),
      stroke: ramp.edge,
      width: 5,
    }),
    shape(box(5, 16, 110, 13, 0), { fill: ramp.edge, opacity: 0.55 }),
    shape(box(16, 42, 26, 20, 5), { fill: down(honey.shine, honey.base), stroke: honey.edge, width: 3 }),
    shape('M16 52H42M29 42V62', { stroke: honey.edge, width: 2, opacity: 0.7 }),
    shape(mark, { stroke: cream.shine, width: 6 }),
  );

/**
 * Keyed by Card, so the compiler demands a picture when a card is added. The marks lie around x
 * 90, y 53, clear of the chip, which ends at x 42.
 */
export const cardPictures: Record<Card, string> = {
  good: card(leaf, 'M78 53L86 61L102 43'),
  empty: card(stone, 'M82 45L98 61M98 45L82 61'),
  slow: card(sky, `${circle(91, 53, 12)}M91 46V53L96 56`),
};

/**
 * The rim reaches 62 + 2.5 = 64.5 from the middle, within the 70 that the square leaves.
 */
const medal = (ramp: Ramp, mark: string): string =>
  drawing(
    140,
    140,
    shape(circle(70, 70, 62), { fill: down(ramp.shine, ramp.light), stroke: ramp.edge, width: 5 }),
    shape(circle(70, 70, 48), { fill: down(ramp.light, ramp.base, ramp.deep) }),
    shape(mark, { stroke: cream.shine, width: 13 }),
  );

/**
 * Marks are drawn around the medal's middle at 70, 70. unknown and cancelled share a ramp, so only
 * the mark tells them apart.
 */
export const outcomeMarks: Record<Outcome, string> = {
  paid: medal(leaf, 'M47 72L63 88L95 53'),
  late: medal(sky, 'M70 42V72L90 84'),
  unknown: medal(stone, 'M70 42V74M70 96V97'),
  declined: medal(tomato, 'M51 51L89 89M89 51L51 89'),
  cancelled: medal(stone, 'M47 70H93'),
};

/**
 * Five stripes of 16 units run from x 12 to 92: the first spans 12 to 28, the last 76 to 92. The
 * wall spans 18 to 86, so the awning juts out by 6 on either side. Even stripes are tomato, which
 * makes both outer ones alike.
 */
const awning = [0, 1, 2, 3, 4].map((i) =>
  shape(`M${12 + i * 16} 24H${28 + i * 16}V42Q${20 + i * 16} 54 ${12 + i * 16} 42Z`, {
    fill: i % 2 ? cream.shine : down(tomato.light, tomato.base),
    stroke: tomato.edge,
    width: 3,
  }),
);

/** A little shop with a pine cone on its roof. */
export const storeSign = drawing(
  104,
  104,
  shape(oval(52, 97, 40, 5), { fill: wood.edge, opacity: 0.25 }),
  shape(box(18, 38, 68, 57, 8), { fill: down(cream.light, cream.deep), stroke: wood.edge, width: 5 }),
  shape(box(44, 60, 18, 35, 5), { fill: down(spruce.light, spruce.base), stroke: spruce.edge, width: 4 }),
  ...awning,
  group(
    { x: 52, y: 15 },
    shape('M0 -13Q15 -3 10 9Q0 17 -10 9Q-15 -3 0 -13Z', {
      fill: down(wood.light, wood.deep),
      stroke: wood.edge,
      width: 4,
    }),
    shape('M-9 -1L0 5L9 -1M-8 7L0 12L8 7', { stroke: wood.edge, width: 2.5 }),
  ),
);
