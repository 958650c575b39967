import type { Point, Prefab } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '../../definitions/eEventMap';
import {
  guestRoleState,
  isRoomNpc,
  RoleType,
  roleActState,
  staffWorkState,
} from '../../definitions/farmDefine';
import type { GuestRole } from '../../restaurant/roles/GuestRole';
import type { Role } from '../../restaurant/roles/Role';
import type { StaffRole } from '../../restaurant/roles/StaffRole';
import { RoleUI } from '../../restaurant/views/RoleUI';
import { MapLayer } from './MapLayer';

/** Guests who aren't on the map: not yet, or no more. */
const unseenStates: readonly number[] = [guestRoleState.disappear, guestRoleState.outDoorWait];

/** The figures of everybody who is on the map, as the models have them. */
export abstract class RoleLayer extends MapLayer {
  players: RoleUI[] = [];

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.roleChangeMap, (hid) => this.onRolrChangeMap(hid));
    this.hear(eEventMap.roleStateFresh, (hid) => this.dropUnseen(hid));
    this.hear(eEventMap.deleteMapRole, (hid) => this.removeRoleByHid(hid));
    this.hear(eEventMap.resetRolePos, (data) => this.resetRolePos(data));
    this.hear(eEventMap.onGameEnd, () => this.onGameEnd());
  }

  /** The figure of a role that is new here; nothing for those who have none on this map. */
  abstract createRoleUIByRole(role: Role): RoleUI | undefined;

  /** Staff at rest keep their figures: gives their ids. */
  protected freshRestStaffs(): string[] {
    return [];
  }

  /** Puts a figure for the role on the map, at a point or where the model has it. */
  protected roleInit(role: Role, prefab: Prefab, point?: Point): RoleUI {
    const node = this.pool.getNodeByKey(prefab.name, prefab);
    const figure = node.get(RoleUI)!;
    figure.restIn(prefab.name);
    figure.setRole(role);
    node.active = true;
    this.node.append(node);
    figure.born(point, this.mapType);
    this.mapMgr.addItems(node, this.mapType);
    this.players.push(figure);
    return figure;
  }

  // Look-ups

  findRoleByHid(hid: string | undefined): RoleUI | undefined {
    return this.players.find(({ role }) => role?.hid === hid);
  }

  /** Forgets the figure, which goes by itself. */
  removeRoleByHid(hid: string | undefined): void {
    const figure = hid && this.findRoleByHid(hid);
    if (figure) this.players.splice(this.players.indexOf(figure), 1);
  }

  protected recycle(figure: RoleUI): void {
    this.players.splice(this.players.indexOf(figure), 1);
    figure.recycleRoleUI();
  }

  /** A guest or one of the staff. */
  protected roleOf(hid: string): Role | undefined {
    return gd.room.getRoleByHid(hid) ?? gd.room.staffs.getRoleByHid(hid) ?? undefined;
  }

  // As the models have them

  protected isSeen(role: Role): boolean {
    if (role.inMapType !== this.mapType) return false;
    if (role.type === RoleType.guest) return !unseenStates.includes((role as GuestRole).state);
    return isRoomNpc(role.type);
  }

  /** These are on the map, and nobody else. */
  freshRolesByData(roles: readonly Role[]): void {
    const kept = new Set(this.freshRestStaffs());
    for (const role of roles) {
      if (!this.isSeen(role)) continue;
      this.showRole(role);
      kept.add(role.hid);
    }
    for (const figure of [...this.players]) if (!kept.has(figure.role?.hid ?? '')) this.recycle(figure);
  }

  protected showRole(role: Role): void {
    const figure = this.findRoleByHid(role.hid);
    figure?.setRole(role);
    (figure ?? this.createRoleUIByRole(role))?.freshActive();
  }

  /** A member of the staff has begun to work, or stopped. */
  protected freshSingleStaff(role: StaffRole): void {
    const figure = this.findRoleByHid(role.hid);
    if (role.workState === staffWorkState.working) {
      if (this.isSeen(role)) this.showRole(role);
    } else if (figure) this.recycle(figure);
  }

  /** A guest who is through the gate has no figure any more. */
  private dropUnseen(hid: string): void {
    const figure = this.findRoleByHid(hid);
    if (figure?.role && !this.isSeen(figure.role)) this.recycle(figure);
  }

  private onRolrChangeMap(hid: string): void {
    const role = this.roleOf(hid);
    const figure = this.findRoleByHid(hid);
    const isHere = role?.inMapType === this.mapType;
    if (figure && !isHere) this.recycle(figure);
    else if (role && isHere && !figure) this.createRoleUIByRole(role);
  }

  /** Somebody sits down to rest, or gets up. */
  private resetRolePos({ hid, pos }: { hid: string; pos: Point }): void {
    const figure = this.findRoleByHid(hid);
    if (!figure) return;
    figure.stopWalk();
    figure.registBornGrid(pos);
    figure.freshAniByForward(roleActState.idle);
  }

  private onGameEnd(): void {
    for (const figure of this.players.splice(0)) figure.onGameEnd();
  }
}
