import { eCurrencyId } from '#content/tables/goods/ids';
import { taskTargetType } from '#content/tables/progress/targets';
import { gameConfig } from '#content/tables/settings/game';
import { paidWith } from '#content/tables/shop/store';
import type { Mall_Data } from '#protocol';
import { isOffered } from './builds';
import { grant, pay } from './goods';
import { demand } from './refusal';
import type { Subject } from './subject';
import type { Turn } from './turn';
import { payByVideo } from './videos';

/** The goods that cost a video: each can be had once a day, one after the other. */
export interface StoreState {
  /** When today's were taken, by store row. */
  taken: Record<number, number>;
}

function videoGoods({ account, env }: Turn): Mall_Data[] {
  const { taken } = account.store;
  return env.tables.store.rows
    .filter((row) => row.currencytype === paidWith.video && isOffered(account.identity, row))
    .map(({ id }) => ({
      id,
      today_available: 1,
      today_buyc: id in taken ? 1 : 0,
      last_buy_time: taken[id] ?? 0,
      extra_value: 0,
    }));
}

/** Takes the next of the video goods, after the pause that its row asks for. */
function takeForVideo(turn: Turn, id: number, pause: number, transId: string): void {
  const goods = videoGoods(turn);
  const next = goods.findIndex(({ today_available, today_buyc }) => today_available > today_buyc);
  demand(goods[next]?.id === id && turn.now >= (goods[next - 1]?.last_buy_time ?? 0) + pause);
  payByVideo(turn, transId);
  turn.account.store.taken[id] = turn.now;
}

export const store: Subject = {
  create: () => ({ store: { taken: {} } }),

  rules: {
    C2s_Mall_data: (turn) => ({ data: videoGoods(turn) }),

    /** Sells for videos and diamonds; what costs money comes by way of a payment (purchases.ts). */
    C2s_Store_buy(turn, { mall_id, trans_id }) {
      const { account, env } = turn;
      const row = env.tables.store.get(mall_id);
      demand(row && isOffered(account.identity, row));
      if (row.currencytype === paidWith.video) {
        takeForVideo(turn, row.id, row.time, trans_id);
      } else {
        demand(row.currencytype === paidWith.diamonds);
        demand(account.player.stars >= gameConfig.storeExchangeGold);
        pay(turn, [{ id: eCurrencyId.Diamond, num: row.price }]);
      }
      const good = [{ id: row.goods, num: row.count }];
      grant(turn, good);
      turn.tell('progressed', taskTargetType.shop, 1, row.id);
      return { result: 0, good };
    },
  },

  refusals: {
    C2s_Store_buy: () => ({ msg: 'server_notBought' }),
  },

  on: {
    dayTurned: ({ account }) => {
      account.store.taken = {};
    },
  },
};
