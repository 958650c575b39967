/*
 * Builds the decorations around the restaurant, from the lantern sign and street lamp to the pond,
 * the river and left-behind rubbish. Each is a list of layers over a still drawing, or over
 * nothing at all, and runs in one idle loop. The waves and keys of a layer are given that loop's
 * length in seconds, so changing the length means changing them too. Copies of the same drawing
 * get different values of late, which keeps them from moving in step.
 */
import { type Colour, darker } from '#content/figures/kit/colour';
import { block, onLeftSide, onRightSide, upright } from '#content/figures/kit/iso';
import { type Part, Pen } from '#content/figures/kit/pen';
import type { Rig } from '#content/figures/kit/rig';
import { keys, keysBy, scaled, wave } from '#content/figures/kit/track';
import { rising } from './rising';
import { type Layer, thing } from './thing';

/**
 * Returns the pen rather than a finished part, so the caller goes on drawing and the shadow stays
 * underneath.
 */
const shade = (width: number, height: number): Pen =>
  new Pen().ellipse(0, 1, width, height, '#3a2030', { line: 0, shade: 0, alpha: 0.18 });

/**
 * The origin is the top of the cord, so a turned lantern swings from its hook.
 */
const drawLantern = (colour: Colour): Part =>
  new Pen()
    .line('M0 0L0 8', '#7a4c3a', 2)
    .bar([-7, 9], [7, 9], 5, '#e0a83f')
    .ellipse(0, 22, 34, 27, colour)
    .line('M-6 10Q-13 22 -6 34M6 10Q13 22 6 34', darker(colour, 0.25), 1.4, 0.7)
    .bar([-7, 35], [7, 35], 5, '#e0a83f')
    .line('M-3 38L-3 49M0 38L0 52M3 38L3 49', '#e0a83f', 2)
    .part([-22, -4, 44, 62]);

/**
 * The discs overlap, so the light grows towards the middle: the outer ring has 0.12, while the
 * centre gathers 1 - 0.88 × 0.84 × 0.78, about 0.42.
 */
const glow = (width: number): Part => {
  const pen = new Pen();
  for (const [share, alpha] of [
    [1, 0.12],
    [0.7, 0.16],
    [0.42, 0.22],
  ] as const)
    pen.ellipse(0, 0, width * share, width * share, '#ffe08a', { line: 0, shade: 0, alpha });
  return pen.part([-width / 2, -width / 2, width, width]);
};

/**
 * The light is centred 22 below the hook, where the lantern's body has its middle. It comes first
 * to lie behind the lantern, and it swells without swinging.
 */
const swaying = (x: number, y: number, late: number, colour: Colour): Layer[] => [
  {
    part: glow(72),
    x,
    y: y - 22,
    moves: {
      idle: { ...scaled(wave(3, 0.08, { late, around: 1 })) },
    },
  },
  { part: drawLantern(colour), x, y, moves: { idle: { angle: wave(3, 6, { late }) } } },
];

/** The restaurant's sign with a lantern at each side. */
export const lanternSign = (): Rig => {
  const sign = new Pen();
  sign.bar([-86, -46], [86, -46], 9, '#a8683a');
  sign.bar([-44, -44], [-44, -34], 4, '#7a4c3a').bar([44, -44], [44, -34], 4, '#7a4c3a');
  sign.path('M-54 -34Q0 -40 54 -34L50 -4Q0 2 -50 -4Z', '#2d8f6a', { line: 3 });
  sign.path('M-47 -29Q0 -34 47 -29L44 -9Q0 -4 -44 -9Z', '#4fb486', { line: 1.4 });
  // A spruce over a steaming bowl.
  sign.blob('0,-31! 8,-21! 4,-21 10,-13! -10,-13! -4,-21 -8,-21!', '#fff4d8', { line: 1.2 });
  sign.path(
    'M-24 -15L-12 -15Q-13 -8 -18 -8Q-23 -8 -24 -15ZM12 -15L24 -15Q23 -8 18 -8Q13 -8 12 -15Z',
    '#ffd95e',
    { line: 1.2 },
  );
  // The lanterns hang at 44, inside the beam, whose lower edge is at 41.5, so no gap opens above
  // the cords.
  return thing([180, 60], { idle: 3 }, [
    { part: sign.part([-96, -56, 192, 66]) },
    ...swaying(-72, 44, 0, '#e2524a'),
    ...swaying(72, 44, 0.3, '#e2524a'),
  ]);
};

/** A street lamp whose light breathes. */
export const lamp = (): Rig => {
  const post = shade(40, 18);
  post.bar([0, -2], [0, -86], 6, '#5b4a54');
  post.path('M-11 0Q0 5 11 0L7 -12L-7 -12Z', '#5b4a54');
  post.line('M0 -84Q0 -98 13 -98Q20 -98 20 -92', '#4a3a44', 5);
  post.blob('20,-94 30,-82! 10,-82!', '#5b4a54');
  post.blob('12,-82! 28,-82! 25,-66! 15,-66!', '#ffe596');
  return thing([52, 104], { idle: 4 }, [
    { part: post.part([-24, -106, 60, 120]) },
    {
      part: glow(96),
      x: 20,
      y: 74,
      moves: { idle: { ...scaled(wave(4, 0.07, { around: 1 })) } },
      fades: { idle: keys(0, 1, 1.6, 0.75, 1.72, 1, 1.84, 0.8, 2, 1, 4, 1) },
    },
  ]);
};

/** A box at which guests could order by themselves; its screen shows dishes in turn. */
export const orderKiosk = (): Rig => {
  const box = shade(64, 30);
  block(box, [-14, -12, 0], [14, 12, 8], '#6a5a68');
  block(box, [-10, -8, 8], [10, 8, 70], '#f4ead8');
  // The planes 10 and 8 are the two visible faces of the box and must follow its size.
  onRightSide(box, 10, upright(-6, 34, 6, 62), '#3f6f78');
  onLeftSide(box, 8, upright(-7, 30, 7, 62), '#3f6f78');
  const dish = (colour: Colour): Part =>
    new Pen()
      .path('M-6 0L6 3Q5 8 0 7Q-5 6 -6 0Z', '#fff4e2', { line: 1 })
      .ellipse(0, 0, 9, 6, colour, { line: 1 })
      .part([-10, -8, 20, 20]);
  // Dish 1 is hidden at first, shown from second 1 and hidden again from second 2. The three keys
  // fit three dishes in a loop of 3 seconds; a fourth would need another key and a longer loop.
  const turn = (from: number): Layer['fades'] => ({
    idle: keysBy('step', 0, from === 0 ? 1 : 0, 1, from === 1 ? 1 : 0, 2, from === 2 ? 1 : 0),
  });
  return thing([52, 84], { idle: 3 }, [
    { part: box.part([-36, -84, 72, 102]) },
    ...['#e2695c', '#8fbf5a', '#f2b84b'].map(
      (colour, index): Layer => ({
        part: dish(colour),
        x: -8,
        y: 44,
        fades: turn(index),
        moves: { idle: { y: wave(3, 1.4, { times: 3 }) } },
      }),
    ),
  ]);
};

/** A fountain with fish beside the set-meal tables. */
export const goldfishBowl = (): Rig => {
  const bowl = shade(70, 30);
  block(bowl, [-15, -15, 0], [15, 15, 24], '#a8683a');
  bowl.ellipse(0, -52, 58, 50, '#cfeaf0', { shade: 0.4, alpha: 0.9 });
  bowl.path('M-27 -56Q0 -48 27 -56Q27 -32 0 -28Q-27 -32 -27 -56Z', '#8fd0e0', { line: 0, alpha: 0.85 });
  // Drawn facing left, with the eye at -5 and the tail at 13, so a scaleX of 1 suits the swim to
  // the left.
  const fish = new Pen()
    .blob('-9,0 -2,-6 7,-3 13,-7! 12,6! 6,3 -2,5', '#f2703c', { line: 1.4 })
    .ellipse(-5, -1, 2.4, 2.8, '#4a2a2a', { line: 0 });
  const bubble = new Pen()
    .ellipse(0, 0, 5, 5, '#ffffff', { line: 0.8, lineColour: '#8fc4d4', shade: 0 })
    .part([-5, -5, 10, 10]);
  // The fish reaches the left at 1.8 seconds and turns there until 2, its width passing through 0
  // to -1; it turns back between 3.8 and 4. Position and width share these times, otherwise it
  // would swim backwards. The bubbles start at different heights, but both end at 56, the height
  // of the water's edge: 34 + 22 and 36 + 20.
  return thing([62, 82], { idle: 4 }, [
    { part: bowl.part([-40, -84, 80, 102]) },
    {
      part: fish.part([-14, -12, 32, 22]),
      y: 42,
      moves: {
        idle: {
          x: keys(0, 13, 1.8, -13, 2, -13, 3.8, 13, 4, 13),
          y: wave(4, 3, { times: 3 }),
          scaleX: keysBy('linear', 0, 1, 1.8, 1, 2, -1, 3.8, -1, 4, 1),
        },
      },
    },
    rising(bubble, { x: -8, y: 34, height: 22, seconds: 4, animations: ['idle'] }),
    rising(bubble, { x: 10, y: 36, height: 20, seconds: 4, late: 0.4, animations: ['idle'] }),
  ]);
};

/** Leaves and flowers that float on the pond. */
export const lotus = (): Rig => {
  const leaf = (colour: Colour): Part =>
    new Pen()
      .path('M0 0L31 -7A33 16 0 1 0 27 9Z', colour)
      .line('M0 0L-26 -6M0 0L-20 10M0 0L2 14M0 0L2 -14M0 0L-14 -12', darker(colour, 0.22), 1.3, 0.7)
      .part([-38, -20, 76, 42]);
  const flower = new Pen();
  // The outer petals come first and the upright one last, so that each pair overlaps the one
  // outside it. The list gives place and angle, and the place is drawn in to 0.6 of its value, so
  // 11 becomes 6.6.
  for (const [x, angle] of [
    [-11, -50],
    [11, 50],
    [-7, -26],
    [7, 26],
    [0, 0],
  ] as const)
    flower.at(
      x * 0.6,
      0,
      (pen) => void pen.blob('-5,0 -5,-12 0,-21! 5,-12 5,0', x === 0 ? '#ffd3dc' : '#f7a8bb'),
      { angle },
    );
  flower.ellipse(0, -2, 9, 6, '#ffe08a', { line: 1.2 });
  // The tilt lags the bobbing by a fifth of the loop, so a leaf does not rise and lean at the same
  // moment.
  const float = (late: number): Layer['moves'] => ({
    idle: { y: wave(4, 1.6, { late }), angle: wave(4, 2, { late: late + 0.2 }) },
  });
  return thing([210, 90], { idle: 4 }, [
    { part: leaf('#6fae5f'), x: -64, y: 8, moves: float(0) },
    { part: leaf('#8cc46a'), x: 14, y: 22, moves: float(0.3) },
    { part: leaf('#5f9f5a'), x: 66, y: -6, moves: float(0.6) },
    { part: flower.part([-26, -30, 52, 40]), x: -40, y: 16, moves: float(0.1) },
    { part: flower.part([-26, -30, 52, 40]), x: 48, y: 20, moves: float(0.5) },
  ]);
};

/** Glints that run down the river. */
export const river = (): Rig => {
  const glint = (width: number): Part =>
    new Pen()
      .line(`M${-width / 2} 0Q${-width / 4} -5 0 0Q${width / 4} 5 ${width / 2} 0`, '#ffffff', 3.4, 0.75)
      .part([-width / 2 - 4, -8, width + 8, 16]);
  // Place, width and share of the loop by which the glint lags.
  const places = [
    [-84, 22, 46, 0],
    [-38, -12, 60, 0.35],
    [2, 18, 40, 0.6],
    [46, -20, 54, 0.15],
    [88, 10, 44, 0.8],
    [-70, -28, 36, 0.5],
  ] as const;
  // Sideways and downward waves keep the same lag, so a glint slides to and fro along a slanting
  // line. The fade lags a quarter loop more and runs from 0 to 0.9: the glint is bright as it
  // passes the middle one way and gone as it passes on the way back, so it seems to run in one
  // direction.
  return thing(
    [240, 90],
    { idle: 4 },
    places.map(
      ([x, y, width, late]): Layer => ({
        part: glint(width),
        x,
        y,
        moves: { idle: { x: wave(4, -16, { late }), y: wave(4, 8, { late }) } },
        fades: { idle: wave(4, 0.45, { late: late + 0.25, around: 0.45 }) },
      }),
    ),
  );
};

const fly: Part = new Pen()
  .ellipse(-2, -3, 5, 3, '#dfeef4', { line: 0.6, shade: 0 })
  .ellipse(2, -3, 5, 3, '#dfeef4', { line: 0.6, shade: 0 })
  .ellipse(0, 0, 5, 4, '#4a3a44', { line: 0, shade: 0 })
  .part([-8, -8, 16, 14]);
/**
 * Up and down goes twice as fast as side to side, which bends the path into a figure of eight.
 */
const buzzing = (late: number): Layer => ({
  part: fly,
  y: 34,
  moves: { idle: { x: wave(2, 17, { late }), y: wave(2, 7, { times: 2, late: late + 0.1 }) } },
});

/** What careless guests leave behind: a squashed can, or a bag that smells. */
export const trash = (kind: 'can' | 'bag'): Rig => {
  const pile = shade(58, 20);
  if (kind === 'can') {
    // The can is drawn upright around its own origin, then placed and tilted as a whole, so its
    // lid stays fitted to the crushed body.
    pile.at(
      -6,
      -7,
      (pen) => {
        pen.blob('-13,-8! 12,-9! 9,0 12,8! -13,8! -10,0', '#e2524a');
        pen.ellipse(13, -0.5, 7, 17, '#d8dde2');
      },
      { angle: -14 },
    );
    pile.blob('8,1 14,-8 23,-5 24,3 15,6', '#fff0d0').line('M12 -2L20 0', '#b59a86', 1.4);
  } else {
    pile.blob('-17,2 -19,-13 -6,-21 -9,-29! 0,-25 8,-30! 6,-21 18,-13 17,2 0,6', '#7f8a96');
    pile
      .line('M-7 -21Q0 -18 7 -21', '#4d5562', 2.4)
      .line('M-9 -12Q-11 -5 -8 0M8 -13Q11 -6 8 -1', darker('#7f8a96', 0.3), 1.5, 0.7);
    pile.blob('14,2 22,-3 30,3 20,7', '#f2c84b');
  }
  const smell = new Pen().line('M0 9C-7 3 7 -3 0 -10', '#a9b86a', 4, 0.8).part([-12, -16, 24, 32]);
  // Smell and flies are the same for both kinds. The second wisp sets out half a loop after the
  // first, so one is in mid-air when the other starts, and the flies are nearly half a loop apart,
  // which keeps them on different sides for much of the time.
  return thing([60, 46], { idle: 2 }, [
    { part: pile.part([-34, -34, 70, 46]) },
    rising(smell, { x: -9, y: 26, height: 22, seconds: 2, animations: ['idle'] }),
    rising(smell, { x: 9, y: 24, height: 22, seconds: 2, late: 0.5, animations: ['idle'] }),
    buzzing(0),
    buzzing(0.45),
  ]);
};
