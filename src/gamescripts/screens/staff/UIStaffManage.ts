/*
 * Shows one staff member, hired or not. `setInfo` stores the id, fills the texts itself and hands
 * the id on to the parts for talent, skill and needs; `drawState` then keeps portrait, state and
 * the hints about a missing post up to date whenever `staffServFresh` names this member. The id is
 * the only state kept here, and the role is looked up from it on each use. Last of all, `teach`
 * starts a tutorial lesson if one asks for this very person.
 */
import { i18nMgr } from '#cfw/i18nMgr';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { staffWorkState } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { itemPicture } from '#game/interface/itemLook';
import { NodeMgr } from '#game/interface/NodeMgr';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { teach } from '#game/screens/shared/lesson';
import { StaffNeeds } from './StaffNeeds';
import { StaffSkill } from './StaffSkill';
import { StaffState } from './StaffState';
import { StaffTalent } from './StaffTalent';
import { StaffTool } from './StaffTool';

const { GuideTask, Guide_Line5, Guide_Line6, Guide_Line14 } = GameMacro;

/** Somebody of the staff: who it is, what they can, and how they come to work here. */
export class UIStaffManage extends BaseTipNode {
  @part(Label) lab_name!: Label;
  @part(Label) lab_des!: Label;
  @part(PbResSprite) img_icon!: PbResSprite;
  @part() img_iconNone!: Node;
  @part(StaffState) state!: StaffState;
  @part(StaffTalent) talent!: StaffTalent;
  @part(StaffSkill) skill!: StaffSkill;
  @part(StaffNeeds) needs!: StaffNeeds;
  /** All posts are taken. */
  @part() node_change!: Node;
  @part() node_FacNotEnough!: Node;
  @part(Label) lab_FacNotEnough!: Label;
  @part() node_tips!: Node;
  @part(Label) lab_upDesc!: Label;

  private staffId = 0;

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.staffServFresh, ({ tid }) => {
      // News about others is ignored. Only the state is redrawn from here; skill and needs aren't
      // touched.
      if (tid === this.staffId) this.drawState();
    });
  }

  override setInfo(staffId: number): void {
    // Has to come first: `role`, `drawState` and `teach` all read it.
    this.staffId = staffId;
    const { name, desc } = gd.config.item[staffId]!;
    this.lab_name.text = i18nMgr.getCfgTxt(name);
    this.lab_des.text = i18nMgr.getCfgTxt(desc);
    this.img_icon.freshRes(itemPicture(staffId));
    const { getExp, addpost } = StaffTool.getMoreInfo()[staffId]!;
    this.lab_upDesc.text = i18nMgr.getCfgTxt(getExp);
    this.lab_FacNotEnough.text = i18nMgr.getCfgTxt(addpost);
    // The bubble may still be open from an earlier showing, so it starts closed for each member.
    this.node_tips.active = false;
    this.drawState();
    this.talent.draw(staffId);
    this.skill.setInfo(staffId);
    this.needs.setInfo(staffId);
    this.teach();
  }

  /**
   * Empty until the member is hired. It is looked up anew each time, so a hiring while the window
   * is open shows at the next `drawState`.
   */
  private get role() {
    return gd.room.staffs.getRoleById(this.staffId);
  }

  private drawState(): void {
    const { role } = this;
    this.state.draw(role, 'staffui_002');
    this.img_icon.spr.grey = !role;
    this.img_iconNone.active = !role;
    // Without a role this compares undefined with `noWork` and gives false, so somebody not yet
    // hired gets neither the change button nor the hint about posts.
    const isIdle = role?.workState === staffWorkState.noWork;
    this.node_change.active = isIdle;
    this.node_FacNotEnough.active = isIdle;
  }

  clickchange(): void {
    this.audioClick();
    if (this.role) NodeMgr.instance.secondMutex.showStaffChange(this.role);
  }

  ClickshowTips(): void {
    this.audioClick();
    this.node_tips.active = !this.node_tips.active;
  }

  /** Steps of the tutorial that ask for a hiring, or for the next level of a skill. */
  private teach(): void {
    const { targets } = gd.guide;
    const common = { words: [0, -220], uiNames: ['UIStaff', 'UIStaffManage'] } as const;
    // The lesson's tap calls the same handler as the real button, so the usual conditions of a
    // hiring still apply.
    const hire = { ...common, target: this.needs.node_hire, tap: () => this.needs.clickHire() };
    const rise = { ...common, target: this.skill.btnLevelUp, tap: () => this.skill.clickLevelup() };
    const isOf = (roleId: number): boolean => this.staffId === roleId;
    // At most one lesson starts, the first whose task is running and whose role is the one on
    // display. Opening anybody else during the tutorial starts none.
    if (targets.isL5TaskId() && isOf(targets.getL5RoleId))
      teach(this, { ...hire, line: GuideTask.Line_5, step: Guide_Line5.L5_Buy });
    else if (targets.isL6TaskId() && isOf(targets.getL6RoleId))
      teach(this, { ...hire, line: GuideTask.Line_6, step: Guide_Line6.L6_Buy });
    else if (targets.isL14TaskId() && isOf(targets.getL14RoleId))
      teach(this, { ...rise, line: GuideTask.Line_14, step: Guide_Line14.L14_Up });
  }
}
