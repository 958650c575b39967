import { build, call, type Node, to, tween } from '#engine';
import { label } from '#kit';

const height = 75;

/** So many points more: the number rises from the middle of the node. */
export function risingPoints(parent: Node, points: number): void {
  const text = build(label('', { style: 'big', fontSize: 36, caption: { text: `+${points}` } }));
  parent.append(text);
  tween(
    text,
    to(0.6, { y: height * 0.8 }, 'sineOut'),
    to(0.4, { y: height, opacity: 0 }),
    call(() => text.destroy()),
  );
}
