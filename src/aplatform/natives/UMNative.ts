/*
 * Forwards an analytics event to the host as one packed record; nothing comes back to the caller.
 */
import { HostClass } from '#cfw/bridge/HostClass';
import { packRecord } from '#cfw/bridge/records';
import type { EventRecord } from '#platform/analytics/TrackEventInfo';

const host = new HostClass('UMManager');

/** The phone's UM analytics. */
export class UMNative {
  static trackEvents(event: EventRecord): void {
    host.tell('trackEvents', packRecord(event));
  }
}
