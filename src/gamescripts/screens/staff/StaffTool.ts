import type { Color } from '#engine';
import { gd } from '#game/data/DataDrive';
import { staffWorkState } from '#game/definitions/farmDefine';
import type { StaffRole } from '#game/restaurant/roles/StaffRole';

const { working, rest } = staffWorkState;

/** What all screens say alike of the staff. */
export class StaffTool {
  static readonly noneColor: Color = 0x8c8c8c;
  static readonly workColor: Color = 0xe56109;
  static readonly restColor: Color = 0xa2ce69;
  static readonly playColor: Color = 0xa3aadb;

  /** The whole table, by staff id. */
  static getMoreInfo() {
    return gd.config.staff;
  }

  /** The colour of what somebody is at. Nobody is hired yet without a role. */
  static colorOf(role: StaffRole | null): Color {
    if (!role) return StaffTool.noneColor;
    if (role.workState === working) return StaffTool.workColor;
    return role.workState === rest ? StaffTool.restColor : StaffTool.playColor;
  }
}
