interface Listener<T> {
  handler: (event: T) => void;
  owner: unknown;
}

/** Listeners by event type. What is added during a call isn't called in it; what is removed before its turn neither. */
export class Emitter<Events extends object> {
  private listeners = new Map<keyof Events, Listener<any>[]>();

  on<K extends keyof Events>(type: K, handler: (event: Events[K]) => void, owner?: unknown): void {
    const listeners = this.listeners.get(type) ?? [];
    if (listeners.some((listener) => listener.handler === handler && listener.owner === owner)) return;
    this.listeners.set(type, [...listeners, { handler, owner }]);
  }

  /** Without a handler, everything that the owner listens to under the type; without an owner either, all. */
  off<K extends keyof Events>(type: K, handler?: (event: Events[K]) => void, owner?: unknown): void {
    const kept = (this.listeners.get(type) ?? []).filter(
      (listener) =>
        (handler !== undefined && listener.handler !== handler) ||
        (owner !== undefined && listener.owner !== owner),
    );
    if (kept.length > 0) this.listeners.set(type, kept);
    else this.listeners.delete(type);
  }

  offOwner(owner: unknown): void {
    for (const type of [...this.listeners.keys()]) this.off(type, undefined, owner);
  }

  hears(type: keyof Events): boolean {
    return this.listeners.has(type);
  }

  emit<K extends keyof Events>(type: K, event: Events[K]): void {
    const listeners = this.listeners.get(type);
    if (!listeners) return;
    for (const listener of listeners) {
      if (this.listeners.get(type)?.includes(listener)) listener.handler.call(listener.owner, event);
    }
  }
}
