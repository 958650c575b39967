import { Component } from '#engine';
import { gd } from '#game/data/DataDrive';
import type { RoleType } from '#game/definitions/farmDefine';
import type { StaffRole } from '#game/restaurant/roles/StaffRole';
import { OutDoorNpcMove } from './OutDoorNpcMove';
import { OutDoorNpcSkill } from './OutDoorNpcSkill';

/** Between two pieces of work, for those whose skill doesn't say (seconds). */
const usualRest = 30;

/** Somebody who works on the farm. */
export abstract class OutDoorNpcCommon extends Component {
  landId = 0;
  /** 0: nobody. */
  roleId = 0;
  readonly skill = new OutDoorNpcSkill();
  readonly move = new OutDoorNpcMove(this);
  /** The roster knows who it is. */
  protected isKnown = false;

  /** Who can have this work. */
  protected abstract readonly jobs: readonly RoleType[];

  get isUnlock(): boolean {
    return this.roleId > 0;
  }

  get cfgStaff() {
    return gd.config.getStaffInfo(this.roleId);
  }

  setRoleId(id: number): void {
    if (id === this.roleId) return;
    this.roleId = id;
    this.isKnown = false;
    this.getToKnow();
  }

  /** The farm may hear of somebody before the roster does. */
  protected getToKnow(): void {
    const staff = gd.room?.staffs.getRoleById(this.roleId);
    if (!staff || !this.jobs.includes(staff.type)) return;
    this.isKnown = true;
    this.skill.begin();
    this.freshRoleInfo(staff);
  }

  /** The skill may have a new level. */
  freshRoleInfo({ skillData }: StaffRole): void {
    this.skill.cdTime = skillData.value3 || usualRest;
  }

  /** A piece of work is done. */
  sendStaffSkillProUp(): void {
    gd.room.staffs.skills.sendStaffSkillProUp(this.roleId);
  }

  c_scheduleUpdate(): void {
    if (this.isUnlock && !this.isKnown) this.getToKnow();
  }

  c_scheduleFrame(dt: number): void {
    this.move.c_scheduleFrame(dt);
  }
}
