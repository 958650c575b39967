import { build, call, type Node, type Point, to, tween, wait } from '#engine';
import { label } from '#kit';

const height = 75;

/** Room for one number. Those that rise at once stand side by side, away from the screen's edge. */
const room = { width: 92, height: 40 };
const lanes = [0, 1, 2, 3];

/** So many points more: the number rises from a place of the node. */
export function risingPoints(parent: Node, points: number, { x, y }: Point = { x: 0, y: 0 }): void {
  const others = parent.children.filter(({ name }) => name === 'points');
  const isFree = (place: number): boolean =>
    others.every((other) => Math.abs(other.x - place) >= room.width || Math.abs(other.y - y) >= room.height);
  const inwards = x < 0 ? room.width : -room.width;
  const text = build(label('points', { style: 'big', fontSize: 36, caption: { text: `+${points}` } }));
  text.place(lanes.map((lane) => x + lane * inwards).find(isFree) ?? x, y);
  text.scale = 0.5;
  parent.append(text);
  tween(text, to(0.18, { scale: 1 }, 'backOut'));
  tween(text, wait(0.7), to(0.3, { opacity: 0 }));
  tween(
    text,
    to(1, { y: y + height }),
    call(() => text.destroy()),
  );
}
