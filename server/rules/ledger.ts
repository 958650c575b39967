import type { Ledger } from '#protocol';
import type { Subject } from './subject';

/** What was earned each day, and when the player was there. */
export interface LedgerState {
  today: BusinessDay;
  yesterday: BusinessDay;
  stay: Stay;
  lastStay: Stay;
}

interface BusinessDay {
  /** The how-manieth day of business; 0 for none. */
  day: number;
  /** Seconds played. */
  online: number;
  guests: number;
  gold: number;
  stars: number;
}

/** Seconds since 1970. */
interface Stay {
  from: number;
  until: number;
}

/** Presence is noted no more often than this (seconds), so that an account at rest isn't stored again and again. */
const presenceStep = 30;
/** After a longer silence (seconds) the player was away; a game that runs asks for something now and then. */
const longestSilence = 600;

const dayOfBusiness = (day: number): BusinessDay => ({ day, online: 0, guests: 0, gold: 0, stars: 0 });

const ledgerRecord = ({ day, online, guests, gold, stars }: BusinessDay): Ledger => ({
  days: day,
  online_time: online,
  guest_num: guests,
  gold_num: gold,
  stars_num: stars,
});

export const ledger: Subject = {
  create: () => ({
    ledger: {
      today: dayOfBusiness(1),
      yesterday: dayOfBusiness(0),
      stay: { from: 0, until: 0 },
      lastStay: { from: 0, until: 0 },
    },
  }),

  rules: {
    C2s_Get_Ledger: ({ account: { ledger } }) => ({
      ledger_yestoday: ledgerRecord(ledger.yesterday),
      ledger_today: ledgerRecord(ledger.today),
      last_login_time: ledger.lastStay.from,
      last_logout_time: ledger.lastStay.until,
    }),
  },

  on: {
    entered({ account: { ledger }, now }) {
      ledger.lastStay = ledger.stay;
      ledger.stay = { from: now, until: now };
    },
    dayTurned({ account: { ledger } }) {
      ledger.yesterday = ledger.today;
      ledger.today = dayOfBusiness(ledger.yesterday.day + 1);
    },
    starsRisen({ account: { ledger } }, by) {
      ledger.today.stars += by;
    },
    orderPaid({ account: { ledger } }, gold, guests) {
      ledger.today.gold += gold;
      ledger.today.guests += guests;
    },
    settled({ account: { ledger }, now }) {
      const silence = now - ledger.stay.until;
      if (silence < presenceStep) return;
      ledger.stay.until = now;
      if (silence <= longestSilence) ledger.today.online += silence;
    },
  },
};
