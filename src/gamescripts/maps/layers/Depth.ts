import type { Point } from '#engine';

/** Something that is longer than wide, at its point, with the ground that it takes along a and b. */
interface LongThing extends Point {
  ground: readonly [a: number, b: number];
}

/** People are no thicker than that. */
const reach = 60;

/** How much closer together those lie who are moved before or behind a thing, so that they keep their order. */
const shrink = 0.001;

/**
 * What stands lower on the map lies in front. That holds for people and for everything as wide as long; along a long
 * counter it doesn't: who stands behind its near end stands lower than its middle.
 */
export class Depth {
  private readonly things: LongThing[] = [];

  add(thing: LongThing): void {
    if (thing.ground[0] !== thing.ground[1]) this.things.push(thing);
  }

  /** The height by which somebody is sorted. */
  heightOf({ x, y }: Point): number {
    for (const { x: middle, y: height, ground } of this.things) {
      const [halfA, halfB] = [ground[0] / 2, ground[1] / 2];
      const dx = x - middle;
      const dy = y - height;
      if (Math.abs(dx) > halfA + halfB + reach || Math.abs(dy) > halfA + halfB) continue;
      // Steps on the ground, to the lower right and to the lower left.
      const a = dx / 2 - dy;
      const b = -dx / 2 - dy;
      const isBehind = a < -halfA || b < -halfB;
      const isBefore = a > halfA || b > halfB;
      if (isBehind === isBefore || isBehind === dy > 0) continue;
      return height + (isBehind ? 1 : -1) + dy * shrink;
    }
    return y;
  }
}
