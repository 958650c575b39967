/** The kind of a menu: `mType` of `menu_1`. */
export enum menuMtype {
  singleMenu = 1,
  normalMul = 2,
  setMeal = 3,
  huoGuo = 4,
  buffet = 5,
  tea = 6,
}

/** The menu screen's tab: `showType` of `menu_1`. */
export enum menuType {
  buffet = 4,
  drinks = 5,
}

/** What a menu is to the player. */
export enum menuState {
  lock = 1,
  /** Enough stars, not yet bought. */
  noBuy = 2,
  noPlay = 3,
  freeUse = 4,
}

/** How a menu, a seed or a staff member is obtained: `getType` of `menu_1`, `seed` and `staff`. */
export enum menuGetType {
  normal = 1,
  /** Won at the lucky wheel. */
  lottery = 2,
  /** Won at the TV lottery. */
  kobuTv = 3,
  /** Part of a set meal and never in its way: needs no unlocking. */
  noCheck = 10,
  byAd = 31,
  research = 41,
  /** For menu fragments: the value is their item id. */
  exchange = 2100020001,
}
