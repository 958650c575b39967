/*
 * Poses a small two-bone figure at chosen moments and compares the results with values worked out
 * by hand. Each test builds its own FigurePose from the shared document, because play, seek and
 * advance change the pose in place.
 */
import { expect, test } from 'vitest';
import type { FigureDocument } from './document';
import { Figure } from './figure';
import { FigurePose } from './pose';

/** An arm on a body that leans; the hand holds a cup, which the second animation hides half way. */
const document: FigureDocument = {
  size: [20, 40],
  pictures: [
    { path: 'body', x: 0, y: 10 },
    { path: 'cup', x: 2, y: 0 },
  ],
  bones: [
    { x: 0, y: 0 },
    { parent: 0, x: 0, y: 20 },
  ],
  views: {
    front: [{ bone: 0, picture: 0 }, { bone: 1 }],
    back: [{ bone: 0, picture: 0, tint: 0x808080 }],
  },
  points: { hand: { bone: 1, x: 10, y: 0 } },
  animations: {
    idle: { view: 'front', seconds: 2, bones: {} },
    lean: {
      view: 'front',
      seconds: 1,
      bones: { 0: { angle: ['linear', 0, 0, 1, 90], scaleX: ['step', 0, 2] } },
      slots: { 1: { picture: ['step', 0, 1, 0.5, -1], alpha: ['linear', 0, 1, 1, 0] } },
    },
    away: {
      view: 'back',
      seconds: 1,
      bones: {},
      slots: { 0: { tint: ['linear', 0, 0x000000, 1, 0xff0080] } },
    },
  },
};

test('bones carry their children, pictures and points, and slots switch', () => {
  const pose = new FigurePose(new Figure(document));
  expect([pose.animation, pose.count]).toEqual(['idle', 1]);
  pose.play('lean');
  pose.seek(0.4);
  expect(pose.parts.slice(0, pose.count).map(({ picture }) => picture)).toEqual([0, 1]);
  expect(pose.parts[1]!.alpha).toBeCloseTo(0.6);
  pose.seek(1);
  // At second 1 the cup's picture key is -1 and its alpha 0, so only the body is left.
  expect(pose.count).toBe(1);
  // Turned by a quarter, up has become left; the width is doubled along the figure's own x axis.
  expect(pose.parts[0]!.x).toBeCloseTo(-10);
  // The arm's 20 up turns into 20 left, and the hand's 10 along x, doubled, points up: (-20, 20).
  expect(pose.point('hand')!.x).toBeCloseTo(-20);
  expect(pose.point('hand')!.y).toBeCloseTo(20);
  expect(pose.point('tail')).toBeNull();
  pose.play('away');
  pose.seek(0.5);
  // Channels blend apart: half of 0xff is 127.5, rounded to 0x80, and half of 0x80 is 0x40.
  expect(pose.parts[0]!.tint).toBe(0x800040);
});

test('passes are counted, a single one ends, an unknown animation changes nothing', () => {
  const pose = new FigurePose(new Figure(document));
  pose.play('lean');
  // The time left over carries on: 0.9, then 1.1 leaves 0.1, then 2.6 leaves 0.6.
  expect([pose.advance(0.9), pose.advance(0.2), pose.advance(2.5)]).toEqual([0, 1, 2]);
  expect(pose.time).toBeCloseTo(0.6);
  expect(pose.play('dance')).toBe(false);
  expect(pose.animation).toBe('lean');
  pose.play('lean', false);
  expect([pose.advance(0.5), pose.ended, pose.advance(0.6), pose.ended, pose.advance(1)]).toEqual([
    0,
    false,
    1,
    true,
    0,
  ]);
  // The ended pass keeps its last pose, at 90 degrees.
  expect(pose.point('hand')!.x).toBeCloseTo(-20);
});

test('a new animation of the same view fades in from where the old one was', () => {
  const pose = new FigurePose(new Figure(document));
  pose.play('lean');
  pose.advance(0.5);
  pose.play('idle');
  pose.advance(0.04);
  // The lean stood at 45 degrees; 0.04 of the 0.08 seconds of fading leave half of that, 22.5.
  const half = Math.atan2(pose.parts[0]!.b, pose.parts[0]!.a) * (180 / Math.PI);
  expect(half).toBeGreaterThan(5);
  expect(half).toBeLessThan(40);
  pose.advance(0.1);
  expect(pose.parts[0]!.b).toBeCloseTo(0);
});
