import { FrameBase } from '#game/data/FrameBase';
import { PublicTool } from '#game/interface/PublicTool';

/** What the player pays with money. */
export class FeeData extends FrameBase {
  /** Buys a row of the store. */
  startPurchasePay(_storeId: number): void {
    PublicTool.showGameToast('toast_game_soon');
  }
}
