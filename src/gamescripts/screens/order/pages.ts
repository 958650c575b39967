import { orderStateType } from '#game/definitions/farmDefine';
import type { Order } from '#game/restaurant/orders/Order';

const { wait, cookDone, waitSend, send, eating, cancel, waitOnTable, eatingOver } = orderStateType;
const { delete: deleted, cooking, cookingStop } = orderStateType;

interface Page {
  caption: string;
  states: readonly orderStateType[];
  /** Which of them are listed, in their order. */
  select(orders: readonly Order[]): Order[];
}

/** Only so many finished orders are listed. */
const newest = 10;

const byArrival = (orders: readonly Order[]): Order[] =>
  orders.toSorted((a, b) => b.orderTimer - a.orderTimer);

/** Those that are still served or eaten have no end yet: they come first. */
function byEnd(orders: readonly Order[]): Order[] {
  const ended = orders.filter(({ overTimer }) => overTimer !== undefined);
  const served = orders.filter(({ overTimer }) => overTimer === undefined);
  return [...byArrival(served), ...ended.sort((a, b) => b.overTimer! - a.overTimer!)].slice(0, newest);
}

export const waiting = 2;

/** The tabs of the order list. */
export const pages: readonly Page[] = [
  {
    caption: 'orderui_002',
    states: [cookDone, waitSend, send, eating, cancel, waitOnTable, eatingOver, deleted],
    select: byEnd,
  },
  { caption: 'orderui_003', states: [cooking], select: byArrival },
  { caption: 'orderui_004', states: [wait, cookingStop], select: byArrival },
];
