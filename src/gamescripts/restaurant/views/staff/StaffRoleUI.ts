import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import {
  AniPlayName,
  Place,
  roleActState,
  staffRestState,
  staffWorkState,
} from '#game/definitions/farmDefine';
import { MapTool } from '#game/definitions/MapTool';
import type { StaffRestPot } from '#game/restaurant/facilities/StaffRestPot';
import type { StaffRole } from '#game/restaurant/roles/StaffRole';
import { RoleUI } from '#game/restaurant/views/RoleUI';

/** Works at any counter, for those without a figure of their own. */
const anyWorker = 'order1_work_1';

/** The figure of one of the staff, who work at a post or walk about, and rest now and then. */
export class StaffRoleUI extends RoleUI {
  declare role: StaffRole | undefined;

  override setRole(role: StaffRole): void {
    this.setupUi();
    super.setRole(role);
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.staffRestStateFresh, (hid) => this.onStateFresh(hid));
  }

  override freshActive(reposition?: boolean): void {
    super.freshActive(reposition);
    this.onStateFresh();
  }

  /** Somebody does something else now; without an id, everybody looks for themselves. */
  onStateFresh(hid?: string): void {
    if (!this.role || (hid && hid !== this.role.hid)) return;
    this.checkRestAni();
    this.freshDisplay();
  }

  protected override takePlace(): void {
    super.takePlace();
    this.onStateFresh();
  }

  get isWorking(): boolean {
    return this.role?.workState === staffWorkState.working;
  }

  // At the post

  /** What is to be seen of one who stands at a post; those who walk about have none. */
  protected get postClip(): string | undefined {
    return undefined;
  }

  /** Work that has only one side is drawn as it is to be seen. */
  protected get postScale(): number {
    return 1;
  }

  protected override setAniDisplay(): void {
    if (this.aniRole) return;
    if (this.isWorking && this.postClip) {
      this.showSkeleton(gd.config.staff[this.role!.id]?.image_1 || anyWorker);
      this.playPostClip();
    } else super.setAniDisplay();
  }

  protected playPostClip(): void {
    if (!this.isWorking || !this.postClip) return;
    this.playAniByName(this.postClip);
    this.resetAniRoleScale(this.postScale);
  }

  /** Shows what it does now. */
  protected freshDisplay(): void {
    this.playPostClip();
  }

  // At rest

  /** Where it rests now. */
  private get restSeat(): string | undefined {
    const { workState, resetState, restPos } = this.role!;
    return workState === staffWorkState.noWork && resetState === staffRestState.rest ? restPos : undefined;
  }

  /** Who rests looks the way the seat does; in the hot spring one bathes. */
  checkRestAni(): void {
    const seat = this.restSeat;
    if (!seat) return;
    const pid = MapTool.getTablePidByHid(seat);
    const cave = gd.room.tableCave.findCaveByPid(pid) as StaffRestPot | null;
    this.setForward(cave?.seatForward[MapTool.getSeatIndexByHid(seat)] ?? this.forward);
    if (pid === Place.hotSpring) this.playAniByName(AniPlayName.bathRest);
    else this.freshAniByForward(roleActState.idle);
  }

  protected override wordOf(state: roleActState): string {
    return state === roleActState.idle && this.restSeat ? 'sit' : super.wordOf(state);
  }
}
