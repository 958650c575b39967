import type { Ledger } from '#protocol';
import type { Subject } from './subject';
import type { Turn } from './turn';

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
/** After a longer silence (seconds) the player was away: a game that runs says something four times a minute. */
const longestSilence = 60;

/**
 * Tells how long the game stood still, if it did: its last words came up to a step later than they were noted. A clock
 * that was set back makes the silence end before it began.
 */
function tellReturn(turn: Turn, silence: number): void {
  if (silence > longestSilence || silence < 0) turn.tell('cameBack', silence - presenceStep);
}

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
    entered(turn) {
      const { ledger } = turn.account;
      const { now } = turn;
      ledger.lastStay = ledger.stay;
      ledger.stay = { from: now, until: now };
      tellReturn(turn, now - ledger.lastStay.until);
    },
    /** What the server does on its own says nothing about where the player is. */
    heard(turn) {
      const { stay, today } = turn.account.ledger;
      const silence = turn.now - stay.until;
      if (silence >= 0 && silence < presenceStep) return;
      stay.until = turn.now;
      if (silence <= longestSilence) today.online += Math.max(0, silence);
      tellReturn(turn, silence);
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
  },
};
