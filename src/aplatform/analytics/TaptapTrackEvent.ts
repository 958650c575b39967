/*
 * Forwards the game's analytics calls to TapTap through TaptapNative and keeps no state of its
 * own. Properties of the player are stored on the device's record.
 */
import { TaptapNative } from '#platform/natives/TaptapNative';
import { type EventRecord, type Properties, TrackEventInfo, withParameters } from './TrackEventInfo';

/** TapTap analytics in the phone. */
export class TaptapTrackEvent extends TrackEventInfo {
  override login(roleId: string | number): void {
    TaptapNative.registerDynamicProperties({ role_id: roleId });
    TaptapNative.deviceUpdate({ role_id: roleId });
  }

  override setSuperProperties(properties: Properties = {}): void {
    TaptapNative.registerDynamicProperties(properties);
  }

  override userSet(properties: Properties): void {
    TaptapNative.deviceUpdate(properties);
  }

  override userSetOnce(properties: Properties): void {
    // Goes to another call than `userSet` does, so the two can't be merged.
    TaptapNative.deviceInitialize(properties);
  }

  override customTrackEvent(event: EventRecord): void {
    TaptapNative.trackEvents(withParameters(event));
  }
}
