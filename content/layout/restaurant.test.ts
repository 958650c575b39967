import { describe, expect, it } from 'vitest';
import { tables } from '../tables/index';
import { furniture } from './furniture';
import { moved, type Point } from './plan';
import * as restaurant from './restaurant';
import { restaurantGrid } from './restaurantGrid';
import { walkFrom } from './walking';

const isReached = walkFrom(restaurant.points.born, restaurantGrid);

describe('the restaurant', () => {
  it('has a place on the map for every facility', () => {
    const missing = tables.position.rows
      .filter(({ mapType, type }) => mapType === 2 && type !== 15 && type !== 9)
      .filter(({ id }) => !restaurant.places[id]);
    expect(missing.map(({ id }) => id)).toEqual([]);
    for (const { id, mapType, type } of tables.position.rows) {
      if (mapType === 2 && type === 15) expect(restaurant.restSpots[id], `${id}`).toBeDefined();
      if (mapType === 2 && type === 9) expect(restaurant.scenicSpots[id], `${id}`).toBeDefined();
    }
    const spots = tables.location.rows.filter(({ mapType }) => mapType === 2).map(({ id }) => String(id));
    expect(Object.keys(restaurant.decorations)).toEqual(spots);
  });

  it('seats as many guests and staff as the tables say', () => {
    for (const { id, faNum, type } of tables.position.rows) {
      if (!restaurant.places[id] || [17, 21].includes(type) || id === 10002) continue;
      const row = tables.facility_0.rows.find(({ position }) => position === id)!;
      const { seats = [], posts = [] } = furniture[row.showType]!;
      const room = type === 12 ? restaurant.buffet.seats.length : Math.max(seats.length, posts.length);
      expect(room, `position ${id}`).toBeGreaterThanOrEqual(faNum);
    }
  });

  it('lets everybody walk from the gate to where they are needed', () => {
    const goals: [string, Point][] = [
      ...Object.entries(restaurant.points),
      ...restaurant.lines.flat().map((point, i): [string, Point] => [`line place ${i}`, point]),
      ...restaurant.buffet.seats.map((point, i): [string, Point] => [`buffet seat ${i}`, point]),
      ['buffet', restaurant.buffet.arrival],
      ['pass', restaurant.pass.waiter],
      ...Object.entries(restaurant.paths).flatMap(([name, path]) =>
        path.map((point): [string, Point] => [name, point]),
      ),
      ...restaurant.traderStops.map((point): [string, Point] => ['trader', point]),
      ...restaurant.singerStops.map((point): [string, Point] => ['singer', point]),
      ...Object.entries(restaurant.scenicSpots).map(([id, { arrival }]): [string, Point] => [id, arrival]),
      ...Object.entries(restaurant.restSpots).map(([id, { arrival }]): [string, Point] => [id, arrival]),
      ...Object.entries(restaurant.places).flatMap(([id, spot]) => {
        const row = tables.facility_0.rows.find(({ position }) => position === Number(id))!;
        const { seats = [], posts = [], visitors } = furniture[row.showType] ?? {};
        return [...seats, ...posts, ...(visitors ? [visitors] : [])].map((offset, i): [string, Point] => [
          `${id}, spot ${i}`,
          moved(restaurant.at(...spot), offset),
        ]);
      }),
    ];
    expect(goals.filter(([, point]) => !isReached(point)).map(([name]) => name)).toEqual([]);
  });

  it('keeps what the tutorial and the jumps point at in view', () => {
    const near = (point: Point, x: number, y: number, reach: number) =>
      expect(Math.hypot(point.x - x, point.y - y)).toBeLessThan(reach);
    const table = restaurant.at(...restaurant.places[20001]!);
    near(moved(table, furniture[3]!.money!), 2358, -1920, 5);
    near(restaurant.pass.sendButton, 1570, -1610, 5);
    near(restaurant.at(...restaurant.decorations[2002]!), 1660, -1430, 5);
    // The order bubble floats above the first guest's head.
    near(moved(restaurant.lines[0]![0]!, { x: 0, y: 165 }), 2736, -2425, 12);
    near(restaurant.at(...restaurant.places[160001]!), 2980, -2925, 20);
  });
});
