/*
 * Builds walks with a load by taking a gait and replacing the bones and slots that the load
 * affects. A replaced bone loses its whole movement from the gait, not just the named values.
 */
import type { Motion } from '#content/figures/kit/rig';
import { still, wave } from '#content/figures/kit/track';
import { ahead, brisk, but, gait, laden, type View } from './basics';

/** The hand ahead carries something flat and keeps it level. */
export const serve = (view: View): Motion => {
  // The smaller bounce, 0.6 instead of 2.2, helps to keep the tray steady.
  const steps = gait(view, { ...brisk, bounce: 0.6, stride: 28 });
  const arm = { angle: still(ahead[view] * 4) };
  return view === 'f'
    ? but(steps, { armFar: arm }, { armFar: 'bentF' })
    : but(steps, { armNear: arm }, { armNear: 'bentB' });
};

/** A pole over the shoulder with a full basket at each end. */
export const carryPole = (view: View): Motion => {
  // The load uses the period of the gait, so both loops close together. The later phases let the
  // baskets trail behind the pole.
  const t = laden.seconds;
  return but(
    gait(view, laden),
    {
      pole: { y: wave(t, 1.6, { times: 2, late: 0.2 }), angle: wave(t, 2, { late: 0.2 }) },
      loadLeft: { angle: wave(t, 7, { late: 0.35 }), y: wave(t, -1.6, { times: 2, late: 0.3 }) },
      loadRight: { angle: wave(t, 7, { late: 0.35 }), y: wave(t, -1.6, { times: 2, late: 0.3 }) },
      [view === 'f' ? 'armFar' : 'armNear']: { angle: wave(t, 4, { around: ahead[view] * 104 }) },
    },
    { pole: 'pole', basketLeft: 'basket', basketRight: 'basket' },
  );
};

/** A heavy sack on the back. */
export const carrySack = (view: View): Motion => {
  const t = laden.seconds;
  // The sack sits opposite to the way ahead: at x 13 in front views and -13 in back views.
  const way = ahead[view];
  return but(
    gait(view, { ...laden, lean: 9 }),
    {
      pack: {
        x: still(way * -13),
        y: wave(t, 1.4, { times: 2, late: 0.15 }),
        angle: wave(t, 3, { around: way * 8, late: 0.2 }),
      },
      armNear: { angle: wave(t, 3, { around: view === 'f' ? 12 : 24 }) },
      armFar: { angle: wave(t, 3, { around: view === 'f' ? -24 : -12 }) },
    },
    { pack: 'sack' },
  );
};
