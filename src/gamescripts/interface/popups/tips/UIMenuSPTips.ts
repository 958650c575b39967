import { eJumpType } from '../../../definitions/eJumpType';
import { NodeMgr } from '../../NodeMgr';
import { PublicTool } from '../../PublicTool';
import { BaseTipNode } from '../BaseTipNode';

/** Where recipe scraps come from. */
export class UIMenuSPTips extends BaseTipNode {
  clickGoResearch(): void {
    this.audioClick();
    this.playHide();
    const { firstMutex } = NodeMgr.instance;
    firstMutex.hideMenu();
    firstMutex.hideResearchUI();
    PublicTool.inst.JumpTo(eJumpType.MapResearch);
  }
}
