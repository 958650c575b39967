/*
 * Turns the week's count of videos into rewards: rows of kobuGift that open at a threshold, and
 * five-fold draws. What is open or left is not stored but worked out on request from weekCount,
 * against the taken rows and the counter of used draws. A row can be taken once until the turn of
 * the week empties the list.
 */
import { addDays } from './calendar';
import { goodsOf } from './cells';
import { Counter } from './counters';
import { grant } from './goods';
import { demand } from './refusal';
import type { Subject } from './subject';
import type { Turn } from './turn';

/** The week's ladder: its rows open with the number of videos that paid for something since Monday. */
export interface PrivilegeState {
  /** Rows taken this week, by id. */
  taken: number[];
}

const Status = { closed: 0, open: 1, taken: 2 } as const;

function statuses({ account, env }: Turn): number[] {
  const { weekCount } = account.videos;
  return env.tables.kobuGift.rows.map(({ id, adValue }) => {
    // Asked first, for weekCount still reaches adValue after the reward was taken.
    if (account.privileges.taken.includes(id)) return Status.taken;
    return weekCount >= adValue ? Status.open : Status.closed;
  });
}

/** The five-fold draws of the television lottery that the week's videos have brought. */
export function fiveDraws({ account, env }: Turn): { left: number; used: number } {
  const reached = env.tables['5lottery'].rows.filter(({ adValue }) => adValue <= account.videos.weekCount);
  // Thresholds add up: if adValue 5 brings 1 draw and adValue 10 brings 2, then 7 videos earn 1
  // and 10 videos earn 3.
  const earned = reached.reduce((sum, { use }) => sum + use, 0);
  const used = account.counters[Counter.fiveDraws] ?? 0;
  return { left: earned - used, used };
}

export const privileges: Subject = {
  create: () => ({ privileges: { taken: [] } }),

  rules: {
    C2s_Get_Ad_Weekly(turn) {
      const { left, used } = fiveDraws(turn);
      return {
        count: turn.account.videos.weekCount,
        status: statuses(turn),
        next_time: addDays(turn.account.calendar.week, 7),
        lottery5_times: left,
        lottery5_used_times: used,
      };
    },

    C2s_Ad_Weekly_reward(turn, { id }) {
      const { kobuGift } = turn.env.tables;
      const row = kobuGift.get(id);
      // statuses follows the order of the table's rows, so the row's index finds its status. An
      // unknown id fails at row already.
      demand(row && statuses(turn)[kobuGift.rows.indexOf(row)] === Status.open);
      // Noted before the answer is built, so that statuses shows the row as taken.
      turn.account.privileges.taken.push(id);
      grant(turn, goodsOf(row.reward));
      return { result: 0, status: statuses(turn) };
    },
  },

  on: {
    weekTurned: ({ account }) => {
      account.privileges.taken = [];
    },
  },
};
