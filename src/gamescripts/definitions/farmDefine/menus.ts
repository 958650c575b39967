/** What a menu is to the player. */
export enum menuState {
  lock = 1,
  /** Enough stars, not yet bought. */
  noBuy = 2,
  noPlay = 3,
  freeUse = 4,
}
