import type { Prize } from '../data/player/PlayerPrizes';

/** The main layer, as far as the mini-games need it. */
export class MainMutex {
  isInHCDXG = false;
  isInXXL = false;
  isInLink = false;

  showGameXCDXG(): void {}
  destroyGameXCDXG(): void {}
  showGameXXL(): void {}
  showXXLReward(_rewards: readonly Prize[]): void {}
  destroyGameXXL(): void {}
  showLinkGame(): void {}
  showLinkReward(_rewards: readonly Prize[]): void {}
  destroyGameLink(): void {}
}
