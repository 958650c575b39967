/*
 * Keeps one video for each placement, indexed by its position in the list, and lets all of them
 * share a single pending request. A request is registered with AdDispatchCtr, then the video is
 * started, and its hooks bring the answer. Before the list is filled, a request is answered with
 * NotReady at once.
 */
import { BaseNoOnLoadMgr } from '#cfw/BaseNoOnLoadMgr';
import { RewardVideoPlayResult } from '#cfw/bridge/RewardVideoPlayResult';
import type { RewardVideoDone } from '#platform/PlatformInfo';
import { AdDispatchCtr } from './AdDispatchCtr';
import { SGAdRewardVideo } from './SGAdRewardVideo';

/** The rewarded videos by placement. */
export class SGAdRewardVideos extends BaseNoOnLoadMgr {
  static _ins: SGAdRewardVideos | undefined;

  static get instance(): SGAdRewardVideos {
    SGAdRewardVideos._ins ??= new SGAdRewardVideos();
    return SGAdRewardVideos._ins;
  }

  m_videos: SGAdRewardVideo[] = [];

  initRewardVideos(units: readonly { unit: string }[]): void {
    this.m_videos = units.map(({ unit }, index) => new SGAdRewardVideo(index, unit));
    for (const video of this.m_videos) video.create();
  }

  setRewardVideo(index: number, done: RewardVideoDone): void {
    const video = this.m_videos[index];
    if (!video) {
      done(RewardVideoPlayResult.NotReady);
      return;
    }
    const forget = (): void => {
      for (const waiting of this.m_videos) waiting.showflag = false;
    };
    // An earlier request may still be loading; its video must not come up in place of this one.
    forget();
    const dispatcher = AdDispatchCtr.instance;
    // Clearing again with the answer keeps a late video off the screen, for example after a return
    // to the foreground has already answered NotReady.
    dispatcher.expect((...answer) => {
      forget();
      done(...answer);
    });
    // One that is on its way to the screen pays whoever asked last.
    if (!dispatcher.playing) video.show();
  }

  isRewardLoaded(index: number): boolean {
    return this.m_videos[index]?.loaded ?? false;
  }
}
