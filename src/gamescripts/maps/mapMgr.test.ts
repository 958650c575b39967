/*
 * Checks the map manager against a model game: cells found by point, named places, facing
 * directions and routes between cells. The tests share one `mapMgr` instance, which the model game
 * fills before the first of them runs. The route tests work on a cleared patch of the room map,
 * mark cells as taken for the length of one search and compare the way as text.
 */
import { beforeAll, describe, expect, it, vi } from 'vitest';
import { farmMapGridType, forwardEnum, mapModelType } from '#game/definitions/farmDefine';
import { ModelGame } from '#tests/support/modelGame';
import type { Grid } from './grid/Grid';
import { mapMgr } from './mapMgr';

const { farm, room } = mapModelType;
const maps = mapMgr.inst;

beforeAll(() => {
  new ModelGame();
  vi.spyOn(console, 'log').mockReturnValue();
});

describe('the maps', () => {
  it('find each cell under its own point, whichever map was entered last', () => {
    expect(maps.mapType).toBe(farm);
    expect([maps.getGridsByType(farm).length, maps.getGridsByType(room).length]).toEqual([158, 126]);
    expect(maps.getGridByIJ(0, 0)!.getPosition()).toEqual({ x: 2075.5, y: 1404 });
    for (const map of [farm, room]) {
      // Each cell's own position has to lead back to the very same object, so a mix-up between the
      // two maps would show up here too.
      const lost = maps
        .getGridsByType(map)
        .flat()
        .filter((cell) => maps.getGridByItemPos(cell.getPosition(), map) !== cell);
      expect(lost).toEqual([]);
    }
    expect(maps.getGridByItemPos({ x: 2075, y: 1600 }, farm)).toBeUndefined();
    const [grid] = [maps.getGridsByType(room)];
    // A second login must not rebuild the cells: `intoMap` returns early for a known map, so
    // `toBe` finds the same array.
    maps.initMap();
    expect(maps.getGridsByType(room)).toBe(grid);
  });

  it('know the places of both', () => {
    expect(maps.roomBornGrid!.canWalk()).toBe(true);
    expect(maps.farmBornGrid!.canWalk()).toBe(true);
    expect(maps.getLinePointByIJ(2, 9)).toBeDefined();
    expect(maps.getLinePointByIJ(3, 0)).toBeUndefined();
    expect(Object.keys(maps.points.pathData[room])).toContain('outPath2');
  });

  it('say where somebody looks who goes from one point to another', () => {
    const { forward, behind, left, right } = forwardEnum;
    const looks: [x: number, y: number, forwardEnum][] = [
      [10, -10, forward],
      [-10, 10, behind],
      [-10, -10, left],
      [10, 10, right],
      [3, -20, behind],
      [-10, 0, behind],
      [10, 0, right],
      [0, -10, left],
      [0, 10, behind],
    ];
    // Shifting both points by the same 7 and -3 leaves dx and dy equal to the listed x and y,
    // which shows that only the difference counts.
    const told = looks.map(([x, y]) => [x, y, maps.freshForward({ x: x + 7, y: y - 3 }, { x: 7, y: -3 })]);
    expect(told).toEqual(looks);
  });
});

describe('a way', () => {
  const { buildTake, noWalk } = farmMapGridType;
  /** On open ground, of which some cells are taken for a while. */
  function wayAround(from: [number, number], to: [number, number], taken: [number, number][]): Grid[] {
    const cells = taken.map(([row, column]) => at(row, column));
    for (const cell of cells) cell.addType(buildTake);
    const way = maps.getPath(at(...from), at(...to), room);
    // Cleared again after the search, so the next case starts on open ground.
    for (const cell of cells) cell.clearGridType(buildTake);
    return way;
  }
  const at = (row: number, column: number) => maps.getGridByIJ(row + corner[0], column + corner[1], room)!;
  let corner: [number, number] = [0, 0];
  const name = (way: Grid[]) =>
    way.map(({ rowNum, colNum }) => `${rowNum - corner[0]},${colNum - corner[1]}`).join(' ');

  beforeAll(() => {
    // A corner of the map that nobody gets to is cleared for these.
    corner = [20, 20];
    for (let row = -1; row < 8; row++) {
      for (let column = -1; column < 8; column++) {
        // Rows and columns 0 to 6 become open ground, and -1 and 7 form a closed border of
        // `noWalk` cells around it.
        const isEdge = [row, column].some((number) => number < 0 || number === 7);
        at(row, column).setTypes(isEdge ? [noWalk] : []);
      }
    }
  });

  it('leaves a wall the shortest way, and enters one at the end', () => {
    expect(
      name(
        wayAround(
          [0, 0],
          [0, 4],
          [
            [0, 0],
            [0, 1],
          ],
        ),
      ),
    ).toBe('0,0 0,1 0,2 0,3 0,4');
    // The end is taken, so the last free cell on the direct line, 0,2, becomes the goal of the
    // normal search, and 0,3 and 0,4 are appended.
    expect(
      name(
        wayAround(
          [0, 0],
          [0, 4],
          [
            [0, 4],
            [0, 3],
          ],
        ),
      ),
    ).toBe('0,0 0,1 0,2 0,3 0,4');
    // Around what stands in between.
    expect(
      name(
        wayAround(
          [0, 0],
          [0, 3],
          [
            [0, 1],
            [0, 3],
          ],
        ),
      ),
    ).toBe('0,0 1,0 1,1 1,2 0,2 0,3');
  });

  it('leads through the wall where there is no gate', () => {
    const ring: [number, number][] = [
      [2, 3],
      [4, 3],
      [3, 2],
      [3, 4],
    ];
    // The target itself is free but closed in on four sides. The search that avoids walls finds
    // nothing, so `getPathFromFree` searches again through them and passes the taken cell 3,2.
    expect(name(wayAround([3, 0], [3, 3], ring))).toBe('3,0 3,1 3,2 3,3');
  });
});
