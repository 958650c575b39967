/**
 * The kind of a place in the restaurant or on the farm: `type` of the `position` table, `workType` of `staff`, and for
 * the hearths `cooking` of `menu_1`. There is no 10.
 */
export enum facilityCaveType {
  /** The counter where guests queue; the notice board is of this kind too. */
  barTable = 1,
  /** For 2, 4 or 6 guests. */
  normalTable = 2,
  /** The boiling pot. */
  hearth_zhu = 3,
  /** The hot-pot table. */
  huoguoTable = 4,
  /** The set-meal table. */
  taocanTable = 5,
  /** The grill. */
  hearth_kao = 6,
  /** The wok. */
  hearth_chao = 7,
  /** The steamer. */
  hearth_zheng = 8,
  /** Scenery that guests visit. */
  facilityItem = 9,
  /** The stone mill: the farm's workshop. */
  hearth_mian = 11,
  buffet = 12,
  cleanTable = 13,
  waiterTable = 14,
  staffRestPot = 15,
  drum = 16,
  /** The cold store; its level raises what the bag holds. */
  frige = 17,
  /** The vegetable-washing sink. */
  hearthWash = 18,
  hearthCut = 19,
  /** The dish-washing sink. */
  hearthBowl = 20,
  /** The piggy bank. */
  saveMoney = 21,
  actorTable = 22,
  hearth_teaMake = 23,
  hearth_teaSell = 24,
  researchTable = 25,
  teaDrinkTable = 26,
}

/** How a facility level looks, and so which view shows it: `showType` of the facility tables. */
export enum facilityShowType {
  barTable = 1,
  bulletinBoard = 2,
  normalTable2 = 3,
  normalTable4 = 4,
  normalTable6 = 5,
  setMealTable1 = 6,
  setMealTable2 = 7,
  setMealTable3 = 8,
  huoguoTable1 = 9,
  huoguoTable2 = 10,
  huoguoTable3 = 11,
  buffetTable = 12,
  hearthTable_zhu = 13,
  hearthTable_kao = 14,
  hearthTable_chao = 15,
  hearthTable_zheng = 16,
  workingTable1 = 17,
  facilityNormal1 = 18,
  facilityNormal2 = 19,
  cleanWaiterBuild = 20,
  waiterBuild = 21,
  drum = 22,
  saveMoney = 23,
  frige = 24,
  hearth_wash = 25,
  hearth_cut = 26,
  hearth_bowl = 27,
  actorTable = 28,
  hearthTable_tea = 29,
  teaSellTable = 30,
  researchTable = 31,
  teaDrinkTable2 = 32,
  teaDrinkTable4 = 33,
}

/** What an effect of a facility does: `buffType` of `facility_buff`. */
export enum facilityBuffType {
  /** More staff posts, or more viewing places at scenery. */
  hireStaffCount = 1,
  /** A tip after each meal at the table. */
  getMoreFoodMoneyForTable = 2,
  /** More income from the dish of the day. */
  todayDish = 3,
  eatSpeedUpForTable = 4,
  /** More patience in the line. */
  guestLineWaitMorePaint = 5,
  /** More patience while the food is made. */
  guestFoodWaitMorePaint = 6,
  makeFoodSpeedUp = 7,
  /** More goods from the same material. */
  prograssSpeedUp = 9,
  /** Faster cleaners and waiters. */
  waiterMoveSpeedUp = 14,
  /** A larger batch of a production line. */
  prograssSingleProduct = 15,
  /** A faster production line. */
  prograssEfficiencyUp = 16,
  /** More free drumsticks a day. */
  drumpTollAdd = 17,
  /** What the lucky cat holds, and how fast it saves. */
  savings = 18,
  savingSpeed = 19,
  /** More room in the bag. */
  bagRoom = 20,
  /** More guests who are delighted and pay double. */
  delight = 21,
  /** Dearer set meals and hot pots. */
  bigMeals = 22,
  /** More guests who leave a present. */
  presents = 23,
  /** More income from scenery. */
  visits = 26,
  /** Dearer drinks. */
  dearTea = 28,
  /** More for the singer. */
  song = 29,
  /** More drinks kept on a drink table. */
  teaTableMaxCount = 31,
  /** Cheaper research. */
  research = 32,
}
