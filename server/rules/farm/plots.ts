/*
 * Lets the player unlock a plot, plant it, set it right and harvest it. Apart from unlocking, each
 * request finds its plot through plotOf, and the demands here come before the changes, so what
 * they refuse leaves the farm as it was. A harvest splits in two: what the mill can work on goes
 * into the land's warehouse, the rest straight to the player through grant. Answers that carry a
 * plot read it with blockRecord after the change, so the client gets the new state.
 */
import { taskTargetType } from '#content/tables/progress/targets';
import { grant } from '#server/rules/goods';
import { demand } from '#server/rules/refusal';
import type { Subject } from '#server/rules/subject';
import type { Turn } from '#server/rules/turn';
import { isRipe, reap, sow } from './crops';
import { blockRecord, changeStore, type Land, type Plot } from './lands';
import { canBeMilled } from './recipes';

/**
 * A locked plot has no entry, so it is refused just like an unknown land or plot. A plot that was
 * found proves that its land exists.
 */
function plotOf({ account }: Turn, landId: number, blockId: number): { land: Land; plot: Plot } {
  const land = account.farm.lands[landId];
  const plot = land?.plots[blockId];
  demand(plot);
  return { land: land!, plot };
}

/** What the player does with single plots. */
export const plots: Subject = {
  rules: {
    C2s_Map_Unlock_Block({ account, env }, { landId, id }) {
      const row = env.tables.grid.get(id);
      const plots = account.farm.lands[landId]?.plots;
      // The land must match the grid row, since blockRecord looks plots up under row.block.
      // Refusing a plot that is already there keeps its crop from being wiped.
      demand(row && plots && row.block === landId && !plots[id] && account.player.stars >= row.unlockStar);
      plots[id] = { seed: 0, planted: 0, ripe: 0 };
      return { result: 0, landId, id };
    },

    /** A seed isn't used up. It may take the place of what grows there. */
    C2s_Plant_seed(turn, { landId, blockId, seedId }) {
      const { account, env } = turn;
      const { plot } = plotOf(turn, landId, blockId);
      const seed = env.tables.seed.get(seedId);
      demand(seed && account.bag.goods[seedId] && plot.seed !== seedId);
      demand(seed.seedType === env.tables.grid.get(blockId)!.seedType);
      // Read before sow gets the plot, since it tells about the crop that stood there until now.
      const overlay = plot.seed > 0;
      sow(turn, plot, seedId);
      turn.tell('progressed', taskTargetType.plant, 1, seedId);
      return { result: 0, landId, overlay, blockInfo: blockRecord(account, env, blockId) };
    },

    /** The client finds a plot in disorder. One where something grows is told as it is. */
    C2s_Reset_block(turn, { landId, blockId }) {
      const { plot } = plotOf(turn, landId, blockId);
      if (!plot.seed) Object.assign(plot, { planted: 0, ripe: 0 });
      return { result: 0, landId, blockInfo: blockRecord(turn.account, turn.env, blockId) };
    },

    /** What the mill takes waits for it in the land's warehouse. */
    C2s_Harvest_product(turn, { landId, blockId }) {
      const { land, plot } = plotOf(turn, landId, blockId);
      demand(isRipe(plot, turn.now));
      const { seed } = plot;
      const goods = reap(turn, plot);
      const forMill = goods.filter(({ id }) => canBeMilled(turn.env, id));
      // The player carries the rest to the kitchen at once.
      const carried = goods.filter((good) => !forMill.includes(good));
      grant(turn, carried);
      for (const { id, num } of carried) turn.tell('progressed', taskTargetType.sendGoods, num, id);
      turn.tell('progressed', taskTargetType.harvest, 1, seed);
      // update_store holds new totals, not what was added: 3 harvested onto 5 in stock are told as
      // 8.
      const update_store = changeStore(land, forMill);
      return { result: 0, landId, blockInfo: blockRecord(turn.account, turn.env, blockId), update_store };
    },
  },

  refusals: {
    C2s_Map_Unlock_Block: (_turn, { landId, id }) => ({ landId, id }),
    C2s_Plant_seed: ({ account, env }, { landId, blockId }) => ({
      landId,
      blockInfo: blockRecord(account, env, blockId),
      msg: 'server_notPlanted',
    }),
    C2s_Harvest_product: ({ account, env }, { landId, blockId }) => ({
      landId,
      blockInfo: blockRecord(account, env, blockId),
    }),
    C2s_Reset_block: (_turn, { landId }) => ({ landId }),
  },
};
