import { type Node, type Point, part, stopTweens, to, tween } from '#engine';
import { BaseMapNode } from '#game/maps/BaseMapNode';
import { setOut } from '#game/restaurant/views/dining/setOut';

/** A plate of the buffet, with a dish or empty. */
export class BuffetDishUI extends BaseMapNode {
  @part() dishNode!: Node;

  freshDishByMenuId(menuId: number | undefined): void {
    setOut(this.dishNode, menuId);
  }

  /** Rides on to a point of the belt. */
  ride({ x, y }: Point, seconds: number): void {
    stopTweens(this.node);
    tween(this.node, to(seconds, { x, y }));
  }
}
