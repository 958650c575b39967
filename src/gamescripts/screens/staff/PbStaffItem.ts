/*
 * Shows one member of the staff in a table cell, with a look that depends on whether there is a
 * role for the id. reload draws the cell for a new id, and staffServFresh draws it again when that
 * member changes. A click opens the member's window by way of open, and the guide's lessons, tried
 * at the end of a scroll, are handed the same method.
 */
import { CTableViewCell } from '#cfw/CTableViewCell';
import { i18nMgr } from '#cfw/i18nMgr';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, part, Sprite } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { menuGetType, staffWorkState } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { itemName, itemPicture } from '#game/interface/itemLook';
import { NodeMgr } from '#game/interface/NodeMgr';
import type { StaffRole } from '#game/restaurant/roles/StaffRole';
import { type CellLesson, teachCell } from '#game/screens/shared/cellLessons';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { NetworkMgr } from '#loading/network/NetworkMgr';
import { StaffState } from './StaffState';
import { StaffTool } from './StaffTool';

const { GuideTask, Guide_Line5, Guide_Line6, Guide_Line14 } = GameMacro;

/**
 * The task and the target are functions, so they are asked when a lesson is tried and not when
 * this list is built.
 */
const lessons: readonly CellLesson[] = [
  {
    line: GuideTask.Line_5,
    step: Guide_Line5.L5_First,
    isItsTask: () => gd.guide.targets.isL5TaskId(),
    target: () => gd.guide.targets.getL5RoleId,
  },
  {
    line: GuideTask.Line_6,
    step: Guide_Line6.L6_First,
    isItsTask: () => gd.guide.targets.isL6TaskId(),
    target: () => gd.guide.targets.getL6RoleId,
  },
  {
    line: GuideTask.Line_14,
    step: Guide_Line14.L14_First,
    isItsTask: () => gd.guide.targets.isL14TaskId(),
    target: () => gd.guide.targets.getL14RoleId,
  },
];

/** Where somebody can be won. */
const winBadges: Readonly<Record<number, string>> = {
  [menuGetType.lottery]: 'theme/wheel',
  [menuGetType.kobuTv]: 'theme/television',
};

/** Somebody of the staff, hired or not. */
export class PbStaffItem extends CTableViewCell<number> {
  @part(Label) lab_name!: Label;
  @part(Label) lab_job!: Label;
  @part(StaffState) node_state!: StaffState;
  @part(Label) lab_onway!: Label;
  @part(Label) lab_cj!: Label;
  @part(PbResSprite) img_icon!: PbResSprite;
  @part() img_iconNone!: Node;
  @part(Sprite) img_getType!: Sprite;
  @part() node_tip!: Node;

  override onEnable(): void {
    super.onEnable();
    // The event names one member, while many cells may be listening. Each redraws only if it is
    // showing that id at the moment.
    this.hear(eEventMap.staffServFresh, ({ tid }) => {
      if (tid === this.curData) this.draw(tid);
    });
  }

  override reload(_index: number, id: number): void {
    this.draw(id);
  }

  /**
   * Sets each part anew, hidden ones included, because the same cell may have shown somebody else
   * before. The id must have a row in the staff table.
   */
  private draw(id: number): void {
    const role = gd.room.staffs.getRoleById(id);
    const { job, getType } = StaffTool.getMoreInfo()[id]!;
    this.lab_name.text = itemName(id);
    this.lab_job.text = i18nMgr.getCfgTxt(job);
    this.drawState(role, getType);
    this.img_icon.freshRes(itemPicture(id));
    this.img_icon.spr.grey = !role;
    this.img_iconNone.active = !role;
    const badge = winBadges[getType];
    // The badge tells where to win somebody, so it goes once they are hired. Ways without an entry
    // in winBadges give undefined and show none.
    this.img_getType.node.active = !role && !!badge;
    if (badge) this.img_getType.source = badge;
    this.lab_cj.text = i18nMgr.getCfgTxt('bagui_008');
    this.node_tip.active = !!role && gd.room.staffs.skills.canLevelUp(role);
  }

  /**
   * The offer words matter only without a role; StaffState takes the role's own state otherwise.
   */
  private drawState(role: StaffRole | null, getType: number): void {
    this.node_state.draw(role, getType === menuGetType.normal ? 'staffui_002' : 'staffui_003');
    const isComing = role?.workState === staffWorkState.coming;
    this.lab_onway.node.active = isComing;
    // The time is reckoned only for those on their way. This return also assures the lines below
    // that there is a role.
    if (!isComing) return;
    // With getTime 1000, comeTime 60 and a server time of 1045.5, 14.5 are left and the label
    // reads 14S. The text stands until the next draw.
    const left = role.getTime + role.comeTime - NetworkMgr.gateNet.serverTime;
    this.lab_onway.text = `${Math.trunc(left)}S`;
  }

  onClick(): void {
    GameAudioMgr.playClick();
    this.open();
  }

  private open(): void {
    // An id of 0 or none at all opens nothing.
    if (this.curData) NodeMgr.instance.secondMutex.showStaffItem(this.curData);
  }

  override scrollEnd(): void {
    if (this.curData) teachCell(this, this.curData, lessons, ['UIStaff'], () => this.open());
  }
}
