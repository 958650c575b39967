/** One guest group's meal. There is no 2. */
export enum orderStateType {
  wait = 1,
  cookDone = 3,
  /** Waiting for a waiter. */
  waitSend = 4,
  send = 5,
  eating = 6,
  cancel = 7,
  waitOnTable = 8,
  eatingOver = 9,
  delete = 10,
  outDoorWait = 11,
  lineWait = 12,
  cooking = 13,
  goBuffetWait = 14,
  goBuffetSeat = 15,
  onBuffetWait = 16,
  buffetReady = 17,
  eatingBuffet = 18,
  buffetOver = 19,
  cookingStop = 20,
}

/** One dish of an order. */
export enum subOrderState {
  waitToCook = 1,
  cooking = 2,
  /** Done, waiting for the order's other dishes. */
  overWaitOthers = 3,
  /** Can't be cooked now. */
  noCondition = 4,
  over = 5,
  abanded = 6,
  eatOver = 7,
}

/** One dish of the buffet. */
export enum buffetOrderState {
  waitToCook = 1,
  cooking = 2,
  sending = 3,
  /** On the conveyor. */
  waiting2Eat = 4,
  eating = 5,
  eatFinish = 6,
}

/** One drink. */
export enum teaOrderState {
  waitToCook = 1,
  cooking = 2,
  cookDone = 3,
  onTable = 4,
  /** A guest is on the way to it. */
  LockGuest = 5,
  drinkOver = 6,
}

/** How a meal ended, as the server is told. */
export enum orderResultState {
  normalOver = 1,
  /** The group gave up at the table, or the player cancelled the order. */
  eatTimeOut = 2,
  /** The group gave up in the line. */
  lineTimeOut = 3,
}

/** Why an order ended. */
export enum orderOverState {
  success = 1,
  noMenu = 2,
  noSeat = 3,
  noMeterial = 4,
  noCook = 5,
  noHearth = 6,
  lineOutTime = 7,
  waitOutTime = 8,
}

/** What came of a waiting group at the counter. */
export enum dealOrderResultType {
  succ = 1,
  noSeat = 2,
  noMeterial = 3,
  noCook = 4,
  noMenu = 5,
  noHearth = 6,
  /** No connection to the server. */
  serverClose = 7,
}

/** Who dealt with it. */
export enum dealOrderHandleType {
  playerHandle = 1,
  doorWaiterAI = 2,
}

/** What the money on a table was paid for. */
export enum guestThrowMoneyType {
  order = 1,
  buffetOrder = 2,
  drinkOrder = 3,
}
