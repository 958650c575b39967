import type { Point, Prefab } from '#engine';
import type { Prize } from '../data/player/PlayerPrizes';

/** The main layer, as far as the mini-games and the maps need it. */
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

  flyGlodByWorldPos(_worldPos: Point, _goodId: number, _count: number): void {}
  flyPopularFlowerByWpos(_worldPos: Point, _poolKey: string, _prefab: Prefab, _count = 1): void {}
}
