/** The kitchen's helpers, who stay at their posts. */
import { eEventMap } from '#game/definitions/eEventMap';
import { AniPlayName } from '#game/definitions/farmDefine';
import { StaffRoleUI } from './StaffRoleUI';

/**
 * Has one clip for the whole time at the post; the base class plays it just while the helper is
 * working.
 */
export class HearthBowlUI extends StaffRoleUI {
  protected override get postClip(): string {
    return AniPlayName.facilityWork;
  }
}

export class HearthWashUI extends StaffRoleUI {
  protected override get postClip(): string {
    return AniPlayName.facilityWork;
  }
}

/** Cuts while the skill is on. */
export class HearthCutUI extends StaffRoleUI {
  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.waiterCutSkillStateFresh, (hid) => this.onStateFresh(hid));
  }

  /**
   * Needs a role. The base class asks isWorking first, which is false without one, so the skill is
   * not read too early.
   */
  protected override get postClip(): string {
    return this.role!.skillData.skillOn ? AniPlayName.cookPlay : AniPlayName.wait;
  }
}
