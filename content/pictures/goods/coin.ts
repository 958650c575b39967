/*
 * Draws the coin as discs laid over each other: a dark edge 3 lower than the rest, a bright rim,
 * and a sunken field shaded from dark to light. The spruce is then painted twice, dark at 107 and
 * pale at 103, so the lower copy shows as a shadow of 4. The blurred gleam comes last.
 */
import { circle, oval } from '#content/pictures/draw/paths';
import { around, down, drawing, group, shape } from '#content/pictures/draw/svg';
import { spruce as tree } from '#content/pictures/draw/textures';
import { palette, type Ramp } from '#content/pictures/palette';
import type { PictureSource } from '#content/pictures/source';

const { honey } = palette;

/**
 * Gives base and deep the same colour, so that the tree is one even tone.
 */
const flat = (color: string): Ramp => ({ ...honey, base: color, deep: color });

/** The tree stands out of the metal, with its shadow below. */
const mark = (color: string, y: number): string =>
  group({ x: 64, y }, tree(80, flat(color), { tiers: 3, plain: true }));

/** The house's own money: a spruce on gold. */
export const coin: PictureSource = {
  svg: drawing(
    128,
    128,
    shape(circle(64, 66, 59), { fill: '#a9570a' }),
    shape(circle(64, 63, 59), { fill: down(honey.shine, [0.35, honey.light], [1, '#f39a1c']) }),
    shape(circle(64, 63, 48), { fill: down('#e08a12', [0.5, '#f0a425'], [1, '#ffcf52']) }),
    shape(circle(64, 65, 45), {
      fill: around(60, [0, '#ffcb45'], [0.7, '#fdb52c'], [1, '#f0a01e']),
    }),
    mark('#b8680c', 107),
    mark('#fff0a0', 103),
    shape(oval(40, 30, 13, 6), { fill: '#ffffff', opacity: 0.75, blur: 1.5 }),
  ),
};
