import { demand } from '#server/rules/refusal';
import type { Turn } from '#server/rules/turn';
import { hindrance, openOrder, orderOf, rowOf, tellRefusal } from './orders';
import { purchaseOf } from './phoneStore';

// The service of the publisher who takes the payments on one of the channels.

type Request = Record<string, unknown>;

const currency = 'US';

/** By path; what each gives becomes the `data` of its answer. */
export const publisher: Record<string, (turn: Turn, request: Request) => object> = {
  /** Without a serial there is nothing to be paid. */
  'v1.payment/createOrder'(turn, { productId, amount, amount_code }) {
    const row = rowOf(turn, productId);
    demand(row && amount === Math.round(row.price * 100) && amount_code === currency);
    if (!hindrance(turn, row.id)) return { serialId: openOrder(turn, row.id) };
    tellRefusal(turn, row.id);
    return {};
  },

  'v1.payment/verifyOrder'(turn, { serialId, dataJson, sign }) {
    const order = orderOf(turn.account, String(serialId));
    const purchase = order && purchaseOf(turn, String(serialId), order);
    if (!purchase || purchase.text !== dataJson || purchase.signature !== sign) return { state: 0 };
    order.isVerified = true;
    return { state: 1 };
  },

  /** The player has the goods: the order is over, for the phone's store too. */
  'v1.payment/cost'(turn, { serialId }) {
    const order = orderOf(turn.account, String(serialId));
    demand(order?.isDelivered);
    order.isConsumed = true;
    return {};
  },

  /** What was paid and isn't over. */
  'v1.payment/queryOrder': ({ account, env }) =>
    Object.entries(account.payments.orders)
      .filter(([, { isVerified, isConsumed }]) => isVerified && !isConsumed)
      .map(([serialId, { row }]) => ({ serialId, productId: env.tables.store.get(row)!.storeID })),
};
