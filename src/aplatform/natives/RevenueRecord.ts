/** A purchase as the attribution services hear of it. */
export interface RevenueRecord {
  /** Each channel sets its own. */
  eventName?: string;
  /** Whole cents. */
  price: number;
  orderId: string;
  productId: string;
  signature: string;
  originalJson: string;
}
