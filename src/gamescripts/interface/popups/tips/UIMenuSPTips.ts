import { eJumpType } from '../../../definitions/eJumpType';
import { NodeMgr } from '../../NodeMgr';
import { PublicTool } from '../../PublicTool';
import { BaseTipNode } from '../BaseTipNode';

/** Where recipe scraps come from. */
export class UIMenuSPTips extends BaseTipNode {
  override initialize(): void {
    super.initialize();
    this.setSplashClick('clickBlank');
  }

  clickGoResearch(): void {
    this.audioClick();
    this.playHide();
    const { firstMutex } = NodeMgr.instance;
    firstMutex.hideMenu();
    firstMutex.hideResearchUI();
    PublicTool.inst.JumpTo(eJumpType.MapResearch);
  }
}
