import { gd } from '#game/data/DataDrive';
import { MapTool } from '#game/definitions/MapTool';

/** Water lets a seed yield more, sunshine lets it grow faster. */
export type SeedTrack = 'pLevel_' | 'tLevel_';

export const highestSeedLevel = 5;

export interface SeedLevel {
  /** How much more it yields, or how many seconds sooner it is ripe, than at level 0. */
  gain: number;
  /** Water or sunshine that it takes to come here. */
  cost: number;
  /** Stars that the player must have for it. */
  stars: number;
}

/** There is none above the highest, nor is 0 one. */
export function seedLevel(seedId: number, track: SeedTrack, level: number): SeedLevel | undefined {
  const levels = gd.config.upgradeSeed[seedId] as Record<string, string | number> | undefined;
  const [gain, cost, stars] = MapTool.getSingleArr(levels?.[track + level]) ?? [];
  return gain === undefined || cost === undefined || stars === undefined ? undefined : { gain, cost, stars };
}
