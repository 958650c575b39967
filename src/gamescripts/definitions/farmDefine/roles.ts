/** The kinds of figures; `staffType` of the `staff` table. */
export enum RoleType {
  cook = 1,
  /** Carries dishes to the tables. */
  waiter = 2,
  /** Takes guests from the line at the bar counter. */
  doorWaiter = 3,
  cleanWaiter = 4,
  drumPlayer = 5,
  /** Kitchen hands: at the cutting board, the dishes and the vegetables. */
  hearthCut = 6,
  hearthBowl = 7,
  hearthWash = 8,
  actor = 9,
  /** No role: the border between restaurant and farm. */
  midType = 10,

  deliver = 11,
  /** Those who harvest the four lands. */
  farm_man = 12,
  fruit_man = 13,
  fish_man = 14,
  breading_man = 15,
  /** The workshop's. */
  factory_man = 16,
  /** Those who carry the four lands' goods. */
  farm_send_man = 21,
  fruit_send_man = 22,
  fish_send_man = 23,
  breading_send_man = 24,
  /** No role: the end of the farm's. */
  maxType = 30,

  teaSeller = 31,
  researcher = 32,
  trader = 99,
  guest = 100,
}

export const isKitchenNpc = (role: RoleType): boolean => role >= RoleType.cook && role <= RoleType.drumPlayer;

export const isRestaurantNpc = (role: RoleType): boolean =>
  role >= RoleType.hearthCut && role <= RoleType.hearthWash;

/** The staff and the visitors of the restaurant's map, without its guests. */
export const isRoomNpc = (role: RoleType): boolean =>
  role < RoleType.midType ||
  role === RoleType.teaSeller ||
  role === RoleType.researcher ||
  role === RoleType.trader;

/** The farm's workers. */
export const isVegeFieldNpc = (role: RoleType): boolean =>
  role >= RoleType.deliver && role <= RoleType.breading_send_man;

/** Figures drawn frame by frame, not by a skeleton. */
export const frameRoleTypes: readonly RoleType[] = [RoleType.guest];
