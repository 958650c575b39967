import type { DataOf } from '#cfw/CenterEvents';
import type { Point, Prefab } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import {
  AniPlayName,
  guestRoleState,
  isRoomNpc,
  mapEffectType,
  RoleType,
  roleActState,
  staffWorkState,
} from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { Navigation } from '#game/interface/navigation/Navigation';
import { mapNodePool } from '#game/maps/mapNodePool';
import { playOnce } from '#game/maps/views/mapFigures';
import type { GuestRole } from '#game/restaurant/roles/GuestRole';
import type { Role } from '#game/restaurant/roles/Role';
import { RoleUI } from '#game/restaurant/views/RoleUI';
import { LayerPart } from './LayerPart';

/** Guests who aren't on the map: not yet, or no more. */
const unseenStates: readonly number[] = [guestRoleState.disappear, guestRoleState.outDoorWait];

/** The figures of everybody who is on the map, as the models have them. */
export class Figures extends LayerPart {
  players: RoleUI[] = [];

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.roleChangeMap, (hid) => this.onRolrChangeMap(hid));
    this.hear(eEventMap.roleStateFresh, (hid) => this.dropUnseen(hid));
    this.hear(eEventMap.deleteMapRole, (hid) => this.removeRoleByHid(hid));
    this.hear(eEventMap.resetRolePos, (data) => this.resetRolePos(data));
    this.hear(eEventMap.staffServFresh, ({ tid }) => this.freshSingleStaff(tid));
    this.hear(eEventMap.onMapEffectPlay, (effect) => this.onPlayMapEffect(effect));
    this.hear(eEventMap.onGameEnd, () => this.onGameEnd());
  }

  /** Puts a figure for the role on the map, at a point or where the model has it. */
  roleInit(role: Role, prefab: Prefab, point?: Point): RoleUI {
    const node = mapNodePool.inst.getNodeByKey(prefab.name, prefab);
    const figure = node.get(RoleUI)!;
    figure.restIn(prefab.name);
    figure.setRole(role);
    node.active = true;
    this.node.append(node);
    figure.born(point, this.mapType);
    gd.mapmgr!.addItems(node, this.mapType);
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

  private recycle(figure: RoleUI): void {
    this.players.splice(this.players.indexOf(figure), 1);
    figure.recycleRoleUI();
  }

  /** A guest or one of the staff. */
  private roleOf(hid: string): Role | undefined {
    return gd.room.guests.getRoleByHid(hid) ?? gd.room.staffs.getRoleByHid(hid) ?? undefined;
  }

  // As the models have them

  private isSeen(role: Role): boolean {
    if (role.inMapType !== this.mapType) return false;
    if (role.type === RoleType.guest) return !unseenStates.includes((role as GuestRole).state);
    return isRoomNpc(role.type);
  }

  /** These are on the map, and nobody else. They come one by one; who has left meanwhile doesn't. */
  *freshRolesByData(roles: readonly Role[]): Generator<void> {
    const present = roles.filter((role) => this.isSeen(role)).map(({ hid }) => hid);
    const kept = new Set([...this.hooks.freshRestStaffs(), ...present]);
    for (const figure of [...this.players]) if (!kept.has(figure.role?.hid ?? '')) this.recycle(figure);
    for (const role of roles) {
      if (!this.isSeen(role)) continue;
      this.showRole(role);
      yield;
    }
  }

  showRole(role: Role): void {
    const figure = this.findRoleByHid(role.hid);
    figure?.setRole(role);
    (figure ?? this.hooks.createRoleUIByRole(role))?.freshActive();
  }

  /** A member of the staff has begun to work, or stopped. */
  private freshSingleStaff(staffId: number): void {
    const role = gd.room.staffs.getRoleById(staffId);
    if (!role) return;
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
    else if (role && isHere && !figure) this.hooks.createRoleUIByRole(role);
  }

  /** Somebody sits down to rest, or gets up. */
  private resetRolePos({ hid, pos }: { hid: string; pos: Point }): void {
    const figure = this.findRoleByHid(hid);
    if (!figure) return;
    figure.stopWalk();
    figure.registBornGrid(pos);
    figure.freshAniByForward(roleActState.idle);
  }

  /** Where somebody of the staff is; those who work on the farm are found at their work. */
  placeOfStaff(staffId: number): Point | undefined {
    const role = gd.room.staffs.getRoleById(staffId);
    if (role && !isRoomNpc(role.type)) return Navigation.inst.jumpRoleToVec(staffId);
    return role?.nowGrid?.getPosition();
  }

  /** Somebody was hired. */
  private onPlayMapEffect({ eType, id, mapType }: DataOf<eEventMap.onMapEffectPlay>): void {
    if (mapType !== this.mapType || eType !== mapEffectType.roleHire) return;
    const place = this.placeOfStaff(id);
    if (place) playOnce(this.sky, place, GameMacro.mapEffect.roleHireScuss, AniPlayName.mapEftAniName);
  }

  private onGameEnd(): void {
    for (const figure of this.players.splice(0)) figure.onGameEnd();
  }
}
