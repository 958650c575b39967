/*
 * Holds the restaurant's layout against the content tables and against its own walking grid. A
 * single flood from the gate, run when the module loads, answers every question of reach. The
 * other tests compare ids, seat counts and distances on the map. No test changes what they share,
 * so their order does not matter.
 */
import { describe, expect, it } from 'vitest';
import { tables } from '#content/tables/index';
import { facilityPoints } from './facilityPoints';
import { furniture } from './furniture';
import { mapPoints } from './mapPoints';
import { moved, type Point } from './plan';
import * as restaurant from './restaurant';
import { restaurantGrid, showTypeOf } from './restaurantGrid';
import { walkFrom } from './walking';

const isReached = walkFrom(restaurant.points.born, restaurantGrid);

/**
 * Gives each point a name of its own, so that a failure tells which one is cut off; a list that is
 * absent counts as empty.
 */
const numbered = (name: string, points: Point[] = []): [string, Point][] =>
  points.map((point, i) => [`${name} ${i}`, point]);

describe('the restaurant', () => {
  it('has a place on the map for every facility', () => {
    // Types 15 and 9 are left out because their points are kept in `restSpots` and `scenicSpots`,
    // where the loop below looks for them.
    const missing = tables.position.rows
      .filter(({ mapType, type }) => mapType === 2 && type !== 15 && type !== 9)
      .filter(({ id }) => !restaurant.places[id]);
    expect(missing.map(({ id }) => id)).toEqual([]);
    for (const { id, mapType, type } of tables.position.rows) {
      if (mapType === 2 && type === 15) expect(restaurant.restSpots[id], `${id}`).toBeDefined();
      if (mapType === 2 && type === 9) expect(restaurant.scenicSpots[id], `${id}`).toBeDefined();
    }
    const spots = tables.location.rows.filter(({ mapType }) => mapType === 2).map(({ id }) => String(id));
    // Object.keys lists whole-number keys in ascending order, so the table's rows must come in
    // that order too, with no id more or less.
    expect(Object.keys(restaurant.decorations)).toEqual(spots);
  });

  it('seats as many guests and staff as the tables say', () => {
    for (const { id, faNum, type } of tables.position.rows) {
      if (!restaurant.places[id] || [17, 21].includes(type) || id === 10002) continue;
      const row = tables.facility_0.rows.find(({ position }) => position === id)!;
      const { seats = [], posts = [] } = furniture[row.showType]!;
      // Buffet seats come from the restaurant's layout, not from the furniture. Elsewhere the
      // longer list counts; seats and posts are not added up.
      const room = type === 12 ? restaurant.buffet.seats.length : Math.max(seats.length, posts.length);
      expect(room, `position ${id}`).toBeGreaterThanOrEqual(faNum);
    }
  });

  it('lets everybody walk from the gate to where they are needed', () => {
    const { lines, paths, traderStops, singerStops, pass } = mapPoints.room;
    const goals: [string, Point][] = [
      ...Object.entries({ ...restaurant.points, pass }),
      ...numbered('line place', lines.flat()),
      ...Object.entries(paths).flatMap(([name, path]) => numbered(name, path)),
      ...numbered('trader', traderStops),
      ...numbered('singer', singerStops),
      ...tables.position.rows
        .filter(({ id, mapType }) => mapType === 2 && facilityPoints[id])
        .flatMap(({ id }) => {
          const { seats, posts, food, arrival } = facilityPoints[id]!;
          const isTable = furniture[showTypeOf(id)]?.food;
          return [
            ...numbered(`${id}, seat`, seats),
            ...numbered(`${id}, post`, posts),
            ...numbered(`${id}, food`, isTable ? food : []),
            ...numbered(`${id}, arrival`, arrival ? [arrival] : []),
          ];
        }),
    ];
    // Comparing names instead of a yes or no makes one failure list all the unreachable goals at
    // once.
    expect(goals.filter(([, point]) => !isReached(point)).map(([name]) => name)).toEqual([]);
  });

  it('keeps what the tutorial and the jumps point at in view', () => {
    const near = (point: Point, x: number, y: number, reach: number) =>
      expect(Math.hypot(point.x - x, point.y - y)).toBeLessThan(reach);
    const table = restaurant.at(...restaurant.places[20001]!);
    near(moved(table, furniture[3]!.money!), 2358, -1920, 5);
    near(restaurant.pass.sendButton, 1570, -1610, 5);
    // Spot [1007, 1452] lies at x 2105 + 1007 - 1452 = 1660 and y -200 - 2459 / 2 = -1429.5, half
    // a unit from the target.
    near(restaurant.at(...restaurant.decorations[2002]!), 1660, -1430, 5);
    // The order bubble floats above the first guest's head.
    near(moved(restaurant.lines[0]![0]!, { x: 0, y: 165 }), 2736, -2425, 12);
    near(restaurant.at(...restaurant.places[160001]!), 2980, -2925, 20);
    // Whoever is sent to the hall for sunflowers finds most of them there.
    const [x, y] = [1805, -2023];
    // Three of the four flowers pass, just enough: the one at [2147, 2477] lies at y -2512, which
    // is 489 away and beyond the 480 allowed.
    const inHall = restaurant.sunflowers.filter(
      (flower) => Math.abs(flower.x - x) < 300 && Math.abs(flower.y - y) < 480,
    );
    expect(inHall.length).toBeGreaterThan(2);
  });
});
