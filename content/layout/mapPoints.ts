/** Where people come in, queue, stroll and leave, and where the camera looks: points of their map. */
import * as farm from './farm';
import type { Point } from './plan';
import * as restaurant from './restaurant';

const { points, pass, places, restSpots, scenicSpots, at } = restaurant;

const pointsOf = (spots: Record<number, { point: Point }>): [string, Point][] =>
  Object.entries(spots).map(([position, { point }]) => [position, point]);

export const mapPoints = {
  room: {
    ...points,
    pass: pass.waiter,
    buffet: restaurant.buffet.camera,
    lines: restaurant.lines,
    paths: restaurant.paths,
    traderStops: restaurant.traderStops,
    singerStops: restaurant.singerStops,
    sunflowers: restaurant.sunflowers,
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
