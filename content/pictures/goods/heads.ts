/*
 * Builds the default heads from one list of emoji codes, each on a rounded ground. A face's place
 * in the list decides both its colour and its key, so an insertion shifts every later head. The
 * first key has no number, because index 0 becomes an empty ending; the second ends in 1.
 */
import { box } from '#content/pictures/draw/paths';
import { down, drawing, shape } from '#content/pictures/draw/svg';
import { palette } from '#content/pictures/palette';
import { emoji, type PictureList, type PictureSource } from '#content/pictures/source';

const { leaf, honey, tomato, sky, berry } = palette;
const grounds = [honey, leaf, sky, tomato, berry];

/** The cook, then the town's animals, in the order of their numbers. */
const faces = [
  '1f9d1-200d-1f373',
  '1f43b',
  '1f43c',
  '1f98a',
  '1f431',
  '1f436',
  '1f430',
  '1f438',
  '1f427',
  '1f42f',
  '1f437',
  '1f42e',
  '1f428',
  '1f439',
  '1f981',
  '1f42d',
  '1f435',
  '1f414',
  '1f989',
  '1f984',
];

const head = (face: string, index: number): PictureSource => {
  // The remainder repeats the five grounds over the faces: index 7 gives 7 % 5 = 2, the sky
  // ground. It stays within the list, so the assertion holds.
  const { shine, light } = grounds[index % grounds.length]!;
  const ground = drawing(128, 128, shape(box(0, 0, 128, 128, 20), { fill: down(shine, light) }));
  return {
    size: [128, 128],
    layers: [
      { picture: { svg: ground }, x: 0, y: 0 },
      { picture: emoji(face), x: 14, y: 16, width: 100 },
    ],
  };
};

/** Heads for players who have no picture of their own. */
export const heads: PictureList = Object.fromEntries(
  faces.map((face, index) => [`icon_morentouxiang${index || ''}`, head(face, index)]),
);
