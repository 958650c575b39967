/**
 * What a task, daily task or achievement asks for: its `target`. Where an id is named here, `mParam` may hold one and
 * narrow the target down to it; an empty `mParam` takes any.
 */
export enum taskTargetType {
  // How things stand. Reached the moment they hold, however long ago that came about.
  stars = 101,
  /** Facilities built, every level counting as one: the id of a facility_0 row, which then stands for itself. */
  facilities = 102,
  /** Plots unlocked: the id of a plot. */
  plots = 103,
  /** Staff hired: the id of a member. */
  staff = 201,
  /** Levels that the staff gained: the id of a member. */
  staffLevels = 202,
  /** Menus owned: the id of a menu. */
  menus = 301,
  decorations = 302,
  /** Levels that seeds gained: the id of a seed. */
  seedLevels = 303,

  // What the player does, as the game reports it: the server counts as much as can be done in the time.
  /** A warehouse was opened. */
  openStoreUI = 110,
  /** Served by hand. */
  handleFood2Table = 403,
  playDrum = 804,
  /** A rush hour. */
  takePolularFull = 805,
  takeFlower = 806,
  /** The money of a table was collected. */
  pickOrderMoney = 807,
  /** Guests received by hand. */
  positiveTakeOrder = 808,
  /** Guests received, by whomever. */
  TakeOrderAll = 813,
  OpenPolularUI = 818,

  // What the player does, as the server sees it.
  /** Crops planted and harvested: the id of the seed. */
  plant = 401,
  harvest = 402,
  /** Goods that left a warehouse for the bag: the id of the product. */
  sendGoods = 404,
  /** Goods that the workshop was told to make: the id of the product. */
  setWorkshop = 501,
  /** Guests who ate and paid, the orders that were cooked for them, and the gold that they left. */
  serveGuests = 801,
  makeFoodDone = 503,
  pickOrderMoneyFromNumber = 812,
  spinWheel = 802,
  watchLottery = 803,
  emptyPiggyBank = 809,
  /** Goods taken or bought in the store: the id of the store row. */
  shop = 810,
  watchVideo = 811,
  /** Mini-games played: 2 fruit merging, 3 match-3, 4 tiles. */
  playGame = 901,

  // What the game tells its own task manager alone.
  unlockFacilityByType = 1,
  hireStaffByType = 2,
  plantSeeds = 4,
  unlockFarmLand = 5,
  unlockMenu = 6,
  prograssById = 7,
  unlockFacilityById = 8,
}
