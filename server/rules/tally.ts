import { taskTargetType } from '#content/tables/progress/targets';
import type { Account } from './account';
import { type Allowance, allow } from './allowances';
import { demand } from './refusal';
import { standings } from './standings';
import type { Subject } from './subject';
import type { Turn } from './turn';

/** What the player did that tasks and achievements count. */
export interface TallyState {
  ever: Deeds;
  today: Deeds;
  /** What the game may still report, by target. */
  allowances: Record<number, Allowance>;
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

/** What only the game's client sees, and how often it can be done in a minute. */
const reported = new Map<number, number>([
  [taskTargetType.openStoreUI, 10],
  [taskTargetType.handleFood2Table, 60],
  [taskTargetType.playDrum, 300],
  [taskTargetType.takePolularFull, 2],
  [taskTargetType.takeFlower, 20],
  [taskTargetType.pickOrderMoney, 60],
  [taskTargetType.positiveTakeOrder, 60],
  [taskTargetType.TakeOrderAll, 60],
  [taskTargetType.OpenPolularUI, 10],
]);

/** Reports are gathered while the player goes on, so that one may cover some time (minutes). */
const gathering = 10;

/** As much of a report as could be done since the last ones. */
function believable({ account: { tally }, now }: Turn, done: number, value: number): number {
  const perMinute = reported.get(done) ?? 0;
  const before = tally.allowances[done] ?? { left: perMinute, at: now };
  const { counted, allowance } = allow(before, now, value, { perMinute, gathering });
  if (counted > 0) tally.allowances[done] = allowance;
  return counted;
}

/** How far the player is with what a row asks for, since ever or today; never beyond its value. */
export function progressOf({ account, env }: Turn, aim: Aim, since: 'ever' | 'today' = 'ever'): number {
  const { target, value } = aim;
  const id = Number(aim.mParam);
  const standing = standings[target as taskTargetType];
  const deed = id ? `${target}/${id}` : target;
  const reached = standing ? standing(account, env, id) : (account.tally[since][deed] ?? 0);
  return Math.min(reached, value);
}

function count(deeds: Deeds, done: number, amount: number, id?: number): void {
  const names = id === undefined ? [`${done}`] : [`${done}`, `${done}/${id}`];
  for (const name of names) deeds[name] = (deeds[name] ?? 0) + amount;
}

/** What grows already when the game begins was planted once. */
function plantedBefore({ farm }: Account): Deeds {
  const deeds: Deeds = {};
  const plots = Object.values(farm.lands).flatMap((land) => Object.values(land.plots));
  for (const { seed } of plots) if (seed) count(deeds, taskTargetType.plant, 1, seed);
  return deeds;
}

export const tally: Subject = {
  create: ({ account }) => ({ tally: { ever: plantedBefore(account), today: {}, allowances: {} } }),

  rules: {
    C2s_Task_submit(turn, { targetType, value }) {
      const counted = believable(turn, targetType, value);
      demand(counted > 0);
      turn.tell('progressed', targetType, counted);
      return {};
    },
  },

  on: {
    progressed({ account }, done, amount, id) {
      for (const deeds of [account.tally.ever, account.tally.today]) count(deeds, done, amount, id);
    },
    orderPaid(turn, gold, guests) {
      turn.tell('progressed', taskTargetType.serveGuests, guests);
      turn.tell('progressed', taskTargetType.makeFoodDone, 1);
      turn.tell('progressed', taskTargetType.pickOrderMoneyFromNumber, gold);
    },
    videoPaid: (turn) => turn.tell('progressed', taskTargetType.watchVideo, 1),
    dayTurned: ({ account }) => {
      account.tally.today = {};
    },
  },
};
