/** The pictures of the mini-games that bring a bundle of their own. */
import { type BundlePictures, inFolder } from '#content/pictures/source';
import { fruitMarks, fruitPictures } from './fruit/index';
import { tileBoard, tiles } from './tiles';

export const fruitGame: BundlePictures = { lists: [...fruitPictures, inFolder('marks', fruitMarks)] };

export const tileGame: BundlePictures = {
  lists: [inFolder('tiles', tiles), inFolder('board', tileBoard)],
};
