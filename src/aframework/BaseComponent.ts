import { Component, prop } from '#engine';
import type { DataOf, EventName, ModelDataOf, ModelEventId, Told } from './CenterEvents';
import { Define } from './Define';
import { EventCenter } from './EventCenter';
import { HttpMgr } from './HttpMgr';
import { LocalData } from './LocalData';
import { LocalMgr } from './LocalMgr';

const { ENTER_BACKGROUND, ENTER_FOREGROUND } = Define.EVENTS;

/** A model with listeners of its own. */
interface Model {
  addEvent<Id extends ModelEventId>(id: Id, handler: (data: ModelDataOf<Id>) => void, ui: Component): void;
  removeEvent(id: ModelEventId, ui: Component): void;
}

/**
 * The base of every script: hooks for each second, each few frames and the way to the background and back, the shared
 * services, and a tear-down that takes along whatever the component holds.
 *
 * The services are getters, not fields, so that the tear-down of one owner leaves them to the others.
 */
export class BaseComponent extends Component {
  /** Calls `enterBackground` when the game leaves the foreground. */
  @prop enableBackGround = false;
  /** Calls `enterForeground` when the game has come back. */
  @prop enableForeGrond = false;
  /** Calls `scheduleUpdate` every `supdateValue` seconds. */
  @prop enableSUpdate = false;
  @prop supdateValue = 1;
  /** Calls `scheduleFrame` every `sframeValue` frames. */
  @prop enableSFrame = false;
  @prop sframeValue = 1;

  protected _supdatedt = 0;
  protected _sframedt = 0;
  protected _cmtHttpMgr: HttpMgr | null = null;
  protected _cmtLocal: LocalData | null = null;
  private torn = false;
  /** What ends when the component is disabled. */
  private endings: (() => void)[] | undefined;

  get cmtEvent(): EventCenter {
    return EventCenter.instance;
  }

  /** The component's own requests; they end with it. */
  get cmtHttpMgr(): HttpMgr {
    this._cmtHttpMgr ??= new HttpMgr();
    return this._cmtHttpMgr;
  }

  get cmtLocal(): LocalData {
    this._cmtLocal ??= new LocalData();
    return this._cmtLocal;
  }

  get cmtLocalMgr(): LocalMgr {
    return LocalMgr.instance;
  }

  /** Tears the component down with every component that its fields, or the records in them, hold. Acts once. */
  comdestroy(): boolean {
    if (!this.enabled || this.torn) return false;
    this.torn = true;
    this.onDestroy();
    for (const value of Object.values(this)) this.destroyWithin(value);
    this.__clearEvents(this.uuid);
    this.enabled = false;
    return true;
  }

  private destroyWithin(value: unknown): void {
    this.__destroyObject(value);
    if (value === null || typeof value !== 'object') return;
    const held = value instanceof Map ? value.values() : Object.values(value);
    for (const inner of held) this.__destroyObject(inner);
  }

  protected __destroyObject(value: unknown): void {
    if (value instanceof BaseComponent) value.comdestroy();
  }

  protected bindDefaultEvents(): void {
    if (this.enableBackGround) this.addCenterEvent(ENTER_BACKGROUND, this.enterBackground.bind(this));
    if (this.enableForeGrond) this.addCenterEvent(ENTER_FOREGROUND, this.enterForeground.bind(this));
  }

  protected clearEvents(): void {
    this.__clearEvents(this.uuid);
    this._cmtHttpMgr?.abortAll();
  }

  protected __clearEvents(ownerId: string): void {
    this.cmtEvent.off(ENTER_BACKGROUND, ownerId);
    this.cmtEvent.off(ENTER_FOREGROUND, ownerId);
  }

  override onEnable(): void {
    this.bindDefaultEvents();
  }

  override onDisable(): void {
    this.clearEvents();
    for (const end of this.endings?.splice(0) ?? []) end();
  }

  override onDestroy(): void {
    this.clearEvents();
    this.cmtEvent.leave(this.uuid);
    this.cancelAll();
  }

  /** Hears a named event until `offCenterEvent`; a second handler for the same name replaces the first. */
  addCenterEvent<Name extends EventName>(
    name: Name,
    handler: (data: DataOf<Name>, extra?: any) => void,
  ): void {
    this.cmtEvent.on(name, this.uuid, handler);
  }

  /**
   * Hears a named event for as long as the component is enabled. Say in `onEnable` what a screen wants to hear:
   *
   *     this.hear(eEventMap.menuStateFresh, (id) => this.redraw(id));
   *     this.hearModel(gd.player, EventPlayerDataId, ({ code }) => this.showMoney(code));
   */
  hear<Name extends EventName>(name: Name, handler: (data: DataOf<Name>) => void): void {
    this.addCenterEvent(name, handler);
    this.untilDisabled(() => this.offCenterEvent(name));
  }

  /** The same for what a model tells its own listeners. */
  hearModel<Id extends ModelEventId>(model: Model, id: Id, handler: (data: ModelDataOf<Id>) => void): void {
    model.addEvent(id, handler, this);
    this.untilDisabled(() => model.removeEvent(id, this));
  }

  private untilDisabled(end: () => void): void {
    this.endings ??= [];
    this.endings.push(end);
  }

  offCenterEvent(name: EventName): void {
    this.cmtEvent.off(name, this.uuid);
  }

  emitCenterEvent<Name extends EventName>(name: Name, ...data: Told<DataOf<Name>>): void {
    this.cmtEvent.emit(name, ...data);
  }

  /** For components without a node: calls `update` in every frame from now on. */
  startCustomUpdate(): void {
    this.startUpdates();
  }

  override update(dt: number): void {
    if (this.enableSUpdate) {
      this._supdatedt += dt;
      if (this._supdatedt >= this.supdateValue) {
        this._supdatedt -= this.supdateValue;
        this.scheduleUpdate(this.supdateValue);
      }
    }
    if (this.enableSFrame) {
      this._sframedt += 1;
      if (this._sframedt >= this.sframeValue) {
        this._sframedt = 0;
        this.scheduleFrame(dt);
      }
    }
  }

  enterBackground(): void {}
  /** `distime`: whole seconds spent in the background. */
  enterForeground(_data: { distime: number }): void {}
  scheduleUpdate(_interval: number): void {}
  scheduleFrame(_dt: number): void {}
}
