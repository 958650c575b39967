/** The farm: plots, waters, buildings and ways. The outdoor layout document and its grid are made from this. */
import { land, plots } from '#content/tables/farm/plots';
import { seedKind } from '#content/tables/farm/seeds';
import { cell, crossing, mainRow, size } from './farmRoads';
import {
  around,
  facing,
  type Ground,
  ground,
  moved,
  type Point,
  plan,
  type Spot,
  type Stand,
  step,
} from './plan';

export { cell, size };

export const origin = { x: 2048, y: -60 };
export const at = plan(origin);
const groundAt = ground(origin);

interface Bed {
  /** Of the seeds that its plots take. */
  kind: number;
  /** The first plot, and the steps between neighbours on the ground. */
  first: Point;
  alongA: number;
  alongB: number;
  /** Plots in a row along a. */
  row: number;
  /** Ground that one plot takes. */
  plot: number;
}

/** Plots of one kind lie in a bed; those nearest to the first one open first. */
function plotsOf({ kind, first, alongA, alongB, row, plot }: Bed) {
  const ids = plots.rows.filter(({ seedType }) => seedType === kind).map(({ gridId }) => gridId);
  const spots = Array.from(
    { length: Math.ceil(ids.length / row) * row },
    (_, i): Spot => [i % row, Math.floor(i / row)],
  ).sort((p, q) => Math.hypot(...p) - Math.hypot(...q) || p[1] - q[1]);
  return ids.map((id, index) => {
    const [i, j] = spots[index]!;
    return { id, point: moved(first, step(i * alongA, j * alongB)), plot };
  });
}

export const beds = {
  field: plotsOf({
    kind: seedKind.field,
    first: { x: 703, y: -730 },
    alongA: 80,
    alongB: 80,
    row: 7,
    plot: 72,
  }),
  vines: plotsOf({
    kind: seedKind.vine,
    first: { x: 230, y: -1480 },
    alongA: 84,
    alongB: -84,
    row: 4,
    plot: 74,
  }),
  trees: plotsOf({
    kind: seedKind.fruitTree,
    first: { x: 1220, y: -2390 },
    alongA: 124,
    alongB: 124,
    row: 6,
    plot: 96,
  }),
  fruits: plotsOf({
    kind: seedKind.fruitField,
    first: { x: 1990, y: -2730 },
    alongA: 80,
    alongB: 80,
    row: 4,
    plot: 72,
  }),
  fruitVines: plotsOf({
    kind: seedKind.fruitVine,
    first: { x: 2330, y: -2770 },
    alongA: 90,
    alongB: 90,
    row: 2,
    plot: 74,
  }),
};

/** Herd and fish wander between slots of a lattice: the length of each row, from the lowest, and its middle column. */
export interface Lattice {
  point: Point;
  size: { width: number; height: number };
  rows: [row: number, length: number, middle: number][];
}

const pastureRows = [3, 6, 9, 12, 14, 17, 19, 21, 22, 23, 22, 21, 18, 16, 13, 11, 8, 6, 2];
const pondRows = [4, 8, 11, 13, 15, 17, 18, 18, 17, 16, 14, 11, 7, 3];

export const pasture: Lattice = {
  point: { x: 2456, y: -974 },
  size: { width: 1067, height: 985 },
  rows: pastureRows.map((length, i) => [i + 3, length, i <= 9 ? 9 + i / 3 : 12 - (i - 9) / 18]),
};
export const pond: Lattice = {
  point: { x: 3210, y: -1850 },
  size: { width: 960, height: 740 },
  rows: pondRows.map((length, i) => [i + 2, length, 12]),
};

export const storeDrop = 66;
export const warehouses: Record<number, { point: Point; collect: Point }> = {
  [land.field]: { point: { x: 1162, y: -1775 }, collect: crossing(69, 97) },
  [land.orchard]: { point: { x: 1640, y: -2270 }, collect: crossing(89, 100) },
  [land.pond]: { point: { x: 3110, y: -2420 }, collect: crossing(112, 80) },
  [land.pasture]: { point: { x: 3170, y: -640 }, collect: crossing(75, 37) },
};

export const mill = {
  point: { x: 2085, y: -1800 },
  size: { width: 260, height: 300 },
  worker: crossing(80, mainRow - 1),
};

/** Where each land's harvest worker sits, and where the herder works. */
export const gatherers: Record<number, Point> = {
  [land.field]: { x: 1150, y: -1330 },
  [land.orchard]: { x: 1000, y: -2640 },
  [land.pond]: { x: 2640, y: -1960 },
  [land.pasture]: { x: 1860, y: -1230 },
};
export const herdSpot: Point = { x: 2150, y: -1190 };

/** The cart that takes goods to the restaurant stands beside the road. */
export const cart: Point = { x: 2560, y: -2540 };
export const carriers: Record<number, { from: Point; to: Point }> = {
  [land.field]: { from: crossing(69, 93), to: crossing(104, mainRow + 1) },
  [land.orchard]: { from: crossing(89, 96), to: crossing(106, mainRow + 1) },
  [land.pond]: { from: crossing(112, 82), to: crossing(109, mainRow) },
  [land.pasture]: { from: crossing(79, 37), to: crossing(107, mainRow) },
};

export const swing = { point: { x: 1480, y: -760 }, size: { width: 240, height: 260 } };

/** Where walkers come from the restaurant, and go back. */
export const gate = { start: crossing(142, mainRow - 1), end: crossing(142, mainRow + 1) };

const { upLeft, upRight } = facing;
const visit = (point: Point, reach = 110): { point: Point; arrival: Point; stands: Stand[] } => ({
  point,
  arrival: moved(point, step(reach + 40, 0)),
  stands: [
    { ...moved(point, step(reach, 30)), facing: upLeft },
    { ...moved(point, step(30, reach)), facing: upRight },
    { ...moved(point, step(reach, -50)), facing: upLeft },
    { ...moved(point, step(-50, reach)), facing: upRight },
  ],
});
export const scenicSpots: Record<number, ReturnType<typeof visit>> = {
  90005: visit({ x: 1560, y: -1420 }),
  90006: visit({ x: 2840, y: -2980 }),
};

export const decorations: Record<number, Point> = {
  1001: { x: 960, y: -1290 },
  1002: crossing(130, 80),
  1003: { x: 1300, y: -1120 },
  1004: { x: 3140, y: -1420 },
  1005: { x: 1500, y: -1980 },
  1006: crossing(95, 90),
  1007: { x: 1130, y: -2900 },
  1008: { x: 1860, y: -640 },
  1009: { x: 2700, y: -2130 },
  1010: { x: 420, y: -1250 },
};

export const sunflowers: Point[] = [
  { x: 1340, y: -1290 },
  crossing(73, 90),
  { x: 880, y: -1700 },
  { x: 2540, y: -1800 },
  { x: 2120, y: -2440 },
  crossing(54, 64),
];

/** Nobody walks in waters, herds and woods. */
interface Round {
  point: Point;
  size: { width: number; height: number };
}
const shoreOf = ({ point, size }: Lattice): Round => ({
  point,
  size: { width: size.width + 90, height: size.height + 90 },
});
const grove = (x: number, y: number, width: number, height: number): Round => ({
  point: { x, y },
  size: { width, height },
});
const groves: Round[] = [
  grove(1250, -190, 1250, 520),
  grove(3760, -300, 760, 640),
  grove(3860, -1180, 420, 560),
  grove(300, -2500, 640, 900),
  grove(240, -1960, 420, 400),
  grove(1250, -3400, 2100, 480),
  grove(2640, -3380, 900, 420),
  grove(3840, -2440, 440, 560),
];
const isIn = ({ point, size }: Round, { x, y }: Point): boolean =>
  Math.hypot((x - point.x) / (size.width / 2), (y - point.y) / (size.height / 2)) < 1;
const rounds = [shoreOf(pasture), shoreOf(pond), ...groves];

/** The map's picture without its hedge. */
const hedge = 130;
export const isOpen = (point: Point): boolean =>
  point.x > hedge &&
  point.x < size.width - hedge &&
  point.y < -hedge &&
  point.y > hedge - size.height &&
  !rounds.some((round) => isIn(round, point));

const block = (point: Point, [a, b]: Spot): Ground => around(groundAt(point), [a, b]);

/** Ground that a bed takes as a whole: nobody tramples the crops. */
const bedGround = (plots: typeof beds.field): Ground => {
  const spots = plots.map(({ point }) => groundAt(point));
  const margin = plots[0]!.plot / 2;
  const least = (axis: 0 | 1) => Math.min(...spots.map((spot) => spot[axis])) - margin;
  const most = (axis: 0 | 1) => Math.max(...spots.map((spot) => spot[axis])) + margin;
  return { from: [least(0), least(1)], to: [most(0), most(1)] };
};

/** A store stands lower than its point, which is the middle of its picture. */
const stores = Object.values(warehouses).map(({ point }) => ({ x: point.x, y: point.y - storeDrop }));

export const taken: Ground[] = [
  ...Object.values(beds).map(bedGround),
  ...stores.map((point) => block(point, [140, 130])),
  block(mill.point, [170, 170]),
  block(swing.point, [110, 110]),
  block(cart, [80, 80]),
  ...Object.values(scenicSpots).map(({ point }) => block(point, [130, 130])),
];

/** Behind a building one is seen only faintly. */
export const sheltered: Ground[] = [...stores, mill.point].map((point) => {
  const [a, b] = groundAt(point);
  return { from: [a - 210, b - 210], to: [a + 65, b + 60] };
});
