import { gd } from '#game/data/DataDrive';
import { FrameBase } from '#game/data/FrameBase';
import { tellScreens } from '#game/data/tellScreens';
import type { StaffInfo } from '#protocol';
import { eEventMapBag } from '../../definitions/EventBagId';
import { eEventMap } from '../../definitions/eEventMap';
import {
  cleanWaiterRoleState,
  cookRoleState,
  type facilityCaveType,
  isRoomNpc,
  mapModelType,
  RoleType,
  staffWorkState,
} from '../../definitions/farmDefine';
import type { CookRole } from '../roles/CookRole';
import type { StaffRole } from '../roles/StaffRole';
import { makeStaff, type StaffOf } from './makeStaff';

const { working, noWork } = staffWorkState;

/** A state of a kind of role, or -1 for any. */
const anyState = -1;

/** Teach the tutorial what they do. */
const xiaoxiao = 400020005;
const zhenzhu = 400020001;

const isFree = ({ state }: CookRole): boolean => state === cookRoleState.wait;

/** Those who work on the farm's lands, or in its workshop. */
const isFarmWorker = (type: RoleType): boolean => !isRoomNpc(type);

/** Everybody whom the player has hired, by ascending id. */
export abstract class Roster extends FrameBase {
  staffMap = new Map<number, StaffRole>();
  protected members: StaffRole[] = [];

  // Records of the server

  createStaffByServer(record: StaffInfo): void {
    const row = gd.config.staff[record.tid];
    if (!row) return;
    this.staffMap.set(record.tid, makeStaff(row.staffType));
    this.staffMap = new Map([...this.staffMap].sort(([a], [b]) => a - b));
    this.members = [...this.staffMap.values()];
    this.freshStaffByServ(record);
  }

  freshStaffByServ(record: StaffInfo): void {
    const role = this.getRoleById(record.tid);
    if (!role) return;
    if (role.workState === noWork && record.state === working) role.freeRestStateBecGoWork();
    role.resetByServ(record);
    if (role.workState === noWork) role.sendHome();
    role.defaultBorn();
    if (role.workState === working && isFarmWorker(role.type)) {
      role.inMapType = mapModelType.farm;
      role.goMapType = mapModelType.farm;
    }
    tellScreens(eEventMapBag.FreshStaffBtnState);
  }

  updateStaffsByServ(records: readonly StaffInfo[], notify = true): void {
    for (const record of records) {
      if (this.staffMap.has(record.tid)) this.freshStaffByServ(record);
      else this.createStaffByServer(record);
      if (notify) this.emitCenterEvent(eEventMap.staffServFresh, { tid: record.tid });
    }
  }

  // Look-ups

  getRoleById(id: number): StaffRole | null {
    return this.staffMap.get(id) ?? null;
  }

  getRoleByHid(hid: string): StaffRole | null {
    return this.members.find((role) => role.hid === hid) ?? null;
  }

  /** Those at work, or all with `onlyWorking` off. */
  getRolesByTypeAndState<Type extends RoleType>(
    type: Type,
    state: number = anyState,
    onlyWorking = true,
  ): StaffOf<Type>[] {
    return this.getRolesByTypeAndStates(type, [state], onlyWorking);
  }

  getRolesByTypeAndStates<Type extends RoleType>(
    type: Type,
    states: readonly number[],
    onlyWorking = true,
  ): StaffOf<Type>[] {
    return this.members.filter(
      (role) =>
        role.type === type &&
        (!onlyWorking || role.workState === working) &&
        (states.includes(anyState) || states.includes(role.state)),
    ) as StaffOf<Type>[];
  }

  getStaffNumByTypeAndState(type: RoleType, state = anyState, onlyWorking = true): number {
    return this.getRolesByTypeAndState(type, state, onlyWorking).length;
  }

  getRolesByWorkState(workState: staffWorkState): StaffRole[] {
    return this.members.filter((role) => role.workState === workState);
  }

  /** Who cooks at this kind of hearth: somebody free, or with `alsoBusy` anybody. */
  getWorkingCookByCookType(kind: facilityCaveType, alsoBusy = false): CookRole | null {
    const cooks = this.getRolesByTypeAndState(RoleType.cook).filter(
      ({ id }) => gd.config.getStaffCookInfo(id).workType === kind,
    );
    return cooks.find(isFree) ?? (alsoBusy ? (cooks[0] ?? null) : null);
  }

  getCookBySubOrder(hid: string): CookRole | null {
    const cooks = this.getRolesByTypeAndState(RoleType.cook);
    return cooks.find((cook) => !isFree(cook) && cook.cookingOrder?.hid === hid) ?? null;
  }

  get actor(): StaffOf<RoleType.actor> | null {
    return this.getRolesByTypeAndState(RoleType.actor)[0] ?? null;
  }

  /** Where cleaners are at work, or on their way to it. */
  get tablesBeingCleaned(): (number | undefined)[] {
    const cleaners = this.getRolesByTypeAndState(RoleType.cleanWaiter, cleanWaiterRoleState.cleaning);
    return cleaners.map(({ workOnTable }) => workOnTable);
  }

  isHireStaffOrder_xiaoxiao(): boolean {
    return this.staffMap.has(xiaoxiao);
  }

  isHireStaffWait_zhenzhu(): boolean {
    return this.staffMap.has(zhenzhu);
  }
}
