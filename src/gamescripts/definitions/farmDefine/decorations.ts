/** What a decoration's place belongs to. */
export enum decorateLinkType {
  decorate = 1,
  facility = 2,
}

export enum decorateItemState {
  lock = 1,
  /** Unlocked by stars and not yet bought. */
  noBuy = 2,
  freeUse = 3,
}
