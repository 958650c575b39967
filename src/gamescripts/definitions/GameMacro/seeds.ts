/** `seedType` of `seed` and `grid`. */
export enum SeedType {
  Common = 1,
  Water = 2,
  /** Vines. */
  Rattan = 3,
  FruitTree = 4,
  FruitLand = 5,
  Fish = 6,
  Poultry = 7,
  FruitRattan = 8,
}

export const isSeedRattan = (seed: SeedType): boolean =>
  seed === SeedType.Rattan || seed === SeedType.FruitRattan;

/**
 * Wider than the member `Common`: 1, 2 and 5 all pass, so code that means `SeedType.Common` alone
 * has to compare directly.
 */
export const isSeedCommon = (seed: SeedType): boolean =>
  seed === SeedType.Common || seed === SeedType.FruitLand || seed === SeedType.Water;

export const isSeedTree = (seed: SeedType): boolean => seed === SeedType.FruitTree;

/**
 * Narrower than `isSeedMove`, which accepts `Poultry` (7) as well.
 */
export const isSeedFish = (seed: SeedType): boolean => seed === SeedType.Fish;

/** Whether the crop moves about. */
export const isSeedMove = (seed: SeedType): boolean => seed === SeedType.Fish || seed === SeedType.Poultry;
