import type { GuestInfo } from '#protocol';
import { pickByWeight } from './draw';
import { effectOf } from './facilities';
import { grant } from './goods';
import { drawOrder, type GuestOrder } from './guestOrders';
import { itemId } from './items';
import { settle } from './meals';
import { demand } from './refusal';
import type { Subject } from './subject';
import type { Turn } from './turn';

export interface GuestState {
  /** The guests met, by guest id: 1 the reward waits, 2 it was taken. */
  met: Record<number, number>;
  /** Gold earned while the player was away. */
  piggyBank: number;
  /** Orders that the game may still speak of, by their hids, and how many there ever were. */
  orders: GuestOrder[];
  issued: number;
  /** What a socket says first tells a login from a line that was lost: after that the game wants to hear all orders. */
  line: 'new' | 'login' | 'reopened' | 'known';
  /** Groups that may still pay now, and when they were counted. */
  pace: { left: number; at: number };
  /** Orders carried since the last tip, by waiter. */
  carried: Record<number, number>;
}

/** Untaken orders at a time. */
const mostWaiting = 60;
/** Seconds until an untaken order and an ended one are forgotten. */
const longestWait = 1800;

const eaten = 1;
const met = 1;
const rewarded = 2;

/** The kind of a position that guests look at. */
const scenery = 9;
const stage = 220001;
const teaCounter = 240001;
/** Kinds of effects (facility_buff). */
const dearerVisits = 26;
const dearerTea = 28;
const dearerSongs = 29;
/** What a look at the scenery costs, of the price of the meal before. */
const visitShare = 0.2;

/** The order that a guest belongs to, for something that each guest does once. */
function guestOnce({ account }: Turn, hid: string, guest: GuestInfo | null, deed: string): GuestOrder {
  const order = account.guests.orders.find((one) => one.hid === hid);
  const isTheirs = order?.guests.some((one) => one.hid === guest?.hid && one.id === guest.id);
  const name = `${deed} ${guest?.hid}`;
  demand(order?.ended && isTheirs && !order.done.includes(name));
  order.done.push(name);
  return order;
}

function forgetOld({ account: { guests }, now }: Turn): void {
  guests.orders = guests.orders.filter(({ issued, taken, ended }) =>
    ended ? now - ended < longestWait : taken || now - issued < longestWait,
  );
}

/** The guests and their orders. */
export const guests: Subject = {
  create: ({ env }) => ({
    guests: {
      met: {},
      piggyBank: 0,
      orders: [],
      issued: 0,
      line: 'new',
      pace: { left: 0, at: Math.floor(env.now() / 1000) },
      carried: {},
    },
  }),

  rules: {
    C2s_Get_Order_Line(turn, { len, default_flag }) {
      const { guests } = turn.account;
      forgetOld(turn);
      const open = guests.orders.filter(({ ended }) => !ended);
      const waiting = open.filter(({ taken }) => !taken).length;
      const wanted = Math.min(len, mostWaiting - waiting);
      const fresh = Array.from({ length: Math.max(0, wanted) }, () => drawOrder(turn, default_flag));
      const orders = fresh.filter((order) => order !== undefined);
      guests.orders.push(...orders);
      const told = guests.line === 'reopened' ? [...open, ...orders] : orders;
      guests.line = 'known';
      return {
        orders: told.map(({ hid, kind, guests: group, menu, taken }) => ({
          hid,
          guestInfId: kind,
          guests: group,
          menuId: menu,
          new_guestIds: group.map(({ id }) => id).filter((id) => !guests.met[id]),
          orderTime: taken,
        })),
      };
    },

    C2s_Guest_Take_Order({ account, now }, { hid, pos_id }) {
      const order = account.guests.orders.find((one) => one.hid === hid);
      demand(order && !order.ended);
      order.taken ||= now;
      order.place = pos_id;
      return { result: 0 };
    },

    C2s_Guest_Order_Over(turn, report) {
      const { guests } = turn.account;
      const order = guests.orders.find(({ hid }) => hid === report.hid);
      demand(order && !order.ended);
      order.ended = turn.now;
      const left = report.state === eaten ? settle(turn, order, report) : {};
      return { result: 0, hid: order.hid, piggy_bank: guests.piggyBank, ...left };
    },

    C2s_Guest_Watch(turn, { hid, guest }) {
      const { account, env } = turn;
      guestOnce(turn, hid, guest, 'watch');
      const { level = 0 } = account.facilities[stage] ?? {};
      demand(level > 0);
      const { id, count } = pickByWeight(env, env.tables.giftWeight.rows)!;
      const more = env.random() < effectOf(env, stage, level, dearerSongs) ? 1 : 0;
      const good = { id, num: count + more };
      grant(turn, [good]);
      return { result: 0, guest_hid: guest!.hid, good };
    },

    C2s_Guest_Drink(turn, { hid, guest, drink_id }) {
      const { account, env } = turn;
      const { level = 0 } = account.facilities[teaCounter] ?? {};
      demand(level > 0 && account.menus.owned.includes(drink_id));
      guestOnce(turn, hid, guest, 'drink');
      const { price } = env.tables.menu_1.get(drink_id)!;
      const change_gold = Math.round(price * (1 + effectOf(env, teaCounter, level, dearerTea)));
      grant(turn, [{ id: itemId.gold, num: change_gold }]);
      return { result: 0, guest_hid: guest!.hid, change_gold };
    },

    C2s_Guest_play(turn, { hid, guest, play_id }) {
      const { account, env } = turn;
      const { level = 0 } = account.facilities[play_id] ?? {};
      demand(level > 0 && env.tables.position.get(play_id)?.type === scenery);
      const order = guestOnce(turn, hid, guest, 'visit');
      const price = env.tables.menu_1.get(order.menu)?.price ?? 0;
      const change_gold = Math.round(price * visitShare * (1 + effectOf(env, play_id, level, dearerVisits)));
      grant(turn, [{ id: itemId.gold, num: change_gold }]);
      return { result: 0, play_id, guest_hid: guest!.hid, change_gold };
    },

    C2s_guest_collection: ({ account }) => ({
      guest_infos: Object.entries(account.guests.met).map(([id, status]) => ({
        guest_id: Number(id),
        status,
      })),
    }),

    /** The game has met a guest, or the player takes the reward for it. */
    C2s_guest_collection_update(turn, { guest_info }) {
      const { account, env } = turn;
      demand(guest_info);
      const { guest_id, status } = guest_info;
      const known = account.guests.met[guest_id] ?? 0;
      const isHere = account.guests.orders.some(({ guests }) => guests.some(({ id }) => id === guest_id));
      demand(status === met ? !known && isHere : status === rewarded && known === met);
      account.guests.met[guest_id] = status;
      if (status === rewarded) {
        grant(turn, [{ id: itemId.stars, num: env.tables.guest_inf.get(guest_id)?.getStar ?? 0 }]);
      }
      return { result: 0, guest_info };
    },
  },

  refusals: {
    C2s_Guest_Order_Over: ({ account }, { hid }) => ({ hid, piggy_bank: account.guests.piggyBank }),
    C2s_Guest_Drink: (_turn, { guest }) => ({ guest_hid: guest?.hid }),
  },

  on: {
    entered({ account: { guests } }) {
      guests.line = 'new';
    },
    loggedIn({ account: { guests } }) {
      if (guests.line !== 'new') return;
      guests.line = 'login';
      guests.orders = guests.orders.filter(({ ended }) => ended);
    },
    roomAsked({ account: { guests } }) {
      if (guests.line === 'new') guests.line = 'reopened';
    },
  },
};
