export enum guestRoleState {
  lineWait = 1,
  waitEat = 2,
  eating = 3,
  leave = 4,
  goLine = 5,
  goSeat = 6,
  freshLine = 7,
  /** Out of patience. */
  patienOut = 8,
  waitEat2Eat = 9,
  eatOver = 10,
  goVisit = 11,
  gotoVisitSeat = 12,
  visiting = 13,
  outDoorWait = 14,
  waitOthers = 15,
  waitSendFood = 16,
  disappear = 17,
  goBuffetArrive = 18,
  goBuffetSeat = 19,
  onBuffetWait = 20,
  buffetReady = 21,
  eatingBuffet = 22,
  buffetOver = 23,
  goRewardActor = 24,
  goDrinkTea = 25,
  goDrinkTable = 26,
  drinking = 27,
}

export enum guestComeState {
  normal = 1,
  preRushHour = 2,
  rushHour = 3,
}

/** What a guest may do after the meal. */
export enum guestAfterAction {
  actorReward = 1,
  drinkTea = 2,
  /** Look at a piece of scenery. */
  visitPot = 3,
}

export const guestAfterActions: readonly guestAfterAction[] = [
  guestAfterAction.actorReward,
  guestAfterAction.drinkTea,
  guestAfterAction.visitPot,
];

/** A guest kind in the collection: `status` of the server's record. */
export enum EGuestState {
  lock = 0,
  /** Met, with the reward still to take. */
  unlock = 1,
  rewardOver = 2,
}

/** What popularity grows from: `getType` of the `baseGrow` entries of `gameConfig`. */
export enum popuGrowType {
  singleGuest = 2,
  groupGuest = 3,
  sunFlower = 4,
}
