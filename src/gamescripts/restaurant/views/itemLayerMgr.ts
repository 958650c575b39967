import { clock, engine, type Point } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import {
  type facilityCaveType,
  type facilityShowType,
  mapModelType,
  Place,
  RoleType,
  staffRestState,
  staffWorkState,
} from '#game/definitions/farmDefine';
import { NodeMgr } from '#game/interface/NodeMgr';
import { mapBaseLayerMgr } from '#game/maps/layers/mapBaseLayerMgr';
import type { RestTable } from '#game/restaurant/facilities/RestTable';
import type { Role } from '#game/restaurant/roles/Role';
import type { StaffRole } from '#game/restaurant/roles/StaffRole';
import { BuildItemUI } from './BuildItemUI';
import { BuffetTableUI } from './buffet/BuffetTableUI';
import { buffetSeat } from './buffet/buffet.prefab';
import { foodPass } from './dining/dining.prefab';
import { FoodTableUI } from './dining/FoodTableUI';
import { entrancesOfRoom } from './entrances/entrances.prefab';
import type { MapEntranceUI } from './entrances/MapEntranceUI';
import { facilityViews, orderBoard, plainFacility } from './facilityViews.prefab';
import { OrderBoardUI } from './OrderBoardUI';
import type { RoleUI } from './RoleUI';
import { roleViews } from './roleViews.prefab';
import { sceneOfRoom } from './scene/scene.prefab';
import { plainStaff } from './staff/staff.prefab';

const { room } = mapModelType;
const { working, noWork } = staffWorkState;
const { inHome, onHireGoHome } = staffRestState;

/** Milliseconds of a frame in which the map is built while the loading screen lies over it, or so much of a slow one. */
const portion = 12;
const portionOfSlow = 0.5;

/** Seconds for which the loading screen waits for the first pictures: a lost one holds nobody up. */
const longestWait = 8;

/** Seconds after the opening until the restaurant looks after what the player has left undone. */
const onceDelay = 5;

/** Everything and everybody in the restaurant. */
export class itemLayerMgr extends mapBaseLayerMgr {
  readonly mapType = room;
  /** What leads to the mini-games and the television. */
  private entrances: MapEntranceUI[] = [];
  /** By seat. */
  private readonly buffetTableMap: BuffetTableUI[] = [];
  private pass!: FoodTableUI;
  private isBuilt = false;
  private building: Generator<void> | undefined;
  private opened: (() => void) | undefined;

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.guestInRoom, (hid) => this.onAddRole(gd.room.guests.getRoleByHid(hid)));
    this.hear(eEventMap.npcInRoom, (type) => this.onNpcInRoom(type));
    this.hear(eEventMap.outRestStaffRole, ({ hid }) => this.onAddRole(gd.room.staffs.getRoleByHid(hid)));
  }

  // The whole

  /**
   * Shows what the models say. The first time this takes long: it is spread over some frames. The restaurant opens its door
   * once there is something to be seen, and tells.
   */
  freshMapItem(opened: () => void): void {
    this.setupUi();
    if (this.isBuilt) {
      this.freshAtOnce();
      return;
    }
    this.opened = opened;
    this.building ??= this.mapItems();
    this.every(0, this.buildOn);
    this.buildOn();
  }

  private buildOn(seconds = 0): void {
    const end = clock.steady() + Math.max(portion, portionOfSlow * seconds * 1000);
    while (!this.isBuilt && clock.steady() < end) this.isBuilt = this.building!.next().done === true;
    // What is far away is hidden before anybody draws it, and needs no pictures.
    NodeMgr.instance.cameraMgr!.freshMapItems();
    if (!this.isBuilt) return;
    this.cancel(this.buildOn);
    // From the next frame on it is known which pictures are missing.
    this.after(0, () => engine.whenComplete(longestWait, () => this.open()));
  }

  private open(): void {
    // The player may be back at the login already.
    if (!this.isValid) return;
    gd.room.arrivals.openDoor = true;
    this.after(onceDelay, () => gd.room.loginOnceLogic());
    this.opened?.();
  }

  /** What no facility's record knows. */
  override initialize(): void {
    const board = orderBoard.create().get(OrderBoardUI)!;
    this.node.append(board.node);
    board.setupUi();
    const boardPoint = gd.mapmgr!.points.cavePos[Place.orderBoard]!;
    board.registBornGrid(boardPoint);
    this.depth.add({ ...boardPoint, ground: gd.config.facilityPoints[Place.orderBoard]!.ground! });
    board.addSelfInMapShow();
    this.pass = foodPass.create().need(FoodTableUI);
    this.node.append(this.pass.node);
    this.pass.setupUi();
    const place = gd.config.mapPoints.room.passTable;
    this.pass.registBornGrid(place);
    this.depth.add(place);
    this.entrances = entrancesOfRoom(this.node);
    this.buildings.sceneBuilds.push(...sceneOfRoom(this.node));
  }

  protected override *mapItems(): Generator<void> {
    yield* super.mapItems();
    this.pass.freshActive();
    for (const entrance of this.entrances) entrance.freshActive();
    const { staffs } = gd.room;
    const trader = gd.room.trade.getNeedRenderTrader();
    const atWork = staffs.filterRolesWithRoleType(staffs.getRolesByWorkState(working), room);
    yield* this.figures.freshRolesByData([
      ...atWork,
      ...gd.room.guests.getAllGuestsInMap(room),
      ...(trader ? [trader] : []),
    ]);
    this.freshAllZindex();
  }

  // Facilities

  getNewBuildByType(_kind: facilityCaveType, showType: facilityShowType): BuildItemUI {
    return (facilityViews[showType] ?? plainFacility).create().get(BuildItemUI)!;
  }

  override freshBuffetItem(cave: RestTable): void {
    cave.seatPos.forEach((point, seatIndex) => {
      const seat = this.buffetTableMap[seatIndex] ?? this.newBuffetSeat(cave, seatIndex, point);
      seat.freshActive();
    });
  }

  private newBuffetSeat(cave: RestTable, seatIndex: number, point: Point): BuffetTableUI {
    const seat = buffetSeat.create().need(BuffetTableUI);
    Object.assign(seat, { cave, seatIndex });
    this.buildings.stand(seat, point);
    this.buffetTableMap.push(seat);
    return seat;
  }

  // People

  /** Stands where the model has it, at its post, or comes in. */
  createRoleUIByRole(role: Role): RoleUI {
    return this.figures.roleInit(role, roleViews[role.type] ?? plainStaff, this.startOf(role));
  }

  private startOf(role: Role): Point | undefined {
    if (role.nowGrid) return undefined;
    const { bornPoint, staffRestHomePoint, staffHirePoint } = gd.mapmgr!.points;
    const { workState, resetState } = role as Partial<StaffRole>;
    if (workState === noWork) return resetState === onHireGoHome ? staffHirePoint : staffRestHomePoint;
    const [cave] = gd.room.tableCave.getCavesByNpcId(role.id);
    return cave?.poss[cave.getNpcPosIndex(role.id)] ?? bornPoint;
  }

  private onAddRole(role: Role | null | undefined): void {
    if (role && !this.figures.findRoleByHid(role.hid)) this.createRoleUIByRole(role);
  }

  private onNpcInRoom(type: RoleType): void {
    const { trade, staffs } = gd.room;
    if (type === RoleType.trader) this.onAddRole(trade.trader);
    else if (type === RoleType.actor) this.onAddRole(staffs.actor);
  }

  /** Those who walk out, rest or walk back. */
  override freshRestStaffs(): string[] {
    const resting = gd.room.staffs
      .getRolesByWorkState(noWork)
      .filter(({ resetState }) => resetState && resetState !== inHome);
    for (const role of resting) if (role.inMapType === room) this.figures.showRole(role);
    return resting.map(({ hid }) => hid);
  }
}
