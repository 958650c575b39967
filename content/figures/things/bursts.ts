/*
 * Draws small parts such as stars, flowers and rings, and turns parts into the moving layers that
 * the effect rigs spread into their lists. A part is drawn around its own origin with y running
 * down, while a layer's y runs up. The layer builders write keys only under the animation name
 * they are given, so that name must be one the rig has a length for.
 */
import type { Colour } from '#content/figures/kit/colour';
import { type OutlinePoint, type Part, Pen } from '#content/figures/kit/pen';
import { keysBy, scaled } from '#content/figures/kit/track';
import type { Layer } from './thing';

/**
 * Ten points, 36 degrees apart from the top, swing between 11 and 5.2 from the centre, which gives
 * five tips.
 */
export const starShape: OutlinePoint[] = Array.from({ length: 10 }, (_, index): OutlinePoint => {
  const angle = (index * Math.PI) / 5;
  const reach = index % 2 ? 5.2 : 11;
  return [Math.sin(angle) * reach, -Math.cos(angle) * reach, true];
});
export const star = (colour: Colour): Part => new Pen().blob(starShape, colour).part([-14, -14, 28, 28]);
export const glint: Part = new Pen()
  .path('M0 -11Q1.4 -1.4 11 0Q1.4 1.4 0 11Q-1.4 1.4 -11 0Q-1.4 -1.4 0 -11Z', '#fff6c8', {
    line: 1,
    lineColour: '#f2b84b',
    shade: 0,
  })
  .part([-14, -14, 28, 28]);
export const puff: Part = new Pen()
  .ellipse(0, 0, 34, 30, '#fffaf0', { line: 1.6, lineColour: '#d9c2a0', shade: 0.6 })
  .part([-20, -18, 40, 36]);
/**
 * With `flat` at 0.4 the radii are 40 and 16, a circle seen lying on the ground.
 */
export const ring = (colour: Colour, flat = 1): Part =>
  new Pen()
    .line(`M-40 0a40 ${40 * flat} 0 1 0 80 0a40 ${40 * flat} 0 1 0 -80 0`, colour, 6)
    .part([-46, -46, 92, 92]);
export const note: Part = new Pen()
  .line('M-3 8L-3 -10L10 -13L10 4', '#b5536b', 3.2)
  .ellipse(-7, 8.6, 10, 8, '#f28a9f', { line: 1.6 })
  .ellipse(6, 5, 10, 8, '#f28a9f', { line: 1.6 })
  .part([-18, -20, 36, 38]);
export const flower = (colour: Colour): Part => {
  const pen = new Pen();
  for (let petal = 0; petal < 5; petal++)
    pen.at(0, 0, () => void pen.ellipse(0, -6.4, 9, 11, colour, { line: 1.2 }), { angle: petal * 72 });
  // The heart comes last so that it covers the roots of the petals.
  return pen.ellipse(0, 0, 7, 7, '#ffe08a', { line: 1.2 }).part([-16, -16, 32, 32]);
};

interface Throw {
  /**
   * Dealt out in turn, so the list must not be empty.
   */
  parts: Part[];
  count: number;
  seconds: number;
  reach: number;
  /** How much flatter than a circle the throw is. */
  flat?: number;
  /** How far the thrown parts drop again. */
  fall?: number;
  y?: number;
  /**
   * Must stay below 0.86 of `seconds`, or the shortest flights get keys that run backwards.
   */
  start?: number;
  size?: number;
}

/** Parts that fly apart in all directions and fade. */
export const thrown = (
  animation: string,
  { parts, count, seconds, reach, flat = 1, fall = 0, y = 0, start = 0, size = 1 }: Throw,
): Layer[] =>
  Array.from({ length: count }, (_, index) => {
    // Odd parts go 0.35 of a step further round: of 12, number 1 flies at 40.5 degrees instead of
    // 30.
    const angle = ((index + 0.35 * (index % 2)) / count) * Math.PI * 2;
    const far = reach * (index % 2 ? 0.72 : 1);
    const dx = Math.cos(angle) * far;
    const dy = Math.sin(angle) * far * flat;
    // Numbers 0, 3, 6 and so on finish early, so the parts don't vanish together.
    const end = seconds * (index % 3 ? 1 : 0.86);
    const way = end - start;
    // Height peaks at 55% of the flight and then loses `fall`, while x runs on to the end. The
    // part stays invisible until just after `start`, which hides it while it waits in the middle.
    return {
      part: parts[index % parts.length]!,
      y,
      moves: {
        [animation]: {
          x: keysBy('out', start, 0, end, dx),
          y: keysBy('out', start, 0, start + way * 0.55, dy, end, dy - fall),
          angle: keysBy('linear', start, 0, end, index % 2 ? 170 : -150),
          ...scaled(keysBy('out', start, 0.2 * size, start + way * 0.3, 1.1 * size, end, 0.4 * size)),
        },
      },
      fades: {
        [animation]: keysBy('linear', 0, 0, start + 0.01, 0, start + 0.02, 1, start + way * 0.6, 1, end, 0),
      },
    };
  });

/**
 * A ring of radius 40 taken from 0.3 to 1.9 grows from 12 to 76. The alpha holds for the first 40%
 * of the time and then runs out to 0.
 */
export const opening = (
  animation: string,
  part: Part,
  seconds: number,
  from: number,
  to: number,
  { y = 0, alpha = 0.9 } = {},
): Layer => ({
  part,
  y,
  moves: {
    [animation]: { ...scaled(keysBy('out', 0, from, seconds, to)) },
  },
  fades: { [animation]: keysBy('linear', 0, alpha, seconds * 0.4, alpha, seconds, 0) },
});
