/*
 * Builds three square pages as stacks of layers, listed from the bottom up. People are stills of
 * figure rigs, which standing turns into layers by the place of their feet; the rest is emoji,
 * ready pictures and SVG text made here. The window is drawn into the kitchen itself, while the
 * apron and the letter get page-sized drawings at 0, 0, so that they can lie between other layers
 * and still use the page's coordinates. Order matters: the key comes before the apron, which
 * therefore covers part of it. Everything is put together once, when the module loads.
 */
import { grandpa } from '#content/figures/cast/grandpa';
import { guestRig } from '#content/figures/cast/guests';
import { newcomer } from '#content/figures/cast/newcomer';
import type { Rig } from '#content/figures/kit/rig';
import { still } from '#content/figures/kit/still';
import { box, circle, oval } from '#content/pictures/draw/paths';
import { across, down, drawing, group, round, shape } from '#content/pictures/draw/svg';
import { planks, spruce as tree } from '#content/pictures/draw/textures';
import { chefHat } from '#content/pictures/goods/ware';
import { palette } from '#content/pictures/palette';
import { emoji, type PictureList, type PictureSource } from '#content/pictures/source';
import { evening } from './evening';

/**
 * Here spruce is a set of colours; the texture of that name is imported as tree to keep the two
 * apart.
 */
const { wood, cream, spruce, darkWood } = palette;

/** Each page's picture is a square. */
const side = 640;

/**
 * The type of one entry in a stacked picture's layers, taken from the union because source.ts
 * gives it no name of its own.
 */
type Layer = NonNullable<Extract<PictureSource, { layers: unknown }>['layers']>[number];

/** A person with the feet at a place; `height` is that of a grown-up with a hat. */
function standing(rig: Rig, pose: string, [x, y]: [number, number], height: number, seconds = 0): Layer {
  // The cut-out around a figure whose feet are at 0, 0: 145 units above them and 10 below.
  const [left, top, width, tall] = [-60, -145, 120, 155];
  // Example: a height of 190 at (214, 570) gives a scale of 1.31, so the layer starts at (135,
  // 380) and is 157 wide. Its height follows from the width when the stack is painted.
  const scale = height / 145;
  return {
    picture: { svg: still(rig, pose, seconds, [left, top, width, tall]), scale: 2 },
    x: Math.round(x + left * scale),
    y: Math.round(y + top * scale),
    width: Math.round(width * scale),
  };
}

/** For forty years the people of the town came to Grandpa's house. */
const fortyYears: PictureSource = {
  size: [side, side],
  layers: [
    { picture: evening, x: -40, y: -640 },
    standing(grandpa(true), 'greet', [214, 570], 190, 0.1),
    standing(guestRig('guest05'), 'f_idle', [470, 566], 176),
    standing(guestRig('guest08'), 'f_idle', [398, 596], 172),
  ],
};

/** What he sees when he goes: a spring morning, and the way to the sea. */
function window(): string {
  const glass = box(170, 60, 300, 270, [90, 90, 6, 6]);
  // From back to front. The sky is 10 units larger than the glass on every side, so no gap shows
  // at the frame.
  const morning = [
    shape(box(160, 50, 320, 290, 0), { fill: down('#9fe0f7', [0.55, '#fff0c4'], [1, '#ffe0a0']) }),
    shape(circle(392, 142, 30), { fill: '#fff8d8' }),
    shape(oval(330, 262, 190, 26), { fill: down('#7fd0ee', '#4aa6d8') }),
    shape(oval(220, 330, 190, 72), { fill: down('#a9db74', '#6cb84e') }),
    shape(oval(440, 340, 170, 66), { fill: down('#8fcf68', '#5aa648') }),
    shape(
      'M300 340C300 310 350 300 336 276C332 268 344 262 350 258L362 258C356 266 356 272 362 280C376 304 352 316 372 340Z',
      {
        fill: '#f6dca4',
      },
    ),
    group({ x: 204, y: 300 }, tree(120, spruce)),
    group({ x: 452, y: 306 }, tree(104, spruce)),
  ];
  // A stroke lies half on each side of its outline. The dark one reaches 17 units outwards and the
  // wood over it 11, which leaves a dark rim of 6; inwards, the view hides the dark half. The sill
  // comes last, over the lower edge.
  return [
    shape(glass, { stroke: darkWood.edge, width: 34 }),
    group({ within: glass }, ...morning),
    shape(glass, { stroke: wood.base, width: 22 }),
    shape(glass, { stroke: wood.shine, width: 5, opacity: 0.7 }),
    shape(box(140, 326, 360, 26, 8), { fill: down(wood.light, wood.deep), stroke: darkWood.edge, width: 5 }),
  ].join('');
}

/** His apron, folded four times. */
function apron(): string {
  // The inset is taken off both sides, so each fold stays centred at x 324.
  const fold = (y: number, inset: number): string =>
    shape(box(206 + inset, y, 236 - inset * 2, 30, 13), {
      fill: across(spruce.light, [0.4, spruce.base], [1, spruce.deep]),
      stroke: spruce.edge,
      width: 5,
    });
  // Folds are 30 high but only 24 apart, so each covers the upper 6 units of the one below; they
  // must be drawn upwards.
  return [
    shape(oval(326, 532, 150, 16), { fill: '#5a2f12', opacity: 0.35, blur: 4 }),
    fold(496, 0),
    fold(472, 4),
    fold(448, 8),
    shape('M232 462H416', { stroke: spruce.shine, width: 3, opacity: 0.8, dash: '9 7' }),
    shape('M262 450C246 470 250 500 232 520', { stroke: cream.light, width: 8 }),
  ].join('');
}

/**
 * The glow is laid on the wall before the window, so that it doesn't tint the view. The table
 * starts at 420 and hides the wall's lower end at 430; its outlined sides fall outside the page.
 */
const kitchen = drawing(
  side,
  side,
  planks(
    0,
    0,
    side,
    430,
    { ...wood, light: '#f7cf96', base: '#efbf80' },
    { count: 9, upright: true, seed: 3 },
  ),
  shape(box(0, 0, side, 430, 0), {
    fill: round(0.5, 0.45, 0.75, [0, '#fff6d0', 0.65], [1, '#8a4f29', 0.28]),
  }),
  window(),
  shape(box(-10, 420, side + 20, 240, 0), { fill: down(wood.light, [0.3, wood.base], [1, wood.deep]) }),
  shape(box(-10, 414, side + 20, 16, 6), { fill: wood.shine, stroke: darkWood.edge, width: 4 }),
);

/** He has gone, and left what is needed. */
const keyUnderApron: PictureSource = {
  size: [side, side],
  layers: [
    { picture: { svg: kitchen }, x: 0, y: 0 },
    standing(grandpa(), 'b_walk', [346, 322], 96, 0.15),
    { picture: emoji('1f5dd-fe0f', { angle: 40 }), x: 400, y: 474, width: 96 },
    { picture: { svg: drawing(side, side, apron()) }, x: 0, y: 0 },
    { picture: chefHat, x: 262, y: 340, width: 128 },
    { picture: emoji('1f372'), x: 44, y: 390, width: 142 },
    { picture: emoji('1f337'), x: 506, y: 336, width: 116 },
  ],
};

function letter(): string {
  // The width is the line's length, counted from the left margin at -74: 92 ends at 18.
  const line = (y: number, width: number): string =>
    shape(`M-74 ${y}H${width - 74}`, { stroke: '#a8744a', width: 6, opacity: 0.75 });
  // Drawn around its own middle, then moved and turned as one. The heart on the arrival page is a
  // separate layer with its own place and angle, so move both together.
  return group(
    { x: 506, y: 500, turn: 9 },
    shape(box(-96, -98, 200, 210, 8), { fill: '#20140a', opacity: 0.4, blur: 5 }),
    shape(box(-102, -106, 200, 210, 6), {
      fill: down(cream.shine, cream.base),
      stroke: cream.edge,
      width: 4,
    }),
    line(-66, 92),
    line(-28, 148),
    line(6, 130),
    line(40, 70),
  );
}

/** Somebody comes up the path with a letter. */
const arrival: PictureSource = {
  size: [side, side],
  layers: [
    { picture: evening, x: -40, y: -760 },
    standing(newcomer(), 'b_idle', [270, 590], 250),
    { picture: { svg: drawing(side, side, letter()) }, x: 0, y: 0 },
    { picture: emoji('2764-fe0f', { angle: -9 }), x: 520, y: 520, width: 58 },
  ],
};

/** The pictures of the story that begins the game. */
export const story: PictureList = { juqing1: fortyYears, juqing2: keyUnderApron, juqing3: arrival };
