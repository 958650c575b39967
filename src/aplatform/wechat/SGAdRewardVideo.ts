/*
 * Wraps one platform video and turns its load, error and close hooks into answers through
 * AdDispatchCtr. A request shows a loaded video at once; otherwise it sets a flag and loads, and
 * the load hook shows the video. `create` must come first, since showing does nothing without the
 * platform's object.
 */
import { RewardVideoPlayResult } from '#cfw/bridge/RewardVideoPlayResult';
import { type VideoAd, type VideoEnd, wechat } from '#cfw/bridge/wechat';
import { Define } from '#cfw/Define';
import { EventCenter } from '#cfw/EventCenter';
import { Logger } from '#cfw/Logger';
import { AdType } from '#platform/PlatformUtil';
import { AdDispatchCtr } from './AdDispatchCtr';

/** The rewarded video of one placement. */
export class SGAdRewardVideo {
  readonly adType = AdType.RewardVideo;
  m_objAd: VideoAd | undefined;
  /** A video has come. It stays so: the platform brings the next ones by itself. */
  loaded = false;
  /** It is to be shown as soon as it has come. */
  showflag = false;

  constructor(
    readonly index: number,
    readonly unit: string,
  ) {}

  create(): void {
    Logger.d('视频广告(创建): ', this.index, this.unit);
    this.m_objAd = wechat()?.createRewardedVideoAd({ adUnitId: this.unit, multiton: true });
    this.bind();
  }

  bind(): void {
    this.m_objAd?.onLoad?.(this.onLoad);
    this.m_objAd?.onError?.(this.onError);
    this.m_objAd?.onClose?.(this.onClose);
  }

  show(): void {
    this.setActive(true);
  }

  setActive(on: boolean): void {
    if (!this.m_objAd) return;
    // True only while a wanted video is missing. When it arrives, `onLoad` calls `show` again,
    // which clears the flag and takes the loaded branch.
    this.showflag = on && !this.loaded;
    if (!on) this.m_objAd.hide?.();
    else if (this.loaded) {
      // Set before showing, so that an error on the way counts as awaited and a return to the
      // foreground doesn't answer early.
      AdDispatchCtr.instance.playing = this;
      this.m_objAd.show();
    } else this.load();
  }

  load(): void {
    if (!this.loaded) this.m_objAd?.load();
  }

  destroy(): void {
    this.m_objAd?.hide?.();
    this.m_objAd?.offLoad?.(this.onLoad);
    this.m_objAd?.offError?.(this.onError);
    this.m_objAd?.offClose?.(this.onClose);
    this.m_objAd = undefined;
  }

  /**
   * The hooks are arrow fields, so `destroy` can remove the very functions that `bind` added.
   */
  private onLoad = (): void => {
    this.loaded = true;
    if (this.showflag) this.show();
  };

  private onError = (): void => {
    // Read before the flag is cleared. A failure that nobody waits for is only announced as an
    // event.
    const isAwaited = this.showflag || AdDispatchCtr.instance.playing === this;
    this.showflag = false;
    this.loaded = false;
    const { adType, index } = this;
    const news = { adType, adIndex: index, ret: false, noAdVertiSouce: true, error: true };
    EventCenter.instance.emit(Define.EVENTS.AFRAMEWORK_ADCHANGE, news);
    if (isAwaited) AdDispatchCtr.instance.dispachAdRewardCallback(RewardVideoPlayResult.NotReady);
  };

  private onClose = (how?: VideoEnd): void => {
    this.showflag = false;
    // No argument at all counts as watched to the end; an argument without `isEnded` true counts
    // as cancelled.
    const isEnded = !how || how.isEnded === true;
    AdDispatchCtr.instance.dispachAdRewardCallback(
      isEnded ? RewardVideoPlayResult.Success : RewardVideoPlayResult.Cancle,
      how?.transId ? { transId: how.transId } : undefined,
    );
  };
}
