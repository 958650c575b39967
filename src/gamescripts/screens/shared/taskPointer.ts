import type { CTableViewCell } from '#cfw/CTableViewCell';
import { NodeMgr } from '#game/interface/NodeMgr';
import { pointer } from '#game/interface/navigation/pointer';

/** Shows the finger on a list's cell, if it is the one to which the player was led. A tap there opens it. */
export function pointAtTarget(cell: CTableViewCell, id: number, open: () => void): void {
  const { mainMutex, secondMutex } = NodeMgr.instance;
  // Details lie over the list.
  if (!id || pointer.importId !== id || secondMutex.curPanel) return;
  mainMutex.showImportPoint({ over: cell.node, callback: open });
}
