import { gd } from '#game/data/DataDrive';
import { eEventMap } from '../../definitions/eEventMap';
import { AniPlayName, staffRestState, staffWorkState } from '../../definitions/farmDefine';
import { MapTool } from '../../definitions/MapTool';
import { StaffRole } from '../roles/StaffRole';
import { RoleUI } from './RoleUI';

const hotSpring = 150001;

/** The figure of one of the staff, who rest now and then. */
export class StaffRoleUI extends RoleUI {
  override onEnable(): void {
    super.onEnable();
    // Without an id, everybody looks for themselves.
    this.hear(eEventMap.staffRestStateFresh, (hid?: string) => {
      if (!hid || hid === this.role?.hid) this.checkRestAni();
    });
  }

  override freshActive(reposition?: boolean): void {
    super.freshActive(reposition);
    this.checkRestAni();
  }

  /** Who rests in the hot spring bathes. */
  checkRestAni(): void {
    const { role } = this;
    if (!(role instanceof StaffRole) || role.workState !== staffWorkState.noWork) return;
    if (role.resetState !== staffRestState.rest || !role.restPos) return;
    if (MapTool.getTablePidByHid(role.restPos) !== hotSpring) return;
    if (!this.aniRole) this.showSkeleton(gd.config.staff[role.id]?.image_1);
    this.playAniByName(AniPlayName.bathRest);
  }
}
