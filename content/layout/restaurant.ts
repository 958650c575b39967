/** The restaurant: where everything stands. Floors, walkable cells, markers and the painted ground follow from it. */
import { pass as furnished, tableHeight } from './furniture';
import { type Facing, facing, type Ground, moved, type Point, plan, type Spot, type Stand } from './plan';

export const size = { width: 4210, height: 3702 };
/** One cell of the path finder's grid, of the ground's shape. */
export const cell = { width: 80, height: 40 };

export const origin = { x: 2105, y: -200 };
export const at = plan(origin);
const stand = (a: number, b: number, looks: Facing): Stand => ({ ...at(a, b), facing: looks });
const { downRight, upLeft, downLeft, upRight } = facing;

/** Floors, in the order in which they are painted. */
export const floors = {
  street: { from: [3300, 1560], to: [3480, 2840] },
  forecourt: { from: [2460, 1700], to: [3320, 2380] },
  gardenPath: { from: [2500, 2380], to: [2640, 3060] },
  hall: { from: [1090, 1130], to: [2470, 2300] },
  kitchen: { from: [450, 640], to: [1010, 1770] },
  pantryPath: { from: [1010, 1560], to: [1100, 1760] },
  buffet: { from: [2080, 560], to: [2720, 1080] },
  buffetPath: { from: [2280, 1060], to: [2460, 1140] },
  teaTerrace: { from: [420, 1920], to: [1010, 2400] },
  teaPath: { from: [1000, 2060], to: [1110, 2240] },
  stageTerrace: { from: [1500, 2340], to: [2020, 2740] },
  stagePath: { from: [1700, 2280], to: [1840, 2360] },
  wheelYard: { from: [1010, 260], to: [1700, 780] },
  wheelPath: { from: [1560, 760], to: [1700, 1150] },
  restGarden: { from: [1060, -330], to: [1700, 130] },
  restPath: { from: [1300, 120], to: [1420, 280] },
} satisfies Record<string, Ground>;

/** Grass that guests stroll on. */
export const lawns: Ground[] = [
  { from: [1090, 2290], to: [3310, 3120] },
  { from: [1000, 1000], to: [1100, 2420] },
];

/** Points of the facilities by position. */
export const places: Record<number, Spot> = {
  10001: [2600, 1980],
  10002: [2700, 2340],
  10004: [2400, 2090],
  // The first tables in the middle, where the camera looks, feasts along the garden side.
  20001: [1806, 1553],
  20002: [1546, 1813],
  20003: [1546, 1553],
  20004: [2066, 1293],
  20005: [2326, 1293],
  20006: [2326, 1553],
  20007: [1806, 1813],
  20008: [2066, 1813],
  20009: [2066, 1553],
  20010: [1806, 1293],
  20011: [1546, 1270],
  20012: [1290, 1270],
  40001: [2090, 2120],
  40002: [1270, 2120],
  50001: [1816, 2120],
  50002: [1543, 2120],
  // Two rows of hearths.
  80001: [880, 740],
  60001: [880, 906],
  30001: [880, 1072],
  70001: [880, 1238],
  190001: [880, 1404],
  180001: [880, 1570],
  80002: [650, 740],
  60002: [650, 906],
  30002: [650, 1072],
  70002: [650, 1238],
  200001: [650, 1404],
  170001: [560, 1640],
  120001: [2400, 820],
  130001: [2360, 1830],
  140001: [1150, 1440],
  160001: [3162, 2287],
  220001: [1740, 2560],
  230001: [520, 2130],
  240001: [760, 1980],
  250001: [520, 1980],
  260001: [900, 2090],
  260002: [900, 2230],
  260003: [900, 2350],
  260004: [740, 2350],
  260005: [700, 2160],
  260006: [560, 2330],
};

/** Seats of the buffet around its belt, down one side and up the other. */
const beltSeats: [a: number, b: number, looks: Facing][] = [
  ...[-132, -66, 0, 66, 132].map((b): [number, number, Facing] => [-122, b, downRight]),
  ...[132, 66, 0, -66, -132].map((b): [number, number, Facing] => [122, b, upLeft]),
];
const [beltA, beltB] = places[120001]!;
export const buffet = {
  seats: beltSeats.map(([a, b, looks]) => stand(beltA + a, beltB + b, looks)),
  /** Where buffet guests arrive first. */
  arrival: at(2360, 1100),
  camera: at(2368, 942),
};

/** The pass, where finished dishes wait for a waiter. */
const passPoint = at(1138, 1700);
export const pass = {
  point: passPoint,
  size: furnished.size,
  waiter: moved(passPoint, furnished.waiter),
  sendButton: moved(passPoint, furnished.sendButton),
};

/** Three lines of ten, one for each host: so far apart that each head's order can be read. */
export const lines: Point[][] = [2076, 1980, 1884].map((b) =>
  Array.from({ length: 10 }, (_, place) => at(2706 + place * 60, b)),
);

const gate = at(3390, 2000);
export const points = {
  /** Where guests and staff come in, and leave. */
  born: gate,
  out: at(3390, 2240),
  /** Back from the farm. */
  fromFarm: at(3390, 1700),
  restHome: at(1640, 580),
  hired: at(3330, 2120),
};

/** Ways out, past the tables and not through them. */
export const paths: Record<string, Point[]> = {
  outPath1: [at(2760, 2180), at(3240, 2190)],
  outPath2: [at(2440, 1950), at(2500, 1800), at(3160, 1800)],
  outPath3: [at(2440, 1700), at(2500, 1800), at(3160, 1800)],
  traderGetInPath: [at(3160, 1800), at(2500, 1800)],
  traderGetOutPath: [at(2500, 1800), at(3160, 1800)],
};

export const traderStops: Stand[] = [
  stand(2900, 1800, downLeft),
  stand(2440, 1700, downRight),
  stand(1680, 1680, downRight),
  stand(2720, 2260, downLeft),
];

/** Where the singer strolls while singing; some only once a facility is there. */
export const singerStops: (Stand & { needs: number })[] = [
  { ...stand(1680, 1960, downRight), needs: 0 },
  { ...stand(1936, 1680, downRight), needs: 0 },
  { ...stand(1936, 1420, downLeft), needs: 0 },
  { ...stand(2200, 1960, upLeft), needs: 0 },
  { ...stand(2250, 1010, downRight), needs: 120001 },
];

/** Resting places by position: where one arrives, and two seats. */
const rest = (a: number, b: number) => ({
  point: at(a, b),
  arrival: at(a + 70, b + 70),
  seats: [stand(a - 34, b + 12, downRight), stand(a + 12, b - 34, downLeft)],
});
export const restSpots: Record<number, ReturnType<typeof rest>> = {
  150001: rest(1250, -180),
  150002: rest(1550, -190),
  150003: rest(1180, 40),
  150004: rest(1420, 20),
  150005: rest(1600, 30),
};

/** Scenic spots: where visitors arrive, and six places to stand. */
const scenic = (a: number, b: number, reach = 105, approach = reach + 40) => ({
  point: at(a, b),
  size: [reach * 1.2, reach * 1.2] as const,
  arrival: at(a + approach, b),
  seats: [
    stand(a + reach, b + 40, upLeft),
    stand(a + 40, b + reach, upRight),
    stand(a + reach, b - 40, upLeft),
    stand(a - 40, b + reach, upRight),
    stand(a + reach, b - 100, upLeft),
    stand(a - 100, b + reach, upRight),
  ],
});
export const scenicSpots: Record<number, ReturnType<typeof scenic>> = {
  90001: scenic(3000, 2600),
  90002: scenic(2330, 2600, 130),
  90003: scenic(2820, 2580, 115, 110),
  90004: scenic(1260, 2600),
};

/** Decorations by location. */
export const decorations: Record<number, Spot> = {
  2001: [2480, 1500],
  2002: [1007, 1452],
  2003: [1676, 1680],
  2004: [760, 1150],
  2005: [470, 1000],
  2006: [470, 1240],
  2007: [2560, 2200],
  2008: [2760, 1740],
  2009: [3180, 1660],
  2010: [3180, 2530],
  2011: [1110, 1150],
  2012: [2250, 2420],
  2013: [2790, 2400],
  2014: [2480, 2360],
  2015: [2200, 2780],
  2016: [2680, 2760],
  2017: [1676, 1430],
};

/** Decorations that lie flat on the floor: people walk over them. */
export const carpets = [2003, 2004];

/** How much ground decorations take along a and b, where it is more than a post does. */
export const decorationSizes: Record<number, Spot> = {
  2007: [40, 140],
  2008: [60, 60],
  2012: [100, 100],
  2013: [44, 110],
  2015: [84, 84],
};

/** Entrances that are no facilities. */
export const entrances = {
  wheel: at(1200, 420),
  television: at(1547, 652),
  match3: at(2930, 2970),
  tiles: at(1290, 700),
};

/** A board stands on the top of a table, and so before it. */
const onTable = ([a, b]: Spot) => ({ ...moved(at(a, b), { x: 0, y: -1 }), height: tableHeight + 1 });

/** Boards over what is still closed: in the middle of the buffet, and on the two banquet tables. */
export const boards: Record<number, Point & { height: number }> = {
  120001: { ...at(...places[120001]!), height: 0 },
  50001: onTable(places[50001]!),
  50002: onTable(places[50002]!),
};

/** What always moves, the box at the buffet that shows its dishes, and a dog that can be heard from afar. */
export const fixtures = {
  kiosk: at(2510, 1106),
  bowls: [at(1130, 2268)],
  lamps: [at(2470, 2640), at(2672, 2900)],
  sleeper: at(1120, 450),
};

export const sunflowers: Point[] = [at(2203, 2323), at(2147, 2477), at(2038, 2451), at(2112, 2367)];

/** Ground that is taken by what is painted, and nobody can cross. */
export const obstacles: Ground[] = [
  // The fence between kitchen and hall leaves a gap at the pass.
  { from: [1000, 640], to: [1030, 1560] },
  // The wall behind the hall has a door to the wheel yard.
  { from: [1090, 1110], to: [1550, 1140] },
  { from: [1710, 1110], to: [2270, 1140] },
  { from: [1080, 1130], to: [1100, 1550] },
  { from: [1080, 1790], to: [1100, 2050] },
];
