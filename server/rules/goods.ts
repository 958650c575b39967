import { eCurrencyId } from '#content/tables/goods/ids';
import { ItemTypeId } from '#content/tables/goods/kinds';
import type { Account } from './account';
import type { Good } from './cells';
import { demand } from './refusal';
import type { Turn } from './turn';

// Everything that the player receives or pays goes through here, so that what was pushed always adds up to what is
// held. Currencies are pushed as currencies, all else as goods: never one as the other.

const purses = {
  [eCurrencyId.Gold]: 'gold',
  [eCurrencyId.Diamond]: 'diamond',
  [eCurrencyId.Stars]: 'stars',
  [eCurrencyId.Brush]: 'brush',
} as const;

type CurrencyId = keyof typeof purses;

export const currencyIds = Object.keys(purses).map(Number) as CurrencyId[];

export function isCurrency(id: number): id is CurrencyId {
  return id in purses;
}

/** How much of an item the player holds. */
export function heldOf({ player, bag }: Account, id: number): number {
  return isCurrency(id) ? player[purses[id]] : (bag.goods[id]?.num ?? 0);
}

/** Takes the price, or refuses when any part of it is missing. */
export function pay(turn: Turn, price: readonly Good[]): void {
  const sums = sumUp(price);
  demand(sums.every(({ id, num }) => heldOf(turn.account, id) >= num));
  for (const { id, num } of sums) changeTotal(turn, id, -num);
}

/** Hands out goods of every kind: currencies, items of the bag, and what its own subject receives. */
export function grant(turn: Turn, goods: readonly Good[]): void {
  for (const { id, num } of sumUp(goods)) {
    const kind = turn.env.tables.item.get(id)?.type;
    const receive = kind === undefined ? undefined : turn.receiverOf(kind);
    if (receive) receive(turn, id, num);
    else changeTotal(turn, id, num);
  }
}

/** Tells the totals of all currencies anew, without a change. */
export function pushCurrencies(turn: Turn): void {
  for (const id of currencyIds) pushCurrency(turn, id, 0);
}

/** Goods as the client keeps them: a seed always with both of its levels. */
export function goodsRecord({ account, env }: Turn, id: number) {
  const held = account.bag.goods[id];
  const record = { id, num: held?.num ?? 0 };
  if (env.tables.item.get(id)?.type !== ItemTypeId.seed) return record;
  return { ...record, pLv: held?.pLv ?? 0, tLv: held?.tLv ?? 0 };
}

/** Changes a total and tells it. Others use pay and grant. */
export function changeTotal(turn: Turn, id: number, amount: number): void {
  if (amount === 0) return;
  const { player, bag } = turn.account;
  if (isCurrency(id)) {
    player[purses[id]] += amount;
    pushCurrency(turn, id, amount);
    if (id === eCurrencyId.Stars && amount > 0) turn.tell('starsRisen', amount);
    return;
  }
  const held = bag.goods[id] ?? { num: 0 };
  held.num += amount;
  if (held.num > 0) bag.goods[id] = held;
  else delete bag.goods[id];
  turn.push('S2c_Sync_goods', { goods_list: [goodsRecord(turn, id)] });
}

function pushCurrency(turn: Turn, id: CurrencyId, amount: number): void {
  turn.push('S2c_Sync_Currency', {
    currency_type: id,
    update_value: heldOf(turn.account, id),
    change_value: amount,
  });
}

/** One entry for each item, since a price or a gift may name one twice. */
function sumUp(goods: readonly Good[]): Good[] {
  const sums = new Map<number, number>();
  for (const { id, num } of goods) sums.set(id, (sums.get(id) ?? 0) + num);
  return [...sums].map(([id, num]) => ({ id, num }));
}
