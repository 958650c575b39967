import type { Touch } from '#engine';
import { CTableView } from './CTableView';
import type { CTableView_Out } from './CTableView_Out';

/** A list in a cell of a `CTableView_Out`. It moves when the drag goes its way. */
export class CTableView_Inner extends CTableView {
  protected _outView: CTableView_Out | undefined;

  /** To be called before the first touch. */
  setOutView(outer: CTableView_Out): void {
    this._outView = outer;
  }

  protected override onPress(touch: Touch): void {
    super.onPress(touch);
    this.keepOwn(touch);
  }

  protected override onMove(touch: Touch): void {
    if (this._outView?.moves(this)) this.drag(touch.delta);
    this.keepOwn(touch);
  }

  /** The outer list ends a drag by cancelling it for all that lies below: that too is a release. */
  protected override onRelease(touch: Touch): void {
    if (touch.isMadeUp) this.release();
    else super.onRelease(touch);
    this.keepOwn(touch);
  }

  protected override get scrollEndDelay(): number {
    return 0.25;
  }

  protected override onStepsEnd(done?: () => void): void {
    done?.();
  }
}
