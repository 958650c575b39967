import { type Target, target } from '#content/tables/progress/targets';
import { demand } from './refusal';
import { standings } from './standings';
import type { Subject } from './subject';
import type { Turn } from './turn';

/** What the player did that tasks and achievements count. */
export interface TallyState {
  ever: Deeds;
  today: Deeds;
}

/** How often, by target, and by target and id ("401/200010005"). */
type Deeds = Record<string, number>;

/** What a row of the task tables asks for. */
interface Aim {
  target: number;
  /** The one id that counts, if not any does. */
  mParam: string;
  value: number;
}

/** What only the game's client sees, and the most that one report can bring. */
const reported = new Map<number, number>([
  [target.openWarehouse, 1],
  [target.serveByHand, 100],
  [target.cook, 100],
  [target.drum, 1000],
  [target.rushHour, 10],
  [target.pickSunflower, 100],
  [target.collectTable, 100],
  [target.receiveByHand, 100],
  [target.collectGold, 1e9],
  [target.receive, 100],
  [target.openDrum, 1],
]);

/** How far the player is with what a row asks for, since ever or today; never beyond its value. */
export function progressOf({ account, env }: Turn, aim: Aim, since: keyof TallyState = 'ever'): number {
  const { target, value } = aim;
  const id = Number(aim.mParam);
  const standing = standings[target as Target];
  const deed = id ? `${target}/${id}` : target;
  const reached = standing ? standing(account, env, id) : (account.tally[since][deed] ?? 0);
  return Math.min(reached, value);
}

export const tally: Subject = {
  create: () => ({ tally: { ever: {}, today: {} } }),

  rules: {
    C2s_Task_submit(turn, { targetType, value }) {
      const most = reported.get(targetType);
      demand(most && value > 0);
      turn.tell('progressed', targetType, Math.min(value, most));
      return {};
    },
  },

  on: {
    progressed({ account }, done, amount, id) {
      for (const deeds of [account.tally.ever, account.tally.today]) {
        const names = id === undefined ? [`${done}`] : [`${done}`, `${done}/${id}`];
        for (const name of names) deeds[name] = (deeds[name] ?? 0) + amount;
      }
    },
    videoPaid: (turn) => turn.tell('progressed', target.watchVideo, 1),
    dayTurned: ({ account }) => {
      account.tally.today = {};
    },
  },
};
