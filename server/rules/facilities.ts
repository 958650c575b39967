import { facilityBuffType } from '#content/tables/places/facilityKinds';
import { placeKinds } from '#content/tables/places/kinds';
import type { RoomCave } from '#protocol';
import type { Account } from './account';
import { isOffered } from './builds';
import { type Good, numbersOf } from './cells';
import type { Content } from './environment';
import { firstBelongings } from './startingGoods';
import type { Start, Subject } from './subject';

/** What is built, by position. */
export type FacilityState = Record<number, Facility>;

/** What stands at one position. A position without an entry isn't built. */
export interface Facility {
  level: number;
  /** Meals since the last cleaning. */
  used: number;
  /** The design shown, a row of facility_0. */
  design: number;
  /** Staff by work place, 0 for nobody. */
  staff: number[];
}

const { counter, scenicSpot, cleaners, waiters, teaBench } = placeKinds;
/** Positions of these kinds gain work places with their levels; all others have a fixed number. */
const kindsWithGrowingPosts = new Set(
  [counter, scenicSpot, cleaners, waiters, teaBench].map(({ type }) => type),
);

/** The row of one level of one position. */
export function facilityRow({ tables }: Content, position: number, level: number) {
  return tables.facility_0.rows.find((row) => row.position === position && (row.deskLevel || 1) === level);
}

/** Everything that one kind of effect adds up to, over all levels up to the given one. */
function effectOf(content: Content, position: number, level: number, kind: number): number {
  return content.tables.facility_0.rows
    .filter((row) => row.position === position && (row.deskLevel || 1) <= level)
    .flatMap((row) => numbersOf(row.fa_buff))
    .map((id) => content.tables.facility_buff.get(id))
    .reduce((sum, buff) => sum + (buff?.buffType === kind ? buff.value : 0), 0);
}

/** What an effect of a facility adds up to as it stands; 0 where nothing is built. */
export function effectAt({ facilities }: Account, content: Content, position: number, kind: number): number {
  const level = facilities[position]?.level ?? 0;
  return level > 0 ? effectOf(content, position, level, kind) : 0;
}

/** What is built: kind and seats or posts of each place. */
export function usablePlaces({ facilities }: Account, { tables }: Content) {
  return Object.keys(facilities).map((id) => {
    const { type, faNum } = tables.position.get(Number(id))!;
    return { id: Number(id), type, seats: faNum };
  });
}

/** How many of the staff find work at a position. */
export function workPlacesAt(content: Content, position: number, level: number): number {
  const { type, faNum } = content.tables.position.get(position)!;
  return kindsWithGrowingPosts.has(type)
    ? effectOf(content, position, level, facilityBuffType.hireStaffCount)
    : faNum;
}

/** A facility as the client keeps it. */
export function facilityRecord({ facilities }: Account, content: Content, position: number): RoomCave {
  const facility = facilities[position];
  if (!facility) return { id: position, level: 0, used: 0, clean: 0, cur_tid: 0, npcId: [] };
  const { level, used, design, staff } = facility;
  const clean = facilityRow(content, position, level)?.clean ?? 0;
  return { id: position, level, used, clean, cur_tid: design, npcId: staff };
}

/** Positions with their levels: a new player's are listed in the content, the other profiles' follow their stars. */
function startingLevels({ profile, identity, env, account }: Start): Good[] {
  if (profile === 'new') return firstBelongings(env, 'facility');
  return env.tables.position.rows
    .filter((row) => isOffered(identity, row))
    .map(({ id }) => {
      const levels = env.tables.facility_0.rows.filter(
        (row) => row.position === id && row.unlocktStar <= account.player.stars,
      );
      return { id, num: Math.max(0, ...levels.map(({ deskLevel }) => deskLevel)) };
    });
}

/** Everybody who can be hired at the start. */
function candidates({ profile, env, account }: Start): number[] {
  if (profile === 'new') return firstBelongings(env, 'staff').map(({ id }) => id);
  return env.tables.staff.rows
    .filter(({ unlockStar }) => unlockStar <= account.player.stars)
    .map(({ id }) => id);
}

/** The first facilities, each with staff until its work places are taken. */
function startingFacilities(start: Start): FacilityState {
  const { env } = start;
  const facilities: FacilityState = {};
  let free = candidates(start);
  for (const { id: position, num: level } of startingLevels(start)) {
    const row = level > 0 && facilityRow(env, position, level);
    if (!row) continue;
    const { type } = env.tables.position.get(position)!;
    const staff = free
      .filter((id) => env.tables.staff.get(id)?.workType === type)
      .slice(0, workPlacesAt(env, position, level));
    free = free.filter((id) => !staff.includes(id));
    facilities[position] = { level, used: 0, design: row.id, staff };
  }
  return facilities;
}

export const facilities: Subject = {
  create: (start) => ({ facilities: startingFacilities(start) }),
};
