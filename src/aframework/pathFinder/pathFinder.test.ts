/*
 * Tests the search on small maps drawn as text, then its answers when there is no way, then the
 * grid that is laid over a map. The drawn maps are turned into cells, searched, and drawn again
 * with the way marked, so an expected result can be read as a picture.
 */
import { expect, it } from 'vitest';
import { eLoadType } from './PathDefine';
import { PathfindingA } from './PathfindingA';
import { PathMapSimulation } from './PathMapSimulation';
import { Coord, type Grid } from './PathStepData';

/** Draws the way from s to g into a map on which # can't be walked on. */
function wayThrough(...rows: string[]): string[] {
  const finder = new PathfindingA();
  const places: Record<string, Grid> = {};
  rows.forEach((row, r) => {
    [...row].forEach((sign, c) => {
      // Every sign but # becomes road, s and g too: the goal is found only as a walkable
      // neighbour.
      finder.setMapCoord({ r, c }, sign === '#' ? eLoadType.Obstacle : eLoadType.Load);
      places[sign] = { r, c };
    });
  });
  // A search leaves nothing behind for the next one.
  finder.setPathFindList([places.g!, places.s!]);
  // The way leaves out the start and includes the goal, so s stays in the drawing and g turns into
  // a star.
  const way = finder.setPathFindList([places.s!, places.g!])!.map(Coord.genkey);
  return rows.map((row, r) => [...row].map((sign, c) => (way.includes(`${r}-${c}`) ? '*' : sign)).join(''));
}

it('finds the way around what stands there', () => {
  expect(wayThrough('sg')).toEqual(['s*']);
  // The way keeps the upper right corner. Cell (0,3) costs 10 + 10 + 0, as the third step in a row
  // is free. Slanting on to (1,4) makes 34; going through (0,4), free again, and then down makes
  // 30.
  expect(wayThrough('s....', '.###.', '...#g')).toEqual(['s****', '.###*', '...#*']);
  expect(wayThrough('s.#g', '..#.')).toEqual(['s.#g', '..#.']);
});

it('has no way to a closed cell, to the start itself or off the map', () => {
  const finder = new PathfindingA();
  const start = { r: 0, c: 0 };
  finder.setMapCoord(start, eLoadType.Load);
  finder.setMapCoord({ r: 0, c: 1 }, eLoadType.S_Load);
  finder.setMapCoord({ r: 0, c: 2 }, eLoadType.Obstacle);
  // The start is already closed when its neighbours are looked at, the obstacle is no road, and
  // 5-5 is no cell.
  for (const goal of [start, { r: 0, c: 2 }, { r: 5, c: 5 }]) {
    expect(finder.setPathFindList([start, goal])).toEqual([]);
  }
  // Too few cells give undefined, unlike the empty list for a way that doesn't exist.
  expect(finder.setPathFindList([start])).toBeUndefined();
  expect(Object.keys(finder.outputPart())).toEqual(['0-0', '0-1']);
});

it('lays a grid over a map, with cells around it', () => {
  const map = new PathMapSimulation();
  map.setMapSize(100, 70, 1);
  map.setOriginVec({ x: -50, y: 35 });
  // 70 / 32 rounds up to 3 rows and 100 / 32 to 4 columns, each plus the ring. Counting from -1
  // gives 5 by 6 cells, 30.
  expect([map.row, map.col, map.m_vecs.size]).toEqual([4, 5, 30]);
  expect(
    map.getMapVecs([
      { r: 0, c: 0 },
      { r: -1, c: 4 },
    ]),
  ).toEqual([
    { x: -34, y: 19 },
    { x: 94, y: 51 },
  ]);
  const road = Object.fromEntries([0, 1, 2].map((c) => [`0-${c}`, { r: 0, c, ltp: eLoadType.Load }]));
  // The other cells were made without a kind, so only these three come out as walkable.
  map.freshData(road);
  expect(map.pathfinding.outputPart()).toEqual(road);
});
