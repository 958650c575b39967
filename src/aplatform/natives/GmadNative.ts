import { HostClass } from '#cfw/bridge/HostClass';

const host = new HostClass('GMAdManagerHolder');

/** The phone's agent for rewarded videos, which knows placements by their number only. */
export class GmadNative {
  static initRewardVideo(userId: string): void {
    host.tell('initRewardAdVideos', userId);
  }

  /** The answer comes through `sdk_onRewardAdClosed`. */
  static showRewardAd(index: number): void {
    host.tell('showRewardedVideo', index);
  }

  static isRewardAdLoad(index: number): boolean {
    return host.isYes('isRewardAdLoad', index);
  }
}
