/** Places that guests go and look at. */
import { darker } from '#content/figures/kit/colour';
import { block, outline, tub } from '#content/figures/kit/iso';
import type { Pen } from '#content/figures/kit/pen';
import { dice } from '#content/pictures/draw/textures';
import { blossom, bush, leafy, rock } from './garden';
import { at, groundShadow, lantern, rectangle, seam, sheet } from './shapes';

/**
 * Built from the ground up, each part starting where the one below ends: 6, 26, 30, 44, and the
 * roof's point at 58. The position is in ground units, so callers can place it without projecting.
 */
const stoneLamp = (pen: Pen, x: number, y: number): void => {
  const stone = '#c9c1b4';
  block(pen, [x - 9, y - 9, 0], [x + 9, y + 9, 6], stone);
  block(pen, [x - 5, y - 5, 6], [x + 5, y + 5, 26], stone);
  block(pen, [x - 9, y - 9, 26], [x + 9, y + 9, 30], stone);
  const [px, py] = at(x, y, 38);
  // The glow goes over the pillar but under the lit box, which stays bright.
  pen.ellipse(px, py, 44, 40, '#ffe08a', { line: 0, shade: 0, alpha: 0.32 });
  block(pen, [x - 6, y - 6, 30], [x + 6, y + 6, 44], '#ffd98a', { left: '#ffe9a8', right: '#ffc860' });
  pen.path(
    outline([x - 12, y - 12, 44], [x + 12, y - 12, 44], [x + 12, y + 12, 44], [x - 12, y + 12, 44]),
    stone,
  );
  // Two roof faces rise from the eaves to one point above the middle. The one towards x is darker,
  // as if turned from the light.
  pen.path(outline([x - 12, y + 12, 44], [x + 12, y + 12, 44], [x, y, 58]), stone);
  pen.path(outline([x + 12, y - 12, 44], [x + 12, y + 12, 44], [x, y, 58]), darker(stone, 0.16));
};

export const lanternPath = (pen: Pen): void => {
  for (const [x, y] of [
    [-48, 14],
    [-24, 2],
    [2, 8],
    [26, -4],
    [52, 4],
  ] as const) {
    const [px, py] = at(x, y);
    // A darker ellipse, 2 lower and 2 larger each way, gives the slab its thickness.
    pen.ellipse(px, py + 2, 40, 20, '#857a70', { line: 1.5 });
    pen.ellipse(px, py, 38, 18, '#e0d8ca', { line: 1.3, shade: 0.6 });
  }
  stoneLamp(pen, -38, -38);
  stoneLamp(pen, 20, -44);
  for (const [x, y, colour] of [
    [-58, -20, '#ffb3a0'],
    [-8, -50, '#fff0c0'],
    [44, -32, '#f5b0c8'],
  ] as const)
    blossom(pen, ...at(x, y), colour, 1.4);
  // These two lamps stand in front of the slabs and so follow the flowers, while the pair at the
  // back was drawn before them.
  stoneLamp(pen, -18, 46);
  stoneLamp(pen, 42, 42);
  bush(pen, ...at(-52, 50), 40, '#7fbf62', ['#fff0c0', '#ffb3a0']);
};

export const koiPond = (pen: Pen): void => {
  pen.ellipse(0, 4, 252, 126, '#8d8478', { line: 2 });
  pen.ellipse(0, 0, 250, 122, '#d6cdbf', { line: 1.6, shade: 0.5 });
  // The water, 206 by 98, lies on a rim of 250 by 122, which leaves 22 of stone at the sides and
  // 12 at top and bottom.
  pen.ellipse(0, 2, 206, 98, '#5fb3bf', { line: 2, lineColour: '#4a7f8c' });
  pen.ellipse(0, 9, 194, 84, '#7fd0d6', { line: 0, shade: 0.7 });
  for (let stone = 0; stone < 22; stone++) {
    const turn = (stone / 22) * Math.PI * 2;
    // These radii lie midway across the rim, whose edges are at 103 and 125 across and at 49 and
    // 61 down. The joints run from about 106 to 121 across and from 50 to 59 down, so they stay on
    // the stone.
    const [x, y] = [Math.cos(turn) * 114, Math.sin(turn) * 55];
    pen.line(`M${x * 0.93} ${y * 0.91}L${x * 1.06} ${y * 1.07}`, '#a59a8c', 2);
  }
  // A fish is drawn around its own middle with its head towards positive x, then turned; 160 makes
  // it swim to the left. The tail comes first so that the body covers where they join.
  const koi = (x: number, y: number, angle: number, body: string, spot: string) => {
    pen.at(
      x,
      y,
      () => {
        pen.path('M-13 0Q-24 -8 -26 -2Q-22 0 -26 5Q-20 8 -13 0Z', spot, { line: 1.2 });
        pen.path('M-15 0Q-4 -9 12 -5Q19 0 12 5Q-4 9 -15 0Z', body, { line: 1.4 });
        pen.ellipse(-1, -1, 9, 6, spot, { line: 0 });
        pen.ellipse(11, -1, 2.2, 2.2, '#4a2a2a', { line: 0, shade: 0 });
      },
      { angle },
    );
  };
  koi(-40, 4, -16, '#fffaf0', '#f0624a');
  koi(26, 26, 160, '#ffb24a', '#fff0c0');
  koi(44, -12, 24, '#fffaf0', '#ffa04a');
  for (const [x, y, width] of [
    [-62, -20, 34],
    [-8, -30, 26],
    [72, 12, 30],
  ] as const) {
    // A leaf starts at its centre, goes out to the edge and follows the long arc almost all the
    // way round, which leaves a notch. The large arc flag is needed: without it just the sliver
    // between the two edge points would be drawn.
    pen.path(
      `M${x} ${y}L${x + width / 2} ${y - 2}A${width / 2} ${width / 4} 0 1 1 ${x + width / 2 - 4} ${y - width / 7}Z`,
      '#7fc07a',
      { line: 1.4 },
    );
  }
  // The flower sits on the first leaf, at -62, -20, and has to move with it.
  pen.path('M-70 -24Q-62 -42 -54 -24Q-62 -18 -70 -24Z', '#ffb0c4', { line: 1.3 });
  pen.path('M-64 -24Q-62 -36 -60 -24Q-62 -20 -64 -24Z', '#ffe0ea', { line: 1 });
  pen.line('M-20 36Q0 42 18 38M-84 10Q-80 18 -70 22', '#e6fbfa', 3, 0.7);
  // Rocks and bush come last because they overlap the rim.
  rock(pen, -104, 6, 42);
  rock(pen, 98, -22, 34);
  bush(pen, -86, -26, 40, '#6fb65a', ['#fff0c0']);
};

/** An arch over a walk, heavy with flowers. */
export const arbour = (pen: Pen): void => {
  groundShadow(pen, 118, 104);
  sheet(pen, 0, rectangle(0, 0, 128, 52), '#d9cdb8');
  for (let x = -48; x <= 48; x += 16) seam(pen, [x, -26, 0], [x, 26, 0], '#b5a78f', 1.4);
  const wood = '#d79a5c';
  // Draws one side of the arch: four posts with a beam along x. Posts end at 92 and the beam
  // starts at 90, so no gap shows between them.
  const posts = (y: number) => {
    for (const x of [-54, -18, 18, 54]) block(pen, [x - 4, y - 4, 0], [x + 4, y + 4, 92], wood);
    block(pen, [-62, y - 4, 90], [62, y + 4, 97], wood);
  };
  // The far row, then the bushes, then the near row: this order puts the bushes inside the walk.
  posts(-42);
  bush(pen, ...at(-44, -34), 34, '#7fbf62', ['#ffb3a0', '#fff0c0']);
  bush(pen, ...at(30, -34), 34, '#6fb65a', ['#f5b0c8']);
  posts(42);
  // The eight slats rest on the beams' top at 97 and jut out to 56, past the rows at 42.
  for (let x = -56; x <= 56; x += 16) block(pen, [x - 3, -56, 97], [x + 3, 56, 102], '#e6b070');
  const blooms = ['#c9a0ee', '#f5b0d8', '#a98ae0', '#ffe0f0'];
  const roll = dice(7);
  // A smaller x + y lies further up the picture, so sorting by that sum paints far sprays first:
  // one at -50, -40 comes before one at 30, 20. Unsorted, far flowers would cover near ones.
  const sprays = Array.from({ length: 44 }, () => [roll(-60, 60), roll(-56, 56)] as const).sort(
    (p, q) => p[0] + p[1] - q[0] - q[1],
  );
  for (const [index, [x, y]] of sprays.entries()) {
    const [px, py] = at(x, y, 104);
    // Every third spray is a clump of leaves, 15 of the 44. The parity test alternates their two
    // greens, as 0, 3, 6 and 9 are even and odd in turn.
    if (index % 3 === 0) {
      pen.ellipse(px, py + 2, 32, 19, index % 2 ? '#7fbf62' : '#6fb65a', { line: 1.4 });
      continue;
    }
    // The long hanging bloom is followed by a cap in the next colour of the list, wrapping after
    // four.
    pen.ellipse(px, py + 10, 10, 23, blooms[index % 4]!, { line: 1.2 });
    pen.ellipse(px, py + 2, 13, 11, blooms[(index + 1) % 4]!, { line: 1.1 });
  }
};

export const catTree = (pen: Pen): void => {
  // The tree goes first, behind all that is built onto it.
  leafy(pen, ...at(-18, -18), 196, '#8fca6a');
  // A house for cats, on a platform, with steps down.
  const [x, y] = at(10, 6);
  tub(pen, [34, 8, 0], { width: 44, foot: 48, height: 26, colour: '#d9a566', inside: '#f0cf9a' });
  tub(pen, [2, 38, 0], { width: 50, foot: 54, height: 48, colour: '#d9a566', inside: '#f0cf9a' });
  // These offsets count in picture units from the point worked out above, and the widths 44 and 50
  // repeat those of the two tubs. Nothing ties them together, so a tub that moves needs its curved
  // lines moved by hand.
  for (const [dx, dy, width, height] of [
    [26, -4, 44, 12],
    [-36, -18, 50, 22],
  ] as const)
    for (let line = 0; line < height; line += 6)
      pen.line(
        `M${x + dx - width / 2} ${y + dy + line - 8}q${width / 2} ${width / 3.4} ${width} 0`,
        '#a8703f',
        1.5,
        0.5,
      );
  block(pen, [-30, -30, 66], [30, 30, 72], '#c98f58', { top: '#eabf84' });
  block(pen, [-22, -22, 72], [20, 20, 104], '#f4e0bc');
  // The door lies on the wall at x = 20. Its outline is slanted by hand to follow that side.
  const [dx, dy] = at(20, 0, 86);
  pen.path(
    `M${dx - 9} ${dy + 13}L${dx - 9} ${dy - 1}Q${dx} ${dy - 15} ${dx + 9} ${dy - 10}L${dx + 9} ${dy + 4}Z`,
    '#6a4432',
  );
  // The ridge runs along x at y = -1, midway between the eaves at -28 and 26. The eaves hang at
  // 100, below the wall's top at 104, so no slit opens under the roof.
  pen.path(outline([-28, 26, 100], [26, 26, 100], [26, -1, 128], [-28, -1, 128]), '#e5664c');
  pen.path(outline([26, -28, 100], [26, 26, 100], [26, -1, 128]), '#f4e0bc');
  pen.path(outline([-28, -28, 100], [26, -28, 100], [26, -1, 128], [-28, -1, 128]), '#c9503c', { line: 1.4 });
  // Takes the picture point where the cat sits. The tail is drawn before the body, which hides its
  // root, and the head comes on top.
  const cat = (cx: number, cy: number, coat: string, dark: string) => {
    pen.line(`M${cx + 12} ${cy - 4}Q${cx + 25} ${cy - 5} ${cx + 21} ${cy - 19}`, coat, 6);
    pen.blob(
      `${cx - 12},${cy} ${cx - 9},${cy - 17} ${cx + 6},${cy - 18} ${cx + 14},${cy - 4} ${cx + 10},${cy + 2}`,
      coat,
    );
    pen.path(
      `M${cx - 18} ${cy - 22}L${cx - 17} ${cy - 37}L${cx - 9} ${cy - 31}L${cx - 2} ${cy - 31}L${cx + 6} ${cy - 37}L${cx + 6} ${cy - 22}Q${cx - 6} ${cy - 9} ${cx - 18} ${cy - 22}Z`,
      coat,
    );
    pen.line(`M${cx - 14} ${cy - 24}q3 3 5 0M${cx - 3} ${cy - 24}q3 3 5 0`, '#4a2a2a', 1.9);
    pen.line(`M${cx - 8} ${cy - 35}L${cx - 8} ${cy - 31}M${cx - 4} ${cy - 35}L${cx - 4} ${cy - 31}`, dark, 2);
  };
  // The cats sit 2 above the tops of their tubs, which are 26 and 48 high.
  cat(...at(34, 8, 28), '#f2b06a', '#c9783f');
  cat(...at(2, 38, 50), '#fff2de', '#e8a860');
};

export const pavilion = (pen: Pen): void => {
  groundShadow(pen, 130, 130);
  block(pen, [-62, -62, 0], [62, 62, 12], '#cfc5b6', { top: '#efe4cf' });
  // Posts start on the floor's top at 12 and end at 92, a little above the lower roof's edge at
  // 88, so that they vanish under it.
  const post = (x: number, y: number) => block(pen, [x - 5, y - 5, 12], [x + 5, y + 5, 92], '#d0604a');
  // The rear post comes before rails, bench and table, and the others after them; drawing all four
  // together would put the near ones behind the furniture.
  post(-50, -50);
  block(pen, [-50, -54, 26], [50, -46, 32], '#d79a5c');
  block(pen, [-54, -50, 26], [-46, 50, 32], '#d79a5c');
  block(pen, [-38, -42, 12], [38, -26, 26], '#c98f58', { top: '#eabf84' });
  tub(pen, [6, 10, 12], { width: 44, foot: 26, height: 24, colour: '#c9c1b4', inside: '#f0e8da' });
  post(50, -50);
  post(-50, 50);
  post(50, 50);
  const roof = '#3f9a86';
  // Each tier gives half its width and height at the eaves, then the same at its top. The lower
  // one must come first, as the upper starts at 124, just above its end at 122.
  const tiers: [number, number, number, number][] = [
    [80, 88, 30, 122],
    [34, 124, 3, 152],
  ];
  for (const [wide, low, narrow, up] of tiers) {
    pen.path(
      outline([-wide, -wide, low], [wide, -wide, low], [narrow, -narrow, up], [-narrow, -narrow, up]),
      darker(roof, 0.2),
    );
    pen.path(
      outline([-wide, wide, low], [wide, wide, low], [narrow, narrow, up], [-narrow, narrow, up]),
      roof,
    );
    pen.path(
      outline([wide, -wide, low], [wide, wide, low], [narrow, narrow, up], [narrow, -narrow, up]),
      darker(roof, 0.16),
    );
    // Four seams per face, at shares from 0.2 to 0.8. The same share is taken of both edges, so
    // the seams draw together upwards: on the lower tier 0.2 runs from -48 at the eaves to -18 at
    // the top.
    for (let share = 0.2; share < 1; share += 0.2) {
      const x = -wide + share * wide * 2;
      const top = -narrow + share * narrow * 2;
      seam(pen, [x, wide, low], [top, narrow, up], darker(roof, 0.3), 1.6, 0.5);
      seam(pen, [wide, x, low], [narrow, top, up], darker(roof, 0.4), 1.6, 0.5);
    }
    // The gold ridge is drawn after both faces and their seams, to cover the edge where they meet.
    seam(pen, [wide, wide, low], [narrow, narrow, up], '#f2c04b', 4, 1);
  }
  const [x, y] = at(0, 0, 156);
  pen.ellipse(x, y, 15, 17, '#ffd24f');
  lantern(pen, ...at(-78, 78, 88), '#ffb24a', 0.9);
  lantern(pen, ...at(78, -78, 88), '#ffb24a', 0.9);
};

export const treeSwing = (pen: Pen): void => {
  leafy(pen, ...at(-16, -16), 218, '#7fbf62', ['#fff0c0', '#ffb3a0']);
  const [x, y] = at(34, -8, 34);
  // The ropes come in by 4 on each side as they rise. The second hangs 8 lower to match the
  // slanted seat, which is painted afterwards and hides their lower ends.
  pen.line(`M${x - 20} ${y}L${x - 16} ${y - 72}M${x + 20} ${y + 8}L${x + 16} ${y - 66}`, '#c9a36a', 3);
  pen.path(`M${x - 26} ${y - 4}L${x + 18} ${y + 12}L${x + 27} ${y + 7}L${x - 16} ${y - 9}Z`, '#e5a04a');
  blossom(pen, ...at(20, 50), '#ffb3a0', 1.5);
  blossom(pen, ...at(-30, 48), '#fff0c0', 1.5);
  blossom(pen, ...at(48, 34), '#f5b0c8', 1.3);
};
