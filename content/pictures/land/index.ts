/** The pictures of the farm's own bundle. */
import { type BundlePictures, inFolder } from '#content/pictures/source';
import { farmyard } from './buildings';
import { crops } from './crops';

export const land: BundlePictures = {
  lists: [crops, inFolder('land', farmyard)],
  atlases: ['crops_1', 'crops_2', 'land'],
};
