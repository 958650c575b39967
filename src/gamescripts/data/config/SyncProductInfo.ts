/** So much of one product. */
export interface ProductAmount {
  product: number;
  value: number;
}

/** The products that go into something, in their order. */
export class SyncProductInfo {
  readonly list: ProductAmount[] = [];
  readonly maps: Record<number, ProductAmount> = {};
  totalValue = 0;

  /** An empty product or amount adds nothing. */
  add(product: number, value: number): void {
    if (!product || !value) return;
    const amount = { product, value };
    this.list.push(amount);
    this.maps[product] = amount;
    this.totalValue += value;
  }

  getItem(product: number): ProductAmount {
    return this.maps[product] ?? { product: 0, value: 0 };
  }
}
