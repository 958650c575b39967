/*
 * Merges the rig of a seated person into a hand-built rig of frame, ropes and seat. `person()`
 * supplies bones, slots, parts and a sitting motion, and `hers` puts `girl.` before their names
 * where they could clash. Her bones hang on the seat and the seat on the ropes, so one swing of
 * the ropes carries everything. `thing()` would not do here, since its layers cannot hang on each
 * other.
 */
import { Pen } from '#content/figures/kit/pen';
import type { Rig } from '#content/figures/kit/rig';
import { changes, keys, wave } from '#content/figures/kit/track';
import { sit } from '#content/figures/person/motions/index';
import { person } from '#content/figures/person/person';

/** A girl on a swing under a wooden frame; tapping her opens a game. */
export const swing = (): Rig => {
  const seconds = 2.6;
  const girl = person(
    {
      build: 'child',
      hair: ['twintails', 'chestnut'],
      face: { eyes: 'lashes', freckles: true },
      top: ['dress', '#f2a03f', '#fff4e2'],
      shoes: '#c85a52',
      hat: ['bow', '#e2524a'],
    },
    { idle: sit('f') },
  );

  const back = new Pen().ellipse(0, 2, 170, 56, '#3a2030', { line: 0, shade: 0, alpha: 0.16 });
  back.bar([-62, -6], [-50, -146], 9, '#b9743f').bar([66, 6], [50, -140], 9, '#c98a52');
  back.bar([-36, 12], [-50, -146], 9, '#c98a52').bar([40, -12], [50, -140], 9, '#b9743f');
  back.bar([-58, -148], [58, -141], 11, '#dd9548');
  for (const [x, y] of [
    [-50, -148],
    [-26, -147],
    [26, -144],
    [50, -142],
  ] as const)
    back.ellipse(x, y, 14, 14, '#6cc233', { line: 1.4 });
  back
    .ellipse(-44, -154, 11, 11, '#ff9fb0', { line: 1.4 })
    .ellipse(45, -149, 10, 10, '#ffd95e', { line: 1.4 });
  // The origin is the upper end of the ropes, so turning their bone swings them from the beam.
  const ropes = new Pen()
    .line('M-17 0L-17 97M17 0L17 98', '#8a5a3a', 3.6)
    .line('M-17 0L-17 97M17 0L17 98', '#e6c27a', 1.8)
    .bar([-21, 99], [21, 100], 8, '#c98a52');

  // The girl's own bones hang on the seat, her slots stand between ropes and frame.
  const hers = <From, To>(entries: Record<string, From>, change: (entry: From) => To): Record<string, To> =>
    Object.fromEntries(Object.entries(entries).map(([name, entry]) => [`girl.${name}`, change(entry)]));
  // A bone without a parent goes on the seat, and the others keep their parent under its new name.
  // Unprefixed, her `root` would replace the root of this rig.
  const bones = hers(girl.bones, (bone) => ({ ...bone, on: bone.on ? `girl.${bone.on}` : 'seat' }));
  // Only the bone is renamed: `part` still points into `girl.parts`, which is spread below without
  // a prefix. A part of hers called `back` or `ropes` would be replaced.
  const slots = hers(girl.views.f!, (slot) => ({ ...slot, bone: `girl.${slot.bone}` }));
  const seated = girl.motions.idle!;
  // Her sitting tracks are spread first, and the entries after them replace a bone's whole track
  // record instead of adding to it. The growing `late` values, from 0.1 at her root to 0.2 at the
  // hair, make the outer parts trail. All waves run over the same `seconds`, so the swing closes.
  return {
    size: [140, 160],
    bones: {
      root: { x: 0, y: 0 },
      ropes: { on: 'root', x: 0, y: 143 },
      seat: { on: 'ropes', x: 2, y: -110 },
      ...bones,
    },
    parts: { ...girl.parts, back: back.part([-92, -166, 184, 200]), ropes: ropes.part([-30, -6, 60, 114]) },
    views: {
      all: { back: { bone: 'root', part: 'back' }, ropes: { bone: 'ropes', part: 'ropes' }, ...slots },
    },
    motions: {
      idle: {
        view: 'all',
        seconds,
        bones: {
          ropes: { angle: wave(seconds, 15), scaleY: wave(seconds, -0.02, { times: 2, around: 0.98 }) },
          ...hers(seated.bones, (tracks) => tracks),
          'girl.root': { angle: wave(seconds, 5, { late: 0.1 }) },
          'girl.legNear': { angle: wave(seconds, -16, { late: 0.12 }) },
          'girl.legFar': { angle: wave(seconds, -18, { late: 0.16 }) },
          'girl.armNear': { angle: wave(seconds, 3, { around: 156 }) },
          'girl.armFar': { angle: wave(seconds, 3, { around: -160 }) },
          'girl.hair': { angle: wave(seconds, -14, { late: 0.2 }) },
          'girl.head': { angle: keys(0, 4, seconds / 2, -4, seconds, 4) },
        },
        show: {
          ...hers(seated.show ?? {}, (shown) => shown),
          'girl.face': changes(0, 'happy', 1.9, 'calm', 2.4, 'happy'),
        },
      },
    },
  };
};
