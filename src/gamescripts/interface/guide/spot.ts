import { NodeFunc } from '#cfw/NodeFunc';
import { Layer, type Node, type Point, type Size } from '#engine';
import { NodeMgr } from '#game/interface/NodeMgr';

/** A part of the screen, from the screen's middle. */
export interface Spot {
  place: Point;
  size: Size;
}

/** No spot is smaller: coins on a table have to be hit, too. */
const fingertip = 80;

/** Where a node is seen, of the interface or of a map. */
export function spotOf(node: Node): Spot {
  const { x, y, width, height } = node.worldBounds;
  const centre = { x: x + width / 2, y: y + height / 2 };
  const { cameraMgr } = NodeMgr.instance;
  const place =
    node.layer === Layer.Map && cameraMgr ? cameraMgr.transUIpos(centre) : NodeFunc.convertToCenter(centre);
  return { place, size: { width: Math.max(width, fingertip), height: Math.max(height, fingertip) } };
}

/** What lies on the way from one to the other. */
export function between(from: Spot, to: Spot, share: number): Spot {
  const at = (a: number, b: number): number => a + (b - a) * share;
  return {
    place: { x: at(from.place.x, to.place.x), y: at(from.place.y, to.place.y) },
    size: { width: at(from.size.width, to.size.width), height: at(from.size.height, to.size.height) },
  };
}

export const isSame = (a: Spot, b: Spot): boolean =>
  a.place.x === b.place.x &&
  a.place.y === b.place.y &&
  a.size.width === b.size.width &&
  a.size.height === b.size.height;
