import { eJumpType } from '../../../definitions/eJumpType';
import { NodeMgr } from '../../NodeMgr';
import { Navigation } from '../../navigation/Navigation';
import { BaseTipNode } from '../BaseTipNode';

/** Where recipe scraps come from. */
export class UIMenuSPTips extends BaseTipNode {
  clickGoResearch(): void {
    this.audioClick();
    this.playHide();
    const { firstMutex } = NodeMgr.instance;
    firstMutex.hideMenu();
    firstMutex.hideResearchUI();
    Navigation.inst.JumpTo(eJumpType.MapResearch);
  }
}
