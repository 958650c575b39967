/*
 * Works out tasks and chests afresh from the day's progress; the account stores only what was
 * claimed, what was opened and which numbers the client was told. Claimed tasks add up to points,
 * and points make chests ready to open. Requests answer with the whole board, whereas the settled
 * handler pushes just the items whose number has changed. A new day empties all three stores.
 */
import { taskTargetType } from '#content/tables/progress/targets';
import { mainTaskItemState } from '#content/tables/progress/taskStates';
import type { DailyTask, DailyTaskItem } from '#protocol';
import { boostByVideo } from './boost';
import { hasTelevision, isOffered } from './builds';
import { type Good, goodsOf } from './cells';
import { grant } from './goods';
import { incomeOf } from './income';
import { demand } from './refusal';
import type { Subject } from './subject';
import { progressOf } from './tally';
import type { Turn } from './turn';

export interface DailyTaskState {
  /** Today's claims: tasks and chests by id. */
  claimed: number[];
  opened: number[];
  /** Progress by task, as the client last heard of it. */
  told: Record<number, number>;
}

const { TASK_STATUS_UNLOCK, TASK_STATUS_COMPLETE, TASK_STATUS_REWARD } = mainTaskItemState;

/**
 * Tasks left out here can't be claimed either, because claimTask searches this same list.
 */
function items(turn: Turn): DailyTaskItem[] {
  const { account, env } = turn;
  const { identity, player } = account;
  return env.tables.dailyTask.rows
    .filter((task) => task.starUnclock <= player.stars && isOffered(identity, task))
    .filter((task) => task.target !== taskTargetType.watchLottery || hasTelevision(identity))
    .map((task) => {
      const num = progressOf(turn, task, 'today');
      // A claim outranks this: with a value of 3, a num of 3 reads as complete until the id is in
      // claimed, and as rewarded from then on.
      const done = num >= task.value ? TASK_STATUS_COMPLETE : TASK_STATUS_UNLOCK;
      return {
        id: task.id,
        num,
        status: account.dailyTasks.claimed.includes(task.id) ? TASK_STATUS_REWARD : done,
      };
    });
}

/** Activity points collected today. */
function points({ account, env }: Turn): number {
  // A claimed id without a row counts 0 points.
  const earned = account.dailyTasks.claimed.map((id) => env.tables.dailyTask.get(id)?.point ?? 0);
  return earned.reduce((sum, point) => sum + point, 0);
}

/**
 * A chest that asks for 40 points is locked at 39 and ready at 40. One not yet opened must have a
 * row, or the lookup throws.
 */
function chestStatus(turn: Turn, id: number): number {
  if (turn.account.dailyTasks.opened.includes(id)) return TASK_STATUS_REWARD;
  return points(turn) >= turn.env.tables.dailyRew.get(id)!.point ? TASK_STATUS_COMPLETE : TASK_STATUS_UNLOCK;
}

function board(turn: Turn): DailyTask {
  return {
    daily_task_items: items(turn),
    progress_value: points(turn),
    progress_status: turn.env.tables.dailyRew.rows.map(({ id }) => chestStatus(turn, id)),
  };
}

/** Items that the client doesn't know in their present state. */
function news(turn: Turn): DailyTaskItem[] {
  // Only the number is compared, so a claim, which changes just the status, is no news. A task
  // never told counts as told at 0.
  const { told } = turn.account.dailyTasks;
  return items(turn).filter(({ id, num }) => num !== (told[id] ?? 0));
}

/**
 * Once this has run, news is empty until a number changes again.
 */
function noteProgress(turn: Turn): void {
  for (const { id, num } of news(turn)) turn.account.dailyTasks.told[id] = num;
}

function claimTask(turn: Turn, id: number): void {
  const task = items(turn).find((item) => item.id === id);
  // An unknown or hidden id finds no item and is refused just like an unfinished or already
  // claimed one.
  demand(task?.status === TASK_STATUS_COMPLETE);
  turn.account.dailyTasks.claimed.push(id);
  grant(turn, goodsOf(turn.env.tables.dailyTask.get(id)!.reward));
}

/** The later the chest, the more minutes' worth of gold it holds. */
function chestGoods({ account, env }: Turn, id: number): Good[] {
  // Chest ids count from 1 and the incomes from 0, so chest 2 takes the second income, which fills
  // the %d in its reward cell.
  const gold = incomeOf(env, account.player.stars)[id - 1];
  return goodsOf(env.tables.dailyRew.get(id)!.reward.replace('%d', String(gold)));
}

export const dailyTasks: Subject = {
  create: () => ({ dailyTasks: { claimed: [], opened: [], told: {} } }),

  rules: {
    C2s_Dailytask(turn) {
      // The board below carries the same numbers, so settled need not push them again.
      noteProgress(turn);
      return { daily_task: board(turn) };
    },

    /** Claims a task or a chest. Only a chest names its goods in the answer: the client shows those in a window. */
    C2s_Receive_dailytask_reward(turn, { task_id, progress_index, ad_plus, trans_id }) {
      // A task_id above 0 wins and progress_index is then ignored.
      if (task_id > 0) {
        claimTask(turn, task_id);
        return { result: 0, daily_task: board(turn) };
      }
      const chest = turn.env.tables.dailyRew.get(progress_index);
      demand(chest && chestStatus(turn, chest.id) === TASK_STATUS_COMPLETE);
      const goods = chestGoods(turn, chest.id);
      const rewards = ad_plus ? boostByVideo(turn, goods, chest.ad, trans_id) : goods;
      turn.account.dailyTasks.opened.push(chest.id);
      grant(turn, rewards);
      return { result: 0, daily_task: board(turn), rewards };
    },
  },

  on: {
    entered: noteProgress,
    dayTurned: ({ account }) => {
      account.dailyTasks = { claimed: [], opened: [], told: {} };
    },
    settled(turn) {
      const task_infos = news(turn);
      if (task_infos.length === 0) return;
      // Follows the reading of the news: the other way round, the list would be empty.
      noteProgress(turn);
      turn.push('S2c_Dailytask_update', { task_infos });
    },
  },
};
