import { random } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import {
  type facilityBuffType,
  facilityCaveType,
  farmDefine,
  mapModelType,
  RoleType,
  staffRestState,
  staffRoleState,
  staffWorkState,
} from '#game/definitions/farmDefine';
import { MapTool } from '#game/definitions/MapTool';
import { StaffRestPot } from '#game/restaurant/facilities/StaffRestPot';
import { skillStep } from '#game/restaurant/staff/skillStep';
import type { StaffInfo } from '#protocol';
import { Role } from './Role';
import { StaffSkillData } from './StaffSkillData';

const { working, noWork } = staffWorkState;

/** Those who stand at a post of their facility as soon as they work there. */
const standing: readonly RoleType[] = [
  RoleType.cook,
  RoleType.waiter,
  RoleType.cleanWaiter,
  RoleType.doorWaiter,
  RoleType.actor,
];

/** One of the staff: at work, resting for a moment, or at home. */
export class StaffRole extends Role {
  override state: number = staffRoleState.wait;
  workState = noWork;
  /** The server's time of the hiring. */
  getTime = 0;
  skillLevel = 0;
  /** Experience of cards that the server hasn't confirmed yet. */
  tempSkillPro = 0;
  protected _skillPro = 0;
  readonly skillData = new StaffSkillData();
  resetState: staffRestState | undefined;
  /** The seat on which it rests, or to which it goes. */
  restPos: string | undefined;
  startRestTimer: number | undefined;
  endRestTimer: number | undefined;

  resetByServ({ tid, state, getTime, skillLevel, skillPrograss, reSkill }: StaffInfo): void {
    this.id = tid;
    this.hid = `${tid}`;
    this.workState = state;
    this.getTime = getTime;
    this.skillLevel = skillLevel;
    this._skillPro = skillPrograss;
    this.skillData.initByServer(reSkill, tid);
  }

  protected get row() {
    return gd.config.staff[this.id]!;
  }

  protected get isWorking(): boolean {
    return this.workState === working;
  }

  // Experience

  get skillPro(): number {
    return this._skillPro + this.tempSkillPro;
  }
  set skillPro(experience: number) {
    this._skillPro = experience;
  }

  resetExpByServ(experience: number): void {
    this._skillPro = experience;
  }

  localAddExp(amount: number): void {
    this.tempSkillPro += amount;
  }

  clearLocalExp(): void {
    this.tempSkillPro = 0;
  }

  /** What the next level needs, or the last one needed. */
  get lvMaxExp(): number {
    return skillStep(this.row.bSkill, this.skillLevel + 1).experience;
  }

  static getAskillValueById(talentId: number): number {
    return gd.config.staffASkill[talentId]?.value ?? 0;
  }

  // At work

  /** The facility where it works. */
  protected get workCave() {
    return gd.room.tableCave.getCavesByNpcId(this.id)[0];
  }

  /** What the levels of that facility add to an effect. */
  protected effectOfPost(buff: facilityBuffType): number {
    const cave = this.workCave;
    return cave ? gd.room.tableCave.desks.getCaveAskillNum(cave.pid, cave.level, buff) : 0;
  }

  goMyPoint(): void {
    const cave = this.workCave;
    if (cave) this.goPointAt(cave.pid, cave.poss[cave.getNpcPosIndex(this.id)]);
  }

  /** Appears at its post. */
  defaultBorn(): void {
    if (!this.isWorking || this.nowGrid) return;
    const cave = this.workCave;
    if (!cave) return;
    let post: number | undefined;
    // Tea makers share their hearth.
    const isAlone = this.type === RoleType.cook && cave.ptype !== facilityCaveType.hearth_teaMake;
    if (isAlone) post = MapTool.getHearthCookIndex(cave.ptype);
    else if (standing.includes(this.type)) post = cave.getNpcPosIndex(this.id);
    const point = post === undefined ? undefined : cave.poss[post];
    if (point) this.resetPos(point);
  }

  override scheduleUpdate(_interval = 1): void {
    if (this.skillData.scheduleUpdate(this.sTime)) this.onSkillStateChange();
  }

  /** The skill has switched on or off. */
  onSkillStateChange(): void {}

  /** The server knows of no work for it: it is at home, and others do what it has left undone. */
  sendHome(): void {
    this.freeRestSeat();
    this.resetState = staffRestState.inHome;
    this.cleanPosInfo();
    this.cleanWalkInfo();
    this.skillData.skillOn = false;
    this.emit(eEventMap.hideRestStaffRole, this.hid);
    this.inMapType = mapModelType.room;
    this.leaveWork();
  }

  /** Puts down whatever it is at. */
  leaveWork(): void {}

  // Hired

  /** Seconds from the hiring until it is here. */
  get comeTime(): number {
    return this.row.getTime;
  }

  /** In each frame while it comes. */
  comingDownTime(_dt: number): void {
    if (this.sTime >= this.getTime + this.comeTime) this.onHireRest();
  }

  /** It is here: there is work, or it goes home for now. */
  onHireRest(): void {
    this.workState = noWork;
    this.resetState = staffRestState.onHireGoHome;
    if (gd.room.staffs.workPlaces.checkWorkPosForIdelStaff(this)) {
      this.emit(eEventMap.staffServFresh, { tid: this.id });
    } else this.goKobuHome();
  }

  goKobuHome(): void {
    const { staffHirePoint } = gd.mapmgr!.points;
    this.emit(eEventMap.outRestStaffRole, { hid: this.hid });
    if (!this.nowGrid && staffHirePoint) this.resetPos(staffHirePoint);
    this.goHome();
  }

  private goHome(): void {
    const { staffRestHomePoint } = gd.mapmgr!.points;
    if (staffRestHomePoint) this.goPoint(staffRestHomePoint, mapModelType.room);
  }

  // Without work: from home to a seat, and back

  private get restCave(): StaffRestPot | undefined {
    const cave = this.restPos && gd.room.tableCave.findCaveByPid(MapTool.getTablePidByHid(this.restPos));
    return cave instanceof StaffRestPot ? cave : undefined;
  }

  goRest(seatHid: string): void {
    const { staffRestHomePoint } = gd.mapmgr!.points;
    this.restPos = seatHid;
    this.resetState = staffRestState.goOutPoint;
    this.emit(eEventMap.outRestStaffRole, { hid: this.hid });
    if (!this.nowGrid && staffRestHomePoint) this.resetPos(staffRestHomePoint);
    const cave = this.restCave;
    if (cave) this.goPointAt(cave.pid, cave.arrivePos);
  }

  /** All walks of those without work end here. */
  override checkStaffRest(): boolean {
    if (this.isWorking) return false;
    if (this.resetState === staffRestState.goOutPoint) this.sitDown();
    else this.comeHome();
    return true;
  }

  private comeHome(): void {
    this.resetState = staffRestState.inHome;
    this.emit(eEventMap.hideRestStaffRole, this.hid);
    gd.room.staffs.workPlaces.checkWorkPosForIdelStaff(this);
  }

  private jumpTo(pos: { x: number; y: number } | null | undefined): void {
    if (!pos) return;
    this.resetPos(pos);
    this.emit(eEventMap.resetRolePos, { hid: this.hid, pos });
  }

  private sitDown(): void {
    const { restBaseTime, restRandomTime } = farmDefine;
    this.jumpTo(this.restCave?.getSeatPosByIndex(MapTool.getSeatIndexByHid(this.restPos!)));
    this.resetState = staffRestState.rest;
    this.startRestTimer = this.sTime;
    this.endRestTimer = this.startRestTimer + restBaseTime + random.whole(0, restRandomTime);
    this.emit(eEventMap.staffRestStateFresh, this.hid);
  }

  /** In each second: gets up when it has rested. */
  checkRestState(): void {
    if (this.isWorking || this.resetState !== staffRestState.rest || this.endRestTimer! > this.sTime) return;
    this.resetState = staffRestState.backHome;
    this.jumpTo(this.restCave?.arrivePos);
    this.freeRestSeat();
    this.goHome();
  }

  /** Gives its rest seat back, if it has one. */
  private freeRestSeat(): void {
    if (this.restPos) this.restCave?.releaseSeat(this.restPos, this.hid);
    this.restPos = undefined;
  }

  /** There is work: whatever it did in its free time ends. */
  freeRestStateBecGoWork(): void {
    const wasOut = this.resetState !== staffRestState.inHome;
    this.freeRestSeat();
    this.cleanPosInfo();
    this.cleanWalkInfo();
    this.resetState = staffRestState.inHome;
    if (wasOut) this.emit(eEventMap.hideRestStaffRole, this.hid);
  }
}
