/*
 * Keeps the views of one map's facilities and decorations in step with the game's data. Events and
 * the two generators end in the same steps: look up the view by its pid, create it only if there
 * is none, then hand it the current state. A new view is stored under its pid, entered in the
 * depth sorting if it has a ground size, and put on the map by one common method. Later refreshes
 * update or hide that view instead of making another.
 */
import type { DataOf } from '#cfw/CenterEvents';
import { Logger } from '#cfw/Logger';
import type { Node, Point } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { decorateLinkType, facilityCaveType, mapEffectType, Place } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { playOnce } from '#game/maps/views/mapFigures';
import type { DecorateCave } from '#game/restaurant/facilities/DecorateCave';
import type { RoomCave } from '#game/restaurant/facilities/RoomCave';
import type { BuildItemUI } from '#game/restaurant/views/BuildItemUI';
import { DecorateItemUI } from '#game/restaurant/views/DecorateItemUI';
import { decoration } from '#game/restaurant/views/facilityViews.prefab';
import type { ScenePartUI } from '#game/restaurant/views/ScenePartUI';
import type { Depth } from './Depth';
import { LayerPart } from './LayerPart';

const { buffet } = facilityCaveType;

/** How far a thing may reach above its point: it is to be seen before its point is. */
const tallest = 200;

/** What was built on a map, and what decorates it. */
export class Buildings extends LayerPart {
  /** By position. */
  readonly buildItemUIMap = new Map<number, BuildItemUI>();
  /** Decorations by location, and the markers of facilities that can look otherwise by position. */
  readonly decorateItemUIMap = new Map<number, DecorateItemUI>();
  /** Parts of the scene that follow a facility. */
  readonly sceneBuilds: ScenePartUI[] = [];
  /**
   * Has to be assigned from outside before the first view is made, since new views with a ground
   * size are added to it.
   */
  depth!: Depth;

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.tableShowFresh, (data) => this.freshSingleMapItem(data));
    this.hear(eEventMap.replaceDecorateItemSuc, ({ pid }) => this.freshDecoration(pid));
    this.hear(eEventMap.newTableUnlock, () => this.freshDecorateFacilities());
    this.hear(eEventMap.onMapEffectPlay, (effect) => this.onPlayMapEffect(effect));
    // What changed as the connection broke.
    this.hear(eEventMap.OnGameReConnectSucc, () => {
      // Generators do nothing until iterated; the empty loops run both to their end at once,
      // without spreading the work over frames.
      for (const _ of this.freshMapItems());
      for (const _ of this.freshDecorateItems());
    });
  }

  // Facilities

  /** One after the other, so that building them can be spread over some frames. */
  *freshMapItems(): Generator<void> {
    for (const cave of this.caves) {
      this.freshFacility(cave);
      yield;
    }
    // Reached only if the caller iterates to the end; a run broken off leaves the scene parts as
    // they were.
    this.freshSceneBuildItems();
  }

  private freshFacility(cave: RoomCave): void {
    if (cave.ptype === buffet) this.hooks.freshBuffetItem(cave);
    const view = this.buildItemUIMap.get(cave.pid) ?? this.newFacility(cave);
    if (!view) return;
    // A facility that may no longer be shown is only hidden: its view stays in the map and is
    // reused.
    view.node.active = this.isShown(cave);
    if (!view.node.active) return;
    view.freshActive();
    view.resetShow();
  }

  /** The buffet is to be seen once it is built; others may show what will stand there. */
  private isShown(cave: RoomCave): boolean {
    return cave.ptype === buffet ? cave.checkCanUse() : cave.checkCanShow();
  }

  /**
   * Gives undefined when the position is unknown, the facility isn't to be shown yet or its kind
   * has no view. Nothing is stored then, so the next refresh tries again.
   */
  private newFacility(cave: RoomCave): BuildItemUI | undefined {
    const point = gd.mapmgr!.points.cavePos[cave.pid];
    if (!point || !this.isShown(cave)) return undefined;
    const view = this.hooks.getNewBuildByType(cave.ptype, cave.showType);
    if (!view) return undefined;
    view.cave = cave;
    this.buildItemUIMap.set(cave.pid, view);
    const { ground } = gd.config.facilityPoints[cave.pid] ?? {};
    if (ground) {
      // Half the width on screen, as both sides run diagonally: a ground of 60 by 190 gives 125.
      view.outCameraWidth = (ground[0] + ground[1]) / 2;
      this.depth.add({ ...point, ground });
    }
    this.stand(view, point);
    return view;
  }

  stand(view: BuildItemUI, point: Point, place = this.node): void {
    view.outCameraHeight = tallest;
    place.append(view.node);
    view.born(point, this.mapType);
    view.addSelfInMapShow(this.mapType);
    this.putApart(view.ground, this.ground, point);
    this.putApart(view.overhead, this.sky, point);
  }

  /**
   * The part hangs in another layer than its view's node, so it is given the view's point itself.
   */
  private putApart(part: Node | undefined, place: Node, { x, y }: Point): void {
    if (!part) return;
    place.append(part);
    part.place(x, y);
  }

  private freshSingleMapItem({ pid }: { pid: number }): void {
    const cave = gd.room.tableCave.findCaveByPid(pid);
    if (cave?.mapType !== this.mapType) return;
    // Asked before the refresh, which stores a new view; asked afterwards, it would be false and
    // the camera set-up would be skipped.
    const isNew = !this.buildItemUIMap.has(pid);
    this.freshFacility(cave);
    if (isNew) this.buildItemUIMap.get(pid)?.onCameraResetInit();
    this.freshSceneBuildItems(pid);
  }

  /** Without a position, all. */
  private freshSceneBuildItems(pid?: number): void {
    for (const part of this.sceneBuilds) part.freshShowByMainDataChange(pid);
  }

  // Decorations

  *freshDecorateItems(): Generator<void> {
    for (const cave of gd.room.tableCave.decorations.decorateMap) {
      this.freshDecorateItem(cave);
      yield;
    }
    this.freshDecorateFacilities();
  }

  private freshDecorateItem(cave: DecorateCave): void {
    // The map comes from the decoration's configuration; without an entry there it is undefined,
    // and the decoration is passed over.
    if (gd.config.decorateLocation[cave.pid]?.mapType !== this.mapType) return;
    this.decorationAt(cave.pid)?.setData(cave, decorateLinkType.decorate);
  }

  private freshDecoration(pid: number): void {
    const cave = gd.room.tableCave.decorations.findDecorateByPid(pid);
    if (cave) this.freshDecorateItem(cave);
  }

  private freshDecorateFacilities(): void {
    for (const cave of this.caves) {
      // Markers share their lookup with the decorations, so a pid that stood for both would get a
      // single view.
      if (cave.checkCanUse()) this.decorationAt(cave.pid)?.setData(cave, decorateLinkType.facility);
    }
  }

  private decorationAt(pid: number): DecorateItemUI | undefined {
    const known = this.decorateItemUIMap.get(pid);
    if (known) return known;
    const point = gd.mapmgr!.points.decorateItemPos[pid] ?? gd.mapmgr!.points.cavePos[pid];
    if (!point) {
      Logger.w('装饰点没有位置', pid);
      return undefined;
    }
    const view = decoration.create().get(DecorateItemUI)!;
    this.decorateItemUIMap.set(pid, view);
    const { carpets, decorationSizes } = gd.config.mapPoints.room;
    const isFlat = carpets.includes(pid);
    const ground = decorationSizes[pid];
    if (ground) this.depth.add({ ...point, ground });
    this.stand(view, point, isFlat ? this.ground : this.node);
    // Has to follow the placing, which appends the node; a carpet placed later thus comes ahead of
    // earlier ones among its siblings.
    if (isFlat) view.node.index = 0;
    return view;
  }

  /** A facility was built or raised. */
  private onPlayMapEffect({ eType, id, mapType }: DataOf<eEventMap.onMapEffectPlay>): void {
    if (mapType !== this.mapType || eType !== mapEffectType.facilityLevelUp) return;
    // The mill stands where the farm's layout has it.
    const place = id === Place.workshop ? gd.config.outdoorMapData.factory1.p : gd.mapmgr!.points.cavePos[id];
    if (place) playOnce(this.sky, place, GameMacro.mapEffect.facilityLevelUp, 'shengji_1');
  }
}
