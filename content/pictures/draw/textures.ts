/*
 * Draws boards and greenery as strings of SVG shapes, coloured from a ramp. The boards take the
 * places of their grain from a seeded generator, so the same arguments give the same text, while
 * leaf and spruce follow from their measures alone. Shapes are painted in the order they are
 * joined, so shading and upper tiers must come after what they cover.
 */
import type { Ramp } from '#content/pictures/palette';
import { box, polygon, type XY } from './paths';
import { across, down, group, n, shape } from './svg';

/** Draws that look random and yet are the same in every build. */
export function dice(seed: number): (from: number, to: number) => number {
  let state = seed * 2654435761 + 1;
  return (from, to) => {
    state = (Math.imul(state ^ (state >>> 15), 2246822519) + 0x9e3779b9) >>> 0;
    // The upper 24 bits become a fraction from 0 up to, but not including, 1. Each call moves the
    // state on, so adding or reordering calls changes the draws after it.
    return from + ((state >>> 8) / 0x1000000) * (to - from);
  };
}

/** Boards side by side, lying or standing, with a little grain. */
export function planks(
  x: number,
  y: number,
  width: number,
  height: number,
  ramp: Ramp,
  { count = 4, upright = false, seed = 1, grain = true } = {},
): string {
  const roll = dice(seed);
  const along = upright ? height : width;
  const breadth = (upright ? width : height) / count;
  const parts: string[] = [];
  // Measures run across the boards (`from`, `to`) and along them (`start`, `length`); only here
  // are they turned into x and y, so the loop serves both directions.
  const board = (from: number, to: number, start: number, length: number): string =>
    upright ? box(x + from, y + start, to - from, length, 2) : box(x + start, y + from, length, to - from, 2);
  for (let i = 0; i < count; i++) {
    const [from, to] = [i * breadth, (i + 1) * breadth];
    parts.push(shape(board(from, to, 0, along), { fill: i % 2 ? ramp.base : ramp.light, opacity: 1 }));
    parts.push(shape(board(from, from + breadth * 0.14, 0, along), { fill: ramp.shine, opacity: 0.45 }));
    parts.push(shape(board(to - breadth * 0.12, to, 0, along), { fill: ramp.deep, opacity: 0.75 }));
    // A streak starts at 0.7 of the board at the latest and is at most 0.24 long, so it ends
    // before 0.94. Across, it keeps between the light edge and the dark one.
    for (let j = 0; grain && j < 3; j++) {
      const start = roll(0.04, 0.7) * along;
      const middle = from + breadth * roll(0.3, 0.75);
      const length = roll(0.08, 0.24) * along;
      parts.push(shape(board(middle - 0.8, middle + 0.8, start, length), { fill: ramp.deep, opacity: 0.35 }));
    }
  }
  // The clip rounds the outer corners of the whole area; the parts already stand at their final
  // coordinates.
  return group({ within: box(x, y, width, height, 4) }, ...parts);
}

/** A leaf that points to the right, with its stalk's end at (0, 0). */
export function leaf(length: number, ramp: Ramp): string {
  const breadth = length * 0.34;
  // A quadratic curve goes only half as far out as its control point: at length 100 that lies 42.5
  // from the axis and the edge reaches 21.25.
  const outline = `M0 0Q${n(length * 0.35)} ${n(-breadth * 1.25)} ${n(length)} 0Q${n(length * 0.35)} ${n(breadth * 1.25)} 0 0Z`;
  return [
    shape(outline, { fill: down(ramp.light, ramp.base), stroke: ramp.edge, width: length * 0.06 }),
    shape(`M${n(length * 0.12)} 0Q${n(length * 0.5)} ${n(-breadth * 0.12)} ${n(length * 0.8)} 0`, {
      stroke: ramp.shine,
      width: length * 0.045,
      opacity: 0.7,
    }),
  ].join('');
}

/** A spruce of rounded tiers that stands on (0, 0). */
export function spruce(height: number, ramp: Ramp, { tiers = 4, plain = false } = {}): string {
  const parts: string[] = [];
  const trunk = height * 0.09;
  parts.push(
    shape(box(-trunk / 2, -height * 0.14, trunk, height * 0.14, 2), { fill: plain ? ramp.deep : '#6b4023' }),
  );
  // Tiers go from the ground up, each overlapping the one below. At height 100 with four tiers,
  // the first spans -8 to -54 with half-width 30, the last -60.5 to -96 with 15.
  for (let i = 0; i < tiers; i++) {
    const low = -height * (0.08 + (i * 0.7) / tiers);
    const top = low - height * (0.46 - i * 0.035);
    const half = height * (0.3 - (i * 0.2) / tiers);
    const corners: XY[] = [
      [0, top],
      [half, low],
      [half * 0.35, low + height * 0.025],
      [-half * 0.35, low + height * 0.025],
      [-half, low],
    ];
    const tier = polygon(corners, height * 0.045);
    if (plain) {
      parts.push(shape(tier, { fill: ramp.base }));
      continue;
    }
    parts.push(shape(tier, { fill: down(ramp.light, [0.6, ramp.base], [1, ramp.deep]) }));
    // The light comes from the upper left.
    parts.push(shape(tier, { fill: across([0.1, ramp.shine, 0.42], [0.55, ramp.shine, 0]) }));
  }
  return parts.join('');
}
