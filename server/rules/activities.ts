import type { ActExchange, Activity, Draft } from '#protocol';
import { isMainland } from './builds';
import { goodsOf } from './cells';
import { grant, pay } from './goods';
import { demand } from './refusal';
import { owns } from './restaurant';
import type { Subject } from './subject';
import type { Turn } from './turn';

// The activity centre: what is on offer, and the lantern fair with its trades.

const LANTERN_FAIR = 110001;

/** How the client treats an activity: as one that needs payments, as a fair, or as it is. */
const Type = { plain: 1, paid: 2, fair: 11 } as const;

/** The activities that run, by their kind. Those that are also rows of the store sell a pack. */
const running: readonly [subtype: number, type: number][] = [
  [2002, Type.plain], // the seven-day sign-in
  [2001, Type.paid], // the store
  [5001, Type.paid], // VIP cards
  [3001, Type.paid],
  [3002, Type.paid],
  [4001, Type.paid],
  [4002, Type.paid],
  [LANTERN_FAIR, Type.fair],
];

const Place = { mainland: 1, elsewhere: 2 } as const;

/** A new fair begins with every month. */
function fairDays(day: number): { begintime: number; endtime: number } {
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

function activity(turn: Turn, subtype: number, type: number): Draft<Activity> {
  const { account, env } = turn;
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
  if (type !== Type.fair) return record;
  const { begintime, endtime } = fairDays(account.calendar.day);
  return {
    ...record,
    ...{ begintime, endtime, excStart: begintime, excEnd: endtime },
    exchange: trades(turn),
    ENname: 'allAvtivity100001_1',
    ENdesc: 'allAvtivity100001_2',
  };
}

/** Tells the client of an activity that has changed. */
export function pushActivity(turn: Turn, subtype: number): void {
  const type = running.find(([kind]) => kind === subtype)?.[1];
  if (type !== undefined) {
    turn.push('S2c_Activity_state_update', { op: 2, activity: activity(turn, subtype, type) });
  }
}

export const activities: Subject = {
  rules: {
    C2s_Get_activity_list: (turn) => ({
      list: running.map(([subtype, type]) => activity(turn, subtype, type)),
    }),

    C2s_Exchange_activity_item(turn, { id, subtype, mul }) {
      demand(subtype === LANTERN_FAIR && mul === 1);
      demand(trades(turn).some((trade) => trade.id === id && trade.available > 0));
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
      if (fairDays(day).begintime === day) pushActivity(turn, LANTERN_FAIR);
    },
  },
};
