import type {
  BoneTracks,
  Ease,
  FigureDocument,
  FigurePicture,
  FigurePoint,
  FigureSlot,
  SlotTracks,
  Track,
} from './document';

/** Where a bone's values lie in a pose: x, y, angle, scale x, scale y. */
export const valuesOfBone = 5;

export interface Curve {
  /** The index of the value that it moves. */
  target: number;
  /** Scales multiply the value at rest, everything else adds to it. */
  multiplies: boolean;
  ease: Ease;
  times: Float32Array;
  values: Float32Array;
}

export interface SlotCurves {
  picture?: Curve;
  alpha?: Curve;
  tint?: Curve;
}

export interface Animation {
  name: string;
  seconds: number;
  slots: FigureSlot[];
  bones: Curve[];
  slotCurves: (SlotCurves | undefined)[];
}

/** A figure's document made ready for posing. All poses of one figure share it. */
export class Figure {
  readonly width: number;
  readonly height: number;
  readonly pictures: readonly FigurePicture[];
  /** Each bone's parent, -1 for none. */
  readonly parents: Int16Array;
  /** The bones' values at rest. */
  readonly rest: Float32Array;
  private readonly points: Map<string, FigurePoint>;
  private readonly animations = new Map<string, Animation>();
  /** The most parts that any view draws. */
  readonly mostParts: number;

  constructor(document: FigureDocument) {
    [this.width, this.height] = document.size;
    this.pictures = document.pictures;
    this.parents = Int16Array.from(document.bones, (bone) => bone.parent ?? -1);
    this.rest = Float32Array.from(
      document.bones.flatMap((bone) => [bone.x, bone.y, bone.angle ?? 0, bone.scaleX ?? 1, bone.scaleY ?? 1]),
    );
    this.points = new Map(Object.entries(document.points ?? {}));
    for (const [name, animation] of Object.entries(document.animations)) {
      const slots = document.views[animation.view];
      if (!slots) throw new Error(`animation "${name}" shows the unknown view "${animation.view}"`);
      const bones = Object.entries(animation.bones).flatMap(([bone, tracks]) =>
        boneCurves(Number(bone), tracks),
      );
      const curves = slots.map((_, index) => slotCurves(animation.slots?.[index]));
      this.animations.set(name, { name, seconds: animation.seconds, slots, bones, slotCurves: curves });
    }
    if (this.animations.size === 0) throw new Error('the figure has no animation');
    this.mostParts = Math.max(...Object.values(document.views).map((slots) => slots.length));
  }

  has(animation: string): boolean {
    return this.animations.has(animation);
  }

  animation(name: string): Animation | undefined {
    return this.animations.get(name);
  }

  get firstAnimation(): Animation {
    return this.animations.values().next().value as Animation;
  }

  point(name: string): FigurePoint | undefined {
    return this.points.get(name);
  }
}

const boneCurves = (bone: number, tracks: BoneTracks): Curve[] =>
  (['x', 'y', 'angle', 'scaleX', 'scaleY'] as const).flatMap((key, index) => {
    const track = tracks[key];
    return track ? [curve(track, bone * valuesOfBone + index, index > 2)] : [];
  });

const slotCurves = (tracks: SlotTracks | undefined): SlotCurves | undefined =>
  tracks && {
    picture: tracks.picture && curve(tracks.picture),
    alpha: tracks.alpha && curve(tracks.alpha),
    tint: tracks.tint && curve(tracks.tint),
  };

const curve = ([ease, ...keys]: Track, target = 0, multiplies = false): Curve => ({
  target,
  multiplies,
  ease,
  times: Float32Array.from(keys.filter((_, index) => index % 2 === 0)),
  values: Float32Array.from(keys.filter((_, index) => index % 2 === 1)),
});
