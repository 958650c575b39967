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

/** What a skill does: `type` of the `bSkill` table. Kinds that nobody tells apart have no name. */
export enum staffSkillType {
  cook_zhu_time = 1,
  cook_chao_time = 2,
  cook_kao_time = 3,
  cook_zheng_time = 4,
  /** The bowl washer's, whatever its name says: `wash_bowl` is the cutter's. */
  cut_dish = 5,
  wash_bowl = 6,
  order_speed_up = 7,
  clean_speed_up = 8,
  sendFood_speed_up = 9,
  drumPlay = 18,
  /** Delighted guests pay double. */
  praise = 19,
  dearTea = 21,
}

/** What a talent does: `type` of the `aSkill` table. */
export enum staffAskillType {
  /** A tip every few orders. */
  getMoreMoneyAfterEat = 1,
  checkGuestRequest = 2,
  getMoreMoneyByCleanTable = 3,
  /** A second share of the harvest, now and then. */
  getGoodsMoreByTimes = 4,
  dearTea = 6,
  savesIngredients = 7,
}
