import { mainTaskItemState } from '#content/tables/progress/taskStates';
import type { Task_Info } from '#protocol';
import { boostByVideo } from './boost';
import { goodsOf } from './cells';
import type { Environment } from './environment';
import { grant } from './goods';
import { demand } from './refusal';
import type { Subject } from './subject';
import { progressOf } from './tally';
import type { Turn } from './turn';

export interface MainTaskState {
  /** The chain moves from group to group; the first task of the current one is open. */
  group: number;
  /** Its progress, as the client last heard of it. */
  told: number;
}

/** Whoever doesn't start with the tutorial begins behind its last task. */
const lastOfTutorial = 1010054;

const { TASK_STATUS_UNLOCK, TASK_STATUS_COMPLETE } = mainTaskItemState;

/** The group that follows one; behind the last group there is an empty one. */
function groupAfter({ tables }: Environment, group: number): number {
  const later = tables.task.rows.map((row) => row.group).filter((other) => other > group);
  return later.length > 0 ? Math.min(...later) : group + 1;
}

function openTasks(turn: Turn): Task_Info[] {
  const { account, env } = turn;
  return env.tables.task.rows
    .filter(({ group }) => group === account.mainTasks.group)
    .map((task) => {
      const num = progressOf(turn, task);
      const status = num >= task.value ? TASK_STATUS_COMPLETE : TASK_STATUS_UNLOCK;
      return { taskId: task.id, num, targetCount: task.value, status };
    });
}

/** Where the chain stands, in the form of every message that tells it. */
const chainOf = (turn: Turn) => ({
  mainTaskGroupId: turn.account.mainTasks.group,
  task_infos: openTasks(turn),
});

const currentProgress = (turn: Turn) => openTasks(turn)[0]?.num ?? 0;

function noteProgress(turn: Turn): void {
  turn.account.mainTasks.told = currentProgress(turn);
}

export const mainTasks: Subject = {
  create({ profile, env }) {
    const done = profile === 'new' ? 0 : (env.tables.task.get(lastOfTutorial)?.group ?? 0);
    return { mainTasks: { group: groupAfter(env, done), told: 0 } };
  },

  rules: {
    C2s_Task_Get_Info(turn) {
      noteProgress(turn);
      return chainOf(turn);
    },

    C2s_Task_reward(turn, { taskId, ad_plus, trans_id }) {
      const { account, env } = turn;
      const [current] = openTasks(turn);
      demand(current?.taskId === taskId && current.status === TASK_STATUS_COMPLETE);
      const task = env.tables.task.get(taskId)!;
      const goods = goodsOf(task.reward);
      grant(turn, ad_plus ? boostByVideo(turn, goods, task.ad, trans_id) : goods);
      account.mainTasks.group = groupAfter(env, task.group);
      noteProgress(turn);
      return { result: 0, mainTaskGroupId: account.mainTasks.group };
    },

    /** The testers' way along the chain. */
    C2s_Jump_task(turn, { task_group }) {
      const { account, env } = turn;
      demand(env.development && env.tables.task.rows.some(({ group }) => group === task_group));
      account.mainTasks.group = task_group;
      noteProgress(turn);
      return chainOf(turn);
    },
  },

  refusals: {
    C2s_Task_reward: ({ account }) => ({ mainTaskGroupId: account.mainTasks.group }),
    C2s_Jump_task: chainOf,
  },

  on: {
    entered: noteProgress,
    settled(turn) {
      if (currentProgress(turn) === turn.account.mainTasks.told) return;
      noteProgress(turn);
      turn.push('S2c_Task_Update', chainOf(turn));
    },
  },
};
