/** Who lives in the fruit game's pond, from the smallest to the largest. */
import { circle, oval, polygon } from '#content/pictures/draw/paths';
import { group, shape } from '#content/pictures/draw/svg';
import { ball, both, smile, spots } from './ball';

/**
 * The pale belly is see-through at 0.6, so the dark body still tints it.
 */
const tadpole = ball(['#8a93a8', '#4a5268', '#2c3144', '#14172a'], {
  skin: [shape(oval(0, 84, 52, 30), { fill: '#aeb6c6', opacity: 0.6 })],
  face: smile({ size: 1.4, wide: 80, isOnDark: true, cheeks: '#ff9ab0' }),
});

/**
 * Each y yields one arched band across the back. For -62 it starts and ends at -42 and rises to
 * -65 in the middle; for -34 it goes from -14 to -37. The feelers are the whole of front, so the
 * list from both is used as it is.
 */
const shrimp = ball(['#ffd9c4', '#ff9072', '#de5745', '#862a22'], {
  skin: [-62, -34].map((y) =>
    shape(`M-110 ${y + 20}Q0 ${y - 26} 110 ${y + 20}`, { stroke: '#fff0e4', width: 10, opacity: 0.75 }),
  ),
  front: both(shape('M14 -60Q30 -96 74 -88', { stroke: '#862a22', width: 6 })),
  face: smile({ size: 1.15, wide: 66 }),
});

/**
 * The shell is one unbroken line that starts at the right edge and winds inwards for one and a
 * half turns, ending on the left at -58, 2. Each piece starts where the last one stopped, so
 * changing one point bends both its neighbours.
 */
const snail = ball(['#fff0cc', '#e9bf7a', '#b98440', '#6d4718'], {
  skin: [
    shape('M96 30Q100 -84 0 -88Q-92 -84 -88 0Q-84 84 4 82Q76 76 72 4Q66 -56 0 -58Q-58 -54 -58 2', {
      stroke: '#8f5c24',
      width: 9,
      opacity: 0.6,
    }),
  ],
  face: smile({ size: 1.05, wide: 56 }),
});

/**
 * Only the outline is shared; koi and bream choose the colours and use the last colour of their
 * ball for the edge. It is drawn at the lower right and needs both for its partner.
 */
const fin = (fill: string, stroke: string): string =>
  shape('M66 42Q92 24 95 34Q92 66 74 74Q62 62 66 42Z', { fill, stroke, width: 5 });

/**
 * The orange patches are uneven on purpose of the pattern and stay out of both. This fish names no
 * face, which leaves that to ball.
 */
const koi = ball(['#ffffff', '#fff3ea', '#e8cfc6', '#a5553a'], {
  skin: [
    shape('M-100 -110H10Q34 -70 0 -44Q-40 -20 -64 -44Q-84 -30 -110 -40Z', { fill: '#ff7a2e' }),
    shape('M110 -10Q70 -16 64 20Q60 50 84 60Q70 90 110 96Z', { fill: '#ff7a2e' }),
    shape(circle(-66, 70, 22), { fill: '#ff7a2e' }),
  ],
  front: both(fin('#ffb27a', '#a5553a')),
});

/**
 * An open arc 30 wide that hangs 11 below its ends, half the depth of its control point.
 */
const scale = (x: number, y: number): string =>
  shape(`M${x - 15} ${y}Q${x} ${y + 22} ${x + 15} ${y}`, { stroke: '#1f6db0', width: 5, opacity: 0.5 });
/**
 * Scales stand 30 apart, exactly their width, so a row joins up without gaps. The second row is
 * shifted by 15 and has one scale more, which puts each joint of the first row above the middle of
 * a scale. The belly follows so that it lies over the skin.
 */
const bream = ball(['#c8f1ff', '#4db6f2', '#1f7cc4', '#0f406e'], {
  skin: [
    ...[-60, -30, 0, 30, 60].map((x) => scale(x, -64)),
    ...[-75, -45, -15, 15, 45, 75].map((x) => scale(x, -42)),
    shape(oval(0, 96, 78, 50), { fill: '#e8faff', opacity: 0.85 }),
  ],
  front: both(fin('#ffd34d', '#0f406e')),
  face: smile({ y: 6 }),
});

/**
 * Drawn upright around its own origin, with the notch between the pincers at -2, -8; the group
 * then shrinks, turns and moves it. It is made once as a string and passed to both by the crab.
 */
const claw = group(
  { x: 71, y: -66, turn: 40, scale: 0.9 },
  shape('M-16 18Q-30 -14 -8 -30L-2 -8L8 -30Q30 -12 14 18Z', { fill: '#ff6a4a', stroke: '#7a1a14', width: 5 }),
);
/**
 * Claws and legs are two separate lists, both spread into front, with the claws first.
 */
const crab = ball(['#ffb694', '#f4492f', '#bd261e', '#70110f'], {
  skin: spots('#ffd0b4', 0.6, [-20, -66, 7], [16, -72, 5], [4, -50, 5]),
  front: [...both(claw), ...both(shape('M58 66L78 58M44 80L58 78', { stroke: '#70110f', width: 7 }))],
  face: smile({ cheeks: '#ffc0a0' }),
});

/**
 * The eyes sit on top of the head and are built here in four layers: lid, white, pupil and glint,
 * in that order, since each lies on the one before. So smile is not used, and mouth and cheeks are
 * drawn by hand. The face is a single string, which is why the list from both is joined.
 */
const frog = ball(['#d8f79a', '#79c63c', '#469028', '#235013'], {
  skin: [shape(oval(0, 84, 70, 44), { fill: '#f0fbc8', opacity: 0.9 })],
  front: both(
    shape(circle(44, -62, 30), { fill: '#8fd44c', stroke: '#235013', width: 5 }) +
      shape(circle(44, -60, 20), { fill: '#ffffff' }) +
      shape(oval(43, -58, 10, 12), { fill: '#3b2418' }) +
      shape(circle(39, -64, 4.5), { fill: '#ffffff' }),
  ),
  face:
    shape('M-44 4Q0 44 44 4', { stroke: '#235013', width: 6 }) +
    both(shape(oval(62, 8, 13, 8), { fill: '#ff7a7a', opacity: 0.55 })).join(''),
});

/**
 * One spike is drawn pointing up, from y -84 to a tip at -99.5, and turned about the middle of the
 * fish. Sixteen steps of 22.5 degrees make the full 360, so index 4 stands at 90. Changing the
 * number of spikes means changing the step too.
 */
const spikes = Array.from({ length: 16 }, (_, index) =>
  group(
    { turn: index * 22.5 },
    shape(
      polygon(
        [
          [-9, -84],
          [0, -99.5],
          [9, -84],
        ],
        2,
      ),
      { fill: '#fff3b0', stroke: '#94650a', width: 4 },
    ),
  ),
);
/**
 * The belly comes after the spikes and covers those at the bottom. The spots follow last, all of
 * them above its top edge at y 30. The mouth is a small closed ring, not a line.
 */
const puffer = ball(['#fff6a8', '#ffcf2e', '#dd960c', '#94650a'], {
  skin: [
    ...spikes,
    shape(oval(0, 92, 88, 62), { fill: '#fffbe8' }),
    ...spots('#b9780a', 0.5, [-40, -58, 9], [0, -70, 7], [40, -56, 9], [66, -24, 7], [-68, -24, 7]),
  ],
  face: smile({ wide: 78, mouth: 'M-8 30Q0 22 8 30Q0 38 -8 30Z' }),
});

/**
 * The back fin goes behind the body, so its flat lower edge at about y -84 can end there unseen.
 * The whiskers go in front.
 */
const catfish = ball(['#e2dcf6', '#a294cc', '#6f5f9e', '#3b2f60'], {
  skin: [shape(oval(0, 92, 80, 54), { fill: '#f4f0ff', opacity: 0.9 })],
  behind: [shape('M-30 -84Q0 -112 34 -88Z', { fill: '#8576b4', stroke: '#3b2f60', width: 5 })],
  front: both(shape('M22 34Q60 20 92 40M20 42Q50 46 74 74', { stroke: '#3b2f60', width: 5 })),
  face: smile({ wide: 84, mouth: 'M-26 34Q0 50 26 34' }),
});

/**
 * Each triple is the middle and the radius of a hexagon. Corners come every 60 degrees, starting
 * on the right: 0, -78, 22 gives 22, -78 first and then about 11, -59. The exclamation marks only
 * tell the type checker that a number is there, which holds as long as each row has three.
 */
const plates = [
  [0, -78, 22],
  [-44, -62, 22],
  [44, -62, 22],
  [-78, -28, 20],
  [78, -28, 20],
  [-22, -40, 18],
  [22, -40, 18],
].map(([x, y, r]) =>
  shape(
    polygon(
      Array.from({ length: 6 }, (_, i) => [
        x! + Math.cos((i * Math.PI) / 3) * r!,
        y! + Math.sin((i * Math.PI) / 3) * r!,
      ]),
      5,
    ),
    { fill: '#b98a3e', stroke: '#f2d488', width: 4 },
  ),
);
/**
 * The order matters: shell, plates, then the golden rim along the shell's own lower curve. The two
 * inner plates reach down to about y -24, where the rim runs, and its stroke of 9 covers their
 * ends.
 */
const turtle = ball(['#c4f0c8', '#5fb98a', '#348763', '#174a38'], {
  skin: [
    shape('M-110 -6Q0 -50 110 -6V-110H-110Z', { fill: '#8a5f24' }),
    ...plates,
    shape('M-110 -6Q0 -50 110 -6', { stroke: '#f2d488', width: 9 }),
  ],
  face: smile({ y: 22 }),
});

/**
 * The ears are in behind, not in front as with the mouse, so the head overlaps them. The inner
 * disc follows the outer one in the same string and stays with it.
 */
const otter = ball(['#d9ab7c', '#9c6a40', '#6d4424', '#3a2110'], {
  behind: both(
    shape(circle(70, -66, 21), { fill: '#855632', stroke: '#3a2110', width: 5 }) +
      shape(circle(69, -64, 10), { fill: '#e2b48a' }),
  ),
  skin: [
    shape('M-84 40Q-74 6 -34 16Q0 -6 34 16Q74 6 84 40Q90 110 0 110Q-90 110 -84 40Z', { fill: '#fbead0' }),
  ],
  front: [
    shape('M-15 20Q0 12 15 20Q12 34 0 37Q-12 34 -15 20Z', { fill: '#3a2110' }),
    ...both(shape('M42 40L84 32M42 50L82 54', { stroke: '#8a6a4a', width: 4 })),
  ],
  face: smile({ y: 0, wide: 78, mouth: 'M-18 46Q-9 56 0 44Q9 56 18 46' }),
});

/**
 * Eleven entries, as many as on the pasture, and here too the position is the rank.
 */
export const pond = [tadpole, shrimp, snail, koi, bream, crab, frog, puffer, catfish, turtle, otter];
