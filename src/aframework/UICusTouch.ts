import { Component, clock, prop, type Touch } from '#engine';
import type { TouchPhase } from './NodeFunc';
import { TouchPriorityRegistry } from './TouchPriorityRegistry';

const frameTime = 1000 / 30;

type TouchListener = (touch: Touch, custom: string) => void;

/** Tells of the touches on its node, and can tell a tap from a touch that lasts or moves. */
export class UICusTouch extends Component {
  /** Keeps touches from the nodes below, and from the areas in which this one lies. */
  @prop swallow = true;
  /** Handed to every listener. */
  @prop custom = '';
  /** The end listener hears of taps only. */
  @prop clickD = false;
  /** A tap lasts less time than so many frames at 30 a second. */
  @prop pressFrame = 10;
  /** A tap ends nearer than this to where it began. */
  @prop pressDistance = 20;
  /** Of the objects of one group under one finger, a tap shuts out those with a lower priority. */
  @prop priorityGroup = 'default';
  @prop priority = 0;

  swichTouchListener: ((phase: TouchPhase, touch: Touch, custom: string) => void) | undefined;
  startListener: TouchListener | undefined;
  endListener: TouchListener | undefined;

  /** Where the touch began that an area keeps to itself. Every touch has a point of its own. */
  private static kept: Touch['start'] | undefined;

  protected m_bInit = false;
  private startTime = 0;
  /** The touch belongs to an area within this one. */
  private isKept = false;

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
    this.isKept = UICusTouch.kept === touch.start;
    if (this.isKept) return;
    if (this.swallow) UICusTouch.kept = touch.start;
    touch.passesOn = !this.swallow;
    this.startTime = clock.now();
    this.swichTouchListener?.('began', touch, this.custom);
    this.startListener?.(touch, this.custom);
  }

  private moved(touch: Touch): void {
    if (!this.isKept) this.swichTouchListener?.('moved', touch, this.custom);
  }

  /** A cancelled touch counts like one that has ended. */
  private ended(touch: Touch): void {
    if (this.isKept) return;
    this.swichTouchListener?.('ended', touch, this.custom);
    if (!this.clickD || this.isTap(touch)) this.endListener?.(touch, this.custom);
  }

  private isTap(touch: Touch): boolean {
    const { position, start } = touch;
    const isTap =
      clock.now() - this.startTime < this.pressFrame * frameTime &&
      Math.hypot(position.x - start.x, position.y - start.y) < this.pressDistance &&
      TouchPriorityRegistry.isTiggerPriority(this.priorityGroup, this.priority, touch);
    if (isTap) TouchPriorityRegistry.setTiggerPriorty(this.priorityGroup, this.priority, touch);
    return isTap;
  }
}
