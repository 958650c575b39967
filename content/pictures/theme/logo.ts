/*
 * Builds the title picture from three layers: a back with broad outlines and trees, an emoji, and
 * a front with the bright letters and a ribbon. Both drawn layers take their letters from one list
 * of outlines and places, so a coat in the back lies behind the same letter in front. What is
 * drawn later covers what came before, so the order of the calls is the order of depth.
 */
import { lettering } from '#content/pictures/draw/lettering';
import { box, polygon } from '#content/pictures/draw/paths';
import { down, drawing, group, type Look, shape } from '#content/pictures/draw/svg';
import { leaf, spruce as tree } from '#content/pictures/draw/textures';
import { palette } from '#content/pictures/palette';
import { emoji, type PictureList, type PictureSource } from '#content/pictures/source';

const { spruce, honey, tomato, leaf: green, darkWood } = palette;
const [width, height] = [600, 360];

/** Each letter of the title with its place, its tilt and its size. */
const title = [
  ['云', 100, 196, -7, 138],
  ['杉', 232, 180, -2.5, 146],
  ['灶', 368, 180, 2.5, 146],
  ['坊', 500, 196, 7, 138],
] as const;

/**
 * The inner shift brings a letter's middle to the origin: half its advance to the left, and the
 * baseline down by 0.38 of its size, 55.48 for 146. The outer move then tilts the letter about its
 * own middle.
 */
const letters = title.map(([text, x, y, turn, size]) => {
  const { path, width: advance } = lettering(text, size);
  return { path, move: { x, y, turn }, shift: { x: -advance / 2, y: size * 0.38 } };
});

/** One coat of paint over all letters. */
const coat = (look: Look, drop = 0): string =>
  letters
    .map(({ path, move, shift }) => group({ ...move, y: move.y + drop }, group(shift, shape(path, look))))
    .join('');

function woods(): string {
  const trees = [
    [70, 150, 128],
    [530, 150, 128],
    [150, 118, 112],
    [450, 118, 112],
  ] as const;
  // The trees stand on the first coat and behind the others. The light coat reaches 17 units above
  // an outline (half of 32, raised by 1), the last one 13 (half of 30, lowered by 2), so a lit
  // edge of about 4 units stays at the top only.
  return drawing(
    width,
    height,
    coat({ fill: spruce.edge, stroke: spruce.edge, width: 44 }, 8),
    ...trees.map(([x, y, size]) => group({ x, y }, tree(size, spruce))),
    coat({ fill: spruce.edge, stroke: spruce.edge, width: 42 }, 6),
    coat({ fill: spruce.base, stroke: spruce.base, width: 33 }, 2),
    coat({ fill: spruce.light, stroke: spruce.light, width: 32 }, -1),
    coat({ fill: spruce.base, stroke: spruce.base, width: 30 }, 2),
  );
}

function front(): string {
  const { path, width: advance } = lettering('Spruce Kitchen', 38);
  const [left, right, top] = [128, width - 128, 280];
  const tail = (side: 1 | -1): string => {
    // Mirrors about the middle of the picture: 84 stays 84 on the left and becomes 516 on the
    // right.
    const at = (x: number) => (side > 0 ? x : width - x);
    return shape(
      polygon(
        [
          [at(84), top + 14],
          [at(150), top + 14],
          [at(150), top + 66],
          [at(84), top + 66],
          [at(102), top + 40],
        ],
        4,
      ),
      { fill: tomato.deep, stroke: tomato.edge, width: 4 },
    );
  };
  // The tails must come before the ribbon, which starts at 128 and hides their inner ends up to
  // 150.
  return drawing(
    width,
    height,
    coat({ fill: darkWood.edge, stroke: darkWood.edge, width: 17 }, 3),
    coat({ fill: '#fffdf0', stroke: '#fffdf0', width: 7 }),
    coat({ fill: down('#fff7c2', [0.42, honey.light], [0.62, honey.base], [1, '#ff8a1f']) }),
    tail(1),
    tail(-1),
    shape(box(left, top, right - left, 56, 12), { fill: tomato.edge }),
    shape(box(left + 4, top + 4, right - left - 8, 48, 9), { fill: down(tomato.light, [0.55, tomato.base]) }),
    shape(box(left + 8, top + 7, right - left - 16, 16, 7), { fill: '#ffffff', opacity: 0.22 }),
    group(
      { x: (width - advance) / 2, y: top + 41 },
      shape(path, { fill: tomato.edge, stroke: tomato.edge, width: 7 }),
      shape(path, { fill: '#ffffff' }),
    ),
    group({ x: left - 2, y: top + 6, turn: -150 }, leaf(44, green)),
    group({ x: left - 4, y: top + 10, turn: 168 }, leaf(40, green)),
    group({ x: right + 2, y: top + 6, turn: -30 }, leaf(44, green)),
    group({ x: right + 4, y: top + 10, turn: 12 }, leaf(40, green)),
  );
}

/**
 * The emoji is centred, 236 + 128 / 2 = 300, and lies before the trees but behind the front
 * letters.
 */
const logo: PictureSource = {
  size: [width, height],
  scale: 2,
  layers: [
    { picture: { svg: woods() }, x: 0, y: 0 },
    { picture: emoji('1f372'), x: 236, y: 2, width: 128 },
    { picture: { svg: front() }, x: 0, y: 0 },
  ],
};

export const logos: PictureList = { 'theme/logo': logo };
