/*
 * Lets one rewarded video run at a time and passes what happens to it on to whoever asked. The
 * busy mark is set before the delay and cleared as the video closes, so a request in between is
 * answered with NotReady at once.
 */
import { RewardVideoPlayResult } from '#cfw/bridge/RewardVideoPlayResult';
import { clock } from '#engine/core/clock';
import type { PhoneScreen } from './PhoneScreen';
import type { Switches } from './Switches';
import { Video, type VideoListener, type VideoProof } from './Video';

/** Shows the rewarded videos, one at a time. */
export class VideoPlayer {
  private isPlaying = false;

  constructor(
    private readonly screen: PhoneScreen,
    private readonly switches: Switches,
    private readonly prove: VideoProof,
  ) {}

  get isReady(): boolean {
    return this.switches.hasVideos && !this.isPlaying;
  }

  show(listener: VideoListener): void {
    if (!this.isReady) {
      listener.closed(RewardVideoPlayResult.NotReady);
      return;
    }
    this.isPlaying = true;
    const video = new Video(this.prove, {
      progress: (what) => listener.progress(what),
      closed: (result, transId) => {
        // Cleared before the listener hears of it, so that it can ask for the next video straight
        // away.
        this.isPlaying = false;
        this.screen.hideVideo();
        listener.closed(result, transId);
      },
    });
    clock.later(this.switches.delay, () => this.screen.showVideo(video));
  }
}
