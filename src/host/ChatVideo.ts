/*
 * Translates between the shared VideoPlayer, which reports to an object given with each show, and
 * a placement to which listeners are added beforehand. Both load and show can end in the same
 * error event, so a listener can't tell from it which of them failed.
 */
import { RewardVideoPlayResult } from '#cfw/bridge/RewardVideoPlayResult';
import type { VideoAd, VideoEnd } from '#cfw/bridge/wechat';
import { clock } from '#engine/core/clock';
import { Emitter } from '#engine/core/emitter';
import type { Switches } from './Switches';
import type { VideoPlayer } from './VideoPlayer';

/**
 * A close sent from here carries its outcome each time, though the listeners of onClose also allow
 * for none.
 */
interface Events {
  load: undefined;
  error: { errMsg: string };
  close: VideoEnd;
}

/** One placement for rewarded videos in the chat application: it loads a video, shows it, and tells how it was closed. */
export class ChatVideo implements VideoAd {
  private readonly events = new Emitter<Events>();

  constructor(
    private readonly videos: VideoPlayer,
    private readonly switches: Switches,
  ) {}

  load(): void {
    clock.later(this.switches.delay, () => {
      // Looked up after the delay, so the answer fits the moment in which it is given.
      if (this.videos.isReady) this.events.emit('load', undefined);
      else this.fail();
    });
  }

  show(): void {
    this.videos.show({
      progress() {},
      closed: (result, transId) => {
        // NotReady is told as an error, and no close follows it. Of the other results only Success
        // counts as ended: a video closed without a proof gives Unknow, and so a close with
        // isEnded false.
        if (result === RewardVideoPlayResult.NotReady) this.fail();
        else this.events.emit('close', { isEnded: result === RewardVideoPlayResult.Success, transId });
      },
    });
  }

  private fail(): void {
    this.events.emit('error', { errMsg: 'no video' });
  }

  onLoad(listener: () => void): void {
    this.events.on('load', listener);
  }
  onError(listener: (error: unknown) => void): void {
    this.events.on('error', listener);
  }
  onClose(listener: (how?: VideoEnd) => void): void {
    this.events.on('close', listener);
  }
  offLoad(listener: () => void): void {
    this.events.off('load', listener);
  }
  offError(listener: (error: unknown) => void): void {
    this.events.off('error', listener);
  }
  offClose(listener: (how?: VideoEnd) => void): void {
    this.events.off('close', listener);
  }
}
