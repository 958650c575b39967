/*
 * Builds the rig of a fish, catfish, shrimp, crab or turtle with rings of water around it. All
 * kinds share one skeleton with a body, a `tail` and a `fin`, and `drawSwimmer` decides what those
 * two are: a crab has its claws there. Both motions therefore fit each kind without knowing it.
 * They take the rings from `rings` and add their own movement, and only `float` lets a bubble
 * rise.
 */
import { type Colour, darker, lighter } from '#content/figures/kit/colour';
import { type Part, Pen, points } from '#content/figures/kit/pen';
import type { Motion, Rig } from '#content/figures/kit/rig';
import { changes, keys, keysBy, scaled, still, wave } from '#content/figures/kit/track';

/** A creature of the pond, looking to the left; the water hides its lower part. */
export interface SwimmerLook {
  skin: Colour;
  belly: Colour;
  /**
   * Also the colour of a turtle's shell and of a crab's claws.
   */
  fin: Colour;
  kind: 'fish' | 'catfish' | 'shrimp' | 'crab' | 'turtle';
  /**
   * Only the two fish shapes use them; they take the place of the scale marks.
   */
  spots?: Colour;
  young?: boolean;
}

const ink = '#4a2a2a';

export const swimmer = (look: SwimmerLook): Rig => {
  const size = look.young ? 0.62 : 1;
  // The crab's `tail` and `fin` sit at 20 and -20, at either end of its body, since they are
  // claws. The `drop` slot names no part, so it stays empty until a motion shows something in it.
  // Both rings use one part, and the tail lies behind the body with the fin in front.
  return {
    size: look.young ? [44, 30] : [74, 50],
    bones: {
      root: { x: 0, y: 0, scaleX: size, scaleY: size },
      body: { on: 'root', x: 0, y: 22 },
      tail: { on: 'body', x: look.kind === 'crab' ? 20 : 22, y: look.kind === 'turtle' ? -4 : 0 },
      fin: { on: 'body', x: look.kind === 'crab' ? -20 : -2, y: -6 },
      ring: { on: 'root', x: 0, y: 6 },
      ring2: { on: 'root', x: 4, y: 6 },
      drop: { on: 'root', x: -26, y: 30 },
    },
    parts: {
      ...drawSwimmer(look),
      ring: new Pen()
        .line('M-30 0a30 9 0 1 0 60 0a30 9 0 1 0 -60 0', '#ffffff', 2.2)
        .part([-34, -14, 68, 28]),
      bubble: new Pen()
        .ellipse(0, 0, 8, 8, '#e4f6fa', { line: 1.2, lineColour: '#8fc4d4', shade: 0 })
        .part([-8, -8, 16, 16]),
    },
    views: {
      side: {
        ring: { bone: 'ring', part: 'ring', alpha: 0.4 },
        ring2: { bone: 'ring2', part: 'ring', alpha: 0.4 },
        tail: { bone: 'tail', part: 'tail' },
        body: { bone: 'body', part: 'body' },
        fin: { bone: 'fin', part: 'fin' },
        drop: { bone: 'drop' },
      },
    },
    motions: { idle: float(), walk: swim() },
  };
};

/**
 * Two rings spread and fade in turn. The second runs half a cycle ahead: it starts at 1.1, reaches
 * 1.35 at half time and springs back to 0.5 within 0.001 seconds. Its alpha is 0 at that moment,
 * so the jump is not seen; moving one of these times without the other would show it. It ends at
 * 1.1 and alpha 0.35, just where it began. With 3 seconds the jump falls at 1.5.
 */
const rings = (seconds: number): Pick<Motion, 'bones' | 'slots'> => ({
  bones: {
    ring: { ...scaled(keysBy('out', 0, 0.5, seconds, 1.35)) },
    ring2: {
      ...scaled(keysBy('linear', 0, 1.1, seconds / 2, 1.35, seconds / 2 + 0.001, 0.5, seconds, 1.1)),
    },
  },
  slots: {
    ring: { alpha: keys(0, 0, seconds * 0.2, 0.55, seconds, 0) },
    ring2: { alpha: keys(0, 0.35, seconds / 2, 0, seconds * 0.7, 0.5, seconds, 0.35) },
  },
});

const float = (): Motion => {
  // The bubble is shown from 1.4 to 2.5, the same span in which `drop` climbs by 26. Its way back
  // to 0 happens at the loop's seam, while the slot is empty. Shift the times in both tracks
  // together.
  const seconds = 3;
  const water = rings(seconds);
  return {
    view: 'side',
    seconds,
    bones: {
      ...water.bones,
      body: { y: wave(seconds, 2.4), angle: wave(seconds, 3, { late: 0.2 }) },
      tail: {
        angle: wave(seconds, 12, { times: 2 }),
        scaleX: wave(seconds, 0.14, { times: 2, around: 0.9 }),
      },
      fin: { angle: wave(seconds, 16, { times: 3 }) },
      drop: { y: keysBy('linear', 0, 0, 1.4, 0, 2.5, 26, seconds, 26), x: wave(seconds, 2, { times: 3 }) },
    },
    show: {
      drop: changes(0, null, 1.4, 'bubble', 2.5, null),
    },
    slots: water.slots,
  };
};

const swim = (): Motion => {
  // Shorter than `float`, and the rings follow, as their times are worked out from the length
  // passed in. It must also be the `seconds` returned, or waves and loop would part.
  const t = 0.9;
  const water = rings(t);
  return {
    view: 'side',
    seconds: t,
    bones: {
      ...water.bones,
      body: { y: wave(t, 1.8, { late: 0.2 }), angle: wave(t, 4), x: wave(t, 1.4, { times: 2 }) },
      tail: { angle: wave(t, 22, { late: 0.2 }), scaleX: wave(t, 0.24, { times: 2, around: 0.82 }) },
      fin: { angle: wave(t, 24, { times: 2 }), scaleX: still(1) },
    },
    slots: water.slots,
  };
};

/**
 * White, pupil and glint are laid over each other in this order. `size` scales the ellipses but
 * not the offsets, which push pupil and glint to the left, where the creature looks.
 */
const eye = (pen: Pen, x: number, y: number, size = 1): void => {
  pen.ellipse(x, y, 6.4 * size, 7.6 * size, '#ffffff', { line: 1.2, lineColour: ink, shade: 0 });
  pen.ellipse(x - 0.8, y + 0.2, 4 * size, 5.4 * size, ink, { line: 0, shade: 0 });
  pen.ellipse(x - 1.6, y - 1.2, 1.7 * size, 2 * size, '#ffffff', { line: 0, shade: 0 });
};

const cheek = (pen: Pen, x: number, y: number): void => {
  pen.ellipse(x, y, 7, 4, '#f58f86', { line: 0, shade: 0, alpha: 0.55 });
};

/**
 * The three keys are spread into the rig's parts and must match the part names in its view.
 */
const drawSwimmer = (look: SwimmerLook): Record<'body' | 'tail' | 'fin', Part> => {
  // `fin` is the colour here, so the pen that draws the part of that name is called `paddle`.
  const { skin, belly, fin, spots } = look;
  const body = new Pen();
  const tail = new Pen();
  const paddle = new Pen();
  switch (look.kind) {
    case 'fish':
    case 'catfish': {
      const shape = points('-34,2 -26,-13 -6,-19 14,-13 27,-1 14,11 -8,15 -27,12');
      // The back fin comes first, so the body covers its base.
      body.blob('-8,-16 2,-29! 14,-20 16,-10', fin);
      body.blob(shape, skin);
      // The belly reaches down to y 23 and the body only to 15; what lies outside the shape is cut
      // off.
      body.inside(shape, () => {
        body.ellipse(-10, 15, 50, 16, belly, { line: 0, shade: 0 });
        for (const [x, y, width] of spots
          ? ([
              [2, -13, 17],
              [16, -4, 12],
              [-10, -16, 11],
            ] as const)
          : [])
          body.ellipse(x, y, width, width * 0.8, spots!, { line: 0, shade: 0.4 });
      });
      body.line('M-12 -9Q-7 0 -12 9', darker(skin, 0.3), 1.6, 0.8);
      // Spotted fish go without these marks.
      if (!spots) body.line('M0 -6q3 3 0 6M8 -5q3 3 0 6M16 -3q2 2 0 4', darker(skin, 0.3), 1.4, 0.6);
      if (look.kind === 'catfish') body.line('M-32 6Q-42 4 -44 -4M-31 9Q-42 12 -46 8', darker(skin, 0.4), 2);
      eye(body, -22, -4);
      cheek(body, -18, 5);
      body.line('M-32 6Q-29 8.4 -26 6.6', ink, 1.6);
      tail.blob('0,-3 14,-15! 12,-1 15,13! 0,4', fin);
      paddle.blob('-5,-2 8,0 12,9! -1,8', fin);
      break;
    }
    case 'shrimp':
      // The feelers start beneath the head, which is painted over their roots.
      body.line('M-26 -10Q-40 -26 -22 -34M-22 -11Q-26 -30 -8 -32', darker(skin, 0.35), 1.8);
      body.blob('-32,-4 -22,-15 -4,-17 14,-12 25,0 20,9 4,4 -12,7 -26,6', skin);
      body.line('M-8 -16Q-11 -4 -8 5M2 -16Q0 -6 3 3M12 -12Q9 -5 13 5', darker(skin, 0.3), 1.6, 0.8);
      eye(body, -23, -6, 0.9);
      cheek(body, -17, 1);
      tail.blob('-4,0 6,2 14,-6! 15,6 10,15! -1,9', fin);
      // The shrimp's legs are its `fin`, so they swing in front of the body. Dark strokes of 3.4
      // under coloured ones of 1.6 leave an edge of 0.9 on either side.
      paddle
        .line('M-10 6L-14 15M-2 5L-4 15M6 5L7 14', darker(skin, 0.35), 3.4)
        .line('M-10 6L-14 15M-2 5L-4 15M6 5L7 14', fin, 1.6);
      break;
    case 'crab':
      // These legs belong to the body and move only with it.
      body.line('M-18 6L-29 12M-16 10L-25 18M18 6L29 12M16 10L25 18', darker(skin, 0.42), 5.4);
      body.line('M-18 6L-29 12M-16 10L-25 18M18 6L29 12M16 10L25 18', skin, 3.2);
      body.blob('-22,0 -12,-13 10,-13 22,0 13,13 -13,13', skin);
      // The stalks end at y -19, and the eyes, centred at -21, cover their tips.
      body.line('M-9 -12L-10 -19M7 -12L8 -19', darker(skin, 0.42), 3.4);
      eye(body, -10, -21, 0.95);
      eye(body, 8, -21, 0.95);
      cheek(body, -13, 1);
      cheek(body, 11, 1);
      body.line('M-6 1Q-1 5.6 4 1', ink, 1.7);
      // The right claw; the left one goes into `paddle`. Each arm begins at 0,0, so the claw turns
      // about its shoulder.
      tail.bar([0, 0], [7, -8], 6, skin);
      tail.blob('4,-10 6,-23 13,-18! 19,-22 20,-10 11,-5', fin);
      paddle.bar([0, 0], [-7, -2], 6, skin);
      paddle.blob('-4,-4 -6,-17 -13,-12! -19,-16 -20,-4 -11,1', fin);
      break;
    case 'turtle': {
      const shell = points('-20,4 -15,-13 2,-21 20,-13 27,4 4,8');
      // Neck and head go under the shell, which is painted next.
      body.blob('-18,2 -27,-2 -38,-9 -40,-19 -31,-24 -22,-18 -20,-8', skin, { shade: 0.7 });
      body.blob(shell, fin);
      body.inside(
        shell,
        () =>
          void body.line(
            'M-8 -18L-4 -8L10 -8L14 -18M-4 -8L-9 6M10 -8L14 6M-4 -8L-18 -6M10 -8L25 -6',
            darker(fin, 0.3),
            1.8,
            0.8,
          ),
      );
      // Laid over the lower rim of the shell after its pattern, so it hides the ends of both.
      body.blob('-22,3 4,5 29,3 26,10 4,13 -18,10', belly);
      eye(body, -32, -15, 0.85);
      cheek(body, -29, -9);
      body.line('M-39 -11Q-37 -9 -34 -9.6', ink, 1.5);
      tail.blob('0,2 9,5! 0,9', skin);
      // The flipper takes the skin's colour, because `fin` went to the shell.
      paddle.blob('-9,2 2,3 -3,11 -15,15! -17,8', skin);
      break;
    }
  }
  // One set of frames for all kinds. The body's starts at x -50 and y -40, as the catfish's
  // whiskers reach to -46 and the shrimp's feelers up to -34.
  return {
    body: body.part([-50, -40, 86, 66]),
    tail: tail.part([-10, -28, 34, 48]),
    fin: paddle.part([-26, -22, 44, 46]),
  };
};

/**
 * Kept beside the drawing but used by the list of animals, for the skin and fins of the young.
 */
export const pale = (colour: Colour): Colour => lighter(colour, 0.35);
