import type { Node, Point } from '#engine';
import { AtlasMgr } from '#game/interface/AtlasMgr';
import { PbAnimateRole } from './PbAnimateRole';

/** A figure from the pool, on its place. */
export function animateOn(place: Node): PbAnimateRole {
  const node = AtlasMgr.instance.getAnimateRole();
  place.append(node);
  return node.get(PbAnimateRole)!;
}

/** Plays an effect once at a point of a node. */
export function playOnce(place: Node, { x, y }: Point, path: string, animation: string): void {
  const effect = animateOn(place);
  effect.node.place(x, y);
  effect.setSpinePathOnece(path, animation, undefined, () => AtlasMgr.instance.putAnimateRole(effect));
}
