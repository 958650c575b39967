import { assets } from '#engine/assets/assets';
import type { Picture } from '#engine/assets/kinds';
import { clamp } from '#engine/core/geometry';
import { prop } from '#engine/prefab/fields';
import { type Color, white } from './color';
import { Visual } from './visual';

/**
 * Stretched to the box, as large as its own proportions allow there, stretched with its borders kept, repeated, or cut off
 * where `fill` says.
 */
export type SpriteMode = 'plain' | 'whole' | 'sliced' | 'tiled' | 'filled';
export type Side = 'left' | 'right' | 'bottom' | 'top';

/** Shows a picture in its node's box. */
export class Sprite extends Visual {
  private _picture: Picture | null = null;
  private _source = '';
  private _mode: SpriteMode = 'plain';
  private _natural = false;
  private _fill = 1;
  private _fillFrom: Side = 'left';
  private _tint = white;
  private _grey = false;

  get picture(): Picture | null {
    return this._picture;
  }
  @prop
  set picture(picture: Picture | null) {
    this._picture = picture;
    this.takeSize();
    this.lookChanged();
  }

  /** A short reference to the picture, as `assets.picture` takes it. */
  get source(): string {
    return this._source;
  }
  set source(source: string) {
    this._source = source;
    this.picture = source ? assets.picture(source) : null;
  }

  get mode(): SpriteMode {
    return this._mode;
  }
  @prop
  set mode(mode: SpriteMode) {
    this._mode = mode;
    this.lookChanged();
  }

  /** The node takes the size of each new picture; otherwise the picture is fitted into the box. */
  get natural(): boolean {
    return this._natural;
  }
  @prop
  set natural(natural: boolean) {
    this._natural = natural;
    this.takeSize();
  }

  /** The shown part of the box, 0 to 1: a filled picture is cut, a sliced one becomes shorter. */
  get fill(): number {
    return this._fill;
  }
  @prop
  set fill(fill: number) {
    const part = clamp(fill || 0, 0, 1);
    if (part === this._fill) return;
    this._fill = part;
    this.lookChanged();
  }

  /** The side at which the shown part begins. */
  get fillFrom(): Side {
    return this._fillFrom;
  }
  @prop
  set fillFrom(side: Side) {
    this._fillFrom = side;
    this.lookChanged();
  }

  get tint(): Color {
    return this._tint;
  }
  @prop
  set tint(tint: Color) {
    this._tint = tint;
    this.lookChanged();
  }

  get grey(): boolean {
    return this._grey;
  }
  @prop
  set grey(grey: boolean) {
    this._grey = grey;
    this.lookChanged();
  }

  private takeSize(): void {
    if (this._natural && this._picture) this.node?.resize(this._picture.width, this._picture.height);
  }

  protected override onAttach(): void {
    this.takeSize();
    super.onAttach();
  }
}
