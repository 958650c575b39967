import { Component } from '#engine/core/component';
import type { Node } from '#engine/core/node';
import type { Touch } from '#engine/core/touch';
import { type Tween, to, tween } from '#engine/core/tween';
import { prop } from '#engine/prefab/fields';
import type { Wired } from '#engine/prefab/prefab';
import { Sprite } from '#engine/visuals/sprite';
import { bindClick, type Click, type ClickRecord, runClicks } from './clicks';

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
    this.node.isButton = true;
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
