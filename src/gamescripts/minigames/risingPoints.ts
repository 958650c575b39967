import { build, call, type Node, type Point, to, tween } from '#engine';
import { label } from '#kit';

const height = 75;

/** So many points more: the number rises from a place of the node. */
export function risingPoints(parent: Node, points: number, { x, y }: Point = { x: 0, y: 0 }): void {
  const text = build(label('', { style: 'big', fontSize: 36, caption: { text: `+${points}` } }));
  text.place(x, y);
  parent.append(text);
  tween(
    text,
    to(0.6, { y: y + height * 0.8 }, 'sineOut'),
    to(0.4, { y: y + height, opacity: 0 }),
    call(() => text.destroy()),
  );
}
