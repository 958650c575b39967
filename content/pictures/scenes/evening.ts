/*
 * Paints a restaurant in the woods at dusk as one tall stack of drawings and emoji. Each part of
 * the landscape is a function that returns SVG markup, and the stack at the end joins them: sky,
 * hills and clearing at the back, then the house with its chains of lights, then the emoji, then
 * the dark foreground. Depth comes only from this order, within the functions as well as between
 * the layers. Stars, trees, grass and stones are scattered with dice made from fixed seeds, so
 * adding or reordering rolls shifts whatever is rolled after them.
 */
import { awning, flowerBox, lights, litWindow, shingles } from '#content/pictures/draw/building';
import { box, circle, oval, polygon, type XY } from '#content/pictures/draw/paths';
import { down, drawing, group, type Look, n, round, shape } from '#content/pictures/draw/svg';
import { dice, planks, spruce as tree } from '#content/pictures/draw/textures';
import { palette, type Ramp } from '#content/pictures/palette';
import { emoji, type PictureList, type PictureSource } from '#content/pictures/source';

const { spruce, wood, darkWood, tomato, honey } = palette;

/** As high as the tallest window; the house stands where the lowest one still shows it. */
const [width, height] = [720, 1600];
/**
 * The y at which the house's own zero point is placed. The lights, the emoji and the path have
 * positions of their own on the picture, so they don't move along when this changes.
 */
const ground = 1128;
/**
 * The house, the glow behind it, the light on the grass and the gap in the forest all line up on
 * this x.
 */
const middle = width / 2;

/**
 * Only the edge colour is left from spruce. The spread has to stay first, or it would undo the
 * colours given here.
 */
const dusk = (light: string, base: string, deep: string): Ramp => ({
  ...spruce,
  light,
  base,
  deep,
  shine: '#ffd9a8',
});

/**
 * The gradient fills the whole picture and so comes first. The wide glow comes last, over the
 * clouds, and is centred behind the house.
 */
function sky(): string {
  const roll = dice(11);
  const stars = Array.from({ length: 70 }, () => {
    // The power stretches the range a little: 560 becomes about 636. The fading by y / 800 below
    // thus stays above zero, at about a fifth for the lowest stars, and they vanish towards the
    // bright horizon.
    const [x, y] = [roll(0, width), roll(0, 560) ** 1.02];
    return shape(circle(x, y, roll(0.8, 2.3)), { fill: '#fff6dc', opacity: roll(0.3, 0.95) * (1 - y / 800) });
  });
  // The four ovals are laid around the cloud's own zero point, so the group can move, scale and
  // fade them as one.
  const cloud = (x: number, y: number, size: number, opacity: number): string =>
    group(
      { x, y, scale: size, opacity },
      ...(
        [
          [-70, 4, 52, 20],
          [-24, -10, 46, 30],
          [30, -4, 54, 26],
          [78, 6, 44, 16],
        ] as const
      ).map(([cx, cy, w, h]) =>
        shape(oval(cx, cy, w, h), { fill: down('#ffd9c4', [0.6, '#e58f8f'], [1, '#a96f98']) }),
      ),
    );
  return [
    shape(box(0, 0, width, height, 0), {
      fill: down(
        [0, '#152a52'],
        [0.2, '#2d4a86'],
        [0.36, '#6d62a4'],
        [0.48, '#d8798a'],
        [0.58, '#ffb072'],
        [0.7, '#ffd692'],
        [1, '#ffd692'],
      ),
    }),
    ...stars,
    shape(circle(560, 205, 90), { fill: round(0.5, 0.5, 0.5, [0, '#fff3cf', 0.5], [1, '#fff3cf', 0]) }),
    shape('M586 170A40 40 0 1 0 590 238A46 46 0 0 1 586 170Z', { fill: down('#fffbe8', '#ffe3a0') }),
    cloud(120, 640, 1.15, 0.75),
    cloud(610, 560, 0.95, 0.7),
    cloud(420, 700, 0.8, 0.45),
    cloud(30, 470, 0.7, 0.35),
    shape(circle(middle, 900, 460), {
      fill: round(0.5, 0.5, 0.5, [0, '#fff0b8', 0.95], [0.4, '#ffc978', 0.5], [1, '#ff9d6a', 0]),
    }),
  ].join('');
}

/**
 * Goes from far to near: two ridges, then the paler forest, then the darker and taller one
 * standing lower on the picture.
 */
function hills(): string {
  // The outline is closed through two corners 40 outside the picture at a y of 1300. Its sides
  // stay out of sight and its foot is covered by the meadow, which is painted afterwards.
  const ridge = (points: readonly XY[], color: string, foot: string): string =>
    shape(polygon([[-40, 1300], ...points, [width + 40, 1300]], 70), {
      fill: down([0, color], [0.5, foot], [1, foot]),
    });
  // Each call makes its own dice from its seed, and each tree takes three rolls in order: x, foot,
  // size. Changing the count therefore moves the trees as well as adding some.
  const forest = (line: number, size: number, ramp: Ramp, count: number, seed: number): string => {
    const roll = dice(seed);
    const trees: [number, number, number][] = [];
    for (let i = 0; i < count; i++) {
      // Every tree gets an equal slot on a strip that reaches 30 past both edges, then a nudge of
      // up to 14. With 17 trees a slot is about 46 wide and the first tree stands near -7, so the
      // forest has no bare margin.
      const x = ((i + 0.5) / count) * (width + 60) - 30 + roll(-14, 14);
      // The wood opens around the house.
      const rise = Math.min(1, Math.abs(x - middle) / 330) ** 1.5;
      // The size factor grows from 0.62 in the middle to 1.17 at 330 or more to the side. For a
      // size of 190 that is about 118 by the house, 155 halfway out and 222 at the edge, before
      // the last roll varies it.
      trees.push([x, line + roll(-8, 14), size * (0.62 + rise * 0.55) * roll(0.86, 1.14)]);
    }
    // Trees whose foot is higher on the picture are further away and are painted first, so that
    // nearer ones overlap them.
    return trees
      .sort((a, b) => a[1] - b[1])
      .map(([x, y, h]) => group({ x, y }, tree(h, ramp, { tiers: 4 })))
      .join('');
  };
  return [
    ridge(
      [
        [40, 860],
        [170, 742],
        [300, 850],
        [430, 770],
        [560, 690],
        [700, 830],
      ],
      '#a777a2',
      '#e29a90',
    ),
    ridge(
      [
        [0, 900],
        [120, 850],
        [260, 905],
        [420, 870],
        [600, 830],
        [740, 900],
      ],
      '#77629a',
      '#b97d93',
    ),
    forest(985, 190, dusk('#7b7aa6', '#625f93', '#54507f'), 17, 21),
    forest(1040, 260, dusk('#4c7f8e', '#376678', '#2b5064'), 13, 22),
  ].join('');
}

function clearing(): string {
  const roll = dice(5);
  // Tufts grow with y to give depth: a size of about 4.4 at 1120 and 14.9 at 1590. The three
  // strokes of a tuft start from the same root.
  const grass = Array.from({ length: 120 }, () => {
    const [x, y] = [roll(0, width), roll(1120, 1590)];
    const size = 4 + (y - 1100) / 45;
    return shape(
      `M${n(x)} ${n(y)}q${n(-size * 0.5)} ${n(-size)} ${n(-size)} ${n(-size * 1.5)}M${n(x)} ${n(y)}q${n(size * 0.2)} ${n(-size)} ${n(size * 0.4)} ${n(-size * 1.9)}M${n(x)} ${n(y)}q${n(size * 0.6)} ${n(-size * 0.7)} ${n(size * 1.2)} ${n(-size * 1.2)}`,
      {
        stroke: roll(0, 1) > 0.5 ? '#7dbb62' : '#2f6f4c',
        width: 2.2,
        opacity: 0.7,
      },
    );
  });
  // Starts at 1118, a little above the doorstep that the house layer later lays over it, and ends
  // at 1620, below the picture's edge, so neither end shows.
  const path =
    'M306 1118C300 1180 214 1230 236 1310C262 1400 180 1480 96 1620L600 1620C590 1500 470 1440 462 1340C454 1260 430 1190 414 1118Z';
  // Both the spread and the size grow with y, as the path widens towards the viewer. At 1150 a
  // stone lies within about 56 of the path's middle and is 10 in size; at 1590 it is within about
  // 206 and 30 in size. The darker oval goes first and a little lower, as the stone's thickness.
  const stones = Array.from({ length: 34 }, () => {
    const y = roll(1150, 1590);
    const spread = 46 + (y - 1120) * 0.34;
    const size = 9 + (y - 1120) / 22;
    const x = 354 - (y - 1120) * 0.02 + roll(-spread, spread);
    return [
      shape(oval(x, y + size * 0.14, size, size * 0.5), { fill: '#9a6a40', opacity: 0.75 }),
      shape(oval(x, y, size, size * 0.48), { fill: down('#ffe2b0', '#dba873'), opacity: 0.85 }),
    ].join('');
  });
  // The path comes after the grass to cover the tufts that fall on it, and the stones come after
  // the path.
  return [
    shape(`M-20 1070Q180 1020 360 1060T740 1050V1620H-20Z`, {
      fill: down([0, '#6fb368'], [0.22, '#3f8a58'], [1, '#1c4d42']),
    }),
    shape(oval(middle, 1150, 380, 120), {
      fill: round(0.5, 0.5, 0.5, [0, '#ffe58a', 0.85], [0.5, '#ffd064', 0.35], [1, '#ffc04a', 0]),
    }),
    ...grass,
    shape(path, {
      fill: down([0, '#f5cd8f'], [0.4, '#c9925a'], [1, '#7c5238']),
      stroke: '#2f6f4c',
      width: 7,
      opacity: 0.98,
    }),
    ...stones,
  ].join('');
}

/** The restaurant, standing on (0, 0). */
function house(): string {
  // Used twice, for the thick outline and for the shingles. The box given to the shingles, 524 by
  // 222 from (-262, -398), is exactly the extent of these corners, so the two have to change
  // together.
  const roof = polygon(
    [
      [-168, -398],
      [168, -398],
      [262, -176],
      [-262, -176],
    ],
    18,
  );
  // Serves as the dark backing and again as the bounds for the upright planks. The plank field,
  // 184 by 198, reaches slightly below it, which leaves no gap at the foot.
  const gable = polygon(
    [
      [0, -372],
      [92, -262],
      [92, -176],
      [-92, -176],
      [-92, -262],
    ],
    4,
  );
  // A positive inset draws the two slopes in and lowers the peak; a negative one pushes them out.
  // At -3 the peak rises from -384 to -387, which puts the thin light stripe on the upper part of
  // the green band.
  const gableRoof = (inset: number, color: Look): string =>
    shape(`M${-116 + inset} -240L0 ${-366 - 18 + inset}L${116 - inset} -240`, color);
  // The order hides the joins: the roof covers the chimney's foot and the top of the walls, the
  // gable stands on the roof, and the awning hangs in front of it all. Of the gable's two wide
  // strokes, 34 and 25, the first shows as a dark border of 4.5 on either side.
  return [
    shape(oval(0, 6, 286, 26), { fill: '#143a2c', opacity: 0.55, blur: 6 }),
    // The chimney with its smoke stands behind the roof.
    ...(
      [
        [132, -486, 13, 0.55],
        [142, -508, 17, 0.5],
        [136, -536, 21, 0.4],
        [152, -566, 25, 0.3],
        [146, -604, 29, 0.2],
        [170, -642, 33, 0.12],
      ] as const
    ).map(([x, y, r, opacity]) => shape(circle(x, y, r), { fill: '#fff1e4', opacity, blur: 5 })),
    shape(box(104, -460, 52, 110, 5), {
      fill: down('#c98a72', '#8f5548'),
      stroke: darkWood.edge,
      width: 4.5,
    }),
    ...[-438, -416, -394].map((y) => shape(`M106 ${y}H154`, { stroke: '#6f3f36', width: 3, opacity: 0.7 })),
    shape(box(97, -470, 66, 17, 6), { fill: down('#e3ab93', '#a5685a'), stroke: darkWood.edge, width: 4.5 }),
    // Ground floor.
    shape(box(-216, -186, 432, 190, 6), { fill: darkWood.edge }),
    group(
      { x: -211 },
      planks(0, -184, 422, 166, { ...wood, light: '#e8ac68', base: '#dc9c57' }, { count: 8, seed: 9 }),
    ),
    shape(box(-211, -184, 422, 34, 0), { fill: down([0, '#3c1a08', 0.5], [1, '#3c1a08', 0]) }),
    shape(box(-219, -22, 438, 27, 6), {
      fill: down('#cbb9a8', '#8c7a70'),
      stroke: darkWood.edge,
      width: 4.5,
    }),
    ...[-170, -112, -60, 62, 116, 172].map((x) =>
      shape(`M${x} -19V2`, { stroke: '#6d5d55', width: 3, opacity: 0.6 }),
    ),
    litWindow(-184, -112, 108, 68, { panes: 3 }),
    litWindow(76, -112, 108, 68, { panes: 3 }),
    flowerBox(-192, -40, 124, [tomato.light, '#ffffff', '#ff9fc0'], 3),
    flowerBox(68, -40, 124, ['#ffffff', honey.light, '#ff9fc0'], 4),
    // The door, ajar with light.
    shape(box(-50, -126, 100, 130, [50, 50, 4, 4]), { fill: darkWood.edge }),
    shape(box(-43, -119, 86, 123, [43, 43, 2, 2]), {
      fill: down(spruce.light, [0.4, spruce.base], [1, spruce.deep]),
    }),
    litWindow(-24, -98, 48, 50, { arch: 24 }),
    shape(box(-30, -32, 60, 26, 5), { stroke: spruce.deep, width: 3.5 }),
    shape(circle(31, -42, 5), { fill: honey.light, stroke: honey.edge, width: 2 }),
    shape(box(-66, -2, 132, 13, 5), { fill: down('#eadccd', '#a8978a'), stroke: darkWood.edge, width: 4 }),
    // Roof, gable and awning.
    shape(roof, { stroke: darkWood.edge, width: 12 }),
    shingles(roof, [-262, -398, 524, 222], spruce, { size: 36 }),
    shape(box(-176, -410, 352, 20, 9), {
      fill: down(wood.light, wood.deep),
      stroke: darkWood.edge,
      width: 4.5,
    }),
    shape(box(-272, -186, 544, 20, 9), {
      fill: down(wood.light, wood.deep),
      stroke: darkWood.edge,
      width: 4.5,
    }),
    shape(gable, { fill: darkWood.edge, stroke: darkWood.edge, width: 9 }),
    group(
      { within: gable },
      planks(
        -92,
        -372,
        184,
        198,
        { ...wood, light: '#f0b875', base: '#e4a762' },
        { count: 8, upright: true, seed: 4, grain: false },
      ),
    ),
    litWindow(-34, -282, 68, 70, { arch: 34 }),
    flowerBox(-46, -206, 92, [tomato.light, honey.light, '#ffffff'], 8),
    gableRoof(0, { stroke: darkWood.edge, width: 34 }),
    gableRoof(0, { stroke: spruce.base, width: 25 }),
    gableRoof(-3, { stroke: spruce.light, width: 7, opacity: 0.9 }),
    awning(-206, -166, 412, 34, tomato, 14),
  ].join('');
}

/**
 * Frames the view with trees and bushes at both sides, the darker and larger ones in front. The
 * two shades at the end lie over everything below them in the stack, emoji included, and fade out
 * towards the middle.
 */
function foreground(): string {
  const near = { ...dusk('#2f7f68', '#1d5a4d', '#12403a'), shine: '#8fd6a0' };
  const dark = { ...dusk('#1c5148', '#123c38', '#0b2b2a'), shine: '#3f8f78' };
  // Offsets and radii are shares of the size. At 50 the left circle sits 35 to the left and 5
  // down, with a radius of 30.
  const bush = (x: number, y: number, size: number, color: string): string =>
    [
      [-0.7, 0.1, 0.6],
      [0, -0.25, 0.8],
      [0.75, 0.05, 0.6],
    ]
      .map(([dx, dy, r]) => shape(circle(x + dx! * size, y + dy! * size, r! * size), { fill: color }))
      .join('');
  return [
    group({ x: 6, y: 1200 }, tree(380, near)),
    group({ x: 722, y: 1216 }, tree(400, near)),
    bush(40, 1250, 46, '#1f5f4c'),
    bush(690, 1262, 50, '#1f5f4c'),
    group({ x: -44, y: 1490 }, tree(540, dark)),
    group({ x: 768, y: 1512 }, tree(570, dark)),
    bush(30, 1590, 120, '#0f3433'),
    bush(700, 1600, 130, '#0f3433'),
    shape(box(0, 1330, width, 270, 0), { fill: down([0, '#08201f', 0], [1, '#08201f', 0.72]) }),
    shape(box(0, 0, width, 200, 0), { fill: down([0, '#0a1734', 0.4], [1, '#0a1734', 0]) }),
  ].join('');
}

/** The restaurant in the woods, full of light. */
export const evening: PictureSource = {
  size: [width, height],
  layers: [
    { picture: { svg: drawing(width, height, sky(), hills(), clearing()) }, x: 0, y: 0 },
    {
      picture: {
        svg: drawing(
          width,
          height,
          group({ x: middle, y: ground }, house()),
          lights([98, 950], [30, 870], 20, 4),
          lights([622, 950], [700, 860], 22, 4),
        ),
      },
      x: 0,
      y: 0,
    },
    { picture: emoji('1f3ee'), x: 108, y: 975, width: 62 },
    { picture: emoji('1f3ee'), x: 550, y: 975, width: 62 },
    { picture: emoji('1fab5'), x: 92, y: 1096, width: 88 },
    { picture: emoji('1f33b'), x: 584, y: 1052, width: 88 },
    { picture: emoji('1f33b', { mirror: true }), x: 628, y: 1078, width: 72 },
    { picture: emoji('1f43f-fe0f'), x: 150, y: 1150, width: 66 },
    { picture: emoji('1f344'), x: 532, y: 1172, width: 54 },
    { picture: emoji('1f344', { mirror: true }), x: 570, y: 1196, width: 38 },
    { picture: { svg: drawing(width, height, foreground()) }, x: 0, y: 0 },
  ],
};

/**
 * The quality is set on a copy, so the exported evening stays without it.
 */
export const scenes: PictureList = {
  // Its sky is one long gradient with small stars.
  'textures/evening': { ...evening, quality: 90 },
};
