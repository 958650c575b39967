import { PbResSprite } from '#cfw/PbResSprite';
import { PoolMgr } from '#cfw/PoolMgr';
import { call, type Node, type Point, to, tween, wait } from '#engine';
import type { Good } from '#game/definitions/MapTool';
import { itemPicture } from './itemLook';

/** Where the icons of a burst start, around its middle. */
const pattern = [
  [-40, 0],
  [0, 0],
  [40, 0],
  [-20, 45],
  [20, 45],
  [-20, -45],
  [20, -45],
  [0, 90],
  [0, -90],
] as const;

export const mostIcons = pattern.length;

/** The pictures are made for cells: flying ones are smaller. */
const iconScale = 0.42;

/** Seconds from one icon to the next and for each half of its pop, and units in a second of flight. */
const rhythm = 0.02;
const popTime = 0.25;
const speed = 1000;

/** The goods of a burst, one for each icon: of each good its share. */
export function iconsOf(goods: readonly Good[]): number[] {
  const share = Math.max(1, Math.floor(mostIcons / goods.length));
  return goods.flatMap(({ id, num }) => Array<number>(Math.min(num, share)).fill(id)).slice(0, mostIcons);
}

/** Lets one icon of a burst pop up, as large and then as small as told, and fly. All points are the parent's. */
export function flyGood(
  parent: Node,
  goodId: number,
  index: number,
  began: Point,
  end: Point,
  [large, small]: readonly [number, number],
  arrived?: () => void,
): void {
  const icon = PoolMgr.instance.getPublicResSprite(parent);
  if (!icon) return;
  const [dx, dy] = pattern[index]!;
  const [x, y] = [began.x + dx, began.y + dy];
  icon.active = true;
  icon.get(PbResSprite)!.freshRes(itemPicture(goodId));
  icon.place(x, y);
  icon.scale = 0;
  tween(
    icon,
    wait(rhythm * index),
    to<Node>(popTime, { scale: large * iconScale }),
    to<Node>(popTime, { scale: small * iconScale }),
    to<Node>(Math.hypot(end.x - x, end.y - y) / speed, { x: end.x, y: end.y }),
    call(() => {
      PoolMgr.instance.putPublicResSprite(icon);
      arrived?.();
    }),
  );
}
