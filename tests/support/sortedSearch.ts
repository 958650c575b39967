/** What tests and benchmark hold the game's routes against. */
import type { Grid } from '#game/maps/grid/Grid';
import type { MapGrid } from '#game/maps/grid/MapGrid';

type Spot = [row: number, column: number];

/**
 * The same four steps in four sequences. Among equally good cells the one found first is taken
 * first, so each sequence may lead to a different route.
 */
const orders: Spot[][] = [
  [
    [0, 1],
    [1, 0],
    [0, -1],
    [-1, 0],
  ],
  [
    [0, -1],
    [-1, 0],
    [0, 1],
    [1, 0],
  ],
  [
    [1, 0],
    [0, -1],
    [-1, 0],
    [0, 1],
  ],
  [
    [-1, 0],
    [0, 1],
    [1, 0],
    [0, -1],
  ],
];

/** The rule of the routes in its plainest form: one list, sorted before each pick, so that equals keep their order. */
export function sortedSearch(map: MapGrid, start: Grid, end: Grid): Grid[] {
  const far = (a: Grid) => Math.abs(a.rowNum - end.rowNum) + Math.abs(a.colNum - end.colNum);
  let best: Grid[] | undefined;
  // Counts the changes between moving along a row and along a column: (0,0), (0,1), (1,1) has one
  // turn, and a straight line has none.
  const turns = (route: Grid[]) =>
    route.filter(
      (at, i) =>
        i > 1 && (at.rowNum === route[i - 1]!.rowNum) !== (route[i - 1]!.rowNum === route[i - 2]!.rowNum),
    ).length;
  for (const order of orders) {
    let open: Grid[] = [];
    const closed = new Set([start]);
    const cost = new Map([[start, 0]]);
    const parents = new Map<Grid, Grid>();
    let current = start;
    while (current !== end) {
      for (const [row, column] of order) {
        const next = map.cell(current.rowNum + row, current.colNum + column);
        if (!next?.canWalk() || closed.has(next)) continue;
        const steps = cost.get(current)! + 1;
        if (!open.includes(next)) {
          // The parent is set once, by the cell that finds this one first. A later way that is no
          // longer changes only the cost.
          parents.set(next, current);
          cost.set(next, steps);
          open.push(next);
        } else if (steps <= cost.get(next)!) cost.set(next, steps);
      }
      // With nothing left to open, the end is out of reach in whatever order one looks, so the
      // other orders aren't tried.
      if (open.length === 0) return [];
      open = open.sort((a, b) => cost.get(a)! + far(a) - cost.get(b)! - far(b));
      current = open.shift()!;
      closed.add(current);
    }
    const route = [end];
    while (route[0] !== start) route.unshift(parents.get(route[0]!)!);
    // Only strictly fewer turns replace a route, so in a tie the earlier order wins.
    if (!best || turns(route) < turns(best)) best = route;
  }
  return best!;
}
