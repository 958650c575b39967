import type { Purchase } from './Purchase';
import type { Video } from './Video';

/** What the phone shows over the game. */
export interface PhoneScreen {
  /** Plays a video until it is taken away. */
  showVideo(video: Video): void;
  hideVideo(): void;
  /** Lays the store's sheet over the game until it is taken away. */
  showPurchase(purchase: Purchase): void;
  hidePurchase(): void;
  /** There is a newer version of the game. */
  offerUpdate(): void;
  /** The game has ended itself. */
  showEnd(): void;
}
