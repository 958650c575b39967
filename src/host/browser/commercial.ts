/*
 * Draws the advertisement as one animated picture: a pot with a face on a stove, and vegetables
 * that leap into it. The scene hangs on pot and floor, and CSS keyframes in a style element move
 * the groups that moving makes, without any script. The pieces are strings built once as the
 * module loads; the last call lays them over each other, and its order decides what hides what.
 */
import { box, circle, oval } from '#content/pictures/draw/paths';
import { around, down, drawing, group, round, shape } from '#content/pictures/draw/svg';
import { palette } from '#content/pictures/palette';

/** What the phone's videos show: vegetables that can't wait to get into a Pinecone pot. */

const { berry, cream, darkWood, honey, leaf: green, tomato, wood } = palette;

const [width, height] = [720, 1600];
const pot = { x: width / 2, y: 850 };
/** Where the stove stands. */
const floor = pot.y + 390;

/**
 * g[class] stands before the rules for single classes because they weigh the same in CSS and the
 * later one wins; moved to the end, it would undo the origins of turn and leap. The rays refer to
 * the view box, as they turn around the pot and not around the foot of their own box. simmer and
 * burn name only the 50% step, so they start from the resting shape and return to it.
 */
const moves = `
@keyframes turn { to { transform: rotate(360deg); } }
@keyframes simmer { 50% { transform: translateY(-14px) rotate(-2.5deg); } }
@keyframes rise {
  0% { transform: translate(0, 40px) scale(1); opacity: 0; }
  30% { opacity: .7; }
  100% { transform: translate(24px, -260px) scale(1.9); opacity: 0; }
}
@keyframes burn { 50% { transform: scale(1.06, .84); } }
@keyframes leap {
  0%, 8% { transform: translate(0, 0) rotate(0deg); }
  55% { transform: translate(var(--over), -860px) rotate(var(--spin)); animation-timing-function: ease-in; }
  90%, 100% { transform: translate(var(--into), -400px) rotate(calc(var(--spin) * 2)); }
}
g[class] { transform-box: fill-box; transform-origin: 50% 100%; }
g.turn { transform-box: view-box; transform-origin: ${pot.x}px ${pot.y}px; animation: turn 50s linear infinite; }
g.simmer { animation: simmer .5s ease-in-out infinite; }
g.rise { animation: rise 2.6s ease-out infinite; }
g.burn { animation: burn .35s ease-in-out infinite; }
g.leap { transform-origin: 50% 50%; animation: leap 2.4s ease-out infinite; }
`;

/** A part that moves by one of the animations, so many seconds ahead of the others. */
const moving = (name: string, ahead: number, style: string, ...parts: string[]): string =>
  `<g class="${name}" style="animation-delay: -${ahead}s; ${style}">${parts.join('')}</g>`;

/**
 * Twelve wedges, 30 degrees apart, make up the full turn. Each is 300 wide at a distance of 1250,
 * which is about 14 degrees, so gaps remain between them.
 */
function rays(): string {
  const wedges = Array.from({ length: 12 }, (_, i) =>
    group(
      { ...pot, turn: i * 30 },
      shape('M0 0L-150 -1250H150Z', { fill: around(1100, [0, honey.shine, 0.9], [1, honey.shine, 0]) }),
    ),
  );
  return moving('turn', 0, '', ...wedges);
}

/**
 * The puffs start behind the lid, which is drawn after them. Offsets of 0, 0.9 and 1.8 s in a
 * cycle of 2.6 s make them rise in turn.
 */
const steam = [-80, 0, 80].map((x, i) =>
  moving(
    'rise',
    i * 0.9,
    '',
    shape(circle(pot.x + x, pot.y - 210, 34), { fill: '#ffffff', opacity: 0.8, blur: 8 }),
  ),
);

/**
 * A part that wants a thinner line puts its width after the spread; before it, the 9 would win.
 */
const outline = { stroke: darkWood.edge, width: 9 };

function body(): string {
  const bowl = 'M-232 -70H232Q238 160 120 176H-120Q-238 160 -232 -70Z';
  // side mirrors the handle: its box runs from 216 to 308, or from -308 to -216. The bowl's upper
  // edge reaches 232, so the inner end disappears once the bowl is drawn over it.
  const handle = (side: 1 | -1): string =>
    shape(box(side * 262 - 46, -44, 92, 46, 23), { fill: down(tomato.light, tomato.deep), ...outline });
  // The highlight sits 4 to the right in both eyes instead of being mirrored, so the light seems
  // to come from one side.
  const eye = (x: number): string =>
    shape(oval(x, 28, 13, 18), { fill: darkWood.edge }) + shape(circle(x + 4, 21, 5), { fill: '#ffffff' });
  return group(
    pot,
    handle(1),
    handle(-1),
    shape(bowl, { fill: down(tomato.light, [0.5, tomato.base], [1, tomato.deep]), ...outline }),
    shape('M-200 -40Q-204 70 -160 120', { stroke: '#ffffff', width: 16, opacity: 0.4 }),
    eye(-66),
    eye(66),
    shape('M-30 54Q0 88 30 54', { stroke: darkWood.edge, width: 9 }),
    shape(oval(-108, 62, 24, 14), { fill: tomato.shine, opacity: 0.8 }),
    shape(oval(108, 62, 24, 14), { fill: tomato.shine, opacity: 0.8 }),
    shape(box(-252, -96, 504, 42, 21), { fill: down(cream.light, cream.deep), ...outline }),
  );
}

/**
 * The lid's foot is at y 750 and the pot's rim begins at 754, so the lid seems to rest there until
 * simmer lifts it by 14 and tilts it.
 */
const lid = moving(
  'simmer',
  0,
  '',
  group(
    { x: pot.x, y: pot.y - 100 },
    shape(circle(0, -124, 28), { fill: round(0.4, 0.3, 0.8, wood.shine, wood.base), ...outline }),
    shape('M-226 0Q-200 -104 0 -108Q200 -104 226 0Z', {
      fill: down(tomato.light, [0.7, tomato.base]),
      ...outline,
    }),
    shape('M-166 -34Q-130 -76 -50 -84', { stroke: '#ffffff', width: 14, opacity: 0.5 }),
  ),
);

/**
 * Drawn around 0, 0 like the other vegetables, so that guests can place it by its middle. The
 * stalk comes first and the body covers its foot.
 */
const aubergine = [
  shape('M0 -56Q0 -82 18 -90', { stroke: green.edge, width: 14 }),
  shape('M-26 -44C-30 -6 -62 6 -58 42C-54 92 54 92 58 42C62 6 30 -6 26 -44Z', {
    fill: down(berry.light, [0.5, berry.base], [1, berry.deep]),
    ...outline,
    width: 7,
  }),
  shape('M-38 26Q-44 50 -28 62', { stroke: '#ffffff', width: 10, opacity: 0.6 }),
  shape('M-40 -26Q-34 -62 0 -64Q34 -62 40 -26Q26 -38 16 -22Q4 -38 -8 -22Q-24 -38 -40 -26Z', {
    fill: down(green.light, green.deep),
    ...outline,
    width: 7,
  }),
].join('');

const mushroom = [
  shape(box(-26, -10, 52, 66, 20), { fill: down(cream.shine, cream.deep), ...outline, width: 7 }),
  shape('M-70 4Q-70 -70 0 -72Q70 -70 70 4Q0 20 -70 4Z', {
    fill: down(wood.light, darkWood.light),
    ...outline,
    width: 7,
  }),
  shape(oval(-26, -32, 13, 9), { fill: cream.light }),
  shape(oval(24, -40, 10, 7), { fill: cream.light }),
].join('');

const pepper = [
  shape('M0 -58Q0 -84 18 -90', { stroke: green.edge, width: 14 }),
  shape('M-12 -56Q-62 -78 -62 -16Q-60 56 -22 62Q0 52 22 62Q60 56 62 -16Q62 -78 12 -56Q0 -48 -12 -56Z', {
    fill: down(green.light, green.deep),
    ...outline,
    width: 7,
  }),
  shape('M-40 -34Q-46 0 -34 26', { stroke: '#ffffff', width: 10, opacity: 0.6 }),
].join('');

/**
 * The aubergine starts at 70, 1290, peaks at 196, 430 (0.6 × 210 = 126 across, 860 up) and comes
 * down at 280, 890, behind the bowl. Offsets of 0, 0.8 and 1.6 s split the cycle of 2.4 s into
 * thirds. Place and leap need an element each, as a CSS transform replaces a transform attribute
 * on the same one.
 */
const guests = [
  { food: aubergine, x: 70, into: 210, spin: 200 },
  { food: mushroom, x: 630, into: -200, spin: -170 },
  { food: pepper, x: 170, into: 190, spin: 160 },
].map(({ food, x, into, spin }, i) =>
  group(
    { x, y: floor + 50 + (i % 2) * 40 },
    moving('leap', i * 0.8, `--into: ${into}px; --over: ${into * 0.6}px; --spin: ${spin}deg`, food),
  ),
);

/**
 * Begins at 1240 - 60 = 1180 and is as high as the whole picture, so it runs past the lower edge
 * at 1600 and leaves no gap.
 */
const table = [
  shape(box(0, floor - 60, width, height, 0), { fill: down(wood.light, [0.3, wood.base], [1, wood.deep]) }),
  shape(box(0, floor - 60, width, 16, 0), { fill: wood.shine, opacity: 0.7 }),
  shape(oval(pot.x, floor, 230, 24), { fill: darkWood.edge, opacity: 0.35, blur: 8 }),
].join('');

/**
 * The flames stand at y 150 within the stove, whose mouth spans 40 to 158. The middle one is 84 ×
 * 1.3 = 109 high and ends at 41, just inside the mouth; a larger scale would push it over the
 * edge.
 */
const flames = [-60, 0, 60].map((x, i) =>
  moving(
    'burn',
    i * 0.13,
    '',
    group(
      { x, y: 150, scale: i === 1 ? 1.3 : 1 },
      shape('M0 0Q-34 -6 -28 -38Q-20 -56 0 -84Q22 -56 28 -38Q34 -6 0 0Z', {
        fill: down(honey.base, tomato.light),
      }),
      shape('M0 -2Q-16 -6 -13 -24Q-8 -36 0 -46Q8 -36 13 -24Q16 -6 0 -2Z', { fill: honey.shine }),
    ),
  ),
);

/** A clay stove with a mouth through which the fire is seen. */
const stove = group(
  { x: pot.x, y: floor - 220 },
  shape('M-180 0H180L146 214Q0 232 -146 214Z', {
    fill: down(darkWood.light, [0.5, darkWood.base], [1, darkWood.deep]),
    ...outline,
  }),
  shape('M-104 158V110Q-100 44 0 40Q100 44 104 110V158Z', {
    fill: down(darkWood.edge, tomato.deep),
    ...outline,
    width: 7,
  }),
  ...flames,
  shape(box(-200, -14, 400, 36, 18), { fill: down(darkWood.shine, darkWood.light), ...outline }),
);

/**
 * From back to front: the vegetables come after the lid but before stove and body, so they fly in
 * front of the lid and vanish behind the pot. At the end of the list they would land in front of
 * it.
 */
export const commercial = drawing(
  width,
  height,
  `<style>${moves}</style>`,
  shape(box(0, 0, width, height, 0), { fill: down(tomato.base, [0.45, honey.base], [0.75, honey.light]) }),
  rays(),
  table,
  ...steam,
  lid,
  ...guests,
  stove,
  body(),
);
