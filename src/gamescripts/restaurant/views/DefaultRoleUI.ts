/*
 * Marks a work place on the map and opens the staff window for whoever could work there. The hid
 * given to born is all it keeps; the staff member is worked out from it anew on each query, so a
 * tap follows the current state of the staff.
 */
import { UICusTouch } from '#cfw/UICusTouch';
import { type Point, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eJumpType } from '#game/definitions/eJumpType';
import type { mapModelType } from '#game/definitions/farmDefine';
import { MapTool } from '#game/definitions/MapTool';
import { Navigation } from '#game/interface/navigation/Navigation';
import { BaseMapItem } from './BaseMapItem';

/** Below this, a position is one of the farm's lands. */
const firstFacility = 100;

/** Stands where somebody could work; a tap shows who. */
export class DefaultRoleUI extends BaseMapItem {
  @part(UICusTouch) clickBtn!: UICusTouch;

  hid = '';

  override initialize(): void {
    super.initialize();
    // Without a staff id there is nobody to show, so the button doesn't want the touch.
    this.clickBtn.isWanted = () => !!this.staffId;
    this.clickBtn.endListener = () => this.showStaff();
  }

  born(hid: string, point: Point | undefined, map: mapModelType): void {
    this.setupUi();
    this.hid = hid;
    if (point) this.registBornGrid(point);
    this.addSelfInMapShow(map);
    this.checkCameraShow();
  }

  private showStaff(): void {
    const { staffId } = this;
    if (staffId) Navigation.inst.JumpTo(eJumpType.UIStaff, staffId, true);
  }

  /** Who could work here. */
  private get staffId(): number | null | undefined {
    const { staffs } = gd.room;
    const pid = MapTool.getTablePidByHid(this.hid);
    // Position 100 and above asks by position; 99 and below is land, where the land's type and the
    // seat decide the staff type, seat 1 being the sender.
    if (pid >= firstFacility) return staffs.workPlaces.getNextNpcIdByPid(pid);
    const isSender = MapTool.getSeatIndexByHid(this.hid) === 1;
    return staffs.workPlaces.getFirstStaffIdByRoleType(
      staffs.workPlaces.getFarmStaffTypeByLandType(pid, isSender)!,
    );
  }
}
