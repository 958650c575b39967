/** What stands and flies about on the farm only to be looked at. */
import { pond, warehouses } from './farm';
import { crossing } from './farmRoads';
import type { Point } from './plan';

/** Layers of the map: on the ground, behind everybody who walks, on the water, and over the roofs. */
const layers = { ground: 8, water: 11, air: 19 };

type Spots = Record<string, readonly (readonly [x: number, y: number])[]>;

/** The list of one kind of decoration, those behind first. `size` is the room that the largest of them takes. */
const list = (kind: string, layerNew: number, size: number, spots: Spots, scale = 1) =>
  Object.fromEntries(
    Object.entries(spots)
      .flatMap(([nm, places]) => places.map(([x, y]) => ({ nm, p: { x, y } })))
      .sort((one, other) => other.p.y - one.p.y)
      .map(({ nm, p }, index) => {
        const nodeNm = `${kind}_${index}`;
        return [nodeNm, { nm, nodeNm, p, size: { w: size, h: size }, layerNew, scale, rotate: 0 }];
      }),
  );

const over = ({ x, y }: Point, dx: number, dy: number): readonly [number, number] => [x + dx, y + dy];

/** Near a road. */
const beside = (column: number, row: number): readonly [number, number] => {
  const { x, y } = crossing(column, row);
  return [Math.round(x), Math.round(y)];
};

export const ornaments = {
  decorate: list('yard', layers.ground, 400, {
    blossoming: [
      [470, -410],
      [930, -380],
      [1690, -470],
      [3780, -2330],
      [720, -3070],
    ],
    haystack: [
      [300, -640],
      [3720, -930],
    ],
    sunflowers: [
      [400, -740],
      [280, -800],
      [1010, -740],
      [1130, -800],
      [2520, -2890],
    ],
    tulips: [
      [560, -640],
      [850, -650],
      [960, -2430],
      [3720, -1960],
    ],
    stump: [
      [1190, -560],
      [1990, -2560],
      [3640, -1700],
    ],
  }),
  decorate_public: list('public', layers.ground, 300, {
    bench: [
      [700, -500],
      [3560, -2080],
      [1420, -2130],
    ],
    signpost: [beside(126, 83)],
    lamp: [beside(71, 83), beside(95, 83), beside(84, 63), beside(118, 88)],
  }),
  decorate_spines: {
    ...list('water', layers.water, 260, {
      heliu_1: [over(pond.point, -150, 60), over(pond.point, 130, -60)],
    }),
    ...list('air', layers.air, 260, {
      butterflies: [
        [700, -610],
        [1070, -1480],
        [1650, -2560],
        [3700, -1900],
        [2560, -2820],
      ],
      bees: [[700, -2270]],
      smoke: [...Object.values(warehouses).map(({ point }) => over(point, -34, 142))],
    }),
  },
  decorate_publicspines: list('pet', layers.ground, 200, {
    cat: [[1000, -1900]],
    dog: [beside(75, 82)],
  }),
};
