import { eEventMap } from '#game/definitions/eEventMap';
import { AniPlayName, Place } from '#game/definitions/farmDefine';
import { StaffRoleUI } from './StaffRoleUI';

/** Seconds until a new seller and the stall move together. */
const firstServing = 2;

/** Pours tea, in time with the stall. */
export class TeaSellerUI extends StaffRoleUI {
  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.staffDynamicUpdate, (pid) => {
      if (pid === Place.teaCounter) this.serve();
    });
  }

  protected override get postClip(): string {
    return AniPlayName.cookPlay;
  }

  protected override onSkeleton(): void {
    this.after(firstServing, this.serve);
  }

  protected override freshDisplay(): void {
    super.freshDisplay();
    this.serve();
  }

  /** Both begin anew. */
  private serve(): void {
    if (!this.isWorking || !this.aniRole) return;
    this.aniRole.forceSetAnimation(AniPlayName.cookPlay);
    this.emitCenterEvent(eEventMap.buildDynamicUpdate, Place.teaCounter);
  }
}
