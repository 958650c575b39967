import type { CTableView } from '#cfw/CTableView';

/** Gives a list other entries, and leaves it where it is. */
export function refill(list: CTableView, entries: readonly unknown[]): void {
  if (entries.length === list.cellMaxCount) {
    list.freshCellData(entries);
    return;
  }
  const { x, y } = list.getScrollOffset();
  list.setCellData(entries);
  list.scrolltoPos({ x: Math.abs(x), y });
}
