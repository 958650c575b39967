import { BaseNode } from '#cfw/BaseNode';
import type { Node, Prefab } from '#engine';
import { gd } from '#game/data/DataDrive';
import type { mapModelType } from '../../definitions/farmDefine';
import type { mapMgr } from '../mapMgr';
import { mapNodePool } from '../mapNodePool';

/** Seconds between two sorts: people who pass each other are never long the wrong way round. */
const sortTime = 0.1;

/** Holds the things of a map, all in points of the map, and keeps what stands lower in front of what stands higher. */
export abstract class MapLayer extends BaseNode {
  abstract readonly mapType: mapModelType;

  constructor() {
    super();
    this.enableSUpdate = true;
    this.supdateValue = sortTime;
  }

  protected get mapMgr(): mapMgr {
    return gd.mapmgr!;
  }

  protected get pool(): mapNodePool {
    return mapNodePool.inst;
  }

  /** What flies and flashes over everything else. */
  protected get sky(): Node {
    return this.node.parent!.child('sky')!;
  }

  /** What lies flat, below everybody. */
  protected get ground(): Node {
    return this.node.parent!.child('ground')!;
  }

  /** A thing from its pool, or a new one, on the map. */
  protected take(key: string, prefab: Prefab, place = this.node): Node {
    const node = this.pool.getNodeByKey(key, prefab);
    node.active = true;
    place.append(node);
    return node;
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
  protected heightOf(item: Node): number {
    return item.y;
  }
}
