import { boostByVideo } from './boost';
import { addDays } from './calendar';
import { goodsOf } from './cells';
import { grant } from './goods';
import { demand } from './refusal';
import type { Subject } from './subject';
import type { Turn } from './turn';

/** A cycle of seven days. When it is over, the next one begins with the day on which the player is there again. */
export interface SignInState {
  /** The midnight that began the cycle's first day. */
  start: number;
  /** The days signed so far, by their number from 1, and how. */
  signed: Record<number, number>;
}

const dayCount = 7;

/** How the client tells the days apart. */
const Status = { ahead: 0, open: 1, signed: 2, doubled: 3, madeUp: 4 } as const;

/** Today's place in the cycle, 1 to 7; above 7 when the cycle is over. */
function dayOfCycle({ account: { signIn, calendar } }: Turn): number {
  let day = 1;
  while (day <= dayCount && addDays(signIn.start, day) <= calendar.day) day += 1;
  return day;
}

function statuses(turn: Turn): number[] {
  const today = dayOfCycle(turn);
  return Array.from({ length: dayCount }, (_, index) => {
    const day = index + 1;
    return turn.account.signIn.signed[day] ?? (day <= today ? Status.open : Status.ahead);
  });
}

export const signIn: Subject = {
  create: ({ account }) => ({ signIn: { start: account.calendar.day, signed: {} } }),

  rules: {
    C2s_Seven_sign_data: (turn) => ({
      day: dayOfCycle(turn),
      status: statuses(turn),
      day_time: turn.account.calendar.day,
    }),

    /** Signs today, for more goods with a video, or makes up an earlier day, which always takes one. */
    C2s_Seven_sign(turn, { ad_plus, supplement_day, trans_id }) {
      const today = dayOfCycle(turn);
      const day = supplement_day || today;
      const isMadeUp = day !== today;
      demand(statuses(turn)[day - 1] === Status.open);
      const row = turn.env.tables['7days'].get(day);
      demand(row);
      let goods = goodsOf(row.reward);
      if (isMadeUp) goods = boostByVideo(turn, goods, 0, trans_id);
      else if (ad_plus) goods = boostByVideo(turn, goods, 1, trans_id);
      grant(turn, goods);
      const status = isMadeUp ? Status.madeUp : ad_plus ? Status.doubled : Status.signed;
      turn.account.signIn.signed[day] = status;
      return { result: 0, status: statuses(turn), goods };
    },
  },

  on: {
    dayTurned(turn) {
      if (dayOfCycle(turn) <= dayCount) return;
      turn.account.signIn = { start: turn.account.calendar.day, signed: {} };
    },
  },
};
