/*
 * Draws small screens that carry either a play triangle or a short word. Both kinds pass their
 * shapes to one function, which puts them on the same screen and canvas, so the icons can replace
 * each other without a change of size.
 */
import { lettering } from '#content/pictures/draw/lettering';
import { box } from '#content/pictures/draw/paths';
import { down, drawing, group, shape } from '#content/pictures/draw/svg';
import { palette, type Ramp } from '#content/pictures/palette';
import { inFolder, type PictureList, type PictureSource } from '#content/pictures/source';

const { sky, stone, honey, berry, tomato, leaf } = palette;

const screen = (ramp: Ramp): string =>
  [
    shape(box(2, 8, 92, 78, 18), { fill: ramp.edge }),
    shape(box(6, 12, 84, 68, 14), { fill: down(ramp.light, [0.6, ramp.base], [1, ramp.base]) }),
  ].join('');

const written = (text: string, size: number, ramp: Ramp): string => {
  const { path, width } = lettering(text, size);
  // Centres the word on the screen, whose face runs from 12 to 80 with its middle at 46. The
  // baseline lies 0.36 of the size lower: 61.84 for 44.
  const place = { x: 48 - width / 2, y: 46 + size * 0.36 };
  return (
    group(place, shape(path, { fill: ramp.edge, stroke: ramp.edge, width: 9 })) +
    group(place, shape(path, { fill: '#ffffff' }))
  );
};

const sign = (ramp: Ramp, ...parts: string[]): PictureSource => ({
  svg: drawing(96, 92, screen(ramp), ...parts),
  scale: 2,
});

/**
 * The corners average about 47 across, near the middle of 48, so the triangle looks centred though
 * its box isn't.
 */
const triangle = 'M38 28L66 46L38 64Z';
/**
 * Strokes of 14 and 6 leave a dark rim of 4 units around the white.
 */
const play = (ramp: Ramp): PictureSource =>
  sign(
    ramp,
    shape(triangle, { fill: ramp.edge, stroke: ramp.edge, width: 14 }),
    shape(triangle, { fill: '#ffffff', stroke: '#ffffff', width: 6 }),
  );

const word = (text: string, size: number, ramp: Ramp): PictureSource => sign(ramp, written(text, size, ramp));

/** What a button costs: a video, or nothing for VIPs. Some channels have to call the video an advertisement. */
export const videos: PictureList = inFolder('textures', {
  icon_bofang2: play(tomato),
  icon_bofanghuise: play(stone),
  icon_AD1: word('AD', 44, tomato),
  icon_AD2: word('AD', 44, stone),
  icon_VIP: word('VIP', 36, leaf),
  icon_VIP1: word('VIP', 36, sky),
  icon_VIP2: word('VIP', 36, berry),
  icon_VIP3: word('VIP', 36, honey),
});
