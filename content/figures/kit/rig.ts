import type { FigureAnimation, FigureDocument, FigureSlot, Track } from '#engine/figure/document';
import type { Part } from './pen';

/** A figure before the build: everything has a name, and the parts are drawings. */
export interface Rig {
  size: [number, number];
  /** Parents stand before their children. */
  bones: Record<string, RigBone>;
  parts: Record<string, Part>;
  /**
   * Drawing lists: slot name to what it shows at rest, the first at the bottom. A part that the rig doesn't have leaves
   * its slot empty, as a hair style without loose hair does.
   */
  views: Record<string, Record<string, RigSlot>>;
  points?: Record<string, { bone: string; x: number; y: number }>;
  motions: Record<string, Motion>;
}

export interface RigBone {
  on?: string;
  x: number;
  y: number;
  angle?: number;
  scaleX?: number;
  scaleY?: number;
}

export interface RigSlot {
  bone: string;
  part?: string;
  alpha?: number;
  tint?: number;
}

export interface Motion {
  view: string;
  seconds: number;
  bones: Record<string, FigureAnimation['bones'][number]>;
  /** What slots show meanwhile: one part, none, or parts from given moments on. */
  show?: Record<string, string | null | [seconds: number, part: string | null][]>;
  /** How visible and how coloured slots are. */
  slots?: Record<string, { alpha?: Track; tint?: Track }>;
}

/** Turns a rig into the figure's document. `pathOf` names the picture that holds a part. */
export const figureDocument = (rig: Rig, pathOf: (part: Part) => string): FigureDocument => {
  const boneNames = Object.keys(rig.bones);
  const pictures: FigureDocument['pictures'] = [];
  const numbers = new Map<string, number>();
  const pictureOf = (name: string): number => {
    const known = numbers.get(name);
    if (known !== undefined) return known;
    const part = rig.parts[name];
    if (!part) throw new Error(`the figure has no part "${name}"`);
    const [left, top, width, height] = part.box;
    numbers.set(name, pictures.length);
    pictures.push({ path: pathOf(part), x: left + width / 2, y: -(top + height / 2) });
    return pictures.length - 1;
  };
  const boneOf = (name: string): number => {
    const index = boneNames.indexOf(name);
    if (index < 0) throw new Error(`the figure has no bone "${name}"`);
    return index;
  };

  const slotOf = ({ bone, part, alpha, tint }: RigSlot): FigureSlot => ({
    bone: boneOf(bone),
    ...(part !== undefined && { picture: pictureOf(part) }),
    ...(alpha !== undefined && { alpha }),
    ...(tint !== undefined && { tint }),
  });

  const views = usedViews(rig);

  const animationOf = (motion: Motion): FigureAnimation => {
    const slotNames = Object.keys(views[motion.view]!);
    const slots: NonNullable<FigureAnimation['slots']> = {};
    const slot = (name: string) => {
      const index = slotNames.indexOf(name);
      if (index < 0) throw new Error(`the view "${motion.view}" has no slot "${name}"`);
      slots[index] ??= {};
      return slots[index];
    };
    for (const [name, shown] of Object.entries(motion.show ?? {})) {
      if (shown === null && !slotNames.includes(name)) continue;
      const keys = Array.isArray(shown) ? shown : [[0, shown] as const];
      slot(name).picture = [
        'step',
        ...keys.flatMap(([seconds, part]) => [seconds, part === null ? -1 : pictureOf(part)]),
      ];
    }
    for (const [name, tracks] of Object.entries(motion.slots ?? {})) Object.assign(slot(name), tracks);
    return {
      view: motion.view,
      seconds: motion.seconds,
      bones: Object.fromEntries(Object.entries(motion.bones).map(([name, tracks]) => [boneOf(name), tracks])),
      ...(Object.keys(slots).length > 0 && { slots }),
    };
  };

  return {
    size: rig.size,
    bones: Object.values(rig.bones).map(({ on, ...bone }) => ({
      ...(on !== undefined && { parent: boneOf(on) }),
      ...bone,
    })),
    views: Object.fromEntries(
      Object.entries(views).map(([name, slots]) => [name, Object.values(slots).map(slotOf)]),
    ),
    ...(rig.points && {
      points: Object.fromEntries(
        Object.entries(rig.points).map(([name, { bone, x, y }]) => [name, { bone: boneOf(bone), x, y }]),
      ),
    }),
    animations: Object.fromEntries(
      Object.entries(rig.motions).map(([name, motion]) => [name, animationOf(motion)]),
    ),
    pictures,
  };
};

/** The views that motions show, without the slots that stay empty in all of them. */
const usedViews = (rig: Rig): Rig['views'] => {
  const views: Rig['views'] = {};
  for (const motion of Object.values(rig.motions)) {
    const view = rig.views[motion.view];
    if (!view) throw new Error(`the figure has no view "${motion.view}"`);
    for (const name of Object.keys(motion.show ?? {})) {
      if (!view[name]) throw new Error(`the view "${motion.view}" has no slot "${name}"`);
    }
    views[motion.view] = view;
  }
  const filled = (view: string, slot: string, { part }: RigSlot): boolean =>
    (part !== undefined && rig.parts[part] !== undefined) ||
    Object.values(rig.motions).some((motion) => motion.view === view && motion.show?.[slot] != null);
  return Object.fromEntries(
    Object.entries(views).map(([view, slots]) => [
      view,
      Object.fromEntries(Object.entries(slots).filter(([name, slot]) => filled(view, name, slot))),
    ]),
  );
};
