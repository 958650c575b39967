/** What grows and lies outdoors, drawn around the point where it stands; x and y are the picture's, y down. */
import { type Colour, darker, lighter, mix } from '#content/figures/kit/colour';
import type { Pen } from '#content/figures/kit/pen';
import { dice } from '#content/pictures/draw/textures';

/**
 * Spread into the options of glows, shadows and highlights, so that they get neither outline nor
 * shading; the alpha is added at each use.
 */
const soft = { line: 0, shade: 0 } as const;

/**
 * The shade lies slightly right of and below the foot: a width of 100 gives an ellipse 100 by 50
 * centred on (6, 3). Call it before drawing the thing itself, or the shade lies over it.
 */
export const shadowOf = (pen: Pen, width: number): void => {
  pen.ellipse(width * 0.06, width * 0.03, width, width * 0.5, '#24303a', { ...soft, alpha: 0.17 });
};

/**
 * Chosen by tone, which wraps around: tone 4 gives the second green again. It has to be a whole
 * number from 0 up.
 */
const needles: Colour[] = ['#2f7f63', '#3b9270', '#2a7360'];

/** A spruce of hanging tiers, as high as asked. */
export const spruce = (pen: Pen, x: number, y: number, height: number, tone = 0): void => {
  const green = needles[tone % needles.length]!;
  // The shape below is drawn for a height of 160, where the scale is 1. Its tip is then at -108 -
  // 40 = -148, so a tree ends a little under the height asked for.
  const size = height / 160;
  pen.at(
    x,
    y,
    () => {
      shadowOf(pen, 84);
      pen.path('M-7 2Q-6 -20 -5 -34L5 -34Q6 -20 7 2Q0 6 -7 2Z', '#8a5a3c', { line: 2 });
      // Tiers from the ground up: lower edge, half width and rise. Each starts below the tip of
      // the one before (-50 against -70), so the overlap leaves no gap, and the order puts upper
      // boughs over lower ones.
      for (const [low, wide, up] of [
        [-18, 44, 52],
        [-50, 36, 48],
        [-80, 27, 44],
        [-108, 18, 40],
      ] as const) {
        // The share of pale green grows with height: 0 for the lowest tier, 90 / 420 or about 0.21
        // for the top one.
        const colour = mix(green, '#8fd08a', (-18 - low) / 420);
        pen.path(
          `M0 ${low - up}Q${wide * 0.35} ${low - up * 0.45} ${wide} ${low - 4}Q${wide * 0.8} ${low + 6} ${wide * 0.56} ${low + 1}Q${wide * 0.34} ${low + 10} 0 ${low + 5}Q${-wide * 0.34} ${low + 10} ${-wide * 0.56} ${low + 1}Q${-wide * 0.8} ${low + 6} ${-wide} ${low - 4}Q${-wide * 0.35} ${low - up * 0.45} 0 ${low - up}Z`,
          colour,
          { line: 2.1 },
        );
        pen.line(
          `M${-wide * 0.5} ${low - 8}Q${-wide * 0.2} ${low - up * 0.45} ${-wide * 0.06} ${low - up * 0.74}`,
          lighter(colour, 0.3),
          3.4,
          0.55,
        );
      }
    },
    { scaleX: size, scaleY: size },
  );
};

/** A tree with a round crown of several clouds; blossoms or fruits if colours are given. */
export const leafy = (
  pen: Pen,
  x: number,
  y: number,
  height: number,
  crown: Colour,
  dots: readonly Colour[] = [],
): void => {
  const size = height / 150;
  pen.at(
    x,
    y,
    () => {
      shadowOf(pen, 104);
      pen.path('M-11 3Q-5 -22 -7 -58L8 -58Q6 -22 12 3Q0 8 -11 3Z', '#9a6a44', { line: 2.2 });
      pen.line('M3 -34Q16 -44 20 -58', '#9a6a44', 6);
      pen.ellipse(26, -74, 62, 52, darker(crown, 0.1), { line: 2.2 });
      pen.ellipse(-28, -76, 66, 56, darker(crown, 0.05), { line: 2.2 });
      pen.ellipse(0, -104, 82, 74, crown, { line: 2.2 });
      // An unlined patch over the middle hides the outlines that cross where the clouds meet, so
      // the crown reads as one mass.
      pen.ellipse(4, -72, 66, 42, mix(crown, darker(crown, 0.1), 0.5), { line: 0 });
      pen.ellipse(-14, -118, 34, 24, lighter(crown, 0.35), { ...soft, alpha: 0.55 });
      pen.ellipse(-38, -86, 22, 15, lighter(crown, 0.35), { ...soft, alpha: 0.4 });
      // The eight spots are dealt out in turn: with two colours the first gets spots 0, 2, 4 and
      // 6, the second the rest. Colours beyond the eighth get none, and an empty list draws
      // nothing.
      dots.forEach((colour, index) => {
        for (const [dx, dy] of [
          [-36, -70],
          [10, -92],
          [-14, -128],
          [34, -66],
          [22, -118],
          [-20, -94],
          [0, -66],
          [-44, -90],
        ].filter((_, at) => at % dots.length === index) as [number, number][])
          pen.ellipse(dx, dy, 11, 10.5, colour, { line: 1.3 });
      });
    },
    { scaleX: size, scaleY: size },
  );
};

export const bush = (
  pen: Pen,
  x: number,
  y: number,
  width: number,
  green: Colour = '#6fb65a',
  dots: readonly Colour[] = [],
): void => {
  const size = width / 60;
  pen.at(
    x,
    y,
    () => {
      shadowOf(pen, 64);
      pen.ellipse(17, -12, 32, 28, darker(green, 0.08));
      pen.ellipse(-17, -13, 34, 30, darker(green, 0.04));
      pen.ellipse(0, -19, 40, 36, green);
      pen.ellipse(-6, -27, 17, 10, lighter(green, 0.35), { ...soft, alpha: 0.5 });
      // Unlike in leafy, each entry is one flower, so repeat a colour to get more of it. A seventh
      // entry lands on the first spot again and covers it.
      dots.forEach((colour, index) => {
        const [dx, dy] = (
          [
            [-18, -14],
            [3, -24],
            [17, -13],
            [-6, -9],
            [-10, -30],
            [9, -8],
          ] as const
        )[index % 6]!;
        pen.ellipse(dx, dy, 8, 7.6, colour, { line: 1.1 });
        pen.ellipse(dx, dy, 2.8, 2.6, '#ffe9a0', { line: 0 });
      });
    },
    { scaleX: size, scaleY: size },
  );
};

/**
 * The outline is about 60 units wide at scale 1, and x and y mark the middle of its foot.
 */
export const rock = (pen: Pen, x: number, y: number, width: number, colour: Colour = '#b9b3aa'): void => {
  const size = width / 60;
  pen.at(
    x,
    y,
    () => {
      shadowOf(pen, 62);
      pen.blob('-30,0 -27,-16 -12,-27 8,-25 24,-16 30,-1 14,8 -14,8', colour);
      pen.blob('-21,-13 -10,-22 6,-20 -2,-12', lighter(colour, 0.45), { ...soft, alpha: 0.7 });
      pen.line('M8 -4L16 -13L13 -18', darker(colour, 0.25), 1.6, 0.6);
    },
    { scaleX: size, scaleY: size },
  );
};

/**
 * Here x and y are the foot of the stem and the head sits 11 * size above it. No transform is
 * used, so each offset and stroke width has to be multiplied by size by hand.
 */
export const blossom = (pen: Pen, x: number, y: number, colour: Colour, size = 1): void => {
  pen.line(`M${x} ${y}L${x} ${y - 9 * size}`, '#5a9a48', 1.8 * size);
  for (const [dx, dy] of [
    [-3, 0],
    [3, 0],
    [0, -3],
    [0, 3],
  ] as const)
    pen.ellipse(x + dx * size, y - 11 * size + dy * size, 5 * size, 5 * size, colour, soft);
  // Drawn last to cover the point where the four petals meet.
  pen.ellipse(x, y - 11 * size, 3.4 * size, 3.4 * size, '#ffd24f', soft);
};

/** Flowers standing in a patch of grass. */
export const flowerBed = (pen: Pen, width: number, colours: readonly Colour[], seed = 1): void => {
  const roll = dice(seed);
  // A width of 110 gives 22 flowers. They are sorted from back to front, so that the nearer ones
  // cover the stems and heads behind them.
  const spots = Array.from({ length: Math.round(width / 5) }, () => {
    const turn = roll(0, Math.PI * 2);
    // The square root spreads the flowers evenly over the area; without it they would crowd in the
    // middle.
    const reach = Math.sqrt(roll(0, 1)) * width * 0.46;
    // Halving the height lays the round patch flat on the ground, like the ellipses under it.
    return [Math.cos(turn) * reach, Math.sin(turn) * reach * 0.5] as const;
  }).sort((p, q) => p[1] - q[1]);
  pen.ellipse(0, 0, width * 1.1, width * 0.55, '#7fbf5c', { ...soft, alpha: 0.3 });
  pen.ellipse(0, 0, width * 0.85, width * 0.42, '#7fbf5c', { ...soft, alpha: 0.35 });
  // Colours go round in the sorted order, so at least one is needed. The size is rolled here,
  // after all the places have been.
  spots.forEach(([px, py], index) => {
    blossom(pen, px, py, colours[index % colours.length]!, roll(0.9, 1.35));
  });
};

export const sunflower = (pen: Pen, x: number, y: number, height = 70): void => {
  const size = height / 70;
  pen.at(
    x,
    y,
    () => {
      pen.line('M0 0Q3 -26 0 -48', '#5a9a48', 4.4);
      pen.path('M1 -18Q14 -30 22 -20Q12 -10 1 -18Z', '#7fbf5c', { line: 1.3 });
      pen.path('M1 -26Q-14 -38 -21 -28Q-11 -18 1 -26Z', '#7fbf5c', { line: 1.3 });
      // Twelve petals at 30 degrees close the circle. Each is turned around the centre of the head
      // at (0, -54), which the brown disc then covers.
      for (let petal = 0; petal < 12; petal++)
        pen.at(0, -54, () => pen.ellipse(0, -12, 8, 13, '#ffc93c', { line: 1.1 }), { angle: petal * 30 });
      pen.ellipse(0, -54, 18, 17, '#9a5f34', { line: 1.4 });
      pen.ellipse(-2, -57, 8, 6, '#c98a52', { ...soft, alpha: 0.7 });
    },
    { scaleX: size, scaleY: size },
  );
};

/**
 * Three blades in a single path: the outer two bend away, the middle one stands straight. As in
 * blossom, size is applied to each number.
 */
export const grass = (pen: Pen, x: number, y: number, colour: Colour, size = 1): void => {
  pen.line(
    `M${x - 6 * size} ${y}Q${x - 6 * size} ${y - 6 * size} ${x - 9 * size} ${y - 9 * size}M${x} ${y}L${x} ${y - 12 * size}M${x + 6 * size} ${y}Q${x + 6 * size} ${y - 6 * size} ${x + 9 * size} ${y - 8 * size}`,
    colour,
    2.4 * size,
    0.8,
  );
};
