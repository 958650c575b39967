import { newId } from '../newId';
import { demand } from '../refusal';
import type { Turn } from '../turn';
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
      products: products.flatMap((productId) => {
        const row = rowOf(turn, productId);
        return row ? { productId, price: `$${row.price.toFixed(2)}` } : [];
      }),
      purchases: orders.flatMap(([number, order]) =>
        order.isConsumed ? [] : (purchaseOf(turn, number, order) ?? []),
      ),
    };
  },

  /** Takes the money for an order. Whoever didn't hear the answer may ask again. */
  pay(turn: Turn, { order: number, product }: Request): Purchase {
    const order = orderOf(turn.account, String(number));
    demand(order && rowOf(turn, product)?.id === order.row);
    if (!order.receipt) {
      demand(!hindrance(turn, order.row));
      order.receipt = { token: newId(turn.env), signature: newId(turn.env) };
    }
    return purchaseOf(turn, String(number), order)!;
  },

  /** The product is used up, and can be bought again. What wasn't delivered stays. */
  consume(turn: Turn, { token }: Request): Purchase {
    const found = Object.entries(turn.account.payments.orders).find(
      ([, { receipt }]) => receipt?.token === token,
    );
    demand(found?.[1].isDelivered);
    const [number, order] = found;
    order.isConsumed = true;
    return purchaseOf(turn, number, order)!;
  },
};
