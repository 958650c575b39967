import { type Point, random } from '#engine';
import { BaseMapItem } from '#game/restaurant/views/BaseMapItem';

const scatter = 10;

/** Something that a guest has left, near the place where such things lie. */
export class PackItem extends BaseMapItem {
  registerLocalPos({ x, y }: Point): void {
    this.registBornGrid({
      x: x + random.between(-scatter, scatter),
      y: y + random.between(-scatter, scatter),
    });
  }
}
