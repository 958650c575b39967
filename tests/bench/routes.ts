/*
 * Times the route finder on the restaurant's grid against a plain sorted search over the same
 * pairs of cells, and reports the quotient.
 */
import { gridDocument } from '#content/layout/grid';
import { restaurantGrid } from '#content/layout/restaurantGrid';
import { Random } from '#engine';
import type { Grid } from '#game/maps/grid/Grid';
import { MapGrid } from '#game/maps/grid/MapGrid';
import { RouteFinder } from '#game/maps/grid/RouteFinder';
import { sortedSearch } from '#tests/support/sortedSearch';
import type { Finding } from './finding';

export async function run(): Promise<Finding> {
  const map = new MapGrid(restaurantGrid.size, gridDocument(restaurantGrid));
  const free = map.rows.flat().filter((cell) => cell.canWalk());
  const dice = new Random();
  // With a fixed seed the same forty ways are drawn in each run.
  dice.seed(3);
  const ways = Array.from({ length: 40 }, () => [dice.pick(free), dice.pick(free)] as const);
  const finder = new RouteFinder(map);
  const timeOf = (find: (start: Grid, end: Grid) => Grid[], rounds: number): number => {
    // One pass that isn't timed, so that the code is warm when the clock starts.
    for (const [start, end] of ways) find(start, end);
    const begin = performance.now();
    for (let round = 0; round < rounds; round++) for (const [start, end] of ways) find(start, end);
    // Time per round, which makes the 50 rounds of one search comparable with the 2 of the other.
    return (performance.now() - begin) / rounds;
  };
  const time = timeOf((start, end) => finder.find(start, end, true), 50);
  const value = time / timeOf((start, end) => sortedSearch(map, start, end), 2);
  return { value, tells: 'times as long as a plain search for the ways of the restaurant; low is good' };
}
