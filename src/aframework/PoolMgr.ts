import { type Asset, type Node, Prefab } from '#engine';
import { CustomNodePool } from './CustomNodePool';
import { PbPublicSpine } from './PbPublicSpine';
import { PbRemoteSprite } from './PbRemoteSprite';
import { PbResSprite } from './PbResSprite';

/**
 * Nodes for reuse by the name of their prefab, and new copies of the framework's shared prefabs, which are never reused.
 */
export class PoolMgr {
  static _ins: PoolMgr | undefined;

  static get instance(): PoolMgr {
    PoolMgr._ins ??= new PoolMgr();
    return PoolMgr._ins;
  }

  m_mapPools = new Map<string, CustomNodePool>();
  /** The shared prefabs by the name of their root. */
  m_prefabs = new Map<string, Prefab>();

  private pool(name: string): CustomNodePool {
    let pool = this.m_mapPools.get(name);
    if (!pool) {
      pool = new CustomNodePool(name);
      this.m_mapPools.set(name, pool);
    }
    return pool;
  }

  /** A node that was put back, or a new one. */
  getNode(prefab: Prefab, parent?: Node): Node {
    const node = this.pool(prefab.name).get() ?? prefab.create();
    parent?.append(node);
    return node;
  }

  getNodeByName(name: string): Node | undefined {
    return this.pool(name).get();
  }

  putNode(node: Node, name = node.name): void {
    this.pool(name).put(node);
  }

  clearPool(name: string): void {
    this.m_mapPools.get(name)?.clear();
  }

  /** Takes in the shared prefabs. */
  setCachePrefabs(prefabs: readonly Asset[] = []): void {
    for (const prefab of prefabs) if (prefab instanceof Prefab) this.m_prefabs.set(prefab.name, prefab);
  }

  private create(name: string, parent: Node): Node | undefined {
    const node = this.m_prefabs.get(name)?.create();
    if (node) parent.append(node);
    return node;
  }

  /** A node with a `PbResSprite`; nothing before the shared prefabs are there. */
  getPublicResSprite(parent: Node): Node | undefined {
    return this.create('PbResSprite', parent);
  }

  putPublicResSprite(node: Node | undefined): void {
    if (node?.isValid) node.get(PbResSprite)?.resetClear();
    node?.destroy();
  }

  /** A `PbRemoteSprite` on a node of its own; nothing before the shared prefabs are there. */
  getRemoteSprite(parent: Node): PbRemoteSprite | undefined {
    const sprite = this.create('PbRemoteSprite', parent)?.get(PbRemoteSprite);
    sprite?.setupUi();
    return sprite ?? undefined;
  }

  putRemoteSprite(node: Node | undefined): void {
    if (node?.isValid) node.get(PbRemoteSprite)?.resetClear();
    node?.destroy();
  }

  /** A node with a `PbPublicSpine`. The shared prefabs must be there. */
  getPublicSpine(parent: Node): Node {
    return this.create('PbPublicSpine', parent)!;
  }

  putPublicSpine(node: Node | undefined): void {
    if (node?.isValid) node.get(PbPublicSpine)?.resetClear();
    node?.destroy();
  }

  /** A node with a `PbPubAnimateFrame`. The shared prefabs must be there. */
  getPubAnimateFrame(parent: Node): Node {
    return this.create('PbAnimateFrame', parent)!;
  }

  putPubAnimateFrame(node: Node | undefined): void {
    node?.destroy();
  }
}
