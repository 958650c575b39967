/** Decorations of hall and kitchen. */
import { type Colour, darker } from '#content/figures/kit/colour';
import { block, onRightSide, tub, upright } from '#content/figures/kit/iso';
import type { Pen } from '#content/figures/kit/pen';
import { shadowOf } from './garden';
import type { Drawing } from './grounds';
import { at, groundShadow, lantern, rectangle, seam, sheet } from './shapes';

// Carpets and tiles lie flat.

export const strawMat: Drawing = (pen) => {
  // The larger sheet shows as a rim: 170 against 156 leaves 7 on each side. The seams below end at
  // 78, half of 156, to stay off that rim.
  sheet(pen, 0, rectangle(0, 0, 170, 170), '#c99a52');
  sheet(pen, 0, rectangle(0, 0, 156, 156), '#eacb85');
  for (let x = -72; x <= 72; x += 8) seam(pen, [x, -78, 0], [x, 78, 0], '#c99a52', 1.6, 0.6);
  // The five bindings come after the fine straws so that they run over them.
  for (let y = -60; y <= 60; y += 30) seam(pen, [-78, y, 0], [78, y, 0], '#a8743a', 2, 0.6);
};

/**
 * Six squares of 26 make 156, so the centres run from -65 to 65 and the outer edges lie at 78,
 * which leaves a rim of 7 on the base of 170. Cream squares are painted where column plus row is
 * odd; the base shows through elsewhere.
 */
export const checked: Drawing = (pen) => {
  sheet(pen, 0, rectangle(0, 0, 170, 170), '#d0503c');
  for (let x = 0; x < 6; x++)
    for (let y = 0; y < 6; y++)
      if ((x + y) % 2) sheet(pen, 0, rectangle(-65 + x * 26, -65 + y * 26, 26, 26), '#fff1d8', 0);
  // Multiplying by 1.07 carries the fringe outwards on both sides, from 85 to about 91 and from
  // -85 to about -91.
  for (const side of [-85, 85])
    for (let y = -78; y <= 78; y += 12) seam(pen, [side, y, 0], [side * 1.07, y, 0], '#fff1d8', 3, 1);
};

/**
 * The three sheets shrink from 176 to 164 to 140 and leave borders of 6 and 12. The clouds are
 * placed by ground position but drawn in picture units, so their shape is not slanted with the
 * floor.
 */
export const cloudCarpet: Drawing = (pen) => {
  sheet(pen, 0, rectangle(0, 0, 176, 176), '#f2c04b');
  sheet(pen, 0, rectangle(0, 0, 164, 164), '#3f8f9a');
  sheet(pen, 0, rectangle(0, 0, 140, 140), '#5fb3ba', 0);
  for (const [x, y, size] of [
    [0, 0, 1.5],
    [-46, 40, 0.9],
    [44, -42, 0.9],
    [48, 42, 0.8],
    [-46, -44, 0.8],
  ] as const) {
    const [px, py] = at(x, y);
    pen.at(
      px,
      py,
      () => {
        // The three puffs share one colour and have no line, so they melt into one cloud; a line
        // would show where they overlap.
        pen.ellipse(-13, 1, 24, 12, '#fffaf0', { line: 0, shade: 0 });
        pen.ellipse(12, 1, 26, 13, '#fffaf0', { line: 0, shade: 0 });
        pen.ellipse(0, -4, 26, 16, '#fffaf0', { line: 0, shade: 0 });
      },
      { scaleX: size, scaleY: size },
    );
  }
};

export const homecoming: Drawing = (pen) => {
  // A circle lying on the floor appears half as high as it is wide.
  const round = (width: number, colour: Colour, line = 0) =>
    pen.ellipse(0, 0, width, width / 2, colour, { line, shade: 0.3 });
  // The discs must go from large to small, since each covers the middle of the one before: 240
  // under 226 leaves a ring of 7, and 186 under 178 one of 4.
  round(240, '#f2c04b', 1.6);
  round(226, '#c93f38');
  round(186, '#f2c04b');
  round(178, '#d9503f');
  // Twelve petals stand 30 degrees apart. Their centres keep the same two to one flattening, 66 by
  // 33, and at the sides they reach 66 + 15 = 81, inside the disc of radius 89.
  for (let petal = 0; petal < 12; petal++) {
    const turn = (petal / 12) * Math.PI * 2;
    pen.ellipse(Math.cos(turn) * 66, Math.sin(turn) * 33, 30, 15, '#ffd98a', { line: 0 });
  }
  round(92, '#f2c04b');
  round(80, '#fff1d8');
  // The sign is written as upright squares, and scaleY of 0.5 lays it flat on the carpet.
  pen.at(0, 0, () => pen.line('M-14 -14L14 -14L14 14L-14 14ZM-7 -7L7 -7L7 7L-7 7Z', '#c93f38', 4.4), {
    scaleY: 0.5,
    angle: 0,
  });
};

/**
 * Returns a drawing with its colours and mark already bound. Four tiles of 42 span 168, with
 * centres from -63 to 63. The first colour and the mark go to tiles whose column plus row is odd.
 */
export const tiles =
  (first: Colour, second: Colour, mark?: (pen: Pen, x: number, y: number) => void): Drawing =>
  (pen) => {
    for (let x = 0; x < 4; x++)
      for (let y = 0; y < 4; y++) {
        const [a, b] = [-63 + x * 42, -63 + y * 42];
        sheet(pen, 0, rectangle(a, b, 42, 42), (x + y) % 2 ? first : second, 1.2);
        // A mark must fit within its own tile, because neighbours painted later would cover
        // whatever sticks out. It receives picture coordinates, not ground ones.
        if (mark && (x + y) % 2) mark(pen, ...at(a, b));
      }
  };
/**
 * The petals sit 7 to the sides but 3.5 up and down, which makes the flower lie flat on its tile.
 */
export const blueFlower = (pen: Pen, x: number, y: number): void => {
  for (const [dx, dy] of [
    [-7, 0],
    [7, 0],
    [0, -3.5],
    [0, 3.5],
  ] as const)
    pen.ellipse(x + dx, y + dy, 11, 6, '#4f8fc0', { line: 0, shade: 0 });
  pen.ellipse(x, y, 6, 3.4, '#fffaf0', { line: 0, shade: 0 });
};
export const sunTile = (pen: Pen, x: number, y: number): void => {
  for (let petal = 0; petal < 8; petal++) {
    const turn = (petal / 8) * Math.PI * 2;
    pen.ellipse(x + Math.cos(turn) * 15, y + Math.sin(turn) * 7.5, 12, 7, '#ffc93c', { line: 0, shade: 0 });
  }
  // The heart goes last to cover the petals' inner ends: at the sides they begin at 15 - 6 = 9,
  // and its radius is 9.5.
  pen.ellipse(x, y, 19, 9.5, '#9a5f34', { line: 0, shade: 0.4 });
};

// Along the kitchen's wall.

const rackFrame = (pen: Pen, wood: Colour, high: number): void => {
  // The shadow comes first so that the posts stand on it. The beam begins at the height asked for
  // and is 6 thick, so whatever hangs from the rack must start just below that height.
  groundShadow(pen, 24, 116);
  for (const y of [-54, 48]) block(pen, [-8, y, 0], [-2, y + 6, high], wood);
  block(pen, [-10, -58, high], [2, 58, high + 6], wood);
};

export const hooks: Drawing = (pen) => {
  rackFrame(pen, '#a8703f', 84);
  [-40, -20, 0, 20, 40].forEach((y, index) => {
    // The hooks start at 82, two below the beam's underside at 84. From there on the figures are
    // picture units, in which a larger y hangs lower.
    const [x, py] = at(2, y, 82);
    pen.line(`M${x} ${py}L${x} ${py + 8}`, '#5f5a60', 2.4);
    // Odd places get a bar with a round end, even ones a flat blade, so five hooks carry three
    // blades and two round ones.
    if (index % 2)
      pen.bar([x, py + 10], [x, py + 32], 4, '#d9a35f', { line: 1.2 }).ellipse(x, py + 38, 15, 18, '#b9c6ce');
    else
      pen
        .bar([x, py + 10], [x, py + 28], 3.4, '#5f5a60', { line: 1 })
        .path(`M${x - 8} ${py + 28}L${x + 8} ${py + 28}L${x + 7} ${py + 46}L${x - 7} ${py + 46}Z`, '#dfe6ea');
  });
};

export const copperPans: Drawing = (pen) => {
  rackFrame(pen, '#6a5148', 92);
  [
    [-42, 30],
    [-14, 25],
    [12, 21],
    [36, 28],
  ].forEach(([y, width]) => {
    // The height 90 belongs to the 92 given to the frame; change both together.
    const [x, py] = at(2, y!, 90);
    pen.bar([x, py + 4], [x, py + 24], 4.4, '#6a5148', { line: 1.2 });
    // Half the width is added so that a pan of whatever size touches the end of its handle at py +
    // 24. A pan of 30 has its centre at 39 and its lower edge at 54.
    pen.ellipse(x, py + 24 + width! / 2, width!, width!, '#e08a4f');
    pen.ellipse(x - 3, py + 21 + width! / 2, width! * 0.62, width! * 0.62, '#f5b880', { line: 0 });
  });
};

const jar = (pen: Pen, x: number, y: number, z: number, colour: Colour): void =>
  tub(pen, [x, y, z], { width: 13, height: 13, colour, inside: '#f4e2c0' });
const spices: Colour[] = ['#e5543c', '#f2b93c', '#8fbf5a', '#a8703f', '#f5a0a0', '#6f8fc0'];

export const spiceShelf: Drawing = (pen) => {
  groundShadow(pen, 30, 92);
  for (const y of [-44, 38]) block(pen, [-12, y, 0], [10, y + 6, 66], '#b5793f');
  // Each number is the top of a board, on which its jars stand. Jars are 13 high and the gap up to
  // the next board is 24 - 4 = 20, so they fit. Working from the bottom up lets higher boards
  // cover what is behind them.
  [18, 42, 66].forEach((z, row) => {
    block(pen, [-13, -46, z - 4], [12, 46, z], '#d79a5c');
    // Every row starts two colours further on and wraps at six: the top row takes 4, 5, 0 and 1.
    for (const [index, y] of [-30, -12, 6, 24].entries()) jar(pen, 2, y, z, spices[(index + row * 2) % 6]!);
  });
};

export const cabinet: Drawing = (pen) => {
  groundShadow(pen, 44, 104);
  block(pen, [-20, -50, 0], [20, 50, 96], '#a85a3f', { top: '#d9946a' });
  for (let row = 0; row < 5; row++)
    for (let column = 0; column < 6; column++) {
      // Drawers are 14 by 15 on a grid of 16 by 18. The last column ends at 47 and the last row at
      // 93, inside the cabinet's 50 and 96.
      const [y, z] = [-47 + column * 16, 6 + row * 18];
      onRightSide(pen, 20, upright(y, z, y + 14, z + 15), (row + column) % 2 ? '#e0a070' : '#eab485');
      // The knobs sit at x = 21, one unit in front of the drawers' plane at 20.
      pen.ellipse(...at(21, y + 7, z + 8), 3.6, 3.6, '#ffd24f', { line: 0.8 });
    }
  for (const [index, y] of [-36, -14, 10, 34].entries()) jar(pen, 2, y, 96, spices[index]!);
};

// Lamps on poles that bend over the tables.

export const hanging =
  (post: Colour, lamp: (pen: Pen, x: number, y: number) => void): Drawing =>
  (pen) => {
    shadowOf(pen, 44);
    pen.ellipse(0, 0, 34, 17, darker(post, 0.12));
    // The same path is drawn twice, first dark and 9 wide, then 5.4 wide in the post's colour,
    // which leaves an outline of 1.8 on each side.
    pen.line('M0 -4L0 -128Q0 -150 22 -150Q36 -150 36 -138', darker(post, 0.42), 9);
    pen.line('M0 -4L0 -128Q0 -150 22 -150Q36 -150 36 -138', post, 5.4);
    // The lamp gets the very point where the pole ends. A lamp function must therefore draw
    // downwards from x and y, or it will float beside its pole.
    lamp(pen, 36, -138);
  };

/**
 * Call this before the lamp's solid parts, since light painted later would veil them.
 */
const glow = (pen: Pen, x: number, y: number, width: number): void => {
  pen.ellipse(x, y, width, width, '#ffe08a', { line: 0, shade: 0, alpha: 0.3 });
};

export const paperLantern = (pen: Pen, x: number, y: number): void => lantern(pen, x, y, '#fff0cf', 1.4);
export const redLantern = (pen: Pen, x: number, y: number): void => lantern(pen, x, y, '#e5392f', 1.9);
export const rattanLamp = (pen: Pen, x: number, y: number): void => {
  glow(pen, x, y + 26, 86);
  pen.path(
    `M${x - 9} ${y + 4}L${x + 9} ${y + 4}L${x + 27} ${y + 34}Q${x} ${y + 44} ${x - 27} ${y + 34}Z`,
    '#e6b866',
  );
  pen.line(
    `M${x - 4} ${y + 5}L${x - 12} ${y + 37}M${x + 4} ${y + 5}L${x + 12} ${y + 37}M${x - 15} ${y + 15}Q${x} ${y + 21} ${x + 15} ${y + 15}M${x - 21} ${y + 25}Q${x} ${y + 33} ${x + 21} ${y + 25}`,
    '#a5713a',
    1.6,
    0.7,
  );
  // The shade's lower edge sags to y + 39 in the middle, so a bulb centred there shows half below
  // the rim.
  pen.ellipse(x, y + 39, 15, 12, '#fff3b8', { line: 1.2 });
};
/**
 * The layers go dish, glass, flame, cap. The flame spans y + 20 to y + 37, within the glass, and
 * the cap comes last to hide the glass's tip at y + 12.
 */
export const brassLamp = (pen: Pen, x: number, y: number): void => {
  glow(pen, x, y + 26, 84);
  pen.ellipse(x, y + 42, 30, 11, '#e0a23c');
  pen.path(
    `M${x - 11} ${y + 40}Q${x - 16} ${y + 24} ${x} ${y + 12}Q${x + 16} ${y + 24} ${x + 11} ${y + 40}Z`,
    '#ffe9a8',
  );
  pen.path(
    `M${x - 3} ${y + 37}Q${x - 7} ${y + 28} ${x} ${y + 20}Q${x + 7} ${y + 28} ${x + 3} ${y + 37}Z`,
    '#ff9a3c',
    { line: 0 },
  );
  pen.path(`M${x - 9} ${y + 14}Q${x} ${y + 2} ${x + 9} ${y + 14}Z`, '#e0a23c');
};
export const stars = (pen: Pen, x: number, y: number): void => {
  for (const [dx, dy, size, colour] of [
    [-14, 22, 0.9, '#ffd24f'],
    [12, 34, 1.1, '#ff9ab0'],
    [-4, 52, 0.95, '#8fd8f0'],
    [18, 66, 0.8, '#ffd24f'],
  ] as const) {
    // The string stops 9 above the star's centre. Even the smallest star, scaled by 0.8, reaches
    // up 9.6, so the star painted afterwards hides the string's end.
    pen.line(`M${x} ${y}L${x + dx} ${y + dy - 9}`, '#a8703f', 1.3, 0.8);
    glow(pen, x + dx, y + dy, 38 * size);
    pen.at(
      x + dx,
      y + dy,
      () =>
        pen.path('M0 -12L3.6 -4L12 -3L5.6 2.6L7.6 11L0 6.6L-7.6 11L-5.6 2.6L-12 -3L-3.6 -4Z', colour, {
          line: 1.2,
        }),
      { scaleX: size, scaleY: size },
    );
  }
};

// Over the door.

const signFrame = (pen: Pen, post: Colour, board: Colour): void => {
  // The board's front lies at x = 7 and spans 62 to 102 in height; marks and writing on a sign
  // have to use that plane.
  groundShadow(pen, 18, 122);
  for (const y of [-52, 52]) block(pen, [-5, y - 5, 0], [5, y + 5, 100], post);
  block(pen, [-4, -62, 62], [7, 62, 102], board);
};
/** A pot with steam, which says "food" in every language. */
const potMark = (pen: Pen, y: number, colour: Colour, glowing = false): void => {
  const [x, py] = at(7, y, 78);
  if (glowing) pen.ellipse(x, py, 44, 40, colour, { line: 0, shade: 0, alpha: 0.3 });
  pen.line(
    `M${x - 11} ${py + 7}Q${x - 11} ${py + 16} ${x} ${py + 11}Q${x + 10} ${py + 6} ${x + 11} ${py - 4}Z`,
    colour,
    4,
  );
  // The two wisps of steam use relative curves, so they follow the pot wherever y puts it.
  pen.line(`M${x - 5} ${py}q-3 -5 0 -9M${x + 3} ${py - 4}q-3 -5 0 -9`, colour, 3);
};

export const handPainted: Drawing = (pen) => {
  signFrame(pen, '#a8703f', '#eac790');
  potMark(pen, -34, '#c9503c');
  seam(pen, [7, -10, 88], [7, 44, 88], '#8a5137', 5, 0.9);
  seam(pen, [7, -10, 75], [7, 30, 75], '#8a5137', 5, 0.9);
};
export const carved: Drawing = (pen) => {
  signFrame(pen, '#2d7a5f', '#a8683a');
  onRightSide(pen, 7, upright(-56, 67, 56, 97), '#c58a52');
  potMark(pen, 0, '#ffe08a');
  for (const y of [-38, 38]) {
    const [x, py] = at(8, y, 72);
    pen.path(
      `M${x} ${py - 26}L${x + 10} ${py - 8}L${x + 3} ${py - 9}L${x + 12} ${py + 3}L${x - 12} ${py + 3}L${x - 3} ${py - 9}L${x - 10} ${py - 8}Z`,
      '#3f9a78',
      { line: 1.4 },
    );
  }
  // The ledge rests on the board's top at 102 and juts out to x = 14. The lanterns hang from its
  // underside at x = 12 and so are drawn after it.
  block(pen, [-12, -68, 102], [14, 68, 109], '#2d7a5f');
  lantern(pen, ...at(12, 62, 102), '#ff6b57', 0.9);
  lantern(pen, ...at(12, -62, 102), '#ff6b57', 0.9);
};
export const neon: Drawing = (pen) => {
  signFrame(pen, '#4a4a66', '#3a3355');
  potMark(pen, -30, '#ff8fd0', true);
  for (const [z, colour] of [
    [90, '#7fe8f0'],
    [74, '#ffe97a'],
  ] as const) {
    // The wide faint stroke must come before the narrow full one. At 11 against 4.4 it leaves a
    // halo of 3.3 on each side.
    seam(pen, [7, -4, z], [7, 48, z], colour, 11, 0.25);
    seam(pen, [7, -4, z], [7, 48, z], colour, 4.4, 1);
  }
};
