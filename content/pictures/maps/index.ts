/** The painted ground of both maps, cut into the tiles that the game loads. */
import { mapPoints } from '../../layout/mapPoints';
import type { PictureList } from '../source';
import { paintFarm } from './farm';
import { ornaments } from './ornaments';
import { paintRestaurant } from './restaurant';

/** Tiles along each side of a block: so many fit on one sheet. */
const block = 3;

/** What is seen together is packed together: first what the game begins with, then block by block. */
function bySight(tiles: PictureList, first: readonly string[]): PictureList {
  const placeOf = (path: string): number => {
    const name = path.slice(path.lastIndexOf('/') + 1);
    const [row = 0, column = 0] = name.split('_').map((number) => Math.floor((Number(number) - 1) / block));
    return first.includes(name) ? -1 : row * 100 + column;
  };
  return Object.fromEntries(Object.entries(tiles).sort(([a], [b]) => placeOf(a) - placeOf(b)));
}

export const maps: PictureList = {
  ...ornaments,
  // The restaurant counts its rows from the bottom.
  ...bySight(
    paintRestaurant().tiles((row, column, rows) => `a_room_images/mapbg/${rows + 1 - row}_${column}`),
    mapPoints.room.startTiles,
  ),
  ...bySight(
    paintFarm().tiles((row, column) => `outdoor_images/mapbg/${row}_${column}`),
    [],
  ),
};
