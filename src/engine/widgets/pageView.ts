import { clamp, type Point } from '#engine/core/geometry';
import type { Node } from '#engine/core/node';
import { part, prop } from '#engine/prefab/fields';
import { bindClick, type Click, type ClickRecord, runClicks } from './clicks';
import { ScrollView } from './scrollView';

const turnTime = 0.3;
/** A page turns when it was dragged by this share of its width. */
const turnShare = 0.2;

/** Full pages side by side, one shown at a time; turning calls the methods with the page view itself. */
export class PageView extends ScrollView {
  @prop override vertical = false;
  @prop override horizontal = true;
  @prop override inertia = false;
  @prop clicks: ClickRecord[] = [];
  /** What a turn calls, as a prefab names it. */
  @prop click: Click | undefined;
  /** A row of dots, at least as many as pages. The shown page's one has its first child on. */
  @part({ optional: true }) indicator?: Node;
  private _index = 0;

  get pages(): readonly Node[] {
    return this.content.children;
  }

  get index(): number {
    return this._index;
  }

  showPage(index: number, seconds = turnTime): void {
    const page = clamp(index, 0, Math.max(0, this.pages.length - 1));
    const turned = page !== this._index;
    this._index = page;
    this.scrollTo({ x: page * this.frame.width }, seconds);
    this.showDots();
    if (turned) runClicks(this.clicks, this);
  }

  private showDots(): void {
    this.indicator?.children.forEach((dot, i) => {
      dot.active = i < this.pages.length;
      const [mark] = dot.children;
      if (mark) mark.active = i === this._index;
    });
  }

  override onWired(): void {
    super.onWired();
    bindClick(this);
  }

  override onEnable(): void {
    this.showDots();
  }

  protected override release(): void {
    const way: Point = this.offset;
    const share = -way.x / this.frame.width - this._index;
    const turn = Math.abs(share) < turnShare ? 0 : Math.sign(share);
    this.showPage(this._index + turn);
  }
}
