/*
 * Makes the looping layers that other things put over fire and food: puffs that climb and fade,
 * and flames that flicker. A puff may set out in the middle of the loop, so its path is cut in two
 * and the keys for height, width and strength must all break at the same moment. That moment falls
 * where the puff is fully faded, which hides its leap back to the bottom.
 */
import type { Part } from '#content/figures/kit/pen';
import { Pen } from '#content/figures/kit/pen';
import { keysBy, wave } from '#content/figures/kit/track';
import type { Layer } from './thing';

/** A puff that rises and fades, again and again; `late` is the share of the loop at which it sets out. */
export const rising = (
  part: Part,
  {
    x,
    y,
    height,
    seconds,
    late = 0,
    alpha = 0.9,
    animations,
  }: {
    x: number;
    y: number;
    height: number;
    seconds: number;
    late?: number;
    alpha?: number;
    animations: string[];
  },
): Layer => {
  // With late 0.35, a height of 44 and 2.4 seconds, the puff begins the loop at 28.6, reaches 44
  // at 0.84, drops to 0 within a thousandth of a second and is back at 28.6 when the loop ends.
  // The tiny gap keeps the times rising. Late must be at least 0 and stay below 1; at 0 there is
  // no cut, so the plain keys serve.
  const start = late * seconds;
  const each = <T>(value: T): Record<string, T> =>
    Object.fromEntries(animations.map((name) => [name, value]));
  // Where the way is cut by the loop's end, it goes on from the loop's start.
  const cut = (1 - late) * height;
  return {
    part,
    x,
    y,
    only: animations,
    moves: each({
      y:
        late === 0
          ? keysBy('linear', 0, 0, seconds, height)
          : keysBy('linear', 0, cut, start, height, start + 0.001, 0, seconds, cut),
      x: wave(seconds, 3, { late }),
      scaleX:
        late === 0
          ? keysBy('linear', 0, 0.6, seconds, 1.2)
          : keysBy(
              'linear',
              0,
              0.6 + 0.6 * (1 - late),
              start,
              1.2,
              start + 0.001,
              0.6,
              seconds,
              0.6 + 0.6 * (1 - late),
            ),
    }),
    fades: each(keysBy('linear', ...fade(late, seconds).flatMap(([time, value]) => [time, value * alpha]))),
  };
};

/** In within a fifth of the way, out at its end. */
const fade = (late: number, seconds: number): [number, number][] => {
  // Takes the share of the puff's own way, not of the loop: 0.1 gives 0.5, 0.2 gives 1 and 0.6
  // gives 0.5 again.
  const strength = (share: number): number => (share < 0.2 ? share / 0.2 : (1 - share) / 0.8);
  const shares = [0, 0.2, 1].map((share): [number, number] => [(share + late) % 1, strength(share)]);
  // The strength at the loop's seam, used for its first and last key so that both ends meet. With
  // late 0.35 the puff is 0.65 on its way there, which gives 0.4375.
  const edge = strength((1 - late) % 1);
  // Shifting may carry a key past the end, so they are sorted again; one that lands on 0 is
  // dropped, as the start key already stands there.
  const inner = shares.filter(([time]) => time > 0).sort(([a], [b]) => a - b);
  const start: [number, number] = late === 0 ? [0, 0] : [0, edge];
  const end: [number, number] = late === 0 ? [1, 0] : [1, edge];
  return [start, ...inner, end].map(([time, value]) => [time * seconds, value]);
};

export const steam: Part = new Pen()
  .line('M0 12C-10 3 9 -4 0 -14', '#ffffff', 7, 0.8)
  .part([-16, -22, 32, 42]);

export const smoke: Part = new Pen()
  .ellipse(-5, 3, 17, 14, '#efe6dc', { line: 0, shade: 0.4, alpha: 0.8 })
  .ellipse(6, -3, 18, 16, '#f7f0e6', { line: 0, shade: 0.4, alpha: 0.8 })
  .part([-18, -16, 38, 32]);

/** Flickers over a fire. */
export const flame = (
  x: number,
  y: number,
  size: number,
  late: number,
  animations: string[],
  seconds: number,
): Layer => {
  // The base of the flame lies near the origin, so stretching makes it grow upwards. Size is the
  // middle of the scaling, and width shrinks while height grows. The number of flickers is rounded
  // to a whole one so the loop closes: 2.4 seconds give 7.
  const pen = new Pen();
  pen.blob('0,4 -9,0 -8,-11 -3,-17 -2,-27! 6,-16 9,-8 8,0', '#f58a3c', { lineColour: '#c9562f' });
  pen.blob('0,3 -5,-1 -3,-9 0,-16! 5,-7 5,-1', '#ffd95e', { line: 0, shade: 0 });
  return {
    part: pen.part([-14, -32, 28, 42]),
    x,
    y,
    moves: Object.fromEntries(
      animations.map((name) => [
        name,
        {
          scaleY: wave(seconds, size * 0.2, { times: Math.round(seconds / 0.34), late, around: size }),
          scaleX: wave(seconds, size * -0.1, { times: Math.round(seconds / 0.34), late, around: size }),
          angle: wave(seconds, 5, { times: Math.round(seconds / 0.5), late }),
        },
      ]),
    ),
  };
};
