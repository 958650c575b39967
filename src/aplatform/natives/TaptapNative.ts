import { HostClass } from '#cfw/bridge/HostClass';
import { packRecord } from '#cfw/bridge/records';
import type { EventRecord, Properties } from '#platform/analytics/TrackEventInfo';

const host = new HostClass('TapTapManager');

/** The phone's TapTap services. Names of the game's own carry a "#" there. */
export class TaptapNative {
  /** The answer comes through the channel's user-info callback. */
  static signIn(): void {
    host.tell('signIn');
  }

  /** When somebody is signed in, the user-info callback follows. */
  static checkLogin(): boolean {
    return host.isYes('checkLogin');
  }

  static trackEvents(event: EventRecord): void {
    host.tell('trackEvents', packRecord({ ...event, eventName: `#${event.eventName}` }));
  }

  static deviceInitialize(properties: Properties): void {
    host.tell('deviceInitialize', packRecord(properties));
  }

  static deviceUpdate(properties: Properties): void {
    host.tell('deviceUpdate', packRecord(properties));
  }

  static registerDynamicProperties(properties: Properties): void {
    const marked = Object.entries(properties).map(([key, value]) => [`#${key}`, value]);
    host.tell('registerDynamicProperties', packRecord(Object.fromEntries(marked)));
  }

  static updateGame(): void {
    host.tell('updateGame');
  }
}
