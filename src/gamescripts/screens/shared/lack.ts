import { NodeMgr } from '#game/interface/NodeMgr';
import { PublicTool } from '#game/interface/PublicTool';

/** Something is missing: says so by the text of a key, and shows where the item can be had. */
export function lack(toast: string, itemId: number): void {
  PublicTool.showGameToast(toast, false, true);
  NodeMgr.instance.secondMutex.showNeedRes(itemId);
}
