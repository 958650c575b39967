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
