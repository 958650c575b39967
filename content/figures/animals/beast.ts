/*
 * Builds the rig of a pig, cow or sheep from its colours: bones, drawn parts, one side view and
 * two motions. Skeleton and motions are the same for all three; `kind` changes only what the draw
 * functions paint. Parts are drawn with y growing downwards around the joint they hang from, while
 * bones count y upwards from the ground: a near leg hangs at 22 and its hoof ends 23 below. The
 * slots of the view go from back to front, so legs and tail come before the body, which covers
 * their upper ends.
 */
import { type Colour, darker, lighter } from '#content/figures/kit/colour';
import { type Part, Pen, points } from '#content/figures/kit/pen';
import type { Motion, Rig } from '#content/figures/kit/rig';
import { changes, keys, wave } from '#content/figures/kit/track';

/** An animal on four legs, seen from the side and looking to the left. */
export interface BeastLook {
  coat: Colour;
  /** Patches, wool shadows, the inside of ears. */
  second: Colour;
  /**
   * On a sheep this also colours the face, the ears and the legs, as its coat is only the wool.
   */
  muzzle: Colour;
  hoof: Colour;
  kind: 'pig' | 'cow' | 'sheep';
  /**
   * Makes the animal smaller with a larger head, and leaves a cow without horns.
   */
  young?: boolean;
}

const ink = '#4a2a2a';
/**
 * The outline of pig and cow. It is both painted and used to cut off the cow's patches, so the two
 * stay in step.
 */
const trunk = points('-33,0 -27,-19 0,-24 26,-20 35,-2 29,15 2,20 -26,16');

/**
 * The helpers below are constants too, so this may be called only once the module has loaded.
 */
export const beast = (look: BeastLook): Rig => {
  // The rig's `size` is not derived from this and has to be changed along with it: 0.6 of the
  // width 90 is the 54 given for a young one.
  const size = look.young ? 0.6 : 1;
  // Works on top of the root's scale: 0.6 × 1.25 leaves a young head at 0.75 of the grown one, on
  // a body at 0.6.
  const headSize = look.young ? 1.25 : 1;
  return {
    size: look.young ? [54, 48] : [90, 84],
    bones: {
      root: { x: 0, y: 0, scaleX: size, scaleY: size },
      body: { on: 'root', x: 3, y: 36 },
      tail: { on: 'body', x: 32, y: 8 },
      legFrontFar: { on: 'root', x: -14, y: 24 },
      legFrontNear: { on: 'root', x: -20, y: 22 },
      legBackFar: { on: 'root', x: 26, y: 24 },
      legBackNear: { on: 'root', x: 20, y: 22 },
      head: { on: 'body', x: -26, y: 10, scaleX: headSize, scaleY: headSize },
      ear: { on: 'head', x: 8, y: 14 },
    },
    parts: {
      shadow: new Pen().ellipse(0, 0, 74, 20, '#3a2030', { line: 0, shade: 0 }).part([-40, -12, 80, 24]),
      body: drawBody(look),
      head: drawHead(look, false),
      blink: drawHead(look, true),
      ear: drawEar(look),
      tail: drawTail(look),
      leg: drawLeg(look),
    },
    views: {
      side: {
        shadow: { bone: 'root', part: 'shadow', alpha: 0.22 },
        legFrontFar: { bone: 'legFrontFar', part: 'leg', tint: 0xd8c8c8 },
        legBackFar: { bone: 'legBackFar', part: 'leg', tint: 0xd8c8c8 },
        tail: { bone: 'tail', part: 'tail' },
        legBackNear: { bone: 'legBackNear', part: 'leg' },
        legFrontNear: { bone: 'legFrontNear', part: 'leg' },
        body: { bone: 'body', part: 'body' },
        head: { bone: 'head', part: 'head' },
        ear: { bone: 'ear', part: 'ear' },
      },
    },
    motions: { idle: graze(), walk: trot() },
  };
};

/** Looks about, then bends down to eat. */
const graze = (): Motion => {
  // The tracks are lists of time and value that begin and end on the same value, so the loop shows
  // no jump. Head angle and height share their times: down at 1.7, two more bites at 2.3 and 2.9,
  // up again by 3.4. The eyes close for a blink at 0.7 and stay shut from 1.8 to 3, while it eats.
  const seconds = 4.4;
  return {
    view: 'side',
    seconds,
    bones: {
      body: { scaleY: wave(seconds, 0.018, { times: 2, around: 1 }) },
      head: {
        angle: keys(0, 0, 1.2, -3, 1.7, 24, 2, 20, 2.3, 25, 2.6, 20, 2.9, 25, 3.4, 0, seconds, 0),
        y: keys(0, 0, 1.3, 0, 1.7, -9, 2, -7, 2.3, -9, 2.6, -7, 2.9, -9, 3.4, 0, seconds, 0),
      },
      ear: {
        angle: keys(0, 0, 0.5, 0, 0.6, -20, 0.72, 0, 0.84, -14, 1, 0, 3.7, 0, 3.82, -18, 4, 0, seconds, 0),
      },
      tail: {
        angle: keys(0, 0, 0.9, 0, 1.1, 26, 1.35, -10, 1.6, 20, 1.9, 0, 3.2, 0, 3.4, 24, 3.7, 0, seconds, 0),
      },
    },
    show: {
      head: changes(0, 'head', 0.7, 'blink', 0.84, 'head', 1.8, 'blink', 3, 'head'),
    },
  };
};

const trot = (): Motion => {
  const t = 0.8;
  // The lift follows the swing by 0.25, so a leg that swings at 0.5 lifts at 0.75. Diagonal legs
  // go nearly together: near front and far back at 0 and 0.05, the other two at 0.5 and 0.55.
  const leg = (late: number) => ({
    angle: wave(t, -22, { late }),
    y: wave(t, 1.6, { late: late + 0.25, around: 1 }),
  });
  return {
    view: 'side',
    seconds: t,
    bones: {
      body: { y: wave(t, 1.3, { times: 2, late: 0.2 }), angle: wave(t, 1.2) },
      head: { angle: wave(t, 3, { times: 2, late: 0.3 }), y: wave(t, 1, { times: 2, late: 0.35 }) },
      ear: { angle: wave(t, 9, { times: 2, late: 0.4 }) },
      tail: { angle: wave(t, 14, { late: 0.3 }) },
      legFrontNear: leg(0),
      legBackFar: leg(0.05),
      legFrontFar: leg(0.5),
      legBackNear: leg(0.55),
    },
  };
};

const drawBody = ({ kind, coat, second }: BeastLook): Part => {
  const pen = new Pen();
  if (kind === 'sheep') {
    const curls: [number, number, number][] = [
      [-30, -6, 22],
      [-22, -18, 24],
      [-5, -25, 26],
      [14, -24, 26],
      [30, -14, 24],
      [35, 2, 22],
      [25, 14, 22],
      [8, 18, 24],
      [-11, 17, 23],
      [-27, 8, 21],
    ];
    for (const [x, y, width] of curls) pen.ellipse(x, y, width, width, coat, { shade: 0.6 });
    // Has no line of its own and hides the inner halves of the curls, so that their outlines
    // remain only around the rim.
    pen.ellipse(1, -3, 66, 42, coat, { line: 0, shade: 0.7 });
    pen.line('M-14 -8q5 -6 10 0M6 -12q5 -6 10 0M-4 4q5 -6 10 0M16 2q5 -6 10 0', second, 1.8, 0.8);
  } else {
    pen.blob(trunk, coat);
    if (kind === 'cow') {
      // The patches run past the trunk, one as far as x 40 where the trunk ends at 35, and are cut
      // off at its outline.
      pen.inside(trunk, () => {
        pen.blob('-12,-28 4,-27 7,-14 -2,-7 -14,-11', second, { line: 0, shade: 0.6 });
        pen.blob('20,-24 40,-18 38,2 25,4 17,-8', second, { line: 0, shade: 0.6 });
        pen.blob('-24,6 -12,4 -10,16 -24,20', second, { line: 0, shade: 0.6 });
      });
      // Painted after the cut has ended, because it hangs below the belly.
      pen.ellipse(16, 18, 14, 9, '#f5b5ab', { line: 1.4 });
    } else pen.line('M-8 -19Q4 -22 14 -19', lighter(coat, 0.6), 3, 0.6);
  }
  // Left, top, width and height, wide enough for each kind: the sheep's curls reach from x -41 to
  // 46 and from y -38 to 30.
  return pen.part([-50, -42, 100, 76]);
};

const drawHead = ({ kind, coat, second, muzzle, young }: BeastLook, closed: boolean): Part => {
  const pen = new Pen();
  const face = kind === 'sheep' ? muzzle : coat;
  // Horns come before the face, which then covers their roots.
  if (kind === 'cow' && !young) {
    pen.blob('-8,-16 -13,-25 -17,-27! -16,-18 -11,-11', '#f3e0bd');
    pen.blob('8,-17 12,-26 15,-28! 15,-18 11,-12', '#f3e0bd');
  }
  pen.ellipse(-2, -3, 36, 33, face, { shade: 0.8 });
  if (kind === 'cow') pen.blob('2,-19 13,-14 16,-2 6,-3', second, { line: 0, shade: 0.5 });
  if (kind === 'sheep')
    for (const [x, y, width] of [
      [-8, -17, 13],
      [1, -20, 15],
      [10, -16, 13],
    ] as const)
      pen.ellipse(x, y, width, width * 0.86, coat);
  // A sheep's face already has the muzzle colour, so its snout needs a lighter one to stand out.
  if (kind === 'sheep') pen.ellipse(-12, 5, 12, 8, lighter(muzzle, 0.4), { line: 0, shade: 0 });
  else pen.ellipse(-12, 5, kind === 'cow' ? 25 : 19, kind === 'cow' ? 16 : 14, muzzle, { shade: 0.5 });
  const nostrils = kind === 'sheep' ? [-14.4, -9.6] : [-16, -9];
  for (const x of nostrils) pen.ellipse(x, 4, 2.2, 3, darker(muzzle, 0.5), { line: 0, shade: 0 });
  if (kind !== 'pig') pen.line('M-15 8.6Q-12 10.8 -9 8.6', darker(muzzle, 0.55), 1.3);
  for (const x of [-11, 4]) {
    // Only the eyes differ between `head` and `blink`. Both are drawn around the same origin and
    // in the same frame, so swapping them moves nothing else.
    if (closed) pen.line(`M${x - 3} -6Q${x} -3.4 ${x + 3} -6`, ink, 1.9);
    else {
      pen.ellipse(x, -6, 5.6, 7.6, ink, { line: 0, shade: 0 });
      pen.ellipse(x - 0.9, -7.6, 2.2, 2.6, '#ffffff', { line: 0, shade: 0 });
    }
  }
  pen.ellipse(8, 2, 7, 4, '#f58f86', { line: 0, shade: 0, alpha: 0.5 });
  return pen.part([-30, -34, 56, 56]);
};

const drawEar = ({ kind, coat, second, muzzle }: BeastLook): Part => {
  const pen = new Pen();
  if (kind === 'pig') {
    pen.blob('-4,3 -1,-11! 9,-5 8,5', coat);
    pen.blob('0,1 1,-6! 6,-2', second, { line: 0, shade: 0 });
  } else {
    // The wool colour would make a sheep's ear vanish against its tufts, so it follows the face.
    const colour = kind === 'sheep' ? muzzle : coat;
    pen.blob('-2,-2 8,-6 17,-2! 10,5 0,4', colour);
    pen.blob('3,-1 9,-3 12,-1 8,2', kind === 'sheep' ? darker(muzzle, 0.2) : '#f5b5ab', {
      line: 0,
      shade: 0,
    });
  }
  return pen.part([-10, -16, 32, 28]);
};

const drawTail = ({ kind, coat, second }: BeastLook): Part => {
  const pen = new Pen();
  if (kind === 'pig') {
    // The same path twice, dark and wide and then narrower in the coat's colour, leaves an
    // outline: (5.2 - 2.8) / 2 is 1.2 on either side. Change both paths together.
    pen.line('M0 0C8 -2 12 -10 6 -11C1 -11 3 -2 13 -5', darker(coat, 0.42), 5.2);
    pen.line('M0 0C8 -2 12 -10 6 -11C1 -11 3 -2 13 -5', coat, 2.8);
  } else if (kind === 'cow') {
    pen.line('M0 0Q10 4 9 20', darker(coat, 0.42), 5);
    pen.line('M0 0Q10 4 9 20', coat, 2.8);
    pen.blob('7,18 12,19 13,29! 6,28!', second);
  } else pen.ellipse(5, 2, 15, 13, coat);
  return pen.part([-8, -18, 30, 52]);
};

const drawLeg = ({ kind, coat, muzzle, hoof }: BeastLook): Part => {
  const pen = new Pen();
  // One drawing serves all four legs; the view tints the far pair darker. The bar starts 2 above
  // the joint, so its top stays behind the body as the leg swings.
  pen.bar([0, -2], [0, 16], 11, kind === 'sheep' ? muzzle : coat, { shade: 0.7 });
  pen.blob('-6,16! 6,16! 6.4,22 0,23 -6.8,22', hoof);
  return pen.part([-12, -12, 24, 40]);
};
