/*
 * Staffs the lands and lets a land's harvester bring in its ripe plots. Both requests work on
 * account.farm.lands: one fills the two places in workers and keeps each member's working flag in
 * step, the other needs the first place filled, cuts the plots through crops and adds the goods to
 * the land's store. Conditions are put to demand, and the refusals below add to the reply what the
 * client needs to know which land was meant.
 */
import { taskTargetType } from '#content/tables/progress/targets';
import { jobs } from '#content/tables/staff/jobs';
import { staffAskillType } from '#content/tables/staff/kinds';
import type { Account } from '#server/rules/account';
import type { Good } from '#server/rules/cells';
import type { Environment } from '#server/rules/environment';
import { demand } from '#server/rules/refusal';
import { staffRecord, talentOf } from '#server/rules/staff';
import type { Subject } from '#server/rules/subject';
import type { Turn } from '#server/rules/turn';
import { isRipe, reap } from './crops';
import { blockRecord, changeStore, type Plot } from './lands';

/** The jobs of a land's two workers, as kinds of staff: who harvests, and who carries. */
export const landJobs: Record<number, readonly [number, number]> = {
  1: [jobs.fieldHand.role, jobs.fieldCarrier.role],
  2: [jobs.fruitPicker.role, jobs.fruitCarrier.role],
  3: [jobs.fisher.role, jobs.fishCarrier.role],
  4: [jobs.herder.role, jobs.ranchCarrier.role],
};

const areaRecord = (account: Account, landAreaType: number) => {
  const land = account.farm.lands[landAreaType];
  return land && { id: landAreaType, landAreaType, role_ids: land.workers };
};

/** Gives a place to somebody who is free and knows the work; whoever had it is free then. */
function replace({ account, env }: Turn, landId: number, slot: 0 | 1, staffId: number): number[] {
  const { workers } = account.farm.lands[landId]!;
  const before = workers[slot];
  // An unchanged place passes without checks. This also covers 0 for a place that is empty, so one
  // worker can be set while the other stays as is.
  if (before === staffId) return [];
  const member = account.staff[staffId];
  // The working flag keeps a person from holding two places at once.
  demand(member && !member.working);
  demand(env.tables.staff.get(staffId)?.staffType === landJobs[landId]![slot]);
  member.working = true;
  // Whoever had the place must be released here, or they would count as working for good and be
  // refused elsewhere.
  if (before) account.staff[before]!.working = false;
  workers[slot] = staffId;
  return [staffId, before].filter((id) => id > 0);
}

/** One with a lucky hand now and then brings a plot's harvest twice. */
function reapWithTalent(turn: Turn, plot: Plot, worker: number): Good[] {
  const { env } = turn;
  // Drawn once per plot, so all goods of a plot double together or not at all. A talent of 0 never
  // wins, as no draw lies below it.
  const isLucky = env.random() < talentOf(env, worker, staffAskillType.getGoodsMoreByTimes);
  return reap(turn, plot).map(({ id, num }) => ({ id, num: isLucky ? num * 2 : num }));
}

const recordsOf = (account: Account, env: Environment, ids: readonly number[]) =>
  ids.map((id) => staffRecord(account, env, id));

/** Who works on the lands, and what those bring in who harvest. */
export const hands: Subject = {
  rules: {
    C2s_Set_area_npc(turn, { landId, role_ids }) {
      const { account, env } = turn;
      demand(account.farm.lands[landId] && role_ids.length === 2);
      const [harvester, carrier] = role_ids as [number, number];
      // The harvester's place is settled first, so one id given for both places is already working
      // when the carrier's turn comes, and is refused.
      const changed = [...replace(turn, landId, 0, harvester), ...replace(turn, landId, 1, carrier)];
      return {
        result: 0,
        landArea: areaRecord(account, landId),
        staff: recordsOf(account, env, changed),
      };
    },

    /** All that is ripe goes to the land's warehouse. */
    C2s_Harvest_product_npc(turn, { landId }) {
      const { account, env, now } = turn;
      const land = account.farm.lands[landId];
      // Refuses an unknown land as well as one whose harvester's place is 0.
      demand(land?.workers[0]);
      // The list is fixed before anything is cut. Cutting sows the plot again with a later ripe
      // time, so testing isRipe afterwards would find none of these plots for the reply.
      const ripe = Object.keys(land.plots)
        .map(Number)
        .filter((id) => isRipe(land.plots[id]!, now));
      const goods = ripe.flatMap((id) => {
        const plot = land.plots[id]!;
        turn.tell('progressed', taskTargetType.harvest, 1, plot.seed);
        return reapWithTalent(turn, plot, land.workers[0]);
      });
      // The records are made after the cutting and so show the new growth, not the crop just
      // brought in. With nothing ripe both lists are empty and the request still succeeds.
      return {
        result: 0,
        landId,
        blockInfos: ripe.map((id) => blockRecord(account, env, id)!),
        store: changeStore(land, goods),
      };
    },
  },

  refusals: {
    // Sends the places as they are in the account, so the client can drop the change it asked for.
    C2s_Set_area_npc: ({ account }, { landId }) => ({ landArea: areaRecord(account, landId) }),
    C2s_Harvest_product_npc: (_turn, { landId }) => ({ landId }),
  },
};
