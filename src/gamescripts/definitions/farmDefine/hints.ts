/** What the restaurant calls the player's attention to; pending hints shake in the bottom bar. */
export enum shakeEventType {
  /** A group was turned away, and why. */
  doorWaiterNoPass_noMetar = 1,
  doorWaiterNoPass_noMenu = 2,
  doorWaiterNoPass_noSeat = 3,
  doorWaiterNoPass_noHearth = 4,
  doorWaiterNoPass_noCook = 5,
  guestWaitTooLong_Line = 6,
  buffetOrderTooLong = 7,
  cookStop_noMetar = 11,
  /** Turned away for an ingredient whose seed the player doesn't hold. */
  doorWaiterNoPass_noMetarSeed = 12,
  /** The workshop has no line set, or lacks material. */
  fac_noSet = 21,
  fac_noMetar = 22,
  table_createTrash = 31,
  guestWaitTooLong_Table = 32,
  guestEat = 33,
  cookDoneShakeEvent = 34,
  traderCome = 35,
}
