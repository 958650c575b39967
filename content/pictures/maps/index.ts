/** The painted ground of both maps, cut into the tiles that the game loads. */
import type { PictureList } from '../source';
import { paintFarm } from './farm';
import { paintRestaurant } from './restaurant';

export const maps: PictureList = {
  // The restaurant counts its rows from the bottom.
  ...paintRestaurant().tiles((row, column, rows) => `a_room_images/mapbg/${rows + 1 - row}_${column}`),
  ...paintFarm().tiles((row, column) => `outdoor_images/mapbg/${row}_${column}`),
};
