/** The lucky wheel with its lamps, and the television. */
import { box, circle } from '#content/pictures/draw/paths';
import { plate } from '#content/pictures/draw/plate';
import { around, down, drawing, n, shape } from '#content/pictures/draw/svg';
import { palette } from '#content/pictures/palette';
import type { PictureList } from '#content/pictures/source';

const { wood, honey, tomato, cream, spruce, stone } = palette;

/**
 * The frame, the lamps and the hand are all 520 square, so they fit when laid corner on corner.
 * The disc of 440 has to sit 40 in from each side.
 */
const rim = 520;
const disc = 440;

/**
 * Moves the zero point to the middle, so that the parts can be laid out by angle and radius.
 */
const centred = (size: number, ...parts: string[]): string =>
  drawing(size, size, `<g transform="translate(${size / 2} ${size / 2})">${parts.join('')}</g>`);

/** A point at so many degrees from the top. */
function at(degrees: number, radius: number): string {
  const angle = (degrees * Math.PI) / 180;
  // Sine gives x and minus cosine gives y, since y grows downwards: 0 degrees is straight up and
  // 90 is to the right. The result is text for a path, with one space between the numbers, and the
  // lamps rely on that space to split it.
  return `${n(Math.sin(angle) * radius)} ${n(-Math.cos(angle) * radius)}`;
}

/**
 * Sector 0 begins at the top and the rest follow clockwise, 45 degrees each, so sector 2 covers 90
 * to 135. An edge, not the middle of a sector, points straight up while the wheel is unturned.
 */
const sector = (index: number): string => {
  const radius = disc / 2 - 6;
  const path = `M0 0L${at(index * 45, radius)}A${radius} ${radius} 0 0 1 ${at(index * 45 + 45, radius)}Z`;
  const [inner, outer] = index % 2 ? ['#fff6dd', '#ffe7b0'] : ['#ffd2b8', '#f79a78'];
  return shape(path, { fill: around(radius, inner!, outer!), stroke: wood.edge, width: 3 });
};

/**
 * The hub comes after the sectors to cover the point where their tips meet.
 */
const wheel = centred(
  disc,
  shape(circle(0, 0, disc / 2 - 2), { fill: wood.edge }),
  ...Array.from({ length: 8 }, (_, index) => sector(index)),
  shape(circle(0, 0, 46), { fill: honey.edge }),
  shape(circle(0, 0, 40), { fill: down(honey.light, honey.base) }),
  shape(circle(0, 0, 17), { fill: tomato.base, stroke: honey.edge, width: 3 }),
);

const frame = centred(
  rim,
  shape(circle(0, 6, rim / 2 - 8), { fill: '#3a2030', opacity: 0.22 }),
  shape(circle(0, 0, rim / 2 - 8), { fill: wood.edge }),
  shape(circle(0, 0, rim / 2 - 13), { fill: down(tomato.light, tomato.deep) }),
  shape(circle(0, 0, disc / 2 + 3), { fill: tomato.edge }),
);

/** Every other lamp of the rim is lit. */
const lamps = (first: number): string =>
  centred(
    rim,
    ...Array.from({ length: 20 }, (_, index) => {
      // The radius is (520 + 440) / 4 - 4 = 236, on the ring between the disc's edge at 220 and
      // the rim's at 260. Twenty lamps 18 degrees apart close the circle, the first at 9 degrees.
      const [x, y] = at(index * 18 + 9, (rim + disc) / 4 - 4)
        .split(' ')
        .map(Number) as [number, number];
      // 0 lights the even lamps and 1 the odd ones, so the two pictures complement each other and
      // swapping them makes the lights jump. The number of lamps has to stay even, or two
      // neighbours would match where the circle closes.
      const isLit = index % 2 === first;
      return [
        isLit ? shape(circle(x, y, 15), { fill: '#fff3a8', opacity: 0.45, blur: 3 }) : '',
        shape(circle(x, y, 8), { fill: isLit ? '#fffbe0' : honey.deep, stroke: tomato.edge, width: 2.5 }),
      ].join('');
    }),
  );

/** Stands at the top and points at the prize. */
const hand = drawing(
  520,
  520,
  shape('M260 96L236 34Q232 12 260 10Q288 12 284 34Z', {
    fill: down(honey.light, honey.base),
    stroke: honey.edge,
    width: 5,
  }),
  shape(circle(260, 34, 9), { fill: cream.base, stroke: honey.edge, width: 3 }),
);

/**
 * Aerials and legs come before the case, which hides the ends where they join it.
 */
const television = drawing(
  620,
  580,
  shape('M310 74L230 12M310 74L396 8', { stroke: stone.edge, width: 9 }),
  shape(circle(230, 12, 10), { fill: tomato.base, stroke: tomato.edge, width: 3 }),
  shape(circle(396, 10, 10), { fill: tomato.base, stroke: tomato.edge, width: 3 }),
  shape('M120 540L96 576M500 540L524 576', { stroke: wood.edge, width: 18 }),
  plate(20, 66, 580, 490, wood, { radius: 54, outline: 5, rim: 14 }),
  shape(box(60, 94, 440, 434, 40), { fill: spruce.edge }),
  shape(box(68, 102, 424, 418, 34), { fill: down('#3f7d6c', '#1f4a40') }),
  ...[170, 250].map((y) =>
    shape(circle(548, y, 24), { fill: down(honey.light, honey.base), stroke: wood.edge, width: 4 }),
  ),
  ...[330, 352, 374, 396].map((y) => shape(`M530 ${y}H566`, { stroke: wood.edge, width: 6 })),
);

export const luckyWheel: PictureList = {
  'textures/wheel': { svg: wheel, scale: 2 },
  'textures/wheel_rim': { svg: frame, scale: 1.5 },
  'textures/wheel_hand': { svg: hand, scale: 1.5 },
  'textures/lampsA': { svg: lamps(0), scale: 1.5 },
  'textures/lampsB': { svg: lamps(1), scale: 1.5 },
};

export const televisionSet: PictureList = { 'textures/television': { svg: television, scale: 1.5 } };
