/**
 * An animated figure as its file holds it: bones that carry pictures, and animations that move the bones. Lengths are
 * units of the game with y up and the origin between the feet; angles are degrees counter-clockwise.
 */
export interface FigureDocument {
  /** Width and height of the figure at rest. */
  size: [number, number];
  /** The pictures that slots show. */
  pictures: FigurePicture[];
  /** Parents stand before their children. */
  bones: FigureBone[];
  /** The figure seen from several sides: each view lists its slots in drawing order, the first at the bottom. */
  views: Record<string, FigureSlot[]>;
  /** Named places that others hang things on, such as a carried dish. */
  points?: Record<string, FigurePoint>;
  /** The first one is shown until another is played. */
  animations: Record<string, FigureAnimation>;
}

export interface FigurePicture {
  /** Within the bundle, without "/spriteFrame". */
  path: string;
  /** The picture's centre, seen from the bone that carries it. */
  x: number;
  y: number;
}

export interface FigureBone {
  parent?: number;
  x: number;
  y: number;
  angle?: number;
  scaleX?: number;
  scaleY?: number;
}

export interface FigureSlot {
  bone: number;
  /** Left out for a slot that only some animations fill. */
  picture?: number;
  alpha?: number;
  /** 0xrrggbb; white when left out. */
  tint?: number;
}

export interface FigurePoint {
  bone: number;
  x: number;
  y: number;
}

export interface FigureAnimation {
  view: string;
  seconds: number;
  /** By bone: offsets and angles add to the bone's own, scales multiply it. */
  bones: Record<number, BoneTracks>;
  /** By slot of the view: `picture` switches at its keys (-1 hides the slot), the others flow. */
  slots?: Record<number, SlotTracks>;
}

export interface BoneTracks {
  x?: Track;
  y?: Track;
  angle?: Track;
  scaleX?: Track;
  scaleY?: Track;
}

export interface SlotTracks {
  picture?: Track;
  alpha?: Track;
  tint?: Track;
}

/** The way from key to key, then time and value of each key: ["smooth", 0, 5, 0.4, -5, 0.8, 5]. */
export type Track = [Ease, ...number[]];

/** `smooth` rests at each key, `in` starts slowly, `out` ends slowly, `step` holds until the next key. */
export type Ease = 'linear' | 'smooth' | 'in' | 'out' | 'step';
