/*
 * Draws a cooking hearth as a stack of layers: a still stove in the finish of its level, then the
 * vessel, food, flames, smoke or steam of the chosen kind. The kind picks a function from a table,
 * which receives the level's colours and returns the layers that lie over the stove. Their
 * movements all belong to one animation, cook, and are timed for its loop of 2.4 seconds. Within a
 * pen y runs downwards, while the y of a layer runs upwards, so the height of the stove's top is
 * worked out once with its sign turned, and the cookware builds on it.
 */
import { type Colour, darker, lighter } from '#content/figures/kit/colour';
import { block, onLeftSide, onPicture, onRightSide, tub, upright } from '#content/figures/kit/iso';
import { Pen } from '#content/figures/kit/pen';
import type { Rig } from '#content/figures/kit/rig';
import { keys, keysBy, wave } from '#content/figures/kit/track';
import { flame, rising, smoke, steam } from './rising';
import { type Layer, thing } from './thing';

/** How a hearth grows finer from level to level: body, trim and pot. */
const finishes: [body: Colour, trim: Colour, metal: Colour][] = [
  ['#c99a6b', '#a8704a', '#6a5a58'],
  ['#cf7f5c', '#f0d3a0', '#5f5660'],
  ['#7fa79a', '#f4e3c0', '#c98a52'],
  ['#6f94b8', '#fff0d0', '#d6a24e'],
  ['#a86a7f', '#ffd98a', '#e6b84f'],
];

/**
 * Follows the table, so a further row adds a level; five rows give levels 1 to 5.
 */
export const hearthLevels = finishes.length;

export type HearthKind = 'pot' | 'grill' | 'wok' | 'steamer';

/**
 * Half the stove's width, as its blocks run from -34 to 34 both ways.
 */
const size = 34;
const top = 40;

/** A cooking hearth at work; its cook stands beside it. */
export const hearth = (kind: HearthKind, level: number): Rig => {
  // Levels count from 1, so level 3 takes the row at index 2. The exclamation mark only quiets the
  // type check: level 0 or 6 finds no row, and taking it apart throws.
  const [body, trim, metal] = finishes[level - 1]!;
  return thing([140, 130], { cook: 2.4 }, [
    { part: drawStove(body, trim, level) },
    ...cookware[kind](metal, trim),
  ]);
};

const drawStove = (body: Colour, trim: Colour, level: number) => {
  const pen = new Pen();
  pen.ellipse(0, 4, 156, 76, '#3a2030', { line: 0, shade: 0, alpha: 0.16 });
  block(pen, [-size, -size, 0], [size, size, 7], darker(trim, 0.18));
  // Set back by 3 on each side, so that the plinth below and the worktop above stand out. Door,
  // fire and tiles are drawn on the plane size - 3 for this reason and must follow if the inset
  // changes.
  block(pen, [-size + 3, -size + 3, 7], [size - 3, size - 3, top - 6], body);
  block(pen, [-size, -size, top - 6], [size, size, top], trim);
  // The fire door, and on finer hearths a row of tiles beside it.
  onLeftSide(
    pen,
    size - 3,
    [
      [-14, 10],
      [14, 10],
      [14, 23],
      [8, 29],
      [-8, 29],
      [-14, 23],
    ],
    '#5a3a3a',
  );
  // The fire lies inside the door and a smaller, paler heart inside the fire. The order matters,
  // since later shapes cover earlier ones.
  onLeftSide(
    pen,
    size - 3,
    [
      [-10, 11],
      [10, 11],
      [7, 20],
      [-7, 20],
    ],
    '#f58a3c',
  );
  onLeftSide(
    pen,
    size - 3,
    [
      [-5, 11],
      [5, 11],
      [3, 17],
      [-3, 17],
    ],
    '#ffd95e',
  );
  // Level 1 has one tile, levels 4 and 5 have four. Tiles are 9 wide and start every 12.5, so the
  // fourth runs from 13.5 to 22.5 and still fits the wall, which ends at 31. Trim and body colour
  // alternate.
  for (let tile = 0; tile < Math.min(level, 4); tile++) {
    const start = -24 + tile * 12.5;
    onRightSide(pen, size - 3, upright(start, 13, start + 9, 27), lighter(tile % 2 ? body : trim, 0.12));
  }
  return pen.part([-90, -60, 180, 110]);
};

const middle = onPicture([0, 0, top]);
/**
 * The centre of the worktop, turned from the pen's downward y into a layer's upward one.
 */
const up = -middle[1];

/**
 * The record covers each HearthKind, so the compiler asks for an entry when a kind is added. The
 * functions draw around an origin at the foot of the vessel and lift the result by up.
 */
const cookware: Record<HearthKind, (metal: Colour, trim: Colour) => Layer[]> = {
  pot: (metal) => {
    const pot = new Pen();
    // The handles come first, so that the pot covers their inner ends.
    pot.line('M-32 -22Q-42 -20 -40 -12M32 -22Q42 -20 40 -12', darker(metal, 0.3), 5);
    tub(pot, [0, 0, 0], { width: 66, height: 30, foot: 50, colour: metal, inside: '#e9b06a' });
    const food = new Pen();
    food
      .ellipse(-13, -1, 13, 8, '#f08a4b', { line: 1.2 })
      .ellipse(4, -6, 12, 7, '#8fbf5a', { line: 1.2 })
      .ellipse(14, 2, 11, 7, '#fff0d0', { line: 1.2 });
    // The food is a layer of its own, so it can bob while the pot stands still; it sits at 30, the
    // height of the pot's rim. Three puffs of steam set out at different shares of the loop, so
    // that one is under way while another fades.
    return [
      { part: pot.part([-48, -54, 96, 76]), y: up },
      {
        part: food.part([-26, -16, 52, 30]),
        y: up + 30,
        moves: {
          cook: { x: wave(2.4, 3), y: wave(2.4, 1.6, { times: 3 }), angle: wave(2.4, 4, { late: 0.2 }) },
        },
      },
      ...[0, 0.35, 0.7].map((late, index) =>
        rising(steam, {
          x: [-14, 3, 16][index]!,
          y: up + 44,
          height: 44,
          seconds: 2.4,
          late,
          animations: ['cook'],
        }),
      ),
    ];
  },
  grill: (metal) => {
    const coals = new Pen();
    block(coals, [-28, -22, 0], [28, 22, 9], darker(metal, 0.1), { top: '#7a3f3a' });
    for (const [x, y] of [
      [-18, -9],
      [-4, -13],
      [10, -8],
      [-10, 0],
      [6, 2],
      [20, 4],
      [-2, 10],
    ] as const)
      coals.ellipse(...onPicture([x, y, 9]), 11, 6, '#f2703c', { line: 0, shade: 0.8 });
    // Bars and skewers share one part, so the short hop between 1.1 and 1.4 seconds lifts them
    // together. The part sits 15 above the worktop, clear of the coals, whose block is 9 high.
    const food = new Pen();
    for (let bar = -20; bar <= 20; bar += 8) {
      const [x1, y1] = onPicture([bar, -23, 0]);
      const [x2, y2] = onPicture([bar, 23, 0]);
      food.line(`M${x1} ${y1}L${x2} ${y2}`, darker(metal, 0.25), 2.4);
    }
    for (const [x, colours] of [
      [-15, ['#c9683f', '#8fbf5a', '#c9683f']],
      [0, ['#e08a4b', '#f2c84b', '#e08a4b']],
      [15, ['#c9683f', '#e2524a', '#c9683f']],
    ] as const) {
      const [x1, y1] = onPicture([x, -27, 3]);
      const [x2, y2] = onPicture([x, 27, 3]);
      food.line(`M${x1} ${y1}L${x2} ${y2}`, '#b98250', 2.6);
      // Three pieces to a skewer, at -13, -1 and 11 along it, and 2 higher than the stick so that
      // they hide it.
      for (const [index, colour] of colours.entries())
        food.ellipse(...onPicture([x, -13 + index * 12, 5]), 15, 11, colour, { line: 1.4 });
    }
    return [
      { part: coals.part([-56, -40, 112, 72]), y: up },
      flame(-20, up + 6, 0.7, 0, ['cook'], 2.4),
      flame(17, up + 2, 0.8, 0.4, ['cook'], 2.4),
      {
        part: food.part([-62, -44, 124, 82]),
        y: up + 15,
        moves: { cook: { y: keys(0, 0, 1.1, 0, 1.25, 4, 1.4, 0, 2.4, 0) } },
      },
      rising(smoke, { x: -8, y: up + 30, height: 46, seconds: 2.4, alpha: 0.7, animations: ['cook'] }),
      rising(smoke, {
        x: 14,
        y: up + 32,
        height: 46,
        seconds: 2.4,
        late: 0.5,
        alpha: 0.7,
        animations: ['cook'],
      }),
    ];
  },
  wok: (metal) => {
    const wok = new Pen();
    wok.line('M34 -14L56 -24', '#8a5137', 6);
    wok.path('M-40 -14Q-30 12 0 13Q30 12 40 -14Z', metal);
    wok.ellipse(0, -14, 80, 34, darker(metal, 0.12), { shade: 0.8 });
    wok.ellipse(0, -11, 60, 23, '#c98a4a', { line: 0, shade: 0.6 });
    const food = new Pen();
    for (const [x, y, colour] of [
      [-16, 0, '#8fbf5a'],
      [-5, -5, '#f08a4b'],
      [7, -1, '#fff0d0'],
      [17, 2, '#e2524a'],
      [0, 5, '#8fbf5a'],
      [-10, 7, '#f2c84b'],
    ] as const)
      food.ellipse(x, y, 12, 8, colour, { line: 1.2 });
    // The flames stand first in the list, so the wok is painted over them and they lick out from
    // beneath. The toss is split over two layers that must keep time: the wok tips to 7 at 0.66
    // seconds and back to -5 at 0.86, just when the food, which left at 0.64, is at its highest.
    // The second toss repeats this around 2.06, so a change to one list of keys needs the same
    // change in the other.
    return [
      flame(-26, up - 2, 0.9, 0, ['cook'], 2.4),
      flame(26, up - 2, 0.9, 0.5, ['cook'], 2.4),
      flame(0, up - 8, 1, 0.3, ['cook'], 2.4),
      {
        part: wok.part([-48, -38, 112, 58]),
        y: up + 8,
        moves: {
          cook: { angle: keys(0, 0, 0.5, 0, 0.66, 7, 0.86, -5, 1.05, 0, 1.7, 0, 1.86, 7, 2.06, -5, 2.4, 0) },
        },
      },
      {
        part: food.part([-26, -14, 52, 30]),
        y: up + 19,
        moves: {
          cook: {
            y: keysBy('smooth', 0, 0, 0.64, 0, 0.86, 24, 1.08, 0, 1.84, 0, 2.06, 28, 2.3, 0, 2.4, 0),
            scaleX: keys(0, 1, 0.64, 1, 0.86, 0.8, 1.08, 1, 1.84, 1, 2.06, 0.8, 2.3, 1),
          },
        },
      },
      rising(steam, {
        x: 6,
        y: up + 34,
        height: 42,
        seconds: 2.4,
        late: 0.3,
        alpha: 0.7,
        animations: ['cook'],
      }),
    ];
  },
  steamer: (metal) => {
    const pen = new Pen();
    tub(pen, [0, 0, 0], { width: 70, height: 14, foot: 58, colour: metal, inside: darker(metal, 0.2) });
    // Baskets are 15 high but stand 14 apart, so each sinks by 1 into the one below and no gap
    // shows. They are drawn from the bottom up for the same reason.
    for (const [index, z] of [12, 26, 40].entries()) {
      tub(pen, [0, 0, z], {
        width: 60,
        height: 15,
        colour: index % 2 ? '#e9c98a' : '#e0b872',
        inside: '#f0d9a6',
      });
      pen.line(`M-30 ${-z - 7}A30 15 0 0 0 30 ${-z - 7}`, '#b98250', 1.6, 0.7);
    }
    const lid = new Pen();
    lid.path('M-31 0A31 15.5 0 0 0 31 0Q22 -18 0 -20Q-22 -18 -31 0Z', '#e6c27a');
    lid.line('M-22 -5Q0 4 22 -5M-12 -14Q0 -9 12 -14', '#b98250', 1.5, 0.7);
    lid.ellipse(0, -20, 12, 7, '#b98250');
    return [
      { part: pen.part([-42, -80, 84, 106]), y: up },
      {
        part: lid.part([-36, -30, 72, 50]),
        y: up + 57,
        moves: {
          cook: {
            y: wave(2.4, 1.2, { times: 8, around: 1 }),
            angle: wave(2.4, 1.6, { times: 8, late: 0.2 }),
          },
        },
      },
      ...[0, 0.3, 0.6].map((late, index) =>
        rising(steam, {
          x: [-30, 28, 4][index]!,
          y: up + 58 + (index === 2 ? 22 : 0),
          height: 40,
          seconds: 2.4,
          late,
          animations: ['cook'],
        }),
      ),
    ];
  },
};
