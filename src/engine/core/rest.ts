import type { Node } from './node';
import { stopTweens } from './tween';

/** For a node that is kept for later: nothing moves it or what lies in it any more, and no timer of theirs runs on. */
export function putToRest(node: Node): void {
  stopTweens(node);
  for (const component of node.components) {
    stopTweens(component);
    component.cancelAll();
  }
  node.children.forEach(putToRest);
}
