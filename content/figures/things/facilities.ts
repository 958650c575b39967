/*
 * Draws the furniture and buildings that people work at, each as a rig of still and moving parts.
 * Where a facility has levels, a colour table holds one row per level, and the exported count is
 * the length of that table. A function picks its row, draws with pens, cuts each pen into a part
 * with a box and gives the parts to `thing` with the length of each animation. Looping keys end
 * where they began, or jump while the layer can't be seen or in step with the restart. The solid
 * shapes use room coordinates, which `onPicture` turns into picture points whose y runs down;
 * layers count y upwards, hence the minus signs.
 */
import { type Colour, darker, lighter } from '#content/figures/kit/colour';
import { block, onLeftSide, onPicture, onRightSide, tub, upright } from '#content/figures/kit/iso';
import { Pen } from '#content/figures/kit/pen';
import type { Rig } from '#content/figures/kit/rig';
import { keys, keysBy, scaled, wave } from '#content/figures/kit/track';
import { rising, smoke, steam } from './rising';
import { thing } from './thing';

/**
 * Returns the pen with the ground shadow already on it. Callers go on drawing with the same pen,
 * so the shadow lies beneath the rest of that part.
 */
const shade = (width: number, height: number): Pen =>
  new Pen().ellipse(0, 2, width, height, '#3a2030', { line: 0, shade: 0, alpha: 0.18 });

/**
 * One row per level, lowest first. A new row also raises `drumLevels`.
 */
const drumColours: [skin: Colour, barrel: Colour, trim: Colour][] = [
  ['#fbe6c0', '#d9583f', '#f2b84b'],
  ['#fff0d4', '#b5475a', '#ffd95e'],
  ['#fff4de', '#7a4a9a', '#ffd95e'],
];
export const drumLevels = drumColours.length;

/** The big drum on its stand: it bounces when it is beaten. */
export const drum = (level: number): Rig => {
  // Levels count from 1, so level 1 reads row 0. A level outside 1 to `drumLevels` finds no row
  // and throws here; the `!` only quiets the type check.
  const [skin, barrel, trim] = drumColours[level - 1]!;
  const stand = shade(120, 50);
  stand
    .bar([-34, -8], [-20, -34], 8, '#a8683a')
    .bar([34, -8], [20, -34], 8, '#a8683a')
    .bar([0, 6], [0, -26], 8, '#b9743f');
  // Drawn after the legs, so it covers the feet of the two outer ones.
  stand.bar([-34, -6], [34, -6], 7, '#b9743f');
  const body = new Pen();
  body.path('M-44 -40Q-52 -18 -40 2A40 17 0 0 0 40 2Q52 -18 44 -40Z', barrel);
  // Studs along the curved lower edge: the root gives the height of an ellipse at x. At 12 the
  // stud sits at about 10.6, at 33 at about 7.3. An x beyond 44 would give NaN.
  for (const x of [-33, -12, 12, 33])
    body.ellipse(x, 6 + Math.sqrt(1 - (x / 44) ** 2) * 11 - 6, 6, 6, trim, { line: 1.2 });
  // The same curve for the upper row, a little wider and deeper: about -13.4 at x 12 and -17.1 at
  // x 34.
  for (const x of [-34, -12, 12, 34])
    body.ellipse(x, -27 + Math.sqrt(1 - (x / 48) ** 2) * 14, 6, 6, trim, { line: 1.2 });
  body.blob('-7,-11 0,-19 7,-11 0,-3', trim, { line: 1.4 });
  // Rim, skin and painted spot are laid over each other from large to small. The head is a part of
  // its own because it moves down with a beat while the body is squashed.
  const head = new Pen();
  head.ellipse(0, 0, 92, 42, darker(barrel, 0.12));
  head.ellipse(0, -2, 82, 35, skin);
  head.ellipse(0, -2, 30, 13, barrel, { line: 1.2, shade: 0.4 });
  // Nearly the same outline as the drum head, so the ring seems to leave its edge.
  const ring = new Pen().line('M-46 0a46 20 0 1 0 92 0a46 20 0 1 0 -92 0', '#fff6d0', 4);
  // Two strokes, at 0.05 and 0.53. They lie 0.48 apart, half of the 0.96 loop, so the rhythm stays
  // even when it repeats. The body widens a little as it is pressed flat, and is back at 1 by
  // 0.78.
  const beat = {
    scaleY: keys(0, 1, 0.05, 0.86, 0.17, 1.06, 0.3, 1, 0.48, 1, 0.53, 0.86, 0.65, 1.06, 0.78, 1),
    scaleX: keys(0, 1, 0.05, 1.05, 0.17, 0.98, 0.3, 1, 0.48, 1, 0.53, 1.05, 0.65, 0.98, 0.78, 1),
  };
  // The head rests at 78 because the body stands at 38 and is 40 high. At a stroke the body loses
  // 14% of that, 5.6, and the head drops 7 to stay on it. The ring grows twice per loop; its jump
  // back from 1.4 to 0.5 ends at 0.48, and the fade is at 0 from 0.42 to 0.47 to cover most of it.
  // `wait` has no keys, so the drum stands still.
  return thing([110, 100], { wait: 2.4, work: 0.96, cook: 0.96 }, [
    { part: stand.part([-64, -50, 128, 82]) },
    { part: body.part([-56, -48, 112, 76]), y: 38, moves: { work: beat, cook: beat } },
    {
      part: head.part([-50, -26, 100, 52]),
      y: 78,
      moves: {
        work: { y: keys(0, 0, 0.05, -7, 0.17, 3, 0.3, 0, 0.48, 0, 0.53, -7, 0.65, 3, 0.78, 0) },
        cook: { y: keys(0, 0, 0.05, -7, 0.17, 3, 0.3, 0, 0.48, 0, 0.53, -7, 0.65, 3, 0.78, 0) },
      },
    },
    {
      part: ring.part([-52, -26, 104, 52]),
      y: 80,
      only: ['work', 'cook'],
      moves: Object.fromEntries(
        ['work', 'cook'].map((name) => [
          name,
          {
            ...scaled(keysBy('out', 0, 0.5, 0.45, 1.4, 0.48, 0.5, 0.93, 1.4)),
          },
        ]),
      ),
      fades: Object.fromEntries(
        ['work', 'cook'].map((name) => [name, keys(0, 0.9, 0.42, 0, 0.47, 0, 0.48, 0.9, 0.9, 0)]),
      ),
    },
  ]);
};

/**
 * One row per level, lowest first; the bib colour is used for the collar too.
 */
const catColours: [coat: Colour, bib: Colour, base: Colour][] = [
  ['#fff6e6', '#e2524a', '#c98a52'],
  ['#fff0dc', '#4f9db3', '#d6a24e'],
  ['#ffe08a', '#e2524a', '#b5475a'],
];
export const luckyCatLevels = catColours.length;

/** The savings cat that waves the money in. */
export const luckyCat = (level: number): Rig => {
  // Takes levels from 1 to `luckyCatLevels`; others throw, as there is no row to unpack.
  const [coat, bib, base] = catColours[level - 1]!;
  // The plinth shares a pen with the shadow and stays still, so the cat can breathe without moving
  // its base.
  const seat = shade(112, 48);
  block(seat, [-27, -27, 0], [27, 27, 12], base);
  const body = new Pen();
  body.blob('-25,-2 -27,-24 -17,-42 0,-48 17,-42 27,-24 25,-2 0,9', coat);
  body.ellipse(-12, 3, 19, 13, coat).ellipse(12, 3, 19, 13, coat);
  body.blob('-13,-31 13,-31 10,-17 0,-12 -10,-17', bib);
  // A gold coin before the belly.
  body.ellipse(3, -8, 23, 27, '#ffd24f');
  // A smaller, paler oval leaves a darker gold rim of about 4 around the coin.
  body.ellipse(3, -8, 15, 18.6, '#ffe596', { line: 1.2 });
  body.line('M3 -14L3 -2M-1 -10L7 -10M-1 -6L7 -6', '#b9782a', 1.8);
  const head = new Pen();
  // Both ears come before the skull, which then hides their lower ends. The pink insides must stay
  // between the two for the same reason.
  head.blob('-24,-16 -26,-38! -11,-30', coat).blob('24,-16 26,-38! 11,-30', coat);
  head
    .blob('-20,-20 -22,-31! -14,-27', '#f5a39a', { line: 0 })
    .blob('20,-20 22,-31! 14,-27', '#f5a39a', { line: 0 });
  head.ellipse(0, -10, 62, 48, coat);
  head.blob('2,-33 20,-29 26,-16 12,-19', '#e8a860', { line: 0, shade: 0.6 });
  // Two upward arcs: the eyes are closed in a smile.
  head.line('M-18 -11Q-12 -18 -6 -11M6 -11Q12 -18 18 -11', '#4a2a2a', 2.6);
  head.ellipse(0, -5.5, 6, 4.4, '#e2695c', { line: 1.2 });
  head.line(
    'M0 -3Q-4 2.6 -8 -0.6M0 -3Q4 2.6 8 -0.6M-30 -6L-20 -5M-29 0L-20 -1M30 -6L20 -5M29 0L20 -1',
    '#7a4c3a',
    1.7,
  );
  head
    .ellipse(-17, -3, 9, 5, '#f58f86', { line: 0, shade: 0, alpha: 0.55 })
    .ellipse(17, -3, 9, 5, '#f58f86', { line: 0, shade: 0, alpha: 0.55 });
  // The collar belongs to the head part and so tilts with it, covering the join with the body.
  head.bar([-17, 12], [17, 12], 5.4, bib);
  head.ellipse(0, 14, 9, 9, '#ffd24f');
  // The arm starts at the origin, so turning the part swings it from the shoulder and not around
  // its middle.
  const paw = new Pen();
  paw.bar([0, 0], [5, -25], 15, coat);
  paw.ellipse(5.6, -30, 18, 17, coat);
  paw.line('M1 -34L2 -31M6 -36L6 -33M11 -34L10 -31', '#c98a7a', 1.8);
  // Two waves of the paw peak at 0.34 and 0.94, then it rests at -4 from 1.2 until the loop starts
  // again at -4. The head's tilt runs slightly late, so it doesn't move in step with the breathing
  // body.
  return thing([76, 120], { idle: 1.8 }, [
    { part: seat.part([-62, -40, 124, 72]) },
    {
      part: body.part([-34, -54, 68, 70]),
      y: 20,
      moves: { idle: { scaleY: wave(1.8, 0.012, { around: 1 }) } },
    },
    {
      part: head.part([-40, -46, 80, 72]),
      y: 76,
      moves: { idle: { angle: wave(1.8, 2.4, { late: 0.1 }), y: wave(1.8, 0.8) } },
    },
    {
      part: paw.part([-14, -44, 38, 58]),
      x: 23,
      y: 50,
      moves: { idle: { angle: keys(0, -4, 0.34, 26, 0.6, -4, 0.94, 26, 1.2, -4, 1.8, -4) } },
    },
  ]);
};

/**
 * One row per level. Level 1 has the same colour on both sides and so looks like a single broth;
 * from level 2 on the pot is divided.
 */
const broths: [left: Colour, right: Colour, metal: Colour][] = [
  ['#ee6f4a', '#ee6f4a', '#8a7a78'],
  ['#ee6f4a', '#fff0d0', '#c98a52'],
  ['#f2a65a', '#8fc98a', '#d6a24e'],
];
export const hotPotLevels = broths.length;

/** The simmering pot in the middle of a hot-pot table; the table is a picture of its own. */
export const hotPot = (level: number): Rig => {
  // Level 1 is row 0; a level above `hotPotLevels` or below 1 throws.
  const [left, right, metal] = broths[level - 1]!;
  const pot = new Pen();
  tub(pot, [0, 0, 0], { width: 56, height: 13, foot: 46, colour: metal, inside: darker(metal, 0.15) });
  pot.path('M0 -24A25 12 0 0 0 0 -2Q-8 -8 0 -13Q8 -18 0 -24Z', left, { line: 0 });
  pot.ellipse(0, -13, 49, 22, right, { line: 0 });
  // The right broth fills the whole opening, so the left half has to be drawn after it. Its
  // S-shaped edge is the divider between the two.
  pot.path('M0 -24A24.5 11 0 0 0 0 -2Q-9 -8 0 -13Q9 -18 0 -24Z', left, { line: 1.2 });
  // The five pieces form one part and drift together.
  const food = new Pen();
  for (const [x, y, colour] of [
    [-14, -1, '#fff0d0'],
    [-5, 4, '#8fbf5a'],
    [9, -4, '#f08a4b'],
    [15, 2, '#c9683f'],
    [4, 1, '#fff6e6'],
  ] as const)
    food.ellipse(x, y, 9, 6, colour, { line: 1.1 });
  const bubble = new Pen().ellipse(0, 0, 6, 5, '#fff6e0', { line: 0.8, shade: 0 }).part([-6, -6, 12, 12]);
  // The food is lifted by 13 because the broth was drawn around y -13. The bubbles share one part
  // and differ in place and delay, so they don't rise together. The waves and the risers are given
  // the same 2 seconds as the loop, which lets them close without a jump.
  return thing([58, 50], { idle: 2 }, [
    { part: pot.part([-32, -32, 64, 50]) },
    {
      part: food.part([-24, -12, 48, 24]),
      y: 13,
      moves: { idle: { x: wave(2, 2), y: wave(2, 1.2, { times: 2 }), angle: wave(2, 3, { late: 0.2 }) } },
    },
    ...(
      [
        [-10, 15, 0],
        [8, 11, 0.4],
        [15, 15, 0.7],
      ] as const
    ).map(([x, y, late]) => rising(bubble, { x, y, height: 5, seconds: 2, late, animations: ['idle'] })),
    rising(steam, { x: -8, y: 30, height: 34, seconds: 2, animations: ['idle'] }),
    rising(steam, { x: 10, y: 28, height: 34, seconds: 2, late: 0.5, animations: ['idle'] }),
  ]);
};

/**
 * One row per level, lowest first.
 */
const millColours: [wall: Colour, roof: Colour, door: Colour][] = [
  ['#e6cfa6', '#b5654a', '#8a5a3a'],
  ['#efdcb8', '#4f8f7a', '#9a6440'],
  ['#f4e3c6', '#5a78a8', '#a86a3f'],
];
export const millLevels = millColours.length;

/** The workshop on the farm: its wheel turns while something is made, fast with hammers. */
export const mill = (level: number): Rig => {
  // Only levels 1 to `millLevels` have a row; anything else throws.
  const [wall, roof, door] = millColours[level - 1]!;
  // The house goes on one pen from back to front: base, walls, fittings, roof, chimney. Whatever
  // comes later covers what is there, so the order matters.
  const house = shade(250, 118);
  block(house, [-52, -46, 0], [52, 46, 10], '#b5a08a');
  block(house, [-48, -42, 10], [48, 42, 78], wall);
  // Posts at both ends of the left wall. The 42 here and the 48 on the right are the wall faces of
  // the block above; if the block changes size, these must follow.
  for (const x of [-46, 46]) onLeftSide(house, 42, upright(x - 3, 10, x + 3, 78), '#b98250');
  onLeftSide(
    house,
    42,
    [
      [-40, 10],
      [-12, 10],
      [-12, 50],
      [-18, 58],
      [-34, 58],
      [-40, 50],
    ],
    door,
  );
  // A lighter panel set 6 inside the door at the sides and 4 above its foot leaves a frame in the
  // door colour.
  onLeftSide(house, 42, upright(-34, 14, -18, 48), lighter(door, 0.2));
  onRightSide(house, 48, upright(-26, 38, -2, 62), '#ffe6a0');
  // A bar 2 wide at the middle of the window, which runs from -26 to -2.
  onRightSide(house, 48, upright(-15, 38, -13, 62), door);
  onRightSide(house, 48, upright(10, 10, 34, 34), '#c98a52');
  // A roof with its ridge along x.
  const spot = (x: number, y: number, z: number) => onPicture([x, y, z]).join(' ');
  // The far slope, darker because it faces away. It comes before the gable and the near slope,
  // which cover parts of it.
  house.path(
    `M${spot(-58, -52, 72)}L${spot(58, -52, 72)}L${spot(58, 0, 130)}L${spot(-58, 0, 130)}Z`,
    darker(roof, 0.2),
  );
  house.path(`M${spot(48, -42, 78)}L${spot(48, 42, 78)}L${spot(48, 0, 124)}Z`, darker(wall, 0.1));
  house.path(`M${spot(-58, 52, 72)}L${spot(58, 52, 72)}L${spot(58, 0, 130)}L${spot(-58, 0, 130)}Z`, roof);
  // Four tile lines divide the near slope into five equal strips: 52 / 5 is 10.4 across and 58 / 5
  // is 11.6 up. Row 1 runs at y 41.6 and height 83.6.
  for (let row = 1; row < 5; row++)
    house.line(
      `M${spot(-58, 52 - row * 10.4, 72 + row * 11.6)}L${spot(58, 52 - row * 10.4, 72 + row * 11.6)}`,
      darker(roof, 0.25),
      1.8,
      0.7,
    );
  // The chimney comes after the roof or the slope would hide it. At its front edge, y 18, the roof
  // is about 109.9 high, so a foot at 108 leaves no gap.
  block(house, [-36, 4, 108], [-22, 18, 146], '#c9765a');
  const wheel = new Pen();
  // Four bars through the centre, 45 degrees apart, make eight spokes.
  for (let spoke = 0; spoke < 4; spoke++) {
    const angle = (spoke * Math.PI) / 4;
    wheel.bar(
      [Math.cos(angle) * -34, Math.sin(angle) * -34],
      [Math.cos(angle) * 34, Math.sin(angle) * 34],
      5,
      '#b98250',
    );
  }
  // The same circle twice, dark at 8.6 and light at 5.4, leaves a dark edge of 1.6 on both sides.
  // The rim also covers the ends of the spokes.
  wheel
    .line('M-31 0a31 31 0 1 0 62 0a31 31 0 1 0 -62 0', '#6d4a30', 8.6)
    .line('M-31 0a31 31 0 1 0 62 0a31 31 0 1 0 -62 0', '#c98f58', 5.4);
  wheel.ellipse(0, 0, 15, 15, '#8a5a3a');
  // `times` must be whole, so that the wheel ends a loop in the position it started from.
  const turn = (seconds: number, times: number) => ({ angle: keysBy('linear', 0, 0, seconds, -360 * times) });
  // Four units in front of the left wall at 42, so the wheel stands clear of it.
  const wheelAt = onPicture([22, 46, 44]);
  // The middle of the chimney's top, 2 above its upper edge at 146.
  const chimney = onPicture([-29, 11, 148]);
  // `work_2` makes two turns in 1.6 seconds against one in 3.2, four times the speed, and makes
  // the house tremble. Each working animation has two smoke trails half a cycle apart, so the
  // smoke doesn't break off. Their `seconds` must match the length of the animation they belong
  // to. `idle` has no keys and no smoke.
  return thing([240, 190], { idle: 2.4, work: 3.2, work_2: 1.6 }, [
    {
      part: house.part([-130, -180, 260, 250]),
      moves: { work_2: { scaleY: wave(1.6, 0.008, { times: 4, around: 1 }) } },
    },
    {
      part: wheel.part([-42, -42, 84, 84]),
      x: wheelAt[0],
      y: -wheelAt[1],
      moves: { work: turn(3.2, 1), work_2: turn(1.6, 2) },
    },
    rising(smoke, { x: chimney[0], y: -chimney[1] + 8, height: 46, seconds: 3.2, animations: ['work'] }),
    rising(smoke, {
      x: chimney[0],
      y: -chimney[1] + 8,
      height: 46,
      seconds: 3.2,
      late: 0.5,
      animations: ['work'],
    }),
    rising(smoke, { x: chimney[0], y: -chimney[1] + 8, height: 56, seconds: 1.6, animations: ['work_2'] }),
    rising(smoke, {
      x: chimney[0],
      y: -chimney[1] + 8,
      height: 56,
      seconds: 1.6,
      late: 0.5,
      animations: ['work_2'],
    }),
  ]);
};

/** The tea stall's urn; it steams while a seller stands behind it. */
export const teaUrn = (): Rig => {
  const urn = shade(56, 24);
  // The foot comes first and the belly is drawn over its upper edge.
  tub(urn, [0, 0, 0], { width: 34, height: 8, foot: 40, colour: '#8a5a3a' });
  urn.blob('-20,-10 -24,-30 -15,-46 15,-46 24,-30 20,-10 0,-4', '#d98a4f');
  urn.bar([-22, -26], [-34, -22], 5, '#b5653a').ellipse(-35, -19, 7, 8, '#b5653a');
  urn.ellipse(4, -27, 20, 20, '#ffe6a0', { line: 1.4 });
  urn.line('M0 -31Q4 -36 8 -31M4 -31L4 -20M0 -25L8 -25', '#b5653a', 1.8);
  // A separate part, drawn around its own lower edge, so that it can rattle on the urn.
  const lid = new Pen()
    .path('M-16 0A16 6 0 0 0 16 0Q10 -10 0 -10Q-10 -10 -16 0Z', '#c2714a')
    .ellipse(0, -12, 8, 7, '#ffd24f');
  // `idle` is the steaming state, while in `wait` the lid lies still and no steam is set. The lid
  // moves between -0.1 and 2.1, so it hops upwards and hardly sinks in. Seven hops, a whole
  // number, close the loop.
  return thing([58, 64], { idle: 2.4, wait: 2.4 }, [
    { part: urn.part([-44, -54, 88, 72]) },
    {
      part: lid.part([-20, -20, 40, 30]),
      y: 46,
      moves: {
        idle: { y: wave(2.4, 1.1, { times: 7, around: 1 }), angle: wave(2.4, 2, { times: 7, late: 0.3 }) },
      },
    },
    rising(steam, { x: -6, y: 66, height: 36, seconds: 2.4, animations: ['idle'] }),
    rising(steam, { x: 8, y: 64, height: 36, seconds: 2.4, late: 0.5, animations: ['idle'] }),
  ]);
};

/** A bench with a basin, where kitchen hands wash. */
export const basin = (kind: 'vegetables' | 'bowls'): Rig => {
  const bench = shade(150, 70);
  block(bench, [-34, -26, 0], [34, 26, 34], '#c98f58');
  // The top sticks out by 3 on each side and ends at height 40, the height `level` is worked out
  // from.
  block(bench, [-37, -29, 34], [37, 29, 40], '#dfe6ea');
  // Drawn flat around the origin and lifted to the bench top by its layer. The ripple in its width
  // therefore works from the middle of the basin.
  const water = new Pen();
  water.path(
    `M${onPicture([-26, -18, 0]).join(' ')}L${onPicture([26, -18, 0]).join(' ')}L${onPicture([26, 18, 0]).join(' ')}L${onPicture([-26, 18, 0]).join(' ')}Z`,
    '#8fd0e0',
    { lineColour: '#7f9aa6' },
  );
  const goods = new Pen();
  // Any kind other than vegetables gives the bowls.
  if (kind === 'vegetables')
    for (const [x, y, colour] of [
      [-18, 0, '#8fbf5a'],
      [-4, -7, '#f08a4b'],
      [10, -2, '#e2524a'],
      [0, 6, '#8fbf5a'],
      [20, 3, '#f2c84b'],
    ] as const)
      goods.ellipse(x, y, 15, 11, colour, { line: 1.4 });
  else
    for (const [x, y] of [
      [-16, 0],
      [2, -6],
      [14, 4],
    ] as const)
      goods
        .path(
          `M${x - 11} ${y - 3}Q${x - 8} ${y + 7} ${x} ${y + 7}Q${x + 8} ${y + 7} ${x + 11} ${y - 3}Z`,
          '#fff6e6',
        )
        .ellipse(x, y - 3, 22, 9, '#dff0f4', { line: 1.4 });
  // One drawing serves both heaps of foam.
  const foam = new Pen();
  for (const [x, y, width] of [
    [-8, 0, 12],
    [3, -4, 15],
    [11, 3, 10],
  ] as const)
    foam.ellipse(x, y, width, width, '#ffffff', { line: 1, lineColour: '#a9cfdc', shade: 0, alpha: 0.9 });
  const tap = new Pen()
    .line('M0 0L0 -22Q0 -30 -9 -29L-13 -26', '#6a7a86', 7)
    .line('M0 0L0 -22Q0 -30 -9 -29L-13 -26', '#b9c6ce', 4.2);
  const drops = new Pen().line('M0 0L0 9', '#8fd0e0', 4);
  // The bench top at height 40 as a layer height. Water, tap, drops, goods and foam are all placed
  // from it, so they follow if it changes.
  const level = -onPicture([0, 0, 40])[1];
  // The tap stands at x 34 and its mouth is 13 to the left, so the drops fall at 21. A drop falls
  // 18 in 0.4 seconds, gathering speed, and is back at the top a thousandth later; the third
  // return is the restart of the loop. The second foam heap has a negative swing, so it shrinks
  // while the first one grows. `work` is the only animation here.
  return thing([150, 110], { work: 1.2 }, [
    { part: bench.part([-80, -56, 160, 100]) },
    {
      part: water.part([-52, -30, 104, 60]),
      y: level,
      moves: { work: { scaleX: wave(1.2, 0.006, { around: 1 }) } },
    },
    { part: tap.part([-20, -36, 30, 42]), x: 34, y: level + 4 },
    {
      part: drops.part([-4, -4, 8, 18]),
      x: 21,
      moves: {
        work: {
          y: keysBy(
            'in',
            0,
            level + 28,
            0.4,
            level + 10,
            0.401,
            level + 28,
            0.8,
            level + 10,
            0.801,
            level + 28,
            1.2,
            level + 10,
          ),
        },
      },
    },
    {
      part: goods.part([-32, -18, 64, 38]),
      y: level + 3,
      moves: {
        work: {
          x: wave(1.2, 3, { times: 2 }),
          y: wave(1.2, 1.8, { times: 4 }),
          angle: wave(1.2, 4, { times: 2, late: 0.2 }),
        },
      },
    },
    {
      part: foam.part([-18, -16, 40, 32]),
      x: -12,
      y: level + 5,
      moves: {
        work: {
          ...scaled(wave(1.2, 0.1, { times: 2, around: 1 })),
        },
      },
    },
    {
      part: foam.part([-18, -16, 40, 32]),
      x: 20,
      y: level + 7,
      moves: {
        work: {
          ...scaled(wave(1.2, -0.1, { times: 2, around: 0.8 })),
        },
      },
    },
  ]);
};
