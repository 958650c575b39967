/*
 * Turns analytics calls into typed reports for a client that it owns, which queues them and posts
 * them in order. The ids and super properties live in that client and are copied into a report
 * when it is made, so a change reaches later reports only. Reports may be made before `init`, but
 * they wait until it starts the client. While the client is off, reports are dropped, not kept.
 */
import type { EventName } from '#cfw/CenterEvents';
import { Define } from '#cfw/Define';
import { EventCenter } from '#cfw/EventCenter';
import { LocalMgr } from '#cfw/LocalMgr';
import { Logger } from '#cfw/Logger';
import { services } from '#engine';
import { outsideServices } from '#platform/outsideServices';
import { AnalyticsClient, type Report } from './AnalyticsClient';
import { type EventRecord, type FirstEventRecord, type Properties, TrackEventInfo } from './TrackEventInfo';

const { EVENTS } = Define;

/** Analytics by a client inside the game. */
export class ThinkingAnalytics extends TrackEventInfo {
  private readonly client = new AnalyticsClient(outsideServices.analytics);

  override init(): void {
    // Comes before `start` so that the first reports leave together: on a first start app_install
    // and app_view share one request, where after it app_install would go alone.
    if (this.client.isOn) this.reportByItself();
    this.client.start();
  }

  /** What happens to the application is reported without anybody's call. */
  private reportByItself(): void {
    const report = (eventName: string, properties: Properties = {}): void =>
      this.client.report({ type: 'event', eventName, properties });
    const on = (event: EventName, callback: () => void): void =>
      EventCenter.instance.on(event, 'ThinkingAnalytics', callback);
    on(EVENTS.ENTER_FOREGROUND, () => report('app_show', { appShowKey: 'appShowValue' }));
    on(EVENTS.ENTER_BACKGROUND, () => report('app_hide', { appHideKey: 'appHideValue' }));
    on(EVENTS.BUTTON_CLICK, () => report('app_click'));
    services.device.onError((file, line, error) => report('app_crash', { file, line, error }));
    // The install is reported before the view, and the client keeps that order.
    if (LocalMgr.instance.isFirstStartUp()) report('app_install');
    report('app_view');
  }

  override testevent(): void {
    this.client.report({ type: 'event', eventName: 'test_event' });
  }

  override identify(id: string): void {
    this.client.distinctId = id;
  }

  override login(roleId: string | number): void {
    this.client.accountId = String(roleId);
  }

  override logout(): void {
    this.client.accountId = '';
  }

  override setSuperProperties(properties: Properties = {}): void {
    // Merges by key: after { a: 1, b: 2 }, setting { b: 3 } leaves { a: 1, b: 3 }. An event's own
    // property wins over a super property of the same name. User reports carry no event name and
    // so get none of these.
    Object.assign(this.client.superProperties, properties);
  }

  override unsetSuperProperty(key: string): void {
    delete this.client.superProperties[key];
  }

  override clearSuperProperties(): void {
    this.client.superProperties = {};
  }

  override userSet(properties: Properties): void {
    this.client.report({ type: 'user_set', properties });
  }

  override userSetOnce(properties: Properties): void {
    this.client.report({ type: 'user_set_once', properties });
  }

  override userAdd(properties: Record<string, number>): void {
    this.client.report({ type: 'user_add', properties });
  }

  override userUnset(key?: string): void {
    // The key itself names what to unset. Without one nothing is reported, so `userUnsets` passes
    // over empty keys as well.
    if (key) this.client.report({ type: 'user_unset', properties: { [key]: 0 } });
  }

  override userUnsets(keys: readonly string[]): void {
    for (const key of keys) this.userUnset(key);
  }

  override userDel(): void {
    this.client.report({ type: 'user_delete' });
  }

  override startTimeEvent(eventName: string): void {
    // The next report with this event name carries the duration in seconds and uses up the begin:
    // 2500 ms later it is 2.5. A second call before that starts the time anew.
    this.client.time(eventName);
  }

  override customTrackEvent(event: EventRecord): void {
    const properties = propertiesOf(event);
    Logger.d('数数sdk customTrackEvent 上报', event.eventName, properties);
    this.client.report({ type: 'event', eventName: event.eventName, properties });
  }

  override customTrackUpdate(event: EventRecord): void {
    this.reportAgain('event_update', event);
  }

  override customTrackWrite(event: EventRecord): void {
    this.reportAgain('event_overwrite', event);
  }

  private reportAgain(type: Report['type'], event: EventRecord): void {
    const { eventName, eventId = '' } = event;
    // These reports have an event name, so they too get the super properties and use up a begin
    // set by `startTimeEvent`.
    this.client.report({ type, eventName, eventId, properties: propertiesOf(event) });
  }

  override trackFirstEvent({ eventName, firstCheckId, time }: FirstEventRecord): void {
    this.client.report({ type: 'event_first', eventName, firstCheckId, properties: { time } });
  }

  /** Reports nothing from now on. */
  setPauseStatus(): void {
    // Stops new reports from being queued. Those that wait already can still go out when a running
    // request succeeds.
    this.client.isPaused = true;
  }
}

/**
 * Pairs keys and values by position: ["a", "b"] with [1, 2] gives { a: 1, b: 2 }. The values set
 * the length, so surplus keys are dropped, and each value needs its key. An event without either
 * list gives an empty record.
 */
const propertiesOf = ({ eventKeys = [], eventValues = [] }: EventRecord): Properties =>
  Object.fromEntries(eventValues.map((value, index) => [eventKeys[index], value]));
