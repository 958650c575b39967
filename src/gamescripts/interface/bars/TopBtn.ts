/** The buttons of the top bar's two lists. */
export enum TopBtn {
  /** Guests. */
  KR = 0,
  /** Seeds. */
  ZZ = 1,
  /** More. */
  CD = 2,
  RK = 3,
  /** Tasks. */
  CJ = 4,
  /** Sign-in. */
  QD = 5,
  /** Events. */
  AC = 6,
  /** Privileges. */
  TQ = 7,
}
