/*
 * Hands a purchase to the host as one packed record; off the phone the call does nothing.
 */
import { HostClass } from '#cfw/bridge/HostClass';
import { packRecord } from '#cfw/bridge/records';
import type { RevenueRecord } from './RevenueRecord';

const host = new HostClass('GooglePlayManager');

/** The phone's Adjust attribution. */
export class AdJustNative {
  static trackOrderRevenue(revenue: RevenueRecord): void {
    host.tell('trackOrderRevenue', packRecord(revenue));
  }
}
