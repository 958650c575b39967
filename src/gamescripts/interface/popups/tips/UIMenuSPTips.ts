/*
 * A tip's button leads to research on the map.
 */
import { eJumpType } from '#game/definitions/eJumpType';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Navigation } from '#game/interface/navigation/Navigation';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';

/** Where recipe scraps come from. */
export class UIMenuSPTips extends BaseTipNode {
  /**
   * The prefab's btn_go names this method in a string, so a rename must be made there too.
   */
  clickGoResearch(): void {
    this.audioClick();
    this.playHide();
    const { firstMutex } = NodeMgr.instance;
    firstMutex.hideMenu();
    firstMutex.hideResearchUI();
    Navigation.inst.JumpTo(eJumpType.MapResearch);
  }
}
