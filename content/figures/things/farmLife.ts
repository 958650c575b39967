/** What moves on the farm by itself. */
import type { Colour } from '#content/figures/kit/colour';
import { type Part, Pen } from '#content/figures/kit/pen';
import type { Rig } from '#content/figures/kit/rig';
import { wave } from '#content/figures/kit/track';
import { rising } from './rising';
import { type Layer, thing } from './thing';

/**
 * The wings mirror each other around x 0 and the body is drawn last, over their inner edges. That
 * symmetry is what lets a change of width alone look like flapping.
 */
const butterfly = (colour: Colour): Part =>
  new Pen()
    .ellipse(-7, -4, 13, 14, colour, { line: 1.1 })
    .ellipse(7, -4, 13, 14, colour, { line: 1.1 })
    .ellipse(-5, 6, 9, 9, '#fff6e0', { line: 1 })
    .ellipse(5, 6, 9, 9, '#fff6e0', { line: 1 })
    .bar([0, -7], [0, 9], 3, '#5a3a34')
    .part([-16, -14, 32, 28]);

/** Three of them over a bed of flowers. */
export const butterflies = (): Rig => {
  // One sweep across, three up and down and two tilts per loop give a winding path that closes,
  // since the counts are whole. The width swings between 0.24 and 1, 24 times in 8 seconds, so the
  // wings fold without turning inside out.
  const fluttering = (colour: Colour, x: number, y: number, late: number): Layer => ({
    part: butterfly(colour),
    x,
    y,
    moves: {
      idle: {
        x: wave(8, 34, { late }),
        y: wave(8, 18, { times: 3, late: late + 0.2 }),
        angle: wave(8, 14, { times: 2, late }),
        scaleX: wave(8, 0.38, { times: 24, around: 0.62 }),
      },
    },
  });
  // The length must equal the 8 seconds used in the waves. The different delays keep the three
  // from flying in step.
  return thing([190, 130], { idle: 8 }, [
    fluttering('#ffb04a', -36, 26, 0),
    fluttering('#a9a0ee', 30, 44, 0.35),
    fluttering('#f59ac8', 4, 6, 0.7),
  ]);
};

/**
 * The wings come first, so the body covers where they join it.
 */
const bee: Part = new Pen()
  .ellipse(-2, -6, 8, 7, '#e6f4f8', { line: 0.8, shade: 0 })
  .ellipse(4, -6, 8, 7, '#e6f4f8', { line: 0.8, shade: 0 })
  .ellipse(0, 0, 13, 9, '#ffcf3c', { line: 1 })
  .line('M-2 -4L-2 4M2 -4L2 4', '#5a3a34', 2)
  .part([-10, -12, 22, 20]);

/**
 * Four bees share one part, start at x -33, -11, 11 and 33, and alternate between heights 24 and
 * 42.
 */
export const bees = (): Rig =>
  thing(
    [200, 120],
    { idle: 6 },
    [0, 0.22, 0.45, 0.7].map(
      (late, index): Layer => ({
        part: bee,
        x: (index - 1.5) * 22,
        y: 24 + (index % 2) * 18,
        moves: { idle: { x: wave(6, 44, { late }), y: wave(6, 15, { times: 4, late: late + 0.1 }) } },
      }),
    ),
  );

/**
 * Two see-through ovals without outline or shading; where they overlap, the smoke is denser.
 */
const puff: Part = new Pen()
  .ellipse(0, 0, 30, 26, '#ffffff', { line: 0, shade: 0, alpha: 0.7 })
  .ellipse(8, -6, 20, 18, '#ffffff', { line: 0, shade: 0, alpha: 0.7 })
  .part([-20, -20, 42, 38]);

/** From a chimney. */
export const smoke = (): Rig =>
  thing(
    [80, 130],
    { idle: 5 },
    [0, 0.33, 0.67].map((late) =>
      rising(puff, { x: 0, y: 0, height: 90, seconds: 5, late, alpha: 0.65, animations: ['idle'] }),
    ),
  );
