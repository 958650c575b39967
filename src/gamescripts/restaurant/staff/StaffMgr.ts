import { gd } from '#game/data/DataDrive';
import { FrameBase } from '#game/data/FrameBase';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { CMD, type StaffInfo } from '#protocol';
import { staffWorkState } from '../../definitions/farmDefine';
import type { RoomCave } from '../facilities/RoomCave';

/** Teach the tutorial what they do. */
const xiaoxiao = 400020005;
const zhenzhu = 400020001;

/** One of the staff, as far as other models ask. */
export interface StaffMember {
  id: number;
  type: number;
  state: number;
  /** The strengths of the skill. */
  skillData: { value1: number; value2: number; value3: number };
}

/** Everybody whom the player has hired. */
export class StaffMgr extends FrameBase {
  readonly staffMap = new Map<number, StaffMember>();

  updateStaffsByServ(records: readonly StaffInfo[]): void {
    for (const record of records) this.updateMember(record);
  }

  private updateMember({ tid, state, reSkill }: StaffInfo): void {
    const row = gd.config.staff[tid];
    if (!row) return;
    const old = this.staffMap.get(tid);
    const skillData = reSkill
      ? { value1: reSkill.value_1, value2: reSkill.value_2, value3: reSkill.value_3 }
      : (old?.skillData ?? { value1: 0, value2: 0, value3: 0 });
    this.staffMap.set(tid, { id: tid, type: row.staffType, state, skillData });
  }

  /** Who of this kind is at work. */
  getRolesByTypeAndState(type: number): StaffMember[] {
    return [...this.staffMap.values()].filter(
      (member) => member.type === type && member.state === staffWorkState.working,
    );
  }

  resetCookTime(): void {}
  resetOrderTime(): void {}
  resetWaiterSpeed(): void {}

  get actor(): { startSing(): void } | null {
    return null;
  }

  checkStaffGoCave(_cave: RoomCave): void {}

  isHireStaffOrder_xiaoxiao(): boolean {
    return this.staffMap.has(xiaoxiao);
  }

  isHireStaffWait_zhenzhu(): boolean {
    return this.staffMap.has(zhenzhu);
  }

  /** Reports work that brings on the member's skill. */
  sendStaffSkillProUp(tid: number, skillPrograss = 1): void {
    if (tid > 0) this.network.sendCmdData(CMD.C2s_Staff_Skill_ProUp, { skillPros: [{ tid, skillPrograss }] });
  }

  override cnetDealBufferMessage({ cmd, data }: ServerMessage): void {
    if (cmd === CMD.S2c_Sync_hire_staff && data.staff) this.updateStaffsByServ([data.staff]);
    else if (cmd === CMD.C2s_Rsp_Staff_Skill_ProUp) this.updateStaffsByServ(data.staff);
    else if (cmd === CMD.C2s_Rsp_Staff_To_Work) this.updateStaffsByServ(data.staff);
  }
}
