import { Logger } from '#cfw/Logger';
import { gd } from '#game/data/DataDrive';
import { ModelPart } from '#game/data/ModelPart';
import {
  type facilityCaveType,
  RoleType,
  staffRestState,
  staffWorkFacilityMap,
  staffWorkState,
} from '#game/definitions/farmDefine';
import { landWorkers, needRoomInitRole } from '#game/definitions/GameMacro/figures';
import type { PositionMgr } from '#game/restaurant/facilities/PositionMgr';
import type { RoomCave } from '#game/restaurant/facilities/RoomCave';
import { StaffRestPot } from '#game/restaurant/facilities/StaffRestPot';
import type { StaffRole } from '#game/restaurant/roles/StaffRole';
import { CMD } from '#protocol';
import type { Roster } from './Roster';

const { working, noWork } = staffWorkState;

/** `fa_buff` of a desk that brings nothing but one more post. */
const onePost = '101';

/** Where everybody works. Posts change hands only when the server says so. */
export class WorkPlaces extends ModelPart {
  constructor(
    private readonly roster: Roster,
    private readonly tableCave: PositionMgr,
  ) {
    super();
  }

  // Posts

  /** The kinds of facilities at which the member can work. */
  getStaffWorkPos({ id }: StaffRole): readonly facilityCaveType[] {
    return this.getStaffWorkPosById(id);
  }

  getStaffWorkPosById(staffId: number): readonly facilityCaveType[] {
    const row = gd.config.staff[staffId];
    if (!row) return [];
    if (row.staffType === RoleType.cook) return [row.workType];
    return staffWorkFacilityMap[row.staffType as RoleType] ?? [];
  }

  /** Asks for a post for a member without one. Tells whether there may be one. */
  checkWorkPosForIdelStaff(role: StaffRole): boolean {
    if (role.workState === working) return false;
    if (landWorkers.includes(role.type)) return gd.map.outDoor.workers.npcUnlockWork(role.id);
    const kinds = this.getStaffWorkPos(role);
    if (kinds.length === 0) Logger.i('员工没有工作设施', role.id);
    for (const cave of kinds.flatMap((kind) => this.tableCave.getDataByType([kind], true))) {
      const slot = this.getStaffWorkCavePos(role, cave);
      if (slot < 0) continue;
      this.changeStaffWordPos(role.id, cave.pid, slot);
      return true;
    }
    return false;
  }

  /** The first free post, from 0, or -1. */
  private getStaffWorkCavePos({ id }: StaffRole, cave: RoomCave): number {
    const slot = cave.staffsNum;
    if (slot >= this.tableCave.getCaveFaNum(cave.pid)) return -1;
    if (!cave.npcId[slot]) return slot;
    Logger.i('工位不连续', id, cave.pid, cave.npcId);
    return -1;
  }

  changeStaffWordPos(staffId: number, pid: number, slotIndex: number): void {
    const cave = this.tableCave.findCaveByPid(pid);
    if (cave && this.getStaffWorkPosById(staffId).includes(cave.ptype)) {
      this.sendChangeStaffPos(staffId, pid, slotIndex);
    } else Logger.i('员工不能在这里工作', staffId, pid);
  }

  sendChangeStaffPos(staffId: number, posId: number, slotIndex: number): void {
    this.network.sendCmdData(CMD.C2s_Staff_To_Work, { staffId, posId, posIndex: slotIndex + 1 });
  }

  /** The facility has a new level: somebody may find work. */
  checkStaffGoCave(cave: RoomCave): void {
    const idle = this.roster.ofWorkState(noWork);
    idle
      .filter((role) => this.getStaffWorkPos(role).includes(cave.ptype))
      .some((role) => this.checkWorkPosForIdelStaff(role));
  }

  checkMapOutdoorRoleAutoToWork(): void {
    for (const role of this.roster.ofWorkState(noWork)) {
      if (landWorkers.includes(role.type)) gd.map.outDoor.workers.npcUnlockWork(role.id);
    }
  }

  // Without work

  /** The restaurant opens. */
  initNoWorkStaffs(): void {
    for (const role of this.roster.ofWorkState(noWork)) role.resetState ??= staffRestState.inHome;
  }

  checkAllIdleStaff(): void {
    for (const role of this.roster.ofWorkState(noWork)) {
      if (needRoomInitRole(role.type)) this.checkWorkPosForIdelStaff(role);
    }
  }

  /** In each second while the door is open: who is at home goes for a rest, if there is a seat. */
  checkRestZoom(): void {
    for (const role of this.roster.members) {
      if (role.workState === noWork && role.resetState === staffRestState.inHome)
        this.checkPlayPosForStaff(role);
    }
  }

  private checkPlayPosForStaff(role: StaffRole): void {
    const cave = this.tableCave.findCaveByPid(gd.config.staff[role.id]!.restPos);
    const seat = cave instanceof StaffRestPot && cave.takeFreeSeat(role.hid);
    if (seat) role.goRest(seat);
  }

  // What the screens ask

  /** Whether some facility stands at which the member can work. */
  checkStaffCanUpFacility(staffId: number): boolean {
    if (!gd.config.staff[staffId]?.workType) return true;
    return this.tableCave.getDataByType(this.getStaffWorkPosById(staffId), true).length > 0;
  }

  private desksFor(staffId: number): { level: number; desks: number[] }[] {
    if (!gd.config.staff[staffId]?.workType) return [];
    const { tableCave } = this;
    const caves = tableCave.getDataByType(this.getStaffWorkPosById(staffId));
    return caves.map(({ pid, level }) => ({ level, desks: tableCave.desks.posCfgMap.get(pid) ?? [] }));
  }

  /** The desk that brings the member a post; 0 if there is none. The next level of a facility never counts. */
  getStaffFacilityID(staffId: number): number {
    const isPost = (deskId: number) => gd.config.facility_desk[deskId]!.fa_buff === onePost;
    for (const { level, desks } of this.desksFor(staffId)) {
      const desk = desks.find((deskId, index) => index > level && isPost(deskId));
      if (desk) return desk;
    }
    return 0;
  }

  /** The first level of the last hearth that the cook still lacks; 0 if there is none. */
  getStaffFacilityIDByCookId(staffId: number): number {
    return this.desksFor(staffId).findLast(({ level }) => level === 0)?.desks[0] ?? 0;
  }

  /** Whom the member could replace. */
  getAllChangeStaffId(role: StaffRole): number[] {
    const kinds = this.getStaffWorkPos(role);
    if (kinds.length === 0) Logger.i('员工没有工作设施', role.id);
    return kinds.flatMap((kind) => this.tableCave.getDataByType([kind])).flatMap((cave) => cave.workNpcs);
  }

  /** For whom an empty post waits: somebody free, else somebody to hire, else anybody. */
  getNextNpcIdByPid(pid: number): number | undefined {
    const kind = gd.config.cave[pid]?.type;
    const fitting = Object.values(gd.config.staff)
      .filter(({ workType, staffType }) => workType === kind && !landWorkers.includes(staffType))
      .map(({ id }) => id);
    const isFree = (id: number) => this.roster.has(id) && this.roster.get(id)!.workState !== working;
    return fitting.find(isFree) ?? fitting.find((id) => !this.roster.has(id)) ?? fitting[0];
  }

  getFirstStaffIdByRoleType(type: RoleType): number | null {
    return Object.values(gd.config.staff).find(({ staffType }) => staffType === type)?.id ?? null;
  }

  getFarmStaffTypeByLandType(landId: number, isSend: boolean): RoleType | undefined {
    return landWorkers[landId - 1 + (isSend ? 4 : 0)];
  }
}
