import { HostClass } from '#cfw/bridge/HostClass';
import { packRecord } from '#cfw/bridge/records';
import type { EventRecord } from '#platform/analytics/TrackEventInfo';

const host = new HostClass('GDTActionManager');

/** The phone's GDT services: rewarded videos that are chosen by how far the player has come. */
export class QembNative {
  static trackEvent(event: EventRecord): void {
    host.tell('trackEvent', packRecord(event));
  }

  /** The answer comes through `sdk_onRewardAdClosed`. */
  static showRewardAd(scene: string, stars = 0): void {
    host.tell('showRewardedVideo', packRecord({ stars, scene }));
  }

  static isRewardAdLoad(index: number): boolean {
    return host.isYes('isRewardAdLoad', index);
  }
}
