/*
 * Lists the activities on offer and runs the one that comes monthly, where goods are traded for
 * single items. Each record is built afresh from the configured offer, the recharge table and the
 * player's purchases; nothing is stored here. The monthly offer takes its dates from the
 * calendar's day, and its trades depend on what the player owns. Other subjects report a change
 * through `pushActivity`.
 */
import { activities as running } from '#content/server/activities';
import type { ActExchange, Activity, Draft } from '#protocol';
import { isMainland } from './builds';
import { goodsOf } from './cells';
import { grant, pay } from './goods';
import { owns } from './owns';
import { demand } from './refusal';
import type { Subject } from './subject';
import type { Turn } from './turn';

// The activity centre: what is on offer, and the lantern fair with its trades.

type Offer = (typeof running)[number];

/**
 * The exchange and the turn of the day both read its subtype, so one offer must be marked monthly.
 */
const fair = running.find(({ monthly }) => monthly)!;

const Place = { mainland: 1, elsewhere: 2 } as const;

/** A new fair begins with every month. */
function fairDays(day: number): { begintime: number; endtime: number } {
  // `day` is in seconds, Date wants milliseconds. The months follow the server's local time. In
  // December `getMonth() + 1` is 12, which Date carries over to 1 January of the next year, so the
  // end is right there too.
  const date = new Date(day * 1000);
  const firstOf = (month: number) => new Date(date.getFullYear(), month, 1).getTime() / 1000;
  return { begintime: firstOf(date.getMonth()), endtime: firstOf(date.getMonth() + 1) };
}

/** The fair's trades: what the player has already is gone. */
function trades({ account, env }: Turn): ActExchange[] {
  return env.tables.activityExc.rows.map(({ itemId, available }) => ({
    id: itemId,
    itemId,
    available: owns(account, itemId) ? 0 : available,
  }));
}

function activity(turn: Turn, { subtype, type, monthly, name, description }: Offer): Draft<Activity> {
  const { account, env } = turn;
  // An offer without a row in the recharge table has 0 for both times and is never complete. With
  // a row, it is complete once it was bought `Available` times.
  const offer = env.tables.recharge.get(subtype);
  const bought = account.purchases[subtype]?.times ?? 0;
  const record = {
    id: subtype,
    type,
    subtype,
    enable: 1,
    location: isMainland(account.identity) ? Place.mainland : Place.elsewhere,
    begintime: offer?.Time1 ?? 0,
    endtime: offer?.Time2 ?? 0,
    complete: offer !== undefined && bought >= offer.Available,
  };
  if (!monthly) return record;
  const { begintime, endtime } = fairDays(account.calendar.day);
  return {
    ...record,
    begintime,
    endtime,
    excStart: begintime,
    excEnd: endtime,
    exchange: trades(turn),
    ENname: name,
    ENdesc: description,
  };
}

/** Tells the client of an activity that has changed. */
export function pushActivity(turn: Turn, subtype: number): void {
  // A subtype that isn't running is passed over in silence, so callers needn't check first.
  const offer = running.find((each) => each.subtype === subtype);
  if (offer) turn.push('S2c_Activity_state_update', { op: 2, activity: activity(turn, offer) });
}

export const activities: Subject = {
  rules: {
    C2s_Get_activity_list: (turn) => ({
      list: running.map((offer) => activity(turn, offer)),
    }),

    C2s_Exchange_activity_item(turn, { id, subtype, mul }) {
      demand(subtype === fair.subtype && mul === 1);
      // An item already owned has 0 available, which refuses a second trade for it.
      demand(trades(turn).some((trade) => trade.id === id && trade.available > 0));
      // The price is taken first: `pay` throws when the player can't afford it, and then nothing
      // is granted. The trades in the answer are read after the grant, so they take the new item
      // into account.
      pay(turn, goodsOf(turn.env.tables.activityExc.get(id)!.dropItemId));
      const goods = [{ id, num: 1 }];
      grant(turn, goods);
      return { result: 0, subtype, exchange: trades(turn), goods };
    },
  },

  refusals: {
    C2s_Exchange_activity_item: (_turn, { subtype }) => ({ subtype }),
  },

  on: {
    dayTurned(turn) {
      const { day } = turn.account.calendar;
      // The two are equal only when the day that begins is the first of a month; on other days the
      // client isn't told.
      if (fairDays(day).begintime === day) pushActivity(turn, fair.subtype);
    },
  },
};
