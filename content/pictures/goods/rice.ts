/*
 * Draws one ear of rice as an SVG, where the order of the parts is their depth: a leaf at the
 * back, the stalk, the grains, and a second leaf in front.
 */
import { across, drawing, group, round, shape } from '#content/pictures/draw/svg';
import type { PictureSource } from '#content/pictures/source';

const stalk = { light: '#b9d873', base: '#84b648', dark: '#4f8636' };
const husk = round(0.35, 0.3, 0.8, '#fffbe6', [0.45, '#f6e3a0'], [1, '#c99a4c']);

/** It hangs from its tip. */
const grain = (x: number, y: number, turn: number): string =>
  group(
    { x, y, turn },
    shape('M0 0Q9 7 8 17Q7 25 0 28Q-7 25 -8 17Q-9 7 0 0Z', { fill: husk }),
    shape('M-3 9Q-4 15 -2 20', { stroke: '#ffffff', width: 2.5, opacity: 0.7 }),
  );

const leaf = (path: string): string => shape(path, { fill: across(stalk.dark, stalk.base, stalk.light) });

/**
 * Stroked twice, 7 wide in dark and 4 wide in the base colour, which leaves a rim of 1.5 on either
 * side. The grains are placed by hand along this curve and have to move with it; the last hangs
 * from its end at 109, 60.
 */
const bow = 'M46 122Q44 60 62 32Q78 10 100 34Q108 44 109 60';

/** Rice bows under its grains, where wheat stands upright. Soft and shining like the set that other crops come from. */
export const riceEar: PictureSource = {
  svg: drawing(
    128,
    128,
    leaf('M48 124Q40 80 8 58Q30 62 44 84Q52 100 54 124Z'),
    shape(bow, { stroke: stalk.dark, width: 7 }),
    shape(bow, { stroke: stalk.base, width: 4 }),
    grain(66, 30, 34),
    grain(80, 20, 26),
    grain(92, 25, 20),
    grain(76, 24, -24),
    grain(90, 26, -30),
    grain(101, 37, 18),
    grain(102, 36, -32),
    grain(107, 50, 20),
    grain(108, 50, -24),
    grain(109, 60, 0),
    leaf('M42 124Q44 96 70 74Q88 62 104 98Q86 80 72 90Q56 102 54 124Z'),
  ),
};
