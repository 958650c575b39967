/** The pieces of the fruit game: eleven of each land, each larger than the one before. */
import { drawing, shape } from '#content/pictures/draw/svg';
import { landNames } from '#content/pictures/games/measures';
import { inFolder, type PictureList } from '#content/pictures/source';
import { garden } from './garden';
import { orchard } from './orchard';
import { pasture } from './pasture';
import { pond } from './pond';
import { scenes } from './scenes';

/** Width and height of a piece, by its kind. */
const sizes = [54, 74, 96, 118, 142, 168, 198, 232, 268, 310, 356];

const piecesOf = (name: string, drawings: readonly string[]): PictureList =>
  inFolder(
    name,
    Object.fromEntries(
      drawings.map((svg, index) => [`btn_${name}${index + 1}`, { svg, size: sizes[index]! }]),
    ),
  );

export const fruitPictures: PictureList[] = [garden, orchard, pond, pasture].map((drawings, land) => ({
  ...piecesOf(landNames[land]!, drawings),
  [`scene_${landNames[land]}/back`]: scenes[land]!,
}));

export const fruitMarks: PictureList = {
  /** Where a piece will fall. */
  aim: {
    svg: drawing(10, 980, shape('M5 5V975', { stroke: '#ffffff', width: 7, dash: '16 22', opacity: 0.85 })),
  },
  /** No piece may stay above it. */
  limit: {
    svg: drawing(
      720,
      14,
      shape('M8 7H712', { stroke: '#ffffff', width: 12, dash: '22 22' }),
      shape('M8 7H712', { stroke: '#f0503f', width: 7, dash: '22 22' }),
    ),
  },
};
