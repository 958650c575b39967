import { Logger } from '#cfw/Logger';

export type Properties = Record<string, unknown>;

/** An event and its parameters: the i-th value belongs to the i-th key. */
export interface EventRecord {
  eventName: string;
  /** Tells apart events that are reported again with other values. */
  eventId?: string;
  eventKeys?: readonly string[];
  eventValues?: readonly unknown[];
}

/** An event that counts once for each `firstCheckId`. */
export interface FirstEventRecord {
  eventName: string;
  firstCheckId: string;
  /** Milliseconds. */
  time: string;
}

/** The analytics of a channel. This base is that of a channel without any: it takes every call and reports nothing. */
export class TrackEventInfo {
  init(): void {
    unsupported('init');
  }

  testevent(): void {
    unsupported('testevent');
  }

  identify(_id: string): void {
    unsupported('identify');
  }

  /** From now on events belong to this player. */
  login(_roleId: string | number): void {
    unsupported('login');
  }

  logout(): void {
    unsupported('logout');
  }

  /** Properties that go with every later event. */
  setSuperProperties(_properties?: Properties): void {
    unsupported('setSuperProperties');
  }

  unsetSuperProperty(_key: string): void {
    unsupported('unsetSuperProperty');
  }

  clearSuperProperties(): void {
    unsupported('clearSuperProperties');
  }

  userSet(_properties: Properties): void {
    unsupported('userSet');
  }

  userSetOnce(_properties: Properties): void {
    unsupported('userSetOnce');
  }

  userAdd(_properties: Record<string, number>): void {
    unsupported('userAdd');
  }

  userUnset(_key?: string): void {
    unsupported('userUnset');
  }

  userUnsets(_keys: readonly string[]): void {
    unsupported('userUnsets');
  }

  userDel(): void {
    unsupported('userDel');
  }

  /** The event's next report tells how long it took from now. */
  startTimeEvent(_eventName: string): void {
    unsupported('startTimeEvent');
  }

  customTrackEvent(_event: EventRecord): void {
    unsupported('customTrackEvent');
  }

  /** An event whose later reports change the values that they bring. */
  customTrackUpdate(_event: EventRecord): void {
    unsupported('customTrackUpdate');
  }

  /** An event whose later reports take its place. */
  customTrackWrite(_event: EventRecord): void {
    unsupported('customTrackWrite');
  }

  trackEvent(): void {
    Logger.d('该接口即将废弃', 'trackEvent');
  }

  trackEvents(): void {
    Logger.d('该接口即将废弃', 'trackEvents');
  }

  trackFirstEvent(_event: FirstEventRecord): void {
    unsupported('trackFirstEvent');
  }
}

function unsupported(operation: string): void {
  Logger.d('不支持该接口', operation);
}

/** The phone's analytics services want at least one parameter. */
export const withParameters = (event: EventRecord): EventRecord =>
  event.eventKeys ? event : { ...event, eventKeys: ['default'], eventValues: ['default'] };
