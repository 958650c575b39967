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
