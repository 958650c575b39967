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

  /** The height by which somebody is sorted. Between two things, the one that covers more of them has the last word. */
  heightOf(person: Point): number {
    const near = this.things.filter((thing) => coverOf(thing, person) > 0);
    near.sort((one, other) => coverOf(one, person) - coverOf(other, person));
    return near.reduce((height, thing) => heightBeside(thing, person, height), person.y);
  }
}

/** How far the pictures of both may lie over each other, sideways. */
const coverOf = ({ x, ground: [a, b] }: LongThing, person: Point): number =>
  (a + b) / 2 + reach - Math.abs(person.x - x);

/** The height, changed if by it somebody would be on the wrong side of the thing. */
function heightBeside({ x, y, ground }: LongThing, person: Point, height: number): number {
  const [halfA, halfB] = [ground[0] / 2, ground[1] / 2];
  const dx = person.x - x;
  const dy = person.y - y;
  if (Math.abs(dy) > halfA + halfB) return height;
  // Steps on the ground, to the lower right and to the lower left.
  const a = dx / 2 - dy;
  const b = -dx / 2 - dy;
  const isBehind = a < -halfA || b < -halfB;
  const isBefore = a > halfA || b > halfB;
  if (isBehind === isBefore || isBehind === height > y) return height;
  return y + (isBehind ? 1 : -1) + dy * shrink;
}
