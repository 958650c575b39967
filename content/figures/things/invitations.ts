/*
 * Builds the figures and furnishings that stand for the games: two seated players, a television
 * and a lucky wheel. The players are ordinary persons whose front view is wrapped between two
 * still drawings, the seat behind and the table or tray before them. The television and the wheel
 * are made of layers instead, with every movement in one idle loop. Their keys are written in
 * seconds and must fit the length of that loop, 4.5 for the television and 12 for the wheel.
 */
import type { Colour } from '#content/figures/kit/colour';
import { block, onLeftSide, upright } from '#content/figures/kit/iso';
import { type Part, Pen } from '#content/figures/kit/pen';
import type { Rig } from '#content/figures/kit/rig';
import { keysBy, wave } from '#content/figures/kit/track';
import { eat, sit } from '#content/figures/person/motions/resting';
import { person } from '#content/figures/person/person';
import { type Layer, thing } from './thing';

/** Somebody between what lies behind and what lies before them. */
const between = (rig: Rig, back: Part, front: Part): Rig => ({
  ...rig,
  size: [130, 110],
  bones: { ...rig.bones, ground: { x: 0, y: 0 } },
  parts: { ...rig.parts, back, front },
  views: {
    ...rig.views,
    f: {
      back: { bone: 'ground', part: 'back' },
      ...rig.views.f,
      front: { bone: 'ground', part: 'front' },
    },
  },
});

const fruits: readonly Colour[] = ['#e2524a', '#ffb93f', '#8fcf4a', '#b06ad0', '#ff8f5a', '#5ab0e8'];

/** A girl who eats her way through a tray of fruit; tapping her opens the game with the fruit. */
export const fruitLover = (): Rig => {
  const girl = person(
    {
      build: 'child',
      hair: ['twintails', 'chestnut'],
      face: { eyes: 'lashes', freckles: true },
      top: ['dress', '#6cc27a', '#fff4e2'],
      shoes: '#c85a52',
      hat: ['bow', '#ffb93f'],
    },
    { idle: sit('f'), eat: eat('f') },
  );
  const back = new Pen().ellipse(0, 4, 124, 50, '#3a2030', { line: 0, shade: 0, alpha: 0.18 });
  block(back, [-15, -15, 0], [15, 15, 16], '#c98a52');
  const front = new Pen();
  block(front, [-20, 20, 0], [24, 52, 12], '#b9743f');
  fruits.forEach((colour, index) => {
    // Two rows of three: the remainder gives the place in the row, the whole part gives the row.
    // The second row is shifted 13 to the right and 8 up. The first fruit is centred at -38, 6 and
    // the fourth at -25, -2.
    const [x, y] = [-46 + (index % 3) * 15 + Math.floor(index / 3) * 13, 2 + (index % 3) * 6];
    front.ellipse(x + 8, y + 4 - Math.floor(index / 3) * 8, 15, 15, colour, { line: 1.6 });
  });
  return between(girl, back.part([-70, -50, 140, 90]), front.part([-80, -40, 150, 100]));
};

/** Somebody before a heap of tiles; tapping them opens the game with the tiles. */
export const tilePlayer = (): Rig => {
  const player = person(
    {
      build: 'child',
      hair: ['twintails', 'chestnut'],
      top: ['dress', '#5ab0e8', '#fff4e2'],
      shoes: '#5b4a54',
    },
    { idle: sit('f') },
  );
  const back = new Pen().ellipse(0, 4, 124, 50, '#3a2030', { line: 0, shade: 0, alpha: 0.18 });
  block(back, [-15, -15, 0], [15, 15, 16], '#c98a52');
  const front = new Pen();
  block(front, [-20, 20, 0], [24, 52, 8], '#3f8f6a');
  // Four tiles lie on the table at its height of 8, with gaps of 4 and 3 between them. The fifth
  // lies at 8 + 8 = 16, centred over all four, and comes last because it must cover them.
  for (const [a, b, z] of [
    [-14, 24, 8],
    [4, 24, 8],
    [-14, 38, 8],
    [4, 38, 8],
    [-5, 31, 16],
  ] as const)
    block(front, [a, b, z], [a + 14, b + 11, z + 8], '#fff4e2');
  // This box starts 10 higher than the fruit tray's and ends at the same line, which leaves room
  // for the upper tile.
  return between(player, back.part([-70, -50, 140, 90]), front.part([-80, -50, 150, 110]));
};

/** A television set whose programme changes. */
export const television = (): Rig => {
  const set = new Pen().ellipse(0, 2, 104, 44, '#3a2030', { line: 0, shade: 0, alpha: 0.18 });
  block(set, [-26, -16, 0], [26, 16, 14], '#8a5a3a');
  block(set, [-24, -12, 14], [24, 12, 62], '#e2695c');
  set.line('M0 -62L-16 -88M0 -62L18 -86', '#5b4a54', 3);
  set.ellipse(-16, -89, 7, 7, '#ffd95e', { line: 1.4 }).ellipse(18, -87, 7, 7, '#ffd95e', { line: 1.4 });
  // Draws a whole programme, picture and disc, as one part. The plane 12 is the front of the case,
  // so the two must change together.
  const screen = (colour: Colour, second: Colour): Part => {
    const pen = new Pen();
    onLeftSide(pen, 12, upright(-19, 21, 14, 56), colour);
    pen.ellipse(-15, -34, 17, 17, second, { line: 1.4 });
    return pen.part([-60, -90, 120, 110]);
  };
  const programmes: [Colour, Colour][] = [
    ['#9fe0f0', '#ffd95e'],
    ['#ffd0dc', '#e2524a'],
    ['#c8f0a8', '#ff9f3f'],
  ];
  // All programmes lie in the same place, and the fades let one show at a time. The stepped keys
  // switch without blending: the second is at 0 from the start, at 1 from 1.5 seconds and at 0
  // again from 3. A further programme needs its own key and a longer loop.
  return thing([100, 96], { idle: 4.5 }, [
    { part: set.part([-60, -96, 120, 124]) },
    ...programmes.map(
      ([colour, second], index): Layer => ({
        part: screen(colour, second),
        moves: { idle: { y: wave(4.5, 0.4, { times: 6 }) } },
        fades: {
          idle: keysBy('step', 0, index === 0 ? 1 : 0, 1.5, index === 1 ? 1 : 0, 3, index === 2 ? 1 : 0),
        },
      }),
    ),
  ]);
};

const wheelColours: readonly Colour[] = ['#e2524a', '#fff4e2', '#ffb93f', '#4fb486'];
/**
 * Four colours go round twice, so equal ones face each other. Keep this a multiple of four: with
 * nine slices the last would take the first colour and lie right beside it.
 */
const slices = 8;
const reach = 46;

/**
 * Draws the wheel around its hub at the origin, so that turning the part spins it in place. The
 * wooden disc is 104 wide, which leaves a rim of 6 outside the slices. The studs sit at 49 with a
 * radius of 3 and so end exactly at its edge, 52.
 */
function drawWheel(): Part {
  const pen = new Pen().ellipse(0, 0, reach * 2 + 12, reach * 2 + 12, '#a8683a');
  // Index 0 points straight up and the count goes clockwise: index 2 of 8 is a quarter turn and
  // lands at the right, 46, 0.
  const rim = (index: number, distance: number): [x: number, y: number] => {
    const turn = (index / slices) * Math.PI * 2;
    return [Math.sin(turn) * distance, -Math.cos(turn) * distance];
  };
  for (let index = 0; index < slices; index++) {
    const [[x, y], [endX, endY]] = [rim(index, reach), rim(index + 1, reach)];
    // The arc flags ask for the short way round, clockwise, which holds while a slice is less than
    // half the circle.
    pen.path(
      `M0 0L${x} ${y}A${reach} ${reach} 0 0 1 ${endX} ${endY}Z`,
      wheelColours[index % wheelColours.length]!,
      { line: 1.4, shade: 0 },
    );
  }
  for (let index = 0; index < slices; index++)
    pen.ellipse(...rim(index, reach + 3), 6, 6, '#ffe596', { line: 1 });
  pen.ellipse(0, 0, 24, 24, '#ffd95e').ellipse(0, 0, 10, 10, '#e2524a', { line: 1.2 });
  return pen.part([-62, -62, 124, 124]);
}

/** The lucky wheel on its stand: it turns by itself, and never quite stops. */
export const luckyWheel = (): Rig => {
  const stand = new Pen().ellipse(0, 4, 150, 62, '#3a2030', { line: 0, shade: 0, alpha: 0.18 });
  block(stand, [-34, -34, 0], [34, 34, 12], '#b5654a', { top: '#e8b27a' });
  stand.bar([-30, -14], [-4, -80], 10, '#8a5a3a').bar([30, -14], [4, -80], 10, '#8a5a3a');
  const pointer = new Pen().blob('-9,-14! 9,-14! 0,8!', '#4f9db3').ellipse(0, -14, 22, 10, '#ffd95e');
  // A full turn at even speed ends where it began, so the loop shows no jump. The pointer's tip
  // hangs 8 below its origin, at 130, which is the hub's 84 plus the reach of 46. It ticks 24
  // times in a turn, three for each slice.
  return thing([130, 150], { idle: 12 }, [
    { part: stand.part([-80, -92, 160, 134]) },
    { part: drawWheel(), y: 84, moves: { idle: { angle: keysBy('linear', 0, 0, 12, -360) } } },
    {
      part: pointer.part([-16, -24, 32, 38]),
      y: 138,
      moves: { idle: { angle: wave(12, 5, { times: 24 }) } },
    },
  ]);
};
