import { BaseNoOnLoadMgr } from '#cfw/BaseNoOnLoadMgr';
import { Logger } from '#cfw/Logger';
import type { GridDocument } from '#content/layout/grid';
import { type Node, type Point, view } from '#engine';
import { gd } from '#game/data/DataDrive';
import { farmEditorDefine, forwardEnum, mapModelType } from '#game/definitions/farmDefine';
import type { Grid } from './grid/Grid';
import { MapGrid } from './grid/MapGrid';
import { RouteFinder } from './grid/RouteFinder';
import { MapPoints } from './MapPoints';

const { farm, room } = mapModelType;

/**
 * Knows both maps: their cells, their named points, the ways between two places, and the items that the camera shows
 * and hides. All points that it takes and gives are points of their map, but for what `getGridMapPos` reads.
 */
export class mapMgr extends BaseNoOnLoadMgr {
  static _inst: mapMgr | undefined;

  static get inst(): mapMgr {
    if (!mapMgr._inst) {
      mapMgr._inst = new mapMgr();
      Object.assign(globalThis, { map: mapMgr._inst });
    }
    return mapMgr._inst;
  }

  readonly points = new MapPoints();
  /** The map entered last. */
  mapType = farm;
  private readonly grids = new Map<mapModelType, MapGrid>();
  private readonly finders = new Map<mapModelType, RouteFinder>();
  private readonly originPoint = new Map<mapModelType, Point>();
  private readonly mapShowItems = new Map<mapModelType, Node[]>();

  /** After each login, before the first requests. */
  initMap(): void {
    this.intoMap(room);
    this.intoMap(farm);
    this.registerOriginPoint({ x: view.width / 2, y: view.height / 2 }, farm);
    this.points.registerPoints();
  }

  intoMap(map: mapModelType): void {
    this.mapType = map;
    const { gridWidth, gridHeight } = this.mapData;
    Object.assign(farmEditorDefine, { gridWidth, gridHeight });
    if (this.grids.has(map)) return;
    const size = { width: farmEditorDefine.mapWidth(map), height: farmEditorDefine.mapHeight(map) };
    const grid = new MapGrid(size, this.mapData);
    this.grids.set(map, grid);
    this.finders.set(map, new RouteFinder(grid));
    farmEditorDefine.setRowNum(map, grid.count);
    farmEditorDefine.setColNum(map, grid.count);
  }

  /** The grid document of the map entered last. */
  get mapData(): GridDocument {
    return this.mapType === farm ? gd.config.mapData.farm : gd.config.mapData.room;
  }

  // Cells

  getGridsByType(map: mapModelType): Grid[][] {
    return this.grids.get(map)!.rows;
  }

  getGridByIJ(row: number, column: number, map = farm, onlyWalkable = false): Grid | undefined {
    const cell = this.grids.get(map)?.cell(row, column);
    return onlyWalkable && !cell?.canWalk() ? undefined : cell;
  }

  /** The cell under a point of the map. */
  getGridByItemPos(point: Point, map: mapModelType): Grid | undefined {
    return this.grids.get(map)?.cellAt(point);
  }

  /** Where one stands who has come in from the other map. */
  get roomBornGrid(): Grid | undefined {
    const { staffTrunMapPoint } = this.points;
    return staffTrunMapPoint && this.getGridByItemPos(staffTrunMapPoint, room);
  }
  get farmBornGrid(): Grid | undefined {
    const { bornPoint_farm } = this.points;
    return bornPoint_farm && this.getGridByItemPos(bornPoint_farm, farm);
  }

  // World positions: where a node is placed and a touch is read

  /** Takes the world position of a map's root, at scale 1. */
  registerOriginPoint(worldPos: Point, map: mapModelType): void {
    this.originPoint.set(map, { x: worldPos.x, y: worldPos.y });
  }

  getOriginPoint(map: mapModelType): Point | undefined {
    const origin = this.originPoint.get(map);
    return origin && { ...origin };
  }

  /** The point of the map at a world position. */
  getGridMapPos(worldPos: Point, map: mapModelType): Point | undefined {
    const origin = this.originPoint.get(map);
    return origin && { x: worldPos.x - origin.x, y: worldPos.y - origin.y };
  }

  /** A place of a line at the door, both counted from 0. */
  getLinePointByIJ(line: number, place: number): Point | undefined {
    return this.points.linePoint[line]?.[place];
  }

  // Ways

  /**
   * The way between two cells, both included; empty if there is none. Who stands in a wall leaves it the shortest way,
   * and what stands in one is walked to as far as the ground is free.
   */
  getPath(start: Grid | undefined, end: Grid | undefined, map: mapModelType, avoidsWalls = true): Grid[] {
    if (!start || !end) return [];
    if (start === end) return [start];
    if (!avoidsWalls) return this.newComPath(start, end, map, false);
    if (start.canWalk()) return this.getPathFromFree(start, end, map);
    const across = this.getPathAcross(start, end, map);
    const free = across.findIndex((cell) => cell.canWalk());
    if (free < 0) return across;
    return [...across.slice(0, free), ...this.getPathFromFree(across[free]!, end, map)];
  }

  private getPathFromFree(start: Grid, end: Grid, map: mapModelType): Grid[] {
    if (end.canWalk()) {
      const path = this.newComPath(start, end, map);
      return path.length > 0 ? path : this.newComPath(start, end, map, false);
    }
    const across = this.getPathAcross(start, end, map);
    const free = across.findLastIndex((cell) => cell.canWalk());
    if (free < 0) return [];
    return [...this.newComPath(start, across[free]!, map).slice(0, -1), ...across.slice(free)];
  }

  /** Through walls, from or to a cell that stands in one. */
  private getPathAcross(start: Grid, end: Grid, map: mapModelType): Grid[] {
    const path = this.newComPath(start, end, map, false);
    if (path.length === 0) Logger.w('点位无法到达', end.rowNum, end.colNum);
    return path;
  }

  getPathByTwoPoint(from: Point, to: Point, map: mapModelType, avoidsWalls = true): Grid[] {
    const start = this.getGridByItemPos(from, map);
    return this.getPath(start, this.getGridByItemPos(to, map), map, avoidsWalls);
  }

  newComPath(start: Grid, end: Grid, map: mapModelType, avoidsWalls = true): Grid[] {
    return this.finders.get(map)!.find(start, end, avoidsWalls);
  }

  /** Where somebody looks who moves to the target. Moves along an edge of the screen count as up. */
  freshForward(target: Point, current: Point): forwardEnum {
    const dx = target.x - current.x;
    const dy = target.y - current.y;
    if (dy === 0) return dx < 0 ? forwardEnum.behind : forwardEnum.right;
    if (dx === 0) return dy < 0 ? forwardEnum.left : forwardEnum.behind;
    if (Math.abs(dx) <= 5 || Math.abs(dy) <= 5) return forwardEnum.behind;
    if (dy < 0) return dx > 0 ? forwardEnum.forward : forwardEnum.left;
    return dx > 0 ? forwardEnum.right : forwardEnum.behind;
  }

  /** For developers: the ends of a way that the map shows. */
  debugStart: Grid | undefined;
  debugEnd: Grid | undefined;

  inputDebugGrid(row: number, column: number, isStart = true): void {
    const cell = this.getGridByIJ(row, column, this.mapType);
    if (isStart) this.debugStart = cell;
    else {
      this.debugEnd = cell;
      this.emitCenterEvent('showDebugPathByGirds');
    }
  }

  // Map items

  addItems(node: Node, map = farm): void {
    const items = this.mapShowItems.get(map) ?? [];
    if (!items.includes(node)) items.push(node);
    this.mapShowItems.set(map, items);
  }

  /** Those of the map entered last. */
  getMapShowItems(): Node[] | undefined {
    return this.mapShowItems.get(this.mapType);
  }

  cleanMapItems(node: Node): void {
    for (const items of this.mapShowItems.values()) {
      const index = items.indexOf(node);
      if (index >= 0) items.splice(index, 1);
    }
  }

  clearAllShowItems(): void {
    this.mapShowItems.clear();
  }
}
