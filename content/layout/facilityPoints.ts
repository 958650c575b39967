/** Where people stand and things lie at every facility, as points of its map: one source for simulation and views. */
import { facilityShowType } from '#content/tables/places/facilityKinds';
import * as farm from './farm';
import { footOf, furniture, scenicGround } from './furniture';
import { facing, moved, type Point, type Spot, type Stand, step } from './plan';
import * as restaurant from './restaurant';
import { pictureOf, showTypeOf } from './restaurantGrid';

export interface FacilityPoints {
  /** How much ground it takes along a and b, and how far its point lies above the lower edge of its picture. */
  ground?: Spot;
  foot?: number;
  /** Where staff work, by the number of the post. Guests of the buffet come to its only one first. */
  posts?: Point[];
  /** Of guests, visitors or resting staff. */
  seats?: Stand[];
  /** Where food, money and gifts are put: one point, or one for each seat. */
  food?: Point[];
  money?: Point[];
  gifts?: Point[];
  /** Where one comes to before sitting down, or to be served. */
  arrival?: Point;
}

const by =
  (offset: Point) =>
  (point: Point): Point =>
    moved(point, offset);

const standingOn = (ground: Spot) => ({ ground, foot: footOf(ground) });

function furnished(position: number, spot: readonly [number, number]): FacilityPoints {
  const point = restaurant.at(...spot);
  const { size, seats, posts, food, money, gifts, visitors } = furniture[showTypeOf(position)] ?? {};
  return {
    ...(size && standingOn(size)),
    seats: seats?.map((seat) => ({ ...seat, ...moved(point, seat) })),
    posts: posts?.map(by(point)),
    food: food && [moved(point, food)],
    money: money && [moved(point, money)],
    gifts: gifts && [moved(point, gifts)],
    arrival: visitors && by(point)(visitors),
  };
}

/** A dish stands on the rim of the belt before its guest, and what the guest leaves lies beside the stool. */
function buffetPoints(): FacilityPoints {
  const { seats, arrival } = restaurant.buffet;
  const food = seats.map((seat) => {
    const rim = moved(seat, step(seat.facing === facing.downRight ? 52 : -52, 0));
    return moved(rim, { x: 0, y: 46 });
  });
  const beside = seats.map(by(step(0, 33)));
  return {
    ...standingOn(furniture[facilityShowType.buffetTable]!.size),
    seats,
    posts: [arrival],
    food,
    money: beside.map(by({ x: -10, y: 0 })),
    gifts: beside.map(by({ x: 10, y: 0 })),
  };
}

function sideOf(position: number): Spot {
  const name = pictureOf(position).replace(/_\d+$/, '') as keyof typeof scenicGround;
  return [scenicGround[name], scenicGround[name]];
}

/** Visitors of a scenic spot drop their money beside them. */
const scenicPoints = (position: number, arrival: Point, seats: Stand[]): FacilityPoints => ({
  ...standingOn(sideOf(position)),
  arrival,
  seats,
  money: seats.map(by({ x: 50, y: 0 })),
});

const byPosition = <Spot>(spots: Record<number, Spot>, pointsOf: (spot: Spot, position: number) => object) =>
  Object.entries(spots).map(([position, spot]) => [position, pointsOf(spot, Number(position))]);

/** By position. */
export const facilityPoints: Record<number, FacilityPoints> = Object.fromEntries([
  ...byPosition(restaurant.places, (spot, position) => furnished(position, spot)),
  ...byPosition(restaurant.restSpots, ({ seats, arrival }) => ({ seats, arrival })),
  ...byPosition(restaurant.scenicSpots, ({ seats, arrival }, position) =>
    scenicPoints(position, arrival, seats),
  ),
  ...byPosition(farm.scenicSpots, ({ stands, arrival }, position) => scenicPoints(position, arrival, stands)),
  ['120001', buffetPoints()],
]);
