/*
 * Holds the farm's layout to what relies on it: the plot table, the path finder's grid and the
 * points that the tutorial names. Checks over many pieces or goals gather the ones at fault and
 * compare that list with an empty one, so a failure shows which they are.
 */
import { describe, expect, it } from 'vitest';
import { tables } from '#content/tables/index';
import * as farm from './farm';
import { farmDocument } from './farmDocument';
import { farmGrid } from './farmGrid';
import { cellsAcross, gridDocument } from './grid';
import type { Ground, Point, Spot } from './plan';
import { walkFrom } from './walking';

const isReached = walkFrom(farm.gate.start, farmGrid);

describe('the farm', () => {
  it('has ground for every plot, and slots for herd and fish', () => {
    // Keys that are whole numbers of this size come out ascending, whatever order the beds were
    // built in, so the table's rows must ascend too.
    const planted = tables.grid.rows.filter(({ block }) => block <= 2).map(({ gridId }) => gridId);
    expect(Object.keys(farmDocument.blocks).map(Number)).toEqual(planted);
    // A plot outside every tile drops out of the lists without an error; the count catches that.
    expect(Object.values(farmDocument.mapalls).flat()).toHaveLength(planted.length);
    expect(Object.keys(farmDocument.farm.mapdata)).toHaveLength(263);
    expect(Object.keys(farmDocument.fish_pond.mapdata).length).toBeGreaterThan(160);
  });

  it('keeps plots, buildings and waters apart', () => {
    const named = farm.taken.map((piece, i): [string, Ground] => [`piece ${i}`, piece]);
    // Strict comparison lets pieces share an edge; they clash only when they overlap along both
    // axes.
    const meet = (p: Ground, q: Ground) =>
      [0, 1].every((axis) => p.from[axis]! < q.to[axis]! && q.from[axis]! < p.to[axis]!);
    const clashes = named.flatMap(([name, piece], i) =>
      named.slice(i + 1).flatMap(([other, next]) => (meet(piece, next) ? [`${name} and ${other}`] : [])),
    );
    expect(clashes).toEqual([]);
    // Only the middle is tested, so a piece's edge may reach over a shore.
    const inWater = farm.taken.filter(({ from, to }) => {
      const middle: Spot = [(from[0] + to[0]) / 2, (from[1] + to[1]) / 2];
      return !farm.isOpen(farm.at(...middle));
    });
    expect(inWater).toEqual([]);
  });

  it('lets everybody walk from the gate to where they are needed', () => {
    const goals: [string, Point][] = [
      ['gate', farm.gate.end],
      ['mill', farm.mill.worker],
      ...Object.entries(farm.warehouses).map(([id, { collect }]): [string, Point] => [
        `store ${id}`,
        collect,
      ]),
      ...Object.entries(farm.carriers).flatMap(([id, { from, to }]): [string, Point][] => [
        [`carrier ${id} starts`, from],
        [`carrier ${id} arrives`, to],
      ]),
      ...Object.entries(farm.scenicSpots).map(([id, { arrival }]): [string, Point] => [id, arrival]),
    ];
    expect(goals.filter(([, point]) => !isReached(point)).map(([name]) => name)).toEqual([]);
  });

  it('has a grid as large as the path finder counts', () => {
    expect(cellsAcross(farmGrid)).toBe(158);
    expect(gridDocument(farmGrid).grids.every(({ types }) => types.length === 1)).toBe(true);
  });

  it('keeps what the tutorial points at where it points', () => {
    const [field, vine] = [farm.beds.field[0]!, farm.beds.vines[0]!];
    expect([field.id, field.point]).toEqual([800010001, { x: 703, y: -730 }]);
    expect([vine.id, vine.point]).toEqual([800010201, { x: 230, y: -1480 }]);
    expect(farm.warehouses[1]!.point).toEqual({ x: 1162, y: -1775 });
    // The mill has some play: at y -1800 it lies 87 from this point.
    expect(Math.hypot(farm.mill.point.x - 2085, farm.mill.point.y + 1713)).toBeLessThan(100);
  });
});
