/*
 * Forwards the game's analytics calls to Firebase through GoogleNative and keeps no state of its
 * own. What describes the player goes to user properties, while events are first put into
 * parameter form by `withParameters`.
 */
import { GoogleNative } from '#platform/natives/GoogleNative';
import { type EventRecord, type Properties, TrackEventInfo, withParameters } from './TrackEventInfo';

/** Firebase Analytics in the phone. */
export class FirebaseTrackEvent extends TrackEventInfo {
  override login(roleId: string | number): void {
    GoogleNative.firebaseSetUserID(String(roleId));
    GoogleNative.firebaseSetUserProperty({ role_id: roleId });
    // Default parameters go with later events, whereas the user property describes the player, so
    // the role is set in both.
    GoogleNative.firebaseDefaultEventParameters({ role_id: roleId });
  }

  override setSuperProperties(properties: Properties = {}): void {
    GoogleNative.firebaseSetUserProperty(properties);
  }

  override userSet(properties: Properties): void {
    GoogleNative.firebaseSetUserProperty(properties);
  }

  override userSetOnce(properties: Properties): void {
    GoogleNative.firebaseSetUserProperty(properties);
  }

  override customTrackEvent(event: EventRecord): void {
    GoogleNative.firebaseTrackEvents(withParameters(event));
  }
}
