import { type Label, stopTweens, to, tween } from '#engine';

/** Writes a number, which gives a beat when it has changed. */
export function showCount(label: Label, count: number): void {
  const text = String(count);
  if (label.text === text) return;
  label.text = text;
  stopTweens(label.node);
  label.node.scale = 1.3;
  tween(label.node, to(0.25, { scale: 1 }, 'backOut'));
}
