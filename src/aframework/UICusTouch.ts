import { Component, engine, pointOn, prop, type Touch } from '#engine';
import type { TouchPhase } from './NodeFunc';
import { TouchPriorityRegistry } from './TouchPriorityRegistry';

const frameTime = 1000 / 30;

type TouchListener = (touch: Touch, custom: string) => void;

/** Tells of the touches on its node, and can tell a tap from a touch that lasts or moves. */
export class UICusTouch extends Component {
  /** Keeps touches from the nodes below, and from those in which this one lies. */
  @prop swallow = true;
  /** Handed to every listener. */
  @prop custom = '';
  /** The end listener hears of taps only, and only of those that are meant for this area. */
  @prop clickD = false;
  /** A tap lasts fewer frames than this, or less time than they take at 30 a second. */
  @prop pressFrame = 10;
  /** A tap ends nearer than this to where it began. */
  @prop pressDistance = 20;
  /** Of the areas of one group under one finger, that of the highest priority is meant; of equal ones, the nearest. */
  @prop priorityGroup = 'default';
  @prop priority = 0;

  swichTouchListener: ((phase: TouchPhase, touch: Touch, custom: string) => void) | undefined;
  startListener: TouchListener | undefined;
  endListener: TouchListener | undefined;
  /** Whether there is something to tap for. Where there isn't, the tap is meant for somebody else. */
  isWanted: (() => boolean) | undefined;

  protected m_bInit = false;
  private startFrame = 0;

  override start(): void {
    this.initialize();
  }

  initialize(): void {
    if (this.m_bInit) return;
    this.m_bInit = true;
    this.node.on('touch-start', this.began, this);
    this.node.on('touch-move', this.moved, this);
    this.node.on('touch-end', this.ended, this);
    this.node.on('touch-cancel', this.ended, this);
  }

  /** Takes all listeners for touches off the node, also those of others. */
  offTouchs(): void {
    for (const type of ['touch-start', 'touch-move', 'touch-end', 'touch-cancel'] as const) {
      this.node.off(type);
    }
  }

  private began(touch: Touch): void {
    this.keep(touch);
    this.startFrame = engine.frame;
    if (this.clickD && this.isWanted?.() !== false) this.claim(touch);
    this.swichTouchListener?.('began', touch, this.custom);
    this.startListener?.(touch, this.custom);
  }

  private moved(touch: Touch): void {
    this.keep(touch);
    this.swichTouchListener?.('moved', touch, this.custom);
  }

  /** A cancelled touch counts like one that has ended. */
  private ended(touch: Touch): void {
    this.keep(touch);
    this.swichTouchListener?.('ended', touch, this.custom);
    if (!this.clickD || this.isTap(touch)) this.endListener?.(touch, this.custom);
  }

  private keep(touch: Touch): void {
    touch.passesOn = !this.swallow;
    if (this.swallow) touch.stop();
  }

  private claim(touch: Touch): void {
    const { x, y } = pointOn(this.node, touch.position);
    // Maps are seen from above, at an angle: their ground is half as deep as it is wide.
    const distance = Math.abs(x) + 2 * Math.abs(y);
    TouchPriorityRegistry.setTiggerPriorty(this.priorityGroup, touch, {
      area: this,
      priority: this.priority,
      distance,
    });
  }

  private isTap(touch: Touch): boolean {
    const { position, start, duration } = touch;
    const isShort =
      engine.frame - this.startFrame < this.pressFrame || duration < this.pressFrame * frameTime;
    return (
      isShort &&
      Math.hypot(position.x - start.x, position.y - start.y) < this.pressDistance &&
      TouchPriorityRegistry.isTiggerPriority(this.priorityGroup, touch, this)
    );
  }
}
