/** Items that the game's code, the server's rules and the tables know one by one. */

export enum eCurrencyId {
  Gold = 100010001,
  Diamond = 100010002,
  Stars = 100010003,
  Brush = 100010004,
}

/** What staff, farm and recipes use up. */
export enum ePropId {
  /** Staff experience: the chef hat. */
  cookCard = 1000010001,
  sunshine = 1100010001,
  water = 1700010001,
  /** Menu fragments. */
  menuSp = 2100020001,
}

export enum spItemId {
  ITEM_DrumTool = 1400010001,
  /** The hammer. */
  ITEM_FacTool = 1800010001,
  ITEM_AdTicket = 1900010001,
  /** The lantern. */
  ITEM_DENGLONG = 2100010001,
}

/** The VIP cards. */
export enum vipItemId {
  /** Instant. */
  vip1 = 1300010005,
  /** A week. */
  vip2 = 1300010006,
  /** A month. */
  vip3 = 1300010007,
  /** For good. */
  vip4 = 1300010008,
}
