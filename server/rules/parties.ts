import { menuGetType } from '#content/tables/goods/kinds';
import { guestGroupType } from '#content/tables/guests/kinds';
import { menuMtype } from '#content/tables/kitchen/kinds';
import { Place } from '#content/tables/places/ids';
import { placeKinds } from '#content/tables/places/kinds';
import type { Account } from './account';
import { numbersOf } from './cells';
import { drawByWeight, drawOne } from './draws';
import type { Content, Environment } from './environment';
import { usablePlaces } from './facilities';

// Who comes to the restaurant, and what they ask for.

export interface Party {
  /** Row of guest_inf for the whole party. */
  id: number;
  /** Everybody who comes, as guests of their own. */
  guests: number[];
  /** What they order; 0 at the buffet, where they take what comes by. */
  menu: number;
}

/** The dish that is served before the first table stands. */
const firstDish = 700010001;

/** Kind of facility that a kind of party sits down at. */
const tableKinds: Record<number, number> = {
  [guestGroupType.normalGuest]: placeKinds.tableFor2.type,
  [guestGroupType.manyGuest]: placeKinds.setMealTable.type,
  [guestGroupType.huoguoGuest]: placeKinds.hotPotTable.type,
  [guestGroupType.buffetGuest]: placeKinds.buffet.type,
};

/** A recommended menu is asked for as often as so many others. */
const recommendedWeight = 4;

type GuestRow = Content['tables']['guest_inf']['rows'][number];
type MenuRow = Content['tables']['menu_1']['rows'][number];

export const isTableFor = ({ tables }: Content, party: number, position: number): boolean =>
  tables.position.get(position)?.type === tableKinds[tables.guest_inf.get(party)?.mType ?? 0];

const membersOf = ({ id, setGuest }: GuestRow): number[] => (setGuest ? numbersOf(setGuest) : [id]);

/** Only meals with parts are ordered by those who share one: a broth alone isn't a hot pot. */
function isOrderedBy(row: MenuRow, menuType: number, size: number): boolean {
  if (row.mType !== menuType) return false;
  if (menuType === menuMtype.setMeal || menuType === menuMtype.huoGuo) {
    return row.setMune !== '' && row.showType_2 === size;
  }
  return true;
}

interface Choice {
  weight: number;
  menus: readonly { id: number; weight: number }[];
}

/** The kinds of menus that a party may order, each with those that the player has. */
function choicesOf({ menus }: Account, { tables }: Content, party: GuestRow): Choice[] {
  const size = membersOf(party).length;
  return tables.guest_menu.rows
    .filter(
      ({ guestType, menuType }) =>
        guestType === party.mType && (menuType !== menuMtype.normalMul || size > 1),
    )
    .map(({ menuType, weight }) => ({
      weight,
      menus: menus.owned
        .filter((id) => isOrderedBy(tables.menu_1.get(id)!, menuType, size))
        .map((id) => ({ id, weight: menus.recommended.includes(id) ? recommendedWeight : 1 })),
    }))
    .filter(({ menus }) => menus.length > 0);
}

/** Now and then a guest asks for something that could be learned but isn't: so the player hears of it. */
function unknownMenu({ menus, player }: Account, env: Environment): number | undefined {
  const { ownMenu, menu_1 } = env.tables;
  const chance = ownMenu.rows.findLast(({ menuNum }) => menuNum <= menus.owned.length)?.unknown ?? 0;
  if (env.random() * 1000 >= chance) return undefined;
  const known = new Set(menus.owned);
  const open = menu_1.rows.filter(
    ({ id, mType, getType, unlockStar }) =>
      mType === menuMtype.singleMenu &&
      getType === menuGetType.normal &&
      unlockStar <= player.stars &&
      !known.has(id),
  );
  return drawOne(open, env.random())?.id;
}

/** Those who come while the first table is missing: one or two, for the one dish that there is. */
function firstParties({ player }: Account, env: Environment, count: number): Party[] {
  const few = env.tables.guest_inf.rows.filter(
    (row) =>
      row.mType === guestGroupType.normalGuest &&
      row.unlockStar <= player.stars &&
      membersOf(row).length <= 2,
  );
  // Everybody comes in turn: the very first line isn't one of twins.
  const first = Math.floor(env.random() * few.length);
  return Array.from({ length: count }, (_, i) => {
    const row = few[(first + i) % few.length]!;
    return { id: row.id, guests: membersOf(row), menu: firstDish };
  });
}

/** Everybody who may come as the restaurant stands, with what they may order. */
function visitors(account: Account, env: Environment) {
  const { guest_inf, guest_weight } = env.tables;
  const room = new Map<number, number>();
  for (const { type, seats } of usablePlaces(account, env)) {
    room.set(type, Math.max(room.get(type) ?? 0, seats));
  }
  return guest_inf.rows
    .filter((row) => row.unlockStar <= account.player.stars)
    .filter((row) => membersOf(row).length <= (room.get(tableKinds[row.mType]!) ?? 0))
    .map((row) => ({
      row,
      weight: guest_weight.get(row.id)?.weight ?? 0,
      choices: choicesOf(account, env, row),
    }))
    .filter(({ row, choices }) =>
      row.mType === guestGroupType.buffetGuest
        ? account.menus.buffet.some((id) => id > 0)
        : choices.length > 0,
    );
}

/** The next ones to come. */
export function drawParties(account: Account, env: Environment, count: number, isStart: boolean): Party[] {
  if (count === 0) return [];
  if (isStart || !account.facilities[Place.firstTable]) return firstParties(account, env, count);
  const all = visitors(account, env);
  if (all.length === 0) return [];
  return Array.from({ length: count }, () => {
    const { row, choices } = drawByWeight(all, env.random())!;
    const party = { id: row.id, guests: membersOf(row) };
    if (row.mType === guestGroupType.buffetGuest) return { ...party, menu: 0 };
    const unknown = row.mType === guestGroupType.normalGuest ? unknownMenu(account, env) : undefined;
    const { menus } = drawByWeight(choices, env.random())!;
    return { ...party, menu: unknown ?? drawByWeight(menus, env.random())!.id };
  });
}
