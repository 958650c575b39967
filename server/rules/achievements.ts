/*
 * Turns the player's progress into chains of achievements and pays for finished steps. The account
 * keeps two numbers by target: the steps claimed, which pick the step to show, and the progress
 * last told. What the client sees is worked out anew from the table and the tally each time it is
 * needed. On `settled`, the chains whose progress differs from the told number are pushed and then
 * noted as told.
 */
import { menuGetType } from '#content/tables/goods/kinds';
import { mainTaskItemState } from '#content/tables/progress/taskStates';
import type { AchievementRow } from '#content/tables/rows';
import type { Achievement_Data } from '#protocol';
import { boostByVideo } from './boost';
import { goodsOf } from './cells';
import type { Content } from './environment';
import { grant } from './goods';
import { demand } from './refusal';
import type { Subject } from './subject';
import { progressOf } from './tally';
import type { Turn } from './turn';

/** The achievements form one chain for each target; a chain shows the first step that isn't claimed. */
export interface AchievementState {
  /** Steps claimed, by target. */
  claimed: Record<number, number>;
  /** Progress by target, as the client last heard of it. */
  told: Record<number, number>;
}

const { TASK_STATUS_UNLOCK, TASK_STATUS_COMPLETE, TASK_STATUS_REWARD } = mainTaskItemState;

/** Each chain's steps by its target, in their order. */
function stepsByTarget({ tables }: Content): Map<number, AchievementRow[]> {
  // A Map keeps the order of insertion, so the chains and the steps within them stay in the order
  // of the table's rows. The claimed count relies on that, as it serves as an index into the
  // steps.
  const chains = new Map<number, AchievementRow[]>();
  for (const row of tables.Achievements.rows) {
    const steps = chains.get(row.target);
    if (steps) steps.push(row);
    else chains.set(row.target, [row]);
  }
  return chains;
}

/** What the client sees of each chain. */
function chains(turn: Turn): Achievement_Data[] {
  return [...stepsByTarget(turn.env)].map(([target, steps]) => {
    // With 2 steps claimed this is `steps[2]`, the third one. Once all are claimed the index lies
    // past the end and `step` is undefined; the last step then stays in view as rewarded.
    const step = steps[turn.account.achievements.claimed[target] ?? 0];
    const shown = step ?? steps.at(-1)!;
    const num = progressOf(turn, shown);
    const status = !step ? TASK_STATUS_REWARD : num >= step.value ? TASK_STATUS_COMPLETE : TASK_STATUS_UNLOCK;
    return { id: shown.id, target, num, status };
  });
}

/** Videos watched towards hiring staff: the client looks for them among the achievements. */
function hires({ account, env }: Turn): Achievement_Data[] {
  return env.tables.staff.rows
    .filter(({ getType }) => getType === menuGetType.byAd)
    .map(({ id }) => ({ id, target: id, num: account.videos.hires[id] ?? 0, status: TASK_STATUS_UNLOCK }));
}

function news(turn: Turn): Achievement_Data[] {
  const { told } = turn.account.achievements;
  // A target that was never told counts as 0, so a chain without progress is no news.
  return chains(turn).filter(({ target, num }) => num !== (told[target] ?? 0));
}

function noteProgress(turn: Turn): void {
  for (const { target, num } of news(turn)) turn.account.achievements.told[target] = num;
}

export const achievements: Subject = {
  create: () => ({ achievements: { claimed: {}, told: {} } }),

  rules: {
    C2s_Get_achievement(turn) {
      noteProgress(turn);
      return { datas: [...chains(turn), ...hires(turn)] };
    },

    C2s_Achievement_reward(turn, { id, ad, trans_id }) {
      // Only the step that its chain shows now can match, so a step can't be claimed twice or
      // ahead of an earlier one.
      demand(chains(turn).some((step) => step.id === id && step.status === TASK_STATUS_COMPLETE));
      const row = turn.env.tables.Achievements.get(id)!;
      const goods = goodsOf(row.reward);
      const rewards = ad ? boostByVideo(turn, goods, row.ad, trans_id) : goods;
      const { claimed } = turn.account.achievements;
      // Counted before `chains` runs again below, so that the answer already shows the chain's
      // next step.
      claimed[row.target] = (claimed[row.target] ?? 0) + 1;
      grant(turn, rewards);
      noteProgress(turn);
      return { result: 0, update_data: chains(turn).find(({ target }) => target === row.target), rewards };
    },
  },

  on: {
    entered: noteProgress,
    settled(turn) {
      // Gathered before `noteProgress`, which would leave nothing to tell.
      const update_datas = news(turn);
      if (update_datas.length === 0) return;
      noteProgress(turn);
      turn.push('S2c_Sync_achievement', { update_datas });
    },
  },
};
