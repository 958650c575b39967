import type { CTableViewCell } from '#cfw/CTableViewCell';
import { NodeMgr } from '#game/interface/NodeMgr';
import { PublicTool } from '#game/interface/PublicTool';

/** Shows the finger on a list's cell, if it is the one to which the player was led. A tap there opens it. */
export function pointAtTarget(cell: CTableViewCell, id: number, open: () => void): void {
  const { mainMutex, secondMutex } = NodeMgr.instance;
  // Details lie over the list.
  if (!id || PublicTool.inst.importId !== id || secondMutex.curPanel) return;
  mainMutex.showImportPoint({ over: cell.node, callback: open });
}
