/** The mini-games by the number that their service knows them by. */
export enum miniGameId {
  allGame = 1,
  merge2 = 2,
  match3 = 3,
  link3 = 4,
}

/** Functions that open at a number of stars, by their key in the server's list. */
export enum funcKeyEnum {
  trader = 'trader',
  kobuMoney = 'kobu_money',
  merge2 = 'merge2',
  match3 = 'match3',
}

/** The timed gift of money. */
export enum kobuMoneyState {
  /** Until the next offer. */
  wait = 1,
  /** The offer is shown. */
  hint = 2,
  /** None left. */
  outTimes = 3,
}

/** Popularity grows faster while the performer sings. */
export enum adSpeedUpdateState {
  noSpeedUp = 1,
  speedUp = 2,
}
