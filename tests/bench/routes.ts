import { gridDocument } from '#content/layout/grid';
import { restaurantGrid } from '#content/layout/restaurantGrid';
import { Random } from '#engine';
import type { Grid } from '#game/maps/grid/Grid';
import { MapGrid } from '#game/maps/grid/MapGrid';
import { RouteFinder } from '#game/maps/grid/RouteFinder';
import { sortedSearch } from '../support/sortedSearch';

/** Routes between any two places of the restaurant: the game's search against the plain one with a sorted list. */
export async function run(): Promise<number> {
  const map = new MapGrid(restaurantGrid.size, gridDocument(restaurantGrid));
  const free = map.rows.flat().filter((cell) => cell.canWalk());
  const dice = new Random();
  dice.seed(3);
  const ways = Array.from({ length: 40 }, () => [dice.pick(free), dice.pick(free)] as const);
  const finder = new RouteFinder(map);
  const timeOf = (find: (start: Grid, end: Grid) => Grid[], rounds: number): number => {
    for (const [start, end] of ways) find(start, end);
    const begin = performance.now();
    for (let round = 0; round < rounds; round++) for (const [start, end] of ways) find(start, end);
    return (performance.now() - begin) / rounds;
  };
  const time = timeOf((start, end) => finder.find(start, end, true), 50);
  return time / timeOf((start, end) => sortedSearch(map, start, end), 2);
}
