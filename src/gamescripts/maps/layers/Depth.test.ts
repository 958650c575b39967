/*
 * Checks the sorting height of people near two long things against the side they should be on.
 */
import { expect, it } from 'vitest';
import { Depth } from './Depth';

it('has everybody on the right side of a long counter, also between it and a table', () => {
  const depth = new Depth();
  const [counter, table] = [
    { x: 0, y: 0, ground: [60, 190] as const },
    { x: 310, y: 15, ground: [80, 200] as const },
  ];
  depth.add(table);
  depth.add(counter);
  const before = { counter: counter.y, table: table.y };
  // At (-110, -10) a is -45, beyond the counter's -30, so the height becomes 0.99: behind, though
  // -10 is lower.
  const places: [x: number, y: number, thing: keyof typeof before, isBefore: boolean][] = [
    [40, -70, 'counter', true],
    [-110, -10, 'counter', false],
    [140, 8, 'counter', true],
    [190, 5, 'table', false],
    [330, -60, 'table', true],
  ];
  const seen = places.map(([x, y, thing]) => [x, y, thing, depth.heightOf({ x, y }) < before[thing]]);
  expect(seen).toEqual(places);
});
