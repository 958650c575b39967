/*
 * Shows the singer's state: a music sign while no song is on, a singing clip during one, and an
 * idle pose at a stop. State events reach freshDisplay through the inherited onStateFresh, which
 * drops other roles' hids and handles a resting singer first. A tap opens the popularity window at
 * the singer's tab.
 */
import { UICusTouch } from '#cfw/UICusTouch';
import { type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { AniPlayName, actorSingState, actorState, roleActState } from '#game/definitions/farmDefine';
import { NodeMgr } from '#game/interface/NodeMgr';
import type { Actor } from '#game/restaurant/roles/Actor';
import { StaffRoleUI } from './StaffRoleUI';

/** The singer's tab of the popularity window. */
const singerTab = 1;

/** The singer, who strolls about and sings here and there while the house is full. */
export class ActorUI extends StaffRoleUI {
  @part(UICusTouch) clickBtn!: UICusTouch;
  /** Asks for a song. */
  @part() musicIconNode!: Node;

  declare role: Actor | undefined;

  override initialize(): void {
    super.initialize();
    this.clickBtn.endListener = () => NodeMgr.instance.firstMutex.showPupolar(singerTab);
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.actorStateUpdate, (hid) => this.onStateFresh(hid));
  }

  protected override freshDisplay(): void {
    const { state, stayState, nowStayPos } = this.role!;
    const isSinging = state === actorState.sing;
    this.musicIconNode.active = this.isWorking && !isSinging;
    // Between stops the walk clip must go on, so nothing is played here unless the singer stays
    // somewhere.
    if (!this.isWorking || stayState !== actorSingState.stay) return;
    if (isSinging) this.playAniByName(AniPlayName.actorWork);
    else {
      // A missing stop counts as 0, and a stop without a listed direction keeps the present one.
      this.setForward(gd.mapmgr!.points.actorStayForward[nowStayPos ?? 0] ?? this.forward);
      this.freshAniByForward(roleActState.idle);
    }
  }
}
