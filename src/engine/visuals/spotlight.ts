import type { Rect } from '#engine/core/geometry';
import { prop } from '#engine/prefab/fields';
import type { Color } from './color';
import { Visual } from './visual';

/** Covers its node's box with a shade, all but one rectangle with round corners. */
export class Spotlight extends Visual {
  private _hole: Rect | null = null;
  @prop color: Color = 0x000000;
  /** 0 to 255. */
  @prop shade = 168;
  @prop corner = 24;

  /** What stays bright, in the node's own space. */
  get hole(): Rect | null {
    return this._hole;
  }
  @prop
  set hole(hole: Rect | null) {
    this._hole = hole;
    this.lookChanged();
  }
}
