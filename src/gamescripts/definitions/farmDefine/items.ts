/** The kind of an item: `type` of the `item` table. */
export enum ItemTypeId {
  coin = 1,
  seed = 2,
  /** Ingredients. */
  metarial = 3,
  staffRole = 4,
  guest = 5,
  facilityDesk = 6,
  menu = 7,
  land = 8,
  polular = 9,
  /** Staff experience: chef hats. */
  npcExp = 10,
  /** Sunshine. */
  seedExp = 11,
  menuExp = 12,
  giftPack = 13,
  drumTool = 14,
  /** Water. */
  luzhu = 17,
  /** Hammers. */
  mucui = 18,
  /** Menu fragments. */
  menusp = 22,
  /** Drink recipes that still have to be researched. */
  menuResearch = 23,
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

export enum spItemId {
  ITEM_DrumTool = 1400010001,
  /** The hammer. */
  ITEM_FacTool = 1800010001,
  ITEM_AdTicket = 1900010001,
  /** The lantern. */
  ITEM_DENGLONG = 2100010001,
}
