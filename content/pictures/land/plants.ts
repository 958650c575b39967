/** Single plants, drawn around the point where they leave the ground. `grown` is 0 for a sprout and 1 when it is ripe. */
import { type Colour, darker, lighter } from '#content/figures/kit/colour';
import type { Pen } from '#content/figures/kit/pen';

/**
 * The pen's origin is the foot of the plant and y grows downwards, so everything above the ground
 * has a negative y.
 */
export type Plant = (pen: Pen, grown: number) => void;

/**
 * A pointed leaf with its foot at x, y, turned about that foot by the angle. The curve reaches
 * half as far as its control point, so a leaf of length 30 is about 10 wide.
 */
const leaf = (pen: Pen, x: number, y: number, length: number, angle: number, green: Colour): void => {
  pen.at(
    x,
    y,
    () =>
      pen.path(
        `M0 0Q${-length * 0.34} ${-length * 0.5} 0 ${-length}Q${length * 0.34} ${-length * 0.5} 0 0Z`,
        green,
        { line: 1.5 },
      ),
    { angle },
  );
};

/**
 * Leaves from one foot, shorter the further they lean: with length 26 and angle 62 a leaf measures
 * 26 * (1 - 62 / 260), about 19.8. Later angles are painted over earlier ones.
 */
const tuft = (pen: Pen, green: Colour, length: number, angles: readonly number[]): void => {
  for (const angle of angles) leaf(pen, 0, 0, length * (1 - Math.abs(angle) / 260), angle, green);
};

/**
 * Outer pairs come first and the upright leaf last, so that it lies in front.
 */
const spray = [-62, 62, -34, 34, 0] as const;

export const grain =
  (ears: Colour, straw: Colour): Plant =>
  (pen, grown) => {
    // The young form takes neither colour, so all grains look alike until they are ripe.
    if (grown < 1) {
      tuft(pen, '#8fce5f', 26, spray);
      return;
    }
    // The lean is how far the tip stands beside the foot, and it also tilts the seeds of that ear.
    for (const [lean, high] of [
      [-11, 38],
      [11, 40],
      [-4, 46],
      [5, 50],
    ] as const) {
      pen.line(`M0 0Q${lean * 0.3} ${-high * 0.6} ${lean} ${-high}`, straw, 2.6);
      // Four pairs of seeds run down from just above the tip: on the stalk 50 high they sit at
      // -58, -53.4, -48.8 and -44.2. Each pair spreads by 24 to either side of the lean.
      for (let seed = 0; seed < 4; seed++)
        for (const side of [-1, 1])
          pen.at(
            lean + side * 2.8,
            -high + seed * 4.6 - 8,
            () => pen.ellipse(0, 0, 5, 8, ears, { line: 1 }),
            { angle: side * 24 + lean },
          );
    }
  };

/** Leaves above, and the shoulder of the root looking out of the ground. */
export const root =
  (colour: Colour, green: Colour, width = 15): Plant =>
  (pen, grown) => {
    if (grown < 1) {
      tuft(pen, green, 22, [-44, 44, 0]);
      return;
    }
    // The leaves are drawn before the root, so its shoulder hides the point where they meet.
    tuft(pen, green, 34, [-66, 66, -40, 40, -14, 14]);
    pen.ellipse(0, 0, width, width * 0.86, colour, { line: 1.5 });
    pen.ellipse(-width * 0.18, -width * 0.16, width * 0.3, width * 0.2, lighter(colour, 0.5), {
      line: 0,
      shade: 0,
    });
  };

export const cabbage =
  (green: Colour, heart: Colour): Plant =>
  (pen, grown) => {
    // Only the outer leaves shrink, from 30 to 18; the heart is absent until the cabbage is ripe.
    const size = grown < 1 ? 0.6 : 1;
    for (const angle of [-84, 84, -54, 54, -26, 26]) leaf(pen, 0, 0, 30 * size, angle, green);
    if (grown < 1) return;
    pen.ellipse(0, -12, 27, 24, heart, { line: 1.6 });
    pen.line('M0 -2Q-4 -12 0 -22M0 -4Q7 -11 8 -18M0 -4Q-8 -10 -9 -17', darker(heart, 0.2), 1.4, 0.7);
  };

export const broccoli: Plant = (pen, grown) => {
  for (const angle of [-78, 78, -48, 48]) leaf(pen, 0, 0, grown < 1 ? 20 : 30, angle, '#7fb86a');
  if (grown < 1) return;
  // The stem comes before the heads, which then cover its upper end.
  pen.bar([0, 0], [0, -10], 9, '#a9d27a', { line: 1.3 });
  for (const [x, y] of [
    [-9, -15],
    [9, -15],
    [0, -20],
    [-4, -13],
    [5, -12],
  ] as const)
    pen.ellipse(x, y, 16, 14, '#4f9a55', { line: 1.4 });
};

/** A round bush with fruits among its leaves. */
export const bearing =
  (fruit: Colour, { green = '#74b95c', long = 1, size = 10 } = {}): Plant =>
  (pen, grown) => {
    // A young bush is a plain tuft in its own green; the fruit colour, length and size matter only
    // once it is ripe.
    if (grown < 1) {
      tuft(pen, green, 25, spray);
      return;
    }
    // Two darker lobes lie behind the lighter crown, which gives the bush its depth; painted later
    // they would cover it.
    pen.ellipse(-10, -13, 25, 22, darker(green, 0.06)).ellipse(10, -13, 25, 22, darker(green, 0.06));
    pen.ellipse(0, -23, 30, 27, green);
    pen.ellipse(-4, -30, 13, 7, lighter(green, 0.4), { line: 0, shade: 0, alpha: 0.5 });
    for (const [x, y] of [
      [-12, -10],
      [2, -17],
      [13, -12],
      [-5, -27],
      [9, -28],
      [1, -5],
    ] as const) {
      // `long` stretches the height alone: an eggplant of size 9 and long 1.6 is 9 by 14.4. The
      // highlight below moves up by the same stretch, so it keeps its place on the fruit.
      pen.ellipse(x, y, size, size * long, fruit, { line: 1.2 });
      pen.ellipse(x - size * 0.18, y - size * long * 0.2, size * 0.3, size * 0.24, '#ffffff', {
        line: 0,
        shade: 0,
        alpha: 0.6,
      });
    }
  };

export const corn: Plant = (pen, grown) => {
  const high = grown < 1 ? 26 : 56;
  pen.line(`M0 0L0 ${-high}`, '#7fb65a', 4.4);
  // Each leaf sits at a share of the stalk's height and is half as long as the stalk, so both ages
  // keep their proportions: 0.5 * 56 gives 28 when ripe, 0.5 * 26 gives 13 when young.
  for (const [y, angle] of [
    [0.2, -52],
    [0.3, 52],
    [0.55, -42],
    [0.66, 42],
  ] as const)
    leaf(pen, 0, -high * y, high * 0.5, angle, '#8fca62');
  if (grown < 1) return;
  for (const [x, y, angle] of [
    [6, -26, 20],
    [-6, -37, -20],
  ] as const)
    pen.at(
      x,
      y,
      () => {
        pen.ellipse(0, -5, 11, 22, '#ffd24f', { line: 1.3 });
        // The husk is painted after the cob to wrap its lower end, and inside the same turn so
        // that both lean together.
        pen.path('M-6 4Q-8 -4 -5 -9Q0 0 5 -9Q8 -4 6 4Q0 9 -6 4Z', '#9fd06c', { line: 1.2 });
      },
      { angle },
    );
  pen.line(
    `M0 ${-high}L-6 ${-high - 10}M0 ${-high}L0 ${-high - 13}M0 ${-high}L6 ${-high - 10}`,
    '#e0b060',
    2.6,
  );
};

/**
 * The log is the same at both ages; only the mushrooms on it grow, from fixed feet.
 */
export const mushroom: Plant = (pen, grown) => {
  pen.bar([-15, 2], [13, -4], 12, '#a8703f');
  pen.ellipse(-15, 2, 11, 12, '#eac790', { line: 1.3 });
  const size = grown < 1 ? 0.55 : 1;
  for (const [x, y, width] of [
    [-7, -8, 19],
    [9, -12, 23],
    [0, -2, 16],
  ] as const) {
    pen.bar([x, y], [x, y - 6 * size], 6 * size, '#fff3dc', { line: 1.2 });
    // The cap starts and ends at its rim, bulging high above and slightly below. With width 23 at
    // y -12 the rim lies at -19 and the top at -28, halfway to the control point at -37.
    pen.path(
      `M${x - (width / 2) * size} ${y - 7 * size}Q${x} ${y - 25 * size} ${x + (width / 2) * size} ${y - 7 * size}Q${x} ${y - 2 * size} ${x - (width / 2) * size} ${y - 7 * size}Z`,
      '#c98a5a',
      { line: 1.5 },
    );
  }
};

export const strawberry: Plant = (pen, grown) => {
  for (const angle of [-80, 80, -46, 46, -14, 14]) leaf(pen, 0, 0, grown < 1 ? 17 : 25, angle, '#6fb65a');
  if (grown < 1) return;
  for (const [x, y] of [
    [-13, 0],
    [12, -1],
    [0, 5],
  ] as const) {
    pen.path(
      `M${x - 6} ${y - 6}Q${x} ${y - 10} ${x + 6} ${y - 6}Q${x + 6} ${y + 3} ${x} ${y + 8}Q${x - 6} ${y + 3} ${x - 6} ${y - 6}Z`,
      '#f0483c',
      { line: 1.3 },
    );
    // The green cap covers the flat upper edge of the berry, so it has to follow the body.
    pen.line(`M${x - 5} ${y - 7}L${x + 5} ${y - 7}`, '#7fc05a', 2.6);
    pen.line(`M${x - 2} ${y - 2}l0 1M${x + 2} ${y}l0 1M${x} ${y + 3}l0 1`, '#ffe08a', 1.6);
  }
};

/**
 * These leaves have feet of their own beside the middle, so they still look out once the fruit is
 * painted over them.
 */
export const watermelon: Plant = (pen, grown) => {
  for (const [x, angle] of [
    [-15, -74],
    [15, 74],
    [-8, -40],
    [9, 40],
  ] as const)
    leaf(pen, x, 1, 20, angle, '#7fbf62');
  if (grown < 1) return;
  pen.ellipse(0, -9, 37, 30, '#5fae5a');
  pen.line('M-10 -22Q-15 -9 -10 4M0 -24L0 6M10 -22Q15 -9 10 4', '#2f7f4a', 3.4, 0.85);
  pen.ellipse(-7, -16, 10, 6, '#c8f0a8', { line: 0, shade: 0, alpha: 0.55 });
};

export const pineapple: Plant = (pen, grown) => {
  for (const angle of [-78, 78, -52, 52, -24, 24]) leaf(pen, 0, 0, grown < 1 ? 22 : 31, angle, '#6fae74');
  if (grown < 1) return;
  pen.ellipse(0, -21, 22, 29, '#f5b53c');
  pen.line(
    'M-8 -30L7 -13M-10 -22L2 -9M-2 -34L10 -20M8 -30L-7 -13M10 -22L-2 -9M2 -34L-10 -20',
    '#c07a24',
    1.3,
    0.7,
  );
  // The tuft on top grows from y -33, inside the upper end of the fruit, and is drawn last to hide
  // that edge.
  for (const angle of [-40, 40, -16, 16]) leaf(pen, 0, -33, 16, angle, '#6fb65a');
};

/**
 * Both ages have the same bush and five shoots; a young one is scaled by 0.7 and drawn in other
 * greens.
 */
export const tea: Plant = (pen, grown) => {
  const green = grown < 1 ? '#8fce72' : '#5fa862';
  const size = grown < 1 ? 0.7 : 1;
  pen.ellipse(0, -10 * size, 46 * size, 28 * size, green);
  for (const [x, y, angle] of [
    [-14, -18, -30],
    [0, -21, 0],
    [14, -18, 30],
    [-6, -12, -14],
    [8, -12, 14],
  ] as const)
    leaf(pen, x * size, y * size, 13 * size, angle, grown < 1 ? '#a9dc8a' : '#b9e68a');
};

/** Climbs over a trellis as wide as its plot. */
export const vine =
  (fruit: (pen: Pen, x: number, y: number) => void, green: Colour = '#7fbf62'): Plant =>
  (pen, grown) => {
    const high = grown < 1 ? 24 : 62;
    for (const x of [-42, -14, 14, 42]) {
      // The feet follow the slant of the plot: the stem at -42 starts at 21, the one at 42 starts
      // at -21.
      const foot = -x * 0.5;
      pen.line(`M${x} ${foot}Q${x + 7} ${foot - high / 2} ${x} ${foot - high}`, '#6fa552', 2.6);
      // The odd step of 11 makes y switch between even and odd, so leaves change sides. A ripe
      // stem has them at 8, 19, 30, 41 and 52, and only the one at 30, divisible by 3, is lighter;
      // a young stem stops after 19.
      for (let y = 8; y < high; y += 11)
        leaf(pen, x, foot - y, 16, y % 2 ? 62 : -62, y % 3 ? green : lighter(green, 0.18));
      leaf(pen, x, foot - high, 15, 0, green);
    }
    if (grown < 1) return;
    // Heights here are meant for a level trellis; the call below shifts them along the slant, so
    // the fruit at 32, -58 hangs at -69.2.
    for (const [x, y] of [
      [-36, -26],
      [-24, -44],
      [-6, -22],
      [4, -48],
      [20, -28],
      [32, -58],
      [40, -34],
    ] as const)
      fruit(pen, x, y - x * 0.35);
  };

/**
 * The fruit is drawn around its own origin to be turned, while the flower at its upper end is
 * placed directly and stays unturned.
 */
export const cucumberFruit = (pen: Pen, x: number, y: number): void => {
  pen.at(x, y, () => pen.ellipse(0, 6, 9, 24, '#4f9f4f', { line: 1.3 }), { angle: 8 });
  pen.ellipse(x, y - 6, 6, 5, '#ffd24f', { line: 1 });
};
export const peaPod = (pen: Pen, x: number, y: number): void => {
  pen.at(
    x,
    y,
    () => {
      pen.path('M-5 -9Q8 0 -2 14Q-12 4 -5 -9Z', '#a3d85f', { line: 1.3 });
      // The peas are drawn inside the same turn as the pod, otherwise they would slip out of its
      // middle.
      pen.ellipse(-2, -2, 5, 5, '#7fbf42', { line: 0 }).ellipse(-2, 4, 5, 5, '#7fbf42', { line: 0 });
    },
    { angle: 14 },
  );
};
/**
 * Rows of three, two and one, from the top, so that each lower grape overlaps those above.
 */
export const grapeBunch = (pen: Pen, x: number, y: number): void => {
  for (const [dx, dy] of [
    [-6, -4],
    [0, -5],
    [6, -4],
    [-3, 1],
    [3, 1],
    [0, 7],
  ] as const)
    pen.ellipse(x + dx, y + dy, 8, 8, '#8f5fc0', { line: 1.1 });
};
