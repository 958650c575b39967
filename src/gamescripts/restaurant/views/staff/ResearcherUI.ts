/*
 * Keeps the researcher busy with the cooking clip and shows a sign while on duty. Refreshing comes
 * from the base class, which plays postClip just for somebody who is working. A tap opens the
 * research window.
 */
import { UICusTouch } from '#cfw/UICusTouch';
import { type Node, part } from '#engine';
import { AniPlayName } from '#game/definitions/farmDefine';
import { NodeMgr } from '#game/interface/NodeMgr';
import { StaffRoleUI } from './StaffRoleUI';

/** Tries out new recipes. A tap leads to them. */
export class ResearcherUI extends StaffRoleUI {
  @part(UICusTouch) clickBtn!: UICusTouch;
  @part() enterNode!: Node;

  override initialize(): void {
    super.initialize();
    this.clickBtn.endListener = () => NodeMgr.instance.firstMutex.showResearchUI();
  }

  protected override get postClip(): string {
    return AniPlayName.cookPlay;
  }

  protected override freshDisplay(): void {
    super.freshDisplay();
    this.enterNode.active = this.isWorking;
  }
}
