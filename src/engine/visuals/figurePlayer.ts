import type { FigureAsset } from '#engine/assets/bundle';
import type { Picture, Sheet } from '#engine/assets/kinds';
import type { Point } from '#engine/core/geometry';
import { Figure } from '#engine/figure/figure';
import { FigurePose } from '#engine/figure/pose';
import { prop } from '#engine/prefab/fields';
import { type Color, white } from './color';
import { Visual } from './visual';

interface Known {
  figure: Figure;
  pictures: readonly (Picture | undefined)[];
  sheets: readonly Sheet[];
}

const figures = new WeakMap<FigureAsset, Known>();

/** The figure of an asset, read once, with the pictures of its bundle. */
function figureOf(asset: FigureAsset): Known {
  let known = figures.get(asset);
  if (!known) {
    const figure = new Figure(asset.json);
    const pictures = figure.pictures.map(({ path }) => asset.bundle.picture(`${path}/spriteFrame`));
    const sheets = new Set(pictures.flatMap((picture) => picture?.sheet ?? []));
    known = { figure, pictures, sheets: [...sheets] };
    figures.set(asset, known);
  }
  return known;
}

/** Shows an animated figure whose feet stand at the node's position. */
export class FigurePlayer extends Visual {
  /** Called at the end of every pass with the player. */
  onPass: ((player: FigurePlayer) => void) | undefined;

  private _asset: FigureAsset | null = null;
  private _pose: FigurePose | undefined;
  private known: Known | undefined;
  private _speed = 1;
  private _tint = white;
  private wanted: { name: string; loop: boolean } | undefined;

  get asset(): FigureAsset | null {
    return this._asset;
  }
  @prop
  set asset(asset: FigureAsset | null) {
    if (asset === this._asset) return;
    this._asset = asset;
    this._pose = undefined;
    this.known = asset ? figureOf(asset) : undefined;
    if (this.known) {
      this._pose = new FigurePose(this.known.figure);
      if (this.wanted) this._pose.play(this.wanted.name, this.wanted.loop);
    }
    this.lookChanged();
  }

  /** Starts an animation from its beginning; an unknown one is left alone. */
  play(name: string, loop = true): void {
    this.wanted = { name, loop };
    this._pose?.play(name, loop);
    this.lookChanged();
  }

  /** The name of the running animation, "" without a figure. */
  get animation(): string {
    return this._pose?.animation ?? '';
  }

  has(name: string): boolean {
    return this._pose?.figure.has(name) ?? false;
  }

  /** Where a named place of the figure is in the world: a carried tray, a head. */
  worldPoint(name: string): Point | null {
    const point = this._pose?.point(name);
    return point ? this.node.toWorld(point) : null;
  }

  get speed(): number {
    return this._speed;
  }
  @prop
  set speed(speed: number) {
    this._speed = speed;
  }

  get tint(): Color {
    return this._tint;
  }
  @prop
  set tint(tint: Color) {
    this._tint = tint;
    this.lookChanged();
  }

  /** What the renderer draws. */
  get pose(): FigurePose | undefined {
    return this._pose;
  }

  picture(index: number): Picture | undefined {
    return this.known?.pictures[index];
  }

  /** The files that its pictures come from. */
  get sheets(): readonly Sheet[] {
    return this.known?.sheets ?? [];
  }

  override update(seconds: number): void {
    const pose = this._pose;
    if (!pose || pose.ended || this._speed === 0) return;
    const passes = pose.advance(seconds * this._speed);
    // The last moment stays to be seen.
    if (pose.ended) this.lookChanged();
    else this.node.motionChanged();
    for (let i = 0; i < passes && this._pose === pose; i++) this.onPass?.(this);
  }
}
