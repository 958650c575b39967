/*
 * Keeps the hired staff in step with the server's records and drives them through time. Records
 * from the login, from answers and after a lost connection end in freshStaffByServ, save for staff
 * who simply go on after a reconnect. Screens and the map hear of changes by events, and
 * postsChanged is called when posts may be filled differently. What a role does in a second or a
 * frame depends on its workState. The one Roster is shared with jobs, skills and workPlaces, so a
 * newly hired role is known to all of them at once.
 */
import { Logger } from '#cfw/Logger';
import { gd } from '#game/data/DataDrive';
import { FrameBase } from '#game/data/FrameBase';
import { tellScreens } from '#game/data/tellScreens';
import { eEventMapBag } from '#game/definitions/EventBagId';
import { eEventMap } from '#game/definitions/eEventMap';
import {
  isRoomNpc,
  mapModelType,
  RoleType,
  staffRestState,
  staffWorkState,
  taskTargetType,
} from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import type { PositionMgr } from '#game/restaurant/facilities/PositionMgr';
import type { Role } from '#game/restaurant/roles/Role';
import type { StaffRole } from '#game/restaurant/roles/StaffRole';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { CMD, type GameMessages, type StaffInfo } from '#protocol';
import { Jobs } from './Jobs';
import { makeStaff, type StaffOf } from './makeStaff';
import { anyState, Roster } from './Roster';
import { StaffSkills } from './StaffSkills';
import { WorkPlaces } from './WorkPlaces';

const { working, coming, noWork } = staffWorkState;

/** Without work one walks only to a rest, and back. */
const walksWithoutWork: readonly (staffRestState | undefined)[] = [
  staffRestState.goOutPoint,
  staffRestState.backHome,
  staffRestState.onHireGoHome,
];

/** Everybody whom the player has hired: who they are, and what each second brings them. */
export class StaffMgr extends FrameBase {
  /**
   * Stands before jobs and skills, because fields are set up in the order written and both of them
   * take it.
   */
  readonly staffMap = new Roster();
  /** Where each of them works, or rests. */
  readonly workPlaces: WorkPlaces;
  /** What those at work are doing. */
  readonly jobs = new Jobs(this.staffMap);
  /** What they learn, and what it brings. */
  readonly skills = new StaffSkills(this.staffMap);
  /** Of the restaurant's first answer. Nobody reads it. */
  unlockStaffs: readonly number[] = [];

  /** `postsChanged`: somebody may have begun to work, or stopped. */
  constructor(
    private readonly tableCave: PositionMgr,
    private readonly postsChanged: () => void,
  ) {
    super();
    this.workPlaces = new WorkPlaces(this.staffMap, tableCave);
  }

  override cnetDealBufferMessage({ cmd, data }: ServerMessage): void {
    switch (cmd) {
      case CMD.S2c_Sync_hire_staff:
        if (data.staff) this.receiveHired(data.staff);
        break;
      case CMD.C2s_Rsp_Staff_Level_Up:
        // Told of every answer, a refusal included; the record itself is taken over only with
        // result 0.
        this.skills.levelAnswered();
        if (data.result === 0 && data.staff) this.receiveLevel(data.staff);
        break;
      case CMD.C2s_Rsp_Use_exp_card:
        this.skills.receiveCard(data);
        break;
      case CMD.C2s_Rsp_Staff_To_Work:
        this.receiveWork(data);
        break;
      case CMD.C2s_Rsp_Staff_Skill_ProUp:
        // Without staffServFresh, unlike the other updates of known staff.
        this.updateStaffsByServ(data.staff, false);
    }
  }

  // Records of the server

  /** The login. */
  initByServer(records: readonly StaffInfo[]): void {
    for (const record of records) this.createStaffByServer(record);
    tellScreens(eEventMapBag.FreshStaffBtnState);
  }

  /**
   * After a lost connection. Everybody goes on, but for those of whom an answer may have been lost: whoever was hired,
   * was given a post or lost it as the connection broke, or still waits for a first post.
   */
  resetStaffsByServ(records: readonly StaffInfo[]): void {
    for (const record of records) {
      const role = this.getRoleById(record.tid);
      // The record knows the cards that have arrived.
      role?.clearLocalExp();
      // Goes on only if both sides agree on the workState and no walk home after hiring is under
      // way. Somebody working here but without work in the record is set up afresh below, and so
      // is an id that has no role yet.
      const goesOn = role?.workState === record.state && role.resetState !== staffRestState.onHireGoHome;
      if (goesOn) role.resetByServ(record);
      else this.updateStaffsByServ([record]);
    }
    // Once after all records, so that the listener sees the whole staff in its final state.
    this.postsChanged();
  }

  updateStaffsByServ(records: readonly StaffInfo[], notify = true): void {
    for (const record of records) {
      if (this.staffMap.has(record.tid)) this.freshStaffByServ(record);
      else this.createStaffByServer(record);
      if (notify) this.emitCenterEvent(eEventMap.staffServFresh, { tid: record.tid });
    }
  }

  createStaffByServer(record: StaffInfo): void {
    const row = gd.config.staff[record.tid];
    // Staff without a row in the config are passed over, since the row decides which kind of role
    // to make.
    if (!row) return;
    // In the roster first: freshStaffByServ finds the role by its id and would otherwise return at
    // once.
    this.staffMap.hire(record.tid, makeStaff(row.staffType));
    this.freshStaffByServ(record);
  }

  freshStaffByServ(record: StaffInfo): void {
    const role = this.getRoleById(record.tid);
    if (!role) return;
    // Has to come before resetByServ: the step from rest to work shows only while the role still
    // has its old state.
    if (role.workState === noWork && record.state === working) role.freeRestStateBecGoWork();
    role.resetByServ(record);
    // Judged by the state after the record was taken over, and done before defaultBorn places the
    // role.
    if (role.workState === noWork) role.sendHome();
    role.defaultBorn();
    const isOnFarm = !isRoomNpc(role.type);
    if (role.workState === working && isOnFarm) {
      // Present map and goal are set alike, so staff of the farm have no way to go.
      role.inMapType = mapModelType.farm;
      role.goMapType = mapModelType.farm;
    }
    tellScreens(eEventMapBag.FreshStaffBtnState);
  }

  rolesReset(): void {}

  hireStaff(staffId: number): void {
    this.network.sendCmdData(CMD.C2s_Hire_Staff, { staffId });
  }

  private receiveHired(record: StaffInfo): void {
    const { tid } = record;
    // Kept quiet, because the event follows below, and only for those who are not sent to rest.
    this.updateStaffsByServ([record], false);
    const role = this.getRoleById(tid);
    if (!role) return;
    // No travel time left means arrived: with a comeTime of 0 the newcomer becomes noWork and goes
    // to rest, with 5 they stay on the way.
    if (role.workState === coming && role.comeTime <= 0) role.workState = noWork;
    if (role.workState === noWork) role.onHireRest();
    else this.emitCenterEvent(eEventMap.staffServFresh, { tid });
    gd.task.addTaskPro(taskTargetType.hireStaffByType, role.type);
    gd.trackEvent.staffUnlock(tid);
  }

  private receiveLevel(record: StaffInfo): void {
    const { tid } = record;
    this.updateStaffsByServ([record]);
    this.emitCenterEvent(eEventMap.staffExpUpdate, tid);
    gd.map.outDoor.workers.eventStaffSkillProUp(tid);
    tellScreens(eEventMapBag.FreshStaffBtnState);
    gd.trackEvent.staffUnlock(tid);
  }

  private receiveWork({ result, roomData, staff }: GameMessages['C2s_Rsp_Staff_To_Work']): void {
    Logger.i('员工工作变化', result, roomData, staff);
    // The caves come first, so that the look-up of the tea seller's place and the fresh roles meet
    // the new data.
    if (roomData) this.tableCave.resetCaveDataFromServ(roomData);
    for (const { tid } of staff) {
      const isTeaSeller = this.getRoleById(tid)?.type === RoleType.teaSeller;
      const cave = isTeaSeller && this.tableCave.getCavesByNpcId(tid)[0];
      if (cave) this.emitCenterEvent(eEventMap.buildDynamicUpdate, cave.pid);
    }
    // Applied whatever the result; only the news to the workshop needs result 0.
    this.updateStaffsByServ(staff);
    this.postsChanged();
    if (result === 0 && roomData) gd.map.outDoor.workshop.eventStaffServFresh(roomData.id);
  }

  // Each second and each frame, as the restaurant calls it

  override scheduleUpdate(interval = 1): void {
    for (const role of this.staffMap.members) {
      if (role.workState === working) role.scheduleUpdate(interval);
      // Asked of everybody, also of those at work, and after their update of this second.
      role.checkRestState();
    }
  }

  override scheduleFrame(dt: number): void {
    for (const role of this.staffMap.members) {
      const { workState, resetState } = role;
      // Newcomers only count down their time. Those without work move only in the states of
      // walksWithoutWork, and otherwise stand still.
      if (workState === coming) role.comingDownTime(dt);
      else if (workState === working || (workState === noWork && walksWithoutWork.includes(resetState))) {
        role.scheduleFrame(dt);
      }
    }
  }

  // Look-ups

  getRoleById(id: number): StaffRole | null {
    return this.staffMap.get(id) ?? null;
  }

  getRoleByHid(hid: string): StaffRole | null {
    return this.staffMap.members.find((role) => role.hid === hid) ?? null;
  }

  /** Those at work, or all with `onlyWorking` off. */
  getRolesByTypeAndState<Type extends RoleType>(
    type: Type,
    state: number = anyState,
    onlyWorking = true,
  ): StaffOf<Type>[] {
    return this.staffMap.ofType(type, [state], onlyWorking);
  }

  getRolesByTypeAndStates<Type extends RoleType>(type: Type, states: readonly number[]): StaffOf<Type>[] {
    return this.staffMap.ofType(type, states);
  }

  getStaffNumByTypeAndState(type: RoleType, state = anyState, onlyWorking = true): number {
    return this.getRolesByTypeAndState(type, state, onlyWorking).length;
  }

  getRolesByWorkState(workState: staffWorkState): StaffRole[] {
    return this.staffMap.ofWorkState(workState);
  }

  get actor(): StaffOf<RoleType.actor> | null {
    // The singer of lowest id who is at work; one who is hired but resting gives null.
    return this.getRolesByTypeAndState(RoleType.actor)[0] ?? null;
  }

  isHireStaffOrder_xiaoxiao(): boolean {
    // Asks only whether she is hired, so it holds at rest too, unlike the look-ups by type.
    return this.staffMap.has(GameMacro.Staff_Order_xiaoxiao);
  }

  isHireStaffWait_zhenzhu(): boolean {
    return this.staffMap.has(GameMacro.Staff_Waiter_zhenzhu);
  }

  getRoomNpcsByMapType(mapType: mapModelType): StaffRole[] {
    return this.getRolesByWorkState(working).filter(
      ({ inMapType, type }) => inMapType === mapType && isRoomNpc(type),
    );
  }

  filterRolesWithRoleType<Member extends Role>(roles: readonly Member[], mapType: mapModelType): Member[] {
    // For the room it keeps the room's own staff, for any other map all the others. Where a role
    // is right now plays no part.
    return roles.filter(({ type }) => isRoomNpc(type) === (mapType === mapModelType.room));
  }

  /** The ids on a page of the roster's screen. */
  getRoleByType(showType: number): number[] {
    // Read from the config and not from the roster, so staff not yet hired are on the page as
    // well.
    return Object.values(gd.config.staff)
      .filter((row) => row.showType === showType)
      .map(({ id }) => id);
  }
}
