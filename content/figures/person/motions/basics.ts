import type { Motion } from '#content/figures/kit/rig';
import { changes, keys, still, wave } from '#content/figures/kit/track';

/** A person seen from the front looks and walks to the lower left, seen from behind to the upper right. */
export type View = 'f' | 'b';

/** Swinging an arm or a leg ahead: towards the left of the picture in front views, towards the right in back views. */
export const ahead = { f: -1, b: 1 } as const;

/** The arm on the side towards which the person looks: it reaches up without hiding the face. */
export const leading = {
  f: { arm: 'armFar', hand: 'handFar', tool: 'toolFar', other: 'armNear' },
  b: { arm: 'armNear', hand: 'handNear', tool: 'toolNear', other: 'armFar' },
} as const;

const legLength = 27;

export const blinkAt = (at: number) => changes(0, 'calm', at, 'blink', at + 0.13, 'calm');

/** Breathing, with a glance around and a blink. */
export const idle = (view: View, seconds = 2.4): Motion => ({
  view,
  seconds,
  bones: {
    torso: { scaleY: wave(seconds, 0.02, { around: 1 }), scaleX: wave(seconds, -0.014, { around: 1 }) },
    head: { y: wave(seconds, 1, { late: 0.08 }), angle: wave(seconds, 1.3, { late: 0.25 }) },
    armNear: { angle: wave(seconds, 3, { around: 7, late: 0.1 }), y: wave(seconds, 0.6) },
    armFar: { angle: wave(seconds, -3, { around: -7, late: 0.1 }), y: wave(seconds, 0.6) },
    hair: { angle: wave(seconds, 1.8, { late: 0.3 }) },
  },
  ...(view === 'f' && { show: { face: blinkAt(seconds * 0.78) } }),
});

interface Gait {
  seconds: number;
  /** Degrees that each leg swings to either side. */
  stride: number;
  arms: number;
  lean: number;
  bounce: number;
}

const stroll: Gait = { seconds: 0.6, stride: 27, arms: 30, lean: 3, bounce: 2 };
export const brisk: Gait = { seconds: 0.48, stride: 30, arms: 34, lean: 5, bounce: 2.2 };
const hurry: Gait = { seconds: 0.4, stride: 37, arms: 46, lean: 9, bounce: 3 };
export const laden: Gait = { seconds: 0.56, stride: 24, arms: 8, lean: 2, bounce: 1.2 };

export const gait = (view: View, { seconds: t, stride, arms, lean, bounce }: Gait): Motion => {
  const way = ahead[view];
  // On the way down the picture the foot that is ahead stands a little lower, on the way up a little higher.
  const depth = 2.2 * way;
  const lift = 5;
  const leg = (late: number, closer: number) => ({
    x: still(closer),
    angle: wave(t, stride * way, { late }),
    y: quarters(t, late, [depth, 0, -depth, lift]),
  });
  const drop = legLength * (1 - Math.cos((stride * Math.PI) / 180)) * 0.6;
  return {
    view,
    seconds: t,
    bones: {
      pelvis: { y: wave(t, -(drop + bounce) / 2, { times: 2, around: (bounce - drop) / 2 }) },
      legNear: leg(0, -2.4),
      legFar: leg(0.5, 2.4),
      body: { angle: wave(t, 1.6, { around: -lean * way }) },
      torso: { scaleY: wave(t, -0.03, { times: 2, late: 0.1, around: 1 }) },
      head: {
        y: wave(t, -1, { times: 2, late: 0.18 }),
        angle: wave(t, 2.2, { late: 0.2, around: lean * way * 0.5 }),
      },
      armNear: { angle: wave(t, -arms * way, { late: 0.04, around: 4 }) },
      armFar: { angle: wave(t, arms * way, { late: 0.04, around: -4 }) },
      hair: { angle: wave(t, 6, { late: 0.3, around: -lean * way * 1.5 }) },
    },
  };
};

/** Four values at the quarters of a loop that begins so much later. */
const quarters = (seconds: number, late: number, values: [number, number, number, number]) => {
  const track: number[] = [];
  for (let index = -4; index <= 8; index++) {
    const share = index / 4 + late;
    if (share < -0.26 || share > 1.26) continue;
    track.push(share * seconds, values[((index % 4) + 4) % 4]!);
  }
  return keys(...track);
};

/** A tool in the leading hand, which lies before the body in front views. */
export const inLeadingHand = (view: View, tool: string): Motion['show'] =>
  view === 'f' ? { armFar: null, armFarOver: 'armF', toolFar: tool } : { toolNear: tool };

/** Plays a motion with some bones moved otherwise and some slots showing something else. */
export const but = (motion: Motion, bones: Motion['bones'], show: Motion['show'] = {}): Motion => ({
  ...motion,
  bones: { ...motion.bones, ...bones },
  show: { ...motion.show, ...show },
});

/** The same, looking to the other side. */
export const turned = (motion: Motion): Motion => but(motion, { root: { scaleX: still(-1) } });

export const walk = (view: View): Motion => gait(view, stroll);
export const stride = (view: View): Motion => gait(view, brisk);
export const run = (view: View): Motion => gait(view, hurry);
