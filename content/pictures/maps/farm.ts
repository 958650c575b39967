/** The ground of the farm: beds, waters, pasture and the ways between them. */

import { block, tub } from '#content/figures/kit/iso';
import type { Pen } from '#content/figures/kit/pen';
import * as farm from '#content/layout/farm';
import { distanceToWay, ways } from '#content/layout/farmRoads';
import { ground, isOn, type Point, type Spot } from '#content/layout/plan';
import { dice } from '#content/pictures/draw/textures';
import { flowerBed, rock } from '#content/pictures/house/garden';
import { groundShadow } from '#content/pictures/house/shapes';
import { fills } from './floors';
import { grow, type MayStand, meadow, strew } from './nature';
import { type Bounds, Painting } from './painting';
import { boat, duck } from './village';

/**
 * Takes a layout point to its spot on the ground. Layout points have y growing upwards, the
 * picture has it growing downwards, which is why y changes its sign throughout; painting.spotAt is
 * the counterpart for picture coordinates.
 */
const spotAt = ground(farm.origin);

/** Each plot has its own soil with furrows; together they lie in a bed. */
function digBeds(painting: Painting): void {
  // All beds become one flat list, so that each pass below can run over every plot before the next
  // pass begins.
  const plots = Object.entries(farm.beds).flatMap(([bed, list]) =>
    list.map(({ point, plot }) => ({ bed, spot: spotAt(point), half: plot / 2 })),
  );
  const square = ([a, b]: Spot, half: number, look: string) =>
    `<rect x="${a - half}" y="${b - half}" width="${half * 2}" height="${half * 2}" ${look}/>`;
  // The bounds handed over must enclose the drawing, so the rim below, 13 wider than its plot, is
  // laid with 14.
  const lay = ([a, b]: Spot, half: number, svg: string) =>
    painting.lay([a - half, b - half], [a + half, b + half], svg);
  // The rims of all plots go first. Neighbouring rims flow together into one bed, and none of them
  // can cover the soil of the plot beside it. Plots for trees get neither rim nor soil.
  for (const { spot, half, bed } of plots)
    if (bed !== 'trees') lay(spot, half + 14, square(spot, half + 13, 'rx="16" fill="#d9b57c"'));
  for (const { spot, half, bed } of plots) {
    if (bed === 'trees') continue;
    const [a, b] = spot;
    // Four furrows, each in the middle of a quarter of the plot: with half 40 they lie at -30,
    // -10, 10 and 30 from its centre. The narrow lighter strip is the lit upper edge.
    const furrows = Array.from({ length: 4 }, (_, row) => {
      const y = b - half + ((row + 0.5) * half * 2) / 4;
      return (
        `<rect x="${a - half + 6}" y="${y - 6}" width="${half * 2 - 12}" height="12" rx="6" fill="#b98156"/>` +
        `<rect x="${a - half + 9}" y="${y - 5}" width="${half * 2 - 18}" height="3" rx="1.5" fill="#d29c6e" opacity="0.8"/>`
      );
    });
    lay(
      spot,
      half,
      square(spot, half, 'rx="9" fill="#7f5233"') +
        square(spot, half - 2, 'rx="8" fill="#9a6740"') +
        furrows.join(''),
    );
  }
}

/** So far before a corner a way begins to bend. */
const bend = 110;

/** A way through its corners, rounded off. */
function curve(spots: readonly Spot[]): string {
  // The point on the line from the first spot to the second that is `bend` away from the first: on
  // a stretch of 440 it lies a quarter along. Stretches between two corners need at least 220, or
  // their bends overlap, and two equal spots in a row would divide by zero.
  const towards = ([a, b]: Spot, [c, d]: Spot): string => {
    const share = bend / Math.hypot(c - a, d - b);
    return `${Math.round(a + (c - a) * share)} ${Math.round(b + (d - b) * share)}`;
  };
  const corner = (spot: Spot) => spot.map(Math.round).join(' ');
  // The slice drops the first spot, so at index i the corner is spots[i + 1], with spots[i] before
  // it and spots[i + 2] after it. The line stops short of the corner, which then serves as control
  // point of the curve.
  const bends = spots
    .slice(1, -1)
    .map((spot, i) => `L${towards(spot, spots[i]!)}Q${corner(spot)} ${towards(spot, spots[i + 2]!)}`);
  // A way of two spots has no corners and becomes a plain straight line.
  return `M${corner(spots[0]!)}${bends.join('')}L${corner(spots.at(-1)!)}`;
}

function pave(painting: Painting): void {
  // Each width is laid for all ways before the next one. Were each way finished by itself, its
  // dark edge would run across the ways it meets.
  for (const [colour, width] of [
    ['#cfae74', 86],
    ['#ecd7a8', 74],
    ['#f4e4bf', 34],
  ] as const)
    for (const way of ways) {
      const spots = way.map(spotAt);
      const [as, bs] = [spots.map(([a]) => a), spots.map(([, b]) => b)];
      // The margin of 50 leaves room for half of the widest stroke, 43, including its round ends.
      painting.lay(
        [Math.min(...as) - 50, Math.min(...bs) - 50],
        [Math.max(...as) + 50, Math.max(...bs) + 50],
        `<path d="${curve(spots)}" fill="none" stroke-linejoin="round" stroke-linecap="round" stroke="${colour}" stroke-width="${width}" ${width < 40 ? 'opacity="0.5"' : ''}/>`,
      );
    }
}

/** The outline of a lattice, so far outside its slots. */
function outline({ point, size, rows }: farm.Lattice, margin: number): [x: number, y: number][] {
  // Walks the rows along one end. Slots are 40 apart and `middle` is counted in slots, so a row of
  // 5 around middle 6 reaches from slot 4 to slot 8, 160 to 320 from the left edge, before the
  // margin is added outwards. A negative margin draws the outline inwards.
  const side = (end: -1 | 1) =>
    rows.map(([row, length, middle]): [number, number] => [
      point.x - size.width / 2 + 40 * (middle + (end * (length - 1)) / 2) + end * margin,
      -point.y + size.height / 2 - 40 * row,
    ]);
  const [left, right] = [side(-1), side(1)];
  // One extra point halfway between the ends of the first or last row, moved outwards, so that the
  // shape closes in a round rather than a flat edge.
  const cap = (points: [number, number][], by: number): [number, number] => [
    (points[0]![0] + points[1]![0]) / 2,
    points[0]![1] + by,
  ];
  const low = cap([left[0]!, right[0]!], margin * 0.7);
  const high = cap([left.at(-1)!, right.at(-1)!], -margin * 0.7);
  // Goes round once: bottom, up the right side, top, down the left. reverse() turns the array
  // itself, so both caps must have been computed before. The first point is not repeated; those
  // who use the ring close it themselves.
  return [low, ...right, high, ...left.reverse()];
}

/**
 * Least and greatest x and y, widened by `reach` so that the outline's stroke is not cut off.
 */
const boundsOf = (points: readonly (readonly [number, number])[], reach: number): Bounds => [
  Math.min(...points.map(([x]) => x)) - reach,
  Math.min(...points.map(([, y]) => y)) - reach,
  Math.max(...points.map(([x]) => x)) + reach,
  Math.max(...points.map(([, y]) => y)) + reach,
];

/**
 * Moves every point towards its neighbours, which count one part each against two for the point
 * itself. A corner at 0, 0 between 40, 0 and 0, 40 moves to 10, 10. The number of points stays the
 * same, and repeating it softens the shape further.
 */
const smooth = (points: [number, number][]): [number, number][] =>
  points.map((point, i) => {
    // The ring closes here: at(-1) gives the last point for the first, and the remainder gives the
    // first for the last.
    const [before, after] = [points.at(i - 1)!, points[(i + 1) % points.length]!];
    return [(before[0] + point[0] * 2 + after[0]) / 4, (before[1] + point[1] * 2 + after[1]) / 4];
  });

function fill(painting: Painting): void {
  // Three rings from the same lattice, painted from the outside in: bank, water and a brighter
  // middle lying 10 inside the outer slots.
  const shore = smooth(smooth(outline(farm.pond, 92)));
  const water = smooth(smooth(outline(farm.pond, 58)));
  const deep = smooth(smooth(outline(farm.pond, -10)));
  const flat = { shade: 0 };
  painting.spread(boundsOf(shore, 20), (pen) => {
    pen.blob(shore, '#e9d7a6', { ...flat, line: 5, lineColour: '#cbb279' });
    pen.blob(water, '#62b7c6', { ...flat, line: 5, lineColour: '#4a93a8' });
    pen.blob(deep, '#7bcbd6', { ...flat, line: 0, alpha: 0.75 });
    const roll = dice(12);
    for (let glint = 0; glint < 26; glint++) {
      const turn = roll(0, Math.PI * 2);
      // The root spreads the glints evenly over the area; without it they would crowd in the
      // middle, where a ring of the same breadth holds less water.
      const reach = Math.sqrt(roll(0, 1));
      const x = farm.pond.point.x + Math.cos(turn) * reach * 370;
      const y = -farm.pond.point.y + Math.sin(turn) * reach * 230;
      pen.line(`M${x} ${y}q${roll(12, 22)} 7 ${roll(28, 48)} 0`, '#dff6f8', 4, 0.7);
    }
  });
  for (const [index, [x, y]] of shore.entries()) {
    // Every second point of the bank stays empty. Of the others, those divisible by 6 get a rock
    // and the rest reeds, so six points bear one rock and two clumps.
    if (index % 2) continue;
    painting.put(painting.spotAt(x, y), { left: 40, up: 70 }, (pen) => {
      if (index % 6 === 0) rock(pen, 0, 0, 38);
      else
        for (const [dx, high] of [
          [-9, 34],
          [0, 46],
          [9, 38],
        ] as const) {
          pen.line(`M${dx / 2} 0Q${dx / 2} ${-high / 2} ${dx} ${-high}`, '#6fa552', 3);
          pen.ellipse(dx, -high, 7, 17, '#a8683a', { line: 1.2 });
        }
    });
  }
  const [a, b] = spotAt(farm.pond.point);
  // On the bank: in the water it would lie below the fish.
  painting.put(spotAt({ x: 2880, y: -2130 }), { left: 80, up: 50, down: 40 }, (pen) => boat(pen, '#f2b95c'));
  painting.put([a + 60, b + 170], { left: 30, up: 30 }, (pen) => duck(pen));
  painting.put([a + 100, b + 140], { left: 30, up: 30 }, (pen) => duck(pen, '#ffe08a'));
}

function fence(painting: Painting): void {
  const edge = smooth(smooth(outline(farm.pasture, 62)));
  painting.spread(boundsOf(edge, 10), (pen) => {
    pen.blob(edge, '#bfe38a', { shade: 0, line: 4, lineColour: '#9fcb6f' });
  });
  // Posts stand at even distances; each holds the rails to the next one.
  const posts: [number, number][] = [];
  // The distance still to go until the next post, carried from one edge to the next. An edge of
  // 100 gets posts at 0, 46 and 92; then 138 - 100 leaves 38, where the next edge has its first.
  // Starting afresh at each corner would make the gaps uneven.
  let left = 0;
  edge.forEach((from, i) => {
    const to = edge[(i + 1) % edge.length]!;
    const length = Math.hypot(to[0] - from[0], to[1] - from[1]);
    for (; left < length; left += 46)
      posts.push([
        from[0] + ((to[0] - from[0]) * left) / length,
        from[1] + ((to[1] - from[1]) * left) / length,
      ]);
    left -= length;
  });
  // The gate lies where the herder works.
  const gate = farm.herdSpot;
  // The gate is a layout point, so its y is added where a picture coordinate would be subtracted.
  const isGate = ([x, y]: [number, number]) => Math.hypot(x - gate.x, y + gate.y) < 75;
  posts.forEach((from, i) => {
    const to = posts[(i + 1) % posts.length]!;
    // The pen stands at this post, so the rails need only the offset to the next. The last post
    // reaches back to the first and closes the fence.
    const [dx, dy] = [to[0] - from[0], to[1] - from[1]];
    painting.put(painting.spotAt(...from), { left: 60, up: 60, down: 50 }, (pen: Pen) => {
      const wood = '#fbf0d8';
      // Rails fall away when either end lies within 75 of the herder; the posts remain and frame
      // the opening.
      if (!isGate(from) && !isGate(to))
        for (const up of [14, 28]) pen.bar([0, -up], [dx, dy - up], 5, wood, { line: 1.4 });
      pen.bar([0, 0], [0, -36], 8, wood, { line: 1.5 });
    });
  });
}

function furnish(painting: Painting): void {
  const at = (point: Point, size: Parameters<Painting['put']>[1], draw: (pen: Pen) => void) =>
    painting.put(spotAt(point), size, draw);
  // A yard below the mill, and the cart that takes everything to the restaurant.
  const [a, b] = spotAt(farm.mill.point);
  painting.lay(
    [a - 130, b - 120],
    [a + 130, b + 120],
    `<rect x="${a - 126}" y="${b - 116}" width="252" height="232" rx="34" fill="#b3a289"/><rect x="${a - 120}" y="${b - 110}" width="240" height="220" rx="30" fill="${fills.flagstones}"/>`,
  );
  at(farm.cart, { left: 110, up: 110, down: 60 }, (pen) => {
    pen.ellipse(0, 4, 170, 76, '#3a2030', { line: 0, shade: 0, alpha: 0.16 });
    const wheel = (x: number, y: number) => {
      pen.ellipse(x, y, 46, 50, '#8a5a3a').ellipse(x, y, 32, 36, '#d9a35f');
      pen.line(`M${x - 14} ${y}L${x + 14} ${y}M${x} ${y - 16}L${x} ${y + 16}`, '#8a5a3a', 3.4);
    };
    // The cart is built from back to front: floor, two rear walls, tubs, front wall, wheels. The
    // tubs stand at 32, the top of the floor, and the lower front wall then hides their feet but
    // not what is in them.
    block(pen, [-48, -34, 22], [48, 34, 32], '#b5793f');
    block(pen, [-48, -34, 32], [48, -28, 56], '#c98f58');
    block(pen, [-48, -34, 32], [-42, 34, 56], '#c98f58');
    for (const [x, y, colour] of [
      [-20, -14, '#ff8f3c'],
      [10, -14, '#8fca6a'],
      [-20, 12, '#ee4438'],
      [12, 12, '#ffd93c'],
    ] as const)
      tub(pen, [x, y, 32], { width: 32, foot: 28, height: 20, colour: '#d9a35f', inside: colour });
    block(pen, [-48, 28, 32], [48, 34, 50], '#d79a5c');
    wheel(-62, 0);
    wheel(18, 40);
    pen.bar([66, 2], [108, 24], 6, '#a8703f');
  });
  for (const [x, y] of hives)
    at({ x, y }, { left: 40, up: 60 }, (pen) => {
      groundShadow(pen, 34, 34);
      block(pen, [-15, -15, 6], [15, 15, 24], '#ffe08a');
      block(pen, [-15, -15, 24], [15, 15, 42], '#fff3cf');
      block(pen, [-18, -18, 42], [18, 18, 48], '#e5a04a');
      pen.line('M-24 -40q5 -7 9 0M18 -54q5 -7 9 0M30 -30q5 -7 9 0', '#8a5a3a', 2.4);
    });
  for (const [x, y] of bales)
    at({ x, y }, { left: 60, up: 70 }, (pen) => {
      groundShadow(pen, 60, 40);
      // Two bales lie side by side from 0 to 24, and the third rests on them from 24 to 48, across
      // the gap. It comes last so that it covers their upper edges.
      for (const [from, to] of [
        [
          [-32, -18, 0],
          [0, 18, 24],
        ],
        [
          [2, -18, 0],
          [34, 18, 24],
        ],
        [
          [-15, -18, 24],
          [17, 18, 48],
        ],
      ] as const)
        block(pen, [...from], [...to], '#f0c860');
    });
}

/**
 * Layout points, hence the negative y. They are read when furnish runs, so the module must have
 * finished loading before paintFarm is called.
 */
const hives: [number, number][] = [
  [690, -2270],
  [760, -2310],
  [640, -2330],
];
const bales: [number, number][] = [
  [3560, -1190],
  [3640, -1100],
  [3480, -1270],
];

/** Low enough for everybody to walk through. */
function scatterFlowers(painting: Painting, isFree: (x: number, y: number) => boolean): void {
  const roll = dice(77);
  const mixes = [
    ['#ffd24f', '#fffaf0'],
    ['#ffb3a0', '#fff0c0', '#f5b0d8'],
    ['#c9a0ee', '#fffaf0', '#a67ae0'],
  ];
  for (let index = 0; index < 130; index++) {
    // All three throws happen before the test, so a rejected bed uses up as many as an accepted
    // one and the beds after it keep their places.
    const [x, y, width] = [roll(60, farm.size.width - 60), roll(60, farm.size.height - 60), roll(70, 150)];
    // Tests the middle and four points around it. A bed 100 wide needs free ground 60 to the left
    // and right and 30 above and below.
    if (![-0.6, 0, 0.6].every((side) => isFree(x + side * width, y) && isFree(x, y + side * width * 0.5)))
      continue;
    painting.put(
      painting.spotAt(x, y),
      { left: width, up: width / 2 + 30, down: width / 2 },
      (pen) => flowerBed(pen, width, mixes[index % 3]!, index + 1),
      -5000,
    );
  }
}

/**
 * Lays the ground from the bottom up: meadow, ways, beds, pond, pasture, then buildings and
 * plants. Ways come before beds and water, which therefore cover them where they touch. Wild
 * growth follows last and is kept off the rest by the tests below.
 */
export function paintFarm(): Painting {
  const painting = new Painting(farm.size, farm.origin);
  meadow(painting, 9);
  pave(painting);
  digBeds(painting);
  fill(painting);
  fence(painting);
  furnish(painting);
  const isGround = (x: number, y: number): boolean => {
    const spot = painting.spotAt(x, y);
    return farm.taken.some((piece) => isOn(piece, ...spot));
  };
  // A little wider than the bank at 92 and the pasture at 62, so that nothing takes root on their
  // edges.
  const water = smooth(outline(farm.pond, 100));
  const herd = smooth(outline(farm.pasture, 80));
  // A way is 43 wide on each side of its line, so 75 keeps a strip of about 32 clear beside it.
  const isWay = (x: number, y: number) => distanceToWay({ x, y: -y }) < 75;
  const isWild = (x: number, y: number) =>
    !isGround(x, y) &&
    !isWay(x, y) &&
    !farm.isOpen({ x, y: -y }) &&
    !isInside(water, x, y) &&
    !isInside(herd, x, y);
  // Probes the whole figure of a plant, not just its foot, so that a crown does not hang over a
  // way or a bed. At height 100 it looks at -8, 20, 48 and 76 above the foot, each at the left
  // edge, the middle and the right edge. What rises above the upper edge of the picture is not
  // tested.
  const mayStand: MayStand = (x, y, width, height) => {
    for (let up = -8; up <= height; up += 28)
      for (const side of [-0.5, 0, 0.5]) {
        const above = y - up;
        if (above > 0 && !isWild(x + width * side, above)) return false;
      }
    return true;
  };
  grow(painting, mayStand, 6);
  // Looser than isWild: low growth may also stand in the pasture and on open ground. The flower
  // beds add their own test to stay out of the pasture.
  const isGrass = (x: number, y: number) => !isGround(x, y) && !isWay(x, y) && !isInside(water, x, y);
  scatterFlowers(painting, (x, y) => isGrass(x, y) && !isInside(herd, x, y));
  strew(painting, isGrass, 4);
  for (const point of farm.sunflowers)
    painting.put(spotAt(point), { left: 60, up: 50 }, (pen) =>
      pen.ellipse(0, 0, 74, 34, '#b98156', { line: 1.4, shade: 0 }),
    );
  return painting;
}

/** Whether a point lies within an outline. */
function isInside(outline: readonly (readonly [number, number])[], x: number, y: number): boolean {
  let inside = false;
  outline.forEach(([x1, y1], i) => {
    const [x2, y2] = outline[(i + 1) % outline.length]!;
    // Counts the edges crossed on the way to the right; an odd number means inside. In a square
    // from 0 to 10, the point 5, 5 crosses only the edge at 10. Comparing both ends in the same
    // way counts a shared corner once and skips level edges, so the division never meets a zero.
    if (y1 > y !== y2 > y && x < x1 + ((x2 - x1) * (y - y1)) / (y2 - y1)) inside = !inside;
  });
  return inside;
}
