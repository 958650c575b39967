import type { Component } from '#engine';
import { BaseComponent } from './BaseComponent';

interface ViewHandler {
  ui: Component;
  event: (data: any) => void;
}

/**
 * The base of managers and models, which are made with `new` and sit on no node. They tell views of their changes
 * under event ids; a view that is hidden or gone when something is told loses its registration.
 *
 * The constructor calls `bindDefaultEvents`, also an overridden one. That runs before the subclass's own initialisers:
 * switches set there are declared in this base, and fields that such an override sets must have no initialiser.
 */
export class BaseNoOnLoadMgr extends BaseComponent {
  protected m_uievent = new Map<unknown, Map<string, ViewHandler>>();

  constructor() {
    super();
    this.bindDefaultEvents();
  }

  protected override bindDefaultEvents(): void {
    super.bindDefaultEvents();
    if (this.enableSFrame || this.enableSUpdate) this.startCustomUpdate();
  }

  /** Registers a view's handler; a second one of the same view takes the place of the first. */
  addEvent(id: unknown, handler: ((data: any) => void) | undefined, ui: Component | undefined): void {
    if (!handler || !ui?.isValid) return;
    const views = this.m_uievent.get(id) ?? new Map<string, ViewHandler>();
    views.set(ui.uuid, { ui, event: handler });
    this.m_uievent.set(id, views);
  }

  emitEvent(id: unknown, data?: unknown): void {
    const views = this.m_uievent.get(id);
    if (!views) return;
    for (const [uuid, { ui, event }] of [...views]) {
      if (ui.isValid && ui.node?.active) event.call(ui, data);
      else views.delete(uuid);
    }
  }

  /** Tells one case of an event: the code is written into the data record itself. */
  emit(id: unknown, code: unknown, data: Record<string, unknown> = {}): void {
    data.code = code;
    this.emitEvent(id, data);
  }

  clearEventByCode(id: unknown): void {
    this.m_uievent.delete(id);
  }

  protected override clearEvents(): void {
    this.m_uievent.clear();
  }
}
