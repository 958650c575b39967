/*
 * Checks which finger movements `UICusTouch` reports as taps and which of several overlapping
 * areas hears them. `area` builds a receiver with a mock as its end listener, and `touch` plays
 * one press and lift through the engine. The tests then compare call counts, which add up over the
 * touches within a test. Areas are cleared from the root after each test, so that none can catch a
 * later finger.
 */
import { afterAll, afterEach, beforeAll, expect, it, vi } from 'vitest';
import { clock, engine, ManualClock, Node } from '#engine';
import { UICusTouch } from './UICusTouch';

/**
 * Centred on 100, 100 and 200 wide, so the finger at 50, 50 lands inside, while one lifted 400
 * units further right has left.
 */
const area = (values: Partial<UICusTouch>): { touch: UICusTouch; tapped: ReturnType<typeof vi.fn> } => {
  const node = new Node('area', 200, 200);
  node.place(100, 100);
  const touch = node.add(UICusTouch, values);
  engine.root.append(node);
  engine.tick();
  const tapped = vi.fn((_touch: unknown, custom: string) => custom);
  touch.endListener = tapped;
  return { touch, tapped };
};

/** A finger that comes down at 50, 50 and leaves so many frames later, so many units to the right. */
const touch = (frames = 1, distance = 0, rate = 60): void => {
  engine.touches.press(1, 50, 50);
  for (let i = 0; i < frames; i++) engine.tick(1 / rate);
  engine.touches.lift(1, 50 + distance, 50);
};

// Time must not depend on how fast the tests run, as taps are judged by duration.
beforeAll(() => clock.use(new ManualClock()));
afterAll(() => clock.use());
afterEach(() => engine.root.clearChildren());

// With tap detection, 19 frames and 19 units still count, but 21 frames or 20 units don't. Without
// it, duration and distance don't matter.
it.each([
  [true, 19, 19, 1],
  [true, 21, 0, 0],
  [true, 1, 20, 0],
  [false, 60, 120, 1],
  // It leaves the area: a cancelled touch counts like one that ended.
  [false, 1, 400, 1],
])('with tap detection %s hears %i frames and %i units %i times', (clickD, frames, distance, taps) => {
  const { touch: receiver, tapped } = area({ clickD, custom: 'drum' });
  const phases: string[] = [];
  receiver.swichTouchListener = (phase, _touch, custom) => phases.push(`${phase} ${custom}`);
  receiver.initialize();
  touch(frames, distance);
  expect(tapped.mock.calls.map(([, custom]) => custom)).toEqual(Array(taps).fill('drum'));
  expect(phases).toEqual(['began drum', 'ended drum']);
});

// At 5 frames a second, 9 frames last 1.8 seconds and still count, though 21 frames at 60, only
// 0.35 seconds, are too long above. A slow device thus doesn't lose its taps.
it.each([
  [5, 9, 1],
  [5, 10, 0],
  [60, 15, 1],
])('with %i frames a second hears a tap of %i frames %i times', (rate, frames, taps) => {
  const { tapped } = area({ clickD: true });
  touch(frames, 0, rate);
  expect(tapped).toHaveBeenCalledTimes(taps);
});

// The stamps 1000 and 1200 lie close together although 60 frames pass between them, which would be
// too long by frames.
it('goes by how long the finger was there, not by when the game heard of it', () => {
  const { tapped } = area({ clickD: true });
  engine.touches.press(1, 50, 50, 1000);
  for (let frames = 0; frames < 60; frames++) engine.tick();
  engine.touches.lift(1, 50, 50, 1200);
  expect(tapped).toHaveBeenCalledOnce();
});

it('keeps touches from what lies below, or lets them through', () => {
  const below = area({});
  const above = area({ swallow: false });
  touch();
  above.touch.swallow = true;
  touch();
  expect([below, above].map(({ tapped }) => tapped.mock.calls.length)).toEqual([1, 2]);
});

// The inner area sits at its parent's middle, so the finger hits both. It alone hears the first
// touch; both hear the second.
it('keeps touches from the area in which it lies, unless it lets them through', () => {
  const [outer, inner] = [area({}), area({})];
  outer.touch.node.append(inner.touch.node);
  inner.touch.node.place(0, 0);
  touch();
  inner.touch.swallow = false;
  touch();
  expect([outer, inner].map(({ tapped }) => tapped.mock.calls.length)).toEqual([1, 2]);
});

// `idle` has the highest priority but doesn't want the touch, so `last` wins and hides itself;
// nobody else in the group inherits that tap. Next, `first` and `far` tie at priority 1, and `far`
// wins because its middle at 60, 60 is nearer the finger. `other` hears both taps, being in
// another group.
it('gives a tap to one of a group, also if that goes with it, and the next tap to whoever is hit', () => {
  const values = { clickD: true, swallow: false, priorityGroup: 'map' };
  const [first, last] = [area({ ...values, priority: 1 }), area({ ...values, priority: 2 })];
  const [idle, far] = [area({ ...values, priority: 3 }), area({ ...values, priority: 1 })];
  const other = area({ ...values, priorityGroup: 'people' });
  idle.touch.isWanted = () => false;
  far.touch.node.place(60, 60);
  last.tapped.mockImplementation(() => {
    last.touch.node.active = false;
  });
  touch();
  touch();
  const areas = [first, last, idle, far, other];
  expect(areas.map(({ tapped }) => tapped.mock.calls.length)).toEqual([0, 1, 0, 1, 2]);
});
