/*
 * Builds the path finder's map of the restaurant from its layout, the facility table and the
 * furniture sizes. Floors and lawns say where people may be at all; facilities, decorations,
 * obstacles, the pass, scenic spots and entrances then take pieces out of that. Everything is
 * compared in ground coordinates, where each piece is an upright rectangle.
 */
import { tables } from '#content/tables/index';
import { furniture } from './furniture';
import type { GridMap } from './grid';
import { around, type Ground, ground, isOn, type Point, type Spot } from './plan';
import * as restaurant from './restaurant';

const groundAt = ground(restaurant.origin);

const firstLevel = (position: number) => tables.facility_0.rows.find((row) => row.position === position);

/** The kind in which a position is shown. */
export const showTypeOf = (position: number): number => firstLevel(position)?.showType ?? 0;

/** What stands there at first. */
export const pictureOf = (position: number): string => firstLevel(position)?.image_1 ?? '';

/**
 * A position without furniture, or with furniture marked `open`, takes no ground and stays
 * walkable.
 */
const facilities: Ground[] = Object.entries(restaurant.places).flatMap(([position, spot]) => {
  const standing = furniture[showTypeOf(Number(position))];
  return standing && !standing.open ? [around(spot, standing.size)] : [];
});

/**
 * For things known by their point on the map, which must be turned back into a and b first.
 */
const block = (point: Point, size: Spot): Ground => around(groundAt(point), size);

/** A post takes one cell. */
const post: Spot = [restaurant.cell.height, restaurant.cell.height];

/**
 * Carpets are left out so that people can cross them. Decorations without a size of their own take
 * 40 by 40, one cell's side on the ground.
 */
const decorations: Ground[] = Object.entries(restaurant.decorations)
  .filter(([id]) => !restaurant.carpets.includes(Number(id)))
  .map(([id, spot]) => around(spot, restaurant.decorationSizes[Number(id)] ?? post));

const open: Ground[] = [...Object.values(restaurant.floors), ...restaurant.lawns];

export const restaurantGrid: GridMap = {
  size: restaurant.size,
  cell: restaurant.cell,
  groundAt,
  isOpen: (point) => open.some((floor) => isOn(floor, ...groundAt(point))),
  taken: [
    ...facilities,
    ...decorations,
    ...restaurant.obstacles,
    block(restaurant.pass.point, restaurant.pass.size),
    ...Object.values(restaurant.scenicSpots).map(({ point, size }) => block(point, size)),
    ...Object.values(restaurant.entrances).map((point) => block(point, [110, 110])),
  ],
  sheltered: [],
};
