/** x and y, upwards, in units of the em. */
export type Point = readonly [number, number];
/** From its first to its last point: straight with two, bent towards the middle one with three. */
export type Segment = readonly [Point, Point] | readonly [Point, Point, Point];
/** A closed line; what lies to its right is filled. */
export type Contour = readonly Segment[];

const between = (a: Point, b: Point, share: number): Point => [
  a[0] + (b[0] - a[0]) * share,
  a[1] + (b[1] - a[1]) * share,
];
const distance = (a: Point, b: Point): number => Math.hypot(b[0] - a[0], b[1] - a[1]);

/** A curve's length, measured closely enough along its chord and its frame. */
const lengthOf = (segment: Segment): number =>
  segment.length === 2
    ? distance(segment[0], segment[1])
    : (distance(segment[0], segment[2]) * 2 +
        distance(segment[0], segment[1]) +
        distance(segment[1], segment[2])) /
      3;

/** The piece of a segment between two shares of its length. */
function pieceOf(segment: Segment, from: number, to: number): Segment {
  if (from === 0 && to === 1) return segment;
  if (segment.length === 2) {
    return [between(segment[0], segment[1], from), between(segment[0], segment[1], to)];
  }
  const [start, bend, end] = segment;
  const at = (a: number, b: number) => between(between(start, bend, a), between(bend, end, a), b);
  return [at(from, from), at(from, to), at(to, to)];
}

/** Degrees by which the line turns from one segment into the next; negative is outwards. */
function turnOf(before: Segment, after: Segment): number {
  const [a, b] = [before.at(-2)!, before.at(-1)!];
  const [c, d] = [after[0], after[1]];
  const [x1, y1, x2, y2] = [b[0] - a[0], b[1] - a[1], d[0] - c[0], d[1] - c[1]];
  return (Math.atan2(x1 * y2 - y1 * x2, x1 * x2 + y1 * y2) * 180) / Math.PI;
}

/** The same line with its outer corners rounded; what two corners share is halved. */
export function rounded(contour: Contour, radius: number): Contour {
  const sharpest = 35;
  const count = contour.length;
  const lengths = contour.map(lengthOf);
  const cuts = contour.map((segment, i) => {
    const next = (i + 1) % count;
    if (turnOf(segment, contour[next]!) > -sharpest) return 0;
    return Math.min(radius, lengths[i]! / 2, lengths[next]! / 2);
  });
  const pieces = contour.map((segment, i) => {
    const before = cuts[(i + count - 1) % count]!;
    return pieceOf(segment, before / lengths[i]!, 1 - cuts[i]! / lengths[i]!);
  });
  return pieces.flatMap((piece, i): Segment[] => {
    if (!cuts[i]) return [piece];
    return [piece, [piece.at(-1)!, contour[i]!.at(-1)!, pieces[(i + 1) % count]![0]]];
  });
}
