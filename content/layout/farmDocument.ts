/** The outdoor layout document: every record that the farm's map reads, in map units from its top left corner. */
import { land } from '#content/tables/farm/plots';
import type { Lattice } from './farm';
import * as farm from './farm';
import { ornaments } from './farmOrnaments';
import { type Point, type Stand, step, tileSide as tile } from './plan';

/**
 * Rounded up, so that no strip at the right or lower edge is left without a tile; the last ones
 * may reach past the map.
 */
const columns = Math.ceil(farm.size.width / tile);
const rows = Math.ceil(farm.size.height / tile);

/** Square pictures of the painted ground, by row and column from the top left. */
const tiles = Array.from({ length: rows * columns }, (_, i) => {
  // Rows and columns count from 1: index 0 is 1_1, and index `columns` starts the second row as
  // 2_1.
  const row = Math.floor(i / columns) + 1;
  const column = (i % columns) + 1;
  return { key: `${row}_${column}`, row, column, point: { x: (column - 1) * tile, y: -(row - 1) * tile } };
});

/**
 * Must build keys just as the tiles do, with y negative below the top edge. A point off the map
 * gets a key that no tile has, and its item then lands in no list.
 */
const tileOf = ({ x, y }: Point) => `${Math.floor(-y / tile) + 1}_${Math.floor(x / tile) + 1}`;
const point = ({ x, y }: Point): Point => ({ x: Math.round(x), y: Math.round(y) });
const box = (width: number, height: number) => ({ w: width, h: height });
/** Facings of workers as their figures number them: left top, left bottom, right top, right bottom. */
const looksLeftUp = 0;

/**
 * One flat list of the plots of all beds, which feeds both the items by tile and the records by
 * id. A new bed counts as orchard unless it is named here.
 */
const plots = Object.entries(farm.beds).flatMap(([bed, list]) =>
  list.map((plot) => ({
    ...plot,
    landId: bed === 'field' || bed === 'vines' ? land.field : land.orchard,
    bed,
  })),
);

const blockItems = plots.map(({ id, landId, bed, plot, point: p }) => ({
  tile: tileOf(p),
  item: {
    ctype: 5,
    data: {
      landid: landId,
      id,
      p: point(p),
      size: box(plot * 2, plot),
      nodeNm: `block_${id}`,
      ...(bed === 'trees' ? { f_tree: 'fruit_tree', f_keng: 'tree_pit' } : {}),
    },
  },
}));

/**
 * Slots are counted from the lattice's middle, 40 units apart, with higher rows further up. The
 * pasture's lowest row is [3, 3, 9]: it starts at column 9 - 1 = 8, so its keys are 3-8 to 3-10,
 * and the first slot lies at x -534 + 320 = -214, y -493 + 120 = -373.
 */
const slotsOf = ({ size, rows: latticeRows }: Lattice): Record<string, Point> =>
  Object.fromEntries(
    latticeRows.flatMap(([row, length, middle]) => {
      // Columns start at 1. The pasture's longest row, 23 slots around column 12, just fits; a row
      // that would start lower shifts right and keeps its length.
      const first = Math.max(1, Math.round(middle - (length - 1) / 2));
      return Array.from({ length }, (_, i): [string, Point] => [
        `${row}-${first + i}`,
        { x: -Math.round(size.width / 2) + 40 * (first + i), y: -Math.round(size.height / 2) + 40 * row },
      ]);
    }),
  );

const area = (lattice: Lattice) => ({
  p: lattice.point,
  size: box(lattice.size.width, lattice.size.height),
  mapdata: slotsOf(lattice),
});

/**
 * Keys of a record come back as strings; they are turned into numbers because the forms compare
 * `landid` strictly with the land's number.
 */
const byLand = <Value, Entry>(record: Record<number, Value>, form: (value: Value, landid: number) => Entry) =>
  Object.fromEntries(Object.entries(record).map(([id, value]) => [id, form(value, Number(id))]));

const offset = (from: Point, to: Stand | Point): Point => ({
  x: Math.round(to.x - from.x),
  y: Math.round(to.y - from.y),
});

/**
 * Each tile has an entry in `mapalls`, if only an empty list, under the same key as in `bglayers`.
 * Stands of a scenic spot are offsets from its point, with the arrival first and the places to
 * stay after it, so their order matters.
 */
export const farmDocument = {
  bglayers: Object.fromEntries(tiles.map(({ key, point: p }) => [key, { p, f_bg: key }])),
  mapalls: Object.fromEntries(
    tiles.map(({ key }) => [key, blockItems.filter(({ tile: its }) => its === key).map(({ item }) => item)]),
  ),
  ...ornaments,
  blocks: Object.fromEntries(
    plots.map(({ id, plot, point: p }) => [
      id,
      {
        p: point(p),
        size: box(plot * 2, plot),
        // The worker stands in front of the plot and looks at it.
        npc_p: point({ x: p.x + step(plot * 0.62, 0).x, y: p.y + step(plot * 0.62, 0).y }),
        npc_orienate: looksLeftUp,
      },
    ]),
  ),
  fish_pond: area(farm.pond),
  farm: area(farm.pasture),
  gain_people: byLand(farm.gatherers, (p, landid) => ({
    landid,
    p,
    size: box(120, 160),
    ...(landid === land.pasture ? { dot_work: farm.herdSpot } : {}),
  })),
  send_people: byLand(farm.carriers, ({ from, to }) => ({ began: point(from), end: point(to) })),
  other_people: { hcdxg: { p: farm.swing.point, size: box(farm.swing.size.width, farm.swing.size.height) } },
  warehouse: byLand(farm.warehouses, ({ point: p, collect }, landid) => ({
    landid,
    p,
    size: box(300, 280),
    p_collect: collect,
  })),
  factory1: {
    p: farm.mill.point,
    size: box(farm.mill.size.width, farm.mill.size.height),
    p_people: farm.mill.worker,
  },
  move_dots: { start: { p: farm.gate.start }, end: { p: farm.gate.end } },
  visit_bodys: Object.fromEntries(
    Object.entries(farm.scenicSpots).map(([id, { point: p, arrival, stands }]) => [
      id,
      { p, stands: [arrival, ...stands].map((stand) => offset(p, stand)) },
    ]),
  ),
  locations: { dots: Object.fromEntries(Object.entries(farm.decorations).map(([id, p]) => [id, { p }])) },
};
