import { taskTargetType } from '#content/tables/progress/targets';
import { paidWith } from '#content/tables/shop/store';
import { pushActivity } from './activities';
import { goodsOf } from './cells';
import { grant } from './goods';
import { firstPack } from './payments/orders';
import { demand } from './refusal';
import type { Subject } from './subject';
import type { Turn } from './turn';

/** What was bought for money, by store row. */
export type PurchaseState = Record<number, { times: number; last: number }>;

/** Hands over a store row that was paid with money. Whoever calls it has checked the payment. */
export function deliver(turn: Turn, storeRow: number): void {
  const { account, env, now } = turn;
  const row = env.tables.store.get(storeRow);
  demand(row?.currencytype === paidWith.money);
  const times = account.purchases[storeRow]?.times ?? 0;
  const vipEnd = account.player.vipEnd;
  const sold = { id: row.goods, num: row.count };
  grant(turn, [sold]);
  account.purchases[storeRow] = { times: times + 1, last: now };
  turn.tell('progressed', taskTargetType.shop, 1, storeRow);
  // First, or the pack's window would offer it once more when it hears of the purchase.
  if (env.tables.recharge.get(storeRow)) pushActivity(turn, storeRow);

  const pack = env.tables.rechargeConfig.get(row.goods);
  turn.push('S2c_Sync_store_back', {
    result: 0,
    mall_id: storeRow,
    good: pack ? goodsOf(pack.reward) : [sold],
    vip_ad_free: account.player.vipEnd === vipEnd ? undefined : account.player.vipEnd,
  });
}

export const purchases: Subject = {
  create: () => ({ purchases: {} }),

  rules: {
    C2s_Get_Activity_fc: ({ account }) => ({ day_time: account.purchases[firstPack]?.last ?? 0 }),
  },
};
