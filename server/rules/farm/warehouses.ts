import { facilityBuffType } from '#content/tables/places/facilityKinds';
import { Place } from '#content/tables/places/ids';
import { taskTargetType } from '#content/tables/progress/targets';
import type { Good } from '#server/rules/cells';
import { effectAt } from '#server/rules/facilities';
import { grant, heldOf } from '#server/rules/goods';
import { demand } from '#server/rules/refusal';
import type { Subject } from '#server/rules/subject';
import type { Turn } from '#server/rules/turn';
import { changeStore, stockOf } from './lands';
import { loadOf } from './recipes';

/** How much more of a product the bag takes. */
function roomFor({ account, env }: Turn, id: number): number {
  const most = env.tables.package.get(id)!.mostValue;
  if (most < 0) return Number.POSITIVE_INFINITY;
  const more = effectAt(account, env, Place.coldStore, facilityBuffType.bagRoom);
  return Math.max(0, most + more - heldOf(account, id));
}

/** The mill finds one load of each good that it is set to, or the kitchen would take everything. */
function spare(turn: Turn, { id, num }: Good): Good {
  const { account, env } = turn;
  const kept = account.workshop.lines.some(({ product }) => product === id) ? loadOf(account, env) : 0;
  return { id, num: Math.min(Math.max(0, num - kept), roomFor(turn, id)) };
}

/** What leaves the warehouses for the kitchen. */
export const warehouses: Subject = {
  rules: {
    /** The player sends everything; the carrier leaves what the mill needs and what the kitchen has no room for. */
    C2s_Send_product(turn, { landId, b_atuo }) {
      const land = turn.account.farm.lands[landId];
      demand(land && (!b_atuo || land.workers[1] > 0));
      const stock = stockOf(land);
      const sent = (b_atuo ? stock.map((good) => spare(turn, good)) : stock).filter(({ num }) => num > 0);
      grant(turn, sent);
      changeStore(
        land,
        sent.map(({ id, num }) => ({ id, num: -num })),
      );
      for (const { id, num } of sent) turn.tell('progressed', taskTargetType.sendGoods, num, id);
      return { result: 0, landId, store: stockOf(land) };
    },
  },

  refusals: {
    C2s_Send_product: ({ account }, { landId }) => {
      const land = account.farm.lands[landId];
      return { landId, store: land && stockOf(land), msg: 'server_notSent' };
    },
  },
};
