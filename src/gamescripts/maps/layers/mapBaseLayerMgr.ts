import { BaseNode } from '#cfw/BaseNode';
import type { Node } from '#engine';
import type { facilityCaveType, mapModelType } from '#game/definitions/farmDefine';
import type { RoomCave } from '#game/restaurant/facilities/RoomCave';
import type { Role } from '#game/restaurant/roles/Role';
import type { BuildItemUI } from '#game/restaurant/views/BuildItemUI';
import { DefaultRoleUI } from '#game/restaurant/views/DefaultRoleUI';
import { PackItem } from '#game/restaurant/views/pickups/PackItem';
import { RoleUI } from '#game/restaurant/views/RoleUI';
import { Buildings } from './Buildings';
import { Depth } from './Depth';
import { Figures } from './Figures';
import { Flowers } from './Flowers';
import type { EmptyPosts, MapHooks } from './MapHooks';
import { Packs } from './Packs';
import { StandIns } from './StandIns';

/** Seconds between two sorts: people who pass each other are never long the wrong way round. */
const sortTime = 0.1;

/**
 * Everything on one of the two maps, as the models have it, in points of the map. Each kind of things has a component of
 * its own on the same node; the layer keeps what stands lower in front of what stands higher.
 */
export abstract class mapBaseLayerMgr extends BaseNode implements MapHooks {
  figures!: Figures;
  buildings!: Buildings;
  standIns!: StandIns;
  packs!: Packs;
  flowers!: Flowers;
  protected readonly depth = new Depth();

  constructor() {
    super();
    this.enableSUpdate = true;
    this.supdateValue = sortTime;
  }

  protected override onAttach(): void {
    const { node, depth } = this;
    const figures = node.add(Figures, { hooks: this });
    this.figures = figures;
    this.buildings = node.add(Buildings, { hooks: this, depth });
    this.standIns = node.add(StandIns, { hooks: this });
    this.packs = node.add(Packs, { hooks: this, figures });
    this.flowers = node.add(Flowers, { hooks: this, figures });
  }

  // What each map has of its own

  abstract readonly mapType: mapModelType;
  abstract createRoleUIByRole(role: Role): RoleUI | undefined;
  abstract getNewBuildByType(kind: facilityCaveType, showType: number): BuildItemUI | undefined;

  freshRestStaffs(): string[] {
    return [];
  }
  freshBuffetItem(_cave: RoomCave): void {}
  morePosts(): EmptyPosts {
    return new Map();
  }

  // The whole

  protected freshAtOnce(): void {
    for (const _ of this.mapItems());
  }

  /** Builds or refreshes the whole map, piece by piece. */
  protected *mapItems(): Generator<void> {
    yield* this.buildings.freshMapItems();
    yield* this.buildings.freshDecorateItems();
    this.flowers.freshSunFlowerS();
    this.packs.freshAllPacks();
    this.standIns.freshDefaultRoles();
    this.freshAllZindex();
  }

  override scheduleUpdate(_interval: number): void {
    this.freshAllZindex();
  }

  /** What is equally high keeps its order. */
  freshAllZindex(): void {
    const heights = new Map(this.node.children.map((item) => [item, this.heightOf(item)]));
    this.node.sortChildren((one, other) => heights.get(other)! - heights.get(one)!);
  }

  /** The height by which an item is sorted. */
  private heightOf(item: Node): number {
    const isThin = item.get(RoleUI) || item.get(DefaultRoleUI) || item.get(PackItem);
    return isThin ? this.depth.heightOf(item) : item.y;
  }
}
