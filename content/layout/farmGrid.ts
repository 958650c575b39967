import * as farm from './farm';
import { distanceToWay } from './farmRoads';
import type { GridMap } from './grid';
import { ground, type Point } from './plan';

/** People keep to the roads, three cells wide, and walk about around what is worth a look. */
const roadside = 45;
const yard = 240;
const isWalked = (point: Point): boolean =>
  distanceToWay(point) < roadside ||
  Object.values(farm.scenicSpots).some(
    (spot) => Math.hypot(point.x - spot.point.x, point.y - spot.point.y) < yard,
  );

export const farmGrid: GridMap = {
  size: farm.size,
  cell: farm.cell,
  groundAt: ground(farm.origin),
  isOpen: (point) => farm.isOpen(point) && isWalked(point),
  taken: farm.taken,
  sheltered: farm.sheltered,
};
