import { Logger } from '#cfw/Logger';
import { UMNative } from '#platform/natives/UMNative';
import { type EventRecord, TrackEventInfo, withParameters } from './TrackEventInfo';

/** UM analytics in the phone, which takes events only. */
export class UMTrackEvent extends TrackEventInfo {
  override customTrackEvent(event: EventRecord): void {
    const complete = withParameters(event);
    Logger.d('umsdk customTrackEvent 上报', complete);
    UMNative.trackEvents(complete);
  }
}
