/** A product as the phone's store knows it. */
export interface Product {
  productId: string;
  /** Ready to be shown. */
  price: string;
  /** What it is, as a text's key, and how much of it. */
  title: string;
  count: number;
  /** The name of its picture. */
  icon: string;
}

/** What the store says of a purchase that is paid: a text, and its signature. */
export interface Receipt {
  text: string;
  signature: string;
}

/** The cards that players pay with. None costs real money: testers choose what is to happen. */
export enum Card {
  /** Always pays. */
  good = 'good',
  /** Is always declined. */
  empty = 'empty',
  /** Pays, but the game hears of it only when the player comes back. */
  slow = 'slow',
}

/** `unknown`: the store couldn't be reached, and may have the money. */
export type Outcome = 'paid' | 'late' | 'unknown' | 'declined' | 'cancelled';

/** One purchase, from the store's sheet until the player closes it. */
export class Purchase {
  /** The player has paid, or couldn't. */
  onEnd = (_outcome: Outcome): void => {};

  /** What closing it means now. While the money is on the way it can't be closed. */
  private outcome: Outcome | undefined = 'cancelled';
  private receipt: Receipt | undefined;

  constructor(
    readonly product: Product,
    private readonly charge: (done: (answer?: { purchase?: Receipt }) => void) => void,
    private readonly closed: (outcome: Outcome, receipt?: Receipt) => void,
  ) {}

  pay(card: Card): void {
    if (this.outcome !== 'cancelled') return;
    this.outcome = undefined;
    if (card === Card.empty) {
      this.end('declined');
      return;
    }
    this.charge((answer) => {
      this.receipt = answer?.purchase;
      if (this.receipt) this.end(card === Card.slow ? 'late' : 'paid');
      else this.end(answer ? 'declined' : 'unknown');
    });
  }

  close(): void {
    const { outcome } = this;
    if (outcome) this.closed(outcome, this.receipt);
  }

  private end(outcome: Outcome): void {
    this.outcome = outcome;
    this.onEnd(outcome);
  }
}
