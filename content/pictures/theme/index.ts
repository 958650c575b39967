import { type PictureList, together } from '#content/pictures/source';
import { buttons } from './buttons';
import { logos } from './logo';
import { marks } from './marks';
import { panels } from './panels';
import { symbols } from './symbols';

/** Flat colours with sharp edges, where every loss shows. What is drawn at scale 1 is soft light and shadow. */
const frames: PictureList = Object.fromEntries(
  Object.entries({ ...panels, ...buttons, ...marks }).map(([path, picture]) => [
    path,
    picture.scale === 2 ? { ...picture, quality: 100 } : picture,
  ]),
);

const all: PictureList = { ...frames, ...logos, ...symbols };

const among = (...names: string[]): PictureList =>
  Object.fromEntries(names.map((name) => [`theme/${name}`, all[`theme/${name}`]!]));

/** What all screens are made of: panels, buttons, bars and marks. */
export const theme: PictureList = {
  ...all,
  ...together('door', among('logo', 'bar', 'bar_yellow', 'button_yellow', 'round_green', 'glow', 'spark')),
  // What lies over the maps while no window is open, and what is said of the connection: it may be lost any moment.
  ...together(
    'map signs',
    among(
      ...['counter', 'plus', 'medal', 'medal_green', 'up', 'down', 'dot', 'tip', 'tag', 'grove'],
      ...['bubble', 'bubble_tail', 'bar_red', 'bar_green'],
      ...['white', 'popup', 'title', 'button_green', 'spinner'],
    ),
  ),
  // Soft like the icons there.
  ...together('on the maps', among('di_guanggao_', 'di_guanggao_1')),
};
