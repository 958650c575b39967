/*
 * Sells products by way of the game's server and tells the game, through the build's callbacks,
 * what became of a purchase. A purchase runs from buy through offer to a sheet on the screen, and
 * whatever ends it passes through end, which frees the store for the next one. Products once
 * learned stay in a map, so a known one is offered without asking again.
 */
import { callGame } from '#cfw/bridge/callbacks';
import { CryptoUtils } from '#cfw/CryptoUtils';
import type { Build } from './builds';
import type { AskServer } from './gameServer';
import type { PhoneScreen } from './PhoneScreen';
import { type Product, Purchase, type Receipt } from './Purchase';

/** The phone's store. Its counter is at the game's own server, which knows what was paid there. */
export class Store {
  private readonly products = new Map<string, Product>();
  private isBusy = false;

  constructor(
    private readonly screen: PhoneScreen,
    private readonly ask: AskServer,
    private readonly callbacks: Build['purchases'],
  ) {}

  /** Learns about products, and reports again what was paid and isn't closed yet. */
  look(productIds: string[]): void {
    this.learn(productIds, (purchases) => {
      for (const receipt of purchases) this.report(receipt);
    });
  }

  /**
   * A missing answer counts as an empty one, so done runs either way; buy relies on that to reach
   * end.
   */
  private learn(productIds: string[], done: (purchases: Receipt[]) => void): void {
    this.ask('store/look', { products: productIds }, (answer) => {
      for (const product of answer?.products ?? []) this.products.set(product.productId, product);
      done(answer?.purchases ?? []);
    });
  }

  product(id: string): Product | undefined {
    return this.products.get(id);
  }

  /** One purchase at a time. */
  buy(productId: string, order: string): void {
    if (this.isBusy) {
      callGame(this.callbacks.faild);
      return;
    }
    this.isBusy = true;
    if (this.products.has(productId)) this.offer(productId, order);
    else this.learn([productId], () => this.offer(productId, order));
  }

  private offer(productId: string, order: string): void {
    const product = this.products.get(productId);
    // Even after learn the server may not have named the product; then the purchase fails without
    // a sheet.
    if (!product) {
      this.end();
      return;
    }
    const charge = (done: (answer?: { purchase?: Receipt }) => void): void =>
      this.ask('store/pay', { order, product: productId }, done);
    const purchase = new Purchase(product, charge, (outcome, receipt) => {
      this.screen.hidePurchase();
      // Late money has a receipt too, but it is held back here and the game hears of a failure. A
      // later look reports it if the server still lists it.
      this.end(outcome === 'paid' ? receipt : undefined);
    });
    this.screen.showPurchase(purchase);
  }

  private end(receipt?: Receipt): void {
    // Freed before the game is called, so that buying again from within the callback isn't
    // refused.
    this.isBusy = false;
    if (receipt) this.report(receipt);
    else callGame(this.callbacks.faild);
  }

  consume(token: string): void {
    this.ask('store/consume', { token }, (answer) => {
      if (answer?.purchase)
        callGame(this.callbacks.consumed, CryptoUtils.encryptBase64(answer.purchase.text));
    });
  }

  private report({ text, signature }: Receipt): void {
    callGame(this.callbacks.paid, CryptoUtils.encryptBase64(text), signature);
  }
}
