/*
 * Runs a round of three phases in skillState_clean: waiting for value1 seconds, cleaning for
 * value3, then the way back. Within it, actionState tells what the cleaner is doing at the moment,
 * and workOnTable which table it has taken. scheduleUpdate moves the round on by the clock, while
 * cleanerBehv continues after a walk: it starts the work at a table, or the next wait at the post.
 * Time alone doesn't end the way back.
 */
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import {
  cleanActionState,
  cleanAreaPos,
  cleanWaiterRoleState,
  facilityBuffType,
  farmDefine,
  RoleType,
  skillStateClean,
} from '#game/definitions/farmDefine';
import { MapTool } from '#game/definitions/MapTool';
import type { StaffInfo } from '#protocol';
import { StaffRole } from './StaffRole';

const { wait, cleaning } = cleanWaiterRoleState;

/** Seconds at a table for whose row names none. */
const usualWorkTime = 3;

/**
 * The order within an area matters: getOneAreaTable takes the first table that fits.
 */
const areas: Readonly<Record<number, readonly number[]>> = {
  1: cleanAreaPos.area1,
  2: cleanAreaPos.area2,
  3: cleanAreaPos.area3,
  4: cleanAreaPos.area4,
};

/**
 * Waits at its post for a while, then goes from table to table for a while: cleans them and brings in what guests have
 * left there.
 */
export class CleanWaiterRole extends StaffRole {
  override state = wait;
  override type = RoleType.cleanWaiter;
  baseSpeed = farmDefine.moveGridTime;
  /** Its round: waiting, cleaning, on the way back. */
  skillState_clean = skillStateClean.ideal;
  nextSkillStateTimer: number | undefined;
  actionState = cleanActionState.ideal;
  /** The area where it found something to do last. */
  workArea: number | undefined;
  workOnTable: number | undefined;
  startCleanTimer: number | undefined;
  endCleanTimer: number | undefined;

  override resetByServ(record: StaffInfo): void {
    super.resetByServ(record);
    if (this.isWorking) this.baseSpeed = this.row.workSpeed;
    else this.moveSpeed = this.baseSpeed;
  }

  override scheduleUpdate(interval = 1): void {
    super.scheduleUpdate(interval);
    this.checkSpeed();
    // With the door closed the round isn't looked at, but its end times aren't moved either.
    if (gd.room.arrivals.openDoor && this.isWorking) this.runTime();
  }

  checkSpeed(): void {
    // Reckoned from baseSpeed each time, so that the bonus doesn't pile up: 4 with an effect of
    // 0.5 gives 6, in every second.
    const factor = 1 + this.effectOfPost(facilityBuffType.waiterMoveSpeedUp);
    this.moveSpeed = this.isWorking ? Math.max(0, this.baseSpeed * factor) : farmDefine.moveGridTime;
  }

  // Its round

  private runTime(): void {
    // No timer means that the round hasn't begun, at first or after leaveWork.
    if (this.skillState_clean === skillStateClean.ideal && this.nextSkillStateTimer === undefined) {
      this.skillStartWait();
      this.state = wait;
    }
    this.checkSkillTime();
  }

  private checkSkillTime(): void {
    const { skillState_clean: phase, nextSkillStateTimer: end } = this;
    if (phase === skillStateClean.back || end === undefined) return;
    if (this.sTime <= end) {
      // Goes before isFree is read, because it may let go of the table. While the phase lasts, a
      // free cleaner looks for work in each second.
      this.checkCleanOver();
      const isFree = this.state === cleaning && this.workOnTable === undefined;
      if (phase === skillStateClean.cleaning && isFree) this.checkCleanTable();
    } else if (phase === skillStateClean.ideal) {
      this.skillState_clean = skillStateClean.cleaning;
      // getSkillDuration goes by the phase, so the phase has to be set first; otherwise this would
      // give the waiting time.
      this.nextSkillStateTimer = this.sTime + this.getSkillDuration();
      this.beginClean();
    } else {
      this.skillState_clean = skillStateClean.back;
      // The phase ends even in the middle of a table: the table is given up and its timers are
      // cleared.
      this.startIdeal();
    }
  }

  /** Seconds of the phase that begins. */
  getSkillDuration(): number {
    const { value1, value3 } = this.skillData;
    if (this.skillState_clean === skillStateClean.back) return 0;
    return this.skillState_clean === skillStateClean.ideal ? value1 : value3;
  }

  private skillStartWait(): void {
    this.skillState_clean = skillStateClean.ideal;
    this.nextSkillStateTimer = this.sTime + this.getSkillDuration();
  }

  private startIdeal(): void {
    this.clearWorkState();
    this.goBack();
  }

  private goBack(): void {
    this.actionState = cleanActionState.goMyPoint;
    this.goMyPoint();
  }

  clearWorkState(): void {
    this.state = wait;
    this.leaveTable();
  }

  override leaveWork(): void {
    this.clearWorkState();
    this.workArea = undefined;
    this.moveSpeed = this.baseSpeed;
    this.actionState = cleanActionState.ideal;
    this.skillState_clean = skillStateClean.ideal;
    // Lets runTime begin with a fresh wait when it works again.
    this.nextSkillStateTimer = undefined;
  }

  private leaveTable(): void {
    this.workOnTable = undefined;
    this.startCleanTimer = undefined;
    this.endCleanTimer = undefined;
  }

  private beginClean(): void {
    this.state = cleaning;
    this.checkCleanTable();
  }

  // Which table

  /** Goes to a table that needs it. Tells whether there is one. */
  private checkCleanTable(): boolean {
    // A table already taken is kept, so a further call walks to the same one instead of choosing
    // anew.
    this.workOnTable ??= this.checkTable();
    if (this.workOnTable === undefined) {
      this.actionState = cleanActionState.ideal;
      this.emit(eEventMap.waiterStateFresh, this.hid);
      return false;
    }
    this.goTable(this.workOnTable);
    return true;
  }

  private goTable(pid: number): void {
    this.actionState = cleanActionState.walk2Table;
    this.goPointAt(pid, gd.mapmgr!.points.getTableDropMoneyPointByPid(pid));
  }

  private checkTable(): number | undefined {
    const preferred = MapTool.getSingleArr(this.row.workpriority);
    if (!preferred) return gd.room.service.getCleanWaiterTable() ?? undefined;
    // The last area goes first, to finish it before moving on: with 3 last and 1, 2, 3 preferred,
    // it looks in 3, 1, 2, 3.
    const order = this.workArea === undefined ? preferred : [this.workArea, ...preferred];
    for (const area of order) {
      const table = this.getOneAreaTable(area);
      if (table === undefined) continue;
      this.workArea = area;
      return table;
    }
    return undefined;
  }

  private getOneAreaTable(area: number): number | undefined {
    const { staffs, tableCave } = gd.room;
    const taken = staffs.jobs.tablesBeingCleaned;
    // Tables listed as being cleaned are passed over, so that two cleaners don't go to the same
    // one.
    return areas[area]?.find((pid) => !taken.includes(pid) && tableCave.checkPosCanClean(pid));
  }

  // At a table

  private workAtTable(pid: number): void {
    const { tableCave } = gd.room;
    gd.room.staffs.skills.onStaffSkillProUp(this, 1);
    this.actionState = cleanActionState.cleaning;
    this.startCleanTimer = this.sTime;
    // A workTime of 0 counts as none too and gives 3 seconds.
    this.endCleanTimer = this.startCleanTimer + (this.row.workTime || usualWorkTime);
    // Only a table that needs it is cleaned, but money and props are taken in any case, at the
    // start of the work and not at its end.
    if (tableCave.findCaveByPid(pid)?.checkNeedClean()) tableCave.cleanCave(pid, this.id);
    tableCave.pickMoneyByPid(pid);
    tableCave.pickPropByPid(pid);
    this.emit(eEventMap.waiterStateFresh, this.hid);
  }

  private checkCleanOver(): void {
    if (this.endCleanTimer === undefined || this.sTime < this.endCleanTimer) return;
    this.leaveTable();
    // Without another table it walks home, but its state stays cleaning, so checkSkillTime can
    // still send it to a new one on the way.
    if (this.state === cleaning && !this.checkCleanTable()) this.goBack();
  }

  override cleanerBehv(): void {
    const isBack = this.actionState === cleanActionState.goMyPoint;
    if (this.state === wait) {
      // Only a return from a walk starts the next wait; otherwise a call during the wait would
      // prolong it.
      if (isBack) {
        this.actionState = cleanActionState.ideal;
        this.skillStartWait();
      }
      this.emit(eEventMap.waiterStateFresh, this.hid);
    } else if (this.workOnTable === undefined) this.checkCleanTable();
    else if (this.actionState === cleanActionState.ideal) this.goTable(this.workOnTable);
    else if (this.actionState === cleanActionState.walk2Table) this.workAtTable(this.workOnTable);
  }
}
