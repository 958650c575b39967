/*
 * Builds looping motions for kitchen and bar work, each as tracks for bones plus what the slots
 * show over time. Key lists alternate time and value. Within a motion the tracks share one length,
 * so a change of timing has to reach bones, slots and faces alike. Things in the air jump back to
 * their start when the loop repeats, and several motions hide them at that moment. Some motions
 * take a view, others exist only from the front.
 */
import type { Motion } from '#content/figures/kit/rig';
import { changes, keys, keysBy, scaled, still, wave } from '#content/figures/kit/track';
import { ahead, but, idle, type View } from './basics';

/** Stands and waits, a tool in the lowered hand. */
export const waitWith = (view: View, tool: string): Motion =>
  but(
    idle(view, 2.8),
    {
      armNear: { angle: wave(2.8, 3, { around: ahead[view] * 12 }) },
      handNear: { angle: still(ahead[view] * 24) },
    },
    { toolNear: tool },
  );

/** Stirs and tosses with the tool in the near hand. */
export const cook = (view: View, tool: string): Motion => {
  // One stir lasts 0.9 seconds and the loop holds two, so that the second toss can differ: the
  // chips rise from 40 to 66 in the first and to 70 in the second. They are hidden from 0.72 to
  // 0.9, while their angle runs from 200 back to 0, and again from 1.62 to the end.
  const t = 0.9;
  // Turns the pose for the view: the arm is held around -52 degrees in front views and 52 in back
  // views, with the body leaning the opposite way by 4.
  const way = ahead[view];
  // The face is added only in front views; spreading false adds nothing.
  return {
    view,
    seconds: t * 2,
    bones: {
      pelvis: { y: wave(t * 2, 0.9, { times: 4 }) },
      body: { angle: wave(t * 2, 2, { times: 2, around: -way * 4 }) },
      torso: { scaleY: wave(t * 2, 0.02, { times: 4, around: 1 }) },
      head: {
        angle: wave(t * 2, 2.4, { times: 2, late: 0.15, around: way * 2 }),
        y: wave(t * 2, 0.8, { times: 4, late: 0.2 }),
      },
      hair: { angle: wave(t * 2, 4, { times: 2, late: 0.3 }) },
      armNear: {
        angle: wave(t * 2, 15, { times: 2, around: way * 52 }),
        y: wave(t * 2, 1.4, { times: 2, late: 0.25 }),
      },
      handNear: { angle: wave(t * 2, 22, { times: 2, late: 0.2, around: way * 8 }) },
      armFar: { angle: wave(t * 2, 4, { times: 2, late: 0.4, around: way * 34 }) },
      air: {
        x: still(way * 27),
        y: keysBy('out', 0, 40, 0.36, 66, 0.72, 40, 0.9, 40, 1.26, 70, 1.62, 40),
        angle: keysBy('linear', 0, 0, 0.72, 200, 0.9, 0, 1.62, 240),
      },
    },
    show: {
      toolNear: tool,
      air: changes(0, 'chips', 0.72, null, 0.9, 'chips', 1.62, null),
      ...(view === 'f' && {
        face: changes(0, 'calm', 0.95, 'happy', 1.65, 'calm'),
      }),
    },
  };
};

/** Chops on the board ahead. */
export const chop = (): Motion => {
  // Four chops of 0.3 seconds each. The arm slides from -4 to 2 over the first three, as if along
  // the food, and returns during the fourth, so a new length needs the key at 0.9 to move as well.
  const seconds = 1.2;
  return {
    view: 'f',
    seconds,
    bones: {
      body: { angle: wave(seconds, 1, { times: 4, around: 5 }) },
      head: { angle: wave(seconds, 1.6, { around: 2 }), y: wave(seconds, 0.6, { times: 4 }) },
      hair: { angle: wave(seconds, 2.4, { times: 2, late: 0.3 }) },
      armNear: {
        angle: wave(seconds, -15, { times: 4, around: -58 }),
        x: keysBy('linear', 0, -4, 0.9, 2, seconds, -4),
      },
      handNear: { angle: wave(seconds, -10, { times: 4, around: 34 }) },
      armFar: { angle: wave(seconds, 2, { times: 2, around: -18 }) },
      air: {
        x: wave(seconds, 4, { times: 2, around: -20 }),
        y: wave(seconds, 3.4, { times: 4, around: 36 }),
        angle: wave(seconds, 20, { times: 2 }),
      },
    },
    show: {
      toolNear: 'cleaver',
      air: 'chips',
      face: changes(0, 'happy', 0.8, 'calm'),
    },
  };
};

/** Scrubs and rinses in the basin ahead. */
export const wash = (foam: string): Motion => {
  // The time of one scrub, in which the arms swing against each other around -52 and -24 degrees.
  const t = 0.7;
  // Two scrubs make up the loop, which is also the life of the two bubbles.
  const seconds = t * 2;
  // Both bubbles rise, grow and drift in opposite directions. Their alpha is 0 at the start and
  // the end, so the jump from height 78 back to 38, or from 66 to 34, is not seen. The second one
  // is smaller and fades in later, at 0.5 instead of 0.3, which keeps them from looking like a
  // pair.
  return {
    view: 'f',
    seconds,
    bones: {
      pelvis: { y: wave(seconds, 0.7, { times: 4 }) },
      body: { angle: wave(seconds, 3, { times: 2, around: 6 }) },
      head: { angle: wave(seconds, 2.4, { times: 2, late: 0.15, around: 1 }) },
      hair: { angle: wave(seconds, 4, { times: 2, late: 0.3 }) },
      armNear: { angle: wave(seconds, 15, { times: 2, around: -52 }) },
      armFar: { angle: wave(seconds, -15, { times: 2, around: -24 }) },
      air: {
        x: keysBy('linear', 0, -24, seconds, -34),
        y: keysBy('linear', 0, 38, seconds, 78),
        ...scaled(keys(0, 0.5, seconds, 1.1)),
      },
      air2: {
        x: keysBy('linear', 0, -32, seconds, -22),
        y: keysBy('linear', 0, 34, seconds, 66),
        ...scaled(keys(0, 0.4, seconds, 0.8)),
      },
    },
    show: { air: foam, air2: foam, face: changes(0, 'happy', 0.9, 'calm') },
    slots: {
      air: { alpha: keys(0, 0, 0.3, 1, 1, 0.8, seconds, 0) },
      air2: { alpha: keys(0, 0, 0.5, 1, 1.1, 0.8, seconds, 0) },
    },
  };
};

/** Shakes a drink beside the ear. */
export const shake = (view: View): Motion => {
  // With eight swings in the loop, one shake takes 0.2 seconds; the body sways at half that pace
  // and the head at a quarter.
  const seconds = 1.6;
  // The raised arm swings between 112 and 136 degrees in both views. Only the far arm is turned
  // for the view.
  return {
    view,
    seconds,
    bones: {
      pelvis: { y: wave(seconds, 1, { times: 8 }) },
      body: { angle: wave(seconds, 2, { times: 4, around: 2 }) },
      head: { angle: wave(seconds, 3, { times: 2, late: 0.2, around: 2 }) },
      hair: { angle: wave(seconds, 4, { times: 4, late: 0.3 }) },
      armNear: { angle: wave(seconds, 12, { times: 8, around: 124 }) },
      handNear: { angle: still(40) },
      armFar: { angle: wave(seconds, 3, { times: 2, around: ahead[view] * 20 }) },
    },
    show: { toolNear: 'shaker', ...(view === 'f' && { face: changes(0, 'happy') }) },
  };
};

/** Pours tea from on high, then offers the cup. */
export const pourTea = (): Motion => {
  // The pot is lifted by 0.5, pours until 1 and is down again at 1.6, while the cup is offered
  // from 1.7 to 2.1.
  const seconds = 2.4;
  // Each hand turns against its arm to keep what it holds level: -112 and 112 cancel, as do -80
  // and 80 for the cup. Pouring breaks this on purpose, since a hand at 78 leaves a tilt of -34
  // degrees from 0.62 to 1. The stream shows from 0.64 to 1, inside that span, so these times
  // belong together. The far arm moves to the slot over the body, and its usual slot is emptied so
  // that it does not appear twice.
  return {
    view: 'f',
    seconds,
    bones: {
      pelvis: { y: keys(0, 0, 0.7, 1, 1.4, -0.6, seconds, 0) },
      body: { angle: keys(0, 0, 0.6, -3, 1.3, 3, 1.9, 4, seconds, 0) },
      head: { angle: keys(0, 0, 0.6, 4, 1.4, 2, 1.8, -4, seconds, 0), y: wave(seconds, 0.8, { times: 2 }) },
      hair: { angle: wave(seconds, 3, { late: 0.3 }) },
      armFar: { angle: keys(0, -40, 0.5, -112, 1.1, -112, 1.6, -40, seconds, -40) },
      // The pot stays upright until it pours.
      handFar: {
        angle: keys(0, 40, 0.5, 112, 0.62, 78, 1, 78, 1.1, 112, 1.6, 40, seconds, 40),
        scaleX: still(-1),
      },
      armNear: { angle: keys(0, -58, 1.2, -58, 1.7, -80, 2.1, -80, seconds, -58), x: still(-6) },
      handNear: { angle: keys(0, 58, 1.2, 58, 1.7, 80, 2.1, 80, seconds, 58) },
      air: { x: still(-13), y: still(57) },
    },
    show: {
      armFar: null,
      armFarOver: 'armF',
      toolFar: 'teapot',
      toolNear: 'cup',
      air: changes(0, null, 0.64, 'stream', 1, null),
      face: changes(0, 'calm', 1.4, 'happy', 2.2, 'calm'),
    },
  };
};

/** Swirls a flask and looks through it. */
export const experiment = (): Motion => {
  // The flask is raised by 0.7, swirled until 1.7 and lowered by 2.4; the rest is a pause before
  // the loop repeats.
  const seconds = 2.8;
  // The swirl comes from the hand alone: against an arm held at -74 degrees, its 64, 92, 58, 90
  // and 62 tilt the flask by -10, 18, -16, 16 and -12. The bubbles stay invisible for the first
  // second, are full at 1.5 and fade out by the end, which hides their return from height 104 to
  // 74.
  return {
    view: 'f',
    seconds,
    bones: {
      body: { angle: wave(seconds, 1.6, { around: 2 }) },
      head: { angle: keys(0, 3, 0.9, -5, 1.8, -5, 2.2, 3, seconds, 3), y: wave(seconds, 0.8, { times: 2 }) },
      hair: { angle: wave(seconds, 2, { late: 0.3 }) },
      armFar: {
        angle: keys(0, -20, 0.7, -74, 1.9, -74, 2.4, -20, seconds, -20),
        x: wave(seconds, 1.4, { times: 4 }),
      },
      handFar: { angle: keys(0, 20, 0.7, 64, 0.95, 92, 1.2, 58, 1.45, 90, 1.7, 62, 2.4, 20, seconds, 20) },
      armNear: { angle: wave(seconds, 3, { times: 2, around: 6 }) },
      gripNear: { angle: still(-20) },
      air: {
        x: keys(0, -34, seconds, -28),
        y: keysBy('linear', 0, 74, seconds, 104),
        ...scaled(still(0.7)),
      },
    },
    show: {
      armFar: null,
      armFarOver: 'armF',
      toolFar: 'flask',
      armNear: 'bentF',
      gripNear: 'notepad',
      air: 'bubbles',
      face: changes(0, 'calm', 1, 'effort', 1.8, 'happy', 2.5, 'calm'),
    },
    slots: { air: { alpha: keys(0, 0, 1, 0, 1.5, 1, 2.3, 0.8, seconds, 0) } },
  };
};
