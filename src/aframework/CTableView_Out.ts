import type { ScrollView, Touch } from '#engine';
import { CTableView } from './CTableView';

/** A finger that has come this far drags; nearer, nothing moves. */
const dragThreshold = 7;

/**
 * The outer list of a nested pair: its cells hold `CTableView_Inner` lists that scroll the other way. The direction of a
 * drag decides which list it moves; the touch stays with the cell under the finger until it ends.
 */
export class CTableView_Out extends CTableView {
  /** Where the drag goes: 1 sideways, −1 up or down, 0 undecided; null before the finger moves. */
  m_PlanDir: 1 | -1 | 0 | null = null;
  /** How far the list moves for the finger's way. */
  scrollSpeed = 1.3;
  /** The cell under the finger must not take the touch for a tap. */
  private moved = false;

  /** Whether the drag is one that moves the list. */
  moves(list: ScrollView): boolean {
    return (this.m_PlanDir === 1 && !list.vertical) || (this.m_PlanDir === -1 && !list.horizontal);
  }

  /** The lists in the cells leave their touches to this one too. */
  protected override isNested(): boolean {
    return false;
  }

  protected override onPress(touch: Touch): void {
    this.m_PlanDir = null;
    this.moved = false;
    super.onPress(touch);
    this.keepOwn(touch);
  }

  protected override onMove(touch: Touch): void {
    const { start, position, delta } = touch;
    const [x, y] = [Math.abs(position.x - start.x), Math.abs(position.y - start.y)];
    const isDrag = Math.hypot(x, y) > dragThreshold;
    this.m_PlanDir = !isDrag ? 0 : x > y ? 1 : -1;
    if (isDrag && this.cancelsInnerTouches) this.moved = true;
    if (this.moves(this)) this.drag({ x: delta.x * this.scrollSpeed, y: delta.y * this.scrollSpeed });
    this.keepOwn(touch);
  }

  protected override onRelease(touch: Touch): void {
    super.onRelease(touch);
    if (touch.isMadeUp) return;
    // What lies below is let go instead of tapped; the inner list takes that for its release.
    if (this.moved) touch.takeOver(this.node);
    if (this.moved || touch.target === this.node) touch.stop();
  }

  protected override onStepsEnd(done?: () => void): void {
    this.cancelAll();
    done?.();
  }
}
