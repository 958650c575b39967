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
  decoration = 16,
  /** Water. */
  luzhu = 17,
  /** Hammers. */
  mucui = 18,
  adTicket = 19,
  lantern = 21,
  /** Menu fragments. */
  menusp = 22,
  /** Drink recipes that still have to be researched. */
  menuResearch = 23,
}

/** How a menu, a seed or a staff member is obtained: `getType` of `menu_1`, `seed` and `staff`. */
export enum menuGetType {
  /** Bought, or open from so many stars on. */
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
