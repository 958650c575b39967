import { CusNative } from '#cfw/CusNative';
import { Logger } from '#cfw/Logger';
import { clock, services } from '#engine';
import type { Properties } from './TrackEventInfo';

/** What happened, or what is to be changed about the player. */
export interface Report {
  type:
    | 'event'
    | 'event_update'
    | 'event_overwrite'
    | 'event_first'
    | 'user_set'
    | 'user_set_once'
    | 'user_add'
    | 'user_unset'
    | 'user_delete';
  eventName?: string;
  eventId?: string;
  firstCheckId?: string;
  properties?: Properties;
}

/** Reports that fit one request, and that are kept while the receiver can't be reached. */
const mostAtOnce = 50;
const mostKept = 500;

/** Sends reports to a receiver of our own, in their order. Without a receiver it is off. */
export class AnalyticsClient {
  /** Who is playing: the device, unless told otherwise, and the player's account. */
  distinctId = CusNative.deviceAlias;
  accountId = '';
  /** Go with every event. */
  superProperties: Properties = {};
  isPaused = false;

  private waiting: object[] = [];
  private started = false;
  private sending = false;
  /** When the events began whose next report tells how long they took. */
  private begins = new Map<string, number>();

  constructor(private readonly settings: { appId: string; receiver: string }) {}

  get isOn(): boolean {
    return this.settings.receiver !== '' && !this.isPaused;
  }

  /** What was reported before waits for this. */
  start(): void {
    this.started = true;
    this.send();
  }

  time(eventName: string): void {
    this.begins.set(eventName, clock.now());
  }

  report(report: Report): void {
    if (!this.isOn) return;
    const { distinctId, accountId } = this;
    this.waiting.push({ time: clock.now(), distinctId, accountId, ...this.completed(report) });
    this.send();
  }

  private completed(report: Report): Report {
    const { eventName, properties } = report;
    if (!eventName) return report;
    const begin = this.begins.get(eventName);
    this.begins.delete(eventName);
    const duration = begin === undefined ? {} : { duration: (clock.now() - begin) / 1000 };
    return { ...report, properties: { ...this.superProperties, ...duration, ...properties } };
  }

  private send(): void {
    if (!this.started || this.sending || this.waiting.length === 0) return;
    this.sending = true;
    const reports = this.waiting.splice(0, mostAtOnce);
    const { appId, receiver } = this.settings;
    const body = JSON.stringify({ appId, reports });
    services.http.send({ url: receiver, method: 'POST', body }, (answer) => {
      this.sending = false;
      if ('status' in answer && answer.status < 400) {
        Logger.d('数数sdk 上报完成', reports.length);
        this.send();
        return;
      }
      // The next report tries again.
      this.waiting = [...reports, ...this.waiting].slice(-mostKept);
    });
  }
}
