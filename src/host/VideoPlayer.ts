import { RewardVideoPlayResult } from '#cfw/bridge/RewardVideoPlayResult';
import type { PhoneScreen } from './PhoneScreen';
import { answerVideo, Video, type VideoProof } from './Video';

/** Shows the rewarded videos, one at a time. */
export class VideoPlayer {
  /** Testers may take the videos away. */
  hasVideos = true;
  private isPlaying = false;

  constructor(
    private readonly screen: PhoneScreen,
    private readonly prove: VideoProof,
  ) {}

  get isReady(): boolean {
    return this.hasVideos && !this.isPlaying;
  }

  show(scene: string): void {
    if (!this.isReady) {
      answerVideo(scene, RewardVideoPlayResult.NotReady);
      return;
    }
    this.isPlaying = true;
    const video = new Video(scene, this.prove, () => {
      this.isPlaying = false;
      this.screen.hideVideo();
    });
    this.screen.showVideo(video);
  }
}
