/*
 * Builds looping motions for work on the land, each as a fresh set of tracks for the view asked
 * for. The tracks list times and values in turn, and a keyed body track ends at `seconds` on the
 * value it had at 0, so the loop restarts without a jerk. Keyed angles are multiplied by `ahead`,
 * and `leading` picks the arm that works a tool, so one set of numbers serves both views. Faces
 * are set only from the front, since the back view has no slot for one.
 */
import type { Motion } from '#content/figures/kit/rig';
import { changes, keys, keysBy, still, wave } from '#content/figures/kit/track';
import { ahead, inLeadingHand, leading, type View } from './basics';

/** Brings a long tool down on the ground ahead, as with a hoe. */
export const dig = (view: View, tool: string): Motion => {
  // The lift takes 0.3 and the blow only 0.2: the arm drops from `way * 128` to `way * 34` while
  // the pelvis sinks from 1.4 to -2.4. The hair turns at 0.36 and 0.58, just after the body, so
  // that it trails. To retime the blow, move the 0.5 keys together, and the later hair and face
  // changes with them.
  const seconds = 0.8;
  const way = ahead[view];
  const lead = leading[view];
  return {
    view,
    seconds,
    bones: {
      pelvis: { y: keys(0, 0, 0.3, 1.4, 0.5, -2.4, seconds, 0) },
      body: { angle: keys(0, -way * 4, 0.3, way * 5, 0.5, -way * 13, seconds, -way * 4) },
      head: { angle: keys(0, 0, 0.3, -way * 4, 0.5, way * 7, seconds, 0) },
      hair: { angle: keys(0, 0, 0.36, way * 8, 0.58, -way * 8, seconds, 0) },
      [lead.arm]: { angle: keys(0, way * 44, 0.3, way * 128, 0.5, way * 34, seconds, way * 44) },
      [lead.other]: { angle: keys(0, way * 52, 0.3, way * 80, 0.5, way * 40, seconds, way * 52) },
      [lead.hand]: { angle: still(way * 22) },
    },
    show: {
      ...inLeadingHand(view, tool),
      ...(view === 'f' && {
        face: changes(0, 'effort', 0.55, 'happy'),
      }),
    },
  };
};

/** Reaches up and plucks. */
export const pick = (view: View, tool: string): Motion => {
  // Pelvis and both arms are highest at 0.35 and the pull down ends at 0.6; the face brightens
  // between the two, at 0.45.
  const seconds = 1;
  const way = ahead[view];
  const lead = leading[view];
  return {
    view,
    seconds,
    bones: {
      pelvis: { y: keys(0, 0, 0.35, 2.6, 0.6, -1, seconds, 0) },
      body: { angle: keys(0, -way * 2, 0.35, way * 3, 0.6, -way * 4, seconds, -way * 2) },
      head: { angle: keys(0, 0, 0.35, way * 7, 0.7, 0, seconds, 0) },
      hair: { angle: keys(0, 0, 0.4, -way * 6, 0.7, way * 5, seconds, 0) },
      [lead.arm]: { angle: keys(0, way * 112, 0.35, way * 156, 0.6, way * 122, seconds, way * 112) },
      [lead.other]: { angle: keys(0, way * 40, 0.35, way * 62, 0.6, way * 44, seconds, way * 40) },
    },
    show: {
      ...inLeadingHand(view, tool),
      ...(view === 'f' && {
        face: changes(0, 'calm', 0.45, 'happy'),
      }),
    },
  };
};

/** Scoops with a net. */
export const scoop = (view: View): Motion => {
  // From 0.45 to 0.85 the arm lifts from `way * 30` to `way * 104` while the hand turns back from
  // `way * 26` to `-way * 6`, which takes some of the swing out of the net.
  const seconds = 1.3;
  const way = ahead[view];
  const lead = leading[view];
  return {
    view,
    seconds,
    bones: {
      pelvis: { y: keys(0, 0, 0.45, -2.4, 0.85, 1, seconds, 0) },
      body: { angle: keys(0, -way * 4, 0.45, -way * 13, 0.85, way * 4, seconds, -way * 4) },
      head: { angle: keys(0, 0, 0.45, way * 6, 0.85, -way * 4, seconds, 0) },
      hair: { angle: wave(seconds, 6, { late: 0.4 }) },
      [lead.arm]: { angle: keys(0, way * 60, 0.45, way * 30, 0.85, way * 104, seconds, way * 60) },
      [lead.other]: { angle: keys(0, way * 44, 0.45, way * 38, 0.85, way * 66, seconds, way * 44) },
      [lead.hand]: { angle: keys(0, way * 10, 0.45, way * 26, 0.85, -way * 6, seconds, way * 10) },
    },
    show: {
      ...inLeadingHand(view, 'net'),
      ...(view === 'f' && {
        face: changes(0, 'calm', 0.7, 'happy'),
      }),
    },
  };
};

/** Strews feed from a bucket. */
export const feed = (view: View): Motion => {
  // The chips appear at 0.55, just before the throwing arm peaks at 0.6, and are gone at 1.05.
  // Their `air` bone does not return to its start, so its jump from 4 back up to 52 must fall
  // while that slot is empty.
  const seconds = 1.2;
  const way = ahead[view];
  return {
    view,
    seconds,
    bones: {
      body: { angle: wave(seconds, 3, { around: -way * 4 }) },
      head: { angle: wave(seconds, 3, { late: 0.15 }), y: wave(seconds, 0.8, { times: 2 }) },
      hair: { angle: wave(seconds, 4, { late: 0.3 }) },
      armNear: { angle: still(way * 10) },
      armFar: { angle: keys(0, way * 20, 0.35, way * 20, 0.6, way * 92, 0.85, way * 80, seconds, way * 20) },
      air: {
        x: keys(0, way * 30, 0.55, way * 30, 1, way * 42, seconds, way * 44),
        y: keysBy('in', 0, 52, 0.55, 52, 1, 10, seconds, 4),
      },
    },
    show: {
      toolNear: 'bucket',
      air: changes(0, null, 0.55, 'chips', 1.05, null),
      ...(view === 'f' && { face: changes(0, 'happy') }),
    },
  };
};
