/*
 * Checks the routes of RouteFinder cell by cell, not just their lengths, because the order of its
 * queues decides which of several equally short ways comes out. A few small routes are written out
 * by hand. The others are compared with sortedSearch, on random ground and on the restaurant's own
 * grid.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { restaurantGrid } from '#content/layout/restaurantGrid';
import { documents } from '#content/tables/documents';
import { Random } from '#engine';
import { farmMapGridType } from '#game/definitions/farmDefine';
import { sortedSearch } from '#tests/support/sortedSearch';
import type { Grid } from './Grid';
import { MapGrid } from './MapGrid';
import { RouteFinder } from './RouteFinder';

type Spot = [row: number, column: number];

/**
 * Half a cell is 40 by 20, the factors by which gridOf turns its count into the picture's size.
 */
const cell = { gridWidth: 80, gridHeight: 40 };
/** About so many rows and columns. */
const gridOf = (count: number, taken: Spot[] = []) =>
  new MapGrid(
    { width: count * 40, height: count * 20 },
    {
      ...cell,
      grids: taken.map(([rowNum, colNum]) => ({ rowNum, colNum, types: [farmMapGridType.buildTake] })),
    },
  );
const spots = (route: Grid[]) => route.map(({ rowNum, colNum }): Spot => [rowNum, colNum]);

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
});

describe('a route', () => {
  it('goes straight, and turns as early as the first search does', () => {
    const map = gridOf(12);
    const route = (from: Spot, to: Spot) =>
      spots(new RouteFinder(map).find(map.cell(...from)!, map.cell(...to)!, true));
    expect(route([5, 5], [5, 9])).toEqual([
      [5, 5],
      [5, 6],
      [5, 7],
      [5, 8],
      [5, 9],
    ]);
    // Both ways round the corner have one turn. The first pass looks right before down, so [3, 1]
    // is queued ahead of [4, 0] and reaches the end first. One turn is the least possible here, so
    // no other pass runs.
    expect(route([3, 0], [4, 1])).toEqual([
      [3, 0],
      [3, 1],
      [4, 1],
    ]);
    expect(route([2, 2], [2, 2])).toEqual([[2, 2]]);
  });

  it('is the one of the sorted list, on any ground', () => {
    const dice = new Random();
    // A fixed seed gives the same maps and searches in each run, so a failure can be repeated.
    dice.seed(11);
    for (let round = 0; round < 400; round++) {
      const size = dice.whole(4, 22);
      const all = gridOf(size).rows.flat();
      const share = dice.between(0, 0.45);
      // The empty map of the same size only supplies the spots; about the drawn share of them is
      // taken here.
      const map = gridOf(size, spots(all.filter(() => dice.next() < share)));
      const free = map.rows.flat().filter((at) => at.canWalk());
      if (free.length === 0) continue;
      // One finder serves all six searches, which also shows that marks left by an earlier search
      // don't disturb a later one.
      const finder = new RouteFinder(map);
      for (let search = 0; search < 6; search++) {
        // Both may be the same cell or lie in separate areas, so the two searches must agree on
        // those results too.
        const [start, end] = [dice.pick(free), dice.pick(free)];
        expect(spots(finder.find(start, end, true))).toEqual(spots(sortedSearch(map, start, end)));
      }
    }
  });

  it('is the one of the sorted list in the restaurant', () => {
    const { room } = documents.Mapdata as { room: ConstructorParameters<typeof MapGrid>[1] };
    const map = new MapGrid(restaurantGrid.size, room);
    const free = map.rows.flat().filter((at) => at.canWalk());
    const dice = new Random();
    dice.seed(5);
    const finder = new RouteFinder(map);
    for (let search = 0; search < 25; search++) {
      const [start, end] = [dice.pick(free), dice.pick(free)];
      expect(spots(finder.find(start, end, true))).toEqual(spots(sortedSearch(map, start, end)));
    }
  });
});
