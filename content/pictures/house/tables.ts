/** What guests sit at, and on. */
import { block, onPicture, onRightSide, tub, upright } from '#content/figures/kit/iso';
import type { Pen } from '#content/figures/kit/pen';
import type { Finish } from './finishes';
import {
  cup,
  flowers,
  plate,
  rectangle,
  roundShadow,
  roundTable,
  sheet,
  stool,
  table,
  teapot,
} from './shapes';

/**
 * The top of the dining tables. The hot pot's food is a picture of its own and lines up with its
 * table only because both use this height; the tea tables are lower, at 36.
 */
const high = 42;

/**
 * Three sheets at one height, painted from wide to narrow. Only the second size shrinks, so the
 * light lines run along two sides and reach the ends. With a `wide` of 30 the sheets are 30, 22
 * and 19: an edge of 4, a light line of 1.5, and cloth again in the middle.
 */
const runner = (pen: Pen, long: number, wide: number, finish: Finish): void => {
  sheet(pen, high, rectangle(0, 0, long, wide), finish.cloth);
  sheet(pen, high, rectangle(0, 0, long, wide - 8), '#fff1d8', 0);
  sheet(pen, high, rectangle(0, 0, long, wide - 11), finish.cloth, 0);
};

export const forTwo = (pen: Pen, finish: Finish): void => {
  table(pen, [72, 72], high, finish);
  sheet(pen, high, rectangle(0, 0, 40, 40), finish.cloth);
  // Leaves 4.5 of the cloth as a border on each side.
  sheet(pen, high, rectangle(0, 0, 31, 31), '#fff1d8', 0);
  flowers(pen, [20, 20, high], finish.make === 3 ? '#eab94c' : '#f3ead8', ['#ffb3a0', '#fff0c0'], 0.85);
};

export const forFour = (pen: Pen, finish: Finish): void => {
  table(pen, [84, 84], high, finish);
  runner(pen, 84, 30, finish);
  flowers(
    pen,
    [0, 0, high],
    finish.make === 3 ? '#eab94c' : '#f3ead8',
    ['#ffd36a', '#ff9a8a', '#fff0c0'],
    0.9,
  );
};

export const forSix = (pen: Pen, finish: Finish): void => {
  table(pen, [80, 200], high, finish);
  // Here the long side is passed second, so the light lines lie across the two ends of the table
  // and not along it.
  runner(pen, 26, 200, finish);
  for (const y of [-62, 62])
    flowers(pen, [0, y, high], finish.make === 3 ? '#eab94c' : '#f3ead8', ['#ff9a8a', '#fff0c0'], 0.8);
  teapot(pen, [0, 2, high + 2], '#8a5a4a', 1);
};

export const banquet = (pen: Pen, finish: Finish): void => {
  roundTable(pen, 176, high, finish);
  const [, y] = onPicture([0, 0, high]);
  pen.ellipse(0, y - 3, 92, 45, '#cfe6e4', { shade: 0.6, line: 1.6 });
  // Same size as the disc before it but 2 higher; what still shows of the first one becomes the
  // rim. The flowers stand at `high + 5` to match this upper disc.
  pen.ellipse(0, y - 5, 92, 45, finish.make === 3 ? '#fff3cf' : '#eef8f4', { shade: 0.5, line: 1.4 });
  pen.ellipse(-16, y - 12, 34, 9, '#ffffff', { line: 0, shade: 0, alpha: 0.5 });
  flowers(pen, [0, 0, high + 5], finish.cloth, ['#ffd36a', '#ff9a8a', '#fff0c0', '#f5b0c8'], 1.15);
};

/** The pot itself is a figure that stands in the middle. */
export const hotPot = (pen: Pen, finish: Finish): void => {
  roundTable(pen, 176, high, finish);
  const [, y] = onPicture([0, 0, high]);
  // The trim is 12 wider than the dark plate painted on it, which leaves a ring around the place
  // for the pot.
  pen.ellipse(0, y, 74, 36, finish.trim, { line: 1.5, shade: 0.6 });
  pen.ellipse(0, y, 62, 30, '#5f5250', { line: 1.3 });
};

/** What a group cooks in the pot, around it. */
export const hotPotFood = (pen: Pen): void => {
  const [, y] = onPicture([0, 0, high]);
  // The offsets are in picture coordinates from the middle of the table's top. They keep the
  // dishes outside the ring of the hot pot, which reaches 37 to each side: the first dish ends at
  // -58 + 12.5 = -45.5.
  for (const [x, dy, food] of [
    [-58, -8, '#f0907c'],
    [-30, -26, '#9fcf6a'],
    [34, -26, '#fff0c8'],
    [60, -6, '#e9b06a'],
    [40, 20, '#9fcf6a'],
    [-38, 21, '#f3d4a0'],
  ] as const) {
    // Painted first and 1.5 lower, so that it shows under the dish as its edge.
    pen.ellipse(x, y + dy + 1.5, 25, 12, '#d9c6a8', { line: 1.2 });
    pen.ellipse(x, y + dy, 25, 12, '#fff8ea', { line: 1.2, shade: 0.3 });
    pen.ellipse(x, y + dy - 2, 15, 7, food, { line: 1, shade: 0.8 });
  }
};

/** A stool at any table. */
export const seat = (pen: Pen, finish: Finish): void => stool(pen, [0, 0, 4], finish, 40);

export const teaForOne = (pen: Pen, finish: Finish): void => {
  roundTable(pen, 66, 36, finish);
  teapot(pen, [-6, -6, 36], finish.cloth, 0.7);
  cup(pen, [8, 9, 36], '#fff6e6');
};

export const teaForTwo = (pen: Pen, finish: Finish): void => {
  roundTable(pen, 84, 36, finish);
  sheet(pen, 36, rectangle(2, 2, 26, 26), '#f0d6a0');
  // Five thin strips at -8, -3, 2, 7 and 12, evenly around the board's middle at 2.
  for (let line = -8; line <= 12; line += 5) sheet(pen, 36, rectangle(2, line, 26, 0.6), '#a8713a', 0);
  for (const [x, y, colour] of [
    [-4, -2, '#4a3a3a'],
    [6, 4, '#fffaf0'],
    [0, 9, '#4a3a3a'],
    [9, -5, '#fffaf0'],
  ] as const)
    pen.ellipse(...onPicture([x, y, 37]), 5, 3, colour, { line: 0.8 });
  cup(pen, [-20, -4, 36], '#fff6e6');
  cup(pen, [-4, -20, 36], '#fff6e6');
};

/** A seat at the buffet, with a mat for one plate beside it. */
export const beltSeat = (pen: Pen, finish: Finish): void => {
  stool(pen, [0, 0, 0], finish, 42);
  // Makes up to 1 get no mat. Make 3 has a warmer one than the others above 1.
  if (finish.make > 1) {
    const [x, y] = onPicture([0, 0, 12]);
    pen.ellipse(x, y, 26, 12, finish.make === 3 ? '#fff0c0' : '#fff6e6', { line: 1.1, shade: 0.5 });
  }
};

/** Upside down and stacked: the seats of a buffet that isn't open yet. */
export const stackedSeat = (pen: Pen, pieces: number): void => {
  roundShadow(pen, 46);
  for (let piece = 0; piece < pieces; piece++) {
    // Each seat is 11 high and the next starts 13 up, at 0, 13, 26 and so on, which leaves 2
    // between them. They are painted from the bottom up, and with no pieces only the shadow is
    // left.
    const z = piece * 13;
    tub(pen, [0, 0, z], { width: 34, foot: 40, height: 11, colour: '#c9b79f', inside: '#b5a48e' });
  }
};

/** The long table around which the buffet's plates ride. */
export const belt = (pen: Pen, finish: Finish): void => {
  const [a, b] = [66, 150];
  block(pen, [-a, -b, 0], [a, b, 10], finish.trim);
  block(pen, [-a + 5, -b + 5, 10], [a - 5, b - 5, 30], finish.body);
  // Nine cloth panels, from -132 to 108 in steps of 30, each 20 long. They lie on the body's front
  // plane, `a - 5`.
  for (let y = -b + 18; y < b - 20; y += 30)
    onRightSide(pen, a - 5, upright(y, 13, y + 20, 26), finish.cloth);
  block(pen, [-a - 2, -b - 2, 30], [a + 2, b + 2, 36], finish.trim, { top: finish.top });
  // The belt runs between two rims.
  sheet(pen, 36, rectangle(0, 0, a * 2 - 8, b * 2 - 8), '#8d8f9a');
  // Strips every 14, from -140 to 140, a little narrower than the belt so that its edge stays
  // visible. They run right across the table; the island painted next covers their middle.
  for (let y = -b + 10; y < b - 6; y += 14) sheet(pen, 36, rectangle(0, y, a * 2 - 10, 1.4), '#6d6f7c', 0);
  // What this island leaves free is the belt's path: 34 wide along the sides, from 28 to 62, and
  // 36 at the ends, from 110 to 146. Flowers and plates stand on it at 42, its upper face.
  block(pen, [-a + 38, -b + 40, 36], [a - 38, b - 40, 42], finish.trim, { top: finish.top });
  for (const y of [-86, 0, 86])
    flowers(pen, [0, y, 42], finish.cloth, ['#ffd36a', '#ff9a8a', '#fff0c0'], 0.9);
  plate(pen, [0, 43, 42], 26);
  plate(pen, [0, -43, 42], 26);
};

/** A hatch in the wall, and the short belt on which new dishes come in. */
export const beltFeed = (pen: Pen): void => {
  const wood = { body: '#c58a52', trim: '#9a6136' };
  block(pen, [-22, -45, 0], [22, -37, 88], wood.trim);
  // The opening is a dark block only 1 thick on the wall's front. It starts at 36, the height of
  // the belt, so the belt seems to come out of it.
  block(pen, [-16, -37, 36], [16, -36, 78], '#5a3b34');
  block(pen, [-18, -37, 0], [18, 45, 30], wood.body);
  block(pen, [-20, -37, 30], [20, 45, 36], wood.trim);
  sheet(pen, 36, rectangle(0, 4, 32, 80), '#8d8f9a');
  // Six strips, from -30 to 40; the belt itself ends at 44.
  for (let y = -30; y < 44; y += 14) sheet(pen, 36, rectangle(0, y, 30, 1.4), '#6d6f7c', 0);
};
