import { Component } from '../core/component';
import type { Node } from '../core/node';
import type { Touch } from '../core/touch';
import { type Tween, to, tween } from '../core/tween';
import { prop } from '../prefab/fields';
import type { Wired } from '../prefab/prefab';
import { Sprite } from '../visuals/sprite';

/** Which method a tap calls. It is looked up at the tap, so the target may be filled or replaced until then. */
export interface ClickRecord {
  target: Node;
  /** Class name of the component on the target node. */
  component: string;
  method: string;
  /** Passed to the method after the touch. */
  custom: string;
}

export function runClicks(clicks: readonly ClickRecord[], sender: unknown): void {
  for (const { target, component, method, custom } of [...clicks]) {
    const owner = target.isValid ? target.getByName(component) : null;
    const handler = (owner as unknown as Record<string, unknown> | null)?.[method];
    if (typeof handler === 'function') handler.call(owner, sender, custom);
    else if (target.isValid) console.error(`A tap found no ${component}.${method} on "${target.name}"`);
  }
}

/** A method of the prefab's component, or the method and its custom text. */
export type Click = string | readonly [method: string, custom: string];

interface Clicking extends Component {
  clicks: ClickRecord[];
  click: Click | undefined;
}

/** Finds the named method on the nearest component around the widget; a prefab without one can't be built. */
export function bindClick(widget: Clicking): void {
  // A copy has the records of its original.
  if (widget.click === undefined || widget.clicks.length > 0) return;
  const { click } = widget;
  const [method, custom] = typeof click === 'string' ? [click, ''] : click;
  for (let target: Node | null = widget.node; target; target = target.parent) {
    const owner = target.components.find((component) => component !== widget && method in component);
    if (!owner) continue;
    widget.clicks = [{ target, component: owner.constructor.name, method, custom }];
    return;
  }
  throw new Error(`The ${widget.constructor.name} "${widget.node.name}" finds no method ${method}`);
}

/** Asked at each press of any button; the game's framework decides here that only one press begins at a time. */
export interface PressGate {
  /** Whether a press may begin now. */
  allows(): boolean;
  /** A press has been accepted. */
  pressed(button: Button): void;
}

/** Something to tap: it shrinks a little under the finger and calls its methods when the finger lifts on it. */
export class Button extends Component implements Wired {
  static gate: PressGate | undefined;

  @prop clicks: ClickRecord[] = [];
  /** What a tap calls, as a prefab names it. */
  @prop click: Click | undefined;
  /** Size under the finger; 1 for none. */
  @prop zoom = 0.98;
  /** Seconds from one size to the other. */
  @prop duration = 0.1;
  @prop interactable = true;
  /** The node that shrinks; the button's own by default. */
  @prop zoomTarget: Node | undefined;

  private _pressed = false;
  /** The target's own scale. */
  private rest = { scaleX: 1, scaleY: 1 };
  private zooming: Tween | undefined;
  private _grey = false;

  /** Greys all pictures of the button. It can still be tapped. */
  get grey(): boolean {
    return this._grey;
  }
  @prop
  set grey(grey: boolean) {
    this._grey = grey;
    for (const sprite of this.node?.getAll(Sprite) ?? []) sprite.grey = grey;
  }

  get isPressed(): boolean {
    return this._pressed;
  }

  protected override onAttach(): void {
    this.node.on('touch-start', this.onPress, this);
    this.node.on('touch-end', this.onLift, this);
    this.node.on('touch-cancel', this.onCancel, this);
  }

  onWired(): void {
    bindClick(this);
    if (this._grey) this.grey = true;
  }

  override onDisable(): void {
    this.release();
  }

  protected onPress(touch: Touch): void {
    if (!this.awake || Button.gate?.allows() === false) return;
    if (!this.interactable) return;
    this._pressed = true;
    this.scaleTo(this.zoom);
    touch.stop();
    Button.gate?.pressed(this);
  }

  protected onLift(touch: Touch): void {
    const pressed = this._pressed;
    this.release();
    if (!pressed) return;
    touch.stop();
    this.tap(touch);
  }

  protected onCancel(): void {
    this.release();
  }

  /** What a completed press does. */
  tap(sender?: unknown): void {
    runClicks(this.clicks, sender);
  }

  private release(): void {
    if (!this._pressed) return;
    this._pressed = false;
    this.scaleTo(1);
  }

  private scaleTo(factor: number): void {
    if (this.zoom === 1) return;
    const target = this.zoomTarget ?? this.node;
    if (this.zooming?.isRunning) this.zooming.stop();
    else if (factor !== 1) this.rest = { scaleX: target.scaleX, scaleY: target.scaleY };
    const scales = { scaleX: this.rest.scaleX * factor, scaleY: this.rest.scaleY * factor };
    if (!target.isRunning) Object.assign(target, scales);
    else this.zooming = tween(target, to(this.duration, scales));
  }
}

/** Catches every touch on its node, so that nothing below gets it. */
export class InputBlocker extends Component {
  protected override onAttach(): void {
    this.node.on('touch-start', this.catch, this);
  }

  private catch(touch: Touch): void {
    if (!this.enabled) touch.passesOn = true;
  }
}
