/*
 * Puts together the restaurant that an account begins with. A new player gets the facilities,
 * staff and menus that the content lists; the other profiles get the highest levels, staff and
 * menus within reach of their stars. Both ways build a position first and staff it afterwards,
 * since work places depend on the level and hiring skips what isn't built.
 */
import { isOffered } from './builds';
import type { Environment } from './environment';
import { facilityRow, workPlacesAt } from './facilities';
import type { RestaurantState } from './restaurant';
import { firstBelongings } from './startingGoods';
import type { Start } from './subject';

const buffetKind = 120001;
const buffetPlaces = 9;
const buffetDish = 5;

/** How menus are acquired. */
const bought = 1;
const byResearch = 41;

/** A new player has what the content lists; the other profiles what their stars allow, with the staff at work. */
export function startingRestaurant(start: Start): RestaurantState {
  // A 0 in the buffet marks an empty place.
  const restaurant: RestaurantState = {
    facilities: {},
    staff: {},
    menus: [],
    recommended: [],
    buffet: Array(buffetPlaces).fill(0),
    decorations: [],
    spots: {},
    piggyBank: 0,
    guests: {},
  };
  if (start.profile === 'new') moveIn(restaurant, start.env);
  else growUp(restaurant, start);
  return restaurant;
}

function moveIn(restaurant: RestaurantState, env: Environment): void {
  for (const { id, num } of firstBelongings(env, 'facility')) build(restaurant, env, id, num);
  const staff = firstBelongings(env, 'staff').map(({ id }) => id);
  for (const position of Object.keys(restaurant.facilities))
    staffUp(restaurant, env, Number(position), staff);
  restaurant.menus = firstBelongings(env, 'menu').map(({ id }) => id);
}

function growUp(restaurant: RestaurantState, { identity, profile, env, account }: Start): void {
  const { tables } = env;
  const { stars } = account.player;
  const isReached = ({ unlockStar }: { unlockStar: number }) => unlockStar <= stars;
  const staff = tables.staff.rows.filter(isReached).map(({ id }) => id);
  for (const { id } of tables.position.rows.filter((row) => isOffered(identity, row))) {
    const levels = tables.facility_0.rows.filter((row) => row.position === id && row.unlocktStar <= stars);
    // The leading 0 covers a position without any level in reach: `build` then leaves it out. With
    // levels 1, 2 and 3 at 0, 100 and 900 stars, 500 stars give level 2.
    build(restaurant, env, id, Math.max(0, ...levels.map(({ deskLevel }) => deskLevel)));
    staffUp(restaurant, env, id, staff);
  }
  // The full profile knows all menus within its stars except those from research; the other one
  // knows just the bought ones.
  const known = tables.menu_1.rows.filter(
    (row) => isReached(row) && (profile === 'full' ? row.getType !== byResearch : row.getType === bought),
  );
  restaurant.menus = known.map(({ id }) => id);
  // Has to come after the loop above, which decides whether the buffet stands at all.
  if (!restaurant.facilities[buffetKind]) return;
  const places = tables.unlockBuffet.rows.filter(isReached).length;
  const dishes = known.filter(({ mType }) => mType === buffetDish).slice(0, places);
  for (const [place, { id }] of dishes.entries()) restaurant.buffet[place] = id;
}

function build({ facilities }: RestaurantState, env: Environment, position: number, level: number): void {
  // Levels of 0 and levels without a row leave no entry, which `staffUp` relies on.
  const row = facilityRow(env, position, level);
  if (row && level > 0) facilities[position] = { level, used: 0, design: row.id, staff: [] };
}

/** Hires candidates who can work at a position until its work places are taken. */
function staffUp(
  { facilities, staff }: RestaurantState,
  env: Environment,
  position: number,
  candidates: readonly number[],
): void {
  const facility = facilities[position];
  if (!facility) return;
  const { type } = env.tables.position.get(position)!;
  // Whoever was hired for an earlier position is passed over, so nobody holds two posts and
  // earlier positions choose first.
  const suitable = candidates.filter((id) => env.tables.staff.get(id)?.workType === type && !(id in staff));
  for (const id of suitable.slice(0, workPlacesAt(env, position, facility.level))) {
    staff[id] = { hired: Math.floor(env.now() / 1000), working: true, skillLevel: 0, experience: 0 };
    facility.staff.push(id);
  }
}
