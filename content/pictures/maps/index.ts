/** The painted ground of both maps, cut into the tiles that the game loads. */
import { mapPoints } from '#content/layout/mapPoints';
import type { PictureList } from '#content/pictures/source';
import { paintFarm } from './farm';
import { ornaments } from './ornaments';
import { paintRestaurant } from './restaurant';

/** Tiles along each side of a block. */
const block = 2;

/** What is seen together is packed together: first what the game begins with, then block by block. */
function bySight(map: string, tiles: PictureList, first: readonly string[] = []): PictureList {
  const blockOf = (path: string): string => {
    const name = path.slice(path.lastIndexOf('/') + 1);
    const [row, column] = name.split('_').map((number) => Math.ceil(Number(number) / block));
    return first.includes(name) ? 'start' : `${row} ${column}`;
  };
  return Object.fromEntries(
    Object.entries(tiles).map(([path, tile]) => [path, { ...tile, seenWith: `${map} ${blockOf(path)}` }]),
  );
}

const restaurant = paintRestaurant();

export const maps: PictureList = {
  ...ornaments,
  'a_room_images/sketch': { ...restaurant.sketch(1 / 32), seenWith: 'restaurant ground start' },
  // The restaurant counts its rows from the bottom.
  ...bySight(
    'restaurant ground',
    restaurant.tiles((row, column, rows) => `a_room_images/mapbg/${rows + 1 - row}_${column}`),
    mapPoints.room.startTiles,
  ),
  ...bySight(
    'farm ground',
    paintFarm().tiles((row, column) => `outdoor_images/mapbg/${row}_${column}`),
  ),
};
