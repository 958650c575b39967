import { menuGot, menuKind } from '#content/tables/kitchen/menu';
import type { orderInfo } from '#protocol';
import type { Account } from './account';
import { type Allowance, allow } from './allowances';
import type { Content } from './environment';
import { facilityRecord } from './facilities';
import { consume, dishesOf, type Meal, serveMeal } from './meals';
import { drawParties, isTableFor, type Party } from './parties';
import { demand } from './refusal';
import type { Subject } from './subject';
import type { Turn } from './turn';

/** The orders that guests bring, from the moment they set out until nobody talks of them any more. */
export interface OrderState {
  /** Numbers the orders and the guests, for ever. */
  last: number;
  byHid: Record<string, Order>;
  socket: Socket;
  /** How many meals may still be paid. */
  meals: Allowance;
}

/**
 * A game that starts anew asks first who the player is, and has no guests. One that comes back after a lost socket asks
 * for the restaurant first; it must hear which of its orders are still out.
 */
type Socket = 'new' | 'returned' | 'known';

export interface Order {
  party: number;
  guests: OrderGuest[];
  menu: number;
  /** Times are server seconds. */
  issued: number;
  taken?: { at: number; table: number };
  ended?: number;
  /** What each guest spent on the meal. */
  spent?: number;
}

export interface OrderGuest {
  id: number;
  hid: string;
  /** What the guest did after the meal; each pays once. */
  watched?: true;
  drank?: true;
  visited?: true;
}

const eaten = 1;

/** More can't be asked for at once. */
const longestLine = 50;
/** Orders whose guests haven't sat down yet. */
const mostUntaken = 60;
const mostOpen = 200;
/** Guests who aren't let in go elsewhere; ended orders are remembered as long (seconds). */
const patience = 1800;
/** Before this main task is claimed the game is still learned, and guests wait as long as it takes. */
const lastLesson = 2;
/** Of the ended orders only the last are remembered: their guests may still do something before they go home. */
const mostEnded = 200;
/** Nobody sits at a table for longer (seconds); the game has lost such an order. */
const longestMeal = 7200;
/** From the door to the empty plate, when everything is as quick as can be (seconds). */
const shortestVisit = 5;
/** In a rush hour a party comes every second. */
const mealPace = { perMinute: 60, gathering: 2 };

const isGone = ({ issued, taken, ended }: Order, now: number): boolean => {
  if (ended !== undefined) return now - ended > patience;
  return taken ? now - taken.at > longestMeal : now - issued > patience;
};

const isOpen = ({ ended }: Order): boolean => ended === undefined;

/** The order with a number that the game names. */
export function orderOf({ orders }: Account, hid: string): Order | undefined {
  return Object.hasOwn(orders.byHid, hid) ? orders.byHid[hid] : undefined;
}

function forgetOld({ account: { orders }, now }: Turn): void {
  for (const [hid, order] of Object.entries(orders.byHid)) if (isGone(order, now)) delete orders.byHid[hid];
  const ended = Object.entries(orders.byHid)
    .filter(([, order]) => !isOpen(order))
    .sort(([, one], [, other]) => one.ended! - other.ended!);
  for (const [hid] of ended.slice(0, -mostEnded)) delete orders.byHid[hid];
}

/** While the game is learned, no open order grows old: half of its guests' patience is always left. */
function keepYoung({ account: { orders, mainTasks }, now }: Turn): void {
  if (mainTasks.group > lastLesson) return;
  const oldest = now - patience / 2;
  for (const order of Object.values(orders.byHid).filter(isOpen)) {
    order.issued = Math.max(order.issued, oldest);
    if (order.taken) order.taken.at = Math.max(order.taken.at, oldest);
  }
}

/** The game stood still while the player was away: for guests and orders no time has passed. */
function moveOn({ byHid }: OrderState, seconds: number): void {
  for (const order of Object.values(byHid)) {
    order.issued += seconds;
    if (order.taken) order.taken.at += seconds;
    if (order.ended !== undefined) order.ended += seconds;
  }
}

function issue({ account: { orders }, now }: Turn, { id, guests, menu }: Party): string {
  const next = (prefix: string) => {
    orders.last += 1;
    return `${prefix}${orders.last}`;
  };
  const hid = next('o');
  const members = guests.map((id) => ({ id, hid: next('g') }));
  orders.byHid[hid] = { party: id, guests: members, menu, issued: now };
  return hid;
}

function orderRecord({ orders, guests }: Account, hid: string): orderInfo {
  const { party, guests: members, menu, taken } = orders.byHid[hid]!;
  const ids = members.map(({ id }) => id);
  return {
    hid,
    guestInfId: party,
    guests: members.map(({ id, hid }) => ({ id, hid })),
    menuId: menu,
    new_guestIds: [...new Set(ids)].filter((id) => !(id in guests.met)),
    orderTime: taken?.at ?? 0,
  };
}

/** Whether the kitchen knows a menu, with all its parts; some of these go without saying. */
function isKnown({ menus }: Account, content: Content, menu: number): boolean {
  const { menu_1 } = content.tables;
  const parts = dishesOf(content, menu).filter((id) => menu_1.get(id)?.getType !== menuGot.withItsMeal);
  return [menu, ...parts].every((id) => menus.owned.includes(id));
}

/** What was eaten, if it can have been: by guests who had the time, of what the kitchen has, at a table for them. */
function mealOf(turn: Turn, order: Order, report: Omit<Meal, 'party'>): Meal | undefined {
  const { account, env, now } = turn;
  const { orders, menus, facilities } = account;
  const { party, issued, taken } = order;
  const isFromBelt = order.menu === 0;
  const menu = isFromBelt ? report.menu : order.menu;
  const isServed = isFromBelt
    ? env.tables.menu_1.get(menu)?.mType === menuKind.buffet &&
      [...menus.owned, ...menus.borrowed].includes(menu)
    : isKnown(account, env, menu);
  const canSit = report.table in facilities && isTableFor(env, party, report.table);
  const isWhereTaken = !taken || taken.table === report.table;
  if (!isServed || !canSit || !isWhereTaken || now - issued < shortestVisit) return undefined;
  const { counted, allowance } = allow(orders.meals, now, 1, mealPace);
  orders.meals = allowance;
  if (!counted || !consume(turn, menu)) return undefined;
  return { ...report, menu, party };
}

export const orders: Subject = {
  create: ({ env }) => ({
    orders: { last: 0, byHid: {}, socket: 'new', meals: { left: 0, at: Math.floor(env.now() / 1000) } },
  }),

  rules: {
    C2s_Get_Order_Line(turn, { len, default_flag }) {
      const { account, env } = turn;
      const { orders } = account;
      forgetOld(turn);
      const open = Object.keys(orders.byHid).filter((hid) => isOpen(orders.byHid[hid]!));
      const untaken = open.filter((hid) => !orders.byHid[hid]!.taken).length;
      const room = Math.min(len, longestLine, mostUntaken - untaken, mostOpen - open.length);
      const issued = drawParties(account, env, Math.max(0, room), default_flag).map((party) =>
        issue(turn, party),
      );
      const listed = orders.socket === 'returned' ? [...open, ...issued] : issued;
      orders.socket = 'known';
      return { orders: listed.map((hid) => orderRecord(account, hid)) };
    },

    C2s_Guest_Take_Order({ account, now }, { hid, pos_id }) {
      const order = orderOf(account, hid);
      demand(order && isOpen(order));
      order.taken ??= { at: now, table: pos_id };
      return { result: 0 };
    },

    C2s_Guest_Order_Over(turn, { hid, menuId, pos_id, state, cookerIds, staff_run }) {
      const { account, env, now } = turn;
      const order = orderOf(account, hid);
      demand(order && isOpen(order));
      order.ended = now;
      forgetOld(turn);
      const answer = { result: 0, hid, piggy_bank: account.guests.piggyBank };
      if (state !== eaten) return answer;
      const meal = mealOf(turn, order, { menu: menuId, table: pos_id, cooks: cookerIds, waiter: staff_run });
      if (!meal) return answer;
      const { price, items, isDelighted } = serveMeal(turn, meal, order.guests.length);
      order.spent = price / order.guests.length;
      const desk_data = facilityRecord(account, env, pos_id);
      return { ...answer, final_price: price, items, critical: isDelighted, desk_data };
    },
  },

  refusals: {
    C2s_Guest_Order_Over: ({ account }, { hid }) => ({ hid, piggy_bank: account.guests.piggyBank }),
  },

  on: {
    entered({ account: { orders } }) {
      orders.socket = 'new';
    },
    loggedIn({ account: { orders } }) {
      if (orders.socket !== 'new') return;
      orders.byHid = {};
      orders.socket = 'known';
    },
    roomAsked({ account: { orders } }) {
      if (orders.socket === 'new') orders.socket = 'returned';
    },
    heard: keepYoung,
    cameBack({ account: { orders } }, away) {
      moveOn(orders, away);
    },
  },
};
