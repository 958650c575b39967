import { Component } from '#engine/core/component';
import { Emitter } from '#engine/core/emitter';
import { clamp, type Point } from '#engine/core/geometry';
import type { Node } from '#engine/core/node';
import type { Touch, Wheel } from '#engine/core/touch';
import { easings } from '#engine/core/tween';
import { part, prop } from '#engine/prefab/fields';

/** From here on a drag belongs to the scroll view and no longer to what is under the finger. */
const dragThreshold = 7;
/** Share of its speed that a released content keeps after a second. */
const glideKept = 0.04;
const slowest = 20;
const bounceTime = 0.25;
/** How much of the finger's way the content follows beyond its edge. */
const rubber = 0.45;

/** A movement that the game ordered. */
interface Travel {
  from: Point;
  to: Point;
  seconds: number;
  time: number;
}

export interface ScrollEvents {
  'scroll-began': ScrollView;
  scrolling: ScrollView;
  'scroll-ended': ScrollView;
  'touch-up': ScrollView;
}

/**
 * Moves a content under a window: the node above the content. Offsets count from the top and from the left edge;
 * the vertical one is read and written upwards from 0, the horizontal one is written from 0 up and read from 0 down.
 */
export class ScrollView extends Component {
  /** The node that moves. */
  @part({ open: true }) content!: Node;
  @prop vertical = true;
  @prop horizontal = false;
  @prop inertia = true;
  @prop bounces = true;
  /** A drag takes the touch away from what is under the finger. */
  @prop cancelsInnerTouches = true;

  private readonly _events = new Emitter<ScrollEvents>();
  private speed: Point = { x: 0, y: 0 };
  /** The finger that moves the content; others that come down meanwhile don't. */
  private finger: number | undefined;
  private moving = false;
  private gliding = false;
  private dragged = false;
  private gathered: Point = { x: 0, y: 0 };
  private travel: Travel | undefined;

  get events(): Emitter<ScrollEvents> {
    return this._events;
  }

  /** The window's node. */
  get frame(): Node {
    return this.content.parent ?? this.node;
  }

  protected override onAttach(): void {
    const { node } = this;
    node.onWayDown('touch-start', (touch) => this.takesFinger(touch) && this.onPress(touch), this);
    node.onWayDown('touch-move', (touch) => this.isLed(touch) && this.onMove(touch), this);
    node.onWayDown('touch-end', (touch) => this.isLed(touch) && this.onRelease(touch), this);
    node.onWayDown('touch-cancel', (touch) => this.isLed(touch) && this.onRelease(touch), this);
    node.on('wheel', (wheel) => this.onWheel(wheel), this);
  }

  private takesFinger({ id, touches }: Touch): boolean {
    if (touches.some((other) => other.id === this.finger && other.id !== id)) return false;
    this.finger = id;
    return true;
  }

  private isLed(touch: Touch): boolean {
    return touch.id === this.finger && !this.isNested(touch);
  }

  /** Starts at the beginning. Keeps its offset when the window gets another size, as far as the content reaches. */
  onWired(): void {
    const { frame, content } = this;
    this.scrollTo({ x: 0, y: 0 });
    const corner = (): Point => ({ x: frame.box.x, y: frame.box.y + frame.box.height });
    let before = corner();
    const follow = (): void => {
      const now = corner();
      content.place(content.x + now.x - before.x, content.y + now.y - before.y);
      before = now;
      this.keepInside();
    };
    frame.on('size', follow, this);
    content.on('size', this.keepInside, this);
  }

  /** A content that became shorter leaves no gap at its end. */
  private keepInside(): void {
    if (!this.moving) this.content.position = this.placeFor({});
  }

  override onDisable(): void {
    this.stopScroll();
  }

  /** A scroll view between this one and the touched node has the touch, or would take a drag of this direction. */
  protected isNested(touch: Touch): boolean {
    for (let node: Node | null = touch.target; node && node !== this.node; node = node.parent) {
      const inner = node.get(ScrollView);
      if (inner && (inner.dragged || inner.follows(touch))) return true;
    }
    return false;
  }

  /** Whether the finger's way so far is one that this view scrolls. */
  private follows({ start, position }: Touch): boolean {
    const [x, y] = [Math.abs(position.x - start.x), Math.abs(position.y - start.y)];
    return Math.hypot(x, y) <= dragThreshold || (x > y ? this.horizontal : this.vertical);
  }

  // Where the content is

  get offset(): Point {
    const content = this.content.bounds;
    const frame = this.frame.box;
    return { x: content.x - frame.x, y: content.y + content.height - (frame.y + frame.height) };
  }

  /** The largest offsets, both counted from 0 up. */
  get maxOffset(): Point {
    const { width, height } = this.content.bounds;
    return { x: Math.max(0, width - this.frame.width), y: Math.max(0, height - this.frame.height) };
  }

  /** Scrolls to an offset, at once or over so many seconds. */
  scrollTo(offset: Partial<Point>, seconds = 0): void {
    this.stopScroll();
    const to = this.placeFor(offset);
    if (seconds <= 0 || !this.awake) {
      this.moveTo(to);
      return;
    }
    this.grab();
    this.travel = { from: this.content.position, to, seconds, time: 0 };
  }

  /** Ends every movement that isn't the finger's. */
  stopScroll(): void {
    this.travel = undefined;
    this.gliding = false;
    this.speed = { x: 0, y: 0 };
    this.end();
  }

  private placeFor({ x, y }: Partial<Point>): Point {
    const { offset, maxOffset, content } = this;
    const wantedX = clamp(x ?? -offset.x, 0, maxOffset.x);
    const wantedY = clamp(y ?? offset.y, 0, maxOffset.y);
    return {
      x: this.horizontal ? content.x - wantedX - offset.x : content.x,
      y: this.vertical ? content.y + wantedY - offset.y : content.y,
    };
  }

  private moveTo({ x, y }: Point): void {
    if (x === this.content.x && y === this.content.y) return;
    this.content.place(x, y);
    this._events.emit('scrolling', this);
  }

  private grab(): void {
    if (this.moving) return;
    this.moving = true;
    this._events.emit('scroll-began', this);
  }

  private end(): void {
    if (!this.moving) return;
    this.moving = false;
    this._events.emit('scroll-ended', this);
  }

  /** How far the content is beyond its edges: what a bounce has to bring back. */
  private excess(): Point {
    const { offset, maxOffset } = this;
    return {
      x: this.horizontal ? Math.max(0, offset.x) + Math.min(0, offset.x + maxOffset.x) : 0,
      y: this.vertical ? Math.min(0, offset.y) + Math.max(0, offset.y - maxOffset.y) : 0,
    };
  }

  // The finger

  /** A finger came down. Lists that share touches with others replace these three. */
  protected onPress(_touch: Touch): void {
    this.stopScroll();
    this.dragged = false;
  }

  protected onMove(touch: Touch): void {
    if (!this.dragged) {
      const { start, position } = touch;
      if (Math.hypot(position.x - start.x, position.y - start.y) <= dragThreshold) return;
      if (!this.follows(touch)) return;
      this.dragged = true;
      if (this.cancelsInnerTouches) {
        touch.takeOver(this.node);
        touch.stop();
      }
    }
    this.drag(touch.delta);
  }

  protected onRelease(touch: Touch): void {
    if (touch.isMadeUp) return;
    this._events.emit('touch-up', this);
    this.release();
    this.dragged = false;
  }

  /** Moves the content with the finger, stiffer beyond the edges. */
  protected drag({ x, y }: Point): void {
    this.grab();
    const excess = this.excess();
    const dx = this.horizontal ? x * (excess.x === 0 ? 1 : rubber) : 0;
    const dy = this.vertical ? y * (excess.y === 0 ? 1 : rubber) : 0;
    const place = { x: this.content.x + dx, y: this.content.y + dy };
    this.gathered = { x: this.gathered.x + dx, y: this.gathered.y + dy };
    this.moveTo(this.bounces ? place : this.within(place));
  }

  private within(place: Point): Point {
    const before = this.content.position;
    this.content.position = place;
    const excess = this.excess();
    this.content.position = before;
    return { x: place.x - excess.x, y: place.y - excess.y };
  }

  /** Lets the content glide on and come back from beyond its edges. */
  protected release(): void {
    const excess = this.excess();
    if (!this.moving && excess.x === 0 && excess.y === 0) return;
    this.grab();
    if (this.inertia && Math.hypot(this.speed.x, this.speed.y) > slowest) this.gliding = true;
    else this.comeToRest();
  }

  private comeToRest(): void {
    this.gliding = false;
    const excess = this.excess();
    if (excess.x === 0 && excess.y === 0) {
      this.end();
      return;
    }
    const offset = this.offset;
    this.travel = {
      from: this.content.position,
      to: this.placeFor({ x: -offset.x, y: offset.y }),
      seconds: bounceTime,
      time: 0,
    };
  }

  override update(seconds: number): void {
    if (this.travel) this.goOn(this.travel, seconds);
    else if (this.gliding) this.glide(seconds);
    else this.measureSpeed(seconds);
  }

  private goOn(travel: Travel, seconds: number): void {
    travel.time = Math.min(travel.time + seconds, travel.seconds);
    const progress = easings.cubicOut(travel.time / travel.seconds);
    this.moveTo({
      x: travel.from.x + (travel.to.x - travel.from.x) * progress,
      y: travel.from.y + (travel.to.y - travel.from.y) * progress,
    });
    if (this.travel !== travel || travel.time < travel.seconds) return;
    this.travel = undefined;
    this.comeToRest();
  }

  /** The speed of a drag's last few frames is what the content leaves the finger with. */
  private measureSpeed(seconds: number): void {
    const share = Math.min(1, seconds * 20);
    this.speed = {
      x: this.speed.x * (1 - share) + (this.gathered.x / seconds) * share,
      y: this.speed.y * (1 - share) + (this.gathered.y / seconds) * share,
    };
    this.gathered = { x: 0, y: 0 };
  }

  private glide(seconds: number): void {
    const excess = this.excess();
    const kept = (excess.x === 0 && excess.y === 0 ? glideKept : glideKept ** 6) ** seconds;
    this.speed = { x: this.speed.x * kept, y: this.speed.y * kept };
    const place = {
      x: this.content.x + this.speed.x * seconds,
      y: this.content.y + this.speed.y * seconds,
    };
    this.moveTo(this.bounces ? place : this.within(place));
    if (Math.hypot(this.speed.x, this.speed.y) < slowest) this.comeToRest();
  }

  /** A wheel that turns up and down also moves a row, unless that lies in a list. */
  protected onWheel(wheel: Wheel): void {
    const isRow = !this.vertical;
    if (isRow && !wheel.scrollX && this.liesInList()) return;
    const { offset } = this;
    const step = wheel.scrollX || (isRow ? wheel.scrollY : 0);
    this.scrollTo({ x: -offset.x - step, y: offset.y - wheel.scrollY });
    wheel.stop();
  }

  private liesInList(): boolean {
    for (let node = this.node.parent; node; node = node.parent) {
      if (node.get(ScrollView)?.vertical) return true;
    }
    return false;
  }
}
