import { newId } from '#server/rules/newId';
import { demand } from '#server/rules/refusal';
import type { Turn } from '#server/rules/turn';
import { hindrance, orderOf, type PaymentOrder, rowOf } from './orders';

// The store of the players' phones. It takes no real money.

/** A paid order as the store tells of it: a text, and the store's signature. */
export interface Purchase {
  text: string;
  signature: string;
}

export interface Product {
  productId: string;
  /** As the player reads it. */
  price: string;
  /** What it is, as a text's key, and how much of it. */
  title: string;
  count: number;
  /** The name of its picture. */
  icon: string;
}

type Request = Record<string, unknown>;

/** The purchase that an order's money has brought. */
export function purchaseOf(
  { env }: Turn,
  number: string,
  { row, receipt }: PaymentOrder,
): Purchase | undefined {
  if (!receipt) return undefined;
  const { token, signature } = receipt;
  const purchase = {
    productId: env.tables.store.get(row)!.storeID,
    purchaseToken: token,
    obfuscatedAccountId: number,
  };
  return { text: JSON.stringify(purchase), signature };
}

/** What the phone asks the store for. */
export const phoneStore = {
  /** The products that the game names, and the player's purchases that aren't consumed yet. */
  look(turn: Turn, { products }: Request): { products: Product[]; purchases: Purchase[] } {
    demand(Array.isArray(products));
    const orders = Object.entries(turn.account.payments.orders);
    return {
      products: [...new Set(products)].flatMap((productId) => {
        const row = rowOf(turn, productId);
        if (!row) return [];
        const title = turn.env.tables.item.get(row.goods)!.name;
        return { productId, price: `$${row.price.toFixed(2)}`, title, count: row.count, icon: row.icon };
      }),
      purchases: orders.flatMap(([number, order]) =>
        order.isConsumed ? [] : (purchaseOf(turn, number, order) ?? []),
      ),
    };
  },

  /** Takes the money for an order, unless it can't be sold. Whoever didn't hear the answer may ask again. */
  pay(turn: Turn, { order: number, product }: Request): { purchase?: Purchase } {
    const order = orderOf(turn.account, String(number));
    if (!order || rowOf(turn, product)?.id !== order.row) return {};
    if (!order.receipt && hindrance(turn, order.row)) return {};
    order.receipt ??= { token: newId(turn.env), signature: newId(turn.env) };
    return { purchase: purchaseOf(turn, String(number), order) };
  },

  /** Closes a purchase: the product can be bought again. What the player doesn't have yet stays open. */
  consume(turn: Turn, { token }: Request): { purchase?: Purchase } {
    const orders = Object.entries(turn.account.payments.orders);
    const [number = '', order] = orders.find(([, { receipt }]) => receipt?.token === token) ?? [];
    if (!order?.isDelivered) return {};
    order.isConsumed = true;
    return { purchase: purchaseOf(turn, number, order) };
  },
};
