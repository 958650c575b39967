/*
 * Draws the theme's buttons, round signs, medals and tabs as SVG text, one small builder for each
 * shape and a colour ramp as its main argument. What must stretch carries a border, whose four
 * edges keep their size, so corners and glints have to stay inside it; the discs have none. Every
 * picture here has scale 2, and theme/index.ts takes that as the cue to keep it at quality 100.
 * The list at the end calls the builders and gives each result its path.
 */
import { box, circle } from '#content/pictures/draw/paths';
import { plate } from '#content/pictures/draw/plate';
import { down, drawing, shape } from '#content/pictures/draw/svg';
import { palette, type Ramp } from '#content/pictures/palette';
import type { PictureList, PictureSource } from '#content/pictures/source';

const { leaf, honey, tomato, sky, oat, stone, wood, cream } = palette;

/** A small light in the upper left corner, as on glazed sugar. */
const glint = (x: number, y: number, size: number): string =>
  shape(`M${x} ${y + size}Q${x + size * 0.1} ${y + size * 0.1} ${x + size} ${y}`, {
    stroke: '#ffffff',
    width: size * 0.42,
    opacity: 0.85,
  });

/**
 * The border leaves a middle of 40 by 10 to stretch. The corners, with a radius of 30, and the
 * glint, from 13 to 22, lie within the fixed edges; a radius above 38 would be pulled out of
 * shape.
 */
const button = (ramp: Ramp): PictureSource => ({
  svg: drawing(120, 88, plate(0, 0, 120, 88, ramp, { radius: 30, outline: 3.5, rim: 8 }), glint(13, 13, 9)),
  border: [40, 38, 40, 40],
  scale: 2,
});

/**
 * Same plan, with a middle of 30 by 6 between the fixed edges.
 */
const small = (ramp: Ramp): PictureSource => ({
  svg: drawing(90, 60, plate(0, 0, 90, 60, ramp, { radius: 21, outline: 3, rim: 5 }), glint(9.5, 9.5, 6)),
  border: [30, 26, 30, 28],
  scale: 2,
});

/** White signs on buttons, with the button's own outline. */
const signs = {
  cross: 'M-11 -11L11 11M11 -11L-11 11',
  plus: 'M0 -12V12M-12 0H12',
  left: 'M7 -13L-7 0L7 13',
  right: 'M-7 -13L7 0L-7 13',
  up: 'M-13 7L0 -7L13 7',
  down: 'M-13 -7L0 7L13 -7',
  pause: 'M-6 -9V9M6 -9V9',
  help: 'M-7 -7Q-6 -14 1 -13.500Q9 -12 7 -5Q5 -1 1 0Q0 1 0 4M0 12.5V12.6',
  more: 'M-12 -9H12M-12 0H12M-12 9H12',
  back: 'M-3 -13L-13 -4L-3 5M-12 -4H4Q13 -4 13 4Q13 12 3 12',
  again: 'M11 -4A12 12 0 1 0 11 6M12 -13V-4H3',
} as const;

/**
 * Strokes the same path twice, 13 wide in the edge colour and then 7 wide in white, which leaves
 * an outline of 3 on each side. The paths are drawn around 0, 0, so scaling keeps them centred.
 */
const sign = (name: keyof typeof signs, x: number, y: number, scale: number, edge: string): string =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${shape(signs[name], { stroke: edge, width: 13 })}${shape(
    signs[name],
    { stroke: '#ffffff', width: 7 },
  )}</g>`;

/**
 * Outline, rim and sign all grow with the size. The signs are drawn for a disc of 64: one of 72
 * scales them by 1.125, one of 44 by 0.6875. The sign sits at 0.47 of the height, slightly above
 * the middle. Without a name the disc stays blank.
 */
const roundButton = (size: number, ramp: Ramp, name?: keyof typeof signs): PictureSource => ({
  svg: drawing(
    size,
    size,
    plate(0, 0, size, size, ramp, { radius: size / 2, outline: size * 0.045, rim: size * 0.075, gloss: 0.6 }),
    name ? sign(name, size / 2, size * 0.47, size / 64, ramp.edge) : '',
  ),
  scale: 2,
});

/** A wooden disc with paper in it, on which the head-up display's pictures stand. */
const medal = (ramp: Ramp, paper: string): PictureSource => ({
  svg: drawing(
    96,
    96,
    plate(0, 0, 96, 96, ramp, { radius: 48, outline: 3.5, rim: 6, gloss: 0.3 }),
    shape(circle(48, 45.5, 34.5), { fill: ramp.edge, opacity: 0.55 }),
    shape(circle(48, 46.5, 33), { fill: down(paper, cream.shine) }),
  ),
  scale: 2,
});

/** A tab stands on the card whose page it opens; the one in front has the card's colour. */
const tab = (on: boolean): PictureSource => {
  const [w, h] = [112, 72];
  // Round above and square below, where the tab meets the card.
  const corners = (r: number): [number, number, number, number] => [r, r, 0, 0];
  // Both states share one canvas and one border, so they can be swapped in place; the one behind
  // starts 6 units lower. Each inner radius is the outer one less the inset of 3.5 (24 and 20.5,
  // 22 and 18.5), which keeps the rim even. The inner shapes run down to the canvas's lower end or
  // past it, so no dark line parts the tab from the card.
  const svg = on
    ? drawing(
        w,
        h,
        shape(box(0, 0, w, h, corners(24)), { fill: honey.edge }),
        shape(box(3.5, 3.5, w - 7, h, corners(20.5)), {
          fill: down(honey.light, [0.75, honey.base], [1, honey.base]),
        }),
        shape(`M5.500 ${h - 8}V26A19 19 0 0 1 24 6H${w - 24}A19 19 0 0 1 ${w - 5.5} 26V${h - 8}`, {
          stroke: down([0, honey.shine, 1], [0.6, honey.shine, 0.5], [1, honey.shine, 0]),
          width: 3,
        }),
        shape(box(14, 9, w - 28, 20, 10), { fill: down([0, '#ffffff', 0.6], [1, '#ffffff', 0.05]) }),
      )
    : drawing(
        w,
        h,
        shape(box(0, 6, w, h - 6, corners(22)), { fill: wood.edge }),
        shape(box(3.5, 9.5, w - 7, h - 9.5, corners(18.5)), {
          fill: down('#d79a5c', [0.5, '#bd7a3e'], [1, '#a9672f']),
        }),
        shape(box(13, 13, w - 26, 12, 6), { fill: '#ffffff', opacity: 0.16 }),
      );
  // Leaves 44 by 18 to stretch; the corners reach down to 28 at most, within the upper 34.
  return { svg, border: [34, 34, 34, 20], scale: 2 };
};

/**
 * In theme/index.ts some of these are picked by name, "plus" and "round_green" among them, and the
 * compiler doesn't check those names. Rename in both places.
 */
export const buttons: PictureList = {
  'theme/button_green': button(leaf),
  'theme/button_yellow': button(honey),
  'theme/button_blue': button(sky),
  'theme/button_red': button(tomato),
  'theme/button_plain': button(oat),
  'theme/button_gray': button(stone),
  'theme/small_green': small(leaf),
  'theme/small_yellow': small(honey),
  'theme/small_blue': small(sky),
  'theme/small_red': small(tomato),
  'theme/small_plain': small(oat),
  'theme/small_gray': small(stone),
  'theme/round_green': roundButton(72, leaf),
  'theme/round_yellow': roundButton(72, honey),
  'theme/round_plain': roundButton(72, oat),
  'theme/medal': medal(wood, '#ffe9bf'),
  'theme/medal_green': medal(leaf, '#e6f7c4'),
  'theme/close': roundButton(64, tomato, 'cross'),
  'theme/plus': roundButton(44, leaf, 'plus'),
  'theme/help': roundButton(56, sky, 'help'),
  'theme/pause': roundButton(56, sky, 'pause'),
  'theme/left': roundButton(64, honey, 'left'),
  'theme/right': roundButton(64, honey, 'right'),
  'theme/up': roundButton(64, honey, 'up'),
  'theme/down': roundButton(64, honey, 'down'),
  'theme/back': roundButton(72, honey, 'back'),
  'theme/again': roundButton(64, sky, 'again'),
  'theme/more': roundButton(72, wood, 'more'),
  'theme/tab_on': tab(true),
  'theme/tab_off': tab(false),
};
