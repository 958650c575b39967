import { BaseNoOnLoadMgr } from '#cfw/BaseNoOnLoadMgr';
import { CusNative } from '#cfw/CusNative';
import { Functions } from '#cfw/Functions';
import { Logger } from '#cfw/Logger';
import { clock } from '#engine';
import { GlobalMgr } from './GlobalMgr';
import type { ChannelSettings } from './records';
import { runningPlatform } from './runningPlatform';

const usual: ChannelSettings = { channel_tarko: { syncBeginTime: 300, syncEndTime: 600, sourceType: 0 } };

/** Settings of the channel that may change while the game runs: it looks at them again and again. */
export class ChannelSetInfo extends BaseNoOnLoadMgr {
  _isInit = false;
  _info = usual;
  /** Milliseconds. */
  _nextReuqestTime = 0;

  /** The next look comes after so many seconds at least, and before `syncEndTime`. */
  get syncBeginTime(): number {
    return this.times.syncBeginTime;
  }

  get syncEndTime(): number {
    return this.times.syncEndTime;
  }

  private get times(): ChannelSettings['channel_tarko'] {
    return (CusNative.isTarko() ? this._info : usual).channel_tarko;
  }

  request(): void {
    this._isInit = true;
    const pause = Functions.randRange(this.syncBeginTime, this.syncEndTime);
    this._nextReuqestTime = clock.steady() + pause * 1000;
    this.cmtHttpMgr.get(GlobalMgr.versionInfo.http_channelset_file ?? '', (success, answer) => {
      if (success && answer) this.take(answer);
    });
  }

  private take(answer: Partial<ChannelSettings>): void {
    this._info = { channel_tarko: { ...usual.channel_tarko, ...answer.channel_tarko } };
    if (!CusNative.isTarko()) return;
    Logger.d('ChannelSetInfo', JSON.stringify(answer));
    runningPlatform()?.setAdSourceType(this._info.channel_tarko.sourceType);
  }

  /** The main scene's, once a second. */
  c_scheduleUpdate(): void {
    if (this._isInit && clock.steady() >= this._nextReuqestTime) this.request();
  }
}
