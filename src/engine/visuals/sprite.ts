import { assets } from '../assets/assets';
import type { Picture } from '../assets/kinds';
import { prop } from '../prefab/fields';
import { type Color, white } from './color';
import { Visual } from './visual';

/** Stretched to the box, stretched with its borders kept, repeated, or cut off where `fill` says. */
export type SpriteMode = 'plain' | 'sliced' | 'tiled' | 'filled';
export type Side = 'left' | 'right' | 'bottom' | 'top';

/** Shows a picture in its node's box. */
export class Sprite extends Visual {
  #picture: Picture | null = null;
  #source = '';
  #mode: SpriteMode = 'plain';
  #natural = false;
  #fill = 1;
  #fillFrom: Side = 'left';
  #tint = white;
  #grey = false;

  get picture(): Picture | null {
    return this.#picture;
  }
  @prop
  set picture(picture: Picture | null) {
    this.#picture = picture;
    this.#takeSize();
    this.lookChanged();
  }

  /** A short reference to the picture, as `assets.picture` takes it. */
  get source(): string {
    return this.#source;
  }
  set source(source: string) {
    this.#source = source;
    this.picture = source ? assets.picture(source) : null;
  }

  get mode(): SpriteMode {
    return this.#mode;
  }
  @prop
  set mode(mode: SpriteMode) {
    this.#mode = mode;
    this.lookChanged();
  }

  /** The node takes the size of each new picture; otherwise the picture is fitted into the box. */
  get natural(): boolean {
    return this.#natural;
  }
  @prop
  set natural(natural: boolean) {
    this.#natural = natural;
    this.#takeSize();
  }

  /** The shown part of the box, 0 to 1: a filled picture is cut, a sliced one becomes shorter. */
  get fill(): number {
    return this.#fill;
  }
  @prop
  set fill(fill: number) {
    const part = Math.min(1, Math.max(0, fill || 0));
    if (part === this.#fill) return;
    this.#fill = part;
    this.lookChanged();
  }

  /** The side at which the shown part begins. */
  get fillFrom(): Side {
    return this.#fillFrom;
  }
  @prop
  set fillFrom(side: Side) {
    this.#fillFrom = side;
    this.lookChanged();
  }

  get tint(): Color {
    return this.#tint;
  }
  @prop
  set tint(tint: Color) {
    this.#tint = tint;
    this.lookChanged();
  }

  get grey(): boolean {
    return this.#grey;
  }
  @prop
  set grey(grey: boolean) {
    this.#grey = grey;
    this.lookChanged();
  }

  #takeSize(): void {
    if (this.#natural && this.#picture) this.node?.resize(this.#picture.width, this.#picture.height);
  }

  protected override onAttach(): void {
    this.#takeSize();
    super.onAttach();
  }
}
