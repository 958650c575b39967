/** Where the staff work. What one works at from behind shows its good side to the lower right. */
import { darker } from '#content/figures/kit/colour';
import { block, onLeftSide, onPicture, onRightSide, tub, upright } from '#content/figures/kit/iso';
import type { Pen } from '#content/figures/kit/pen';
import { pass as passTable } from '#content/layout/furniture';
import { type Finish, woods } from './finishes';
import {
  books,
  cup,
  flask,
  flowers,
  grain,
  groundShadow,
  lantern,
  plate,
  rectangle,
  roundShadow,
  seam,
  sheet,
  teapot,
} from './shapes';

/** Panels along the side that looks to the lower right. */
const panels = (
  pen: Pen,
  x: number,
  [from, to]: readonly [number, number],
  [low, up]: readonly [number, number],
  count: number,
  colour: string,
): void => {
  // Each panel gets an equal share of the side and stops 3 short of both ends of it, which leaves
  // 6 between neighbours. From -144 to 144 with 6 panels the step is 48, so the first runs from
  // -141 to -99 and the next starts at -93. A share of 6 or less leaves no panel at all, or one
  // with its ends swapped.
  const step = (to - from) / count;
  for (let index = 0; index < count; index++) {
    const start = from + index * step + 3;
    const end = from + (index + 1) * step - 3;
    onRightSide(pen, x, upright(start, low, end, up), colour);
  }
};

/**
 * Paints the foot, body, panels, slab and grain in that order, because what comes later covers
 * what came before. Callers then set their own things at `height`, the upper face of the slab. The
 * panels run from 12 to `height - 12`, so the height has to be more than 24; the chopping block,
 * at 40, leaves them 12 to 28.
 */
const counterBody = (
  pen: Pen,
  [long, wide]: readonly [number, number],
  height: number,
  finish: Finish,
  panelCount: number,
): void => {
  // Half sizes, since the counter lies around the origin. The foot draws in by 2 and the body by
  // 4, while the slab keeps the full ground and so juts out over both.
  const [a, b] = [long / 2, wide / 2];
  groundShadow(pen, long, wide);
  block(pen, [-a + 2, -b + 2, 0], [a - 2, b - 2, 7], finish.trim);
  block(pen, [-a + 4, -b + 4, 7], [a - 4, b - 4, height - 7], finish.body);
  // The panels lie in the body's own front plane, `a - 4`, and end 2 before its corners. For make
  // 3 they take the colour of the top and the slab takes the trim; for other makes the panels have
  // the trim and the slab matches the body, so panels and slab stay apart in either case.
  panels(
    pen,
    a - 4,
    [-b + 6, b - 6],
    [12, height - 12],
    panelCount,
    finish.make === 3 ? finish.top : finish.trim,
  );
  block(pen, [-a, -b, height - 7], [a, b, height], finish.make === 3 ? finish.trim : finish.body, {
    top: finish.top,
  });
  // Goes on the slab's upper face, so it has to follow the slab.
  grain(pen, height, [long, wide], finish);
};

/**
 * A diamond that reaches 8 from its middle to each corner. `x` must be the plane of the body's
 * front, which is half the counter's depth less 4: 24 for a depth of 56, 31 for a depth of 70.
 */
const tile = (pen: Pen, x: number, y: number, z: number, colour: string): void => {
  onRightSide(
    pen,
    x,
    [
      [y - 8, z],
      [y, z - 8],
      [y + 8, z],
      [y, z + 8],
    ],
    colour,
  );
};

export const frontCounter = (pen: Pen, finish: Finish): void => {
  counterBody(pen, [56, 300], 50, finish, 6);
  // One tile near the middle of each of the six panels. The panel count above and these places
  // belong together: change one and the tiles slide onto the gaps.
  for (const y of [-123, -74, -25, 25, 74, 123]) tile(pen, 24, y, 25, finish.cloth);
  // A bell, the book where no guest's order covers it, and flowers from the garden.
  const [x, y] = onPicture([10, 6, 50]);
  // From here on the bell is drawn flat, in picture coordinates around one point of the counter's
  // top. The knob comes last because it overlaps the dome, which peaks at `y - 13`.
  pen.ellipse(x, y, 20, 9, '#a8713a', { line: 1.3 });
  pen.path(
    `M${x - 8} ${y - 2}Q${x - 8} ${y - 13} ${x} ${y - 13}Q${x + 8} ${y - 13} ${x + 8} ${y - 2}Z`,
    '#ffd24f',
    {
      line: 1.4,
    },
  );
  pen.ellipse(x, y - 14, 4.4, 4.4, '#ffe596', { line: 1.1 });
  sheet(pen, 51, rectangle(4, 84, 26, 34), '#b5475a');
  // The pages lie 2 above the cover and are 3 smaller both ways, which leaves the cover showing as
  // a rim.
  sheet(pen, 53, rectangle(4, 84, 23, 31), '#fff6e2');
  seam(pen, [-8, 84, 53], [16, 84, 53], '#c9a77a', 1.2);
  flowers(pen, [6, -118, 50], finish.cloth, ['#ffd36a', '#ff9a8a', '#fff0c0', '#f5b0c8'], 1.05);
};

export const noticeBoard = (pen: Pen): void => {
  groundShadow(pen, 30, 60);
  block(pen, [-4, -28, 0], [4, -22, 78], '#a8703f');
  block(pen, [-4, 22, 0], [4, 28, 78], '#a8703f');
  block(pen, [-3, -30, 24], [5, 30, 74], '#c9915a');
  // The green face lies at 5, the front plane of the board behind it, and the chalk lines use the
  // same 5. Move the board and all of them have to move.
  onRightSide(pen, 5, upright(-25, 29, 25, 69), '#4d7566');
  const chalk = (y1: number, z1: number, y2: number, z2: number) =>
    seam(pen, [5, y1, z1], [5, y2, z2], '#fff6e0', 2, 0.9);
  chalk(-17, 61, 10, 61);
  chalk(-17, 53, 16, 53);
  chalk(-17, 45, 4, 45);
  const [x, y] = onPicture([5, -12, 38]);
  pen.ellipse(x, y - 1, 9, 7, '#ffb59a', { line: 0 });
  // The roof starts at 74, where the board ends, and is painted last to hide the tops of the
  // posts, which reach 78.
  block(pen, [-8, -34, 74], [10, 34, 79], '#d0604a');
};

/** Brooms, buckets and towels at a wall of their own. */
export const cleaners = (pen: Pen, finish: Finish): void => {
  groundShadow(pen, 60, 150);
  block(pen, [-28, -72, 0], [-20, 72, 76], finish.body);
  panels(pen, -20, [-70, 70], [8, 70], 5, finish.top);
  block(pen, [-30, -75, 76], [-16, 75, 82], finish.trim);
  // The rod hangs at 62, the height at which the towels begin. It is painted before them, and they
  // hang at -17, a little in front of it, so they cover it where they hang.
  seam(pen, [-19, -68, 62], [-19, 68, 62], darker(finish.trim, 0.2), 3, 1);
  const broom = (y: number, brush: string) => {
    // A broom stands 10 in front of the wall's face at -20 and leans back to 2 in front of it. The
    // handle starts 8 above the foot point and the brush is painted over that end, so the joint
    // doesn't show.
    const [x1, y1] = onPicture([-10, y, 4]);
    const [x2, y2] = onPicture([-18, y, 68]);
    pen.bar([x1, y1 - 8], [x2, y2], 4, '#d9a35f', { line: 1.2 });
    pen.path(`M${x1 - 5} ${y1 - 18}L${x1 + 5} ${y1 - 18}L${x1 + 10} ${y1 + 2}L${x1 - 10} ${y1 + 2}Z`, brush, {
      line: 1.4,
    });
  };
  broom(-56, '#f0c86a');
  broom(-34, '#7fb8c9');
  const towel = (y: number, colour: string) => {
    onRightSide(pen, -17, upright(y - 8, 32, y + 8, 62), colour);
  };
  towel(-6, finish.cloth);
  towel(14, '#fff1d8');
  towel(34, '#8fc9b5');
  tub(pen, [6, 54, 0], { width: 32, foot: 26, height: 24, colour: '#7fb3c4', inside: '#d8f1f5' });
  // Foam sits at the bucket's rim: same ground point, and 24 is the bucket's height. Both lines
  // have to change together.
  const [x, y] = onPicture([6, 54, 24]);
  for (const [dx, dy, size] of [
    [-7, -1, 9],
    [1, -4, 11],
    [8, 0, 8],
  ] as const)
    pen.ellipse(x + dx, y + dy, size, size * 0.9, '#ffffff', { line: 1, lineColour: '#9fc6d3', shade: 0 });
  block(pen, [-6, 8, 0], [14, 28, 12], finish.body, { top: '#f4e2c0' });
};

/** A sideboard with trays, cutlery and the little bell. */
export const waiters = (pen: Pen, finish: Finish): void => {
  counterBody(pen, [60, 190], 46, finish, 4);
  for (const y of [-69, -23, 23, 69]) {
    // The body's front lies at 26, half of 60 less 4, so the knobs stand out by 1. There is one
    // for each of the four panels.
    const [x, dy] = onPicture([27, y, 24]);
    pen.ellipse(x, dy, 5, 5, '#ffd24f', { line: 1.1 });
  }
  // Stacks grow from the bottom up, so that each plate covers the one under it. Five plates lie at
  // 47, 50, 53, 56 and 59, the lowest 1 above the counter.
  for (const [y, count] of [
    [-66, 5],
    [-34, 3],
  ] as const)
    for (let piece = 0; piece < count; piece++) plate(pen, [0, y, 47 + piece * 3], 34);
  for (let piece = 0; piece < 3; piece++) {
    const [x, y] = onPicture([0, 12, 47 + piece * 3]);
    // Only the last tray, the one on top, gets the light colour.
    pen.ellipse(x, y, 46, 22, piece === 2 ? '#e9f0f2' : '#b9c6ce', { line: 1.3 });
  }
  tub(pen, [4, 48, 46], { width: 16, height: 15, colour: finish.cloth, inside: darker(finish.cloth, 0.3) });
  // The holder's rim is at 46 + 15 = 61, and the cutlery starts 1 below it. The pieces fan out
  // because the upper end is shifted half as much again: the outer two go from 4 to 6 off the
  // middle, the middle one stays upright.
  const [x, y] = onPicture([4, 48, 60]);
  for (const dx of [-4, 0, 4]) pen.bar([x + dx, y], [x + dx * 1.5, y - 13], 2.4, '#dfe6ea', { line: 1 });
  for (const piece of [0, 1]) cup(pen, [-8 + piece * 14, 76, 46], '#fff6e6', '#fff6e6');
};

/** The pass: a long counter under lamps that keep the dishes warm. */
export const pass = (pen: Pen): void => {
  // This counter doesn't follow a chosen finish: it takes the first wood, so that list must not be
  // empty. The steel colour of the top goes into a copy, which leaves the shared wood as it is.
  const finish = woods[0]!;
  // Size and height come from the layout, so the counter, its posts and the beam follow when the
  // layout changes. The four lamps don't: their places along the beam are fixed and have to stay
  // within `b - 2`.
  const [long, wide] = passTable.size;
  const [a, b] = [long / 2, wide / 2];
  const { height } = passTable;
  counterBody(pen, passTable.size, height, { ...finish, top: '#e9eef0' }, 5);
  const beam = height + 56;
  // Both posts stand on the counter's top along its back edge, which leaves the front free for
  // dishes. The beam then caps them and juts out by 1 in front and behind.
  for (const y of [-b + 8, b - 8]) block(pen, [-a + 4, y - 3, height], [-a + 10, y + 3, beam], finish.trim);
  block(pen, [-a + 3, -b + 2, beam], [-a + 11, b - 2, beam + 6], finish.body);
  for (const y of [-66, -22, 22, 66]) {
    // The lamps hang 3 in front of the beam, from the height of its underside. Each is painted as
    // cord, glow, shade and bright opening; with the glow any later, it would tint the shade.
    const [x, top] = onPicture([-a + 14, y, beam]);
    pen.line(`M${x} ${top}L${x} ${top + 9}`, finish.trim, 2.2);
    pen.ellipse(x, top + 24, 34, 18, '#ffd98a', { line: 0, shade: 0, alpha: 0.4 });
    pen.path(
      `M${x - 11} ${top + 20}Q${x - 9} ${top + 8} ${x} ${top + 8}Q${x + 9} ${top + 8} ${x + 11} ${top + 20}Z`,
      '#e5664c',
      {
        line: 1.4,
      },
    );
    pen.ellipse(x, top + 20, 16, 5, '#fff0b8', { line: 0 });
  }
};

export const coldStore = (pen: Pen, finish: Finish): void => {
  groundShadow(pen, 80, 80);
  block(pen, [-36, -36, 0], [36, 36, 8], finish.trim);
  block(pen, [-34, -34, 8], [34, 34, 104], finish.body);
  // Draws one door between two heights: leaf, glass, gleam, handle. The glass stops at 16 while
  // the leaf goes on to 29, and the handle sits in the middle of that strip, at 22.5. The gleam
  // keeps 10 from both heights, so a door has to be more than 20 high.
  const door = (low: number, up: number) => {
    onRightSide(pen, 34, upright(-29, low, 29, up), finish.top);
    onRightSide(pen, 34, upright(-22, low + 7, 16, up - 7), '#a9dcea');
    onRightSide(
      pen,
      34,
      [
        [-18, low + 10],
        [-6, low + 10],
        [0, up - 10],
        [-12, up - 10],
      ],
      '#def4f8',
    );
    const [x, y] = onPicture([35, 22.5, (low + up) / 2]);
    pen.bar([x, y - 7], [x, y + 7], 4.4, finish.trim, { line: 1.2 });
  };
  // The doors share the body, which goes from 8 to 104, with 4 left free below, between and above
  // them.
  door(12, 48);
  door(52, 100);
  // A snow flake on the other side, for those who can't read.
  const [x, y] = onPicture([0, 34, 66]);
  // Each pair is half a stroke, mirrored through the middle, so three strokes give six arms. `[12,
  // 12]` runs from 12 left and above to 12 right and below.
  for (const [dx, dy] of [
    [0, 15],
    [12, 12],
    [-12, 2],
  ] as const)
    pen.line(`M${x - dx} ${y - dy}L${x + dx} ${y + dy}`, '#f4fcff', 3.6);
  block(pen, [-38, -38, 104], [38, 38, 112], finish.trim, { top: finish.top });
  tub(pen, [-6, 4, 112], { width: 30, foot: 24, height: 14, colour: '#d9a35f', inside: '#8fbf5a' });
  // The basket stands on the lid at 112 and is 14 high; the fruit lies 1 above its rim, at 127.
  const [fx, fy] = onPicture([-6, 4, 127]);
  pen
    .ellipse(fx - 6, fy - 1, 11, 10, '#f0624a', { line: 1.2 })
    .ellipse(fx + 5, fy, 11, 10, '#ffb24a', { line: 1.2 });
};

export const choppingBlock = (pen: Pen, finish: Finish): void => {
  counterBody(pen, [76, 60], 40, finish, 2);
  sheet(pen, 41, rectangle(-4, 4, 44, 34), '#a8703f');
  // Same outline as the sheet under it but 3 higher, so the dark one shows along the edge as the
  // board's thickness.
  sheet(pen, 44, rectangle(-4, 4, 44, 34), '#f0cf9a');
  for (const [x, y, colour] of [
    [-16, 0, '#f08a4b'],
    [-10, 6, '#f08a4b'],
    [-2, 10, '#f08a4b'],
  ] as const)
    pen.ellipse(...onPicture([x, y, 46]), 9, 5.4, colour, { line: 1.1 });
  const [x, y] = onPicture([6, -4, 46]);
  pen.path(`M${x - 16} ${y - 3}L${x + 8} ${y - 15}L${x + 12} ${y - 8}L${x - 12} ${y + 4}Z`, '#e4ecef', {
    line: 1.3,
  });
  // The handle rises 6 over 12, the same slope as the blade's back, so knife and handle form one
  // line.
  pen.bar([x + 12, y - 12], [x + 24, y - 18], 5, '#8a5137', { line: 1.2 });
  tub(pen, [26, -16, 40], { width: 18, height: 9, foot: 12, colour: finish.cloth, inside: '#9fcf6a' });
};

/** The singer steps onto it; the curtain hangs at the back. */
export const stage = (pen: Pen, finish: Finish): void => {
  const [a, b] = [95, 115];
  groundShadow(pen, a * 2, b * 2);
  block(pen, [-a, -b, 0], [a, b, 22], finish.body, { top: finish.top });
  grain(pen, 22, [a * 2, b * 2], finish);
  panels(pen, a, [-b + 4, b - 4], [4, 18], 7, finish.make === 3 ? finish.top : finish.trim);
  // Panels 22 wide, one every 29: they start at -83, -54, -25, 4, 33 and 62. The last ends at 84,
  // which leaves 11 to the corner, close to the 12 at the other end.
  for (let x = -a + 12; x < a - 8; x += 29)
    onLeftSide(pen, b, upright(x, 4, x + 22, 18), finish.make === 3 ? finish.top : finish.trim);
  // Curtains along both back sides, in folds.
  const fold = (from: [number, number], to: [number, number], count: number) => {
    for (let index = 0; index < count; index++) {
      // The point at a share of the way between the two ends, 0 being the start and 1 the end. A
      // fold ends at the very share at which the next begins, so no gap can open between them.
      const part = (share: number): [number, number] => [
        from[0] + (to[0] - from[0]) * share,
        from[1] + (to[1] - from[1]) * share,
      ];
      const [x1, y1] = onPicture([...part(index / count), 22]);
      const [x2, y2] = onPicture([...part((index + 1) / count), 22]);
      const colour = index % 2 ? finish.cloth : darker(finish.cloth, 0.12);
      // Only the hem is curved: its control point lies 5 below the middle, so each fold sags a
      // little, while the upper edge stays straight.
      pen.path(
        `M${x1} ${y1}Q${(x1 + x2) / 2} ${(y1 + y2) / 2 + 5} ${x2} ${y2}L${x2} ${y2 - 92}L${x1} ${y1 - 92}Z`,
        colour,
        { line: 1.2 },
      );
    }
  };
  // Both curtains meet in the far corner, `[-a + 6, -b + 6]`. The posts and rails come after them,
  // so that they cover the curtains' open ends and upper edges.
  fold([-a + 6, b - 30], [-a + 6, -b + 6], 9);
  fold([-a + 6, -b + 6], [a - 30, -b + 6], 8);
  block(pen, [-a + 2, b - 34, 22], [-a + 10, b - 26, 122], finish.trim);
  block(pen, [a - 34, -b + 2, 22], [a - 26, -b + 10, 122], finish.trim);
  block(pen, [-a + 2, -b + 2, 112], [-a + 10, b - 26, 120], finish.trim);
  block(pen, [-a + 2, -b + 2, 112], [a - 26, -b + 10, 120], finish.trim);
  // The lanterns hang from the rails: `-a + 10` and `-b + 10` are the rails' front planes and 112
  // is their underside.
  for (const spot of [
    [-a + 10, 50, 112],
    [-a + 10, -20, 112],
    [0, -b + 10, 112],
    [50, -b + 10, 112],
  ] as const) {
    const [x, y] = onPicture([...spot]);
    lantern(pen, x, y, '#ffb24a', 0.8);
  }
  sheet(pen, 22, rectangle(20, 24, 110, 120), finish.cloth);
  sheet(pen, 22, rectangle(20, 24, 98, 108), '#fff1d8', 0);
  sheet(pen, 22, rectangle(20, 24, 92, 102), finish.cloth, 0);
};

export const teaBench = (pen: Pen, finish: Finish): void => {
  counterBody(pen, [70, 150], 44, finish, 4);
  teapot(pen, [-8, -52, 44], '#8a5a4a', 0.95);
  teapot(pen, [4, -22, 44], finish.cloth, 0.95);
  for (const y of [4, 18]) cup(pen, [18, y, 44], '#fff6e6');
  // Caddies with leaves.
  for (const [x, y, colour] of [
    [-14, 20, '#e5a54a'],
    [-12, 42, '#7fae6a'],
    [8, 44, '#c9683f'],
  ] as const) {
    tub(pen, [x, y, 44], { width: 20, height: 20, colour, inside: '#f3dcb0' });
    // The label sits halfway up the caddy, which goes from 44 to 64.
    const [px, py] = onPicture([x, y, 54]);
    pen.ellipse(px, py + 4, 9, 8, '#fff6e6', { line: 0.9 });
  }
};

export const teaCounter = (pen: Pen, finish: Finish): void => {
  counterBody(pen, [70, 150], 44, finish, 4);
  // One tile on each panel's middle. The panels share -69 to 69, so they are 34.5 wide with
  // middles at about -52, -17, 17 and 52, and 22 is half the counter's height.
  for (const y of [-52, -17, 17, 52]) tile(pen, 31, y, 22, finish.cloth);
  // The cups hang in a row over the far end.
  block(pen, [-30, -74, 44], [-24, -68, 122], finish.trim);
  block(pen, [24, -74, 44], [30, -68, 122], finish.trim);
  block(pen, [-36, -76, 116], [36, -66, 124], finish.trim);
  for (const x of [-16, 0, 16]) {
    // The cups hang from the beam's front plane, -66, and their cords start 2 below its underside
    // at 116.
    const [px, py] = onPicture([x, -66, 114]);
    pen.line(`M${px} ${py}L${px} ${py + 7}`, '#8a5a3a', 1.5);
    pen.path(
      `M${px - 6} ${py + 7}L${px + 6} ${py + 7}L${px + 4} ${py + 17}L${px - 4} ${py + 17}Z`,
      '#fff6e6',
      {
        line: 1.3,
      },
    );
  }
  const [x, y] = onPicture([36, -66, 116]);
  lantern(pen, x - 2, y, '#7fc29a', 0.85);
  for (const at of [10, 26, 42]) cup(pen, [20, at, 44], '#fff6e6');
  plate(pen, [14, 62, 45], 26);
  const [cx, cy] = onPicture([14, 62, 47]);
  pen
    .ellipse(cx - 4, cy, 10, 7, '#f0b06a', { line: 1.1 })
    .ellipse(cx + 5, cy - 1, 10, 7, '#9fcf6a', { line: 1.1 });
};

export const research = (pen: Pen, finish: Finish): void => {
  counterBody(pen, [80, 150], 44, finish, 4);
  books(pen, [-18, -52, 44], ['#b5475a', '#4f9db3', '#e5a54a', '#7a4a9a']);
  flask(pen, [12, -42, 44], '#7fd0a0', 1.1);
  flask(pen, [-6, -14, 44], '#f58ab0', 1.3);
  flask(pen, [20, -8, 44], '#ffc84a', 0.9);
  // The bubbles rise over the pink flask and share its ground point. If the flask moves, this line
  // has to move as well.
  const [x, y] = onPicture([-6, -14, 76]);
  for (const [dx, dy, size] of [
    [2, -4, 6],
    [-4, -12, 8],
    [4, -20, 5],
  ] as const)
    pen.ellipse(x + dx, y + dy, size, size, '#ffd0e4', { line: 0.9, shade: 0, alpha: 0.85 });
  sheet(pen, 45, rectangle(14, 26, 30, 38), '#fff6e2');
  for (const line of [14, 21, 28, 35]) seam(pen, [4, line, 45], [24, line, 45], '#b58a5a', 1.3);
  tub(pen, [-18, 50, 44], { width: 24, height: 17, foot: 18, colour: '#8a7a78', inside: '#c9a05a' });
  // The pestle starts at the bowl's rim, 44 + 17 = 61, and is painted after the bowl so that it
  // seems to stand in it.
  const [px, py] = onPicture([-18, 50, 61]);
  pen.bar([px + 2, py], [px + 13, py - 16], 5, '#dfe6ea', { line: 1.2 });
};

/** A bench with a cushion and a cup: for whoever has worked enough. */
export const restBench = (pen: Pen, finish: Finish): void => {
  groundShadow(pen, 40, 96);
  // Each `y` is where a pair of legs begins, and legs are 6 thick: -38 to -32 and 32 to 38,
  // equally far from the middle. They reach 22 although the seat starts at 20, so no gap shows
  // between them.
  for (const y of [-38, 32]) {
    block(pen, [-16, y, 0], [-10, y + 6, 22], finish.trim);
    block(pen, [10, y, 0], [16, y + 6, 22], finish.trim);
  }
  block(pen, [-18, -46, 20], [18, 46, 26], finish.body, { top: finish.top });
  block(pen, [-18, -46, 26], [-13, 46, 54], finish.body, { top: finish.top });
  panels(pen, -13, [-44, 44], [31, 49], 4, finish.top);
  // The cushions start 3 in front of the backrest, with 4 between them, and are painted after it
  // because they hide its lower part.
  block(pen, [-10, -40, 26], [14, -4, 33], finish.cloth);
  block(pen, [-10, 0, 26], [14, 36, 33], '#fff1d8');
};

/** Round and low, for the drum. */
export const podium = (pen: Pen, finish: Finish): void => {
  roundShadow(pen, 140);
  tub(pen, [0, 0, 0], { width: 128, foot: 134, height: 9, colour: finish.body, inside: finish.top });
  // The -9 is the podium's height in picture coordinates, so these two circles have to follow
  // `height: 9` above. The second is 12 narrower and leaves the cloth as a ring 6 wide at the
  // sides.
  pen.ellipse(0, -9, 104, 50, finish.cloth, { line: 1.2, shade: 0.4 });
  pen.ellipse(0, -9, 92, 44, finish.top, { line: 0, shade: 0.3 });
};
