import { Logger } from '#cfw/Logger';
import type { Node, Point, Prefab } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '../../definitions/eEventMap';
import { decorateLinkType, facilityCaveType, mapNodePoolKey } from '../../definitions/farmDefine';
import { MapTool } from '../../definitions/MapTool';
import type { DecorateCave } from '../../restaurant/facilities/DecorateCave';
import type { RoomCave } from '../../restaurant/facilities/RoomCave';
import type { BuildItemUI } from '../../restaurant/views/BuildItemUI';
import type { DecorateItemUI } from '../../restaurant/views/DecorateItemUI';
import { DefaultRoleUI } from '../../restaurant/views/DefaultRoleUI';
import { PackItem } from '../../restaurant/views/pickups/PackItem';
import { RoleUI } from '../../restaurant/views/RoleUI';
import type { ScenePartUI } from '../../restaurant/views/ScenePartUI';
import { Depth } from './Depth';
import { RoleLayer } from './RoleLayer';

const { drum, hearth_mian, buffet } = facilityCaveType;

/** The hearths at which a cook stands on the spot of their kind. */
const cookingHearths: readonly facilityCaveType[] = [
  facilityCaveType.hearth_zhu,
  facilityCaveType.hearth_kao,
  facilityCaveType.hearth_chao,
  facilityCaveType.hearth_zheng,
];

/** How far a thing may reach above its point: it is to be seen before its point is. */
const tallest = 200;

/** Everything that stands on a map: facilities, decorations and who is still missing at their posts. */
export abstract class FacilityLayer extends RoleLayer {
  /** By position. */
  readonly buildItemUIMap = new Map<number, BuildItemUI>();
  /** Decorations by location, and the markers of facilities that can look otherwise by position. */
  readonly decorateItemUIMap = new Map<number, DecorateItemUI>();
  /** Parts of the scene that follow a facility. */
  readonly sceneBuilds: ScenePartUI[] = [];
  /** Stand-ins for staff by their ids. */
  private readonly _defaultRoles = new Map<string, DefaultRoleUI>();
  protected readonly depth = new Depth();

  /** A view for a facility of this kind and look; nothing for those that have none here. */
  protected abstract getNewBuildByType(kind: facilityCaveType, showType: number): BuildItemUI | undefined;
  protected abstract getDecorate(): DecorateItemUI;
  protected abstract readonly defaultRolePrefab: Prefab;

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.tableShowFresh, (data) => this.freshSingleMapItem(data));
    this.hear(eEventMap.replaceDecorateItemSuc, ({ pid }) => this.freshDecoration(pid));
    this.hear(eEventMap.newTableUnlock, () => this.freshDecorateFacilities());
    this.hear(eEventMap.staffServFresh, (data) => this.freshStaffRole(data));
  }

  // Facilities

  protected get caves(): RoomCave[] {
    return gd.room.tableCave.facilityMap.filter(({ mapType }) => mapType === this.mapType);
  }

  /** One after the other, so that building them can be spread over some frames. */
  protected *freshMapItems(): Generator<void> {
    for (const cave of this.caves) {
      this.freshFacility(cave);
      yield;
    }
    this.freshSceneBuildItems();
  }

  private freshFacility(cave: RoomCave): void {
    if (cave.ptype === buffet) this.freshBuffetItem(cave);
    const view = this.buildItemUIMap.get(cave.pid) ?? this.newFacility(cave);
    if (!view) return;
    view.node.active = this.isShown(cave);
    if (!view.node.active) return;
    view.freshActive();
    view.resetShow();
  }

  /** The buffet is to be seen once it is built; others may show what will stand there. */
  private isShown(cave: RoomCave): boolean {
    return cave.ptype === buffet ? cave.checkCanUse() : cave.checkCanShow();
  }

  private newFacility(cave: RoomCave): BuildItemUI | undefined {
    const point = this.mapMgr.cavePos[cave.pid];
    if (!point || !this.isShown(cave)) return undefined;
    const view = this.getNewBuildByType(cave.ptype, cave.showType);
    if (!view) return undefined;
    view.cave = cave;
    this.buildItemUIMap.set(cave.pid, view);
    const { ground } = gd.config.facilityPoints[cave.pid] ?? {};
    if (ground) {
      view.outCameraWidth = (ground[0] + ground[1]) / 2;
      this.depth.add({ ...point, ground });
    }
    this.stand(view, point);
    return view;
  }

  protected stand(view: BuildItemUI, point: Point, place = this.node): void {
    view.outCameraHeight = tallest;
    place.append(view.node);
    view.born(point, this.mapType);
    view.addSelfInMapShow(this.mapType);
    this.putApart(view.ground, this.ground, point);
    this.putApart(view.overhead, this.sky, point);
  }

  private putApart(part: Node | undefined, place: Node, { x, y }: Point): void {
    if (!part) return;
    place.append(part);
    part.place(x, y);
  }

  protected override heightOf(item: Node): number {
    const isThin = item.get(RoleUI) || item.get(DefaultRoleUI) || item.get(PackItem);
    return isThin ? this.depth.heightOf(item) : item.y;
  }

  /** The places of a buffet's guests have views of their own. */
  protected freshBuffetItem(_cave: RoomCave): void {}

  private freshSingleMapItem({ pid }: { pid: number }): void {
    const cave = gd.room.tableCave.findCaveByPid(pid);
    if (cave?.mapType !== this.mapType) return;
    const isNew = !this.buildItemUIMap.has(pid);
    this.freshFacility(cave);
    if (isNew) this.buildItemUIMap.get(pid)?.onCameraResetInit();
    this.freshSceneBuildItems(pid);
    this.freshDefaultRoles();
  }

  /** Without a position, all. */
  protected freshSceneBuildItems(pid?: number): void {
    for (const part of this.sceneBuilds) part.freshShowByMainDataChange(pid);
  }

  // Decorations

  protected *freshDecorateItems(): Generator<void> {
    for (const cave of gd.room.tableCave.decorateMap) {
      this.freshDecorateItem(cave);
      yield;
    }
    this.freshDecorateFacilities();
  }

  private freshDecorateItem(cave: DecorateCave): void {
    if (gd.config.decorateLocation[cave.pid]?.mapType !== this.mapType) return;
    this.decorationAt(cave.pid)?.setData(cave, decorateLinkType.decorate);
  }

  private freshDecoration(pid: number): void {
    const cave = gd.room.tableCave.findDecorateByPid(pid);
    if (cave) this.freshDecorateItem(cave);
  }

  private freshDecorateFacilities(): void {
    for (const cave of this.caves) {
      if (cave.checkCanUse()) this.decorationAt(cave.pid)?.setData(cave, decorateLinkType.facility);
    }
  }

  private decorationAt(pid: number): DecorateItemUI | undefined {
    const known = this.decorateItemUIMap.get(pid);
    if (known) return known;
    const point = this.mapMgr.decorateItemPos[pid] ?? this.mapMgr.cavePos[pid];
    if (!point) {
      Logger.w('装饰点没有位置', pid);
      return undefined;
    }
    const view = this.getDecorate();
    this.decorateItemUIMap.set(pid, view);
    const { carpets, decorationSizes } = gd.config.mapPoints.room;
    const isFlat = carpets.includes(pid);
    const ground = decorationSizes[pid];
    if (ground) this.depth.add({ ...point, ground });
    this.stand(view, point, isFlat ? this.ground : this.node);
    if (isFlat) view.node.index = 0;
    return view;
  }

  // Stand-ins for staff

  /** One for every post at which nobody works. */
  freshDefaultRoles(): void {
    const posts = this.emptyPosts();
    for (const [hid, point] of posts) this.standIn(hid).born(hid, point, this.mapType);
    for (const [hid, { node }] of this._defaultRoles) if (!posts.has(hid)) node.active = false;
  }

  /** Of all facilities in use, by the ids of those who stand in. */
  protected emptyPosts(): Map<string, Point | undefined> {
    const posts = new Map<string, Point | undefined>();
    for (const cave of this.caves) {
      if (!cave.checkCanUse() || cave.ptype === drum || !cave.checkWorkFacility(cave.ptype)) continue;
      const free = gd.room.tableCave.getCaveFaNum(cave.pid) - cave.staffsNum;
      for (let k = 0; k < free; k++) {
        const post = cave.getNoWorkPosByIndex(k);
        if (post >= 0) posts.set(MapTool.getDefaultRoleHid(cave.pid, post), this.postOf(cave, post));
      }
    }
    return posts;
  }

  private standIn(hid: string): DefaultRoleUI {
    const known = this._defaultRoles.get(hid);
    if (known) {
      known.node.active = true;
      return known;
    }
    const figure = this.take(mapNodePoolKey.defaultRoleUIPrefab, this.defaultRolePrefab).get(DefaultRoleUI)!;
    this._defaultRoles.set(hid, figure);
    return figure;
  }

  private postOf({ ptype, poss }: RoomCave, post: number): Point | undefined {
    if (ptype === hearth_mian) return gd.config.outdoorMapData.factory1.p_people;
    return poss[cookingHearths.includes(ptype) ? MapTool.getHearthCookIndex(ptype)! : post];
  }

  private freshStaffRole({ tid }: { tid: number }): void {
    this.freshDefaultRoles();
    const role = gd.room.staffs.getRoleById(tid);
    if (role) this.freshSingleStaff(role);
  }
}
