import { call, Node, Spotlight, to, tween } from '#engine';

/** Seconds until it is light again. Nearly all of the light comes at the end: the next step is there before. */
const dawn = 0.6;

/** Leaves the dark of a step behind when its overlay goes, so that it doesn't flash between two steps. Touches pass. */
export function stayDark(overlay: Node): Node {
  const dusk = new Node('dusk', overlay.width, overlay.height);
  dusk.add(Spotlight);
  overlay.parent!.insert(dusk, overlay.index);
  tween(
    dusk,
    to(dawn, { opacity: 0 }, 'quartIn'),
    call(() => dusk.destroy()),
  );
  return dusk;
}
