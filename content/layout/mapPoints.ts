/** Where people come in, queue, stroll and leave, and where the camera looks: points of their map. */
import * as farm from './farm';
import { type Point, tileSide } from './plan';
import * as restaurant from './restaurant';

const { points, pass, places, restSpots, scenicSpots, at } = restaurant;

const pointsOf = (spots: Record<number, { point: Point }>): [string, Point][] =>
  Object.entries(spots).map(([position, { point }]) => [position, point]);

/** What the camera looks at first in the restaurant, in windows of any shape. */
const start = { x: 2545, y: -2416, width: 720, height: 1600 };

/** The tiles of the ground that are seen then, by row and column: rows count from the bottom. */
function startTiles(): string[] {
  const rows = Math.ceil(restaurant.size.height / tileSide);
  const among = (middle: number, length: number): number[] => {
    const from = Math.ceil((middle - length / 2) / tileSide);
    return Array.from({ length: Math.ceil((middle + length / 2) / tileSide) - from + 1 }, (_, i) => from + i);
  };
  return among(start.y + rows * tileSide, start.height).flatMap((row) =>
    among(start.x, start.width).map((column) => `${row}_${column}`),
  );
}

export const mapPoints = {
  room: {
    startTiles: startTiles(),
    ...points,
    pass: pass.waiter,
    passTable: { ...pass.point, ground: pass.size },
    buffet: restaurant.buffet.camera,
    lines: restaurant.lines,
    paths: restaurant.paths,
    traderStops: restaurant.traderStops,
    singerStops: restaurant.singerStops,
    sunflowers: restaurant.sunflowers,
    entrances: restaurant.entrances,
    boards: restaurant.boards,
    carpets: restaurant.carpets,
    decorationSizes: restaurant.decorationSizes,
    fixtures: restaurant.fixtures,
  },
  farm: {
    born: farm.gate.start,
    out: farm.gate.end,
    paths: {} as Record<string, Point[]>,
    sunflowers: farm.sunflowers,
  },
  /** By position. */
  facilities: Object.fromEntries([
    ...Object.entries(places).map(([position, spot]) => [position, at(...spot)]),
    ...pointsOf(restSpots),
    ...pointsOf(scenicSpots),
    ...pointsOf(farm.scenicSpots),
  ]) as Record<number, Point>,
  /** By location. */
  decorations: {
    ...Object.fromEntries(Object.entries(restaurant.decorations).map(([id, spot]) => [id, at(...spot)])),
    ...farm.decorations,
  } as Record<number, Point>,
};
