import { clamp } from '#engine/core/geometry';
import { type Animation, type Curve, type Figure, valuesOfBone } from './figure';

/** One picture to draw. The matrix leads from the picture (origin at its centre, y up) to the figure. */
export interface PosedPart {
  /** Index into the figure's pictures. */
  picture: number;
  a: number;
  b: number;
  c: number;
  d: number;
  x: number;
  y: number;
  /** 0 to 1. */
  alpha: number;
  /** 0xrrggbb. */
  tint: number;
}

/** How long a new animation takes to replace the old one, in seconds. */
const fadeSeconds = 0.08;
const radians = Math.PI / 180;
const white = 0xffffff;

/**
 * One figure in motion: plays an animation and says where each picture lies. It draws nothing and allocates nothing
 * while it runs: `parts` is one list whose records are written anew by every `update`.
 *
 *     const pose = new FigurePose(figure);
 *     pose.play('f_walk');
 *     const passes = pose.advance(1 / 60);   // how often the animation came to its end
 *     for (let i = 0; i < pose.count; i++) draw(pose.parts[i]);
 */
export class FigurePose {
  /** What to draw, the first at the bottom; only the first `count` are valid. */
  readonly parts: readonly PosedPart[];
  count = 0;
  private _animation: Animation;
  private loop = true;
  private _time = 0;
  private _ended = false;
  private readonly values: Float32Array;
  /** The values from which the running animation fades in. */
  private readonly before: Float32Array;
  private fade = 0;
  /** Six numbers for each bone: its matrix within the figure. */
  private readonly matrices: Float32Array;

  constructor(readonly figure: Figure) {
    this.parts = Array.from({ length: figure.mostParts }, () => ({
      picture: 0,
      a: 1,
      b: 0,
      c: 0,
      d: 1,
      x: 0,
      y: 0,
      alpha: 1,
      tint: white,
    }));
    this._animation = figure.firstAnimation;
    this.values = new Float32Array(figure.rest.length);
    this.before = new Float32Array(figure.rest.length);
    this.matrices = new Float32Array(figure.parents.length * 6);
    this.update();
  }

  /** The name of the animation that plays, or that has ended and shows its last moment. */
  get animation(): string {
    return this._animation.name;
  }

  /** Seconds since the running pass began. */
  get time(): number {
    return this._time;
  }

  /** A single pass that is over. */
  get ended(): boolean {
    return this._ended;
  }

  /** Starts an animation from its beginning. An unknown one changes nothing and answers false. */
  play(name: string, loop = true): boolean {
    const animation = this.figure.animation(name);
    if (!animation) return false;
    if (animation !== this._animation && animation.slots === this._animation.slots) {
      this.before.set(this.values);
      this.fade = fadeSeconds;
    } else {
      this.fade = 0;
    }
    this._animation = animation;
    this.loop = loop;
    this._time = 0;
    this._ended = false;
    this.update();
    return true;
  }

  /** Goes on by so many seconds and poses the figure. Answers how many passes came to their end meanwhile. */
  advance(seconds: number): number {
    if (this._ended) return 0;
    this.fade = Math.max(0, this.fade - seconds);
    this._time += seconds;
    let passes = 0;
    const length = this._animation.seconds;
    if (this._time >= length) {
      if (this.loop && length > 0) {
        passes = Math.floor(this._time / length);
        this._time -= passes * length;
      } else {
        passes = 1;
        this._time = length;
        this._ended = !this.loop;
      }
    }
    this.update();
    return passes;
  }

  /** Goes to a moment of the animation, as for figures that shall not move in step. */
  seek(seconds: number): void {
    this._time = clamp(seconds, 0, this._animation.seconds);
    this.fade = 0;
    this.update();
  }

  /** Where a named place of the figure is now, or null when it has none of that name. */
  point(name: string): { x: number; y: number } | null {
    const point = this.figure.point(name);
    if (!point) return null;
    const m = this.matrices;
    const at = point.bone * 6;
    return {
      x: m[at]! * point.x + m[at + 2]! * point.y + m[at + 4]!,
      y: m[at + 1]! * point.x + m[at + 3]! * point.y + m[at + 5]!,
    };
  }

  private update(): void {
    this.moveBones();
    this.placeBones();
    this.placeParts();
  }

  private moveBones(): void {
    const values = this.values;
    values.set(this.figure.rest);
    for (const curve of this._animation.bones) {
      const value = valueAt(curve, this._time);
      if (curve.multiplies) values[curve.target]! *= value;
      else values[curve.target]! += value;
    }
    if (this.fade === 0) return;
    const old = this.fade / fadeSeconds;
    const before = this.before;
    for (let i = 0; i < values.length; i++) values[i]! += (before[i]! - values[i]!) * old;
  }

  private placeBones(): void {
    const { parents } = this.figure;
    const values = this.values;
    const m = this.matrices;
    for (let bone = 0; bone < parents.length; bone++) {
      const from = bone * valuesOfBone;
      const x = values[from]!;
      const y = values[from + 1]!;
      const angle = values[from + 2]! * radians;
      const cos = Math.cos(angle);
      const sin = Math.sin(angle);
      const a = cos * values[from + 3]!;
      const b = sin * values[from + 3]!;
      const c = -sin * values[from + 4]!;
      const d = cos * values[from + 4]!;
      const at = bone * 6;
      const parent = parents[bone]!;
      if (parent < 0) {
        m[at] = a;
        m[at + 1] = b;
        m[at + 2] = c;
        m[at + 3] = d;
        m[at + 4] = x;
        m[at + 5] = y;
        continue;
      }
      const up = parent * 6;
      const pa = m[up]!;
      const pb = m[up + 1]!;
      const pc = m[up + 2]!;
      const pd = m[up + 3]!;
      m[at] = pa * a + pc * b;
      m[at + 1] = pb * a + pd * b;
      m[at + 2] = pa * c + pc * d;
      m[at + 3] = pb * c + pd * d;
      m[at + 4] = pa * x + pc * y + m[up + 4]!;
      m[at + 5] = pb * x + pd * y + m[up + 5]!;
    }
  }

  private placeParts(): void {
    const { slots, slotCurves } = this._animation;
    const { pictures } = this.figure;
    const m = this.matrices;
    let count = 0;
    for (let i = 0; i < slots.length; i++) {
      const slot = slots[i]!;
      const curves = slotCurves[i];
      const shown = curves?.picture ? valueAt(curves.picture, this._time) : (slot.picture ?? -1);
      const alpha = curves?.alpha ? valueAt(curves.alpha, this._time) : (slot.alpha ?? 1);
      if (shown < 0 || alpha <= 0) continue;
      const picture = pictures[shown]!;
      const part = this.parts[count++]!;
      const at = slot.bone * 6;
      part.picture = shown;
      part.a = m[at]!;
      part.b = m[at + 1]!;
      part.c = m[at + 2]!;
      part.d = m[at + 3]!;
      part.x = part.a * picture.x + part.c * picture.y + m[at + 4]!;
      part.y = part.b * picture.x + part.d * picture.y + m[at + 5]!;
      part.alpha = alpha;
      part.tint = curves?.tint ? colourAt(curves.tint, this._time) : (slot.tint ?? white);
    }
    this.count = count;
  }
}

/** Finds the keys around a moment: the index of the later one, 0 before the first, the length after the last. */
const nextKey = (times: Float32Array, time: number): number => {
  let next = 0;
  while (next < times.length && times[next]! <= time) next++;
  return next;
};

const shareOfWay = (curve: Curve, next: number, time: number): number => {
  const start = curve.times[next - 1]!;
  const share = (time - start) / (curve.times[next]! - start);
  switch (curve.ease) {
    case 'linear':
      return share;
    case 'smooth':
      return share * share * (3 - 2 * share);
    case 'in':
      return share * share;
    case 'out':
      return share * (2 - share);
    case 'step':
      return 0;
  }
};

const valueAt = (curve: Curve, time: number): number => {
  const next = nextKey(curve.times, time);
  if (next === 0) return curve.values[0]!;
  const last = curve.values[next - 1]!;
  if (next === curve.times.length) return last;
  return last + (curve.values[next]! - last) * shareOfWay(curve, next, time);
};

const colourAt = (curve: Curve, time: number): number => {
  const next = nextKey(curve.times, time);
  if (next === 0) return curve.values[0]!;
  const last = curve.values[next - 1]!;
  if (next === curve.times.length) return last;
  const share = shareOfWay(curve, next, time);
  let colour = 0;
  for (let shift = 16; shift >= 0; shift -= 8) {
    const from = (last >> shift) & 255;
    const to = (curve.values[next]! >> shift) & 255;
    colour |= Math.round(from + (to - from) * share) << shift;
  }
  return colour;
};
