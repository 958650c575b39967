/*
 * Builds SVG path data for closed outlines, ready to be drawn or to serve as a clip. Coordinates
 * go through `n`, which rounds them to two decimals. The star only works out its points and leaves
 * the soft corners to the polygon, just as the circle is an oval with equal reaches.
 */
import { n } from './svg';

/** A box with rounded corners; four radii run clockwise from the top left. */
export function box(
  x: number,
  y: number,
  width: number,
  height: number,
  radius: number | [number, number, number, number],
): string {
  // Arcs on one side would overlap beyond half the shorter side: a 100 by 40 box asked for a
  // radius of 30 gets 20.
  const limit = Math.min(width, height) / 2;
  const radii = typeof radius === 'number' ? [radius, radius, radius, radius] : radius;
  const [a, b, c, d] = radii.map((r) => Math.max(0, Math.min(r, limit))) as [number, number, number, number];
  const [right, bottom] = [x + width, y + height];
  const arc = (r: number, toX: number, toY: number) =>
    r ? `A${n(r)} ${n(r)} 0 0 1 ${n(toX)} ${n(toY)}` : '';
  return [
    `M${n(x + a)} ${n(y)}H${n(right - b)}`,
    arc(b, right, y + b),
    `V${n(bottom - c)}`,
    arc(c, right - c, bottom),
    `H${n(x + d)}`,
    arc(d, x, bottom - d),
    `V${n(y + a)}`,
    arc(a, x + a, y),
    'Z',
  ].join('');
}

export const circle = (x: number, y: number, radius: number): string => oval(x, y, radius, radius);

/**
 * Width and height reach from the middle to the rim. It takes two arcs because SVG draws nothing
 * for an arc that ends where it starts.
 */
export const oval = (x: number, y: number, width: number, height: number): string =>
  `M${n(x - width)} ${n(y)}A${n(width)} ${n(height)} 0 1 1 ${n(x + width)} ${n(y)}` +
  `A${n(width)} ${n(height)} 0 1 1 ${n(x - width)} ${n(y)}Z`;

export type XY = readonly [number, number];

/** A closed shape through its corners, each rounded by as much as its sides allow. */
export function polygon(points: readonly XY[], radius = 0): string {
  if (!radius) return `M${points.map(([x, y]) => `${n(x)} ${n(y)}`).join('L')}Z`;
  const pieces = points.map((corner, i) => {
    const towards = (other: XY): XY => {
      const [dx, dy] = [other[0] - corner[0], other[1] - corner[1]];
      // A corner takes at most half of a side, so two roundings can meet but not cross: on a side
      // of 10, a radius of 8 takes 5.
      const share = Math.min(0.5, radius / Math.hypot(dx, dy));
      return [corner[0] + dx * share, corner[1] + dy * share];
    };
    const start = towards(points.at(i - 1)!);
    const end = towards(points[(i + 1) % points.length]!);
    return `${i ? 'L' : 'M'}${n(start[0])} ${n(start[1])}Q${n(corner[0])} ${n(corner[1])} ${n(end[0])} ${n(end[1])}`;
  });
  return `${pieces.join('')}Z`;
}

/** A star with its first tip at the top; `waist` is how far in the notches lie. */
export function star(x: number, y: number, radius: number, waist = 0.52, tips = 5, softness = 0.24): string {
  const points = Array.from({ length: tips * 2 }, (_, i): XY => {
    const angle = (i * Math.PI) / tips - Math.PI / 2;
    // Odd points are the notches: radius 34 with waist 0.6 puts them 20.4 from the middle.
    const reach = i % 2 ? radius * waist : radius;
    return [x + Math.cos(angle) * reach, y + Math.sin(angle) * reach];
  });
  return polygon(points, radius * softness);
}
