/*
 * Passes purchases and events to the host class as packed records, with no answer to the caller.
 * Purchases use the same host method as AdJustNative; events have their own.
 */
import { HostClass } from '#cfw/bridge/HostClass';
import { packRecord } from '#cfw/bridge/records';
import type { EventRecord } from '#platform/analytics/TrackEventInfo';
import type { RevenueRecord } from './RevenueRecord';

const host = new HostClass('GooglePlayManager');

/** The phone's AppsFlyer attribution. */
export class FlyerLibNative {
  static trackOrderRevenue(revenue: RevenueRecord): void {
    host.tell('trackOrderRevenue', packRecord(revenue));
  }

  static trackEvents(event: EventRecord): void {
    host.tell('flyerTrackEvents', packRecord(event));
  }
}
