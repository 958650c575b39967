import { guarded } from '#engine';
import type { DataOf, EventName, Told } from './CenterEvents';
import { Logger } from './Logger';

export type EventHandler = (data?: any, addtion?: any) => void;

interface Subscription {
  handle: EventHandler;
  /** What the subscriber wants to get back with every call. */
  addtion?: unknown;
}

/** So many handlers of one event are most likely forgotten ones. */
const mostHandlers = 10;

/** Named events between scripts that don't know each other. An owner has one handler per event. */
export class EventDispatcher {
  /** Event to owner to subscription; owners are called in the order in which they first subscribed. */
  readonly m_handlers = new Map<EventName, Map<string, Subscription>>();

  private warned = new Set<string>();

  on<Name extends EventName>(
    name: Name,
    ownerId: string,
    handle: (data: DataOf<Name>, addtion?: any) => void,
    addtion?: unknown,
  ): void {
    let owners = this.m_handlers.get(name);
    if (!owners) {
      owners = new Map();
      this.m_handlers.set(name, owners);
    }
    owners.set(ownerId, { handle, addtion });
  }

  off(name: EventName, ownerId: string): void {
    const owners = this.m_handlers.get(name);
    if (owners?.delete(ownerId) && owners.size === 0) this.m_handlers.delete(name);
  }

  rmOff(name: EventName): void {
    // A running emission holds the record: cleared, it calls nobody any more.
    this.m_handlers.get(name)?.clear();
    this.m_handlers.delete(name);
  }

  /** The owner hears nothing any more. */
  leave(ownerId: string): void {
    for (const name of [...this.m_handlers.keys()]) this.off(name, ownerId);
  }

  clearAll(): void {
    for (const name of [...this.m_handlers.keys()]) this.rmOff(name);
  }

  /**
   * Who subscribes during the call isn't called in it; who is removed before the own turn neither. A fault in one handler
   * is told at the end of the frame, when the others have heard the event.
   */
  emit<Name extends EventName>(name: Name, ...[data]: Told<DataOf<Name>>): void {
    const owners = this.m_handlers.get(name);
    if (!owners) return;
    let called = 0;
    for (const ownerId of [...owners.keys()]) {
      const subscription = owners.get(ownerId);
      if (typeof subscription?.handle !== 'function') continue;
      called++;
      guarded(() => subscription.handle(data, subscription.addtion));
    }
    if (called > mostHandlers && !this.warned.has(name)) {
      this.warned.add(name);
      Logger.w(`监听警告EventCenter id=[${name}]绑定时间数超出预警值10,当前监听数: ${called}`);
    }
  }
}

/** The one dispatcher that everybody shares. */
export class EventCenter extends EventDispatcher {
  static _ins: EventCenter | undefined;

  static get instance(): EventCenter {
    EventCenter._ins ??= new EventCenter();
    return EventCenter._ins;
  }
}
