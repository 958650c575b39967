/** The kind of a menu: `mType` of `menu_1`. */
export enum menuMtype {
  singleMenu = 1,
  /** For two or more at an ordinary table. */
  normalMul = 2,
  setMeal = 3,
  huoGuo = 4,
  buffet = 5,
  tea = 6,
}

/** The menu screen's tab: `showType` of `menu_1`. */
export enum menuType {
  hidden = 0,
  hall = 1,
  group = 2,
  huoGuo = 3,
  buffet = 4,
  drinks = 5,
}
