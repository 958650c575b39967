/*
 * Walks a figure to and fro along x, with a pause at both ends, and keeps the picture of a dish in
 * its hands. Each update either walks or, while a finger holds him, leaves x to the touch
 * handlers. A walk starts through go, which sets the direction, the facing and the animation
 * together and ends a pause.
 */
import { assets, Component, FigureAsset, FigurePlayer, part, Sprite, type Touch } from '#engine';
import type { Dish } from './courses';

/** Half the length of his beat, and how far he comes in a second. */
const beat = 190;
/**
 * The whole way of 380 takes about 5.4 seconds.
 */
const pace = 70;
const restSeconds = 0.8;

/** Carries a dish to and fro. A finger can lift him up and put him down elsewhere. */
export class Waiter extends Component {
  @part(FigurePlayer) figure!: FigurePlayer;
  @part(Sprite) dish!: Sprite;
  isHeld = false;
  private way: 1 | -1 = 1;
  /**
   * Seconds of the pause that are left; above zero he stands still.
   */
  private rest = 0;

  override onLoad(): void {
    assets.common.load('spines_new/waiter_1', FigureAsset, (error, asset) => {
      if (error) throw error;
      this.figure.asset = asset!;
    });
    this.node.on('touch-start', this.lift, this);
    this.node.on('touch-move', this.drag, this);
    this.node.on('touch-end', this.putDown, this);
    this.node.on('touch-cancel', this.putDown, this);
    this.go(1);
  }

  carry(dish: Dish): void {
    this.dish.source = `restaurant/icon/${dish.picture}`;
  }

  override update(seconds: number): void {
    if (!this.isHeld) this.walk(seconds);
    // Comes after the walk, so that the dish follows this frame's position. Without a point for
    // the hands the dish stays where it was.
    const hands = this.figure.worldPoint('f_cai');
    if (hands) this.dish.node.worldPosition = hands;
  }

  private walk(seconds: number): void {
    if (this.rest > 0) {
      this.rest -= seconds;
      // Turns by the side he stands on: at 190 he goes left, at -190 right.
      if (this.rest <= 0) this.go(this.node.x > 0 ? -1 : 1);
      return;
    }
    this.node.x += this.way * pace * seconds;
    // Only an end that he is heading for stops him. At x = 191 going left the product is negative,
    // so he walks on instead of resting again.
    if (Math.abs(this.node.x) < beat || this.node.x * this.way < 0) return;
    this.rest = restSeconds;
    this.figure.play('f_idle');
  }

  /** He is drawn looking to the left. */
  private go(way: 1 | -1): void {
    this.way = way;
    this.rest = 0;
    this.figure.node.scaleX = -way;
    this.figure.play('f_work');
  }

  private lift(touch: Touch): void {
    touch.stop();
    this.isHeld = true;
    this.node.scale = 1.15;
    this.figure.play('f_idle');
  }

  private drag(touch: Touch): void {
    const { x } = this.node.parent!.toLocal(touch.position);
    // A finger at 300 leaves him at 190.
    this.node.x = Math.min(beat, Math.max(-beat, x));
  }

  private putDown(): void {
    this.isHeld = false;
    this.node.scale = 1;
    // Also drops a pause that was running when he was lifted.
    this.go(this.way);
  }
}
