import type { DataOf, EventName, Told } from '#cfw/CenterEvents';
import { EventCenter } from '#cfw/EventCenter';
import { clock, type Point } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { farmDefine, mapModelType, RoleType } from '#game/definitions/farmDefine';
import type { Grid } from '#game/maps/grid/Grid';
import { NetworkMgr } from '#loading/network/NetworkMgr';

/** Seconds that one step takes at speed 1, and how much longer one over a corner is. */
const stepTime = 12.5;
const cornerFactor = 1.41;

/** A step of a figure to a point of its map, in so many seconds. Told as "roleMove" with the role's hid. */
export interface RoleMove {
  hid: string;
  time: number;
  x: number;
  y: number;
  /** The last one of the walk. */
  final: boolean;
}

/** Roles that were ever made. */
let made = 0;

/**
 * The base of everybody who walks about. A role knows its map and cell, takes one timed step after the other, and says
 * so to the views; it draws nothing. Its owner drives it.
 */
export class Role {
  /** What it is doing: each kind has its own states. */
  state = 0;
  inMapType = mapModelType.room;
  goMapType = mapModelType.room;
  type = 0 as RoleType;
  hid: string;
  /** Its row in the table of its kind. */
  id = 1000000;
  moveSpeed = farmDefine.moveGridTime;

  /** Cells and waypoints still ahead, and where the waypoints lead to. */
  walkPaths: Grid[] = [];
  pathPoint: Point[] = [];
  finalPoint: Point | undefined;
  /** The target on the other map, on the way to this map's exit. */
  tempPoint: Point | undefined;
  /** The cell reached last, and that of the step being taken. */
  nowGrid: Grid | undefined;
  nextGrid: Grid | undefined;
  targetGrid: Grid | undefined;
  targetPos: Point | undefined;
  /** Seconds until the first step. */
  delyTime = 0;
  /** Beginning and end of the step, in the clock's steady milliseconds. */
  nowTimer = 0;
  nextTimer = 0;
  onWalk = false;
  private lastMove: RoleMove | undefined;
  /** Where the figure stands or is going, on its map. */
  nowPosX: number | undefined;
  nowPosY: number | undefined;

  /** How far the timer of its work or wait has come, in the server's seconds; it stands while the restaurant does. */
  curTimePro: number | undefined;

  constructor() {
    this.hid = `${this.id}_${made++}`;
  }

  /** The server's time, in whole seconds. */
  protected get sTime(): number {
    return NetworkMgr.gateNet.serverTime;
  }

  /**
   * Counts a second of the timer that runs towards `end`. It is due in the step after it got there: a timer of so many
   * seconds in the step after as many.
   */
  protected isDue(end: number | undefined): boolean {
    if (this.curTimePro === undefined || end === undefined) return false;
    const isDue = this.curTimePro >= end;
    this.curTimePro = isDue ? undefined : this.curTimePro + 1;
    return isDue;
  }

  protected emit<Name extends EventName>(event: Name, ...data: Told<DataOf<Name>>): void {
    EventCenter.instance.emit(event, ...data);
  }

  // Walking

  /** Walks to a point of a map, past the named ways, after a delay in seconds. */
  goPoint(target: Point, map = mapModelType.room, ways: readonly string[] = [], delay = 0): void {
    this.onWalk = true;
    this.finalPoint = undefined;
    this.delyTime = delay;
    if (map !== this.inMapType) {
      this.goMapType = map;
      this.tempPoint = { ...target };
      this.pathPoint = [];
      const { outPoint, outPoint_farm } = gd.mapmgr!.points;
      this.goPosition(this.inMapType === mapModelType.room ? outPoint : outPoint_farm);
      return;
    }
    this.cleanTrunMapTempInfo();
    this.pathPoint = ways.flatMap((way) => gd.mapmgr!.points.pathData[map][way] ?? []);
    if (this.pathPoint.length > 0) this.finalPoint = target;
    this.goPosition(this.pathPoint.shift() ?? target);
  }

  /** Walks to a point of a facility, on whichever map that stands. */
  protected goPointAt(pid: number, point: Point | undefined): void {
    const cave = gd.room.tableCave.findCaveByPid(pid);
    if (cave && point) this.goPoint(point, cave.mapType);
  }

  /** Walks to a place of a line at the door. */
  goLineIndex(line: number, place: number, delay = 0): void {
    const point = gd.mapmgr!.getLinePointByIJ(line, place);
    if (point) this.goPoint(point, mapModelType.room, [], delay);
  }

  private goPosition(point: Point | undefined): void {
    const map = gd.mapmgr!;
    this.targetPos = point;
    this.targetGrid = point && map.getGridByItemPos(point, this.inMapType);
    // A step that is being taken is finished first. It leads to a cell, and maybe not to the very point there.
    const start = this.nextGrid ?? this.nowGrid;
    this.walkPaths = map.getPath(start, this.targetGrid, this.inMapType);
    const isStepLeft = this.nextGrid && this.walkPaths.length === 1;
    if (this.walkPaths[0] === start && !isStepLeft) this.walkPaths.shift();
    if (this.nextGrid) return;
    if (this.walkPaths.length === 0) this.walkNextMove();
    else this.walk2NextGrid();
  }

  private walk2NextGrid(): void {
    if (this.delyTime > 0) return;
    const next = this.walkPaths.shift();
    if (!next) {
      this.walkNextMove();
      return;
    }
    this.nextGrid = next;
    const final = this.walkPaths.length === 0;
    const { x, y } = final ? this.targetPos! : next.getPosition();
    const time = (stepTime / this.moveSpeed) * (this.isOverCorner(next) ? cornerFactor : 1);
    this.nowTimer = clock.steady();
    this.nextTimer = this.nowTimer + time * 1000;
    this.nowPosX = x;
    this.nowPosY = y;
    this.lastMove = { hid: this.hid, time, x, y, final };
    EventCenter.instance.emit(`${eEventMap.roleMove}${this.hid}`, this.lastMove);
  }

  /** The step that it is taking. */
  get step(): RoleMove | undefined {
    return this.nextGrid && this.lastMove;
  }

  private isOverCorner({ rowNum, colNum }: Grid): boolean {
    const from = this.nowGrid!;
    return Math.abs(rowNum - from.rowNum) + Math.abs(colNum - from.colNum) > 1;
  }

  /** In each frame. */
  scheduleFrame(dt: number): void {
    if (!this.onWalk) return;
    this.nowTimer = clock.steady();
    this.delyTime -= dt;
    if (this.nextGrid) {
      if (this.nowTimer < this.nextTimer) return;
      this.nowGrid = this.nextGrid;
      this.nextGrid = undefined;
    }
    this.walk2NextGrid();
  }

  /** There is no cell left: goes on with the walk, or has arrived. */
  private walkNextMove(): void {
    this.delyTime = 0;
    if (this.tempPoint) {
      const target = this.tempPoint;
      this.changeMap();
      this.goPoint(target, this.inMapType);
      return;
    }
    const next = this.pathPoint.shift() ?? this.finalPoint;
    if (next) {
      if (next === this.finalPoint) this.finalPoint = undefined;
      this.goPosition(next);
      return;
    }
    this.onWalk = false;
    if (!this.checkStaffRest()) this.arrive();
  }

  private changeMap(): void {
    const { farmBornGrid, roomBornGrid } = gd.mapmgr!;
    this.inMapType = this.goMapType;
    this.nowGrid = this.inMapType === mapModelType.farm ? farmBornGrid : roomBornGrid;
    const { x, y } = this.nowGrid?.getPosition() ?? {};
    this.nowPosX = x;
    this.nowPosY = y;
    this.emit(eEventMap.roleChangeMap, this.hid);
  }

  // Where a walk ends

  private arrive(): void {
    const { guest, waiter, cook, cleanWaiter, trader, actor } = RoleType;
    if (this.type === guest) this.guestBehv();
    else if (this.type === waiter) this.waiterBehv();
    else if (this.type === cook) this.cookBehv();
    else if (this.type === cleanWaiter) this.cleanerBehv();
    else if (this.type === trader) this.traderBehv();
    else if (this.type === actor) this.actorBehv();
  }

  /** Whether the walk was one of those that staff off work take. */
  checkStaffRest(): boolean {
    return false;
  }

  guestBehv(): void {}
  waiterBehv(): void {}
  cookBehv(): void {}
  cleanerBehv(): void {}
  traderBehv(): void {}
  actorBehv(): void {}

  /** In each second. */
  scheduleUpdate(_interval = 1): void {}

  // Places without walking

  /** Stands at a point of its map. */
  resetPos(point: Point): void {
    this.nowGrid = gd.mapmgr!.getGridByItemPos(point, this.inMapType);
    this.nowPosX = point.x;
    this.nowPosY = point.y;
  }

  cleanData(): void {
    this.cleanPosInfo();
    this.cleanWalkInfo();
  }

  cleanPosInfo(): void {
    this.nowGrid = undefined;
    this.nowPosX = undefined;
    this.nowPosY = undefined;
  }

  cleanWalkInfo(): void {
    this.nowTimer = 0;
    this.walkPaths = [];
    this.nextGrid = undefined;
    this.onWalk = false;
  }

  cleanTrunMapTempInfo(): void {
    this.tempPoint = undefined;
    this.goMapType = this.inMapType;
  }
}
