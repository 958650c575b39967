import type { BaseNode } from '#cfw/BaseNode';
import type { Node, Point } from '#engine';

/** Where a step of the tutorial opens its backdrop for a button, and its explanation this far from the button. */
export function maskOf(bar: BaseNode, button: Node, dx = 0, dy = 220) {
  const maskpos = bar.toCenterVec(button);
  const desminVec: Point = { x: maskpos.x + dx, y: maskpos.y + dy };
  return { maskpos, masksize: button.size, desminVec };
}
