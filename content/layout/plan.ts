/**
 * Both maps are drawn from above at a slant. On the ground, a runs to the lower right and b to the lower left; on the
 * map, x runs to the right and y upwards from the top left corner, so that everything lies below y 0.
 */
export interface Point {
  x: number;
  y: number;
}

/** Side of the square pictures into which a map is cut. */
export const tileSide = 512;

export type Spot = readonly [a: number, b: number];

/** The corner of the ground at which a and b begin. */
export const plan =
  (origin: Point) =>
  (a: number, b: number): Point => ({ x: origin.x + a - b, y: origin.y - (a + b) / 2 });

/** The way back: which piece of ground lies at a point of the map. */
export const ground =
  (origin: Point) =>
  ({ x, y }: Point): Spot => [(x - origin.x) / 2 + origin.y - y, origin.y - y - (x - origin.x) / 2];

/** A step on the ground as a step on the map. */
export const step = (a: number, b: number): Point => ({ x: a - b, y: -(a + b) / 2 });

export const moved = (point: Point, by: Point): Point => ({ x: point.x + by.x, y: point.y + by.y });

/** A piece of ground between two corners, as a and b. */
export interface Ground {
  from: Spot;
  to: Spot;
}

/** The ground around a spot, so long along a and b. */
export const around = ([a, b]: Spot, [long, wide]: Spot): Ground => ({
  from: [a - long / 2, b - wide / 2],
  to: [a + long / 2, b + wide / 2],
});

export const isOn = ({ from, to }: Ground, a: number, b: number): boolean =>
  a >= from[0] && a <= to[0] && b >= from[1] && b <= to[1];

/** Where somebody looks: down right, up left, down left, up right. */
export const facing = { downRight: 1, upLeft: 2, downLeft: 3, upRight: 4 } as const;
export type Facing = (typeof facing)[keyof typeof facing];

export interface Stand extends Point {
  facing: Facing;
}
