/** `id` of the server's daily counters. */
export enum dailyID {
  /** Free drumsticks. */
  drumFree = 1,
  /** Videos of the TV lottery. */
  adDailyTimes = 2,
  kobuMoneyTime = 3,
  guestSpeedUp = 4,
}

/** `id` of the server's weekly counters. */
export enum eWeeklyID {
  adFiveTimes = 101,
}

/** What stood in for a rewarded video. */
export enum AdCallBackType {
  adTicket = 1,
  vip = 2,
}
