/** Plates, bowls, cups and glasses, soft and shining like the picture set that the food comes from. */
import { box, circle, oval } from '#content/pictures/draw/paths';
import { across, down, drawing, group, round, shape } from '#content/pictures/draw/svg';
import { emoji, type PictureSource, type StackedPicture } from '#content/pictures/source';

/**
 * Derived from StackedPicture, so a change to its layers reaches every helper here. A layer needs
 * a picture and its top left corner; the width may be left out, as whole does.
 */
type Layer = StackedPicture['layers'][number];

/**
 * The paths below are written for a square of 128 with its middle at 64. A change here would
 * resize the canvas but not the shapes on it, and the places that other files pass to placed count
 * on the same square.
 */
const side = 128;
/**
 * Later parts are painted over earlier ones, so what lies on the ground, a shadow or a saucer, is
 * given first. Moved to the end, it would cover the foot of the vessel.
 */
const canvas = (...parts: string[]): PictureSource => ({ svg: drawing(side, side, ...parts) });
/**
 * Lays a drawing over the full square without a width, since it is already drawn at that size. A
 * bowl's back and front fit together because both are placed this way.
 */
const whole = (picture: PictureSource): Layer => ({ picture, x: 0, y: 0 });

/**
 * The first layer is at the back, the last in front. Layers are placed in units of the square: one
 * at x 58 with a width of 70 ends at 128, the right edge. Nothing here cuts or moves a layer that
 * reaches beyond it.
 */
export const stacked = (...layers: Layer[]): StackedPicture => ({ size: [side, side], layers });

/** An emoji in a smaller square: its top left corner and width. */
export const placed = (
  code: string,
  x: number,
  y: number,
  width: number,
  look: Parameters<typeof emoji>[1] = {},
): Layer => ({ picture: emoji(code, look), x, y, width });

/**
 * The edge lies three units below the top, at 92 against 89, which gives the plate its thickness.
 * The inner oval shades the other way, dark above and white below, so that it looks sunk. In
 * plated the food follows this layer and is centred by its width: 92 leaves (128 - 92) / 2 = 18 on
 * either side.
 */
const plateBack = (rim: string, edge: string) =>
  canvas(
    shape(oval(64, 104, 54, 10), { fill: '#5a3a3a', opacity: 0.18, blur: 3 }),
    shape(oval(64, 92, 60, 25), { fill: down([0, rim], [1, edge]) }),
    shape(oval(64, 89, 60, 24), { fill: round(0.4, 0.25, 0.9, '#ffffff', [0.6, rim], [1, edge]) }),
    shape(oval(64, 90, 42, 15), { fill: down([0, edge], [0.5, rim], [1, '#ffffff']) }),
  );

/** Food on a plate. */
export const plated = (
  code: string,
  { rim = '#fdf6ee', edge = '#dccbd0', width = 92, y = 8, look = {} } = {},
): StackedPicture => stacked(whole(plateBack(rim, edge)), placed(code, (side - width) / 2, y, width, look));

/**
 * The part of a bowl that lies behind the food. The soup's oval is narrower than the opening, 50
 * against 56, which leaves a rim of 6 at each side. In bowl the toppings come between this and
 * bowlFront, so the front wall hides whatever hangs below the rim, and they seem to float.
 */
const bowlBack = (color: string, inside: string) =>
  canvas(
    shape(oval(64, 114, 40, 8), { fill: '#5a3a3a', opacity: 0.2, blur: 3 }),
    shape(oval(64, 66, 56, 20), { fill: color }),
    shape(oval(64, 67, 50, 16), { fill: inside }),
  );

/**
 * The wall's upper edge is the lower half of the opening in bowlBack: the arc has the same radii,
 * 56 and 20, and runs from 8 to 120 at height 66, which is 64 less and plus 56. If one is changed,
 * the other has to follow, or rim and wall no longer meet.
 */
const bowlFront = (color: string, dark: string, band: string) =>
  canvas(
    shape('M8 66A56 20 0 0 0 120 66Q118 104 84 114H44Q10 104 8 66Z', {
      fill: round(0.35, 0.15, 0.95, color, [0.55, color], [1, dark]),
    }),
    shape('M13 80Q64 108 115 80Q113 87 110 92Q64 118 18 92Q15 87 13 80Z', { fill: band, opacity: 0.9 }),
    shape('M18 74Q24 100 44 108Q30 96 27 78Z', { fill: '#ffffff', opacity: 0.45, blur: 1.2 }),
  );

/**
 * Each field falls back to its own default, so { soup: '#ffffff' } changes the soup and leaves the
 * bowl as it is. The object itself has no default: a plain bowl with toppings still needs {} as
 * the first argument.
 */
interface BowlLook {
  color?: string;
  dark?: string;
  band?: string;
  /**
   * A flat fill for the opening, while color and dark together form the gradient of the wall.
   */
  soup?: string;
}

/** Soup or porridge in a bowl, with what floats on it. */
export const bowl = (
  { color = '#ff8d7a', dark = '#d9485c', band = '#ffe9c9', soup = '#ffc46b' }: BowlLook,
  ...toppings: Layer[]
): StackedPicture => stacked(whole(bowlBack(color, soup)), ...toppings, whole(bowlFront(color, dark, band)));

/** A cup of something hot. */
export const cup = (color: string, dark: string, drink: string, ...extras: Layer[]): StackedPicture =>
  stacked(
    whole(
      canvas(
        shape(oval(60, 112, 48, 9), { fill: '#d9c6d2' }),
        shape(oval(60, 109, 48, 9), { fill: '#fff7f0' }),
        shape('M96 58Q120 56 117 76Q113 94 88 92', { stroke: dark, width: 9 }),
        shape('M96 58Q120 56 117 76Q113 94 88 92', { stroke: color, width: 5 }),
        shape('M18 48Q20 104 46 107H74Q100 104 102 48Z', {
          fill: round(0.35, 0.2, 0.95, color, [0.5, color], [1, dark]),
        }),
        shape(oval(60, 48, 42, 13), { fill: color }),
        shape(oval(60, 49, 36, 10), { fill: drink }),
        shape(oval(50, 47, 14, 3), { fill: '#ffffff', opacity: 0.5 }),
        shape('M27 60Q30 90 42 98Q36 80 36 60Z', { fill: '#ffffff', opacity: 0.4, blur: 1 }),
        shape('M48 30Q40 22 48 14Q55 8 49 2M70 32Q62 24 70 16Q77 10 71 4', {
          stroke: '#ffffff',
          width: 6,
          opacity: 0.75,
        }),
      ),
    ),
    ...extras,
  );

/** A tall glass of something cold, with a straw. */
export const glass = (top: string, bottom: string, straw: string, ...extras: Layer[]): StackedPicture =>
  stacked(
    whole(
      canvas(
        shape(oval(62, 117, 30, 6), { fill: '#5a3a3a', opacity: 0.2, blur: 3 }),
        shape('M72 44L92 4', { stroke: straw, width: 8 }),
        shape('M28 26H96L88 110Q87 117 80 117H44Q37 117 36 110Z', { fill: '#dff3fb', opacity: 0.85 }),
        shape('M31 40H93L86.500 107Q86 112 80 112H44Q38 112 37.500 107Z', { fill: down(top, bottom) }),
        shape(oval(62, 40, 31, 7), { fill: top }),
        shape(oval(62, 39, 27, 4.5), { fill: '#ffffff', opacity: 0.35 }),
        shape('M38 48L44 104H50L45 48Z', { fill: '#ffffff', opacity: 0.55 }),
        ...[
          [70, 62, 5],
          [78, 78, 4],
          [62, 88, 4.5],
          [74, 96, 3],
        ].map(([x, y, r]) => shape(circle(x!, y!, r!), { fill: '#ffffff', opacity: 0.45 })),
        shape(oval(62, 26, 34, 7), { stroke: '#ffffff', width: 3, opacity: 0.9 }),
      ),
    ),
    ...extras,
  );

/** A tray for what several people share. */
export const tray = (color: string, dark: string, ...food: Layer[]): StackedPicture =>
  stacked(
    whole(
      canvas(
        shape(box(4, 54, 120, 62, 22), { fill: '#5a3a3a', opacity: 0.2, blur: 4 }),
        shape(box(3, 50, 122, 62, 22), { fill: dark }),
        shape(box(3, 44, 122, 62, 22), { fill: down([0, '#ffffff', 0.5], [0.25, color], [1, color]) }),
        shape(box(3, 44, 122, 62, 22), { fill: color, opacity: 0.75 }),
        shape(box(11, 51, 106, 48, 16), { fill: dark, opacity: 0.35 }),
      ),
    ),
    ...food,
  );

/** A pot that keeps boiling on the table, with its broth in one or two colours. */
export const potOf = (left: string, right: string, ...food: Layer[]): StackedPicture =>
  stacked(
    whole(
      canvas(
        shape(oval(64, 112, 46, 9), { fill: '#5a3a3a', opacity: 0.2, blur: 3 }),
        shape('M6 56Q-2 72 14 76M122 56Q130 72 114 76', { stroke: '#8a5a3a', width: 8 }),
        shape('M10 54Q12 104 44 110H84Q116 104 118 54Z', {
          fill: round(0.35, 0.2, 0.95, '#e9a56b', [0.5, '#c97a45'], [1, '#8a4a30']),
        }),
        shape(oval(64, 54, 54, 21), { fill: '#f2c08c' }),
        shape(oval(64, 55, 48, 17), { fill: right }),
        shape('M64 38A48 17 0 0 0 64 72Q52 63 64 55Q76 47 64 38Z', { fill: left }),
        shape('M24 68Q28 94 44 102Q36 84 36 72Z', { fill: '#ffffff', opacity: 0.4, blur: 1.2 }),
      ),
    ),
    ...food,
  );

/** A paper sack with something printed on it. */
export const sack = (color: string, dark: string, ...print: Layer[]): StackedPicture =>
  stacked(
    whole(
      canvas(
        shape(oval(64, 120, 50, 6), { fill: '#5a3a3a', opacity: 0.2, blur: 3 }),
        shape('M26 28Q8 70 12 104Q14 120 32 121H96Q114 120 116 104Q120 70 102 28Z', {
          fill: round(0.35, 0.3, 0.85, '#ffffff', [0.5, color], [1, dark]),
        }),
        shape('M22 6Q64 20 106 6L100 28Q64 38 28 28Z', { fill: down('#ffffff', color, dark) }),
        shape('M27 28Q64 40 101 28', { stroke: '#d9784f', width: 7 }),
      ),
    ),
    ...print,
  );

/** A soft white block. */
export const cube = (light: string, middle: string, dark: string): PictureSource =>
  canvas(
    shape(oval(64, 112, 48, 9), { fill: '#5a3a3a', opacity: 0.18, blur: 4 }),
    shape(
      'M14 48Q12 44 18 41L58 20Q64 17 70 20L110 41Q116 44 114 48V88Q114 93 108 96L70 114Q64 117 58 114L20 96Q14 93 14 88Z',
      {
        fill: middle,
      },
    ),
    shape('M64 70L114 47V88Q114 93 108 96L70 114Q66 116 64 116Z', { fill: dark }),
    shape('M18 41L58 20Q64 17 70 20L110 41Q117 45 110 49L70 68Q64 71 58 68L18 49Q11 45 18 41Z', {
      fill: light,
    }),
    shape('M30 44L62 28', { stroke: '#ffffff', width: 5, opacity: 0.9 }),
  );

/** What a cook wears on the head. */
export const chefHat = canvas(
  shape(oval(64, 114, 40, 7), { fill: '#5a3a3a', opacity: 0.2, blur: 3 }),
  shape('M32 74L36 108Q64 120 92 108L96 74Z', { fill: across('#ffffff', '#f6efec', '#d8cbd3') }),
  shape('M34 80Q8 78 8 54Q8 32 32 32Q38 10 64 10Q90 10 96 32Q120 32 120 54Q120 78 94 80Q64 92 34 80Z', {
    fill: round(0.38, 0.25, 0.85, '#ffffff', [0.55, '#fbf4f0'], [1, '#d3c3cf']),
  }),
  shape('M48 84Q44 66 47 52M80 84Q84 66 81 52M64 88V60', { stroke: '#d9cbd4', width: 4 }),
  shape('M35 96Q64 108 93 96L92 108Q64 120 36 108Z', { fill: across('#ff9d84', '#f0604a', '#b93a38') }),
  shape('M22 48Q26 38 38 40', { stroke: '#ffffff', width: 6 }),
);

/**
 * Drawn upright about its own origin, with the head above at -42 and the handle ending at -36 + 92
 * = 56; group then turns it and moves the origin to 64, 66. Both sticks turn about that point, so
 * 38 and -38 make them cross there, the second over the first. Coordinates in here are relative to
 * that point, not to the square.
 */
const stick = (turn: number) =>
  group(
    { x: 64, y: 66, turn },
    shape(box(-6, -36, 12, 92, 6), { fill: across('#ffd9a0', '#e8a860', '#b06a34') }),
    shape(oval(0, -42, 15, 17), { fill: round(0.35, 0.3, 0.8, '#ffb19a', [0.5, '#f0604a'], [1, '#b02f34']) }),
    shape(box(-7, 34, 14, 8, 3), { fill: '#f0604a' }),
    shape(oval(-5, -48, 4, 5), { fill: '#ffffff', opacity: 0.7 }),
  );

/** Two sticks for the big drum. */
export const drumsticks = canvas(
  shape(oval(64, 118, 40, 6), { fill: '#5a3a3a', opacity: 0.18, blur: 3 }),
  stick(38),
  stick(-38),
);
