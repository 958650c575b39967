import { isTestPage } from '#server/rules/builds';
import { deliver } from '#server/rules/purchases';
import { demand } from '#server/rules/refusal';
import type { Subject } from '#server/rules/subject';
import type { Turn } from '#server/rules/turn';
import { hindrance, openOrder, orderOf, type PaymentOrder, tellRefusal } from './orders';

/** The developers' page has no store: it names serials of its own. */
const testSerial = /^test_serialId_\d+$/;

function testOrder({ account, env }: Turn, row: number, serial: string): PaymentOrder {
  demand(env.development && isTestPage(account.identity) && testSerial.test(serial));
  const order = { row, isVerified: true };
  account.payments.orders[serial] = order;
  return order;
}

/** Hands over what an order names. Reports of it may come more than once. */
function deliverOnce(turn: Turn, order: PaymentOrder): void {
  if (order.isDelivered) return;
  order.isDelivered = true;
  deliver(turn, order.row);
}

export const payments: Subject = {
  create: () => ({ payments: { orders: {} } }),

  rules: {
    C2s_purchase_order(turn, { mall_id }) {
      demand(!hindrance(turn, mall_id));
      return { result: 0, mall_id, out_trade_no: openOrder(turn, mall_id) };
    },

    C2s_google_pay_back(turn, { out_trade_no, purchaseToken }) {
      const order = orderOf(turn.account, out_trade_no);
      demand(order?.receipt?.token === purchaseToken);
      deliverOnce(turn, order);
      return { result: 0, purchaseToken };
    },

    C2s_pay_write_off({ account }, { out_trade_no, purchaseToken }) {
      const order = orderOf(account, out_trade_no);
      demand(order?.isDelivered && order.receipt?.token === purchaseToken);
      return { result: 0, purchaseToken };
    },

    /** The publisher has taken the money: it knows whether this serial is paid. */
    C2s_sdk_pay_back(turn, { mall_id, serialId }) {
      const known = orderOf(turn.account, serialId);
      if (!known) demand(!hindrance(turn, mall_id));
      const order = known ?? testOrder(turn, mall_id, serialId);
      demand(order.isVerified && order.row === mall_id);
      deliverOnce(turn, order);
      return { result: 0, serialId };
    },
  },

  refusals: {
    C2s_purchase_order(turn, { mall_id }) {
      tellRefusal(turn, mall_id);
      return { mall_id };
    },
    C2s_google_pay_back(turn, { mall_id, purchaseToken }) {
      tellRefusal(turn, mall_id);
      return { purchaseToken };
    },
    C2s_pay_write_off: (_turn, { purchaseToken }) => ({ purchaseToken }),
    C2s_sdk_pay_back(turn, { mall_id, serialId }) {
      tellRefusal(turn, mall_id);
      return { serialId };
    },
  },
};
