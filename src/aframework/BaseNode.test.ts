/*
 * Checks the set-up, backdrop, tap binding, pop-in and separated parts of `BaseNode` on a headless
 * engine. Each test opens its own window on the shared `engine.root`, drives it with explicit
 * ticks and touches, and reads back node state or recorded taps. Opening does not set the window
 * up, so tests that need the backdrop call `setupUi` themselves. The root is emptied after each
 * test.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Button, build, engine, has, Node, node, Sprite, useServices, view } from '#engine';
import { tap } from '#engine/headless/finger';
import { headlessServices } from '#engine/headless/headless';
import { BaseNode } from './BaseNode';
import { Env } from './Env';

class UIWindow extends BaseNode {
  readonly taps: unknown[] = [];
  onTap(_touch: unknown, custom: string): void {
    this.taps.push(custom);
  }
  popIn(done: () => void): void {
    this._tipNodeScaleToMax(done);
  }
}

/**
 * The window stands at the middle of the visible area, so places inside the unscaled content equal
 * the centre coordinates that `toCenterVec` returns.
 */
const open = (): UIWindow => {
  const content = node('nodeContent', { size: [200, 200] }, node('button', { size: [100, 100] }));
  const splash = node('SpriteSplash', {}, has(Sprite));
  const root = build(node('UIWindow', { x: 360, y: 640 }, has(UIWindow), splash, content));
  engine.root.append(root);
  return root.get(UIWindow)!;
};

beforeEach(() => {
  Env.isDebug = false;
  useServices(headlessServices());
});
afterEach(() => engine.root.clearChildren());

it('is set up once, with a dark backdrop that keeps touches', () => {
  const window = open();
  const initialize = vi.spyOn(window, 'initialize');
  expect(window.isInit).toBe(false);
  window.setupUi();
  window.setupUi();
  expect([window.isInit, initialize.mock.calls.length]).toEqual([true, 1]);
  const splash = window.node.child('SpriteSplash')!;
  expect([splash.size, splash.opacity]).toEqual([{ width: view.width, height: view.height }, 168]);
  window.setSplashOpacity(0);
  window.setOpacity(0);
  expect([splash.opacity, window.node.opacity]).toEqual([0, 255]);

  const below = new Node('below', view.width, view.height);
  below.place(360, 640);
  below.add(Button);
  // Index 0 puts this full-size button beneath the window. The press at (20, 20) misses the
  // content, which covers 260 to 460 across, so the backdrop has to stop it.
  engine.root.insert(below, 0);
  engine.touches.press(1, 20, 20);
  expect(below.get(Button)!.isPressed).toBe(false);
  engine.touches.cancel(1);
  engine.tick();
  window.setSplashClick('onTap');
  tap({ x: 20, y: 20 });
  expect(window.taps).toEqual(['']);
});

it('binds a tap to a method of its own by name; the next one takes its place', () => {
  const window = open();
  window.setupUi();
  // Part of a larger window, under a name of its own.
  window.node.name = 'node_part';
  const button = window.node.find('nodeContent/button')!;
  window.registButtonClick(button, 'nothing');
  window.registButtonClick(button, 'onTap', 'tea');
  tap(window.node);
  expect(window.taps).toEqual(['tea']);
  // Nobody can press a button that is gone.
  window.registButtonClick(undefined, 'onTap');
});

it('pops its content in', () => {
  const window = open();
  const done = vi.fn();
  window.popIn(done);
  // Up to 1.05 in 0.15 s, then down to 1 in 0.1 s: a third of the way up gives 0.35, and half of
  // the way back gives 1.025.
  const scales = [0.05, 0.1, 0.05, 0.05].map((seconds) => {
    engine.tick(seconds);
    return Number(window.nodeContent!.scale.toFixed(3));
  });
  expect(scales).toEqual([0.35, 1.05, 1.025, 1]);
  expect(done).toHaveBeenCalledTimes(1);
});

it('knows where a button will be while the window still pops in', () => {
  const window = open();
  const button = window.nodeContent!.child('button')!;
  button.place(40, -60);
  const places = [window.toCenterVec(button)];
  window.popIn(() => {});
  // The pop-in has just set the scale to 0, and after 0.1 s it is 0.7. Measured as drawn, the
  // button would then lie at (28, -42).
  places.push(window.toCenterVec(button));
  engine.tick(0.1);
  places.push(window.toCenterVec(button, 0, 0));
  expect(places).toEqual(Array(3).fill({ x: 40, y: -60 }));
});

it('moves separated parts along, each at its own place', () => {
  const window = open();
  window.nodeContent!.place(10, 5);
  window.separates = [window.nodeContent!];
  window.setupUi();
  // Adding each move to the last place would end at 610; the part must end at 300 + 10.
  for (const x of [100, 200, 300]) window.setPosition({ x, y: 0 });
  expect(window.nodeContent!.parent).toBe(engine.root.child('layer_1'));
  expect(window.nodeContent!.position).toEqual({ x: 310, y: 5 });
  window.resetClear();
  expect(window.nodeContent!.parent).toBe(window.node);
  expect([window.node.position, window.nodeContent!.position]).toEqual([
    { x: 0, y: 0 },
    { x: 10, y: 5 },
  ]);
});
