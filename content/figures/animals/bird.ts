/*
 * Builds the rig of a chicken or duck, grown or young, from three colours. The bones, the wing and
 * the legs are the same for both; `kind` and `young` decide about tail, comb and beak in the draw
 * functions. The motions move bones by name and swap the part in the `head` slot, so names must
 * agree between bones, parts, view and motions. Slots are listed from back to front, with the wing
 * over the body and the head last.
 */
import { type Colour, darker } from '#content/figures/kit/colour';
import { type Part, Pen } from '#content/figures/kit/pen';
import type { Motion, Rig } from '#content/figures/kit/rig';
import { changes, keys, wave } from '#content/figures/kit/track';

/** A bird of the yard, seen from the side and looking to the left. */
export interface BirdLook {
  coat: Colour;
  wing: Colour;
  /**
   * Colours the legs as well.
   */
  beak: Colour;
  kind: 'chicken' | 'duck';
  /**
   * Leaves off the tail, and a chicken's comb and wattle, besides making the bird smaller.
   */
  young?: boolean;
}

const ink = '#4a2a2a';

export const bird = (look: BirdLook): Rig => {
  // The head of a young bird is enlarged by 1.25 against this, which brings it to 0.775 of the
  // grown one.
  const size = look.young ? 0.62 : 1;
  return {
    size: look.young ? [36, 38] : [62, 66],
    bones: {
      root: { x: 0, y: 0, scaleX: size, scaleY: size },
      body: { on: 'root', x: 2, y: 26 },
      legFar: { on: 'root', x: 5, y: 13 },
      legNear: { on: 'root', x: 0, y: 12 },
      wing: { on: 'body', x: 2, y: 6 },
      head: { on: 'body', x: -15, y: 12, ...(look.young && { scaleX: 1.25, scaleY: 1.25 }) },
    },
    parts: {
      shadow: new Pen().ellipse(0, 0, 46, 14, '#3a2030', { line: 0, shade: 0 }).part([-26, -10, 52, 20]),
      body: drawBody(look),
      wing: new Pen()
        .blob('-9,-6 8,-8 19,0 10,8 -4,8', look.wing)
        .line('M2 5Q8 5 13 1', darker(look.wing, 0.3), 1.4, 0.8)
        .part([-14, -14, 40, 28]),
      head: drawHead(look, false),
      blink: drawHead(look, true),
      leg: new Pen()
        .line('M0 -1L0 10M-6 12L0 10L4 12', darker(look.beak, 0.35), 4.6)
        .line('M0 -1L0 10M-6 12L0 10L4 12', look.beak, 2.6)
        .part([-10, -6, 20, 24]),
    },
    views: {
      side: {
        shadow: { bone: 'root', part: 'shadow', alpha: 0.22 },
        legFar: { bone: 'legFar', part: 'leg', tint: 0xd8c8c8 },
        legNear: { bone: 'legNear', part: 'leg' },
        body: { bone: 'body', part: 'body' },
        wing: { bone: 'wing', part: 'wing' },
        head: { bone: 'head', part: 'head' },
      },
    },
    motions: { idle: peck(), walk: strut() },
  };
};

const peck = (): Motion => {
  // The body tips to 22 at 1.35 and holds there until 2.1. Meanwhile the head strikes three times,
  // at 1.35, 1.65 and 1.95, and lifts halfway between. The wing flutters only after 2.7, when the
  // body is upright again. Each track returns to its first value at `seconds`, which closes the
  // loop.
  const seconds = 3.6;
  return {
    view: 'side',
    seconds,
    bones: {
      body: {
        angle: keys(0, 0, 1.1, 0, 1.35, 22, 2.1, 22, 2.4, 0, seconds, 0),
        scaleY: wave(seconds, 0.02, { times: 3, around: 1 }),
      },
      head: {
        angle: keys(
          0,
          0,
          0.4,
          -10,
          0.9,
          -10,
          1.1,
          0,
          1.35,
          34,
          1.5,
          16,
          1.65,
          36,
          1.8,
          16,
          1.95,
          36,
          2.4,
          0,
          3,
          8,
          seconds,
          0,
        ),
        x: keys(0, 0, 1.1, 0, 1.35, -4, 2.1, -4, 2.4, 0, seconds, 0),
        y: keys(0, 0, 1.1, 0, 1.35, -6, 1.5, -2, 1.65, -7, 1.8, -2, 1.95, -7, 2.4, 0, seconds, 0),
      },
      wing: { angle: keys(0, 0, 2.7, 0, 2.8, -26, 2.9, 4, 3, -22, 3.1, 0, seconds, 0) },
    },
    show: {
      head: changes(0, 'head', 0.6, 'blink', 0.72, 'head'),
    },
  };
};

const strut = (): Motion => {
  const t = 0.56;
  // Both legs take the same curves, half a cycle apart with 0 and 0.5. The lift trails the swing
  // by 0.25, so the foot is not highest at the end of its stroke.
  const leg = (late: number) => ({
    angle: wave(t, -30, { late }),
    y: wave(t, 1.6, { late: late + 0.25, around: 1 }),
  });
  // Body and head bob twice in a cycle, once for each step, while the body rocks from side to side
  // once.
  return {
    view: 'side',
    seconds: t,
    bones: {
      body: { y: wave(t, 1.2, { times: 2, late: 0.2 }), angle: wave(t, 3) },
      head: { x: wave(t, -2.8, { times: 2 }), angle: wave(t, 4, { times: 2, late: 0.1 }) },
      wing: { angle: wave(t, 5, { times: 2, late: 0.3 }) },
      legNear: leg(0),
      legFar: leg(0.5),
    },
  };
};

const drawBody = ({ coat, wing, kind, young }: BirdLook): Part => {
  const pen = new Pen();
  // Tails are drawn before the trunk, which covers where they begin. A chicken's has the wing's
  // colour, a duck's the coat's.
  if (!young && kind === 'chicken') pen.blob('16,-8 24,-24! 28,-18 34,-20! 33,-10 38,-8! 27,6', wing);
  if (!young && kind === 'duck') pen.blob('20,-4 32,-13! 30,2 22,8', coat);
  pen.blob('-20,-6 -10,-16 8,-13 25,-10 24,6 8,16 -10,14 -21,5', coat);
  return pen.part([-28, -32, 70, 54]);
};

const drawHead = ({ coat, beak, kind, young }: BirdLook, closed: boolean): Part => {
  const pen = new Pen();
  // Comb and wattle also lie beneath the head, so only what sticks out of it is seen.
  if (kind === 'chicken' && !young) {
    pen.blob('-7,-17 -8,-25 -3,-22 0,-28 4,-22 9,-24 7,-15', '#e2524a');
    pen.ellipse(-9, 4, 7, 10, '#e2524a');
  }
  pen.blob('-12,-8 -4,-18 8,-15 12,-2 9,10 -6,9 -13,1', coat, { shade: 0.8 });
  // This holds for young birds too: the beak is what tells a duckling's head from a chick's.
  if (kind === 'duck') pen.blob('-10,-5 -21,-3 -24,1 -16,4 -9,2', beak);
  else pen.blob('-11,-6! -20,-2! -11,2!', beak);
  if (closed) pen.line('M-6 -7Q-3 -4.6 0 -7', ink, 1.9);
  else {
    pen.ellipse(-3, -7, 5, 6.6, ink, { line: 0, shade: 0 });
    pen.ellipse(-3.8, -8.4, 2, 2.4, '#ffffff', { line: 0, shade: 0 });
  }
  pen.ellipse(2, -1, 6, 3.6, '#f58f86', { line: 0, shade: 0, alpha: 0.55 });
  // The open and the closed head share this frame, so a blink does not shift the bird.
  return pen.part([-30, -32, 50, 50]);
};
