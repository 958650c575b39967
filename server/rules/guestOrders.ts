import type { GuestInfo } from '#protocol';
import { numbersOf } from './cells';
import { pickByWeight } from './draw';
import type { Turn } from './turn';

/** What one group of guests wants, and how far it has come. Times are server seconds, 0 while it hasn't. */
export interface GuestOrder {
  hid: string;
  /** The kind of the group: a row of guest_inf. */
  kind: number;
  guests: GuestInfo[];
  menu: number;
  issued: number;
  taken: number;
  /** The table's position. */
  place: number;
  ended: number;
  /** What its guests did after the meal, such as "drink g7_1". */
  done: string[];
}

const group = { ordinary: 1, setMeal: 2, hotPot: 3, buffet: 4 } as const;

/** The kind of position where each kind of group sits. */
const tableKind: Record<number, number> = {
  [group.ordinary]: 2,
  [group.setMeal]: 5,
  [group.hotPot]: 4,
  [group.buffet]: 12,
};

const mealForSeveral = 2;
const bought = 1;
const firstTable = 20001;
const firstMenu = 700010001;
const firstGuests = 2;

type GuestRow = Turn['env']['tables']['guest_inf']['rows'][number];

const membersOf = ({ id, setGuest }: GuestRow): number[] => {
  const members = numbersOf(setGuest);
  return members.length > 0 ? members : [id];
};

/** Seats of the largest usable table for a kind of group; 0: there is none. */
function largestTable({ account, env }: Turn, kind: number): number {
  const places = env.tables.position.rows.filter(
    ({ id, type }) => type === tableKind[kind] && (account.facilities[id]?.level ?? 0) > 0,
  );
  return Math.max(0, ...places.map(({ faNum }) => faNum));
}

/** The menus that such a group may ask for: those of the house, and now and then one that it could learn. */
function menusFor({ account, env }: Turn, { mType }: GuestRow, members: number): number[] {
  const { owned, buffet } = account.menus;
  if (mType === group.buffet) return buffet.filter((id) => id > 0);
  const kinds = env.tables.guest_menu.rows.filter(
    ({ guestType, menuType }) => guestType === mType && (menuType !== mealForSeveral || members > 1),
  );
  const kind = pickByWeight(env, kinds)?.menuType;
  const isAsked =
    env.random() * 1000 <
    (env.tables.ownMenu.rows.findLast((row) => row.menuNum <= owned.length)?.unknown ?? 0);
  const menus = env.tables.menu_1.rows.filter((menu) => menu.mType === kind);
  const unknown = menus.filter(
    (menu) => menu.getType === bought && menu.unlockStar <= account.player.stars && !owned.includes(menu.id),
  );
  const known = menus.filter(({ id, setMune }) => owned.includes(id) && (mType !== group.hotPot || setMune));
  return (isAsked && unknown.length > 0 ? unknown : known).map(({ id }) => id);
}

/** Who comes next, and what they want. None if nobody finds anything here. */
export function drawOrder(turn: Turn, isBeginning: boolean): GuestOrder | undefined {
  const { account, env, now } = turn;
  const isFirst = isBeginning || !account.facilities[firstTable];
  const seats = new Map(Object.values(group).map((kind) => [kind as number, largestTable(turn, kind)]));
  const candidates = env.tables.guest_inf.rows.flatMap((row) => {
    const size = membersOf(row).length;
    const fits = isFirst
      ? row.mType === group.ordinary && size <= firstGuests
      : size <= (seats.get(row.mType) ?? 0);
    const weight = env.tables.guest_weight.get(row.id)?.weight ?? 0;
    return fits && row.unlockStar <= account.player.stars ? [{ row, weight }] : [];
  });
  const party = pickByWeight(env, candidates)?.row;
  if (!party) return undefined;
  const members = membersOf(party);
  const menus = isFirst ? [firstMenu] : menusFor(turn, party, members.length);
  const menu = menus[Math.floor(env.random() * menus.length)];
  if (menu === undefined) return undefined;
  account.guests.issued += 1;
  const number = account.guests.issued;
  return {
    hid: `order${number}`,
    kind: party.id,
    guests: members.map((id, index) => ({ id, hid: `guest${number}_${index}` })),
    menu,
    ...{ issued: now, taken: 0, place: 0, ended: 0, done: [] },
  };
}
