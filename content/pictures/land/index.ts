/** The pictures of the farm's own bundle. */
import type { BundlePictures } from '../source';
import { farmyard } from './buildings';
import { crops } from './crops';

export const land: BundlePictures = {
  lists: [
    crops,
    Object.fromEntries(Object.entries(farmyard).map(([name, picture]) => [`land/${name}`, picture])),
  ],
  atlases: ['crops_1', 'crops_2', 'land'],
};
