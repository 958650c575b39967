/*
 * Turns a running skill into popularity: second by second the role brings its state in line with
 * skillOn, announces the change, and passes value3 on to drumGrow while the skill lasts.
 */
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { drumPlayerState, RoleType } from '#game/definitions/farmDefine';
import { StaffRole } from './StaffRole';

const { play, wait } = drumPlayerState;

/** Beats the drum in each second in which its skill is on, and makes the restaurant popular. */
export class DrumPlayerRole extends StaffRole {
  override state = play;
  override type = RoleType.drumPlayer;

  override scheduleUpdate(interval = 1): void {
    super.scheduleUpdate(interval);
    this.scheduleWork();
  }

  private scheduleWork(): void {
    const { skillOn, value3 } = this.skillData;
    const { staffs, popular } = gd.room;
    // True just at a change, play with the skill off or wait with it on, so the seconds between
    // repeat neither the event nor the progress.
    if (skillOn !== (this.state === play)) {
      this.state = skillOn ? play : wait;
      this.emit(eEventMap.drmpPlayerStateFresh);
      if (!skillOn) staffs.skills.onStaffSkillProUp(this, 1);
    }
    if (!skillOn) return;
    popular.drumGrow(value3);
    this.emit(eEventMap.staffHitDrum);
  }
}
