import type { StoreRow } from '#content/tables/rows';
import { paidWith } from '#content/tables/shop/store';
import type { Account } from '#server/rules/account';
import { newId } from '#server/rules/newId';
import { refusedResult } from '#server/rules/refusal';
import type { Turn } from '#server/rules/turn';
import { isVipCard, isVipForEver } from '#server/rules/vip';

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
  /** By their numbers. What was paid stays until the player has the goods, and for a good while after that. */
  orders: Record<string, PaymentOrder>;
}

/** Orders that nobody has paid yet, and those whose goods were handed over; beyond that the oldest go. */
const mostUnpaid = 20;
const mostDelivered = 200;
/** While so many paid orders wait for the game to fetch their goods, nothing more is sold. */
const mostWaiting = 50;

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
  const keepLast = (most: number, isMeant: (order: PaymentOrder) => unknown) => {
    const numbers = Object.keys(orders).filter((number) => isMeant(orders[number]!));
    for (const number of numbers.slice(0, -most)) delete orders[number];
  };
  keepLast(mostUnpaid - 1, ({ receipt, isDelivered }) => !receipt && !isDelivered);
  keepLast(mostDelivered, ({ isDelivered }) => isDelivered);
  const number = newId(env);
  orders[number] = { row };
  return number;
}

/** The row that sells a product of the phone's store. */
export const rowOf = ({ env }: Turn, productId: unknown): StoreRow | undefined =>
  env.tables.store.rows.find((row) => row.currencytype === paidWith.money && row.storeID === productId);

/** Why a row can't be sold to the player now, as a text's key. */
export function hindrance({ account, env }: Turn, id: number): string | undefined {
  const row = env.tables.store.get(id);
  if (row?.currencytype !== paidWith.money) return 'server_notBought';
  const waiting = Object.values(account.payments.orders).filter(
    ({ receipt, isDelivered }) => receipt && !isDelivered,
  );
  if (waiting.length >= mostWaiting) return 'server_notBought';
  const isOnItsWay = (row: number): boolean => waiting.some((order) => order.row === row);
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
