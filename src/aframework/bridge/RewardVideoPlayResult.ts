/** How a rewarded video went. Only `Success` pays. */
export enum RewardVideoPlayResult {
  Unknow = 0,
  NotReady = 1,
  Reading = 2,
  Success = 3,
  Cancle = 4,
}
