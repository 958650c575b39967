import { type Node, to, tween } from '#engine';
import { DishUI } from './DishUI';
import { dish } from './dishes.prefab';

/** Seconds in which a dish appears. */
const appearing = 0.25;

/** Shows the dish of a menu at its place, or nothing there. */
export function setOut(place: Node, menuId: number | undefined): void {
  const isNew = !place.active;
  place.active = menuId !== undefined;
  if (menuId === undefined) return;
  const node = place.children[0] ?? dish.create();
  if (!node.parent) place.append(node);
  node.need(DishUI).freshDisplayByMenuId(menuId);
  if (!isNew) return;
  node.scale = 0.4;
  tween(node, to(appearing, { scale: 1 }, 'backOut'));
}
