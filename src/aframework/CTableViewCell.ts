import { BaseNode } from './BaseNode';
import type { CTableView } from './CTableView';
import { PbResSprite } from './PbResSprite';

/** A cell of a list. It is made once and then drawn anew for each entry that it comes to show. */
export class CTableViewCell<T = any> extends BaseNode {
  /** Which entry it shows; −1 while it waits to be used again. */
  curIndex = -1;
  curData: T | undefined;
  tbview: CTableView | undefined;

  /** Scrolling has come to rest, or a moment has passed since the list was filled or scrolled. */
  scrollEnd(): void {}

  override resetClear(): void {
    super.resetClear();
    this.reset();
    // The next entry's pictures may be on their way for a while. Those that the prefab names stay.
    for (const image of this.node.getAll(PbResSprite)) if (!image.spr.source) image.clearSpr();
  }

  reset(): void {
    this.curIndex = -1;
  }

  reloadFresh(index: number, data: T): void {
    this.curIndex = index;
    this.curData = data;
    this.reload(index, data);
  }

  /** Draws the entry. */
  reload(_index: number, _data: T): void {}
}
