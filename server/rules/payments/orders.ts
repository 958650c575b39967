import type { StoreRow } from '#content/tables/rows';
import type { Account } from '../account';
import { newId } from '../newId';
import { refusedResult } from '../refusal';
import { Payment } from '../store';
import type { Turn } from '../turn';
import { isVipCard, isVipForEver } from '../vip';

/** An order for a row of the store that costs money. */
export interface PaymentOrder {
  row: number;
  /** What the phone's store gave for the money: the purchase's token, and its signature. */
  receipt?: { token: string; signature: string };
  /** The publisher has seen the receipt. */
  isVerified?: boolean;
  isDelivered?: boolean;
  /** The phone's store is done with it. */
  isConsumed?: boolean;
}

export interface PaymentState {
  /** By their numbers. What was paid stays for good: it may be reported again at any time. */
  orders: Record<string, PaymentOrder>;
}

/** Orders that nobody has paid yet; beyond that the oldest go. */
const mostUnpaid = 20;

const bigPack = 3001;
export const firstPack = 3002;
const soldOnce = [bigPack, firstPack];
const permanentCard = 5004;

export function orderOf({ payments }: Account, number: string): PaymentOrder | undefined {
  return Object.hasOwn(payments.orders, number) ? payments.orders[number] : undefined;
}

/** Opens an order and gives its number. */
export function openOrder({ account, env }: Turn, row: number): string {
  const { orders } = account.payments;
  const unpaid = Object.keys(orders).filter(
    (number) => !orders[number]!.receipt && !orders[number]!.isDelivered,
  );
  for (const number of unpaid.slice(0, 1 - mostUnpaid)) delete orders[number];
  const number = newId(env);
  orders[number] = { row };
  return number;
}

/** The row that sells a product of the phone's store. */
export const rowOf = ({ env }: Turn, productId: unknown): StoreRow | undefined =>
  env.tables.store.rows.find((row) => row.currencytype === Payment.money && row.storeID === productId);

/** Why a row can't be sold to the player now, as a text's key. */
export function hindrance({ account, env }: Turn, id: number): string | undefined {
  const row = env.tables.store.get(id);
  if (row?.currencytype !== Payment.money) return 'server_notBought';
  const isOnItsWay = (row: number): boolean =>
    Object.values(account.payments.orders).some(
      (order) => order.row === row && order.receipt && !order.isDelivered,
    );
  if (soldOnce.includes(id) && (isOnItsWay(id) || id in account.purchases)) return 'server_soldOnce';
  if (isVipCard(row.goods) && (isVipForEver(account) || isOnItsWay(permanentCard)))
    return 'server_vipForEver';
  return undefined;
}

/** Tells the player that nothing was bought, and why. */
export function tellRefusal(turn: Turn, row: number): void {
  const msg = hindrance(turn, row) ?? 'server_notBought';
  turn.push('S2c_Sync_store_back', { result: refusedResult, mall_id: row, msg });
}
