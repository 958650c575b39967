/** What each kind of figure is doing. */

export enum staffRoleState {
  wait = 1,
}

export enum waiterRoleState {
  wait = 1,
  goGetFood = 2,
  goGiveFood = 3,
  giveFoodOver = 4,
}

export enum doorWaiterRoleState {
  wait = 1,
  working = 2,
}

export enum cleanWaiterRoleState {
  wait = 1,
  cleaning = 2,
}

/** The round of the cleaner's skill. */
export enum skillStateClean {
  ideal = 1,
  cleaning = 2,
  back = 3,
}

export enum cleanActionState {
  walk2Table = 1,
  cleaning = 2,
  ideal = 3,
  goMyPoint = 4,
}

export enum cookRoleState {
  wait = 1,
  cook = 2,
  cookingStop = 3,
}

/** The kind of dish that a cook takes. */
export enum cookDishFormat {
  normal = 1,
  buffet = 2,
}

export enum actorState {
  idle = 1,
  sing = 2,
}

export enum actorSingState {
  walk = 1,
  stay = 2,
  goBack = 3,
}

export enum drumPlayerState {
  play = 1,
  wait = 2,
}

export enum traderState {
  /** Outside, waiting for the time to come in. */
  out_idle = 1,
  /** On the way to a place to stay. */
  walk2Point = 2,
  selling = 3,
  go_out = 4,
  /** Outside the hours of service. */
  out_serv = 5,
  /** Waiting for the server's record: the first state. */
  wait_serv = 6,
}

/** Why a trade failed. */
export enum traderErrorState {
  noMatari = 1,
  noActive = 2,
  timeOut = 3,
}

export enum StaffType {
  guest = 1,
}

export enum guestModel {
  null = 1,
}
