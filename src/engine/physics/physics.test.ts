/*
 * Drops round bodies onto a static floor in a real `PhysicsWorld` and checks where their nodes
 * come to lie and which `touched` handlers run. Every test gets a new world under the shared
 * engine root. `ball` appends its node before it adds the body, since a body that is enabled
 * without a world above it throws.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { engine, Node } from '#engine';
import { PhysicsWorld, RigidBody } from './index';

let world: Node;

beforeEach(() => {
  engine.root.clearChildren();
  world = new Node('world');
  world.add(PhysicsWorld);
  engine.root.append(world);
  const floor = new Node('floor', 600, 20);
  // The box is centred on its node, so its top lies at -10 + 20 / 2 = 0 and a ball of radius 20
  // rests at 20.
  floor.y = -10;
  floor.add(RigidBody, { isStatic: true });
  world.append(floor);
});

function ball(x: number, y: number, radius = 20): RigidBody {
  const node = new Node('ball');
  node.place(x, y);
  world.append(node);
  return node.add(RigidBody, { radius });
}

it('lets a body fall until it lies on another, and tells both of the touch', () => {
  const lower = ball(0, 20);
  const upper = ball(0, 200);
  engine.run(0.2);
  expect(upper.node.y).toBeLessThan(200);
  expect(upper.node.y).toBeGreaterThan(60);
  const touched = vi.fn();
  lower.touched = touched;
  upper.touched = touched;
  engine.run(3);
  expect(touched.mock.calls).toEqual(expect.arrayContaining([[upper], [lower]]));
  expect(upper.node.y).toBeCloseTo(60, 0);
});

it('moves a body to where its node is put', () => {
  const it = ball(0, 300);
  it.isStatic = true;
  engine.run(1);
  expect(it.node.y).toBe(300);
  it.node.place(100, 100);
  it.isStatic = false;
  engine.run(3);
  expect([it.node.x, Math.round(it.node.y)]).toEqual([100, 20]);
});

it('lets a body that has grown meet the neighbours that it touched before', () => {
  // Centres 40.5 apart and two radii of 20 leave a gap of 0.5; a radius of 24 makes 44 and closes
  // it.
  const left = ball(-20, 20);
  const right = ball(20.5, 20);
  engine.run(1);
  const touched = vi.fn();
  right.touched = touched;
  engine.run(1);
  expect(touched).not.toHaveBeenCalled();
  left.radius = 24;
  engine.run(0.1);
  expect(touched).toHaveBeenCalledWith(left);
});

it('goes on after a handler has taken bodies away', () => {
  const lower = ball(0, 20);
  const upper = ball(0, 100);
  upper.touched = (other) => other === lower && lower.node.destroy();
  engine.run(3);
  expect([lower.isValid, Math.round(upper.node.y)]).toEqual([false, 20]);
});

it('falls alike at any frame rate', () => {
  const places = [30, 60, 144].map((rate) => {
    const it = ball(0, 500);
    engine.run(0.5, 1 / rate);
    engine.tick(1e-6);
    const { y } = it.node;
    it.node.destroy();
    return y;
  });
  // After half a second a body falls at about 160 units a second, 3.2 in a step, so 8 leaves room
  // for two steps.
  expect(Math.max(...places) - Math.min(...places)).toBeLessThan(8);
});
