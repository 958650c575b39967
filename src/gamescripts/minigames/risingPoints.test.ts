/*
 * Lets numbers rise from one place in quick succession and checks that no two overlap and that all
 * remove themselves.
 */
import { expect, it } from 'vitest';
import { engine, Node } from '#engine';
import { risingPoints } from './risingPoints';

it('keeps the points of a cascade apart while they rise', () => {
  const parent = new Node('score');
  engine.root.append(parent);
  // Shows that several were up together; otherwise the distances would prove nothing.
  let most = 0;
  for (let group = 0; group < 8; group++) {
    risingPoints(parent, 256, { x: -300, y: 0 });
    const places = parent.children.map(({ x, y }) => ({ x, y }));
    most = Math.max(most, places.length);
    for (const [index, a] of places.entries()) {
      for (const b of places.slice(index + 1)) {
        expect(Math.abs(a.x - b.x) >= 80 || Math.abs(a.y - b.y) >= 36).toBe(true);
      }
    }
    // A number lives for one second, so about four share the space.
    engine.run(0.25);
  }
  expect(most).toBeGreaterThan(2);
  engine.run(1);
  expect(parent.children).toEqual([]);
});
