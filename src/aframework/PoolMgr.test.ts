/*
 * Checks pooling with a new `PoolMgr` in each test instead of the shared instance. Nodes go in
 * through `putNode`, filed under their own name or a given one, and come back through `getNode` or
 * `getNodeByName`. Running the engine afterwards shows whether old motion or timers outlived the
 * rest.
 */
import { expect, it, vi } from 'vitest';
import { Component, engine, has, node, prefab, to, tween } from '#engine';
import { PoolMgr } from './PoolMgr';

const cell = prefab('test', 'prefabs/cell', () => node('cell'));

// `first` is put back twice but keeps its one place below `last`, so the second put neither moves
// nor doubles it.
it('hands nodes out again, the last one first, at rest and without a parent', () => {
  const pool = new PoolMgr();
  const [first, last] = [1, 2].map(() => pool.getNode(cell, engine.root));
  tween(first!, to(1, { x: 100 }));
  for (const node of [first, last, first]) pool.putNode(node!);
  expect([first!.parent, first!.active]).toEqual([null, false]);
  expect([pool.getNode(cell), pool.getNode(cell, engine.root)]).toEqual([last, first]);
  expect([last!.parent, last!.active, first!.parent]).toEqual([null, true, engine.root]);
  engine.run(0.5);
  expect(first!.x).toBe(0);
  expect(pool.getNode(cell)).not.toBe(last);
});

// The node returns to the root before the engine runs, as a surviving 0.2 second timer would show
// only there.
it('leaves nothing running in what rests', () => {
  const pool = new PoolMgr();
  const sign = node('sign');
  const cellWithSign = prefab('test', 'prefabs/signed', () => node('signed', {}, has(Component), sign));
  const kept = pool.getNode(cellWithSign, engine.root);
  const late = vi.fn();
  kept.get(Component)!.after(0.2, late);
  tween(kept.child('sign')!, to(1, { x: 100 }));
  pool.putNode(kept);
  engine.root.append(pool.getNodeByName('signed')!);
  engine.run(0.5);
  expect([kept.child('sign')!.x, late.mock.calls.length]).toEqual([0, 0]);
});

// `gone` is destroyed before it is put back and `last` while it rests, so only `first` comes out.
it('forgets nodes that were destroyed', () => {
  const pool = new PoolMgr();
  const [first, last, gone] = [1, 2, 3].map(() => pool.getNode(cell));
  gone!.destroy();
  for (const node of [first, last, gone]) pool.putNode(node!, 'cells');
  last!.destroy();
  expect([pool.getNodeByName('cells'), pool.getNodeByName('cells')]).toEqual([first, undefined]);
  pool.putNode(first!);
  pool.clearPool('cell');
  expect(first!.isValid).toBe(false);
});
