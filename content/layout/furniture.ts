/**
 * Where people stand and things lie at each kind of facility, counted from the facility's own point. The markers of
 * its prefab stand here, and the ground below it is taken.
 */
import { facilityShowType } from '#content/tables/places/facilityKinds';
import { type Facing, facing, moved, type Point, type Spot, type Stand, step } from './plan';

/**
 * How far the point of a thing lies above the lower edge of its picture ("restaurant/tables/…"); sideways it is in the
 * middle. The size is that of its ground.
 */
export const footOf = ([a, b]: readonly [number, number]): number => (a + b) / 4 + 6;

export interface Furniture {
  /** How much ground it takes, along a and b; its point is the middle. */
  size: readonly [a: number, b: number];
  /** People step onto it. */
  open?: true;
  /** Seats of guests or of resting staff, in the order of their numbers. */
  seats?: Stand[];
  /** Where staff work, by the number of the post. */
  posts?: Stand[];
  /** Where a waiter puts the food down. */
  food?: Point;
  /** Dishes before each seat. */
  dishes?: Point[];
  /** Where the simmering pot stands, or the urn. */
  pot?: Point;
  money?: Point;
  /** Where gifts lie. */
  gifts?: Point;
  /** Where guests come to who want something here. */
  visitors?: Stand;
}

const stand = (a: number, b: number, looks: Facing): Stand => ({ ...step(a, b), facing: looks });
const { downRight, upLeft, downLeft, upRight } = facing;

/** How high the top of a table is. */
export const tableHeight = 44;

/** A dish stands not quite halfway to its guest; on a long table right before each. */
function dishFor({ x, y }: Stand, [wide, long]: Spot): Point {
  const [a, b] = [x / 2 - y, -x / 2 - y];
  const place = step(a * 0.42, long > wide ? b : b * 0.42);
  return moved(place, { x: 0, y: tableHeight });
}

function tableWith(size: readonly [number, number], seats: Stand[]): Furniture {
  return {
    size,
    seats,
    dishes: seats.map((seat) => dishFor(seat, size)),
    food: step(size[0] / 2 + 40, -size[1] / 2 - 40),
    // Before the near corner.
    money: step(size[0] / 2 + 5, size[1] / 2 + 5),
    gifts: step(size[0] / 2 + 18, size[1] / 2 - 14),
  };
}

/** Two seats on each of the four sides. */
const banquet: Stand[] = [
  stand(-36, 88, upRight),
  stand(36, 88, upRight),
  stand(88, 36, upLeft),
  stand(88, -36, upLeft),
  stand(36, -88, downLeft),
  stand(-36, -88, downLeft),
  stand(-88, -36, downRight),
  stand(-88, 36, downRight),
];

/** A cook stands behind the hearth; each kind of hearth reads a post of its own number. */
const behindTheHearth = Array.from({ length: 4 }, () => stand(-64, 0, downRight));

/** By `showType` of a facility. */
export const furniture: Record<number, Furniture> = {
  // The front counter, long enough for three hosts.
  [facilityShowType.barTable]: {
    size: [56, 300],
    posts: [stand(-56, 96, downRight), stand(-56, 0, downRight), stand(-56, -96, downRight)],
  },
  // The board with the orders.
  [facilityShowType.bulletinBoard]: { size: [40, 90] },
  [facilityShowType.normalTable2]: tableWith([72, 72], [stand(0, -72, downLeft), stand(-72, 0, downRight)]),
  [facilityShowType.normalTable4]: tableWith(
    [84, 84],
    [stand(0, -80, downLeft), stand(-80, 0, downRight), stand(80, 0, upLeft), stand(0, 80, upRight)],
  ),
  [facilityShowType.normalTable6]: {
    ...tableWith(
      [80, 200],
      [-66, 0, 66].flatMap((b) => [stand(-78, b, downRight), stand(78, b, upLeft)]),
    ),
    // The far ends stand at the wall.
    food: step(80, 140),
  },
  [facilityShowType.setMealTable1]: tableWith([132, 132], banquet),
  [facilityShowType.huoguoTable1]: { ...tableWith([132, 132], banquet), pot: { x: 0, y: 42 } },
  // The belt of the buffet; its seats stand in the layout, since each has a view of its own.
  [facilityShowType.buffetTable]: { size: [150, 330] },
  [facilityShowType.hearthTable_zhu]: { size: [70, 70], posts: behindTheHearth },
  [facilityShowType.hearthTable_kao]: { size: [70, 70], posts: behindTheHearth },
  [facilityShowType.hearthTable_chao]: { size: [70, 70], posts: behindTheHearth },
  [facilityShowType.hearthTable_zheng]: { size: [70, 70], posts: behindTheHearth },
  // Stations of cleaners and waiters.
  [facilityShowType.cleanWaiterBuild]: {
    size: [60, 150],
    posts: [-60, 0, 60].map((b) => stand(62, b, downRight)),
  },
  [facilityShowType.waiterBuild]: {
    size: [60, 190],
    posts: [-78, -26, 26, 78].map((b) => stand(62, b, downRight)),
  },
  [facilityShowType.drum]: { size: [84, 84], posts: [stand(-74, 0, downRight)] },
  [facilityShowType.saveMoney]: { size: [60, 60] },
  [facilityShowType.frige]: { size: [80, 80] },
  [facilityShowType.hearth_wash]: { size: [76, 60], posts: [stand(-62, 0, downRight)] },
  [facilityShowType.hearth_cut]: { size: [76, 60], posts: [stand(-62, 0, downRight)] },
  [facilityShowType.hearth_bowl]: { size: [76, 60], posts: [stand(-62, 0, downRight)] },
  [facilityShowType.actorTable]: {
    size: [190, 230],
    open: true,
    // On the boards, and in front of the curtain.
    posts: [{ ...step(40, 40), y: -16, facing: downRight }],
    visitors: stand(150, 0, upLeft),
    gifts: { x: 90, y: -70 },
  },
  [facilityShowType.hearthTable_tea]: {
    size: [70, 150],
    posts: [stand(-64, 26, downRight), stand(-64, -50, downRight)],
  },
  [facilityShowType.teaSellTable]: {
    size: [70, 150],
    posts: [stand(-62, 0, downRight)],
    visitors: stand(88, 0, upLeft),
    gifts: { x: 60, y: -56 },
    pot: { x: 34, y: 62 },
  },
  [facilityShowType.researchTable]: { size: [80, 150], posts: [stand(-64, 0, downRight)] },
  [facilityShowType.teaDrinkTable2]: tableWith([60, 60], [stand(0, -62, downLeft)]),
  [facilityShowType.teaDrinkTable4]: tableWith([70, 70], [stand(0, -68, downLeft), stand(-68, 0, downRight)]),
};

/** The pass between kitchen and hall, where finished dishes wait. */
export const pass = {
  size: [60, 220] as const,
  height: 48,
  /** Places for dishes on it. */
  slots: [-84, -42, 0, 42, 84].map((b) => ({ x: -b, y: 66 - b / 2 })),
  waiter: step(94, 0),
  /** On its front. */
  sendButton: { x: 27, y: 9 },
};

/** Half way between the rim of the buffet's belt and its middle, and the height of both. */
const [track, end, beltHeight] = [46, 126, 38];
const onBelt = (a: number, b: number): Point => ({ x: a - b, y: beltHeight - (a + b) / 2 });

/** The belt of the buffet, counted from its point. */
export const belt = {
  size: [136, 304] as const,
  /** Places for plates, in the order in which they pass them. */
  places: [
    ...[63, 0, -63, -end].map((b) => onBelt(track, b)),
    ...[-end, -63, 0, 63, end].map((b) => onBelt(-track, b)),
    onBelt(track, end),
  ],
  /** New dishes come through the wall. */
  feed: { size: [44, 90] as const, point: step(0, -204) },
  newDish: onBelt(0, -240),
  dishJoins: onBelt(0, -150),
};

/** Ground of the scenic spots, by the names of their pictures: as long as wide. */
export const scenicGround = {
  scenic_path: 130,
  scenic_koi: 156,
  scenic_arbour: 138,
  scenic_cats: 130,
  scenic_pavilion: 168,
  scenic_swing: 130,
} as const;
