/**
 * What a task counts. The codes of three digits stand in the task tables and go to the server; the game reports those
 * of one digit to the task manager alone.
 */
export enum taskTargetType {
  unlockFacilityByType = 1,
  hireStaffByType = 2,
  plantSeeds = 4,
  unlockFarmLand = 5,
  unlockMenu = 6,
  prograssById = 7,
  unlockFacilityById = 8,
  openStoreUI = 110,
  handleFood2Table = 403,
  makeFoodDone = 503,
  playDrum = 804,
  takePolularFull = 805,
  takeFlower = 806,
  pickOrderMoney = 807,
  positiveTakeOrder = 808,
  pickOrderMoneyFromNumber = 812,
  TakeOrderAll = 813,
  OpenPolularUI = 818,
}
