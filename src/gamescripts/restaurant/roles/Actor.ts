/*
 * Alternates between resting for value1 seconds and singing for value3, and switches the song's
 * speed-up along with it. While it sings, startCircle sends it to a random open stop, actorBehv
 * turns the walk into a stay with an end, and checkNextMove then starts the next walk. Both phases
 * and stays are measured by curTimePro, which beginPhase sets to sTime and each later update moves
 * on by one.
 */
import { random } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { actorSingState, actorState, RoleType } from '#game/definitions/farmDefine';
import { StaffRole } from './StaffRole';

const { idle, sing } = actorState;
const { walk, stay, goBack } = actorSingState;

/** Rests at the stage, then sings while strolling through the restaurant, and everybody is faster. */
export class Actor extends StaffRole {
  override state = idle;
  override type = RoleType.actor;
  /** Seconds at each stop, the stop, and when it goes on. */
  stayOnePosTime = 0;
  nowStayPos = -1;
  nextGoTimer: number | undefined;
  stayState = stay;
  startTimer: number | undefined;
  nextStateTimer: number | undefined;

  override scheduleUpdate(interval = 1): void {
    super.scheduleUpdate(interval);
    // The first update only begins a rest, since there is no phase yet whose end could be checked.
    if (this.nextStateTimer === undefined) {
      this.startIdle();
      this.stayOnePosTime = gd.config.gameConfig.actor_stayTime;
      return;
    }
    if (this.isPast(this.nextStateTimer)) {
      const { song } = gd.room;
      if (this.state === idle) {
        this.startSing();
        song.speedUp();
      } else {
        this.startIdle();
        song.noSpeedUp();
      }
    }
    if (this.state === sing) this.checkNextMove();
    this.curTimePro! += 1;
  }

  private isPast(end: number): boolean {
    // The end itself still belongs to the phase: one begun at 100 for 10 seconds is past at 111,
    // not at 110.
    return this.curTimePro! > end;
  }

  private beginPhase(state: actorState, duration: number): void {
    this.state = state;
    this.startTimer = this.sTime;
    this.nextStateTimer = this.startTimer + duration;
    this.curTimePro = this.startTimer;
  }

  startIdle(): void {
    this.moveSpeed = this.row.workSpeed;
    this.beginPhase(idle, this.skillData.value1);
    this.stopCircle();
  }

  startSing(): void {
    this.beginPhase(sing, this.skillData.value3);
    this.startCircle();
    gd.room.staffs.skills.onStaffSkillProUp(this, 1);
  }

  override leaveWork(): void {
    // The speed-up must not outlast the singer, whose updates would otherwise end it.
    gd.room.song.noSpeedUp();
    this.state = idle;
  }

  // Strolling

  private startCircle(): void {
    const next = this.getRanNextPos();
    // With no other stop open it stays where it is. If its stay is over, the timer remains past
    // and the next update tries again.
    if (next === undefined) return;
    this.nowStayPos = next;
    this.stayState = walk;
    this.goPoint(gd.mapmgr!.points.actorPoint[next]!);
    this.emit(eEventMap.actorStateUpdate, this.hid);
  }

  private stopCircle(): void {
    this.nextGoTimer = undefined;
    this.stayState = goBack;
    this.goMyPoint();
  }

  /** Another stop than this one; some are there only with their facility. */
  private getRanNextPos(): number | undefined {
    const { actorPointLinkId } = gd.mapmgr!.points;
    const stops = actorPointLinkId.flatMap((pid, index) => {
      const isOpen = !pid || gd.room.tableCave.findCaveByPid(pid)?.checkCanUse();
      // Standing at stop 1 with 0, 1 and 2 open, it draws from 0 and 2. The initial -1 rules out
      // none.
      return isOpen && index !== this.nowStayPos ? [index] : [];
    });
    return stops.length > 0 ? random.pick(stops) : undefined;
  }

  private checkNextMove(): void {
    if (this.stayState !== stay || this.nextGoTimer === undefined || !this.isPast(this.nextGoTimer)) return;
    this.startCircle();
  }

  override actorBehv(): void {
    // A stop reached in the song gets a time to go on. Its own point, reached after goBack, gets
    // none, so checkNextMove leaves it there.
    if (this.state === sing && this.stayState === walk) this.nextGoTimer = this.sTime + this.stayOnePosTime;
    else if (this.stayState !== goBack) return;
    this.stayState = stay;
    this.emit(eEventMap.actorStateUpdate, this.hid);
  }
}
