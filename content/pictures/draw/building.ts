/*
 * Draws parts of buildings as strings of SVG: shingled roofs, lit windows, awnings, flower boxes
 * and strings of lights. Each function collects its shapes in painting order, later ones covering
 * earlier ones, and returns them joined. Colours come from palette ramps, and the irregular
 * touches from dice that are made anew from a seed in each call.
 */
import { palette, type Ramp } from '#content/pictures/palette';
import { box, circle, oval, polygon, type XY } from './paths';
import { down, group, n, round, shape } from './svg';
import { dice } from './textures';

const { cream, wood, darkWood, honey, tomato, leaf } = palette;

/** Rows of rounded shingles within an outline; `area` is the box around it. */
export function shingles(
  outline: string,
  [x, y, width, height]: readonly [number, number, number, number],
  ramp: Ramp,
  { size = 34, seed = 3 } = {},
): string {
  const roll = dice(seed);
  const parts = [shape(outline, { fill: ramp.deep })];
  const rows = Math.ceil(height / (size * 0.62));
  // Rows are painted from the bottom up, so that each overlaps the one below it: a shingle is 1.15
  // sizes tall, but rows are only 0.62 apart. With size 34 and height 100, `rows` is 5 and six
  // rows are painted.
  for (let row = rows; row >= 0; row--) {
    const top = y + row * size * 0.62 - size * 0.5;
    // Odd rows shift by half a shingle, so that joints do not line up. Starting one size too far
    // left leaves no gap at the edge.
    for (let at = x - size + (row % 2 ? size / 2 : 0); at < x + width + size; at += size) {
      const face = roll(0, 1) > 0.72 ? ramp.light : ramp.base;
      parts.push(
        shape(box(at + 1, top, size - 2, size * 1.15, [2, 2, size * 0.48, size * 0.48]), {
          fill: down(ramp.deep, [0.45, face], [1, face]),
          stroke: ramp.edge,
          width: 1.6,
        }),
      );
    }
  }
  // Lies over all the shingles, so that light and shade run across the whole roof and not shingle
  // by shingle.
  parts.push(
    shape(outline, {
      fill: down([0, '#ffffff', 0.2], [0.35, '#ffffff', 0], [0.75, '#000000', 0], [1, '#000000', 0.22]),
    }),
  );
  return group({ within: outline }, ...parts);
}

/** A window with a warm room behind it. */
export function litWindow(
  x: number,
  y: number,
  width: number,
  height: number,
  { arch = 10, panes = 2, frame = cream as Ramp } = {},
): string {
  const glass = box(x, y, width, height, [arch, arch, 4, 4]);
  // Only the bars between panes: two panes in a width of 60 give one bar at x + 30, and a single
  // pane gives none.
  const bars = Array.from({ length: panes - 1 }, (_, i) => x + ((i + 1) * width) / panes);
  const cross = `${bars.map((at) => `M${n(at)} ${n(y)}V${n(y + height)}`).join('')}M${n(x)} ${n(y + height * 0.42)}H${n(x + width)}`;
  // The same outline is stroked ever thinner, 13, then 7, then 2.5, so the order matters: 3 units
  // of the dark edge stay visible on either side of the frame.
  return [
    shape(glass, { stroke: darkWood.edge, width: 13 }),
    shape(glass, { fill: round(0.5, 0.55, 0.75, '#fffbd0', [0.45, '#ffe07c'], [1, '#ff9d3d']) }),
    shape(cross, { stroke: frame.deep, width: 5 }),
    shape(glass, { stroke: frame.base, width: 7 }),
    shape(glass, { stroke: frame.shine, width: 2.5, opacity: 0.8 }),
    shape(
      polygon([
        [x + width * 0.1, y + height * 0.9],
        [x + width * 0.42, y + 6],
        [x + width * 0.58, y + 6],
        [x + width * 0.26, y + height * 0.9],
      ]),
      {
        fill: '#ffffff',
        opacity: 0.2,
      },
    ),
  ].join('');
}

/** A striped awning with a scalloped hem. */
export function awning(
  x: number,
  y: number,
  width: number,
  height: number,
  ramp: Ramp,
  stripes = 10,
): string {
  const breadth = width / stripes;
  const parts: string[] = [];
  for (let i = 0; i < stripes; i++) {
    const from = x + i * breadth;
    const tone = i % 2 ? cream : ramp;
    // Pulls the upper corners 7% towards the middle, so that the awning widens downwards: with x 0
    // and width 200, the top runs from 7 to 193. The rail painted last has the same span.
    const lean = (at: number) => x + width / 2 + (at - x - width / 2) * 0.93;
    // The arc's radius is half the stripe's breadth, which makes each scallop a half circle that
    // hangs that far below `y + height`.
    const panel = `M${n(lean(from))} ${n(y)}L${n(lean(from + breadth))} ${n(y)}L${n(from + breadth)} ${n(y + height)}A${n(breadth / 2)} ${n(breadth / 2)} 0 0 1 ${n(from)} ${n(y + height)}Z`;
    parts.push(
      shape(panel, {
        fill: down(tone.light, [0.7, tone.base], [1, tone.deep]),
        stroke: darkWood.edge,
        width: 2.5,
      }),
    );
  }
  parts.push(
    shape(box(x + width * 0.035, y - 5, width * 0.93, 9, 4), {
      fill: wood.base,
      stroke: darkWood.edge,
      width: 2.5,
    }),
  );
  return parts.join('');
}

/** A box full of flowers. */
export function flowerBox(x: number, y: number, width: number, colors: readonly string[], seed = 5): string {
  const roll = dice(seed);
  const parts: string[] = [];
  for (let at = x + 4; at < x + width - 2; at += 9) {
    parts.push(shape(circle(at, y - roll(0, 6), 8), { fill: roll(0, 1) > 0.5 ? leaf.base : leaf.deep }));
  }
  for (let at = x + 6; at < x + width - 4; at += 12) {
    // Needs at least one colour, and a roll that stays below the length.
    const color = colors[Math.floor(roll(0, colors.length))]!;
    const top = y - roll(5, 13);
    parts.push(
      shape(circle(at, top, 5.5), { fill: color }),
      shape(circle(at, top, 2), { fill: honey.light }),
    );
  }
  // Painted last, so that the box hides the lower parts of leaves and blossoms.
  parts.push(
    shape(box(x, y, width, 17, 5), { fill: down(wood.light, wood.deep), stroke: darkWood.edge, width: 3 }),
    shape(box(x + 5, y + 3, width - 10, 3, 1.5), { fill: wood.shine, opacity: 0.6 }),
  );
  return parts.join('');
}

/** Lights on a line that sags between two points. */
export function lights(from: XY, to: XY, sag: number, count: number): string {
  // A quadratic curve comes only halfway to its control point, hence twice the sag: between two
  // ends at height 0, a sag of 20 puts the control point at 40 and the line's middle at 20.
  const middle: XY = [(from[0] + to[0]) / 2, (from[1] + to[1]) / 2 + sag * 2];
  const parts = [
    shape(`M${n(from[0])} ${n(from[1])}Q${n(middle[0])} ${n(middle[1])} ${n(to[0])} ${n(to[1])}`, {
      stroke: darkWood.edge,
      width: 2.5,
    }),
  ];
  const tones = [honey.light, '#ffb27a', '#fff1a8', tomato.light];
  for (let i = 1; i <= count; i++) {
    // Dividing by one more than the count keeps lights off both ends: three of them sit at 0.25,
    // 0.5 and 0.75.
    const t = i / (count + 1);
    const at = (axis: 0 | 1) =>
      (1 - t) ** 2 * from[axis] + 2 * t * (1 - t) * middle[axis] + t ** 2 * to[axis];
    // The same curve as the line's, worked out for each axis, with the bulb hung 8 below it.
    const [x, y] = [at(0), at(1) + 8];
    parts.push(
      shape(circle(x, y, 20), {
        fill: round(0.5, 0.5, 0.5, [0, '#ffe9a0', 0.75], [0.4, '#ffc85a', 0.25], [1, '#ffb03a', 0]),
      }),
      shape(oval(x, y, 5, 6.5), { fill: tones[i % tones.length]! }),
      shape(circle(x - 1.3, y - 2, 1.6), { fill: '#ffffff' }),
    );
  }
  return parts.join('');
}
