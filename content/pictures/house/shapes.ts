/** Parts that furniture is put together from. x runs to the lower right, y to the lower left, z up. */
import { type Colour, darker, lighter, lineOf } from '#content/figures/kit/colour';
import { block, onPicture, type Spot, tub } from '#content/figures/kit/iso';
import type { Pen } from '#content/figures/kit/pen';
import type { Finish } from './finishes';

/**
 * Joins the projected spots into a closed path, in the order given, rounded to one decimal: 12.345
 * becomes 12.3.
 */
const corners = (...spots: Spot[]): string =>
  `M${spots
    .map((spot) =>
      onPicture(spot)
        .map((value) => Math.round(value * 10) / 10)
        .join(' '),
    )
    .join('L')}Z`;

/** Where a spot lies on the picture. */
export const at = (x: number, y: number, z = 0): [number, number] => onPicture([x, y, z]);

/** Where a thing touches the ground. */
export const groundShadow = (pen: Pen, long: number, wide: number): void => {
  // The shadow reaches 5 past each side, and its nearest corner 4 more. For 40 by 60 the half
  // sizes are 25 and 35, with that corner at 29, 39. Call it before the thing itself, which would
  // otherwise be darkened.
  const [a, b] = [long / 2 + 5, wide / 2 + 5];
  pen.path(corners([-a, -b, 0], [a, -b, 0], [a + 4, b + 4, 0], [-a, b, 0]), '#3a2030', {
    line: 0,
    shade: 0,
    alpha: 0.17,
  });
};

export const roundShadow = (pen: Pen, width: number): void => {
  // Moved by 2 to the right and down, it peeps out from under a round foot. It is fixed to the
  // picture's origin, so it suits things that stand in the middle.
  pen.ellipse(2, 2, width, width / 2, '#3a2030', { line: 0, shade: 0, alpha: 0.17 });
};

/** A flat shape lying at a height. */
export const sheet = (
  pen: Pen,
  z: number,
  outline: readonly (readonly [x: number, y: number])[],
  colour: Colour,
  line = 1.3,
): void => {
  // The outline has ground positions without a height; z is added to every corner, which keeps the
  // shape level. A line of 0 leaves it without an edge, as for patterns within a larger sheet.
  pen.path(corners(...outline.map(([x, y]): Spot => [x, y, z])), colour, { line, shade: 0.5 });
};

/**
 * x and y are the middle, not a corner: 0, 0, 170, 170 runs from -85 to 85. The corners go round
 * in order, as a path needs to avoid crossing itself.
 */
export const rectangle = (x: number, y: number, long: number, wide: number): [number, number][] => [
  [x - long / 2, y - wide / 2],
  [x + long / 2, y - wide / 2],
  [x + long / 2, y + wide / 2],
  [x - long / 2, y + wide / 2],
];

/** A line over the ground or along a side. */
export const seam = (pen: Pen, from: Spot, to: Spot, colour: Colour, width = 1.3, alpha = 0.7): void => {
  // Both ends are projected on their own, so a seam may also climb or lean, as on a roof.
  const [x1, y1] = onPicture(from);
  const [x2, y2] = onPicture(to);
  pen.line(`M${x1} ${y1}L${x2} ${y2}`, colour, width, alpha);
};

/** What makes a top of wood, rattan or porcelain. */
export const grain = (pen: Pen, z: number, [long, wide]: readonly [number, number], finish: Finish): void => {
  const dark = darker(finish.top, 0.22);
  const [a, b] = [long / 2, wide / 2];
  // Make 1 has three seams between four planks: a width of 60 puts them at -15, 0 and 15. Stopping
  // 1 short of the edge keeps a rounding error from adding a seam there.
  if (finish.make === 1) {
    for (let y = -b + wide / 4; y < b - 1; y += wide / 4) seam(pen, [-a, y, z], [a, y, z], dark, 1.2, 0.6);
  } else if (finish.make === 2) {
    // Make 2 is a net with a step of 7 that ends 4 inside the edges, so the weave does not touch
    // the rim.
    for (let y = -b + 7; y < b - 2; y += 7) seam(pen, [-a + 4, y, z], [a - 4, y, z], dark, 1.1, 0.45);
    for (let x = -a + 7; x < a - 2; x += 7) seam(pen, [x, -b + 4, z], [x, b - 4, z], dark, 1.1, 0.45);
  } else {
    // Any other make gets a single frame in the trim colour, 5 inside the edge.
    for (const inset of [5])
      for (const [from, to] of [
        [
          [-a + inset, -b + inset],
          [a - inset, -b + inset],
        ],
        [
          [a - inset, -b + inset],
          [a - inset, b - inset],
        ],
        [
          [a - inset, b - inset],
          [-a + inset, b - inset],
        ],
        [
          [-a + inset, b - inset],
          [-a + inset, -b + inset],
        ],
      ] as const)
        seam(pen, [...from, z], [...to, z], finish.trim, 2, 0.95);
  }
};

/** A table with four legs. */
export const table = (
  pen: Pen,
  [long, wide]: readonly [number, number],
  height: number,
  finish: Finish,
): void => {
  const [a, b] = [long / 2, wide / 2];
  groundShadow(pen, long, wide);
  // Legs run from the far corner to the near one, so that near legs cover far ones. Set in by 8
  // and 8 thick, they stand 4 inside the edge of the top.
  for (const [x, y] of [
    [-a + 8, -b + 8],
    [a - 8, -b + 8],
    [-a + 8, b - 8],
    [a - 8, b - 8],
  ] as const)
    block(pen, [x - 4, y - 4, 0], [x + 4, y + 4, height - 8], finish.body);
  // The parts overlap to hide their joints. At a height of 50 the legs end at 42, this frame spans
  // 36 to 44 and the top 44 to 50.
  block(pen, [-a + 6, -b + 6, height - 14], [a - 6, b - 6, height - 6], finish.body);
  block(pen, [-a, -b, height - 6], [a, b, height], finish.make === 3 ? finish.trim : finish.body, {
    top: finish.top,
  });
  // The grain must follow the top, which would paint over it.
  grain(pen, height, [long, wide], finish);
};

/** A round table on one foot. */
export const roundTable = (pen: Pen, width: number, height: number, finish: Finish): void => {
  // Foot, column and top are stacked with an overlap of 1: at a height of 50 they span 0 to 8, 7
  // to 44 and 43 to 50.
  roundShadow(pen, width * 0.95);
  tub(pen, [0, 0, 0], { width: width * 0.3, foot: width * 0.5, height: 8, colour: finish.trim });
  tub(pen, [0, 0, 7], { width: width * 0.3, foot: width * 0.2, height: height - 13, colour: finish.body });
  tub(pen, [0, 0, height - 7], {
    width,
    height: 7,
    colour: finish.make === 3 ? finish.trim : finish.body,
    inside: finish.top,
  });
  const dark = finish.make === 3 ? finish.trim : darker(finish.top, 0.2);
  const ring = (share: number, thick: number) => {
    // Rings are drawn straight in picture units around the origin, with the height as a negative
    // y. That fits because the table stands at 0, 0; a table moved elsewhere would leave its rings
    // behind.
    const [rx, ry] = [(width / 2) * share, (width / 4) * share];
    pen.line(
      `M${-rx} ${-height}a${rx} ${ry} 0 1 0 ${rx * 2} 0a${rx} ${ry} 0 1 0 ${-rx * 2} 0`,
      dark,
      thick,
      0.6,
    );
  };
  if (finish.make === 1) ring(0.82, 1.4);
  else if (finish.make === 2) for (const share of [0.9, 0.8, 0.7, 0.6]) ring(share, 1.1);
  else ring(0.88, 2.2);
};

export const cup = (pen: Pen, spot: Spot, colour: Colour, drink = '#c98a4a'): void => {
  tub(pen, spot, { width: 10, height: 7, foot: 7, colour, inside: drink });
};

export const plate = (pen: Pen, spot: Spot, width: number, colour: Colour = '#fff6e6'): void => {
  const [x, y] = onPicture(spot);
  // The darker ellipse 1 lower is the plate's thickness, and the small one on top its hollow. The
  // width counts on the picture.
  pen.ellipse(x, y + 1, width, width / 2, darker(colour, 0.2), { line: 1.2 });
  pen.ellipse(x, y, width, width / 2, colour, { line: 1.2, shade: 0.4 });
  pen.ellipse(x, y, width * 0.6, width * 0.3, darker(colour, 0.08), { line: 0, shade: 0.3 });
};

export const teapot = (pen: Pen, spot: Spot, colour: Colour, size = 1): void => {
  const [x, y] = onPicture(spot);
  pen.at(
    x,
    y,
    () => {
      // Handle and spout come before the body, which hides their roots. All is drawn around the
      // point where the pot stands, so size makes it grow upwards from there.
      pen.line('M8 -10Q17 -12 18 -6Q17 -1 8 -3', darker(colour, 0.25), 3);
      pen.path('M-9 -9Q-15 -10 -18 -15L-15 -16Q-12 -11 -8 -12Z', colour, { line: 1.3 });
      pen.path('M-10 -8Q-10 0 -6 1L6 1Q10 0 10 -8Q8 -14 0 -14Q-8 -14 -10 -8Z', colour, { line: 1.4 });
      pen.path('M-7 -12Q0 -17 7 -12Q0 -9 -7 -12Z', lighter(colour, 0.2), { line: 1.2 });
      pen.ellipse(0, -16, 4, 4, colour, { line: 1.1 });
    },
    { scaleX: size, scaleY: size },
  );
};

/** A vase or pot with something green or flowering. */
export const flowers = (pen: Pen, spot: Spot, pot: Colour, blossoms: Colour[], size = 1): void => {
  const [x, y] = onPicture(spot);
  pen.at(
    x,
    y,
    () => {
      for (const [dx, dy, angle] of [
        [-7, -20, -25],
        [0, -25, 0],
        [7, -20, 25],
      ] as const)
        pen.at(dx, dy, () => pen.ellipse(0, 0, 9, 17, '#7fb35a', { line: 1.2 }), { angle });
      blossoms.forEach((colour, index) => {
        // There are four places for blossoms. A fifth colour wraps round and covers the first, and
        // an empty list leaves bare leaves.
        const [dx, dy] = (
          [
            [-8, -25],
            [1, -32],
            [9, -25],
            [-2, -22],
          ] as const
        )[index % 4]!;
        pen.ellipse(dx, dy, 10, 9.4, colour, { line: 1.2 });
        pen.ellipse(dx, dy, 3.4, 3.2, '#ffe08a', { line: 0 });
      });
      // The pot is painted after the plants to hide where they begin.
      pen.path('M-7 -13L-5 0A5 2.5 0 0 0 5 0L7 -13Z', pot, { line: 1.4 });
      pen.ellipse(0, -13, 14, 5, darker(pot, 0.2), { line: 1.2 });
    },
    { scaleX: size, scaleY: size },
  );
};

/** A paper lantern that hangs from a point. */
export const lantern = (pen: Pen, x: number, y: number, colour: Colour = '#f0624a', size = 1): void => {
  pen.at(
    x,
    y,
    () => {
      // The point given is the hook, and everything hangs below it. Size scales from there too, so
      // a larger lantern reaches lower but stays attached: the tassel ends at 34, or at about 65
      // for a size of 1.9. The glow comes first, behind the paper.
      pen.ellipse(0, 15, 46, 44, '#ffd98a', { line: 0, shade: 0, alpha: 0.28 });
      pen.line('M0 0L0 5', '#7a4a30', 1.6);
      pen.ellipse(0, 15, 22, 21, colour, { line: 1.5 });
      pen.line('M-5 5.6Q-9 15 -5 24.4M5 5.6Q9 15 5 24.4M0 5L0 25', lineOf(colour), 1, 0.45);
      pen.ellipse(-4, 11, 6, 7, '#ffe9b8', { line: 0, shade: 0, alpha: 0.6 });
      pen
        .bar([-4, 5], [4, 5], 3.4, '#f2c04b', { line: 1 })
        .bar([-4, 25], [4, 25], 3.4, '#f2c04b', { line: 1 });
      pen.line('M0 27L0 34', '#f2c04b', 2.4);
    },
    { scaleX: size, scaleY: size },
  );
};

/** Round and soft, for stools and floors. */
export const stool = (pen: Pen, spot: Spot, finish: Pick<Finish, 'body' | 'cloth'>, width = 36): void => {
  const [x, y] = onPicture(spot);
  // The shadow is laid at the stool's own spot, so a stool placed above the ground takes its
  // shadow up with it.
  pen.ellipse(x + 1, y + 2, width + 5, (width + 5) / 2, '#3a2030', { line: 0, shade: 0, alpha: 0.15 });
  tub(pen, spot, { width, foot: width * 0.86, height: 11, colour: finish.body });
  // The cushion lies at 12, just over the body's height of 11, and is 3 narrower, which leaves a
  // thin rim of wood: 33 on the usual 36.
  pen.ellipse(x, y - 12, width - 3, width / 2 - 1.5, finish.cloth, { line: 1.3, shade: 0.7 });
  pen.ellipse(x - width / 8, y - 13.5, width * 0.4, width * 0.14, '#fff6e0', {
    line: 0,
    shade: 0,
    alpha: 0.35,
  });
};

export const books = (pen: Pen, [x, y, z]: Spot, colours: Colour[]): void => {
  colours.forEach((colour, index) => {
    // Odd books are pushed 2 along x so that the pile looks uneven. Each is 4 thick, so three
    // starting at z end at z + 12; the list runs from the bottom up.
    const turn = index % 2 ? 2 : 0;
    block(pen, [x - 9 + turn, y - 7, z + index * 4], [x + 9 + turn, y + 7, z + index * 4 + 4], colour, {
      right: '#f5ead0',
    });
  });
};

/** A bottle with something bright in it. */
export const flask = (pen: Pen, spot: Spot, drink: Colour, size = 1): void => {
  const [x, y] = onPicture(spot);
  pen.at(
    x,
    y,
    () => {
      pen.path('M-3 -22L-3 -13L-9 -2Q-9 2 0 2Q9 2 9 -2L3 -13L3 -22Z', '#e8f4f2', { line: 1.3, shade: 0.3 });
      // The drink goes over the glass and stays within its outline, filling it from -8 down; the
      // stopper closes the neck last.
      pen.path('M-6 -8L-8 -2Q-8 1 0 1Q8 1 8 -2L6 -8Q0 -6 -6 -8Z', drink, { line: 0 });
      pen.ellipse(0, -22, 8, 3.4, '#c98a52', { line: 1.1 });
    },
    { scaleX: size, scaleY: size },
  );
};
