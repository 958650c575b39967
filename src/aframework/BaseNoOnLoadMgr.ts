import { type Component, guarded } from '#engine';
import { BaseComponent } from './BaseComponent';
import type { CaseOf, CodeOf, ModelDataOf, ModelEventId, Told, ToldCase } from './CenterEvents';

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
  addEvent<Id extends ModelEventId>(
    id: Id,
    handler: ((data: ModelDataOf<Id>) => void) | undefined,
    ui: Component | undefined,
  ): void {
    if (!handler || !ui?.isValid) return;
    const views = this.m_uievent.get(id) ?? new Map<string, ViewHandler>();
    views.set(ui.uuid, { ui, event: handler });
    this.m_uievent.set(id, views);
  }

  removeEvent(id: ModelEventId, ui: Component): void {
    this.m_uievent.get(id)?.delete(ui.uuid);
  }

  /** A fault in one view is told at the end of the frame, when the others have heard it. */
  emitEvent<Id extends ModelEventId>(id: Id, ...[data]: Told<ModelDataOf<Id>>): void {
    this.deliver(id, data);
  }

  /** Tells one case of an event: the code is written into the data record itself. */
  emit<Id extends ModelEventId, Code extends CodeOf<ModelDataOf<Id>>>(
    id: Id,
    code: Code,
    ...[data]: ToldCase<CaseOf<ModelDataOf<Id>, Code>>
  ): void {
    this.deliver(id, Object.assign(data ?? {}, { code }));
  }

  private deliver(id: ModelEventId, data: unknown): void {
    const views = this.m_uievent.get(id);
    if (!views) return;
    for (const [uuid, { ui, event }] of [...views]) {
      if (ui.isValid && ui.node?.active) guarded(() => event.call(ui, data));
      else views.delete(uuid);
    }
  }

  clearEventByCode(id: ModelEventId): void {
    this.m_uievent.delete(id);
  }

  protected override clearEvents(): void {
    this.m_uievent.clear();
  }
}
