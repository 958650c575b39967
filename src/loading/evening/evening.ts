import { ClipPlayer, type Content, has, type NodeDescription, node, Sprite } from '#engine';
import { picture } from '#kit';
import { Firefly } from './Firefly';
import { Glimmer } from './Glimmer';
import { Smoke } from './Smoke';

/** The restaurant at dusk, with what moves in it. Places count from the middle of the picture. */

const warm = 0xffc860;

const glow = (x: number, y: number, size: number, tint: number, ...contents: Content[]): NodeDescription =>
  node('', { x, y, size: [size, size] }, has(Sprite, { source: 'theme/glow', tint }), ...contents);

/** [x, y, size] of the stars that twinkle. */
const stars = [
  [-250, 700, 26],
  [-120, 640, 18],
  [40, 720, 22],
  [-300, 560, 16],
  [-60, 540, 20],
  [130, 590, 16],
  [310, 700, 18],
  [-190, 430, 14],
  [300, 420, 16],
] as const;

/** [x, y, size] of windows, lanterns and the lamps in the trees. */
const lamps = [
  [-130, -244, 190],
  [130, -244, 190],
  [0, -80, 130],
  [-221, -206, 110],
  [221, -206, 110],
  [-300, -115, 70],
  [300, -115, 70],
] as const;

const fireflies = [
  [-270, -330],
  [255, -360],
  [-200, -470],
  [230, -540],
  [120, -420],
] as const;

/** A figure that goes on with what it does. */
export const figure = (path: string, animation: string, place: { x: number; y: number; scale: number }) =>
  node(
    '',
    place,
    has(ClipPlayer, {
      clips: [{ name: animation, length: 1, loop: true, figure: { path, animation } }],
      playsAtOnce: true,
    }),
  );

export const evening = (): NodeDescription =>
  node(
    'evening',
    {},
    picture('', 'loading:textures/evening'),
    ...stars.map(([x, y, size]) =>
      node(
        '',
        { x, y, size: [size, size] },
        has(Sprite, { source: 'theme/spark' }),
        has(Glimmer, { low: 0, seconds: 1.2 }),
      ),
    ),
    node(
      '',
      { x: 130, y: 150 },
      has(Smoke),
      ...[0, 1, 2, 3, 4, 5, 6].map((index) => picture(`puff${index}`, 'theme/glow')),
    ),
    ...lamps.map(([x, y, size]) => glow(x, y, size, warm, has(Glimmer, { low: 40, high: 150, seconds: 2 }))),
    figure('spines_new/order_1', 'f_idle', { x: 70, y: -352, scale: 1 }),
    figure('spines/public/cat', 'idle', { x: -70, y: -380, scale: 1 }),
    ...fireflies.map(([x, y]) => glow(x, y, 26, 0xfff0a0, has(Firefly))),
  );
