/** How far a purchase has come. */
export enum GoogleFeeStatus {
  Init = 0,
  /** The phone's store has the money, and the server was told. */
  SDKFeeComplete = 1,
  /** The server has accepted it. */
  ServerFeeCompelte = 2,
  /** The store has closed it, and the server was told. */
  SDKConsume = 3,
}

/** A purchase as it is kept on the phone. */
export interface StoredFeeItem {
  mallId: number;
  /** The server's number for the order. */
  orderId: string;
  productId: string;
  purchaseToken: string;
  status: GoogleFeeStatus;
}

/** A purchase that isn't finished yet. */
export class GoogleFeeItem implements StoredFeeItem {
  mallId = 0;
  orderId = '';
  productId = '';
  purchaseToken = '';
  status = GoogleFeeStatus.Init;
  /** What the store signed and its signature, where it gives them: for the report of the income. Not kept. */
  originalJson = '';
  signature = '';

  constructor(private readonly save: () => void) {}

  get jsonData(): StoredFeeItem {
    const { mallId, orderId, productId, purchaseToken, status } = this;
    return { mallId, orderId, productId, purchaseToken, status };
  }

  setJsonData({ mallId, orderId, productId, purchaseToken, status }: StoredFeeItem): void {
    Object.assign(this, { mallId, orderId, productId, purchaseToken, status });
  }

  /** It only rises. */
  setStatus(status: GoogleFeeStatus): void {
    if (status <= this.status) return;
    this.status = status;
    this.save();
  }
}
