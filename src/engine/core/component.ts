import { doAll, forAll } from './forAll';
import { newId } from './ids';
import type { Node } from './node';
import { scheduler, type TimerOptions } from './scheduler';
import { updates } from './updates';

export type ComponentType<T extends Component = Component> = abstract new () => T;

/** Components that began to run and whose `start` comes before the next updates. */
const starting: Component[] = [];

/** Lets them start, with those that a start brings in. */
export function startAll(): void {
  try {
    forAll(starting, (component) => component.begin());
  } finally {
    starting.length = 0;
  }
}

let constructed = 0;

/**
 * Behaviour: of a node that it sits on, or, made with `new`, of a model or manager that has none.
 *
 * On a node the hooks come in the order `onLoad` (once), `onEnable`, `start` (once), `update` in every frame,
 * `onDisable`, `onDestroy`; a parent's before its children's. The engine's own state is private, so that walking a
 * component's enumerable fields meets only what its class declared.
 */
export class Component {
  private readonly _uuid = newId();
  private readonly turn = ++constructed;
  private _node: Node | undefined;
  private _enabled = true;
  private valid = true;
  private loaded = false;
  private _awake = false;
  private started = false;
  private updatedFree = false;

  get uuid(): string {
    return this._uuid;
  }

  /** The node that the component sits on. Only a component made with `new` has none. */
  get node(): Node {
    return this._node as Node;
  }

  /** The node's name and the class's: "UIStore<UIStore>". */
  get name(): string {
    return `${this._node?.name ?? ''}<${this.constructor.name}>`;
  }

  /** False once it or its node is destroyed. */
  get isValid(): boolean {
    return this.valid && (this._node?.isValid ?? true);
  }

  get enabled(): boolean {
    return this._enabled;
  }

  set enabled(value: boolean) {
    if (value === this._enabled || !this.valid) return;
    this._enabled = value;
    if (this._node) this.settle();
    else if (!value) {
      updates.removeFree(this);
      this.onDisable();
    } else if (this.updatedFree) updates.addFree(this, this.turn);
  }

  /** Whether it runs now: enabled, and its node, when it has one, active with all its parents. */
  get awake(): boolean {
    return this._node ? this._awake : this._enabled && this.valid;
  }

  onLoad(): void {}
  onEnable(): void {}
  start(): void {}
  update(_seconds: number): void {}
  onDisable(): void {}
  onDestroy(): void {}

  /** The component has just been put on its node, which may be inactive and without a parent. */
  protected onAttach(): void {}

  /** For components without a node: calls `update` in every frame from now on. */
  protected startUpdates(): void {
    if (this.updatedFree || this._node) return;
    this.updatedFree = true;
    updates.addFree(this, this.turn);
  }

  /** Calls back once after so many seconds of frame time; 0 means in the next frame. */
  after(seconds: number, callback: (seconds: number) => void): void {
    this.every(seconds, callback, { times: 1 });
  }

  /** Calls back every so many seconds (0: every frame) until cancelled. */
  every(interval: number, callback: (seconds: number) => void, options?: TimerOptions): void {
    if (this.valid) scheduler.every(this, interval, callback, options);
  }

  cancel(callback: (seconds: number) => void): void {
    scheduler.cancel(this, callback);
  }

  cancelAll(): void {
    scheduler.cancelAll(this);
  }

  /** A sibling component: its node's first of that type. */
  get<T extends Component>(type: ComponentType<T>): T | null {
    return this._node?.get(type) ?? null;
  }

  /** The engine's: puts the component on its node, once. */
  attach(node: Node): void {
    this._node = node;
    this.onAttach();
  }

  /** The engine's: lets the component run or rest as its switch and its node say. */
  settle(): void {
    const awake = this._enabled && this.valid && (this._node?.isRunning ?? false);
    if (awake === this._awake) return;
    if (!awake) {
      this._awake = false;
      updates.removePlaced(this);
      this.onDisable();
      return;
    }
    if (!this.loaded) {
      this.loaded = true;
      this.onLoad();
      // The load hook may have switched the component or its node off, or destroyed it.
      if (!this._enabled || !this.valid || !this._node?.isRunning || this._awake) return;
    }
    this._awake = true;
    if (this.update !== Component.prototype.update) updates.addPlaced(this);
    if (!this.started) starting.push(this);
    this.onEnable();
  }

  /** The engine's: runs `start` before the first update. */
  begin(): void {
    if (this.started || !this._awake) return;
    this.started = true;
    this.start();
  }

  /** Takes the component off for good. */
  destroy(): void {
    if (!this.valid) return;
    this.valid = false;
    doAll(
      () => this.settle(),
      () => {
        this._node?.drop(this);
        updates.removeFree(this);
        this.onDestroy();
      },
      () => scheduler.cancelAll(this),
    );
  }
}
